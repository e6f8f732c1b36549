import math

from make.kit import *

# The high faces lie on the middle reel only, so that they never multiply each other.
DICE = {1: (0.4, 0.1, 0.4), 2: (0.3, 0.1, 0.3), 3: (0.1, 0.1, 0.1), 4: (0, 0.2, 0), 5: (0, 0.1, 0), 6: (0, 0.2, 0)}


def rolling(face):
    """It tumbles, ever more slowly, through the other faces to its own. Half size: the game doubles it."""

    def draw(f):
        left = (1 - f.time()) ** 2
        shown = (face - 1 + round(14 * left)) % 6 + 1
        return f.look(f"dice{shown}").inset(0.12 * min(1, 8 * left), turn=900 * left, up=0.1 * min(1, 8 * left) * abs(math.sin(4 * math.pi * left)))

    return symbol(size=(95, 77.5))._replace(draw=draw)


t = Title("sr", "casino", colour="#0c6058")
t.symbols({f"D{face}=dice5": count for face, count in DICE.items()}
          | {"7": 3, "bar3": 3, "bar2": 4, "bar": 5, "XX=": 5})
t.machine({"D?": 50, "7": 20, "bar3": 8, "bar2": 4, "bar": 2, "bar*": 1}, lines=[MIDDLE_ROW], back=0.91, bet=2, wilds="D?", times={f"D{face}": face for face in DICE})
t.pictures({"dice{1,2,3,4,6}": symbol()} | {f"a_dice{face}_{{01..30}}": rolling(face) for face in DICE})
t.digits("multipliers", 88, 104, "123456x")
t.sounds({"dice_spin_multiplier": "swish"})
