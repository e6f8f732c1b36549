"""The lobby, the top bar that it shares with the machine, and the tournament panel."""

from make import shapes as s
from make.design import picture, sheet
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403
from tables.machine import STRIP, key, with_sign

# --- the top bar


@look
def rim(c):
    """A golden frame with nothing in it."""
    edge = 4 * c.unit
    box = s.box(edge, edge, c.w - 2 * edge, c.h - 2 * edge, 10 * c.unit)
    c.line(box, INK, 7 * c.unit)
    c.line(box, "gold", 4.5 * c.unit)


LIP = shade(((0, GOLD, 0), (0.86, GOLD, 0), (0.87, "#fff0b0", 1), (0.93, "#e09c18", 1), (0.98, "#7a4205", 1), (1, INK, 0.6)))
FIELD = screen(rim="gold", radius=14)
# The middle piece has room at its sides for the buttons that stand there.
CENTRE = LIP.at(0, 0, 1, 92 / 96) + panel(STRIP, rim_width=4, radius=30, inner=False).at(0.115, -0.3, 0.77, 1.3)

sheet("zd_t_ibar_and_buttons", {
    "zd_s_bartopgamel.png": (8, 88, bar(((0, "#16246e"), (0.5, "#2540b0"), (1, "#0c1348")), top=0)),
    "zd_s_bartoplobbyl.png": (8, 88, bar(((0, "#16246e"), (0.5, "#2540b0"), (1, "#0c1348")), top=0)),
    "zd_s_buybarl.png": (8, 92, LIP),
    "zd_s_buybarr.png": (8, 96, middle(CENTRE, 370 / 96)),
    "zd_s_buybarc.png": (88, 96, cap(CENTRE, 370 / 96)),
    "zd_s_labeltopbarc.png": (8, 52, middle(FIELD)),
    "zd_s_labeltopbarl.png": (18, 52, cap(FIELD)),
    "zd_b_home_%s.png": (70, 66, with_sign(ROYAL, s.HOUSE, 0.24)),
    "zd_b_facebook_%s.png": (70, 66, key(ROYAL) + word("f", WHITE, size=0.6, face="Roboto Black")),
    "zd_s_fbpicframe.png": (70, 66, rim()),
    "zd_s_fbpicshine.png": (58, 54, shade(((0, WHITE, 0.3), (0.4, WHITE, 0.08), (0.42, WHITE, 0)))),
    "zd_b_zr_%s.png": (68, 66, medal("gold").at(0.1, 0.05, 0.9, 0.9), 0.44),
    "zd_b_settings_%s.png": (70, 66, with_sign(ROYAL, s.GEAR, 0.2)),
    "zd_b_buy_%s.png": (272, 76, pill(GREEN), (122, 34)),
    "zd_b_sale_%s.png": (272, 76, pill(RED), (122, 34)),
    "zd_s_xpbar.png": (4, 30, pill(((0, "#d8ff9a"), (0.5, LIME), (1, GREEN)), "gold", 0.4, 1.5, 0.2, 0.2), (1.9, 14)),
    **{f"zd_a_buytrail_{step:02}.png": (144, 42, trail(step, 21)) for step in range(1, 22)},
    **{f"zd_a_buysweep_{step:02}.png": (136, 38, sweep(step, 7)) for step in range(1, 8)},
    "zd_s_titlesglowa.png": (190, 44, halo(WHITE, 0.7, power=1.2)),
    # The bar with the three jackpots, which slides down.
    "zd_s_jackpotbasel.png": (8, 108, shade(((0, "#16246e", 0.95), (0.94, "#0a1040", 0.95), (0.95, GOLD, 1), (1, "#7a4205", 1)))),
    "zd_s_jackpotbaser.png": (8, 116, middle(panel(STRIP, rim_width=4, radius=26, inner=False).at(0, -0.3, 1, 1.3))),
    "zd_s_jackpotbasec.png": (50, 116, cap(panel(STRIP, rim_width=4, radius=26, inner=False).at(0, -0.3, 1, 1.3))),
    "zd_s_jackpotlabelsc.png": (8, 62, middle(FIELD)),
    "zd_s_jackpotlabelsl.png": (18, 62, cap(FIELD)),
    "zd_s_jackpotlabelsr.png": (18, 62, middle(FIELD) + shade(((0, CREAM, 1), (1, GOLD, 1))).at(0, 0.04, 0.08, 0.92)),
}, phone=0.417)

# --- the lobby


@look
def beam(c):
    """A cone of light from its foot; white, to be coloured and added."""
    c.fill(s.polygon((c.w * 0.44, c.h), (c.w * 0.56, c.h), (c.w * 0.96, 0), (c.w * 0.04, 0)), ((0, WHITE), (1, WHITE)), 0.5, c.w * 0.07)
    area = c.area(s.box(0, 0, c.w, c.h), 0)
    c.pixels[area.top : area.bottom, area.left : area.right] *= (area.down() ** 1.6)[..., None]


BAR = bar(((0, "#3350cc"), (0.1, "#1d2f92"), (1, "#070b30")), top=0.05)
SHELF = panel(STRIP, rim_width=4, radius=30, inner=False).at(0, 0, 1, 1.25)
sheet("zd_t_lobby", {
    "zd_s_lightbeam.png": (130, 400, beam()),
    "zd_s_lobbyglowtop.png": (8, 150, shade(((0, INK, 0.7), (1, INK, 0)))),
    "zd_s_lobbyglowbottom.png": (8, 190, shade(((0, MAGENTA, 0), (0.5, VIOLET, 0.25), (1, INK, 0.8)))),
    "zd_s_barbottoml.png": (8, 62, BAR),
    "zd_s_barbottomr.png": (8, 106, middle(SHELF)),
    "zd_s_barbottomc.png": (60, 106, cap(SHELF)),
    "zd_s_colletclabelc.png": (8, 58, middle(screen(rim="gold"))),
    "zd_s_colletclabell.png": (24, 58, cap(screen(rim="gold"))),
    "zd_b_collect_%s.png": (372, 78, pill(GOLD)),
    **{f"zd_a_collecttrail_{step:02}.png": (196, 46, trail(step, 21)) for step in range(1, 22)},
    **{f"zd_a_collectsweep_{step:02}.png": (186, 39, sweep(step, 7)) for step in range(1, 8)},
    **{f"zd_a_coinsparticle_{step:02}.png": (64, 64, spinning_coin(step)) for step in range(1, 23)},
    "zd_b_page_u.png": (18, 18, disc(NIGHT, "steel", 9)),
    "zd_b_page_d.png": (18, 18, disc(CYAN, "gold", 9)),
    "zd_b_thumblight_u.png": (9, 9, disc(BROWN, "gold", 6, 0.2, 0)),
    "zd_b_thumblight_o.png": (14, 14, halo(YELLOW, 0.9, 0.5, 1.2)),
    "zd_s_promothumb.png": (263, 456, panel(rim_width=5, radius=18)),
}, phone=0.5)

picture("zd_s_lobbybackground.jpg", 1024, 768,
        backdrop("#341c8c", "#070822", MAGENTA, 0.4, 0.2, 140, 0.5, 9) + strewn(s.star(4, 0.25), 34, 0.09, 0.1) + vignette(0.55), (693, 320), soft=True)


@look
def promotion(c):
    """What the big thumb shows when there is no campaign."""
    backdrop("#c02a8c", "#1a0a4c", GOLD, 0.5, 0.6, 40, 0.45, 8)(c)
    word("ZUMORA", "gold", INK, 0.03, 0.05, 0.9, "Roboto Black")(c.part(c.w * 0.06, c.h * 0.04, c.w * 0.88, c.h * 0.11))
    mascot()(c.part(c.w * 0.14, c.h * 0.17, c.w * 0.72, c.h * 0.62))
    banner("FREE COINS", RED)(c.part(c.w * 0.02, c.h * 0.73, c.w * 0.96, c.h * 0.11))
    word("EVERY DAY", ((0, WHITE), (1, CREAM)), size=0.62)(c.part(c.w * 0.1, c.h * 0.86, c.w * 0.8, c.h * 0.09))


picture("zd_s_genericl.png", 236, 430, promotion(), 0.5)

sheet("zd_t_download", {
    "zk_b_download_%s.png": (84, 84, disc(GREEN) + sign(s.ARROW, "gold", turn=90, outline=5).inset(0.25)),
    **{f"zd_a_download_{step:02}.png": (84, 84, disc(GREEN) + sign(s.ARROW, "gold", turn=90, outline=5).at(0.25, 0.1 + 0.04 * step, 0.5)) for step in range(1, 9)},
})

# --- the tournament panel

PANEL = panel(((0, "#2b44b4"), (0.3, "#16246e"), (1, "#070b30")), rim_width=4, radius=22)
# The arrow stands on a tab, so that the panel itself hides little of the reels.
TAB = panel(((0, "#2b44b4"), (1, "#16246e")), rim_width=3, radius=16, inner=False)
ROW = panel(((0, "#2a3fa8"), (1, "#0e1650")), rim_width=2, radius=14, inner=False)
OWN = panel(((0, "#ffd35a"), (0.4, "#c8860c"), (1, "#5c2c04")), rim_width=2, radius=14, inner=False)
sheet("zd_t_tournaments", {
    "zd_s_tbasel.png": (8, 521, middle(PANEL, 1.5)),
    "zd_s_tbaser.png": (92, 521, TAB.at(8 / 92, 32 / 521, 70 / 92, 72 / 521) + cap(PANEL, 1.5).at(44 / 92, 0, 48 / 92, 1)),
    "zd_s_tcollapse.png": (38, 52, sign(s.moved(s.CHEVRON, turn=180), outline=5)),
    "zd_s_tcup.png": (80, 80, sign(s.CUP, outline=2.5) + sign(s.star(), RED, outline=3).at(0.38, 0.16, 0.24)),
    "zd_s_tconsoleac.png": (8, 146, middle(screen(radius=14, rim_width=2.5))),
    "zd_s_tconsoleal.png": (22, 146, cap(screen(radius=14, rim_width=2.5))),
    "zd_s_titlesglowb.png": (110, 30, halo(WHITE, 0.45, power=1.2)),
    "zd_s_tplayerbbasec.png": (8, 80, middle(ROW, 3)),
    "zd_s_tplayerbbasel.png": (24, 80, cap(ROW, 3)),
    "zd_s_tplayerabasec.png": (8, 80, middle(OWN, 3)),
    "zd_s_tplayerabasel.png": (24, 80, cap(OWN, 3)),
    "zd_b_tseeallprizes_u.png": (180, 34, panel(((0, "#0a1040"), (1, INK)), rim_width=2, radius=12, inner=False)),
    "zk_s_badge.png": (46, 46, disc(RED, "silver", 8)),
}, phone=0.42)

# --- hot tips: a bubble that is stretched, an arrow that points down, and their headlines

BUBBLE = panel(((0, "#5a78ff"), (0.3, "#2f4cd0"), (1, "#141f72")), rim_width=3.5, radius=20, inner=False)
sheet("zd_t_hottip", {
    "zd_s_hottip.png": (96, 96, BUBBLE, 0.5),
    "zd_s_hottiparrow.png": (46, 36, pointer("#17257c"), 0.5),
    "zd_s_htfreencoins.png": (300, 58, headline("FREE COINS")),
    "zd_s_htjackpot.png": (270, 58, headline("JACKPOT", RED)),
    "zd_s_htalwayswin.png": (230, 36, headline("ALWAYS WIN", GREEN)),
    "zd_s_htwinbig.png": (210, 46, headline("WIN BIG", RED)),
    "zd_b_getnotified_%s.png": (250, 58, pill(GREEN)),
}, phone=0.45)
