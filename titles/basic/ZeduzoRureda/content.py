from make import looks
from make.kit import *
from make.symbols import COLOURS

CHESTS = {"chest1": ("bronze", "3:50,5:35,8:15"), "chest5": ("blue", "10:55,15:30,20:15"), "chest6": ("red", "25:65,50:28,150:7")}  # line bets
# A key counts as four symbols, and a reel shows one chest at most: the count tells how many keys there are.
PER_KEY = (0, 0, 0, 0, 1, 1, 1, 0, 2, 2, 2)

t = Title("lkr", "knights", scenery="village dusk")


def chest(colour, shut=True):
    band = ribbon(" ", INK).at(0.04, 0.5, 0.92, 0.38)  # for the amount
    if shut:
        return looks.chest(COLOURS[colour], shut=True) + band
    return t.look(f"{colour} chest open") + heap(0.4, seed=21).at(0.2, 0.12, 0.6, 0.42) + band


t.symbols({"wild": ("wild key", (0, 0.5, 0.25)), "I1=chest1": (chest("bronze"), 1.5),
           "I2=chest5": (chest("blue"), 0.75), "I3=chest6": (chest("red"), 0.25),
           "7magenta": 3, "7green": 4, "barx3": ("bar3", 4), "barx2": ("bar2", 5), "barx1": ("bar1", 7)})
t.machine({"7magenta": 150, "7green": 50, "barx3": 30, "barx2": 16, "barx1": 8, "7*": 4,
           "RERARAD ARO": scatter("WILD I*", PER_KEY, counts_as={"WILD": 4}, fixed=True)}, back=0.81, apart={"I*": 3, "WILD": 3})
t.keys(feature={f"I{number}": table for number, (_, table) in enumerate(CHESTS.values(), 1)})
t.borders("reelborder{l,t,b}main")
t.celebration(sound="awesome_sign")
t.pictures({"wildkey": image("gold key"), "otitlefeat": tip_title("LUCKY KEY")})
t.pictures({f"{name}open": symbol(chest(colour, shut=False)) for name, (colour, _) in CHESTS.items()})
t.fonts({"chestfont": 52})
t.sounds({"keysymbol": "sparkle", "keyunlockschest": "coins"})
t.texts(HOTTIP_LKR_FEATURE=say.opens_chests.lines(2), PAYTABLE_LKR_WILD=say.opens_chests)
