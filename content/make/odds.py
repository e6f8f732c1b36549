"""What a definition pays and how often, worked out by the slot engine's own rules, and the pays that give a wanted return.

Prizes meet in contests, of which only the best one pays: the prizes of a set on one line, or on an all-ways machine those
of one "set". The return is the sum over all contests, and each one is small: stops that look alike to it count once.
"""

import itertools
import math
from collections import Counter
from typing import NamedTuple

import numpy as np

MOST_OUTCOMES = 150_000  # a larger contest is drawn by lot so many times
UNLIMITED = 1 << 30
RANKS = {"AddFreeSpins": 1, "GoToBonus": 2}  # a feature beats any credits
MIRRORED = {"First": "Last", "Last": "First", "FstScatter": "LstScatter", "LstScatter": "FstScatter"}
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


class Odds:
    """`masks`: the pay lines, which a definition may leave to its title."""

    def __init__(self, definition, masks):
        window = definition["window"]
        self.width, self.height = window["width"], window["height"]
        self.visible = window.get("mask", (1 << self.width * self.height) - 1)
        self.ways = "multiway" in definition
        self.bet = definition["multiway"]["bet"] if self.ways else len(masks) * definition.get("bet", 1)
        self.entries, self.amounts, self.exact = [], [], True
        self.contests = self._contests(definition["paytable"], [self.visible] if self.ways else masks)
        self.reels = list(_reels(definition["reels"], self.width, self.height))
        self.leaders = list(range(self.width))
        for group in definition["reels"].get("PairedReels", ()):
            for reel in group:
                self.leaders[reel - 1] = group[0] - 1
        self.units = np.array([{"PayCreditsTimesBet": 1 / self.bet, "PayCreditsTimesTotalBet": 1}.get(entry.action, 0) for entry in self.entries])
        self.ranks = np.array([RANKS.get(entry.action, 0) for entry in self.entries])
        self.columns = {}
        self.outcomes = [self._outcomes(contest, variant, share * copies)
                         for variant, (share, _, _) in enumerate(self.reels) for contest, copies in self._distinct().items()]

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
        if self.ways or self.leaders != list(range(self.width)) or any(len(set(weights)) > 1 for weights in self.reels[0][2]):
            return Counter(self.contests)
        return Counter(tuple((pattern, tuple(tuple(row - column[0] for row in column) for column in rows)) for pattern, rows in contest)
                       for contest in self.contests)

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

    def _outcomes(self, contest, variant, share):
        """The outcomes in which a contest has a winner: their entries, multipliers and chances."""
        kinds = {}
        for leader in sorted(set(self.leaders)):
            seen = np.hstack([self._column(variant, pattern, reel, rows[reel])
                              for pattern, rows in contest for reel in range(self.width) if self.leaders[reel] == leader])
            weights = self.reels[variant][2][leader]
            alike = {}
            for stop, row in enumerate(seen):
                alike.setdefault(row.tobytes(), [stop, 0])[1] += weights[stop] / sum(weights)
            kinds[leader] = [np.array(each) for each in zip(*alike.values())]
        sizes = [len(stops) for stops, _ in kinds.values()]
        if math.prod(sizes) <= MOST_OUTCOMES:
            picks = np.indices(sizes).reshape(len(sizes), -1)
            chances = np.prod([chance[pick] for (_, chance), pick in zip(kinds.values(), picks)], 0)
        else:
            self.exact = False
            draw = np.random.RandomState(1)
            picks = [draw.choice(len(chance), MOST_OUTCOMES, p=chance) for _, chance in kinds.values()]
            chances = np.full(MOST_OUTCOMES, 1 / MOST_OUTCOMES)
        found, times = self._matches(contest, variant, {leader: kinds[leader][0][pick] for leader, pick in zip(kinds, picks)})
        winning = (found >= 0).any(0)
        return found[:, winning], times[:, winning], chances[winning] * share

    def won(self, amounts=None):
        """For each entry: how often it is paid in a spin, and the same with its multipliers."""
        worth = np.append(np.array(amounts or self.amounts) * self.units, 0)
        ranks = np.append(self.ranks, -1)
        often, weighted = np.zeros(len(self.entries)), np.zeros(len(self.entries))
        for found, times, chances in self.outcomes:
            best = (ranks[found] * 1e10 + worth[found] * times).argmax(0), np.arange(len(chances))
            often += np.bincount(found[best], chances, len(often))
            weighted += np.bincount(found[best], chances * times[best], len(often))
        return often, weighted

    def back(self, amounts=None):
        """The share of the bets that the prizes in credits give back."""
        return float(self.won(amounts)[1] @ (np.array(amounts or self.amounts) * self.units))

    def hit_rate(self, spins=40_000):
        """The share of the spins that win anything, drawn by lot."""
        draw, rate = np.random.RandomState(1), 0
        for variant, (share, _, weights) in enumerate(self.reels):
            stops = [draw.choice(len(each), spins // len(self.reels), p=np.array(each) / sum(each)) for each in weights]
            rate += share * np.any([(self._matches(contest, variant, stops)[0] >= 0).any(0) for contest in self.contests], 0).mean()
        return rate

    def tuned(self, back, fixed):
        """Handsome amounts in about the given proportions that give back this share. Equal ones stay equal and none passes
        another; those of the `fixed` groups and of features stay as they are."""
        keys = [(entry.action, amount) if unit and entry.group not in fixed else None
                for entry, amount, unit in zip(self.entries, self.amounts, self.units)]
        free = sorted({key for key in keys if key})
        amounts = list(self.amounts)
        best = abs(self.back() - back) + 1, amounts
        # Which prize of a line is the best depends on the amounts: a few rounds settle it.
        for _ in range(3):
            worth = self.won(amounts)[1] * self.units
            rest = back - sum(each * amount for each, amount, key in zip(worth, amounts, keys) if not key)
            slopes = [sum(each for each, other in zip(worth, keys) if other == key) for key in free]
            if rest <= 0 or not any(slopes):
                raise ValueError(f"the fixed prizes alone give back {back - rest:.1%}, and {back:.1%} is wanted")
            chosen = dict(zip(free, _handsome(free, slopes, rest, 0.002 * max(1, back))))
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
