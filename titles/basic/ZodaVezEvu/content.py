from make.kit import *

FIRE = ((0, "#fff3a0"), (0.4, "#ff9a18"), (1, "#c81e1e"))
ICE = ((0, "#ffffff"), (0.45, "#5cc8ff"), (1, "#1a4fc0"))

t = Title("fi", "fire", light=CYAN, colour="#b02818")
t.symbols({"wild": (flames() + frost(5).faded(0.75) + wild(VIOLET), 1), "7fire": (flames(size=1) + emblem(s.SEVEN, FIRE, inset=0.1), 2),
           "7ice": (frost() + emblem(s.SEVEN, ICE, "silver", inset=0.1), 3), "barfire": (flames(size=1) + bars(1, RED), 5),
           "barice": (frost() + bars(1, AZURE, "silver"), 6), "bellfire": (flames(size=1) + bell().inset(0.1), 4),
           "bellice": (frost() + bell("silver").inset(0.1), 5)})
t.machine({"wild": 800, "7fire": 75, "7ice": 40, "7*": 12, "bellfire": 15, "bellice": 12, "bell*": 3, "barfire": 8, "barice": 4})
