from make.kit import *

t = Title("wg", "mine", colour="#305828", scenery="facets", cast="ingot dynamite pickaxe")
t.symbols({"wild": (2, 0, 0), "pic1": (2, 2, 2), "pic2": (4, 5, 4), "pic3": (7, 8, 9), "XX=": (0, 2, 2)})
# The wild counts as three: with one picture it makes four, with two five. Without blanks, the wild with a single
# dynamite or better would always outdo the wild with a single pickaxe.
PAYS = {"pic1": (25, 3, 40), "pic2": (5, 2, 8), "pic3": (2, 1, 3)}
prizes = {}
for name, (three, wild_and_one, wild_and_two) in PAYS.items():
    prizes |= {name: line(name, three, wilds=""),
               f"WILD {name}": line(f"wild {name}", (0, 0, 0, wild_and_one, wild_and_two), distribution="ScatterInLine", counts_as={"wild": 3})}
t.machine({key.upper(): prize for key, prize in prizes.items()}, lines=1, bet=2)
