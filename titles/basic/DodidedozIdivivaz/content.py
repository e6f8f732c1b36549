from make.kit import *

t = Title("jd", "orient", colour="#0c7a54", cast="dragon panda lotus")
t.symbols({"WX8=wildx8": (0, 1, 0), "WX3=wildx3": (0, 0, 1), "WX2=wildx2": (1, 0, 0), "pic1": (2, 3, 5), "pic2": (6, 17, 4), "pic3": (18, 3, 13)})
t.machine({"pic1": 8, "pic2": 3, "pic3": 1}, times="W*")
