"""What the game wears in each season: its launch picture, and what flies from under the player's finger."""

import numpy as np

from make import shapes as s
from make.design import picture
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403
from tables.effects import launch
from tables.tuning import SEASONS

ARM = s.both(s.box(46, 4, 8, 46, 4), s.polygon((50, 26), (34, 10), (40, 6), (50, 16), (60, 6), (66, 10)))
SNOWFLAKE = s.both(*[s.moved(ARM, turn=turn) for turn in range(0, 360, 60)])
BLOSSOM = s.both(*[s.moved(s.moved(s.HEART, y=-24, scale=0.46), turn=turn) for turn in range(0, 360, 72)])
SUN = s.both(s.oval(50, 50, 24), *[s.moved(s.polygon((44, 20), (50, 2), (56, 20)), turn=turn) for turn in range(0, 360, 30)])


@look
def falling(c, shape, colours, seed):
    """Many of a shape in the air, those far away small and pale."""
    draw = np.random.default_rng(seed)
    for far in sorted(draw.random(46), reverse=True):
        size = c.h * (0.085 - 0.06 * far)
        x, y, turn = draw.random() * c.w, draw.random() * c.h, draw.random() * 360
        c.part(x - size / 2, y - size / 2, size, size, turn, units=(100, 100)).fill(shape, colours[int(draw.random() * len(colours))], 0.85 - 0.6 * far)


AIR = {
    "winter": (backdrop("#5d9ad8", "#0c2148", WHITE, 0.5, 0.3, 40, 0.44, 7), SNOWFLAKE, (WHITE, "#d4ecff")),
    "spring": (backdrop("#3f9d74", "#0a2a2c", "#ffe9a8", 0.5, 0.4, 40, 0.44, 7), BLOSSOM, ("#ffc2dc", "#ff9cc4", WHITE)),
    "summer": (backdrop("#1c9bd0", "#062f55", "#ffe27a", 0.6, 0.8, 40, 0.44, 7), SUN, ("#ffe27a", "#ffc93c")),
    "autumn": (backdrop("#a4521d", "#2b0d12", "#ffc266", 0.5, 0.4, 40, 0.44, 7), s.LEAF, ("#ffb03a", "#e8632a", "#c63a24")),
}
for number, season in enumerate(SEASONS):
    air, shape, colours = AIR[season]
    picture(f"zd_s_{season}.png", 1024, 768, launch(air + falling(shape, colours, number)), (693, 320))
    picture(f"zd_p_{season}.png", 32, 32, halo(colours[0], 0.5, power=2) + sign(shape, colours[0], outline=0, shadow=0, depth=0), 1, plain="phone")
