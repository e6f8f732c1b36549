"""Signs of other houses, small pictures and passing lights."""

import math

from make import shapes as s
from make.canvas import blurred
from make.look import look
from make.looks.faces import face
from make.looks.jewels import glint
from make.looks.money import heap
from make.looks.signs import square, word
from make.looks.surfaces import halo
from make.palette import *  # noqa: F403


@look
def badge(c, colour, words, size=0.62, radius=0.24, tone=WHITE):
    """A letter on a coloured tile."""
    k = square(c, 0.04)
    k.body(s.box(2, 2, 96, 96, 100 * radius), colour, 7, 0.35, outline=1.5, shadow=2)
    k.fill(s.text(words, size * 100 / 0.72, 50, 51, "Roboto Black"), tone)


@look
def jewelled_crown(c, outline):
    """On a canvas that measures 100 across."""
    c.body(s.CROWN, "gold", 7, 0.4, outline=outline, shadow=outline)
    for x, y, tone in ((50, 66, RED), (26, 72, AZURE), (74, 72, AZURE)):
        c.body(s.oval(x, y, 7), tone, 3, 0.5, outline=1.5)


@look
def mascot(c, fur="#f0b040", mane="#a4521c", coat=ROYAL, foot=215):
    """The host of the house: a lion in evening dress with a crown. He ends at `foot`, in hundredths of the width."""
    k = c.part(0, c.w * 0.07, c.w, c.w * 1.75, units=(100, 175))
    # Coat, shirt, lapels, bow tie.
    k.body(s.curve((50, 84), (74, 84, 92, 96, 96, 120), (99, 140, 98, foot - 16, 88, foot), (66, foot + 6, 34, foot + 6, 12, foot), (2, foot - 16, 1, 140, 4, 120), (8, 96, 26, 84, 50, 84)), coat, 9, 0,
           outline=1.8, shadow=3)
    k.body(s.curve((36, 86), (64, 86), (62, 120, 56, foot - 24, 50, foot), (44, foot - 24, 38, 120, 36, 86)), WHITE, 4, 0, outline=0.8, shade=0.3)
    for x in (-1, 1):
        k.body(s.curve((50 + x * 15, 84), (50 + x * 32, 100), (50 + x * 23, 110), (50 + x * 31, 118), (50 + x * 4, 176), (50 + x * 10, 130, 50 + x * 16, 108, 50 + x * 15, 84)),
               NIGHT, 3, 0, outline=1, shine=0.5)
        k.body(s.curve((50, 95), (50 + x * 8, 86, 50 + x * 15, 84, 50 + x * 19, 86), (50 + x * 21, 93, 50 + x * 20, 100, 50 + x * 18, 105), (50 + x * 12, 105, 50 + x * 6, 101, 50, 95)),
               RED, 3, 0.2, outline=1.2)
    k.body(s.oval(50, 95, 4.2, 5), RED, 2, 0.3, outline=1)
    for y in (118, 137, 156, 175):
        k.body(s.oval(50, y, 2.2), "gold", 1, 0, outline=0.7)
    face(fur, "round", mane=mane)(k.part(3, 2, 94, 94))
    jewelled_crown(5)(k.part(32, -6, 36, 30, -6, (100, 90)))


@look
def banner(c, words, colour=RED, size=0.5):
    """A ribbon with words."""
    for x in (0, 1):
        end = s.polygon(*[(abs(c.w * x - a), c.h * b) for a, b in ((1, 0.28), (c.w * 0.16, 0.28), (c.w * 0.16, 0.96), (1, 0.96), (c.w * 0.05, 0.62))])
        c.body(end, darker(colour, 0.35), c.h * 0.06, 0, outline=c.h * 0.025)
    c.body(s.box(c.w * 0.08, c.h * 0.08, c.w * 0.84, c.h * 0.7, c.h * 0.08), colour, c.h * 0.07, 0.4, "gold", c.h * 0.04, c.h * 0.02, c.h * 0.05)
    c.body(s.text(words, c.h * size / 0.72, c.w / 2, c.h * 0.43, "Roboto Condensed", True, 0, 0, c.w * 0.74), ((0, WHITE), (1, CREAM)), c.h * 0.03, 0, outline=c.h * 0.04)


@look
def chest(c, colour=BROWN, shut=False):
    """A chest full of coins, which show unless it is shut."""
    k = square(c)
    if shut:
        k.body(s.curve((6, 52), (6, 14, 94, 14, 94, 52)), colour, 7, 0.25, "gold", 3.4, 1.6, 2)
        for x in (20, 74):
            k.body(s.box(x, 30, 7, 22, 1), "gold", 2, 0, outline=0.8)
    else:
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
        k.body(s.turned_about(s.box(26, 45.5, 48, 5, 2.5), turn, 50, 48), "gold", 2, 0, outline=1)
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
