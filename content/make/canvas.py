"""The brushes. Everything that is drawn goes through `Canvas`: cairo makes the masks of paths, numpy lights them.

A canvas measures in the units of its owner (points); `part` gives a smaller canvas on the same picture. A path
is a function that adds itself to a cairo context.
"""

import math

import cairo
import numpy as np

from make.palette import INK, ramp, rgb

LIGHT = (0.42, 0.9)  # from the upper left: the share of a slope to the right and downwards that is lit
CAIRO_ORDER = (2, 1, 0, 3)


def blurred(mask, radius):
    """A soft copy: three box passes, close enough to a bell curve."""
    size = int(round(radius * 1.15)) | 1
    if size < 3:
        return mask
    reach = 3 * (size // 2)
    for _ in range(2):
        # What the picture's edge cuts goes on beyond it.
        length = mask.shape[1]
        mask = mask.take(np.arange(-reach - 3, length + reach), 1, mode="clip")
        for _ in range(3):
            sums = mask.cumsum(1, np.float32)
            mask = sums[:, size:] - sums[:, :-size]
        mask = (mask * np.float32(size**-3)).T
    return np.ascontiguousarray(mask)


def shaded(t, stops):
    """The colours of a ramp at the positions t, as an array with three channels."""
    at = [stop for stop, _ in stops]
    return np.array([np.interp(t, at, [tone[i] for _, tone in stops]) for i in range(3)], np.float32).transpose(1, 2, 0)


class Canvas:
    def __init__(self, width, height, scale, device="tablet", unit=1.0):
        self.w, self.h, self.scale, self.device = width, height, scale, device
        self.unit = unit  # what a tablet's point measures here: a phone's pictures are smaller
        self.span = None  # top and foot of what is lit together, where it is more than one path
        # Each channel lies in memory for itself, where numpy is several times faster.
        self.pixels = np.zeros((4, max(1, round(height * scale)), max(1, round(width * scale))), np.float32).transpose(1, 2, 0)
        self.matrix = cairo.Matrix(self.pixels.shape[1] / width, 0, 0, self.pixels.shape[0] / height, 0, 0)

    def part(self, x, y, w, h, turn=0, units=None):
        """A canvas on the rectangle (x, y, w, h), turned clockwise about its middle. With `units` it measures
        in them: (100, 100) lets a symbol be drawn in hundredths of its box."""
        other = object.__new__(Canvas)
        other.pixels, other.span, other.device, other.unit = self.pixels, None, self.device, self.unit
        other.w, other.h = units or (w, h)
        matrix = cairo.Matrix(*self.matrix)
        matrix.translate(x + w / 2, y + h / 2)
        matrix.rotate(math.radians(turn))
        matrix.translate(-w / 2, -h / 2)
        matrix.scale(w / other.w, h / other.h)
        other.matrix = matrix
        other.scale = math.sqrt(abs(matrix.xx * matrix.yy - matrix.xy * matrix.yx))
        return other

    # --- masks

    def area(self, path, margin):
        """The pixels that a path touches, with a margin in points; None outside the picture."""
        context = cairo.Context(cairo.ImageSurface(cairo.FORMAT_A8, 1, 1))
        context.set_matrix(self.matrix)
        path(context)
        context.identity_matrix()
        x0, y0, x1, y1 = box = context.path_extents()
        if self.span:
            box = (x0, self.matrix.transform_point(0, self.span[0])[1], x1, self.matrix.transform_point(0, self.span[1])[1])
        margin = margin * self.scale + 1
        height, width = self.pixels.shape[:2]
        left, top = max(0, math.floor(x0 - margin)), max(0, math.floor(y0 - margin))
        right, bottom = min(width, math.ceil(x1 + margin)), min(height, math.ceil(y1 + margin))
        if left >= right or top >= bottom:
            return None
        return Area(left, top, right, bottom, box)

    def mask(self, path, area, stroke=0, fill=True, cap=cairo.LINE_CAP_ROUND):
        """How much of each pixel the path covers; `stroke` points of line about its edge come on top."""
        width, height = area.right - area.left, area.bottom - area.top
        surface = cairo.ImageSurface(cairo.FORMAT_A8, width, height)
        context = cairo.Context(surface)
        matrix = cairo.Matrix(*self.matrix)
        context.set_matrix(matrix.multiply(cairo.Matrix(1, 0, 0, 1, -area.left, -area.top)))
        context.set_line_join(cairo.LINE_JOIN_ROUND)
        context.set_line_cap(cap)
        path(context)
        if fill:
            context.fill_preserve()
        if stroke:
            context.set_line_width(stroke)
            context.stroke()
        surface.flush()
        rows = np.frombuffer(surface.get_data(), np.uint8).reshape(height, surface.get_stride())
        return rows[:, :width].astype(np.float32) / 255

    # --- laying on

    def lay(self, area, colour, alpha, add=False):
        """Colour (one, or one for each pixel) over what is there; `add` makes it shine instead."""
        under = self.pixels[area.top : area.bottom, area.left : area.right]
        alpha = np.minimum(np.maximum(alpha, 0), 1, dtype=np.float32)
        colour = np.asarray(rgb(colour), np.float32)
        if add:
            for i in range(3):
                np.minimum(under[..., i] + colour[..., i] * alpha * under[..., 3], under[..., 3], under[..., i])
            return
        under *= (1 - alpha)[..., None]
        for i in range(3):
            under[..., i] += colour[..., i] * alpha
        under[..., 3] += alpha

    def paint(self, draw):
        """Lets cairo itself draw on the whole canvas: for wide flat things, which it does many times faster."""
        area = self.area(lambda context: context.rectangle(0, 0, self.w, self.h), 0)
        width, height = area.right - area.left, area.bottom - area.top
        surface = cairo.ImageSurface(cairo.FORMAT_ARGB32, width, height)
        context = cairo.Context(surface)
        context.set_matrix(cairo.Matrix(*self.matrix).multiply(cairo.Matrix(1, 0, 0, 1, -area.left, -area.top)))
        context.rectangle(0, 0, self.w, self.h)
        context.clip()
        draw(context)
        surface.flush()
        painted = np.frombuffer(surface.get_data(), np.uint8).reshape(height, width, 4)
        under = self.pixels[area.top : area.bottom, area.left : area.right]
        under *= (1 - painted[..., 3] * np.float32(1 / 255))[..., None]
        for i, channel in enumerate(CAIRO_ORDER):
            under[..., channel] += painted[..., i] * np.float32(1 / 255)

    def fill(self, path, look, alpha=1.0, soft=0, across=False):
        """A plain fill: one colour, or a ramp from top to bottom (`across`: from left to right)."""
        area = self.area(path, soft * 2)
        if area:
            self.lay(area, shaded(area.across() if across else area.down(), ramp_of(look)),
                     blurred(self.mask(path, area), soft * self.scale) * alpha)

    def line(self, path, look, width, alpha=1.0, soft=0, cap=cairo.LINE_CAP_ROUND):
        area = self.area(path, width / 2 + soft * 2)
        if area:
            self.lay(area, shaded(area.down(), ramp_of(look)),
                     blurred(self.mask(path, area, width, False, cap), soft * self.scale) * alpha)

    def glow(self, path, colour, size, strength=1.0, stroke=0):
        """Light around a path, on whatever lies there."""
        area = self.area(path, size * 2 + stroke)
        if area:
            light = blurred(self.mask(path, area, stroke), size * self.scale)
            self.lay(area, colour, light * strength)

    def shadow(self, path, size, drop=None, strength=0.55, stroke=0):
        drop = size * 0.6 if drop is None else drop
        area = self.area(path, size * 2 + drop + stroke)
        if area:
            dark = blurred(self.mask(path, area, stroke), size * self.scale)
            shift = round(drop * self.scale)
            if 0 < shift < dark.shape[0]:
                dark = np.vstack([np.zeros((shift, dark.shape[1]), np.float32), dark[:-shift]])
            self.lay(area, INK, dark * strength)

    def shadow_inside(self, path, size, strength=0.75):
        """What a raised edge throws on a sunken surface."""
        area = self.area(path, 0)
        if area:
            mask = self.mask(path, area)
            shift = max(1, round(size * 0.5 * self.scale))
            lower = np.vstack([np.zeros((shift, mask.shape[1]), np.float32), mask[:-shift]]) if shift < len(mask) else mask * 0
            self.lay(area, INK, mask * (1 - blurred(lower, size * self.scale)) * strength)

    def body(self, path, look, depth=None, gloss=0.5, rim=None, rim_width=0, outline=0, shadow=0, glow=None,
             shine=0.8, shade=0.55, stroke=0):
        """A solid thing with light from the upper left: soft shadow, dark outline, metal rim, rounded body,
        a gloss on its upper half. Widths are points. `stroke` draws a line of that width instead of a fill."""
        reach = rim_width + outline
        if shadow:
            self.shadow(path, shadow, stroke=stroke + reach * 2)
        if glow:
            self.glow(path, glow, max(self.w, self.h) * 0.05, 0.9, stroke + reach * 2)
        area = self.area(path, stroke / 2 + reach + 1)
        if not area:
            return
        solid = not stroke
        if outline:
            self.lay(area, INK, self.mask(path, area, stroke + reach * 2, solid))
        if rim_width:
            edge = self.mask(path, area, stroke + rim_width * 2, solid)
            self.lay(area, self.lit(edge, area, ramp(rim or "gold"), rim_width * 0.7, 0.9, 0.5), edge)
            self.lay(area, INK, self.mask(path, area, stroke + rim_width * 0.35, solid) * 0.55)
        mask = self.mask(path, area, stroke, solid)
        if depth is None:
            depth = min(self.w, self.h) * 0.07
        colour = self.lit(mask, area, ramp(look), depth, shine, shade)
        if gloss:
            inner = np.clip(blurred(mask, depth * self.scale * 0.8) * 2.4 - 1.35, 0, 1)
            t, s = area.down(), area.across()
            curve = 0.47 - 0.1 * (2 * s - 1) ** 2
            light = np.clip((curve - t) / 0.035, 0, 1) * np.clip(1.05 - t * 1.5, 0, 1)
            colour += (1 - colour) * (inner * light * gloss)[..., None]
        self.lay(area, colour, mask)

    def lit(self, mask, area, stops, depth, shine, shade):
        """The colours of a rounded body: its ramp, lit and shaded along the edges over `depth` points."""
        colour = shaded(area.down(), stops)
        radius = max(1.0, depth * self.scale)
        height = blurred(mask, radius)
        down, right = np.gradient(height) if min(height.shape) > 1 else (height * 0, height * 0)
        slope = (right * LIGHT[0] + down * LIGHT[1]) * radius * 2.1
        colour = colour.transpose(2, 0, 1)
        lit = colour + (1 - colour) * (np.clip(slope, 0, 1) * shine)
        lit *= 1 - np.clip(-slope, 0, 1) * shade
        return lit.transpose(1, 2, 0)

    # --- the finished picture

    def bytes(self):
        """Rows of blue, green, red, alpha with the colours multiplied by alpha, as cairo keeps them."""
        pixels = np.empty(self.pixels.shape, np.uint8)
        for i, channel in enumerate(CAIRO_ORDER):
            pixels[..., i] = np.clip(self.pixels[..., channel] * 255 + 0.5, 0, 255)
        return pixels


class Area:
    """A rectangle of pixels about a path, and the path's own box in it."""

    def __init__(self, left, top, right, bottom, box):
        self.left, self.top, self.right, self.bottom, self.box = left, top, right, bottom, box

    def down(self):
        """0 at the path's top, 1 at its foot, for each row of pixels."""
        rows = (np.arange(self.top, self.bottom, dtype=np.float32) + 0.5 - self.box[1]) / max(1, self.box[3] - self.box[1])
        return np.clip(rows, 0, 1)[:, None]

    def across(self):
        columns = (np.arange(self.left, self.right, dtype=np.float32) + 0.5 - self.box[0]) / max(1, self.box[2] - self.box[0])
        return np.clip(columns, 0, 1)[None, :]


def ramp_of(look):
    """A plain colour stays plain here; metals and ramps shade as everywhere."""
    if look[0] == "#" or isinstance(look[0], (int, float)):
        return ((0, rgb(look)), (1, rgb(look)))
    return ramp(look)
