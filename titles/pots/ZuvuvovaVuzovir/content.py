from make.kit import *
from make.pots import three_pots

COINS = "FG I1 I2 J1 J2 J3 x2".split()
COIN = coin("gold", s.CLOVER) + screen(rim="gold").at(0.08, 0.22, 0.84, 0.36)  # its band stands clear of the pots' names
BASES = {"J1": 25, "J2": 100, "J3": 500}  # in line bets


def caption(text, colour):
    return Kind(150, 50, lambda f: lettering(text, colour), ON_REELS)


t = Title("lkf", "irish", colour="#0c7878", cast="hat rainbow clover horseshoe mushroom", mascot="leprechaun")
t.symbols({"wild": ("wild leprechaun", 2), "pic1": 2, "pic2": 3, "pic3": 4, "pic4": 6, "pic5": 7, "BONUS=bonusbase": (COIN, 2),
           **{f"{name}=bonusbase": 0 for name in COINS}})
t.machine({"wild": 200, "pic1": 60, "pic2": 30, "pic3": 15, "pic4": 7, "pic5": 4, "BONUS": bonus("BONUS", 8)}, back=0.65, apart={"BONUS": 3})
t.free_games({"BONUS": 0, "FG": 2, "I1": 3, "I2": 1, "J1": (0.2, 0, 0.2), "J2": (0, 0.1, 0), "J3": (0, 0.05, 0), "x2": (0, 1, 0)},
             {"SCATTER": free_spins("FG", 8), "RERARAD ARO": scatter("I1 I2", {1: 1}),
              **{f"JACKPOT {pot}": scatter(pot, {1: base}, **({"at": CENTRE} if pot == "J3" else {})) for pot, base in BASES.items()}},
             wilds="WILD x2", times={"x2": 2})
t.keys(PotContributions="0.02,0.015,0.01", feature={"I1": "2:5,3:4,5:3", "I2": "5:5,10:4,25:1"})
three_pots(t, plate="pot%slabel", title="pottitle%s", font="potfont{mini,major,grand}")
t.borders("reelborder{l,t,b}main")
t.celebration(sound="awesomesign")
t.pictures({"txtbonus": caption("BONUS", ROYAL), "txtfreegames": caption("+5 GAMES", ROYAL), "txtmini": caption("MINI", GREEN), "txtmajor": caption("MAJOR", VIOLET),
            "txtgrand": caption("GRAND", RED), "obonus": symbol(COIN + lettering("BONUS", ROYAL).at(0.1, 0.24, 0.8, 0.32)),
            "otitlefg": tip_title("FREE GAMES"), "potgrandcoins{l,r}": coins(50, 34), "pot{major,mini}coins": coins(90, 56)})
t.fonts({"coinsfont": 54})
t.sounds({"bonus_symbol": "feature"})
t.texts(HOTTIP_LKF_FEATURE=say.award("3 |", say.free_games(8)), PAYTABLE_LKF_FEATURE=say.in_free_games("|") / say.pays_or_jackpot.lines(2))
