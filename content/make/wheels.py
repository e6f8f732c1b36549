"""What the titles' own wheels need beside the slices, rims and lamps of `kinds`."""

import math

import numpy as np

from make import shapes as s
from make.kinds import Kind, wedge, wheel_hub, wheel_slice, words
from make.look import look, nothing
from make.looks import disc, halo, hoop, needle, square
from make.palette import AZURE, GOLD, GREEN, INK, RED, WHITE
from make.symbols import lettering


@look
def pie(c, tones, count, radius=50.0):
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


def slice_in(tone, count, wide=1):
    """A `wheel_slice` whose name tells no colour."""
    return wheel_slice(count, wide=wide)._replace(draw=lambda f: wedge(tone, 360 / count * wide, f.theme.metal))


def pointer(tone=WHITE, width=64, height=64):
    return Kind(width, height, lambda f: needle(tone), 0.425)


def beyond_hub(kind, gap):
    """A slice or its light without the tip, for an anchor of (0.5, -gap): it begins so many of its own heights from the centre."""
    return kind.changed(lambda whole: whole.at(0, 0, 1, 1 + gap))._replace(height=kind.height / (1 + gap))


def wheel_sign(pointers=1, numbered=True):
    """A symbol: a small wheel with one, two or three pointers, and their number on its hub."""
    arrows = sum((needle(RED).at(0.5 + 0.2 * (i - (pointers - 1) / 2) - 0.09, 0.02 + 0.04 * abs(i - (pointers - 1) / 2), 0.18, 0.26)
                  for i in range(pointers)), nothing())
    hub = lettering(str(pointers), INK).at(0.3, 0.31, 0.4, 0.46) if numbered else disc(RED, "gold").at(0.38, 0.41, 0.24, 0.24)
    return (pie((GOLD, GREEN, RED, AZURE), 12, 46) + hoop(49, 44)).at(0, 0.08, 1, 0.9) + arrows + hub


# The lower left quarter, to be shown at four times its size.
WHEEL_SHADOW = Kind(100, 108, lambda f: halo(INK, 0.8, 0.8, 1).at(0, -1, 2, 2), 0.425, True)


# --- wheels of four sides on a symbol; sides count clockwise from the top, and each look fills the symbol's whole frame


@look
def side_cover(c, side, tone, opacity=1.0):
    square(c).fill(s.wedge(50, 50, 45, side * 90 - 45, side * 90 + 45), tone, opacity)


@look
def spokes(c, count):
    k = square(c)
    for i in range(count):
        angle = math.radians((i + 0.5) * 360 / count)
        k.line(s.stroke((50, 50), (50 + 45 * math.sin(angle), 50 - 45 * math.cos(angle))), "gold", 1.4)


def on_side(side, text):
    x, y = ((0.5, 0.18), (0.82, 0.5), (0.5, 0.82), (0.18, 0.5))[side]
    return lettering(text, INK).at(x - 0.115, y - 0.115, 0.23, 0.23)


def hub_word(text, tone):
    return (disc(tone, "gold") + lettering(text, INK).inset(0.13)).inset(0.29)


def hub_glow(size=170):
    return Kind(size, size, lambda f: halo(WHITE, 0.6, 0.6, 1), 0.425)


def spin_button(name="b_wofspin", title="b_wofspintitle", size=170):
    """Rows for `pictures`: a button whose word is a picture of its own in each state."""
    word = words("SPIN", size * 0.66, size * 0.3)._replace(phone=0.425)
    return {f"{name}_%s": wheel_hub("", size), f"{name}_o": hub_glow(size), f"{title}_{{u,o}}": word, f"{title}_d": word.dull()}
