from make.kit import *

t = Title("row", "olympus", colour="#5a1428", scenery="temple", border="metal", cast="king eagle cup bolt ship grapes")
t.symbols({"WR=wildcleanbase": ("wild_base", (0, 1.2, 0)), **{f"W{times}=wildcleanbase": (0, 0.2, 0) for times in (2, 3, 5, 10)},
           "pic1": 2, "pic2": 3, "pic3": 4, "pic4": 4, "pic5": 5, "pic6": 6})
t.machine({"pic1": 100, "pic2": 40, "pic3": 20, "pic4": 16, "pic5": 10, "pic6": 6, "pic1 pic2 pic3": 3,
           "RESPIN": free_spins("WR", {1: 1}, at=CENTRE)}, back=0.69, times="W*", apart={"W*": 3})
t.keys(prizes="WR:2,W2:7,W3:5,W5:4,W10:2")
t.celebration(sound="row_awesome_sign.m4a", cheer="AMAZING!", raised=18)
t.pictures({"otitlefeat": tip_title("RESPIN WILD"),
            "wildtxtrespin": words("RESPIN", 136, 44)._replace(phone=ON_REELS)})
t.fonts({"multiplierfont": 64})
t.texts(HOTTIP_ROW_FEATURE=say.respins_reel.lines(2), PAYTABLE_ROW_FEATURE=say.in_centre(say.it_respins_reel("RESPIN")) / say.wilds_up_to("%d"))
