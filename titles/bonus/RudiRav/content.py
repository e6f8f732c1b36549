from make.kit import *
from make.look import nothing
from make.pots import three_pots

POT_COLOURS = {"mini": GREEN, "major": VIOLET, "grand": RED}


def prize_draws(t, credits, pots, ends):
    """`credits` and `pots`: {total bets: weight}. `ends`: the chance of the end in each step."""
    bet = t.main.bet
    prizes = {f"J{number}": each for number, each in enumerate(pots.items(), 1)} | {f"CR{bets:02}": (bets, weight) for bets, weight in credits.items()}
    weights = {name: weight for name, (_, weight) in prizes.items()}
    pays = {f"JACKPOT {name}" if name[0] == "J" else name: line(name, bets * bet) for name, (bets, _) in prizes.items()}
    draws = Machine(dict.fromkeys(["EOB", *prizes], 1), pays | {"SCATTER": free_spins("* -EOB", {1: 1})},
                    window=(1, 3), mask=2, lines=1, listed=False, bet=bet, weights=weights | {"EOB": sum(weights.values())})
    for step, chance in enumerate(ends, 1):
        end = round(sum(weights.values()) * chance / (1 - chance))
        draws["reels"][str(step)] = ",".join(f"{name}#{weight}" for name, weight in ({"EOB": end} | weights).items())
    t.keys(bonus=draws, PotContributions="0.008,0.006,0.004")
    t.celebration(sound="total_bonus_win")


t = Title("co", "farm", cast="pig cow", scenery="fields")
t.symbols({"wild": 1, "pic1": 3, "bar3": 5, "bar2": 7, "bar": ("bar1", 9), "bonus": ("bonus cow", 2)})
t.machine({"wild": 500, "pic1": 90, "bar3": 35, "bar2": 16, "bar": 8, "BONUS": bonus("bonus", {3: 1})}, back=0.685, apart={"bonus": 3})
prize_draws(t, {2: 300, 3: 280, 5: 200, 8: 120, 15: 50}, {20: 30, 75: 8, 500: 1}, (0, 0.15, 0.3, 0.45))
three_pots(t, "potlabel%s", "potword%s", "potfont")
# She stands behind the board on which the prizes show.
COW = (bouncing(character("cow")).changed(lambda drawn: drawn.at(0.13, 0, 0.74, 0.76)) + plate(340, 120).changed(lambda drawn: drawn.at(0, 0.6, 1, 0.34))).sized(360, 360, 0.42)
for step in range(30):
    t.pictures({f"a_cow_{step + 1:02}": COW._replace(draw=lambda f, step=step: COW.draw(f._replace(step=step, steps=30)))}, f"bonus{step // 15}")
t.pictures({"potcoins{l,r}": coins(80, 48), "potcoinsm": (330, 30, sum((heap(0.55, seed=3 + side).at(0.84 * side, 0, 0.16, 1) for side in (0, 1)), nothing())),
            "otitlebonusround": tip_title("BONUS ROUND"), "bwordbonus": words("BONUS", 300, 84), "bwordendofbonus": words("END OF\nBONUS", 260, 104),
            **{f"bword{pot}": words(f"{pot.upper()}\nJACKPOT", 280, 104).coloured(colour) for pot, colour in POT_COLOURS.items()}})
t.fonts({"bcoinsfont": 92})
t.sounds({"cow_moves_up": "rise", "cow_spins_reel": "tune", "feature_music": "music"})
t.texts(HOTTIP_CO_FEATURE=say.start("3 |", say.the_bonus).lines(1), PAYTABLE_CO_SCATTER=say.wild_except.lines(2),
        PAYTABLE_CO_FEATURE=say.start(say.bonus_symbols(3), say.the_bonus).lines(2))

t = Title("lol", "love", cast="rose heart")
t.symbols({"wild": 1, "pic1": 4, "bar3": 7, "bar2": 8, "bar": ("bar1", 10), "bonus": ("bonus heart", 1)})
t.machine({"wild": 500, "pic1": 110, "bar3": 35, "bar2": 18, "bar": 7, "BONUS": bonus("bonus", {2: 1})}, back=0.585, apart={"bonus": 3})
prize_draws(t, {1: 420, 2: 300, 3: 160, 5: 70, 10: 20}, {10: 24, 40: 5, 200: 1}, (0, 0.35, 0.5, 0.6))
three_pots(t, "pot%slabel", "pot%s", "potfont")
t.pictures({"pot{grandcoinsl,grandcoinsr,majorcoins,minicoins}": coins(60, 38), "otitlefeature": tip_title("LUCKY REELS"),
            "symfeatbase": plate(250, 200), "symfeatbaseframe": glow_frame(290, 240), "symfeatstencil": plate(124, 97),
            "symfeatspintoplay": words("SPIN\nTO PLAY", 190, 120), "symfeatendofbonus": words("END OF\nBONUS", 190, 120),
            **{f"symfeat{pot}": words(f"{pot.upper()}\nJACKPOT", 200, 120).coloured(colour) for pot, colour in POT_COLOURS.items()}})
t.fonts({"symfeatfont": 92})
t.sounds({"bonus_music": "music", "bonus_reelsymbol_coinprize": "coins", "bonus_reelsymbol_jackpot": "jackpot", "bonus_reelsymbolexpands": "rise"})
t.texts(HOTTIP_LOL_FEATURE=say.start(say.or_more(2), say.the_bonus), PAYTABLE_LOL_FEATURE=say.start(say.or_more(2), say.the_bonus))
