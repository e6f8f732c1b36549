import itertools

from make.kit import *

GAMES, MORE = 8, 3

t = Title("le", "irish")
t.symbols({"wild": (0, 1, 1), "pic1": 1, "pic2": 2, "pic3": 2, "pic4": runs(1), "pic5": runs(2, 2), "pic6": runs(3, 2),
           "bonus": runs(1, 7)})
t.machine({"pic1": 100, "pic2": 50, "pic3": 30, "pic4": 18, "pic5": 10, "pic6": 5, "BONUS": bonus("bonus", {9: GAMES})}, back=0.62, lines=WAYS, bet=27)

# A reel for each cell of the grid, down the columns; a line takes one cell of each column.
WAYS_OF_GRID = [sum(1 << (3 * column + row) for column, row in enumerate(rows)) for rows in itertools.product(range(3), repeat=3)]
t.free_games({"wild": 1, "pic1": 2, "pic2": 2, "pic3": 3, "pic4": 3, "pic5": 4, "pic6": 5, "bonus": 2}, {"SCATTER": free_spins("bonus", {3: MORE})},
             window=(9, 1), lines=WAYS_OF_GRID, listed=False, bet=None, strips={4: "wild"})
t.celebration(sound="total_bonus_win", raised=15)
t.pictures({"breell": COLUMN, "breelshadow{l,m}": COLUMN_SHADOW, "breelcover": COVER, "otitlefreegames": tip_title("FREE GAMES"),
            "otitlefeature": tip_title("WILD CENTRE")})
t.sounds({"transition": "transition", "bonus_music": "music"})
t.texts(HOTTIP_LE_FREEGAMES=say.award("9 |", say.free_games(GAMES)).lines(1), HOTTIP_LE_FEATURE=say.in_free_games(say.centre_stays_wild),
        PAYTABLE_LE_FREEGAMES=say.award("9      |     ", say.free_games(GAMES)).lines(1),
        PAYTABLE_LE_MORE=say.in_free_games(say.award(say.bonus_symbols(3), say.games_more(MORE))) / say.all_ways(27).lines(1))
