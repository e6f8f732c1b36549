from make.kit import *

t = Title("ci", "jewels")
MARK = wheel_sign(numbered=False)
COUNTS = {"wild": (0.5, 0.5), "pic1": (6, 2), "7blue": (3, 1), "7green": (4, 1.5), "7pink": (7, 2)}  # plain and marked
for name, (plain, marked) in COUNTS.items():
    drawn = t.look(name)
    t.symbols({name: (drawn, plain), f"{name.upper()}W={name}_wof": (drawn + MARK.at(0.6, 0.5, 0.4, 0.5), marked)})
t.machine({"WILD*": 500, "7BLUE*": 120, "7GREEN*": 70, "PIC1*": 40, "7PINK*": 20, "*W": line("*W", 12, wilds=""), "7*": 6,
           "BONUS": bonus("*W", {3: 1}, at=MIDDLE_ROW)}, back=0.675, lines=1, bet=10)
t.keys(MinimumBet=100, PotContribution=0.02, bonus={"WoFPrizes": "2x:8,3x:8,4x:7,5x:6,8x:5,10x:3,20x:2,200x:1"})
t.pictures({"jackpotlabel": POT_PLATE.sized(330, 64), "jackpottitle": pot_name(190, 44, tab_height=30), "wofsymbol": (100, 100, MARK), "info": INFO,
            "a_coins_{01..07}": twinkling(coins(90, 72)), "biggerj": banner("BIGGER JACKPOT"), "smallerj": banner("SMALLER JACKPOT")})
t.pictures({"wofwheel": wheel_rim(filled=True), "wofborder": wheel_rim(), "wofglowslice": beyond_hub(slice_light(8), 0.4),
            **{f"wofslice{n}": beyond_hub(slice_in(tone, 8), 0.6)
               for n, tone in enumerate((VIOLET, TEAL, RED), 1)},
            "wofjackpot": words("JACK\nPOT", 140, 110), "b_wofarrow_u": pointer(), "wofcenter": wheel_hub("", 280),
            **spin_button(size=200), "winnerbase": plate(680, 320), "winnertitle": words("WINNER!", 400, 76), "winnermult": display(120, 70)}, "wof")
t.fonts({"jackpotnumbers": 42, "wofnumbers": 92, "winnernsmall": 56, "winnermultipliers": 52, "winnernbig": 120})
t.sounds({"featureon": "on", "featureoff": "off", "jackpotbanner_in_out": "swish", "jackpotsigncoins{01,02}": "coins", "roulette_music": "music",
          "roulette_stops": "win", "roulette_winning_sign": "fanfare"})
t.texts(HOTTIP_CI_LINE1a=say.to_play_for_its("|"), HOTTIP_CI_LINE1b=say.its_jackpot)
