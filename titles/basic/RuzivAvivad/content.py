from make.kit import *

WILDS = {f"wild{factor}x": (0, count, 0) for factor, count in {2: 0.5, 3: 0.2, 4: 0.1, 5: 0.1, 7: 0.1, 10: 0.05, 25: 0.05, 100: 0.05}.items()}
BY_ITSELF = {"SCATTER-CREDITS": scatter("wild100x", {1: 5}, fixed=True)}

t = Title("sc", "winter", colour="#a01828", cast="santa snowman tree present bell")
t.symbols({"pic1": 2, "pic2": 3, "pic3": 4, "pic4": 5, "pic5": 6} | WILDS)
t.machine({"pic1": 50, "pic2": 20, "pic3": 10, "pic4": 6, "pic5": 4, "pic1 pic2": 3} | BY_ITSELF, bet=2, times="W*", apart={"wild100x": 3})
t.texts(PAYTABLE_DADEZIREVOZEDARUZEZ_WILD=say.it_pays_anywhere("x100"))

t = Title("sw", "fruit", colour="#b81878", mascot="")
t.symbols({"7cyan": 2, "7magenta": 2, "7yellow": 3, "bell": 6, "cherry": 7} | WILDS)
t.machine({"7cyan": 60, "7magenta": 45, "7yellow": 25, "7*": 3, "bell": 6, "cherry": 4} | BY_ITSELF, lines=3, bet=3, times="W*", apart={"wild100x": 3})
