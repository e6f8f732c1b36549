from make.kit import *

t = Title("we", "woods", colour="#286098", scenery="mountains", mascot="eagle")
t.symbols({"7green": 2, "7red": 2, "7violet": 3, "bar3": 4, "bar2": 5, "bar1": 6, "wildx4": (0, 0.4, 0), "wildx3": (0, 0.2, 0.4), "wildx2": (0.6, 0.4, 0.2)})
t.machine({"7green": 75, "7red": 50, "7violet": 30, "7*": 3, "bar3": 16, "bar2": 10, "bar1": 5}, times="W*")
