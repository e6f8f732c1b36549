from make.kit import *

t = Title("gm", "mine", scenery="canyon", mascot="pickaxe")
t.symbols({"wild": 1, "scatter2": ("blue scatter brilliant", 1.5), "scatter1": ("orange scatter bag", 1.5), "gem3": ("ruby", 2), "gold3": ("ingot3", 3),
           "gem2": ("emerald", 2), "gold2": ("ingot2", 5), "gem1": ("amethyst", 3), "gold1": ("ingot1", 6)})
t.machine({"wild": 500, "gem3": 250, "gold3": 60, "gem2": 50, "gold2": 25, "gem1": 20, "gold1": 10, "GEM*": 4,
           "BONUS": bonus("scatter1", 8, index=1), "BONUS#2": bonus("scatter2", 12, index=2)}, back=0.655, bet=2, apart={"SCATTER*": 3})
t.free_games({"GEM*": 1, "gold3": 6, "wild": 2, "scatter2": 0}, {"SCATTER": free_spins("scatter1", 8)}, key="bonus1")
t.free_games({"GOLD*": 2, "GEM*": 4, "scatter1": 0}, {"SCATTER": free_spins("scatter2", 12)}, key="bonus2")
t.bonus_look("reelborder{l,t,b}gold", "backgroundbonusGold", colour=darker(GOLD, 0.2), light=YELLOW, scenery="rays")
t.bonus_look("reelborder{l,t,b}gems", "backgroundbonusGems", colour=ROYAL, light=CYAN, scenery="facets")
t.celebration(sound="total_bonus_win", coins_raised=18)
t.pictures({"ofreegames": tip_title("FREE GAMES")})
t.texts(HOTTIP_GM_FEATURE_L1=say.either("3 !", "3 ?"), HOTTIP_GM_FEATURE_L2=say.win(say.either(say.games(8), say.games(12))),
        PAYTABLE_GM_FEATURE=say.on_every_reel(say.free_games(say.either(8, 12))).lines(2))
