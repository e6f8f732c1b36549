"""Cut stones, and the light on them."""

import math

import numpy as np

from make import shapes as s
from make.look import look
from make.looks.signs import square
from make.palette import *  # noqa: F403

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
    draw_glint(c, 27, 24, 13)


def draw_glint(c, x, y, size, strength=0.95):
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
