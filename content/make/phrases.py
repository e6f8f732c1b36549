"""The phrase book, "phrases.txt": what titles tell their players, written once in all ten languages.

`say.free_games(10)` fills a sentence in, with numbers, other phrases, "%d" for the game to fill, or "|" where a picture goes.
`a + b` joins two on one line, `a / b` puts the second below. Most sentences go beside a symbol's picture and have it as
their subject.
"""

import difflib
import functools
import math
import re

from make.catalogue import PHRASES
from make.texts import LANGUAGES

WITHOUT_BLANKS = ("zh", "jp")
DISPLAYED = ("en", "fr", "it", "ge", "sp", "hu")


class Phrase(tuple):
    """A text in each language."""

    plain = False  # for the digital display
    has_its_lines = False

    def __call__(self, *values):
        wanted = len(set(re.findall(r"\{\d\}", self[0])))
        if len(values) != wanted:
            raise ValueError(f'"{self[0]}" takes {wanted} values')
        return self._each(lambda text, i: _small_after_colon(text.format(*(_phrase(value)[i] for value in values)), LANGUAGES[i]))

    def __add__(self, other):
        return self._each(lambda text, i: text + " " * (LANGUAGES[i] not in WITHOUT_BLANKS or "|" in (text[-1:], _phrase(other)[i][:1])) + _phrase(other)[i])

    def __radd__(self, other):
        return _phrase(other) + self

    def __truediv__(self, other):
        return self._each(lambda text, i: f"{text}\n{_phrase(other)[i]}")

    def __rtruediv__(self, other):
        return _phrase(other) / self

    def upper(self):
        return self._each(lambda text, _: "".join(piece if piece.startswith("%") else piece.upper() for piece in re.split(r"(%\d*l*[a-z])", text)))

    def lines(self, count):
        """In so many lines of about the same length. One line stays one, however long a translation is."""
        phrase = self._each(lambda text, _: "\n".join(broken(text, count)))
        phrase.has_its_lines = True
        return phrase

    def line(self, number, of=2):
        """One of these lines, from 1, for a sentence that is spread over several keys."""
        return self._each(lambda text, _: (broken(text, of) + [" "] * of)[number - 1])

    def _each(self, change):
        phrase = Phrase(change(text, i) for i, text in enumerate(self))
        phrase.plain = self.plain
        return phrase


def _phrase(value):
    return value if isinstance(value, Phrase) else Phrase(value if isinstance(value, tuple) else [str(value)] * len(LANGUAGES))


def _small_after_colon(text, language):
    """A phrase that is filled in behind a colon doesn't begin a sentence; only German begins one there, too."""
    if language == "ge":
        return text
    return re.sub(r"(?<=: )\w+", lambda word: word[0] if word[0].isupper() and len(word[0]) > 1 else word[0][0].lower() + word[0][1:], text)


def _width(text):
    return sum(2.2 if ord(letter) >= 0x2E80 else 1 for letter in text)


# What may end a line. Chinese and Japanese have no blanks between their words: a Japanese line ends behind a particle, and a
# Chinese one before these words. A Korean one doesn't part these words from the next.
BLANK = r"(?<!\d) (?![:!])"
KOREAN = "".join(rf"(?<!{word})" for word in "무료 모든 해당 연결된 게이지를 같은 세".split()) + " (?![:!])"
JAPANESE = BLANK + r"|(?<=[ぁ-ん])(?<!その)(?<!もう)(?<!掛け)(?<!払い)(?<!当たり)(?=[ァ-ヺ一-龥0-9%])|(?<=[：、])(?=[ぁ-ヺ一-龥0-9])|(?<=を)(?=[ぁ-ん])|(?<=で)(?=その)"
CHINESE = BLANK + r"|(?<=[：，？])|" + "|".join("""
    最高 最多 赢得 赢取 开启 派发 派彩 使赢额 赢额 乘以 免费游戏 所在转轴 联动 并 停在 进度条 幸运转盘 带 推移 保留 滑到 凑成 增加 以外 结束 收集 三个 重转
    可能 可 倍数 不限 持续 对应 锁定 空位 所有 同时 中间 集齐 再次 其 下注 随后 出现
""".split())


BEHIND_COLON = 6  # letters by which a line may be shorter to end there


def _ends(text):
    rule = next((rule for letters, rule in (("[ぁ-ヺ]", JAPANESE), ("[一-龥]", CHINESE), ("[가-힣]", KOREAN)) if re.search(letters, text)), "(?<!-) (?![:!])")
    return [found.start() for found in re.finditer(rule, text) if 0 < found.start() < len(text)]


def broken(text, count):
    """Into so many lines of about the same length, fewer where the words don't allow it."""
    ends = _ends(text)
    if count < 2 or not ends:
        return [text]
    at = min(ends, key=lambda i: abs(_width(text[:i]) - _width(text) / count) - BEHIND_COLON * (text[i - 1] in ":："))
    return [text[:at], *broken(text[at:].lstrip(" "), count - 1)]


def laid_out(key, row):
    """A row for `design.texts`. Long phrases of pay tables and tips are broken, unless they have their lines, or the key is that
    of one line."""
    if not isinstance(row, Phrase):
        return row
    if re.search(r"\{\d\}", row[0]):
        raise ValueError(f'{key}: "{row[0]}" wants its values')
    most = {"PAYTABLE": 34, "HOTTIP": 42}.get(key.split("_")[0])
    if not most or row.has_its_lines or "\n" in row[0] or re.search(r"_(L|LINE)\d$", key):
        return tuple(row)
    return tuple("\n".join(broken(text, math.ceil(_width(text) / most))) for text in row)


class Book:
    def __init__(self):
        self.mistakes = []
        for number, entry in enumerate(PHRASES.read_text().splitlines(), 1):
            if entry and not entry.startswith("#"):
                self._learn(f"content/{PHRASES.name}:{number}", *entry.partition(": ")[::2])

    def _learn(self, place, name, row):
        texts = [text.strip() for text in row.split("¦")]
        if name in vars(self):
            self.mistakes.append(f"{place}: {name} stands twice")
        elif len(texts) not in (len(LANGUAGES), len(DISPLAYED)):
            self.mistakes.append(f"{place}: {name} has {len(texts)} texts; it needs ten, or six for the display")
        elif len({frozenset(re.findall(r"\{\d\}", text)) for text in texts}) > 1:
            self.mistakes.append(f"{place}: {name} has other places to fill in one language than in another")
        else:
            plain = len(texts) == len(DISPLAYED)
            known = dict(zip(DISPLAYED if plain else LANGUAGES, texts))
            setattr(self, name, Phrase(known.get(language, known["en"]) for language in LANGUAGES))
            getattr(self, name).plain = plain

    def __call__(self, *texts):
        """A phrase of one's own: the same in all languages, or ten texts."""
        return _phrase(texts if len(texts) > 1 else texts[0])

    def numbers(self, *values):
        """ "1, 2, 3", with the commas of each language."""
        return functools.reduce(self.listed, values)

    def __getattr__(self, name):
        near = difflib.get_close_matches(name, vars(self), 4, 0.5)
        raise AttributeError("; ".join([f"the phrase book has no {name}, but {' '.join(near) or 'nothing like it'}", *self.mistakes]))


say = Book()
