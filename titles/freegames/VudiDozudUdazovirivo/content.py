from make.kit import *

MIDDLE_WILDS = {3: 0.6, 4: 0.4, 5: 0.3, 7: 0.2, 10: 0.2, 25: 0.1, 100: 0.1}

t = Title("su", "space")
t.symbols({"7blue": 4, "7green": 6, "7yellow": 7, "pic1": 14, "pic2": 17, "wildx2": 1,
           **{f"wildx{times}": (0, count, 0) for times, count in MIDDLE_WILDS.items()}, "freegames": 4})
t.machine({"WILD": line("wildx2", 2500, times=None, fixed=True), "7blue": 100, "7green": 50, "7yellow": 30, "pic1": 16, "pic2": 10, "7blue 7green": 7,
           "BONUS": bonus("freegames", 10)}, back=0.735, bet=4, times="W*", apart={"freegames": 3})
t.free_games({"wildx2": 3}, {"SCATTER": free_spins("freegames", 10)})
t.celebration(raised=10)
t.pictures({"otitlefeature": tip_title("MULTIPLIER WILDS"), "otitlefreegames": tip_title("FREE GAMES"), "oimgx100": image("wildx100", size=100)})
t.sounds("wild_multiplier")
t.texts(HOTTIP_SU_MULTIPLY=say.wilds_up_to(100).lines(2), HOTTIP_SU_FREEGAMES=say.award("3 |", say.games(10)), PAYTABLE_SU_FREEGAMES=say.awards(say.free_games(10)),
        PAYTABLE_SU_WILD=say.on_a_line("3 WILD x2 ="))
