#pragma once

#include "slot/machine/course/Mechanism.h"
#include "stage/Counted.h"
#include "titles/common/prizes/Lines.h"
#include "titles/common/wheels/SymbolWheel.h"

// Plays the wheels on the symbols of a win (SymbolWheel.h) before its lines. The next play cuts
// them short and resets them; a change of the bet doesn't, so no light rests on a wrong segment.
// The title lets the count-up wait:
//
//     float getUpdateWinDelay() override { return wheels.duration(); }
//     WinningWheels wheels{*this, [](const auto& won) { return won.back()->spinAction(3); }};
class WinningWheels: public Mechanism {
public:
    // In the order of the prizes and their cells; one that is part of two prizes stands twice.
    using Wheels = std::vector<SymbolWheel*>;
    // Makes one action of at least one wheel. Wrapped in `holding`, nothing cuts it short.
    using Show = std::function<Action*(const Wheels&)>;

    // With a filter, only those prizes count.
    WinningWheels(ZDReelsNode& reels, Show show, PrizeFilter filter = nullptr);
    ~WinningWheels() override;

    float duration() const; // of this play's show; 0 without one

    void willPlay() override;
    void actionsGathered(Actions& actions) override;
    void prizesStarted() override;

private:
    void reset();

    Show show;
    PrizeFilter filter;
    Wheels spun; // they live as long as the reels
    stage::Ref<Action> shown;
};
