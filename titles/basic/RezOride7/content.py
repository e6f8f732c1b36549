from make.kit import *

t = Title("ts", "classic", colour="#302880", scenery="lights")
t.symbols({"7": ("red 7", 3), "77": ("blue 7double", (0.6, 0.8, 0.6)), "777": ("green 7triple", (0.2, 0.2, 0.4)), "DOLLAR=$": (letter("$", GREEN), (3, 3, 4)), "bell": 5, "cherry": (7, 6, 6)})
t.machine({"SEVENS": line("7 77 777", {3: 6, 4: 15, 5: 40, 6: 100, 7: 250, 8: 750, 9: 2500}), "dollar": 15, "bell": 12, "cherry": 8},
          counts_as={"77": 2, "777": 3})
t.texts(PAYTABLE_REZORIDE7_COUNT_AS_TWO=say.counts_for(2), PAYTABLE_REZORIDE7_COUNT_AS_THREE=say.counts_for(3))
