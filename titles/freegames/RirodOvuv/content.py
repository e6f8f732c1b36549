from make.kit import *

t = Title("sl", "classic")
t.symbols({"WI=bell": ("wild bell", 1), "7": ("7red", 4), "bar3": 3, "bar2": 4, "bar": 6, "cherry": 3, "BB=bellbonus": ("bonus bell", (0, 0.5, 0))})
t.machine({"WI BB": 1000, "7": 100, "bar3": 40, "bar2": 20, "bar": 10, "BAR*": 4, "SCATTER-CREDITS": scatter("cherry", 1, fixed=True),
           "BONUS": bonus("BB", {1: 6}, at=CENTRE)}, back=0.63, lines=1, bet=5, wilds="WI BB", apart={"cherry": 3})
t.free_games({}, {"SCATTER": free_spins("WI BB", 6, at=MIDDLE_ROW)})  # on the same strips, for the middle one stays
t.sounds({"zd_sl_wild_symbol.caf": "feature"})
t.texts(PAYTABLE_LEPRECHAUN_BONUS=say.in_centre(say.free_games("%d")) / say.middle_stays, PAYTABLE_LEPRECHAUN_WILD=say.wild_but("|"))
