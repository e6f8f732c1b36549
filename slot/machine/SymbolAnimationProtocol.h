#pragma once

#include "slot/machine/SpinActionProtocol.h"

namespace stage {
class FiniteTimeAction;
class Sprite;
}

// When a symbol's own action plays: on its cell when all reels stand, or when its own reel does.
enum class AnimType { AllReelsStopped, ReelStopped };

// What an animated symbol asks of the reels that it stands on, and what it tells them.
class SymbolAnimationProtocol: public SpinActionProtocol {
public:
    // The moving picture stands over its symbol until the reels take it away.
    virtual void symbolAnimationStarted(stage::Sprite* picture) = 0;
    // Each time it is due, a copy of the action plays.
    virtual void setSymbolAction(AnimType kind, std::uint8_t symbol,
                                 stage::FiniteTimeAction* action)
        = 0;
    // Added to the order in which the symbols of a column cover each other.
    virtual int zOrderForSymbol(std::uint8_t symbol) = 0;
    virtual Cell cellAtPosition(stage::Vec2 world) = 0;

protected:
    ~SymbolAnimationProtocol() = default;
};
