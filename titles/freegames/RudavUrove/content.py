from make.kit import *

PAYS = {"WILD": 1000, "7": 260, "bar3": 80, "bar2": 35, "bar1": 15, "bar3 bar2": 10}

t = Title("sb", "fire")
t.symbols({"WILD=rudavurove": ("wild flame", 2), "7": ("7fire", 3), "bar3": 4, "bar2": 6, "bar1": 9})
main = t.machine({**PAYS, "BONUS": bonus("WILD", 6)}, back=0.69, lines=1, bet=10, apart={"WILD": 3})
t.free_games({}, {**{prize: 3 * main.pay(prize) for prize in PAYS}, "SCATTER": free_spins("WILD", 6)})
t.pictures({"reellight": Kind(*REEL, lambda f: shade(((0, RED, 0.9), (0.5, ORANGE, 0.92), (1, RED, 0.9))), ON_REELS)})
t.sounds({"zd_sb_wild_symbol.caf": "feature"})
t.texts(PAYTABLE_FREE_GAMES_WITH_MULTIPLIER=say.on_every_reel(say.free_games("%d")) / say.wins_times("%d"))
