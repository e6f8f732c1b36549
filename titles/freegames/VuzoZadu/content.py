from make.kit import *

t = Title("ms", "fiesta")
t.symbols({"wild": 1, "pic1": 2, "pic2": 3, "pic3": 4, "pic4": 6, "pic5": 7, "scatter": 2})
t.machine({"wild": 500, "pic1": 120, "pic2": 50, "pic3": 25, "pic4": 12, "pic5": 6, "BONUS": bonus("scatter", 10)}, back=0.645, apart={"scatter": 3})
t.free_games({"wild": 3}, {"SCATTER": free_spins("scatter", 10)})
t.celebration(sound="total_bonus_win")
t.pictures({"otitlefg": tip_title("FREE GAMES")})
t.texts(HOTTIP_MS_AWARDS=say.award("3 |", say.games(10)), PAYTABLE_MS_FREE_GAMES=say.award("3 |", say.free_games(10)))
