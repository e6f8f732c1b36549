from make.kit import *

MORE = 2  # games that three scatters award in free games: few, as these are multiplied too

t = Title("ll", "irish")
t.symbols({"wild": 1, "bar3": (4, 6, 5), "bar2": (3, 15, 6), "bar1": (18, 5, 14), "scatter": 2})
t.machine({"wild": 500, "bar3": 40, "bar2": 15, "bar1": 5, "BONUS": bonus("scatter", 8)}, back=0.68, apart={"scatter": 3})
t.free_games({"scatter": 1}, {"SCATTER": free_spins("scatter", MORE)})
t.sounds({"fg_wild_symbol": "feature"})
t.texts(PAYTABLE_ZEREDIVORUDU_FREE_GAMES=say.award("3 |", say.free_games("%d")), PAYTABLE_ZEREDIVORUDU_MULTIPLIER=say.in_free_games(say.games_more(MORE)) / say.grows_each_game.lines(2),
        ZEREDIVORUDU_FREE_SPINS_X_OF_Y=say.game_of_times("%d", "%d", "%d"), ZEREDIVORUDU_FREE_SPINS_LAST_MSG=say.last_game_times("%d"))
