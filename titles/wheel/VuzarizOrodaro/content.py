from make.kit import *

t = Title("wh", "royal")
t.symbols({"wild": 2, "pic1": 6, "7blue": 3, "7green": 4, "7red": 8, "wof": (wheel_sign(numbered=False), 2)})
t.machine({"wild": 500, "7blue": 150, "7green": 80, "pic1": 40, "7red": 20, "7*": 6, "BONUS": bonus("wof", {3: 1})},
          back=0.55, wilds="WILD", lines=1, bet=10, apart={"wof": 3})
t.keys(bonus={"WoFPrizes": "(1,1,1,2,2,2,3,3,4,5):3;(1,1,1,1,2,2,2,3,5,15):1"})
t.pictures({"otitlefeature": tip_title("GOLDEN WHEEL"), "bbase": wheel_rim(filled=True), "bedge": wheel_rim(),
            "bslice{pink,green,magenta,red,blue,orange,yellow,cyan}": wheel_slice(10), "bsliceorangedark": slice_in(BROWN, 10),
            "bslicewhite": slice_in(GREY, 10), "bsliceglow": beyond_hub(slice_light(10), 0.5),
            "bfan": (560, 560, rays(t.theme.light, 12, 0.9), 0.425), "bshine": (600, 600, halo(WHITE, 0.12, 0.2, 1).at(0, 0, 0.6, 0.6), 0.425),
            "barrow": WHEEL_ARROW.sized(84, 96), "bcenter": wheel_hub("", 200), "b_bspin_{u,x}": wheel_hub("SPIN"),
            "b_bspin_d": wheel_hub("SPIN") + hub_glow(), "bcoin": image("coin", size=64), "a_nrgcoin_{01..18}": sparkle(130, 110),
            "bwcoins{l,r}": coins(230, 150), "bwcharacter": character("king", 400), "bwbase": plate(680, 190), "bwword": words("YOU'VE WON", 400, 62)})
t.loose({"bbalcony": (1024, 34, panel(darker(t.theme.colour, 0.4), t.theme.metal, 5, 4, inner=False).at(-0.02, 0, 1.04, 1.3), (568, 14))})
t.background("bonusback")
t.fonts({"bwoffont": 62, "bpfont": 110})
t.sounds({"weel_stop_prize": "win", "wheel_spinbutton": "tap", "wheel_ends": "fanfare", "wheel_music": "music"})
t.texts(HOTTIP_WH_BONUS_LINE=say.start("3 |", say.the_wheel), PAYTABLE_WH_FEATURE=say.start(say.scatters(3), say.the_wheel),
        PAYTABLE_WH_FEATURE_DESCRIPTION=say.grows_each_win / say.until_empty_slice)
