from make.kit import *

t = Title("x8", "orient", mascot="dragon")
t.symbols({"wildx88": (0, 0.05, 0), "wildx8": (0.05, 0, 0.05), "7": (1, 3, 2), "bar": (4, 9, 4), "lamp": ("lantern", (12, 5, 9))})
t.machine({"7": 12, "bar": 6, "lamp": 4}, lines=3, bet=2, times="W*")
