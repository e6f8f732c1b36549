from make.kit import *

t = Title("tp", "jewels")
t.symbols({"wild": 1, "7blue": 3, "7red": 4, "7violet": 6, "7yellow": 8, "7pic1": ("bonus brilliant", 2)})
t.machine({"wild": 600, "7blue": 120, "7red": 60, "7violet": 25, "7yellow": 12, "7violet 7yellow": 4, "BONUS": bonus("7pic1", 8)},
          back=0.304, lines=1, bet=25, apart={"7pic1": 3})  # the multipliers are 2.4 on average, and 4.1 in free games
t.free_games({}, {"SCATTER": free_spins("7pic1", 8)})
t.keys(multipliers="1:50,2:25,3:12,5:8,10:4,25:1", bonus={"multipliers": "2:40,3:30,5:15,8:8,10:5,25:2"})
t.fonts({"ffont": 66})
t.pictures({"flabel": display(150, 66), "ftitle": pot_name(170, 34, "MULTIPLIER", tab_height=30),
            "fornaments": Kind(240, 52, lambda f: motif("ruby").at(0, 0, 0.22, 1) + motif("ruby").at(0.78, 0, 0.22, 1))})
t.sounds({"freespins": "feature", "feature_multiplier": "rise"})
t.texts(PAYTABLE_RIRAVURAVO_FREESPINS=tuple(say.on_every_reel(say.free_games("%d"))), PAYTABLE_RIRAVURAVO_MULTIPLIER=tuple("|" + say.random_multiplier))
