from make.kit import *

SEGMENTS = {1: RED, 2: GREEN, 3: VIOLET, 5: AZURE}  # clockwise from the top

t = Title("ws", "neon")
WILD = pie(tuple(darker(tone, 0.2) for tone in SEGMENTS.values()), 4, 44) + hoop(47, 43) + lettering("WILD", INK).at(0.34, 0.43, 0.29, 0.2)
t.symbols({"7": ("7red", 2), "bar3": 3, "bar2": 4, "bar1": 11,
           "W1=wild": (WILD, 0.4), "W2=wild": 0.3, "W3=wild": 0.2, "W5=wild": 0.1}, size=(172, 160))
t.machine({"W*": 50, "7": 25, "bar3": 12, "bar2": 6, "bar1": 2}, lines=1, times={f"W{n}": n for n in SEGMENTS})
for n, tone in SEGMENTS.items():
    t.pictures({f"w{n}xbase": (*((96, 66) if n in (1, 3) else (66, 96)), halo(tone, 1.4, 0.5, 1), ON_REELS),
                f"b_w{n}x_u": (36, 30, lettering(f"{n}x", darker(tone, 0.4)).faded(0.7), ON_REELS),
                f"b_w{n}x_o": (36, 30, halo(lighter(tone, 0.4), 1, 0.4, 1) + lettering(f"{n}x", tone), ON_REELS)})
t.sounds({"wild_symbol_{red,green,violete,blue}": "light"})
t.texts(PAYTABLE_ZORIDORUDO_MULTIPLIERS=say.wild_times(say.either(say.numbers(1, 2, 3), 5)))
