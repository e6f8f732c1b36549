from make.kit import *

GAMES = {5: AZURE, 7: VIOLET, 10: RED}

t = Title("fg", "casino", colour="#b01830")
t.symbols({"wild": 1, "7": 3, "cherry": (6, 12, 6), "lemon": (15, 6, 9), "horseshoe": (8, 11, 14),
           **{f"free{games}games": (plaque("FREE GAMES", colour, lettering(str(games), INK, 0.6)), (0, 0.1, 0)) for games, colour in GAMES.items()}})
# Games on the machine's own reels, seven on average, so they bring seven bets and not eight.
t.machine({"wild": 400, "7": 160, "cherry": 15, "lemon": 8, "horseshoe": 4,
           **{f"FREE {games:02}": free_spins(f"free{games}games", {1: games}) for games in GAMES}}, back=0.73, apart={"free*": 5})
t.sounds("zd_fg_wild_symbol.caf")
