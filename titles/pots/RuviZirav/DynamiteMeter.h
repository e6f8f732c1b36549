#pragma once

#include "stage/Node.h"

#include <vector>

namespace stage {
class RectClip;
class Sprite;
}

class FurtherSheet;
class ZDReelsNode;

// A fuse beside the reels that stands during the free games, and that dynamites fill. Hidden at
// first.
class DynamiteMeter: public stage::Node {
public:
    static constexpr int capacity = 10;

    using Node::init;
    bool init(const ZDReelsNode& title, const FurtherSheet& pictures);

    stage::Vec2 target() const { return dynamiteHome; } // of flying dynamites
    stage::Vec2 tipPlace() const;

    // It comes up full and drains; answers the seconds until it is empty.
    float showBonusProgress();
    void showProgress(int count, float seconds);
    void showWon();
    void hideBonusProgress();

    void onLeft() override;

private:
    stage::Sprite* add(Node* parent, const char* frame, stage::Vec2 place, stage::Vec2 anchor);
    void buildTop(stage::Vec2 place);
    void stopLoop();

    const FurtherSheet* sheet = nullptr; // the title's
    int loopSound = -1;
    int loopSoundInstance = -1;
    stage::Vec2 dynamiteHome;
    // Below this node.
    stage::Sprite* barBase = nullptr;
    stage::Sprite* barArrow = nullptr;
    stage::Sprite* barFill = nullptr;
    stage::RectClip* barClip = nullptr;
    Node* barTop = nullptr;
    std::vector<stage::Sprite*> topWinSprites;
    Node* barDynamite = nullptr;
    stage::Sprite* dynamiteSpark = nullptr;
};
