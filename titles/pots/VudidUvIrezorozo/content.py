from make.kinds import ON_REELS
from make.kit import *
from make.look import look

GRANITE = ((0, "#b8c0cc"), (0.5, "#737c8c"), (1, "#3c4250"))


@look
def rock(c, top):
    points = ((0.02, 0.98), (0.07, 0.5), (0.24, top + 0.12), (0.42, top), (0.62, top + 0.04), (0.8, top + 0.2), (0.94, 0.6), (0.98, 0.98))
    c.body(s.polygon(*((x * c.w, y * c.h) for x, y in points), r=c.h * 0.08), GRANITE, c.h * 0.14, 0.1, outline=c.h * 0.025)


@look
def sword(c, light=None):
    """Point down. With a light, only its shine."""
    w, h = c.w, c.h
    blade = s.polygon((w * 0.37, h * 0.17), (w * 0.63, h * 0.17), (w * 0.62, h * 0.92), (w / 2, h * 0.99), (w * 0.38, h * 0.92))
    if light:
        return c.fill(blade, light, 0.9, w * 0.09)
    c.body(blade, "silver", w * 0.12, 0.3, outline=w * 0.02)
    c.body(s.box(w * 0.42, h * 0.04, w * 0.16, h * 0.11, w * 0.04), ROYAL, w * 0.05, 0.2, outline=w * 0.02)
    c.body(s.box(w * 0.04, h * 0.14, w * 0.92, h * 0.04, w * 0.08), "gold", w * 0.05, 0.3, outline=w * 0.02)
    c.body(s.oval(w / 2, h * 0.036, w * 0.11), RED, w * 0.05, 0.5, "gold", w * 0.03, w * 0.015)


t = Title("pe", "knights", cast="king dragon")
t.symbols({"wild": 2, "key": (tile("glow", AZURE, "steel") + motif("sword").inset(0.05), 0.15), "pic1": (4, 4, 6), "bar3": (6, 4, 10), "bar2": (4, 10, 2), "bar": (10, 4, 10)})
t.machine({"wild": 400, "pic1": 104, "bar3": 12, "bar2": 10, "bar": 5}, back=0.81)
# In the end the next sword is sure to win the base, at whatever bet the player then makes: so the base is small and the sword rare.
t.keys(MinimumBet=50, PotContribution=0.12, BasePrize=1, InitialChance=20, ChanceStep=2, SymbolToAccumulate="KEY")
t.pictures({"featstone": (210, 72, rock(0.04), ON_REELS), "featstonemask": (210, 72, rock(0.3), ON_REELS),
            "featglow": glow(330, 170).coloured(CYAN), "featrockinnerglowscreen": (210, 72, halo(CYAN, 0.8), ON_REELS),
            "featsword": (100, 440, sword(), (42, 182)), "featswordglowscreen": (130, 456, sword(AZURE), (54, 189)),
            "featswordinnerglowscreen": (100, 440, sword(WHITE).faded(0.5), (42, 182)), "a_nrg_{01..10}": lightning(120, 150),
            "ofeaturetitle": words("SWORD IN THE STONE", 370, 42), "pjackpot": words("JACKPOT!", 540, 140).changed(lambda word: word.at(0, 0, 1, 0.63))})
t.celebration(sound="total_bonus_win", raised=26)
t.sounds({"bonus_jackpot": "jackpot", "sword_symbol_particles": "sparkle", "sword_comes_out": "rise"})
t.texts(HOTTIP_PE_FEATURE="|" + say.in_view / say.may_award(say.the_jackpot), HOTTIP_PE_FEATURE_BET=say.minimum_bet,
        PAYTABLE_PE_FEATURE="?|" + say.in_view / say.may_award(say.the_jackpot))
