from make.kit import *

t = Title("gf", "pets", cast="fish turtle")
t.symbols({"scatter": ("scatter koi", 0.5), "pic1": 2, "pic2": 4, "bar3": 5, "bar2": 6, "bar": 7, "barwild": 1})
t.machine({"SCATTER-CREDITS": scatter("scatter", (1, 10, 200), fixed=True), "pic1": 250, "pic2": 40, "bar3": 20, "bar2": 10, "bar": 5},
          lines=5, wilds="BARWILD", apart={"scatter": 3})
t.texts(PAYTABLE_GF_IS_WILD=say.wild)
