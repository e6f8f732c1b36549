from make.kit import *

# Each pot's colour, its base in line bets, and how many of 1000 jackpot symbols stand for it.
POTS = {"mini": (CYAN, 15, 560), "minor": (GOLD, 30, 300), "major": (VIOLET, 75, 110), "grand": (GREEN, 300, 28), "mega": (RED, 1500, 2)}

t = Title("vud", "orient")
t.symbols({"wild": 1, "7green": 2, "7violet": 4, "7yellow": 5, "pic1": 7, "pic2": 11,
           "J1=scatter": ("jackpot", 0), **{f"J{n}=scatter": 0 for n in range(2, 6)}, "scatter": (0.2, 0, 0)})
t.machine({"wild": 500, "7green": 150, "7violet": 60, "7yellow": 30, "pic1": 15, "7*": 8, "pic2": 5,
           **{f"JACKPOT {n}": line(f"J{n}", {1: base}, wilds="", fixed=True) for n, (_, base, _) in enumerate(POTS.values(), 1)}},
          back=0.87, lines=3, mutable={"scatter": {f"J{n}": share for n, (_, _, share) in enumerate(POTS.values(), 1)}})
t.keys(PotContributions="0.015,0.012,0.01,0.005,0.002")
t.celebration(sound="feature_awesomesign", cheer="JACKPOT!")
for name, (tone, _, _) in POTS.items():
    named = slice_in(tone, 8).changed(lambda drawn: drawn + lettering(name.upper(), INK).at(0.17, 0.17, 0.66, 0.17))
    t.pictures({f"wofslice{name}": beyond_hub(named, 0.4)})
t.pictures({"backgroundjackpotbase": display(900, 92).sized(900, 92, (400, 40)), "otitlefeature": tip_title("5 JACKPOTS"), "wofbase": wheel_rim(filled=True),
            "woflampsoff": LAMP_OFF, "woflampson": LAMP_ON, "wofsliceglow": beyond_hub(slice_light(8), 0.4), "wofarrow": pointer(),
            "wofspinbase": wheel_hub("", 216), "b_wofspin_%s": wheel_hub("SPIN"), "b_wofspin_o": hub_glow()})
t.sounds({"feature_wheel_music": "music", "feature_spin_button": "tap", "feature_wheelappears": "transition", "feature_wheelstops": "win", "wheel_symbol": "feature"})
t.texts(HOTTIP_VUD_FEATURE=say.spin_wheel(say.a_jackpot), PAYTABLE_VUD_FEATURE=say.on_reel(1, say.awards(say.a_jackpot)))
