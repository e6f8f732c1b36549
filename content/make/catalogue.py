"""The titles as the game's own catalogue lists them, and where their tables stand."""

import collections
import functools
import pathlib
import re
from typing import NamedTuple

PROJECT = pathlib.Path(__file__).resolve().parents[2]
SOURCE = PROJECT / "slot/catalogue/Titles.cpp"
PHRASES = PROJECT / "content/phrases.txt"
MATERIALS = ("paper", "cloth", "night")  # of the reels


@functools.cache
def titles():
    """{short code: the name that players see}, in the order of their numbers."""
    return dict(re.findall(r'\{"(\w+)", "([^"]+)", "\w+"\}', SOURCE.read_text()))


def asset_name(title):
    return title.replace(" ", "").replace("'", "").lower()


def tables():
    return sorted(PROJECT.glob("titles/*/*/content.py"))


class Hand(NamedTuple):
    """What a title is dealt, so that it looks like no other title of its theme and not like its neighbours."""

    number: int  # in the catalogue
    turn: int  # it is the theme's first title, its second ...
    material: str


@functools.cache
def hands():
    """{short code: `Hand`}. Neighbours in the catalogue have different materials, and a theme uses all of them alike."""
    themes = dict(re.findall(r'Title\("(\w+)", "(\w+)"', "".join(table.read_text() for table in tables())))
    dealt, used, before = {}, collections.defaultdict(list), None
    for number, code in enumerate(titles()):
        own = used[themes.get(code)]
        before = min((each for each in MATERIALS if each != before), key=own.count)
        dealt[code] = Hand(number, len(own), before)
        own.append(before)
    return dealt


def sources_of(table):
    """All that a title's table is made of, besides the generator: its text, the modules of "titles/" that it imports, the
    phrases that those name, and what its titles are dealt."""
    files = [table]
    for file in files:
        for package, names in re.findall(r"^(?:from|import) (titles[\w.]*)(?: import (.*))?", file.read_text(), re.M):
            place = PROJECT / package.replace(".", "/")
            near = [place.with_suffix(".py"), *(place / f"{name}.py" for name in re.findall(r"\w+", names))]
            files += [each for each in near if each.exists() and each not in files]
    text = "\0".join(file.read_text() for file in files)
    words = set(re.findall(r"\w+", text))
    dealt = [hands()[code] for code in re.findall(r'Title\("(\w+)"', text) if code in hands()]
    return [text.encode(), repr(dealt).encode(), *(entry.encode() for name, entry in _phrases() if name in words)]


@functools.cache
def _phrases():
    return [(entry.partition(":")[0], entry) for entry in PHRASES.read_text().splitlines()]


@functools.cache
def _codes_in(table):
    return re.findall(r'Title\("(\w+)"', table.read_text())


def codes_named(table, names):
    """Those of its titles that the names mean: by short code, folder or family, or "all"."""
    names = {name.rstrip("/").rpartition("/")[2] for name in names}
    is_whole = names & {table.parent.name, table.parent.parent.name, "all"}
    return [code for code in _codes_in(table) if is_whole or code in names]
