from make.kit import *
from make.pots import one_pot

t = Title("hj", "spooky", cast="ghost skull", mascot="")
t.symbols({"wild": ("orange wild", 2), "pic2": 3, "pic1": 4, "bar2": 6, "bar1": 8, "special": (halo(ORANGE, 1.2) + t.look("pumpkin").inset(0.06), 1)})
t.machine({"wild": 200, "pic2": 93, "pic1": 18, "bar2": 8, "bar1": 4}, back=0.81, lines=3)
t.keys(MinimumBet=30, PotContribution=0.135, CoinsToAccumulate=30, BetToAccumulate=50000, SymbolToAccumulate="SPECIAL")
one_pot(t, plate="jackpotlabel", title="jackpotlabeltitle", font="jackpotlabelfont", size=(260, 56))
lantern = Kind(130, 120, lambda f: f.look("pumpkin"), ON_REELS)
t.pictures({"idle/hj_a_jackobaridle_{01..24}.png": twinkling(bouncing(lantern)), "win/hj_a_jackobarwin_{01..33}.png": bouncing(lantern),
            "a_batparticle_{01..05}": Kind(80, 64, lambda f: f.look("bat").at(0, 0.1 * abs(f.step - 2), 1, 1 - 0.2 * abs(f.step - 2))),
            "barbase": meter(60, 440).sized(60, 440, ON_REELS), "bar": (60, 440, liquid(ORANGE), ON_REELS),
            "bartopbase": plate(96, 60), "bartopwin": words("WIN", 78, 40), "otitle": words("PUMPKIN POT", 310, 46), "info": INFO, "fpchar": character("pumpkin")})
t.celebration("fp", sound="feature_awesomesign", title="fptitle")
t.sounds({"feature_musicloop": "music", "feature_pumpkin_flyes": "swish", "potbounce": "coins", "featureoon": "on", "featureoff": "off", "progressbar": "rise",
          "coin_columns": "stack"})
t.texts(PAYTABLE_RUDURAZUZIREZEV_FEATURE=say.fill_meter(say.the_jackpot).lines(2))
