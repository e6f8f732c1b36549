"""What the titles' own wheels need beside the slices, rims and lamps of `kinds`."""

import math

import numpy as np

from make import shapes as s
from make.kinds import Kind
from make.look import look, nothing
from make.looks import halo, hoop, needle, square
from make.palette import AZURE, GOLD, GREEN, INK, RED, WHITE
from make.symbols import lettering


@look
def pie(c, tones, count, radius=50.0, hub=0.0):
    """Slices in turn in the given colours, the first one centred at the top."""
    k = square(c)
    step = 360 / count
    for i in range(count):
        tone = tones[i % len(tones)]
        k.fill(s.wedge(50, 50, radius, (i - 0.5) * step, (i + 0.5) * step), tone)
    area = k.area(s.oval(50, 50, radius), 0)
    u, v = area.across() * 2 - 1, area.down() * 2 - 1
    far = np.sqrt(u * u + v * v)
    k.lay(area, INK, np.clip(far - 0.55, 0, 1) * 0.7 * (far < 1))
    k.lay(area, WHITE, np.clip(0.5 - np.abs(far - 0.45), 0, 1) * 0.22 * (far < 1))
    for i in range(count):
        angle = math.radians((i + 0.5) * step)
        k.line(s.stroke((50, 50), (50 + radius * math.sin(angle), 50 - radius * math.cos(angle))), "gold", 0.7)


def beyond_hub(kind, gap):
    """A slice or its light without the tip, for an anchor of (0.5, -gap): it begins so many of its own heights from the centre."""
    return kind.changed(lambda whole: whole.at(0, 0, 1, 1 + gap))._replace(height=kind.height / (1 + gap))


def wheel_sign(pointers=1):
    """A symbol: a small wheel with one, two or three pointers, and their number on its hub."""
    arrows = sum((needle(RED).at(0.5 + 0.2 * (i - (pointers - 1) / 2) - 0.09, 0.02 + 0.04 * abs(i - (pointers - 1) / 2), 0.18, 0.26)
                  for i in range(pointers)), nothing())
    return (pie((GOLD, GREEN, RED, AZURE), 12, 46) + hoop(49, 44)).at(0, 0.08, 1, 0.9) + arrows + lettering(str(pointers), INK).at(0.3, 0.31, 0.4, 0.46)


# The lower left quarter, to be shown at four times its size.
WHEEL_SHADOW = Kind(100, 108, lambda f: halo(INK, 0.8, 0.8, 1).at(0, -1, 2, 2), 0.425)
