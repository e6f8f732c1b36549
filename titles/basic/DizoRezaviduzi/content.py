from make.kit import *

t = Title("rm", "space", cast="rocket ufo planet sun moon")
t.symbols({"pic1": 2, "pic2": 3, "pic3": 4, "pic4": 5, "pic5": 6,
           "wild1x": (0.5, 0.4, 0.5), "wild2x": (0, 0.4, 0), "wild3x": (0, 0.2, 0), "wild4x": (0, 0.2, 0), "wild5x": (0, 0.1, 0),
           "wild10x": (0, 0.1, 0), "wild25x": (0, 0.1, 0)})
t.machine({"pic1": 60, "pic2": 25, "pic3": 12, "pic4": 6, "pic5": 3}, times="W*")
