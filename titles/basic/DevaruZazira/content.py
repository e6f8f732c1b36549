from make.kit import *

t = Title("ss", "ocean")
t.symbols({"wild": 1, "pic1": (2, 1, 2), "pic2": 3, "pic3": 4, "pic4": 5, "pic5": 6})
t.machine({"wild": 750, "pic1": 180, "pic2": 40, "pic3": 20, "pic4": 10, "pic5": 5})
