"""Backgrounds, each painted from a title's two colours. The reels hide the middle: what counts stands at the sides."""

import math
import random

import cairo

from make import shapes as s
from make.look import look
from make.palette import INK, WHITE, darker, lighter, mix, rgb


class Painter:
    """Measures in hundredths of the picture's height; it is `w` of them wide."""

    def __init__(self, context, w, colour, light, pattern, seed):
        self.c, self.w, self.colour, self.light, self.pattern = context, w, rgb(colour), rgb(light), pattern
        self.between = random.Random(seed).uniform

    def tone(self, depth):
        """From the light (-1) over the colour (0) to nearly black (1)."""
        return darker(self.colour, depth) if depth >= 0 else mix(self.colour, self.light, -depth)

    def across(self, share):
        """A place in the part that shows: on a wide screen the cabinet covers the edges."""
        return self.w / 2 + (share - 0.5) * min(self.w, 150)

    def fill(self, path, colour, alpha=1.0):
        path(self.c)
        self.c.set_source_rgba(*colour, alpha)
        self.c.fill()

    def line(self, path, colour, width, alpha=1.0):
        path(self.c)
        self.c.set_source_rgba(*colour, alpha)
        self.c.set_line_width(width)
        self.c.stroke()

    def ramp(self, path, start, end, *colours):
        gradient = cairo.LinearGradient(*start, *end)
        for i, colour in enumerate(colours):
            gradient.add_color_stop_rgb(i / (len(colours) - 1), *colour)
        path(self.c)
        self.c.set_source(gradient)
        self.c.fill()

    def sky(self, *depths):
        self.ramp(s.box(0, 0, self.w, 100), (0, 8), (0, 78), *map(self.tone, depths))

    def glow(self, x, y, radius, colour, alpha):
        gradient = cairo.RadialGradient(x, y, 0, x, y, radius)
        for at, share in ((0, 1), (0.4, 0.45), (1, 0)):
            gradient.add_color_stop_rgba(at, *colour, alpha * share)
        s.oval(x, y, radius)(self.c)
        self.c.set_source(gradient)
        self.c.fill()

    def sun(self, share, y, radius):
        self.glow(self.across(share), y, radius * 4, self.light, 0.7)
        self.fill(s.oval(self.across(share), y, radius), lighter(self.light, 0.7))

    def stars(self, count, foot=100, size=0.35):
        for _ in range(count):
            self.fill(s.oval(self.between(0, self.w), self.between(0, foot), self.between(0.3, 1) * size), WHITE, self.between(0.35, 0.95))

    def hills(self, y, high, depth, waves=2.5):
        shift = self.between(0, 6)
        points = [(self.w * i / 60, y + high * math.sin(shift + i / 60 * waves * 2 * math.pi)) for i in range(61)]
        self.ramp(s.polygon(*points, (self.w, 100), (0, 100)), (0, y - high), (0, y + 25), self.tone(depth), self.tone(min(1, depth + 0.35)))

    def stamp(self, shape, x, y, size, colour, alpha=1.0, turn=0):
        self.fill(s.moved(shape, x - 50, y - 50, size / 100, turn), colour, alpha)

    def steps(self, step):
        return [step * i for i in range(-1, int(self.w / step) + 2)]


def rays(p):
    p.sky(0.1, 0.3, 0.65)
    for turn in range(0, 360, 15):
        p.fill(s.wedge(p.w / 2, 45, 200, turn, turn + 7.5), p.light, 0.22)
    p.glow(p.w / 2, 45, 75, p.light, 0.6)
    p.stars(50)


def lights(p):
    p.sky(0.55, 0.05, 0.6)
    for _ in range(90):
        x, y, radius = p.between(0, p.w), p.between(0, 90), p.between(1, 2.6) ** 2
        p.fill(s.oval(x, y, radius), lighter(p.light, p.between(0, 0.6)), p.between(0.08, 0.32))
    for _ in range(26):
        p.stamp(s.star(4, 0.12, 50, 0), p.between(0, p.w), p.between(0, 90), p.between(2, 7), WHITE, 0.85)


def wallpaper(p):
    p.sky(0.35, 0.05, 0.6)
    for row in range(11):
        for x in p.steps(14):
            p.line(s.regular(4, 7, x=x, y=row * 14), p.light, 0.25, 0.5)
            p.stamp(p.pattern, x + 7, row * 14 + 7, 7, p.light, 0.5)


def curtain(p):
    for x in p.steps(7):
        p.ramp(s.box(x, 0, 7.1, 100), (x, 0), (x + 7, 0), p.tone(0.65), p.tone(0), p.tone(-0.18), p.tone(0.65))
    for x in p.steps(22):
        p.ramp(s.oval(x, 8, 13, 14), (0, 6), (0, 22), p.tone(0.6), p.tone(-0.1))
        p.line(s.wedge(x, 8.5, 13, 105, 255, 12.9), p.light, 0.9)
    for share in (0.08, 0.92):
        p.glow(p.across(share), 70, 35, p.light, 0.45)


def stripes(p):
    for turn in range(-90, 90, 6):
        p.fill(s.wedge(p.w / 2, -30, 220, 180 + turn, 186.2 + turn), p.tone(0.05) if turn % 12 else lighter(p.light, 0.45))
    for y in (20, 44):
        for i, x in enumerate(p.steps(6)):
            low = y + 5 * abs(math.sin(x / p.w * 3 * math.pi))
            p.fill(s.polygon((x, low), (x + 5.4, low), (x + 2.7, low + 6)), (p.tone(0.6), p.light, WHITE)[i % 3])
    p.hills(74, 0, 0.5)


def mountains(p):
    p.sky(0.45, -0.25, -0.9)
    p.sun(0.89, 24, 5)
    for base, depth in ((56, 0.05), (68, 0.45)):
        for x in p.steps(21):
            x, top = x + p.between(-5, 5), base - p.between(16, 28)
            p.fill(s.polygon((x - 26, base + 12), (x, top), (x + 26, base + 12)), p.tone(depth))
            p.fill(s.polygon((x + 4, base + 12), (x, top), (x + 26, base + 12)), p.tone(depth + 0.22))
            p.fill(s.polygon((x, top), (x + 4.6, top + 6), (x + 1.5, top + 5), (x, top + 8), (x - 2, top + 5), (x - 4.6, top + 6)), WHITE, 0.9 - depth)
    p.hills(72, 2, 0.65)


def desert(p):
    p.sky(0.4, -0.4, -1)
    p.sun(0.1, 27, 6)
    for share, size in ((0.9, 24), (0.12, 15), (0.5, 20)):
        x = p.across(share)
        p.fill(s.polygon((x - size, 62), (x, 60 - size), (x + size, 62)), p.tone(-0.45))
        p.fill(s.polygon((x + size * 0.2, 62), (x, 60 - size), (x + size, 62)), p.tone(0.3))
    p.hills(60, 2, -0.5)
    p.hills(68, 3, -0.1, 1.6)


def canyon(p):
    p.sky(0.4, -0.35, -1)
    p.sun(0.9, 42, 7)
    for x in p.steps(27):
        top = p.between(28, 46)
        p.fill(s.polygon((x - 13, 68), (x - 7, 56), (x - 5, top), (x + 5, top), (x + 7, 56), (x + 13, 68), r=1), p.tone(0.35))
    p.hills(66, 1, 0.4)
    for x in (p.across(0.1), p.across(0.91)):
        p.fill(s.both(s.box(x - 1.3, 52, 2.6, 24, 1.3), s.box(x - 5, 56, 2, 9, 1), s.box(x + 3, 54, 2, 8, 1), s.box(x - 5, 63, 5, 2, 1), s.box(x, 60, 5, 2, 1)), p.tone(0.88))


def sea(p):
    p.sky(-0.55, 0.05, 0.6)
    for x in p.steps(17):
        p.fill(s.polygon((x, 0), (x + 6, 0), (x + 24, 90), (x + 10, 90)), WHITE, 0.07)
    p.hills(72, 2.5, 0.55)
    for x in p.steps(4.5):
        top = p.between(44, 66)
        p.fill(s.curve((x, 80), (x - 5, 68, x + 4, top + 8, x, top), (x + 7, top + 8, x - 1, 68, x + 2.4, 80)), mix(p.tone(0.5), "#18c070", p.between(0.1, 0.6)))
    for _ in range(46):
        p.line(s.oval(p.between(0, p.w), p.between(5, 70), p.between(0.4, 1.7)), WHITE, 0.22, 0.6)


def beach(p):
    p.sky(0.2, -0.5, -1, -1)
    p.sun(0.1, 50, 7)
    p.ramp(s.box(0, 54, p.w, 46), (0, 54), (0, 80), p.tone(-0.2), p.tone(0.55))
    for _ in range(70):
        p.fill(s.oval(p.between(0, p.w), p.between(55, 80), p.between(1, 4), 0.18), WHITE, 0.4)
    for x in (p.across(0.04), p.across(0.9)):
        p.line(s.stroke((x + 4, 82), (x + 6, 60, x + 4, 44, x, 30)), p.tone(0.85), 1.8)
        for turn in range(-130, 140, 43):
            p.stamp(s.moved(s.LEAF, 42, -42), x, 30, 11, p.tone(0.85), turn=turn - 45)


def forest(p):
    p.sky(0.5, -0.2, -0.7)
    p.sun(0.11, 23, 4.5)
    for foot, depth, step in ((58, 0.1, 7), (68, 0.45, 10), (82, 0.75, 15)):
        for x in p.steps(step):
            high = step * p.between(2.2, 3)
            for level in range(4):
                top = foot - high + level * high * 0.2
                p.fill(s.polygon((x, top), (x + high * (0.12 + level * 0.05), top + high * 0.4), (x - high * (0.12 + level * 0.05), top + high * 0.4)), p.tone(depth))
        p.hills(foot - 1, 1, depth)


def snow(p):
    forest(p)
    p.fill(s.both(s.oval(0, 88, p.w * 0.5, 21), s.oval(p.w, 88, p.w * 0.6, 19), s.box(0, 84, p.w, 16)), lighter(p.colour, 0.8))
    p.stars(170, size=0.6)


def jungle(p):
    p.sky(0.3, -0.35, 0.5)
    for depth in (0.55, 0.3, 0.05):
        for _ in range(40):
            x, y, size, turn = p.between(0, p.w), p.between(0, 90), p.between(12, 24), p.between(0, 360)
            p.stamp(s.LEAF, x, y, size, p.tone(depth + p.between(-0.25, 0.15)), turn=turn)
            p.line(s.moved(s.stroke((8, 92), (90, 10)), x - 50, y - 50, size / 100, turn), p.light, 0.25, 0.35)


def meadow(p):
    p.ramp(s.box(0, 0, p.w, 100), (0, 0), (0, 60), rgb("#2a78e0"), rgb("#c8f0ff"))
    for i, colour in enumerate(("#ff5a5a", "#ffb040", "#fff060", "#60e070", "#6a8cff")):
        p.line(s.oval(p.w * 0.5, 80, p.w * 0.53 - i * 2), rgb(colour), 2.1, 0.7)
    for x in p.steps(30):
        y = p.between(16, 36)
        p.fill(s.both(s.box(x - 8, y, 18, 4, 2), s.oval(x - 1, y, 4), s.oval(x + 4, y + 0.8, 3)), WHITE, 0.9)
    p.hills(54, 4, -0.25, 1.7)
    p.hills(64, 3, 0.05, 2.2)
    for _ in range(60):
        p.stamp(p.pattern, p.between(0, p.w), p.between(66, 84), 2.4, lighter(p.light, 0.4))


def city(p):
    p.sky(0.75, 0.1, -0.75)
    p.stars(70, 45)
    for share, turn in ((0.16, -18), (0.86, 10)):
        p.fill(s.wedge(p.across(share), 75, 100, turn, turn + 8), WHITE, 0.16)
    for depth, low, high in ((0.4, 26, 48), (0.8, 42, 62)):
        for x in p.steps(8):
            x, top = x + depth * 9, p.between(low, high)
            p.fill(s.box(x, top, 7.2, 100), p.tone(depth))
            for i in range(48):
                if p.between(0, 1) < 0.5:
                    p.fill(s.box(x + 1 + i % 3 * 2, top + 2 + i // 3 * 2.6, 1.1, 1.4), p.light, depth)


def space(p):
    p.sky(0.85, 0.6, 0.85)
    for _ in range(7):
        p.glow(p.between(0, p.w), p.between(10, 80), p.between(18, 36), p.tone(p.between(-0.7, 0)), 0.5)
    p.stars(260)
    for share, y, radius in ((0.09, 58, 8), (0.91, 27, 5)):
        x = p.across(share)
        p.ramp(s.oval(x, y, radius), (x - radius, y - radius), (x + radius, y + radius), p.light, p.colour, p.tone(0.9))


def neon(p):
    p.sky(0.85, 0.35, -0.4, 0.85)
    p.stars(70, 50)
    p.fill(s.box(0, 55, p.w, 45), p.tone(0.85))
    for x in range(-30, 31):
        p.line(s.stroke((p.w / 2 + x * 4, 55), (p.w / 2 + x * 18, 100)), p.light, 0.3, 0.8)
    for i in range(9):
        p.line(s.stroke((0, 55 + i * i * 0.6), (p.w, 55 + i * i * 0.6)), p.light, 0.3, 0.8)
    for share in (0.1, 0.9):
        for width, colour, alpha in ((2.4, p.light, 0.25), (0.6, lighter(p.light, 0.6), 1)):
            p.line(s.moved(p.pattern, p.across(share) - 50, -16, 0.11), colour, width, alpha)


def castle(p):
    p.sky(0.75, 0.15, -0.5)
    p.stars(90, 55)
    p.sun(0.9, 24, 6)
    for x in p.steps(11):
        top = p.between(34, 54)
        p.fill(s.both(s.box(x - 3, top, 6, 60), s.polygon((x - 4.2, top), (x, top - 10), (x + 4.2, top)), s.box(x, 60, 11, 40), s.box(x + 4.5, 58, 2, 3)), p.tone(0.78))
        p.fill(s.box(x - 0.8, top + 4, 1.6, 3.2, 0.8, 0), p.light)


def temple(p):
    p.sky(0.3, -0.3, -0.8)
    marble = lighter(p.light, 0.6)
    for x in p.steps(p.w / 10):
        p.ramp(s.box(x - 3, 18, 6, 56), (x - 3, 0), (x + 3, 0), p.tone(0.3), marble, mix(marble, p.colour, 0.4), p.tone(0.55))
        p.fill(s.both(s.box(x - 4.4, 18, 8.8, 3, 1), s.box(x - 4.4, 68, 8.8, 3, 1)), marble)
    p.fill(s.both(s.box(0, 0, p.w, 18), s.box(0, 71, p.w, 30)), p.tone(0.45))


def pagoda(p):
    p.sky(0.35, -0.15, -0.8)
    p.sun(0.1, 28, 7)
    p.hills(56, 6, 0.15, 3.5)
    for x, foot in ((p.across(0.9), 70), (p.across(0.09), 84)):
        for level in range(4):
            y, wide = foot - level * 9, 10 - level * 1.6
            p.fill(s.box(x - wide / 2, y - 9, wide, 20), p.tone(0.8))
            p.fill(s.curve((x - wide, y - 8), (x - wide / 2, y - 7, x - 2, y - 10, x, y - 13), (x + 2, y - 10, x + wide / 2, y - 7, x + wide, y - 8),
                           (x + wide * 0.7, y - 5.5), (x - wide * 0.7, y - 5.5)), p.tone(0.8))
            p.fill(s.box(x - 1, y - 4.6, 2, 2.4), p.light)
    p.hills(72, 1.5, 0.7)


def bricks(p):
    p.sky(0.85, 0.85)
    for row in range(17):
        for x in p.steps(11):
            p.fill(s.box(x + row % 2 * 5.5, row * 6, 10.4, 5.4, 1), p.tone(p.between(0.15, 0.55)))
    for share in (0.1, 0.9):
        p.glow(p.across(share), 36, 26, p.light, 0.75)
        p.fill(s.polygon((p.across(share) - 1.8, 39), (p.across(share) + 1.8, 39), (p.across(share), 51)), INK)
        p.stamp(s.FLAME, p.across(share), 36, 7, lighter(p.light, 0.5))


def fire(p):
    p.sky(0.85, 0.4, 0)
    for y, size, depth in ((50, 44, 0.05), (62, 34, -0.45), (72, 24, -0.95)):
        for x in p.steps(size * 0.4):
            p.stamp(s.FLAME, x, y + p.between(-5, 5), size, p.tone(depth), 0.85, p.between(-10, 10))
    p.stars(60, 50)


def marquee(p):
    """Arches of bulbs, as over a casino's door."""
    p.sky(0.6, 0.3, 0.7)
    for ring in range(12, 1, -1):
        radius = ring * 11
        p.ramp(s.oval(p.w / 2, 62, radius), (0, 62 - radius), (0, 110), p.tone(0.1 if ring % 2 else 0.45), p.tone(0.5 if ring % 2 else 0.8))
        p.line(s.oval(p.w / 2, 62, radius), p.light, 0.45, 0.8)
        for i in range(ring * 10 * (ring % 2)):
            x, y = (middle + (radius - 5.5) * part(i * math.pi / ring / 5) for middle, part in ((p.w / 2, math.sin), (62, math.cos)))
            p.glow(x, y, 3.6, p.light, 0.8)
            p.fill(s.oval(x, y, 1), lighter(p.light, 0.8))


def facets(p):
    corners = [[(x + p.between(-5, 5), y * 16 + p.between(-5, 5)) for x in p.steps(16)] for y in range(-1, 8)]
    p.sky(0.3, 0.3)
    for upper, lower in zip(corners, corners[1:]):
        for i in range(len(upper) - 1):
            for points in ((upper[i], upper[i + 1], lower[i]), (lower[i + 1], lower[i], upper[i + 1])):
                depth = p.between(-0.25, 0.5)
                p.ramp(s.polygon(*points), points[0], points[2], p.tone(depth - 0.12), p.tone(depth + 0.25))
                p.line(s.polygon(*points), p.light, 0.15, 0.4)
            p.stamp(s.star(4, 0.1, 50, 0), *upper[i], max(0.1, p.between(-8, 8)), WHITE, 0.9)


def clouds(p):
    p.sky(0.35, -0.1, -0.6)
    p.stars(40, 40)
    p.sun(0.9, 26, 6)
    for y, depth in ((52, 0.25), (64, 0.5), (78, 0.75)):
        for x in p.steps(9):
            top, radius = y + p.between(-4, 4) - 14 * abs(x / p.w - 0.5), p.between(6, 10)
            p.ramp(s.both(s.oval(x, top, radius), s.box(x - 6, top, 12, 60)), (0, top - radius), (0, top + 16), lighter(p.colour, depth + 0.2), lighter(p.colour, depth - 0.25))


def palace(p):
    p.sky(0.75, 0.1, -0.7)
    p.stars(90, 50)
    p.stamp(s.CRESCENT, p.across(0.91), 23, 11, lighter(p.light, 0.6))
    for depth, low, step in ((0.35, 46, 17), (0.75, 58, 23)):
        for x in p.steps(step):
            top, wide = low + p.between(-7, 5), p.between(3, 6)
            p.fill(s.curve((x - wide * 0.7, top), (x - wide * 1.9, top - wide * 1.4, x - 1, top - wide * 1.7, x, top - wide * 2.7),
                           (x + 1, top - wide * 1.7, x + wide * 1.9, top - wide * 1.4, x + wide * 0.7, top)), p.tone(depth - 0.5))
            p.fill(s.both(s.box(x - wide * 0.8, top, wide * 1.6, 60), s.box(x, low + 10, step, 60)), p.tone(depth))
            p.fill(s.box(x - 1, top + 3, 2, 4.5, 1, 0), p.light)


def bamboo(p):
    p.sky(0.2, -0.45, 0.3)
    for depth, wide, step in ((0.05, 1.6, 7), (0.5, 3, 13)):
        for x in p.steps(step):
            x, shift = x + p.between(-2, 2), p.between(0, 14)
            for y in range(-14, 100, 14):
                p.ramp(s.box(x, y + shift, wide, 13.6, 0.5), (x, 0), (x + wide, 0), p.tone(depth - 0.2), p.tone(depth + 0.25))
                p.stamp(s.moved(s.LEAF, 42, -42), x + wide / 2, y + shift, wide * 1.8, p.tone(depth + 0.15), turn=p.between(-170, 80))


def savanna(p):
    p.sky(0.4, -0.3, -1)
    p.sun(0.1, 50, 9)
    p.hills(62, 2, 0.15)
    for share, top, size in ((0.9, 34, 15), (0.14, 48, 8), (0.55, 44, 10)):
        x = p.across(share)
        for lean in (-0.55, 0.05, 0.5):
            p.line(s.stroke((x, 72), (x, top + size, x + lean * size * 0.5, top + size * 0.5, x + lean * size, top)), p.tone(0.85), size * 0.08)
            p.fill(s.oval(x + lean * size, top + abs(lean) * 3 - 1, size * 0.55, size * 0.16), p.tone(0.85))
    p.hills(70, 1, 0.6)


def fields(p):
    p.ramp(s.box(0, 0, p.w, 100), (0, 0), (0, 55), rgb("#3a98f0"), rgb("#fff4d0"))
    p.sun(0.1, 26, 6)
    p.hills(52, 3, -0.5, 1.4)
    x = p.across(0.9)
    p.fill(s.polygon((x - 8, 62), (x - 8, 48), (x - 5, 42), (x, 39), (x + 5, 42), (x + 8, 48), (x + 8, 62)), rgb("#c83028"))
    p.line(s.both(s.box(x - 3.5, 51, 7, 9), s.stroke((x - 3.5, 51), (x + 3.5, 60)), s.stroke((x + 3.5, 51), (x - 3.5, 60))), WHITE, 0.6)
    p.hills(61, 1.5, 0, 2)
    p.fill(s.both(*(s.box(x, 64, 1.8, 12, 0.9, 0) for x in p.steps(5)), s.box(0, 67, p.w, 1.2), s.box(0, 72, p.w, 1.2)), rgb("#fff4e0"))


SCENERIES = {each.__name__: each for each in (rays, lights, wallpaper, curtain, stripes, mountains, desert, canyon, sea, beach, forest, snow, jungle,
                                              meadow, city, space, neon, castle, temple, pagoda, bricks, fire, marquee, facets, clouds,
                                              palace, bamboo, savanna, fields)}


@look
def scenery(c, painting, colour, light, pattern, seed=0, within=None):
    """`within`: a path that it keeps to."""

    def draw(context):
        if within:
            within(context)
            context.clip()
        context.scale(c.h / 100, c.h / 100)
        painting(Painter(context, 100 * c.w / c.h, colour, light, pattern, seed))

    c.paint(draw)
