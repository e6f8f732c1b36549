from make.kit import *

t = Title("cs", "classic")
t.symbols({"pic1": ("7red", 2), "pic2": ("bell", 3), "pic3": ("melon", 4), "pic4": ("plum", 5), "pic5": ("lemon", 6), "pic6": ("cherry", 4)})
t.machine({"pic1": 300, "pic2": 100, "pic3": 40, "pic4": 15, "pic5": 10, "pic6": {2: 2, 3: 6}}, lines=1)
