"""Reels and wheels, and what stands on them."""

from make import shapes as s
from make.look import Look, look
from make.looks.jewels import draw_glint
from make.looks.signs import square
from make.looks.surfaces import pill, shade
from make.palette import *  # noqa: F403


@look
def bars(c, count, colour=RED, rim="gold", words="BAR"):
    """One, two or three plates with the word on them. All can be read in the outer rows, too, which the machine's window cuts."""
    high, gap = (c.h * 0.34, c.h * 0.015) if count < 3 else (c.h * 0.25, -c.h * 0.005)
    wide = min(c.w * 0.96, c.h * 1.22)
    top = (c.h - count * high - (count - 1) * gap) / 2
    for i in range(count):
        k = c.part((c.w - wide) / 2, top + i * (high + gap), wide, high)
        pill(rich(colour), rim, high * 0.07 / c.unit, high * 0.24 / c.unit, 0.28, high * 0.05 / c.unit)(k)
        k.body(s.text(words, high * 0.84, k.w / 2, k.h * 0.49, "Roboto Black", True, high * 0.04, 0, k.w * 0.86),
               ((0, WHITE), (0.5, CREAM), (1, GOLD)), high * 0.05, 0, None, 0, high * 0.05, high * 0.05)


@look
def wild(c, colour=MAGENTA, words="WILD", burst=GOLD):
    """The word on a burst of light: it must be seen at once."""
    k = square(c, 0.01, 108)
    k.body(s.star(16, 0.8, 49, 2), burst, 7, 0.3, "gold", 2.5, 1.6, 3)
    k.body(s.oval(50, 50, 35), rich(colour), 9, 0.25, "gold", 1.5, 0.8, shade=0.7)
    size = 34 if len(words) < 5 else 26
    c = square(c, -0.04, 108)
    c.body(s.text(words, size / 0.72, 50, 50, "Roboto Black", True, 0, 0, 96), BRIGHT, 4, 0, colour, 2.6, 2.4, 3)


@look
def times(c, number, colour=RED):
    """A small "2x" in the lower right, over something else. It is whole in the bottom row, too, which the machine's window cuts."""
    k = square(c).part(46, 46, 54, 46, units=(100, 85))
    k.body(s.text(f"{number}x", 92, 50, 42, "Roboto Black", True, -2, 0, 88), ((0, "#ffffff"), (0.5, "#ffe14a"), (1, "#ff9a18")), 6, 0, colour, 6, 5, 5)


@look
def flames(c, colours=((0, "#ffe14a"), (0.45, "#ff8418"), (1, "#c81e1e")), count=5, size=0.9):
    """A fire behind a symbol."""
    k = square(c, wide=118)
    for i in range(count):
        x = (i - (count - 1) / 2) / count
        high = size * (1 - 0.55 * abs(x) * 2)
        tongue = s.moved(s.FLAME, x * 92, 46 - 46 * high, high * 0.92, x * 30, i % 2 == 1)
        k.body(tongue, colours, 6, 0, shade=0.3, shine=0.3)


@look
def frost(c, count=7):
    """Splinters of ice behind a symbol."""
    k = square(c)
    for i in range(count):
        turn = (i - (count - 1) / 2) * 30
        k.body(s.turned_about(s.polygon((44, 50), (40, 18), (50, 2), (60, 18), (56, 50), r=2), turn, 50, 58),
               ((0, "#ffffff"), (0.5, "#9fe4ff"), (1, "#2a86e0")), 4, 0.3, shade=0.5)


@look
def ingot(c, count=1, metal="gold"):
    """Bars of metal, stacked."""
    k = square(c, 0.02)
    places = {1: ((50, 54),), 2: ((50, 32), (50, 70)), 3: ((50, 30), (26, 68), (74, 68))}[count]
    size = {1: 0.94, 2: 0.74, 3: 0.54}[count]
    for x, y in sorted(places, key=lambda place: place[1]):
        b = k.part(x - 50 * size, y - 34 * size, 100 * size, 68 * size, units=(100, 68))
        b.body(s.polygon((20, 16), (80, 16), (98, 62), (2, 62), r=4), metal, 6, 0.35, outline=2.4 / size, shadow=3 / size)
        b.fill(s.polygon((21, 12), (79, 12), (84, 26), (16, 26), r=3), lighter(ramp(metal)[1][1], 0.55), 0.85)
        b.line(s.polygon((26, 34), (74, 34), (80, 54), (20, 54), r=3), ramp(metal)[3][1], 2, 0.7)
        b.body(s.text("999.9", 20, 50, 44, "Roboto Black"), metal, 1.5, 0, shade=0.8)


@look
def bell(c, colour="gold"):
    k = square(c, 0.05)
    k.body(s.oval(50, 84, 12), colour, 5, 0.3, outline=2.4, shadow=2)
    k.body(s.BELL, colour, 9, 0.4, outline=2.4, shadow=3)
    k.body(s.oval(50, 7, 7, 6), colour, 3, 0.2, outline=2)
    k.fill(s.box(8, 72, 84, 4, 2), ramp(colour)[len(ramp(colour)) // 2][1], 0.6)
    draw_glint(k, 35, 30, 10, 0.9)


@look
def fish(c, colour=ORANGE, fin=YELLOW):
    k = square(c, 0.03)
    k.body(s.curve((74, 50), (84, 40, 92, 26, 98, 22), (94, 40, 94, 60, 98, 78), (92, 74, 84, 60, 74, 50)), fin, 5, 0, outline=2.4, shadow=2)
    k.body(s.curve((30, 30), (40, 8, 58, 6, 66, 12), (60, 18, 60, 26, 62, 34)), fin, 4, 0, outline=2.4)
    k.body(s.curve((2, 52), (14, 30, 34, 22, 50, 24), (66, 26, 76, 40, 80, 50), (76, 62, 66, 76, 50, 78), (34, 80, 14, 74, 2, 52)), colour, 12, 0.3,
           outline=2.4, shadow=3)
    for x in (38, 50, 62):
        k.line(s.stroke((x, 34), (x + 6, 44, x + 6, 58, x, 68)), lighter(colour, 0.6), 3, 0.7)
    k.body(s.oval(20, 46, 7), WHITE, 2, 0, outline=1.4)
    k.fill(s.oval(19, 47, 4), INK)


@look
def flower(c, colour=PINK, heart=YELLOW, petals=7):
    k = square(c, 0.02)
    for i in range(petals):
        k.body(s.turned_about(s.curve((50, 50), (30, 36, 32, 6, 50, 2), (68, 6, 70, 36, 50, 50)), 360 / petals * i, 50, 50), colour, 6, 0.2, outline=2, shadow=1.5)
    k.body(s.oval(50, 50, 15), heart, 6, 0.4, outline=2)


@look
def edge(c, colour="gold", across=True):
    """The border about a reel: a metal moulding."""
    stops = ramp(colour)
    c.fill(s.box(0, 0, c.w, c.h), ((0, stops[4][1]), (0.25, stops[1][1]), (0.5, stops[0][1]), (0.7, stops[2][1]), (1, stops[-1][1])), across=across)
    c.fill(s.box(0, 0, c.w * 0.12, c.h) if across else s.box(0, 0, c.w, c.h * 0.12), INK, 0.6)
    c.fill(s.box(c.w * 0.88, 0, c.w * 0.12, c.h) if across else s.box(0, c.h * 0.88, c.w, c.h * 0.12), INK, 0.6)


ROUND = ((0, INK, 0.72), (0.12, INK, 0.36), (0.3, INK, 0.08), (0.5, INK, 0), (0.7, INK, 0.08), (0.88, INK, 0.36), (1, INK, 0.72))
GLASS = ((0, INK, 0.3), (0.08, INK, 0), (0.92, INK, 0), (1, INK, 0.3))


@look
def roundness(c, edge=False):
    """A clear reel: what it is made of lies behind it."""
    shade(ROUND)(c)
    if edge:
        shade(((0, INK, 0.4), (1, INK, 0)), across=True)(c)


@look
def drum(c, colour, edge=False):
    """A reel with a ground of its own."""
    c.fill(s.box(0, 0, c.w, c.h), [(at, darker(colour, depth)) for at, depth in ((0, 0.9), (0.14, 0.6), (0.5, 0.1), (0.86, 0.6), (1, 0.9))])
    if edge:
        c.fill(s.box(0, 0, c.w, c.h), ((0, INK), (1, NIGHT)), 0.45, across=True)


@look
def rail(c, outer=False):
    """The upright edge of a reel's window; the inner ones are shared by two reels. The title's own border carries the colour."""
    shade(GLASS)(c)
    c.fill(s.box(0, 0, c.w * 0.5, c.h), (((0, rgb("#c8cede")), (0.5, rgb("#7c849c")), (1, rgb("#343a50")))), across=True)
    c.fill(s.box(c.w * 0.5, 0, c.w * 0.5, c.h), INK, 0.4)
    if outer:
        c.fill(s.box(0, 0, c.w * 0.16, c.h), INK, 0.5)


def quarter(wheel, right=False, low=False):
    """One quarter of a drawing in a square twice as large: the upper left one, unless it says otherwise."""

    def draw(c):
        wheel(c.part(-c.w if right else 0, -c.h if low else 0, 2 * c.w, 2 * c.h))

    return Look(draw, f"quarter({wheel}, {right}, {low})")


@look
def hoop(c, outer, inner, metal="gold", dark=True):
    """A ring with a dark channel for the lamps."""
    k = square(c)
    k.body(s.ring(50, 50, outer, inner), metal, 1.4, 0, outline=0.4, shade=0.6)
    if dark:
        wide = outer - inner
        k.fill(s.ring(50, 50, outer - wide * 0.28, inner + wide * 0.28), rgb("#3a0a5c"))


@look
def needle(c, colour=RED):
    """The pointer at the top of a wheel."""
    k = square(c)
    k.body(s.curve((50, 98), (38, 70, 14, 56, 14, 34), (14, 14, 30, 4, 50, 4), (70, 4, 86, 14, 86, 34), (86, 56, 62, 70, 50, 98)), colour, 9, 0.4, "gold", 5, 2, 4)
    k.body(s.oval(50, 34, 13), "gold", 4, 0.3, outline=2)
