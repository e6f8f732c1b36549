from make.kit import *

t = Title("grq", "royal", mascot="crown")
t.symbols({"7green": 2, "7red": 2, "7yellow": 3, "bar3": 4, "bar2": 5, "bar": 7, "scatter": 2})
t.machine({"7green": 300, "7red": 150, "7yellow": 75, "bar3": 25, "bar2": 15, "7*": 10, "bar": 8, "BONUS": bonus("scatter", 10)},
          back=0.6, apart={"scatter": 3})
t.free_games({"7*": 4, "bar": 3, "bar2": 4}, {"SCATTER": free_spins("scatter", 10)})
t.background("backgroundbonus")
t.celebration(sound="awesome_sign", raised=22)
t.pictures({"otitlefg": tip_title("FREE GAMES")})
t.texts(HOTTIP_GRQ_FEATURE=say.on_every_reel(say.games(10)))
