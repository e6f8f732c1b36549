"""Fruit, as it stands on reels."""

import math

from make import shapes as s
from make.look import look
from make.looks.signs import HUNDRED, square, tone_of
from make.palette import *  # noqa: F403


def _leaf(c, x, y, size, turn, colour=GREEN):
    leaf = c.part(x, y, size, size, turn, HUNDRED)
    leaf.body(s.LEAF, colour, 9, 0.3, outline=200 / size, shade=0.5)
    leaf.line(s.stroke((10, 90), (34, 70, 60, 44, 88, 12)), lighter(colour, 0.5), 3, 0.6)


def _stalk(c, path, colour=BROWN):
    c.line(path, INK, 8)
    c.line(path, colour, 4)


def _round_fruit(c, x, y, r, colour, flat=0.0):
    c.body(s.oval(x, y, r, r * (1 - flat)), colour, r * 0.42, 0, outline=2.2, shadow=3, shine=0.45, shade=0.75)
    c.fill(s.oval(x + r * 0.15, y + r * 0.5, r * 0.55, r * 0.28), lighter(tone_of(colour), 0.5), 0.4, r * 0.16)
    c.fill(s.oval(x - r * 0.32, y - r * 0.42, r * 0.3, r * 0.17), WHITE, 0.85, r * 0.06)


@look
def cherries(c, colour=RED):
    c = square(c, 0.03)
    stalk = s.both(s.stroke((30, 64), (32, 40, 44, 20, 66, 10)), s.stroke((70, 70), (70, 44, 70, 28, 66, 10)))
    _stalk(c, stalk, LIME)
    _leaf(c, 60, 2, 36, 20)
    _round_fruit(c, 30, 68, 24, colour)
    _round_fruit(c, 70, 74, 22, colour)


@look
def citrus(c, colour=ORANGE, turn=0):
    """An orange, or a lemon when it is yellow."""
    c = square(c, 0.04)
    if colour == YELLOW:
        c = c.part(0, 0, 100, 100, turn or -24)
        c.body(s.curve((2, 52), (8, 44, 12, 42, 18, 34), (30, 14, 70, 14, 82, 34), (88, 42, 92, 44, 98, 52),
                       (92, 60, 88, 62, 82, 70), (70, 90, 30, 90, 18, 70), (12, 62, 8, 60, 2, 52)),
               colour, 16, 0, outline=2.2, shadow=3, shine=0.4, shade=0.65)
        c.fill(s.oval(38, 34, 16, 8), WHITE, 0.85, 2.5)
        c.fill(s.oval(54, 74, 24, 8), CREAM, 0.5, 5)
        return
    _round_fruit(c, 50, 55, 43, colour)
    for i in range(26):
        angle, reach = i * 2.4, 7 * math.sqrt(i)
        c.fill(s.oval(50 + reach * math.cos(angle), 57 + reach * math.sin(angle), 1.1), darker(colour, 0.35), 0.45)
    _leaf(c, 50, 0, 32, 10)
    c.body(s.oval(50, 16, 5, 3.5), BROWN, 2, 0, outline=1)


@look
def plum(c, colour=VIOLET):
    c = square(c, 0.04)
    _round_fruit(c, 50, 57, 41, colour, 0.05)
    c.line(s.stroke((50, 18), (66, 34, 70, 66, 54, 92)), darker(colour, 0.6), 3.5, 0.55, 1.2)
    _stalk(c, s.stroke((50, 19), (52, 10, 56, 6, 62, 3)))
    _leaf(c, 54, 0, 36, 24)


@look
def apple(c, colour=RED):
    c = square(c, 0.04)
    body = s.curve((50, 24), (64, 12, 94, 18, 94, 50), (94, 78, 74, 98, 62, 97), (55, 96, 54, 93, 50, 93), (46, 93, 45, 96, 38, 97),
                   (26, 98, 6, 78, 6, 50), (6, 18, 36, 12, 50, 24))
    c.body(body, colour, 15, 0, outline=2.2, shadow=3, shine=0.45, shade=0.7)
    c.fill(s.oval(29, 38, 11, 8), WHITE, 0.85, 2)
    c.fill(s.oval(54, 78, 26, 9), lighter(tone_of(colour), 0.5), 0.4, 6)
    _stalk(c, s.stroke((50, 27), (50, 16, 53, 8, 58, 3)))
    _leaf(c, 54, 0, 34, 26)


@look
def grapes(c, colour=VIOLET):
    c = square(c, 0.03)
    _stalk(c, s.stroke((50, 22), (50, 12, 54, 6, 60, 2)))
    _leaf(c, 16, 0, 36, -70)
    _leaf(c, 52, 2, 38, 30)
    for row, y in ((1, 86), (2, 72), (3, 57), (4, 42), (3, 28)):
        for i in range(row):
            _round_fruit(c, 50 + (i - (row - 1) / 2) * 20, y, 12.5, colour)


@look
def melon(c, colour=RED):
    c = square(c, 0.04).part(0, 0, 100, 100, -18, HUNDRED)
    c.body(s.curve((2, 34), (98, 34), (98, 66, 78, 88, 50, 88), (22, 88, 2, 66, 2, 34)), GREEN, 6, 0, outline=2.2, shadow=3)
    c.fill(s.curve((9, 34), (91, 34), (90, 62, 73, 80, 50, 80), (27, 80, 10, 62, 9, 34)), CREAM)
    c.body(s.curve((13, 34), (87, 34), (86, 59, 70, 75, 50, 75), (30, 75, 14, 59, 13, 34)), colour, 7, 0, shade=0.4)
    for x, y in ((28, 46), (42, 44), (58, 44), (72, 46), (35, 58), (50, 57), (65, 58), (50, 68)):
        c.fill(s.moved(s.DROP, x - 50, y - 50, 0.07), INK)
        c.fill(s.oval(x - 1, y, 0.9), WHITE, 0.8)


@look
def strawberry(c, colour=RED):
    c = square(c, 0.04)
    c.body(s.curve((50, 98), (28, 90, 6, 58, 8, 38), (10, 20, 34, 18, 50, 22), (66, 18, 90, 20, 92, 38), (94, 58, 72, 90, 50, 98)),
           colour, 15, 0, outline=2.2, shadow=3, shine=0.4, shade=0.7)
    for x, y in ((26, 42), (42, 46), (58, 46), (74, 42), (33, 58), (50, 62), (67, 58), (42, 76), (58, 76)):
        c.fill(s.moved(s.DROP, x - 50, y - 50, 0.06), YELLOW)
    c.fill(s.oval(27, 33, 10, 5), WHITE, 0.75, 2)
    for turn in (-70, -35, 0, 35, 70):
        c.body(s.turned_about(s.curve((50, 26), (41, 18, 42, 6, 50, -4), (58, 6, 59, 18, 50, 26)), turn, 50, 22), GREEN, 3, 0, outline=1.4)


@look
def banana(c, colour=YELLOW):
    c = square(c, 0.03)
    for turn, x in ((-16, -4), (8, 4)):
        body = s.turned_about(s.curve((18, 12), (26, 8), (32, 44, 58, 72, 92, 70), (95, 78), (60, 104, 10, 66, 18, 12)), turn, 50 + x, 40)
        c.body(body, colour, 9, 0, outline=2.2, shadow=3, shine=0.5, shade=0.6)
    c.body(s.box(12, 4, 16, 14, 3), BROWN, 3, 0, outline=1.5)
