from make.bonus import coin_stacks
from make.kit import *

t = Title("el", "farm", mascot="rabbit", colour="#30a8c0", scenery="meadow")
t.symbols({"egg": 2, "7magenta": 3, "7blue": 5, "bar2": 7, "bar1": 9, "wild": 1, "wildx2": 0.5})
t.machine({"W*": 400, "7magenta": 100, "7blue": 45, "bar2": 20, "bar1": 8, "BONUS": bonus("egg", {3: 5}, at=MIDDLE_ROW)},
          back=0.64, times={"wild": 1, "wildx2": 2}, apart={"egg": 4})
t.keys(PotContribution=0.04, bonus={"prizes": "2,4,8", "actions": "EB,EB,JJ"})
t.pictures({"lh_s_label.png": POT_PLATE.sized(250, 48), "easterpottitle": pot_name(160, 28, "EASTER POT").coloured(MAGENTA)})
coin_stacks(t)
t.digits("fcoinsprizefont", 64, 72, "0123456789.,Mk")
t.background("fbackground", colour=rgb("#e070b0"))


def shell(upper):
    """Each half is 110 high, and they share 40 of that."""
    return Kind(180, 110, lambda f: motif("egg").at(0, 0 if upper else -70 / 110, 1, 180 / 110), ON_REELS)


t.pictures({"b_fsymbol_u": plate(220, 250).sized(220, 250, ON_REELS), "b_fsymbol_o": glow_frame(0, 0).sized(256, 286, ON_REELS),
            "fframereflex": glow(240, 50), "feggtop": shell(True), "feggbottom": shell(False), "fyouvewon": words("YOU'VE WON", 220, 36),
            "fglow{1..5}": Kind(130, 130, lambda f: rays(lighter(YELLOW, 0.15 * f.step), 4 + 2 * f.step, 0.4)),
            "feasterpotprize": words("EASTER\nPOT", 190, 120).coloured(MAGENTA), "fpickoneoption": words("PICK AN EGG!", 520, 76),
            "fcongratulations": words("CONGRATULATIONS!", 640, 70), "flabel": POT_PLATE.sized(420, 84), "ftotalwin": words("TOTAL WIN", 220, 40),
            "fcoinsback": coins(170, 90), "fcoinsfront": coins(100, 44)}, "picker")
t.sounds({"tap_egg": "tap", "feature_music_loop": "music", "win_pot": "jackpot", "win_win_small": "win"})
t.texts(PAYTABLE_DUZUZOREDI_FEATURE=say.on_every_reel(say.starts(say.the_picker)))
