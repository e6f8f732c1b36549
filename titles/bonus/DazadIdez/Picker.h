#pragma once

#include "titles/common/pickers/MatchPicker.h"
#include "titles/common/pickers/PrizeSets.h"

namespace stage {
class FiniteTimeAction;
}

class Pots;

const std::vector<std::string> JackpotColors{"yellow", "red", "blue"};

// One pick of three on one reel, for credits or that reel's pot.
class ZDLUBonusPicker: public MatchPicker {
public:
    static constexpr int Jackpot = -1; // in place of a number of total bets

    // What the picker needs of its title.
    struct Table {
        int reel = 0;
        const PrizeSets<int>* sets = nullptr;
        Pots* pots = nullptr;
        // Slides the reel's stack into view and calls back.
        std::function<void(std::function<void()>)> nudge;
        std::function<void(stage::Vec2 world)> revealed;
    };

    static PrizeSets<int> readSets(const Definition& bonus);

    MATCH_PICKER_DESIGN({.itemsToMatch = 1, .prompt = "BONUS_PICKER_PICK_AN_ITEM",
                         .music = "lu_pickermusic.m4a"})

    using MatchPicker::init;
    bool init(WithPicker* companion, Table given);

    void open() override;
    // It stays in view until `hidePrizesAction`.
    void close() override;
    stage::FiniteTimeAction* hidePrizesAction(float seconds);

private:
    void readConfig() override;
    std::vector<Cell> cells() const override;
    ZDPickerItemContent* createContent(Cell cell, const Prize& prize) override;
    void decideMatch(ZDPickerItem* last) override;
    void matched(ZDPickerItem* last) override;

    Table table;
};
