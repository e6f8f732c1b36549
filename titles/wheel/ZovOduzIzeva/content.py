from make.kit import *

SIZE = (160, 160)
GAMES = {6: 0.2, 10: 0.1, 12: 0.1, 16: 0.1}  # and how often on the middle reel

t = Title("bfg", "show")
WILD, FREE = (pie(tones, 4, 46) + hoop(49, 45) for tones in ((RED, ORANGE), (GREEN, TEAL)))
WILD_HUB, FREE_HUB = hub_word("WILD", VIOLET), hub_word("FREE\nGAMES", ROYAL)
TIMES = {f"wild{n}x": on_side(n - 2, f"{n}x") for n in range(2, 6)}
COUNTS = {f"fg{games}": on_side(side, str(games)) for side, games in enumerate(GAMES)}
WHOLE_WILD, WHOLE_FREE = sum(TIMES.values(), WILD) + WILD_HUB, sum(COUNTS.values(), FREE) + FREE_HUB
t.symbols({"W2=wild": (WHOLE_WILD, 0.2), "W3=wild": 0.1, "W4=wild": 0.1, "W5=wild": 0.1,
           **{f"FG{games}=freegames": (WHOLE_FREE, (0, share, 0)) if games == 6 else (0, share, 0) for games, share in GAMES.items()},
           "7": ("7red", 3), "bar3": 5, "bar2": 7, "bar1": 11}, size=SIZE)
t.machine({"W*": 100, "7": 60, "bar3": 20, "bar2": 10, "bar1": 4,
           **{f"BONUS#{games}": bonus(f"FG{games}", {1: games}, at=CENTRE) for games in GAMES}},
          back=0.695, lines=3, bet=5, times="W*", apart={"FG*": 3})
t.free_games({"W2": 1, "W3": 0.2, "FG*": 0})
t.celebration(sound="total_bonus_win", coins="bfgoins")
t.pictures({name: (*SIZE, drawn, ON_REELS) for name, drawn in
            (TIMES | COUNTS | {"wildcenter": WILD_HUB, "fgcenter": FREE_HUB} | {f"dimmed{side + 1}": side_cover(side, INK, 0.78) for side in range(4)}).items()})
t.pictures({"otitlefg": tip_title("FREE GAMES"), "oiconfg": (60, 60, WHOLE_FREE), "oiconwild": (84, 84, WHOLE_WILD)})
t.sounds({"wild_feature": "feature"})
t.texts(HOTTIP_BFG_FEATURE0=say.in_centre("|" + say.up_to(say.games(16))), HOTTIP_BFG_FEATURE1=say.wilds_up_to(5),
        PAYTABLE_BFG_MULTIPLIERS=say.wild_times(say.span(2, 5)).lines(2), PAYTABLE_BFG_FREEGAMES=say.in_centre(say.free_games(say.span(6, 16))).lines(2))
