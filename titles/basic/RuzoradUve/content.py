from make.kit import *

t = Title("fc", "orient", colour="#d04060", cast="fan", tile="none")
BODY = tile("round", RED, "gold") + motif("cat", WHITE).at(0.16, 0, 0.68, 0.68)
PAW = sketch("white o 88 40 11;white o 88 27 13;pink o 88 30 6;pink o 80 21 2.6;pink o 88 18 2.6;pink o 96 21 2.6")
# What a cat pays in total bets, and how often. All cats of a spin are the same one.
CATS = {1: 20, 2: 22, 3: 18, 4: 12, 5: 10, 6: 6, 8: 5, 10: 5, 12: 3, 15: 3, 20: 2, 25: 1.5, 40: 0.7, 50: 0.5, 100: 0.3}
t.symbols({"7red": 4, "7yellow": 5, "bar2": 8, "bar1": 11, "pic1": 7, "SCATTER1=scatter_whole": (BODY + PAW, 0.2)}
          | {f"SCATTER{bets}=scatter_whole": 0 for bets in CATS if bets > 1})
t.machine({"7red": 120, "7yellow": 60, "pic1": 30, "bar2": 15, "bar1": 6,
           **{f"SCATTER-CREDITS {bets}": scatter(f"SCATTER{bets}", (bets, 2 * bets, 3 * bets), fixed=True) for bets in CATS}},
          lines=5, apart={"SCATTER1": 3}, mutable={"SCATTER1": {f"SCATTER{bets}": round(10 * often) for bets, often in CATS.items()}})
t.pictures({"scatter": BODY, "scatterhand": PAW})
t.fonts({"zd_fc_scatter.fnt": 56})
t.sounds({"zd_fc_feature.caf": "loop", "zd_fc_feature_ends.caf": "coins"})
t.texts(PAYTABLE_FC_SCATTER=say.pays_bets("%d", "%d"))
