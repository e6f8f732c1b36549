#pragma once

#include "titles/common/art/FurtherSheet.h"
#include "titles/common/pots/PotBox.h"

const std::vector<std::string> JackpotNames{"mega", "grand", "major"};

// What happens on one pot's plate.
class JackpotDisplay {
public:
    JackpotDisplay(ZDReelsNode& title, const PotBox& box, int pot);

    void animateTitle(float delay) const;
    // The pot is won: lights on its plate, as children of the box that leave by themselves.
    void showWon() const;
    // An explosion in the pot's colour.
    void explode(stage::Node* parent, stage::Vec2 place, float delay) const;

private:
    stage::Sprite* play(const char* effect, int frames, stage::Node* parent, stage::Vec2 place,
                        float delay) const;

    FurtherSheet effects;
    const PotBox& box;
    int pot;
};
