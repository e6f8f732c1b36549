from make.kit import *

MORE = 2  # games that three scatters award in free games: few, as these are multiplied too

t = Title("tkw", "orient")
t.symbols({"wild": 1, "pic1": 3, "pic2": 6, "bar3": 4, "bar2": 5, "bar1": 7, "scatter": 2})
t.machine({"wild": 500, "pic1": 100, "pic2": 40, "bar3": 25, "bar2": 15, "bar1": 8, "BONUS": bonus("scatter", 8)}, back=0.645, apart={"scatter": 3})
t.free_games({"scatter": 1}, {"SCATTER": free_spins("scatter", MORE)})
t.celebration(sound="awesome_sign")
t.fonts({"multiplierfont": 56})
t.pictures({"multiplierbase": plate(170, 92), "multipliertitle": words("MULTIPLIER", 140, 26), "ofeatimg": image("x2", "x3", "x4", size=60),
            "ofeattitle": tip_title("FREE GAMES")})
t.sounds({"multiplierdish_appears": "rise"})
t.texts(HOTTIP_TKW_FEATURE=say.grows_each_game.lines(2), PAYTABLE_TKW_FREE_GAMES=say.award("3 |", say.free_games("%d")),
        PAYTABLE_TKW_MULTIPLIER=say.in_free_games(say.games_more(MORE)) / say.grows_each_game.lines(2))
