from make.kit import *

t = Title("tf", "island")
t.symbols({"wild": 1, "tiki": 9, "bar3": 4, "bar2": 5, "bar": ("bar1", 9), "wof": (wheel_sign(numbered=False), (0, 0.5, 0))})
t.machine({"wild": 500, "bar3": 100, "bar2": 50, "tiki": 25, "bar": 15, "BAR*": 5, "BONUS": bonus("wof", {1: 1}, at=CENTRE)},
          back=0.66, stretch=1.2, wilds="WILD", lines=1, bet=5)
t.free_games({"wild": 3}, {"SCATTER": free_spins("wof", {1: 5}, at=CENTRE)})
t.keys(bonus={"WoFMultiplier": 5,
              "WoFPrizes": "40,FG5,25,100,50,FG10,30,150,60,FG8,25,45,x20,FG5,35,80,FG15,50,x10,FG8,60,300"})
t.background("wobackground")
t.sounds({"fg_wild_symbol": "feature"})

t = Title("cp", "candy")
t.symbols({"wild": 1, "pic1": 2, "pic2": 3, "pic3": 5, "pic4": 7, "pic5": 10, "wof": (wheel_sign(numbered=False), (0, 0.2, 0))})
t.machine({"wild": 500, "pic1": 150, "pic2": 60, "pic3": 25, "pic4": 12, "pic5": 5, "BONUS": bonus("wof", {1: 1})}, back=0.64, wilds="WILD")
t.free_games({"wof": (0, 0.1, 0)}, {"SCATTER": free_spins("wof", {1: 2})})  # further games are multiplied too, so they are few
t.keys(bonus={"WoFMultiplier": 5,
              "WoFPrizes": "40,FG10x2,25,100,50,FG10x3,30,125,60,FG8x2,25,45,x15,FG5x5,35,80,FG15,50,x10,FG6x3,60,250"})
t.background("wobackground")
SWEET = {1: PINK, 2: CYAN, 3: LIME, 4: ORANGE, 5: CREAM, 6: lighter(VIOLET, 0.3), 7: GOLD}
t.pictures({"wo_s_wofrim.png": wheel_rim().sized(366, 366, 0.56), "wo_s_wofborder.png": (366, 366, quarter(hoop(45.2, 44, "rose"), right=True), 0.56, True),
            "wo_s_woflight.png": LAMP_ON.sized(22, 22, 0.56), "wo_s_wofarrow.png": WHEEL_ARROW.sized(42, 46, 0.56),
            "wo_s_wofglow.png": beyond_hub(slice_light(22), 0.44).sized(98, 230, 0.56)._replace(goes_on=True), "wo_s_wofcenter.png": wheel_hub().sized(170, 170, 0.56),
            "wo_s_freegames.png": (60, 40, lettering("FREE\nGAMES", INK), 0.56),
            **{f"wo_s_wofslice{n}.png": (98, 328, wedge(lighter(tone, 0.2), 360 / 22, "rose"), 0.56) for n, tone in SWEET.items()}}, "wof")
t.sounds("zd_fg_wild_symbol.caf")
t.texts(PAYTABLE_WOF_SYMBOL_2LINES=say.starts(say.the_wheel) / say.win(say.either(say.some_coins, say.some_free_games)))
