from make.kit import *

t = Title("pb", "farm")
t.symbols({"7red": 1.8, "7blue": 5, "7yellow": 7, "COIN=pb_s__0000_coin.png": ("gold coin", 5), "7bonus": ("free pig", 1.6)})
t.machine({"7RED": line("7red", 250, fixed=True), "COIN": 25, "7blue": 15, "7yellow": 6, "SCATTER": free_spins("7bonus", 8)}, back=0.705, apart={"7bonus": 3})
t.keys(cumulative={"symbols": ["COIN"], "prizes": ["1:1", "3:3", "5:8", "8:20", "11:60"]})
t.sounds({"feature_starts": "feature", "feature_ends": "fanfare", "accumulated_coin": "coins"})
t.texts(PIGGYBANK_COINS_ACCUMULATE=say.in_free_games(say.saved_from_middle_row).lines(2),
        PIGGYBANK_COINS_PAYS_ONE="%d", PIGGYBANK_COINS_PAYS_RANGE="%d - %d", PIGGYBANK_COINS_PAYS_MORE="%d+",
        PIGGYBANK_FIRST_COIN=say.one_more_coin("%d"), PIGGYBANK_FIRST_COINS=say.more_coins("%d"),
        PIGGYBANK_MORE_COIN=say.one_more_coin("%d"), PIGGYBANK_MORE_COINS=say.more_coins("%d"),
        PIGGYBANK_TOTAL_COINS=" - " + say.in_the_bank("%d"), PIGGYBANK_CREDITS_COINS=say.bank_pays("%d", "%d"))
