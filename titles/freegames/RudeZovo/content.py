from make.kit import *

GAMES = {9: 0.2, 6: 0.1, 3: 0.1}  # how often each stands on the last reel

t = Title("jw", "jewels")
t.symbols({"wildx9": (0, 0.2, 0), "wildx6": (0, 0.4, 0), "wildx3": (0, 1, 0), "pic1": runs(3, 2), "7green": runs(3), "7red": runs(4), "7yellow": runs(5),
           **{f"freegames{n}": (0, 0, count) for n, count in GAMES.items()}})
t.machine({"pic1": 60, "7green": 25, "7red": 12, "7yellow": 6, **{f"BONUS#{n}": bonus(f"freegames{n}", {1: n}, index=1) for n in GAMES}},
          back=0.69, bet=4, times="W*", apart={"FREE*": 3})
t.free_games({"wildx3": (0, 4, 0)}, {f"SCATTER#{n}": free_spins(f"freegames{n}", {1: n}) for n in GAMES})
t.sounds({"zd_jw_wild_symbol.caf": "feature"})
