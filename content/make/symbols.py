"""A symbol's look from a few words, which most pictures' names already are: "7red", "bar3", "wildx5", "pic2x3", "royalk",
"scatter", "jackpotgrand", "green chilli x2", "bonus key"."""

import re

from make import shapes as s
from make.look import look, nothing
from make.looks import bars, coin, emblem, flames, frost, glint, halo, ingot, letter, rays, square, times, wild, word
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
# Other ways to say it, as patterns; each works on what the ones before it have left.
SPELLINGS = {
    "horseshow": "horseshoe", "watermelon": "melon", "trophy": "cup", "potogold": "pot", "poison": "potion", "cherries": "cherry", "sapphire": "saphire",
    "romeo": "prince", "juliet": "queen", "sinbad": "genie", r"\bball\b": "orb", r"\bhot\b": "flame", r"(bar|amulet|7)day": r"\1sun",
    r"pic(\d)(\d+)x(?!\d)": r"pic\1 x\2", r"(cherry|lemon|orange|plum|melon)j\b": r"\1 jackpot", r"(?:instant)?credits(?:base)?|\bicbase|specialbase": "token",
    **{rf"7{name[0]}(?=x\d|\b|_)": f"7{name}" for name in ("red", "green", "blue", "yellow", "magenta", "cyan")},
    **{rf"{word}pay|(?<=wild){word}|{word}(?=wild|wof)": f" x{factor} " for word, factor in (("double", 2), ("triple", 3), ("five", 5), ("seven", 7), ("ten", 10))},
}
ELEMENTS = {"fire": ((0, "#fff3a0"), (0.4, "#ff9a18"), (1, "#c81e1e")), "ice": ((0, "#ffffff"), (0.45, "#5cc8ff"), (1, "#1a4fc0"))}
PRIZES = ("star", "chest", "present", "key", "ticket", "bag", "cup")  # for the symbols that start something


def found_in(name, table):
    """The longest key of the table that is part of the name."""
    return max((key for key in table if key in name), key=len, default=None)


def colour_in(name, otherwise=None):
    tones = COLOURS | POTS
    return tones.get(found_in(name.lower(), tones), otherwise)


def symbol_look(words, theme):
    name = words.lower()
    for spelling, meant in SPELLINGS.items():
        name = re.sub(spelling, meant, name)
    if not name or "blank" in name:
        return nothing()
    if re.search(r"off\b|dimmed|inverted", name):
        return symbol_look(re.sub(r"off\b|dimmed|inverted", " ", name), theme).dull()
    factor = re.search(r"x(\d+)", name) or re.search(r"(\d+)x", name)
    name, factor = (name.replace(factor[0], " "), int(factor[1])) if factor else (name, 0)
    pot = found_in(name, POTS)
    label = found_in(name.replace("respin", "respin" if "wild" not in name else ""), PLAQUES)
    rest = name.replace(label or "\0", " ").replace("wild", " ").replace("royal", " ")
    tone = found_in(rest, COLOURS)
    thing = found_in(rest.replace(tone or "\0", " "), MOTIFS)
    colour = COLOURS.get(tone)
    number = int((re.findall(r"\d+", rest) or [0])[0])
    if "wild" in name:
        wild_look = _wild(name, rest, factor, colour or (RANKED[(number - 1) % 8] if number and number != 7 else None), thing, theme)
        return _marked(wild_look, "wheel" if label == "wof" else "star" if "feat" in name or label else None)
    picture = _picture(name, rest, thing, tone, theme)
    if picture and label == "wof" and not thing:
        picture = _marked(picture, "wheel")
    elif label or (pot and not picture):
        if label in ("free", "fg") and number and not picture:
            picture = lettering(str(number), ROYAL, 0.6)
        picture = _starter(label, pot, colour or (RANKED[(number - 1) % 8] if number and not picture else None), picture, theme)
    elif pot:
        picture += ribbon(pot.upper(), POTS[pot], theme.metal).at(0.08, 0.53, 0.84, 0.31)
    elif not picture and factor:
        return multiplier(f"x{factor}", colour or FACTORS.get(factor, ROYAL), theme.metal)
    elif not picture:
        raise ValueError(f'"{words}" tells no look: give one, or words like "lion", "7red", "wildx2", "bonus key"')
    elif "feat" in name:
        picture = _marked(picture, "star")
    return picture + times(factor, FACTORS.get(factor, ROYAL)) if factor else picture


def _marked(picture, mark):
    return picture + motif(mark).at(0.02, 0.5, 0.42, 0.5) if mark else picture


def _starter(label, pot, colour, picture, theme):
    """Without a picture of its own it shows a prize that is no other symbol of the title. Colour and shape are not the wild's."""
    tones = {"scatter": (ORANGE, GREEN)[theme.style // 7 % 2], "jackpot": RED, "bonus": AZURE, "collect": GREEN}
    colour = colour or POTS.get(pot) or tones.get(label, TEAL)
    spare = [each for each in PRIZES if each not in theme.cast] or PRIZES
    usual = ({"wof": "wheel", "jackpot": "crown", None: "crown", "collect": "bag", "respin": "bolt"}.get(label)
             or spare[(theme.style + list(PLAQUES).index(label)) % len(spare)])
    return plaque(pot.upper() if pot else PLAQUES[label], colour, picture or motif(usual), theme.metal, theme.style + 1 + (label == "scatter"))


def _picture(name, rest, thing, tone, theme):
    """None when the words name no picture."""
    colour = COLOURS.get(tone)
    number = re.search(r"(?:pic|symbol|bar|ingot|royal|gem|chest|bell|cherry|dice)\s*(\d+)", name)
    number = int(number[1]) if number else 0
    copies = 1 + ("double" in rest) + 2 * ("triple" in rest)
    if "royal" in name:
        rank = re.search(r"royal\s*([akqj]|10|9)?", name)[1] if not 1 <= number <= 6 else None
        rank = (rank or ("a", "k", "q", "j", "10", "9")[number - 1]).upper()
        return letter(rank, colour or RANKED["AKQJ19".index(rank[0])], theme.metal, 0.66, 0.12 * (theme.style % 2))
    if element := re.search(r"(7|bar|bell)\s*(fire|ice)", rest):
        paint = ELEMENTS[element[2]]
        inner = {"7": emblem(s.SEVEN, paint, theme.metal), "bar": bars(1, rgb(paint[2][1]), theme.metal), "bell": motif("bell", paint)}[element[1]]
        return (flames(size=1) if element[2] == "fire" else frost()) + inner.inset(0.06)
    if "token" in rest:
        return token(colour or theme.colour, theme.metal)
    if sign := re.fullmatch(r"\s*(stop|go|end)\s*", rest):
        return multiplier(sign[1].upper(), GREEN if sign[1] == "go" else RED, theme.metal)
    if re.search(r"bar(?!rel)", rest):
        count = min(3, number or copies)
        colour = colour or (ORANGE if thing == "sun" else RANKED[(3 - count + theme.style // 3 % 3) % 8])
        stack = bar_stack(count, colour, theme.metal, theme.style)
        return motif(thing).at(0.15, 0, 0.7, 0.7) + stack.at(0, 0.25, 1, 1) if thing and count == 1 else _marked(stack, thing)
    if re.search(r"(?<![a-z\d])7(?!\d)", rest) and not number:
        return _marked(_several(seven(colour or (RED, AZURE, GREEN)[copies - 1], theme.metal, theme.style), copies), thing)
    if thing:
        return _thing(thing, rest, number, copies, tone, theme)
    if number:
        picture = motif(theme.cast[(number - 1) % len(theme.cast)])
        colour = colour or RANKED[(number - 1 + (number - 1) // 8) % 8]
        if theme.tile != "none" or tone or number > len(theme.cast):
            picture = tile(theme.tile, colour, theme.metal) + picture.inset(0.04 if theme.tile == "glow" else 0.1)
        return _several(picture, copies)
    if "7" in rest:
        return seven(colour or RED, theme.metal, theme.style)
    return motif("orange") if tone == "orange" else None


def _thing(thing, rest, number, copies, tone, theme):
    colour = COLOURS.get(tone)
    if thing == "ingot":
        return ingot(min(3, number or 3), tone if tone in METALS else "gold")
    if thing == "gem" and number:
        return motif(("ruby", "amethyst", "saphire", "emerald", "topaz", "gem")[(number - 1) % 6], colour)
    if thing == "dice" and 1 <= number <= 6:
        return die(number, colour or RED)
    if thing == "chest":
        chest = motif(thing, colour or (RANKED[(number - 1) % 8] if number else None))
        return halo(YELLOW, 1.6, power=0.9) + chest + glint().at(0.45, 0, 0.4) if "open" in rest else chest
    picture = motif(thing, tone if tone in METALS and thing in ("cup", "bell", "coin", "key", "crown") else colour)
    if "amulet" in rest:
        return tile("round", ORANGE if thing == "sun" else ROYAL, theme.metal) + picture.inset(0.16)
    return _several(picture, min(3, number or copies))


def _several(picture, count):
    if count == 1:
        return picture
    size = 0.8 if count == 2 else 0.7
    places = [(1.08 - size) * i / (count - 1) - 0.04 for i in range(count)]
    return sum((picture.at(x, (1 - size) * i / (count - 1), size, size) for i, x in enumerate(places)), nothing())


def _wild(name, rest, factor, colour, thing, theme):
    own = colour
    colour = colour or FACTORS.get(factor, ROYAL if factor else (MAGENTA, RED, VIOLET)[theme.style // 4 % 3])
    under = (f"x{factor}" if factor else "RESPIN" if "respin" in name or "repeat" in name else "7" if "7" in rest else "BAR" if "bar" in rest
             else " " if "base" in rest else "")
    if way := re.search(r"\b(up|down)\b", rest):
        return plaque("WILD", GREEN if way[1] == "up" else ORANGE, emblem(s.ARROW, YELLOW, theme.metal, -90 if way[1] == "up" else 90, 0.14), theme.metal, theme.style)
    if thing or (theme.mascot and (factor or not under)):
        picture = motif(thing, own) if thing else motif(theme.mascot)
        if not factor:
            return plaque("WILD", colour, picture, theme.metal, theme.style)
        return plaque("WILD", colour, picture.at(-0.2, 0.1, 0.9), theme.metal, theme.style) + times(factor, colour).at(-0.02, -0.54, 1.08, 1.08)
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
    k = square(c, -0.08, 102)
    high, gap = (27, 3.5) if count < 3 else (19, 2.5)
    for i in range(count):
        y = 50 + (i - (count - 1) / 2) * (high + gap)
        k.body(s.polygon((9, y - high / 2), (97, y - high / 2), (91, y + high / 2), (3, y + high / 2), r=3), rich(colour), 3, 0.25, metal, 1.8, 1, 1.5)
        k.body(s.text("BAR", high, 50, y, "Roboto Black", True, 2, 0.2), ((0, WHITE), (1, CREAM)), 1, 0, outline=1.3)


@look
def tile(c, kind, colour, metal):
    if kind == "glow":
        return halo(lighter(colour, 0.2), 1.6, power=0.9)(c)
    shape = {"square": s.box(-2, 6, 104, 88, 13), "shield": s.moved(s.SHIELD, scale=0.93)}.get(kind, s.oval(50, 50, 44))
    square(c, wide=114).body(shape, ((0, darker(colour, 0.35)), (0.55, colour), (1, darker(colour, 0.45))), 6, 0.2, metal, 3, 1.2, 0, shine=0.3)


@look
def ribbon(c, words, colour, metal="gold"):
    edge = c.h * 0.12
    c.body(s.polygon((edge, c.h / 2), (edge + c.h * 0.25, edge), (c.w - edge - c.h * 0.25, edge), (c.w - edge, c.h / 2),
                     (c.w - edge - c.h * 0.25, c.h - edge), (edge + c.h * 0.25, c.h - edge), r=edge), rich(darker(colour, 0.25)), c.h * 0.1, 0.12, metal, c.h * 0.07, c.h * 0.04, shine=0.35)
    c.body(s.text(words, c.h * 0.72, c.w / 2, c.h / 2, "Roboto Black", width=c.w - c.h * 0.9), BRIGHT, c.h * 0.04, 0, outline=c.h * 0.05)


@look
def plaque(c, words, colour, picture, metal="gold", style=0):
    """A picture on a burst of light with a word under it: whatever starts something."""
    k = square(c, wide=117)
    shape = (s.star(14, 0.84, 46, 2, y=49), s.oval(50, 49, 44), s.box(0, 6, 100, 84, 30, 8), s.regular(6, 50, 30, 6))[style % 4]
    k.body(shape, rich(darker(colour, 0.15)), 7, 0, metal, 2.6, 1.2, shine=0.35)
    (halo(lighter(colour, 0.6), 0.9, power=1.2) + rays(WHITE, 12, 1))(k.part(8, 0, 84, 84))
    picture(k.part(17, -2, 66, 66))
    ribbon(words, colour, metal)(k.part(-8, 52, 116, 33))


@look
def token(c, colour, metal="gold"):
    """A coin with a dark band, for the game to write an amount on."""
    coin(metal, s.star())(c)
    square(c, wide=116).body(s.box(-4, 33, 108, 34, 12), rich(darker(colour, 0.55)), 3, 0.1, metal, 2.2, 1.2, shine=0.3)


@look
def die(c, pips, colour):
    k = square(c)
    k.body(s.box(9, 9, 82, 82, 17), rich(colour), 8, 0.2, outline=2, shadow=2.5)
    pairs = ((-22, -22), (22, -22), (22, 0))[: pips // 2]
    for x, y in [(0, 0)] * (pips % 2) + [(x * side, y * side) for x, y in pairs for side in (1, -1)]:
        k.body(s.oval(50 + x, 50 + y, 8), WHITE, 2, 0, outline=0.8, shade=0.3)


@look
def multiplier(c, words, colour, metal="gold"):
    k = square(c)
    k.body(s.regular(8, 47, 22.5, 6), rich(colour), 9, 0.22, metal, 3.5, 1.4, 2, shine=0.5)
    k.body(s.text(words, 58, face="Roboto Black", spacing=-1, width=76), BRIGHT, 3, 0, outline=2.6, shadow=2)


@look
def wild_sign(c, colour, under, metal, style):
    """With something `under` it the word moves up; a blank leaves that room to a label."""
    k = square(c, wide=122)
    shape = (s.star(16, 0.84, 48, 2), s.moved(s.SHIELD, scale=0.92), s.polygon((50, 4), (106, 50), (50, 96), (-6, 50), r=8), s.oval(50, 50, 54, 43))[style % 4]
    k.body(shape, rich(colour), 9, 0.2, metal, 3, 1.4, shine=0.5)
    k.body(s.text("WILD", 36 if under else 48, 50, 29 if under else 48, "Roboto Black", True, 0, 0.1 * (style % 2), 106), BRIGHT, 3, 0, darker(colour, 0.4), 2.4, 1.8, 2)
    if under.strip():
        k.body(s.text(under, 54, 50, 67, "Roboto Black", True, -1, 0, 84), ((0, WHITE), (1, YELLOW)), 3, 0, darker(colour, 0.4), 2.4, 1.8, 2)


def lettering(words, colour, size=0.74):
    """Shining words in a coloured rim, a line for each "\\n"."""
    lines = words.split("\n")
    rows = [word(line, BRIGHT, colour, 0.07, 0.045, size, "Roboto Black", 0, 0.01).at(0, i / len(lines), 1, 1 / len(lines)) for i, line in enumerate(lines)]
    return sum(rows[1:], rows[0])
