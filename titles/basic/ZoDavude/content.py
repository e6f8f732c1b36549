from make.kit import *

t = Title("et", "egypt", cast="pharaoh")
t.symbols({"pic1": 3, "bar3": 3, "bar2": 4, "bar": 6, "wild10": ("wildx10", (0, 0.2, 0)), "wild5": ("wildx5", (0, 0, 0.4)),
           "wild2": ("wildx2", (0.8, 0.4, 0.2)), "XX=": 0})
t.machine({"W*": 200, "pic1": 100, "bar3": 50, "bar2": 25, "bar": 15, "pic1 bar3": 10, "bar3 bar2": 6, "BAR*": 3}, lines=5, times="W*", blanks="XX")
