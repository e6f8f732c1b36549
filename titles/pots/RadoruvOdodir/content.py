from make.kit import *
from make.pots import amount_plate, centred_pots


def scatter_pots(t, symbol, pays, back):
    """One set holds all prizes of the scatter, so that only the best one pays."""
    pots = {f"JACKPOT {pot}": scatter(symbol, (0,) * (count - 1) + (pay,), set="SCATTERS", fixed=True)
            for pot, count, pay in ((3, 7, 50), (2, 8, 150), (1, 9, 1000))}
    t.machine(pays | pots | {"SOME": scatter(symbol, (0, 0, 0, 2, 5, 15), set="SCATTERS", fixed=True)}, back=back, apart={symbol: 4})
    t.keys(PotContributions="0.012,0.016,0.024")


t = Title("pkr", "safari", cast="lion elephant zebra crocodile")
t.symbols({"wild": 1, "pic2": 2, "pic3": 2, "pic4": 3, "bar3": 4, "bar2": 5, "bar": 5, "pic1": ("scatter lion", runs(2))})
scatter_pots(t, "pic1", {"wild": 750, "pic2": 120, "pic3": 80, "pic4": 50, "bar3": 25, "bar2": 15, "bar": 10}, 0.865)
centred_pots(t, plate="pot%slabel", title="pot%stitle", kind=Kind(1, 1, lambda f: amount_plate(f.colour())))
t.fonts({"f_luckiest100": 56}, colour=WHITE)
t.pictures({"potgrandcoins{l,r}": coins(56, 40), "pot{major,mini}coins": coins(90, 56)})
t.celebration(sound="awesome_sign", raised=46)

t = Title("slm", "ocean", cast="dolphin turtle crab octopus starfish")
t.symbols({"wild": 1.5, "pic1": 1.5, "pic4": 2, "pic5": 3, "bar3": 4, "bar2": 4, "bar": 6, "scatter": ("scatter pearl", runs(2))})
scatter_pots(t, "scatter", {"wild": 400, "pic1": 120, "pic4": 70, "pic5": 40, "bar3": 20, "bar2": 14, "bar": 8}, 0.865)
centred_pots(t, plate="%slabel", title="%s")
t.fonts({"potfont{grand,major,mini}": 36})
t.celebration(sound="awesome_sign", base=None)
t.pictures({"pbase": STAGE.sized(860, 500).changed(lambda stage: stage.at(0, 0, 740 / 860, 1))})  # it is shown off the middle
