#pragma once

#include "titles/common/reels/Nudge.h"

// The nudge that brings a bonus: the reels slide only when every one of them shows the symbol.
class FeatureNudge: public Nudge {
public:
    using Nudge::Nudge;

protected:
    bool calculateNudgeAmounts() override;
};
