"""The slot machine about its reels: cabinet, reel frames, pay lines, the bars with their displays and buttons."""

from make import shapes as s
from make.design import picture, sheet
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403

# --- reels


@look
def number_disc(c):
    disc(GREEN, "gold", 8)(c)


sheet("zd_t_reels", {
    "zd_s_reelbasec.png": (8, 430, roundness()),
    "zd_s_reelbasel.png": (12, 430, roundness(True)),
    "zd_s_reelc.png": (8, 430, shade(GLASS)),
    "zd_s_reell.png": (8, 430, rail(True)),
    "zd_s_reelr.png": (8, 430, rail()),
    "zd_s_linefill.png": (2, 6, shade(((0, "#ffffff", 0.55), (0.35, "#e8e8e8", 1), (1, "#ffffff", 1))), (2, 3)),
    "zd_s_lineoutline.png": (2, 6, shade(((0, INK, 0.4), (0.62, INK, 0.4), (0.68, "#ffe9a0", 0.45), (1, "#ffe9a0", 0.45))), (2, 3)),
    "zd_s_lineindicator.png": (40, 40, number_disc(), 0.45),
}, phone=180 / 430, whole=True)

# --- the cabinet


@look
def pillar(c, bulbs=20):
    """One side of the cabinet with a row of lights."""
    c.fill(s.box(0, 0, c.w, c.h), ((0, rgb("#0a1040")), (0.35, rgb("#2c46be")), (0.6, rgb("#1a2a80")), (1, rgb("#0c1248"))), across=True)
    c.fill(s.box(c.w * 0.86, 0, c.w * 0.14, c.h), ((0, rgb("#fff0b0")), (0.5, rgb("#e09c18")), (1, rgb("#7a4205"))), across=True)
    c.fill(s.box(0, 0, c.w * 0.05, c.h), ((0, rgb("#7a4205")), (1, rgb("#ffd75a"))), across=True)
    for i in range(bulbs):
        y = c.h * (i + 0.5) / bulbs
        c.fill(s.oval(c.w * 0.46, y, c.w * 0.3), GOLD, 0.35, c.w * 0.12)
        c.body(s.oval(c.w * 0.46, y, c.w * 0.13), CREAM, c.w * 0.08, 0, "gold", c.w * 0.03, shade=0.3)


@look
def crossbars(c, upper, lower):
    """What joins the sides above and below the reels; `upper` and `lower` are the shares where the window begins and ends."""
    lip = c.h * 0.007
    for top, foot, edge in ((0, upper, upper), (lower, 1, lower)):
        c.fill(s.box(0, c.h * top, c.w, c.h * (foot - top)), ((0, rgb("#101a5c")), (0.5, rgb("#22379c")), (1, rgb("#0b1146"))))
        y = c.h * edge - (lip if not top else 0)
        c.fill(s.box(0, y, c.w, lip), ramp("gold"))
    c.fill(s.box(0, c.h * upper, c.w, c.h * 0.02), INK, 0.55, c.h * 0.006)


@look
def cabinet_end(c, upper, lower, width):
    """The pillar, and where the bars meet it."""
    crossbars(upper, lower)(c)
    pillar()(c.part(0, 0, c.w * width, c.h))


TABLET, PHONE = (0.139, 0.7474), (0.18, 0.719)  # the pots of titles stand on the lower bar
sheet("zd_t_ibar_and_buttons", {
    "zd_s_machinec.png": (8, 768, by_device(crossbars(*TABLET), crossbars(*PHONE))),
    "zd_s_machinel.png": (56, 768, by_device(cabinet_end(*TABLET, 1), cabinet_end(*PHONE, 1))),
}, phone=480 / 1024)


@look
def hall(c, right=False):
    """The casino behind the machine: warm lights out of focus; the right half mirrors the left."""
    backdrop("#131a56", "#050720", VIOLET, 0.35, 0.25, 90, seed=5 if right else 4)(c)
    for i in range(4):
        x, y = c.w * (0.14 + 0.2 * i), c.h * (0.2 + 0.16 * (i % 2))
        c.fill(s.oval(x, y, c.h * 0.05), GOLD, 0.3, c.h * 0.02)
        c.fill(s.box(x - c.h * 0.035, y + c.h * 0.12, c.h * 0.07, c.h * 0.5, 6), MAGENTA if i % 2 else AZURE, 0.16, c.h * 0.02)
    vignette(0.7)(c)


picture("zd_s_casinobackgroundl.jpg", 560, 768, hall(), (347, 320), soft=True)
picture("zd_s_casinobackgroundr.jpg", 560, 768, hall(True), (347, 320), soft=True)

# --- the bottom bar

STRIP = ((0, "#3350cc"), (0.06, "#1d2f92"), (0.7, "#0e1650"), (1, "#070b30"))


@look
def window(c, gap=0.12, foot=0.14, roof=0.4):
    """A raised plate with a dark display in its middle; `roof` is the share above the display. It leaves room at its
    sides for what stands beside it, and on a phone above it for the message."""
    top = c.h * 0.06 if c.device == "phone" else 0
    c = c.part(c.h * 0.14, top, c.w - c.h * 0.28, c.h - top)
    panel(STRIP, rim_width=3.75, radius=21, inner=False)(c)
    side = c.h * gap
    screen(radius=9.5, rim="gold", rim_width=1.9)(c.part(side, c.h * roof, c.w - 2 * side, c.h * (1 - roof - foot)))


@look
def bet_plate(c):
    panel(STRIP, rim_width=2.5, radius=12, inner=False)(c)
    screen(radius=6, rim="gold", rim_width=1.4)(c.part(c.w * 0.03, c.h * 0.2, c.w * 0.94, c.h * 0.34))


@look
def key(c, colour, radius=0.2, rim="gold"):
    """A square button with soft corners."""
    high = c.h / c.unit
    pill(colour, rim, high * 0.04, high * radius, 0.55, high * 0.035, c.h * 0.08)(c)


def with_sign(colour, shape, inset=0.28):
    return key(colour) + sign(shape, "gold", outline=4).inset(inset)


WINDOW = window()
MESSAGE = screen(rim="gold").at(0, 0.125, 1, 0.875)  # its text stands a little below the middle
sheet("zd_t_ibar_and_buttons", {
    "zd_s_gamebarbottoml.png": (8, 119, bar(STRIP, top=0.035)),
    "zd_s_gamebarbottomr.png": (8, 125, bar(STRIP, top=0.045)),
    "zd_s_gamebarbottomc.png": (60, 125, cap(panel(STRIP, rim_width=5, radius=34, inner=False).at(0.06, 0, 0.88, 1), 3)),
    "zd_s_winlabell.png": (8, 19, bar(((0, "#1d2f92"), (1, "#0a1040")), top=0.12)),
    "zd_s_winlabelr.png": (8, 134, middle(WINDOW)),
    "zd_s_winlabelc.png": (64, 134, cap(WINDOW)),
    "zd_s_betbase.png": (172, 102, bet_plate(), (94, 47)),
    "zd_b_info_%s.png": (94, 94, key(AZURE), 0.45),
    "zd_b_betd_%s.png": (84, 46, key(ROYAL, 0.28) + sign(s.MINUS, "gold", outline=5).at(0.33, 0.12, 0.34, 0.7), (46, 21)),
    "zd_b_beti_%s.png": (84, 46, key(ROYAL, 0.28) + sign(s.PLUS, "gold", outline=5).at(0.31, 0.1, 0.38, 0.74), (46, 21)),
    "zd_b_maxbet_%s.png": (120, 94, key(GOLD), 0.45),
    "zd_b_spin_%s.png": (174, 112, key(GREEN, 0.3), 0.45),
    "zd_s_msgc.png": (8, 48, middle(MESSAGE), (4, 20)),
    "zd_s_msgl.png": (20, 48, cap(MESSAGE), (8, 20)),
}, phone=0.45)
