#pragma once

#include "titles/common/pickers/MatchPicker.h"
#include "titles/common/pickers/PrizeSets.h"

class Pots;

// Three of a colour win its multiplier: blue is the least of a set, red the largest.
class ZDDABonusPicker: public MatchPicker {
public:
    enum Colour { Green = 1, Blue = 2, Red = 3 };

    static PrizeSets<int> readSets(const Definition& bonus);

    MATCH_PICKER_DESIGN({.tapSound = "da_picker_tap.caf", .music = "da_picker_glowbackmusic.m4a",
                         .moved = {{2, 3}, {0.5f, 1}}})

    using MatchPicker::init;
    // Red wins the pot too, if there is one.
    bool init(WithPicker* companion, const PrizeSets<int>* sets, Pots* pot);

private:
    void readConfig() override;
    ZDPickerItemContent* createContent(Cell cell, const Prize& prize) override;
    void decideMatch(ZDPickerItem* last) override;
    void matched(ZDPickerItem* last) override;
    bool winsPot(int colour) const { return colour == Red && pot; }

    const PrizeSets<int>* sets = nullptr;
    Pots* pot = nullptr;
};
