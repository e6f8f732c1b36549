from make.kit import *

t = Title("br", "woods", cast="bear wolf eagle")
t.symbols({"wild": ("wild leaf", runs(0.1)), "pic1": 2, "pic2": 4, "pic3": 5, "7": 5, "bar": 7})
t.machine({"wild": 400, "pic1": {2: 3, 3: 110}, "pic2": 20, "pic3": 12, "pic1 pic2": 4, "7": 8, "bar": 5}, back=0.83)
