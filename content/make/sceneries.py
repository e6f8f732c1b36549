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


def harbour(p):
    """A lighthouse, and ships at their moorings."""
    p.sky(0.35, -0.3, -0.9)
    x = p.across(0.09)
    for turn in (62, 258):
        p.fill(s.wedge(x, 27, 90, turn, turn + 14), p.light, 0.3)
    p.ramp(s.box(0, 58, p.w, 42), (0, 58), (0, 80), p.tone(-0.1), p.tone(0.6))
    for level in range(5):
        wide = 5 + level * 0.7
        p.fill(s.polygon((x - wide / 2, 31 + level * 7), (x + wide / 2, 31 + level * 7), (x + wide / 2 + 0.35, 38 + level * 7), (x - wide / 2 - 0.35, 38 + level * 7)),
               WHITE if level % 2 else rgb("#d8283c"))
    p.fill(s.both(s.box(x - 3.6, 30, 7.2, 1.6, 0.5), s.polygon((x - 3, 25), (x, 20.5), (x + 3, 25))), p.tone(0.8))
    p.fill(s.box(x - 2, 25, 4, 5), lighter(p.light, 0.6))
    p.fill(s.oval(x, 70, 13, 5), p.tone(0.75))
    for share, size in ((0.86, 1), (0.95, 0.75)):
        x = p.across(share)
        p.fill(s.both(s.polygon((x - 8 * size, 62), (x + 8 * size, 62), (x + 5 * size, 67), (x - 6 * size, 67)), s.box(x - 0.4, 62 - 30 * size, 0.8, 31 * size)), p.tone(0.8))
        p.fill(s.polygon((x + 1, 61 - 27 * size), (x + 7 * size, 60), (x + 1, 60)), WHITE, 0.9)
        p.fill(s.polygon((x - 1, 61 - 22 * size), (x - 6 * size, 60), (x - 1, 60)), mix(WHITE, p.light, 0.5), 0.9)


def village(p):
    """Gables with lit windows under a church tower."""
    p.sky(0.6, 0, -0.7)
    p.stars(60, 45)
    p.sun(0.91, 22, 4.5)
    for depth, low, step in ((0.25, 46, 12), (0.6, 56, 15)):
        for i, x in enumerate(p.steps(step)):
            top, wall = low + p.between(-4, 3), mix(p.tone(depth), p.light, p.between(0, 0.25))
            p.fill(s.polygon((x, 100), (x, top + 7), (x + step * 0.46, top - 3), (x + step * 0.92, top + 7), (x + step * 0.92, 100)), wall)
            p.fill(s.polygon((x - 0.8, top + 7.6), (x + step * 0.46, top - 4.4), (x + step * 0.92 + 0.8, top + 7.6), (x + step * 0.92, top + 9), (x + step * 0.46, top - 2), (x, top + 9)), p.tone(0.85))
            for column in range(2):
                for row in range(3):
                    p.fill(s.box(x + step * (0.2 + 0.36 * column), top + 11 + row * 6, step * 0.16, 3), lighter(p.light, 0.3) if p.between(0, 1) < 0.75 else p.tone(0.8))
    x = p.across(0.08)
    p.fill(s.both(s.box(x - 4, 34, 8, 50), s.polygon((x - 5, 34), (x, 16), (x + 5, 34))), p.tone(0.8))
    p.fill(s.oval(x, 40, 2.4), lighter(p.light, 0.5))


def garden(p):
    """Blossoming trees over a red gate."""
    p.sky(0.1, -0.5, -1)
    p.hills(56, 4, -0.2, 2)
    p.ramp(s.box(0, 62, p.w, 38), (0, 62), (0, 85), rgb("#58a860"), rgb("#1c5040"))
    blossom = rgb("#ff9cc0")
    for share, size in ((0.07, 1.1), (0.95, 1.3), (0.3, 0.7), (0.7, 0.7)):
        x = p.across(share)
        p.line(s.stroke((x, 68), (x - 2 * size, 56, x + 2 * size, 50, x, 38)), rgb("#4c2c30"), 1.8 * size)
        for _ in range(34):
            p.fill(s.oval(x + p.between(-10, 10) * size, 34 + p.between(-9, 8) * size, p.between(1.4, 3.6) * size), lighter(blossom, p.between(0, 0.7)), 0.9)
    for share in (0.14, 0.86):
        x = p.across(share)
        p.fill(s.both(s.box(x - 6, 52, 1.6, 17), s.box(x + 4.4, 52, 1.6, 17), s.box(x - 7.5, 55, 15, 1.3), s.polygon((x - 9.5, 49), (x, 50.5), (x + 9.5, 49), (x + 8.5, 52.4), (x - 8.5, 52.4))), rgb("#d02c28"))
    for _ in range(80):
        p.fill(s.oval(p.between(0, p.w), p.between(20, 80), 0.7, 0.45), lighter(blossom, 0.4), 0.8)


def aurora(p):
    """Curtains of light over the ice."""
    p.sky(0.85, 0.55, 0.1)
    p.stars(130, 60)
    for colour, low in ((mix(p.light, "#38ff9c", 0.7), 44), (p.light, 36), (mix(p.colour, "#c050ff", 0.6), 50)):
        shift = p.between(0, 6)
        for i in range(int(p.w / 0.8)):
            x = i * 0.8
            foot = low + 6 * math.sin(shift + x / 13) + 3 * math.sin(x / 5.1)
            p.fill(s.box(x, foot - 15 - 7 * math.sin(shift + x / 3.3), 0.85, 18 + 6 * math.sin(shift + x / 3.3)), colour, 0.2 + 0.12 * math.sin(x * 0.9 + shift))
    for x in p.steps(15):
        top = p.between(50, 60)
        p.fill(s.polygon((x - 14, 72), (x, top), (x + 14, 72)), mix(p.tone(0.2), WHITE, 0.5))
        p.fill(s.polygon((x + 3, 72), (x, top), (x + 14, 72)), mix(p.tone(0.4), WHITE, 0.2))
    p.ramp(s.box(0, 68, p.w, 32), (0, 68), (0, 90), lighter(p.colour, 0.75), p.tone(0.1))


def cave(p):
    """Stone teeth and glowing crystals."""
    p.sky(0.8, 0.35, 0.75)
    for share in (0.08, 0.92):
        p.glow(p.across(share), 58, 34, p.light, 0.65)
    for low, depth in ((34, 0.55), (24, 0.78)):
        for x in p.steps(6):
            p.fill(s.polygon((x - 4, 0), (x + 4, 0), (x + p.between(-1, 1), low + p.between(-10, 14))), p.tone(depth))
    for x in p.steps(7):
        p.fill(s.polygon((x - 5, 100), (x + 5, 100), (x + p.between(-1, 1), p.between(62, 76))), p.tone(0.7))
    for middle in (0.05, 0.1, 0.15, 0.86, 0.91, 0.96):
        for lean in (-22, 0, 20):
            x, high = p.across(middle), p.between(9, 20) * (1 if lean else 1.3)
            side = math.sin(math.radians(lean)) * high
            tone = mix(p.light, p.colour, p.between(0, 0.5))
            p.fill(s.polygon((x - 2, 74), (x - 2 + side, 76 - high), (x + side * 1.15, 72 - high), (x, 74)), lighter(tone, 0.45))
            p.fill(s.polygon((x + 2, 74), (x + 2 + side, 76 - high), (x + side * 1.15, 72 - high), (x, 74)), darker(tone, 0.15))


def fair(p):
    """A ferris wheel beside striped tents."""
    p.sky(0.55, -0.05, -0.75)
    p.stars(50, 40)
    for share, y, size in ((0.91, 44, 16), (0.3, 50, 12)):
        x = p.across(share)
        p.line(s.both(s.oval(x, y, size), s.oval(x, y, size * 0.86)), p.light, 0.7)
        for turn in range(0, 360, 30):
            dx, dy = size * math.sin(math.radians(turn)), size * math.cos(math.radians(turn))
            p.line(s.stroke((x, y), (x + dx, y + dy)), p.light, 0.35)
            p.fill(s.both(s.oval(x + dx, y + dy, 1.5), s.box(x + dx - 1.5, y + dy, 3, 2, 0.6)), (rgb("#ff4860"), rgb("#38c8ff"), rgb("#ffe050"))[turn // 30 % 3])
        p.line(s.stroke((x - size * 0.5, 78), (x, y), (x + size * 0.5, 78)), p.tone(0.75), 1.1)
    p.hills(70, 1, 0.6)
    for share, size in ((0.09, 1.2), (0.7, 0.8)):
        x = p.across(share)
        for i in range(8):
            left, right = x - 10 * size + i * 2.5 * size, x - 7.5 * size + i * 2.5 * size
            tone = WHITE if i % 2 else rgb("#e02840")
            p.fill(s.polygon((x, 54 - 14 * size), (right, 56), (left, 56)), tone)
            p.fill(s.box(left, 56, 2.55 * size, 18), mix(tone, INK, 0.18))
        p.fill(s.polygon((x, 54 - 18 * size), (x + 5 * size, 54 - 16.4 * size), (x, 54 - 14.8 * size)), p.light)


def balloons(p):
    """They rise over the fields."""
    p.ramp(s.box(0, 0, p.w, 100), (0, 0), (0, 62), mix("#2c88e8", p.colour, 0.3), mix("#e8f8ff", p.light, 0.2))
    for share, y, size in ((0.09, 36, 1.25), (0.92, 30, 1.05), (0.85, 55, 0.6), (0.16, 60, 0.5), (0.34, 26, 0.7), (0.66, 40, 0.7)):
        x, tones = p.across(share), ((p.colour, p.light), (rgb("#e82c48"), WHITE), (rgb("#ff9c20"), rgb("#ffe870")))[int(y) % 3]
        for i, wide in enumerate((8, 5.6, 2.6)):
            p.fill(s.curve((x, y - 9 * size), (x + wide * 1.35 * size, y - 9 * size, x + wide * 1.3 * size, y + 2 * size, x + wide * 0.25 * size, y + 9 * size),
                           (x - wide * 0.25 * size, y + 9 * size), (x - wide * 1.3 * size, y + 2 * size, x - wide * 1.35 * size, y - 9 * size, x, y - 9 * size)), tones[i % 2])
        p.line(s.both(s.stroke((x - 1.6 * size, y + 9 * size), (x - 1.3 * size, y + 12 * size)), s.stroke((x + 1.6 * size, y + 9 * size), (x + 1.3 * size, y + 12 * size))), INK, 0.25)
        p.fill(s.box(x - 1.7 * size, y + 12 * size, 3.4 * size, 2.6 * size, 0.5), rgb("#8c5424"))
    p.hills(64, 3, -0.15, 1.8)
    p.hills(70, 2, 0.25, 2.4)


def lanterns(p):
    """Paper lanterns go up from the river by night."""
    p.sky(0.85, 0.45, -0.2)
    p.stars(60, 45)
    p.ramp(s.box(0, 64, p.w, 36), (0, 64), (0, 90), p.tone(0.3), p.tone(0.85))
    for _ in range(46):
        x, y = p.between(0, p.w), p.between(14, 66)
        size = 0.6 + (y / 66) ** 2 * 1.9
        p.glow(x, y, size * 4, p.light, 0.6)
        p.ramp(s.polygon((x - size, y - size * 1.3), (x + size, y - size * 1.3), (x + size * 0.75, y + size * 1.2), (x - size * 0.75, y + size * 1.2), r=size * 0.3),
               (0, y - size), (0, y + size), mix(p.light, "#ff7820", 0.5), lighter(p.light, 0.6))
        p.fill(s.oval(x, 128 - y, size, size * 0.35), p.light, 0.3)


def fireworks(p):
    p.sky(0.9, 0.6, 0.2)
    p.stars(60, 60)
    for share, y, size in ((0.09, 32, 14), (0.92, 26, 12), (0.88, 54, 9), (0.13, 58, 8), (0.35, 30, 11), (0.65, 40, 11)):
        x, tone = p.across(share), (p.light, rgb("#ff5c8c"), rgb("#60e0ff"), lighter(p.colour, 0.4))[int(y) % 4]
        p.glow(x, y, size * 1.2, tone, 0.5)
        for turn in range(0, 360, 15):
            dx, dy = math.sin(math.radians(turn)), math.cos(math.radians(turn))
            reach = size * (1 if turn % 30 else 0.72)
            p.line(s.stroke((x + dx * size * 0.2, y + dy * size * 0.2), (x + dx * reach, y + dy * reach + 0.8)), tone, 0.35, 0.9)
            p.fill(s.oval(x + dx * reach, y + dy * reach + 0.8, 0.6), lighter(tone, 0.7))
    for x in p.steps(6):
        p.fill(s.box(x, p.between(62, 72), 6.2, 50), p.tone(0.92))


def volcano(p):
    p.sky(0.6, 0.1, -0.8)
    for share, top, wide in ((0.92, 30, 24), (0.1, 42, 17)):
        x = p.across(share)
        p.glow(x, top, 24, p.light, 0.9)
        for _ in range(14):
            p.fill(s.oval(x + p.between(-6, 9), top - p.between(3, 24), p.between(2, 5)), p.tone(0.7), 0.5)
        p.fill(s.polygon((x - wide, 76), (x - 4, top), (x + 4, top), (x + wide, 76)), p.tone(0.75))
        for lean in (-0.35, 0.05, 0.45):
            p.line(s.stroke((x + lean * 6, top), (x + lean * 10, top + 12, x + lean * 26, top + 18, x + lean * 30, 72)), mix(p.light, "#ff5410", 0.6), 1.5)
            p.line(s.stroke((x + lean * 6, top), (x + lean * 10, top + 12, x + lean * 26, top + 18, x + lean * 30, 72)), lighter(p.light, 0.4), 0.5)
    p.hills(70, 1.5, 0.8, 4)


def oasis(p):
    """Palms at a pond between dunes."""
    p.sky(0.05, -0.5, -1)
    p.sun(0.9, 24, 6)
    p.hills(52, 5, -0.55, 1.3)
    p.hills(60, 4, -0.25, 1.9)
    p.ramp(s.oval(p.w / 2, 76, p.w * 0.47, 9), (0, 66), (0, 84), rgb("#48c8e0"), rgb("#106890"))
    for share, top, size in ((0.05, 34, 12), (0.12, 44, 9), (0.94, 38, 12), (0.86, 50, 7)):
        x = p.across(share)
        p.line(s.stroke((x + 3, 72), (x + 4, 58, x + 2, top + 10, x, top)), rgb("#6c4020"), size * 0.13)
        for turn in range(-130, 140, 34):
            p.stamp(s.moved(s.LEAF, 42, -42), x, top, size, mix("#1c8c3c", p.light, 0.1 + 0.1 * (turn % 4)), turn=turn - 45)


def saloon(p):
    """Wooden fronts along a street of the old west."""
    p.sky(0.05, -0.5, -1)
    p.hills(40, 2, 0.1, 3)
    for i, x in enumerate(p.steps(20)):
        top, wood = (30, 38, 34)[i % 3], mix(rgb(("#b07040", "#8c4830", "#c89058")[i % 3]), p.colour, 0.25)
        p.fill(s.both(s.box(x, top, 19.4, 80), s.box(x - 0.6, top - 2, 20.6, 3)), wood)
        for y in range(int(top), 80, 3):
            p.line(s.stroke((x, y), (x + 19.4, y)), darker(wood, 0.45), 0.25)
        p.fill(s.box(x + 2.4, top + 4, 14.6, 6, 1), darker(wood, 0.6))
        p.stamp(p.pattern, x + 9.7, top + 7, 5, p.light)
        for left in (2.6, 12.4):
            p.fill(s.box(x + left, top + 14, 4.4, 7), lighter(p.light, 0.2))
            p.line(s.both(s.box(x + left, top + 14, 4.4, 7), s.stroke((x + left + 2.2, top + 14), (x + left + 2.2, top + 21))), darker(wood, 0.7), 0.5)
        p.fill(s.polygon((x - 1, top + 24), (x + 20.4, top + 24), (x + 21, top + 27), (x - 1.6, top + 27)), darker(wood, 0.5))
    p.ramp(s.box(0, 70, p.w, 30), (0, 70), (0, 90), rgb("#d8a468"), rgb("#6c4020"))


def orchard(p):
    """Round trees full of fruit."""
    p.ramp(s.box(0, 0, p.w, 100), (0, 0), (0, 60), rgb("#58b8f0"), rgb("#f4fce0"))
    p.hills(54, 3, -0.35, 1.6)
    fruit = p.colour if p.colour[0] > p.colour[1] else rgb("#ff5030")
    for foot, size in ((64, 0.75), (78, 1.25)):
        for x in p.steps(17 * size):
            p.fill(s.box(x - 1.1 * size, foot - 14 * size, 2.2 * size, 15 * size), rgb("#74441c"))
            y = foot - 20 * size
            p.fill(s.both(s.oval(x, y, 7.6 * size), s.oval(x - 4 * size, y + 3 * size, 5 * size), s.oval(x + 4 * size, y + 3 * size, 5 * size)), rgb("#2c8c38" if size > 1 else "#4ca850"))
            p.fill(s.oval(x - 2 * size, y - 3 * size, 4 * size, 3 * size), rgb("#70c050"), 0.5)
            for _ in range(9):
                p.fill(s.oval(x + p.between(-6, 6) * size, y + p.between(-5, 6) * size, 1.1 * size), fruit)
        p.hills(foot, 1, 0.1 if size > 1 else -0.1)


def waterfall(p):
    p.sky(0.2, -0.4, 0.4)
    for x in p.steps(13):
        top = p.between(20, 36)
        p.fill(s.polygon((x - 8, 100), (x - 7, top + 3), (x - 1, top), (x + 7, top + 5), (x + 8, 100), r=2), p.tone(p.between(0.35, 0.6)))
    for share in (0.09, 0.5, 0.91):
        x = p.across(share)
        p.ramp(s.box(x - 5, 26, 10, 50, 2), (0, 26), (0, 76), lighter(p.light, 0.7), mix(WHITE, "#58c8f0", 0.6))
        for _ in range(14):
            left = x + p.between(-4.6, 4.6)
            p.line(s.stroke((left, p.between(27, 50)), (left, p.between(54, 74))), WHITE if p.between(0, 1) < 0.6 else rgb("#2c90c8"), 0.4, 0.7)
        for _ in range(20):
            p.fill(s.oval(x + p.between(-9, 9), 73 + p.between(-3, 3), p.between(1, 3)), WHITE, 0.5)
    for _ in range(60):
        x, y, size = p.between(0, p.w), p.between(64, 90), p.between(6, 13)
        if abs(x - p.across(0.09)) > 8 and abs(x - p.across(0.91)) > 8:
            p.stamp(s.LEAF, x, y, size, mix("#187838", p.colour, p.between(0, 0.5)), turn=p.between(0, 360))


def ballroom(p):
    """Tall windows between pillars, and chandeliers."""
    p.ramp(s.box(0, 0, p.w, 100), (0, 0), (0, 80), p.tone(0.4), p.tone(-0.1), p.tone(0.35))
    for x in p.steps(19):
        p.ramp(s.box(x + 3, 26, 10, 46, 5, 0), (0, 26), (0, 72), rgb("#142058"), mix(p.light, "#6080d0", 0.5))
        p.line(s.both(s.box(x + 3, 26, 10, 46, 5, 0), s.stroke((x + 8, 26), (x + 8, 72)), s.stroke((x + 3, 42), (x + 13, 42)), s.stroke((x + 3, 57), (x + 13, 57))), p.light, 0.7)
        p.ramp(s.box(x - 2.2, 16, 3.6, 60), (x - 2.2, 0), (x + 1.4, 0), p.tone(0.3), lighter(p.light, 0.5), p.tone(0.3))
    for share in (0.09, 0.5, 0.91):
        x = p.across(share)
        p.glow(x, 30, 20, p.light, 0.9)
        p.line(s.both(s.stroke((x, 10), (x, 34)), s.stroke((x - 7, 28), (x - 5, 36, x + 5, 36, x + 7, 28)), s.stroke((x - 4, 28), (x - 3, 33, x + 3, 33, x + 4, 28))), p.light, 0.7)
        for dx in (-7, -4, 0, 4, 7):
            p.fill(s.oval(x + dx, 26.6, 0.9, 1.7), WHITE)
    p.ramp(s.box(0, 72, p.w, 28), (0, 72), (0, 90), p.tone(-0.3), p.tone(0.6))


def moonscape(p):
    """Craters, and a blue planet above them."""
    p.sky(0.95, 0.85, 0.6)
    p.stars(200, 70)
    x = p.across(0.91)
    p.glow(x, 31, 17, p.light, 0.6)
    p.ramp(s.oval(x, 31, 9), (x - 9, 22), (x + 9, 40), mix(p.light, WHITE, 0.5), p.colour, p.tone(0.8))
    p.line(s.moved(s.oval(50, 50, 15, 3.4), x - 50, -19, 1, -18), p.light, 0.9, 0.8)
    grey = mix("#b8bcd0", p.colour, 0.35)
    for y, depth in ((56, 0.25), (66, 0.05)):
        p.hills(y, 2, 0)
        p.ramp(s.box(0, y + 1, p.w, 60), (0, y), (0, y + 30), darker(grey, depth), darker(grey, depth + 0.45))
        for _ in range(16):
            left, low, size = p.between(0, p.w), y + p.between(3, 12), p.between(2, 6)
            p.fill(s.oval(left, low, size, size * 0.3), darker(grey, depth + 0.45))
            p.fill(s.oval(left, low + size * 0.1, size * 0.85, size * 0.2), lighter(grey, 0.1), 0.6)


def reef(p):
    """Corals in all colours."""
    p.sky(-0.75, -0.2, 0.45)
    for x in p.steps(19):
        p.fill(s.polygon((x, 0), (x + 7, 0), (x + 22, 90), (x + 8, 90)), WHITE, 0.09)
    for x in p.steps(5.2):
        tone = rgb(("#ff6c7c", "#ffa838", "#e858c8", "#ffe060", "#8c60f0")[int(p.between(0, 5)) % 5])
        high = p.between(12, 30) * (1.1 if abs(x / p.w - 0.5) > 0.25 else 0.5)
        for lean in (-28, -12, 4, 20):
            side = math.sin(math.radians(lean)) * high
            p.line(s.stroke((x, 78), (x, 74 - high * 0.3, x + side, 78 - high * 0.6, x + side, 76 - high)), tone, 1.5)
            p.fill(s.oval(x + side, 76 - high, 1.1), lighter(tone, 0.5))
    p.hills(74, 1.5, -0.4, 3)
    for _ in range(16):
        x, y = p.between(0, p.w), p.between(20, 52)
        p.fill(s.both(s.oval(x, y, 1.9, 1), s.polygon((x - 1.4, y), (x - 3, y - 1.2), (x - 3, y + 1.2))), p.light, 0.9)


def tulips(p):
    """Windmills behind rows of flowers."""
    p.ramp(s.box(0, 0, p.w, 100), (0, 0), (0, 56), rgb("#3c9cec"), rgb("#fff0dc"))
    for share, size in ((0.9, 1.15), (0.1, 0.9), (0.5, 0.7)):
        x, y = p.across(share), 62 - 24 * size
        p.fill(s.polygon((x - 5.4 * size, 64), (x - 3 * size, y), (x + 3 * size, y), (x + 5.4 * size, 64)), mix("#a8543c", p.colour, 0.2))
        p.fill(s.polygon((x - 3.6 * size, y), (x, y - 4.6 * size), (x + 3.6 * size, y)), rgb("#b83c28"))
        p.fill(s.box(x - 1.2 * size, 57, 2.4 * size, 7), rgb("#7c3c20"))
        for turn in (25, 115, 205, 295):
            p.fill(s.moved(s.polygon((49.6, 50), (50.4, 50), (52.6, 36), (49.6, 36)), x - 50, y - 50, size, turn), rgb("#7c3c20"))
            p.line(s.moved(s.stroke((50, 50), (50, 35)), x - 50, y - 50, size, turn), rgb("#7c3c20"), 0.5)
    p.ramp(s.box(0, 62, p.w, 38), (0, 62), (0, 90), rgb("#48a048"), rgb("#1c5c30"))
    for i, y in enumerate((64, 67, 71, 76, 82)):
        tone = (p.colour, rgb("#ffd838"), rgb("#ff5c9c"), p.light, rgb("#e83030"))[i]
        for x in p.steps(1.4 + i * 0.5):
            p.fill(s.oval(x, y, 0.6 + i * 0.22, 0.8 + i * 0.28), tone)


SCENERIES = {each.__name__: each for each in (rays, lights, wallpaper, curtain, stripes, mountains, desert, canyon, sea, beach, forest, snow, jungle,
                                              meadow, city, space, neon, castle, temple, pagoda, bricks, fire, marquee, facets, clouds,
                                              palace, bamboo, savanna, fields, harbour, village, garden, aurora, cave, fair,
                                              balloons, lanterns, fireworks, volcano, oasis, saloon, orchard, waterfall, ballroom, moonscape, reef, tulips)}
# Always as by day: halls, and what is dark by itself.
TIMELESS = set("rays lights wallpaper curtain stripes sea space neon bricks fire marquee facets city castle palace village aurora cave fair lanterns fireworks volcano "
               "ballroom moonscape reef".split())
# What the light takes from red, green and blue at the top, at the horizon and at the foot.
TIMES = {"day": (), "dusk": ((0.5, 0.34, 0.8), (1, 0.66, 0.55), (0.6, 0.4, 0.65)), "dawn": ((0.78, 0.72, 1), (1, 0.84, 0.82), (0.85, 0.74, 0.8)),
         "night": ((0.2, 0.25, 0.58), (0.45, 0.55, 0.9), (0.25, 0.32, 0.62))}


def kind_of_scenery(word):
    if word in SCENERIES:
        return "scenery"
    if word in TIMES:
        return "time"
    raise ValueError(f"no scenery or time of day is called {word}; there are {' '.join([*SCENERIES, *TIMES])}")


@look
def scenery(c, painting, colour, light, pattern, seed=0, within=None, time=()):
    """`within`: a path that it keeps to. `time`: one of `TIMES`."""

    def draw(context):
        if within:
            within(context)
            context.clip()
        context.scale(c.h / 100, c.h / 100)
        painting(Painter(context, 100 * c.w / c.h, colour, light, pattern, seed))
        if time:
            shade = cairo.LinearGradient(0, 0, 0, 85)
            for at, tone in zip((0, 0.6, 1), time):
                shade.add_color_stop_rgb(at, *tone)
            context.set_operator(cairo.OPERATOR_MULTIPLY)
            context.set_source(shade)
            context.paint()

    c.paint(draw)
