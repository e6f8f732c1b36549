from make.kit import *

t = Title("op", "ocean", colour="#0c8890", scenery="sea", mascot="octopus")
t.symbols({"wild": ("wildx3", 0.6), "7orange": (2, 3, 3), "7turquoise": (3, 6, 4), "bar2": (8, 4, 6), "bar1": (7, 7, 8)})
t.machine({"wild": 100, "7orange": 50, "7turquoise": 16, "bar2": 6, "bar1": 3}, times={"wild": 3})
