from make.kit import *

t = Title("sp", "city", scenery="lights", metal="gold")
t.symbols({"feature": ("respin vault", (0, 0.5, 0)), "7": 2, "bar3": 2, "bar2": 3, "bar": 4, "wildx3": 0.25, "wildx2": 0.25, "wild": 0.25, "XX=": 7})
t.machine({"feature W*": 100, "7": 60, "bar3": 30, "bar2": 15, "bar": 8, "7 bar*": 2}, back=0.76, lines=[MIDDLE_ROW], bet=5, wilds="FEATURE W*", times="W*")
t.keys(DodaVodorSymbols="7#10,BAR3#15,BAR2#25,BAR#40,WILD#3,WILDX2#2,WILDX3#1")
t.sounds({"featuresymbol": "feature"})
t.texts(PAYTABLE_DODAVODOR=say.in_centre(say.a_sure_respin))
