from make.kit import *

t = Title("cu", "island", mascot="parrot")
t.symbols({"wild": 1, "7x3": ("7red triple", (0.2, 0.6, 0.6)), "7x2": ("7red double", (0.4, 1, 1)), "7": 4,
           "maracasx3": ("maracas triple", (0.2, 1, 1)), "maracasx2": ("maracas double", (0.6, 1, 1)), "maracas": 5, "bar": 7, "trumpet": 9})
t.machine({"wild": 1000, "7*": (0, 0, 10, 20, 40, 80, 200, 400, 1500), "MARACAS*": (0, 0, 6, 12, 25, 50, 100, 250, 750), "bar": 8, "trumpet": 4},
          lines=3, counts_as={"*X3": 3, "*X2": 2})
