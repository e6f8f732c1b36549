from make.kit import *

t = Title("wr", "classic", colour="#1c50b8", mascot="horseshoe")
t.symbols({"7r": 2, "7g": 3, "bar2": 4, "bar1": (4, 5, 5), "bell2": 4, "bell1": 6, "wild": (3, 2, 1)})
t.machine({"wild": 800, "7r": 120, "7g": 60, "7*": 15, "bar2": 25, "bar1": 12, "bar*": 3, "bell2": 18, "bell1": 6}, lines=3)
