from make.kit import *

t = Title("100", "jewels", scenery="aurora", mascot="")
t.symbols({"7": 6, "bell": (10, 18, 10), "lemon": (22, 14, 22), "wild2x": (0.4, 0, 0), "wild3x": (0, 0, 0.2), "wild100x": (0, 0.1, 0)})
t.machine({"7": 30, "bell": 10, "lemon": 4}, lines=3, bet=2, times="W*")
t.celebration(sound="wild_symbol")
t.pictures({"otitle": tip_title("WIN x100"), **{f"oimg{n}x": (44, 36, f"wild{n}x") for n in (2, 3, 100)}})
t.texts(HOTTIP_100_MULTIPLY=say.pays_times("%d"))
