from make.kit import *

FOUR_BARS = bars(2, MAGENTA).at(0, -0.12, 1, 0.74) + bars(2, MAGENTA).at(0, 0.38, 1, 0.74)

t = Title("rh", "show", colour="#283090", cast="rabbit hat", mascot="hat")
t.symbols({"wildx5": (0, 0.2, 0), "wildx3": (0, 0.2, 0.2), "wildx2": (0.4, 0.2, 0.2), "pic1": 3,
           "barx4": (FOUR_BARS, 2), "barx3": (bars(3, RED), 3), "barx2": (bars(2, AZURE), 3), "barx1": (bars(1, GREEN), 4), "XX=": 5})
t.machine({"W*": 100, "pic1": 40, "barx4": 25, "barx3": 12, "barx2": 8, "barx1": 4, "bar*": 1}, lines=1, times="W*")
t.celebration("fp", sound="wild_awesome_sign")
t.pictures({"otitle": tip_title("HAT TRICK"), "osym": image("wildx5", size=90)})
t.texts(HOTTIP_RH_FEATURE=say.wilds_up_to(5).lines(2))
