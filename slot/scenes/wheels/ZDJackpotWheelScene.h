#pragma once

#include "game/coins/OwedCoins.h"
#include "shell/scenes/CommonScene.h"
#include "slot/machine/wheel/WheelLamps.h"
#include "slot/scenes/wheels/JackpotSlices.h"

class ButtonSprite;
class NumericDigitalLabel;

// Where a player who has won the jackpot spins for its level: the upper half of a wheel under the
// values of the three named levels, which stand still while it is shown. The scene leaves when the
// dialog that tells the prize is closed.
class ZDJackpotWheelScene: public CommonScene {
public:
    using CommonScene::init;
    // The bet of the spin that won, and the coins that are owed since: they become those of the
    // slice that is drawn, and are paid when the wheel stops on it.
    bool init(std::int64_t totalBet, OwedCoins owed);

    void spinClicked();
    ButtonSprite* spinButton() const { return spinBtn; }

    void onEnter() override;
    void onLeft() override;

private:
    void mkScenery(TextureManager* sheet);
    void mkLevelPanel(TextureManager* sheet, int level);
    void mkRim(TextureManager* sheet);
    void mkWheel(TextureManager* sheet);
    void mkSpinButton(TextureManager* sheet);
    // Negative when the jackpot has no levels.
    int drawWonLevel() const;
    void wheelDidStop();
    void showJackpotDialog();

    std::int64_t totalBet = 0;
    OwedCoins owed;
    JackpotSlices::LevelValues levelValues{};
    JackpotSlices slices;
    int currentSlice = 0; // under the pointer, once the wheel rests

    WheelLamps lamps;
    // All of these are descendants.
    std::array<NumericDigitalLabel*, JackpotSlices::namedLevels> levelLabels{};
    stage::Node* wheel = nullptr;
    stage::Node* needle = nullptr;
    stage::Node* winGlow = nullptr;
    ButtonSprite* spinBtn = nullptr;
    stage::Node* spinGlow = nullptr;
};
