from make.kit import *

t = Title("cg", "spooky", tile="glow", cast="pumpkin ghost skull potion moon candy")
t.symbols({"wild": 1.5, "symbol1": 2, "symbol2": 3, "symbol3": 4, "symbol4": 5, "symbol5": 6, "symbol6": 7})
t.machine({"wild": 500, "symbol1": 150, "symbol2": 60, "symbol3": 30, "symbol4": 15, "symbol5": 10, "symbol6": 5}, lines=9)
DARK = rgb("#2a1c38")
t.pictures({"zd_s_reeldarkbasec.png": REEL_BASE.coloured(DARK), "zd_s_reeldarkbasel.png": REEL_BASE_EDGE.coloured(DARK),
            "zd_s_reeldarkc.png": REEL_GLASS, "zd_s_reeldark{l,r}.png": REEL_RAIL.dull()})
