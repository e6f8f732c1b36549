from make.kit import *

t = Title("tw", "jungle", colour="#b06010", scenery="bamboo", mascot="tiger")
t.symbols({"W3=triplewild": ("wildx3", 0.4), "W2=doublewild": ("wildx2", 0.6), "7blue": (2, 3, 3), "7red": (4, 4, 3), "bar2": (8, 5, 6), "bar": (7, 9, 9)})
t.machine({"W*": 150, "7blue": 80, "7red": 20, "7*": 5, "bar2": 6, "bar": 3}, lines=3, times="W*")
