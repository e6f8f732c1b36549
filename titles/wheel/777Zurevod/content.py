from make.kit import *

t = Title("7f", "casino")
t.symbols({"wild": 1, "pic1": ("7fire", 2), "pic2": 3, "pic3": 5, "pic4": 7, "pic5": 10, "wof": (wheel_sign(numbered=False), (0, 0.5, 0))})
t.machine({"wild": 500, "pic1": 150, "pic2": 60, "pic3": 25, "pic4": 12, "pic5": 5, "BONUS": bonus("wof", {1: 1}, at=CENTRE)}, back=0.59, wilds="WILD")
t.keys(bonus={"WoFMultiplier": 5,
              "WoFPrizes": "40,75,25,100,50,x10,30,150,60,25,200,45,x20,35,80,125,50,x15,30,90,60,500"})
