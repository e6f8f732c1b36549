from make.kit import *

t = Title("lsv", "show", mascot="")
t.symbols({"7red": 4, "7REDx3=7red_x3": (0, 1, 0), "7REDx5=7red_x5": (0, 0, 0.5), "7blue": 5, "7BLUEx2=7blue_x2": (1, 0, 0), "7BLUEx4=7blue_x4": (0, 1, 0),
           "7white": 8, "bonusred": ("red bonus mask", 1.5), "bonusblue": ("blue bonus note", 1.5), "XX=": 0})
t.machine({"7RED*": 50, "7BLUE*": 25, "7white": 10, "7*": 2,
           "RED GAMES": bonus("bonusred", 10, index=1, set="BONUS"), "BLUE GAMES": bonus("bonusblue", 10, index=2, set="BONUS"),
           "MIXED GAMES": bonus("BONUS*", 10, index=3, set="BONUS")}, back=0.74, bet=2, times="7*", blanks="XX", apart={"BONUS*": 4})
t.free_games({"BONUS* 7BLUE*": 0, "7white": 3}, {"7BLUE*": None}, key="bonus1")
t.free_games({"BONUS* 7RED*": 0, "7white": 3}, {"7RED*": None}, key="bonus2")
t.free_games({"BONUS*": 0}, key="bonus3")
t.celebration(sound="awesome_sign", coins_raised=18)
t.pictures({"x{2,3,4,5}": BADGE.sized(68, 44), "otitlefeat": tip_title("MULTIPLIER 7s"), "otitlefg": tip_title("FREE GAMES"),
            "oimgfg": image("red bonus mask", "blue bonus note", size=64)})
t.sounds("multiplier_symbol")
t.texts(HOTTIP_LSV_MULTIPLIER=say.multipliers_combine.lines(2), HOTTIP_LSV_BONUS=say.award("3 |", say.games(10)), PAYTABLE_LSV_MULTIPLIER=say.multiplied_by("|"),
        PAYTABLE_LSV_BONUS_MIXED_3=say.mixed_ones(3), **dict.fromkeys(("PAYTABLE_LSV_BONUS_SINGLE_INITIATE", "PAYTABLE_LSV_BONUS_MIXED_INITIATE"), say.with_these(say.free_games(10))))
