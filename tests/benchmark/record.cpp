/*
 * Times writing a player's record that has grown large. Veteran fills the shared State with
 * purchases, tournaments and a list for each machine, and the benchmark then changes a counter and
 * writes the record in every iteration.
 */
#include "game/record/State.h"
#include "tests/support/InGame.h"

#include <benchmark/benchmark.h>

namespace {

// A player of many years: 200 purchases, 50 tournaments, and something kept in every machine.
class Veteran: public InGame {
public:
    Veteran()
    {
        State& state = State::getInstance();
        for (int i = 0; i < 200; ++i)
            state.iapsBought.push_back(ValueMap{{"ProductID", "net.pellwyn.zumoradovel.coins1"},
                                                {"Spent", 1.99},
                                                {"Date", DateTime{now}},
                                                {"platform", "Android"},
                                                {"PaymentId", "0123456789abcdef0123456789abcdef"},
                                                {"Coins", 50000}});
        for (int i = 0; i < 50; ++i)
            state.addWonTournament({{"rank", i}, {"amount", 5000}, {"date", DateTime{now}}});
        // The ids run from 0 up to, but not including, noGame, which serves as the count.
        for (int id = 0; id < ZumoraGame::noGame; ++id)
            state.setGameState(game->shortNameForGame(id), ValueList{1, 2, 3, 4, 5});
    }
    // No test runner handles this object, so it has to call TearDown() itself.
    ~Veteran() override { TearDown(); }
    void TestBody() override {}
};

// What every spin does: the whole record goes to the disk.
void saveAfterASpin(benchmark::State& state)
{
    Veteran player;
    for (auto _ : state) {
        // The counter changes before each write, so no two records written in a row are the same.
        ++State::getInstance().spinsDone;
        State::getInstance().writeState();
    }
}
BENCHMARK(saveAfterASpin)->Unit(benchmark::kMillisecond);

}
