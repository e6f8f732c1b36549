"""The frame of every dialog, its buttons and small signs."""

import numpy as np

from make import shapes as s
from make.design import picture, sheet
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403

BOX = panel(rim_width=5, radius=26)
FIELD = screen()
# Under the title: a band for a subtitle, closed by a golden line.
HEAD = shade(((0, INK, 0.3), (0.9, INK, 0.3), (0.91, "#fff0b0", 0.95), (0.96, "#e09c18", 0.95), (1, INK, 0.5)))


def flag(upper, lower, colour):
    return banner(" ", colour) + word(upper, WHITE, size=0.7).at(0.12, 0.1, 0.76, 0.34) + word(lower, WHITE, size=0.7).at(0.12, 0.4, 0.76, 0.34)


sheet("zd_t_general", {
    # The box, cut into a middle that is stretched and a left end that is mirrored.
    "zd_s_dbasec.png": (16, 560, middle(BOX, 2), 0.56),
    "zd_s_dbasel.png": (48, 560, cap(BOX, 2), 0.56),
    "zd_s_dglow.png": (390, 262, halo(AZURE, 0.42), 0.56),
    "zd_s_dtitlebasec.png": (16, 38, HEAD, 0.56),
    "zd_s_dtitlebasel.png": (90, 38, HEAD, 0.56),
    "zd_b_close_%s.png": (65, 65, disc(RED, rim_width=7) + sign(s.CROSS, "silver", outline=4).inset(0.27), (36.5, 36.5)),
    "zd_b_dok_%s.png": (264, 86, pill(GREEN), 0.56),
    "zd_b_dreturntogame_%s.png": (264, 86, pill("silver", "gold"), 0.56),
    "zd_b_dcheckbox_u.png": (36, 36, screen(rim="gold", rim_width=2.5)),
    "zd_b_dcheckbox_d.png": (36, 36, screen(rim="gold", rim_width=2.5) + sign(s.TICK, LIME, outline=5)),
    "zd_b_dpage_u.png": (22, 22, disc(NIGHT, "steel", 8), 0.56),
    "zd_b_dpage_o.png": (22, 22, disc(CYAN, "gold", 8), 0.56),
    # Coins in the corners of a happy dialog.
    "zd_s_dcoinsleft.png": (236, 150, heap(0.32, seed=4, peak=0.06), 0.56),
    "zd_s_dcoinsright.png": (236, 150, heap(0.32, seed=5, peak=0.94), 0.56),
    "zd_s_dnotenoughcoins.png": (210, 104, heap(0.42, seed=8, rise=0.55), 0.56),
    "zd_s_dlevelglow1.png": (300, 300, rays(GOLD, 9, 0.9, 0.2), 0.56),
    "zd_s_dlevelglow2.png": (300, 300, rays(ORANGE, 13, 0.7, 0), 0.56),
    "zd_s_dlevelglow3.png": (300, 300, rays(CREAM, 7, 0.7, -0.2), 0.56),
    "zd_s_dlevelicon.png": (150, 150, emblem(s.SHIELD, ROYAL) + sign(s.star(), shadow=2).inset(0.26, up=0.04), 0.5),
    # Sunken fields for digital numbers and texts.
    "zd_s_ilabelac.png": (12, 58, middle(FIELD), 0.56),
    "zd_s_ilabelal.png": (20, 58, cap(FIELD), 0.56),
    "zd_s_ilabelbc.png": (12, 66, middle(FIELD), 0.5),
    "zd_s_ilabelbl.png": (22, 66, cap(FIELD), 0.5),
})


# --- settings and notices

BAND = shade(((0, CYAN, 0.22), (0.04, CYAN, 0.22), (0.05, "#3c58d8", 0.5), (0.95, "#22358c", 0.5), (0.96, INK, 0.5), (1, INK, 0.5)))
ROUND = disc(ROYAL, "gold", 7)

sheet("zd_t_general", {
    "zd_b_dgift_%s.png": (196, 58, pill(AZURE)),
    "zd_b_dcollect_%s.png": (196, 58, pill(GOLD)),
    "zd_s_appleicon.png": (48, 48, badge(SILVER, "A", tone=INK)),
    "zd_s_googleicon.png": (48, 48, badge("#ffffff", "G", tone=RED)),
    "zd_s_damazonicon.png": (48, 48, badge(ORANGE, "a", tone=INK)),
    "zd_s_dfacebookicon.png": (48, 48, badge(ROYAL, "f")),
    "zd_s_soundicon.png": (48, 48, sign(s.SPEAKER, outline=4)),
    "zd_s_drateicon.png": (48, 48, sign(s.star(), outline=4)),
    "zd_s_dsupporticon.png": (48, 48, sign(s.BUBBLE, AZURE, outline=4) + word("?", "gold", size=0.42, y=0.4)),
    "zd_s_checkboxemail.png": (34, 34, sign(s.TICK, LIME, outline=5)),
    "zk_b_download_u.png": (64, 64, disc(GREEN) + sign(s.ARROW, "gold", turn=90, outline=5).inset(0.25)),
    "zd_s_loadbarbase.png": (430, 36, screen(rim="gold", radius=18)),
    "zd_s_loadbar.png": (414, 22, pill(((0, "#ff9bee"), (0.5, MAGENTA), (1, "#7a1c98")), "rose", 1, shadow=0.1)),
    # A stripe behind every other row, the edges of a table, lines between its rows.
    "zd_s_dtablec.png": (16, 64, BAND),
    "zd_s_dtablel.png": (16, 64, BAND),
    "zd_s_dtabledividerc.png": (16, 62, shade(((0, "#3c58d8", 0.35), (1, "#22358c", 0.35)))),
    "zd_s_dtabledividerl.png": (16, 62, shade(((0, "#3c58d8", 0.35), (1, "#22358c", 0.35)))),
    "zd_s_dtableshadowc.png": (16, 34, shade(((0, GOLD, 0.8), (0.05, GOLD, 0.8), (0.08, INK, 0.55), (1, INK, 0)))),
    "zd_s_dtableshadowl.png": (16, 34, shade(((0, GOLD, 0.8), (0.05, GOLD, 0.8), (0.08, INK, 0.55), (1, INK, 0)))),
    "zd_s_drowivider.png": (250, 3, shade(((0, CYAN, 0), (0.5, CYAN, 0.7), (1, CYAN, 0)), across=True)),
    # Banners that slide in.
    "zd_s_levelupbasec.png": (16, 104, middle(panel(rim_width=4, radius=18), 3), 0.5),
    "zd_s_levelupbasel.png": (40, 104, cap(panel(rim_width=4, radius=18), 3), 0.5),
    "zd_s_jlabelc.png": (16, 94, middle(panel(rim_width=4, radius=18), 3), 0.5),
    "zd_s_jlabell.png": (40, 94, cap(panel(rim_width=4, radius=18), 3), 0.5),
}, phone=0.56)

# He stands in coins up to his waist, beside the box.
picture("zd_s_dgirlright.png", 270, 540, mascot(foot=180) + heap(0.36, seed=54).at(-0.02, 0.76, 1.06, 0.24), 0.56)

# --- tournaments

PLAYER = panel(((0, "#3350cc"), (1, "#101a58")), rim_width=2.5, radius=16, inner=False)
sheet("zd_t_general", {
    "zd_s_dtsmallcup.png": (46, 46, sign(s.CUP, outline=4)),
    "zd_s_dtbigcup.png": (150, 160, sign(s.CUP, outline=1.6) + sign(s.star(), RED, outline=3).at(0.38, 0.16, 0.24)),
    "zd_s_dtcoins.png": (44, 36, heap(0.56, seed=3)),
    "zd_s_dpack1.png": (72, 60, heap(0.6, seed=6)),
    "zd_s_dtblackbase.png": (370, 396, screen(radius=14, rim_width=2)),
    "zd_s_dtplayerbasec.png": (16, 92, middle(PLAYER, 3)),
    "zd_s_dtplayerbasel.png": (30, 92, cap(PLAYER, 3)),
    "zd_s_titlesglowb.png": (110, 30, halo(WHITE, 0.45, power=1.2)),
}, phone=0.56)

# --- the loyalty programme


@look
def covered(c):
    """Lies over a medal that is not reached yet."""
    c.fill(s.box(c.w * 0.02, c.h * 0.02, c.w * 0.96, c.h * 0.96, c.h * 0.16), MIDNIGHT, 0.72)


@look
def ring_of_light(c):
    """Goes over the medal that is reached, and leaves its colour as it is."""
    area = c.area(s.box(0, 0, c.w, c.h), 0)
    far = np.hypot(area.across() * 2 - 1, area.down() * 2 - 1)
    c.lay(area, CREAM, 0.95 * np.exp(-(((far - 0.76) / 0.1) ** 2)) * np.clip(6 * (1 - far), 0, 1))


@look
def column(c, status):
    """A column of the table of benefits in its metal's colour."""
    tone = ramp(STATUSES[status][0])[2][1]
    c.fill(s.box(c.w * 0.02, 0, c.w * 0.96, c.h, 6), ((0, mix(tone, ROYAL, 0.35)), (1, darker(tone, 0.6))), 0.55)
    c.fill(s.box(c.w * 0.02, 0, c.w * 0.96, c.h * 0.02), ramp(STATUSES[status][0]))


@look
def golden_frame(c):
    c.line(s.box(3, 3, c.w - 6, c.h - 6, 10), "gold", 4)


sheet("zd_t_general", {
    **{f"zd_s_dzr{status}.png": (150, 128, medal(status), 0.56) for status in STATUSES},
    **{f"zd_s_dzr{status}ref.png": (150, 44, reflected(medal(status)), 0.56) for status in STATUSES},
    **{f"zd_s_dtable{status}.png": (92, 186, column(status), 0.56) for status in STATUSES},
    **{f"zd_s_diapzr{status}.png": (42, 42, medal(status)) for status in STATUSES},
    **{f"zd_s_diapbottombadgezr{status}.png": (56, 56, medal(status)) for status in STATUSES},
    **{f"zd_s_diaptxtbenefitswith{status}.png": (390, 34, word(f"YOUR BENEFITS WITH {status.upper()}", STATUSES[status][0], size=0.66)) for status in STATUSES},
    "zd_s_dzrglow.png": (130, 130, ring_of_light(), 0.56),
    "zd_s_dzrdimmed.png": (88, 74, covered(), 0.56),
    "zd_s_dzricon.png": (34, 34, medal("gold"), 0.56),
    "zd_s_dframe.png": (96, 288, golden_frame(), 0.56),
    "zd_s_dprogressbasec.png": (16, 100, middle(screen(radius=24), 4), 0.56),
    "zd_s_dprogressbasel.png": (40, 100, cap(screen(radius=24), 4), 0.56),
})

# --- the coin store

CARD = ((0, "#4a6cf0"), (0.16, "#2a44b8"), (1, "#0d1552"))
HOT = ((0, "#ff9a5c"), (0.16, "#d83a5c"), (1, "#4c0c3c"))

sheet("zd_t_general", {
    "zd_s_diapcardback1.png": (204, 356, panel(CARD, rim_width=4, radius=20), 0.56),
    "zd_s_diapcardback2.png": (250, 172, panel(CARD, rim_width=4, radius=18), 0.56),
    "zd_s_diapcardback3.png": (204, 356, panel(HOT, rim_width=4, radius=20), 0.56),
    "zd_b_diapbtngreen_%s.png": (208, 64, pill(GREEN), 0.56),
    "zd_b_diapbtnhelp_u.png": (58, 58, ROUND + word("?", "gold", size=0.56)),
    "zd_s_diapdividerblue.png": (216, 4, shade(((0, CYAN, 0), (0.5, CYAN, 0.8), (1, CYAN, 0)), across=True), 0.56),
    "zd_s_diapdividerorange.png": (216, 4, shade(((0, YELLOW, 0), (0.5, YELLOW, 0.9), (1, YELLOW, 0)), across=True), 0.56),
    "zd_s_diappillblue1.png": (216, 108, pill(((0, "#1a2c86"), (1, "#0a1040")), "steel", 2, 16, 0), 0.56),
    "zd_s_diappillblue2.png": (286, 44, pill(((0, "#1a2c86"), (1, "#0a1040")), "steel", 2, 16, 0), 0.56),
    "zd_s_diappillred1.png": (216, 108, pill(((0, "#a01c4c"), (1, "#4a0830")), "rose", 2, 16, 0), 0.56),
    "zd_s_diapcoinspile1.png": (176, 122, heap(0.34, seed=33), 0.56),
    "zd_s_diapcoinspile2.png": (136, 58, heap(0.44, seed=32), 0.56),
    "zd_s_diapcoinspile3.png": (110, 46, heap(0.52, seed=31), 0.56),
    "zd_s_diapcoinsbag.png": (146, 146, bag(), 0.56),
    "zd_s_diapcoinsbarrel.png": (146, 146, barrel(), 0.56),
    "zd_s_diapcoinschest.png": (156, 146, chest(), 0.56),
    "zd_s_diapvault1.png": (150, 150, vault(coins=False), 0.56),
    "zd_s_diapcrown.png": (156, 146, emblem(s.CROWN, "gold", "rose") + gem(RED, "round").at(0.42, 0.58, 0.16), 0.56),
    "zd_s_diapvault2.png": (160, 156, vault(), 0.56),
    "zr_s_diapspark.png": (48, 48, flash(0.9)),
    # Narrow: the card that it stands out from may lie at the screen's edge.
    "zd_s_diapflashbestdeal.png": (100, 66, flag("BEST", "DEAL", RED), 0.56),
    "zd_s_diapflashmostpopular.png": (100, 66, flag("MOST", "POPULAR", VIOLET), 0.56),
    "zd_s_diapiconsale.png": (40, 40, disc(RED, "gold", 8) + word("%", WHITE, size=0.46)),
})
