from make.kit import *

t = Title("gdv", "olympus", scenery="clouds")
t.symbols({"WR=wildrepeatwin": (0, 3, 0), **{f"W{n}=wildx{n}": (0, 1, 0) for n in (2, 3, 5)},
           "pic1": 6, "pic2": 8, "pic3": runs(9, 2), "bar3": 5, "bar2": 6, "bar": 7, "scatter": 4})
t.machine({"pic1": 80, "pic2": 50, "pic3": 30, "bar3": 25, "bar2": 15, "bar": 10, "pic1 pic2": 4, "BAR*": 3,
           "RESPIN": free_spins("WR", {1: 1}, at=CENTRE), "BONUS": bonus("scatter", 10)}, back=0.68, lines=3, bet=3, times="W*", apart={"W* scatter": 3})
t.free_games({"WR": (0, 9, 0), "scatter": 0})
t.keys(prizes="WR:3,W2:5,W3:3,W5:1", bonus={"prizes": "WR:3,W2:3,W3:4,W5:2"})
t.celebration(sound="awesome_sign")
t.pictures({"oimgfeature": image("wildx2", "wildrepeatwin", "wildx5", size=72), "otitlefeature": tip_title("RESPIN WILD"), "otitlefg": tip_title("FREE GAMES")})
t.sounds({"respin": "rise", "multiplier": "hit"})
t.texts(HOTTIP_GDV_FEATURE=say.in_centre(say.respins_reel), HOTTIP_GDV_FREEGAMES=say.award("3 |", say.games(10)), PAYTABLE_GDV_RESPIN=say.in_centre(say.respins_reel),
        PAYTABLE_GDV_MULTIPLIER=say.multiply, PAYTABLE_GDV_FREE_GAMES=say.award("3 |", say.free_games("%d")))
