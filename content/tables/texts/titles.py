"""Texts that several titles show. A title's own stand in its table."""

from make.design import texts
from make.phrases import laid_out, say

SHARED = {
    "FREE_SPIN_MSG": say.free_spin,
    "FEATURE_FREE_SPIN": say.free_spin,
    "GO_FREEGAMES_STARTED": say.games_begin,
    "GO_FREEGAMES_FINISHED": say.games_over,
    "REDAZEREDERI_PICK_AN_ITEM": say.pick_an_item,
    **dict.fromkeys(("AOL_TOUCH_TO_START", "KOS_TOUCH_TO_START", "PWS_TOUCH_TO_START", "RIZEVEZAVU_TOUCH_TO_START", "RUDIRAV_TOUCH_TO_START",
                     "VEDADARIZO_TOUCH_TO_START", "ZERODARIRERIZOZ_TOUCH_TO_START"), say.touch_to_start),
    **dict.fromkeys(("AOL_LOCK_ALL_CELLS", "PWS_LOCK_ALL_CELLS", "RCR_LOCK_ALL_CELLS", "RIZEVEZAVU_LOCK_ALL_CELLS", "VEDADARIZO_LOCK_ALL_CELLS"),
                    say.lock_all_cells),
    **dict.fromkeys(("KOS_RETRIGGER", "RIZEVEZAVU_RETRIGGER", "VEDADARIZO_RETRIGGER"), say.once_more),
    "HOTTIP_MA_RAISE_LINE1": say.to_play_for(say.the_jackpot),
    "HOTTIP_MA_RAISE_LINE2": say.raise_bet,
    "HOTTIP_TDD_FEATURE": say.start(say.bonus_symbols(3), say.the_free_games).lines(2),
    "PAYTABLE_ALL_WAYS_3x3": say.all_ways(27),
    "PAYTABLE_ALL_WAYS_3x6": say.all_ways(216),
    "PAYTABLE_ALL_WAYS_6x3": say.all_ways(729),
    "PAYTABLE_FREE_GAMES": say.awards(say.free_games("%d")),
    "PAYTABLE_AWARDS_FREE_GAMES": say.awards(say.some_free_games),
    "PAYTABLE_BONUS_PICKER_BONUS": say.start(say.bonus_symbols(3), say.the_picker).lines(2),
    "PAYTABLE_REDAZEREDERI_BONUS": say.on_every_reel(say.starts(say.the_picker)),
    "PAYTABLE_ZUMORASPINS_FEATURE": say.on_a_line(say.symbols_with("%d", "|")) / say.spin_wheel(say.a_multiplier),
    "PAYTABLE_WOF_SYMBOL": say.in_centre(say.starts(say.the_wheel)),
    "PAYTABLE_MANY_MULTIPLIERS": say.multiply.lines(1),
    "PAYTABLE_MANY_MULTIPLIERS_2LINES": say.multiply.lines(2),
    "PAYTABLE_MULTIPLY_BY": "|" + say.multiplies("%d"),
    "PAYTABLE_RANDOMLY_MULTIPLIES": say.random_times("%s"),
    "PAYTABLE_SYMBOL_IS_WILD": say.wild,
    "PAYTABLE_SYMBOL_IS_WILD_AND_MULTIPLIES": say.wild_times("%d"),
    "PAYTABLE_SYMBOL_IS_WILD_AND_MULTIPLIES_SHORT": say.wild_times_short("%d"),
    "PAYTABLE_WILDMULTIPLIER_NUDGE": say.both(say.wild, say.nudges),
    # Between pictures.
    **dict.fromkeys((",", ",  "), say(",", "、", ",", ",", ",", ",", ",", ",", "、", ",")),
}
for key, phrase in SHARED.items():
    texts({key: laid_out(key, phrase)}, plain=phrase.plain)
