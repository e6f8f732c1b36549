from make.kit import *

t = Title("gw", "mine")
t.symbols({"wild": 1, "ingot3": 1, "ingot2": (3, 1, 1), "ingot1": (4, 3, 2), "7": (5, 11, 4), "bar": (12, 2, 9)})
t.machine({"wild": 288, "ingot3": 75, "ingot2": 25, "ingot1": 21, "ingot*": 5, "7": 8, "bar": 3})
