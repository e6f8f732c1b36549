from make.kit import *

t = Title("gs", "safari", cast="monkey buffalo zebra elephant lion")
t.symbols({"wild": ("orange wild", 1), "pic5": 2, "pic4": 3, "pic3": 4, "pic2": 5, "pic1": 6})
t.machine({"wild": 1000, "pic5": 120, "pic4": 25, "pic3": 10, "pic2": 4, "pic1": 2})
