from make.kit import *
from make.pots import pot_sign, three_pots

t = Title("vez", "jewels", colour="#a0204c")
t.symbols({"wildx10": (0, 0.2, 0), "wildx5": (0, 0.6, 0), "wildx2": (0, 3, 0), "wild": (3, 0, 3),
           "7green": 2, "7red": 3, "7yellow": 4, "bar3": 5, "bar2": 5, "bar1": 6})
t.machine({"JACKPOT J1": line("wildx10 wild", 1000, wilds="", times="", fixed=True),
           "JACKPOT J2": line("wildx5 wild", 200, wilds="", times="", fixed=True),
           "JACKPOT J3": line("wildx2 wild", 75, wilds="", times="", fixed=True),
           "7green": 40, "7red": 25, "7yellow": 18, "bar3": 12, "bar2": 8, "bar1": 5},
          back=0.87, lines=5, times="WILDX*")
t.keys(PotContributions="0.01,0.015,0.025")
three_pots(t, plate="base%s", title="title%s", font="jackpotfont", called={"mini": "MINOR"})
t.celebration("bp", sound="total_bonus_win", won="pyouvewon", font="pfont")
t.pictures({"ofeattitle": tip_title("3 JACKPOTS"), "ofeatimggrand": pot_sign("wildx10", "GRAND"),
            "ofeatimgmajor": pot_sign("wildx5", "MAJOR"), "ofeatimgmini": pot_sign("wildx2", "MINOR")})
