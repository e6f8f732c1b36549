#pragma once

#include "slot/scenes/machine/ZDMainScene.h"
#include "tests/support/InGame.h"

class Slot;
class ZDReelsNode;

// A player at a machine, with plenty of coins and past all levels: only the machine itself changes
// what he has.
class AtMachine: public InGame {
protected:
    AtMachine();
    void TearDown() override;

    // By the class of its reels; false when it can't be played.
    bool sitDownAt(const std::string& reelsClass);
    void leave();

    ZDReelsNode& reels() const;
    Slot& slot() const;
    static std::int64_t coins();
    // What the displays show, without blanks and separators.
    std::string shownWin() const;
    std::string shownBet() const;
    std::string shownCoins() const;

    // The player may bet again.
    bool isIdle() const;
    // Time passes in large steps until the condition holds; false after a minute. A big win gets
    // its OK on the way.
    bool waitUntil(const std::function<bool()>& condition);
    void acceptBigWin();
    bool waitUntilIdle()
    {
        return waitUntil([this] { return isIdle(); });
    }

    // Stops that win so much, or nothing; the next play takes them when it is asked to.
    std::vector<int> stopsThatWin(std::int64_t atLeast) const;
    void forceStops(const std::vector<int>& stops) const;

    stage::Ref<ZDMainScene> machine;
};
