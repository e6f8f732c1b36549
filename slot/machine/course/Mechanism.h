#pragma once

#include "slot/machine/MatchedPaylines.h"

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
// The moments stand in the order in which they come. Each is told by the `ZDReelsNode` operation
// that is named beside it, to a title's mechanisms in the order of its members; a title that
// overrides that operation has its own steps before or after theirs.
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

    // What the win label shows in place of the last play's win; the last mechanism that answers
    // holds.
    virtual std::optional<std::int64_t> visualWonCredits() const { return {}; }

protected:
    ZDReelsNode& reels;
};
