"""What a definition pays and how often, worked out by the slot engine's own rules, and the pays that give a wanted return.

Prizes meet in contests, of which only the best one pays: the prizes of a set on one line, or on an all-ways machine those
of one "set". The return is the sum over all contests, and each one is small: stops that look alike to it count once.

What a whole spin wins is the sum of its contests, for all stops together. `Spread` tells how that feels to a player.
"""

import functools
import itertools
import math
from collections import Counter
from typing import NamedTuple

import numpy as np

MOST_OUTCOMES = 150_000  # of a contest
MOST_SPINS = 200_000  # where there are more of them, only some are drawn by lot
DRAWN_SPINS = 80_000
UNLIMITED = 1 << 30
RANKS = {"AddFreeSpins": 1, "GoToBonus": 2}  # a feature beats any credits
MIRRORED = {"First": "Last", "Last": "First", "FstScatter": "LstScatter", "LstScatter": "FstScatter"}
USUAL_BACK = 0.92  # of a machine without features
STRETCHES = [1, 1.1, 0.9, 1.2, 0.8, 1.3, 0.7, 1.4, 1.5, 1.6, 1.7, 1.8]  # the mildest first
HANDSOME = [*range(1, 11), 12, 14, 15, 16, 18] + [step * 10**power for power in range(6) for step in (
    20, 25, 30, 35, 40, 45, 50, 60, 70, 75, 80, 90, 100, 120, 125, 150, 175)]


def special_action(name):
    """Prizes with these names look for their symbols anywhere, whatever else they say."""
    if name.startswith("SCATTER-CREDITS"):
        return "PayCreditsTimesTotalBet"
    return {"SCATTER": "AddFreeSpins", "BONUS": "GoToBonus"}.get(name)


class Entry(NamedTuple):
    """One count of one prize: a row of the pay table."""

    group: int
    name: str
    count: int
    action: str


class Pattern(NamedTuple):
    kind: str
    members: tuple  # (symbol, for how many it counts, its multiplier)
    most_counted: int
    most_times: int
    entries: tuple  # for each count from 0 the place of its entry, or -1


class Outcomes(NamedTuple):
    """The outcomes in which a contest has a winner."""

    found: np.ndarray  # for each prize the entry that it matches, or -1
    times: np.ndarray  # and its multiplier
    chances: np.ndarray
    variant: int
    lines: list  # for each line that pays like this one, the rows where it enters the reels
    kinds: dict  # {reel: for each stop the kind of column that the contest sees}
    places: np.ndarray  # in a table of all outcomes, with an axis for each of these reels


class Spread(NamedTuple):
    """What a player feels of a machine, by the chances of its spins."""

    any: float
    from_21: float  # 21 bets or more
    from_50: float
    best: float  # the share of the return that lies in the best one of 5000 spins

    def misses(self, back):
        """How far outside of what is good to play it is; 0 inside. The less the prizes give back, the more is left to the title's
        features: how many spins win, and how often they win much."""
        part = max(0, 1 - 4 * (USUAL_BACK - back))
        limits = [(self.from_21, part / 300, 1), (self.from_50, part / 2000, 1), (self.best, 0, 0.1)] + [(self.any, 0.2, 0.45)] * (back >= 0.9)
        return sum(max(0, math.log(least / max(value, 1e-5)) if least else 0, math.log(max(value, 1e-5) / most)) for value, least, most in limits)

    def __str__(self):
        once = [f"once in {1 / chance:,.0f}" if chance else "never" for chance in (self.from_21, self.from_50)]
        return f"{self.any:.0%} of the spins win, 21 bets {once[0]}, 50 bets {once[1]}, and the best of 5000 holds {self.best:.0%} of the return"


class Odds:
    """`masks`: the pay lines, which a definition may leave to its title."""

    def __init__(self, definition, masks):
        window = definition["window"]
        self.width, self.height = window["width"], window["height"]
        self.visible = window.get("mask", (1 << self.width * self.height) - 1)
        self.ways = "multiway" in definition
        self.bet = definition["multiway"]["bet"] if self.ways else len(masks) * definition.get("bet", 1)
        self.entries, self.amounts = [], []
        self.contests = self._contests(definition["paytable"], [self.visible] if self.ways else masks)
        self.reels = list(_reels(definition["reels"], self.width, self.height))
        self.leaders = list(range(self.width))
        for group in definition["reels"].get("PairedReels", ()):
            for reel in group:
                self.leaders[reel - 1] = group[0] - 1
        self.units = np.array([{"PayCreditsTimesBet": 1 / self.bet, "PayCreditsTimesTotalBet": 1}.get(entry.action, 0) for entry in self.entries])
        self.ranks = np.array([RANKS.get(entry.action, 0) for entry in self.entries])
        self.columns = {}
        self.outcomes = [self._outcomes(contest, variant, lines)
                         for variant in range(len(self.reels)) for contest, lines in self._distinct().items()]

    def _contests(self, paytable, masks):
        sets = {}
        for number, group in enumerate(paytable):
            name, prize = next((key, value) for key, value in group.items() if key not in ("multipliers", "matchings"))
            special = special_action(name)
            action = special or prize.get("action", "PayCreditsTimesBet")
            entries = [-1]
            for count, amount in enumerate(prize["prizes"], 1):
                entries.append(len(self.entries) if amount > 0 else -1)
                if amount > 0:
                    self.entries.append(Entry(number, name, count, action))
                    self.amounts.append(amount)
            scattered = not special and not self.ways and prize.get("scattered")
            usual = "Scatter" if special or scattered else "FstScatter" if self.ways else "First"
            kinds = [(prize.get("distribution") or usual, entries)]
            if prize.get("bothways") and not scattered:
                twin = MIRRORED.get(kinds[0][0], kinds[0][0]) if special or not prize.get("distribution") else kinds[0][0]
                kinds.append((twin, entries[:-1]))
            apart = special or not (self.ways or scattered) and (action in RANKS or prize.get("set"))
            own = sets.setdefault(prize.get("set") or name if apart else None, {"masks": masks, "patterns": []})
            if apart:
                own["masks"] = [int(mask) for mask in prize["windowMasks"].split(",")] if prize.get("windowMasks") else [self.visible]
            counts, times = (dict(zip(group[key]["symbols"], group[key]["times"])) if key in group else {} for key in ("matchings", "multipliers"))
            members = tuple((symbol, counts.get(symbol, 1), times.get(symbol, 1)) for symbol in prize["symbols"])
            for kind, paying in kinds:
                once = kind in ("FstScatter", "LstScatter", "FirstColumn")
                pattern = Pattern(kind, members, prize.get("maxMatchingsPerReel") or (1 if once else UNLIMITED),
                                  prize.get("maxMultiplierPerReel") or UNLIMITED, tuple(paying))
                own["patterns"].append((pattern, (number, len(paying)) if special else prize.get("set", "")))
        contests = {}
        for key, own in sets.items():
            for line, mask in enumerate(own["masks"]):
                rows = tuple(tuple(row for row in range(self.height) if (mask & self.visible) >> (reel + row * self.width) & 1)
                             for reel in range(self.width))
                for pattern, rivals in own["patterns"]:
                    contests.setdefault(rivals if self.ways else (key, line), []).append((pattern, rows))
        return [tuple(contest) for contest in contests.values()]

    def _distinct(self):
        """Where every stop is as likely as any other, a line pays the same in whichever rows it runs."""
        apart = self.ways or self.leaders != list(range(self.width)) or any(len(set(weights)) > 1 for weights in self.reels[0][2])
        distinct = {}
        for contest in self.contests:
            first = [0 if apart or not column else column[0] for column in contest[0][1]]
            alike = tuple((pattern, tuple(tuple(row - start for row in column) for start, column in zip(first, rows))) for pattern, rows in contest)
            distinct.setdefault(alike, []).append(first)
        return distinct

    def _column(self, variant, pattern, reel, rows):
        """For each stop of a reel: what it adds to the count, its multiplier, and whether the run goes on."""
        key = variant, pattern[:4], reel, rows
        if key not in self.columns:
            strip = self.reels[variant][1][reel]
            stops = len(self.reels[variant][1][self.leaders[reel]])
            members = {symbol: rest for symbol, *rest in pattern.members}
            self.columns[key] = np.array([_read(pattern, [members.get(strip[(stop + row) % len(strip)]) for row in rows])
                                          for stop in range(stops)], np.int64)
        return self.columns[key]

    def _matches(self, contest, variant, stops):
        """For each prize of a contest and each outcome: the entry that it matches, or -1, and its multiplier."""
        found, multipliers = [], []
        for pattern, rows in contest:
            count, times, running = 0, 1, True
            for reel in range(self.width)[:: -1 if pattern.kind in ("Last", "LstScatter") else 1]:
                adds, factor, goes_on = self._column(variant, pattern, reel, rows[reel])[stops[self.leaders[reel]]].T
                count, times = count + adds * running, times * np.where(running, factor, 1)
                running = running & (goes_on > 0)
            entry = np.array(pattern.entries + (-1,))[np.minimum(count, len(pattern.entries))]
            found.append(entry)
            multipliers.append(times * (entry >= 0))
        return np.array(found), np.array(multipliers)

    def _outcomes(self, contest, variant, lines):
        kinds, firsts, chances = {}, {}, {}
        for leader in sorted(set(self.leaders)):
            seen = np.hstack([self._column(variant, pattern, reel, rows[reel])
                              for pattern, rows in contest for reel in range(self.width) if self.leaders[reel] == leader])
            _, firsts[leader], kinds[leader] = np.unique(seen, axis=0, return_index=True, return_inverse=True)
            chances[leader] = np.bincount(kinds[leader], self.reels[variant][2][leader]) / sum(self.reels[variant][2][leader])
        sizes = [len(stops) for stops in firsts.values()]
        if math.prod(sizes) > MOST_OUTCOMES:
            raise ValueError("a prize can come in too many ways to be worked out")
        picks = np.indices(sizes).reshape(len(sizes), -1)
        chance = np.prod([each[pick] for each, pick in zip(chances.values(), picks)], 0) * self.reels[variant][0] * len(lines)
        found, times = self._matches(contest, variant, {leader: stops[pick] for (leader, stops), pick in zip(firsts.items(), picks)})
        winning = (found >= 0).any(0)
        return Outcomes(found[:, winning], times[:, winning], chance[winning], variant, lines, kinds, np.flatnonzero(winning))

    def _best(self, amounts):
        """For each contest and outcome: which prize is paid, and what it is worth in bets."""
        worth = np.append(np.array(amounts or self.amounts) * self.units, 0)
        ranks = np.append(self.ranks, -1)
        for each in self.outcomes:
            best = (ranks[each.found] * 1e10 + worth[each.found] * each.times).argmax(0), np.arange(len(each.chances))
            yield each, best, worth[each.found[best]] * each.times[best]

    def won(self, amounts=None):
        """For each entry: how often it is paid in a spin, and the same with its multipliers."""
        often, weighted = np.zeros(len(self.entries)), np.zeros(len(self.entries))
        for each, best, _ in self._best(amounts):
            often += np.bincount(each.found[best], each.chances, len(often))
            weighted += np.bincount(each.found[best], each.chances * each.times[best], len(often))
        return often, weighted

    def back(self, amounts=None):
        """The share of the bets that the prizes in credits give back."""
        return float(self.won(amounts)[1] @ (np.array(amounts or self.amounts) * self.units))

    @functools.cached_property
    def _spins(self):
        """For each variant: what each line of each contest sees on each reel, and the chances of all spins. Stops that look alike
        to every line count once. Either all of them meet, an axis for each reel, or only those of many spins drawn by lot."""
        draw, spins = np.random.RandomState(1), []
        for variant, (share, _, weights) in enumerate(self.reels):
            views, chances = [], []
            for leader in sorted(set(self.leaders)):
                seen = np.array([np.roll(each.kinds[leader], -line[leader]) for each in self.outcomes if each.variant == variant for line in each.lines])
                seen, alike = np.unique(seen, axis=1, return_inverse=True)
                views.append(seen)
                chances.append(np.bincount(alike, weights[leader]) / sum(weights[leader]))
            if math.prod(map(len, chances)) * len(self.reels) <= MOST_SPINS:
                spins.append((True, views, math.prod(np.ix_(*chances)) * share))
            else:
                number = DRAWN_SPINS // len(self.reels)
                views = [seen[:, draw.choice(len(chance), number, p=chance)] for seen, chance in zip(views, chances)]
                spins.append((False, views, np.full(number, share / number)))
        return spins

    def spread(self, amounts=None):
        """How the wins of whole spins fall."""
        wins = [np.zeros(chances.shape, np.float32) for _, _, chances in self._spins]
        rows = [iter(zip(*views)) for _, views, _ in self._spins]
        for each, _, worth in self._best(amounts):
            table = np.zeros([kinds.max() + 1 for kinds in each.kinds.values()], np.float32)
            table.flat[each.places] = worth
            for _, seen in zip(each.lines, rows[each.variant]):
                if self._spins[each.variant][0]:
                    wins[each.variant] += functools.reduce(lambda rest, axis: rest.take(seen[axis], axis), range(len(seen)), table)
                else:
                    wins[each.variant] += table[seen]
        won, chances = np.concatenate([each.ravel() for each in wins]), np.concatenate([chances.ravel() for _, _, chances in self._spins])
        high = np.flatnonzero(won >= 5)
        high = high[np.argsort(-won[high])]
        rarer = np.cumsum(chances[high]) - chances[high]
        best = np.clip(1 / 5000 - rarer, 0, chances[high]) @ won[high] / max(chances @ won, 1e-9)
        return Spread(*(float(chances[won >= least].sum()) for least in (1e-6, 21, 50)), float(best))

    def tuned(self, back, fixed, stretch=None):
        """Handsome amounts in about the given proportions that give back this share. Equal ones stay equal and none passes
        another; those of the `fixed` groups and of features stay as they are. `stretch`: the power to which the proportions
        are raised; above 1 large wins grow and small ones shrink. Without it, the mildest with which the wins are good to play."""
        found, problem = [], None
        for power in [stretch] if stretch else STRETCHES:
            try:
                amounts = self._proportional(back, fixed, power)
            except ValueError as error:
                problem = problem or error
                continue
            found.append((0 if stretch else self.spread(amounts).misses(back), len(found), amounts))
            if not found[-1][0]:
                break
        if not found:
            raise problem
        return min(found)[2]

    def _proportional(self, back, fixed, power):
        keys = [(entry.action, amount) if unit and entry.group not in fixed else None
                for entry, amount, unit in zip(self.entries, self.amounts, self.units)]
        free = sorted({key for key in keys if key})
        rough = [(action, amount**power) for action, amount in free]
        amounts = list(self.amounts)
        best = abs(self.back() - back) + 1, amounts
        # Which prize of a line is the best depends on the amounts: a few rounds settle it.
        for _ in range(3):
            worth = self.won(amounts)[1] * self.units
            rest = back - sum(each * amount for each, amount, key in zip(worth, amounts, keys) if not key)
            slopes = [sum(each for each, other in zip(worth, keys) if other == key) for key in free]
            if rest <= 0 or not any(slopes):
                raise ValueError(f"the fixed prizes alone give back {back - rest:.1%}, and {back:.1%} is wanted")
            chosen = dict(zip(free, _handsome(rough, slopes, rest, 0.002 * max(1, back))))
            amounts = [chosen.get(key, amount) for key, amount in zip(keys, amounts)]
            best = min(best, (abs(self.back(amounts) - back), amounts))
            if best[0] < 0.002:
                break
        if best[0] > 0.012 * max(1, back):
            shares = self.won(best[1])[1] * self.units * best[1]
            most = int(shares.argmax())
            raise ValueError(f"whole pays give back {self.back(best[1]):.1%}, not {back:.1%}; {self.entries[most].name} alone gives {shares[most]:.1%} "
                             f"with a pay of {best[1][most]}. Make it rarer (more symbols, blanks, fewer wilds), leave it out, or raise `bet`")
        return best[1]


def _handsome(free, slopes, wanted, near_enough):
    """A step of `HANDSOME` for each rough amount, so that their sum by `slopes` comes to what is wanted."""
    low, high = 1e-6, 1e6
    for _ in range(60):
        scale = math.sqrt(low * high)
        ideals = [max(1, rough * scale) for _, rough in free]
        low, high = (scale, high) if np.dot(ideals, slopes) < wanted else (low, scale)
    ladder, ideals, slopes = np.array(HANDSOME), np.array(ideals), np.array(slopes)
    neighbours = np.array([a[0] == b[0] for a, b in zip(free, free[1:])], bool)
    ones = np.eye(len(free), dtype=int)
    moves = np.vstack([ones, -ones, 0 * ones[:1]])
    moves = (moves[:, None] + moves[None]).reshape(-1, len(free))

    def cost(steps):
        pays = ladder[np.clip(steps, 0, len(ladder) - 1)]
        rise = np.diff(steps, axis=1)[:, neighbours]
        return (((pays @ slopes - wanted) / near_enough) ** 2 + 25 * (np.log(pays / ideals) ** 2).sum(1) + 4 * (rise == 0).sum(1)
                + 1e12 * ((rise < 0).any(1) | (steps < 0).any(1) | (steps >= len(ladder)).any(1)))

    steps = np.abs(np.log(ladder[None] / ideals[:, None])).argmin(1)
    while True:
        costs = cost(steps + moves)
        if costs.min() >= cost(steps[None])[0] - 1e-9:
            return [HANDSOME[step] for step in steps]
        steps = steps + moves[costs.argmin()]


def _read(pattern, cells):
    """A column's cells from the top, each None or a member's (count, multiplier)."""
    if pattern.kind in ("First", "Last"):
        run = list(itertools.takewhile(bool, cells if pattern.kind == "First" else cells[::-1]))
        return sum(count for count, _ in run), math.prod(times for _, times in run), len(run) == len(cells)
    members = [cell for cell in cells if cell]
    if pattern.kind == "FirstColumn":
        members = cells[:1] if len(members) == len(cells) else []
    count = sum(count for count, _ in members)
    if not count:
        return 0, 1, pattern.kind in ("Scatter", "ScatterInLine")
    return min(count, pattern.most_counted), min(sum(times for _, times in members), pattern.most_times), True


def _reels(reels, width, height):
    """Each way in which the mutable symbols can fall: its chance, the strips, and the weights of their stops."""
    places = [[place.partition("#") for place in reels[str(reel + 1)].split(",")] for reel in range(width)]
    # A weight belongs to the stop that brings its symbol into the middle row.
    weights = [[int(reel[(stop + height // 2) % len(reel)][2] or 1) for stop in range(len(reel))] for reel in places]
    rules = []
    for rule in reels.get("MutableSymbols", ()):
        options = [option.split(":") for option in rule["Weights"].split(",")]
        total = sum(float(weight) for _, weight in options)
        rules.append([(float(weight) / total, dict(zip(rule["Symbol"].strip("()").split("|"), targets.strip("()").split("|"))))
                      for targets, weight in options])
    if math.prod(len(rule) for rule in rules) > 600:
        raise ValueError("the mutable symbols can fall in more than 600 ways")
    for fallen in itertools.product(*rules):
        strips = [[symbol for symbol, _, _ in reel] for reel in places]
        for _, targets in fallen:
            strips = [[targets.get(symbol, symbol) for symbol in reel] for reel in strips]
        yield math.prod(share for share, _ in fallen), strips, weights
