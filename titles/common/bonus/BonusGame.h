#pragma once

#include "game/coins/OwedCoins.h"
#include "stage/Node.h"
#include "titles/common/celebrations/CelebrationOpener.h"

#include <string>

namespace stage {
class FiniteTimeAction;
}

class ZDReelsNode;

struct BonusGameDesign {
    enum MusicEnds { withPayment, afterCelebration, afterExit };

    std::string transitionSound{};
    std::string music{};
    MusicEnds musicEnds = withPayment;
    // Keys: while it waits for the spin button, and at the press. Without the first it starts by
    // itself.
    std::string touchToStart{};
    std::string firstMessage{};
    CelebrationOpener celebration = nullptr; // of the total
    Delay celebrationDelay = Delay::of(1);
};

// A game of its own over a title's reels, in their points; a `RunningBonus` runs it. Its course:
//
//     transitionAction(true), started, (a press of the spin button), spinClicked,
//     ... its own play: `owe` whatever is decided, `showWon` when the player has seen it ...
//     end, the celebration, transitionAction(false)
class BonusGame: public stage::Node {
public:
    using Node::init;
    bool init(ZDReelsNode& title, const BonusGameDesign& design);

    // As far as the player has seen.
    std::int64_t wonCredits() const { return won; }
    // `finished` runs when it has left.
    void begin(std::function<void()> finished);

protected:
    // May be null.
    virtual stage::FiniteTimeAction* transitionAction(bool entering) = 0;
    virtual void started();
    // Once for each offer of the spin button: the first is made by `started`.
    virtual void spinClicked() = 0;

    void owe(std::int64_t more);
    // The win label comes to all that is owed, in so many seconds.
    void showWon(float seconds = 0);
    // The same, and it is credited now: for a game that pays prize by prize.
    void payWon(float seconds);
    // Credits what is owed, celebrates and leaves.
    void end();
    virtual bool celebrates() const { return true; }

    // The win label grows by a part of what is owed.
    void showMoreWon(std::int64_t part, float seconds);

    void say(const std::string& key, float seconds) const;
    void after(float seconds, std::function<void()> step);

    ZDReelsNode* reels = nullptr;
    BonusGameDesign course;
    OwedCoins owed; // for `Pots::take`

private:
    void ended();
    void endMusic(BonusGameDesign::MusicEnds moment) const;

    std::function<void()> finished;
    std::int64_t won = 0;
    std::int64_t paid = 0;
    bool over = false;
};
