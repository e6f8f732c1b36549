from make.kit import *

t = Title("tb", "love", colour="#b03090", cast="butterfly rose ring")
rows = {"wild": 0.8}
for name, count in {"pic1": 2, "pic2": 2.6, "pic3": 3, "bar3": 4, "bar2": 5, "bar1": 6}.items():
    rows |= {f"{name}x3": 0.2, f"{name}x2": 0.4, name: count}
t.symbols(rows)
t.machine({"wild": 1000, "pic1*": 60, "pic2*": 35, "pic3*": 20, "bar3*": 12, "bar2*": 7, "bar1*": 4}, lines=9, times="*x?")
t.pictures({"x{2,3}": image("x{}")})
