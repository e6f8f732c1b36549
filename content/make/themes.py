"""What makes a title look and sound like itself. A theme is shared by several titles; each gets its own shade, order of
pictures, and cut of sevens, bars, wilds and borders."""

import colorsys
import random
import zlib
from typing import NamedTuple

from make import catalogue
from make import shapes as s
from make.palette import *  # noqa: F403
from make.reels import PATTERNS, another_material, ground_of, kind_of_reels, strips
from make.sceneries import TIMELESS, SCENERIES, TIMES, kind_of_scenery, scenery

TILES = ("none", "round", "square", "glow", "shield")  # what stands behind the pictures on the reels
BORDERS = ("metal", "colour", "lamps", "stripes", "neon", "gems")


class Theme(NamedTuple):
    colour: tuple
    light: tuple
    metal: str
    scenery: str  # its name and the time of day
    pattern: object  # a shape
    voice: str  # the instrument of its tunes
    cast: tuple  # the motifs of "pic1", "pic2" ..., the most precious first
    tile: str = "none"
    border: str = "metal"
    style: int = 0  # chooses among the cuts of sevens, bars, wilds and the like
    mascot: str = None  # the motif on its wilds; "" for none, None for the title to choose
    accent: tuple = None  # of plates, covers and buttons, where it is not the `colour`
    reels: str = ""  # their material, colour and pattern

    def painted(self, within=None):
        """The scenery, all over a picture or `within` a path."""
        name, time = self.scenery.split()
        return scenery(SCENERIES[name], self.colour, self.light, self.pattern, self.style, within, TIMES[time])

    def background(self):
        """A whole screen with the reels."""
        return self.painted() + strips(self.reels, self.colour, self.light, self.pattern)

    def ground(self):
        """Material and colour of the reels."""
        return ground_of(self.reels, self.colour)

    def second(self, **changes):
        """For free games and the like: other colours and reels, unless `changes` say otherwise."""
        other = {"colour": darker(self.colour[1:] + self.colour[:1], 0.1), "light": lighter(self.light, 0.2)} | changes
        other["scenery"] = _filled(changes.get("scenery", ""), self.scenery, kind_of_scenery)
        other["reels"] = _filled(changes.get("reels", ""), another_material(self.reels), kind_of_reels)
        return self._replace(**other)


def _filled(words, usual, kind_of):
    """Where the words say nothing of a kind, the usual ones do."""
    return " ".join(({kind_of(word): word for word in usual.split()} | {kind_of(word): word for word in words.split()}).values())


def _theme(colour, light, metal, sceneries, pattern, voice, cast):
    return Theme(rgb(colour), rgb(light), metal, sceneries, pattern, voice, tuple(cast.split()))


# A title gets one of its theme's sceneries.
THEMES = {
    "classic": _theme("#b0142c", GOLD, "gold", "rays lights curtain marquee fireworks ballroom", s.star(), "bell", "bell star horseshoe melon grapes plum lemon cherry"),
    "fruit": _theme("#e0560c", YELLOW, "gold", "orchard lights rays tulips marquee balloons", s.LEAF, "pluck", "strawberry pineapple melon grapes orange plum lemon cherry"),
    "casino": _theme("#0c8048", GOLD, "gold", "wallpaper marquee ballroom curtain fireworks", s.SPADE, "organ", "cards dice chip bills cocktail spade heart club"),
    "city": _theme("#5a24c0", "#ffb050", "silver", "city harbour marquee village fireworks", s.star(), "brass", "vault bills ring cocktail ingot bag key chip"),
    "neon": _theme("#a018b0", CYAN, "silver", "neon city fireworks lights", s.BOLT, "organ", "bolt star cocktail note heart dice cherry bell"),
    "jewels": _theme("#1c48c0", CYAN, "silver", "lights facets cave ballroom rays", s.DIAMOND, "chime", "brilliant ring ruby emerald saphire amethyst topaz gem"),
    "royal": _theme("#6a1ca0", GOLD, "gold", "palace wallpaper ballroom curtain castle", s.CROWN, "brass", "king queen crown castle cup sword shield key"),
    "knights": _theme("#2c4c9c", "#ffd070", "steel", "castle bricks village mountains cave", s.SHIELD, "brass", "dragon king sword castle shield cup chest key"),
    "magic": _theme("#5424b4", "#ff9cf0", "silver", "castle forest lanterns cave lights aurora", s.star(), "chime", "wizard unicorn owl potion orb frog mushroom moon"),
    "spooky": _theme("#48207c", ORANGE, "bronze", "forest castle village cave", s.CRESCENT, "organ", "pumpkin ghost bat skull potion panther moon candy"),
    "egypt": _theme("#c06a14", "#ffe08a", "gold", "desert temple oasis", s.regular(3), "pluck", "pharaoh scarab eye ankh pyramid cat crocodile lotus"),
    "arabia": _theme("#7a1c88", "#ffc060", "gold", "palace desert oasis lanterns", s.CRESCENT, "pluck", "genie lamp sword chest ruby palm monkey moon"),
    "olympus": _theme("#2a70d0", "#fff0b0", "gold", "temple clouds harbour mountains volcano", s.BOLT, "brass", "king bolt eagle cup shield ship grapes coin"),
    "orient": _theme("#c01824", GOLD, "gold", "pagoda bamboo garden lanterns", s.regular(8), "pluck", "dragon tiger panda koi lantern fan lotus turtle"),
    "west": _theme("#b8481c", "#ffd070", "bronze", "canyon saloon desert bricks", s.star(), "pluck", "cowboy buffalo eagle boot cactus horseshoe bag barrel"),
    "mine": _theme("#7a4a24", GOLD, "gold", "bricks cave canyon facets saloon", s.DIAMOND, "pluck", "ingot dynamite pickaxe chest bag barrel ruby emerald"),
    "fiesta": _theme("#d8243c", YELLOW, "gold", "stripes saloon fair canyon fireworks", s.FLAME, "brass", "sombrero chilli guitar maracas trumpet cactus skull sun"),
    "circus": _theme("#2450d0", "#ffe8a0", "gold", "stripes fair marquee balloons", s.star(), "organ", "clown lion elephant monkey balloon drum ticket lollipop"),
    "show": _theme("#a01038", GOLD, "gold", "curtain marquee ballroom fireworks", s.NOTE, "brass", "mask guitar trumpet drum rose ticket note star"),
    "love": _theme("#d02c80", "#ffd0e0", "rose", "lights garden clouds lanterns tulips", s.HEART, "chime", "queen rose ring heart present butterfly cupcake key"),
    "candy": _theme("#e04ca8", "#b0f4ff", "rose", "wallpaper fair clouds stripes balloons", s.oval(), "bell", "cupcake donut lollipop candy strawberry cherry heart star"),
    "irish": _theme("#189038", YELLOW, "gold", "meadow wallpaper waterfall village balloons", s.CLOVER, "pluck", "leprechaun pot rainbow hat clover horseshoe mushroom coin"),
    "farm": _theme("#58a020", YELLOW, "bronze", "fields meadow orchard tulips village", s.star(6, 0.6), "pluck", "cow pig dog rabbit bee egg apple flower"),
    "pets": _theme("#1890a0", "#ffe8a0", "gold", "wallpaper balloons clouds garden tulips", s.HEART, "bell", "cat dog rabbit parrot mouse turtle fish bell"),
    "safari": _theme("#c87818", "#fff0a0", "bronze", "savanna waterfall oasis canyon", s.LEAF, "pluck", "lion elephant zebra buffalo crocodile monkey drum sun"),
    "jungle": _theme("#147c3c", LIME, "gold", "jungle waterfall bamboo volcano", s.LEAF, "pluck", "gorilla tiger panther parrot frog butterfly banana flower"),
    "woods": _theme("#1c6c68", "#ffe0a0", "bronze", "mountains forest waterfall aurora", s.LEAF, "chime", "wolf bear eagle fox owl rabbit mushroom leaf"),
    "ocean": _theme("#0c64c0", "#80fff0", "silver", "sea reef harbour", s.DROP, "chime", "dolphin octopus pearl turtle crab fish starfish anchor"),
    "pirates": _theme("#14607c", "#ffc070", "bronze", "beach harbour sea cave", s.star(4), "organ", "pirate ship chest parrot skull compass helm anchor"),
    "island": _theme("#d04468", "#ffd860", "gold", "beach volcano reef oasis", s.star(6, 0.6), "bell", "tiki volcano parrot palm pineapple cocktail flower crab"),
    "ice": _theme("#2c84d0", WHITE, "silver", "mountains aurora facets snow", s.star(6, 0.4), "chime", "viking wolf penguin snowflake crystal ship fish shield"),
    "winter": _theme("#24509c", "#fff0c0", "gold", "snow village aurora mountains", s.star(6, 0.4), "bell", "santa snowman tree present bell candy snowflake star"),
    "space": _theme("#4030c0", CYAN, "steel", "space moonscape neon aurora", s.star(), "organ", "rocket ufo planet sun moon star crystal orb"),
    "fire": _theme("#c82810", GOLD, "gold", "fire volcano rays fireworks cave", s.FLAME, "brass", "flame chilli volcano sun bell star ruby cherry"),
}


def _dealt_scenery(words, places, turn):
    """A theme's titles go round its places, and from round to round through the times of day. The words come first."""
    told = {kind_of_scenery(word): word for word in words.split()}
    place = told.get("scenery", places[turn % len(places)])
    time = "day" if place in TIMELESS else list(TIMES)[turn // len(places) % len(TIMES)]
    return f"{place} {told.get('time', time)}"


def theme_for(code, name, **changes):
    """A theme in this title's own way. `changes`: any of `Theme`'s fields; a cast is a text."""
    if name not in THEMES:
        raise ValueError(f"no theme is called {name}; there are {' '.join(THEMES)}")
    draw = random.Random(code)
    theme = THEMES[name]
    hand = catalogue.hands().get(code) or catalogue.Hand(0, zlib.crc32(code.encode()) % 12, "paper")
    hue, saturation, value = colorsys.rgb_to_hsv(*theme.colour)
    # Titles of a theme go round about its hue in steps that never meet. Dark yellow is mud.
    stray = ((hand.turn * 0.382 + 0.5) % 1 - 0.5) * 0.2
    shade = colorsys.hsv_to_rgb((hue + (min(stray, 0.01) if hue < 0.15 else stray)) % 1, saturation, value * draw.uniform(0.85, 1.05))
    first = draw.randrange(4)
    own = {"colour": shade, "cast": theme.cast[first:4] + theme.cast[:first] + theme.cast[4:], "tile": draw.choice(TILES),
           "border": draw.choice(BORDERS), "style": draw.randrange(60)} | changes
    if unknown := own.keys() - Theme._fields:
        raise ValueError(f"a theme has no {' '.join(unknown)}, but {' '.join(Theme._fields)}")
    if "cast" in changes:
        own["cast"] = tuple(changes["cast"].split()) + tuple(each for each in theme.cast if each not in changes["cast"].split())
    own["scenery"] = _dealt_scenery(changes.get("scenery", ""), theme.scenery.split(), hand.turn)
    own["reels"] = _filled(changes.get("reels", ""), f"{hand.material} {list(PATTERNS)[hand.number * 3 % len(PATTERNS)]}", kind_of_reels)
    theme = theme._replace(**own)
    for field, known in (("tile", TILES), ("border", BORDERS), ("metal", METALS)):
        if getattr(theme, field) not in known:
            raise ValueError(f"no {field} is called {getattr(theme, field)}; there are {' '.join(known)}")
    hue = colorsys.rgb_to_hsv(*rgb(theme.colour))[0]
    brown_when_dark = 0.04 < hue < 0.2
    accent = theme.accent or (draw.choice(("#c0142c", "#0c8090", "#7420b0")) if brown_when_dark else None)
    return theme._replace(colour=rgb(theme.colour), light=rgb(theme.light), accent=rgb(accent))
