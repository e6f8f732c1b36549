#pragma once

#include "stage/Node.h"

#include <string>
#include <vector>

namespace stage {
class FiniteTimeAction;
class Sprite;
}

class ZDReelsNode;

// The opening of one of the three frames about the reels, a little higher so that nothing peeps
// out; in the reels' points.
stage::Rect columnArea(const ZDReelsNode& title, int column);

// The times of a cover that closes, stays and opens again; it is quicker on the way out.
struct CoverTimes {
    explicit CoverTimes(bool entering);

    float move;
    float hold;
};

// A cover for each reel, which waits unseen above it. A child of whatever lies in the reels'
// points.
class ReelCovers: public stage::Node {
public:
    struct Design {
        // Short names, from the back to the front; each is stretched over the whole column.
        std::vector<std::string> pictures{};
        float leadIn = 0.5f; // seconds before they drop
    };

    using Node::init;
    bool init(const ZDReelsNode& title, const Design& design, int columns = 3);

    // They drop, the function changes what lies behind them, and they rise.
    stage::FiniteTimeAction* transitionAction(bool entering, std::function<void()> covered) const;
    // The two halves, for other timings. Each cover drops so much later than the one before it.
    stage::FiniteTimeAction* dropAction(float seconds, float later = 0) const;
    stage::FiniteTimeAction* riseAction(float seconds) const;

    // For further pictures; when it has dropped, its points are those of the reels.
    stage::Node* cover(int column) const { return covers[column]; }

private:
    std::vector<stage::Node*> covers;
    float height = 0;
    float leadIn = 0;
};

// A picture of the title's sheet that fills the area; not added.
stage::Node* stretchedPicture(const ZDReelsNode& title, const std::string& name,
                              const stage::Rect& area, bool mirrored = false);
// The same for any picture.
stage::Node* stretched(stage::Sprite* picture, const stage::Rect& area, bool mirrored = false);
