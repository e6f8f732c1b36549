"""The colours of the house: night blue, gold, and clear bright tones for everything that can be won."""


def rgb(colour):
    """A colour from "#rrggbb", as three numbers from 0 to 1; such numbers stay as they are."""
    if not isinstance(colour, str):
        return colour
    return tuple(int(colour[i : i + 2], 16) / 255 for i in (1, 3, 5))


def mix(a, b, share):
    """`share` of b in a."""
    return tuple(x + (y - x) * share for x, y in zip(rgb(a), rgb(b)))


def lighter(colour, share):
    return mix(colour, (1, 1, 1), share)


def darker(colour, share):
    return mix(colour, (0.01, 0.01, 0.06), share)


WHITE = rgb("#ffffff")
INK = rgb("#070a26")  # outlines and shadows: never a pure black
NIGHT = rgb("#0d1446")
MIDNIGHT = rgb("#060926")
ROYAL = rgb("#2742c8")
AZURE = rgb("#1e8bff")
CYAN = rgb("#00d8ff")
VIOLET = rgb("#7a3cf0")
MAGENTA = rgb("#e030c8")
PINK = rgb("#ff6fb5")
RED = rgb("#e4203a")
ORANGE = rgb("#ff8418")
GOLD = rgb("#ffbe28")
YELLOW = rgb("#ffe14a")
GREEN = rgb("#1fb83e")
LIME = rgb("#8fe02a")
TEAL = rgb("#12b5a5")
BROWN = rgb("#8c4a1c")
SILVER = rgb("#c4cee6")
BRONZE = rgb("#d0813e")
CREAM = rgb("#ffefc4")
GREY = rgb("#7c86a4")

BRIGHT = ((0, WHITE), (0.45, CREAM), (0.55, GOLD), (1, "#ffe9a0"))  # the ramp of shining letters

# Metals are ramps from the top edge to the bottom edge, with a dark horizon in the middle.
METALS = {
    "gold": ((0, "#fffbe0"), (0.22, "#ffdf6e"), (0.46, "#f6b324"), (0.54, "#d98a0c"), (0.78, "#ffcf4a"), (1, "#9a5608")),
    "silver": ((0, "#ffffff"), (0.22, "#dfe7f7"), (0.46, "#aab8d6"), (0.54, "#7f8db0"), (0.78, "#d3ddf2"), (1, "#525f86")),
    "bronze": ((0, "#ffe9cf"), (0.22, "#f0ae6c"), (0.46, "#c97730"), (0.54, "#9d5418"), (0.78, "#e39a54"), (1, "#5e2c0a")),
    "steel": ((0, "#b9c6ee"), (0.22, "#7486c4"), (0.46, "#465697"), (0.54, "#303d78"), (0.78, "#5c6db0"), (1, "#161d47")),
    "rose": ((0, "#fff0f4"), (0.22, "#ffb7c9"), (0.46, "#ee7d9c"), (0.54, "#cf5578"), (0.78, "#ffa6bd"), (1, "#7c1f3e")),
}


def ramp(look):
    """What fills a body from its top to its bottom: a metal's name, a ramp of one's own, or one colour, which
    then gets a light top, its clear tone in the middle and a deep foot."""
    if isinstance(look, str) and look in METALS:
        return tuple((at, rgb(tone)) for at, tone in METALS[look])
    if isinstance(look, str):
        look = rgb(look)
    if isinstance(look[0], (int, float)):
        return ((0, lighter(look, 0.42)), (0.38, look), (1, darker(look, 0.5)))
    return tuple((at, rgb(tone)) for at, tone in look)


def rich(look):
    """For symbols, whose gloss would wash a colour out: a ramp that keeps it. Metals and ramps stay as they are."""
    if look in METALS.keys() if isinstance(look, str) else not isinstance(look[0], (int, float)):
        return look
    return (0, lighter(look, 0.1)), (0.5, rgb(look)), (1, darker(look, 0.38))
