from make.kit import *

t = Title("gh", "jungle", cast="tiger parrot gorilla")
t.symbols({"SPECIAL=": (0, 0.5, 0), "wild": 1, "pic1": 2, "pic2": 3, "bar3": 4, "bar2": 5, "bar1": 7})
main = t.machine({"wild": 400, "pic1": 120, "pic2": 60, "bar3": 30, "bar2": 16, "bar1": 8, "BONUS": bonus("SPECIAL", {1: 1}, at=CENTRE)}, back=0.665)
# A giant symbol pays as a screen full of it does.
GIANTS = {"wild": 1, "pic1": 4, "pic2": 9, "bar3": 18, "bar2": 26, "bar1": 30}
t.keys(bonus=Machine({**{name.upper(): 1 for name in GIANTS}, "XX": 0}, {name: main.pay(name) * main.bet for name in GIANTS},
                     window=(1, 3), lines=1, listed=False, bet=main.bet, wilds="", blanks="XX", weights={**GIANTS, "XX": 2}))
t.celebration("fp", sound="awesome_sign", title="fptitle", won=None, coins=None)
t.pictures({"a_special_{01..30}": twinkling(bouncing(symbol("bonus gorilla"))), "a_ftransition_{01..14}": explosion(260),
            **{f"big_{name}": symbol(name, (370, 300)) for name in GIANTS}, "fpchar": character("gorilla"), "ograndsymbols": tip_title("GIANT REEL"),
            "fbasec": REEL_BASE, "fbasel": REEL_BASE_EDGE, "fframe1l": border("lamps"), "fframe1c": border("lamps", upright=False),
            "fframe2l": border("colour").sized(22, 490, (10, 206.5)), "fframe2c": border("colour", upright=False).sized(8, 22, (4, 10)),
            "f3oak": plate(120, 130) + words("3\nOF A\nKIND").changed(lambda drawn: drawn.inset(0.14))})
t.sounds({"reel_stops": "hit", "symbol_animation": "feature", "symbol_reelspins": "tune"})
t.texts(HOTTIP_GH_FEATURE_LINE1=say.in_centre("|") / say.giant_reel.lines(1), PAYTABLE_ZEZUDAZEVE_FEATURE=say.in_centre(say.giant_reel),
        DIALOG_ZEZUDAZEVE_SUB=say.you_won)
