"""The lobby's pictures of all titles."""

from make import catalogue
from make import shapes as s
from make.design import design, sheet
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403
from make.pictures import DEVICES, stored
from make.themes import theme_for
from make.title import lobby_picture

PER_SHEET = 2

# The lobby reads a sheet in a frame, so they are small. Number 0 has what all pictures share.
for number, (code, name) in enumerate(catalogue.titles().items()):
    drawn = stored({device: design.thumbs.get(f"{code} {device}") for device in DEVICES})
    sheet(f"zd_t_moregames{1 + number // PER_SHEET}", {f"zd_s_{catalogue.asset_name(name)}_u.png": (150, 150, drawn)}, whole=True, small=True)


@look
def aura(c):
    """Light that shows around the edges of a picture."""
    c.fill(s.box(c.w * 0.05, c.h * 0.05, c.w * 0.9, c.h * 0.9, 24), GOLD, 1, c.w * 0.02)


def marquee(paint):
    """A sign with room around it: the lobby's ring of bulbs stands just inside its rim."""
    return panel(paint, rim_width=2, radius=6, inner=False).at(8 / 166, 7.5 / 56, 150 / 166, 41 / 56)


sheet("zd_t_moregames0", {
    "zd_s_comingsoon_u.png": lobby_picture("COMING SOON", theme_for("", "jewels", colour="#2a3560", light=SILVER, scenery="lights"),
                                           [word("?", "silver", size=0.8)]),
    "zd_s_featured.png": (184, 184, aura()),
    "zd_s_maintenance.png": (150, 150, panel(((0, "#ffe14a"), (1, "#ff9a18")), rim="steel", rim_width=3, radius=14, inner=False).at(0.02, 0.26, 0.96, 0.48)),
    "zd_b_newgame_u.png": (166, 56, marquee(((0, "#3ed85a"), (1, "#0c6a2c")))),
    "zd_b_hotgame_u.png": (166, 56, marquee(((0, "#ff5a3c"), (1, "#9a0c1c")))),
    "zd_b_favourite_u.png": (166, 56, marquee(((0, "#ff6fb5"), (1, "#8c1c7a")))),
    "zd_b_thumblight_u.png": (4.5, 4.5, disc(BROWN, "gold", 6, 0.2, 0)),
    "zd_b_thumblight_o.png": (9, 9, halo(YELLOW, 0.9, 0.5, 1.2)),
}, whole=True)
