from make.kit import *
from make.pots import amount_plate, coloured_pots

t = Title("zud", "orient", cast="dragon tiger panda koi")


def wild_part(part, factor=0):
    """The three overlap, so only the top one's upper end may tell the multiplier."""
    whole = panel(((0, "#ff5a3c"), (0.5, RED), (1, darker(RED, 0.55))), "gold", 6, 22, inner=False) + lettering("W\nI\nL\nD", darker(RED, 0.5), 0.9).at(0.1, 0.33, 0.8, 0.64)
    if factor:
        whole += t.look(f"x{factor}").at(0.05, 0.025, 0.9, 0.29)
    return Kind(*SYMBOL, lambda f: whole.at(0, -part * 138 / 155, 1, 431 / 155), ON_REELS)


HALF = runs(0.5)
t.symbols({"W2=wildx2_a": (wild_part(0, 2), (runs(1), 0, HALF)), "W3=wildx3_a": (wild_part(0, 3), (0, HALF, 0)),
           "W4=wildx4_a": (wild_part(0, 4), (0, 0, HALF)), "W5=wildx5_a": (wild_part(0, 5), (0, HALF, 0)),
           "pic1": 3, "pic2": 5, "pic4": 7, "bar3": 10, "bar2": 13, "bar1": 17, "scatter": 5, "special": ("jackpot lantern", 2), "BLANK=blank_symbol.png": 0})
t.machine({"W*": 40, "pic1": 25, "pic2": 14, "pic4": 9, "bar3": 6, "bar2": 4, "bar1": 2, "BONUS": bonus("scatter", 8)},
          back=0.63, times="W*", apart={"scatter": 3, "special": 3, "W*": 4})
t.free_games({}, {"SCATTER": free_spins("scatter", 8)})
t.keys(PotContributions="0.02,0.015,0.01",
       feature={"PotBases": "4,10,25", "Triggers": "8,20,50", "ProgressiveForReel": "0,1,2", "InverseProbPower": 2.0})
for pot, colour in coloured_pots.items():
    t.pictures({f"jackpotbase{pot}": (224, 60, amount_plate(colour) + shade(((0, GREY, 0.45), (1, GREY, 0.3))).at(0.075, 0.74, 0.85, 0.15), (96, 27)),
                f"jackpotmeterfill{pot}": (190, 9, shade(((0, WHITE, 1), (0.5, colour, 1), (1, colour, 1))), (82, 4)),
                f"jackpotword{pot}": (130, 32, tab(pot.upper(), colour, t.theme.metal))})
t.fonts({"jackpotfont": 36}, colour=WHITE)
t.celebration(sound="total_bonus_win")
t.pictures({"wild_b": wild_part(1), "wild_c": wild_part(2), "wild": symbol("red wild"), "ofeatfg": tip_title("FREE GAMES"),
            "ofeatjackpots": tip_title("3 JACKPOTS"), "ofeatmultiplier": tip_title("TALL WILDS")})
t.sounds({"jackpots_sign": "jackpot", "progressbar": "rise"})
t.texts(HOTTIP_ZUD_FEATURE0=say.award("3 |", say.free_games(8)), HOTTIP_ZUD_FEATURE1="| " + say.may_award(say.a_jackpot),
        HOTTIP_ZUD_FEATURE2=say.wilds_up_to(5), PAYTABLE_ZUD_FEATURE0=say.awards(say.free_games("%d")), PAYTABLE_ZUD_MULTIPLIERS=say.wilds_up_to(5))
