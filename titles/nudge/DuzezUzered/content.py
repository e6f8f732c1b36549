from make.kit import *

t = Title("lc", "irish")
t.symbols({"wild": ("wild clover", 0.25), "horseshoe": 6, "7g": ("7green", 2), "7y": ("7yellow", 2), "bar2": 3, "bar1": 4, "XX=": 0})
t.machine({"wild": 400, "horseshoe": {1: 1, 2: 8, 3: 100}, "7g": 80, "7y": 60, "7*": 20, "bar2": 30, "bar1": 15, "bar*": 6}, back=0.72,
          lines=[MIDDLE_ROW], bet=5, blanks="XX")
t.texts(PAYTABLE_NUDGE=say.wild / say.on_a_line(say.blanks_drop))
