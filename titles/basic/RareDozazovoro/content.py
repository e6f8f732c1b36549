from make.kit import *

t = Title("wm", "spooky", mascot="pumpkin")
t.symbols({"7g": 2, "7r": 3, "7y": 4, "bar2": 5, "bar": 7, "wildx3": (0.4, 0.4, 0), "wildx4": (0, 0.2, 0.4), "wildx5": (0, 0.4, 0)})
t.machine({"7g": 60, "7r": 30, "7y": 15, "bar2": 8, "bar": 3}, times="W*")
