from make.kit import *

t = Title("bry", "fruit", colour="#6a1c88", cast="strawberry grapes cherry lemon apple", tile="none")
# A symbol is stacked on one reel and rare on the others, so that few ways win together.
COUNTS = {"wild": (0, 0.5, 0), "pic1": (0.5, 0.5, runs(8, 2)), "pic2": (1, runs(7), runs(1, 2)), "pic3": (runs(7), 1, runs(1, 2)), "pic4": (2, runs(7), 3),
          "pic5": (runs(7), 2, 3)}
COLOURS = (MAGENTA, CREAM, LIME, AZURE, VIOLET, ORANGE)


def brick(name, colour):
    """As low as a row, in a frame of the usual height, which sets the rows' pitch."""
    picture = lettering("WILD", colour).inset(0.14) if name == "wild" else t.look(name).inset(0.04)
    return (panel(rich(colour), "gold", 3, 14, inner=False) + picture).at(0, 0.28, 1, 0.44)


t.symbols({name: (brick(name, colour), count) for (name, count), colour in zip(COUNTS.items(), COLOURS)})
# The title also knows a line for each way, but a bet on 216 lines is more than most players can afford.
t.machine({"pic1": 1200, "pic2": 120, "pic3": 60, "pic4": 35, "pic5": 20}, lines=WAYS, bet=25, window=(3, 8))
t.celebration(sound="bry_awesomesign.m4a", font="ppfont")
t.pictures({"ofreature": tip_title("216 WAYS")})
t.texts(HOTTIP_BRY_FEATURE=say.stacked)
