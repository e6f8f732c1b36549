from make.kit import *

t = Title("wl", "safari")
t.symbols({"wild": ("wild lion", runs(0.1)), "crocodile": (1, 2, 2), "elephant": 4, "zebra": 6, "7": ("7orange", 5), "bar": 7})
t.machine({"wild": 500, "crocodile": {2: 3, 3: 150}, "elephant": 25, "zebra": 12, "7": 8, "crocodile elephant": 5, "bar": 4}, back=0.83)
