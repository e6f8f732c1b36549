"""Faces of animals: a few measures make each."""

import cairo

from make import shapes as s
from make.look import look
from make.looks.signs import square
from make.palette import *  # noqa: F403

EARS = {
    "round": lambda x: s.oval(50 + x * 31, 24, 15),
    "point": lambda x: s.polygon((50 + x * 12, 28), (50 + x * 38, 4), (50 + x * 43, 46), r=3),
    "long": lambda x: s.turned_about(s.oval(50 + x * 17, 18, 9, 27), x * 14, 50 + x * 17, 40),
    "side": lambda x: s.turned_about(s.oval(50 + x * 47, 42, 17, 9), x * 16, 50 + x * 40, 42),
    "flap": lambda x: s.curve((50 + x * 26, 20), (50 + x * 62, 6, 50 + x * 58, 74, 50 + x * 32, 70)),
    "tuft": lambda x: s.curve((50 + x * 8, 24), (50 + x * 20, 20, 50 + x * 34, 14, 50 + x * 42, 2), (50 + x * 46, 22, 50 + x * 42, 36, 50 + x * 34, 44)),
    "none": None,
}


@look
def face(c, colour, ears="round", muzzle=CREAM, nose=INK, mane=None, horns=None, patches=None, beak=None, stripes=None,
         eyes="#ffffff", teeth=False, inset=0.04):
    """An animal's head from the front. `mane`, `horns`, `patches` (about the eyes), `beak`, `stripes`: their colour."""
    c = square(c, inset, 120 if horns or ears in ("side", "flap") else 108)
    tone = rgb(colour)
    if mane:
        for turn in range(0, 360, 24):
            c.body(s.turned_about(s.curve((38, 30), (40, 10, 46, 2, 52, -1), (62, 10, 64, 20, 62, 30)), turn, 50, 52), mane, 5, 0, outline=2, shadow=1)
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
            c.fill(s.turned_about(s.oval(50 + x * 17, 47, 13, 16), x * 24, 50 + x * 17, 47), patches, 1, 1)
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
    return s.scaled_about(path, share, share, (x0 + x1) / 2, (y0 + y1) / 2)
