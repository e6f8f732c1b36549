from make.kit import *

GAMES = {2: 8, 3: 25}

t = Title("te", "egypt")
t.symbols({"wild": (0, 1, 1), "scatter": 1, "pic1": 2, "pic2": 3, "pic3": runs(2, 2), "pic4": runs(3, 2), "pic5": runs(3), "pic6": runs(3, 4)})
t.machine({"pic1": 400, "pic2": 150, "pic3": 80, "pic4": 40, "pic5": 20, "pic6": 10, "BONUS": bonus("scatter", GAMES)}, back=0.72, lines=WAYS)
t.free_games({"wild": (0, 3, 3)}, {"SCATTER": free_spins("scatter", GAMES)})
t.celebration(sound="total_bonus_win")
t.pictures({"ofreegames": tip_title("FREE GAMES")})
t.texts(HOTTIP_TE_BONUS_LINE=say.award_up_to(say.either(2, "3 |"), say.games(25)),
        PAYTABLE_TE_2_FREE_GAMES=say.award("2 |", say.free_games("%d")), PAYTABLE_TE_3_FREE_GAMES=say.award("3 |", say.free_games("%d")))
