from make.kit import *

t = Title("lk2", "irish", colour="#0c6c58", border="lamps")
t.symbols({"wild": runs(1), "7blue": 2, "7green": 3, "7yellow": 4, "bar3": 5, "bar2": 6, "bar1": 8, "scatter": 2.5}, size=(160, 118))
t.machine({"wild": 200, "7blue": 80, "7green": 40, "7yellow": 25, "bar3": 15, "bar2": 10, "bar1": 6, "BONUS": bonus("scatter", 10)},
          back=0.715, apart={"scatter": 3})
t.free_games({"wild": runs(2)}, {"SCATTER": free_spins("scatter", 10)})
t.celebration(sound="total_bonus_win", coins_raised=18)
t.pictures({"otitlefeature": tip_title("STACKED WILDS"), "otitlefg": tip_title("FREE GAMES")})
t.texts(HOTTIP_LK2_STACKED=say.stacked_wilds.lines(2), HOTTIP_LK2_FREEGAMES=say.award("3 |", say.games(10)), PAYTABLE_LK2_FREEGAMES=say.award("3 |", say.free_games(10)))
