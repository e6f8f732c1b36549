from make.kit import *
from make.looks import heap

COINS = (3, 5, 8, 12, 20, 40)  # line bets on each scatter of a stack


def on_two_reels(place):
    return tuple(0 if reel == place % 3 else runs(0.1) for reel in range(3))


t = Title("ii", "island")
t.symbols({"wild": 4, "7": 12, "bar": 24, "pic1": 28, "pic2": 36, "pic3": 45,
           **{f"S{coins}=scatter": (tile("square", ORANGE, "gold") + heap(0.5, seed=3).at(0.12, 0.5, 0.76, 0.42), on_two_reels(place))
              for place, coins in enumerate(COINS)}})
t.machine({"wild": 300, "7": 160, "bar": 20, "pic1": 15, "pic2": 8, "pic3": 4,
           **{f"COINS {coins}": scatter(f"S{coins}", tuple(coins * count for count in range(1, 10)), fixed=True) for coins in COINS}},
          back=0.755, apart={"S*": 5})
t.keys(freegames=3)
t.digits("numbers", 72, 104, "0123456789.,kM")
t.sounds({"respin": "swish", "instantwin_nudge": "nudge"})
t.texts(PAYTABLE_DIVODIREVUZAZIVU_SCATTER=say.pays_shown / say.stays_and(say.awards(say.respins("%d"))))
