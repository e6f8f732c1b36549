from make.kit import *

from titles.basic.multiplied import in_forms

t = Title("rd", "pets", colour="#d06820", cast="dog cat rabbit")
t.symbols({"wild": 0.4} | in_forms({"pic1": (3, 4, 2), "pic2": (9, 4, 5), "pic3": (5, 9, 10)}, "{}{}x"))
t.machine({"wild": 780, "pic1*": 15, "pic2*": 4, "pic3*": 2}, lines=3, times="*x")
