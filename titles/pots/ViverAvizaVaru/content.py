from make.kit import *
from make.look import nothing
from make.pots import amount_plate, coloured_pots

TICKETS = {"grand": 5, "major": 4, "minor": 3}

t = Title("lll", "circus")
t.symbols({"wild": 2, "pic1": 2, "pic2": 2, "pic3": 3, "pic4": 4, "pic5": 5, "pic6": 6, "ticket": ("free ticket", 2),
           **{f"ticket{pot}": (plaque(pot.upper(), coloured_pots[pot], motif("ticket")), 0) for pot in TICKETS}})
t.machine({"wild": 200, "pic1": 60, "pic2": 40, "pic3": 22, "pic4": 12, "pic5": 7, "pic6": 4, "BONUS": bonus("ticket", 10)}, back=0.58, apart={"ticket": 3})
t.free_games({"ticketgrand": 0.4, "ticketmajor": 0.5, "ticketminor": 0.6}, {"SCATTER": free_spins("ticket", 10)})
t.keys(PotContributions="0.01,0.015,0.02", PotBases="200,50,15", JackpotTriggers=",".join(map(str, TICKETS.values())))
for pot, count in TICKETS.items():
    colour, first = coloured_pots[pot], 56 if pot == "minor" else 40
    sockets = sum((orb(darker(GREY, 0.5)).at((118 + first + 16 * i - 7) / 236, 0.25, 14 / 236, 0.5) for i in range(count)), nothing())
    t.pictures({f"f{pot}base": (236, 44, amount_plate(colour), (98, 20)), f"f{pot}basedots": (236, 44, sockets, (98, 20)),
                f"f{pot}dot": (17, 17, orb(lighter(colour, 0.35))), f"f{pot}title": (130, 32, tab(pot.upper(), colour, t.theme.metal))})
t.fonts({"fjackpotfont": 36}, colour=WHITE)
t.celebration(sound="jackpot", cheer="JACKPOT!")
t.pictures({"ofeaturetitle": tip_title("3 JACKPOTS"), "ofeatureimg": image("ticket", size=80)})
t.sounds({"ticket_symbols": "feature"})
t.texts(HOTTIP_LLL_FEATURE=say.in_free_games(say.collect(say.tickets, say.a_jackpot)).lines(2), PAYTABLE_LLL_FREE_GAMES=say.award(say.scatters(3), say.free_games(10)).lines(2),
        PAYTABLE_LLL_FEATURE=say.in_free_games(say.collect("3/4/5", say.the_jackpot)))
