from make.kit import *

t = Title("ar", "ice", cast="wolf penguin snowflake fish")
t.symbols({"wild": (frost(9) + wild(AZURE, "WILD", SILVER), 1), "pic1": 4, "pic2": 5, "pic3": 6, "pic4": 7})
t.machine({"wild": 250, "pic1": 25, "pic2": 15, "pic3": 7, "pic4": 4})
