from make.kit import *
from make.pots import centred_word

POTS = {"super": ("wild", MAGENTA, 160), "grand": ("pic1", RED, 45), "major": ("7blue", AZURE, 24), "maxi": ("barx3", GREEN, 15),
        "minor": ("barx2", ORANGE, 12), "mini": ("bar", VIOLET, 9)}

t = Title("pnp", "city", cast="vault bills ring")
# Every symbol is scarce on one reel: lines with a wild come often, pure ones seldom.
t.symbols({"wild": (1, 3, 4), "pic1": (5, 1, 3), "7blue": (4, 5, 1), "barx3": ("bar3", (5, 1, 5)), "barx2": ("bar2", (5, 6, 1)), "bar": ("bar1", (4, 8, 1))})
t.machine({f"JACKPOT {pot.upper()}": line(symbol, pay, wilds="", fixed=True) for pot, (symbol, _, pay) in POTS.items()}
          | {"pic1": 12, "7blue": 8, "barx3": 5, "barx2": 3, "bar": 2}, back=0.82, lines=3)
t.keys(PotContributions="0.016,0.016,0.016,0.016,0.016,0.016")
t.pictures({f"pottitle{pot}": centred_word(pot.upper()).coloured(colour) for pot, (_, colour, _) in POTS.items()})
t.pictures({f"potbase{pot}": POT_PLATE.sized(228, height, (100, height * 0.47)).coloured(colour)
            for pot, height, colour in (("super", 50, MAGENTA), ("grand", 48, RED), ("major", 44, AZURE), ("common", 40, VIOLET))})
t.pictures({"potcoinspile{l,r}": coins(70, 50), "potcoinscenter{l,r}": coins(46, 34), "otitlejackpot": tip_title("6 JACKPOTS")})
t.fonts({"potfont": 35})
t.celebration(sound="awesomesign", raised=20)
t.sounds({"feature_coins": "coins"})
t.texts(HOTTIP_PNP_FEATURE=say.three_alike_win.lines(1))
