#pragma once

#include <string>

namespace stage {
class Node;
}

class ZDReelsNode;

// What an item or a cell says that it is worth, in one of the title's bitmap fonts.
struct PrizeText {
    std::string text{};
    std::string font{}; // a short name
    float y = 0;
    float maxWidth = 0; // before the scale; 0: any
    float scale = 1;

    // About the parent's origin; nothing shows without the font.
    void addTo(stage::Node* parent, const ZDReelsNode& title) const;
};
