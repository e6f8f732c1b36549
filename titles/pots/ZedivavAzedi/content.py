from make.kinds import ON_REELS
from make.kit import *
from make.look import look
from make.looks import heap


@look
def treasure(c, ajar):
    """From shut, at 0, to wide open, at 1. It stands in the upper part of its frame, whose foot lies behind the machine's front."""
    w, h, lift = c.w, c.h, ajar * c.h * 0.17
    if ajar:
        halo(YELLOW, 0.5 + ajar, power=1)(c.part(0, h * 0.05, w, h * 0.65))
        heap(0.5, seed=21)(c.part(w * 0.19, h * 0.25, w * 0.62, h * 0.27))
    c.body(s.box(w * 0.15, h * 0.2 - lift, w * 0.7, h * (0.22 - 0.07 * ajar), h * 0.1, h * 0.01), BROWN, h * 0.04, 0.2, "gold", h * 0.018, h * 0.008)
    c.body(s.box(w * 0.15, h * 0.44, w * 0.7, h * 0.3, h * 0.03), BROWN, h * 0.04, 0.1, "gold", h * 0.018, h * 0.008, h * 0.02)
    for x in (0.25, 0.7):
        c.body(s.box(w * x, h * 0.44, w * 0.05, h * 0.3), "gold", h * 0.01, 0, outline=h * 0.005)
    c.body(s.box(w * 0.44, h * 0.43, w * 0.12, h * 0.17, h * 0.03), "gold", h * 0.02, 0.3, outline=h * 0.007)
    c.fill(s.both(s.oval(w / 2, h * 0.5, h * 0.022), s.box(w * 0.492, h * 0.5, w * 0.016, h * 0.06)), INK)


def ajar(frame):
    return frame * 0.07 if frame < 7 else 0.42 + (frame - 6) * 0.58 / 7


t = Title("mc", "pirates", cast="pirate ship")
t.symbols({"wild": (2, 1, 1), "WKEY=key": ("gold key", (0, 0, 1)), "pic1": 2, "bar3": 2, "bar2": 3, "bar": 7})
t.machine({"wild": 70, "pic1": {2: 1, 3: 15}, "bar3": 8, "bar2": 4, "bar": 2}, back=0.81, lines=1)
# In the end the next key is sure to win the base, at whatever bet the player then makes: so the base is small and the key rare.
t.keys(MinimumBet=10, PotContribution=0.1, BasePrize=1, InitialChance=24, ChanceStep=2, SymbolToAccumulate="WKEY")
t.pictures({"a_chest_{01..14}": Kind(238, 176, lambda f: treasure(ajar(f.step)), ON_REELS), "chest": (700, 518, treasure(1), 0.44),
            "chestglow": glow(170, 130).coloured(YELLOW), "chestspark": (32, 32, glint(1, YELLOW)), "glow": glow(860, 330).coloured(ORANGE).changed(lambda light: light.faded(0.45)),
            "httitle": words("TREASURE CHEST", 330, 48), "info": INFO,
            "biggerj": banner("BIGGER TREASURE").coloured(GREEN), "smallerj": banner("SMALLER TREASURE").coloured(ROYAL)})
t.digits("mc_s_numbers.png", 120, 140)
t.sounds({"featureoon": "on", "featureoff": "off", "chestwin": "jackpot", "keyflyes": "swish"})
t.texts(PAYTABLE_ZEDIVAVAZEDI_FEATURE=say.wild / say.in_centre(say.may_award(say.the_jackpot)))
