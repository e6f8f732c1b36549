from make.kit import *
from make.pots import digital_pots

POTS = {"mini": (AZURE, 3, 10), "major": (GREEN, 2, 50), "grand": (RED, 1, 250)}  # colour, count of each picture, base
LINES = 5

t = Title("paw", "woods", cast="wolf bear eagle fox owl", tile="none")
symbols = {}
for number, count in enumerate((8, 13, 19, 25, 30), 1):
    symbols[f"pic{number}"] = count
    for pot, (colour, marked, _) in POTS.items():
        symbols[f"pic{number}{pot}"] = (tile("square", colour, "gold") + t.look(f"pic{number}").at(0.19, 0.06, 0.62, 0.6)
                                        + ribbon(pot.upper(), colour, "gold").at(0.02, 0.54, 0.96, 0.33), marked)
t.symbols(symbols)
pots = {f"JACKPOT J{number}": line(f"*{pot}", base * LINES, fixed=True) for number, (pot, (_, _, base)) in enumerate(POTS.items(), 1)}
pictures = {f"PICTURE {number}": line(f"pic{number}*", pay, fixed=True) for number, pay in enumerate((110, 18, 12, 8, 5), 1)}
t.machine(pots | {"MARKED": line("*mini *major *grand", 5, fixed=True)} | pictures, back=None, lines=LINES)
t.keys(PotContributions="0.024,0.016,0.012", PotBases=",".join(str(base) for _, _, base in POTS.values()))
digital_pots(t)
t.celebration(sound="jackpots_wesome_sign", base="bbase")
t.pictures({f"helpsymjackpot{pot}": tile("square", colour, "gold") + ribbon(pot.upper(), colour, "gold").at(0, 0.25, 1, 0.5)
            for pot, (colour, _, _) in POTS.items()} | {"otitlefeat": tip_title("3 JACKPOTS")})
t.texts({f"PAYTABLE_PAW_AWARDS_{pot.upper()}": say.win(say.jackpot(pot.upper())) for pot in POTS},
        PAYTABLE_PAW_ANY_3=say.any(3).lines(2), HOTTIP_PAW_FEATURE=say.marks_win.lines(2))
