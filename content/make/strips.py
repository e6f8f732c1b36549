"""The order of the symbols on a reel: each as evenly spread as it can be, and the same in every run."""

import random
from typing import NamedTuple


class runs(NamedTuple):
    """In place of a count: so many stacks of `length` equal symbols. No stack lies across the strip's end."""

    count: float
    length: int = 3


def strip(counts, seed=0, blank=None, apart=()):
    """`counts`: {symbol: a number, `runs`, or a list of both}; with fractions the strip goes round until all are whole.
    `blank` stands between any two neighbours that are not one stack. `apart`: pairs of some symbols and the least number
    of stops from one of them to the next."""
    kinds = [(symbol, part if isinstance(part, runs) else runs(part, 1))
             for symbol, count in counts.items() for part in (count if isinstance(count, list) else [count])]
    laps = next((n for n in range(1, 21) if all(abs(kind.count * n - round(kind.count * n)) < 1e-6 for _, kind in kinds)), None)
    if not laps:
        raise ValueError("counts may be halves, quarters, fifths or tenths, but no finer")
    draw = random.Random(seed)
    places = []
    for symbol, kind in kinds:
        count, start = round(kind.count * laps), draw.random()
        places += [((start + k) / count, [symbol] * kind.length) for k in range(count)]
    if not places:
        raise ValueError("a reel has no symbols")
    stacks = [stack + [blank] * bool(blank) for _, stack in sorted(places)]
    stacks = _untangled(stacks, apart, draw)
    if _too_near(stacks, apart):
        raise ValueError(f"the strip is too short to keep {' and '.join(' '.join(group) for group, _ in apart)} apart")
    return [symbol for stack in stacks for symbol in stack]


def _untangled(stacks, apart, draw):
    """Swaps neighbours until no equal ones touch and all keep their distances, or nothing helps."""

    def faults():
        touching = sum(stacks[i - 1][-1] == stack[0] for i, stack in enumerate(stacks))
        return touching + 5 * _too_near(stacks, apart)

    least = faults()
    for _ in range(len(stacks) * (200 if apart else 25)):
        if not least:
            break
        a = draw.randrange(len(stacks))
        b = (a + draw.choice((1, 1, 2, 3))) % len(stacks)
        stacks[a], stacks[b] = stacks[b], stacks[a]
        now = faults()
        if now < least or (now == least and _too_near(stacks, apart)):
            least = now
        else:
            stacks[a], stacks[b] = stacks[b], stacks[a]
    return stacks


def _too_near(stacks, apart):
    """How many stops are missing between those that shall stand apart."""
    missing = 0
    for group, distance in apart:
        at, spans = 0, []
        for stack in stacks:
            if stack[0] in group:
                spans.append((at, at + stack.count(stack[0]) - 1))
            at += len(stack)
        if len(spans) > 1:
            missing += sum(max(0, distance - (start - spans[i - 1][1]) % at) for i, (start, _) in enumerate(spans))
    return missing
