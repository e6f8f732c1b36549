from make.kinds import ON_REELS, SYMBOL, Kind
from make.kit import *
from make.look import look, nothing

SIDE = SYMBOL[1]  # the wheel's diameter
# Multiplier, the number of its cover, and where it lies: degrees from the top, and the edge that its pictures touch.
SEGMENTS = ((2, 4, 90, (1, 0.5)), (3, 3, 180, (0.5, 1)), (5, 1, 270, (0, 0.5)), (10, 2, 0, (0.5, 0)))


@look
def dimmed(c, angle):
    square(c).fill(s.wedge(50, 50, 47, angle - 45, angle + 45), INK, 0.72)


def number(times, edge):
    return lettering(f"{times}X", INK, 0.8).at(0.04 + 0.6 * edge[0], 0.07 + 0.62 * edge[1], 0.32, 0.24)


def on_wheel(drawn):
    return Kind(SIDE, SIDE, lambda _: drawn, ON_REELS)


BASE = pie((MAGENTA, AZURE, GREEN, ORANGE), 4, 48) + hoop(49.5, 46.2, "gold")
WORD = disc(RED, "gold").inset(0.33) + lettering("WILD", INK, 0.8).at(0.35, 0.42, 0.3, 0.16)
WHOLE = BASE + sum((number(times, edge) for times, _, _, edge in SEGMENTS), nothing()) + WORD
MARGIN = (1 - SIDE / SYMBOL[0]) / 2

t = Title("bw", "show")
t.symbols({"7": 5, "bar3": 3, "bar2": 4, "bar1": 5, "W2=wildmerged": (WHOLE.at(MARGIN, 0, 1 - 2 * MARGIN, 1), (0, 0.4, 0)),
           "W3=wildmerged": (0, 0.2, 0), "W5=wildmerged": (0, 0.2, 0), "W10=wildmerged": (0, 0.2, 0)})
t.machine({"7": 8, "bar3": 6, "bar2": 4, "bar1": 2, "BAR*": 1}, lines=1, times="W*", apart={"W*": 3})
t.pictures({"wildbase": on_wheel(BASE), "wildword": on_wheel(WORD),
            **{f"wilddimmed{cover}": on_wheel(dimmed(angle)) for _, cover, angle, _ in SEGMENTS},
            **{f"{times}x": on_wheel(number(times, edge)) for times, _, _, edge in SEGMENTS}})
t.sounds({"wild_{01..04}": "light"})
t.texts(BW_MULTIPLIER_MSG=say.win_times("%d"))
