from make.kit import *

t = Title("rl", "space")
t.symbols({"wild": (0.5, 1.25, 0.5), "7": 3, "bar3": 4, "bar2": 6, "bar": 8, "XX=": 0})
t.machine({"wild": 120, "7": 50, "bar3": 20, "bar2": 10, "bar": 5, "bar*": 1}, back=0.705, blanks="XX")
t.keys(multipliers="2:40,3:30,4:12,5:10,8:5,10:3")
t.pictures({"wildbase": symbol(emblem(s.star(12, 0.78), MAGENTA), (160, 160))})
t.digits("multipliers", 64, 64, "0123456789x")
t.sounds({"respin": "swish", "wild_01": "light"})
t.texts(PAYTABLE_RESPIN_WITH_CENTER_LOCK_AND_MULTIPLIER=say.in_centre(say.multiplied_respin))
