from make.kit import *

t = Title("ot", "arabia", cast="genie lamp sword")
t.symbols({"scatter": 1, "7green": 2, "7red": 3, "7violet": 4, "pic1x1": ("pic1", 5), "pic2x1": ("pic2", 6), "pic3x1": ("pic3", 7)})
SEVENS = {"7GREEN": (0, 12, 200), "7RED": (0, 6, 100)}
t.machine({"SCATTER-CREDITS": scatter("scatter", {2: 2, 3: 25}, fixed=True)} | {name: line(name, pays, bothways=True) for name, pays in SEVENS.items()}
          | {"7violet": 50, "pic1x1": 25, "pic2x1": 15, "pic3x1": 6}, apart={"scatter": 3})
t.celebration(sound="total_bonus_win")
