"""Sheets of everything that a title's table can name, each with its name under it."""

from make import jobs, kinds
from make import shapes as s
from make.canvas import Canvas
from make.motifs import MOTIFS, motif
from make.palette import NIGHT, WHITE
from make.pictures import write_png
from make.sceneries import SCENERIES
from make.symbols import symbol_look
from make.themes import THEMES, theme_for
from make.title import lobby_picture

WORDS = ("7red bar1 bar3 wild wildx2 wildx25 wild_base 7wild wildrespin wildkey x5 scatter bonus freegames jackpot jackpotgrand wof collect pic1 pic2x3 "
         "pic3mini royala royal10 7fire barice barmoon 7triple 7bluewof cherry2 lemonj bar2off wildup wildtriple dice5 chest5open creditsbase free8games "
         "stop amuletday wof_2 pic4feat pic12x 7gx2 wild3 prince cherrybar").split()
KINDS = """tall() tall(part=0) tip_title("FREE\\nGAMES") image("wild","7red") words("PICK") banner("BIGGER") button("OK") BADGE INFO plate(300,120)
display(300,80) glow(99,99) glow_frame(200,140) shadow(99,40) coins() POT_PLATE POT_WORD pot_name(150,30) meter() meter_fill() counter() wheel_slice(12) slice_light(12)
wheel_rim() wheel_hub("SPIN") WHEEL_ARROW LAMP_ON LAMP_OFF REEL_GLOW_SIDE COLUMN COVER CELL item() door() STAGE character() sparkle() explosion() lightning()
energy() turning_coin()""".split()


def _pages():
    """{name: (cells in a row, their width and height, [(label, look, its width and height)])}"""
    themes = {name: theme_for(name, name) for name in THEMES}
    themes["west"] = themes["west"]._replace(mascot="buffalo")
    frame = kinds.Frame(themes["orient"], "x2", "", 2, 6)
    usual = {words: eval(words, vars(kinds)) for words in KINDS}
    return {
        "motifs": (14, 110, 100, [(name, motif(name), 1, 1) for name in MOTIFS]),
        "themes": (6, 260, 146, [(name, theme.painted() + lobby_picture(name, theme)[2].at(0.27, 0.09, 0.46), 260, 146) for name, theme in themes.items()]),
        "sceneries": (6, 260, 146, [(name, theme_for(name, list(THEMES)[i % len(THEMES)], scenery=f"{name} day").painted(), 260, 146) for i, name in enumerate(SCENERIES)]),
        "symbols": (12, 128, 104, [(words, symbol_look(words, themes[name]), 190, 155) for name in ("egypt", "west") for words in (*WORDS, "blank", "blank")]),
        "kinds": (8, 190, 150, [(words, kind.draw(frame), kind.width, kind.height) for words, kind in usual.items()]),
    }


def _draw_page(task):
    folder, name = task
    columns, wide, high, cells = _pages()[name]
    page = Canvas(columns * (wide + 4), -(-len(cells) // columns) * (high + 20), 1)
    page.fill(s.box(0, 0, page.w, page.h), NIGHT)
    for i, (label, look, width, height) in enumerate(cells):
        x, y = i % columns * (wide + 4), i // columns * (high + 20)
        cell = Canvas(width, height, min(wide / width, high / height))
        look(cell)
        under = page.pixels[y : y + len(cell.pixels), x : x + cell.pixels.shape[1]]
        under[:] = cell.pixels + under * (1 - cell.pixels[..., 3:])
        page.fill(s.text(label, 14, x + wide / 2, y + high + 9, width=wide), WHITE)
    write_png(folder / f"{name}.png", page.bytes())


def draw(folder):
    folder.mkdir(parents=True, exist_ok=True)
    tasks = [(folder, name) for name in _pages()]
    with jobs.pool_for(len(tasks)) as pool:
        pool.map(_draw_page, tasks)
    return []
