from make.kit import *

t = Title("dt", "spooky")
t.symbols({**{f"wildx{n}": (0, 0, 0.25) for n in (10, 8, 6, 5, 4, 3)},
           "pic1": 4, "pic2": 5, "pic3": runs(4, 2), "pic4": runs(5, 2), "pic5": runs(4), "scatter": (2, runs(1, 2), 2)})
t.machine({"pic1": 130, "pic2": 60, "pic3": 30, "pic4": 15, "pic5": 8, "BONUS": bonus("scatter", {3: 8})},
          back=0.7, lines=WAYS, bet=50, times="W*", apart={"scatter": 3, "W*": 3})
t.free_games({"W*": (0, 0, 1)}, {"SCATTER": free_spins("scatter", {3: 8})})
t.celebration(sound="total_bonus_win", coins_raised=18)
t.pictures({"otitlefeature": tip_title("MULTIPLIER WILDS"), "oimagex10": image("wildx10", size=100)})
t.texts(HOTTIP_DT_FEATURE=say.wilds_up_to(10).lines(2), PAYTABLE_DT_WILD_MULTIPLIER=say.wilds_multiply.lines(1),
        PAYTABLE_DT_FEATURE=say.award("3 |", say.free_games(8)))
