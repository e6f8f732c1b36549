#pragma once

#include "slot/machine/MatchedPaylines.h"
#include "stage/Geometry.h"

#include <cstdint>
#include <functional>
#include <optional>
#include <vector>

namespace stage {
class FiniteTimeAction;
}

class Definition;
class MatchedPrizeTable;
class ZDReelsNode;
struct MatchedPrize;

// Something that several titles do, written once: pots, held reels, a series of wins. A title has
// it as a member, `Pots pots{*this, ...};`, and from then on it takes part in every play.
//
// The moments of a play stand in the order in which they come, and are told to a title's mechanisms
// in the order of its members. `willPlay`, `adjustPrizes`, `playSettled` and `didPlay` are the
// title's own, too, after them. Each other one is told by the `ZDReelsNode` operation of its name,
// or of that beside it: a title that overrides this has its own steps before or after theirs.
class Mechanism {
public:
    using Action = stage::FiniteTimeAction;
    using Actions = std::vector<Action*>;

    // The reels aren't set up yet: wait for `readDefinition` and `draw`.
    explicit Mechanism(ZDReelsNode& reels);
    Mechanism(const Mechanism&) = delete;
    Mechanism& operator=(const Mechanism&) = delete;
    virtual ~Mechanism();

    virtual void readDefinition(const Definition&) {}
    virtual void draw() {} // `drawWithTournament`
    virtual void entered() {} // `onEnter`: all is drawn
    virtual void betChanged() {}

    virtual void willPlay() {}
    virtual void reelsStarted() {} // `spinReels`
    virtual void adjustPrizes(MatchedPrizeTable&) const {}
    virtual void playSettled() {}
    virtual void didPlay() {}
    virtual void reelBounced(int /*reel*/) {}
    virtual void reelStopped(int /*reel*/) {}
    // The play goes on when the function is called, now or later.
    virtual void allReelsStopped(const std::function<void()>& stopped) { stopped(); }
    virtual void willShowPrizes() {} // `showPrizes`
    virtual bool includeInMatchedPaylines(const MatchedPrize*) const { return false; }
    virtual void linesGathered(MatchedPaylines&) {} // `gatherMatchedPaylines`
    // What shows this line in place of the given action, as a rule with it inside.
    virtual Action* lineAction(const MatchedPaylines::MP&, Action* shown) { return shown; }
    virtual void actionsGathered(Actions&) {} // `gatherMatchedPrizesActions`
    // True where it celebrates this play itself: no big win is celebrated beside that.
    virtual bool celebratesPlay() const { return false; }
    virtual void prizesStarted() {} // `doShowPrizes`, when the sequence runs
    virtual void playEnd() {}

    // What the reels show, where that isn't the slot's own symbols in their cells.
    virtual void symbolsMade() {} // `createSymbols`
    virtual void symbolSet(int /*reel*/, int /*row*/) {} // `setSymbol`
    virtual void stripsChanged() {} // `mutateSymbols`
    // In place of the given symbol, which the reel shows at rest or while it turns.
    virtual std::uint8_t visualSymbolAt(Cell, std::uint8_t symbol) { return symbol; }
    virtual std::uint8_t visualSpinSymbolAt(Cell, std::uint8_t symbol) { return symbol; }
    virtual stage::Vec2 deltaForSymbol(std::uint8_t) { return {}; }

    // What the win label shows in place of the last play's win; the last mechanism that answers
    // holds.
    virtual std::optional<std::int64_t> visualWonCredits() const { return {}; }

protected:
    ZDReelsNode& reels;
};
