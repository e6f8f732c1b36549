from make.kit import *

t = Title("tr", "orient", cast="tiger dragon koi lantern")
t.symbols({"WHELD=wild": 0, "WILD=wild": 0.75, "pic1": (1, 2, 2), "pic2": (5, 5, 4), "pic3": (8, 7, 8), "pic4": (10, 10, 10)})
t.machine({"W*": 100, "pic1": {2: 2, 3: 100}, "pic2": {2: 1, 3: 15}, "pic3": 8, "pic4": 4, "RESPIN": free_spins("WILD", {1: 1}, at=CENTRE)}, back=0.73,
          lines=3, equal=[(0, 2)])
t.sounds("respin")
t.texts(PAYTABLE_TWIN_REELS=say.three_pay("%d") / say.in_centre(say.with_(say.a_respin, say.twin_outer_reels)))
