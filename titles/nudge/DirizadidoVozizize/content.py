from make.kit import *

t = Title("mt", "classic", scenery="stripes")
t.symbols({"wild": 0.5, "7blue": 1, "7green": 2, "7red": 2, "bar3": 3, "bar2": 3, "bar1": 4, "XX=": 0})
t.machine({"wild": 1000, "7blue": 200, "7green": 80, "7red": 60, "bar3": 30, "bar2": 20, "bar1": 10, "bar*": 4}, back=0.115, lines=[MIDDLE_ROW], bet=5,
          blanks="XX")
t.texts(PAYTABLE_VUROVOREV_NUDGE=say.nudges_to_win)
