from make.kit import *
from make.pots import three_pots

t = Title("ja", "orient", colour="#0c7048", cast="koi dragon tiger panda fan")
t.symbols({"wild": 1, "scatter": ("bonus lantern", 2), "pic1": 2, "pic2": 3, "pic3": 4, "pic4": 6, "pic5": 7})
main = t.machine({"wild": 500, "pic1": 130, "pic2": 60, "pic3": 35, "pic4": 16, "pic5": 9, "BONUS": bonus("scatter", {3: 1})},
                 back=0.64, apart={"scatter": 3})

# In line bets, the least the likeliest. A multiplier is a member of every prize. It only multiplies where it counts, so it
# counts as seven, and a prize pays for 8 to 13 what it pays for 1 to 6.
CREDITS = {f"CR{pay}": pay for pay in (3, 4, 5, 6, 8, 9, 10, 12, 15, 18, 20, 25, 27, 30, 36, 45, 54, 72, 90, 180)}
TIMES = {"X2": 2, "X3": 3, "X5": 5}
SIDE = {name: round(3000 / pay**1.5) for name, pay in CREDITS.items()} | {"XX": 1500}
CENTRE_CELL = {"MEGA": 1, "GRAND": 6, "MAJOR": 30, "X2": 400, "X3": 200, "X5": 80, "AGAIN": 283}
t.keys(PotContributions="0.004,0.006,0.008", bonus=Machine(
    {name: (int(name in SIDE),) * 6 + (int(name in CENTRE_CELL),) for name in [*CREDITS, *CENTRE_CELL, "XX"]},
    {name: scatter(f"X2 X3 X5 {name}", tuple(pay * (count % 7) for count in range(1, 14)), times=TIMES, counts_as=dict.fromkeys(TIMES, 7), maxMultiplierPerReel=5)
     for name, pay in CREDITS.items()}
    | {"SCATTER-CREDITS": scatter("MEGA GRAND MAJOR", (0, 0, 30, 100, 1000), counts_as={"MEGA": 5, "GRAND": 4, "MAJOR": 3}),
       "SCATTER": free_spins("AGAIN", {1: 1})},
    window=(7, 1), lines=1, bet=main.bet, weights=SIDE | CENTRE_CELL))

POTS = {"mega": RED, "grand": GREEN, "major": VIOLET}
t.borders("reelborder{l,t,b}bonus", style="metal")
t.celebration(sound="total_bonus_win")
three_pots(t, "pot%slabel", "pot%sword", "potfontmega", pots="mega grand major", largest="mega")
t.pictures({"potcoinpileback{l,r}": coins(90, 54), "potcoinpilefront{l,r}": coins(56, 32), "otitlefeature": tip_title("CURTAIN BONUS"),
            "reelcover": COVER, "breell": COLUMN, "reelbasel": COLUMN.coloured(RED), "breelshadowl reelc": COLUMN_SHADOW, "symlogo": CELL,
            "symspecialbase": plate(190, 126).coloured(RED).sized(190, 126, ON_REELS), "coinsword": words("COINS", 110, 26),
            "symscattercolumn": tall("lantern", "AGAIN").sized(190, 400),
            **{f"sym{pot}base": plate(196, 400).coloured(colour).sized(196, 400, ON_REELS) for pot, colour in POTS.items()},
            **{f"sym{pot}jackpot": words(f"{pot.upper()}\nJACKPOT", 170, 120).coloured(colour) for pot, colour in POTS.items()}})
for pot, colour in POTS.items():
    t.pictures({f"a_fxexplosion{pot}_{{01..16}}": explosion(130).coloured(colour), f"a_fxlabelnrg{pot}_{{01..22}}": energy(130, 36).coloured(colour)}, "fx")
t.fonts({"potfontgrandmajor": 36}, colour=WHITE)
t.fonts({"coinsfont": 62, "multiplierfont": 104})
t.sounds({"bonus_music": "music", "greencurtain_down": "fall", "greencurtain_up": "rise", "bonus_retrigger": "feature", "bonus_jackpot": "jackpot",
          "bonus_centralreelstops": "boom"})
t.texts(HOTTIP_JA_FEATURE_L1=say.start("3 |", say.the_bonus).lines(1), HOTTIP_JA_FEATURE_L2=say.win(say.a_jackpot).lines(1),
        PAYTABLE_JA_BONUS=say.start("3 |", say.the_bonus).lines(1), PAYTABLE_JA_BONUS_L2=say.in_centre(say.awards(say.either(say.a_multiplier, say.a_jackpot))))
