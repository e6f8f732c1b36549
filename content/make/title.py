"""A slot title's table: its theme, symbols, machine, further pictures, sounds and texts. The README is its manual."""

import itertools
import re
import zlib

from make import catalogue, kinds
from make import shapes as s
from make.design import afterwards, design, font, picture, plist, sheet, sound, texts
from make.kinds import Frame, Kind
from make.look import Look, look
from make.looks import cells, halo, rays
from make.machine import Machine
from make.motifs import motif
from make.palette import BRIGHT, INK, WHITE, darker, lighter
from make.phrases import broken, laid_out
from make.symbols import colour_in, symbol_look
from make.themes import theme_for
from make.tunes import call_of, kind_in, tune_of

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
        hand = catalogue.hands().get(code)
        self.call = call_of(hand.number if hand else zlib.crc32(code.encode()), self.theme.voice)
        self.sheet = sheet or f"zd_t_{self.asset}"
        self.counts, self.main = {}, None
        self.shown = {}  # the symbols' looks by their pictures' names
        self.guessed = {}  # for each look that was taken from a name: those names
        self.wilds = []  # the symbols on the reels that are drawn as such
        design.titles.append(self)
        afterwards(self._finish)

    def look(self, words):
        return symbol_look(words, self.theme)

    # --- the machine

    def symbols(self, rows, size=kinds.SYMBOL):
        """{key: count, or (look, count)} in the order of the ids. A key is the picture's name, and in capitals the symbol's;
        "NAME=picture" names them apart, "NAME=" has no picture. Symbols that share a picture need its look only once."""
        told = " ".join([*rows, *(row[0] for row in rows.values() if isinstance(row, tuple) and isinstance(row[0], str))]).lower()
        if not self.shown and not re.search(rf"pic\d|symbol\d|{self.theme.cast[0]}", told):
            # Sevens, bars and fruit are the same everywhere: here the wild shows whose machine it is.
            self.theme = self.theme._replace(mascot=self.theme.cast[0] if self.theme.mascot is None else self.theme.mascot)
        for key, row in rows.items():
            name, apart, frame = key.partition("=")
            what, count = row if isinstance(row, tuple) and isinstance(row[0], (str, Look, Kind)) else (None, row)
            name, frame = (name, frame) if apart else (key.upper(), key)
            if name in self.counts:
                raise ValueError(f"two symbols are called {name}")
            if not isinstance(count, (int, float, tuple, list)):
                raise ValueError(f"{key} needs a count, or (look, count)")
            self.counts[name] = count
            if count and "wild" in (what if isinstance(what, str) else frame).lower():
                self.wilds.append(name)
            if frame and (what is not None or self._file(frame) not in design.sheets.get(self.sheet, ())):
                self.pictures({frame: what if isinstance(what, Kind) else kinds.symbol(what, size)})
                drawn = design.sheets[self.sheet][self._file(frame)][0][2]
                if not isinstance(what, Kind) and "blank" not in frame.lower():
                    self.shown[frame] = drawn
                    if what is None:
                        self.guessed.setdefault(repr(drawn), []).append(frame)

    def machine(self, pays, back=0.92, **rules):
        """The main machine, of all `symbols`; the rules are those of `Machine`."""
        self.main = Machine(self.counts, pays, back, **rules)
        return self.main

    def free_games(self, counts=None, pays=None, back=None, key="bonus", **changes):
        """A `Machine.variant` under the definition's `key`."""
        games = self._machine().variant(counts, pays, back, **changes)
        self.main.add(**{key: games})
        return games

    def keys(self, **keys):
        self._machine().add(**keys)

    def _machine(self):
        if self.main is None:
            raise ValueError(f"{self.code} has no machine yet")
        return self.main

    def doubts(self):
        """What can be made but would be wrong for a player, a line each."""
        yield from (f"{self.code}: {doubt}" for doubt in self.main.doubts())
        for frames in self.guessed.values():
            if len(frames) > 1:
                yield f"{self.code}: {' and '.join(frames)} look alike; give them other words, or the same ones if that is meant"
        together = [set(prize["symbols"]) for group in self.main["paytable"] for prize in group.values() if "prizes" in prize]
        for wild in self.wilds:
            if not any(wild in symbols and symbols - set(self.wilds) for symbols in together):
                yield f"{self.code}: {wild} is drawn as a wild and stands in for nothing; only names that begin with W do so unasked"

    # --- pictures

    def pictures(self, rows, sheet_name=None):
        """{names: a kind, or (width, height, look or words)}, into the title's sheet or another: "wof" is "zd_t_<title>_wof".
        Names alone get the kinds that they suggest."""
        into = self.sheet if not sheet_name else sheet_name if sheet_name.startswith("zd_t_") else f"zd_t_{self.asset}_{sheet_name}"
        self._own(into)
        for name, kind, frame in self._frames(rows):
            sheet(into, {name: (kind.width, kind.height, kind.draw(frame), kind.phone)}, whole=True, small=True)
            if not kind.goes_on:
                design.inside.setdefault(into, set()).add(name)

    def loose(self, rows):
        """The same as files of their own."""
        for name, kind, frame in self._frames(rows):
            picture(self._own(name), kind.width, kind.height, kind.draw(frame), kind.phone)

    def background(self, name="background", **changes):
        """A whole screen. Any but the main one is in the theme's second colours, unless `changes` say otherwise. One that isn't
        called a background stands behind a wheel or a picker, without reels."""
        theme = self.theme if name == "background" else self.theme.second(**changes)
        painted = theme.background() if name.startswith("background") else theme.painted()
        picture(self._own(self._file(name, "jpg")), 1024, 768, painted, (568, 320))

    def borders(self, names="reelborder{l,t,b}", style=None, metal=None, **changes):
        """The side, top and bottom of the frames about the reels; any but the main ones in the second colours."""
        main = names.endswith(("}", "main"))
        theme = self.theme._replace(**changes) if main else self.theme.second(**changes)
        for step, (name, _) in enumerate(expanded(names)):
            kind = kinds.border(style or (None if main else "neon" if self.theme.border != "neon" else "lamps"), metal, step == 0)
            self.pictures({name: kind._replace(draw=lambda frame, kind=kind: kind.draw(frame._replace(theme=theme)))})

    def bonus_look(self, borders="reelborder{l,t,b}bonus", background="backgroundbonus", **changes):
        self.borders(borders, **changes)
        self.background(background, **changes)

    def celebration(self, prefix="p", sound=None, cheer=None, raised=10, coins_raised=0, **names):
        """The stage, "awesome", "you've won", "coins" and the number's font: "pbase", "pawesome", "pyouvewon", "pcoins" and
        "pfont", or with another prefix. `base`, `title`, `won`, `coins`, `font` name one apart, or leave it out with None.
        `raised`: the points by which the cheer stands higher, where the title's places would put it onto "you've won";
        `coins_raised` does the same for a "coins" that would lie on the stage's rim."""
        usual = {"base": "base", "title": "awesome", "won": "youvewon", "coins": "coins", "font": "font"}
        if names.keys() - usual.keys():
            raise ValueError(f"a celebration has {', '.join(usual)}")
        names = {role: prefix + name for role, name in usual.items()} | names
        drawn = {"base": kinds.STAGE, "title": kinds.words(cheer or CHEERS[self.theme.style % 5], 540, 88), "won": kinds.words("YOU'VE WON", 300, 44),
                 "coins": kinds.words("COINS", 200, 54)}
        drawn |= {role: kinds.raised(drawn[role], points) for role, points in (("title", raised), ("coins", coins_raised)) if points}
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
                # Nearly all titles show their prizes in the same letters.
                page = None if tone or letters else f"zd_s_amounts{size}"
                # A blank stands for the missing digit of "x 5", which must still read as one.
                font(f"{stem}.fnt", size * 2, 0.45, page, chars=AMOUNT + letters, face="Roboto Black", outline=0.045, shadow=0.02, blank=0.3,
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
            for word in names.split():
                number = zlib.crc32(word.encode())
                for step, (name, _) in enumerate(expanded(word)):
                    stem, whole, _ = name.partition(".")
                    call = call_of(number, "bell") if whole else self.call
                    tune = kind if isinstance(kind, dict) else tune_of(kind or kind_in(stem), call, number, step)
                    sound(self._own(stem if whole else f"{self.code}_{stem}"), tune)

    def texts(self, rows=(), **more):
        """{key: a phrase of `say`, one text for all languages, or ten texts}."""
        for key, row in (dict(rows) | more).items():
            texts({key: laid_out(key, row)}, plain=getattr(row, "plain", False))

    def thumb(self):
        """With the title's best symbols; one whose wild has the mascot shows that."""
        plain = [drawn for frame, drawn in self.shown.items() if not re.search(r"wild|bar|\dx|x\d|scatter|bonus|base|wof|jackpot|free", frame)]
        signs = ([motif(self.theme.mascot)] if self.theme.mascot else []) + plain + [drawn for drawn in self.shown.values() if drawn not in plain]
        return lobby_picture(self.name, self.theme, signs[:3])

    def _finish(self):
        plist(self._own(f"{self.asset}-math.plist"), self._machine())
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
        if isinstance(rows, str):
            rows = {word: kinds.kind_in(self._file(word).split("_", 1)[1]) for word in rows.split()}
        for names, kind in rows.items():
            if isinstance(kind, (str, Look)):
                kind = kinds.symbol(kind)
            elif not isinstance(kind, tuple) or len(kind) < 3:
                raise ValueError(f"{names} needs a kind, with its brackets if it is written small, or (width, height, look)")
            elif not isinstance(kind, Kind):
                kind = Kind(*kind[:2], lambda frame, what=kind[2]: frame.look(what), *kind[3:])
            for word in names.split():
                each = expanded(word)
                for step, (name, part) in enumerate(each):
                    yield self._file(name), kind, Frame(self.theme, re.sub(r"^\w+?_[sab]_|\.\w+$", "", name), part, step, len(each))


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


def lobby_picture(name, theme, signs=()):
    """A row for the lobby's sheets."""
    return 150, 150, thumb(name, theme, *(signs or [motif(each) for each in theme.cast[:3]]))


@look
def thumb(c, title, theme, symbol, *others):
    """A tile with the title's scenery, its symbols and its name."""
    edge = c.w * 0.035
    tile = s.box(edge, edge, c.w - 2 * edge, c.h - 2 * edge, c.w * 0.1)
    c.body(tile, INK, c.w * 0.02, 0, theme.metal, edge * 0.62, edge * 0.2, edge * 0.3)
    theme.painted(tile)(c)
    middle = c.part(c.w * 0.05, c.h * 0.23, c.w * 0.9, c.h * 0.73)
    (halo(lighter(theme.light, 0.3), 0.8, power=1.2) + rays(WHITE, 12, 0.9))(middle)
    if len(others) == 2:
        for side, other in enumerate(others):
            other(c.part(c.w * (0.045 + 0.53 * side), c.h * (0.56, 0.36)[theme.style // 5 % 2], c.w * 0.38, c.h * 0.35, 24 * side - 12))
    symbol(c.part(c.w * 0.17, c.h * 0.32, c.w * 0.66, c.h * 0.62))
    # The name stands at the top: banners cover the foot.
    c.fill(s.box(edge, edge, c.w - 2 * edge, c.h * 0.36, c.w * 0.1, 0), ((0, INK), (1, darker(theme.colour, 0.6))), 0.45, c.w * 0.012)
    lines = [title.upper()] if len(title) < 10 else broken(title.upper(), 2)
    size = c.h * (0.16 if len(lines) == 1 else 0.118)
    paints = (BRIGHT, ((0, WHITE), (0.4, WHITE), (1, lighter(theme.light, 0.3))))
    for i, line in enumerate(lines):
        letters = s.text(line, size / 0.72, c.w / 2, c.h * 0.2 + (i - (len(lines) - 1) / 2) * size * 1.2, ("Roboto Black", "Roboto Condensed")[len(line) > 8],
                         True, 0, 0.14 * (theme.style // 2 % 2), c.w * 0.8)
        c.body(letters, paints[(theme.style + i) % 2], size * 0.05, 0, darker(theme.colour, 0.35), size * 0.09, size * 0.07, size * 0.08, shade=0.25)
