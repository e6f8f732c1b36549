from make.kit import *

t = Title("fdf", "orient", cast="dragon lantern")
t.symbols({"wildx4": (0, 0.1, 0), "wildx3": (0, 0, 0.2), "wildx2": (0, 0.3, 0), "wild": (0, 0.2, 0.4),
           "7blue": 2, "7green": 3, "7red": runs(2, 2), "pic1": runs(3, 2), "pic2": runs(4, 2), "bar": runs(4)})
t.machine({"7blue": 150, "7green": 80, "7red": 40, "pic1": 20, "pic2": 10, "bar": 4}, lines=WAYS, times="W*")
t.celebration(sound="total_bonus_win")
t.pictures({"otitlefeature": tip_title("WILDS MULTIPLY"), "ofeatimg": image("wildx2", "wildx3", "wildx4", size=84)._replace(phone=0.45)})
t.sounds("multiplier")
t.texts(PAYTABLE_FDF_WILD_MULTIPLIER=say.wilds_up_to(4))
