#pragma once

#include "slot/engine/Reel.h"
#include "slot/machine/ZDReelsNode.h"
#include "titles/common/art/Measure.h"
#include "titles/common/symbols/DisplacedSymbols.h"

#include <deque>

// Symbols that are drawn three rows tall. The slot knows a marker; the player sees a copy of each
// strip in which the marker and the two places after it are the three parts of one picture.
class TallSymbols: public DisplacedSymbols {
public:
    struct Parts {
        std::uint8_t marker;
        std::uint8_t top;
        std::uint8_t middle;
        std::uint8_t bottom;
    };
    struct Design {
        std::vector<Parts> symbols{};
        Measure partOffset{}; // by which top and bottom move towards the middle
    };

    TallSymbols(ZDReelsNode& reels, Design design);

    bool isLongSymbol(std::uint8_t symbol) const;
    // Of the current slot, as the player sees it.
    const Reel& visualReel(int reel);

    void stripsChanged() override;
    void reelsStarted() override;
    std::uint8_t visualSymbolAt(Cell cell, std::uint8_t symbol) override;
    std::uint8_t visualSpinSymbolAt(Cell cell, std::uint8_t symbol) override;
    stage::Vec2 deltaForSymbol(std::uint8_t symbol) override;

protected:
    // How many places from this one upwards a reel that starts to spin doesn't show as its strip
    // has them: here the markers in a row.
    virtual int placesOfLeadIn(const Reel& strip, int start) const;

private:
    using Queue = std::deque<std::uint8_t>;
    // What a reel shows before it goes back to its strip, so that no tall picture is cut in two:
    // the rest of one above the old stop, and fillers for one where the spin begins.
    Queue leadIn(int reel, int previousStop);

    Design design;
    std::map<std::pair<const Slot*, int>, Reel> visualReels;
    std::vector<int> previousPositions;
    // Each is null until its reel's spin asks for it.
    std::array<std::optional<Queue>, ZDReelsNode::mostReels> spinQueue;
};
