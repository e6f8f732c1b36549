from make.kit import *

t = Title("jd", "orient", colour="#0c7a54", cast="dragon panda lotus")
t.symbols({"WX8=wildx8": (0, 1, 0), "WX3=wildx3": (0, 0, 1), "WX2=wildx2": (1, 0, 0), "pic1": (3, 6, 8), "pic2": (6, 12, 6), "pic3": (14, 5, 9)})
t.machine({"pic1": 8, "pic2": 3, "pic3": 1}, times="W*")
