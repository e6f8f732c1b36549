#pragma once

#include "stage/Node.h"

#include <vector>

namespace stage {
class FiniteTimeAction;
class Sprite;
}

class NumericLabelSprite;
class ZDReelsNode;

// A plate at the foot of the middle reel. It is grey until a play's prize counts; then it lights,
// its numbers scroll to the prize's, and its title turns to "multiplier" or "free games".
class PrizeStrip: public stage::Node {
public:
    enum class Title { multiplier, freeGames };

    using Node::init;
    bool init(ZDReelsNode& reels);

    // Grey, and the last number leaves.
    void turnOff();
    // The numbers that pass are some of the others.
    stage::FiniteTimeAction* lightUp(Title title, int value, std::vector<int> others);

private:
    void addLabels(const ZDReelsNode& reels, const stage::Rect& box);
    void setPrizeEnabled(bool enabled);
    stage::FiniteTimeAction* prizeLabelAnimation(int value, std::vector<int> others);
    stage::FiniteTimeAction* showTitleAnimation(Title title);

    // Children.
    stage::Sprite* prizeFrame = nullptr;
    stage::Sprite* multiplierTitle = nullptr;
    stage::Sprite* freeGamesTitle = nullptr;
    stage::Node* multipliersNode = nullptr;
    std::vector<NumericLabelSprite*> prizeLabels; // from the bottom up
    stage::Vec2 labelsOrigin; // one step above the window
};
