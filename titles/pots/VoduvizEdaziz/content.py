from make.kit import *

BASE = 15  # of each pot, in line bets

t = Title("js", "city", scenery="village dusk", colour="#0c7068", mascot="bills")
safe = t.look("vault").at(0.12, 0.11, 0.76, 0.76) + screen(rim="gold").at(0.06, 0.55, 0.88, 0.34) + lettering("JACKPOT", RED).at(0.08, 0.13, 0.84, 0.26)
t.symbols({"W1=wild": (2, 0, 0), "W2=wild": (0, 2, 0), "W3=wild": (0, 0, 2), "J1=jackpot": (safe, (1, 0, 0)), "J2=jackpot": (0, 1, 0), "J3=jackpot": (0, 0, 1),
           "7green": 4, "7yellow": 6, "bar2": 9, "bar1": 12})
t.machine({"W*": 156, "7green": 95, "7yellow": 29, "7*": 9, "bar2": 6, "bar1": 2,
           "JACKPOT:J1+J2+J3": scatter("J*", (0, 0, 3 * BASE), set="POTS", fixed=True), "JACKPOT:TWO": scatter("J*", (0, 2 * BASE), set="POTS", fixed=True)},
          back=0.85, lines=3)
t.keys(PotContributions="0.03,0.02,0.015")
t.fonts({"zd_f_jackpot.fnt": 38})
t.sounds({"jackpot_symbol": "jackpot"})
t.texts(PAYTABLE_VODUVIZEDAZIZ=say.or_more_in_view(2) / say.pays_sum)
