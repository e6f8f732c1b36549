from make.kit import *

t = Title("ww", "winter", mascot="snowman")
t.symbols({"7c": 2, "7m": 3, "7y": 3, "bar3": 4, "bar2": 5, "bar1": 7, "wild": 1}, size=(200, 170))
t.machine({"wild": 800, "7c": 200, "7m": 50, "7y": 35, "7*": 5, "bar3": 20, "bar2": 12, "bar1": 6})
