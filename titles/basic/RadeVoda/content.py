from make.kit import *

t = Title("fb", "ocean")
t.symbols({"wild": 1, "pic1": 4, "pic2": (6, 6, 4), "pic3": (6, 5, 8), "pic4": 8, "scatter": (2, 1, 2)})
t.machine({"wild": 500, "pic1": 80, "pic2": 25, "pic3": 10, "pic4": 6, "SCATTER-CREDITS": scatter("scatter", {2: 3, 3: 50}, fixed=True)},
          lines=5, apart={"scatter": 3})
