from make.kit import *

t = Title("gt", "arabia")
t.symbols({"wild": 2, "pic1": 3, "pic2": 4, "pic3": 5, "pic4": 7, "pic5": 9, "bonus": 1})
t.machine({"wild": 400, "pic1": 80, "pic2": 40, "pic3": 20, "pic4": 10, "pic5": 5, "BONUS": bonus("bonus", {2: 5, 3: 20})}, back=0.68)
t.free_games({"wild": 4}, {"SCATTER": free_spins("bonus", {2: 5, 3: 20})})
t.celebration(sound="total_bonus_win", raised=12)
t.pictures({"otitlefeature": tip_title("FREE GAMES")})
t.texts(HOTTIP_GT_BONUS_LINE=say.award_up_to(say.or_more_of(2, "|"), say.games(20)), PAYTABLE_GT_2_FREE_GAMES=say.award("2 |", say.free_games("%d")),
        PAYTABLE_GT_3_FREE_GAMES=say.award("3 |", say.free_games("%d")))
