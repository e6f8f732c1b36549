from make.bonus import cell_bonus, cell_keys
from make.kit import *
from make.look import nothing

SIZE = (180, 116)
POTS = {"mini": CYAN, "minor": YELLOW, "major": VIOLET, "grand": GREEN, "mega": RED}
LINES = 9
COINS = {1: 400, 2: 200, 3: 80, 5: 40, 10: 12, "J1": 12, "J2": 5, "J3": 1.5, "J4": 0.4, "J5": 0.1}  # total bets or a pot: weight


# Small fires along the upper edge of a coin.
FIRE = sum((flames(count=3, size=1).at(x, abs(x - 0.35) * 0.3 - 0.07, 0.3, 0.56) for x in (0.04, 0.66, 0.19, 0.51, 0.35)), nothing())


def coin(colour, text=""):
    return plate(*SIZE).coloured(colour).sized(*SIZE, ON_REELS).changed(lambda drawn: FIRE + drawn.at(0.04, 0.26, 0.92, 0.68)
                                                                       + lettering(text, INK).at(0.14, 0.38, 0.72, 0.44))


t = Title("nbw", "fire")
t.symbols({"W4=wild_x4": ("wildx4", (0, 0.25, 0)), "W3=wild_x3": ("wildx3", (0, 0.25, 0)), "W2=wild_x2": ("wildx2", (0, 1, 0)),
           "pic1": 3, "pic2": 4, "pic3": 5, "pic4": 6, "bar": ("bar1", 8), "COIN=fcoinsbase": (coin(ORANGE), [1, runs(0.5, 2)]), "scatter": (0, 0, 6)}, size=SIZE)
# The scatter counts as seven, so the bonus takes it and three coins.
t.machine({"pic1": 100, "pic2": 50, "pic3": 25, "pic4": 14, "bar": 6, "RERARAD ARO": scatter("COIN", {3: 1}, fixed=True),
           "BONUS": bonus("COIN scatter", {10: 1}, counts_as={"scatter": 7})},
          back=0.55, lines=LINES, times="W*", apart={"scatter": 3})
t.keys(PotContributions="0.004,0.004,0.004,0.004,0.004", PotBases="10,25,75,250,1000",
       feature={"I1": ",".join(f"{prize if isinstance(prize, str) else prize * LINES}:{weight}" for prize, weight in COINS.items())},
       bonus=cell_keys("0:6500," + ",".join(f"{prize}:{weight}" for prize, weight in COINS.items())))
cell_bonus(t, blank="fidle", cover="freelcover", counter="bfsrbase", lit="brbig%d", unlit="brinactive%d", font=None, shadows="breelshadowl")
WINDOWS = ((0.025, 0.32), (0.355, 0.29), (0.655, 0.32))
t.pictures({**{f"fjackpot{pot}": coin(colour, pot.upper()) for pot, colour in POTS.items()}, "freelcover{,top}shadow": COLUMN_SHADOW,
            "fbarjackpots": plate(900, 88).sized(900, 88, (400, 39))
            + Kind(900, 88, lambda f: sum((display(1, 1).draw(f).at(x, 0.07, width, 0.86) for x, width in WINDOWS), nothing())),
            "otitlefeature": tip_title("FIRE COINS")})
t.fonts({"fcoinsfont": 56}, colour=YELLOW)
t.celebration(sound="total_bonus_win")
t.sounds({"bonus_music": "music", "transition": "transition", "wild_symbol": "hit", "scatter_symbol": "feature", "instant_coins_symbol": "coins",
          "jackpot_symbol": "jackpot"})
t.texts(HOTTIP_NBW_FEATURE=say.three_coins_pay, PAYTABLE_NBW_BONUS=say.with_coins_starts(3))
