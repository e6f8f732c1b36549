from make.kit import *

t = Title("gsb", "mine", mascot="dynamite", style=21)
t.symbols({"wild": 1.5})
for name, picture, count in (("7GREEN", "7green", 1.5), ("7RED", "7red", 2), ("7YELLOW", "7yellow", 3), ("BAR3", "bar3", 4), ("BAR2", "bar2", 5), ("BAR1", "bar", 6)):
    t.symbols({f"{name}={picture}": count, f"{name}x2={picture}x2": 0.5, f"{name}x3={picture}x3": 0.25})
t.machine({"wild": 500, "7GREEN*": 60, "7RED*": 40, "7YELLOW*": 20, "BAR3*": 12, "BAR2*": 8, "BAR1*": 4}, lines=9, times="*x2 *x3")
t.celebration(sound="total_bonus_win")
t.pictures({"otitlefeature": tip_title("DOUBLE & TRIPLE")})
t.sounds("multiplier")
MARKED = say.marked_multiply("2x/3x")
t.texts(HOTTIP_GSB_FEATURE=MARKED, PAYTABLE_GSB_FEATURE=MARKED)
