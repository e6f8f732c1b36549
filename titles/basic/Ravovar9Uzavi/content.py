from make.kit import *

t = Title("c9", "pets", colour="#3c38a0", scenery="city", tile="none")
t.symbols({"wild": 1, "pic1": ("black cat", 2), "pic2": ("cat", 3), "pic3": ("white cat", 4), "pic4": ("koi", 5), "pic5": ("bell", 5), "pic6": ("mouse", 6)})
t.machine({"wild": 800, "pic1": 120, "pic2": 50, "pic3": 19, "pic4": 12, "pic5": 8, "pic6": 5})
