from make.kit import *

COUNTS = {"wild": 0.6, "pic1": 2, "7blue": 2, "7green": 2, "7red": 3, "bar2": 5, "bar": 7}
MARKED = {"bar2": runs(0.2, 2), "bar": runs(0.3, 2)}

t = Title("vp", "neon", colour="#4c18a0", scenery="city", cast="panther star")
t.symbols(COUNTS | {f"{name}_s": (t.look(name) + motif("bolt").at(0.56, 0.34, 0.5, 0.66), MARKED.get(name, 0.2)) for name, count in COUNTS.items()})
t.machine({"W*": 300, "pic1 pic1_s": 100, "7blue*": 60, "7green*": 45, "7red*": 25, "7*": 4, "bar2*": 10, "bar bar_s": 5,
           "SCATTER-CREDITS": scatter("*_s", {3: 2, 4: 6, 5: 30, 6: 200}, fixed=True)}, lines=3, apart={"*_s": 3})
t.pictures({"lightingbolt": (80, 110, "bolt")})
t.texts(PAYTABLE_N_SYMBOLS_WITH=say.symbols_with("%d", "|"))
