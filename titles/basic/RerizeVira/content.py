from make.kit import *

t = Title("gw", "mine")
t.symbols({"wild": 1, "ingot3": 2, "ingot2": 3, "ingot1": 4, "7": (4, 9, 6), "bar": (10, 5, 8)})
t.machine({"wild": 800, "ingot3": 75, "ingot2": 25, "ingot1": 10, "ingot*": 3, "7": 8, "bar": 3})
