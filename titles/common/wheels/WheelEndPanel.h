#pragma once

#include "stage/Node.h"
#include "titles/common/wheels/WheelArt.h"

#include <vector>

namespace stage {
class FiniteTimeAction;
}

class DeclaredWheel;

// The panel over a wheel that has ended, as its design sheet says it. Fields that are named stand
// in the order of this file.
struct EndPanelDesign {
    // From the plate's middle: so much of its height up, and then by points.
    struct Line {
        WheelNumber number{};
        float level = 0;
        Place at{};
    };

    bool shadesScreen = true;
    std::vector<WheelPicture> behind{}; // these and the plate count from the wheel's centre
    WheelPicture plate{};
    WheelPicture title{}; // from the middle of the plate's upper edge

    Line base{};
    std::string behindMultiplier{}; // a picture
    Line multiplier{};
    Line total{};

    std::string sound{};
    std::string pulseSound = "zd_ds_numberzoom.caf";
};

// It tells how a wheel's win came about: the base prize pulses, the multiplier pulses, the total
// rolls up and pulses. It moves no coins. In a wheel's `wofEnded`:
//
//     auto* panel = stage::create<WheelEndPanel>(*this, design, WheelEndPanel::Sum{100, 5, 500});
//     leaveAfter(panel->showAction());
class WheelEndPanel: public stage::Node {
public:
    struct Sum {
        std::int64_t base = 0;
        std::int64_t multiplier = 0; // 0: the total stands alone
        std::int64_t total = 0;
    };

    // Adds itself to the wheel, unseen.
    bool init(DeclaredWheel& wheel, const EndPanelDesign& design, const Sum& sum);
    // The function is called when the total sets out.
    stage::FiniteTimeAction* showAction(std::function<void()> totalComes = {});

    // The first two are null where the total stands alone.
    NumericLabelSprite* basePrizeLabel = nullptr;
    NumericLabelSprite* multiplierLabel = nullptr;
    NumericLabelSprite* totalLabel = nullptr;

private:
    stage::FiniteTimeAction* pulse(stage::Node* label) const;

    const ZDReelsNode* title = nullptr;
    std::string sound;
    std::string pulseSound;
    std::int64_t total = 0;
    bool showsTotal = false;
};
