from make.kit import *

GAMES = {3: 20, 4: 20, 5: 20, 6: 15, 7: 10, 8: 8, 10: 5, 15: 2}  # and their chances

t = Title("bf", "west")
t.symbols({"WI=wild": ("wild buffalo", 0.5), "FG=freegames": (plaque("FREE GAMES", VIOLET, nothing()), (0, 0.5, 0)), "7blue": 2.5, "7green": 7, "bar2": 8, "bar1": 9,
           **{f"FG{games}=freegames": 0 for games in GAMES}})
t.machine({"WI FG*": 400, "7blue": 300, "7green": 18, "bar2": 8, "bar1": 4,
           **{f"GAMES {games}": free_spins(f"FG{games}", {1: games}, at=CENTRE, set="GAMES") for games in GAMES}},
          back=0.7, wilds="WI FG*", apart={"FG": 6}, mutable={"FG": {f"FG{games}": chance for games, chance in GAMES.items()}})
t.fonts({"fgnumbers": 84})
t.sounds({"respin": "swish", "freegames_symbol": "feature"})
t.texts(PAYTABLE_DOROVERIDAV_LOCK=say.in_centre(say.with_(say.free_games(say.up_to("%d")), say.a_held_wild)))
