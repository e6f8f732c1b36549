from make.kit import *

t = Title("bz", "neon", border="neon", mascot="bolt")
t.symbols({"wildon": 0.5, "bar3on": 1.5, "bar2on": 2, "bar1on": 3, "bar3off": 4, "bar2off": 5, "bar1off": 6})
t.machine({"wildon": 1000, "bar3on": 200, "bar2on": 100, "bar1on": 50, "BAR*ON": 15, "BAR3*": 10, "BAR2*": 5, "BAR1*": 3}, lines=3)
