from make.kit import *

t = Title("wlw", "ice", cast="wolf viking penguin snowflake crystal ship")
t.symbols({"P1=pic1": ("wild wolf", (1, 0.25, 1)), "P1x2=pic1": (0, 0.5, 0), "P1x3=pic1": (0, 0.25, 0), "P1x5=pic1": (0, 0.25, 0),
           "pic2": 5, "pic3": 6, "7magenta": 3, "7blue": 4, "7yellow": 7, "bonus": 2})
t.machine({"P1": line("P1*", {2: 15, 3: 400}, bothways=True), "pic2": 80, "pic3": 40, "7magenta": 35, "7blue": 22, "7yellow": 14, "7magenta 7blue": 8,
           "BONUS": bonus("bonus", 10)}, back=0.77, bet=2, wilds="P1*", times="P1*", apart={"bonus": 3})
t.free_games({"P1": (2, 0, 2), "P1x2": (0, 1, 0), "P1x3": (0, 0.5, 0), "P1x5": (0, 0.5, 0)}, {"SCATTER": free_spins("bonus", 10)})
t.borders("reelborder{l,t,b}main")
t.bonus_look()
t.celebration(sound="awesome_sign")
t.pictures({"x{2,3,5}": BADGE.sized(88, 56), "oimgfeat": image("wild wolf", size=110), "otitlefeat": words("WILD WINS", 260),
            "otitlefg": tip_title("FREE GAMES")})
t.texts(HOTTIP_WLW_FEATURE_0=say.wilds_up_to(5), HOTTIP_WLW_FEATURE_1=say.award("3 |", say.games(10)),
        PAYTABLE_WLW_MULTIPLIER=say.wilds_up_to(5), PAYTABLE_WLW_FEATURE=say.award("3 |", say.free_games(10)))
