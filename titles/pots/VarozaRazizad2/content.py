from make.kit import *
from make.pots import three_pots

PAYS = {"wild": 400, "7cyan": 80, "7magenta": 40, "7*": 22, "pic1": 16, "pic2": 9, "pic3": 4}


def pot(symbols, cells, pay):
    return scatter(symbols, (0,) * (cells - 1) + (pay,), set="POTS", fixed=True)


t = Title("vo2", "neon", cast="cocktail note cherry")
t.symbols({"wild": (2, 2, 2, 0, 0), "J1=jackpot": (runs(1), 0, 0, 0, 0), "J2=jackpot": (0, 0, 0, runs(1, 6), 0), "J3=jackpot": (0, 0, 0, 0, runs(1, 5)),
           "7cyan": (3, 3, 3, 2, 3), "7magenta": (5, 4, 4, 2, 3), "pic1": (7, 6, 6, 3, 4), "pic2": (10, 8, 8, 3, 4), "pic3": (16, 13, 13, 4, 5)})
t.machine({**{symbols: {3: pay} for symbols, pay in PAYS.items()},
           "JACKPOT J1": pot("J1", 3, 15), "JACKPOT J2": pot("J1 J2", 6, 60), "JACKPOT J3": pot("J1 J2 J3", 9, 300)},
          back=0.85, window=(5, 5), lines=[path(*[row] * 5) for row in (2, 1, 3)], listed=False)
t.keys(PotContributions="0.03,0.02,0.015")
three_pots(t, plate="pot%slabel", title="pot%sword", font="potfont")
t.celebration(sound="jackpot", raised=40)
t.pictures({"ofeaturetitle": tip_title("3 JACKPOTS"), "potcoins{l,r}": coins(90, 56), "potcoins{ml,mr}": coins(50, 34)})
t.texts(HOTTIP_VO2_JACKPOT=say.reel_full_of("|"), PAYTABLE_VO2_JACKPOT=say.full_reels_of("|") / "" / "1 = MINI, 2 = MAJOR, 3 = GRAND")
