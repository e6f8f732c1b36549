from make.kit import *

STEP = 139 / 155  # the parts are moved together until they overlap


def wild_part(part):
    return tall().changed(lambda whole: whole.at(0, -part * STEP, 1, 1 + 2 * STEP)).sized(*SYMBOL)


t = Title("rmr", "west")
t.symbols({"wild": (tall(rows=2), runs(1)), "scatter": 3, "pic1": 3, "pic2": 4, "pic3": 6, "pic4": 7, "pic5": 8, "BLANK=": 2})
t.machine({"wild": 150, "pic1": 100, "pic2": 50, "pic3": 25, "pic4": 14, "pic5": 8, "BONUS": bonus("scatter", 8)}, back=0.7, bet=5, apart={"scatter": 3})
t.free_games({"BLANK": 0}, {"SCATTER": free_spins("scatter", 8)})
t.celebration(sound="awesome_sign")
t.pictures({"blank_symbol.png": EMPTY, "wild_a": wild_part(0), "wild_b": wild_part(1), "wild_c": wild_part(2),
            "otitlefeature": words("NUDGING WILDS", 280), "otitlefg": tip_title("FREE GAMES")})
t.sounds({"nudge{1,2,3}": "nudge"})
t.texts(HOTTIP_RMR_FEATURE=say.in_free_games(say.nudges_to_fill).lines(2), HOTTIP_RMR_FREEGAMES=say.award("3 |", say.games(8)),
        PAYTABLE_RMR_FREEGAMES=say.award("3 |", say.free_games(8)), PAYTABLE_RMR_FEATURE=say.in_free_games(say.wild_nudges_to_fill))
