from make.kit import *

# The colour of its name on the bar, how often it is on a reel, and line bets.
JACKPOTS = {"mini": ("cyan", 3, 100), "minor": ("yellow", 2, 200), "major": ("violet", 1.5, 400), "grand": ("green", 1, 1000), "mega": ("red", 0.5, 5000)}
WILD = tile("square", ROYAL, "gold") + motif("moon").at(0.08, 0.4, 0.36, 0.44) + ribbon("WILD", MAGENTA).at(0.08, 0.1, 0.84, 0.29)

t = Title("mon", "spooky")
t.symbols({"W2=wildmultip": (WILD, (0.5, 0, 0.5)), "W5=wildmultip": (0, 0.5, 0),
           **{f"J{name.upper()}=jackpot{name}": (f"{colour} jackpot{name}", often) for name, (colour, often, _) in JACKPOTS.items()}, "pic1": 4, "pic2": 6, "pic3": 8})
t.machine({**{f"JACKPOT-{name.upper()}": line(f"J{name}", pay, wilds="", fixed=True) for name, (*_, pay) in JACKPOTS.items()},
           "pic1": 20, "pic2": 9, "pic3": 4, "ANY JACKPOTS": line("J*", 2, wilds="", fixed=True)}, times="W*")
t.celebration(sound="jackpot_sign", title="bpawesome", raised=20)
t.pictures({"fbarjackpots": display(930, 92).sized(930, 92, (384, 40)), "otitlefeature": tip_title("MULTIPLIERS"),
            "pjackpot{mini,minor,major,grand,mega}": words("{} JACKPOT", 380, 46)})
t.fonts({"wildmultipfont": 70})
t.sounds({"jackpot_symbols": "jackpot", "moon_wild_multiplier_symbol.m4a": "sparkle"})
t.texts(HOTTIP_MON_FEATURE=say.wilds_up_to(5).lines(2), PAYTABLE_MON_MULTIPLIERS=say.wilds_multiply)
