from make.bonus import PRIZE_PLATE
from make.kit import *
from make.look import nothing

POTS = {"mini": GREEN, "major": VIOLET, "grand": RED}


def face(pot):
    return PRIZE_PLATE + plate(170, 110).coloured(POTS[pot]).changed(lambda plate: plate.at(0.06, 0.1, 0.88, 0.8)) + Kind(
        1, 1, lambda f: lettering(pot.upper(), INK).at(0.12, 0.3, 0.76, 0.4))


t = Title("vhr", "fire", mascot="volcano")
t.symbols({"wild": 1, "7blue": 3, "7green": 4, "7red": 6, "bonus": ("bonus volcano", 1.5), "I1=instantcreditsbase": (PRIZE_PLATE, 1.5),
           "I2=instantcreditsbase": 1.5, "I3=instantcreditsbase": 1, "I4=instantcreditsbase": 1})
t.machine({"wild": 250, "7blue": 25, "7green": 10, "7red": 4, "RERARAD ARO": line("I*", 1, wilds="", fixed=True), "BONUS": bonus("bonus", 8)},
          back=0.49, apart={"bonus": 3})
t.free_games({"bonus": 0, "7red": 7})
t.keys(PotContributions="0.024,0.016,0.012", PotBases="10,40,200", bonus={"NudgeSymbol": "I1,I2,I3,I4"},
       feature={"I1": "1:50,2:35,3:15", "I2": "2:50,3:30,5:16,J1:4", "I3": "3:50,5:32,10:11,J1:6,J2:1", "I4": "5:600,8:270,15:120,J2:8,J3:2"})
t.pictures({f"jackpot{pot}": face(pot) for pot in POTS})
t.pictures({f"pot{pot}label": Kind(224, 76, lambda f, colour=colour, pot=pot: marquee_plate(colour, f.theme.metal).at(0, 0.42, 1, 0.58)
                                   + tab(pot.upper(), colour, f.theme.metal).at(0, 0, 1, 0.54), (99, 35)) for pot, colour in POTS.items()})
t.pictures({"potgrandcoins{l,r}": coins(48, 34), "pot{major,mini}coins": coins(56, 42),
            "oimgic": (PRIZE_PLATE + words("500").changed(lambda amount: amount.inset(0.25))).sized(92, 75),
            "oimgjackpots": Kind(300, 82, lambda f: sum((face(pot).draw(f).at(place / 3, 0, 1 / 3, 1) for place, pot in enumerate(POTS)), nothing())),
            "otitleic": tip_title("INSTANT PRIZES"), "otitlefg": tip_title("FREE GAMES"), "otitlejackpots": tip_title("3 JACKPOTS")})
t.fonts({"instantcreditsfont": 64, "potmajorminifont": 36, "potgrandfont": 39})
t.celebration(sound="total_bonus_win", raised=12)
t.sounds({"bonus_symbol": "feature", "nudge": "nudge", "instant_credits": "coins"})
t.texts(HOTTIP_VHR_NUDGE=say.in_free_games(say.nudges).lines(2), HOTTIP_VHR_BONUS=say.award("", say.free_games(8)).lines(1),
        PAYTABLE_VHR_FEATURE=say.on_a_line(say.pays_or_jackpot).lines(2), PAYTABLE_VHR_FREEGAMES=say.award("3 |", say.free_games("%d")))
