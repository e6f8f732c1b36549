from make.bonus import cell_keys
from make.kit import *
from make.pots import three_pots

t = Title("aol", "olympus")
t.symbols({"wild": (0, 3, 3, 3, 3, 3), "pic1": 2, "pic2": 3, "pic3": 4, "pic4": 5, "7blue": 4, "7red": 3, "7yellow": 5,
           "COIN=icbase": ("token", [1, runs(1, 2)])}, size=(100, 110))
t.machine({"pic1": {3: 40, 4: 120, 5: 400, 6: 2000}, "pic2": {3: 25, 4: 75, 5: 250, 6: 1000}, "pic3": {3: 14, 4: 45, 5: 140, 6: 500},
           "pic4": {3: 9, 4: 30, 5: 90, 6: 300}, "7*": {4: 5, 5: 16, 6: 60}, "BONUS": bonus("COIN", (0,) * 5 + (1,) * 13)},
          back=0.715, window=(6, 5), lines=10, bet=2, apart={"COIN": 4})
t.keys(PotBases="15,60,500", PotContributions="0.008,0.006,0.004", feature={"I1": "10:45,20:33,40:15,100:6,200:1"},
       bonus=cell_keys("0:8000,0.5:170,1:125,2:58,5:22,10:5,J1:10,J2:2,J3:0.2", height=6))
t.bonus_look()
t.celebration(sound="awesome_sign")
three_pots(t, "borpcjackpotbase%s", "ptitle%s", "borpcjackpotsfont")
FACE = plate(196, 54).sized(196, 54, ON_REELS)
t.pictures({"borpcjackpot{grandcoinsl,grandcoinsr,majorcoins,miinicoins}": coins(64, 38),
            "otitlemixedsymbols": image("7blue", "7red", "7yellow", size=80), "oimgorpc": image("token", size=64), "otitleorpc": tip_title("COIN BONUS"),
            "breell": COLUMN, "borpcreelsshadows_{l,c} freelcovershadow": COLUMN_SHADOW, "freelcovertopshadow": REEL_GLASS, "reeltransitioncover": COVER,
            "borpcsymwatermark": CELL.sized(190, 56), "borpcsymicbase": FACE.coloured(ORANGE),
            **{f"borpcsym{pot}": (FACE + words(pot.upper()).changed(lambda drawn: drawn.inset(0.16))).coloured(colour)
               for pot, colour in {"mini": GREEN, "major": VIOLET, "grand": RED}.items()},
            "borpcspinsremainingbase": plate(380, 46), "borpcspinsremaining": words("SPINS LEFT", 176, 32),
            "borpcsr{1..3}on": counter(True, 44), "borpcsr{1..3}off": counter(False, 36)})
t.fonts({"borpcicfont": 46}, colour=WHITE)
t.sounds({"featurebonus_transition": "transition", "featurebonus_music": "music", "featurebonus_coins_block": "coins"})
t.texts(HOTTIP_AOL_FEATURE=say.any_sevens, HOTTIP_AOL_BONUS="|" + say.or_more(6),
        PAYTABLE_AOL_BONUS=say.start(say.or_more(6), say.the_bonus) / say.lock_and_spin)
