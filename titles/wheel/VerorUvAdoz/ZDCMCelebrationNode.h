#pragma once

#include "shell/dialogs/ZDDialog.h"
#include "titles/common/wheels/WheelArt.h"

// How the main pot's amount is written, on the wheel and here.
WheelNumber mainPotNumber(stage::Vec2 anchor, float scale);

// The main pot is won: its amount rises in a box, with a piñata and coins behind it, in confetti.
class ZDCMCelebrationNode: public ZDDialog {
public:
    using ZDDialog::init;
    bool init(ZDReelsNode& title, std::int64_t prize, const std::function<void()>& onEnd);
    const char* dialogName() const override { return "ZDCMCelebrationNode"; }

private:
    void addConfetti(const WheelArt& art, stage::Vec2 centre);
    void addProps(const WheelArt& art, stage::Vec2 centre);
    void addWinnerBox(const WheelArt& art, stage::Vec2 centre, std::int64_t prize);

    stage::Ref<TextureManager> sheet;
};
