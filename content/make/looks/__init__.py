"""The looks that the tables are written in: buttons, panels, signs, and all that can stand on a reel."""

# ruff: noqa: F401, F403
from make.look import Look, look, nothing
from make.looks.faces import *
from make.looks.fruit import *
from make.looks.jewels import *
from make.looks.money import *
from make.looks.reels import *
from make.looks.signs import *
from make.looks.surfaces import *
from make.looks.things import *
