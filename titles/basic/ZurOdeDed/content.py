from make.kit import *

t = Title("bzc", "safari", name="Zur Ode Ded", cast="elephant zebra crocodile drum")
LION = tile("round", RED, "gold") + motif("lion").inset(0.12)
t.symbols({"WILD=wildbase": (LION, 0.5), "WILDx2=wildbase": 0.5, "WILDx3=wildbase": (0.25, 0.25, 0),
           "WILDx5=wildbase": (0, 0.25, 0), "WILDx10=wildbase": (0, 0, 0.25), "pic1": 4, "pic2": 6, "pic3": 7, "pic4": 8})
t.machine({"W*": 200, "pic1": 50, "pic2": 20, "pic3": 10, "pic4": 5}, lines=5, bet=2, times="W*")
t.celebration(sound="bzc_awesome_sign.m4a")
# A badge's middle lies on the symbol's lower edge, so its letters stand in its upper half.
BADGES = {"wildword": ("WILD", ROYAL), "wildx2": ("x2", AZURE), "wildx3": ("x3", GREEN), "wildx5": ("x5", ORANGE), "wildx10": ("x10", MAGENTA)}
t.pictures({name: (160, 140, lettering(*letters).at(0, 0, 1, 0.5), ON_REELS) for name, letters in BADGES.items()})
t.pictures({"oimgfeat": (120, 100, LION, 0.45), "otitlefeat": tip_title("WILD UP TO x10")})
t.texts(PAYTABLE_BZC_WILD=say.wilds_up_to(10))
