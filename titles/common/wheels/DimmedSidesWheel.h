#pragma once

#include "titles/common/wheels/SymbolWheel.h"

#include <array>

// A wild as a small wheel, with a multiplier at each side of its cell and a cover that dims it. It
// looks like the symbol that it lies on, and so shows only from its spin until it is reset. Its
// origin is the cell's bottom left corner.
class DimmedSidesWheel: public SymbolWheel {
public:
    struct Side {
        const char* cover;
        const char* multiplier;
        stage::Vec2 edge; // of the cell, and of the two pictures that touch it
        const char* sound;
    };
    using Sides = std::array<Side, segments>;

    // The wild of the first side has that id; the others follow.
    bool init(ZDReelsNode* reels, std::uint8_t firstWild, const Sides& sides);

    std::optional<int> segmentOf(std::uint8_t id) const override;
    stage::FiniteTimeAction* spinAction(int laps) override;
    void resetGlows() override;

    std::function<void()> arrived; // the light has come to its target

private:
    void light(int segment, bool lit) override { covers[segment]->setVisible(!lit); }

    std::uint8_t firstWild = 0;
    std::vector<std::string> sounds;
    stage::Node* face = nullptr; // a child
    std::vector<stage::Node*> covers; // on the face
};
