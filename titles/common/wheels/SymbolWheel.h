#pragma once

#include "slot/machine/ZDSymbolSprite.h"

#include <optional>
#include <string>
#include <vector>

namespace stage {
class FiniteTimeAction;
}

// How a light runs around a small wheel: from the first segment so many laps, on to its target, and
// there it blinks three times. Times are seconds.
struct LightChase {
    float step = 0.15f; // on each segment
    float blinkOn = 0.3f;
    float blinkOff = 0.3f;
    bool staysLit = true;
    std::vector<std::string> sounds{}; // none, or one for each segment
    std::function<void()> arrived{}; // before it blinks
};

// A small wheel of four segments on a symbol, which shows by a running light what that symbol is
// worth. A title's class makes its pictures, and says what "lit" looks like.
class SymbolWheel: public stage::Node {
public:
    static constexpr int segments = 4;

    bool init(ZDReelsNode* reels);
    // The segment that a symbol stands for; none when it doesn't carry this wheel.
    virtual std::optional<int> segmentOf(std::uint8_t id) const = 0;
    // Its whole show, as a rule `chase` with steps before and after it.
    virtual stage::FiniteTimeAction* spinAction(int laps) = 0;
    // As before any show; here all segments are dark.
    virtual void resetGlows();

    std::uint8_t symbol = 0; // that carries it now
    int target = 0; // that symbol's segment

protected:
    virtual void light(int segment, bool lit) = 0;
    // For one that is all lit at rest: its segments go dark one after the other.
    stage::FiniteTimeAction* dimInTurn();
    stage::FiniteTimeAction* chase(const LightChase& way, int laps);

    // The segment of one of four symbols whose ids follow each other.
    static std::optional<int> segmentFrom(std::uint8_t first, std::uint8_t id);

    ZDReelsNode* reelsNode = nullptr;
};

// A reel's symbol that shows the wheel which belongs to it, while it stands still.
class WheelSymbol: public ZDSymbolSprite {
public:
    // With a wheel of each of these classes; for a title's `createSymbolNode`.
    template<class... Wheels>
    static WheelSymbol* with(ZDReelsNode* reels)
    {
        auto* symbol = stage::create<WheelSymbol>(reels);
        (symbol->addWheel(stage::create<Wheels>(reels)), ...);
        return symbol;
    }

    void addWheel(SymbolWheel* wheel);
    SymbolWheel* shownWheel() const; // or null
    void setSymbol(std::uint8_t id) override;
    void cleanSymbol() override;

private:
    std::vector<SymbolWheel*> wheels; // children
};
