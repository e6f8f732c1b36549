from make.kit import *
from make.look import look

t = Title("cm", "fiesta")
COIN = t.look("coin")
t.symbols({"scatter": (COIN, 3), "wild": 2, "pic1": 2, "pic2": 2, "pic3": 3, "pic4": 3, "pic5": 4, "pic6": 6, "pic7": 9})
t.machine({"wild": 500, "pic1": 200, "pic2": 120, "pic3": 60, "pic4": 40, "pic5": 25, "pic6": 12, "pic7": 5}, back=0.81)
t.keys(MinimumBet=50, PotContribution=0.14, PotContributionSecondary=0.06, CoinsToAccumulate=25, ExtraCoins=5, SymbolToAccumulate="SCATTER",
       bonus={"WoFPrizes": "JJ100,JC50,JC100,JC40,JC75,JC30,JC80,JC60"})

SCRAPS = {f"particle{letter}": (28, 28, panel(tone, tone, 1, 4, inner=False).at(0.05, 0.25, 0.9, 0.5), 0.5)
          for letter, tone in {"r": RED, "g": GREEN, "y": YELLOW}.items()}
t.pictures({"fbarbase": meter(64, 450).sized(64, 450, (27, 190)), "fbarfill": meter_fill(64, 450).sized(64, 450, (27, 190)), "bartitleframe": plate(104, 96),
            "filltowin": words("FILL\nTO WIN", 84, 48), "fbarwof": (70, 70, wheel_sign(numbered=False)), "fbarscatter": (116, 116, COIN.inset(0.14)),
            "scatterglow": glow(90, 90), "jackpotmain": POT_PLATE.sized(330, 64), "jackpottitle": pot_name(190, 44, tab_height=30), "info": INFO,
            "biggerj": banner("BIGGER JACKPOT"), "smallerj": banner("SMALLER JACKPOT"), **SCRAPS})
t.pictures({"wofborder": wheel_rim(filled=True), "wofwheel": wheel_rim(), "wof{red,green}slice": wheel_slice(8), "wofjackpotslice": slice_in(GOLD, 8),
            "wofglowslice": beyond_hub(slice_light(8), 0.4), "wofjackpot": words("JACK\nPOT", 150, 120).coloured(RED), "wofcenter": wheel_hub("", 170),
            "wofmarker": pointer(height=50), **spin_button(size=146), "zk_s_ball.png": (60, 60, halo(YELLOW, 1.3, 0.7, 1)),
            "coinspile": coins(200, 150), "woflabel": plate(460, 88).sized(460, 88, 0.5), "woflabeljackpot": POT_WORD.sized(190, 40)}, "wof")
t.pictures({"winnerpinata": character("pinata", 380), "winnercoin": image("coin", size=150), "winnertitle": words("JACKPOT!", 420, 80),
            "winnerlabelc": plate(8, 170).changed(lambda whole: whole.at(-20, 0, 41, 1)).sized(8, 170, 0.5),
            "winnerlabell": plate(40, 170).changed(lambda whole: whole.at(0, 0, 8, 1)).sized(40, 170, 0.5), **SCRAPS}, "jackpot2")
t.background("wofback")


@look
def pennants(c, count=16):
    for i in range(count):
        left, right = c.w * i / count, c.w * (i + 1) / count
        c.fill(s.polygon((left, 0), (right, 0), ((left + right) / 2, c.h)), (RED, ORANGE, GREEN, MAGENTA)[i % 4])


t.loose({"wofbackflags": (1100, 80, pennants(), 0.52), "wofbackborder": (1024, 768, shade(((0, INK, 0.6), (0.15, INK, 0), (0.85, INK, 0), (1, INK, 0.6))), (568, 320))})
t.digits("fcoinsprizefont", 64, 72)
t.digits("wofjfont", 62, 68)
t.fonts({"f_coins": 44})
t.sounds({"featureoon": "on", "featureoff": "off", "progressbar": "rise", "roulette_win": "jackpot", "roulette_music": "music", "transition": "transition",
          "scatter_particles": "sparkle"})
t.texts(PAYTABLE_5ZUVODI_FEATURE=say.in_middle_row(say.fills_the_meter).lines(2) / say.full_meter_starts_wheel.lines(2))
