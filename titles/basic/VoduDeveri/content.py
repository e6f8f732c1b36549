from make.kit import *

t = Title("wa", "ice", colour="#3838b0", scenery="mountains", mascot="wolf")
t.symbols({"wild": 1, "7green": 2, "7cyan": 3, "barx2": ("bar2", 4), "barx1": ("bar1", 7), "crystalmagenta": 3, "crystalyellow": 4})
t.machine({"wild": 750, "7green": 200, "7cyan": 50, "7*": 12, "crystalmagenta": 30, "crystalyellow": 20, "crystal*": 4, "barx2": 15, "barx1": 6})
