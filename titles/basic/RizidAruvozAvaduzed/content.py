from make.kit import *

t = Title("r2", "west", colour="#a03030", cast="cowboy buffalo eagle boot cactus")
t.symbols({"wildx2": (0, 0.3, 0), "wildx3": (0, 0.2, 0), "wildx4": (0, 0.1, 0), "wildx5": (0, 0.1, 0), "wildx10": (0, 0.1, 0),
           "pic1": runs(1, 2), "pic2": runs(1.5, 2), "pic3": runs(2, 2), "pic4": runs(2), "pic5": runs(2)})
# A second chance is one respin, often and small: half as many would bring only five bets each.
t.machine({"pic1": 60, "pic2": 30, "pic3": 16, "pic4": 8, "pic5": 5}, back=0.78, lines=WAYS, times="W*")
t.celebration(sound="total_bonus_win", base="base", title="awesome")
t.pictures({"otitlefeature": tip_title("SECOND SHOT")})
t.sounds({"multiplier_wild": "feature"})
t.texts(HOTTIP_R2_FEATURE=say.second_chance.lines(2))
