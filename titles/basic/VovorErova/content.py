from make.kit import *

t = Title("me", "fiesta", cast="sombrero guitar maracas chilli cactus")
t.symbols({"wild": (0, 0, 0.5), "pic1": runs(1, 2), "pic2": runs(1.5, 2), "pic3": runs(2, 2), "pic4": runs(2), "pic5": runs(2),
           "x2": (0, 0.4, 0), "x3": (0, 0.2, 0), "x5": (0, 0.1, 0), "x10": (0, 0.1, 0), "scatter": (0, 0, 0.2)})
# One scatter counts as four.
t.machine({"pic1": 60, "pic2": 30, "pic3": 16, "pic4": 8, "pic5": 5, "SCATTER-CREDITS": scatter("scatter", {4: 3}, counts_as={"scatter": 4}, fixed=True)},
          lines=WAYS, wilds="WILD X*", times="X*", apart={"scatter": 3})
t.celebration(sound="total_bonus_win", coins="meoins", base=None)
t.pictures({"pbase": STAGE.sized(760, 530), "otitlemulti": tip_title("MULTIPLIERS"), "oicon{2,3,5,10}x": image("x{}", size=50)})
t.texts(HOTTIP_ME_ANY=say.any_of, HOTTIP_ME_WINNINGS=say.multiplies_the_win, PAYTABLE_ME_FEATURE=say.multiply.lines(1))
