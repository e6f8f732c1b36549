from make.kit import *

t = Title("ol", "olympus", colour="#1c90a8", scenery="temple", mascot="cup", style=1)
t.symbols({"wild": 1, "7gold": (coin("gold", s.SEVEN), (2, 1, 2)), "7silver": (coin("silver", s.SEVEN), 3), "7bronze": (coin("bronze", s.SEVEN), 4),
           "7green": 5, "7yellow": 6})
t.machine({"wild": 600, "7gold": 180, "7silver": 40, "7bronze": 20, "7green": 10, "7yellow": 5})
