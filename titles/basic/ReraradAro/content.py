from make.kit import *

t = Title("iw", "irish", cast="pot leprechaun hat clover horseshoe")
# What such a wild pays in total bets, and how often. All of one spin are the same one.
INSTANT = {1: 30, 2: 30, 3: 20, 5: 12, 10: 6, 50: 2}
t.symbols({"wild": ("wild pot", 0.8), "pic2": 3, "pic3": (7, 13, 8), "pic4": (16, 8, 10), "pic5": (10, 12, 15), "S1=wild": 0.2} | {f"S{bets}=wild": 0 for bets in INSTANT if bets > 1})
t.machine({"WILD S*": 500, "pic2": 200, "pic3": 20, "pic4": 10, "pic5": 4,
           **{f"SCATTER-CREDITS {bets}": scatter(f"S{bets}", (bets, 2 * bets, 3 * bets), fixed=True) for bets in INSTANT}},
          lines=5, wilds="WILD S*", apart={"S1": 3}, mutable={"S1": {f"S{bets}": often for bets, often in INSTANT.items()}})
t.digits("coins", 64, 100, "0123456789kM.,")
t.texts(PAYTABLE_IW_WILD=say.both(say.wild, say.pays_shown))
