from make.kit import *

t = Title("st", "circus", colour="#183890", scenery="stripes", cast="eagle star")
t.symbols({"pic1": (2, 2, 3), "7blue": (4, 6, 3), "7red": (7, 4, 7), "7white": (7, 8, 7), "wild": ("wildx2 star", 0.8)})
t.machine({"wild": 150, "pic1": 80, "7blue": 16, "7red": 5, "7white": 3}, times={"wild": 2})
