from make.kit import *

t = Title("kos", "arabia", cast="genie monkey sword chest ruby")
t.symbols({"wild": 1, "scatter": ("bonus lamp", 2), "pic1": 2, "pic2": 3, "pic3": 5, "pic4": 6, "pic5": 7})
t.machine({"wild": 500, "pic1": 140, "pic2": 60, "pic3": 25, "pic4": 16, "pic5": 9, "BONUS": bonus("scatter", {3: 1})},
          back=0.62, lines=9, apart={"scatter": 3})
WHEELS = [(1, 2, 10), (2, 3, 10), (1, 5, 8), (2, 4, 15), (1, 3, 25), (3, 5, 10), (2, 3, 50), (1, 2, 8), (2, 5, 20)]
t.keys(bonus={"feature": {"window": {"width": 3, "height": 3},
                          "Prizes": [f"0:72,{low}:15,{middle}:10,{high}:3" for low, middle, high in WHEELS]}})
t.celebration(sound="awesomesign")
RADIUS, CELL_SIZE = 108, (213, 144, ON_REELS)
SLICE = wheel_slice(4, RADIUS)._replace(phone=ON_REELS)
# The wheel's hub lies 50 below the cell's middle.
RIM = (hoop(49.7, 45, t.theme.metal, False) + disc(RED, t.theme.metal).inset(0.43)).at(-11.5 / 213, 4 / 144, 236 / 213, 236 / 144)
t.pictures({"bonuswofslide{blue,green,magenta,yellow}": SLICE, "bonuswofslideoff": SLICE._replace(draw=lambda f: wedge(darker(GREY, 0.6), 90, f.theme.metal)),
            "bonuswofslide{blue,green,magenta,yellow}glow": slice_light(4, RADIUS)._replace(phone=ON_REELS),
            "bonuswofbase": COLUMN, "bonuswofframe2": (*CELL_SIZE[:2], RIM, ON_REELS, True), "bonusframe1": glow_frame(0, 0).changed(lambda drawn: drawn.at(-0.06, -0.09, 1.12, 1.18)).sized(*CELL_SIZE),
            "bonuswofselector": WHEEL_ARROW.changed(lambda drawn: drawn.at(0.42, 0, 0.16, 0.24)).sized(*CELL_SIZE),
            "transitiondoorst": COVER.changed(lambda drawn: drawn.at(0, 0, 1, 2)).sized(213, 215),
            "transitiondoorsb": COVER.changed(lambda drawn: drawn.at(0, -1, 1, 2)).sized(213, 215), "otitleorpc": tip_title("WHEEL BONUS")})
t.fonts({"bonuswoffont": 40}, colour=WHITE)
t.sounds({"bonus_music": "music", "wheel_stop_prize": "coins", "wild_symbol": "sparkle", "bonus_transition": "transition"})
t.texts(HOTTIP_KOS_FEATURE=say.start("3 |", say.the_bonus).lines(1), PAYTABLE_KOS_FEATURE=say.starts(say.the_bonus) / say.while_winning)
