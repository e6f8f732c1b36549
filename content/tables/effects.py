"""Loose pictures: points of light for particles, the launch picture, and what stands in for a face."""

from make import shapes as s
from make.design import particles, picture
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403


@look
def logo(c):
    """The name of the game under a crown."""
    high = c.h * 0.36
    word("ZUMORA", "gold", INK, 0.03, 0.05, 0.92, "Roboto Black", 0, 0.03, 0.08)(c.part(0, c.h * 0.24, c.w, high))
    word("DOVEL", ((0, "#ffffff"), (0.5, "#7fd0ff"), (0.52, "#1e8bff"), (1, "#bfe6ff")), "gold", 0.05, 0.05, 0.8, "Roboto Black", 0, 0.12, 0.08)(
        c.part(c.w * 0.18, c.h * 0.58, c.w * 0.64, c.h * 0.36))
    jewelled_crown(4)(c.part(c.w * 0.5 - c.h * 0.16, 0, c.h * 0.32, c.h * 0.3, units=(100, 94)))


@look
def launch(c, air=backdrop("#23379e", "#050720", GOLD, 0.42, 0.5, 90, 0.44, 7)):
    """What the player sees while everything is made ready."""
    air(c)
    vignette(0.65)(c)
    side = c.h * 0.27
    for x, turn, colour in ((-1.36, -9, AZURE), (1.36, 9, GREEN), (0, 0, RED)):
        size = side * (1.22 if not x else 1)
        emblem(s.SEVEN, colour)(c.part(c.w / 2 + x * side * 0.82 - size / 2, c.h * (0.56 if x else 0.53), size, size, turn))
    logo()(c.part(c.w / 2 - c.h * 0.5, c.h * 0.07, c.h, c.h * 0.48))
    low = c.h * 0.24
    heap(0.42, seed=11, peak=0.02)(c.part(0, c.h - low, c.w * 0.4, low))
    heap(0.42, seed=12, peak=0.98)(c.part(c.w * 0.6, c.h - low, c.w * 0.4, low))


picture("Default.png", 1024, 768, launch(), (693, 320))
picture("zd_s_jtransback.jpg", 1024, 768, backdrop("#3a1a9c", "#0a0526", MAGENTA, 0.55, 0.5, 120, 0.45, 3) + vignette(), (693, 320), soft=True)


@look
def tongue(c):
    """Of a fire, in greys for the game to colour: a dark edge tells it from the next one and from paper, a bright heart from the night."""
    k = c.part(c.w * 0.12, c.h * 0.04, c.w * 0.76, c.h * 0.92, units=(100, 100))
    for scale, grey, soft in ((0.98, 0.35, 4), (0.84, 0.72, 3), (0.56, 1, 4)):
        k.fill(s.moved(s.FLAME, y=46 * (1 - scale), scale=scale), (grey,) * 3, 1, soft)


# Points of light, white, to be coloured by whoever uses them. The code asks for them by their bare names.
picture("zk_s_ball.png", 32, 32, halo(WHITE, 1, power=1.6), 1, plain="phone")
picture("zk_s_bwparticle.png", 32, 32, halo(WHITE, 0.7, power=1.2) + glint(0.9), 1, plain="phone")
picture("zk_s_bwglowwhite.png", 420, 200, halo(WHITE, 1, power=1.3), plain="phone")
picture("et_s_flash1.png", 64, 64, flash(), 1, plain="phone")
picture("dp_s_particle.png", 48, 48, halo(WHITE, 0.5, power=0.7) + halo(WHITE, 0.8, power=3), 1, plain="phone")
picture("zk_s_firework.png", 24, 24, halo(WHITE, 1, power=1.2), 1, plain="phone")
# Darkness at the sides of a tall screen; one point high, stretched by the scenes.
picture("zk_s_bggradient.png", 125, 1, shade(((0, INK, 1), (0.35, INK, 0.75), (1, INK, 0)), across=True), 1, plain="phone")


@look
def nobody(c):
    c.fill(s.box(0, 0, c.w, c.h), ((0, rgb("#3c56c8")), (1, rgb("#141f66"))))
    k = square(c)
    k.fill(s.moved(s.PERSON, y=8, scale=0.86), ((0, rgb("#dfe7ff")), (1, rgb("#8fa4e8"))))


picture("FBProfilePictureBlank.png", 100, 100, nobody(), 1, plain="phone")
picture("zkpic.jpg", 100, 100, backdrop("#23379e", "#0a1040", GOLD, 0.6, 0.4, 0) + emblem(s.CROWN, "gold", "steel").inset(0.1), 1, plain="phone")
picture("zd_b_nextyear_u.png", 110, 58, pill(ROYAL) + sign(s.CHEVRON, "gold", turn=-90, outline=4).at(0.29, 0.08, 0.42, 0.8), 0.5, plain="phone")

# Tongues of fire about a reel. They cover what is behind them, for light alone would be lost on paper.
picture("zk_s_tongue.png", 64, 64, tongue(), 1, plain="phone")
particles("flame.plist", texture="zk_s_tongue.png", total=40, emissionRate=30.0, duration=-1.0, positionType="grouped", life=0.8,
          lifeVariance=0.25, startSize=86.0, startSizeVariance=16.0, endSize=34.0, startSpinVariance=10.0, endSpinVariance=16.0,
          startColor=(1, 0.45, 0.06, 0.8), startColorVariance=(0.08, 0.08, 0.08, 0.05), endColor=(1, 0.9, 0.4, 0.8), angle=90.0, angleVariance=18.0,
          blending="normal", mode="gravity", speed=95.0, speedVariance=25.0, gravity=(0, 40))
# The sparkle under a finger, for skins that bring one.
particles("zd_p_tap.plist", texture="zk_s_bwparticle.png", total=40, emissionRate=400.0, duration=0.08, removeAtEnd=True, positionType="free", life=0.5,
          lifeVariance=0.2, startSize=14.0, startSizeVariance=6.0, endSize=2.0, startColor=(1, 0.9, 0.5, 1), endColor=(1, 0.6, 0.1, 0),
          angleVariance=180.0, blending="additive", mode="gravity", speed=70.0, speedVariance=35.0, gravity=(0, -60))
