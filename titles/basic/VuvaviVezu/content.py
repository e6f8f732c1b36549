from make.kit import *

t = Title("mz", "show", mascot="mask", style=9)
for name, count in {"wild": 0.4, "7b": 1.6, "7g": 2.6, "7r": 4, "bar1": 13}.items():
    t.symbols({name: count, f"{name}x2": (0.2, 0, 0.2), f"{name}x3": (0.1, 0, 0.1), f"{name}x4": (0, 0.1, 0), f"{name}x5": (0, 0.1, 0)})
t.machine({"W*": 500, "7B*": 100, "7G*": 50, "7R*": 25, "7*": 8, "BAR*": 4}, lines=1, bet=5, times="*X?")
t.pictures({"x{2..5}": BADGE._replace(phone=0.5)})
