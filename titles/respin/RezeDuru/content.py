from make.kit import *

PADLOCK = sketch("steel=9 M32 48 C28 4 72 4 68 48;gold b 18 44 64 50 9;ink~ o 50 63 7;ink~ b 47 63 6 20")

t = Title("fk", "city", metal="steel")
t.symbols({"7blue": 2, "7red": 3, "bar3": 4, "bar2": 5, "bar1": 7, "wild": ("wild key", 0.2), "XX=": 0})
# A chain is a mere respin, often and small: half as many would bring no more each.
t.machine({"wild": 200, "7blue": 80, "7red": 40, "7*": 10, "bar3": 15, "bar2": 8, "bar1": 4, "bar*": 1}, back=0.79, blanks="XX")
t.pictures({"reellock": (253, 470, shining_frame(GOLD).at(0.03, 0.015, 0.94, 0.97) + PADLOCK.at(0.66, 0.08, 0.22) + PADLOCK.at(0.12, 0.8, 0.22), (112.5, 200))})
t.sounds({"respin": "swish", "chain_feature": "hit"})
t.texts(PAYTABLE_REZEDURU_LOCK=say.both(say.wild, say.locks))
