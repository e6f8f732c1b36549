"""A symbol's look from a few words, which most pictures' names already are: "7red", "bar3", "wildx5", "pic2x3", "royalk",
"scatter", "jackpotgrand", "green chilli x2", "bonus key"."""

import re

from make import shapes as s
from make.look import look, nothing
from make.looks import bars, emblem, flames, glint, halo, ingot, letter, square, times, wild, word
from make.motifs import MOTIFS, motif
from make.palette import *  # noqa: F403

COLOURS = {"red": RED, "blue": AZURE, "green": GREEN, "yellow": YELLOW, "violet": VIOLET, "purple": VIOLET, "magenta": MAGENTA, "pink": PINK,
           "white": rgb("#e8ecff"), "cyan": CYAN, "turquoise": TEAL, "orange": ORANGE, "black": rgb("#343a58"), "gold": GOLD, "silver": SILVER,
           "bronze": BRONZE}
POTS = {"grand": RED, "mega": MAGENTA, "super": ORANGE, "major": VIOLET, "maxi": VIOLET, "minor": AZURE, "mini": GREEN}
RANKED = (RED, VIOLET, AZURE, GREEN, ORANGE, MAGENTA, TEAL, ROYAL)
FACTORS = {1: TEAL, 2: AZURE, 3: GREEN, 4: ORANGE, 5: RED, 7: VIOLET, 10: MAGENTA, 25: VIOLET}
PLAQUES = {"scatter": "SCATTER", "bonus": "BONUS", "free": "FREE GAMES", "fg": "FREE GAMES", "jackpot": "JACKPOT", "wof": "SPIN", "respin": "RESPIN",
           "collect": "COLLECT", "feature": "BONUS", "special": "BONUS"}
SPELLINGS = {"horseshow": "horseshoe", "watermelon": "melon", "trophy": "cup", "potogold": "pot", "poison": "potion", "cherries": "cherry"}
BRIGHT = ((0, WHITE), (0.45, CREAM), (0.55, GOLD), (1, "#ffe9a0"))


def found_in(name, table):
    """The longest key of the table that is part of the name."""
    return max((key for key in table if key in name), key=len, default=None)


def colour_in(name, otherwise=None):
    tones = COLOURS | POTS
    return tones.get(found_in(name.lower(), tones), otherwise)


def symbol_look(words, theme):
    name = words.lower()
    for spelling, meant in SPELLINGS.items():
        name = name.replace(spelling, meant)
    if not name or "blank" in name:
        return nothing()
    factor = re.search(r"x(\d+)", name) or re.search(r"(\d+)x", name)
    name, factor = (name.replace(factor[0], " "), int(factor[1])) if factor else (name, 0)
    pot = found_in(name, POTS)
    label = found_in(name.replace("respin", "respin" if "wild" not in name else ""), PLAQUES)
    rest = name.replace(label or "\0", " ").replace("wild", " ").replace("royal", " ")
    tone = found_in(rest, COLOURS)
    thing = found_in(rest.replace(tone or "\0", " "), MOTIFS)
    colour = COLOURS.get(tone)
    if "wild" in name:
        return _wild(name, rest, factor, colour, thing and motif(thing, colour), theme)
    picture = _picture(name, rest, thing, tone, theme)
    if label or (pot and not picture):
        colour = colour or POTS.get(pot) or {"scatter": VIOLET, "jackpot": RED, "bonus": ORANGE}.get(label, MAGENTA)
        usual = {"wof": "wheel", "scatter": "star", "jackpot": "crown", None: "crown", "collect": "bag", "respin": "bolt"}.get(label, theme.cast[0])
        picture = plaque(pot.upper() if pot else PLAQUES[label], colour, picture or motif(usual), theme.metal)
    elif pot:
        picture += ribbon(pot.upper(), POTS[pot], theme.metal).at(0.1, 0.68, 0.8, 0.3)
    elif not picture and factor:
        return multiplier(f"x{factor}", colour or FACTORS.get(factor, ROYAL), theme.metal)
    elif not picture:
        raise ValueError(f'"{words}" tells no look: give one, or words like "lion", "7red", "wildx2", "bonus key"')
    return picture + times(factor, FACTORS.get(factor, ROYAL)) if factor else picture


def _picture(name, rest, thing, tone, theme):
    """None when the words name no picture."""
    colour = COLOURS.get(tone)
    number = re.search(r"(?:pic|symbol|bar|ingot|royal|gem|chest)\s*(\d+)", name)
    number = int(number[1]) if number else 0
    if "royal" in name:
        rank = re.search(r"royal\s*([akqj]|10|9)?", name)[1] if not 1 <= number <= 6 else None
        rank = (rank or ("a", "k", "q", "j", "10", "9")[number - 1]).upper()
        return letter(rank, colour or RANKED["AKQJ19".index(rank[0])], theme.metal, 0.66, 0.12 * (theme.style % 2))
    if thing == "ingot":
        return ingot(min(3, number or 3), tone if tone in METALS else "gold")
    if thing == "gem" and number:
        return motif(("ruby", "amethyst", "saphire", "emerald", "topaz", "gem")[(number - 1) % 6], colour)
    if thing:
        return motif(thing, tone if tone in METALS and thing in ("cup", "bell", "coin", "key", "crown") else colour)
    if "bar" in rest:
        count = min(3, number or 1 + ("double" in rest) + 2 * ("triple" in rest))
        return bar_stack(count, colour or RANKED[(3 - count + theme.style // 3 % 3) % 8], theme.metal, theme.style)
    if number:
        picture = motif(theme.cast[(number - 1) % len(theme.cast)])
        colour = colour or RANKED[(number - 1) % 8]
        return picture if theme.tile == "none" and not tone else tile(theme.tile, colour, theme.metal) + picture.inset(0.04 if theme.tile == "glow" else 0.1)
    if "7" in rest:
        return seven(colour or RED, theme.metal, theme.style)
    return motif("orange") if tone == "orange" else None


def _wild(name, rest, factor, colour, picture, theme):
    colour = colour or FACTORS.get(factor, ROYAL if factor else (MAGENTA, RED, VIOLET)[theme.style // 4 % 3])
    under = f"x{factor}" if factor else "RESPIN" if "respin" in name else "7" if "7" in rest else "BAR" if "bar" in rest else " " if "base" in rest else ""
    if picture:
        return plaque("WILD" + f" x{factor}" * bool(factor), colour, picture, theme.metal)
    return wild_sign(colour, under, theme.metal, theme.style) if under or theme.style % 4 else wild(colour)


def seven(colour, metal="gold", style=0):
    if style % 3 == 1:
        return letter("7", colour, metal, 0.84, 0.16)
    if style % 6 == 2:
        return flames(size=1).faded(0.9) + emblem(s.SEVEN, colour, metal, inset=0.08)
    return emblem(s.SEVEN, colour, metal, inset=0.04) + glint().at(0.2, 0.02, 0.26)


def bar_stack(count, colour, metal="gold", style=0):
    return slanted_bars(count, colour, metal) if style // 2 % 2 else bars(count, colour, metal)


@look
def slanted_bars(c, count, colour, metal):
    k = square(c, -0.08)
    high = 27 if count < 3 else 24
    for i in range(count):
        y = 50 + (i - (count - 1) / 2) * (high + 3.5)
        k.body(s.polygon((9, y - high / 2), (97, y - high / 2), (91, y + high / 2), (3, y + high / 2), r=3), colour, 3, 0.4, metal, 1.8, 1, 1.5)
        k.body(s.text("BAR", high, 50, y, "Roboto Black", True, 2, 0.2), ((0, WHITE), (1, CREAM)), 1, 0, outline=1.3)


@look
def tile(c, kind, colour, metal):
    if kind == "glow":
        return halo(lighter(colour, 0.2), 1.6, power=0.9)(c)
    shape = {"square": s.box(-2, 6, 104, 88, 13), "shield": s.moved(s.SHIELD, scale=0.93)}.get(kind, s.oval(50, 50, 44))
    square(c).body(shape, ((0, darker(colour, 0.35)), (0.55, colour), (1, darker(colour, 0.45))), 6, 0.2, metal, 3, 1.2, 0, shine=0.3)


@look
def ribbon(c, words, colour, metal="gold"):
    edge = c.h * 0.12
    c.body(s.polygon((edge, c.h / 2), (edge + c.h * 0.25, edge), (c.w - edge - c.h * 0.25, edge), (c.w - edge, c.h / 2),
                     (c.w - edge - c.h * 0.25, c.h - edge), (edge + c.h * 0.25, c.h - edge), r=edge), darker(colour, 0.15), c.h * 0.1, 0.3, metal, c.h * 0.07, c.h * 0.04)
    c.body(s.text(words, c.h * 0.72, c.w / 2, c.h / 2, "Roboto Black", width=c.w - c.h * 0.9), BRIGHT, c.h * 0.04, 0, outline=c.h * 0.05)


@look
def plaque(c, words, colour, picture, metal="gold"):
    """A picture on a burst of light with a word under it: whatever starts something."""
    k = square(c)
    k.body(s.star(14, 0.82, 47, 2, y=48), lighter(colour, 0.15), 7, 0.3, metal, 2, 1.2)
    picture(k.part(14, 6, 72, 72))
    ribbon(words, colour, metal)(k.part(-8, 66, 116, 33))


@look
def multiplier(c, words, colour, metal="gold"):
    k = square(c)
    k.body(s.regular(8, 47, 22.5, 6), colour, 9, 0.45, metal, 3.5, 1.4, 2)
    k.body(s.text(words, 58, face="Roboto Black", spacing=-1, width=76), BRIGHT, 3, 0, outline=2.6, shadow=2)


@look
def wild_sign(c, colour, under, metal, style):
    """With something `under` it the word moves up; a blank leaves that room to a label."""
    k = square(c)
    shape = (s.star(16, 0.84, 48, 2), s.moved(s.SHIELD, scale=0.92), s.polygon((50, 4), (106, 50), (50, 96), (-6, 50), r=8), s.oval(50, 50, 54, 43))[style % 4]
    k.body(shape, colour, 9, 0.45, metal, 3, 1.4)
    k.body(s.text("WILD", 36 if under else 48, 50, 29 if under else 48, "Roboto Black", True, 0, 0.1 * (style % 2), 106), BRIGHT, 3, 0, darker(colour, 0.4), 2.4, 1.8, 2)
    if under.strip():
        k.body(s.text(under, 54, 50, 67, "Roboto Black", True, -1, 0, 84), ((0, WHITE), (1, YELLOW)), 3, 0, darker(colour, 0.4), 2.4, 1.8, 2)


def lettering(words, colour, size=0.74):
    """Shining words in a coloured rim, a line for each "\\n"."""
    lines = words.split("\n")
    rows = [word(line, BRIGHT, colour, 0.07, 0.045, size, "Roboto Black", 0, 0.01).at(0, i / len(lines), 1, 1 / len(lines)) for i, line in enumerate(lines)]
    return sum(rows[1:], rows[0])
