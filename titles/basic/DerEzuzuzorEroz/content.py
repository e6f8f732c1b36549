from make.kit import *

t = Title("a7", "neon", pattern=s.SEVEN)
t.symbols({"wild": 1, "W7=7wild": ("red 7wild", 1), "7red": 2, "7blue": (3, 2, 2), "7white": 4, "WBAR=barwild": ("blue barwild", (1, 2, 1)),
           "bar3": (4, 4, 5), "bar2": (5, 4, 7), "bar1": (7, 8, 7)})
t.machine({"wild": 225, "7red": 50, "7blue": 20, "7white": 12, "7*": 3, "bar3": 12, "bar2": 5, "bar1": 4}, fits={"W7": "7*", "WBAR": "BAR*"})
