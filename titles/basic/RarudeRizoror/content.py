from make.kit import *

LOW_TITLE = tip_title("ALL COINS").sized(326, 66).changed(lambda title: title.at(0, 0.18, 1, 0.68))  # clear of the tip's two lines


def collecting(t, base, look, coins, collect, symbols, pays, name="COINS", **rules):
    """`coins`: {what a symbol is worth: how often on a reel}. The collect symbol counts as four, and a reel shows one amount at most:
    a count above four tells how many equal amounts are collected."""
    t.symbols({f"COLLECT={base}": (look, collect), **{f"C{worth}={base}": often for worth, often in coins.items()}, **symbols})
    t.machine(pays | {f"{name} {worth}": scatter(f"COLLECT C{worth}", (0, 0, 0, 0, worth, 2 * worth, 3 * worth), counts_as={"COLLECT": 4}, fixed=True)
                      for worth in coins}, apart={"COLLECT": 3, "C[0-9]*": 3}, **rules)
    code = t.code.upper()
    t.texts({f"HOTTIP_{code}_AWARDS": say.wins_these, f"HOTTIP_{code}_ONSCREEN": say.wins_in_view,
             f"PAYTABLE_{code}_INSTANTCREDITS": say.wins_these + " | " + say.wins_in_view})


t = Title("de", "arabia", cast="genie")
collecting(t, "specialbase", tile("round", VIOLET, "gold"), {3: 0.8, 5: (0.8, 0.6, 0.8), 8: (0.8, 0.6, 0.6), 10: 0.6, 12: (0.4, 0.6, 0.4), 15: (0.4, 0.2, 0.6),
                                                             20: 0.2, 25: 0.2, 50: 0.2, 100: (0.4, 0, 0.2)}, (0, 0, 0.4),
           {"wild": (1, 2, 1), "pic1": 3, "bar3": 3, "bar2": 4, "bar1": (4, 5, 5)},
           {"wild": 300, "pic1": 50, "bar3": 25, "bar2": 12, "bar1": 6, "PIC1 BAR3": 2})
t.celebration(sound=None, raised=60)
t.pictures({"specialcollect": symbol("collect genie"), "specialglow": glow(230, 200).coloured(YELLOW), "otitlefeature": tip_title("ALL COINS")})
t.fonts({"specialfont": 60})

t = Title("kt", "pets")
collecting(t, "blank", tile("square", TEAL, "gold"), {2: 1, 4: 0.8, 5: 0.8, 6: 0.6, 8: 0.4, 10: 0.4, 15: 0.2, 20: 0.2, 30: 0.2, 75: (0, 0, 0.2)}, (0, 0.4, 0),
           {"wild": 1, "pic1": 1.6, "bar3": 3.4, "bar2": 4.4, "bar": 5.6},
           {"wild": 300, "pic1": 130, "bar3": 20, "bar2": 10, "bar": 5, "PIC1 BAR3": 2})
t.celebration(sound="total_bonus_win")
t.pictures({"collect": symbol("collect bag"), "otitle": LOW_TITLE})
t.fonts({"creditsfonts": 64})
t.sounds({"collect_symbol": "coins"})

t = Title("lz", "fiesta")
collecting(t, "blank", halo(YELLOW, 1.0), {1: 1.6, 2: 1, 3: 0.6, 4: 0.4, 5: 0.4, 6: (0.2, 0.2, 0), 8: (0.2, 0, 0.2), 10: (0, 0.2, 0), 15: (0, 0.2, 0), 40: (0.2, 0, 0)}, (0, 0, 0.4),
           {"wild": runs(0.2), "pic1": runs(1, 2), "bar3": runs(1), "bar2": runs(1.4), "bar1": runs(2)},
           {"wild": 170, "pic1": 38, "bar3": 38, "bar2": 7, "bar1": 4, "PIC1 BAR3": 2}, name="SCATTER-CREDITS", lines=WAYS, bet=25)
t.celebration(sound="total_bonus_win")
t.pictures({"collect": symbol("collect chest"), "coinsbase": symbol("red token"), "ofeaturetitle": LOW_TITLE})
t.fonts({"coinsfont": 56})
