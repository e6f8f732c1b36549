from make.kit import *

t = Title("3l", "irish", colour=VIOLET, scenery="wallpaper")
t.symbols({"wild": ("green wild", (1, 1, 2)), "7b": (2, 3, 3), "7g": 3, "7r": 2, "bar3": 4, "bar2": (6, 5, 5), "bar1": (6, 4, 5)})
t.machine({"wild": 600, "7r": 100, "7g": 40, "7b": 19, "7*": 5, "bar3": 8, "bar2": 4, "bar1": 2})
