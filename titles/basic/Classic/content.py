from make.kit import *

t = Title("cs", "classic")
t.symbols({"pic1": ("7red", 1), "pic2": ("bell", (1, 2, 4)), "pic3": ("melon", (3, 1, 3)), "pic4": ("plum", (2, 1, 6)), "pic5": ("lemon", (7, 2, 7)), "pic6": ("cherry", (9, 8, 2))})
t.machine({"pic1": 210, "pic2": 60, "pic3": 39, "pic4": 20, "pic5": 13, "pic6": {2: 2, 3: 6}}, lines=1)
