#pragma once

#include "stage/Node.h"
#include "titles/common/art/Measure.h"

namespace stage {
class Particles;
class RectClip;
class Sprite;
}

class ZDReelsNode;

// A pipe that leads from a pot to a tube beside the reels, which fills up to its title. Its
// pictures are the title's "barbasel", "barfilll" (the pipe), "barbasec", "barfillc" (the tube),
// "bartitleframe", "filltowin" and "barpot".
class MeterBar: public stage::Node {
public:
    struct Design {
        Measure y{51, 20.7}; // of the pipe's lower edge; it starts under the middle reel
        Measure length{345, 150};
        Measure titleInset{39.25, 15}; // from the tube's right edge
        bool bubblesRipen = true; // from green to yellow as it fills; else they are yellow
    };

    using Node::init;
    bool init(const ZDReelsNode& title, const Design& design);

    // A share from 0 to 1: at once, or with a jolt of the title and after the coin's flight.
    void showProgress(float share, float seconds = 0);
    // Fills up and falls back, to show a player what there is to win.
    void preview(float share);

private:
    void addTitle(const ZDReelsNode& title, stage::Vec2 position);
    void addSparkles(const ZDReelsNode& title, const stage::Sprite& fill);
    void setLevel(float share, float seconds);

    bool bubblesRipen = true;
    float fillBase = 0;
    float fillRange = 0;
    float titleWidth = 0;
    // Children.
    stage::RectClip* clip = nullptr;
    stage::Particles* bubbles = nullptr;
    stage::Node* heading = nullptr;
    stage::Sprite* potIcon = nullptr;
};
