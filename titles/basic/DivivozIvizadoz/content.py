from make.kit import *

t = Title("pp", "pirates", cast="pirate ship parrot compass")
t.symbols({"wildx5": (0, 0.25, 0), "wildx4": (0, 0, 0.25), "wildx3": (0.25, 0.25, 0), "wildx2": 0.5,
           "pic1": runs(1), "pic2": runs(1), "pic3": [1, runs(1)], "pic4": [2, runs(1)], "7blue": [2, runs(1)], "7green": [3, runs(1)]})
t.machine({"pic1": 60, "pic2": 40, "pic3": 20, "pic4": 12, "7blue": 8, "7green": 5}, lines=9, times="W*")
t.celebration(sound="total_bonus_win", raised=24)
t.pictures({"otitlestacked": tip_title("STACKS"), "otitlemultipliers": tip_title("MULTIPLIERS"),
            "oimgmultipliers": image("wildx2", "wildx3", "wildx4", "wildx5", size=80)})
t.texts(HOTTIP_PP_STACKED=say.stacked.lines(2))
