from make.kit import *

t = Title("ff", "fruit", mascot="")
for fruit, count in {"cherry": 5, "lemon": 4, "orange": 3, "plum": 2.5, "watermelon": 1.5}.items():
    t.symbols({fruit: count, f"{fruit}j": 0.5})
t.symbols({"XX=": 0})
t.machine({"JACKPOT": line("*J", 500, fixed=True), "WATERMELON*": 150, "PLUM*": 80, "ORANGE*": 50, "LEMON*": 30, "CHERRY*": 20, "* -XX": 3},
          lines=5, wilds="", blanks="XX")
t.pictures({"jackpot": (210, 70, ribbon("JACKPOT", RED), ON_REELS)})
t.texts(PAYTABLE_FF_JACKPOT=say.any(3), PAYTABLE_FF_PAYS=say.pay_number(""))
