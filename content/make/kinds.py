"""The pictures that titles usually have beside their symbols. A kind knows its size and draws itself in the title's theme;
colours, pots and numbers it takes from the frame's name ("wofslicered", "potgrandword", "a_spark_07")."""

import math
import random
import re
from typing import NamedTuple

import cairo

from make import shapes as s
from make.look import Look, look, nothing
from make.looks import (GLASS, disc, drum, edge, glint, halo, heap, hoop, needle, orb, panel, pill, quarter, rail, screen, shade, spinning_coin,
                        square, word)
from make.motifs import motif
from make.palette import *  # noqa: F403
from make.symbols import BRIGHT, FACTORS, POTS, RANKED, colour_in, found_in, lettering, ribbon, symbol_look

SYMBOL = (190, 155)  # a little wider than high, in tablet points; rows of them just touch
ON_REELS = 180 / 430  # the phone's share of whatever must fit the reels
REEL = (213, 430)


class Frame(NamedTuple):
    """What a kind gets to know of the frame that it draws."""

    theme: object
    name: str
    part: str = ""  # what stood in the name's braces
    step: int = 0  # which of them it is, from 0
    steps: int = 1

    def colour(self, otherwise=None):
        return colour_in(self.part) or colour_in(self.name) or otherwise or self.theme.accent or self.theme.colour

    def look(self, what):
        """Words become a look, and "{}" in them what stood in the braces."""
        return what if isinstance(what, Look) else symbol_look(what.replace("{}", self.part), self.theme)

    def words(self, words):
        return words.replace("{}", self.part.upper())

    def number(self):
        return int("".join(filter(str.isdigit, self.part)) or "".join(filter(str.isdigit, self.name)) or 0)

    def time(self):
        return self.step / max(1, self.steps - 1)


class Kind(NamedTuple):
    width: float
    height: float
    draw: object  # gets a `Frame`, returns a look
    phone: object = 0.44
    goes_on: bool = False  # beyond the frame's sides; otherwise all of it must end inside

    def sized(self, width, height, phone=None):
        """`phone`: its share of that size, or its own (width, height)."""
        return self._replace(width=width, height=height, phone=phone or self.phone)

    def changed(self, change):
        return self._replace(draw=lambda f: change(self.draw(f)))

    def mirrored(self, across=True):
        return self.changed(lambda look: look.flipped(across))

    def dull(self):
        return self.changed(Look.dull)

    def coloured(self, colour):
        return self._replace(draw=lambda f: self.draw(f._replace(theme=f.theme._replace(colour=rgb(colour), accent=None))))

    def __add__(self, upper):
        """The other one on top, in the same frame."""
        return self._replace(draw=lambda f: self.draw(f) + upper.draw(f))


def _deep(colour):
    return (0, darker(colour, 0.05)), (0.5, darker(colour, 0.45)), (1, darker(colour, 0.7))


def _row(looks):
    return sum((each.at(i / len(looks), 0, 1 / len(looks), 1) for i, each in enumerate(looks)), nothing())


# --- symbols, words, tips


def symbol(what=None, size=SYMBOL):
    """One more picture for the reels; without words, what its name tells."""
    return Kind(*size, lambda f: f.look(f.name if what is None else what), ON_REELS)


def image(*things, size=120):
    """Symbols or motifs side by side, as tips and meters show them."""
    return Kind(size * 1.15 * len(things), size, lambda f: _row([f.look(thing) for thing in things]))


def tall(what=None, words="WILD", rows=3, part=None):
    """One picture over several rows, or its `part`, from 0 at the top."""

    def draw(f):
        whole = pillar(words, f.look(what or f.theme.cast[0]), f.colour(), f.theme.metal)
        return whole if part is None else whole.at(0, -part, 1, rows)

    return Kind(SYMBOL[0], SYMBOL[1] * (rows if part is None else 1), draw, ON_REELS)


@look
def pillar(c, words, picture, colour, metal):
    panel(((0, lighter(colour, 0.3)), (0.5, colour), (1, darker(colour, 0.5))), metal, 6, 22, inner=False)(c)
    side = min(c.w * 0.9, c.h * 0.42)
    picture(c.part((c.w - side) / 2, c.h * 0.03, side, side))
    lettering("\n".join(words) if c.h > 2.2 * c.w else words, darker(colour, 0.5), 0.82)(c.part(c.w * 0.07, side + c.h * 0.04, c.w * 0.86, c.h * 0.92 - side))


def words(text="{}", width=300, height=56):
    return Kind(width, height, lambda f: lettering(f.words(text), darker(f.colour(), 0.15)))


def raised(kind, points):
    """The same above an empty strip, so that it stands higher where its picture is held by the middle."""
    height = kind.height + 2 * points
    return kind._replace(height=height, draw=lambda frame: kind.draw(frame).at(0, 0, 1, kind.height / height))


def tip_title(text):
    lines = text.split("\n")
    return words(text, min(380, 34 * max(map(len, lines)) + 20), 52 * len(lines))._replace(phone=0.45)


def banner(text, width=520, height=110):
    return Kind(width, height, lambda f: ribbon(f.words(text), f.colour(), f.theme.metal))


def button(text="", width=240, height=84):
    """In a name with "%s" it comes up, pressed and disabled."""
    return Kind(width, height, lambda f: pill(f.colour(GREEN), f.theme.metal) + lettering(f.words(text), INK, 0.42).inset(0.06))


BADGE = Kind(110, 64, lambda f: lettering(f"x{f.number()}", FACTORS.get(f.number(), ROYAL)), ON_REELS)
INFO = Kind(46, 46, lambda f: disc(AZURE, f.theme.metal) + word("i", WHITE, size=0.5, face="Roboto Black"), 0.5)
EMPTY = Kind(*SYMBOL, lambda f: nothing(), ON_REELS)

# --- plates, pots, light


def plate(width, height):
    return Kind(width, height, lambda f: panel(_deep(f.colour()), f.theme.metal, min(7, height * 0.07), min(34, height * 0.3), inner=False))


def display(width, height):
    return Kind(width, height, lambda f: screen(rim=f.theme.metal))


def glow(width, height):
    return Kind(width, height, lambda f: halo(f.colour(f.theme.light), 1.2, 0.25, 1.3))


def glow_frame(width, height):
    return Kind(width, height, lambda f: shining_frame(f.colour(f.theme.light)))


def shadow(width, height):
    return Kind(width, height, lambda f: shade(((0, INK, 0.75), (1, INK, 0))))


def coins(width=130, height=70):
    """A heap of them."""
    return Kind(width, height, lambda f: heap(min(0.55, 46 / height), seed=3 + f.step))


@look
def shining_frame(c, colour, strength=1.0):
    gap = min(c.w, c.h) * 0.09
    frame = s.box(gap, gap, c.w - 2 * gap, c.h - 2 * gap, gap)
    c.line(frame, colour, gap * 0.9, strength, gap * 0.4)
    c.line(frame, lighter(colour, 0.75), gap * 0.25, strength)


@look
def marquee_plate(c, colour, metal):
    """A dark window for an amount in a glossy frame with a stud at each end."""
    edge = min(c.h * 0.09, 5.5 * c.unit)
    c.body(s.box(edge, edge, c.w - 2 * edge, c.h - 2 * edge, edge * 4), rich(colour), edge, 0.3, metal, edge * 0.65, edge * 0.25)
    window = s.box(edge * 4, edge * 1.9, c.w - edge * 8, c.h - edge * 3.8, edge * 1.8)
    c.fill(window, ((0, darker(colour, 0.8)), (1, darker(colour, 0.55))))
    c.line(window, lighter(colour, 0.5), edge * 0.2, 0.7)
    for x in (edge * 2.6, c.w - edge * 2.6):
        c.body(s.oval(x, c.h / 2, edge * 0.7), WHITE, edge * 0.3, 0, shade=0.3)


@look
def tab(c, words, colour, metal, height=24):
    """A name on a ground of its own at the foot of the frame: low, for the reels turn behind it."""
    high = min(c.h, height * c.unit)
    wide, edge = min(c.w, high * (0.9 + 0.54 * len(words))), high * 0.09
    c = c.part((c.w - wide) / 2, c.h - high, wide, high)
    c.body(s.box(edge, edge, wide - 2 * edge, high - 2 * edge, high * 0.3), _deep(darker(colour, 0.3)), edge, 0, metal, edge * 0.65, edge * 0.3, shine=0.2)
    c.body(s.text(words, high * 0.76, wide / 2, high / 2, "Roboto Black", width=wide - high * 0.55), BRIGHT, high * 0.03, 0, outline=high * 0.03)


def pot_name(width, height, text=None, foot=1.0, tab_height=24):
    """On the upper rim of a pot's plate, which lies `foot` of the way down the frame. Without a text: the pot in the frame's name."""

    def draw(f):
        name = f.words(text or (found_in(f.name.lower(), POTS) or "jackpot").upper())
        return tab(name, f.colour(), f.theme.metal, tab_height).at(0, 0, 1, foot)

    return Kind(width, height, draw)


POT_PLATE = Kind(224, 56, lambda f: marquee_plate(f.colour(), f.theme.metal))
POT_WORD = Kind(150, 40, lambda f: lettering((found_in(f.name.lower(), POTS) or "jackpot").upper(), f.colour(RED)))

# --- meters: a tube and what fills it; one that lies is wider than high


def meter(width=64, height=340):
    return Kind(width, height, lambda f: screen(min(width, height) * 0.4, f.theme.metal, 5))


def meter_fill(width=64, height=340):
    return Kind(width, height, lambda f: liquid(f.colour(GREEN)))


@look
def liquid(c, colour):
    gap = 8 * c.unit
    c.body(s.box(gap, gap, c.w - 2 * gap, c.h - 2 * gap, min(c.w, c.h) * 0.3), ((0, YELLOW), (0.5, lighter(colour, 0.2)), (1, colour)), gap, 0.3)


def counter(lit=True, size=56):
    """A numbered lamp, as for the spins that remain."""
    return Kind(size, size, lambda f: disc(f.colour(RED) if lit else darker(f.theme.colour, 0.6), f.theme.metal)
                + word(str(f.number()), CREAM if lit else GREY, size=0.52, face="Roboto Black"))


# --- wheels; `radius` is that of the slices


def wheel_slice(count, radius=330, wide=1):
    """It stands on its tip. Without a colour in its name, each of the braces gets another."""
    angle = 360 / count * wide
    return Kind(2 * radius * math.sin(math.radians(angle / 2)) + 4, radius, lambda f: wedge(f.colour(RANKED[f.step % 8]), angle, f.theme.metal), 0.425)


def slice_light(count, radius=330):
    return wheel_slice(count, radius)._replace(draw=lambda f: wedge(f.colour(YELLOW), 360 / count, None))


@look
def wedge(c, colour, angle, metal):
    """Without a metal it is only light."""
    shape = s.wedge(c.w / 2, c.h, c.h * 0.995, -angle / 2, angle / 2)
    if metal:
        c.fill(shape, ((0, darker(colour, 0.25)), (0.3, lighter(colour, 0.08)), (1, darker(colour, 0.55))))
    else:
        c.fill(shape, lighter(colour, 0.5), 0.4)
    c.line(shape, metal or WHITE, c.h * (0.008 if metal else 0.016))


def wheel_rim(radius=330, filled=False):
    """The upper right quarter of the ring about the slices; `filled`, with the disc behind them."""
    outer = radius * 1.09

    def draw(f):
        ring = hoop(49.7, 50 * radius / outer - 0.4, f.theme.metal)
        return quarter(plain_disc(darker(f.theme.colour, 0.6)) + ring if filled else ring, right=True)

    return Kind(outer, outer, draw, 0.425, True)


@look
def plain_disc(c, colour):
    square(c).fill(s.oval(50, 50, 48), colour)


def wheel_hub(text="", size=170):
    return Kind(size, size, lambda f: disc(f.colour(), f.theme.metal, 8) + lettering(text, INK, 0.4).inset(0.17), 0.425)


WHEEL_ARROW = Kind(70, 76, lambda f: needle(f.colour(RED)), 0.425)
LAMP_ON = Kind(30, 30, lambda f: halo(f.colour(YELLOW), 1.3, 0.7, 1))
LAMP_OFF = Kind(16, 16, lambda f: orb(darker(f.colour(GOLD), 0.35)))

# --- reels, covers, cells, pickers

REEL_BASE = Kind(8, REEL[1], lambda f: drum(f.colour()), ON_REELS)
REEL_BASE_EDGE = Kind(12, REEL[1], lambda f: drum(f.colour(), True), ON_REELS)
REEL_GLASS = Kind(8, REEL[1], lambda f: shade(GLASS), ON_REELS)
REEL_RAIL = Kind(8, REEL[1], lambda f: rail(), ON_REELS)
REEL_GLOW_SIDE = Kind(40, 448, lambda f: shining_frame(f.colour(f.theme.light)).at(0, 0, 5, 1), ON_REELS, True)
REEL_GLOW_MIDDLE = Kind(8, 448, lambda f: shining_frame(f.colour(f.theme.light)).at(-12, 0, 25, 1), ON_REELS, True)
COLUMN = Kind(60, 120, lambda f: shade(((0, darker(f.colour(), 0.75), 1), (0.5, darker(f.colour(), 0.55), 1), (1, darker(f.colour(), 0.75), 1))), ON_REELS)
COLUMN_SHADOW = Kind(60, 120, lambda f: shade(((0, INK, 0.6), (0.2, INK, 0), (0.8, INK, 0), (1, INK, 0.6))), ON_REELS)
COVER = Kind(*REEL, lambda f: quilt(f.colour(), f.theme.light, f.theme.pattern, f.theme.metal) + motif(f.theme.cast[0]).inset(0.1), ON_REELS)
CELL = Kind(*SYMBOL, lambda f: watermark(f.theme.pattern, f.theme.light), ON_REELS)
ITEM_BASE = plate(200, 136)


def item(what=None, width=200, height=136):
    """Something closed, to be picked."""
    return Kind(width, height, lambda f: quilt(f.colour(), f.theme.light, f.theme.pattern, f.theme.metal)
                + (f.look(what).inset(0.1) if what else lettering("?", darker(f.colour(), 0.4), 0.6)))


def door(upper=True, width=200, height=136):
    """One half of an `item`, in a frame of the whole's size."""
    return Kind(width, height, lambda f: quilt(f.colour(), f.theme.light, f.theme.pattern, f.theme.metal).at(0, 0 if upper else 0.5, 1, 0.5))


@look
def quilt(c, colour, light, pattern, metal):
    panel(((0, lighter(colour, 0.15)), (0.5, colour), (1, darker(colour, 0.5))), metal, 5, 12, inner=False)(c)
    columns, rows = (max(1, round(side / c.unit / 52)) for side in (c.w, c.h))
    for i in range(columns * rows):
        x, y = c.w * (0.04 + 0.92 * (i % columns + 0.5) / columns), c.h * (0.04 + 0.92 * (i // columns + 0.5) / rows)
        c.fill(s.moved(pattern, x - 50, y - 50, 0.26 * c.unit), light, 0.3)


@look
def watermark(c, pattern, light):
    square(c, 0.2).fill(pattern, light, 0.14)


def border(style=None, metal=None, upright=True):
    """The side of the frame about a reel, or the piece that is stretched above and below it."""
    return Kind(*((12, 448) if upright else (8, 12)),
                lambda f: moulding(style or f.theme.border, f.theme.colour, f.theme.light, metal or f.theme.metal, upright), ON_REELS)


@look
def moulding(c, style, colour, light, metal, upright):
    paint = {"colour": colour, "stripes": colour, "neon": light}.get(style)
    edge(tuple(enumerate((lighter(paint, 0.7), lighter(paint, 0.3), paint, paint, paint, darker(paint, 0.5)))) if paint else metal, upright)(c)
    if style == "neon":
        c.fill(s.box(c.w * 0.35, 0, c.w * 0.3, c.h) if upright else s.box(0, c.h * 0.35, c.w, c.h * 0.3), WHITE, 0.9)
    for y in (c.h * (i + 0.5) / 16 for i in range(16 * upright)):
        if style == "stripes":
            c.fill(s.polygon((c.w * 0.12, y), (c.w * 0.88, y - c.w * 0.7), (c.w * 0.88, y + c.w * 0.4), (c.w * 0.12, y + c.w * 1.1)), WHITE, 0.9)
        elif style == "lamps":
            c.body(s.oval(c.w / 2, y, c.w * 0.36), ((0, WHITE), (1, lighter(light, 0.5))), 1, 0, outline=c.w * 0.08)
        elif style == "gems":
            c.body(s.polygon((c.w / 2, y - c.w * 0.8), (c.w * 0.92, y), (c.w / 2, y + c.w * 0.8), (c.w * 0.08, y)), lighter(colour, 0.1), 1, 0, outline=c.w * 0.06)


# --- celebrations


@look
def stage(c, theme, *figures):
    """What a celebration's words and its number stand on."""
    x, y, w, h = c.w * 0.09, c.h * 0.14, c.w * 0.82, c.h * 0.79
    shape = (s.box(x, y, w, h, h * 0.14), s.oval(c.w / 2, c.h * 0.51, w * 0.55, c.h * 0.414),
             s.polygon((x - w * 0.05, y + h / 2), (x + w * 0.09, y), (x + w * 0.91, y), (x + w * 1.05, y + h / 2), (x + w * 0.91, y + h), (x + w * 0.09, y + h), r=h * 0.06))
    c.paint(lambda context: _sunburst(context, shape[theme.style % 3], theme, c.w, c.h))
    for side, figure in enumerate(figures):
        figure(c.part(c.w * (0.02 + 0.78 * side), c.h * 0.62, c.w * 0.18, c.w * 0.18, 24 * side - 12))
        heap(0.62, seed=5 + side, peak=0.25 + 0.5 * side)(c.part(c.w * 0.71 * side, c.h * 0.85, c.w * 0.29, c.h * 0.15))


def _sunburst(context, shape, theme, width, height):
    stops = ramp(theme.metal)
    for wide, tone in ((0.13, INK), (0.12, stops[3][1]), (0.11, stops[1][1]), (0.092, darker(theme.colour, 0.35)), (0.024, stops[1][1]), (0.008, INK)):
        shape(context)
        context.set_source_rgb(*tone)
        context.set_line_width(height * wide)
        context.stroke()
    _bulbs(context, shape, theme.light, width, height)
    shape(context)
    context.clip()
    context.set_source_rgb(*darker(theme.colour, 0.5))
    context.paint()
    for turn in range(0, 360, 15):
        s.wedge(width / 2, height / 2, width, turn, turn + 7.5)(context)
    context.set_source_rgb(*darker(theme.colour, 0.3))
    context.fill()
    for share in range(10):
        s.oval(width / 2, height * 0.53, width * (0.2 + share * 0.025), height * (0.09 + share * 0.022))(context)
        context.set_source_rgba(*INK, 0.08)
        context.fill()


def _bulbs(context, shape, light, width, height):
    """Dots along a copy of the shape that is a little larger."""
    context.save()
    context.translate(width / 2, height * 0.51)
    context.scale(1 + 0.066 * height / width, 1.078)
    context.translate(-width / 2, -height * 0.51)
    context.set_dash([0, height * 0.062])
    context.set_line_cap(cairo.LINE_CAP_ROUND)
    for wide, tone, alpha in ((0.044, light, 0.3), (0.026, light, 1), (0.016, WHITE, 1)):
        shape(context)
        context.set_source_rgba(*tone, alpha)
        context.set_line_width(height * wide)
        context.stroke()
    context.restore()


STAGE = Kind(740, 500, lambda f: stage(f.theme._replace(colour=f.colour()), *map(motif, f.theme.cast[:2])), 0.43)


def character(what=None, size=300):
    return Kind(size, size, lambda f: f.look(what or f.theme.cast[0]))


# --- animations: a frame for each number in the braces


def sparkle(width=190, height=155):
    return Kind(width, height, lambda f: sparks(f.colour(f.theme.light), f.time()))


def explosion(size=240):
    return Kind(size, size, lambda f: blast(f.colour(ORANGE), f.time()))


def lightning(width=110, height=230):
    return Kind(width, height, lambda f: bolt(f.colour(CYAN), f.step))


def energy(width=220, height=156):
    """A frame of light that swells and fades."""
    return Kind(width, height, lambda f: shining_frame(f.colour(f.theme.light), 0.3 + 0.7 * math.sin(math.pi * f.time())) + sparks(WHITE, f.time()))


def turning_coin(size=SYMBOL):
    return Kind(*size, lambda f: spinning_coin(f.step + 1, 2 * f.steps), ON_REELS)


def bouncing(kind):
    """It starts and ends at rest, standing on the frame's foot."""

    def draw(f):
        squash = 0.07 * math.sin(4 * math.pi * f.time()) * (1 - f.time())
        return kind.draw(f._replace(step=0)).at(0.04 - squash / 2, 0.08 + squash, 0.92 + squash, 0.92 - squash)

    return kind._replace(draw=draw)


def twinkling(kind):
    return kind._replace(draw=lambda f: kind.draw(f._replace(step=0)) + sparks(WHITE, f.time()))


@look
def sparks(c, colour, time):
    draw = random.Random(4)
    for _ in range(9):
        start, x, y = draw.uniform(0, 0.5), draw.uniform(0.15, 0.85), draw.uniform(0.18, 0.82)
        size = min(c.w, c.h) * 0.36 * math.sin(math.pi * min(1, max(0, (time - start) * 2)))
        if size > 2:
            glint(1, colour)(c.part(c.w * x - size / 2, c.h * y - size / 2, size, size))


@look
def blast(c, colour, time):
    k = square(c)
    for share, tone in ((1, colour), (0.7, YELLOW), (0.4, WHITE)):
        k.fill(s.star(11, 0.6, (14 + 32 * time**0.5) * share, 2, share * 40), tone, 1 - 0.95 * time**2, 1 + 2 * time)


@look
def bolt(c, colour, seed):
    draw = random.Random(seed)
    path = s.stroke(*[(c.w * draw.uniform(0.25, 0.75), c.h * (0.04 + 0.92 * i / 9)) for i in range(10)])
    c.line(path, colour, c.w * 0.14, 0.9, c.w * 0.06)
    c.line(path, WHITE, c.w * 0.035)


# What a picture's name suggests; the first pattern that is found in it counts.
HINTS = {
    r"a_.*explo": explosion(), r"a_.*(light|ray\d)": lightning(), r"a_.*nrg": energy(), r"a_.*coin": turning_coin(), r"^a_": sparkle(),
    r"wof.*(glow|selector)": slice_light(12), r"slice": wheel_slice(12), r"wofspin": wheel_hub("SPIN"), r"wof(center|centre)": wheel_hub(),
    r"wof(arrow|ind|marker)": WHEEL_ARROW, r"woflamp_o": LAMP_ON, r"woflamp_u": LAMP_OFF, r"wof(base|back)": wheel_rim(filled=True),
    r"wof(border|rim|frame)": wheel_rim(), r"coins?(pile)?(back|front|center)?[lmr]\b|(pot|grand|major|minor|mini)coins": coins(),
    r"(pot|jackpot).*(word|title)": POT_WORD, r"(pot|jackpot).*(base|label)": POT_PLATE, r"biggerj": banner("BIGGER JACKPOT"),
    r"smallerj": banner("SMALLER JACKPOT"), r"filltowin": words("FILL TO WIN"), r"_info": INFO, r"watermark": CELL, r"cover\b": COVER,
    r"doort": door(), r"doorb": door(False), r"youvewon|youhavewon": words("YOU'VE WON", 300, 44), r"awesome": words("AWESOME!", 560, 110),
    r"pbase": STAGE, r"char(acter)?\b": character(),
    **{rf"title.*({hint})": tip_title(text) for hint, text in {
        "fg|free": "FREE GAMES", "wof": "BONUS WHEEL", "bonus": "BONUS", "multi": "MULTIPLIERS", "stacked": "STACKED", "nudge": "NUDGE"}.items()},
}


def kind_in(name):
    for hint, kind in HINTS.items():
        if re.search(hint, re.sub("[{},]", "", name.lower())):
            return kind
    raise ValueError(f"{name} suggests no kind of picture: give it one")
