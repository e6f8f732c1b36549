from make.kit import *

t = Title("elo", "safari", cast="elephant lion zebra crocodile monkey")
t.symbols({"wild": ("wild elephant", runs(1)), "scatter": 2, "pic1": ("lion", 3), "pic2": ("zebra", 4), "pic3": ("crocodile", 5), "pic4": ("monkey", 6),
           "7": ("7red", 7), "XX=blank_symbol.png": 1,
           **{f"PART{part}=wild_{letter}": (tall(part=part).sized(190, 140), 0) for part, letter in enumerate("abc")}})
t.machine({"wild": 200, "pic1": 60, "pic2": 30, "pic3": 15, "pic4": 10, "7": 6, "BONUS": bonus("scatter", 10)}, back=0.775, apart={"scatter": 3})
t.free_games({"wild": runs(2)}, {"SCATTER": free_spins("scatter", 10)})
t.celebration(sound="total_bonus_win", coins_raised=18)
t.pictures({"ofeaturetitle": tip_title("FREE GAMES")})
t.texts(HOTTIP_ELO_FEATURE=say.award("3 |", say.games(10)), PAYTABLE_ELO_FEATURE=say.award("3 |", say.free_games(10)))
