from make.kit import *

t = Title("cr", "fruit")
t.symbols({"7": 2, "bell": 4, "cherry": 3, "orange": 5, "MELON=watermelon": 5})
t.machine({"7": 200, "bell": 25, "melon": 15, "orange": 10, "cherry": {2: 3, 3: 20}})
