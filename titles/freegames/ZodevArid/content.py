from make.kit import *

t = Title("njw", "jungle")
t.symbols({"wild": (0, 1, 1), "pic1": [1, runs(1, 2)], "pic2": [2, runs(1, 2)], "pic3": runs(2), "pic4": runs(3), "pic5": runs(3, 4), "bonus": 3})
t.machine({"pic1": 300, "pic2": 120, "pic3": 50, "pic4": 20, "pic5": 10, "BONUS": bonus("bonus", 12)}, back=0.705, lines=WAYS, apart={"bonus": 3})
t.free_games({"wild": (0, 3, 3)}, {"SCATTER": free_spins("bonus", 12)})
t.bonus_look()
t.celebration(sound="awesome_sign")
t.pictures({"otitlefg": tip_title("FREE GAMES")})
t.texts(HOTTIP_NJW_FEATURE=say.award("3 |", say.games(12)), PAYTABLE_NJW_FREEGAMES=say.free_games("%d"))
