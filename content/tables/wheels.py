"""The wheels: daily spin, jackpot, wheel of fortune. Round things come as quarters, which the scenes mirror."""

import math

from make import shapes as s
from make.design import picture, sheet
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403
from make.wheels import pie
from tables.lobby import beam


@look
def slice_glow(c, colour, angle):
    """Light on the slice under the pointer: a wedge whose tip is below the frame."""
    half = math.tan(math.radians(angle / 2)) * c.h
    c.fill(s.polygon((c.w / 2 - half, 0), (c.w / 2 + half, 0), (c.w / 2, c.h)), ((0, colour), (1, colour)), 0.6, c.w * 0.04)


@look
def top_slice(c):
    """The light on the daily wheel's best slice, from the hub at the left to the rim."""
    hub = -0.328 * c.w
    half = math.tan(math.radians(14))
    near, far = -hub * half, (c.w - hub) * half
    c.fill(s.polygon((0, c.h / 2 - near), (c.w, c.h / 2 - far), (c.w, c.h / 2 + far), (0, c.h / 2 + near)), CYAN, 0.8, c.w * 0.01)


@look
def slice_of(c, tone, angle):
    """One slice for itself, its tip at the middle of the frame's foot."""
    shape = s.wedge(c.w / 2, c.h, c.h * 0.995, -angle / 2, angle / 2)
    tone = rgb(tone)
    c.fill(shape, ((0, lighter(tone, 0.25)), (0.5, tone), (1, darker(tone, 0.5))))
    c.line(shape, "gold", max(0.8, c.h * 0.004))


@look
def lit_slice(c, angle, rim, hub):
    """Light on the slice under the pointer. Its rim and the wheel's hub lie so far down the frame, as parts of its height."""
    inner = max(hub - 0.97, 0) * c.h
    half = math.tan(math.radians(angle / 2))
    outer = (hub - rim) * c.h
    foot = hub * c.h - inner
    shape = s.polygon((c.w / 2 - outer * half, rim * c.h), (c.w / 2 + outer * half, rim * c.h), (c.w / 2 + inner * half, foot), (c.w / 2 - inner * half, foot))
    c.fill(shape, WHITE, 0.25)
    c.line(shape, YELLOW, c.w * 0.05)


@look
def prize_frame(c):
    """Holds the jackpot wheel's top slice in gold, from the needle down to the button."""
    hub, rim = 0.8 * c.h, 0.075 * c.h
    half = (hub - rim) * math.tan(math.radians(9))
    c.line(s.polygon((c.w / 2 - half, rim), (c.w / 2 + half, rim), (c.w / 2, hub)), "gold", c.w * 0.02)


LAMP = halo(YELLOW, 0.9, 0.7, 1.1) + sign(s.oval(50, 50, 22), "#fff6c0", outline=0, shadow=0)
DAILY = pie(("#8a2be2", "#2742c8"), 12, 46)
RADIUS = 372

sheet("zd_t_dailyspin", {
    "zd_s_lightbeam.png": (130, 400, beam()),
    "zd_s_dsdailyspintitle.png": (470, 110, word("DAILY SPIN", "gold", MAGENTA, 0.06, 0.05, 0.7, "Roboto Black")),
    "zd_s_dscoinicon.png": (60, 60, coin("gold", s.star())),
    "zd_s_dscalendaricon.png": (60, 60, sign(s.box(8, 12, 84, 80, 10), WHITE, outline=4) + sign(s.box(8, 12, 84, 26, 10, 0), RED, outline=4) + word("31", INK, size=0.34, y=0.62, outline=0, shadow=0, gloss=0)),
    "zd_s_dswheelicon.png": (60, 60, pie(("#8a2be2", "#2742c8", "#e4203a", "#ffbe28"), 8, 46) + hoop(49, 43, dark=False)),
    "zd_b_dscollect_%s.png": (300, 68, pill(GREEN), 0.4),
    "zd_b_dscollect_o.png": (380, 120, halo(LIME, 0.8, power=0.8), 0.4),
    "zd_s_dscomebackbase.png": (170, 56, sign(s.polygon((10, 0), (90, 0), (50, 90)), "#7a0c3c", outline=0, shadow=0).at(0.44, 0.46, 0.12, 0.3) + panel(((0, "#e4203a"), (1, "#7a0c3c")), rim_width=2, radius=10, inner=False).at(0, 0, 1, 0.54)),
    "zd_b_dsdaybase_u.png": (112, 116, panel(rim_width=3, radius=16, inner=False)),
    "zd_b_dsdaybase_o.png": (112, 116, panel(((0, "#fff0a0"), (0.5, "#ffbe28"), (1, "#c8720c")), rim="silver", rim_width=3, radius=16, inner=False)),
    "zd_s_dswheelinner.png": (RADIUS, RADIUS, quarter(DAILY)),
    "zd_s_dswheelouter.png": (RADIUS, RADIUS, quarter(hoop(49.5, 44.5))),
    "zd_s_dswheellamp.png": (26, 26, LAMP),
    "zd_s_dscyan.png": (330, 240, top_slice()),
    "zd_s_dswheelglow.png": (210, 300, lit_slice(30, 0.13, 1.213)),
    "zd_b_dsspin_%s.png": (218, 218, disc(RED, "gold", 7)),
    "zd_b_dsspin_o.png": (280, 280, halo(YELLOW, 0.9, power=0.9)),
    "zd_s_dsarrow.png": (70, 86, needle()),
    "et_s_flash1.png": (64, 64, flash()),
}, phone=0.47)
picture("zd_s_dsback.jpg", 1024, 768, backdrop("#4a1ca8", "#0a0630", VIOLET, 0.5, 0.4, 130, 0.4, 12) + vignette(), (568, 320), soft=True)

# --- the jackpot wheel: twenty slices, its lower half below the screen

SLICES = ("#8a2be2", "#2742c8", "#c81e6e", "#1a7ad8")
sheet("zd_t_wheel", {
    **{f"zd_s_jbeam{name}.png": (150, 520, slice_glow(tone, 15)) for name, tone in (("magenta", MAGENTA), ("violet", VIOLET))},
    "zd_s_jbartop.png": (8, 114, bar(((0, "#2a1070"), (0.5, "#5a24c0"), (1, "#1c0a50")), top=0, foot=0.06)),
    "zd_s_jlabelc.png": (8, 90, middle(screen(rim="gold", radius=16))),
    "zd_s_jlabell.png": (24, 90, cap(screen(rim="gold", radius=16))),
    "zd_s_titlesglowa.png": (190, 34, halo(WHITE, 0.7, power=1.2)),
    "zd_s_jwheelr.png": (464, 464, quarter(hoop(49.8, 45.6))),
    "zd_s_jwheellamp.png": (30, 30, LAMP),
    **{f"zd_s_jslice{i + 1}.png": (134, 424, slice_of(tone, 18)) for i, tone in enumerate(SLICES)},
    "zd_s_jglow.png": (150, 420, lit_slice(18, 0.11, 1.106)),
    "zd_s_jprize.png": (330, 580, prize_frame() + needle().at(0.4, 0, 0.2, 0.125) + panel(rim_width=5, radius=30).at(0, 0.73, 1, 0.35)),
    "zd_b_jspin_%s.png": (290, 140, pill(RED).at(0, 0, 1, 0.98)),
    "zd_b_jspin_o.png": (360, 230, halo(YELLOW, 0.9, power=0.9)),
}, phone=0.47)
picture("zd_s_jback.jpg", 1024, 768, backdrop("#6a1890", "#12042c", MAGENTA, 0.5, 0.5, 130, 0.8, 13) + vignette(), (568, 320), soft=True)

# --- the wheel of fortune of some titles

FORTUNE = {1: "#e4203a", 2: "#ff8418", 3: "#ffbe28", 4: "#1fb83e", 5: "#ffffff", 6: "#1e8bff", 7: "#8a2be2"}
sheet("zd_t_wheel_of_fortune", {
    "wo_s_wofrim.png": (366, 366, quarter(hoop(49.5, 44.6), right=True)),
    "wo_s_wofborder.png": (366, 366, quarter(hoop(45.2, 44, dark=False), right=True)),
    "wo_s_woflight.png": (18, 18, LAMP),
    "wo_s_wofglow.png": (110, 230, lit_slice(360 / 22, 0.035, 1.44)),
    "wo_s_wofarrow.png": (42, 46, needle()),
    **{f"wo_s_wofslice{i}.png": (98, 328, slice_of(tone, 360 / 22)) for i, tone in FORTUNE.items()},
    "wo_s_wofcenter.png": (170, 170, disc(ROYAL, "gold", 8)),
    "wo_s_freegames.png": (60, 36, word("FREE", WHITE, size=0.4, y=0.26) + word("GAMES", WHITE, size=0.36, y=0.74)),
}, phone=0.56)
picture("wo_s_background.jpg", 1024, 768, backdrop("#23379e", "#050720", GOLD, 0.4, 0.4, 110, 0.55, 14) + vignette(), (568, 320), soft=True)
