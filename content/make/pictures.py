"""Sheets and single pictures: drawn frame by frame, packed, and written with their property lists."""

import ctypes
import ctypes.util
import plistlib
import struct
import zlib

import numpy as np

from make import store
from make.canvas import Canvas
from make.look import Look

GAP = 2
LARGEST = 4096
SCALE = 2  # pixels for a point: every screen is a high-density one
# The suffixes that the devices ask for: of sheets, and of single pictures, whose names are made in two ways.
DEVICES = {"phone": ("-hd", "-wd-hd"), "tablet": ("-ipad-hd",)}
STATES = {"u": lambda look: look, "d": lambda look: look.pressed(), "x": lambda look: look.dull()}


def frames_of(rows):
    """The rows of a sheet, each button ("%s" for its state) written out in its three states."""
    for name, row in rows.items():
        for state, change in STATES.items() if "%s" in name else ((None, None),):
            yield name, name % state if state else name, (*row[:2], change(row[2]), *row[3:]) if state else row


def names_of(name, device, plain):
    """A single picture's files for a device; `plain` pictures are asked for without a suffix, too."""
    stem, dot, extension = name.rpartition(".")
    return [stem + suffix + dot + extension for suffix in DEVICES[device] + (("",) if plain == device else ())]


def size_on(device, row, phone):
    """A row gives the size in tablet points; on a phone it is `phone` times that, or what the row says itself."""
    width, height, _, *own = row
    if device == "tablet":
        return width, height
    phone = own[0] if own else phone
    return phone if isinstance(phone, tuple) else (width * phone, height * phone)


def drawn(device, row, phone, soft=False):
    """The pixels of a row. `soft`: drawn with a pixel for a point and enlarged, for wide blurry things."""
    width, height = size_on(device, row, phone)
    canvas = Canvas(width, height, SCALE / 2 if soft else SCALE, device, height / row[1])
    row[2](canvas)
    if soft:
        canvas.pixels = doubled(doubled(canvas.pixels, 0), 1)
    return canvas.bytes()


def doubled(pixels, axis):
    """Twice as many rows or columns, each new one a mix of its neighbours."""
    before, after = np.roll(pixels, 1, axis), np.roll(pixels, -1, axis)
    (before[:1] if not axis else before[:, :1])[:] = pixels[:1] if not axis else pixels[:, :1]
    (after[-1:] if not axis else after[:, -1:])[:] = pixels[-1:] if not axis else pixels[:, -1:]
    both = np.stack([pixels * 0.75 + before * 0.25, pixels * 0.75 + after * 0.25], axis + 1)
    return both.reshape(*(2 * size if i == axis else size for i, size in enumerate(pixels.shape)))


def trimmed(pixels, worth=0.06):
    """Without its empty margins, where that saves that share of it; and how much went at the left and top."""
    alpha = pixels[..., 3]
    rows, columns = np.flatnonzero(alpha.any(1)), np.flatnonzero(alpha.any(0))
    if not len(rows):
        return pixels[:1, :1], 0, 0
    cut = pixels[rows[0] : rows[-1] + 1, columns[0] : columns[-1] + 1]
    if cut.shape[0] * cut.shape[1] > (1 - worth) * alpha.size:
        return pixels, 0, 0
    return cut, int(columns[0]), int(rows[0])


def packed(sizes, width):
    """Where boxes of these sizes go in a sheet of that width: each in turn, highest first, to the lowest place
    that the ones before it left. Returns the places and the height."""
    skyline = [(0, 0, width)]
    places = {}
    for i in sorted(range(len(sizes)), key=lambda i: (-sizes[i][1], -sizes[i][0], i)):
        w, h = sizes[i]
        best = None
        for at, (x, _, _) in enumerate(skyline):
            if x + w > width:
                break
            y, covered, j = 0, 0, at
            while covered < w:
                y = max(y, skyline[j][1])
                covered += skyline[j][2]
                j += 1
            if best is None or y < best[1]:
                best = (x, y)
        x, y = best
        places[i] = best
        after = []
        for left, top, wide in skyline:
            if left + wide <= x or left >= x + w:
                after.append((left, top, wide))
                continue
            if left < x:
                after.append((left, top, x - left))
            if left + wide > x + w:
                after.append((x + w, top, left + wide - x - w))
        skyline = sorted(after + [(x, y + h, w)])
    return [places[i] for i in range(len(sizes))], max(top for _, top, _ in skyline)


def best_packed(sizes):
    widest = max(w for w, _ in sizes)
    area = sum(w * h for w, h in sizes)
    best = None
    for factor in (1.0, 1.06, 1.13, 1.22, 1.35, 1.5):
        width = max(widest, int(area**0.5 * factor)) + GAP
        places, height = packed(sizes, width)
        cost = max(width, height) ** 2 + width * height
        if best is None or cost < best[0]:
            best = cost, places, width, height
    return best[1:]


def write_png(path, pixels):
    """Packed lightly: most of the time of a large sheet would go into the last tenth of its size."""
    rows = straight_alpha(pixels).reshape(len(pixels), -1)
    changes = rows.copy()
    changes[1:] -= rows[:-1]
    _write_png(path, pixels, 6, 2, changes, 1)


def write_small_png(path, pixels):
    """In the 256 colours that suit the picture best, which takes a third of the room."""
    colours, numbers = in_few_colours(straight_alpha(pixels))
    _write_png(path, pixels, 3, 0, numbers, 6, b"PLTE" + colours[:, :3].tobytes(), b"tRNS" + colours[:, 3].tobytes())


def _write_png(path, pixels, kind, row_filter, rows, effort, *about):
    """`row_filter`: 0 for rows as they are, 2 for the difference of each to the one above."""
    lines = np.insert(rows, 0, row_filter, 1)
    header = b"IHDR" + struct.pack(">IIBBBBB", pixels.shape[1], pixels.shape[0], 8, kind, 0, 0, 0)
    path.write_bytes(b"\x89PNG\r\n\x1a\n" + b"".join(
        struct.pack(">I", len(chunk) - 4) + chunk + struct.pack(">I", zlib.crc32(chunk))
        for chunk in (header, *about, b"IDAT" + zlib.compress(lines, effort), b"IEND")))


def in_few_colours(pixels, speed=8, scattering=0.5):
    """At most 256 colours (red, green, blue, alpha), and for each pixel the number of its own. `scattering`: how far a pixel's
    error is passed on to its neighbours, so that soft light shows no steps."""
    library = ctypes.CDLL(ctypes.util.find_library("imagequant"))
    for function in (library.liq_attr_create, library.liq_image_create_rgba, library.liq_get_palette):
        function.restype = ctypes.c_void_p
    height, width = pixels.shape[:2]
    numbers, result = np.empty((height, width), np.uint8), ctypes.c_void_p()
    attributes = ctypes.c_void_p(library.liq_attr_create())
    library.liq_set_speed(attributes, speed)
    picture = ctypes.c_void_p(library.liq_image_create_rgba(attributes, pixels.ctypes.data_as(ctypes.c_void_p), width, height, ctypes.c_double(0)))
    if (library.liq_image_quantize(picture, attributes, ctypes.byref(result))
            or library.liq_set_dithering_level(result, ctypes.c_float(scattering))
            or library.liq_write_remapped_image(result, picture, numbers.ctypes.data_as(ctypes.c_void_p), ctypes.c_size_t(numbers.size))):
        raise RuntimeError("the picture could not be brought to few colours")
    palette = ctypes.string_at(library.liq_get_palette(result), 4 + 4 * 256)  # how many there are, and room for all
    colours = np.frombuffer(palette, np.uint8, 4 * int.from_bytes(palette[:4], "little"), 4).reshape(-1, 4)
    library.liq_result_destroy(result)
    library.liq_image_destroy(picture)
    library.liq_attr_destroy(attributes)
    return colours, numbers


def straight_alpha(pixels):
    """Red, green, blue as a file has them: not darkened by what shines through."""
    straight = pixels.copy()
    straight[..., 0], straight[..., 2] = pixels[..., 2], pixels[..., 0]
    partly = (straight[..., 3] - np.uint8(1)) < 254
    edge = straight[partly].astype(np.uint32)
    edge[:, :3] = np.minimum(255, (edge[:, :3] * 255 + edge[:, 3:] // 2) // edge[:, 3:])
    straight[partly] = edge
    return straight


def write_jpeg(path, pixels, quality=85):
    """Through the library that the game reads JPEG files with; the codes are its own."""
    library = ctypes.CDLL(ctypes.util.find_library("turbojpeg"))
    library.tjInitCompress.restype = ctypes.c_void_p
    library.tjFree.argtypes = [ctypes.c_void_p]
    pixels = np.ascontiguousarray(pixels)
    height, width = pixels.shape[:2]
    out, size = ctypes.c_void_p(), ctypes.c_ulong()
    handle = ctypes.c_void_p(library.tjInitCompress())
    blue_green_red_alpha, half_colour = 8, 2  # the colours in half the size, the light in full
    failed = library.tjCompress2(handle, pixels.ctypes.data_as(ctypes.c_void_p), width, 0, height, blue_green_red_alpha,
                                 ctypes.byref(out), ctypes.byref(size), half_colour, quality, 0)
    if failed:
        raise RuntimeError(f"{path}: the picture could not be compressed")
    path.write_bytes(ctypes.string_at(out, size.value))
    library.tjFree(out)
    library.tjDestroy(handle)


def make_picture(folder, name, device, row, phone, plain, soft):
    """One file for itself, in the form of its name: PNG or JPEG."""
    names = names_of(name, device, plain)
    path = folder / names[0]
    path.unlink(missing_ok=True)
    (write_jpeg if name.endswith(".jpg") else write_png)(path, drawn(device, row, phone, soft))
    for other in names[1:]:
        (folder / other).unlink(missing_ok=True)
        (folder / other).hardlink_to(path)
    return names


def make_pixels(folder, device, row, phone):
    """A frame drawn beforehand, for a sheet that holds many which change one at a time."""
    np.save(folder / "pixels.npy", drawn(device, row, phone))


def stored(places):
    """The look of such a frame; `places`: {device: where it lies in the store}."""

    def draw(canvas):
        canvas.pixels[:] = np.load(store.FOLDER / places[canvas.device])[..., (2, 1, 0, 3)] / np.float32(255)

    return Look(draw, f"stored({places})")


def refuse_cut_off(frame, pixels):
    """Where something brighter than an outline stands at a frame's side, the art ends in a straight edge, unless it fills that whole side."""
    for side, edge in (("left", pixels[:, 0]), ("right", pixels[:, -1])):
        if (edge[:, 3] > 60).mean() < 0.9 and ((edge[:, 3] > 160) & (edge[:, :3].max(1) > 90)).mean() > 0.03:
            raise ValueError(f"{frame} is cut off at its {side} side: draw it narrower, or say that its kind `goes_on`")


def make_sheet(folder, name, device, rows, phone, whole, small, inside=()):
    """A sheet in one device's size, in `small` form or in all colours. Frames lose their empty margins, and tall ones lie on their side; in a `whole`
    sheet they don't, because the code cuts them out by their rectangles. The art of those in `inside` must end in them."""
    frames = []
    for button, frame, row in frames_of(rows):
        pixels = drawn(device, row, phone[button])
        if button in inside and device == "tablet":
            refuse_cut_off(frame, pixels)
        cut, left, top = (pixels, 0, 0) if whole else trimmed(pixels)
        height, width = pixels.shape[:2]
        offset = left + cut.shape[1] / 2 - width / 2, height / 2 - top - cut.shape[0] / 2
        turned = not whole and cut.shape[0] > 2.2 * cut.shape[1] and cut.shape[0] > 60
        frames.append((frame, np.rot90(cut, -1) if turned else cut, offset, (width, height), turned))
    places, width, height = best_packed([(p.shape[1] + GAP, p.shape[0] + GAP) for _, p, *_ in frames])
    if max(width, height) + GAP > LARGEST:
        raise ValueError(f"{width} x {height} pixels are more than a phone can load: move some frames to another sheet")
    sheet = np.zeros((height + GAP, width + GAP, 4), np.uint8)
    listed = {}
    for (frame, pixels, offset, size, turned), (x, y) in zip(frames, places):
        x, y = x + GAP, y + GAP
        high, wide = pixels.shape[:2]
        sheet[y : y + high, x : x + wide] = pixels
        if turned:
            wide, high = high, wide
        listed[frame] = {
            "rect": f"{{{{{x},{y}}},{{{wide},{high}}}}}",
            "offset": f"{{{offset[0]:g},{offset[1]:g}}}",
            "size": f"{{{size[0]},{size[1]}}}",
            "rotated": turned,
        }
    file = name + DEVICES[device][0]
    (write_small_png if small else write_png)(folder / f"{file}.png", sheet)
    about = {"textureFileName": f"{file}.png", "size": f"{{{sheet.shape[1]},{sheet.shape[0]}}}"}
    (folder / f"{file}.plist").write_bytes(plistlib.dumps({"frames": listed, "metadata": about}))
    return [f"{file}.png", f"{file}.plist"]
