"""What texts, numbers and symbols stand on, up to whole screens."""

import math

import numpy as np

from make import shapes as s
from make.look import look
from make.looks.signs import HUNDRED
from make.palette import *  # noqa: F403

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
