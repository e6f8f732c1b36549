"""A title's sounds by kind. Every title has a call of its own, four notes in their rhythm, and its theme's instrument; all that it
plays is made of them, so no other title sounds like it. All is in C major like the common sounds, for they sound together."""

import itertools
import random
from typing import NamedTuple

from make.sounds import line

SCALE = "C D E F G A B".split()
CHORDS = ((0, 5, 3, 4), (0, 3, 4, 0), (5, 3, 0, 4), (0, 4, 5, 3), (1, 4, 0, 5), (3, 4, 2, 5))
# What can be sung: small steps of the scale, no note twice, and a rest at the end; neighbours differ.
MELODIES = [(0, *steps) for steps in itertools.product(range(-3, 8), repeat=3)
            if len({0, *steps}) == 4 and steps[-1] % 7 in (2, 4) and all(abs(b - a) < 5 for a, b in itertools.pairwise((0, *steps)))]
random.Random(1).shuffle(MELODIES)
RHYTHMS = ((2, 2, 2, 2), (3, 1, 2, 2), (1, 1, 2, 4), (3, 1, 3, 1), (2, 1, 1, 4), (1, 2, 1, 4), (2, 4, 1, 1))  # eight beats


class Call(NamedTuple):
    voice: str
    steps: tuple
    beats: tuple

    def raised(self, steps):
        return self._replace(steps=tuple(step + steps for step in self.steps))

    def notes(self, instrument, octave, length, loud, start=0.0, times=1, hold=1.0):
        """Played in so many seconds, once or more."""
        notes = []
        for step, beats in zip(self.steps * times, self.beats * times):
            notes.append((instrument, start, _pitch(step, octave), beats * length / 8 * hold, loud))
            start += beats * length / 8
        return notes


def call_of(number, voice):
    """The number's own, until all melodies have had all rhythms."""
    turn, melody = divmod(number, len(MELODIES))
    return Call(voice, MELODIES[melody], RHYTHMS[(turn + melody) % len(RHYTHMS)])


def _pitch(step, octave=5):
    return f"{SCALE[step % 7]}{octave + step // 7}"


def _chord(root, octave):
    return "+".join(_pitch(root + step, octave) for step in (0, 2, 4))


def _coins(count, gap, start=0.0, steps=(0, 5, 3, 1, 6, 4, 2)):
    return [("coin", start + i * gap, 1500 + 130 * steps[i % len(steps)], 0.05, 0.4) for i in range(count)]


def _fanfare(call, number, bars, bells):
    roots = (*CHORDS[number][: bars - 1], 4)
    end = len(roots) * 0.52
    return ([note for bar, root in enumerate(roots) for note in call.raised(root).notes("brass", 4, 0.52, 0.4, bar * 0.52)]
            + line("brass", "C5+E5+G5+C6", 0.78, 0.4, end) + line("bass", " ".join(_pitch(root, 2) for root in (*roots, 7)), 0.52, 0.7)
            + call.notes(bells, 6, 0.4, 0.28, end, times=3) + _coins(18, 0.07, end) + [("crowd", end - 0.4, 500, 2.4, 0.3)])


def _band(call, number, beat, rounds):
    """Four bars with drums, once for each round. The call is answered by itself, backwards."""
    roots = CHORDS[number] * rounds
    answer = call._replace(steps=call.steps[::-1])
    melody = [note for bar, root in enumerate(roots)
              for note in (answer if bar % 4 == (1, 3, 2)[(number + bar // 4) % 3] else call).raised(root).notes(call.voice, 4, beat * 4, 0.3, bar * beat * 4, hold=0.9)]
    return (melody + line("pad", " ".join(_chord(root, 3) for root in roots), beat * 4, 0.22)
            + line("bass", " ".join(f"{_pitch(root, 2)} . {_pitch(root + 4, 2)} {_pitch(root, 2)}" for root in roots), beat, 0.5)
            + line("thump", "88 .", beat, 0.55, times=len(roots) * 2) + line("snare", ". 190", beat, 0.16, times=len(roots) * 2)
            + line("hat", "8000 9000", beat / 2, 0.06, times=len(roots) * 4))


def _music(call, number):
    beat = 0.38 + 0.02 * number
    return {"notes": _band(call, number, beat, 2), "loop": beat * 32, "room": 0.25, "volume": 0.42}


# Each gets the title's call and the number of a variation.
KINDS = {
    "hit": lambda call, n: call.notes(call.voice, 5, 0.2, 0.3) + line(call.voice, _chord(call.steps[-1], 5), 0.25, 0.5, 0.2)
    + [("thump", 0, 85 + 5 * n, 0.2, 0.8), ("coin", 0.02, 1400, 0.1, 0.15)],
    "win": lambda call, n: call.notes(call.voice, 5, 0.36, 0.5) + line(call.voice, "C6+E6+G6", 0.18, 0.5, 0.36) + _coins(6, 0.06, 0.35),
    "feature": lambda call, n: call.notes("brass", 4, 0.44, 0.4) + line("brass", "C5+G5", 0.33, 0.4, 0.44) + line(call.voice, "C6 E6 G6", 0.08, 0.35, 0.5, times=3),
    "fanfare": lambda call, n: _fanfare(call, n, 3, call.voice),
    "jackpot": lambda call, n: _fanfare(call, n, 5, "chime"),
    "music": _music,
    "tune": lambda call, n: _band(call, n, 0.2, 1),
    "loop": lambda call, n: {"notes": line("tick", "1900 1500 1700 1500", 0.075, 0.6, times=4) + call.notes(call.voice, 5, 0.6, 0.2, times=2), "loop": 1.2, "volume": 0.4},
    "transition": lambda call, n: [("swish", 0, 600, 1.2, 0.8), ("glide", 0, 200, 1, 0.3)] + call.notes(call.voice, 5, 0.48, 0.4, 0.7) + line(call.voice, "C6+G6", 0.12, 0.4, 1.18),
    "swish": lambda call, n: [("swish", 0, 800 + 100 * n, 0.45, 1)],
    "nudge": lambda call, n: line("tick", "1300 1500 1700", 0.06, 0.7) + [("thump", 0.2, 100 + 6 * n, 0.16, 1)],
    "stop": lambda call, n: [("thump", 0, 95 + 6 * n, 0.16, 1), ("tick", 0.002, 2100, 0.03, 0.5)],
    "tap": lambda call, n: [("tick", 0, 1800, 0.03, 0.8), *call.notes("pluck", 5, 0.14, 0.4, 0.01)],
    "tick": lambda call, n: {"notes": [("tick", 0, 2000 + 150 * n, 0.025, 1)], "volume": 0.4},
    "light": lambda call, n: {"notes": [("tick", 0, 1800, 0.02, 0.3), (call.voice, 0.003, _pitch(call.steps[0]), 0.12, 0.6)], "volume": 0.45},
    "stack": lambda call, n: {"notes": [("coin", 0.07 * i, 1200 + 130 * (call.steps[0] + 2 * i), 0.08, 0.3 + 0.1 * i) for i in range(4)], "room": 0.2, "volume": 0.4},
    "coins": lambda call, n: _coins(10 + 2 * n, 0.055, steps=[3 + step for step in call.steps]),
    "sparkle": lambda call, n: call.notes("chime", 6, 0.24, 0.4, times=2),
    "rise": lambda call, n: [("glide", 0, 240 + 20 * n, 0.45, 0.6), *call.notes(call.voice, 6, 0.24, 0.35, 0.35)],
    "fall": lambda call, n: [("fall", 0, 480 + 20 * n, 0.5, 0.7), (call.voice, 0.35, _pitch(call.steps[-1], 4), 0.2, 0.4)],
    "on": lambda call, n: call.notes(call.voice, 5, 0.28, 0.55),
    "off": lambda call, n: call._replace(steps=call.steps[::-1]).notes(call.voice, 4, 0.44, 0.5),
    "boom": lambda call, n: [("thump", 0, 60 + 3 * n, 0.9, 1), ("snare", 0, 70, 0.8, 0.7), ("swish", 0, 200, 1, 0.5)],
    "zap": lambda call, n: line("hat", "2500 4000 1800 3000", 0.05, 0.6, times=2) + [("fall", 0, _pitch(call.steps[1], 6), 0.35, 0.4), ("thump", 0.3, 70, 0.6, 0.9)],
}
# What a sound's name tells of its kind; the first word that is part of it counts.
HINTS = {"music": "music", "background": "music", "loop": "loop", "tune": "tune", "banner": "swish", "coin": "coins", "credit": "coins", "off": "off",
         "featureo": "on", "_ends": "off", "endbonus": "off", "transition": "transition", "trasition": "transition", "particle": "sparkle", "fly": "sparkle",
         "symbol": "hit", "jackpot": "jackpot", "sign": "fanfare", "total": "fanfare", "bigwin": "fanfare", "nudge": "nudge", "stop": "stop", "tap": "tap",
         "pick": "tap", "button": "tap", "explosion": "boom", "electric": "zap", "progress": "rise", "respin": "rise", "move": "swish", "curtain": "swish",
         "appears": "swish", "bounce": "nudge", "win": "win", "free": "feature", "retrigger": "feature", "feature": "feature", "bonus": "feature"}


def kind_in(name):
    return next((kind for hint, kind in HINTS.items() if hint in name.lower()), "hit")


def tune_of(kind, call, number, step=0):
    """`step`: its place among sounds that follow each other, each higher than the one before."""
    if kind not in KINDS:
        raise ValueError(f"no kind of sound is called {kind}; there are {' '.join(KINDS)}")
    tune = KINDS[kind](call.raised(2 * (number % 3 + step)), (number + step) % len(CHORDS))
    return tune if isinstance(tune, dict) else {"notes": tune, "room": 0.2, "volume": 0.65}
