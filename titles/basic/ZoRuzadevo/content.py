from make.kit import *

t = Title("fu", "orient", colour="#0c7868", scenery="bamboo", mascot="panda")
# What three scatters pay in total bets, and how often. All scatters of a spin are the same one.
PRIZES = {3: 14, 5: 20, 8: 18, 10: 15, 12: 9, 15: 8, 18: 5, 20: 4, 25: 3, 38: 2, 50: 1, 88: 0.6, 100: 0.3, 288: 0.1}
t.symbols({"wild": 1, "koi": 2, "pig": 3, "turtle": 4, "bar2": 9, "SCATTER3=scatter": (plaque("SCATTER", VIOLET, motif("lantern")), 2)}
          | {f"SCATTER{bets}=scatter": 0 for bets in PRIZES if bets > 3}, size=(155, 155))
t.machine({"wild": 200, "koi": 40, "pig": 20, "turtle": 10, "koi pig turtle": 2, "bar2": 1,
           **{f"SCATTER-CREDITS {bets}": scatter(f"SCATTER{bets}", bets, fixed=True) for bets in PRIZES}},
          lines=1, apart={"SCATTER3": 3}, mutable={"SCATTER3": {f"SCATTER{bets}": round(10 * often) for bets, often in PRIZES.items()}})
t.digits("scatternumbers", 72, 88, "0123456789x")
t.sounds({"scatter_symbol": "feature"})
t.texts(PAYTABLE_FU_SCATTER=say.award(say.scatters(3), say.bets_between("%d", "%d")))
