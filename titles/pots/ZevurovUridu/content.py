from make.kit import *
from make.pots import logo_celebration, one_pot

t = Title("gg", "jungle")
t.symbols({"7blue": 4, "7green": 5, "7yellow": 6, "bar3": 6, "bar2": 7, "bar1": 7, "wild": (plaque("WILD", ORANGE, motif("gorilla")), runs(1, 8))})
# The pot is the only feature, won when wilds fill the reels: seldom, but for 70 bets.
t.machine({"wild": line("wild", 50, fixed=True), "7blue": 25, "7green": 16, "7yellow": 10, "bar3": 6, "bar2": 4, "bar1": 2}, back=0.85)
t.keys(MinimumBet=50, PotContribution=0.06)
one_pot(t, plate="jackpotlabel", title="jackpottitle", font="jackpotlabelfont")
logo_celebration(t, {"winnergorilla": "gorilla"}, "winnerlabel", "winnernumbers", height=1)
t.pictures({"winnertitle": words("JACKPOT!", 520, 110), "winnercoin": coins(150, 110), "winnerspark": (48, 48, glint()),
            "titlehottip": words("GORILLA POT", 310, 46), "info": INFO})
t.sounds({"wild_bigwin": "jackpot"})
t.texts(PAYTABLE_ZEVUROVURIDU_JACKPOT=say.in_all_cells("|") / say.awards(say.the_jackpot))
