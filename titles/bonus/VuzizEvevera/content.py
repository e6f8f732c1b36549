from make.bonus import cell_bonus, cell_keys, prize_plate
from make.kit import *

PEARL = prize_plate(VIOLET, WHITE)

t = Title("pws", "ocean")
t.symbols({"wild": (0, 2, 1), "pic1": runs(1, 2), "pic2": runs(2, 2), "pic3": runs(2), "pic4": runs(2, 4), "pic5": runs(3, 4),
           "IC=creditsbase": (PEARL, [1, runs(0.5, 2)]), "ICx2=creditsbase": (0, 0.5, 0), "ICx3=creditsbase": (0, 0, 0.25)})
t.machine({"pic1": 100, "pic2": 40, "pic3": 20, "pic4": 10, "pic5": 5, "BONUS": bonus("I*", {3: 1})}, back=0.56, lines=WAYS, bet=25, apart={"I*": 4})
t.keys(PotContribution=0.02, PotBases="100", bonus=cell_keys("0:1220,1:42,2:22,3:9,5:4,10:1,x2:6,x3:1"))
cell_bonus(t, blank="orpcsymwatermark", cover="reelcover", counter="orpcsrbase", lit="orpcsr%dinuse", unlit="orpcsr%dinactive", font="orpcfont")
t.pictures({"orpcsymbasecredits": PEARL, "orpcsr{1..3}active": counter(True, 40).coloured(ROYAL), "reelcovershadow": COLUMN_SHADOW,
            "jackpotbase": POT_PLATE.changed(lambda drawn: drawn.at(0, 0.25, 1, 0.75)).sized(320, 62, (140, 27))
            + pot_name(320, 62, foot=0.37),
            "jackpotcoinsback{l,r}": coins(120, 60), "jackpotcoinsfront{l,r}": coins(80, 40),
            "ofeattitle": tip_title("PEARL BONUS"), "ofeatimg": (40, 33, panel(rich(VIOLET), "silver", 1.5, 7, inner=False) + lettering("x2", VIOLET).inset(0.18))})
t.fonts({"jackpotfont": 40})
t.celebration(sound="awesome_sign")
t.sounds({"bonus_music": "music", "feature_transition": "transition", "instant_symbol": "coins", "scatter_feature_symbol": "feature"})
t.texts(HOTTIP_PWS_FEATURE=say.start("3 |", say.the_bonus).lines(1),
        PAYTABLE_PWS_BONUS=say.start(say.prize_symbols(3), say.the_bonus) / say.lock_and_spin,
        PAYTABLE_PWS_JACKPOT=say.multipliers_combine / say.fill_all(say.the_jackpot))
