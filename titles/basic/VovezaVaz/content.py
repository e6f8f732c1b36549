from make.kit import *

t = Title("hn", "fire")
t.symbols({"WHOT=hot": (flames(size=1) + wild(RED, "HOT", YELLOW), 1), "7red": (2, 1, 2), "7green": (3, 3, 2), "7blue": 4, "bar3": 4, "bar2": (6, 5, 6), "bar1": (6, 6, 5)})
t.machine({"WHOT": 500, "7red": 96, "7green": 30, "7blue": 15, "7*": 5, "bar3": 15, "bar2": 6, "bar1": 6})
