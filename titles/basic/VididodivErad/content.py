from make.kit import *

t = Title("jf", "candy", cast="cupcake donut lollipop", tile="none")
WORTH = {"pic1": (3, 24), "pic2": (4, 13), "pic3": (6, 7), "bar": (7, 4)}  # singles on a reel, and what three pay
for name, (singles, _) in WORTH.items():
    triple, double, single = (t.look(f"{name} {copies}").inset(0.08 * (name == "bar")) for copies in ("triple", "double", ""))
    t.symbols({f"{name}x3": (triple, (0.1, 0.8, 0.8)), f"{name}x2": (double, (0.4, 1, 1)), f"{name}x1": (single, singles)})
t.machine({f"{name}*": tuple(pay * times for times in (0, 0, 1, 2, 4, 8, 16, 32, 100)) for name, (_, pay) in WORTH.items()},
          lines=3, bet=2, counts_as={"*X3": 3, "*X2": 2})
t.celebration(prefix="fp", sound="awesome_sign")
