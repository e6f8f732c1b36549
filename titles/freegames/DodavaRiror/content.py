from make.kit import *

t = Title("jgp", "jungle")
t.symbols({"I1=wild": ("wild_base", runs(1, 2)), "I2=wild": 1, "pic1": runs(1), "pic2": runs(2), "pic3": runs(3), "pic4": runs(3), "pic5": runs(4), "scatter": 3.5})
t.machine({"pic1": 150, "pic2": 80, "pic3": 30, "pic4": 15, "pic1 pic2": 10, "pic5": 6,
           "RERARAD ARO": scatter("I*", {3: 1}, fixed=True), "BONUS": bonus("scatter", 8)}, back=0.53, stretch=1.2, lines=10, bet=2, wilds="I*", apart={"scatter": 3})
t.free_games({"I1": runs(2, 2)}, {"SCATTER": free_spins("scatter", 8), "BONUS": bonus("scatter", 8)})
t.keys(feature={"I1": "10:50,20:30,40:15,100:5", "I2": "20:50,40:35,100:13,500:2"})  # in line bets; 22 and 47 on average
t.borders("reelborder{l,t,b}main")
t.bonus_look()
t.celebration(sound="awesome_sign", raised=24)
t.fonts({"icfont": 56})
t.pictures({"otitlefg": tip_title("FREE GAMES")})
t.texts(HOTTIP_JGP_BONUS=say.award("3 |", say.games(8)), PAYTABLE_JGP_WILD=say.wild / say.or_more_pay_sum(3), PAYTABLE_JGP_FREEGAMES=say.on_every_reel(say.free_games(8)))
