#pragma once

#include "slot/machine/picker/ZDBonusPicker.h"
#include "ui/Layout.h"

namespace stage {
class FiniteTimeAction;
}

class NumericLabelSprite;
class Pots;

constexpr const char* prizeDigits = "el_s_fcoinsprizefont.png";
constexpr Extent prizeDigitCell{.tablet = {64, 72}, .phone = {32, 36}};
// Those digits stand closer than their cells.
void tightenDigits(NumericLabelSprite* label);

// Three eggs on a screen of their own. The tap alone decides: an egg holds a multiple of the eggs'
// credits, and one of them the pot on top of that.
class ZDELBonusPicker: public ZDBonusPicker {
public:
    static constexpr int eggs = 3;

    using ZDBonusPicker::init;
    bool init(WithPicker* companion, std::int64_t eggCredits, Pots* pot);

    void open() override;
    void close() override;
    stage::FiniteTimeAction* showTotalWonAction();

private:
    void readConfig() override;
    void initItems() override;
    ZDPickerItem* createItem(TextureManager*, ZDPickerItemKind kind, std::int64_t value) override;
    void choose(ZDPickerItem* item) override;
    void decide(ZDPickerItem* item) override;
    void updateWinLabel(float) override {}

    void addBackground();
    void createTotalWonLabel();
    stage::Vec2 onScreen(float height) const;
    void generateCoins();

    PickerConfig config;
    std::int64_t eggCredits = 0;
    Pots* pot = nullptr;
    // Descendants.
    stage::Node* pickText = nullptr;
    stage::Node* congratulationsText = nullptr;
    stage::Node* totalWonNode = nullptr;
    stage::Node* totalWonTitle = nullptr;
    NumericLabelSprite* totalWonLabel = nullptr;
};
