#pragma once

#include "titles/common/pickers/MatchPicker.h"
#include "titles/common/pickers/PrizeSets.h"

class BetGate;
class PotBox;
class Pots;

// Three of a kind win a multiplier, free games or the jackpot.
class ZDJJBonusPicker: public MatchPicker {
public:
    enum Kind { Multiplier = 1, FreeGames = 2, Jackpot = 3 };

    // What the picker needs of its title.
    struct Table {
        const PrizeSets<Prize>* sets = nullptr;
        Pots* pots = nullptr;
        const PotBox* box = nullptr;
        bool hasJackpot = false; // else its items are multipliers
        std::function<void(int games)> wonFreeGames;
    };

    static PrizeSets<Prize> readSets(const Definition& bonus);

    MATCH_PICKER_DESIGN({.tapSound = "jj_tap_option.caf", .music = "jj_pickermusic.m4a",
                         .rowsCloser = {.tablet = 11, .phone = 5}})

    using MatchPicker::init;
    bool init(WithPicker* companion, Table given);

private:
    void readConfig() override;
    ZDPickerItemContent* createContent(Cell cell, const Prize& prize) override;
    void decideMatch(ZDPickerItem* last) override;
    void revealed(ZDPickerItem* item) override;
    void matched(ZDPickerItem* last) override;
    void showJackpotCelebration(const ZDPickerItem* item);

    Table table;
};
