from make.kit import *

t = Title("fp", "jungle", mascot="panther")
t.symbols({"wild": 1, "7green": 2, "7red": 3, "7violet": 4, "bar2": 8, "bar1": 9})
t.machine({"wild": 1000, "7green": 150, "7red": 75, "7violet": 40, "7*": 10, "bar2": 6, "bar1": 3}, lines=3)
