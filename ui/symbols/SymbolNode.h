#pragma once

#include <cstdint>

namespace stage {
class Node;
}

// Whatever shows one symbol of a reel: the reels set, blur and clear symbols without knowing how
// they are drawn.
class SymbolNode {
public:
    virtual ~SymbolNode() = default;

    virtual void setSymbol(std::uint8_t id) { symbol = id; }
    virtual void setBlurred(bool blurred) { this->blurred = blurred; }
    // Shows nothing.
    virtual void cleanSymbol() = 0;
    virtual stage::Node* asNode() = 0;
    // The one that a symbol's animations run on.
    virtual stage::Node* actionNode() { return asNode(); }

    std::uint8_t symbol = 0; // 0: none
    bool blurred = false;
};
