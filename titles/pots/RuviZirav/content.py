from make.kinds import ON_REELS
from make.kit import *
from make.looks import face
from make.pots import one_pot

MOLE = face("#6a5468", nose=PINK, teeth=True).at(0, 0.12, 1, 0.88) + sketch("yellow M20 30 C20 -2 80 -2 80 30 Z;yellow b 12 27 76 8 4;white o 50 17 8")
BAR = (60, 470, (26, 197))

t = Title("ml", "mine", mascot="pickaxe")
t.symbols({"wild": 1, "dynamite": 2, "7": ("7red", 2), "bar3": 4, "bar2": 5, "bar1": 6, "bonus": (MOLE.at(0.1, 0.02, 0.8, 0.8) + ribbon("BONUS", RED, "gold").at(0, 0.56, 1, 0.31), 1.75)})
t.machine({"wild": 400, "7": 100, "dynamite": 40, "bar3": 20, "bar2": 12, "7 dynamite": 9, "bar1": 6, "BONUS": bonus("bonus", 10)}, back=0.58, apart={"bonus": 3})
t.free_games({"dynamite": 5, "bar3": 3, "bar2": 4, "bar1": 5, "bonus": 0})
t.keys(PotContributions="0.06", bonus={"cumulative": {"prizes": ["10:25"]}})
one_pot(t, plate="flabel", title="fjackpot", font="ffont")
t.pictures({"omegamole": tip_title("MEGA MOLE"), "ogoldrush": tip_title("GOLD RUSH")})
t.pictures({"fbarbase": meter().sized(*BAR), "fbarfill": meter_fill().changed(lambda fill: fill.at(0, 0.14, 1, 0.8)).sized(*BAR),
            "fbartopbase": plate(60, 74).sized(60, 74, (26, 31)), "fbartopfill": (40, 52, motif("ingot"), ON_REELS),
            "fbartopwin": (52, 22, pill(YELLOW), ON_REELS), "fbardynamite": (84, 84, motif("dynamite"), ON_REELS),
            "a_dynspark_{01..04}": Kind(110, 130, lambda f: glint(1, YELLOW).at(0.52, 0.02, 0.46, 0.4, 22 * f.step), ON_REELS),
            "a_barray_{01..12}": Kind(30, 235, lambda f: halo(YELLOW, 1.5).at(0, 0.75 - 0.72 * f.time(), 1, 0.22), ON_REELS),
            "a_explosion_{01..16}": explosion(170).coloured(ORANGE), "fdmole": (300, 290, MOLE, 0.4), "fdbase": plate(700, 250), "fdglow": glow(620, 150),
            "fdawesome": words("KA-BOOM!", 520, 96), "fyouvewon": words("YOU'VE WON", 300, 44)}, "bonus")
t.fonts({"fdfont": 120})
t.sounds({"awesome_sign": "fanfare", "tnt_explosion": "boom", "tnt_flyes_1": "swish", "tnt_mecha_loop": "loop"})
t.texts(HOTTIP_ML_BONUS=say.award("3 |", say.some_free_games).lines(1),
        HOTTIP_ML_FEATURE_LINE1=say.in_centre("10 |"), HOTTIP_ML_FEATURE_LINE2=say.win(say.the_jackpot),
        PAYTABLE_RUVIZIRAV_FEATURE=say.in_free_games(say.jackpot_in_centre("10 |")).lines(2))
