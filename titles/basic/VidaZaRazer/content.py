from make.kit import *

SEVENS = {"blue": 2, "green": 3, "yellow": 4}  # how often the plain one is on a reel

t = Title("ji", "jungle")
t.symbols({"WI=wildx2": (tall(rows=2), runs(0.4, 2)),
           **{f"7{colour}{factor}": often for colour, plain in SEVENS.items() for factor, often in (("x5", (0, 0.2, 0)), ("x2", (0.4, 0, 0.4)), ("", plain))},
           "bar3": 4, "bar2": 5, "bar1": 7, "XX=": 0})
t.machine({"7blue*": 60, "7green*": 36, "7yellow*": 22, "bar3": 14, "bar2": 9, "bar1": 5}, times="7*", apart={"WI": 3})
t.celebration(sound="total_bonus_win", raised=32)
t.pictures({"oimg7{blue,green,yellow}": image("7{}", size=40), "oimgx2": image("x2", size=40), "oimgx3": image("x5", size=40),
            "otitle": tip_title("YOUR WIN")})
t.texts(HOTTIP_JI_ANY=say.any_seven, HOTTIP_JI_MULTIPLY=say.may_multiply, PAYTABLE_JI_FEATURE=say.multiply.lines(2))
