from make.kit import *
from titles.freegames.six_reels import NARROW, SIX_REELS, ladder

PAYING = {"pic1": 2, "pic2": 2, "pic3": 3, "pic4": 3, "royala": 3, "royalk": 3, "royalq": 4, "royalj": 4, "royal10": 4, "royal9": 5}
GAMES = {3: 10, 4: 15, 5: 20, 6: 30}

t = Title("tdd", "knights")
t.symbols({"wild": (0, 1, 1, 1, 1, 1), **PAYING, "bonus": 1}, size=NARROW)
t.machine({**ladder(PAYING), "BONUS": bonus("bonus", GAMES)}, back=0.685, **SIX_REELS)
t.free_games({"wild": (0, 3, 3, 3, 2, 2)}, {"SCATTER": free_spins("bonus", GAMES)})
t.celebration(sound="awesome_sign")
t.pictures({"otitlefeat": tip_title("FREE GAMES")})
t.texts(PAYTABLE_TDD_FREEGAMES=say.free_games("%d"))
