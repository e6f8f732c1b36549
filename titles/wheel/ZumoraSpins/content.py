from make.kit import *

t = Title("zk", "classic")
MARK = wheel_sign(numbered=False)
COUNTS = {"7blue": (3, 1), "7red": (3, 1), "7yellow": (5, 2), "bar2": (5, 2), "bar": (9, 3)}  # plain and marked
for name, (plain, marked) in COUNTS.items():
    drawn = t.look("bar1" if name == "bar" else name)
    symbol_name = name.upper().replace("YELLOW", "GOLD")  # only the marked ones may end in W
    t.symbols({f"{symbol_name}={name}": (drawn, plain), f"{symbol_name}W={name}wof": (drawn + MARK.at(0.6, 0.5, 0.4, 0.5), marked)})
t.machine({"7BLUE*": 200, "7RED*": 120, "7GOLD*": 50, "BAR2*": 30, "BAR BARW": 15, "7*": 12, "BAR*": 8, "*W": 6,
           "BONUS": bonus("*W", {3: 1}, at=MIDDLE_ROW)}, back=0.64, lines=1, bet=10, wilds="")
t.keys(bonus={"WoFMultiplier": 1, "WoFPrizes": "x5:4,x20:2,x8:4,x12:3,x3:4,x50:1,x6:4,x15:3,x4:4,x25:2,x10:4,x7:4"})
t.pictures({"wof": (190, 190, MARK, ON_REELS)})
t.pictures({"wofbackbase": glow(900, 700), "wofshadow": wheel_rim(filled=True), "wofborder": wheel_rim(), "wofslice{1..6}": wheel_slice(12),
            "b_woflamp_u": LAMP_OFF, "b_woflamp_o": LAMP_ON, "wofglowslice": beyond_hub(slice_light(12), 0.4),
            "b_wofgem_u": pointer(), "wofcenter": wheel_hub("", 200), **spin_button()}, "wof")
t.fonts({"zd_f_zkwof_prize.fnt": 56})
t.sounds({"zumoraspin_wheelloop": "music", "zumoraspin_wheelstop": "win"})
