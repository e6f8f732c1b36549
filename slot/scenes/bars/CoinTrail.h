#pragma once

#include "stage/Node.h"

#include <vector>

namespace stage {
class Animation;
class FiniteTimeAction;
class Sprite;
}

// Spinning coins that fly to a counter one after the other, and swarm around it before they vanish.
class CoinTrail: public stage::Node {
public:
    CoinTrail();
    ~CoinTrail() override;
    bool init() override;

    // To be run by any node. The way takes a coin `pace` times two of its turns.
    stage::FiniteTimeAction* flight(stage::Vec2 from, stage::Vec2 to, float pace);

private:
    struct Coin {
        stage::Sprite* sprite; // a child
        stage::Ref<stage::Animation> turn;
    };
    std::vector<Coin> coins;
};
