#pragma once

#include "stage/Node.h"

class FBProfilePictureSprite;
class StringDigitalLabel;
struct TPlayerInfo;

// A row of the tournament panel: somebody's picture, rank and points. It hangs from its position.
class ZDTournamentPlayer: public stage::Node {
public:
    using Node::init;
    // The player's own row is highlighted.
    bool init(bool highlighted);

    void update(const TPlayerInfo& player);
    using Node::update;
    void cleanData();

private:
    bool highlighted = false;
    // Children.
    StringDigitalLabel* rankLabel = nullptr;
    StringDigitalLabel* pointsLabel = nullptr;
    FBProfilePictureSprite* picture = nullptr;
};
