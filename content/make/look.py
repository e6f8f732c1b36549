"""A look is a drawing that can be kept, compared and put together before anything is drawn.

`@look` makes one of a function whose first argument is the canvas. In a table, `coin("gold") + sign(STAR).at(.2, .2, .6)`
is a star on a coin. Its text form holds all that it is made of, so that a sheet is drawn again only when its looks
have changed.
"""

import functools
import types
import zlib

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
    """A text that is the same in every run, and another one when the drawing would be: paths are known by their
    code and by what they hold."""
    if isinstance(value, types.FunctionType):
        held = [words_of(cell.cell_contents) for cell in value.__closure__ or ()]
        return f"{_name(value)}<{', '.join(held)}>"
    if isinstance(value, (tuple, list)):
        return "(" + ", ".join(words_of(each) for each in value) + ")"
    if isinstance(value, dict):
        return "{" + ", ".join(f"{key}: {words_of(each)}" for key, each in value.items()) + "}"
    return repr(value)


@functools.cache
def _name(function):
    return f"{function.__name__}#{zlib.crc32(_code(function, set()).encode()):x}"


def _code(function, seen):
    """The code of a function and of all functions and constants of the generator that it can reach."""
    function = getattr(function, "__wrapped__", function)
    if function in seen:
        return ""
    seen.add(function)
    parts, codes = [], [function.__code__]
    while codes:
        code = codes.pop()
        parts += [code.co_code.hex(), repr([c for c in code.co_consts if not isinstance(c, types.CodeType)])]
        codes += [c for c in code.co_consts if isinstance(c, types.CodeType)]
        for name in code.co_names:
            value = function.__globals__.get(name)
            if isinstance(value, types.FunctionType) and value.__module__.startswith("make."):
                parts.append(_code(value, seen))
            elif isinstance(value, (str, int, float, tuple, dict)):
                parts.append(words_of(value) if not isinstance(value, dict) else name)
    return "".join(parts)


@look
def nothing(canvas):
    """Fully transparent."""
