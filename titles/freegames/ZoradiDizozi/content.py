from make.kit import *

def wilds_pay(bets):
    return scatter("wild", {count: count * bets for count in (1, 2, 3)}, action="PayCreditsTimesTotalBet", at=MIDDLE_ROW, fixed=True)


t = Title("gdn", "fruit", mascot="")
t.symbols({"wild": ("wild_base", (0, 3, 3)), "7green": 2, "7yellow": 3, "bar3": 3, "bar2": 4, "bar": 5, "XX=": (10, 8, 8)})
# The games take the place of any other prize of the line, so they always start with a win of two bets.
t.machine({"7green": 100, "7yellow": 60, "bar3": 30, "7*": 20, "bar2": 15, "bar": 10, "BAR*": 3,
           "WILD": wilds_pay(1)._replace(pays=(1, 2)), "FREE GAMES": bonus("wild", {2: 10}, scattered=True)}, back=0.735, lines=1, bet=5)
t.free_games({"wild": 3}, {"WILD": wilds_pay(2)})
t.celebration(sound="awesome_sign")
t.fonts({"wildicfont": 56})
t.pictures({"otitlefg": tip_title("FREE GAMES")})
t.texts(HOTTIP_GDN_FEATURE=say.award_on_a_line("2 WILD", say.free_games(10)).lines(2),
        PAYTABLE_GDN_INSTANT_COINS=say.on_a_line(say.pays_the_bet) / say.in_free_games(say.pays_the_trigger).lines(2),
        PAYTABLE_GDN_FEATURE=say.award_on_a_line("2 |", say.free_games(10)))
