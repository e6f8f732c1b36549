from make.kit import *

FACES = {f"FACE{n}": tuple(int(reel == n % 3) for reel in range(3)) for n in range(1, 7)}

t = Title("bk", "city")
t.symbols({"wild": 3, "pic1": 8, "7yellow": 16, "7green": 20, "7blue": 27, "BONUSWORD=bonusbase": ("violet token", 6),
           **{f"{name}=bonusbase": count for name, count in FACES.items()}, "M=": 0})
t.machine({"wild": 300, "pic1": 120, "7yellow": 20, "7green": 8, "7blue": 4,
           "SCATTER-CREDITS": scatter("FACE*", {1: 1, 2: 6, 3: 60}, fixed=True), "BONUS": bonus("BONUSWORD", 10)},
          back=0.715, lines=3, bet=3, apart={"BONUSWORD FACE*": 3})
t.free_games({"M": runs(6)}, {"SCATTER": free_spins("BONUSWORD", 10)}, mutable={"M": {"wild": 1, "pic1": 3, "7yellow": 3}})
t.pictures({"bonusword": words("BONUS", 140, 44)._replace(phone=ON_REELS), "bonussymbol": t.look("violet token") + lettering("BONUS", VIOLET).at(0.13, 0.36, 0.74, 0.28)})
t.fonts({"bonusnumbers": 52})
t.sounds({"freespins": "feature"})
t.texts(PAYTABLE_BK_INSTANT_CREDITS=say.pays_shown, PAYTABLE_BK_FREE_GAMES=say.award("3 |", say.free_games("%d")))
