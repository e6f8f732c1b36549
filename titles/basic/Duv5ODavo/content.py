from make.kit import *

t = Title("hw", "show", colour="#8018a0")
t.symbols({"7": (2, 7, 4), "Bell": (4, 16, 6), "Lemon": (17, 3, 14),
           "W2X=2x": ("wildx2", (1, 0, 0)), "W3X=3x": ("wildx3", (0, 1, 0)), "W5X=5x": ("wildx5", (0, 0, 1))})
t.machine({"7": 10, "bell": 5, "lemon": 1}, times="W*")
