from make.kit import *

t = Title("glv", "love")
t.symbols({"wild": 1, "pic1": 2, "pic2": 3, "pic3": 4, "bar2": 5, "bar1": 6})
t.machine({"wild": 1000, "pic1": 200, "pic2": 40, "pic3": 20, "bar2": 10, "bar1": 5}, lines=5)
t.celebration(sound="awesome_sign")
