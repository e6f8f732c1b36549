from make.kit import *
from make.look import nothing

NYMPHS = (AZURE, YELLOW, RED)  # the colours of their sparks

t = Title("ng", "magic", cast="unicorn butterfly frog mushroom lotus", scenery="forest", colour="#1c7a6c")
nymphs = {f"pic{number}": (tile("round", colour, "silver") + motif("queen", colour).inset(0.1), 1) for number, colour in enumerate(NYMPHS, 1)}
t.symbols({"wild": 1} | nymphs | {"pic4": ("butterfly", 4), "pic5": ("lotus", 4), "bar1": 5})
t.machine({"wild": 400, "pic1": 100, "pic2": 75, "pic3": 50, "pic4": 20, "pic5": 10, "bar1": 4}, back=0.67, stretch=1.1)
t.keys(PotContribution=0.24, CoinsToAccumulate=6)
t.pictures({"flabel": POT_PLATE.sized(420, 54, (185, 24)), "flabeltitle": image(*(look for look, _ in nymphs.values()), size=40),
            "a_fanimlabel_{01..25}": energy(220, 40), "a_fanimsymbol_{01..17}": sparkle(90, 70), "otitle": tip_title("THREE NYMPHS")})
t.loose({"backgroundmaintop": (760, 44, sum((motif(("flower", "leaf")[place % 2]).at(place / 19, 0, 1 / 19, 1) for place in range(19)), nothing()), 0.43)})
t.fonts({"fjackpotfont": 44, "fcountfont": 34}, letters="/")
t.celebration("fp", title="fptitle", sound="awesomesign")
t.sounds({"particles_fly": "sparkle"})
t.texts(HOTTIP_NG_LINE1=say.a_point_for, HOTTIP_NG_LINE2=say.points_win(6).lines(1),
        PAYTABLE_RERURORUVAVA_FEATURE=(say.a_point_for + say.all_nymphs).lines(2) / say.points_win(6))
