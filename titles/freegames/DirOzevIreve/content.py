from make.kit import *

TIMES = range(2, 11)
LABELLED = ribbon("WILD", VIOLET, "silver").at(0.02, 0.04, 0.96, 0.42) + screen(rim="silver", fill=CREAM).at(0.2, 0.43, 0.6, 0.42)  # light, for red digits in the reel's shade

t = Title("aw", "space")
t.symbols({"wild": (0, 2, 0), "scatter": (2, 0, 2), "pic1": runs(2, 2), "royal7": ("7red", 8), "royala": 9, "royalk": 10, "royalq": 11, "XX=blank_symbol.png": 20,
           **{f"W{n}=wildlabel": (LABELLED, 0) for n in TIMES}})
t.machine({"pic1": 250, "royal7": 50, "royala": 25, "royalk": 15, "royalq": 10, "BONUS": bonus("scatter", {2: 8})},
          back=0.6, lines=WAYS, apart={"scatter": 3})
t.free_games({"W* -WILD": (0, 1, 0), "wild": 0, "scatter": (0, 0, 1)}, {"SCATTER": free_spins("scatter", {1: 4})}, times="W*", apart={"W* -WILD": 5})
t.sounds({"fg_wild_symbol": "feature", "multiplier_counts": "light"})
t.texts(PAYTABLE_DURING_FREE_GAMES_TITLE=say.in_free_games(""), PAYTABLE_EXTRA_FREE_GAMES=say.awards(say.more_free_games("%d")),
        PAYTABLE_DIROZEVIREVE_WILD_MULTIPLIER=say.wilds_up_to(10))
