#pragma once

#include "shell/dialogs/ZDDialog.h"
#include "slot/machine/ZDReelsNode.h"
#include "titles/common/art/Measure.h"

class NumericLabelSprite;

// Pairs are tablet and phone, levels are parts of the screen's height; pictures and the font have
// the short names of TitlePictures.h.
struct LogoCelebrationDesign {
    struct Coins {
        std::string picture{};
        Place at{}; // of its foot, from the middle of the screen at `coinsLevel`
    };

    std::string sound{};
    std::string logo{};
    float logoLevel = 0.88f; // of its top, when it has risen
    std::vector<Coins> coins{};
    float coinsLevel = 0.33f;

    std::string plate{};
    float plateLevel = 0.4f;
    std::string font{};
    Measure labelScale = 1;
    float labelWidth = 1; // at most, in parts of the plate's

    // These may be left out.
    std::string title{}; // over the plate
    std::string spark{}; // all over the screen
};

// A pot's celebration: a plate with the amount pops up, a logo rises behind it, and coins jump up
// at its sides. A title derives from it for the design, and opens it with `openLogoCelebration`.
class LogoCelebration: public ZDDialog {
public:
    static constexpr float showTime = 5; // then it takes a second to fade

    struct Prize {
        int pot = 0;
        std::int64_t coins = 0;
        float delay = 0; // for which it is open, but unseen
    };

    using ZDDialog::init;
    bool init(ZDReelsNode& title, const Prize& prize, const std::function<void()>& onEnd);

protected:
    virtual LogoCelebrationDesign design(int pot) const = 0;

private:
    void addLogoAndCoins(const ZDReelsNode& title);
    void addPlate(const ZDReelsNode& title, std::int64_t prize);
    void addSparks(const ZDReelsNode& title);
    void showElements();
    void fadeElements();

    LogoCelebrationDesign declared;
    // Below this node.
    stage::Node* logo = nullptr;
    std::vector<stage::Node*> coins;
    std::vector<stage::Node*> popping;
    NumericLabelSprite* prizeLabel = nullptr;
    stage::Particles* sparks = nullptr;
};

// `shown` runs as it starts to fade: the moment to pay.
template<class Celebration>
void openLogoCelebration(ZDReelsNode& title, const LogoCelebration::Prize& prize,
                         std::function<void()> shown)
{
    title.celebrate([&](const auto& end) { return stage::create<Celebration>(title, prize, end); });
    title.holdAndCall(std::move(shown), prize.delay + LogoCelebration::showTime);
}
