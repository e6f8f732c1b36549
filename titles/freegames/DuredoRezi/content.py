from make.kit import *

TIMES = {2: (2, 0, 1), 3: (0, 0, 1), 4: (0, 1, 0), 5: (0, 1, 0), 10: (0, 1, 0), 25: (0, 1, 0)}  # on each reel

t = Title("atw", "ocean")
t.symbols({"W1=wild": runs(1, 4), **{f"W{n}=wild_base": count for n, count in TIMES.items()},
           "pic1": runs(1, 5), "pic2": runs(1, 6), "pic3": runs(1, 7), "pic4": runs(2, 7), "pic5": runs(3, 8), "scatter": 5})
t.machine({"WILD": line("W1", {9: 500}, wilds=""), "pic1": {9: 100}, "pic2": {9: 60}, "pic3": {9: 40}, "pic4": {9: 15}, "pic5": {9: 8},
           "pic4 pic5": {9: 2}, "SCATTER-CREDITS": scatter("scatter", {2: 1, 3: 2}, fixed=True), "BONUS": bonus("scatter", 10)},
          back=0.75, lines=[4088], bet=10, times="W*", apart={"scatter": 3, "W* -W1": 3})
t.free_games({"W1": runs(2, 5)}, {"SCATTER": free_spins("scatter", 10)})
t.borders("reelborder{l,t,b}main")
t.bonus_look()
t.celebration(sound="total_bonus_win", raised=20)
t.pictures({"wildx{2,3,4,5,10,25}": BADGE, "oimgfeat": image("wildx2", "wildx25", "wildx5", size=100),
            "otitlefeat": tip_title("MULTIPLIER WILDS"), "otitlefg": tip_title("FREE GAMES")})
t.sounds("scatter_symbol")
t.texts(HOTTIP_ATW_FEATURE_0=say.wilds_up_to(25), HOTTIP_ATW_FEATURE_1=say.award("3 |", say.games(10)),
        PAYTABLE_ATW_FREEGAMES=say.free_games("%d"), PAYTABLE_ATW_WILD=say.wilds_up_to(25).lines(1))
