"""Cell bonuses and pickers, at the sizes that the designs in titles/common/bonus take for granted."""

from make.kinds import CELL, COLUMN, COLUMN_SHADOW, COVER, ON_REELS, SYMBOL, Kind, plate, shining_frame
from make.kinds import counter as lamp
from make.palette import *  # noqa: F403
from make.symbols import lettering

# A symbol with room for an amount.
PRIZE_PLATE = Kind(*SYMBOL, lambda f: shining_frame(YELLOW) + plate(170, 110).coloured(RED).draw(f).at(0.06, 0.1, 0.88, 0.8), ON_REELS)
# Its lamps fill the right half.
COUNTER_PLATE = plate(380, 52) + Kind(380, 52, lambda f: lettering("SPINS LEFT", INK).at(0.06, 0.2, 0.46, 0.6))


def cell_keys(prizes, spins=3, width=3, height=3):
    """For `t.keys(bonus=...)`. The prizes are "total bets:weight", the blank first."""
    return {"feature": {"window": {"width": width, "height": height}, "Spins": spins, "Prizes": prizes}}


def cell_bonus(t, blank, cover, counter, lit, unlit, font, spins=3, rows=3, base="breell", shadows="breelshadow{l,m}"):
    """The pictures of a `CellBonusDesign`, by its own names."""
    counts = f"{{1..{spins}}}"
    t.pictures({blank: CELL.sized(SYMBOL[0], SYMBOL[1] * 3 / rows), cover: COVER, base: COLUMN, shadows: COLUMN_SHADOW, counter: COUNTER_PLATE,
                lit.replace("%d", counts): lamp(True, 48), unlit.replace("%d", counts): lamp(False, 40)})
    t.fonts({font: 64}, colour=YELLOW)
