"""A title's sounds by kind. Each kind comes in a few melodies and in the title's instrument, all in C major like the
common sounds; titles that draw the same one share it."""

from make.sounds import line

SCALE = "C D E F G A B".split()
# Steps of the scale, from 0.
FIGURES = ((0, 2, 4, 7), (4, 2, 4, 9), (0, 4, 7, 9), (2, 4, 5, 7), (7, 4, 7, 11), (0, 1, 2, 4))
CHORDS = ((0, 5, 3, 4), (0, 3, 4, 0), (5, 3, 0, 4), (0, 4, 5, 3), (1, 4, 0, 5), (3, 4, 2, 5))
RHYTHMS = ("0 . 2 4 7 - 4 .", "4 2 0 2 4 . 7 .", "7 . 4 . 2 4 0 .", "0 2 4 7 4 2 4 .", "4 - 7 4 . 2 0 .", "0 0 4 . 7 . 4 2")


def _pitch(step, octave=5):
    return f"{SCALE[step % 7]}{octave + step // 7}"


def _chord(root, octave):
    return "+".join(_pitch(root + step, octave) for step in (0, 2, 4))


def _figure(number, octave=5):
    return " ".join(_pitch(step, octave) for step in FIGURES[number])


def _coins(count, gap, start=0.0):
    return [("coin", start + i * gap, 1500 + 130 * (i * 5 % 7), 0.05, 0.4) for i in range(count)]


def _fanfare(voice, number, bars):
    roots = (*CHORDS[number][: bars - 1], 4)
    melody = " ".join(" ".join(_pitch(root + step, 4) for step in FIGURES[number]) for root in roots) + " C5+E5+G5+C6 - - - - -"
    end = len(roots) * 0.52
    return (line("brass", melody, 0.13, 0.4) + line("bass", " ".join(_pitch(root, 2) for root in (*roots, 7)), 0.52, 0.7)
            + line(voice, _figure(number, 6), 0.1, 0.28, end, times=3) + _coins(18, 0.07, end) + [("crowd", end - 0.4, 500, 2.4, 0.3)])


def _band(voice, number, beat, rounds):
    """Four bars with drums, once for each round, each time with another melody."""
    roots = CHORDS[number] * rounds
    melody = " ".join(_pitch(root + int(word), 4) if word.isdigit() else word
                      for bar, root in enumerate(roots) for word in RHYTHMS[(number + bar // 4 + (bar % 4 == 3)) % 6].split())
    return (line(voice, melody, beat / 2, 0.3, length=1.2) + line("pad", " ".join(_chord(root, 3) for root in roots), beat * 4, 0.22)
            + line("bass", " ".join(f"{_pitch(root, 2)} . {_pitch(root + 4, 2)} {_pitch(root, 2)}" for root in roots), beat, 0.5)
            + line("thump", "88 .", beat, 0.55, times=len(roots) * 2) + line("snare", ". 190", beat, 0.16, times=len(roots) * 2)
            + line("hat", "8000 9000", beat / 2, 0.06, times=len(roots) * 4))


def _music(voice, number):
    beat = 0.38 + 0.02 * number
    return {"notes": _band(voice, number, beat, 2), "loop": beat * 32, "room": 0.25, "volume": 0.42}


# Each gets the instrument and the number of a melody.
KINDS = {
    "hit": lambda voice, n: line(voice, _chord(FIGURES[n][1], 5), 0.25, 0.5) + [("thump", 0, 90, 0.2, 0.8), ("coin", 0.02, 1400, 0.1, 0.15)],
    "win": lambda voice, n: line(voice, _figure(n) + " C6+E6+G6 -", 0.09, 0.5) + _coins(6, 0.06, 0.35),
    "feature": lambda voice, n: line("brass", _figure(n, 4) + " C5+G5 - -", 0.11, 0.4) + line(voice, "C6 E6 G6", 0.08, 0.35, 0.5, times=3),
    "fanfare": lambda voice, n: _fanfare(voice, n, 3),
    "jackpot": lambda voice, n: _fanfare("chime", n, 5),
    "music": _music,
    "tune": lambda voice, n: _band(voice, n, 0.2, 1),
    "loop": lambda voice, n: {"notes": line("tick", "1900 1500 1700 1500", 0.075, 0.6, times=4) + line(voice, _figure(n), 0.15, 0.2, times=2), "loop": 1.2, "volume": 0.4},
    "transition": lambda voice, n: [("swish", 0, 600, 1.2, 0.8), ("glide", 0, 200, 1, 0.3)] + line(voice, _figure(n) + " C6+G6", 0.12, 0.4, 0.7),
    "swish": lambda voice, n: [("swish", 0, 800 + 100 * n, 0.45, 1)],
    "nudge": lambda voice, n: line("tick", "1300 1500 1700", 0.06, 0.7) + [("thump", 0.2, 100 + 6 * n, 0.16, 1)],
    "stop": lambda voice, n: [("thump", 0, 95 + 6 * n, 0.16, 1), ("tick", 0.002, 2100, 0.03, 0.5)],
    "tap": lambda voice, n: [("tick", 0, 1800, 0.03, 0.8), (voice, 0.01, _pitch(FIGURES[n][3]), 0.08, 0.5)],
    "tick": lambda voice, n: {"notes": [("tick", 0, 2000 + 150 * n, 0.025, 1)], "volume": 0.4},
    "coins": lambda voice, n: _coins(10 + 2 * n, 0.055),
    "sparkle": lambda voice, n: line("chime", _figure(n, 6), 0.06, 0.4, times=2),
    "rise": lambda voice, n: [("glide", 0, 240 + 20 * n, 0.45, 0.6), (voice, 0.4, "C6", 0.15, 0.4)],
    "fall": lambda voice, n: [("fall", 0, 480 + 20 * n, 0.5, 0.7)],
    "on": lambda voice, n: line(voice, _figure(n), 0.07, 0.55),
    "off": lambda voice, n: line(voice, " ".join(_figure(n, 4).split()[::-1]), 0.11, 0.5),
    "boom": lambda voice, n: [("thump", 0, 60, 0.9, 1), ("snare", 0, 70, 0.8, 0.7), ("swish", 0, 200, 1, 0.5)],
    "zap": lambda voice, n: line("hat", "2500 4000 1800 3000", 0.05, 0.6, times=2) + [("fall", 0, 1400, 0.35, 0.4), ("thump", 0.3, 70, 0.6, 0.9)],
}
# What a sound's name tells of its kind; the first word that is part of it counts.
HINTS = {"music": "music", "background": "music", "loop": "loop", "tune": "tune", "banner": "swish", "coin": "coins", "credit": "coins", "off": "off",
         "featureo": "on", "_ends": "off", "endbonus": "off", "transition": "transition", "trasition": "transition", "particle": "sparkle", "fly": "sparkle",
         "symbol": "hit", "jackpot": "jackpot", "sign": "fanfare", "total": "fanfare", "bigwin": "fanfare", "nudge": "nudge", "stop": "stop", "tap": "tap",
         "pick": "tap", "button": "tap", "explosion": "boom", "electric": "zap", "progress": "rise", "respin": "rise", "move": "swish", "curtain": "swish",
         "appears": "swish", "bounce": "nudge", "win": "win", "free": "feature", "retrigger": "feature", "feature": "feature", "bonus": "feature"}


def kind_in(name):
    return next((kind for hint, kind in HINTS.items() if hint in name.lower()), "hit")


def tune_of(kind, voice, number):
    if kind not in KINDS:
        raise ValueError(f"no kind of sound is called {kind}; there are {' '.join(KINDS)}")
    tune = KINDS[kind](voice, number % len(FIGURES))
    return tune if isinstance(tune, dict) else {"notes": tune, "room": 0.2, "volume": 0.65}
