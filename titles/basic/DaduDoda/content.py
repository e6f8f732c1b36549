from make.kit import *

t = Title("wy", "woods", colour="#3c7820", scenery="forest", cast="bear wolf eagle rabbit leaf")
t.symbols({"wild": (0, 0.5, 0.5), "pic1": runs(1, 2), "pic2": runs(1.5, 2), "pic3": runs(2, 2), "pic4": runs(2), "pic5": runs(2)})
t.machine({"pic1": 150, "pic2": 35, "pic3": 16, "pic4": 8, "pic5": 5}, lines=WAYS)
