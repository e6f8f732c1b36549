from make.kit import *

t = Title("ba", "west", mascot="buffalo")
t.symbols({"wildx10": (0, 0.1, 0), "wildx5": (0, 0, 0.2), "wildx4": (0.2, 0, 0), "wildx3": (0, 0.3, 0), "wildx2": (0.3, 0, 0.3),
           "7blue": 7, "7red": 9, "bar3": 3, "bar2": 4, "bar1": 5})
t.machine({"W*": 100, "7blue": 40, "7red": 25, "bar3": 20, "bar2": 15, "bar1": 10, "BAR*": 3}, lines=3, bet=3, times="W*")
t.celebration(sound="awesome_sign", font="bpfont", raised=46)
t.pictures({"otitlebonus": tip_title("WILD STAMPEDE"), **{f"oimagex{n}": (56, 50, f"x{n}", 0.44) for n in (10, 5, 4, 3, 2)}})
t.sounds("multiplier_symbol")
t.texts(HOTTIP_BA_FEATURE=say.wilds_multiply, PAYTABLE_BA_FEATURE=say.wilds_multiply)
