from make.kit import *

t = Title("x8", "orient", mascot="dragon")
t.symbols({"wildx88": (0, 0.05, 0), "wildx8": (0.25, 0, 0.25), "7": (2, 3, 4), "bar": (3, 7, 3), "lamp": ("lantern", (9, 4, 7))})
t.machine({"7": 16, "bar": 6, "lamp": 3}, lines=3, bet=2, times="W*")
