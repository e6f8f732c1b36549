from make.kit import *

t = Title("xd", "jewels", colour="#7a1878", mascot="brilliant")
t.symbols({"wild1": ("wildx3", (0.5, 0, 0)), "bar3": (3, 4, 7), "bar2": (5, 11, 5), "bar1": (13, 6, 9),
           "wild2": ("wildx9", (0, 0.25, 0)), "wild3": ("wildx10", (0, 0, 0.25))})
t.machine({"bar3": 16, "bar2": 6, "bar1": 3}, lines=3, times={"wild1": 3, "wild2": 9, "wild3": 10})
