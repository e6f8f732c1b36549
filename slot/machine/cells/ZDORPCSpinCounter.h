#pragma once

#include "stage/Node.h"

#include <functional>
#include <string>
#include <vector>

namespace stage {
class FiniteTimeAction;
}

class ZDReelsNode;

// The spins that remain in a bonus: a plate with a lamp for each count, of which one is lit. The
// lamps fill the plate's right half, the highest count first.
class ZDORPCSpinCounter: public stage::Node {
public:
    // Frames of the title's sheet; those of the lamps take the count by "%d".
    struct Pictures {
        std::string base{};
        std::string active{};
        std::string inactive{};
        std::string inUse{}; // may be missing: marks the counts that are still to come
    };

    using Node::init;
    // It starts full.
    bool init(const ZDReelsNode* reels, int spins, const Pictures& pictures);
    // With pictures from elsewhere; the function may answer null.
    using PictureMaker = std::function<stage::Node*(const std::string& name)>;
    bool init(const PictureMaker& make, int spins, const Pictures& pictures);

    // Runs the change, and answers how long to wait before going on.
    float updateCounter(int from, int to);
    stage::FiniteTimeAction* updateCounterAction(int from, int to);
    void moveCountersBy(stage::Vec2 offset);

private:
    struct Lamp {
        stage::Node* active = nullptr;
        stage::Node* inUse = nullptr;
        stage::Node* inactive = nullptr;
    };
    void showInUse(int from, int to) const;

    std::vector<Lamp> lamps; // of the counts from 1
};
