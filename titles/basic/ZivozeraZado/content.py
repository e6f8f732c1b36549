from make.kit import *

t = Title("dg", "jewels")
t.symbols({"emerald": (12, 1, 4), "emerald2x": 1, "emerald3x": 0.6, "ruby": (1, 9, 1), "ruby2x": 1, "ruby3x": 0.6,
           "saphire": (4, 3, 12), "saphire2x": 1, "saphire3x": 0.6,
           "wild": ("wild brilliant", 1)})
t.machine({"wild": 500, "ruby*": 25, "saphire*": 5, "emerald*": 3}, times="*x")
