#pragma once

#include "slot/machine/course/Mechanism.h"

// Where the symbol of a cell rests, unless it is displaced.
stage::Vec2 placeOfCell(const ZDReelsNode& reels, int reel, int row);

// Symbols that rest beside their cells, by what `deltaForSymbol` says, and turn with their reels
// so.
class DisplacedSymbols: public Mechanism {
public:
    using Mechanism::Mechanism;

    void symbolsMade() override;
    void symbolSet(int reel, int row) override;
    void allReelsStopped(const std::function<void()>& stopped) override;
};
