#pragma once

#include "titles/common/pickers/MatchPicker.h"

namespace stage {
class FiniteTimeAction;
}

class Pots;

// Nine items over the reels, three for each pot. The first trio is that of the pot which the slot
// has drawn, and wins it.
class PotPicker: public MatchPicker {
public:
    // What the picker needs of its title.
    struct Table {
        Pots* pots = nullptr;
        std::vector<std::string> names{};
        int jackpotIndex = 0;
        std::function<stage::FiniteTimeAction*()> animateJackpotTitle;
        std::function<void(std::int64_t coins, std::function<void()> then)> celebrate;
    };

    using MatchPicker::init;
    bool init(WithPicker* companion, Table given);

    void open() override;
    void close() override;

protected:
    struct Look {
        std::vector<std::string> covers{};
        std::string matchSound{};
    };
    virtual Look look() const = 0;

    Table table;

private:
    void readConfig() override;
    void decideMatch(ZDPickerItem*) override;
    void matched(ZDPickerItem*) override;
    void showSymbols(bool shown) const;
};

// Its items glitter, and their words blink.
class ZDOTLBonusPicker: public PotPicker {
public:
    MATCH_PICKER_DESIGN({.tapSound = "otl_anyoption_picked.m4a", .music = "otl_picker_music.m4a",
                         .rowsCloser = {.tablet = 4, .phone = 2}})

private:
    Look look() const override
    {
        return {.covers = {"pickmereelcover", "pickmereelcovershadow"},
                .matchSound = "otl_winnngcomnination_picked.m4a"};
    }
    ZDPickerItemContent* createContent(Cell cell, const Prize& prize) override;
};

// A glow runs over its items.
class ZDPYBBonusPicker: public PotPicker {
public:
    MATCH_PICKER_DESIGN({.tapSound = "pyb_feature_option_picked.m4a",
                         .music = "pyb_bonus_music.m4a",
                         .rowsCloser = {.tablet = 16, .phone = 7.5f}})

private:
    Look look() const override
    {
        return {.covers = {"bjackpotreelcover", "bjackpotreelshadow"},
                .matchSound = "pyb_feature_3matched.m4a"};
    }
    ZDPickerItemContent* createContent(Cell cell, const Prize& prize) override;
};
