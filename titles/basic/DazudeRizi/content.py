from make.kit import *

from titles.basic.multiplied import in_forms

t = Title("wcl", "farm", cast="cow pig bee")
t.symbols({"wildx2": (0.4, 0.2, 0.2), "wildx3": (0, 0.2, 0.2), "wildx10": (0, 0.1, 0)}
          | in_forms({"pic1": (3, 3, 5), "pic2": (5, 11, 4), "pic3": (13, 6, 11)}, "{}x{}", {2: 0.4, 3: 0.2, 10: 0.1}))
t.machine({"W*": 60, "pic1*": 14, "pic2*": 5, "pic3*": 2}, lines=3, bet=2, times="*x*")
t.celebration(sound="awesome_sign")
t.pictures({"wild": symbol(), "otitlefeature": tip_title("FAT HARVEST"), "oimgfeature": image("pic1x2", "wildx10", "pic2x3", size=90),
            "helpimgmultipliers": image("x2", "x3", "x10", size=56)})
t.sounds({"multiplier": "sparkle"})
t.texts(HOTTIP_WCL_FEATURE=say.symbols_up_to(10), PAYTABLE_WCL_MULTIPLIER="|" / say.multiply)
