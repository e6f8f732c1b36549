"""A slot title's table: its theme, symbols, machine, further pictures, sounds and texts. The README is its manual."""

import itertools
import re
import zlib

from make import catalogue, kinds
from make import shapes as s
from make.design import afterwards, design, font, picture, plist, sheet, sound, texts
from make.kinds import Frame, Kind
from make.look import Look, look
from make.looks import cells
from make.machine import Machine
from make.palette import CREAM, INK, WHITE, darker, lighter
from make.phrases import broken, laid_out
from make.sceneries import SCENERIES, scenery
from make.symbols import BRIGHT, colour_in, symbol_look
from make.themes import theme_for
from make.tunes import kind_in, tune_of

AMOUNT = "0123456789,.+-xXKkMmBb$ "
CHEERS = ("AWESOME!", "BIG WIN!", "FANTASTIC!", "SUPER WIN!", "AMAZING!")


class Title:
    """`theme` and `changes`: see `themes`. `name`: for a title that the catalogue doesn't have. `sheet`: where its frames' sheet
    is not called after it."""

    def __init__(self, code, theme, name=None, sheet=None, **changes):
        if not name and code not in catalogue.titles():
            raise ValueError(f'the catalogue has no title "{code}"; one that shall stay outside needs a name')
        self.code, self.name = code, name or catalogue.titles()[code]
        self.asset = catalogue.asset_name(self.name)
        self.theme = theme_for(code, theme, **changes)
        self.sheet = sheet or f"zd_t_{self.asset}"
        self.counts, self.main, self.sign = {}, None, None
        design.titles.append(self)
        afterwards(self._finish)

    def look(self, words):
        return symbol_look(words, self.theme)

    # --- the machine

    def symbols(self, rows, size=kinds.SYMBOL):
        """{key: count, or (look, count)} in the order of the ids. A key is the picture's name, and in capitals the symbol's;
        "NAME=picture" names them apart, "NAME=" has no picture. Symbols that share a picture need its look only once."""
        for key, row in rows.items():
            name, apart, frame = key.partition("=")
            what, count = row if isinstance(row, tuple) and isinstance(row[0], (str, Look, Kind)) else (None, row)
            name, frame = (name, frame) if apart else (key.upper(), key)
            if name in self.counts:
                raise ValueError(f"two symbols are called {name}")
            self.counts[name] = count
            if frame and (what is not None or self._file(frame) not in design.sheets.get(self.sheet, ())):
                self.pictures({frame: what if isinstance(what, Kind) else kinds.symbol(what, size)})
                if not self.sign and not re.search(r"wild|blank|bar|\dx|x\d", frame) and not isinstance(what, Kind):
                    self.sign = design.sheets[self.sheet][self._file(frame)][0][2]

    def machine(self, pays, back=0.92, **rules):
        """The main machine, of all `symbols`; the rules are those of `Machine`."""
        self.main = Machine(self.counts, pays, back, **rules)
        return self.main

    def free_games(self, counts=None, pays=None, back=None, key="bonus", **changes):
        """A `Machine.variant` under the definition's `key`."""
        games = self.main.variant(counts, pays, back, **changes)
        self.main.add(**{key: games})
        return games

    def keys(self, **keys):
        self.main.add(**keys)

    # --- pictures

    def pictures(self, rows, sheet_name=None):
        """{names: a kind, or (width, height, look or words)}, into the title's sheet or another: "wof" is "zd_t_<title>_wof"."""
        into = self.sheet if not sheet_name else sheet_name if sheet_name.startswith("zd_t_") else f"zd_t_{self.asset}_{sheet_name}"
        self._own(into)
        for name, kind, frame in self._frames(rows):
            sheet(into, {name: (kind.width, kind.height, kind.draw(frame), kind.phone)}, whole=True)

    def loose(self, rows):
        """The same as files of their own."""
        for name, kind, frame in self._frames(rows):
            picture(self._own(name), kind.width, kind.height, kind.draw(frame), kind.phone)

    def background(self, name="background", **changes):
        """A whole screen. Any but the main one is in the theme's second colours, unless `changes` say otherwise."""
        theme = self.theme if name == "background" else self._other_theme(changes)
        picture(self._own(self._file(name, "jpg")), 1024, 768, theme.background(), (568, 320))

    def borders(self, names="reelborder{l,t,b}", style=None, metal=None, **changes):
        """The side, top and bottom of the frames about the reels; any but the main ones in the second colours."""
        main = names.endswith(("}", "main"))
        theme = self.theme._replace(**changes) if main else self._other_theme(changes)
        for step, (name, _) in enumerate(expanded(names)):
            kind = kinds.border(style or (None if main else "neon" if self.theme.border != "neon" else "lamps"), metal, step == 0)
            self.pictures({name: kind._replace(draw=lambda frame, kind=kind: kind.draw(frame._replace(theme=theme)))})

    def bonus_look(self, borders="reelborder{l,t,b}bonus", background="backgroundbonus", **changes):
        self.borders(borders, **changes)
        self.background(background, **changes)

    def celebration(self, prefix="p", sound=None, cheer=None, **names):
        """The stage, "awesome", "you've won", "coins" and the number's font: "pbase", "pawesome", "pyouvewon", "pcoins" and
        "pfont", or with another prefix. `base`, `title`, `won`, `coins`, `font` name one apart, or leave it out with None."""
        usual = {"base": "base", "title": "awesome", "won": "youvewon", "coins": "coins", "font": "font"}
        if names.keys() - usual.keys():
            raise ValueError(f"a celebration has {', '.join(usual)}")
        names = {role: prefix + name for role, name in usual.items()} | names
        drawn = {"base": kinds.STAGE, "title": kinds.words(cheer or CHEERS[self.theme.style % 5], 560, 110), "won": kinds.words("YOU'VE WON", 300, 44),
                 "coins": kinds.words("COINS", 200, 54)}
        self.pictures({names[role]: kind._replace(phone=0.43) for role, kind in drawn.items() if names[role]})
        if names["font"]:
            self.fonts({names["font"]: 120})
        if sound:
            self.sounds({sound: "fanfare"})

    def fonts(self, rows, letters="", colour=None):
        """{names: the line's height in tablet points}: bitmap fonts for amounts, with further `letters`."""
        for names, size in rows.items():
            for name, _ in expanded(names):
                tone = colour or colour_in(name)
                stem = self._file(name, "fnt").removesuffix(".fnt")
                font(f"{stem}.fnt", size * 2, 0.45, chars=AMOUNT + letters, face="Roboto Black", outline=0.045, shadow=0.02,
                     look=((0, WHITE), (1, lighter(tone, 0.3))) if tone else BRIGHT)
                self._own(f"{stem}-hd.fnt")
                self._own(f"{stem}-ipad-hd.fnt")

    def digits(self, name, width, height, characters="0123456789.,", phone=0.5):
        """A char map with cells of this size; behind the digits, where ":" and ";" belong, stand point and comma."""
        self.loose({name: Kind(width * len(characters), height, lambda _: cells(characters, BRIGHT, 0.72, face="Roboto Black"), phone)})

    # --- sounds and texts

    def sounds(self, rows):
        """Names, whose words tell their kinds, or {names: a kind of `tunes`, or a tune of one's own}. "wild_symbol" gets the title's
        code in front; a name with its ending, "tex_wild_symbol.caf", stands whole and sounds the same for every title."""
        for names, kind in (rows if isinstance(rows, dict) else {rows: None}).items():
            for name, _ in expanded(names):
                stem, whole, _ = name.partition(".")
                number = zlib.crc32(stem.encode()) + (0 if whole else self.theme.style)
                tune = kind if isinstance(kind, dict) else tune_of(kind or kind_in(stem), "bell" if whole else self.theme.voice, number)
                sound(self._own(stem if whole else f"{self.code}_{stem}"), tune)

    def texts(self, rows=(), **more):
        """{key: a phrase of `say`, one text for all languages, or ten texts}."""
        for key, row in (dict(rows) | more).items():
            texts({key: laid_out(key, row)}, plain=getattr(row, "plain", False))

    def thumb(self):
        return lobby_picture(self.name, self.theme, self.sign)

    def _finish(self):
        if self.main is None:
            raise ValueError(f"{self.code} has no machine")
        plist(self._own(f"{self.asset}-math.plist"), self.main)
        self.background()
        if not any("reelborderl." in frame or "reelborderlmain." in frame for frame in design.sheets.get(self.sheet, ())):
            self.borders()

    def _own(self, name):
        if self.asset not in design.owners.setdefault(name, []):
            design.owners[name].append(self.asset)
        return name

    def _file(self, name, ending="png"):
        if "." in name:
            return name
        return f"{self.code}_{name}.{ending}" if re.match("[abf]_", name) else f"{self.code}_s_{name}.{ending}"

    def _frames(self, rows):
        for names, kind in rows.items():
            if not isinstance(kind, Kind):
                kind = Kind(*kind[:2], lambda frame, what=kind[2]: frame.look(what), *kind[3:])
            for word in names.split():
                each = expanded(word)
                for step, (name, part) in enumerate(each):
                    yield self._file(name), kind, Frame(self.theme, re.sub(r"^\w+?_[sab]_|\.\w+$", "", name), part, step, len(each))

    def _other_theme(self, changes):
        second = {"colour": darker(self.theme.colour[1:] + self.theme.colour[:1], 0.1), "light": lighter(self.theme.light, 0.2)}
        return self.theme._replace(**(second | changes))


def expanded(names):
    """Every name of "a pot{mini,major} spark_{01..12}", each with what stood in its braces."""
    found = []
    for word in names.split():
        pieces = re.split(r"\{(.*?)\}", word)
        choices = [[piece] if i % 2 == 0 else _choices(piece) for i, piece in enumerate(pieces)]
        found += [("".join(chosen), "".join(chosen[1::2])) for chosen in itertools.product(*choices)]
    return found


def _choices(braces):
    first, dots, last = braces.partition("..")
    return [str(number).zfill(len(first)) for number in range(int(first), int(last) + 1)] if dots else braces.split(",")


def lobby_picture(name, theme, sign=None):
    """A row for the lobby's sheets."""
    return 150, 150, thumb(name, theme, sign or symbol_look(theme.cast[0], theme))


@look
def thumb(c, title, theme, symbol):
    """A tile with the title's scenery, its symbol and its name."""
    edge = c.w * 0.035
    tile = s.box(edge, edge, c.w - 2 * edge, c.h - 2 * edge, c.w * 0.1)
    c.body(tile, INK, c.w * 0.02, 0, theme.metal, edge * 0.62, edge * 0.2, edge * 0.3)
    scenery(SCENERIES[theme.scenery], theme.colour, theme.light, theme.pattern, theme.style, tile)(c)
    c.fill(s.oval(c.w / 2, c.h * 0.62, c.w * 0.27), INK, 0.45, c.w * 0.06)
    symbol(c.part(c.w * 0.14, c.h * 0.32, c.w * 0.72, c.h * 0.6))
    # The name stands at the top: banners cover the foot.
    c.fill(s.box(edge, edge, c.w - 2 * edge, c.h * 0.31 - edge, c.w * 0.1, 0), INK, 0.55)
    lines = [title.upper()] if len(title) < 10 else broken(title.upper(), 2)
    size = c.h * (0.15 if len(lines) == 1 else 0.112)
    for i, line in enumerate(lines):
        c.body(s.text(line, size / 0.72, c.w / 2, c.h * 0.18 + (i - (len(lines) - 1) / 2) * size * 1.14, width=c.w * 0.82),
               ((0, WHITE), (1, CREAM)), size * 0.06, 0, outline=size * 0.09)
