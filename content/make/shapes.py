"""Outlines to be filled, rimmed and lit. Each takes its few measures and gives a path in a box of 100 by 100,
or, where it says so, in the units of its canvas."""

import functools
import math

import cairo


def box(x=0, y=0, w=100, h=100, r=0, r_foot=None):
    """A rectangle with round corners, in any units; the lower corners may have their own radius."""
    foot = r if r_foot is None else r_foot

    def path(c):
        top, low = min(r, w / 2, h / 2), min(foot, w / 2, h / 2)
        c.new_sub_path()
        c.arc(x + w - top, y + top, top, -math.pi / 2, 0)
        c.arc(x + w - low, y + h - low, low, 0, math.pi / 2)
        c.arc(x + low, y + h - low, low, math.pi / 2, math.pi)
        c.arc(x + top, y + top, top, math.pi, math.pi * 1.5)
        c.close_path()

    return path


def oval(x=50, y=50, rx=50, ry=None):
    def path(c):
        c.save()
        c.translate(x, y)
        c.scale(rx, rx if ry is None else ry)
        c.new_sub_path()
        c.arc(0, 0, 1, 0, 2 * math.pi)
        c.close_path()
        c.restore()

    return path


def ring(x=50, y=50, outer=50, inner=35):
    def path(c):
        c.new_sub_path()
        c.arc(x, y, outer, 0, 2 * math.pi)
        c.close_path()
        c.new_sub_path()
        c.arc_negative(x, y, inner, 2 * math.pi, 0)
        c.close_path()

    return path


def wedge(x, y, outer, start, end, inner=0):
    """A piece of cake; degrees clockwise from straight up."""
    a, b = math.radians(start - 90), math.radians(end - 90)

    def path(c):
        c.new_sub_path()
        c.arc(x, y, outer, a, b)
        if inner:
            c.arc_negative(x, y, inner, b, a)
        else:
            c.line_to(x, y)
        c.close_path()

    return path


def polygon(*points, r=0):
    """Straight edges between the points; corners rounded by r."""

    def path(c):
        count = len(points)
        for i, (x, y) in enumerate(points):
            if not r:
                (c.line_to if i else c.move_to)(x, y)
                continue
            before, after = points[i - 1], points[(i + 1) % count]
            near = [_towards((x, y), other, min(r, math.dist((x, y), other) / 2)) for other in (before, after)]
            (c.line_to if i else c.move_to)(*near[0])
            c.curve_to(*_towards(near[0], (x, y), 0.6, True), *_towards(near[1], (x, y), 0.6, True), *near[1])
        c.close_path()

    return path


def _towards(a, b, way, share=False):
    way = way if share else way / (math.dist(a, b) or 1)
    return a[0] + (b[0] - a[0]) * way, a[1] + (b[1] - a[1]) * way


def star(points=5, inner=0.45, radius=50, r=3, turn=0, x=50, y=50):
    corners = []
    for i in range(points * 2):
        angle = math.pi * i / points - math.pi / 2 + math.radians(turn)
        reach = radius * (inner if i % 2 else 1)
        corners.append((x + reach * math.cos(angle), y + reach * math.sin(angle)))
    return polygon(*corners, r=r)


def regular(sides, radius=50, turn=0, r=0, x=50, y=50):
    return polygon(*[(x + radius * math.sin(2 * math.pi * i / sides + math.radians(turn)),
                      y - radius * math.cos(2 * math.pi * i / sides + math.radians(turn))) for i in range(sides)], r=r)


def curve(*steps):
    """A closed outline from numbers: two for a start or a straight line, six for a bend."""

    def path(c):
        for i, step in enumerate(steps):
            (c.move_to if not i else c.line_to if len(step) == 2 else c.curve_to)(*step)
        c.close_path()

    return path


def stroke(*steps):
    """The same, left open: a line to be drawn with a width."""

    def path(c):
        for i, step in enumerate(steps):
            (c.move_to if not i else c.line_to if len(step) == 2 else c.curve_to)(*step)

    return path


def both(*paths):
    def path(c):
        for each in paths:
            each(c)

    return path


def face_for(letter, face):
    """The usual faces have no Chinese, Japanese or Korean."""
    return face if ord(letter) < 0x2E80 else "WenQuanYi Micro Hei"


@functools.cache
def outline(letter, face, bold):
    """A letter's outline at size 200, standing on the origin, and how far the next one stands."""
    c = cairo.Context(cairo.ImageSurface(cairo.FORMAT_A8, 1, 1))
    c.select_font_face(face_for(letter, face), cairo.FONT_SLANT_NORMAL, cairo.FONT_WEIGHT_BOLD if bold else cairo.FONT_WEIGHT_NORMAL)
    c.set_font_size(200)
    c.text_path(letter)
    return c.copy_path(), c.text_extents(letter).x_advance


def advance(letter, size, face="Roboto Condensed", bold=True):
    return outline(letter, face, bold)[1] * size / 200


def glyph(letter, size, x, base, face="Roboto Condensed", bold=True):
    """One letter, standing on its baseline."""

    def path(c):
        c.save()
        c.translate(x, base)
        c.scale(size / 200, size / 200)
        c.append_path(outline(letter, face, bold)[0])
        c.restore()

    return path


def text(words, size, x=50, y=50, face="Roboto Condensed", bold=True, spacing=0, slant=0, width=None):
    """Letters, their middle on (x, y); made smaller, and a little narrower, when they are wider than `width`."""

    def path(c):
        rooms = [advance(letter, size, face, bold) + spacing for letter in words]
        total = sum(rooms) - spacing
        fit = min(1, width / total) if width and total else 1
        high = min(1, fit / 0.84)
        cap = size * 0.711
        c.save()
        c.translate(x - total * fit / 2, y + cap * high / 2)
        c.transform(cairo.Matrix(fit, 0, -slant, high, -slant * cap / 2, 0))
        pen = 0
        for letter, room in zip(words, rooms):
            glyph(letter, size, pen, 0, face, bold)(c)
            pen += room
        c.restore()

    return path


def moved(path, x=0, y=0, scale=1, turn=0, flip=False):
    """A path placed elsewhere: scaled and turned about the middle of its 100 by 100 box, then moved."""

    def placed(c):
        c.save()
        c.translate(50 + x, 50 + y)
        c.rotate(math.radians(turn))
        c.scale(-scale if flip else scale, scale)
        c.translate(-50, -50)
        path(c)
        c.restore()

    return placed


HEART = curve((50, 92), (20, 66, 3, 50, 3, 30), (3, 12, 16, 6, 27, 6), (38, 6, 46, 13, 50, 22), (54, 13, 62, 6, 73, 6),
              (84, 6, 97, 12, 97, 30), (97, 50, 80, 66, 50, 92))
DIAMOND = curve((50, 2), (60, 20, 74, 37, 88, 50), (74, 63, 60, 80, 50, 98), (40, 80, 26, 63, 12, 50), (26, 37, 40, 20, 50, 2))
SPADE = curve((50, 4), (60, 24, 96, 40, 96, 62), (96, 78, 84, 85, 74, 85), (65, 85, 58, 81, 54, 74), (55, 86, 60, 93, 68, 97),
              (32, 97), (40, 93, 45, 86, 46, 74), (42, 81, 35, 85, 26, 85), (16, 85, 4, 78, 4, 62), (4, 40, 40, 24, 50, 4))
CLUB = both(oval(50, 26, 22), oval(26, 56, 22), oval(74, 56, 22), oval(50, 48, 14),
            curve((46, 50), (54, 50), (53, 76, 58, 90, 68, 96), (32, 96), (42, 90, 47, 76, 46, 50)))
SEVEN = curve((16, 8), (21, 12, 29, 13, 40, 10), (54, 6, 66, 7, 74, 9), (81, 11, 86, 8, 89, 5), (88, 18), (86, 32, 78, 42, 70, 54),
              (61, 67, 58, 80, 58, 95), (27, 95), (27, 78, 35, 62, 48, 48), (56, 40, 60, 36, 62, 32), (52, 30, 44, 30, 36, 32),
              (28, 34, 24, 36, 20, 42), (12, 42))
BELL = curve((50, 8), (67, 8, 76, 21, 77, 40), (78, 58, 84, 68, 94, 76), (94, 82), (6, 82), (6, 76), (16, 68, 22, 58, 23, 40),
             (24, 21, 33, 8, 50, 8))
DROP = curve((50, 3), (58, 24, 84, 44, 84, 64), (84, 84, 69, 97, 50, 97), (31, 97, 16, 84, 16, 64), (16, 44, 42, 24, 50, 3))
FLAME = curve((54, 2), (58, 20, 84, 36, 86, 62), (87, 84, 70, 98, 50, 98), (29, 98, 13, 84, 14, 63), (15, 48, 24, 42, 28, 28),
              (34, 34, 37, 38, 38, 45), (47, 34, 55, 20, 54, 2))
LEAF = curve((8, 92), (2, 46, 34, 8, 94, 6), (98, 62, 60, 96, 18, 84))
BOLT = polygon((58, 2), (16, 56), (44, 56), (34, 98), (86, 38), (56, 38), (72, 2), r=3)
CRESCENT = curve((62, 6), (30, 12, 22, 40, 34, 62), (44, 82, 68, 86, 90, 74), (76, 96, 46, 102, 24, 84), (2, 66, 2, 34, 20, 16),
                 (32, 5, 48, 2, 62, 6))
CROWN = curve((10, 84), (2, 28), (28, 50), (50, 8), (72, 50), (98, 28), (90, 84), (66, 90, 34, 90, 10, 84))
SHIELD = curve((50, 2), (66, 11, 82, 14, 94, 14), (96, 54, 84, 82, 50, 98), (16, 82, 4, 54, 6, 14), (18, 14, 34, 11, 50, 2))
HORSESHOE = curve((8, 94), (26, 94), (28, 84, 22, 74, 20, 58), (17, 36, 30, 21, 50, 21), (70, 21, 83, 36, 80, 58),
                  (78, 74, 72, 84, 74, 94), (92, 94), (98, 76, 99, 64, 98, 48), (96, 20, 76, 3, 50, 3), (24, 3, 4, 20, 2, 48),
                  (1, 64, 2, 76, 8, 94))
CLOVER = both(*[moved(moved(HEART, y=-23, scale=0.46), turn=t) for t in (0, 90, 180, 270)])
NOTE = both(oval(26, 82, 18, 14), oval(76, 74, 18, 14), polygon((36, 18), (94, 8), (94, 74), (85, 74), (85, 30), (44, 37), (44, 82), (36, 82)))
ARROW = polygon((4, 36), (50, 36), (50, 10), (97, 50), (50, 90), (50, 64), (4, 64), r=4)
CHEVRON = polygon((30, 8), (74, 50), (30, 92), (14, 76), (41, 50), (14, 24), r=5)
CROSS = polygon((20, 6), (50, 36), (80, 6), (94, 20), (64, 50), (94, 80), (80, 94), (50, 64), (20, 94), (6, 80), (36, 50), (6, 20), r=5)
PLUS = polygon((38, 6), (62, 6), (62, 38), (94, 38), (94, 62), (62, 62), (62, 94), (38, 94), (38, 62), (6, 62), (6, 38), (38, 38), r=5)
MINUS = box(6, 38, 88, 24, 6)
TICK = polygon((6, 54), (22, 38), (40, 56), (78, 12), (95, 27), (41, 88), r=5)
HOUSE = polygon((50, 6), (98, 50), (84, 50), (84, 92), (60, 92), (60, 64), (40, 64), (40, 92), (16, 92), (16, 50), (2, 50), r=3)
SPEAKER = both(polygon((6, 34), (26, 34), (52, 10), (52, 90), (26, 66), (6, 66), r=3),
               wedge(46, 50, 34, 50, 130, 25), wedge(46, 50, 50, 45, 135, 41))
BUBBLE = both(box(4, 8, 92, 64, 18), polygon((24, 60), (52, 66), (22, 94), r=2))
PERSON = both(oval(50, 28, 21), curve((10, 96), (10, 66, 28, 56, 50, 56), (72, 56, 90, 66, 90, 96)))
GEAR = both(*[moved(box(41, 0, 18, 22, 4), turn=t) for t in range(0, 360, 45)], ring(50, 50, 38, 15))
CUP = both(curve((22, 6), (78, 6), (78, 36, 74, 56, 56, 62), (56, 76), (72, 80, 74, 86, 74, 94), (26, 94), (26, 86, 28, 80, 44, 76),
                 (44, 62), (26, 56, 22, 36, 22, 6)))


def turned_about(path, turn, x, y):
    """A path turned about a point."""

    def placed(c):
        c.save()
        c.translate(x, y)
        c.rotate(math.radians(turn))
        c.translate(-x, -y)
        path(c)
        c.restore()

    return placed


def scaled_about(path, across, down, x, y):
    """A path made wider and higher by these factors; the point stays where it is."""

    def placed(c):
        c.save()
        c.translate(x, y)
        c.scale(across, down)
        c.translate(-x, -y)
        path(c)
        c.restore()

    return placed
