from make.bonus import bonus_pot, cell_bonus
from make.kit import *

BET = 20
PRIZES = {0.5: 50, 1: 30, 2: 12, 3: 6, 10: 3, 25: 1}  # total bets: weight

t = Title("mnm", "magic", colour="#1c3a4e")
# No number stands on the middle reel: the grid's centre would spin it away.
t.symbols({"wild": (0, 2, 1), "pic1": runs(1, 2), "pic2": runs(2, 2), "pic3": runs(2), "pic4": runs(2, 4), "pic5": runs(3, 4),
           "NUMBER=": ([1, runs(1, 2)], 0, [2, runs(1, 2)])})
t.machine({"pic1": 100, "pic2": 40, "pic3": 20, "pic4": 10, "pic5": 5, "BONUS": bonus("NUMBER", {3: 1})},
          back=0.63, lines=WAYS, bet=BET, apart={"NUMBER": 4})
t.keys(PotContribution=0.02, PotBases="100", feature={"I1": ",".join(f"{bets * BET:g}:{weight}" for bets, weight in PRIZES.items())},
       bonus={"feature": {"window": {"width": 3, "height": 3}, "Spins": 3,
                          "PrizeSets": ["0:918,J:2,ALL:80", "0:1400," + ",".join(f"{bets}:{weight}" for bets, weight in PRIZES.items())]}})
cell_bonus(t, blank="watermark", cover="transitioncover", counter="orpcsrbase", lit="orpcsrnumber%don", unlit="orpcsrnumber%doff", font=None)
bonus_pot(t, plate="jackpotbase", title="jackpottitle", font="jackpotfont")
t.fonts({"icfont": 74}, colour=YELLOW)
t.celebration(sound="awesomesign", raised=20)
t.pictures({"otitlefeat": tip_title("MAGIC CELL"), "oimgfeat": words("100", 56, 30), "allwin": words("WIN\nALL", 160, 116).sized(160, 116, ON_REELS)})
t.sounds({"orpc_music": "music", "scatter_transition": "transition", "orpc_credits_symbol": "coins", "orpc_reelstop": "stop"})
t.texts(HOTTIP_MNM_FEATURE=say.start("3 x |", say.the_bonus), PAYTABLE_MNM_BONUS=say.start(say.prize_symbols(3), say.the_bonus) / say.lock_and_spin,
        PAYTABLE_MNM_JACKPOT=say.centre_pays_all)
