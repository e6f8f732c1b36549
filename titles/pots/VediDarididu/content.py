from make.kit import *
from make.pots import digital_pots

SIZE = (108, 120)
PAYS = {"pic1": 20, "pic2": 15, "pic3": 12, "pic4": 10, "royala": 8, "royalk": 7, "royalq": 6, "royalj": 5, "royal10": 4, "royal9": 3}

t = Title("fwf", "farm")
t.symbols({"wild": (0, 1, 1, 1, 1, 1), "I1=icbase": ("token", 3.4), "I2=icbase": 1, "pic1": 2, "pic2": 2, "pic3": 2, "pic4": 2,
           "royala": 3, "royalk": 3, "royalq": 3, "royalj": 4, "royal10": 4, "royal9": 4}, size=SIZE)
t.machine({**{symbol: {3: pay, 4: 2 * pay, 5: 5 * pay, 6: 12 * pay} for symbol, pay in PAYS.items()}, "RERARAD ARO": scatter("I1 I2", {5: 1}, fixed=True)},
          back=0.52, window=(6, 5), lines=WAYS, apart={"I*": 3})
t.keys(PotContributions="0.02,0.015,0.01", PotBases="10,40,150", feature={"I1": "15:40,25:35,50:22,J1:3", "I2": "50:50,100:35,200:8,J1:4,J2:2.5,J3:0.5"})
digital_pots(t)
t.celebration(sound="awesome_sign")
t.pictures({"ofeattitle": tip_title("GOLDEN COINS"), "jackpotmini": (104, 46, ribbon("MINI", AZURE), ON_REELS),
            "jackpotmajor": (104, 46, ribbon("MAJOR", GREEN), ON_REELS), "jackpotgrand": (104, 46, ribbon("GRAND", RED), ON_REELS)})
t.fonts({"icfont": 38})
t.texts(HOTTIP_FWF_FEATURE=say.coins_or_more(5) / say.pays_sum, PAYTABLE_FWF_WILD=say.wild_but("|"),
        PAYTABLE_FWF_FEATURE=say.or_more_of(5, "|") / say.pays_sum)
