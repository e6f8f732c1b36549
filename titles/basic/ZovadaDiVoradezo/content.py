from make.kit import *

# Parts that are so high just meet when they are pulled together.
PART = (190, 143)
COURT = {"pic1": ("king", "KING", RED), "pic2": ("queen", "QUEEN", VIOLET), "pic3": ("prince", "JACK", GREEN)}


def part(name, number):
    motif_name, word, colour = COURT[name]
    return tall(motif_name, word, part=number).coloured(colour).sized(*PART)


t = Title("pa", "royal", colour="#203c98", scenery="palace")
# Every spin turns the three kinds of mystery stacks into pictures.
t.symbols({"wild": 2, "PIC1=pic1a": (part("pic1", 0), runs(1)), "PIC2=pic2a": (part("pic2", 0), runs(1)), "PIC3=pic3a": (part("pic3", 0), runs(2)),
           "XX=blank": 4, "MA=blank": runs(1), "MB=blank": runs(1), "MC=blank": runs(1)}
          | {f"{name}{letter}": (part(name, number), 0) for number, letter in ((1, "b"), (2, "c")) for name in COURT}, size=PART)
t.machine({"wild": 400, "pic1": 90, "pic2": 8, "pic3": 3},
          mutable={"MA": {"pic1": 1, "pic2": 2}, "MB": {"pic2": 2, "pic3": 1}, "MC": {"pic1": 1, "pic2": 1, "pic3": 1}})
t.pictures({name: tall(motif_name, word).coloured(colour).sized(80, 165, (30, 62)) for name, (motif_name, word, colour) in COURT.items()})
