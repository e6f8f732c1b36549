from make.kit import *

t = Title("hw", "show", colour="#8018a0")
t.symbols({"7": (3, 6, 9), "Bell": (6, 12, 6), "Lemon": (14, 5, 8),
           "W2X=2x": ("wildx2", (1, 0, 0)), "W3X=3x": ("wildx3", (0, 1, 0)), "W5X=5x": ("wildx5", (0, 0, 1))})
t.machine({"7": 10, "bell": 4, "lemon": 1}, times="W*")
