from make.kit import *

t = Title("jj", "jungle")
t.symbols({"wild": 1, "feature": ("bonus lion", runs(1)), "pic1": 2, "pic2": 2, "pic3": 3, "pic4": 3, "pic5": 4, "pic6": 4})
t.machine({"wild": 400, "pic1": 100, "pic2": 70, "pic3": 35, "pic4": 25, "pic5": 15, "pic6": 10, "BONUS": bonus("feature", {9: 1})},
          back=0.715, lines=9)
t.free_games({"wild": 2}, {"BONUS": bonus("feature", {9: 1})})
# Below the minimum bet the jackpot's items are multipliers, and complete half of all such matches: their value has to stay near the others'.
t.keys(PotContribution=0.04, MinimumBet=90, bonus={"prizes": "(x10:55,f8:43,j25:2):2;(x25:50,f5:48,j25:2):1"})
t.bonus_look(background="bonusback")
t.celebration("bpwin", sound="total_bonus_win", font="bpfont")
t.pictures({"otitlefeature": tip_title("JACKPOT"), "info": INFO, "potlabel": POT_PLATE.sized(224, 44), "pottitlejackpot": pot_name(110, 24),
            "bbtn{1..3}{1..3}": item().sized(200, 136, 0.42), "bbtnglow": glow_frame(220, 156),
            **{f"bbase{kind}": ITEM_BASE.coloured(colour).sized(200, 136, 0.42) for kind, colour in {"multip": ROYAL, "fg": GREEN, "jackpot": RED}.items()},
            "bwordfg": words("FREE GAMES", 170, 34).sized(170, 34, 0.5), "bwordjackpot": words("JACKPOT", 180, 56).sized(180, 56, 0.5),
            "a_nrgbutton_{01..20}": energy(), "a_nrglabeljackpot_{01..08}": energy(260, 90),
            "bpjackpotbase": plate(700, 460).coloured(RED), "bpjackpotcoins{l,r}": coins(240, 130), "bplionfront": character("lion", 250),
            "bpjackpotwordstroke": glow(680, 200), "bpjackpotword": words("JACKPOT", 560, 120)})
t.fonts({"potfont": 34, "bfontmultip": 84, "bfontfg": 76})
t.sounds({"featureoon": "on", "featureoff": "off", "reelsmove": "nudge", "pickermusic": "music", "tap_option": "tap",
          "tap_optionmultiplier": "win", "tap_option_freegames": "feature", "tapoption_jackpot": "jackpot"})
t.texts(HOTTIP_JJ_FEATURE0=say.on_every_reel(say.the_picker), HOTTIP_JJ_FEATURE1=say.match_three(say.the_jackpot),
        JJ_FEATURE_MULTIPLIER=say.bet_times_is("%d", "%d", "%d"))
