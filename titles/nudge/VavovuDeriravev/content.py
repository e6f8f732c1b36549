from make.kit import *

t = Title("ggt", "mine", cast="ingot pickaxe")
t.symbols({"wildx5": 0.25, "wildx2": 0.5, "pic1": 3, "pic2": 4, "bar3": 4, "bar2": 5, "bar1": 6})
t.machine({"W*": 70, "pic1": 50, "pic2": 25, "bar3": 15, "bar2": 8, "bar1": 5}, back=0.7, times="W*", apart={"W*": 4})
t.celebration(sound="total_bonus_win")
t.pictures({"ofeaturetitle": tip_title("NUDGING WILDS")})
t.sounds("reel_nudge")
t.texts(HOTTIP_GGT_NUDGE=say.to_centre_to_win.lines(2), PAYTABLE_GGT_NUDGE=say.multiply / say.on_reel(2, say.to_centre_to_win))
