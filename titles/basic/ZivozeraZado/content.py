from make.kit import *

t = Title("dg", "jewels")
t.symbols({"emerald": 5, "emerald2x": 2, "emerald3x": 1, "ruby": 5, "ruby2x": 2, "ruby3x": 1, "saphire": 5, "saphire2x": 2, "saphire3x": 1,
           "wild": ("wild brilliant", 1)})
t.machine({"wild": 1500, "ruby*": 3, "saphire*": 2, "emerald*": 1}, times="*x")
