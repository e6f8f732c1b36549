from make.kit import *

t = Title("3l", "irish", colour=VIOLET, scenery="wallpaper")
t.symbols({"wild": ("green wild", 1), "7b": 3, "7g": 3, "7r": 2, "bar3": 4, "bar2": 5, "bar1": 6})
t.machine({"wild": 1000, "7r": 100, "7g": 40, "7b": 25, "7*": 5, "bar3": 8, "bar2": 4, "bar1": 2})
