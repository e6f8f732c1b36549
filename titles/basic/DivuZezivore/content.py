from make.kit import *

t = Title("ttr", "west")
t.symbols({"W10=wild": ("wild_base", (0, 0.25, 0)), "W2=wild": ("wild_base", (0.5, 0.5, 0.5)), "W3=wild": ("wild_base", (0, 0.25, 0.25)), "W5=wild": ("wild_base", (0, 0.25, 0)),
           "7green": 3, "7red": 4, "7yellow": 5, "bar2": 6, "bar": 7})
t.machine({"7green": 100, "7red": 50, "7yellow": 25, "bar2": 10, "bar": 5}, lines=5, times="W*")
t.celebration(sound="tex_awesome_sign.caf")
t.pictures({"otitlefeature": tip_title("WILD MULTIPLIERS")})
t.fonts({"wildmultipliersfont": 64})
t.sounds("tex_wild_symbol.caf")
t.texts(HOTTIP_TTR_FEATURE=say.wilds_up_to(10).lines(2), PAYTABLE_TTR_WILD_MULTIPLIER=say.wilds_multiply.lines(1))
