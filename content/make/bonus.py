"""Cell bonuses and pickers, at the sizes that the designs in titles/common take for granted."""

from make.kinds import CELL, COLUMN, COLUMN_SHADOW, COVER, ON_REELS, POT_PLATE, SYMBOL, Kind, plate, pot_name, shining_frame, twinkling
from make.kinds import counter as lamp
from make.palette import *  # noqa: F403
from make.pots import coin_stack
from make.symbols import lettering


def prize_plate(colour=RED, light=YELLOW):
    """A symbol with room for an amount."""
    return Kind(*SYMBOL, lambda f: shining_frame(light) + plate(170, 110).coloured(colour).draw(f._replace(name="")).at(0.06, 0.1, 0.88, 0.8), ON_REELS)


PRIZE_PLATE = prize_plate()
# Its lamps fill the right half.
COUNTER_PLATE = plate(380, 52) + Kind(380, 52, lambda f: lettering("SPINS LEFT", INK).at(0.06, 0.2, 0.46, 0.6))


def cell_keys(prizes, spins=3, width=3, height=3):
    """For `t.keys(bonus=...)`. The prizes are "total bets:weight", the blank first."""
    return {"feature": {"window": {"width": width, "height": height}, "Spins": spins, "Prizes": prizes}}


def cell_bonus(t, blank, cover, counter, lit, unlit, font, spins=3, rows=3, base="breell", shadows="breelshadow{l,m}", small=1):
    """The pictures of a `CellBonusDesign`, by its own names. `small`: the counter's share of its usual size."""
    counts = f"{{1..{spins}}}"
    t.pictures({blank: CELL.sized(SYMBOL[0], SYMBOL[1] * 3 / rows), cover: COVER, base: COLUMN, shadows: COLUMN_SHADOW, counter: COUNTER_PLATE.sized(380 * small, 52 * small),
                lit.replace("%d", counts): lamp(True, 48 * small), unlit.replace("%d", counts): lamp(False, 40 * small)})
    if font:
        t.fonts({font: 64}, colour=YELLOW)


def bonus_pot(t, plate, title, font):
    """For a `PotBox` whose title stands 32 points above the plate's foot."""
    t.pictures({plate: POT_PLATE.sized(250, 44, (110, 21)), title: pot_name(130, 32, foot=0.85)})
    t.fonts({font: 36})


def coin_stacks(t):
    """For a `PotBox` with `ownStacks`."""
    t.pictures({"a_coins_{01..07}": twinkling(Kind(40, 74, lambda f: coin_stack(8)))})
