from make.kit import *

t = Title("mn", "arabia", cast="moon genie lamp sword ruby")
t.symbols({"pic1": ("scatter moon", 0.3), "pic1x5": ("scatter moon x5", (0, 0.1, 0))})
for number, count in ((2, 4), (3, 5), (4, 7), (5, 9)):
    t.symbols({f"pic{number}": count, f"pic{number}x5": 0.3})
t.machine({"SCATTER-CREDITS": scatter("PIC1*", (1, 10, 200), times="PIC1X5", maxMultiplierPerReel=5, fixed=True),
           "PIC2*": 40, "PIC3*": 20, "PIC4*": 10, "PIC5*": 5}, lines=5, bet=2, times="*X5", apart={"PIC1*": 3})
t.celebration(sound="multiplier_awesome_sign")
t.pictures({"ofeattitle": tip_title("FIVEFOLD"), "ofeatimg": (70, 60, times(5).at(-0.9, -1.1, 2, 2))})
t.texts(HOTTIP_MN_FEATURE="|" + say.multiplies(5), PAYTABLE_MN_FEATURE="|" + say.multiplies(5), PAYTABLE_MN_SCATTER=say.anywhere)
