"""The shared sounds: all in C major, so that whatever sounds together fits together."""

from make.design import sound
from make.sounds import line


def effect(name, *lines, room=0.12, volume=0.7):
    sound(name, {"notes": [note for each in lines for note in each], "room": room, "volume": volume})


# Fingers on things.
effect("zd_generic_button", [("tick", 0, 1900, 0.03, 1), ("bell", 0.004, "G5", 0.02, 0.16)], room=0, volume=0.45)
effect("zd_button_back", [("tick", 0, 1300, 0.035, 1), ("bell", 0.004, "C5", 0.02, 0.16)], room=0, volume=0.45)
effect("zk_menu_page_slide", [("swish", 0, 1400, 0.22, 1)], room=0, volume=0.35)
effect("zd_featureon", line("bell", "E5 G5 C6", 0.07, 0.6))
effect("zd_featureoff", line("bell", "C6 G5 E5", 0.07, 0.5), volume=0.55)

# Reels: a knock with some metal in it when one stops, and tunes that run while they turn.
effect("zd_reel_stop", [("thump", 0, 105, 0.14, 1), ("tick", 0.002, 2300, 0.03, 0.5), ("coin", 0.006, 1150, 0.05, 0.1)], room=0.05, volume=0.6)
effect("zd_reel_expectante", line("pluck", "C5 E5 G5 E5 D5 F5 A5 F5 E5 G5 B5 G5 F5 A5 C6 A5 G5 B5 D6 B5 C6 E6 G6 E6", 0.085, 0.5),
       line("bass", "C3 - D3 - E3 - F3 - G3 - G3 -", 0.17, 0.7), line("hat", "7000", 0.085, 0.1, times=24))
TUNES = {
    "01": ("pluck", "C5 E5 G5 C6 G5 E5 C5 E5 A4 C5 E5 A5 E5 C5 A4 C5 F4 A4 C5 F5 C5 A4 F4 A4 G4 B4 D5 G5 D5 B4 G4 B4", "C3 A2 F2 G2"),
    "02": ("pluck", "E5 . G5 E5 C5 . D5 E5 F5 . A5 F5 D5 . E5 F5 G5 . B5 G5 E5 . F5 G5 C6 B5 A5 G5 F5 E5 D5 B4", "C3 D3 E3 G2"),
    "03": ("bell", "G5 E5 C5 E5 G5 C6 G5 E5 A5 F5 C5 F5 A5 C6 A5 F5 G5 D5 B4 D5 G5 B5 G5 D5 E5 C5 G4 C5 E5 G5 C6 E6", "C3 F2 G2 C3"),
    "05": ("pluck", "A4 C5 E5 A5 G5 E5 C5 E5 F4 A4 C5 F5 E5 C5 A4 C5 C5 E5 G5 C6 B5 G5 E5 G5 G4 B4 D5 G5 A5 G5 D5 B4", "A2 F2 C3 G2"),
    "06": ("bell", "C5 G5 E5 G5 C5 G5 E5 G5 D5 A5 F5 A5 D5 A5 F5 A5 E5 B5 G5 B5 E5 B5 G5 B5 F5 A5 C6 A5 G5 B5 D6 G6", "C3 D3 E3 F2"),
}
for number, (instrument, tune, ground) in TUNES.items():
    effect(f"zd_reelspin_tune_{number}", line(instrument, tune, 0.1, 0.42), line("bass", " . ".join(ground.split()) + " .", 0.4, 0.6),
           line("thump", "95 .", 0.2, 0.5, times=8), line("hat", ". 8000", 0.1, 0.14, times=16), volume=0.5)

# Bonus symbols landing: each one higher than the one before.
for step, chord in enumerate(("C5+E5", "D5+F5", "E5+G5", "G5+B5", "C6+E6+G6"), 1):
    effect(f"zd_bonus_symb_hit_{step:02}", line("bell", chord, 0.25, 0.5), [("thump", 0, 90, 0.2, 0.8), ("coin", 0.02, 1400, 0.1, 0.15)], room=0.25)

# Coins and wins.
effect("zk_credit_ramp_unit", [("coin", 0, 2350, 0.02, 1)], room=0, volume=0.32)
effect("zd_coins_collect", [("coin", i * 0.055, 1500 + 140 * ((i * 5) % 7), 0.06, 0.5) for i in range(12)], line("bell", "C6 E6 G6", 0.18, 0.35, 0.1))
effect("zd_jackpotsigncoins01", [("coin", i * 0.04, 1700 + 90 * ((i * 3) % 8), 0.05, 0.5) for i in range(26)])
effect("zd_jackpotsigncoins02", [("coin", i * 0.05, 1300 + 110 * ((i * 5) % 9), 0.05, 0.5) for i in range(26)])
effect("zd_level_up", line("brass", "G4+C5 G4+C5 G4+C5 - C5+E5 - D5+G5 - E5+G5+C6 - - -", 0.1, 0.4), line("bell", "C6 E6 G6 C7", 0.09, 0.4, 0.85), room=0.25)
effect("zd_big_win", line("brass", "C5+E5 C5+E5 C5+E5 - G5+C5 - E5+G5 - - F5+A5 - G5+B5 - C6+G5+E5 - - - - - -", 0.13, 0.4),
       line("bass", "C3 - - - C3 - - - - F2 - G2 - C3 - - - - - -", 0.13, 0.7), line("bell", "C6 E6 G6 C7 G6 E6", 0.1, 0.3, 1.75, times=3),
       [("crowd", 1.2, 500, 3.2, 0.35)], room=0.3)
effect("zd_jackpotwon", line("brass", "C5 E5 G5 - C6+G5 - - B5+G5 - C6+E6+G5 - - - - - - -", 0.14, 0.45),
       line("bass", "C3 - - - F2 - - G2 - C3 - - - - - - -", 0.14, 0.7), line("chime", "C6 E6 G6 C7", 0.12, 0.35, 1.3, times=5),
       [("crowd", 0.9, 500, 3.6, 0.4)], room=0.35)
effect("zd_big_win_jackpot", line("brass", "G4+C5 - C5+E5 - E5+G5 - G5+C6 - - - - -", 0.15, 0.45), line("chime", "G6 E6 C6", 0.1, 0.35, 0.9, times=6),
       [("crowd", 0.7, 500, 3, 0.4)], room=0.35)
effect("zd_jackpot_bells", line("chime", "C6 G5 E6 C6 G6 E6", 0.13, 0.5, times=4), room=0.3)
effect("zd_jackpot_notification", line("chime", "G5 C6 E6", 0.12, 0.5), room=0.3)
effect("zd_jackpotbanner_in_out", [("swish", 0, 900, 0.45, 1), ("bell", 0.3, "G5", 0.2, 0.3)], volume=0.5)
effect("zd_torunamentwon", line("brass", "C5 . C5 C5 E5 - G5 - E5 G5 C6+E5 - - - -", 0.12, 0.45), line("bell", "C6 E6 G6", 0.1, 0.3, 1.3, times=3),
       [("crowd", 0.8, 500, 2.4, 0.35)], room=0.3)
effect("zd_vo_jackpot", line("brass", "C5+E5+G5 - . F5+A5+C6 - . G5+B5+D6 - - -", 0.14, 0.45), room=0.35)

# Doors opening.
effect("zd_login", line("bell", "C5 G5 E5 C6", 0.11, 0.5), line("pad", "C4+E4+G4 - - -", 0.25, 0.3), room=0.3)
effect("zd_vo_welcometozd_1", line("chime", "E5 G5 C6 - B5 G5 E6 -", 0.16, 0.45), line("pad", "C4+G4 - - - - - - -", 0.17, 0.35), room=0.35)
effect("zd_open_game", [("swish", 0, 700, 0.5, 0.6)], line("bell", "C5 E5 G5 C6 E6", 0.07, 0.45, 0.1), room=0.25)
effect("zd_promo_dialog", line("bell", "G5 C6 E6 G6", 0.09, 0.5), room=0.25)

# The daily spin.
effect("zd_ds_needle", [("tick", 0, 2600, 0.025, 1)], room=0, volume=0.4)
effect("zd_ds_needle_reverse", [("tick", 0, 1800, 0.025, 1)], room=0, volume=0.4)
# As long as the longest turn, and slower towards its end; the game breaks it off when the wheel stands.
effect("zd_ds_wheel", [("swish", 0, 500, 1.6, 0.6), ("glide", 0, 130, 1.2, 0.35)],
       [("swish", 0.9 + 0.42 * i, 620 - 30 * i, 0.9, 0.5) for i in range(12)], line("pluck", "C5 E5 G5 E5 D5 G5 B5 G5 C5 E5 A5 E5 D5 F5 A5 F5", 0.15, 0.22, 0.9, times=2), volume=0.5)
effect("zd_ds_wheel_stops", line("bell", "G5 C6", 0.12, 0.6), [("thump", 0, 90, 0.25, 0.9)], room=0.25)
effect("zd_ds_return_multiplier", line("bell", "E5 A5 C6", 0.09, 0.5), room=0.2)
effect("zd_ds_numberzoom", [("glide", 0, 330, 0.28, 0.7), ("bell", 0.24, "C6", 0.1, 0.4)], volume=0.55)
effect("zd_ds_totalzoomin", [("glide", 0, 260, 0.4, 0.7), ("bell", 0.36, "E6", 0.15, 0.4)], volume=0.55)
effect("zd_ds_totalzoomout", [("fall", 0, 520, 0.4, 0.7)], volume=0.5)
effect("zd_ds_celebration", line("brass", "C5 E5 G5 C6+E5 - - -", 0.12, 0.4), line("bell", "C6 E6 G6 C7", 0.08, 0.35, 0.4, times=3), room=0.3)


# Music: four bars and more, without a seam.


def music(name, beat, chords, melody, drums=False, tune="bell", volume=0.42, ground="bass"):
    """A chord lasts four beats; the melody has two notes to a beat."""
    roots = [chord.split("+")[0] for chord in chords]
    notes = line("pad", " ".join(chords), beat * 4, 0.26)
    notes += line(ground, " ".join(f"{r[:-1]}2 . . {r[:-1]}2 . . {r[:-1]}3 ." for r in roots), beat / 2, 0.5, length=1.6)
    notes += line(tune, melody, beat / 2, 0.3, length=1.4)
    notes += line("pluck", " ".join(" ".join(chord.split("+")[i] for i in (0, 1, 2, 1, 2, 1, 0, 1)) for chord in chords), beat / 2, 0.16)
    if drums:
        notes += line("thump", "88 .", beat, 0.6, times=len(chords) * 2) + line("snare", ". 190", beat, 0.18, times=len(chords) * 2)
        notes += line("hat", "8000 9000", beat / 2, 0.07, times=len(chords) * 4)
    sound(name, {"notes": notes, "loop": beat * 4 * len(chords), "room": 0.3, "volume": volume})


music("zd_moregames_background", 0.62, ["C4+E4+G4", "A3+C4+E4", "F3+A3+C4", "G3+B3+D4", "C4+E4+G4", "E3+G3+B3", "F3+A3+C4", "G3+C4+D4"],
      "E5 . G5 . C6 - B5 . A5 . E5 . C5 - D5 E5 F5 . A5 . C6 - A5 . G5 - - . D5 . . . "
      "E5 . G5 . C6 - D6 . B5 . G5 . E5 - G5 . A5 . C6 . A5 - F5 . D5 - G5 . . . . .")
music("zd_dailyspin_musicloop", 0.46, ["F3+A3+C4", "G3+B3+D4", "E3+G3+B3", "A3+C4+E4", "F3+A3+C4", "G3+B3+D4", "C4+E4+G4", "C4+E4+G4"],
      "A5 . C6 A5 F5 . A5 . B5 . D6 B5 G5 . B5 . G5 . B5 G5 E5 . G5 . A5 - C6 - E6 - . . "
      "F5 A5 C6 A5 F6 - C6 . G5 B5 D6 B5 G6 - D6 . E6 - C6 - G5 - E5 . C6 - - . . . . .", drums=True)
music("zd_j_background", 0.42, ["A3+C4+E4", "F3+A3+C4", "D3+F3+A3", "E3+G3+B3"],
      "A5 . E5 A5 C6 . A5 . F5 . C5 F5 A5 . F5 . D5 . A5 D6 F6 . D6 . E5 . B5 E6 G6 E6 B5 .", drums=True, tune="pluck")
music("zd_jackpot_final_sign", 0.44, ["C4+E4+G4", "F3+A3+C4", "G3+B3+D4", "C4+E4+G4"],
      "C6 . E6 G6 - E6 C6 . A5 . C6 F6 - C6 A5 . B5 . D6 G6 - D6 B5 . C6 - G6 - E6 - C6 .", drums=True, tune="chime")
effect("zd_daily_bonus_background", line("pad", "C4+E4+G4 - F4+A4+C5 - G4+B4+D5 - C5+E5+G5 - -", 0.5, 0.4), line("bell", "C6 E6 G6 E6", 0.25, 0.25, times=4), room=0.3, volume=0.5)
