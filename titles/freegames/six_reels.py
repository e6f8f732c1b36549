"""What the machines with six reels in three frames and free games have in common."""

from make.kit import WAYS

NARROW = (104, 124)  # two symbols share a frame
SIX_REELS = dict(lines=WAYS, window=(6, 5), bet=50)


def ladder(symbols, top=40, step=0.75):
    """Rough pays for three to six of each symbol, from the best one down."""
    return {name: {count: top * step**rank * times for count, times in {3: 1, 4: 2.5, 5: 6, 6: 15}.items()} for rank, name in enumerate(symbols)}
