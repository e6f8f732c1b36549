from make.kit import *

t = Title("1k", "city", cast="vault ring ingot cocktail")
t.symbols({"scatter": ("scatter bills", [5, runs(1, 2), runs(0.5)]), "pic1": 2, "pic2": 3, "pic3": 4, "pic4": 6})
t.machine({"pic1": 100, "pic2": 40, "pic3": 15, "pic4": 6, "PIC*": 1,
           "SCATTER-CREDITS": scatter("scatter", {6: 3, 7: 15, 8: 75, 9: 1000}, fixed=True)}, lines=1)
