from make.kit import *

t = Title("ls", "irish", cast="pot rainbow hat")
t.symbols({"wild": 1, "7violet": 2, "7red": 3, "7green": 4, "pic1": 5, "pic2": 6, "pic3": 10, "wof": (wheel_sign(numbered=False), 2.5)})
t.machine({"wild": 500, "7violet": 200, "7red": 100, "7green": 50, "pic1": 25, "pic2": 15, "7*": 10, "pic3": 5, "BONUS": bonus("wof", {3: 1})},
          back=0.63, wilds="WILD", apart={"wof": 3})
t.keys(bonus={"WoFPrizes": "x1,x1,30,100,x2,x2,20,50,x3,x3,15,40"})
CLOVER = motif("clover")
t.pictures({"otitle": tip_title("LUCKY WHEEL"), "fwofclover": (150, 150, CLOVER, ON_REELS)})
t.pictures({"fwofbaseshadow": (380, 200, halo(INK, 0.7, 0.8, 1).at(0, -1, 1, 2), 0.425), "fwofwheel": wheel_rim(filled=True), "fwofborder": wheel_rim(),
            "fwofslice{green,red}": wheel_slice(12), "fwofsliceclover": slice_in(GOLD, 12, wide=2),
            "fwofsliceglowx3": slice_light(6), "fwofsliceglowx1": slice_light(12),
            **{f"fwofcloverx{n}": (150, 150, CLOVER + lettering(f"+{n}", INK).inset(0.26), 0.425) for n in (1, 2, 3)},
            "fwoflamps": LAMP_OFF, "fwoflampsglow": LAMP_ON, "fwofarrow": pointer(), "fwofcenter": wheel_hub("", 200),
            **spin_button("b_fwofspin", "b_fwofspintitle"), "fwoflabel": plate(220, 72).sized(220, 72, 0.5),
            "a_selectedslice_{01..11}": sparkle(120, 100), "a_multiplierfx_{01..17}": sparkle(130, 60),
            "fprizecharacter": character("leprechaun", 380), "fprizecoinsr": coins(200, 110), "fprizelabel": plate(720, 250),
            "fprizewinner": words("WINNER!", 380, 70)}, "wof")
t.background("fwofbackbase", colour=darker(GREEN, 0.3), scenery="meadow")
t.fonts({"f_credits": 52, "f_multipliers": 56, "fprizefont": 110})
t.fonts({"f_winner": 56}, colour=GREEN)
t.sounds({"feature_background": "music", "screen_swipesdownup": "swish", "win_clover": "sparkle", "win_number": "win", "winner_sign": "fanfare"})
START = say.start("3 |", say.the_wheel)
t.texts(HOTTIP_LS_FEATURE0=START, HOTTIP_LS_FEATURE1_L1="|" + say.raises_multiplier, HOTTIP_LS_FEATURE1_L2=say.and_another_turn,
        PAYTABLE_LS_FEATURE=START, PAYTABLE_LS_FEATURE_DESCRIPTION=("|" + say.raises_multiplier) / say.and_another_turn)
