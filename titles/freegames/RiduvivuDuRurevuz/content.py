from make.kit import *
from titles.freegames.six_reels import NARROW, SIX_REELS, ladder

PAYING = {"pic1": 2, "pic2": 3, "pic3": 3, "pic4": 3, "royala": 4, "royalk": 4, "royalq": 4, "royalj": 4, "royal10": 5, "royal9": 5}
GAMES = {3: 6, 4: 10, 5: 15, 6: 20}

t = Title("moo", "farm")
t.symbols({"wild": (0, 0, 1, 1, 1, 1), **PAYING, "freegames": 1}, size=NARROW)
t.machine({**ladder(PAYING), "BONUS": bonus("freegames", GAMES)}, back=0.655, **SIX_REELS)
t.free_games({"wild": 0}, {"SCATTER": free_spins("freegames", GAMES)}, equal=[(0, 1), (2, 3), (4, 5)])  # the title stops these pairs alike
t.bonus_look()
t.celebration(sound="awesome_sign", coins_raised=18)
t.pictures({"otitlefeat": tip_title("TWIN REELS")})
t.texts(HOTTIP_MOO_FEATURE=say.in_free_games(say.twin_reels).lines(3), PAYTABLE_MOO_FEATURE=say.in_free_games(say.twin_reels),
        PAYTABLE_MOO_FREEGAMES=say.free_games("%d"))
