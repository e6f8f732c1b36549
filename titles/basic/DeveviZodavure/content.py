from make.kit import *

PRESENT = motif("present").inset(0.0) + ribbon(" ", GREEN).at(0, 0.2, 1, 0.38)

t = Title("ssu", "winter", cast="snowman tree")
t.symbols({"WSANTA=winsanta": ("wild santa", 0.75), "pic1": 2, "pic2": 3, "bar3": 3, "bar2": 4, "bar1": 5,
           **{f"I{number}=winbase": (PRESENT, 1) for number in range(1, 5)}})
t.machine({"WSANTA": 300, "pic1": 40, "pic2": 20, "bar3": 12, "bar2": 8, "bar1": 4, "RERARAD ARO": line("I*", 1, fixed=True)}, back=0.62)
t.keys(feature={"I1": "2:5,3:3,5:2", "I2": "3:5,5:3,8:2", "I3": "5:6,10:3,15:1", "I4": "10:12,25:6,60:3,150:2"})
t.celebration(sound="instant_win", raised=12, coins_raised=18)
t.pictures({"otitle": (340, 56, lettering("INSTANT WIN", ROYAL).at(0, 0.2, 1, 0.8), 0.45),
            "oimg": (260, 76, PRESENT.at(0, 0, 0.33, 1) + PRESENT.at(0.33, 0, 0.33, 1) + PRESENT.at(0.66, 0, 0.33, 1)),
            "helpsymcoins": symbol(PRESENT + lettering("$$$", INK, 0.9).at(0.2, 0.24, 0.6, 0.3)),
            "winarrowon": symbol(emblem(s.ARROW, YELLOW), (44, 44))})
t.fonts({"instantwinfont": 52})
t.texts(HOTTIP_SSU_FEATURE=tuple(say.pays_sum), PAYTABLE_SSU_INSTANT_CREDITS=say.on_a_line(say.pays_sum))
