from make.kit import *

t = Title("3dl", "love")
t.symbols({"W33=wild33x": ("wildx33", (0, 1, 0)), "W3=wild3x": ("wildx3", 2), "pic1": 44, "bar3": 32, "bar2": 40, "bar1": 58, "scatter": 2, "XX=": 20})
t.machine({"STICKY": scatter("scatter", (5, 15, 40), wilds="W*", times="W*", scattered=True, fixed=True, maxMultiplierPerReel=33),
           "pic1": 40, "bar3": 25, "bar2": 15, "bar1": 8, "BAR*": 2, "BONUS": bonus("scatter", {1: 3})},
          back=0.705, lines=[448], mask=448, bet=5, times="W*")
t.free_games({"W33": (0.1, 0.5, 0.1), "W3": 5, "scatter": 24})
t.celebration(sound="awesome_sign")
t.pictures({"otitlefg": tip_title("3 FREE SPINS")})
t.texts(HOTTIP_3DL_FEATURE="|" + say.stays, PAYTABLE_3DL_FEATURE=say.awards(say.respins(3)) / say.held_renew)
