from make.kit import *

t = Title("rir", "fire")
t.symbols({"wild": 1, "pic1": 5, "bar3": 4, "bar2": 5, "bar1": 8, "wof": (wheel_sign(numbered=False), 2)})
t.machine({"wild": 800, "pic1": 120, "bar3": 80, "bar2": 40, "bar1": 15, "BAR*": 5, "BONUS": bonus("wof", {3: 1})},
          back=0.62, wilds="WILD", lines=1, bet=10, apart={"wof": 3})
t.keys(bonus={"WoFPrizes": "x2,x5,x3,x4,x2,x10,x3,x4", "Increments": "-1:20,1:50,2:22,5:8"})
t.celebration(sound="awesome_sign", base=None)
t.pictures({"pbase": STAGE.sized(600, 420), "otitlefeat": tip_title("RISING WHEEL"), "wofshadow": WHEEL_SHADOW, "wofframe": wheel_rim(filled=True),
            "wofslice{cyan,red,violet,green,yellow}": beyond_hub(wheel_slice(8), 0.44), "wofsliceglow": beyond_hub(slice_light(8), 0.44),
            "wofframelights": LAMP_OFF, "wofframelightson": LAMP_ON, "wofframearrow": pointer(height=54), "wofcentre": wheel_hub("", 230),
            "wofspin": wheel_hub("SPIN", 150), "wofpilllabel": plate(260, 50).sized(260, 50, 0.5), "wofendofbonus": (130, 110, t.look("stop"), 0.425)})
t.fonts({"woffont": 76})
t.sounds({"wheel_symbol": "feature", "wheel_multiplier_smokes": "sparkle", "wheel_lands_multiplier": "hit", "wheel_lands_endbonus": "fall",
          "wheel_appears": "transition", "bonus_music": "music"})
START = say.start(say.scatters(3), say.the_wheel)
t.texts(HOTTIP_RIR_FEATURE=START, PAYTABLE_RIR_FEATURE=START, PAYTABLE_RIR_FEATURE_DESCRIPTION=say.slices_add_up / say.until_end,
        WOF_RIR_MULTIPLY=say.times_your_bet)
