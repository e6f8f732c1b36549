#pragma once

#include "titles/common/reels/Nudge.h"

// The nudge that brings a bonus: when every reel shows a piece of the feature symbol's stack, all
// stacks slide into view; otherwise nothing moves.
class FeatureNudge: public Nudge {
public:
    FeatureNudge(ZDReelsNode& reels, std::uint8_t symbol, const std::string& sound);

    void draw() override;

private:
    bool calculateNudgeAmounts() override;
    SymbolNode* getExtraSymbol(int reel, int, int) override;

    std::uint8_t symbol;
};
