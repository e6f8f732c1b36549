#pragma once

#include "game/record/State.h"
#include "tests/support/players/AtOwnDefinition.h"

// A real title with free games on a definition of the test's, played stop by stop.
class AtOwnFreeGames: public AtOwnDefinition {
protected:
    using Stops = std::vector<int>;

    // Three equal strips of the symbols "A" to "M" and "M1" to "M3". The line shows the symbol two
    // places after the stop.
    static TestDefinition machineOf(const std::string& strip)
    {
        return TestDefinition({strip, strip, strip})
            .with("SymbolNames", "A,B,C,D,E,F,G,H,I,J,K,L,M,M1,M2,M3");
    }

    // On this strip three of "A" come into view with a line of "C", which pays 20; "B" pays 100.
    static TestDefinition smallMachine() { return machineOf("D,A,C,E,D,B,F,E,D,F,E,F"); }
    const Stops threeOfA{0, 0, 0};
    const Stops lineOfB{3, 3, 3};
    const Stops noPrize{6, 6, 6};

    // What the next play has won; a bet isn't taken off. A free game may start by itself first.
    std::int64_t winAt(const Stops& stops)
    {
        const std::int64_t before = coins();
        const int plays = State::getInstance().spinsDone;
        forceStops(stops);
        EXPECT_TRUE(waitUntil([&] {
            if (!reels().isBusy())
                reels().repeatBet();
            return State::getInstance().spinsDone > plays;
        }));
        EXPECT_TRUE(waitUntil([this] { return !reels().awaitsResult(); }));
        return coins() - before + reels().lastPlayedSlot()->outcome().bet;
    }
};
