from make.kit import *

t = Title("cl", "royal", cast="queen")
t.symbols({"WILD=wildhelp": ("wild queen", runs(0.1)), "7red": 1, "7blue": 2, "7white": 2, "bar3": 3, "bar2": 4, "bar1": 6, "XX=blank_symbol.png": (EMPTY, 0)})
t.machine({"wild": 250, "7red": 150, "7blue": 80, "7white": 60, "7*": 15, "bar3": 30, "bar2": 20, "bar1": 10, "bar*": 3}, back=0.83, blanks="XX")
# At this height the parts just meet, when the title has pulled them together.
t.pictures({f"wild_{name}": tall("queen", part=part).sized(190, 145) for part, name in enumerate(("top", "center", "bottom"))})
t.texts(PAYTABLE_ROZUVEVAZ_NUDGE=say.both(say.wild, say.nudges_to_fill).lines(2))
