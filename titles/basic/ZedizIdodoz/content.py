from make.kit import *

t = Title("tt", "island", cast="tiki volcano parrot pineapple")
t.symbols({"wild": 1, "pic1": 2, "pic2": (4, 7, 2), "pic3": (7, 3, 6), "pic4": (7, 7, 8)})
t.machine({"wild": 300, "pic1": 90, "pic2": 20, "pic3": 8, "pic4": 4}, lines=3)
