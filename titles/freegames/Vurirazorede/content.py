from make.kit import *

t = Title("fr", "fire")
t.symbols({"pic1": 8, "pic2": 11, "pic3": 14, "7blue": 5, "7green": 6, "7yellow": 7, "scatter": 4,
           "wild": (2, 0, 2), "wildx2": (0, 1, 0), "wildx3": (0, 1, 0), "wildx4": (0, 0.5, 0), "wildx5": (0, 0.5, 0), "wildx10": (0, 0.5, 0)})
t.machine({"W*": 250, "pic1": 100, "pic2": 50, "pic3": 30, "7blue": 20, "7green": 15, "7yellow": 10, "7*": 2, "BONUS": bonus("scatter", 10)},
          back=0.76, bet=4, times="W*", apart={"scatter": 3})
t.free_games({"wild": (6, 0, 6), "wildx2": (0, 4, 0), "wildx3": (0, 2, 0)}, {"SCATTER": free_spins("scatter", 10)})
t.sounds({"freegame": "feature"})
