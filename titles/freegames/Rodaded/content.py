from make.kit import *

t = Title("dra", "knights")
t.symbols({"wild": (3, 1, 3), "wildx2": (0, 1, 0), "wildx4": (0, 0.5, 0), "wildx5": (0, 0.5, 0), "wildx10": (0, 0.5, 0),
           "pic1": 3, "pic2": 4, "pic3": 5, "pic4": 7, "pic5": 10, "pic6": 14, "bonus": 3.5})
t.machine({"pic1": 100, "pic2": 60, "pic3": 40, "pic4": 20, "pic5": 10, "pic6": 5, "BONUS": bonus("bonus", 10)},
          back=0.75, bet=2, times="W*", apart={"bonus": 3})
t.free_games({"wild": (5, 1, 5), "wildx2": (0, 3, 0), "wildx4": (0, 2, 0), "wildx5": (0, 1, 0)}, {"SCATTER": free_spins("bonus", 10)})
t.celebration(sound="awesome_sign", coins_raised=18)
t.pictures({"ofreature": tip_title("MULTIPLIER WILDS"), "ofreegames": tip_title("FREE GAMES")})
t.sounds("bonus_symbol wild_multiplier_symbol")
t.texts(HOTTIP_DRA_FEATURE_0=say.wilds_up_to(10).lines(2), HOTTIP_DRA_FEATURE_1=say.award("3 |", say.games(10)),
        PAYTABLE_DRA_MULTIPLIER=say.wilds_up_to(10), PAYTABLE_DRA_FEATURE=say.award("3 |", say.free_games(10)))
