from make.kit import *

t = Title("ge", "egypt")
t.symbols({"wild": 1, "pic1": 3, "pic2": 6, "pic3": 9, "bonus": 2, "XX=": 8})
# The blanks that are drawn again make it give back two fifths more than this.
t.machine({"wild": 500, "pic1": 60, "pic2": 20, "pic3": 6, "BONUS": bonus("bonus", 10)}, back=0.51, stretch=1.2, apart={"bonus": 3})
t.free_games({"wild": 3}, {"SCATTER": free_spins("bonus", 10)})
t.sounds({"freespins": "feature"})
t.texts(PAYTABLE_ZODODUZOROV_FREESPINS=say.on_every_reel(say.free_games("%d")))
