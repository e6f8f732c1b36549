from make.kit import *

t = Title("lt", "circus", cast="lion")
# At this height the parts join when top and bottom have moved towards the middle.
PARTS = {f"{name.upper()}=wild_{name}": (tall("lion", part=part).sized(190, 145).coloured(RED), 0) for name, part in (("bottom", 2), ("center", 1), ("top", 0))}
t.symbols({"WILD=wildhelp": ("wild lion", runs(1)), "7red": 2, "7blue": 3, "7white": 3, "bar3": 3, "bar2": 4, "bar1": 5, "XX=blank": 0} | PARTS)
t.machine({"wild": 300, "7red": 100, "7blue": 60, "7white": 40, "bar3": 25, "bar2": 15, "7*": 10, "bar1": 8, "BAR*": 3}, lines=5, blanks="XX")
