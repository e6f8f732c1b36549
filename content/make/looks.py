"""The looks that the tables are written in: buttons, panels, signs, and all that can stand on a reel."""

import math

import cairo
import numpy as np

from make import shapes as s
from make.canvas import Canvas, blurred
from make.look import Look, look, nothing  # noqa: F401  (tables take everything from here)
from make.palette import *  # noqa: F403

HUNDRED = (100, 100)


def square(c, inset=0.0):
    """The largest square in the middle of a canvas, measuring 100 by 100."""
    side = min(c.w, c.h) * (1 - 2 * inset)
    return c.part((c.w - side) / 2, (c.h - side) / 2, side, side, units=HUNDRED)


# --- signs: any outline as a solid thing


@look
def sign(c, shape, colour="gold", rim=None, rim_width=0, outline=2.5, depth=6, gloss=0.45, shadow=3, turn=0, inset=0.05):
    """An outline of `shapes` with a body."""
    c = square(c, inset)
    if turn:
        c = c.part(0, 0, 100, 100, turn)
    c.body(shape, colour, depth, gloss, rim, rim_width, outline, shadow)


@look
def emblem(c, shape, colour, rim="gold", turn=0, inset=0.07):
    """A symbol for a reel: a clear body in a thick metal rim."""
    c = square(c, inset)
    if turn:
        c = c.part(0, 0, 100, 100, turn)
    c.body(shape, rich(colour), 8, 0.3, rim, 5, 2, 3.5, shine=0.55, shade=0.45)


@look
def word(c, words, colour="gold", rim=None, rim_width=0.0, outline=0.06, size=0.8, face="Roboto Condensed", slant=0.0,
         spacing=0.0, shadow=0.05, depth=0.06, gloss=0.3, y=0.5):
    """Letters with a body, as high as `size` of the frame, squeezed to its width. Widths are shares of the height."""
    high = c.h * size
    room = c.w - 2 * high * (rim_width + outline) - high * slant
    c.body(s.text(words, high / 0.72, c.w / 2, c.h * y, face, True, high * spacing, slant, room),
           colour, high * depth, gloss, rim, high * rim_width, high * outline, high * shadow)


@look
def letter(c, words, colour, rim="gold", size=0.74, slant=0.0):
    """A card letter or a number for a reel: a thick rim of metal about a clear body."""
    c = square(c)
    c.body(s.text(words, size * 100 / 0.72, 50, 50, "Roboto Black", True, -1 if len(words) > 1 else 0, slant, 84),
           rich(colour), 6, 0.25, rim, 4.5, 2.2, 3.5, shine=0.55, shade=0.45)


@look
def cells(c, characters="0123456789", colour="gold", size=0.8, **options):
    """A char map: each character in the middle of a cell of its own, all cells in one row."""
    wide = c.w / len(characters)
    for i, character in enumerate(characters):
        word(character, colour, size=size, **options)(c.part(wide * i, 0, wide, c.h))


# --- round things


@look
def disc(c, colour, rim="gold", rim_width=6, gloss=0.5, shadow=3, inset=0.04):
    c = square(c, inset)
    c.body(s.oval(50, 50, 49 - rim_width), colour, 9, gloss, rim, rim_width, 1.2, shadow)


@look
def coin(c, metal="gold", mark="$", inset=0.05):
    """A coin with a beaded edge."""
    c = square(c, inset)
    c.body(s.oval(50, 50, 47), metal, 5, 0, None, 0, 2, 3)
    c.body(s.ring(50, 50, 44, 36), metal, 2.5, 0, shade=0.7)
    for i in range(24):
        angle = 2 * math.pi * i / 24
        c.body(s.oval(50 + 40 * math.cos(angle), 50 + 40 * math.sin(angle), 2.2), metal, 1, 0)
    c.fill(s.oval(50, 50, 35), darker(ramp(metal)[2][1], 0.25), 0.55)
    c.body(s.oval(50, 50, 33.5), metal, 3, 0.25, shade=0.35)
    if mark:
        shape = s.text(mark, 58, face="Roboto Black") if isinstance(mark, str) else s.moved(mark, scale=0.42)
        c.body(shape, metal, 3, 0, outline=1.2, shine=0.9)


@look
def orb(c, colour, inset=0.06):
    """A ball of glass."""
    c = square(c, inset)
    c.body(s.oval(50, 50, 47), colour, 20, 0, outline=2, shadow=3, shine=0.35, shade=0.7)
    c.fill(s.oval(50, 74, 30, 16), lighter(_tone(colour), 0.6), 0.55, 7)
    c.fill(s.oval(40, 24, 22, 12), WHITE, 0.75, 3)


def _tone(colour):
    return ramp(colour)[1][1]


# --- jewels


CUTS = {
    "round": (8, 0, 1), "square": (4, 45, 1), "hex": (6, 0, 1), "tall": (8, 22.5, 0.78), "wide": (8, 22.5, 1.2),
    "triangle": (3, 0, 1), "oct": (8, 22.5, 1),
}


@look
def gem(c, colour, cut="round", rim=None, inset=0.06):
    """A cut stone: a table in the middle and facets about it, each with its own light."""
    c = square(c, inset)
    tone = rgb(colour)
    sides, turn, wide = CUTS[cut]
    reach = 46 if wide <= 1 else 40
    y = 58 if cut == "triangle" else 50
    reach = 54 if cut == "triangle" else reach

    def corner(i, radius):
        angle = math.radians(turn) + 2 * math.pi * i / sides
        return 50 + radius * math.sin(angle) * wide, y - radius * math.cos(angle)

    outer = [corner(i, reach) for i in range(sides)]
    c.body(s.polygon(*outer), tone, 4, 0, rim, 4.5 if rim else 0, 2.2, 3.5)
    steps = sides * (1 if cut in ("square", "hex", "tall", "wide", "triangle", "oct") else 2)
    inner, between = 0.55, 0.8
    for i in range(sides):
        a, b = outer[i], outer[(i + 1) % sides]
        middle = corner(i + 0.5, reach * math.cos(math.pi / sides) * between)
        in_a, in_b = corner(i, reach * inner), corner(i + 1, reach * inner)
        for j, facet in enumerate(((a, b, middle), (a, middle, in_a), (b, middle, in_b), (in_a, middle, in_b))):
            x, low = np.mean(facet, axis=0)
            light = 0.62 - ((x - 50) * 0.35 + (low - 50) * 0.9) / 60 + (0.16, -0.1, 0.08, -0.2)[j]
            if (i + j) % 2:
                light -= 0.1
            shade = lighter(tone, min(0.75, (light - 0.7) * 1.1)) if light > 0.7 else darker(tone, min(0.6, (0.7 - light) * 0.8))
            c.fill(s.polygon(*facet), shade)
            c.line(s.polygon(*facet), lighter(tone, 0.7), 0.6, 0.35)
    table = [corner(i, reach * inner) for i in range(sides)]
    c.fill(s.polygon(*table), ((0, lighter(tone, 0.5)), (0.5, lighter(tone, 0.1)), (0.52, darker(tone, 0.1)), (1, lighter(tone, 0.2))))
    c.line(s.polygon(*table), WHITE, 1, 0.5)
    c.fill(s.oval(38, 26, 15, 7), WHITE, 0.55, 2.5)
    _glint(c, 27, 24, 13)


def _glint(c, x, y, size, strength=0.95):
    """A small four-pointed star of light."""
    c.fill(s.oval(x, y, size * 0.4), WHITE, 0.5 * strength, size * 0.25)
    c.fill(s.star(4, 0.12, size, 0, x=x, y=y), WHITE, strength, 0.4)


@look
def glint(c, strength=1.0, colour=WHITE):
    """A star of light on nothing, for additive drawing too."""
    c = square(c)
    c.fill(s.oval(50, 50, 16), colour, 0.6 * strength, 9)
    c.fill(s.star(4, 0.07, 48, 0), colour, strength, 0.8)
    c.fill(s.star(4, 0.12, 24, 0, 45), colour, 0.8 * strength, 0.8)
    c.fill(s.oval(50, 50, 6), WHITE, strength, 2)


# --- fruit


def _leaf(c, x, y, size, turn, colour=GREEN):
    leaf = c.part(x, y, size, size, turn, HUNDRED)
    leaf.body(s.LEAF, colour, 9, 0.3, outline=200 / size, shade=0.5)
    leaf.line(s.stroke((10, 90), (34, 70, 60, 44, 88, 12)), lighter(colour, 0.5), 3, 0.6)


def _round_fruit(c, x, y, r, colour, flat=0.0):
    c.body(s.oval(x, y, r, r * (1 - flat)), colour, r * 0.42, 0, outline=2.2, shadow=3, shine=0.45, shade=0.75)
    c.fill(s.oval(x + r * 0.15, y + r * 0.5, r * 0.55, r * 0.28), lighter(_tone(colour), 0.5), 0.4, r * 0.16)
    c.fill(s.oval(x - r * 0.32, y - r * 0.42, r * 0.3, r * 0.17), WHITE, 0.85, r * 0.06)


@look
def cherries(c, colour=RED):
    c = square(c, 0.03)
    stalk = s.both(s.stroke((30, 64), (32, 40, 44, 20, 66, 10)), s.stroke((70, 70), (70, 44, 70, 28, 66, 10)))
    c.line(stalk, INK, 8)
    c.line(stalk, LIME, 4)
    _leaf(c, 60, 2, 36, 20)
    _round_fruit(c, 30, 68, 24, colour)
    _round_fruit(c, 70, 74, 22, colour)


@look
def citrus(c, colour=ORANGE, turn=0):
    """An orange, or a lemon when it is yellow."""
    c = square(c, 0.04)
    if colour == YELLOW:
        c = c.part(0, 0, 100, 100, turn or -24)
        c.body(s.curve((2, 52), (8, 44, 12, 42, 18, 34), (30, 14, 70, 14, 82, 34), (88, 42, 92, 44, 98, 52),
                       (92, 60, 88, 62, 82, 70), (70, 90, 30, 90, 18, 70), (12, 62, 8, 60, 2, 52)),
               colour, 16, 0, outline=2.2, shadow=3, shine=0.4, shade=0.65)
        c.fill(s.oval(38, 34, 16, 8), WHITE, 0.85, 2.5)
        c.fill(s.oval(54, 74, 24, 8), CREAM, 0.5, 5)
        return
    _round_fruit(c, 50, 55, 43, colour)
    for i in range(26):
        angle, reach = i * 2.4, 7 * math.sqrt(i)
        c.fill(s.oval(50 + reach * math.cos(angle), 57 + reach * math.sin(angle), 1.1), darker(colour, 0.35), 0.45)
    _leaf(c, 50, 0, 32, 10)
    c.body(s.oval(50, 16, 5, 3.5), BROWN, 2, 0, outline=1)


@look
def plum(c, colour=VIOLET):
    c = square(c, 0.04)
    _round_fruit(c, 50, 57, 41, colour, 0.05)
    c.line(s.stroke((50, 18), (66, 34, 70, 66, 54, 92)), darker(colour, 0.6), 3.5, 0.55, 1.2)
    c.line(s.stroke((50, 19), (52, 10, 56, 6, 62, 3)), INK, 8)
    c.line(s.stroke((50, 19), (52, 10, 56, 6, 62, 3)), BROWN, 4)
    _leaf(c, 54, 0, 36, 24)


@look
def apple(c, colour=RED):
    c = square(c, 0.04)
    body = s.curve((50, 24), (64, 12, 94, 18, 94, 50), (94, 78, 74, 98, 62, 97), (55, 96, 54, 93, 50, 93), (46, 93, 45, 96, 38, 97),
                   (26, 98, 6, 78, 6, 50), (6, 18, 36, 12, 50, 24))
    c.body(body, colour, 15, 0, outline=2.2, shadow=3, shine=0.45, shade=0.7)
    c.fill(s.oval(29, 38, 11, 8), WHITE, 0.85, 2)
    c.fill(s.oval(54, 78, 26, 9), lighter(_tone(colour), 0.5), 0.4, 6)
    c.line(s.stroke((50, 27), (50, 16, 53, 8, 58, 3)), INK, 8)
    c.line(s.stroke((50, 27), (50, 16, 53, 8, 58, 3)), BROWN, 4)
    _leaf(c, 54, 0, 34, 26)


@look
def grapes(c, colour=VIOLET):
    c = square(c, 0.03)
    c.line(s.stroke((50, 22), (50, 12, 54, 6, 60, 2)), INK, 8)
    c.line(s.stroke((50, 22), (50, 12, 54, 6, 60, 2)), BROWN, 4)
    _leaf(c, 16, 0, 36, -70)
    _leaf(c, 52, 2, 38, 30)
    for row, y in ((1, 86), (2, 72), (3, 57), (4, 42), (3, 28)):
        for i in range(row):
            _round_fruit(c, 50 + (i - (row - 1) / 2) * 20, y, 12.5, colour)


@look
def melon(c, colour=RED):
    c = square(c, 0.04).part(0, 0, 100, 100, -18, HUNDRED)
    c.body(s.curve((2, 34), (98, 34), (98, 66, 78, 88, 50, 88), (22, 88, 2, 66, 2, 34)), GREEN, 6, 0, outline=2.2, shadow=3)
    c.fill(s.curve((9, 34), (91, 34), (90, 62, 73, 80, 50, 80), (27, 80, 10, 62, 9, 34)), CREAM)
    c.body(s.curve((13, 34), (87, 34), (86, 59, 70, 75, 50, 75), (30, 75, 14, 59, 13, 34)), colour, 7, 0, shade=0.4)
    for x, y in ((28, 46), (42, 44), (58, 44), (72, 46), (35, 58), (50, 57), (65, 58), (50, 68)):
        c.fill(s.moved(s.DROP, x - 50, y - 50, 0.07), INK)
        c.fill(s.oval(x - 1, y, 0.9), WHITE, 0.8)


@look
def strawberry(c, colour=RED):
    c = square(c, 0.04)
    c.body(s.curve((50, 98), (28, 90, 6, 58, 8, 38), (10, 20, 34, 18, 50, 22), (66, 18, 90, 20, 92, 38), (94, 58, 72, 90, 50, 98)),
           colour, 15, 0, outline=2.2, shadow=3, shine=0.4, shade=0.7)
    for x, y in ((26, 42), (42, 46), (58, 46), (74, 42), (33, 58), (50, 62), (67, 58), (42, 76), (58, 76)):
        c.fill(s.moved(s.DROP, x - 50, y - 50, 0.06), YELLOW)
    c.fill(s.oval(27, 33, 10, 5), WHITE, 0.75, 2)
    for turn in (-70, -35, 0, 35, 70):
        c.body(_about(s.curve((50, 26), (41, 18, 42, 6, 50, -4), (58, 6, 59, 18, 50, 26)), turn, 50, 22), GREEN, 3, 0, outline=1.4)


def _about(path, turn, x, y):
    """A path turned about a point."""

    def placed(c):
        c.save()
        c.translate(x, y)
        c.rotate(math.radians(turn))
        c.translate(-x, -y)
        path(c)
        c.restore()

    return placed


@look
def banana(c, colour=YELLOW):
    c = square(c, 0.03)
    for turn, x in ((-16, -4), (8, 4)):
        body = _about(s.curve((18, 12), (26, 8), (32, 44, 58, 72, 92, 70), (95, 78), (60, 104, 10, 66, 18, 12)), turn, 50 + x, 40)
        c.body(body, colour, 9, 0, outline=2.2, shadow=3, shine=0.5, shade=0.6)
    c.body(s.box(12, 4, 16, 14, 3), BROWN, 3, 0, outline=1.5)


# --- faces of animals: a few measures make each


EARS = {
    "round": lambda x: s.oval(50 + x * 31, 24, 15),
    "point": lambda x: s.polygon((50 + x * 12, 28), (50 + x * 38, 4), (50 + x * 43, 46), r=3),
    "long": lambda x: _about(s.oval(50 + x * 17, 18, 9, 27), x * 14, 50 + x * 17, 40),
    "side": lambda x: _about(s.oval(50 + x * 47, 42, 17, 9), x * 16, 50 + x * 40, 42),
    "flap": lambda x: s.curve((50 + x * 26, 20), (50 + x * 62, 6, 50 + x * 58, 74, 50 + x * 32, 70)),
    "tuft": lambda x: s.curve((50 + x * 8, 24), (50 + x * 20, 20, 50 + x * 34, 14, 50 + x * 42, 2), (50 + x * 46, 22, 50 + x * 42, 36, 50 + x * 34, 44)),
    "none": None,
}


@look
def face(c, colour, ears="round", muzzle=CREAM, nose=INK, mane=None, horns=None, patches=None, beak=None, stripes=None,
         eyes="#ffffff", teeth=False, inset=0.04):
    """An animal's head from the front. `mane`, `horns`, `patches` (about the eyes), `beak`, `stripes`: their colour."""
    c = square(c, inset)
    tone = rgb(colour)
    if mane:
        for turn in range(0, 360, 24):
            c.body(_about(s.curve((38, 30), (40, 10, 46, 2, 52, -1), (62, 10, 64, 20, 62, 30)), turn, 50, 52), mane, 5, 0, outline=2, shadow=1)
        c.body(s.oval(50, 52, 38), mane, 6, 0)
    if horns:
        for x in (-1, 1):
            c.body(s.curve((50 + x * 14, 28), (50 + x * 34, 28, 50 + x * 44, 18, 50 + x * 42, 0),
                           (50 + x * 56, 18, 50 + x * 50, 44, 50 + x * 24, 42)), horns, 4, 0.2, outline=2, shadow=2)
    if EARS[ears]:
        for x in (-1, 1):
            c.body(EARS[ears](x), tone, 5, 0, outline=2.2, shadow=2)
            if ears != "tuft":
                c.fill(_shrunk(EARS[ears](x), 0.55), mix(muzzle, PINK, 0.45), 0.85)
    head = s.curve((50, 14), (76, 14, 90, 32, 88, 54), (87, 78, 70, 94, 50, 94), (30, 94, 13, 78, 12, 54), (10, 32, 24, 14, 50, 14))
    if mane:
        head = s.moved(head, y=2, scale=0.84)
    c.body(head, tone, 13, 0, outline=2.2, shadow=3, shine=0.45, shade=0.6)
    if stripes:
        for x in (-1, 1):
            for y, long in ((40, 16), (52, 18), (64, 14)):
                c.fill(s.polygon((50 + x * 37, y - 4), (50 + x * (37 - long), y + 1), (50 + x * 37, y + 4), r=2), stripes)
        for x in (-9, 0, 9):
            c.fill(s.polygon((50 + x - 3, 17 + abs(x) * 0.2), (50 + x + 3, 17 + abs(x) * 0.2), (50 + x * 0.7, 33), r=1.5), stripes)
    if patches:
        for x in (-1, 1):
            c.fill(_about(s.oval(50 + x * 17, 47, 13, 16), x * 24, 50 + x * 17, 47), patches, 1, 1)
    if beak:
        for x in (-1, 1):
            c.fill(s.oval(50 + x * 18, 46, 18, 18), muzzle, 0.9, 2)
    for x in (-1, 1):
        c.body(s.oval(50 + x * 17, 46, 9.5, 11), eyes, 2.5, 0, outline=1.6, shine=0.2, shade=0.3)
        c.fill(s.oval(50 + x * 15.5, 47.5, 6, 7.5), INK)
        c.fill(s.oval(50 + x * 15.5 - 2, 44.5, 2.4), WHITE)
    if beak:
        c.body(s.curve((36, 58), (42, 50, 58, 50, 64, 58), (62, 70, 56, 80, 50, 86), (44, 80, 38, 70, 36, 58)), beak, 5, 0.3, outline=2)
        c.line(s.stroke((40, 64), (46, 68, 54, 68, 60, 64)), INK, 1.6, 0.6)
        return
    c.body(s.curve((50, 56), (70, 56, 76, 66, 74, 76), (71, 88, 60, 91, 50, 91), (40, 91, 29, 88, 26, 76), (24, 66, 30, 56, 50, 56)),
           muzzle, 6, 0, shine=0.3, shade=0.35)
    c.body(s.curve((38, 61), (44, 57, 56, 57, 62, 61), (62, 67, 55, 71, 50, 73), (45, 71, 38, 67, 38, 61)), nose, 3, 0.35)
    c.fill(s.oval(46, 62, 4, 1.8), WHITE, 0.6, 0.6)
    if teeth:
        c.fill(s.curve((35, 77), (44, 80, 56, 80, 65, 77), (62, 88, 38, 88, 35, 77)), rgb("#7a1020"))
        for x in (-1, 1):
            c.fill(s.polygon((50 + x * 13, 77.5), (50 + x * 7, 79), (50 + x * 9.5, 86)), WHITE)
    else:
        c.line(s.both(s.stroke((50, 72), (50, 80, 42, 83, 36, 79)), s.stroke((50, 72), (50, 80, 58, 83, 64, 79))), INK, 2.2)


def _shrunk(path, share):
    """A path made smaller about its own middle."""
    context = cairo.Context(cairo.ImageSurface(cairo.FORMAT_A8, 1, 1))
    path(context)
    x0, y0, x1, y1 = context.path_extents()
    x, y = (x0 + x1) / 2, (y0 + y1) / 2

    def placed(k):
        k.save()
        k.translate(x, y)
        k.scale(share, share)
        k.translate(-x, -y)
        path(k)
        k.restore()

    return placed


# --- surfaces: what texts, numbers and symbols stand on

PANEL = ((0, "#2b44b4"), (0.12, "#1b2c86"), (0.6, "#111b5c"), (1, "#0a1040"))
SCREEN = ((0, "#02030f"), (0.5, "#0a0f33"), (1, "#141c52"))


@look
def panel(c, fill=PANEL, rim="gold", rim_width=0.0, radius=0.0, shadow=0.0, inner=True, gloss=0.0):
    """A plate with round corners and a metal rim. Widths are a tablet's points; left out, they follow the plate's height."""
    small = min(c.w, c.h)
    rim_width = rim_width * c.unit or max(1.5, small * 0.014)
    radius = radius * c.unit or small * 0.08
    edge = rim_width + 0.5 + shadow
    box = s.box(edge, edge, c.w - 2 * edge, c.h - 2 * edge, radius)
    c.body(box, fill, rim_width * 1.6, gloss, rim, rim_width, 0.5, shadow, shine=0.35, shade=0.5)
    if inner:
        gap = edge + rim_width * 2.2
        c.line(s.box(gap, gap, c.w - 2 * gap, c.h - 2 * gap, max(1, radius - rim_width * 2)), CYAN, max(0.5, rim_width * 0.3), 0.35)


@look
def pointer(c, colour, rim="gold", covered=0.42, rim_width=3.5):
    """The arrow of a speech bubble: its upper part lies over the bubble, where it only covers the rim."""
    rim_width *= c.unit
    edge, foot, left, right = c.h * covered, c.h - rim_width, rim_width * 1.2, c.w - rim_width * 1.2
    c.fill(s.polygon((left, edge - rim_width * 1.6), (right, edge - rim_width * 1.6), (right, edge), (c.w / 2, foot), (left, edge)), colour)
    c.body(s.stroke((left, edge), (c.w / 2, foot), (right, edge)), rim, rim_width * 0.7, 0, stroke=rim_width, outline=0.5)


@look
def pill(c, colour, rim="gold", rim_width=0.0, radius=None, gloss=0.55, shadow=0.0, depth=0.0):
    """The face of a button: round ends, a rim, a gloss."""
    rim_width = rim_width * c.unit or max(1.2, c.h * 0.045)
    shadow = shadow * c.unit or c.h * 0.045
    edge = rim_width + shadow + 0.4
    high = c.h - 2 * edge - shadow * 0.4
    box = s.box(edge, edge - shadow * 0.4, c.w - 2 * edge, high, high / 2 if radius is None else radius * c.unit)
    c.body(box, colour, depth or c.h * 0.09, gloss, rim, rim_width, 0.4 + c.h * 0.008, shadow, shine=0.65, shade=0.5)


@look
def screen(c, radius=0.0, rim="steel", rim_width=0.0, fill=SCREEN):
    """A sunken display for digital numbers and texts."""
    rim_width = rim_width * c.unit or max(1.0, c.h * 0.05)
    radius = radius * c.unit or c.h * 0.16
    edge = rim_width + 0.4
    box = s.box(edge, edge, c.w - 2 * edge, c.h - 2 * edge, radius)
    c.body(box, fill, 1, 0, rim, rim_width, 0.4, 0, shine=0, shade=0)
    c.shadow_inside(box, c.h * 0.1)
    c.fill(s.box(edge + radius * 0.4, edge + 0.6, c.w - 2 * edge - radius * 0.8, c.h * 0.16, c.h * 0.08), WHITE, 0.07)


@look
def bar(c, fill=PANEL, rim="gold", top=0.05, foot=0.0):
    """A strip across the whole frame with a metal edge above (and below): for stretched bars."""
    c.fill(s.box(0, 0, c.w, c.h), fill)
    for share, y in ((top, 0), (foot, c.h - c.h * foot)):
        if share:
            c.fill(s.box(0, y, c.w, c.h * share), ramp(rim))
            c.fill(s.box(0, y + c.h * share, c.w, max(0.6, c.h * 0.02)) if not y else s.box(0, y - c.h * 0.02, c.w, c.h * 0.02), INK, 0.6)


@look
def shade(c, stops, across=False):
    """A strip that fades: (position, colour, opacity) from top to bottom."""
    box = s.box(0, 0, c.w, c.h)
    area = c.area(box, 0)
    t = area.across() if across else area.down()
    alpha = np.interp(t, [at for at, _, _ in stops], [a for _, _, a in stops])
    colour = np.stack([np.interp(t, [at for at, _, _ in stops], [rgb(tone)[i] for _, tone, _ in stops]) for i in range(3)], -1)
    c.lay(area, colour, alpha)


@look
def halo(c, colour, strength=1.0, core=0.0, power=2.0):
    """Light that fades from the middle to the frame's edge."""
    area = c.area(s.box(0, 0, c.w, c.h), 0)
    u, v = area.across() * 2 - 1, area.down() * 2 - 1
    near = np.clip(1 - np.sqrt(u * u + v * v), 0, 1)
    c.lay(area, mix(colour, WHITE, core), near**power * strength)


@look
def rays(c, colour, count=14, strength=0.8, sharp=0.5):
    """Beams from the middle, to be turned behind something precious."""
    area = c.area(s.box(0, 0, c.w, c.h), 0)
    u, v = area.across() * 2 - 1, area.down() * 2 - 1
    far = np.sqrt(u * u + v * v)
    beam = np.clip((np.cos(np.arctan2(v, u) * count) + sharp) / (1 + sharp), 0, 1)
    c.lay(area, colour, beam * np.clip(1 - far, 0, 1) ** 1.3 * strength)


@look
def cap(c, whole, width=4.0):
    """The left end of something that is stretched: drawn `width` times as wide as high, and cut off here."""
    whole(c.part(0, 0, c.h * width, c.h))


@look
def middle(c, whole, width=4.0):
    """A piece from its middle."""
    whole(c.part(-c.h * width / 2 + c.w / 2, 0, c.h * width, c.h))


# --- money


@look
def heap(c, size=0.3, metal="gold", seed=1, peak=0.5, rise=1.0):
    """A heap of coins as large as `size` of the frame's height; its top stands at `peak` of the width."""
    draw = np.random.default_rng(seed)
    size *= c.h
    floor = c.h - size * 0.42
    y = size * 0.45
    while y <= floor + 0.01:
        x = size * (0.5 + draw.uniform(0, 0.5))
        while x < c.w - size * 0.5:
            slope = (x / c.w - peak) / (peak if x / c.w < peak else 1 - peak)
            if y >= floor - (floor - size * 0.45) * rise * (1 - abs(slope) ** 1.6):
                _lying(c, x, y + draw.uniform(-0.08, 0.08) * size, size * draw.uniform(0.44, 0.5), draw.uniform(0.45, 0.75),
                       draw.uniform(-22, 22), metal)
            x += size * draw.uniform(0.55, 0.8)
        y += max(size * 0.26, (floor - size * 0.45) / 12)


def _lying(c, x, y, r, flat, turn, metal):
    """A coin seen aslant, with its thickness."""
    k = c.part(x - r, y - r, 2 * r, 2 * r, turn, HUNDRED)
    thick = 14 * (1.2 - flat)
    k.body(s.both(s.oval(50, 50 + thick, 46, 46 * flat), s.box(4, 50, 92, thick)), metal, 6, 0, outline=2.6, shadow=5, shade=0.8)
    for i in range(9):
        angle = math.pi * (i + 0.5) / 9
        edge = 50 + 46 * math.cos(angle), 50 + 46 * flat * math.sin(angle)
        k.line(s.stroke(edge, (edge[0], edge[1] + thick * 0.8)), ramp(metal)[3][1], 2.2, 0.5)
    k.body(s.oval(50, 50, 46, 46 * flat), metal, 4, 0, outline=1)
    k.fill(s.oval(50, 50, 34, 34 * flat), ramp(metal)[3][1], 0.75)
    k.body(s.oval(50, 51, 32, 32 * flat), metal, 3, 0, shine=0.5)
    k.body(s.moved(_flat(s.star(5, 0.45, 24), flat), y=1), metal, 2, 0, shade=0.8)


def _flat(path, share):
    def placed(k):
        k.save()
        k.translate(0, 50 * (1 - share))
        k.scale(1, share)
        path(k)
        k.restore()

    return placed


@look
def spinning_coin(c, step, steps=22, metal="gold"):
    """One picture of a coin that turns about its upright axis."""
    c = square(c, 0.04)
    turn = 2 * math.pi * (step - 1) / steps
    wide = abs(math.cos(turn))
    thick = 9 * abs(math.sin(turn))
    side = 1 if math.sin(turn) * math.cos(turn) > 0 else -1
    rx = max(2.5, 44 * wide)
    edge = s.both(s.oval(50 - side * thick / 2, 50, rx, 44), s.box(50 - thick / 2, 6, thick, 88), s.oval(50 + side * thick / 2, 50, rx, 44))
    c.body(edge, ((0, "#ffd75a"), (0.5, "#b36a08"), (1, "#6b3a04")), 3, 0, outline=2.2)
    x = 50 + side * thick / 2
    c.body(s.oval(x, 50, rx, 44), metal, 4, 0, shine=0.9)
    if wide > 0.12:
        c.fill(s.oval(x, 50, rx * 0.76, 34), ramp(metal)[3][1], 0.7)
        c.body(s.oval(x, 50, rx * 0.72, 32), metal, 3, 0.3)

        def star(k):
            k.save()
            k.translate(x, 50)
            k.scale(wide, 1)
            k.translate(-50, -50)
            s.star(5, 0.45, 24)(k)
            k.restore()

        c.body(star, metal, 2, 0, outline=0.8, shade=0.8)
    light = max(0.0, math.cos(turn * 2 - 0.6)) ** 6
    c.fill(s.oval(x - rx * 0.2, 30, rx * 0.5, 20), WHITE, 0.75 * light, 6)


# --- medals of the loyalty programme

STATUSES = {
    "bronze": ("bronze", "#a4521c"), "silver": ("silver", "#5c6da8"), "gold": ("gold", "#c0392b"),
    "platinum": (((0, "#ffffff"), (0.3, "#d8f4ff"), (0.5, "#8ec8e8"), (0.55, "#6aa6cc"), (0.8, "#c8ecff"), (1, "#3c6c94")), "#1e8bff"),
    "titanium": (((0, "#e9dcff"), (0.3, "#b49ae8"), (0.5, "#7a5cc0"), (0.55, "#5d429c"), (0.8, "#a88ae0"), (1, "#2e1c5c")), "#e030c8"),
}
MEDAL = s.regular(8, 44, 22.5, 8, y=48)


@look
def medal(c, status):
    """The badge of a loyalty status: its metal, its stone, a crown from gold on."""
    metal, stone = STATUSES[status]
    rank = list(STATUSES).index(status)
    c = square(c, 0.03)
    for x in (-1, 1):
        for i in range(rank + 1):
            y = 78 - i * 13
            c.body(_about(s.moved(s.LEAF, x * (38 + i * 1.5), y - 50, 0.24, -25 if x > 0 else -65), 0, 50, 50), metal, 3, 0, outline=1.4)
    c.body(MEDAL, metal, 7, 0, outline=2.2, shadow=3)
    c.body(s.regular(8, 34, 22.5, 6, y=48), stone, 5, 0.5, outline=1.2, shade=0.7)
    c.body(s.star(5, 0.46, 23, 2, y=49), metal, 5, 0.2, outline=1.4, shadow=1.5)
    if rank > 1:
        c.body(s.moved(s.CROWN, 0, -43, 0.34), metal, 3, 0.2, outline=1.8)


@look
def reflected(c, whole, share=0.35, strength=0.35):
    """The mirror image on a polished floor: the lower part of `whole`, upside down and fading."""
    full = c.part(0, c.h - c.h / share, c.w, c.h / share)
    own = Canvas(full.w, full.h, c.scale)
    whole(own)
    rows, columns = c.pixels.shape[:2]
    below = own.pixels[::-1][:rows, :columns]
    fade = np.linspace(strength, 0, len(below), dtype=np.float32)[:, None, None]
    c.pixels[: len(below), : below.shape[1]] += below * fade


# --- whole screens


@look
def by_device(c, tablet, phone):
    """Where the two layouts differ in more than their size."""
    (phone if c.device == "phone" else tablet)(c)


@look
def backdrop(c, top, foot, light=AZURE, glow=0.5, rays=0.0, stars=60, y=0.42, seed=1):
    """A wide background: a deep ramp, light from the middle, beams, and points of light out of focus."""
    c.fill(s.box(0, 0, c.w, c.h), ((0, rgb(top)), (1, rgb(foot))))
    area = c.area(s.box(0, 0, c.w, c.h), 0)
    u, v = (area.across() - 0.5) * 2, (area.down() - y) * 2 * c.h / c.w
    far = np.sqrt(u * u + v * v)
    c.lay(area, light, np.clip(1 - far / 1.15, 0, 1) ** 2 * glow * 0.75, add=True)
    if rays:
        turn = np.arctan2(v, u)
        beam = np.clip(np.cos(turn * 11 + 0.7) * 0.6 + np.cos(turn * 17 + 2) * 0.4, 0, 1) ** 2
        c.lay(area, light, beam * np.clip(1.25 - far, 0, 1) * rays, add=True)
    draw = np.random.default_rng(seed)
    for _ in range(stars):
        x, low, size = draw.uniform(0, c.w), draw.uniform(0, c.h), c.h * draw.choice((0.006, 0.012, 0.026, 0.05), p=(0.5, 0.3, 0.14, 0.06))
        tone = mix(light, WHITE, draw.uniform(0.1, 0.8))
        c.fill(s.oval(x, low, size), tone, draw.uniform(0.08, 0.3), size * 0.25)
        if size < c.h * 0.01:
            c.fill(s.star(4, 0.1, size * 3, 0, x=x, y=low), WHITE, draw.uniform(0.2, 0.7), size * 0.12)


@look
def strewn(c, motif, count=22, size=0.11, alpha=0.16, seed=2):
    """A quiet pattern of a shape, to give a background its theme."""
    draw = np.random.default_rng(seed)
    side = c.h * size
    columns = round(math.sqrt(count * c.w / c.h))
    rows = -(-count // columns)
    for row in range(rows):
        for column in range(columns):
            x = (column + 0.5 + (row % 2) * 0.5) / (columns + 0.5) * c.w + draw.uniform(-0.2, 0.2) * side
            y = (row + 0.5) / rows * c.h + draw.uniform(-0.2, 0.2) * side
            k = c.part(x - side / 2, y - side / 2, side, side, draw.uniform(-25, 25), HUNDRED)
            k.fill(motif, WHITE, alpha * draw.uniform(0.6, 1))
            k.line(motif, WHITE, 3, alpha)


@look
def vignette(c, strength=0.6):
    """Darker towards the corners."""
    area = c.area(s.box(0, 0, c.w, c.h), 0)
    u, v = area.across() * 2 - 1, area.down() * 2 - 1
    c.lay(area, INK, np.clip((u * u + v * v) / 2, 0, 1) ** 1.4 * strength)


# --- what stands on reels


@look
def bars(c, count, colour=RED, rim="gold", words="BAR"):
    """One, two or three plates with the word on them."""
    high, wide = c.h * (0.34 if count < 3 else 0.3), min(c.w * 0.96, c.h * 1.22)
    gap = c.h * 0.015
    top = (c.h - count * high - (count - 1) * gap) / 2
    for i in range(count):
        k = c.part((c.w - wide) / 2, top + i * (high + gap), wide, high)
        pill(rich(colour), rim, high * 0.07 / c.unit, high * 0.24 / c.unit, 0.28, high * 0.05 / c.unit)(k)
        k.body(s.text(words, high * 0.84, k.w / 2, k.h * 0.49, "Roboto Black", True, high * 0.04, 0, k.w * 0.86),
               ((0, WHITE), (0.5, CREAM), (1, GOLD)), high * 0.05, 0, None, 0, high * 0.05, high * 0.05)


@look
def wild(c, colour=MAGENTA, words="WILD", burst=GOLD):
    """The word on a burst of light: it must be seen at once."""
    k = square(c, 0.01)
    k.body(s.star(16, 0.8, 49, 2), burst, 7, 0.3, "gold", 2.5, 1.6, 3)
    k.body(s.oval(50, 50, 35), rich(colour), 9, 0.25, "gold", 1.5, 0.8, shade=0.7)
    size = 34 if len(words) < 5 else 26
    c = square(c, -0.04)
    c.body(s.text(words, size / 0.72, 50, 50, "Roboto Black", True, 0, 0, 96), ((0, WHITE), (0.45, CREAM), (0.55, GOLD), (1, "#ffe9a0")),
           4, 0, colour, 2.6, 2.4, 3)


@look
def times(c, number, colour=RED):
    """A small "2x" in the lower right corner, over something else."""
    k = square(c).part(46, 52, 54, 46, units=(100, 85))
    k.body(s.text(f"{number}x", 92, 50, 42, "Roboto Black", True, -2, 0, 88), ((0, "#ffffff"), (0.5, "#ffe14a"), (1, "#ff9a18")), 6, 0, colour, 6, 5, 5)


@look
def flames(c, colours=((0, "#ffe14a"), (0.45, "#ff8418"), (1, "#c81e1e")), count=5, size=0.9):
    """A fire behind a symbol."""
    k = square(c)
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
        k.body(_about(s.polygon((44, 50), (40, 18), (50, 2), (60, 18), (56, 50), r=2), turn, 50, 58),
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
    _glint(k, 35, 30, 10, 0.9)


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
        k.body(_about(s.curve((50, 50), (30, 36, 32, 6, 50, 2), (68, 6, 70, 36, 50, 50)), 360 / petals * i, 50, 50), colour, 6, 0.2, outline=2, shadow=1.5)
    k.body(s.oval(50, 50, 15), heart, 6, 0.4, outline=2)


@look
def edge(c, colour="gold", across=True):
    """The border about a reel: a metal moulding."""
    stops = ramp(colour)
    c.fill(s.box(0, 0, c.w, c.h), ((0, stops[4][1]), (0.25, stops[1][1]), (0.5, stops[0][1]), (0.7, stops[2][1]), (1, stops[-1][1])), across=across)
    c.fill(s.box(0, 0, c.w * 0.12, c.h) if across else s.box(0, 0, c.w, c.h * 0.12), INK, 0.6)
    c.fill(s.box(c.w * 0.88, 0, c.w * 0.12, c.h) if across else s.box(0, c.h * 0.88, c.w, c.h * 0.12), INK, 0.6)


# --- reels: a deep drum, and glass in front of it

DRUM = ((0, "#05071f"), (0.14, "#101a5a"), (0.5, "#2c44b0"), (0.86, "#101a5a"), (1, "#05071f"))
GLASS = ((0, INK, 0.85), (0.1, INK, 0.3), (0.2, INK, 0), (0.8, INK, 0), (0.9, INK, 0.3), (1, INK, 0.85))


@look
def drum(c, edge=False, colour=None):
    own = colour and [(at, darker(colour, depth)) for at, depth in ((0, 0.9), (0.14, 0.6), (0.5, 0.1), (0.86, 0.6), (1, 0.9))]
    c.fill(s.box(0, 0, c.w, c.h), own or DRUM)
    if edge:
        c.fill(s.box(0, 0, c.w, c.h), ((0, INK), (1, NIGHT)), 0.45, across=True)


@look
def rail(c, outer=False):
    """The upright edge of a reel's window; the inner ones are shared by two reels."""
    shade(GLASS)(c)
    c.fill(s.box(0, 0, c.w * 0.5, c.h), (((0, rgb("#fff3c0")), (0.5, rgb("#d9940f")), (1, rgb("#7a4205")))), across=True)
    c.fill(s.box(c.w * 0.5, 0, c.w * 0.5, c.h), INK, 0.4)
    if outer:
        c.fill(s.box(0, 0, c.w * 0.16, c.h), INK, 0.5)


# --- wheels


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


# --- signs of other houses and small pictures


@look
def badge(c, colour, words, size=0.62, radius=0.24, tone=WHITE):
    """A letter on a coloured tile."""
    k = square(c, 0.04)
    k.body(s.box(2, 2, 96, 96, 100 * radius), colour, 7, 0.35, outline=1.5, shadow=2)
    k.fill(s.text(words, size * 100 / 0.72, 50, 51, "Roboto Black"), tone)


@look
def mascot(c, fur="#f0b040", mane="#a4521c", coat=ROYAL):
    """The host of the house: a lion in evening dress with a crown."""
    k = c.part(0, c.w * 0.07, c.w, c.w * 1.75, units=(100, 175))
    # Coat, shirt, lapels, bow tie.
    k.body(s.curve((50, 84), (74, 84, 92, 96, 96, 120), (99, 140, 99, 180, 98, 204), (2, 204), (1, 180, 1, 140, 4, 120), (8, 96, 26, 84, 50, 84)), coat, 9, 0,
           outline=1.8, shadow=3)
    k.body(s.curve((36, 86), (64, 86), (62, 120, 56, 160, 50, 204), (44, 160, 38, 120, 36, 86)), WHITE, 4, 0, outline=0.8, shade=0.3)
    for x in (-1, 1):
        k.body(s.curve((50 + x * 15, 84), (50 + x * 32, 100), (50 + x * 23, 110), (50 + x * 31, 118), (50 + x * 4, 176), (50 + x * 10, 130, 50 + x * 16, 108, 50 + x * 15, 84)),
               NIGHT, 3, 0, outline=1, shine=0.5)
        k.body(s.curve((50, 95), (50 + x * 8, 86, 50 + x * 15, 84, 50 + x * 19, 86), (50 + x * 21, 93, 50 + x * 20, 100, 50 + x * 18, 105), (50 + x * 12, 105, 50 + x * 6, 101, 50, 95)),
               RED, 3, 0.2, outline=1.2)
    k.body(s.oval(50, 95, 4.2, 5), RED, 2, 0.3, outline=1)
    for y in (118, 137, 156, 175):
        k.body(s.oval(50, y, 2.2), "gold", 1, 0, outline=0.7)
    face(fur, "round", mane=mane)(k.part(3, 2, 94, 94))
    crown = k.part(32, -6, 36, 30, -6, (100, 90))
    crown.body(s.CROWN, "gold", 7, 0.4, None, 0, 5, 5)
    for x, y, tone in ((50, 66, RED), (26, 72, AZURE), (74, 72, AZURE)):
        crown.body(s.oval(x, y, 7), tone, 3, 0.5, outline=1.5)


@look
def banner(c, words, colour=RED, size=0.5):
    """A ribbon with words."""
    for x in (0, 1):
        end = s.polygon(*[(abs(c.w * x - a), c.h * b) for a, b in ((1, 0.28), (c.w * 0.16, 0.28), (c.w * 0.16, 0.96), (1, 0.96), (c.w * 0.05, 0.62))])
        c.body(end, darker(colour, 0.35), c.h * 0.06, 0, outline=c.h * 0.025)
    c.body(s.box(c.w * 0.08, c.h * 0.08, c.w * 0.84, c.h * 0.7, c.h * 0.08), colour, c.h * 0.07, 0.4, "gold", c.h * 0.04, c.h * 0.02, c.h * 0.05)
    c.body(s.text(words, c.h * size / 0.72, c.w / 2, c.h * 0.43, "Roboto Condensed", True, 0, 0, c.w * 0.74), ((0, WHITE), (1, CREAM)), c.h * 0.03, 0, outline=c.h * 0.04)


@look
def chest(c, colour=BROWN):
    """An open chest full of coins."""
    k = square(c)
    heap(0.36, seed=21)(k.part(12, 14, 76, 44))
    k.body(s.curve((8, 36), (8, 6, 92, 6, 92, 36), (86, 30, 14, 30, 8, 36)), colour, 5, 0.2, "gold", 3, 1.6, 2)
    k.body(s.box(6, 50, 88, 44, 6), colour, 7, 0.25, "gold", 3.4, 1.6, 3)
    for x in (20, 74):
        k.body(s.box(x, 50, 7, 44, 1), "gold", 2, 0, outline=0.8)
    k.body(s.box(41, 46, 18, 24, 4), "gold", 3, 0.3, outline=1.2)
    k.fill(s.both(s.oval(50, 56, 3), s.box(48.6, 56, 2.8, 8, 1)), INK)


@look
def bag(c, colour="#b5843c"):
    """A sack of coins."""
    k = square(c)
    heap(0.5, seed=22)(k.part(20, 0, 60, 34))
    k.body(s.curve((30, 28), (70, 28), (96, 46, 98, 74, 90, 90), (70, 100, 30, 100, 10, 90), (2, 74, 4, 46, 30, 28)), colour, 12, 0, outline=2.2, shadow=3, shade=0.7)
    k.body(s.box(27, 24, 46, 9, 4), RED, 3, 0.2, outline=1.6)
    k.body(s.text("$", 56, 50, 65, "Roboto Black"), "gold", 4, 0.2, outline=2)


@look
def barrel(c, colour=BROWN):
    k = square(c)
    heap(0.5, seed=23)(k.part(14, 0, 72, 40))
    k.body(s.curve((12, 30), (88, 30), (98, 50, 98, 76, 88, 96), (12, 96), (2, 76, 2, 50, 12, 30)), colour, 12, 0, outline=2.2, shadow=3, shade=0.75)
    for x in (30, 50, 70):
        k.line(s.stroke((x, 32), (50 + (x - 50) * 1.25, 50, 50 + (x - 50) * 1.25, 76, x, 94)), INK, 1.4, 0.5)
    for y, wide in ((40, 86), (80, 88)):
        k.body(s.box(50 - wide / 2, y, wide, 8, 2), "gold", 2.5, 0.2, outline=1.2)


@look
def vault(c, metal="steel", coins=True):
    """A safe; with its door open on gold."""
    k = square(c)
    k.body(s.box(4, 4, 92, 88, 9), metal, 8, 0.3, "gold", 2.5, 1.6, 3)
    for x in (14, 74):
        k.body(s.box(x, 90, 12, 8, 2), metal, 2, 0, outline=1.2)
    k.fill(s.box(14, 14, 72, 68, 5), MIDNIGHT)
    if coins:
        heap(0.34, seed=24, rise=0.85)(k.part(14, 26, 72, 56))
        k.body(s.polygon((14, 14), (32, 8), (32, 90), (14, 82), r=3), metal, 4, 0.2, outline=1.4)
        return
    k.body(s.box(14, 14, 72, 68, 5), metal, 6, 0.3, outline=1.4)
    for turn in range(0, 180, 60):
        k.body(_about(s.box(26, 45.5, 48, 5, 2.5), turn, 50, 48), "gold", 2, 0, outline=1)
    k.body(s.oval(50, 48, 11), "gold", 4, 0.3, outline=1.4)


@look
def flash(c, strength=1.0):
    """A burst of light for additive drawing."""
    halo(WHITE, 0.8 * strength, power=2.2)(c)
    glint(strength)(c)


@look
def sweep(c, step, steps, colour=CREAM):
    """One picture of a light that runs across a button from left to right."""
    x = c.w * (-0.15 + 1.3 * (step - 1) / max(1, steps - 1))
    band = s.polygon((x - c.h * 0.25, c.h * 0.92), (x + c.h * 0.05, c.h * 0.08), (x + c.h * 0.5, c.h * 0.08), (x + c.h * 0.2, c.h * 0.92))
    face = s.box(c.h * 0.08, c.h * 0.08, c.w - c.h * 0.16, c.h * 0.84, c.h * 0.42)
    if area := c.area(band, c.h * 0.14):
        c.lay(area, colour, blurred(c.mask(band, area), c.h * 0.07 * c.scale) * c.mask(face, area) * 0.75)


@look
def trail(c, step, steps, colour=CREAM):
    """One picture of two sparks that run along the rim of a button with round ends."""
    radius, straight = c.h * 0.39, c.w - c.h
    half_way = straight + math.pi * radius
    for tail in range(9):
        at = ((step - 1) / steps * 2 - tail * 0.02) % 1 * half_way
        bend = max(0, at - straight) / radius
        x, y = min(at, straight) - straight / 2 + radius * math.sin(bend), -radius * math.cos(bend)
        size = c.h * (0.065 - tail * 0.005)
        for turned in (1, -1):
            c.fill(s.oval(c.w / 2 + turned * x, c.h / 2 + turned * y, size), colour, 0.85 - tail * 0.09, size * 0.4)


@look
def headline(c, words, colour=VIOLET):
    """The title of a hot tip."""
    word(words, ((0, WHITE), (0.5, CREAM), (1, GOLD)), colour, 0.06, 0.05, 0.62)(c)
