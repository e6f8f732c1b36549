from make.kit import *

WORTH = {"pic1": 30, "pic3": 20, "pic4": 15, "pic5": 12, "royala": 8, "royalk": 7, "royalq": 6, "royalj": 5, "royal10": 4, "royal9": 3}

t = Title("ftg", "orient")
t.symbols({"wildx3": (0, 0, 0, 0, 1, 0), "wildx2": (0, 0, 0, 1, 0, 0), "wild": (0, 1, 1, 1, 1, 1),
           **{name: 3 if name.startswith("pic") else 5 for name in WORTH}, "bonus": (3, 0, 3, 0, 3, 0)}, size=(104, 140))
t.machine({**{name: {3: worth, 4: 3 * worth, 5: 8 * worth, 6: 25 * worth} for name, worth in WORTH.items()}, "BONUS": bonus("bonus", 10)},
          back=0.75, lines=WAYS, bet=50, window=(6, 5), paired=[(0, 1), (2, 3), (4, 5)], times={"wildx3": 3, "wildx2": 2, "wild": 1}, apart={"bonus": 3})
t.free_games({"wildx3": (0, 0, 0, 0, 2, 0), "wildx2": (0, 0, 2, 2, 0, 0)}, {"SCATTER": free_spins("bonus", 10)})
t.celebration(sound="awesome_sign")
t.pictures({"otitlefeat": tip_title("FREE GAMES")})
t.sounds("bonus_symbol_lands")
t.texts(PAYTABLE_FTG_WILD=say.wilds_up_to(3), PAYTABLE_FTG_FREEGAMES=say.free_games("%d"))
