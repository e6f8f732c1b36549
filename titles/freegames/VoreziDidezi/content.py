from make.kit import *

t = Title("nas", "neon", colour="#0c8c4c", mascot="")
t.symbols({"W=wild": (0.5, 0.5, 1), "Wx2=wild": (0.25, 0.5, 0), "Wx3=wild": (0, 0.25, 0), "Wx5=wild": (0, 0.25, 0),
           "7cyan": 3, "7red": 5, "bar2": 6, "bar1": 8, "bonus": 2})
t.machine({"W*": 300, "7cyan": 60, "7red": 30, "bar2": 16, "7*": 12, "bar1": 8, "BAR*": 4, "BONUS": bonus("bonus", 10)},
          back=0.258, lines=1, bet=20, times="W*", apart={"bonus": 3, "W*": 3})  # the nudges more than treble it
t.free_games({"W": (1, 0.5, 1), "Wx2": (0.5, 0.5, 0)}, {"SCATTER": free_spins("bonus", 10)})
t.celebration(coins="pcoin")
t.pictures({"multipx{2,3,5}": BADGE.sized(96, 56), "otitlefeat": tip_title("WILD NUDGE"),
            "greelexpecting": Kind(*REEL, lambda f: shade(((0, GREEN, 0.8), (0.5, LIME, 0.4), (1, GREEN, 0.8))), ON_REELS)})
t.sounds("nudge")
t.texts(HOTTIP_NAS_FEATURE=say.on_reel(1, say.a_wild) / say.nudges_to_win, PAYTABLE_NAS_MULTIPLIER=say.wilds_up_to(5),
        PAYTABLE_NAS_FEATURE=say.on_reel(1, say.a_wild) / say.nudges_to_win / say.award(say.bonus_symbols(3), say.free_games(10)))
