from make.kit import *

GAMES = {6: 8, 7: 12, 8: 20, 9: 30}

t = Title("sd", "safari")
t.symbols({"wildx3": (0, 0.5, 0), "wildx2": (0, 0.5, 0.5), "wild": (0.5, 0, 0.5), "scatter": runs(2), "pic1": 2, "pic2": 3, "pic3": runs(2, 2),
           "pic4": runs(3, 2), "pic5": runs(3), "pic6": runs(3)})
t.machine({"W*": 800, "pic1": 250, "pic2": 120, "pic3": 60, "pic4": 30, "pic5": 16, "pic6": 10, "BONUS": bonus("scatter", GAMES)},
          back=0.745, lines=WAYS, times="W*")
t.free_games({"wildx2": (0, 1, 1), "wildx3": (0, 1, 0)}, {"SCATTER": free_spins("scatter", GAMES)})
t.pictures({"ofreegames": tip_title("FREE GAMES"), "omultiwilds": tip_title("MULTIPLIER WILDS")})
t.texts(HOTTIP_SD_BONUS_LINE=say.award_up_to(say.or_more_of(6, "|"), say.games(30)), HOTTIP_SD_MULTIPLIERS=say.two_of(2, 3) / say.multiply,
        PAYTABLE_DAVOVORED_FREE_GAMES=tuple(say.award(say.count_of(say.numbers(6, 7, 8, 9), "|"), say.free_games(say.numbers(*["%d"] * 4)))))
