// Three bonus symbols close nine doors over the reels; the player opens prizes until a door ends
// the bonus. In the first title one door wins all, in the second one starts anew at a higher
// multiplier.

#include "titles/bonus/BonusPicker/Doors.h"
#include "titles/common/Title.h"

namespace {

using enum ZDPickerItemKind;

// Symbol numbers count from 1 in the order of `symbols`, so "wild", which comes first, is 1.
constexpr std::uint8_t wildId = 1;
// Both titles list "bonus" seventh and share this number; moving it in either list would make that
// title's pay table show another symbol.
constexpr std::uint8_t bonusId = 7;

using BPWithPicker = WithDoors;
using DPWithPicker = WithDoors;

PAY_TABLE(ZDBonusPickerPayTableDialog,
          {.rows = {{.symbols = {wildId}, .text = "PAYTABLE_SYMBOL_IS_WILD"},
                    {.symbols = {bonusId}, .text = "PAYTABLE_BONUS_PICKER_BONUS"}}})

class ZDBonusPickerReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7", "bar", "bell", "bills", "billions", "bonus"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDBonusPickerPayTableDialog>})

private:
    // Each kind that the definition's actions name needs a door here, or
    // `WithDoors::readDefinition` refuses the definition. No door sets `picksBefore`, so the bonus
    // may end with the first pick. The multiplier digits are left out, so no door gets a
    // multiplier label.
    BPWithPicker doors{
        *this,
        {.doors = {{.kind = Continue, .picture = "continue",
                    .sounds = {"bp_bonus_CONTINUES_01.caf", "bp_bonus_CONTINUES_02.caf"}},
                   {.kind = End, .picture = "end", .sounds = {"bp_bonus_ENDS.caf"}},
                   {.kind = WinAll, .picture = "allwins", .sounds = {"bp_bonus_WINALL.caf"}}},
         .credits = {.file = "bp_s_numbers.png", .cell = {{42, 48}, {21, 24}}, .gap = {-14, -7}}}};
};
IN_CATALOGUE(ZDBonusPickerReelsNode)

PAY_TABLE(ZDRureVavUruravuvPayTableDialog,
          {.rows = {{.symbols = {bonusId}, .text = "PAYTABLE_BONUS_PICKER_BONUS"}}})

class ZDRureVavUruravuvReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "bonus"},
                  .tunes = {2, 5},
                  .payTable = payTableOf<ZDRureVavUruravuvPayTableDialog>})

private:
    // End has `picksBefore` 2: with 0 or 1 picks made it can't be chosen and another door opens
    // instead; from the third pick on it can. End and LevelUp don't pay, so their value is 0 and
    // they show neither credits nor multiplier; just Continue doors carry both labels.
    DPWithPicker doors{
        *this,
        {.doors = {{.kind = Continue, .picture = "multiplier",
                    .sounds = {"dp_bonus_CONTINUES_01.caf", "dp_bonus_CONTINUES_02.caf"}},
                   {.kind = End, .picture = "end", .sounds = {"dp_bonus_ENDS.caf"},
                    .pays = false, .picksBefore = 2},
                   {.kind = LevelUp, .picture = "levelup", .sounds = {"dp_bonus_LEVELUP.caf"},
                    .pays = false}},
         .credits = {.file = "dp_s_numberscoins.png", .cell = {{48, 68}, {24, 34}},
                     .gap = {-10, -5}},
         .multiplier = {.file = "dp_s_numbersmultip.png", .cell = {{48, 56}, {24, 28}},
                        .gap = {-14, -7}}}};
};
IN_CATALOGUE(ZDRureVavUruravuvReelsNode)

}
