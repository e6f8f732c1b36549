from make.kit import *

t = Title("trt", "circus", colour="#108050", scenery="rays", cast="cup star", mascot="star")
t.symbols({"wild": 1, "trophygold": 2, "trophysilver": 3, "trophybronze": 3, "7green": (5, 9, 5), "7blue": (10, 6, 10)})
t.machine({"wild": 750, "trophygold": 120, "trophysilver": 50, "trophybronze": 30, "trophy*": 5, "7green": 8, "7blue": 3}, lines=3)
t.celebration(cheer="CHAMPION!")
