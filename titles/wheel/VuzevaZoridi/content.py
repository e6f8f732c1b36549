from make.kit import *

WHEELS = {1: "wof", 2: "doublewof", 3: "triplewof"}

t = Title("cc", "circus", colour="#1a6fb8")
t.symbols({"7": ("7red", 3), "clown": 4, "bar3": 4, "bar2": 6, "bar1": 9,
           **{name: (wheel_sign(pointers), (0, 0.4 - 0.1 * pointers, 0)) for pointers, name in WHEELS.items()}})
t.machine({"7": 500, "clown": 200, "bar3": 80, "bar2": 40, "bar1": 20, "BAR*": 6,
           **{f"BONUS#{pointers}": bonus(name, {1: pointers}, at=CENTRE) for pointers, name in WHEELS.items()}},
          back=0.58, lines=1, bet=10, wilds="", apart={"*WOF": 3})
t.keys(bonus={"WoFMultiplier": 5,
              "WoFPrizes": "40,75,25,100,50,x10,30,150,60,25,200,45,x20,35,80,125,50,x5,30,90,60,400"})
t.texts(PAYTABLE_WOF_TITLE=say.in_centre(say.the_wheel), PAYTABLE_WOF_ONE_MARKER=say.starts(say.one_pointer).lines(2),
        PAYTABLE_WOF_MULTIPLE_MARKERS=say.starts(say.pointers("%d")).lines(2))
