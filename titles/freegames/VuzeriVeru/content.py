from make.kit import *

t = Title("ac", "pets", cast="parrot cat dog turtle fish")
t.symbols({"wild": (0, 1, 1), "pic1": runs(1, 2), "pic2": 3, "pic3": runs(2, 2), "pic4": runs(3, 2), "pic5": runs(3), "scatter": 2})
t.machine({"pic1": 300, "pic2": 80, "pic3": 40, "pic4": 20, "pic5": 8, "BONUS": bonus("scatter", 10)}, back=0.75, lines=WAYS, apart={"scatter": 3})
t.free_games({"wild": (0, runs(1), runs(1))}, {"SCATTER": free_spins("scatter", 10)})
t.sounds({"freegame": "feature"})
