"""All that a title's table is written with: `from make.kit import *`."""

# ruff: noqa: F401, F403
from make import shapes as s
from make.design import particles, plist
from make.looks import *
from make.kinds import *  # after the looks: where both have a name, a title means the kind
from make.machine import WAYS, Machine, bonus, cell, free_spins, line, path, pay_lines, scatter
from make.motifs import motif, sketch
from make.palette import *
from make.phrases import say
from make.strips import runs
from make.symbols import bar_stack, lettering, multiplier, plaque, ribbon, seven, tile, token, wild_sign
from make.title import Title
from make.wheels import WHEEL_SHADOW, beyond_hub, hub_glow, hub_word, on_side, pie, pointer, side_cover, slice_in, spin_button, spokes, wheel_sign

MIDDLE_ROW = path(2, 2, 2)
CENTRE = cell(1, 2)
