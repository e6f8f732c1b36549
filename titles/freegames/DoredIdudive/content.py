from make.kit import *

PICTURES = {"wild": 2, "pic1": 6, "pic2": 9, "pic3": 12, "pic4": 17, "pic5": 24}
PAYS = {"wild": 300, "pic1": 80, "pic2": 40, "pic3": 20, "pic4": 10, "pic5": 5}
TWINS = {name: "WILDTWIN" if name == "wild" else f"TWIN{name[-1]}" for name in PICTURES}

t = Title("lm", "magic")
t.symbols({**PICTURES, "scatter": ("orange scatter star", 0),
           **{f"{twin}=scatter{name}": (t.look(name).at(0.16, 0.04, 0.68, 0.68) + ribbon("SCATTER", ORANGE, "gold").at(0.04, 0.54, 0.92, 0.32), 1) for name, twin in TWINS.items()},
           **{f"M{n}=": 0 for n in (1, 2, 3)}})
t.machine({**{f"{name} {TWINS[name]}": pay for name, pay in PAYS.items()}, "BONUS": bonus("*TWIN*", 8)}, back=0.765, bet=2, apart={"*TWIN*": 3})
# The title puts the twins' pictures in the place of M1 to M3; `mutable` only tells the odds of that.
t.free_games({"M1": (runs(10), 0, 0), "M2": (0, runs(10), 0), "M3": (0, 0, runs(10))}, {"SCATTER": free_spins("*TWIN*", 8)},
             mutable={f"M{n}": dict.fromkeys(PICTURES, 1) for n in (1, 2, 3)})
t.sounds({"fg_wild_symbol": "feature"})
t.texts(PAYTABLE_DOREDIDUDIVE_SCATTER=say.awards(say.free_games("%d")) / say.twins_fill_reels)
