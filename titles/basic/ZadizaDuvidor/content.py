from make.kit import *

t = Title("ds", "casino", mascot="", style=0)
t.symbols({"wildx2": (0.5, 0, 0.5), "wildx3": (0, 0.5, 0), "7": 4, "bar": 6, "cherry": 8,
           "7bar": (t.look("7").at(0.1, 0, 0.8, 0.8) + t.look("bar").at(0, 0.27, 1, 1), 0.5), "cherrybar": 1,
           "7cherry": (t.look("7").at(-0.1, 0, 0.9, 0.9) + motif("cherry").at(0.35, 0.35, 0.65, 0.65), 0.5)})
t.machine({"W*": 150, "7": 50, "7*": 20, "*BAR": 8, "*CHERRY*": 3}, lines=3, bet=2, times="W*")
