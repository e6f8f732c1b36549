#pragma once

#include "game/coins/OwedCoins.h"
#include "shell/scenes/CommonScene.h"
#include "slot/scenes/wheels/DailySpinPrizes.h"
#include "ui/numbers/RampUpdateStrategy.h"

#include <cstdint>

namespace stage {
class FiniteTimeAction;
class Label;
}

class ButtonSprite;
class DailyWheel;
class TextureManager;

// The bonus of the day, pushed over any other screen. The player spins a wheel once; behind it his
// days in a row and the three parts of the prize are added up. Collecting is the only way out: it
// tells "DAILY_BONUS_COLLECTED", and a second later the scene leaves with "DAILY_SPIN_CLOSED".
//
// Its coins are owed from the press on. They are paid when the wheel stops; the record marks the
// day together with them.
class ZDDailySpinScene: public CommonScene, public RampUpdateStrategyProtocol {
public:
    // False when the tuning values don't make a wheel.
    bool init() override;

    void spinClicked();
    void collectClicked();
    std::int64_t totalCredits() const { return paid; } // 0 until the wheel has stopped

    ButtonSprite* spinButton() const;
    ButtonSprite* collectButton() const { return collectBtn; }

    void onEnter() override;
    void onLeft() override;
    void rampTick(NumericLabelSprite* label) override;
    void rampEnded(NumericLabelSprite* label) override;

private:
    class DayBox;
    enum class Phase { Waiting, Spun, Collected };

    void mkScenery(TextureManager* sheet);
    void mkDayBoxes(TextureManager* sheet);
    void mkSummary(TextureManager* sheet);
    void mkTotal(TextureManager* sheet);
    void mkCheckBox();
    void wheelDidStop();
    void animateLabels();
    void close();
    void leave();

    DailySpinPrizes prizes;
    Phase phase = Phase::Waiting;
    int currentSlice = 0; // under the pointer, once the wheel rests
    OwedCoins owed;
    std::int64_t paid = 0;

    // All of these are descendants.
    DailyWheel* wheel = nullptr;
    DayBox* todayBox = nullptr;
    stage::Label* baseLabel = nullptr;
    stage::Label* returnLabel = nullptr;
    stage::Label* prizeLabel = nullptr;
    NumericLabelSprite* totalLabel = nullptr;
    ButtonSprite* collectBtn = nullptr;
    stage::Node* collectGlow = nullptr;
};
