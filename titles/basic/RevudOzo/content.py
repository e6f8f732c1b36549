from make.kit import *

t = Title("mmm", "farm", scenery="fields", cast="cow pig dog rabbit egg apple")
t.symbols({"wild_x5": (0, 0.25, 0), "wild_x3": (0, 0.25, 0.25), "wild_x2": 0.5, "wild": (1, 0.5, 0.75),
           "pic1": 2, "pic2": 3, "pic3": 4, "pic4": 5, "pic5": 6, "pic6": 7})
t.machine({"pic1": 100, "pic2": 50, "pic3": 25, "pic4": 15, "pic5": 8, "pic6": 4}, lines=9, times="W*")
t.celebration()
t.pictures({"oimgfeat": (64, 52, "wild", 0.45), "otitlefeat": tip_title("MOO-LTIPLIERS")})
t.texts(HOTTIP_MMM_FEATURE=say.wilds_up_to(5), PAYTABLE_MMM_FEATURE=say.wilds_up_to(5))
