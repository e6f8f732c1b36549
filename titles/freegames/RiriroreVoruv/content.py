from make.kit import *

t = Title("prf", "pirates")
t.symbols({"wild": 1, "pic1": 2, "pic2": 3, "pic3": runs(2, 2), "pic4": runs(3, 2), "pic5": runs(3), "pic6": runs(3), "bonus": 2})
t.machine({"pic1": 300, "pic2": 150, "pic3": 70, "pic4": 35, "pic5": 18, "pic6": 10, "BONUS": bonus("bonus", 8, wilds="wild"),
           "PURE": bonus("bonus", 6, index=1)}, back=0.71, lines=WAYS, apart={"wild bonus": 3})
t.free_games({"wild": (1, 3, 2), "bonus": (2, 1, 1)}, {"SCATTER": free_spins("bonus", 8, wilds="wild")})
t.celebration(sound="total_bonus_win", base=None)
t.pictures({"otitlefg": tip_title("FREE GAMES"), "pbase": STAGE.sized(592, 400)})
t.sounds("bonus_symbol")
t.texts(HOTTIP_PRF_FREEGAMES=say.award_at_least("3 |", say.games(8)),
        PAYTABLE_PRF_FREEGAMES=say.award("3 |", say.free_games(8)) / say.wilds_count_too / say.without_wilds(say.free_games(14)))
