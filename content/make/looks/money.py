"""Coins, heaps of them, and the medals of the loyalty programme."""

import math

import numpy as np

from make import shapes as s
from make.canvas import Canvas
from make.look import look
from make.looks.signs import HUNDRED, square
from make.palette import *  # noqa: F403

STAR_ON_COIN = s.star(5, 0.45, 24)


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
    k.body(s.moved(s.scaled_about(STAR_ON_COIN, 1, flat, 50, 50), y=1), metal, 2, 0, shade=0.8)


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
        star = s.scaled_about(s.moved(STAR_ON_COIN, x - 50), wide, 1, x, 50)
        c.body(star, metal, 2, 0, outline=0.8, shade=0.8)
    light = max(0.0, math.cos(turn * 2 - 0.6)) ** 6
    c.fill(s.oval(x - rx * 0.2, 30, rx * 0.5, 20), WHITE, 0.75 * light, 6)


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
            c.body(s.turned_about(s.moved(s.LEAF, x * (38 + i * 1.5), y - 50, 0.24, -25 if x > 0 else -65), 0, 50, 50), metal, 3, 0, outline=1.4)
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
