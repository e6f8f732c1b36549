from make.kit import *

t = Title("bpd", "classic", mascot="")
t.symbols({"W7=wildsevenpay": ("wildx7", (0, 1, 0)), "W5=wildfivepay": ("wildx5", (0, 1, 0)), "W3=wildtriplepay": ("wildx3", (0, 0, 1)),
           "W2=wilddoublepay": ("wildx2", (1, 0, 1)), "7blue": 3, "7red": 4, "7green": 5, "7violet": 6, "7yellow": 7, "scatter": 1, "XX=": 0})
t.machine({"7blue": 200, "7red": 100, "7green": 60, "7violet": 40, "7yellow": 25, "7*": 4, "BONUS": bonus("scatter", {2: 8, 3: 25})},
          back=0.8, bet=2, times="W*", blanks="XX")
t.free_games({"W2": (3, 1, 3)}, {"SCATTER": free_spins("scatter", {2: 8, 3: 25})})
t.celebration(sound="awesome_sign", base="base", won="ppyouvewon")
t.pictures({"otitlefeat": tip_title("PAYING WILDS")})
t.sounds("scatter_symbol")
