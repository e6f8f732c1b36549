"""Any outline or word as a solid thing, and round things."""

import math

from make import shapes as s
from make.look import look
from make.palette import *  # noqa: F403

HUNDRED = (100, 100)


def square(c, inset=0.0, wide=0):
    """The largest square in the middle of a canvas, measuring 100 by 100. What is drawn on it may be `wide` of these and still
    end inside the canvas."""
    side = min(c.w, c.h) * (1 - 2 * inset)
    side = min(side, c.w * 100 / wide) if wide else side
    return c.part((c.w - side) / 2, (c.h - side) / 2, side, side, units=HUNDRED)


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
    c = square(c, wide=112)
    c.body(s.text(words, size * 100 / 0.72, 50, 50, "Roboto Black", True, -1 if len(words) > 1 else 0, slant, 84),
           rich(colour), 6, 0.25, rim, 4.5, 2.2, 3.5, shine=0.55, shade=0.45)


@look
def cells(c, characters="0123456789", colour="gold", size=0.8, **options):
    """A char map: each character in the middle of a cell of its own, all cells in one row. A comma stands higher, for its tail."""
    wide = c.w / len(characters)
    for i, character in enumerate(characters):
        word(character, colour, size=size, y=0.5 - size * 0.13 * (character == ","), **options)(c.part(wide * i, 0, wide, c.h))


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
    c.fill(s.oval(50, 74, 30, 16), lighter(tone_of(colour), 0.6), 0.55, 7)
    c.fill(s.oval(40, 24, 22, 12), WHITE, 0.75, 3)


def tone_of(colour):
    return ramp(colour)[1][1]
