"""A look is a drawing that can be kept, compared and put together before anything is drawn.

`@look` makes one of a function whose first argument is the canvas. In a table, `coin("gold") + sign(STAR).at(.2, .2, .6)`
is a star on a coin. Its text form holds all that it is made of, so that a sheet is drawn again only when its looks
have changed.
"""

import functools
import hashlib
import types

import numpy as np


class Look:
    def __init__(self, draw, words):
        self.draw, self.words = draw, words

    def __call__(self, canvas):
        self.draw(canvas)

    def __repr__(self):
        return self.words

    def __add__(self, upper):
        """The other one on top of this one."""

        def draw(canvas):
            self(canvas)
            upper(canvas)

        return Look(draw, f"({self} + {upper})")

    def at(self, x, y, w, h=None, turn=0):
        """In a part of the frame: left, top, width, height as shares of the frame. Without a height the part is
        square in points."""

        def draw(canvas):
            high = canvas.h * h if h is not None else canvas.w * w
            self(canvas.part(canvas.w * x, canvas.h * y, canvas.w * w, high, turn))

        return Look(draw, f"{self}.at({x}, {y}, {w}, {h}, {turn})")

    def inset(self, share, turn=0, up=0):
        """Smaller, in the middle, keeping its proportions."""
        return self.at(share, share - up, 1 - 2 * share, 1 - 2 * share, turn)

    def changed(self, colour):
        """The whole drawing with its colours changed: `colour` gets and returns pixels (colours times alpha)."""

        def draw(canvas):
            below = canvas.pixels.copy()
            canvas.pixels[:] = 0
            self(canvas)
            canvas.pixels[:] = colour(canvas.pixels)
            canvas.pixels += below * (1 - canvas.pixels[..., 3:])

        return Look(draw, f"{self}.{colour.__name__}")

    def pressed(self):
        return self.changed(_pressed)

    def dull(self):
        return self.changed(_dull)

    def faded(self, alpha):
        def fade(pixels):
            return pixels * alpha

        fade.__name__ = f"faded({alpha})"
        return self.changed(fade)

    def flipped(self, across=True):
        def flip(pixels):
            return pixels[:, ::-1].copy() if across else pixels[::-1].copy()

        flip.__name__ = f"flipped({across})"
        return self.changed(flip)


def _pressed(pixels):
    return pixels * np.array([0.7, 0.7, 0.78, 1], np.float32)


def _dull(pixels):
    grey = pixels[..., :3] @ np.array([0.3, 0.59, 0.11], np.float32)
    out = pixels.copy()
    for i, tone in enumerate((0.62, 0.66, 0.82)):
        out[..., i] = grey * tone * 0.85 + pixels[..., i] * 0.08
    return out


def look(function):
    @functools.wraps(function)
    def make(*args, **options):
        words = [words_of(a) for a in args] + [f"{key}={words_of(value)}" for key, value in options.items()]
        return Look(lambda canvas: function(canvas, *args, **options), f"{_name(function)}({', '.join(words)})")

    return make


def words_of(value):
    """A text that is the same in every run, and another one when the drawing would be: functions are known by their
    code and by what they hold."""
    if isinstance(value, types.FunctionType):
        value = getattr(value, "__wrapped__", value)
        held = [words_of(cell.cell_contents) for cell in value.__closure__ or ()]
        return f"{_name(value)}<{', '.join(held)}>"
    if isinstance(value, (tuple, list)):
        return "(" + ", ".join(map(words_of, value)) + ")"
    if isinstance(value, (set, frozenset)):
        return words_of(sorted(map(words_of, value)))
    if isinstance(value, dict):
        return "{" + ", ".join(f"{key}: {words_of(each)}" for key, each in value.items()) + "}"
    return repr(value)


_names = {}
_unfinished = []


def _name(function):
    """Its name with a digest of its code, and of all functions and constants of the tables and the generator that it reaches."""
    key = function.__code__, function.__globals__["__name__"]
    if key in _unfinished:
        return function.__name__
    if key not in _names:
        _unfinished.append(key)
        try:
            _names[key] = hashlib.sha1("".join(_code(function.__code__, function.__globals__)).encode()).hexdigest()[:12]
        finally:
            _unfinished.pop()
    return f"{function.__name__}#{_names[key]}{words_of(function.__defaults__) if function.__defaults__ else ''}"


def _code(code, known):
    yield code.co_code.hex() + " ".join(code.co_names)
    for constant in code.co_consts:
        yield from _code(constant, known) if isinstance(constant, types.CodeType) else [words_of(constant)]
    modules = [vars(known[name]) for name in code.co_names if isinstance(known.get(name), types.ModuleType) and known[name].__name__.startswith("make.")]
    for value in (place[name] for name in code.co_names for place in (known, *modules) if name in place):
        value = getattr(value, "__wrapped__", value)
        if isinstance(value, (types.FunctionType, Look, str, int, float, tuple, list, dict)):
            yield words_of(value)


@look
def nothing(canvas):
    """Fully transparent."""
