from make.kit import *

t = Title("m2", "olympus")
t.symbols({"wild": 1, "WILD1x3=wild": runs(1), "7blue": 2, "7green": (4, 8, 5), "7red": (9, 4, 6), "pic1": (5, 12, 4), "pic2": (12, 5, 6), "pic3": (5, 6, 14),
           "XX=blank": 0, "TOP=blank": 0, "MIDDLE=wild1x3": (tall(), 0), "BOTTOM=blank": 0})
t.machine({"7blue": 240, "7green": 50, "7red": 25, "pic1": 15, "pic2": 10, "pic3": 5}, lines=9)
t.pictures({"a_lighting_{01..07}": lightning()})
t.sounds({"wild_symbol": "zap"})
