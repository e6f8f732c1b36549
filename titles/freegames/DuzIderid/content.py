from make.kit import *

t = Title("ra", "arabia", cast="genie lamp sword chest")
t.symbols({"wild": (1, 0, 1), "WILDLONG=wildx3recall": ("wild genie", (0, runs(1), 0)), "pic1": ("lamp", 2), "pic2": ("chest", 3), "pic3": ("sword", 4), "bar3": 4, "bar2": 5, "bar1": 6,
           "bonus": (1, 0, 1), "blank": 0})
t.machine({"W*": 400, "pic1": 120, "pic2": 60, "pic3": 35, "bar3": 22, "bar2": 14, "bar1": 8, "BONUS": bonus("bonus", {2: 6})}, back=0.67, bet=2)
t.free_games({}, {"SCATTER": free_spins("bonus", {2: 6})}, strips={1: "WILDLONG " * 6})
t.background("backgroundbonus")
t.celebration("prize", title="prizetitle", won=None, coins=None)
t.pictures({"wildx3": tall("genie").sized(190, 430), "a_transitionfx_{01..25}": sparkle(130, 220).coloured(YELLOW), "b_dok_%s": button(),
            "otitle": words("FREE GAMES", 240)})
t.sounds({"feature": "transition"})
AWARD = say.award("2 |", say.free_games(6))
t.texts(HOTTIP_RA_F0_LINE1=AWARD.line(1), HOTTIP_RA_F0_LINE2=AWARD.line(2), HOTTIP_RA_F1_LINE1=say.on_reel(2, say.a_wild), HOTTIP_RA_F1_LINE2=say.stays,
        PAYTABLE_DUZIDERID_FEATURE_0=say.award(say.bonus_symbols(2), say.free_games(6)).lines(2), PAYTABLE_DUZIDERID_FEATURE_1=say.in_free_games(say.stays).lines(2),
        DUZIDERID_CELEBRATION_SUBTITLE0=say.you_won, DUZIDERID_CELEBRATION_SUBTITLE1=say.coins_won)
