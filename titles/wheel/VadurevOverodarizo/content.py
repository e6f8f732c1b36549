from make.kit import *

SIZE = (160, 160)
SLICES = {"red": RED, "yellow": GOLD, "magenta": MAGENTA, "cyan": CYAN}  # clockwise from the top

t = Title("bmm", "magic")
t.symbols({"wild": 1, "pic1": 3, "pic2": 5, "pic3": 7, "pic4": 11,
           "Sx2=wofbase": (Kind(*SIZE, lambda f: plain_disc(INK) + hoop(49, 45), ON_REELS), 1.2),
           "Sx3=wofbase": 0.5, "Sx4=wofbase": 0.2, "Sx5=wofbase": 0.1, "Sx10=wofbase": 0.1})
t.machine({"wild": 500, "pic1": 100, "pic2": 40, "pic3": 15, "pic4": 5, "SCATTER-CREDITS": scatter("S*", {3: 1}, times="S*", fixed=True, maxMultiplierPerReel=10)}, apart={"S*": 3})
t.keys(wheels=["2,5,3,10", "4,2,10,3", "3,4,2,5"])
t.celebration(sound="awesome_sign")
for side, (name, tone) in enumerate(SLICES.items()):
    t.pictures({f"wofslice{name}": (*SIZE, side_cover(side, darker(tone, 0.3)), ON_REELS),
                f"wofslice{name}on": (*SIZE, side_cover(side, lighter(tone, 0.55)), ON_REELS)})
t.pictures({"wofslicesdivision": (*SIZE, spokes(4), ON_REELS), "wofcenter": (*SIZE, hub_word("", ROYAL), ON_REELS),
            "wofwordbonus": (124, 38, lettering("BONUS", INK), ON_REELS), "otitlefeat": tip_title("MULTIPLIERS")})
t.fonts({"woffont": 46})
t.sounds({"multiplierwheel": "rise"})
RULE = say.award(say.bonus_symbols(3), say.bets_between(8, 1000))
t.texts(HOTTIP_BMM_FEATURE=say.win_up_to(1000), PAYTABLE_BMM_FEATURE=RULE.lines(2) / say.multipliers_combine)
