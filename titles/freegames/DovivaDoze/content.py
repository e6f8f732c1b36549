from make.kit import *

t = Title("gi", "casino")
t.symbols({"wild": 1, "pic1": 3, "pic2": 5, "bar3": 4, "bar2": 5, "bar1": 7})
t.machine({"wild": 300, "pic1": 60, "pic2": 30, "bar3": 16, "bar2": 10, "bar1": 8, "BAR*": 2}, back=0.46, lines=1, bet=10)
t.free_games()
t.keys(featurePrizes="x1:640,x2:220,x3:80,x4:25,x5:15,x10:5,fg5:10,fg10:4,fg20:1",  # multiplies by 1.55 and wins 0.11 games on average
       bonus={"featurePrizes": "x2:350,x3:280,x4:150,x5:120,x8:50,x10:25,x20:5,fg5:20"})  # 3.53 and 0.1
t.pictures({"flabel": (230, 100, panel(RED, "gold", 5, 18, inner=False) + screen(rim="gold").at(0.05, 0.08, 0.9, 0.62), ON_REELS),
            "ftitlemultiplier": banner("MULTIPLIER", 224, 38)._replace(phone=ON_REELS), "ftitlefreegames": banner("FREE GAMES", 224, 38)._replace(phone=ON_REELS),
            "otitle": tip_title("LUCKY DRAW")})
t.fonts({"ffont": 50})
t.sounds({"feature_multiplier": "rise"})
t.texts(HOTTIP_GI_LINE1=say.every_spin_draws, HOTTIP_GI_LINE2a=say.a_multiplier, HOTTIP_GI_LINE2b=say.or_, HOTTIP_GI_LINE2c=say.some_free_games,
        PAYTABLE_DOVIVADOZE=say.every_spin_draws / say.either(say.a_multiplier, say.some_free_games))
