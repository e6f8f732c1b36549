from make.kit import *

RULE = say.games_until(say.some_wins(3))

t = Title("ppp", "candy")
t.symbols({"wild": 1, "pic1": 2, "pic2": 3, "pic3": 4, "bar3": 4, "bar2": 5, "bar1": 6, "scatter": 2})
t.machine({"wild": 500, "pic1": 120, "pic2": 70, "pic3": 40, "bar3": 24, "bar2": 14, "bar1": 8, "BONUS": bonus("scatter", 1)}, back=0.585, apart={"scatter": 3})
t.free_games({"wild": 3, "pic1": 4, "pic2": 4, "bar*": 2, "scatter": 1}, {"SCATTER": free_spins("scatter", 1)})
t.celebration(sound="awesome_sign")
t.pictures({"otitlefeature": tip_title("FREE GAMES"), "fsrbig{1,2,3}": counter(size=52), "fsrinactive{1,2,3}": counter(False, 44),
            "fsrbase": plate(420, 56) + words("WINS LEFT").changed(lambda look: look.at(0.05, 0.2, 0.48, 0.6))})
t.sounds("wild_symbol")
t.texts(PPP_BONUS_STARTED=say.games_until_wins("%d"), HOTTIP_PPP_FEATURE=say.on_every_reel(RULE).lines(2), PAYTABLE_PPP_BONUS=say.on_every_reel(RULE))
