#pragma once

#include "shell/dialogs/ZDDialog.h"
#include "titles/common/art/Measure.h"

#include <cstdint>
#include <optional>
#include <string>

namespace stage {
class FiniteTimeAction;
}

class ZDReelsNode;

// Pairs are tablet and phone; pictures have the short names of TitlePictures.h.
struct FountainDesign {
    float duration = 8;
    std::string sound{};
    std::optional<PerLayout<stage::Rect>> clip{}; // nothing shows outside

    std::string glow{}; // else the common one, in this colour
    stage::Color glowColor = stage::Color::white;
    Measure amountDown{}; // from the middle, with the glow

    std::string digits{}; // a char map, written whole
    Extent cell{{128, 136}, {64, 68}};
    Measure letterSpacing{-16, -8};
    Measure separatorsNarrower{40, 20};
    // Seconds in which the amount rolls up; between them, 200 coins a second.
    float shortestRoll = 0;
    float longestRoll = 2;
};

// A pot's celebration: coins spout from something that rises, and the amount rolls up under a glow,
// among sparkles. A title derives from it for that something, and opens it with `celebrate`.
class FountainCelebration: public ZDDialog {
public:
    using ZDDialog::init;
    bool init(ZDReelsNode& title, std::int64_t prize, const std::function<void()>& onEnd);
    void close() override;

protected:
    virtual FountainDesign design() const = 0;
    // Adds what the coins come out of, with `addFountain` between its back and its front.
    virtual void addProp(const ZDReelsNode& title, stage::Node* parent) = 0;

    // From a place in the parent, until `stopFountain`.
    void addFountain(stage::Node* parent, stage::Vec2 origin, float delay = 0);
    void stopFountain();
    // For a prop that waits below the screen: up, and down again before the end.
    stage::FiniteTimeAction* riseAndSink(float height, float riseSeconds);

private:
    void addSparkles(stage::Node* parent);
    void addGlow(const ZDReelsNode& title, stage::Node* parent, stage::Vec2 place);
    void addAmount(const ZDReelsNode& title, stage::Node* parent, stage::Vec2 place,
                   std::int64_t prize);
};
