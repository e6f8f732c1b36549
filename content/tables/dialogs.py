"""The frame of every dialog, its buttons and small signs."""

from make import shapes as s
from make.design import sheet
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403

BOX = panel(rim_width=5, radius=26)
FIELD = screen()

sheet("zd_t_general", {
    # The box, cut into a middle that is stretched and a left end that is mirrored.
    "zd_s_dbasec.png": (16, 560, middle(BOX, 2)),
    "zd_s_dbasel.png": (48, 560, cap(BOX, 2)),
    "zd_s_dglow.png": (390, 262, halo(AZURE, 0.42)),
    "zd_s_dtitlebasec.png": (16, 40, shade(((0, GOLD, 0.9), (0.06, GOLD, 0.9), (0.08, INK, 0.6), (1, INK, 0)))),
    "zd_s_dtitlebasel.png": (90, 40, shade(((0, GOLD, 0.9), (0.06, GOLD, 0.9), (0.08, INK, 0.6), (1, INK, 0)))),
    "zd_b_close_%s.png": (65, 65, disc(RED, rim_width=7) + sign(s.CROSS, "silver", outline=4).inset(0.27), (36.5, 36.5)),
    "zd_b_dok_%s.png": (264, 86, pill(GREEN), 0.56),
    "zd_b_dreturntogame_%s.png": (264, 86, pill("silver", "gold"), 0.56),
    "zd_b_dgift_%s.png": (264, 86, pill(ORANGE), 0.56),
    "zd_b_dcollect_%s.png": (264, 86, pill(GOLD), 0.56),
    "zd_b_dcheckbox_u.png": (36, 36, screen(rim="gold", rim_width=2.5), 0.56),
    "zd_b_dcheckbox_d.png": (36, 36, screen(rim="gold", rim_width=2.5) + sign(s.TICK, LIME, outline=5), 0.56),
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
