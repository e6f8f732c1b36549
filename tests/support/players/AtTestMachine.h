#pragma once

#include "tests/support/players/ImpatientPlayer.h"
#include "tests/support/players/TestMachine.h"

#include <optional>

// An impatient player at one test machine after the other.
class AtTestMachine: public ImpatientPlayer {
protected:
    template<class Reels>
    bool open(const TestDefinition& definition)
    {
        known.reset();
        known.emplace(TestMachine::of<Reels>(), definition);
        return sitDown(TestMachine::gameId());
    }

private:
    std::optional<TestMachine> known;
};
