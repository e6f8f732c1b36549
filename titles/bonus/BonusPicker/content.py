from make.kit import *


def on_door(kind, *place):
    """A door's halves move by a third of their frame, so the cell is the frame's middle two thirds."""
    return kind.changed(lambda drawn: drawn.at(*place or (0, 0, 1, 1)).at(0, 1 / 6, 1, 2 / 3)).sized(213, 217, (92, 91))


def doors(t, sign, prizes):
    t.pictures({"base": on_door(plate(213, 144).coloured(darker(t.theme.colour, 0.4))), "doort": on_door(door()), "doorb": on_door(door(False)),
                "sign": on_door(symbol(sign), 0.25, 0.14, 0.5, 0.72), **prizes}, "bonus")
    t.sounds({"bonus_CONTINUES_01": "coins", "bonus_CONTINUES_02": "win", "bonus_ENDS": "fall"})


def under_prize(text, colour):
    return on_door(banner(text).coloured(colour), 0.04, 0.54, 0.92, 0.38)


def alone(text, colour):
    return on_door(plate(213, 144).coloured(colour) + words(text).changed(lambda drawn: drawn.inset(0.14)))


t = Title("bp", "city")
t.symbols({"wild": 1, "7": ("7red", 2), "bar": ("bar1", 4), "bell": 6, "bills": 8, "billions": ("vault", 4), "bonus": ("bonus key", 2)})
t.machine({"wild": 500, "7": 150, "billions": 50, "bar": 30, "bell": 15, "bills": 8, "BONUS": bonus("bonus", {3: 1})},
          back=0.675, lines=9, apart={"bonus": 3})
t.keys(bonus={"prizes": "1,2,2,3,4,5,6,8,14", "actions": "CC,CC,CC,CC,CC,CC,EB,EB,WA"})
doors(t, "key", {"continue": under_prize("PICK AGAIN", GREEN), "end": under_prize("END", RED), "allwins": under_prize("WIN ALL", MAGENTA)})
t.digits("numbers", 42, 48, "0123456789.,Mk")
t.sounds({"bonus_WINALL": "jackpot"})

t = Title("dp", "spooky")
t.symbols({"wild": 1, "pic1": 2, "pic2": 3, "pic3": 5, "pic4": 6, "pic5": 8, "bonus": ("bonus lantern", 2)})
t.machine({"wild": 500, "pic1": 150, "pic2": 60, "pic3": 25, "pic4": 15, "pic5": 8, "BONUS": bonus("bonus", {3: 1})},
          back=0.64, apart={"bonus": 3})
t.keys(bonus={"prizes": "1,1,1,2,2,2,3,4,6", "actions": "CC,CC,CC,CC,CC,CC,UP,EB,EB"})
doors(t, "moon", {"multiplier": on_door(plate(213, 144).coloured(GREEN)), "end": alone("END", RED), "levelup": alone("LEVEL\nUP", AZURE)})
t.digits("numberscoins", 48, 68, "0123456789.,Mk")
t.digits("numbersmultip", 48, 56, "0123456789x")
t.sounds({"bonus_LEVELUP": "rise"})
