from make.kit import *

t = Title("gd", "knights", mascot="dragon")
SYMBOLS = {"7": ("7red", 5), "bar3": ("bar3", 2), "bar2": ("bar2", 3), "bar1": ("bar1", 4),
           "wildbx5": ("wildx5", (0, 0.1, 0)), "wildbx4": ("wildx4", (0, 0.1, 0)), "wildbx3": ("wildx3", (0, 0.2, 0)), "wildbx2": ("wildx2", (0, 0.3, 0)),
           "wilda": ("wild sword", (1, 0, 0)), "wildb": ("wild", (0, 0.3, 0)), "wildc": ("wild shield", (0, 0, 1))}
# Taller frames bring the title's wide rows back into the window.
t.symbols({name: (t.look(what).at(0, 0.09, 1, 0.82), count) for name, (what, count) in SYMBOLS.items()} | {"XX=": 0}, size=(190, 188))
t.machine({"W*": 500, "bar3": 80, "bar2": 40, "7": 25, "bar1": 20, "BAR*": 5}, lines=10, times="WILDBX*", blanks="XX")
t.pictures({"wildhelp": "wild"})
