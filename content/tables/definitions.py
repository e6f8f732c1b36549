"""A machine of every kind that the slot engine knows, for whoever writes the next definition.

Each gives back from 90 to 94% of the bets; `player --plays 0 --exact build/content/lines-math.plist` works it out.
"""

from make.design import plist
from make.machine import WAYS, Machine, cell, line, pay_lines, scatter
from make.strips import runs

LINES = ",".join(map(str, pay_lines(20, 5, range(3))))


def counts(**symbols):
    return ",".join(f"{symbol}:{count}" for symbol, count in symbols.items())


def prizes(table, **more):
    """`table`: {symbol: what 1, 2, ... of it pay}. The wild stands for each of them."""
    return [{symbol: {"symbols": ["WILD", symbol], "prizes": list(pays), **more}} for symbol, pays in table.items()]


# Twenty lines, free games for three scatters, and a wild on the middle reels that doubles.
OUTER = counts(SCATTER=1, DRAGON=2, TIGER=2, KOI=3, LANTERN=4, A=4, K=4, Q=4, J=4)
INNER = counts(WILD=1, SCATTER=1, DRAGON=2, TIGER=2, KOI=3, LANTERN=4, A=4, K=4, Q=4, J=4)
plist("lines-math.plist", {
    "SymbolNames": "WILD,SCATTER,DRAGON,TIGER,KOI,LANTERN,A,K,Q,J",
    "paylines": LINES,
    "paytable": [
        *(group | {"multipliers": {"symbols": ["WILD"], "times": [2]}} for group in prizes({
            "DRAGON": (0, 5, 75, 300, 1500), "TIGER": (0, 3, 40, 150, 600), "KOI": (0, 0, 20, 90, 300),
            "LANTERN": (0, 0, 12, 50, 150), "A": (0, 0, 7, 25, 100), "K": (0, 0, 7, 25, 100), "Q": (0, 0, 4, 15, 60),
            "J": (0, 0, 4, 15, 60)})),
        {"SCATTER": {"symbols": ["SCATTER"], "prizes": [0, 0, 8, 12, 20]}},
        {"SCATTER-CREDITS": {"symbols": ["SCATTER"], "prizes": [0, 0, 2, 10, 50]}},
    ],
    "reels": {"1": OUTER, "2": INNER, "3": INNER, "4": INNER, "5": OUTER},
})

# All 243 ways. A prize needs a set of its own, or only the best one pays. One number, SHARE, tunes them all.
OUTER = counts(SCATTER=1, PHARAOH=2, SCARAB=3, EYE=3, ANKH=3, A=4, K=4, Q=5, J=5)
INNER = counts(WILD=1, SCATTER=1, PHARAOH=2, SCARAB=3, EYE=3, ANKH=3, A=4, K=4, Q=5, J=5)
plist("ways-math.plist", {
    "Define": {"SHARE": 5, "PAY(x)": "NUM(x*SHARE)"},
    "SymbolNames": "WILD,SCATTER,PHARAOH,SCARAB,EYE,ANKH,A,K,Q,J",
    "multiway": {"bet": 25},
    "paytable": [
        *({symbol: {"symbols": ["WILD", symbol], "prizes": [0, 0, *(f"PAY({pay})" for pay in pays)], "set": symbol}}
          for symbol, pays in {"PHARAOH": (10, 25, 100), "SCARAB": (6, 15, 60), "EYE": (5, 12, 40), "ANKH": (4, 10, 30),
                               "A": (2, 5, 16), "K": (2, 5, 16), "Q": (1, 3, 10), "J": (1, 3, 10)}.items()),
        {"SCATTER": {"symbols": ["SCATTER"], "prizes": [0, 0, 8, 12, 20]}},
    ],
    "reels": {"1": OUTER, "2": INNER, "3": INNER, "4": INNER, "5": OUTER},
})

# Winning symbols burst, others fall into their places, and every step pays more.
OUTER = counts(RUBY=2, SAPPHIRE=3, EMERALD=3, TOPAZ=4, OPAL=4, PEARL=5, QUARTZ=5)
INNER = counts(WILD=1, RUBY=2, SAPPHIRE=3, EMERALD=3, TOPAZ=4, OPAL=4, PEARL=5, QUARTZ=5)
plist("cascade-math.plist", {
    "SymbolNames": "WILD,RUBY,SAPPHIRE,EMERALD,TOPAZ,OPAL,PEARL,QUARTZ",
    "paylines": LINES,
    "cascading": {"bet": 20, "multipliers": "1,2,3,5"},
    "paytable": prizes({
        "RUBY": (0, 0, 20, 80, 400), "SAPPHIRE": (0, 0, 12, 50, 200), "EMERALD": (0, 0, 10, 30, 120),
        "TOPAZ": (0, 0, 5, 20, 75), "OPAL": (0, 0, 4, 15, 60), "PEARL": (0, 0, 2, 8, 30), "QUARTZ": (0, 0, 2, 8, 30)}),
    "reels": {"1": OUTER, "2": INNER, "3": INNER, "4": INNER, "5": OUTER},
})

# The same over all ways.
OUTER = counts(CHERRY=2, MELON=3, GRAPE=3, PEAR=4, PLUM=4, LEMON=5, ORANGE=5, LIME=5)
INNER = counts(WILD=1, CHERRY=2, MELON=3, GRAPE=3, PEAR=4, PLUM=4, LEMON=5, ORANGE=5, LIME=5)
plist("wayscascade-math.plist", {
    "SymbolNames": "WILD,CHERRY,MELON,GRAPE,PEAR,PLUM,LEMON,ORANGE,LIME",
    "multiway": {"bet": 25},
    "cascading": {"bet": 25, "multipliers": "1,2,3,5"},
    "paytable": [
        {symbol: {"symbols": ["WILD", symbol], "prizes": [0, 0, *pays], "set": symbol}}
        for symbol, pays in {"CHERRY": (15, 60, 300), "MELON": (8, 25, 125), "GRAPE": (6, 20, 100), "PEAR": (4, 12, 50),
                             "PLUM": (3, 10, 40), "LEMON": (2, 5, 20), "ORANGE": (2, 5, 20), "LIME": (1, 4, 15)}.items()],
    "reels": {"1": OUTER, "2": INNER, "3": INNER, "4": INNER, "5": OUTER},
})

# Three reels whose places are drawn by weight, blanks between the symbols, and one line in the middle.
plist("stepper-math.plist", {
    "SymbolNames": "W2,7,BAR3,BAR2,BAR1,CHERRY,XX",
    "window": {"width": 3, "height": 5, "mask": 4088},
    "paylines": "448",
    "paytable": [
        {name: {"symbols": ["W2", *symbols], "prizes": list(pays)}, "multipliers": {"symbols": ["W2"], "times": [2]}}
        for name, symbols, pays in (
            ("7", ["7"], (0, 0, 80)), ("BAR3", ["BAR3"], (0, 0, 40)), ("BAR2", ["BAR2"], (0, 0, 20)), ("BAR1", ["BAR1"], (0, 0, 12)),
            ("ANYBAR", ["BAR3", "BAR2", "BAR1"], (0, 0, 6)), ("CHERRY", ["CHERRY"], (1, 4, 12)))],
    "reels": {"ManualReelSortAlgorithm": True} | {
        str(reel): f"W2#{wild},XX#4,7#3,XX#4,BAR1#6,XX#4,BAR3#4,XX#4,CHERRY#{cherry},XX#4,BAR2#5,XX#4,BAR1#6,XX#4,7#3,XX#4,BAR2#5,XX#4"
        for reel, wild, cherry in ((1, 2, 5), (2, 2, 5), (3, 2, 5))},
})

# Written as titles write theirs. Between them they have every rule that the generator works with, so that the engine can
# confirm its sums.
FRUIT = {"WILD": 1, "W3": (0, 1, 0), "7": 2, "7x2": 1, "BAR": runs(1, 2), "PLUM": 4, "STAR": 1}
plist("sample-lines-math.plist", Machine(FRUIT, {
    "W*": 500, "7*": {3: 40, 4: 80}, "BAR": 12, "BAR PLUM": 2, "PLUMS": line("PLUM", {2: 1, 3: 8}, bothways=True),
    "SCATTER-CREDITS": scatter("STAR", {2: 1, 3: 10}), "LUCKY": scatter("W3", 5, at=cell(1, 2), fixed=True),
}, 0.92, lines=9, times="W*", counts_as={"7x2": 2}, fits={"W3": "7* BAR"}))
plist("sample-ways-math.plist", Machine(FRUIT | {"BAR": runs(1), "STAR": runs(1, 2)}, {
    "7*": 60, "BAR": 20, "PLUMS": line("PLUM", {2: 2, 3: 10}, bothways=True), "STARS": scatter("STAR", {4: 10, 6: 200}),
    "FULL": line("BAR", 900, distribution="FirstColumn"),
}, 0.9, lines=WAYS, times={"W3": 3, "7x2": 2}))
plist("sample-stepper-math.plist", Machine(FRUIT | {"XX": 0}, {"7*": 80, "BAR": 30, "PLUM": {1: 1, 3: 12}, "STARS": line("STAR", {2: 4}, scattered=True)},
                                           0.94, lines=3, bet=2, blanks="XX", weights={"XX": 2, "PLUM": (3, 2, 1)}, times="W*"))
plist("sample-paired-math.plist", Machine({"WILD": 1, "A": 2, "K": 3, "Q": 4, "M": 2}, {"A": {5: 30, 6: 90}, "K": {5: 10, 6: 30}, "Q": {5: 4, 6: 12}},
                                          0.9, lines=20, window=(6, 5), paired=[(0, 1), (2, 3), (4, 5)], mutable={"M": {"A": 1, "K": 3}}))
