from make.kit import *

t = Title("w7", "magic", colour="#1868a8", scenery="clouds day", mascot="rainbow")
t.symbols({"wild7x": (0, 0.2, 0), "wild5x": (0, 0, 0.2), "wild2x": (0.4, 0.2, 0.2), "7blue": 1.6, "7green": 2, "7red": 2.4, "7violet": 3, "7yellow": 4, "XX=": 8})
t.machine({"W*": 100, "7blue": 40, "7green": 25, "7red": 15, "7violet": 10, "7yellow": 5, "7*": 1}, lines=1, times="W*")
