from make.bonus import cell_keys
from make.kit import *

t = Title("sa", "neon")
t.symbols({"pic1": ("7red", 3), "pic2": ("7blue", 4), "pic3": ("7green", 5), "bar3": 2, "bar2": 3, "bar1": 3, "scatter": 2,
           "wild": (1, 0.25, 1), "wildx2": (0, 0.5, 0), "wildx3": (0, 0.25, 0), "wildx4": (0, 0.25, 0)})
t.machine({"W*": 300, "pic1": 60, "pic2": 35, "pic3": 25, "bar3": 20, "bar2": 12, "bar1": 8, "BAR*": 3, "BONUS": bonus("scatter", {3: 1})},
          back=0.62, lines=3, times="W*", apart={"scatter": 4})
t.keys(bonus=cell_keys("0:860,1:50,2:42,3:26,5:14,10:6,25:2", spins=2))
FADING = ((0, INK, 0.6), (1, INK, 0))
t.pictures({"featurebase": COLUMN, "featureshadows{Center,Left}": COLUMN_SHADOW, "featureidle": CELL, "reelcover": COVER,
            "reelcovershadow": COLUMN_SHADOW, "reelcovertopshadowTop": (213, 30, shade(FADING), (93, 13)),
            "reelcovertopshadowBottom": (213, 30, shade(FADING).flipped(False), (93, 13)),
            "reelcovertopshadowSides": (8, 434, shade(((0, INK, 0.3), (1, INK, 0.3))), (3, 182)),
            "spinsbase": plate(380, 52), "spinsremaining": words("SPINS LEFT", 172, 32),
            "b_spinrbasa_u": (48, 48, disc(RED, t.theme.metal), 0.44), "b_spinrbasa_d": (40, 40, disc(INK, t.theme.metal), 0.44),
            "b_spinsr{1..3}_u": Kind(48, 48, lambda f: word(f.part, CREAM, size=0.52, face="Roboto Black")),
            "b_spinsr{1..3}_x": Kind(40, 40, lambda f: word(f.part, GREY, size=0.52, face="Roboto Black"))}, "bonus")
t.fonts({"featurecoins": 80}, colour=YELLOW)
t.sounds({"zd_sa_bonus_music.m4a": "music", "zd_sa_transition.caf": "transition", "zd_sa_credit_cell.caf": "coins", "zd_sa_retrigger.caf": "feature"})
t.texts(PAYTABLE_RIZEVEZAVU_BONUS=say.start("3    |   ", say.the_bonus) / say.lock_and_spin)
