"""What the titles with a pot share."""

from make.design import sheet
from make.kinds import sparks
from make.palette import *  # noqa: F403
from make.pots import coin_stack
from make.symbols import ribbon

sheet("zd_t_game_jackpot_label", {
    "zd_s_biggerj.png": (520, 110, ribbon("BIGGER JACKPOT", GREEN, "gold")),
    "zd_s_smallerj.png": (520, 110, ribbon("SMALLER JACKPOT", ROYAL, "silver")),
    **{f"zd_a_coins_{step + 1:02}.png": (50, 104, coin_stack(10) + sparks(WHITE, step / 6)) for step in range(7)},
}, phone=0.44, whole=True)
