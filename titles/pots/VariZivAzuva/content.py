from make.kit import *
from make.pots import three_pots

BASES = {"J1": 15, "J2": 40, "J3": 260}  # in line bets


def chip(colour):
    return sign(s.star(16, 0.9, 47, 2), darker(colour, 0.1), "silver", 2, gloss=0.1) + disc(darker(colour, 0.2), "silver", 2, 0).inset(0.12)


t = Title("cts", "casino", name="Vari ziv Azuva")
games = disc(MAGENTA) + lettering("FREE\nGAMES", INK).at(0.24, 0.54, 0.52, 0.34)
t.symbols({"YELLOW=chipyellow": (chip(ORANGE), 8), "GREEN=chipgreen": (chip(GREEN), 10), "BLUE=chipblue": (chip(AZURE), 12), "FG=freegame": (games, 2.4),
           "J1=jackpot": (0, 0.4, 0), "J2=jackpot": (0, 0.2, 0), "J3=jackpot": (0, 0.05, 0)})
t.machine({"YELLOW": 1, "GREEN": 1, "BLUE": 1, "BONUS": bonus("FG", 1),
           **{f"JACKPOT {pot}": scatter(pot, {1: base}, at=CENTRE) for pot, base in BASES.items()}}, back=None, apart={"FG": 3})
t.free_games({}, {"SCATTER": free_spins("FG", 1)})
t.keys(PotContributions="0.025,0.02,0.01", feature={"YELLOW": "2:6,5:5,10:2,25:0.4", "GREEN": "1:3,2:4,3:2,5:2", "BLUE": "1:7,2:3", "FG": "2:4,3:4,5:1"})
three_pots(t, plate="gjackpotlabel%s", title="gjackpottitle%s", font="gjackpot{minor,major,grand}font", pots="minor major grand")
t.celebration(won="pyouhavewon")
t.pictures({"otitlefg": tip_title("FREE GAMES"), "otitlefeat": tip_title("3 JACKPOTS"), "gjackpotcoinsgrand{l,r}": coins(50, 34), "gjackpotcoins{l,r}": coins(90, 56)})
t.fonts({"fgandicfont": 54})
t.texts(HOTTIP_CTS_FEATURE_FG=say.award("3 |", say.some_free_games), HOTTIP_CTS_FEATURE_JACKPOTS=say.pots_grow,
        PAYTABLE_CTS_JACKPOT=say.in_centre(say.awards(say.a_jackpot)), PAYTABLE_CTS_IC=say.three_of_a_colour / say.pays_sum,
        PAYTABLE_CTS_FG=say.award(say.scatters(3), say.games_shown).lines(2))
