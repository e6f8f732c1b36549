from make.kit import *

t = Title("rt", "safari", scenery="savanna dusk", colour="#a84810", cast="elephant zebra crocodile")
t.symbols({"wildx10": (0, 0.1, 0), "wildx5": (0, 0.1, 0), "wildx3": (0, 0.1, 0), "wildx2": (0, 0.2, 0), "wild": (0, runs(0.2), runs(0.2)),
           "7blue": runs(1, 2), "7green": runs(1.5, 2), "7yellow": runs(1.5, 2), "pic1": runs(2, 2), "pic2": runs(2, 2), "pic3": runs(2)})
t.machine({"7blue": 80, "7green": 40, "7yellow": 30, "pic1": 16, "pic2": 12, "pic3": 6}, lines=WAYS, times="W*")
t.celebration(sound="total_bonus_win")
t.pictures({"otitlestacked": tip_title("STACKED WILDS"), "otitlemultiplier": tip_title("MULTIPLIERS"),
            "oimgmultipliers": image("wildx2", "wildx3", "wildx5", "wildx10", size=76)})
t.texts(HOTTIP_RT_STACKED=say.stacked_wilds, PAYTABLE_RT_WILD_MULTIPLIER=say.wilds_up_to(10))
