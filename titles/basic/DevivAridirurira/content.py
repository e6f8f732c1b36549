from make.kit import *

t = Title("pbl", "neon", colour="#1838a8", scenery="neon", mascot="orb")
t.symbols({"wild": 0.4, "wilddouble": (0, 0.2, 0.2), "wildtriple": (0, 0.2, 0), "7": (2, 4, 3), "7double": ("red 7 x2", 0.8), "7triple": ("red 7 x3", 0.4),
           "bar": ("blue bar1", (9, 5, 7)), "bardouble": ("blue bar1 x2", 1), "bartriple": ("blue bar1 x3", 0.4), "XX=": (4, 6, 5)})
t.machine({"W*": 60, "7*": 10, "bar*": 2}, lines=3, times={"*double": 2, "*triple": 3})
t.celebration(sound="awesomesign")
t.pictures({"oimgfeat": image("red 7 x2", "wildx3", "blue bar1 x2", size=96), "otitlefeat": tip_title("DOUBLE AND\nTRIPLE PAYS").sized(320, 96).changed(lambda title: title.at(0, 0.1, 1, 0.9))})
t.texts({"multiplies prizes by %d": say.multiplies("%d")})
