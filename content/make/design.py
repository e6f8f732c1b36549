"""What the tables are written with. Each call names files to be made; nothing is drawn yet.

Sizes are points on a tablet. On a phone a frame has `phone` times that size, or what its row says behind its look:
another share, or a size of its own as (width, height).
"""

import importlib
import pathlib

from make.look import words_of

TABLES = pathlib.Path(__file__).parent.parent / "tables"


class Design:
    """All that the tables ask for, by name."""

    def __init__(self):
        self.sheets, self.pictures, self.fonts, self.particles, self.sounds, self.texts = {}, {}, {}, {}, {}, {}
        self.movies, self.copies, self.lists, self.whole, self.small, self.plain, self.twice, self.last = {}, {}, {}, set(), set(), set(), [], []
        self.titles, self.thumbs = [], {}
        self.inside = {}  # of a sheet, the frames whose art must end inside them
        self.owners = {}  # the titles that need a sheet, picture, font, sound or list

    def put(self, table, name, value, what):
        if name in table and words_of(table[name]) != words_of(value):
            self.twice.append(f"{what} {name}")
        table[name] = value


design = Design()


def sheet(name, rows, phone=0.5, whole=False, small=False):
    """A sheet of frames: {frame name: (width, height, look)}. Several tables may add rows to one sheet. A button's
    "%s" stands for its states: up, pressed ("d"), disabled ("x"), made from the one look. Frames of a `whole` sheet
    keep their margins; a `small` one is stored in few colours, which large smooth panels don't bear."""
    frames = design.sheets.setdefault(name, {})
    if small:
        design.small.add(name)
    if whole:
        design.whole.add(name)
    for frame, row in rows.items():
        design.put(frames, frame, (row, phone), f"{name}: frame")


def picture(name, width, height, look, phone=0.5, plain=None, soft=False):
    """A single PNG or JPEG file. `plain`: the device whose picture also goes by the bare name. `soft`: a background
    without fine lines, drawn in a quarter of the time."""
    design.put(design.pictures, name, ((width, height, look), phone, plain, soft), "picture")


def movie(name, width, height, looks, seconds):
    """Looks that follow one another, each for so many seconds, in phone points."""
    design.put(design.movies, name, (width, height, looks, seconds), "movie")


def font(name, size, phone=None, page=None, **options):
    """A bitmap font; `size` is the height of a line in pixels, the options are those of `fonts.lettered`. With `phone`
    there is a file for each device, the phone's in that share of the size. `page`: what the letters' picture is called,
    where many fonts share it."""
    if phone:
        stem = name.removesuffix(".fnt")
        for suffix, share in (("-hd", phone), ("-ipad-hd", 1)):
            font(f"{stem}{suffix}.fnt", round(size * share), page=page and page + suffix, **options)
        return
    design.put(design.fonts, name, {"size": size, "page": page or name.removesuffix(".fnt"), **options}, "font")


def particles(name, **values):
    """A particle file: the keys of the README, written in Python."""
    design.put(design.particles, name, values, "particles")


def sound(name, tune):
    """A sound from `sounds`, written as "name.ogg"."""
    design.put(design.sounds, name, tune, "sound")


def texts(rows, plain=False):
    """{key: one text for all, or a text for each of `texts.LANGUAGES`}. `plain`: for the digital display, which knows
    capitals, digits and a few signs."""
    if plain:
        design.plain.update(rows)
    for key, row in rows.items():
        design.put(design.texts, key, row, "text")


def plist(name, values):
    """A property list that is data already: a definition, tuning values."""
    design.put(design.lists, name, values, "list")


def afterwards(function):
    """Runs when all tables have been read: for rows that are made of the others."""
    design.last.append(function)
    return function


def typeface(name, face):
    """A font file of the system under the name that the game asks for; `face` describes it."""
    design.put(design.copies, name, face, "file")


def read_tables(thumbs):
    """The common content. `thumbs`: {"code device": where a title's picture for the lobby lies in the store}."""
    design.thumbs = thumbs
    for path in sorted(TABLES.rglob("*.py")):
        importlib.import_module(".".join(path.relative_to(TABLES.parent).with_suffix("").parts))
    return _finished()


def read_title(path):
    """What one title's table asks for, and nothing else."""
    design.__init__()
    exec(compile(path.read_text(), str(path), "exec"), {"__name__": str(path)})
    return _finished()


def _finished():
    while design.last:
        design.last.pop(0)()
    return design
