"""Titles that are nothing but their symbols.

A symbol's row: its look, and how often it stands on each reel (one number for all three, or one for each).
"""

from make import shapes as s
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403
from make.title import MIDDLE, title

FIRE = ((0, "#fff3a0"), (0.4, "#ff9a18"), (1, "#c81e1e"))
ICE = ((0, "#ffffff"), (0.45, "#5cc8ff"), (1, "#1a4fc0"))


def seven(colour, rim="gold"):
    return emblem(s.SEVEN, colour, rim, inset=0.04)


title("3zurod", "3l", ("#3a1470", "#08051f", GOLD, s.CLOVER),
      symbols={"wild": (wild(GREEN), 1), "7b": (seven(AZURE), 3), "7g": (seven(GREEN), 3), "7r": (seven(RED), 2),
               "bar3": (bars(3, RED), 4), "bar2": (bars(2, VIOLET), 5), "bar1": (bars(1, AZURE), 6)},
      pays={"wild": 1000, "7r": 100, "7g": 40, "7b": 25, ("7b", "7g", "7r"): 5, "bar3": 8, "bar2": 4, "bar1": 1})

title("vod777edozudav", "aa", ("#10246e", "#050a2a", RED, s.star()), border="silver",
      names={"7wild": "W7", "barwild": "WBAR"},
      fits={"7wild": ("7red", "7blue", "7white"), "barwild": ("bar3", "bar2", "bar1")},
      symbols={"7red": (seven(RED), 2), "7blue": (seven(ROYAL), 3), "7white": (seven(((0, "#ffffff"), (1, "#b8c4e8")), "rose"), 4),
               "bar3": (bars(3, RED), 4), "bar2": (bars(2, "#e8ecff", "silver"), 5), "bar1": (bars(1, ROYAL), 6),
               "7wild": (wild(RED, "7", SILVER), 1), "barwild": (wild(ROYAL, "BAR", SILVER), 1)},
      pays={"7red": 75, "7blue": 30, "7white": 20, ("7red", "7blue", "7white"): 4, "bar3": 20, "bar2": 12, "bar1": 5})

title("derezuzuzoreroz", "a7", ("#4a0e5c", "#100418", PINK, s.SEVEN),
      names={"7wild": "W7", "barwild": "WBAR"},
      fits={"7wild": ("7red", "7blue", "7white"), "barwild": ("bar3", "bar2", "bar1")},
      symbols={"wild": (wild(MAGENTA), 1), "7wild": (wild(RED, "7"), 1), "7red": (seven(RED), 2), "7blue": (seven(AZURE), 3),
               "7white": (seven(((0, "#ffffff"), (1, "#b8c4e8"))), 4), "barwild": (wild(ROYAL, "BAR"), 1), "bar3": (bars(3, MAGENTA), 4),
               "bar2": (bars(2, VIOLET), 5), "bar1": (bars(1, AZURE), 6)},
      pays={"wild": 500, "7red": 50, "7blue": 20, "7white": 12, ("7red", "7blue", "7white"): 3, "bar3": 12, "bar2": 7, "bar1": 4})

title("zizevudure", "ar", ("#1a6aa8", "#06183c", WHITE, s.regular(6)), border="silver",
      symbols={"wild": (frost(9) + wild(AZURE, "WILD", SILVER), 1), "pic1": (face(WHITE, "round", muzzle="#eef4ff", nose=INK), 4),
               "pic2": (face("#8ea0c8", "point", muzzle=WHITE, eyes="#8fe6ff"), 5), "pic3": (face("#f4f7ff", "tuft", beak=GOLD, muzzle=WHITE), 6),
               "pic4": (fish(AZURE, CYAN), 7)},
      pays={"wild": 250, "pic1": 25, "pic2": 15, "pic3": 7, "pic4": 4})

title("classic", "cs", ("#7a1020", "#1c0408", GOLD, s.HEART), lines=MIDDLE,
      symbols={"pic1": (seven(RED), 2), "pic2": (bell(), 3), "pic3": (melon(), 4), "pic4": (plum(), 5), "pic5": (citrus(YELLOW), 6),
               "pic6": (cherries(), 4)},
      pays={"pic1": 300, "pic2": 100, "pic3": 40, "pic4": 15, "pic5": 10, "pic6": (0, 2, 6)})

title("ravovar9uzavi", "c9", ("#2c2a78", "#0a081e", YELLOW, s.CRESCENT),
      symbols={"wild": (wild(VIOLET, "WILD", CREAM), 1), "pic1": (face("#333b5c", "point", muzzle="#5b658c", eyes="#ffe14a", nose=PINK), 2),
               "pic2": (face("#f08a2c", "point", stripes="#a4521c", nose=PINK, muzzle=WHITE, eyes="#c8ff9a"), 3),
               "pic3": (face("#ffffff", "point", muzzle="#f6f0ff", eyes="#8fd8ff", nose=PINK), 4), "pic4": (fish(ORANGE), 5), "pic5": (bell(), 5),
               "pic6": (orb(PINK), 6)},
      pays={"wild": 800, "pic1": 120, "pic2": 50, "pic3": 25, "pic4": 12, "pic5": 8, "pic6": 5})

title("zurazudedore", "cr", ("#a03208", "#240a04", YELLOW, s.LEAF), names={"watermelon": "MELON"},
      symbols={"7": (seven(RED), 3), "bell": (bell(), 4), "cherry": (cherries(), 3), "orange": (citrus(ORANGE), 5), "watermelon": (melon(), 5)},
      pays={"7": 60, "bell": 25, "watermelon": 15, "orange": 10, "cherry": (0, 3, 20)})

title("rarozedo", "ch", ("#0e5a3c", "#031810", LIME, s.CLOVER),
      symbols={"wild": (wild(GREEN, "WILD", LIME), 1), "7red": (seven(RED), 2), "7blue": (seven(AZURE), 3), "7green": (seven(GREEN), 4),
               "barred": (bars(1, RED), 4), "barblue": (bars(1, AZURE), 5), "bargreen": (bars(1, GREEN), 6)},
      pays={"wild": 500, "7red": 75, "7blue": 25, "7green": 15, ("7red", "7blue", "7green"): 4, "barred": 15, "barblue": 10, "bargreen": 5})

title("zivozerazado", "dg", ("#0c3a78", "#040a24", CYAN, s.regular(8)), border="silver",
      symbols={"emerald": (gem(GREEN, "square"), 5), "emerald2x": (gem(GREEN, "square") + times(2, GREEN), 2),
               "emerald3x": (gem(GREEN, "square") + times(3, GREEN), 1), "ruby": (gem(RED, "round"), 5),
               "ruby2x": (gem(RED, "round") + times(2, RED), 2), "ruby3x": (gem(RED, "round") + times(3, RED), 1),
               "saphire": (gem(AZURE, "oct"), 5), "saphire2x": (gem(AZURE, "oct") + times(2, ROYAL), 2),
               "saphire3x": (gem(AZURE, "oct") + times(3, ROYAL), 1), "wild": (glint(0.6) + gem("#dff4ff", "round", "gold") + wild(AZURE).inset(0.22), 1)},
      multipliers={f"{gem}{n}x": n for gem in ("emerald", "ruby", "saphire") for n in (2, 3)},
      pays={"wild": 1500, **{(gem, f"{gem}2x", f"{gem}3x"): pay for gem, pay in (("ruby", 3), ("saphire", 2), ("emerald", 1))}})

title("zodavezevu", "fi", ("#8c1c0c", "#0a1c5c", ORANGE, s.FLAME),
      symbols={"wild": (flames() + frost(5).faded(0.75) + wild(VIOLET), 1), "7fire": (flames(size=1) + emblem(s.SEVEN, FIRE, inset=0.1), 2),
               "7ice": (frost() + emblem(s.SEVEN, ICE, "silver", inset=0.1), 3), "barfire": (flames(size=1) + bars(1, RED), 5),
               "barice": (frost() + bars(1, AZURE, "silver"), 6), "bellfire": (flames(size=1) + bell().inset(0.1), 4),
               "bellice": (frost() + bell("silver").inset(0.1), 5)},
      pays={"wild": 800, "7fire": 75, "7ice": 40, ("7fire", "7ice"): 12, "bellfire": 15, "bellice": 12, ("bellfire", "bellice"): 3,
            "barfire": 8, "barice": 4})

title("ruvadavizovud", "gs", ("#b06a10", "#2c1204", YELLOW, s.LEAF),
      symbols={"wild": (wild(ORANGE, "WILD", YELLOW), 1), "pic5": (face("#f0b040", "round", mane="#a4521c"), 2),
               "pic4": (face("#e8952c", "point", stripes=INK), 3), "pic3": (face("#8a94b0", "flap", muzzle="#b8c2da"), 4),
               "pic2": (face("#6b3a1c", "side", horns=CREAM, muzzle="#d8a070"), 5), "pic1": (face("#7b4a24", "round"), 6)},
      pays={"wild": 1000, "pic5": 120, "pic4": 25, "pic3": 10, "pic2": 4, "pic1": 2})

title("rerizevira", "gw", ("#4a3208", "#100a02", GOLD, s.box(10, 30, 80, 40, 8)),
      symbols={"wild": (wild(RED, "WILD", YELLOW), 1), "ingot3": (ingot(3), 2), "ingot2": (ingot(2), 3), "ingot1": (ingot(1), 4),
               "7": (seven(RED), 4, 9, 6), "bar": (bars(1, "#7a4a10"), 10, 5, 8)},
      pays={"wild": 800, "ingot3": 75, "ingot2": 25, "ingot1": 10, ("ingot3", "ingot2", "ingot1"): 3, "7": 8, "bar": 3})

title("vovezavaz", "hn", ("#b01808", "#200402", ORANGE, s.FLAME),
      names={"hot": "WHOT"},
      symbols={"hot": (flames(size=1) + wild(RED, "HOT", YELLOW), 1), "7red": (seven(RED), 2), "7green": (seven(GREEN), 3),
               "7blue": (seven(AZURE), 4), "bar3": (bars(3, RED), 4), "bar2": (bars(2, ORANGE), 6), "bar1": (bars(1, GOLD), 6)},
      pays={"hot": 500, "7red": 60, "7green": 30, "7blue": 15, ("7red", "7green", "7blue"): 5, "bar3": 15, "bar2": 8, "bar1": 6})

title("duv5odavo", "hw", ("#6a1080", "#14031c", MAGENTA, s.star(4, 0.3)),
      names={"2x": "W2X", "3x": "W3X", "5x": "W5X"}, multipliers={"2x": 2, "3x": 3, "5x": 5},
      symbols={"7": (seven(RED), 3, 6, 9), "Bell": (bell(), 6, 12, 6), "Lemon": (citrus(YELLOW), 14, 5, 8), "2x": (wild(AZURE, "2x"), 1, 0, 0),
               "3x": (wild(GREEN, "3x"), 0, 1, 0), "5x": (wild(RED, "5x"), 0, 0, 1)},
      pays={"7": 10, "Bell": 4, "Lemon": 1})

title("dodidedozidivivaz", "jd", ("#0c6a4c", "#031a14", LIME, s.CLOVER),
      names={"wildx8": "WX8", "wildx3": "WX3", "wildx2": "WX2"}, multipliers={"wildx8": 8, "wildx3": 3, "wildx2": 2},
      symbols={"wildx8": (wild(RED, "x8"), 0, 1, 0), "wildx3": (wild(VIOLET, "x3"), 0, 0, 1), "wildx2": (wild(AZURE, "x2"), 1, 0, 0),
               "pic1": (face("#3fae49", "tuft", horns="gold", muzzle="#a8e070", eyes="#ffe14a", teeth=True), 3, 6, 8),
               "pic2": (face(WHITE, "round", patches=INK, muzzle=WHITE), 6, 12, 6), "pic3": (flower(PINK), 14, 5, 9)},
      pays={"pic1": 8, "pic2": 3, "pic3": 1})
