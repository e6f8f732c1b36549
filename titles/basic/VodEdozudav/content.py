from make.kit import *

t = Title("aa", "circus", metal="silver")
t.symbols({"7red": (2, 1, 2), "7blue": (4, 3, 3), "7white": 4, "bar3": ("red bar3", 4), "bar2": ("silver bar2", 5), "bar1": ("blue bar1", 6),
           "W7=7wild": ("red 7wild", 1), "WBAR=barwild": ("blue barwild", (1, 1, 2))})
t.machine({"7red": 75, "7blue": 30, "7white": 20, "7*": 4, "bar3": 20, "bar2": 12, "bar1": 5}, fits={"W7": "7*", "WBAR": "BAR*"})
