"""The sister app that the game tells of: a movie, and the picture after it, whose lower part leads to the store."""

from make import shapes as s
from make.design import movie, picture
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403

SISTER = "keld"
NIGHT = backdrop("#0f7a6e", "#04201f", GOLD, 0.5, 0.6, 60, 0.4, 5)


@look
def advert(c, line, foot=None):
    """Three symbols under the app's name; at the foot of the last picture stands where to get it."""
    NIGHT(c)
    vignette(0.5)(c)
    word("ZUMORA KELD", "gold", INK, 0.03, 0.05, 0.92, "Roboto Black")(c.part(c.w * 0.15, c.h * 0.05, c.w * 0.7, c.h * 0.2))
    word(line, WHITE, INK, 0.03, 0.05, 0.92)(c.part(c.w * 0.2, c.h * 0.265, c.w * 0.6, c.h * 0.09))
    side = c.h * 0.27
    for place, (shape, colour) in enumerate(((s.CLOVER, GREEN), (s.CROWN, RED), (s.DIAMOND, AZURE))):
        emblem(shape, colour)(c.part(c.w / 2 + (place - 1.5) * side * 1.15 + side * 0.075, c.h * 0.36, side, side))
    if foot:
        pill(GREEN)(c.part(c.w * 0.28, c.h * 0.74, c.w * 0.44, c.h * 0.17))
        word(foot, WHITE, INK, 0.03, 0.05, 0.92)(c.part(c.w * 0.32, c.h * 0.77, c.w * 0.36, c.h * 0.1))
        sign(s.CROSS, WHITE, outline=2)(c.part(c.h * 0.02, c.h * 0.02, c.h * 0.055, c.h * 0.055))


STILL = advert("A hundred more machines", "GET IT NOW")
picture(f"zk_s_{SISTER}.jpg", 1024, 768, STILL, (568, 320), plain="phone")
picture(f"zk_s_{SISTER}-ipad.jpg", 1024, 768, STILL, (568, 320), plain="tablet")
movie(f"zk_m_{SISTER}.mp4", 568, 320, (advert("A new game by your hosts"), advert("A hundred more machines"), advert("And the first coins are free")), 3)
