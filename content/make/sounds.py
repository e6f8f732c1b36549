"""Sounds put together from notes: a few instruments, a little room, and the encoder.

A tune is plain data: {"notes": [(instrument, start, pitch, length, loudness), ...]} with seconds and pitches such as
"C4" or hertz. "room" adds an echo, "loop" seconds make music that goes on without a seam, "volume" is the peak.
"""

import subprocess

import numpy as np

RATE = 44100
STEPS = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}


def line(instrument, words, step, loud=0.5, start=0.0, length=1.0, times=1):
    """Notes one after the other, `step` seconds each: "C4 E4+G4 . A4 -" has a chord, a rest and a held note.
    `length` is the share of its time that a note sounds."""
    notes, at = [], start
    for word in words.split() * times:
        if word == "-":
            for i, note in enumerate(notes):
                if note[1] == last:
                    notes[i] = (*note[:3], note[3] + step, note[4])
        elif word != ".":
            last = at
            notes += [(instrument, at, float(p) if p.isdigit() else p, step * length, loud) for p in word.split("+")]
        at += step
    return notes


def hertz(pitch):
    if not isinstance(pitch, str):
        return float(pitch)
    step = STEPS[pitch[0]] + pitch.count("#") - pitch.count("b")
    return 440.0 * 2 ** ((step - 9) / 12 + int(pitch[-1]) - 4)


def clock(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def partials(pitch, t, rows):
    """Tones over a ground tone: (multiple, loudness, decay a second)."""
    return sum(loud * np.sin(2 * np.pi * pitch * times * t) * np.exp(-decay * t) for times, loud, decay in rows
               if pitch * times < RATE * 0.45)


def ends(sound, rise=0.003, fall=0.02):
    """No click where a sound begins or ends."""
    up, down = min(len(sound), int(rise * RATE) + 1), min(len(sound), int(fall * RATE) + 1)
    sound[:up] *= np.linspace(0, 1, up)
    sound[-down:] *= np.linspace(1, 0, down)
    return sound


def noise(length, seed):
    return np.random.default_rng(seed).standard_normal(int(length * RATE))


def band(sound, low, high):
    """Only the tones between two pitches."""
    size = quick_size(len(sound))
    tones = np.fft.rfft(sound, size)
    pitch = np.fft.rfftfreq(size, 1 / RATE)
    return np.fft.irfft(tones / (1 + (low / np.maximum(pitch, 1)) ** 4) / (1 + (pitch / high) ** 4), size)[: len(sound)]


def quick_size(length):
    """Transforms of any other size can take a hundred times as long."""
    return 1 << (length - 1).bit_length()


def bell(pitch, length):
    t = clock(length + 0.6)
    return ends(partials(pitch, t, ((1, 1, 3.2), (2, 0.45, 4.5), (3.01, 0.25, 7), (4.17, 0.18, 9), (6.3, 0.08, 16))))


def chime(pitch, length):
    t = clock(length + 1.0)
    return ends(partials(pitch, t, ((1, 1, 2.2), (2.76, 0.35, 5), (5.4, 0.16, 11), (8.9, 0.06, 18))))


def pluck(pitch, length):
    t = clock(length + 0.35)
    return ends(partials(pitch, t, [(n, 1 / n**1.4, 3 + 2.6 * n) for n in range(1, 9)]))


def pad(pitch, length):
    t = clock(length + 0.5)
    voices = sum(partials(pitch * detune, t, [(n, 1 / n**1.9, 0) for n in range(1, 7)]) for detune in (0.997, 1, 1.0035))
    return ends(voices / 3, min(0.25, length / 3), 0.5)


def brass(pitch, length):
    t = clock(length + 0.12)
    bright = 1 - np.exp(-t * 22)
    wobble = 1 + 0.004 * np.sin(2 * np.pi * 5.5 * t) * np.clip(t * 3 - 0.5, 0, 1)
    phase = 2 * np.pi * pitch * np.cumsum(wobble) / RATE
    sound = sum(np.sin(n * phase) * bright ** (n * 0.45) / n**1.05 for n in range(1, 11) if n * pitch < 12000)
    return ends(sound * np.exp(-t * 0.9), 0.012, 0.12)


def bass(pitch, length):
    t = clock(length + 0.08)
    return ends(partials(pitch, t, ((1, 1, 1.6), (2, 0.5, 4), (3, 0.22, 8), (4, 0.1, 12))), 0.004, 0.07)


def organ(pitch, length):
    t = clock(length + 0.04)
    return ends(partials(pitch, t, ((1, 1, 0), (2, 0.5, 0), (3, 0.3, 0), (4, 0.2, 0), (6, 0.1, 0))), 0.01, 0.05)


def glide(pitch, length):
    """A tone that climbs an octave and a half."""
    t = clock(length)
    phase = 2 * np.pi * pitch * np.cumsum(2 ** (1.5 * (t / length) ** 1.4)) / RATE
    return ends(np.sin(phase) + 0.25 * np.sin(2 * phase), 0.01, length * 0.3)


def fall(pitch, length):
    t = clock(length)
    phase = 2 * np.pi * pitch * np.cumsum(2 ** (-1.2 * t / length)) / RATE
    return ends(np.sin(phase) + 0.25 * np.sin(2 * phase), 0.005, length * 0.4)


def thump(pitch, length):
    t = clock(length)
    phase = 2 * np.pi * np.cumsum(pitch * (0.45 + 1.3 * np.exp(-t * 38))) / RATE
    return ends(np.sin(phase) * np.exp(-t * 4 / length), 0.001)


def tick(pitch, length):
    """A hard little knock: wood, a key, a ratchet."""
    t = clock(length + 0.01)
    knock = band(noise(length + 0.01, 7), pitch * 0.6, pitch * 1.8) * np.exp(-t * 9 / length)
    return ends(knock / max(1e-9, np.abs(knock).max()) + 0.5 * np.sin(2 * np.pi * pitch * t) * np.exp(-t * 14 / length), 0.0005, 0.005)


def coin(pitch, length):
    t = clock(length + 0.25)
    return ends(partials(pitch, t, ((1, 0.7, 14), (1.49, 0.8, 10), (2.31, 0.5, 13), (3.9, 0.25, 22), (5.3, 0.15, 30))), 0.0008)


def swish(pitch, length):
    t = clock(length)
    air = band(noise(length, 11), pitch * 0.5, pitch * 2.5)
    return ends(air / np.abs(air).max() * np.sin(np.pi * (t / length) ** 0.7) ** 2)


def hat(pitch, length):
    t = clock(length)
    hiss = band(noise(length, 3), pitch, 16000)
    return ends(hiss / np.abs(hiss).max() * np.exp(-t * 7 / length), 0.0005, 0.005)


def snare(pitch, length):
    t = clock(length)
    hiss = band(noise(length, 5), 900, 9000)
    return ends(hiss / np.abs(hiss).max() * np.exp(-t * 6 / length) + 0.6 * np.sin(2 * np.pi * pitch * t) * np.exp(-t * 28), 0.0005)


def crowd(pitch, length):
    """People cheering, from afar."""
    t = clock(length)
    voices = sum(band(noise(length, 20 + i), low, low * 1.6) * (1 + 0.5 * np.sin(2 * np.pi * (1.3 + i * 0.7) * t + i))
                 for i, low in enumerate((500, 850, 1300, 2100)))
    return ends(voices / np.abs(voices).max() * np.sin(np.pi * np.clip(t / length, 0, 1) ** 0.6), 0.1, 0.4)


INSTRUMENTS = {each.__name__: each for each in (bell, chime, pluck, pad, brass, bass, organ, glide, fall, thump, tick, coin, swish,
                                                hat, snare, crowd)}


def echoes(sound, share):
    """The same sound in a small hall."""
    t = clock(0.9)
    hall = np.random.default_rng(1).standard_normal(len(t)) * np.exp(-t * 6.5)
    hall[: int(0.012 * RATE)] = 0
    size = quick_size(len(sound) + len(hall))
    dry = np.pad(sound, (0, len(hall)))
    wet = np.fft.irfft(np.fft.rfft(sound, size) * np.fft.rfft(hall, size), size)[: len(dry)]
    return dry + wet / max(1e-9, np.abs(wet).max()) * np.abs(dry).max() * share


def rendered(tune):
    notes = tune["notes"]
    end = max(start + length for _, start, _, length, _ in notes) + 1.2
    sound = np.zeros(int(end * RATE) + 1)
    played = {}
    for instrument, start, pitch, length, loud in notes:
        key = instrument, pitch, length
        if key not in played:
            played[key] = INSTRUMENTS[instrument](hertz(pitch), length)
        at = int(start * RATE)
        note = played[key][: len(sound) - at]
        sound[at : at + len(note)] += note * loud
    if tune.get("room"):
        sound = echoes(sound, tune["room"])
    if tune.get("loop"):
        # What still sounds at the end sounds on at the beginning.
        length = int(tune["loop"] * RATE)
        turns = -(-len(sound) // length)
        return np.pad(sound, (0, turns * length - len(sound))).reshape(turns, length).sum(0)
    heard = np.flatnonzero(np.abs(sound) > 0.002 * np.abs(sound).max())
    return ends(sound[: heard[-1] + 1], 0.0003, 0.02)


def make_sound(folder, name, tune):
    sound = rendered(tune)
    sound = np.tanh(sound / np.abs(sound).max() * 1.25) / np.tanh(1.25) * tune.get("volume", 0.7)
    data = (sound * 32767).astype("<i2")
    channels = 1
    if tune.get("loop"):
        # Two ears a few milliseconds apart make the music wide.
        channels, data = 2, np.stack([data, np.roll(data, int(0.011 * RATE))], 1)
    file = folder / f"{name}.ogg"
    # The serial number keeps the file the same in every run.
    subprocess.run(["oggenc", "-Q", "-r", "-R", str(RATE), "-C", str(channels), "-B", "16", "-q", "3", "-s", "1", "-o", str(file), "-"],
                   input=data.tobytes(), check=True)
    return [file.name]
