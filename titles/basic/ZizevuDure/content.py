from make.kit import *

t = Title("ar", "ice", cast="wolf penguin snowflake fish")
t.symbols({"wild": (frost(9) + wild(AZURE, "WILD", SILVER), 1), "pic1": (2, 3, 2), "pic2": (5, 5, 4), "pic3": (9, 3, 6), "pic4": (5, 10, 9)})
t.machine({"wild": 400, "pic1": 150, "pic2": 25, "pic3": 8, "pic4": 4})
