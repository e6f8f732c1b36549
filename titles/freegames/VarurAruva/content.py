from make.kit import *

DEEP_GOLD = darker(GOLD, 0.62)  # the golden symbols must stand out from it
PLAIN = {"wild": 1, "7": 4, "bar3": 5, "bar2": 6, "bar1": 7, "scatter": 0.8}
GAMES = {2: 6, 3: 15}

t = Title("mi", "mine", metal="steel")
t.symbols({**PLAIN, "7": ("7red", 4), "scatter": ("scatter", 0.8), "SCATTERG=scattergold": ("gold scatter", 0), "WILDG=wildgold": ("gold wild", 0),
           "7G=7gold": ("7gold", 0), **{f"BAR{n}G=bar{n}gold": (f"bar{n} gold", 0) for n in (3, 2, 1)}})
t.machine({"wild WILDG": 500, "7 7G": 60, "BAR3*": 25, "BAR2*": 12, "BAR1*": 6, "BONUS": bonus("scatter", GAMES)}, back=0.66)
# Further games pay ever more, so they are rare.
t.free_games({name: 0 for name in PLAIN} | {f"{name.upper()}G": count for name, count in PLAIN.items()} | {"SCATTERG": 0.3},
             {"SCATTER": free_spins("SCATTERG", GAMES)})
t.borders("reelborder{l,t,b}feature", "metal", "gold")
t.celebration("fp", sound="awesone_sign", title="fptitle", raised=20)
t.pictures({"reelbasec": REEL_BASE.coloured(DEEP_GOLD), "reelbaselfeat": REEL_BASE_EDGE.coloured(DEEP_GOLD), "reelcfeature": REEL_GLASS,
            "reel{l,r}feature": REEL_RAIL, "a_fsymbol_{01..12}": sparkle().coloured(YELLOW), "et_s_flash1.png": (64, 64, flash()),
            "otitle": tip_title("FREE GAMES")})
t.sounds("scatter_symbol")
t.texts(HOTTIP_MI_FEATURE_L1=say.grows_each_win.line(1, of=2), HOTTIP_MI_FEATURE_L2=say.grows_each_win.line(2, of=2),
        PAYTABLE_MI_2_FREE_GAMES=say.award("2 |", say.free_games("%d")), PAYTABLE_MI_3_FREE_GAMES=say.award("3 |", say.free_games("%d")),
        PAYTABLE_MI_MULTIPLIER=say.in_free_games(say.grows_each_win),
        MI_FREE_SPIN_WITH_MULT=say.game_of_times("%d", "%d", "%d"), MI_FREE_SPIN_WITH_MULT_LAST=say.last_game_times("%d"))
