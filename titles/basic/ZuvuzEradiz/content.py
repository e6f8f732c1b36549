from make.kit import *

t = Title("pt", "orient", colour="#c04080", scenery="bamboo", cast="panda koi fan")
t.symbols({"7blue": runs(1, 2), "7red": runs(1.5, 2), "7yellow": runs(2, 2), "pic1": runs(2, 2), "pic2": runs(2.5, 2), "pic3": runs(3, 2)})
t.machine({"7blue": 120, "7red": 50, "7yellow": 25, "pic1": 18, "pic2": 10, "pic3": 6}, lines=WAYS)
