from make.kit import *

t = Title("tc", "city", cast="vault bills ring cocktail key")
t.symbols({"wild": 1, "pic1": (2, 1, 2), "pic2": 3, "pic3": 4, "pic4": 5, "pic5": 6, "scatter": 0.8})
t.machine({"wild": 600, "pic1": 180, "pic2": 40, "pic3": 20, "pic4": 10, "pic5": 5, "SCATTER-CREDITS": scatter("scatter", {2: 2, 3: 20}, fixed=True)},
          apart={"scatter": 3})
t.celebration(sound="total_bonus_win", base=None)
t.pictures({"pbase": STAGE.sized(780, 560)})
