from make.kit import *


def butterflies(t, wilds, any_seven, **rules):
    """Any three sevens pay, so blanks stand between them."""
    t.symbols(wilds | {"7blue": 2, "7red": 3, "7green": 4, "7violet": 5, "7yellow": 6, "XX=": 0})
    t.machine({"7blue": 150, "7red": 80, "7green": 40, "7violet": 25, "7yellow": 15, "7*": any_seven}, times="W*", blanks="XX", **rules)


butterflies(Title("by", "irish", mascot="butterfly", scenery="meadow", style=3),
            {"W7=wildsevenpay": (0, 1, 0), "W5=wildfivepay": (0, 0, 1), "W3=wildtriplepay": (1, 0, 0)}, any_seven=9, lines=5, bet=2)

t = Title("bx", "magic", mascot="butterfly", scenery="forest")
butterflies(t, {"W10=wildtenpay": (0, 0.25, 0), "W5=wildfivepay": (0, 0, 0.5), "W3=wildtriplepay": (0.5, 0, 0)}, any_seven=3, lines=5)
t.celebration(sound="awesome_sign")
t.pictures({"ofeaturetitle": tip_title("WILDS MULTIPLY")})
t.sounds("wild_symbol_lands")
