from make.bonus import coin_stacks
from make.kit import *

t = Title("da", "jewels", cast="ring ruby emerald saphire amethyst topaz")
SIZE = (180, 130)
SPECIAL = item("brilliant").sized(190, 128, ON_REELS)
# The last symbol's frame decides how far the rows are apart: its margins bring them closer, so that the shifted stack stays in view.
PADDED = symbol("pic6").changed(lambda drawn: drawn.at(0, 0.175, 1, 0.65)).sized(180, 200)
t.symbols({"wild": 1, "special": (SPECIAL, runs(1)), "pic1": 1, "pic2": 2, "pic3": 2, "pic4": 3, "pic5": 4, "pic6": (PADDED, 6)}, size=SIZE)
t.machine({"wild": 400, "pic1": 160, "pic2": 70, "pic3": 50, "pic4": 25, "pic5": 15, "pic6": 6, "BONUS": bonus("special", {9: 1})},
          back=0.69, lines=9)
t.keys(PotContribution=0.02, MinimumBet=90, bonus={"multipliers": "(x8:58,x20:38,x100:4):2;(x10:66,x25:31,x100:3):1"})
t.pictures({"dadlabel": POT_PLATE.sized(250, 46), "dadpottitle": pot_name(130, 26), "titlehottip": tip_title("JACKPOT"), "info": INFO.sized(36, 36),
            "biggerj": banner("BIGGER JACKPOT"), "smallerj": banner("SMALLER JACKPOT")})
BASE = plate(190, 128).sized(190, 128, ON_REELS)
t.pictures({"special": SPECIAL, "specialglow": glow_frame(212, 150).sized(212, 150, ON_REELS), "jackpot": words("JACKPOT", 170, 52).coloured(RED),
            "xbase1": BASE.coloured(GREEN), "xbase2": BASE.coloured(ROYAL), "xbase3 jackpotbase": BASE.coloured(RED)}, "bonus")
coin_stacks(t)
t.fonts({"jackpotfont": 36, "f_xfont": 80})
t.sounds({"featureoon": "on", "featureoff": "off", "jackpotbanner_in_out": "swish", "jackpotsigncoins0{1,2}": "stack", "jackpotwin": "jackpot",
          "multiplierwin": "win", "picker_glowbackmusic": "music", "picker_tap": "tap", "reelsmove": "nudge"})
