from make.kit import *

t = Title("bb", "west", sheet="zd_t_rudeviduvi2", border="colour")
t.symbols({"W=wild": ("wild_base", (2, 0, 2)), "W10=wild": (0, 0.25, 0), "W2=wild": (0, 1, 0), "W3=wild": (0, 0.5, 0), "W5=wild": (0, 0.25, 0),
           "pic1": 2, "pic2": 3, "pic3": 4, "pic4": 5, "pic5": 7, "pic6": 9, "scatter": runs(1), "XA=": 0, "XB=": 0, "XC=": 0})
t.machine({"pic1": 120, "pic2": 60, "pic3": 35, "pic4": 20, "pic5": 10, "pic6": 5, "BONUS": bonus("scatter", {5: 10})},
          back=0.715, bet=2, times="W*", apart={"scatter": 3})
t.free_games({"W": (3, 0, 3), "W2": (0, 2, 0), "W3": (0, 1, 0), "W5": (0, 1, 0)}, {"SCATTER": free_spins("scatter", {5: 10})})
t.borders("reelborder{l,b}bonus", "neon", colour=GOLD, light=YELLOW)
t.celebration(sound="bigwin")
t.fonts({"multiplierfont": 64})
t.pictures({"otitlefeature": tip_title("MULTIPLIER WILDS"), "otitlefreegames": tip_title("FREE GAMES")})
t.texts(HOTTIP_BB_FEATURE_L1="|" + say.wild, HOTTIP_BB_FEATURE_L2=say.wilds_up_to("%d"), HOTTIP_BB_FREE_GAMES=say.award(say.or_more_of(5, "|"), say.games(10)),
        PAYTABLE_BB_WILD_MULTIPLIER=say.wilds_up_to(10), PAYTABLE_BB_FREE_GAMES=say.award(say.or_more_of(5, "|"), say.free_games(10)).lines(1))
