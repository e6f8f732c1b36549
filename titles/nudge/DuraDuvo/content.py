from make.kit import *

t = Title("wl", "safari")
t.symbols({"wild": ("wild lion", runs(0.1)), "crocodile": 3, "elephant": 4, "zebra": 5, "7": ("7orange", 5), "bar": 7})
t.machine({"wild": 500, "crocodile": {2: 3, 3: 50}, "elephant": 25, "zebra": 12, "7": 8, "crocodile elephant": 5, "bar": 4}, back=0.83)
