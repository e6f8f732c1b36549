from make.kit import *

def with_triples(counts, joint=""):
    """Each symbol, and after it the rare form that triples."""
    rows = {}
    for name, count in counts.items():
        rows |= {name: count, f"{name.upper()}x3={name}{joint}x3": 0.2 if count < 4 else 0.4}
    return rows


t = Title("qz", "royal", colour="#a01860", cast="king prince queen crown key")
t.symbols(with_triples({"wild": 0.6, "7blue": 2, "7green": 2, "7red": 3, "pic3": 4, "pic4": 5, "pic5": 6}, "_"))
t.machine({"W*": 200, "7blue*": 60, "7green*": 45, "7red*": 25, "7*": 3, "pic3*": 15, "pic4*": 8, "pic5*": 5}, times="*x3")
t.celebration(sound="qr_awesomesign.caf", raised=24)
t.pictures({"otitle": tip_title("TRIPLE\nSYMBOLS").sized(230, 84)})
t.sounds({"multiplier_symbol": "sparkle"})
t.texts(HOTTIP_QZ_FEATURE=say.any_symbol_times(3).lines(1), PAYTABLE_VO_FEATURE=say.any_symbol_times(3))

t = Title("vo", "fire", colour="#8c1c14", cast="volcano dragon tiki ruby palm flame")
t.symbols(with_triples({"wild": 0.8, "pic1": 2, "pic2": 2, "pic3": 3, "pic4": 4, "pic5": 5, "pic6": 6}))
t.machine({"W*": 200, "pic1*": 60, "pic2*": 45, "pic3*": 25, "pic1* pic2* pic3*": 3, "pic4*": 15, "pic5*": 8, "pic6*": 5}, times="*x3")
t.celebration(sound="total_bonus_win")
t.pictures({"otitlefeature": tip_title("TRIPLE\nHEAT").sized(200, 84)})
t.texts(HOTTIP_VO_FEATURE=say.symbols_up_to(3))
