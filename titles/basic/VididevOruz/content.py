from make.kit import *

t = Title("fw", "fire", cast="volcano bell")
t.symbols({"wildx10": (0, 0.1, 0), "wildx5": (0, 0, 0.1), "wildx3": (0, 0.2, 0), "wildx2": (0, 0, 0.3), "wild": (0, 0.3, 0.2),
           "7blue": 2, "7green": runs(2, 2), "7red": runs(2), "pic1": runs(3, 2), "pic2": runs(4, 2), "bar": runs(4)})
t.machine({"7blue": 200, "7green": 60, "7red": 30, "pic1": 20, "pic2": 10, "bar": 5}, lines=WAYS, bet=30, times="W*")
t.celebration(sound="total_bonus_win", raised=18)
t.pictures({"otitlefeature": tip_title("WILDFIRE")})
t.texts(PAYTABLE_FW_WILD_MULTIPLIER=say.wilds_up_to(10).lines(1))
