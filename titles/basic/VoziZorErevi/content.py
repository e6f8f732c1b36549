from make.kit import *

SUITS = {"club": 7, "diamond": 4, "heart": 3, "spade": 2}

t = Title("vv", "casino", colour="#8c1030", scenery="marquee")
rows = {}
for suit, count in SUITS.items():
    sign_of_suit = motif(suit, SILVER) if suit == "spade" else motif(suit)
    rows |= {suit: (sign_of_suit, count), f"{suit}vegas": (tile("round", ROYAL, "gold") + sign_of_suit.inset(0.17) + motif("star").at(0.54, 0.44, 0.46, 0.56), 0.75)}
t.symbols(rows)
t.machine({"*vegas": 75, "spade*": 25, "heart*": 12, "diamond*": 6, "club*": 3, "diamond* heart* spade*": 1}, lines=1)
t.pictures({"davad": "star"})
t.texts(PAYTABLE_VOZIZOREREVI_JACKPOT=say.jackpot_heading, PAYTABLE_VOZIZOREREVI_PAYS=say.pays_number(""))
