from make.kit import *

t = Title("cr", "fruit")
t.symbols({"7": 3, "bell": 4, "cherry": 3, "orange": 5, "MELON=watermelon": 5})
t.machine({"7": 60, "bell": 25, "melon": 15, "orange": 10, "cherry": {2: 3, 3: 20}})
