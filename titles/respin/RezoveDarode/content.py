from make.kit import *

t = Title("gr", "fruit")
t.symbols({"wild": ("wild star", (1, 0.5, 1)), "7": (3, 1, 3), "cherry": (cherries(RED), (4, 9, 5)),
           "cherry2": (tile("round", AZURE, "gold") + cherries(YELLOW).inset(0.12), (11, 5, 6)),
           "cherry3": (tile("square", GREEN, "gold") + cherries(VIOLET).inset(0.12), (6, 8, 12))})
t.machine({"wild": 300, "7": 130, "cherry": 12, "cherry2": 6, "cherry3": 3}, back=0.83)
t.pictures({"reelglowl": REEL_GLOW_SIDE, "reelglowc": REEL_GLOW_MIDDLE})
t.sounds("respin")
t.texts(PAYTABLE_RESPIN_WITH_CENTER_LOCK=say.in_centre(say.locks))
