from make.kit import *
from make.pots import three_pots

OUTER_REELS = sum(cell(reel, row) for reel in (0, 2) for row in (1, 2, 3))

t = Title("pc", "pets", cast="cat dog parrot turtle fish", tile="square")
t.symbols({"wild": (2, 3, 2), "pic1": (runs(1), 3, runs(1)), "pic2": (runs(1, 4), 5, runs(1, 4)), "pic3": (runs(2, 4), 6, runs(2, 4)),
           "pic4": 10, "pic5": 13}, size=(190, 118))
pots = {f"JACKPOT J{pot}": scatter(symbol, {6: pay}, at=OUTER_REELS, fixed=True)
        for pot, symbol, pay in ((1, "pic3", 50), (2, "pic2", 200), (3, "pic1", 750))}
t.machine({"wild": 300, "pic1": 40, "pic2": 20, "pic3": 10, "pic4": 6, "pic5": 3} | pots, back=0.865)
t.keys(PotContributions="0.024,0.016,0.012")
three_pots(t, plate="%sbase", title="%sword", font="potfont")
t.celebration(sound="total_bonus_win")
t.pictures({"otitle{grand,major,mini}": words("{} JACKPOT", 340, 52), "{major,mini}coins": coins(80, 50), "grandcoins{l,r}": coins(52, 36)})
t.sounds({"jackpot": "feature"})
t.texts({f"PAYTABLE_PC_FEATURE_{row}": say.cover_outer_reels("|") / say.awards(say.jackpot(pot)) for row, pot in enumerate(("GRAND", "MAJOR", "MINI"), 1)},
        HOTTIP_PC_FEATURE=say.cover_outer_reels("|").lines(1))
