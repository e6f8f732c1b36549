from make.kit import *

t = Title("at", "olympus", colour="#1c3c98", scenery="clouds", cast="eagle bolt shield ship grapes", tile="square")
PLAIN = {"wild": (0, 0.5, 0.5), "pic1": runs(1, 2), "pic2": runs(2, 2), "pic3": runs(2), "pic4": runs(3), "pic5": runs(3)}
DOUBLING = {"wildx2": (0, 0.25, 0.25), "pic1x2": 0.25, "pic2x2": 0.25, "pic3x2": 0.5, "pic4x2": runs(0.25), "pic5x2": (runs(0.25), 0.5, 0.5)}
# Taller frames bring the title's wide rows back into the window.
t.symbols({name: (t.look(name).at(0, 0.13, 1, 0.74), count) for name, count in (PLAIN | DOUBLING).items()}, size=(190, 210))
t.machine({"pic1*": 100, "pic2*": 40, "pic3*": 15, "pic4*": 8, "pic5*": 5}, lines=WAYS, bet=50, times="*X2")
t.celebration(sound="total_bonus_win")
t.pictures({"otitlefeature": tip_title("DOUBLE UP")})
t.texts(HOTTIP_AT_FEATURE=say.marked_multiply("2x"), PAYTABLE_AT_FEATURE=say.marked_multiply("2x"))
