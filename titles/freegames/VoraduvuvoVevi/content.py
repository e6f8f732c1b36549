from make.kit import *

WHERE = say.in_free_games("|" + say.on_middle_row)

t = Title("th", "olympus", cast="bolt king eagle cup")
t.symbols({"wild": ("wild eagle", 1), "pic1": 3, "bar3": 5, "bar2": 6, "bar1": 8, "bonus": 2})
t.machine({"WILD": line("wild", 750, fixed=True), "pic1": 80, "bar3": 30, "bar2": 16, "bar1": 7, "BONUS": bonus("bonus", 10)}, back=0.67, apart={"bonus": 3})
t.free_games({}, {"SCATTER": free_spins("bonus", 10)})
t.keys(bonus={"ReelCredits": "1,2,1"})
t.bonus_look("reelborderbonus reelborderbonust reelborderbonusb")
t.celebration("fp", title="fptitle", font="fontprize", won=None, coins=None, base=None)
t.fonts({"fontfeature1": 84})
t.fonts({"fontfeature2": 84}, colour=CYAN)
t.pictures({"fpbase": STAGE.sized(660, 400), "fpchar": character("king", 240), "pic1inverted": "pic1 inverted", "creditplate": plate(168, 46),
            "1/th_a_ray1_{01..09}.png": lightning(70, 290), "2/th_a_rayonsymbol_{01..11}.png": energy(110, 84).coloured(CYAN),
            "3/th_a_ray3_{01..31}.png": lightning(60, 100), "4/th_a_ray4_{01..14}.png": sparkle(95, 78).coloured(CYAN),
            "obonus": tip_title("FREE GAMES"), "ofeature": tip_title("LIGHTNING")})
t.sounds({"feature_symbol": "zap"})
t.texts(HOTTIP_TH_BONUS_LINE1=say.award("3 |", say.free_games(10)), HOTTIP_TH_THUNDER_LINE1=WHERE, HOTTIP_TH_THUNDER_LINE2=say.pays_coins,
        PAYTABLE_VORADUVUVOVEVI_L1=WHERE, PAYTABLE_VORADUVUVOVEVI_L2=say.strike_pays.line(1),
        PAYTABLE_VORADUVUVOVEVI_L3=say.strike_pays.line(2), DIALOG_VORADUVUVOVEVI_SUB=say.you_won)
