from make.bonus import PRIZE_PLATE, cell_bonus, cell_keys, prize_plate
from make.kit import *

t = Title("sk", "pirates")
t.symbols({"WILD=wildtostack": ("wildx3", (0, runs(1), 0)), "pic1": runs(2, 2), "pic2": runs(2), "pic3": runs(3), "pic5": runs(3), "pic6": runs(3, 4),
           "PRIZE=blank": (PRIZE_PLATE, [1, runs(1, 2)])})
t.machine({"pic1": 60, "pic2": 30, "pic3": 14, "pic5": 8, "pic6": 4, "BONUS": bonus("PRIZE", {3: 1}, maxMultiplierPerReel=1)},
          back=0.57, lines=WAYS, bet=25, times={"WILD": 3}, apart={"PRIZE": 4})
t.keys(bonus=cell_keys("0:945,1:27,2:16,3:7,5:3,10:1.5,25:0.5"))
cell_bonus(t, blank="texture", cover="breelcover", counter="bspinsremainingbase", lit="brbig%d", unlit="brinactive%d", font="credits")
t.celebration(sound="total_bonus_win")
t.pictures({"wild": symbol("wildx3"), "ofeaturebonus": tip_title("COIN BONUS"), "ofeaturetripled": tip_title("TRIPLED"),
            "ofeaturestacked": tip_title("STACKED")})
t.sounds({"bonus_music": "music", "bonus_transition": "transition", "credit_cell": "coins", "retrigger": "feature"})
t.texts(HOTTIP_SK_FEATURE0=say.start(say.prize_symbols(3), say.the_bonus).lines(1), HOTTIP_SK_FEATURE1=say.wilds_up_to(3),
        HOTTIP_SK_FEATURE2=say.stacked_wilds,
        PAYTABLE_SK_BONUS=say.start(say.prize_symbols(3), say.the_bonus) / say.lock_and_spin)

t = Title("si", "ice")
t.symbols({"wildx4": (0, 0.25, 0), "wildx3": (0, 0.25, 0), "wildx2": (0, 1, 0), "pic1": runs(1, 2), "pic2": runs(2, 2), "pic3": runs(2), "pic4": runs(3),
           "pic5": runs(3, 4), "PRIZE=blank": (prize_plate(ROYAL, CYAN), ([1, runs(1, 2)], 2, [1, runs(1, 2)]))})
t.machine({"pic1": 100, "pic2": 40, "pic3": 20, "pic4": 10, "pic5": 5, "BONUS": bonus("PRIZE", {3: 1})},
          back=0.55, lines=WAYS, bet=25, times="W*", apart={"PRIZE": 4})
t.keys(bonus=cell_keys("0:930,0.6:30,1:24,2:10,4:4,8:2,20:1,50:0.5"))
cell_bonus(t, blank="bsymlogo", cover="breelcover", counter="bspinsremainingbase", lit="bfsrbig%d", unlit="bfsrinactive%d", font="bfont")
t.celebration(sound="feature_awesomesign")
t.pictures({"ofeature1": tip_title("MULTIPLIERS"), "ofeature2": tip_title("ICE BONUS")})
t.sounds({"feature_music": "music", "feature_reeltransition": "transition", "feature_reelstop": "stop", "feature_reelstop_prize": "coins",
          "feature_lastreelstop": "fall"})
t.texts(HOTTIP_SI_ORPC_LINE=say.start(say.prize_symbols(3), say.the_bonus),
        PAYTABLE_VEDADARIZO_BONUS=say.start(say.prize_symbols(3), say.the_bonus) / say.lock_and_spin)
