#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <cstdint>

class FurtherSheet;
class NumericLabelSprite;
class ZDReelsNode;

// Explosions all over the machine; then a mole rises behind the pot's amount, in a rain of coins.
class ZDMLCelebrationNode: public ZDDialog {
public:
    struct Steps {
        std::function<void()> exploded; // the first and largest one is over
        std::function<void()> ended;
    };

    using ZDDialog::init;
    bool init(const ZDReelsNode& title, const FurtherSheet& sheet, std::int64_t prize,
              const Steps& steps);
    const char* dialogName() const override { return "ZDMLCelebrationNode"; }
    stage::ColorF backgroundColor() const override { return {stage::Color::black, 200}; }

private:
    void addExplosions(const FurtherSheet& sheet, const std::function<void()>& exploded);
    void addPlate(const ZDReelsNode& title, const FurtherSheet& sheet, std::int64_t prize);
    void showElements();

    // Children.
    stage::Node* moleSprite = nullptr;
    NumericLabelSprite* amountLabel = nullptr; // null without its font
    std::vector<stage::Node*> plateParts;
};
