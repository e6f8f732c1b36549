from make.kit import *

# Single and double. What is frequent on the first reel is rare on the second: else nearly every spin would win.
COUNTS = {"wild": ((0.5, 0, 1), (0.5, 0.5, 0.5)), "scatter": (2, 0.5), "pic1": ((3, 1, 3), 0.5), "pic2": ((1, 5, 4), 0.5), "pic3": ((9, 0.5, 4), (0.5, 0.5, 1)),
          "pic4": ((0.5, 10, 5), (0.5, 0.5, 1)), "pic5": ((11, 0.5, 5), (0.5, 0.5, 1)), "pic6": ((1, 11, 6), (0.5, 0.5, 1))}
TOP = {"pic1": 40, "pic2": 25, "pic3": 16, "pic4": 11, "pic5": 8, "pic6": 5}
GAMES = {4: 8, 5: 12, 6: 20}


def doubled(name):
    return t.look(name).at(0, 0, 0.68, 0.72) + t.look(name).at(0.32, 0.28, 0.68, 0.72)


def ways(name, pays, **options):
    return line(f"{name} {name}B", pays, maxMatchingsPerReel=2, **options)


t = Title("rn", "pets", mascot="")
for name, (single, double) in COUNTS.items():
    t.symbols({name: single, f"{name}b": (doubled(name), double)})
t.machine({"WILD": ways("wild", {6: 5000}, fixed=True), **{name.upper(): ways(name, {3: pay, 4: 2.5 * pay, 5: 6 * pay, 6: 15 * pay}) for name, pay in TOP.items()},
           "BONUS": bonus("SCATTER*", GAMES)}, back=0.77, lines=WAYS, bet=50, counts_as={"*B": 2}, apart={"SCATTER*": 3})
t.free_games({"wild": 2}, {"SCATTER": free_spins("SCATTER*", GAMES)})
t.bonus_look()
t.celebration(sound="total_bonus_win", raised=8)
t.pictures({"otitlefeature": tip_title("DOUBLE SYMBOLS"), "otitlefreegames": tip_title("FREE GAMES")})
t.texts(HOTTIP_RN_FEATURE=say.doubles_count_twice, HOTTIP_RN_FREEGAMES=say.award_up_to(say.or_more_of(4, "|"), say.games(20)),
        PAYTABLE_RN_FREEGAMES=tuple(say.award(say.or_more_of(4, "|"), say.some_free_games)), PAYTABLE_RN_COUNT_AS_TWO=tuple(say.counts_as_two(2, 1)))
