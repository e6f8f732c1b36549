from make.kit import *

LOWER_WILDS = say.both("|" + say.pays_times(2), "!" + say.pays_times(3))

t = Title("25", "space", cast="rocket ufo planet")
t.symbols({"wild25x": (0, 0.2, 0), "wild3x": (0, 0.4, 0.6), "wild2x": (1, 0, 0.4), "pic1": 6, "pic2": 10, "pic3": 14})
t.machine({"pic1": 30, "pic2": 10, "pic3": 4}, lines=3, bet=2, times="W*")
t.celebration(sound="total_bonus_win")
t.pictures({"otitle": tip_title("WIN x25")})
t.texts(HOTTIP_25_LINE1=LOWER_WILDS, HOTTIP_25_LINE2="|" + say.pays_times(25))

t = Title("h7", "classic", scenery="fire", mascot="flame")
t.symbols({"7": ("7fire", (4, 6, 9)), "bell": (6, 12, 6), "lemon": (15, 7, 9), "W2=hot2xwild": ("wildx2", (1, 0, 0)),
           "W3=hot3xwild": ("wildx3", (0, 0, 1)), "W7=hot7xwild": ("wildx7", (0, 0.5, 0))})
t.machine({"7": 20, "bell": 8, "lemon": 3}, lines=3, bet=2, times="W*")
t.pictures({"otitle": tip_title("HOT WILDS")})
t.texts(HOTTIP_H7_LINE1=LOWER_WILDS, HOTTIP_H7_LINE2="|" + say.pays_times(7))
