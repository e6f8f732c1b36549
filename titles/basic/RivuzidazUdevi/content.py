from make.kit import *

t = Title("kc", "royal", colour="#147c48", cast="cup")
CUPS = {"GOLD": ("pic1", "gold cup", 2), "SILVER": ("pic2", "silver cup", 4), "BRONCE": ("pic3", "bronze cup", 6)}
# A cup has an id for each reel, so a prize of three ids is one order of three cups.
for cup, (picture, what, count) in CUPS.items():
    t.symbols({f"{cup}0={picture}": (what, (count, 0, 0)), f"{cup}1={picture}": (0, count, 0), f"{cup}2={picture}": (0, 0, count)})
t.symbols({"pic4": ("horseshoe", 9)})


def mix(two, one, pay):
    return {f"2-{two} 1-{one}#{odd}": line(" ".join(f"{one if reel == odd else two}{reel}" for reel in range(3)), pay) for odd in range(3)}


t.machine({"GOLD*": 1000, "SILVER*": 280, **mix("GOLD", "SILVER", 120), **mix("GOLD", "BRONCE", 80), "BRONCE*": 60, **mix("SILVER", "GOLD", 50),
           **mix("SILVER", "BRONCE", 35), **mix("BRONCE", "GOLD", 28), **mix("BRONCE", "SILVER", 20), "ANY CUP": line("* -PIC4", 15), "pic4": 10},
          lines=1, bet=10)
t.texts(PAYTABLE_KC_ANY=say.any_order.lines(2))
