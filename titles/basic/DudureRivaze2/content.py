from make.kit import *

t = Title("gd2", "pirates", mascot="pirate")
t.symbols({"wild": runs(1), "7green": 3, "7red": 5, "7yellow": 7, "bar2": 9, "bar": 11})
t.machine({"wild": 400, "7green": 120, "7red": 30, "7yellow": 15, "bar2": 8, "bar": 4}, lines=5)
t.celebration()
t.pictures({"otitlefeat": tip_title("STACKED\nWILDS")})
t.texts(HOTTIP_GD2_FEATURE=say.stacked_wilds)
