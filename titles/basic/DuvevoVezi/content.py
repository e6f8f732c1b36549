from make.kit import *

t = Title("ca", "fiesta", cast="chilli")
t.symbols({"W10=chillix10": ("violet chilli x10", (0, 0.2, 0)), "W5=chillix5": ("red chilli x5", (0, 0, 0.2)),
           "W4=chillix4": ("orange chilli x4", (0.2, 0, 0)), "W3=chillix3": ("yellow chilli x3", (0, 0.2, 0.2)),
           "W2=chillix2": ("green chilli x2", (0.6, 0.4, 0.4)), "7green": 2, "7red": 3, "bar3": 3, "bar2": 4, "bar1": 5, "XX=": 0})
t.machine({"W*": 200, "7green": 100, "7red": 60, "bar3": 30, "bar2": 20, "7*": 15, "bar1": 10, "BAR*": 3}, lines=9, times="W*", blanks="XX")
t.celebration(sound="totalbonuswin")
t.pictures({"otitlefeature": tip_title("HOT CHILLIES"),
            "omultipliers": image("green chilli x2", "yellow chilli x3", "orange chilli x4", "red chilli x5", "violet chilli x10", size=58)})
t.texts(HOTTIP_CA_FEATURE=say.wilds_multiply)
