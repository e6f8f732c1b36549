from make.kit import *

t = Title("mh", "winter", cast="santa")
for name, count in {"wild": 0.4, "pic1": 6, "7": 10, "bar": 14}.items():
    t.symbols({name: count, f"{name}x2": (0.2, 0, 0.2), f"{name}x3": (0.1, 0, 0.1), f"{name}x4": (0, 0.1, 0), f"{name}x5": (0, 0.1, 0)})
t.machine({"W*": 200, "PIC1*": 30, "7*": 10, "BAR*": 4}, lines=3, bet=2, times="*X?")
