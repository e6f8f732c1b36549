from make.kit import *

t = Title("sv", "arabia")
t.symbols({"wild": 1, "sinbad": ("prince", 6), "7blue": 3, "7red": 5, "7yellow": 8, "wof": (wheel_sign(numbered=False), 2)})
t.machine({"wild": 800, "7blue": 120, "sinbad": 70, "7red": 40, "7yellow": 15, "7*": 5, "BONUS": bonus("wof", {3: 10})},
          back=0.63, wilds="WILD", lines=1, bet=10, apart={"wof": 3})
t.keys(bonus={"WoFPrizes": "x5,x10,x3,x25,x4,x8,x15,x6", "WoFMultiplier": 1, "WoFMarkersWeights": "30,35,25,10"})


def marker(tone):
    return Kind(40, 40, lambda f: orb(tone), 0.425)


t.pictures({"wofslice": (316, 316, quarter(pie((ROYAL, MAGENTA), 8), right=True), 0.425, True), "wofborder": (366, 366, quarter(hoop(49.7, 42), right=True), 0.425, True),
            "wofglow": beyond_hub(slice_light(8, 310), 0.47), "wofindbase": pointer(GOLD, 84, 96),
            "b_wofind_x": marker(NIGHT), "b_wofind_u": marker(RED), "b_wofind_o": Kind(40, 40, lambda f: orb(LIME) + halo(WHITE, 0.9, 0.3, 1), 0.425),
            **spin_button("b_wofspinbase", "b_wofspin", 210), "dialogbase": plate(680, 340).sized(680, 340, 0.5),
            "dwinner": words("WINNER!", 400, 76), "dialogmultipbase": display(130, 72).sized(130, 72, 0.5)}, "wof")
t.background("wofback")
for name, cell_size in {"woffont": (64, 80), "dfontsmall": (36, 60), "dfontbig": (72, 132)}.items():
    t.digits(name, *cell_size, "0123456789.,x")
t.sounds({"transition": "transition", "roulette_symbol": "feature", "gajo_pintado": "tick", "roulette_winning_sign": "fanfare"})
t.texts(PAYTABLE_WOF_UP_TO_MARKERS=say.start(say.scatters(3), say.pointers(say.span(1, "%d"))))
