#pragma once

#include "slot/machine/ZDReelsNode.h"

// Six reels, two in each of the machine's three frames.
class PairedColumns: public Mechanism {
public:
    using Mechanism::Mechanism;

    void symbolsMade() override { reels.placeTwoSymbolsPerReel(); }
};
