"""Big wins, the jackpot, and the two dialogs with a backdrop of their own."""

import numpy as np

from make import shapes as s
from make.design import sheet
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403

SHINING = ((0, "#ffffff"), (0.3, "#fff0a0"), (0.5, "#ffb81c"), (0.52, "#e07808"), (0.8, "#ffd84a"), (1, "#b05c04"))


@look
def shout(c, words, rim=RED, size=0.72):
    """Words as large as they go."""
    word(words, SHINING, rim, 0.05, 0.035, size, "Roboto Black", 0, 0.01, 0.06, 0.05)(c)


sheet("zd_t_jackpottransition", {
    **{f"zk_a_coinparticle_{step:02}.png": (64, 64, spinning_coin(step)) for step in range(1, 23)},
    "et_s_flash1.png": (64, 64, flash()),
    "zd_s_jspark.png": (110, 110, glint()),
    # Their frames start behind the title; each star stands at the far corner of its own.
    "zd_s_jtitlestar1.png": (260, 284, emblem(s.star(), GOLD, RED).at(0, 0, 0.42)),
    "zd_s_jtitlestar2.png": (280, 200, emblem(s.star(), GOLD, MAGENTA).at(0, 0, 0.31)),
    "zd_s_jtitlestar3.png": (220, 90, emblem(s.star(), GOLD, VIOLET).at(0, 0, 0.29)),
    "zd_s_ibwbig.png": (290, 170, shout("BIG")),
    "zd_s_ibwwin.png": (320, 170, shout("WIN")),
    "zd_s_ibwcounter.png": (620, 128, screen(rim="gold", rim_width=7, radius=36)),
    "zd_s_ilabelbc.png": (12, 66, middle(screen()), 0.5),
    "zd_s_ilabelbl.png": (22, 66, cap(screen()), 0.5),
    "zd_s_jjackpot.png": (640, 380, shout("JACKPOT!", MAGENTA, 0.66).at(0, 0.08, 1, 0.47)),
    "zd_b_dok_%s.png": (264, 86, pill(GREEN), 0.45),
    "zd_b_dcheckbox_u.png": (36, 36, screen(rim="gold", rim_width=2.5), 0.56),
    "zd_b_dcheckbox_d.png": (36, 36, screen(rim="gold", rim_width=2.5) + sign(s.TICK, LIME, outline=5), 0.56),
})


@look
def confetti(c, count=90, shapes=(s.box(30, 10, 40, 80, 4), s.oval(50, 50, 26), s.star()), seed=6):
    draw = np.random.default_rng(seed)
    for i in range(count):
        size = draw.uniform(0.025, 0.05) * c.h
        piece = c.part(draw.uniform(0, c.w - size), draw.uniform(0, c.h - size), size, size * draw.uniform(0.5, 1), draw.uniform(0, 360), (100, 100))
        piece.fill(shapes[i % len(shapes)], (GOLD, CYAN, MAGENTA, LIME, RED, WHITE)[draw.integers(6)], draw.uniform(0.35, 0.9))


sheet("zd_t_connect", {
    "zd_s_dcconfeti.png": (376, 270, confetti()),
    "zd_s_dcconfetistars.png": (230, 220, confetti(14, (s.star(),), 8)),
    "zd_s_dcbottomcoins.png": (752, 76, heap(0.62, seed=41, rise=0.35)),
    "zd_s_dclinegradient.png": (700, 4, shade(((0, GOLD, 0), (0.5, GOLD, 1), (1, GOLD, 0)), across=True)),
    "zd_s_dcglowbase.png": (350, 130, halo(MAGENTA, 0.5, power=1.1)),
    "zd_s_dccoinsgift.png": (160, 108, heap(0.4, seed=42) + chest().at(0.32, 0.02, 0.5, 0.8)),
    "zd_s_dclogin.png": (420, 96, pill(ROYAL)),
}, phone=0.56)

sheet("zd_t_rate", {
    "zk_s_notifbackground.png": (600, 350, panel(rim_width=4, radius=26) + confetti(40).at(0.03, 0.04, 0.94, 0.5).faded(0.5)),
    "zd_s_notifstar.png": (34, 34, sign(s.star(), outline=5)),
    "zk_b_rateus_%s.png": (250, 88, pill(GOLD)),
    "zk_b_later_%s.png": (170, 58, pill("silver", "gold")),
})
