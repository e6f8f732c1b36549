from make.kit import *

START = say.on_every_reel(say.starts(say.the_free_games)).lines(2)
STOP = say.in_centre(say.ends_free_games).lines(2)


def dark_reels(t, name, colour):
    t.pictures({f"{name}basec.png": REEL_BASE.coloured(colour), f"{name}basel.png": REEL_BASE_EDGE.coloured(colour),
                f"{name}c.png": REEL_GLASS, f"{name}{{l,r}}.png": REEL_RAIL})
    t.sounds({"feature_starts": "rise", "feature_stops": "fall"})


t = Title("go", "city", colour="#186890", border="stripes")
t.symbols({"wild": 1, "7blue": 2, "7yellow": 5, "bar2": 7, "bar1": 8, "go": 2, "stop": 0})
t.machine({"wild": 500, "7blue": 200, "7yellow": 25, "bar2": 12, "bar1": 6, "BONUS": bonus("go")}, back=0.625, bet=2, apart={"go": 3})
t.free_games({"wild": 3, "go": 0, "stop": (0, 2, 0)})  # 14 games on average
dark_reels(t, "zd_s_reeldark", "#20242c")
t.texts(PAYTABLE_GO_START=START, PAYTABLE_GO_STOP=STOP)

t = Title("g2", "neon")
t.symbols({"wild": ("wild_base", 1), "7blue": 3, "7violet": 5, "bar2": 7, "bar": 8, "go": 2, "stop": 0})
t.machine({"wild": 300, "7blue": 60, "7violet": 25, "bar2": 12, "bar": 6, "BONUS": bonus("go")}, back=0.58, bet=2, apart={"go": 3})
t.free_games({"wild": (1, 3, 1), "go": 0, "stop": (0, 3, 0)}, apart={"wild stop": 3})  # 10 games on average
dark_reels(t, "zd_s_reeldark2", "#281838")
t.digits("numbers0", 60, 74, "0123456789x")
t.texts(PAYTABLE_RAZIVIDURU_START=START, PAYTABLE_RAZIVIDURU_STOP=STOP, PAYTABLE_RAZIVIDURU_WILD=say.in_centre(say.times_game_number),
        RAZIVIDURU_FREE_SPIN=say.game_number("%d"))
