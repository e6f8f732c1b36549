from make.kit import *

OFFERS = {12: (2, 3), 9: (3, 5), 5: (8, 10)}  # the games, and the multipliers of the middle reel's wilds

t = Title("prp", "magic")
t.symbols({"W=wild": 1, **{f"Wx{times}=wild": 0 for times in (2, 3, 5, 8, 10)},
           "pic1": 3, "pic2": 4, "pic3": 5, "7blue": 5, "7red": 7, "bonus": 2})
t.machine({"W*": 300, "pic1": 80, "pic2": 72, "pic3": 25, "7blue": 18, "7red": 9, "BONUS": bonus("bonus", 1)}, back=0.725, apart={"bonus": 3})
for number, (games, times) in enumerate(OFFERS.items(), 1):
    wilds = [f"Wx{each}" for each in times]
    t.free_games({"W": (1, 0, 1), **dict.fromkeys(wilds, (0, 1, 0))}, {"SCATTER": free_spins("bonus", games)}, key=f"bonus{number}", times=" ".join(wilds))
t.celebration(sound="awesome_sign")
t.fonts({"multipfont": 76, "bfgfont": 120})
t.pictures({"otitlefg": tip_title("FREE GAMES"), "otitlefeat": tip_title("MULTIPLIER WILDS"), "bselectorbase": plate(224, 440).sized(224, 440, ON_REELS),
            "bselectorglow": glow_frame(262, 478).sized(262, 478, ON_REELS), "bselectortitlefg": words("FREE GAMES", 190, 40),
            "bselectortitlewith": words("WITH", 80, 30)})
t.sounds({"bonus_symbol": "feature", "picker_music": "music", "pickler_select": "tap"})
t.texts(HOTTIP_PRP_BONUS=say.award_up_to("3 |", say.games(12)), HOTTIP_PRP_FEATURE=say.in_free_games(say.wilds_up_to("%d")).lines(2),
        PAYTABLE_PRP_BONUS=say.choose_games)
