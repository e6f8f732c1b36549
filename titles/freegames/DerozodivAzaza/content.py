from make.kit import *

t = Title("hi", "island")
t.symbols({"wild": 1, "pic1": 2, "pic2": 3, "pic3": 4, "pic4": 6, "pic5": 7, "scatter": 2})
t.machine({"wild": 500, "pic1": 100, "pic2": 50, "pic3": 25, "pic4": 12, "pic5": 8, "BONUS": bonus("scatter", 10)}, back=0.66, apart={"scatter": 3})
t.free_games({"wild": 3}, {"SCATTER": free_spins("scatter", 10)})
t.bonus_look()
t.sounds({"freespins": "feature"})
