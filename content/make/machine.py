"""A slot definition from a few words: symbols with their counts, rough pays, and the share of the bets to give back.

Wherever symbols are named, a text lists them: "7RED 7BLUE", "BAR*", "W* -WILD". Case matters only where it must.
"""

import difflib
import fnmatch
import itertools
import re
from typing import NamedTuple

from make.odds import Odds, special_action
from make.strips import runs, strip

WAYS = "ways"


class Prize(NamedTuple):
    symbols: str
    pays: object  # an amount, {count: amount}, or a tuple for the counts from 1
    anywhere: bool
    options: dict


def line(symbols, pays, **options):
    """Symbols in a row from the left, or on ways. Options: `wilds`, `times` and `counts_as` in place of the machine's,
    `fixed` for pays that tuning leaves alone, `at` for the cells to look at, and any key of the definition as it is
    written there (`bothways=True`, `set="POTS"`, `distribution="Last"`)."""
    return Prize(symbols, pays, False, options)


def scatter(symbols, pays, **options):
    """Credits for symbols anywhere: total bets when the prize's name begins with "SCATTER-CREDITS", else line bets."""
    return Prize(symbols, pays, True, options)


def free_spins(symbols, games, **options):
    return scatter(symbols, games, action="AddFreeSpins", **options)


def bonus(symbols, value=1, index=None, **options):
    """Starts a bonus; `value` is what the title gets to hear, mostly the number of free games."""
    return scatter(symbols, value, action="GoToBonus", **({} if index is None else {"bonusIndex": index}), **options)


def cell(reel, row, width=3):
    """The mask of one cell; both count from 0, and in the usual window row 2 is the middle."""
    return 1 << (reel + row * width)


def path(*rows):
    """The mask of a pay line by its row on each reel."""
    return sum(cell(reel, row, len(rows)) for reel, row in enumerate(rows))


def pay_lines(count, width, rows):
    """The straight lines from the middle outwards, then the diagonals and peaks, then all others, the calm ones first."""
    middle = rows[(len(rows) - 1) // 2]
    # Over three reels the game draws them (`wayOfPayLine`), and there the peaks that end on the middle row come first.
    decisive = 1 if width == 3 else 0

    def unrest(line):
        steps = [b - a for a, b in zip(line, line[1:])]
        return any(steps), len(set(steps)) > 1, line != line[::-1], sum(step * step for step in steps), abs(line[decisive] - middle), line

    lines = sorted(itertools.product(rows, repeat=width), key=unrest)
    if count > len(lines):
        raise ValueError(f"this window has only {len(lines)} lines")
    return [path(*line) for line in lines[:count]]


def factor_in(name):
    """The multiplier that a name tells: "PIC1x3", "PIC13X", "2X", "W25"; 1 when there is none."""
    found = re.search(r"[xX](\d+)", name) or re.search(r"(?i)(?:pic\d)?(\d+)x", name) or re.fullmatch(r"W\D*(\d+)", name)
    return int(found[1]) if found else 1


class Machine(dict):
    """The definition itself. `symbols`: {name: how often on a reel}, in the order of their ids; the README tells the rest."""

    def __init__(self, symbols, pays, back=None, *, stretch=None, lines=5, bet=None, listed=True, window=(3, 5), mask=None, wilds=None, fits=None,
                 times=None, counts_as=None, blanks=None, equal=(), apart=None, strips=None, weights=None, mutable=None, paired=None, **keys):
        self.rules = dict(lines=lines, bet=bet, listed=listed, window=window, mask=mask, wilds=wilds, fits=fits, times=times, counts_as=counts_as,
                          blanks=blanks, equal=equal, apart=apart, strips=strips, weights=weights, mutable=mutable, paired=paired)
        for key in filter(str.islower, keys):
            for rule in difflib.get_close_matches(key, self.rules, 1, 0.85):
                raise ValueError(f"a machine has no rule {key}, but {rule}; a key of that name can be added afterwards")
        self.symbols, self.pays = dict(symbols), dict(pays)
        if not self.symbols or not self.pays:
            raise ValueError("a machine needs its symbols first, and a prize")
        self.width, height = window
        hidden = int(height >= 5)
        mask = mask or sum(path(*[row] * self.width) for row in range(hidden, height - hidden))
        self["SymbolNames"] = ",".join(symbols)
        self["window"] = {"width": self.width, "height": height, "mask": mask}
        masks = self._add_lines([row for row in range(height) if mask & cell(0, row, self.width)])
        self["reels"] = self._reels()
        prizes = [self._prize(key, value) for key, value in self.pays.items()]
        self["paytable"] = [self._group(name, prize, number) for number, (name, prize) in enumerate(prizes)]
        self._drop_counts_that_never_come(prizes, Odds(self, masks))
        self.odds = Odds(self, masks)
        if back is not None:
            self.odds.amounts = self.odds.tuned(back, {number for number, (_, prize) in enumerate(prizes) if prize.options.get("fixed")}, stretch)
        for entry, amount in zip(self.odds.entries, self.odds.amounts):
            if amount != int(amount):
                raise ValueError(f"{entry.name} pays {amount}: amounts that are not tuned must be whole")
            self["paytable"][entry.group][entry.name]["prizes"][entry.count - 1] = int(amount)
        self.bet, self.back = self.odds.bet, self.odds.back()
        self["BaseReturn"] = round(self.back, 6)
        self.add(**keys)

    def add(self, **keys):
        """Keys of the title's own. A map joins the one that is there: `bonus={"prizes": ...}` beside a bonus machine."""
        for key, value in keys.items():
            if isinstance(value, Machine) and isinstance(self.get(key), dict):
                self[key] = value.add(**self[key])
            elif isinstance(value, dict) and isinstance(self.get(key), dict):
                self[key].update(value)
            else:
                self[key] = value
        return self

    def variant(self, counts=None, pays=None, back=None, **changes):
        """The same machine for free games: with the pays as they were tuned, without the prizes that start a bonus. `counts`,
        `pays` (None takes a prize away) and `changes` replace what they name; with `back` it is tuned anew."""
        symbols = self.symbols | {name: count for key, count in (counts or {}).items() for name in self.select(key)}
        kept = {}
        for number, (key, value) in enumerate(self.pays.items()):
            name, prize = self._prize(key, value)
            if (special_action(name) or prize.options.get("action")) != "GoToBonus":
                amounts = {count: amount for count, amount in enumerate(self["paytable"][number][name]["prizes"], 1) if amount}
                amounts = tuple(self["paytable"][number][name]["prizes"]) if isinstance(prize.pays, tuple) else amounts
                kept[key] = prize._replace(pays=amounts) if isinstance(value, Prize) else amounts
        pays = {key: value for key, value in (kept | (pays or {})).items() if value is not None}
        return Machine(symbols, pays, back, **(self.rules | changes))

    def select(self, words):
        chosen = []
        for word in words.split():
            pattern = word.removeprefix("-")
            found = [pattern] if pattern in self.symbols else [name for name in self.symbols if fnmatch.fnmatchcase(name.upper(), pattern.upper())]
            if not found:
                raise ValueError(f"no symbol is called {pattern}; there are {' '.join(self.symbols)}")
            chosen = [name for name in chosen if name not in found] + (found if word == pattern else [])
        return chosen

    def pay(self, prize, count=None):
        """What a prize pays after tuning, by its key in `pays`: for this count, or for its highest."""
        group = self["paytable"][list(self.pays).index(prize)]
        amounts = next(value for key, value in group.items() if key not in ("multipliers", "matchings"))["prizes"]
        return amounts[count - 1 if count else -1]

    def worth(self, action):
        """The free spins that a spin wins on average ("AddFreeSpins"), or the values of its bonuses ("GoToBonus")."""
        return sum(each * amount for each, amount, entry in zip(self.odds.won()[1], self.odds.amounts, self.odds.entries) if entry.action == action)

    def doubts(self):
        """What would spoil the fun, a line each. `./title measure` also knows what the features add."""
        wins = self.odds.spread()
        if self.back > 0.97:
            yield f"gives back {self.back:.1%} before any feature"
        if wins.misses(self.back):
            yield f"not good to play: {wins}. Other counts or rough pays help"

    def report(self):
        """The pay table with each prize's odds, a line each."""
        odds = self.odds
        yield (f"total bet {self.bet}, gives back {self.back:.1%}, strips of {'/'.join(str(len(each)) for each in odds.reels[0][1])}; "
               f"{odds.spread()}")
        for entry, amount, unit, often, weighted in zip(odds.entries, odds.amounts, odds.units, *odds.won()):
            share = f"{weighted * amount * unit:6.1%}" if unit else entry.action
            yield f"  {entry.name[:34]:34} {entry.count:2} {amount:7}  {f'1 in {1 / often:,.1f}' if often else 'NEVER':>16}  {share}"
        for key, other in self.items():
            if isinstance(other, Machine):
                lines = list(other.report())
                yield from [f'"{key}": {lines[0]}', *lines[1:]]
        games = self.get("bonus")
        if isinstance(games, Machine):
            again = games.worth("AddFreeSpins")
            yield ("the free games never end" if again >= 1 else
                   f"with plain free games: {self.back + self.worth('GoToBonus') * games.back / (1 - again):.1%} in all")

    def _add_lines(self, rows):
        lines, bet = self.rules["lines"], self.rules["bet"]
        if lines == WAYS:
            self.update(multiway={"bet": bet or 25}, matchedPrizeTable="MultiWay")
            return []
        masks = pay_lines(lines, self.width, rows) if isinstance(lines, int) else list(lines)
        self.update({"paylines": ",".join(map(str, masks))} if self.rules["listed"] else {"lines": len(masks)})
        if bet:
            self["bet"] = bet
        return masks

    def _reels(self):
        rules = self.rules
        reels = {"ManualReelSortAlgorithm": True}
        alike = [range(self.width)] if rules["equal"] is True else rules["equal"]
        apart = [(self.select(group), distance) for group, distance in (rules["apart"] or {}).items()]
        blank = self.select(rules["blanks"])[0] if rules["blanks"] else None
        weights = self._each(rules["weights"])
        for reel in range(self.width):
            model = next((group[0] for group in alike if reel in group), reel)
            written = (rules["strips"] or {}).get(model)
            order = ([self.select(word)[0] for word in written.split()] if written else
                     strip({name: self._on(model, name, count) for name, count in self.symbols.items()}, model, blank, apart))
            reels[str(reel + 1)] = ",".join(f"{name}#{self._on(model, name, weights.get(name, 1))}" if weights else name for name in order)
        if rules["mutable"]:
            reels["MutableSymbols"] = [
                {"Symbol": self._together(symbol), "Weights": ",".join(f"{self._together(target)}:{weight}" for target, weight in targets.items())}
                for symbol, targets in rules["mutable"].items()]
        if rules["paired"]:
            reels["PairedReels"] = [[reel + 1 for reel in group] for group in rules["paired"]]
        return reels

    def _on(self, reel, name, count):
        if not isinstance(count, tuple) or isinstance(count, runs):
            return count
        if len(count) != self.width:
            raise ValueError(f"{name} has {len(count)} numbers for {self.width} reels")
        return count[reel]

    def _together(self, words):
        names = self.select(words)
        return names[0] if len(names) == 1 else f"({'|'.join(names)})"

    def _each(self, table):
        """{symbol: number} from {symbols: number}, or from symbols whose names tell their multipliers."""
        if isinstance(table, str):
            return {name: factor_in(name) for name in self.select(table) if factor_in(name) > 1}
        return {name: number for key, number in (table or {}).items() for name in self.select(key)}

    def _wilds(self, words):
        return [name for name in self.symbols if name.startswith("W")] if words is None else self.select(words)

    def _prize(self, key, value):
        """A row of `pays` as a name and a prize: a key is the prize's name, unless the row holds only amounts."""
        if isinstance(value, Prize):
            return key.partition("#")[0], value
        own = self.select(key)
        if len(own) > 1:
            return "WILD" if set(own) <= set(self._wilds(self.rules["wilds"])) else "ANY " + " ".join(own), line(key, value)
        return own[0] + " LINE" * bool(special_action(own[0])), line(key, value)

    def _group(self, name, prize, number):
        options = dict(prize.options)
        options.pop("fixed", None)
        usual = {"wilds": "", "times": None, "counts_as": self.rules["counts_as"]} if prize.anywhere else self.rules
        wilds, times, counts_as = (options.pop(key, usual[key]) for key in ("wilds", "times", "counts_as"))
        own, wilds = self.select(prize.symbols), self._wilds(wilds)
        fits = {wild: self.select(others) for key, others in (self.rules["fits"] or {}).items() for wild in self.select(key)}
        plain = {symbol for symbol in own if symbol not in wilds}
        # The engine takes a prize's last symbol for its own.
        members = [wild for wild in wilds if plain and wild not in own and plain <= set(fits.get(wild, plain))] + own
        if at := options.pop("at", None):
            options["windowMasks"] = ",".join(map(str, at if isinstance(at, (list, tuple)) else [at]))
        if special_action(name):
            options.pop("action", None)
        elif prize.anywhere and not options.get("scattered"):
            options = {"distribution": "Scatter", "set": name} | options
        elif self.rules["lines"] == WAYS or at:
            options.setdefault("set", f"{number:02} {name}")
        if prize.anywhere:
            options.setdefault("maxMultiplierPerReel", 1)
        full = bin(at).count("1") if isinstance(at, int) else 3 if prize.anywhere else self.width
        group = {name: {"symbols": members, "prizes": _amounts(prize.pays, min(full, self.width)), **options}}
        for key, table in (("multipliers", self._each(times)), ("matchings", self._each(counts_as))):
            if listed := {symbol: table[symbol] for symbol in members if symbol in table}:
                group[key] = {"symbols": list(listed), "times": list(listed.values())}
        return group

    def _drop_counts_that_never_come(self, prizes, odds):
        """Amounts were carried on to every higher count; the pay table shall show only those that the strips can give."""
        possible = {odds.entries[entry][::2] for each in odds.outcomes for entry in set(each.found.ravel().tolist()) if entry >= 0}
        for number, (name, prize) in enumerate(prizes):
            amounts = self["paytable"][number][name]["prizes"]
            written = len(prize.pays) if isinstance(prize.pays, tuple) else max(prize.pays) if isinstance(prize.pays, dict) else amounts.index(prize.pays) + 1
            del amounts[max([written] + [count for group, count in possible if group == number]):]


def _amounts(pays, full, most=40):
    """For the counts from 1. An amount holds for all higher counts until another one is named; a tuple says it all."""
    if isinstance(pays, tuple):
        return list(pays)
    named = pays if isinstance(pays, dict) else {full: pays}
    return list(itertools.accumulate((named.get(count) for count in range(1, most + 1)), lambda last, amount: last if amount is None else amount, initial=0))[1:]
