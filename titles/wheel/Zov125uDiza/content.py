from make.kit import *

SIZE = (160, 160)
DIMMED = (2, 4, 3, 1)  # the overlays' numbers, clockwise from the top

t = Title("bwx", "city")
BASE = pie((RED, AZURE, GREEN, MAGENTA), 4, 46) + hoop(49, 45)
FACTORS = [on_side(side, f"{side + 2}x") for side in range(4)]
WORD = hub_word("WILD", ORANGE)
t.symbols({"7": ("7blue", 2), "bar3": 3, "bar2": 4, "bar1": 11,
           "W2=wildmerged": (sum(FACTORS, BASE) + WORD, 0.3), "W3=wildmerged": 0.2, "W4=wildmerged": 0.1, "W5=wildmerged": 0.1}, size=SIZE)
t.machine({"W*": 50, "7": 40, "bar3": 16, "bar2": 8, "bar1": 3}, lines=1, bet=5, times="W*")
t.pictures({"wildbase": (*SIZE, BASE, ON_REELS), "wildword": (*SIZE, WORD, ON_REELS)})
for side in range(4):
    t.pictures({f"wilddimmed{DIMMED[side]}": (*SIZE, side_cover(side, INK, 0.78), ON_REELS), f"{side + 2}x": (*SIZE, FACTORS[side], ON_REELS)})
t.sounds({"wild_{01..04}": "light"})
