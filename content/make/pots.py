"""Pot boxes and the coin meter, at the sizes that the designs in titles/ take for granted."""

from make import shapes as s
from make.kinds import INFO, ON_REELS, POT_PLATE, SYMBOL, Kind, bouncing, display, image, plate, pot_name, twinkling, words
from make.look import look, nothing
from make.looks import spinning_coin
from make.palette import *  # noqa: F403
from make.symbols import lettering

coloured_pots = {"minor": rgb("#be78ff"), "major": rgb("#3cb020"), "grand": rgb("#e3311f")}  # where the code colours the amounts so


def three_pots(t, plate, title, font, pots="grand major mini", largest="grand", called={}):
    """For a `PotBox` whose titles stand on their plates; "%s" is the pot's name, `called` has other words for some."""
    for pot in pots.split():
        size = (250, 52) if pot == largest else (224, 42)
        # The word's frame reaches down into the plate, over the amount.
        raised = pot_name(88, 40, called.get(pot, pot.upper()), foot=0.77)._replace(phone=0.46)
        t.pictures({plate % pot: POT_PLATE.sized(*size, (size[0] * 0.44, size[1] * 0.47)), title % pot: raised})
    t.fonts({font: 38})


@look
def amount_plate(c, colour):
    """Nearly black, for an amount in a deep colour."""
    edge = 3.6 * c.unit
    c.body(s.box(edge, edge, c.w - 2 * edge, c.h - 2 * edge, c.h * 0.25), darker(colour, 0.92), 1, 0, "gold", 2.5 * c.unit, c.unit, 0, shine=0, shade=0)


def one_pot(t, plate, title, font, word="JACKPOT", size=(300, 56)):
    """For a `PotBox` of a single pot."""
    t.pictures({plate: POT_PLATE.sized(*size, (size[0] * 0.45, size[1] * 0.47)), title: pot_name(190, 40, word)})
    t.fonts({font: 42})


def digital_pots(t, base="basejackpots"):
    """The panel of a `DigitalPotBox` with three pots."""
    window = display(1, 1)
    t.pictures({base: plate(900, 88).sized(900, 88, (372, 39)) + Kind(900, 88, lambda f: sum(
        (window.draw(f).at(0.028 + 0.32 * pot, 0.07, 0.304, 0.86) for pot in range(3)), nothing()))})


def logo_celebration(t, logos, plate_name, font, height=0.8):
    """For a `LogoCelebration`: {picture: look or words} of what rises, and the plate with its amount, which hides what is
    below `height`."""
    t.pictures({name: (380, 360, t.look(what).at(0, 0, 1, height), 0.417) for name, what in logos.items()})
    t.pictures({plate_name: POT_PLATE.sized(620, 140, 0.44)})
    t.fonts({font: 100})


def centred_word(word):
    """For a `PotBox` whose titles lie by their middles on the plates' upper edges."""
    return pot_name(88, 35, word, foot=0.85)._replace(phone=0.46)


def centred_pots(t, plate, title, kind=POT_PLATE):
    """Three plates with such titles."""
    for pot, height in (("grand", 48), ("major", 42), ("mini", 42)):
        t.pictures({plate % pot: kind.sized(226, height, (100, height * 0.47)), title % pot: centred_word(pot.upper())})


def pot_sign(symbol, word):
    """For a tip: a symbol over the name of the pot that it wins."""
    return plate(112, 140) + Kind(112, 140, lambda f: f.look(symbol).at(0.08, 0.08, 0.84, 0.58) + words(word).draw(f).at(0.08, 0.66, 0.84, 0.24))


def whole_turn(frames=9):
    """A coin as a symbol, which shows its face in the first and the last frame."""
    return Kind(*SYMBOL, lambda f: spinning_coin(f.number() % 100, 2 * (frames - 1)).inset(0.04), ON_REELS)


def coin_meter(t, pot, bounce, idle, size, tube_width=110):
    """For a `CoinMeterReelsNode`: the pot's two rows of frames by what stands before their numbers, meter, stacks and sounds."""
    vessel = Kind(*size, lambda f: f.look(pot), ON_REELS)
    metal, on_phone = t.theme.metal, (tube_width * 0.4, 189)
    t.pictures({bounce + "{01..21}.png": bouncing(vessel), idle + "{01..21}.png": twinkling(bouncing(vessel)),
                "a_coins_{01..07}": twinkling(Kind(46, 116, lambda f: coin_stack(), 0.46)), "info": INFO,
                "barbasel": (8, 20, pipe(metal), ON_REELS), "barfilll": (8, 20, pipe(None), ON_REELS, True),
                "barbasec": (tube_width, 450, tube(metal), on_phone), "barfillc": (tube_width, 450, tube(None), on_phone),
                "bartitleframe": plate(104, 74), "filltowin": (84, 50, lettering("FILL\nTO WIN", INK), 0.44), "barpot": image(pot, size=46)})
    t.sounds({"coinfly": "swish", "potbounce": "coins", "featuremusic": "jackpot", "featureoon": "on", "featureoff": "off", "progressbar": "rise",
              "coin_columns": "stack", "jackpotbanner_in_out": "swish"})


@look
def pipe(c, metal):
    """Without a metal, what flows in it."""
    if metal:
        c.fill(s.box(0, 0, c.w, c.h), metal)
    c.fill(s.box(0, c.h * 0.2, c.w, c.h * 0.6), darker(GREEN, 0.8) if metal else GREEN)


@look
def tube(c, metal):
    """It stands at the right of its frame, and a `pipe` joins its foot."""
    bore = c.h * 20 / 450
    pipe(metal)(c.part(0, c.h - bore, c.w * 0.5, bore))
    rim = c.w * 0.04
    if metal:
        c.body(s.box(c.w * 0.41, rim, c.w * 0.47, c.h - 2 * rim, c.w * 0.16), darker(GREEN, 0.8), 1, 0, metal, rim, 0.4, 0, shine=0, shade=0)
    else:
        c.fill(s.box(c.w * 0.43, rim * 1.4, c.w * 0.43, c.h - 2.8 * rim, c.w * 0.14), ((0, YELLOW), (0.5, LIME), (1, GREEN)))
        c.fill(s.box(c.w * 0.5, c.h * 0.04, c.w * 0.07, c.h * 0.92, c.w * 0.03), WHITE, 0.4)


@look
def coin_stack(c, count=12):
    thick = c.h * 0.82 / count
    for i in range(count):
        x, y = c.w * (0.5 + 0.04 * (i * 5 % 3 - 1)), c.h * 0.92 - i * thick
        c.body(s.oval(x, y, c.w * 0.42, c.h * 0.07), "#b36a08", 1, 0, outline=c.w * 0.015)
        c.body(s.oval(x, y - thick * 0.55, c.w * 0.42, c.h * 0.07), ((0, "#fff0a0"), (1, "#ffb81c")), 1, 0)
