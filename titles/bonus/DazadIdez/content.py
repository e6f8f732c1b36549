from make.kit import *
from make.look import nothing

t = Title("lu", "irish")
COLOURS = {"yellow": GOLD, "red": RED, "blue": ROYAL}
CELL_SIZE = (196, 140, ON_REELS)
RARE = runs(0.1)
t.symbols({"wild": 2, **{f"special{name}": (item("pot").coloured(colour).sized(*CELL_SIZE), tuple(RARE if reel == own else 0 for reel in range(3)))
                         for own, (name, colour) in enumerate(COLOURS.items())},
           "7green": 3, "7violet": 5, "bar3": 6, "bar2": 8, "bar1": 10})
t.machine({"wild": 600, "7green": 120, "7violet": 60, "bar3": 35, "bar2": 20, "bar1": 10,
           **{f"BONUS{pot}": bonus(f"special{name}", {1: base}, index=pot, maxMatchingsPerReel=1)
              for pot, (name, base) in enumerate(zip(COLOURS, (40, 100, 60)), 1)}}, back=0.55, lines=5)
t.keys(PotContributions="0.008,0.012,0.01", bonus={"prizes": "(J:3,3:58,7:39):2;(J:3,4:77,25:20):1"})
t.celebration(sound="awesome_sign")


def heaps(width, height, *places):
    return Kind(820, height, lambda f: sum((heap(0.55, seed=3 + i).at(x - width / 1640, 0, width / 820, 1) for i, x in enumerate(places)), nothing()), (350, height * 0.44))


for name, colour in COLOURS.items():
    t.pictures({f"jackpotbase{name}": POT_PLATE.sized(214, 46, (94, 21)), f"specialbase{name}": plate(0, 140).sized(*CELL_SIZE),
                f"specialmoneyicon{name}": symbol("bag").sized(140, 114), f"specialglow{name}": glow_frame(0, 0).sized(216, 160, ON_REELS),
                f"specialjackpot{name}": words("JACKPOT", 176, 54).sized(176, 54, 0.5)})
t.pictures({"jackpotword": pot_name(110, 22), "jackpotcoinsback": heaps(90, 56, 0.06, 0.94), "jackpotcoinsfront": heaps(56, 30, 0.347, 0.653),
            "otitlebonus": tip_title("PICK BONUS"), "a_explosion_{01..14}": explosion(150),
            "oimage": Kind(174, 44, lambda f: sum((item("pot").coloured(colour).draw(f).at(i / 3, 0, 0.32, 1) for i, colour in enumerate(COLOURS.values())), nothing()))})
t.fonts({"jackpotfont": 34})
t.fonts({"specialfont{yellow,red,blue}": 76}, colour=YELLOW)
t.sounds({"pickermusic": "music", "symbol_explosion": "boom", "symbols_move": "nudge"})
t.texts(HOTTIP_LU_AWARDS="|" / say.awards(say.either(say.some_coins, say.a_jackpot)).lines(1),
        PAYTABLE_LU_AWARDS=say.awards(say.either(say.some_coins, say.a_jackpot)).lines(1))
