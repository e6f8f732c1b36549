from make.kit import *

t = Title("pbb", "pirates")
t.symbols({"wildrespin": (0, 1.3, 0), "wildx2": (0, 0.25, 0), "wildx3": (0, 0.25, 0), "wildx5": (0, 0.25, 0),
           "pic1": 2, "pic2": 3, "pic3": 3, "pic4": 4, "pic5": 5, "pic6": 6})
t.machine({"pic1": 80, "pic2": 40, "pic3": 30, "pic4": 15, "pic5": 10, "pic6": 6, "pic1 pic2 pic3": 4,
           "RESPIN": free_spins("wildrespin", {1: 1}, at=CENTRE)}, back=0.69, times="W*", apart={"W*": 3})
t.keys(prizes="WILDX2:5,WILDX3:3,WILDX5:2")
t.celebration(sound="pbb_awesome_sign.m4a")
t.pictures({"otitlefeat": tip_title("RESPIN WILD")})
t.sounds({"pbb_multiplier.m4a": "sparkle", "pbb_respin.m4a": "rise"})
t.texts(HOTTIP_PBB_FEATURE=say.in_centre(say.respins_reel).lines(2), PAYTABLE_PBB_RESPIN=say.respins_reel, PAYTABLE_PBB_MULTIPLIER=say.multiply)
