from make.kit import *
from make.pots import amount_plate, logo_celebration


def pot_line(symbol, pay):
    """It has to be a big win, 21 total bets or more."""
    return line(symbol, pay, wilds="", fixed=True)


t = Title("mm", "mine", colour="#8a2c14")
t.symbols({"wild": 1, "maxijackpot": ("maxi ruby", 2), "minijackpot": ("mini emerald", 4), "7blue": 3, "7red": 5, "7yellow": 7})
t.machine({"wild": 1500, "MAXI": pot_line("maxijackpot", 500), "MINI": pot_line("minijackpot", 125),
           "7blue": 90, "7red": 40, "7yellow": 20, "7*": 4}, back=0.82, lines=1, bet=5)
t.keys(MinimumBetMaxi=125, MinimumBetMini=50, PotContributionMaxi=0.04, PotContributionMini=0.05)
logo_celebration(t, {"maxilogo": "maxi ruby", "minilogo": "mini emerald"}, "prizelabel", "prizelabelfont")
t.pictures({"jackpotlabel": POT_PLATE.sized(240, 50, (112, 24)), "winnercoin": coins(130, 96), "info": INFO,
            "maxilogosmallx2": (116, 100, "ruby"), "minilogosmallx2": (116, 100, "emerald"), "{maxi,mini}logosmallx1": words("{}", 116, 44),
            "title{maxi,mini}hottip": words("{} JACKPOT", 290, 44)})
t.fonts({"jackpotlabelfont{maxi,mini}": 38})
t.sounds({"{maxi,mini}jackpot": "jackpot"})
t.texts(PAYTABLE_VIREDOZI_JACKPOTMAXI=say.awards(say.jackpot("MAXI")), PAYTABLE_VIREDOZI_JACKPOTMINI=say.awards(say.jackpot("MINI")))

t = Title("ma", "space")
t.symbols({"wild": 1, "grandjackpot": ("grand rocket", 2), "minijackpot": ("mini planet", 3), "bar3": 6, "bar2": 7, "bar1": 8})
# The two pots' symbols stand side by side once, so that one play can win both.
STRIP = ("grandjackpot minijackpot bar1 bar2 bar3 bar1 wild bar2 bar3 bar1 minijackpot bar2 bar1 bar3 "
         "grandjackpot bar2 bar1 bar3 bar2 bar1 bar3 minijackpot bar2 bar1 bar3 bar2 bar1")
t.machine({"wild": line("wild", 500, fixed=True), "JACKPOT MAXI": pot_line("grandjackpot", 300), "JACKPOT MINI": pot_line("minijackpot", 125), "bar3": 14, "bar2": 8, "bar1": 4},
          back=0.82, strips=dict.fromkeys(range(3), STRIP))
t.keys(MinimumBetMaxi=125, MinimumBetMini=50, PotContributionMaxi=0.04, PotContributionMini=0.05)
logo_celebration(t, {"pgrandjackpot": "grand rocket", "pminijackpot": "mini planet"}, "plabel", "pfont")
t.pictures({"potlabel": (300, 44, amount_plate(VIOLET), (136, 21)), "potcoins": coins(170, 64), "pcoins{l,r}": coins(210, 120), "info": INFO,
            "poticongrand": (96, 90, "rocket"), "poticonmini": (96, 90, "planet"), "pottitle{grand,mini}": pot_name(130, 34),
            "otitle{grand,mini}jackpot": words("{} JACKPOT", 340, 48),
            "a_fsymbol_{01..16}": energy(104, 86), "a_fparticles_{01..28}": sparkle(110, 100), "a_flabel_{01..21}": sparkle(130, 44)})
t.fonts({"potfont": 40}, colour=WHITE)
t.sounds({"jackpot_particles": "sparkle", "jackpot_music": "hit", "jackpot_sign": "jackpot"})
t.texts(HOTTIP_MA_INITIAL_LINE1=say.win(say.big_prizes), HOTTIP_MA_INITIAL_LINE2=say.from_a_bet_of,
        PAYTABLE_MA_JACKPOTMAXI=say.awards(say.jackpot("GRAND")), PAYTABLE_MA_JACKPOTMINI=say.awards(say.jackpot("MINI")))
