#pragma once

#include "stage/Geometry.h"

#include <cstdint>

namespace stage {
class Node;
}

// A single cell that spins: a column of sprites, of which the first one shows when it rests.
class JackpotSpinActionProtocol {
public:
    virtual int index() = 0; // cells with a higher one spin longer
    virtual void bounced() = 0;
    virtual void stopped() = 0;
    virtual stage::Node* symbolAt(int sprite) = 0;
    virtual stage::Size symbolSize() = 0; // its height is the way from sprite to sprite
    virtual std::uint8_t visualSpinSymbolAt(int sprite) = 0;
    // What was drawn; -1 is the place above the cell.
    virtual std::uint8_t visualSymbolAt(int row) = 0;
    virtual void setSymbol(int sprite, std::uint8_t symbol) = 0;

protected:
    ~JackpotSpinActionProtocol() = default;
};
