"""What a title's reels are made of. The machine's own reels are clear, so it is painted into the background, where they stand."""

import colorsys

import cairo

from make import catalogue
from make import shapes as s
from make.look import look
from make.palette import INK, lighter, mix, rgb
from make.symbols import COLOURS

MATERIALS = catalogue.MATERIALS


def _places():
    lines = (catalogue.PROJECT / "content/reels.txt").read_text().splitlines()
    return {line.split()[0]: tuple(map(float, line.split()[1:])) for line in lines if line[0] != "#"}


PLACES = _places()

# --- patterns: `draw` paints a path in the pattern's colour; a reel is `wide` by 100


def plain(draw, wide, sign):
    pass


def stripes(draw, wide, sign):
    for i in range(7):
        draw(s.box(wide * (i + 0.25) / 7, 0, wide / 14, 100))


def pins(draw, wide, sign):
    for i in range(1, 12):
        draw(s.box(wide * i / 12 - 0.15, 0, 0.3, 100))


def checks(draw, wide, sign):
    for row in range(10):
        for column in range(5):
            draw(s.regular(4, wide / 8, x=column * wide / 4, y=row * wide / 4))


def lattice(draw, wide, sign):
    for i in range(-5, 5):
        for lean in (1, -1):
            x = wide / 2 + lean * (i * 14 + 50)
            draw(s.polygon((x, 0), (x + 0.6, 0), (x + 0.6 - lean * 100, 100), (x - lean * 100, 100)))


def dots(draw, wide, sign):
    for row in range(17):
        for column in range(7 + row % 2):
            draw(s.oval((column + (1 - row % 2) / 2) * wide / 7, row * 6.2, 1.1))


def waves(draw, wide, sign):
    for row in range(11):
        for column in range(5):
            x, y = (column + row % 2 / 2) * wide / 4.5, row * 10
            draw(s.both(s.ring(x, y, 5.6, 5), s.ring(x, y, 3.6, 3.1)))


def signs(draw, wide, sign):
    """The theme's own."""
    for row in range(9):
        for column in range(3 + row % 2):
            x, y = (column + (1 - row % 2) / 2) * wide / 3, row * 12.5
            draw(s.moved(sign, x - 50, y - 50, 0.07))


PATTERNS = {each.__name__: each for each in (plain, stripes, pins, checks, lattice, dots, waves, signs)}

# --- materials


def grounds(material, colour, light):
    """The reel's middle, its ends, and the pattern's colour and strength."""
    hue, saturation, _ = colorsys.rgb_to_hsv(*colour)
    full = colorsys.hsv_to_rgb(hue, min(1, saturation * 1.1), 1)
    if material == "paper":
        return mix("#fffaf0", full, 0.12), mix("#fff0d8", full, 0.36), mix(colour, "#a08050", 0.2), 0.16
    if material == "cloth":
        return mix(INK, full, 0.66), mix(INK, full, 0.4), lighter(light, 0.2), 0.17
    return mix(INK, full, 0.4), mix(INK, full, 0.08), light, 0.1


def kind_of_reels(word):
    kinds = {"material": MATERIALS, "pattern": PATTERNS, "colour": COLOURS}
    for kind, words in kinds.items():
        if word in words:
            return kind
    if word[0] == "#":
        return "colour"
    raise ValueError(f"reels know no {word}, but {', '.join(' '.join(words) for words in kinds.values())}")


def _told(words):
    return {kind_of_reels(word): word for word in words.split()}


def another_material(words):
    told = _told(words)
    return f"{MATERIALS[(MATERIALS.index(told['material']) + 1) % len(MATERIALS)]} {told['pattern']}"


def ground_of(words, usual_colour):
    told = _told(words)
    word = told.get("colour")
    return told["material"], rgb(COLOURS.get(word, word or usual_colour))


def alike(ground, other):
    """Whether a player would take these two for the same reels."""
    return ground[0] == other[0] and sum(abs(a - b) for a, b in zip(ground[1], other[1])) < 0.3


@look
def strips(c, words, usual_colour, light, sign):
    """All three, in a whole screen."""
    left, top, wide, high, step = PLACES[c.device]
    pattern = PATTERNS[_told(words)["pattern"]]
    middle, ends, tone, strength = grounds(*ground_of(words, usual_colour), light)

    def draw(context):
        for reel in range(3):
            context.save()
            context.translate(left + reel * step, top)
            context.scale(high / 100, high / 100)
            s.box(0, 0, 100 * wide / high, 100)(context)
            context.clip()
            ramp = cairo.LinearGradient(0, 0, 0, 100)
            for at, colour in ((0, ends), (0.5, middle), (1, ends)):
                ramp.add_color_stop_rgb(at, *colour)
            context.set_source(ramp)
            context.paint()
            pattern(lambda path: path(context), 100 * wide / high, sign)
            context.set_source_rgba(*tone, strength)
            context.fill()
            context.restore()

    c.paint(draw)
