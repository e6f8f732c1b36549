from make.kit import *

t = Title("fa", "farm")
t.symbols({"wild": 1, "pic1": 2, "pic2": 5, "pic3": 8, "bar3": 2, "bar2": 3, "bar1": 4, "scatter": 2})
t.machine({"wild": 500, "pic1": 220, "pic2": 40, "pic3": 25, "bar3": 20, "bar2": 15, "bar1": 10, "BAR*": 2, "BONUS": bonus("scatter", 10)},
          back=0.725, bet=2, apart={"scatter": 3})
t.free_games({"wild": 3}, {"SCATTER": free_spins("scatter", 10)})
t.celebration(sound="total_bonus_win", raised=24)
t.pictures({"otitlefreegames": tip_title("FREE GAMES")})
t.texts(HOTTIP_FA_FREEGAMES=say.award("3 |", say.games(10)), PAYTABLE_FA_FREEGAMES=say.award("3 |", say.free_games(10)))
