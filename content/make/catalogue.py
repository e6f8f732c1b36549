"""The titles as the game's own catalogue lists them, and where their tables stand."""

import functools
import pathlib
import re

PROJECT = pathlib.Path(__file__).resolve().parents[2]
SOURCE = PROJECT / "slot/catalogue/Titles.cpp"
PHRASES = PROJECT / "content/phrases.txt"


@functools.cache
def titles():
    """{short code: the name that players see}, in the order of their numbers."""
    return dict(re.findall(r'\{"(\w+)", "([^"]+)", "\w+"\}', SOURCE.read_text()))


def asset_name(title):
    return title.replace(" ", "").replace("'", "").lower()


def tables():
    return sorted(PROJECT.glob("titles/*/*/content.py"))


def is_named(table, names):
    """By its folder, or by the short code of a title in it."""
    return table.parent.name in names or bool(set(re.findall(r'"(\w+)"', table.read_text())) & set(names) & set(titles()))
