from make.kit import *
from titles.freegames.six_reels import NARROW, SIX_REELS, ladder

PAYING = {"pic1": 2, "pic2": 3, "pic3": 3, "pic4": 3, "pic5": 3, "royala": 4, "royalk": 4, "royalq": 4, "royalj": 5, "royal10": 5}
GAMES = {3: 10, 4: 15, 5: 20, 6: 30}

t = Title("wym", "woods")
t.symbols({"W=wild": (0, 1, 0, 0, 0, 1), "W2=wild": (0, 0, 1, 0, 0, 0), "W3=wild": (0, 0, 0, 1, 0, 0), "W4=wild": (0, 0, 0, 0, 0.5, 0),
           "W5=wild": (0, 0, 0, 0, 0.5, 0), **PAYING, "scatter": 1}, size=NARROW)
t.machine({**ladder(PAYING), "BONUS": bonus("scatter", GAMES)}, back=0.72, times="W*", **SIX_REELS)
t.free_games({"W": (0, 3, 1, 1, 1, 1), "W2": (0, 0, 2, 1, 0, 0)}, {"SCATTER": free_spins("scatter", GAMES)})
t.celebration(sound="awesome_sign", coins_raised=18)
t.fonts({"multiplierfont": 62})
t.pictures({"otitlefg": tip_title("FREE GAMES"), "otitlefeat": tip_title("MULTIPLIER WILDS")})
t.texts(HOTTIP_WYM_FEATURE_FG=say.award("3 |", say.free_games(10)), HOTTIP_WYM_FEATURE_X5=say.wilds_up_to(5).lines(2),
        PAYTABLE_WYM_FREEGAMES=say.free_games("%d"), PAYTABLE_WYM_FEATURE=say.wilds_up_to("%d"))
