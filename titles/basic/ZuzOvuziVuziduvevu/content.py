from make.kit import *

t = Title("tm", "knights", cast="queen sword castle shield")
t.symbols({"wild1": ("red wild prince", (1.5, 0, 0)), "wild2": ("blue wild king", (0, 1.5, 0)), "wild3": ("green wild dragon", (0, 0, 1.5)),
           "pic1": (2, 3, 2), "pic2": (4, 7, 5), "pic3": (9, 4, 6), "pic4": (7, 8, 9)})
t.machine({"W*": 300, "pic1": 100, "pic2": 16, "pic3": 8, "pic4": 4}, lines=3)
