#pragma once

#include "stage/Node.h"
#include "stage/actions/Actions.h"

namespace stage {
class Sprite;
}

class ZDReelsNode;

// A stone at the foot of the middle reel, out of which a sword rises little by little.
class SwordInStone: public stage::Node {
public:
    using Node::init;
    bool init(const ZDReelsNode& title);

    // For a share of the swords that make its release certain.
    stage::Vec2 calculateSwordPosition(float share) const;
    stage::Vec2 releasedPosition() const;
    void placeSword(stage::Vec2 position) { swordHolder->setPosition(position); }
    // Sparks fly from a symbol into the stone, all glows, and the sword moves to its new place.
    stage::FiniteTimeAction* getSwordAction(stage::Vec2 symbol, stage::Vec2 swordTo);

private:
    stage::FiniteTimeAction* flightAction(stage::Vec2 from, bool bright);

    const ZDReelsNode* title = nullptr; // the parent
    stage::Vec2 foot;
    stage::Vec2 swordBase;
    // Below this node.
    stage::Node* swordHolder = nullptr;
    stage::Sprite* energy = nullptr;
    std::vector<stage::Sprite*> stoneGlows;
    std::vector<stage::Sprite*> swordGlows;
};
