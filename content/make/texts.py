"""The localized texts: one file for each language, in the code's own letters for them."""

import re

LANGUAGES = ("en", "zh", "fr", "it", "ge", "sp", "ru", "ko", "jp", "hu")


def in_language(row, language):
    """A row is one text for all, or one for each language."""
    return row if isinstance(row, str) else row[LANGUAGES.index(language)]


def make_texts(folder, language, rows):
    name = f"Localized_{language}"
    lines = []
    for key, row in sorted(rows.items()):
        text = in_language(row, language).replace("\n", "\\n")
        lines.append(f'"{key}" = "{text}";\n')
    (folder / name).write_text("".join(lines), encoding="utf-8", newline="\n")
    return [name]


def letters(*tables):
    """Every letter of some rows, for a font that shows them."""
    texts = [text for table in tables for row in table.values() for text in ((row,) if isinstance(row, str) else row)]
    return "".join(sorted(set("".join(texts)) - {"\n"}))


def mistakes(rows, plain):
    """What a translator got wrong: languages missing, other places to be filled in than in English, or letters that a
    digital display doesn't have (`plain`: the keys shown there)."""
    for key, row in rows.items():
        if isinstance(row, str):
            continue
        if len(row) != len(LANGUAGES):
            yield f"{key}: {len(row)} texts for {len(LANGUAGES)} languages"
            continue
        wanted = places(row[0])
        for language, text in zip(LANGUAGES, row):
            if places(text) != wanted:
                yield f"{key} in {language}: has {places(text)} to fill in, English has {wanted}"
            if not text:
                yield f"{key} in {language}: is empty"
            if key in plain and not text.isascii():
                yield f"{key} in {language}: the display has no letters like {text}"


def places(text):
    return sorted(re.findall(r"%[0-9]*l*[dsif@]|%%|\||<[A-Z_]+>", text))
