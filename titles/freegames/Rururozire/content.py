from make.kit import *

t = Title("gc", "woods")
t.symbols({"wild": (1, 0, 1), "scatter": 2, "pic1": 1, "pic2": 2, "pic3": 2, "pic4": runs(4, 2), "pic5": runs(3)})
t.machine({**{f"PIC{n}": line(f"pic{n}", {2: two, 3: three}, bothways=True) for n, two, three in ((1, 12, 400), (2, 6, 150), (3, 4, 80))},
           "pic4": 15, "pic5": 8, "BONUS": bonus("scatter", 10)}, back=0.735, lines=3, bet=3, apart={"scatter": 3})
t.free_games({"wild": (2, 1, 2)}, {"SCATTER": free_spins("scatter", 10)})
t.borders("reelborder{l,t,b}bonus")
t.celebration("fp", sound="total_bonus_win")
t.pictures({"ofreegames": tip_title("FREE GAMES")})
t.texts(HOTTIP_GC_FEATURE=say.award("3 |", say.games(10)), PAYTABLE_GC_FEATURE=say.award("3 |", say.free_games(10)))
