from make.kit import *

WILDS = {"wildx10": (0, 0.2, 0), "wildx5": (0, 0.2, 0), "wildx3": (0, 0.2, 0.2), "wildx2": (0.4, 0.2, 0.2), "wild": 0.6}

t = Title("mk", "jungle", cast="monkey gorilla parrot frog banana")
t.symbols(WILDS | {"pic1": 2, "pic2": 3, "pic3": 4, "pic4": 5, "pic5": 6})
t.machine({"W*": 100, "pic1": 50, "pic2": 20, "pic3": 10, "pic4": 6, "pic5": 3}, times="W*")
t.celebration(sound="total_bonus_win", coins="mkcoins", base=None)
t.pictures({"pbase": STAGE.sized(780, 550), "otitle": tip_title("WILD JUNGLE"), "oiconx{2,3,5,10}": image("wildx{}", size=44)})
t.sounds("wild_symbol")
t.texts(HOTTIP_ME_WILDS=say.wilds_multiply)

t = Title("sh", "irish", mascot="clover")
t.symbols(WILDS | {"7green": 2, "7magenta": 3, "bar3": 4, "bar2": 5, "bar1": 7})
t.machine({"W*": 100, "7green": 60, "7magenta": 25, "bar3": 12, "bar2": 6, "bar1": 3}, times="W*")
t.celebration(sound="total_bonus_win", coins="shcoins", base=None)
t.pictures({"pbase": STAGE.sized(800, 600), "otitle": tip_title("LUCKY WILDS"), "oiconwild": image("wildx10", size=90)})
t.sounds("wild_symbol")
t.texts(HOTTIP_SH_WILDS=say.wilds_up_to(10))
