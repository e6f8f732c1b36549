"""Bitmap fonts: letters drawn with a body, or put together from the strokes of a digital display."""

import numpy as np

from make import shapes as s
from make.canvas import Canvas
from make.palette import WHITE
from make.pictures import GAP, best_packed, trimmed, write_small_png

# Letters that stand too far apart when each keeps its own room, in hundredths of the size.
PAIRS = {"AV": -5, "VA": -5, "AT": -6, "TA": -6, "AY": -6, "YA": -6, "LT": -7, "LV": -7, "LY": -7, "PA": -5, "FA": -4,
         "To": -5, "Te": -5, "Ta": -5, "Tr": -4, "Ya": -5, "Yo": -5, "Vo": -3, "Va": -3, "Wa": -2, "11": -4, "7,": -6, "74": -3}

# The fourteen strokes of a digital letter, in a box of 10 wide and 18 high.
STROKES = {
    "a": ((1, 0), (9, 0)), "b": ((10, 1), (10, 8)), "c": ((10, 10), (10, 17)), "d": ((1, 18), (9, 18)), "e": ((0, 10), (0, 17)),
    "f": ((0, 1), (0, 8)), "g": ((1, 9), (4.4, 9)), "h": ((5.6, 9), (9, 9)), "i": ((1.6, 1.9), (4, 7.4)), "j": ((5, 1.6), (5, 7.6)),
    "k": ((8.4, 1.9), (6, 7.4)), "l": ((4, 10.6), (1.6, 16.1)), "m": ((5, 10.4), (5, 16.4)), "n": ((6, 10.6), (8.4, 16.1)),
    # Not on a real display, but a number sign, a multiplier's cross and a V that reads as one need them.
    "o": ((3, 2), (3, 16)), "p": ((7, 2), (7, 16)), "q": ((0, 6), (10, 6)), "r": ((0, 12), (10, 12)),
    "s": ((0, 1), (10, 17)), "t": ((10, 1), (0, 17)), "u": ((0, 1), (4.7, 17)), "v": ((10, 1), (5.3, 17)),
}
DIGITAL = {
    "0": "abcdef", "1": "bc", "2": "abghed", "3": "abhcdg", "4": "fghbc", "5": "afghcd", "6": "afghcde", "7": "abc", "8": "abcdefgh",
    "9": "abcdfgh", "A": "abcefgh", "B": "cdefgh", "C": "adef", "D": "bcdegh", "E": "adefgh", "F": "aefgh", "G": "acdefh",
    "H": "bcefgh", "I": "adjm", "J": "bcde", "K": "efgkn", "L": "def", "M": "bcefik", "N": "bcefin", "O": "abcdef", "P": "abefgh",
    "Q": "abcdefn", "R": "abefghn", "S": "afghcd", "T": "ajm", "U": "bcdef", "V": "uv", "W": "bcefln", "X": "st", "Y": "fghbm",
    "Z": "akld", "-": "gh", "+": "ghjm", "/": "kl", "\\": "in", "*": "ghijklmn", "=": "dgh", "_": "d", "(": "kn", ")": "il", "'": "j",
    "$": "afghcdjm", "#": "opqr", "%": "kl", "&": "aijgldn", "?": "abhm", '"': "fj", "<": "kn", ">": "il", "@": "abdefhj",
}


def make_font(folder, name, options):
    page, options = options["page"], {key: value for key, value in options.items() if key != "page"}
    glyphs = digital(**options) if options.get("digital") else lettered(**options)
    return write_font(folder, name, page, glyphs, **{k: options[k] for k in ("size", "face") if k in options})


def digital(size, digital=True, width=0.42):
    """Each character in a cell of the same width, so that numbers keep their places."""
    advance, unit = round(size * width), size / 24
    wide = advance - 0.11 * size - 2.6 * unit
    for character in [*DIGITAL, *",.:;! ", *(c.lower() for c in DIGITAL if c.isalpha())]:
        canvas = Canvas(advance + 8, size, 1)
        left, top = 4 + 0.055 * size + 1.3 * unit, 0.15 * size
        x_unit, y_unit = wide / 10, 0.7 * size / 18
        lean = 0.07

        def place(x, y):
            return left + x * x_unit + (18 - y) * y_unit * lean, top + y * y_unit

        for stroke in DIGITAL.get(character.upper(), ""):
            (x0, y0), (x1, y1) = (place(*end) for end in STROKES[stroke])
            # The ends leave a hair of dark between two strokes.
            dx, dy = x1 - x0, y1 - y0
            cut = 0.8 * unit / max(1, (dx * dx + dy * dy) ** 0.5)
            line = s.stroke((x0 + dx * cut, y0 + dy * cut), (x1 - dx * cut, y1 - dy * cut))
            canvas.line(line, WHITE, (2.9 if character.isdigit() else 1.5 if stroke in "opqr" else 2.3) * unit)
        for x, y, tail in {",": ((5, 18, 1),), ".": ((5, 18, 0),), ":": ((5, 5, 0), (5, 13, 0)), ";": ((5, 5, 0), (5, 13, 1)),
                           "!": ((5, 18, 0),), "%": ((2, 4, 0), (8, 14, 0))}.get(character, ()):
            x, y = place(x, y)
            canvas.fill(s.oval(x, y, 1.5 * unit), WHITE)
            if tail:
                canvas.line(s.stroke((x, y), (x - 1.4 * unit, y + 3 * unit)), WHITE, 1.8 * unit)
        if character == "!":
            canvas.line(s.stroke(place(5, 0.5), place(5, 13.5)), WHITE, 2.3 * unit)
        yield character, canvas.bytes(), (-4, 0), advance


def lettered(size, chars, face="Roboto Condensed", look="gold", rim=None, rim_width=0.0, outline=0.045, depth=0.05, gloss=0.3,
             shadow=0.04, glow=None, spacing=0.0, blank=1.0, plain=False):
    """Letters as in the rest of the art; `size` is the line's height in pixels, the widths are shares of it.
    `blank`: the share of its usual width that a blank takes. `plain`: white and flat, to be coloured by the label."""
    em = size * 0.84
    pad = round(size * (rim_width + outline + shadow * 2.2)) + 2
    for character in dict.fromkeys(chars):
        room = s.advance(character, em, face) * (blank if character == " " else 1)
        canvas = Canvas(round(room) + 2 * pad, size + 2 * pad, 1)
        # All letters share one light from the top of the capitals to the baseline.
        base = pad + size * 0.78
        canvas.span = (base - em * 0.72, base)
        path = s.glyph(character, em, pad, base, face)
        if plain:
            if shadow:
                canvas.shadow(path, size * shadow)
            canvas.fill(path, WHITE)
        elif character != " ":
            canvas.body(path, look, size * depth, gloss, rim, size * rim_width, size * outline, size * shadow, glow)
        yield character, canvas.bytes(), (-pad, -pad), round(room + size * (spacing + rim_width * 1.2))


def write_font(folder, name, page_name, glyphs, size, face="Digital"):
    letters = []
    for character, pixels, start, advance in glyphs:
        cut, left, top = trimmed(pixels, 0)
        if not cut.any():
            cut = cut[:0, :0]
        letters.append((character, cut, start[0] + left, start[1] + top, advance))
    places, width, height = best_packed([(cut.shape[1] + GAP, cut.shape[0] + GAP) for _, cut, *_ in letters])
    page = np.zeros((height + GAP, width + GAP, 4), np.uint8)
    rows = [f'info face="{face}" size={size} bold=1 italic=0',
            f"common lineHeight={size} base={round(size * 0.78)} scaleW={page.shape[1]} scaleH={page.shape[0]} pages=1",
            f'page id=0 file="{page_name}.png"', f"chars count={len(letters)}"]
    for (character, cut, left, top, advance), (x, y) in zip(letters, places):
        high, wide = cut.shape[:2]
        x, y = x + GAP, y + GAP
        page[y : y + high, x : x + wide] = cut
        rows.append(f"char id={ord(character)} x={x} y={y} width={wide} height={high} xoffset={left} yoffset={top} "
                    f"xadvance={advance} page=0")
    known = {letter[0] for letter in letters}
    pairs = [] if face == "Digital" else [pair for pair in PAIRS if set(pair) <= known]
    rows.append(f"kernings count={len(pairs)}")
    rows += [f"kerning first={ord(a)} second={ord(b)} amount={round(PAIRS[a + b] * size / 100)}" for a, b in pairs]
    (folder / name).write_text("\n".join(rows) + "\n")
    write_small_png(folder / f"{page_name}.png", page)
    return [name, f"{page_name}.png"]
