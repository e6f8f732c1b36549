import math

from make.kit import *

FOLDS = 9


def curtain(frame):
    """The left half: it closes, stays a moment and opens again."""
    fold = min(1, 1.3 * math.sin(math.pi * (frame.step + 0.5) / frame.steps)) / FOLDS
    cloth = shade(((0, darker(RED, 0.6), 1), (0.9, darker(RED, 0.4), 1), (0.92, GOLD, 1), (1, darker(GOLD, 0.3), 1)))
    ridge = shade(((0, RED, 0.25), (0.88, lighter(RED, 0.15), 0.6), (1, WHITE, 0.3)))
    ridges = (ridge.at((each + inset) * fold, 0, (1 - 2 * inset) * fold, 1) for each in range(FOLDS) for inset in (0.15, 0.33))
    return sum(ridges, cloth.at(0, 0, FOLDS * fold, 1))


t = Title("rj", "show", cast="rose mask king queen")
t.symbols({"bonus": ("bonus mask", 2), "wild": ("wild rose", 1), "romeo": ("king", 3), "juliet": ("queen", 4), "bar3": 4, "bar2": 5, "bar1": 7})
t.machine({"WILD": line("wild", 3000, fixed=True), "romeo": 100, "juliet": 60, "romeo juliet": 12, "bar3": 30, "bar2": 18, "bar1": 9, "bar3 bar2": 4,
           "BONUS": bonus("bonus", 10)}, back=0.645, stretch=1.4, lines=3, bet=5, apart={"bonus": 3})
t.free_games({"wild": 3}, {"SCATTER": free_spins("bonus", 10)})
t.bonus_look("reelborderbonus reelborderbonust reelborderbonusb")
t.celebration("fp", sound="total_bonus_win", title="fptitle", won=None, coins=None, base=None, cheer="MEGA REWARD!")
t.pictures({"fpbase": STAGE.sized(620, 340), "fpchar": character("queen", 260), "a_transition_{01..30}": Kind(146, 180, curtain, ON_REELS),
            "orjbonus": tip_title("FREE GAMES"), "orjmegareward": tip_title("MEGA REWARD"), "orj3": words("3", 50, 70)})
t.sounds("transition")
t.texts(HOTTIP_RJ_BONUS_LINE1=say.award("3 |", say.free_games(10)), HOTTIP_RJ_REWARD_LINE1=say.times_the_bet(200).line(1),
        HOTTIP_RJ_REWARD_LINE2=say.times_the_bet(200).line(2), DIALOG_DUZOZEDUDAZARA_SUB=say.you_won)
