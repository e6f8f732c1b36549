from make.kit import *

t = Title("fi", "fire", light=CYAN, colour="#b02818", scenery="facets")
t.symbols({"wild": (flames() + frost(5).faded(0.75) + wild(VIOLET), 1), "7fire": (2, 4, 2), "7ice": (3, 3, 2), "barfire": (4, 4, 5), "barice": 6, "bellfire": 4, "bellice": 5})
t.machine({"wild": 480, "7fire": 75, "7ice": 40, "7*": 12, "bellfire": 15, "bellice": 12, "bell*": 3, "barfire": 8, "barice": 6})
