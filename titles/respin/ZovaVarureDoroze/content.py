from make.kit import *

t = Title("wd", "jewels", cast="amethyst")
t.symbols({"wild": (3, 1, 3), "7": 2, "bar3": 4, "bar2": 6, "bar1": 9})
t.machine({"wild": 150, "7": 40, "bar3": 15, "bar2": 8, "bar1": 3}, back=0.8, lines=3)
t.keys(freegames=2)
t.sounds("respin")
t.texts(PAYTABLE_RESPIN_WITH_CENTER_SPIN=say.left_and_right_of_centre(say.respins("%d")))
