/*
 * Measures how fast the slot engine plays with no screen attached. lineMachine() describes a
 * machine as nested maps, play() has a SlotReader turn such a description into a Slot and plays it
 * once per iteration, and the benchmarks pass in either the plain description or one with an extra
 * key. The Slot needs its Game before the first play, and that Game gets its credits at the start.
 * The stops are also timed by themselves, without play().
 */
#include "slot/engine/Game.h"
#include "slot/engine/SlotReader.h"

#include <benchmark/benchmark.h>
#include <cstdlib>
#include <new>

// Paid plays in a second on one core, for the machine that most titles resemble: 5 x 3 cells, 20
// lines, 12 prizes with a wild that doubles.

namespace {

ValueMap lineMachine()
{
    const char* const symbols = "W,S,P1,P2,P3,P4,A,K,Q,J,T,N";
    const std::pair<const char*, ValueList> prizes[] = {
        {"W", {0, 10, 100, 500, 2500}}, {"P1", {0, 5, 50, 200, 1000}}, {"P2", {0, 3, 30, 150, 500}},
        {"P3", {0, 2, 25, 100, 400}},   {"P4", {0, 2, 20, 80, 300}},   {"A", {0, 0, 10, 50, 150}},
        {"K", {0, 0, 10, 40, 125}},     {"Q", {0, 0, 8, 30, 100}},     {"J", {0, 0, 6, 25, 100}},
        {"T", {0, 0, 5, 20, 75}},       {"N", {0, 0, 5, 20, 75}},
    };
    ValueList payTable;
    // Each prize lists W beside its own symbol, so a wild can complete it; for W itself the list
    // simply holds W twice. The scatter follows outside the loop because it takes neither the wild
    // nor the multiplier.
    for (const auto& [symbol, pays] : prizes)
        payTable.push_back(ValueMap{
            {symbol, ValueMap{{"symbols", ValueList{symbol, "W"}}, {"prizes", pays}}},
            {"multipliers", ValueMap{{"symbols", ValueList{"W"}}, {"times", ValueList{2}}}}});
    payTable.push_back(ValueMap{
        {"SCATTER", ValueMap{{"symbols", ValueList{"S"}}, {"prizes", ValueList{0, 0, 10}}}}});
    const char* const strip = "W:1,S:1,P1:2,P2:2,P3:3,P4:3,A:4,K:4,Q:5,J:5,T:5,N:5";
    return {
        {"SymbolNames", symbols},
        {"paylines",
         "992,31,31744,558,868,4960,14880,155,465,17856,27776,682,10912,341,4433,17732,21824,4123,"
         "14353,17422"},
        {"paytable", payTable},
        {"reels", ValueMap{{"1", strip}, {"2", strip}, {"3", strip}, {"4", strip}, {"5", strip}}},
    };
}

void play(benchmark::State& state, const ValueMap& definition)
{
    Game game;
    // 2^60 is an eighth of the range of a signed 64-bit number: the bets can't use it up in a run,
    // and wins still have room.
    game.addCredits(std::int64_t(1) << 60);
    SlotReader reader(definition, {});
    Slot& slot = *reader.slot;
    slot.setGame(game);
    long lost = 0;
    for (auto _ : state) {
        slot.play();
        // Free spins won by this play are dropped, so that the next iteration is a paid play
        // again.
        slot.clearFreeSpins();
        // The comparison adds 1 for a play without a win; divided by the plays below, 700 such
        // plays in 1,000 are reported as 0.7.
        lost += slot.wonCredits() == 0;
    }
    const auto plays = static_cast<double>(state.iterations());
    state.counters["plays"] = benchmark::Counter(plays, benchmark::Counter::kIsRate);
    state.counters["lost"] = static_cast<double>(lost) / plays;
}

void lines(benchmark::State& state) { play(state, lineMachine()); }
BENCHMARK(lines);

// What the stops alone cost.
void spins(benchmark::State& state)
{
    Game game;
    SlotReader reader(lineMachine(), {});
    reader.slot->setGame(game);
    for (auto _ : state)
        reader.slot->spin();
}
BENCHMARK(spins);

void allWays(benchmark::State& state)
{
    ValueMap definition = lineMachine();
    // lineMachine() builds a new map for each call, so this key doesn't reach the other
    // benchmarks.
    definition["multiway"] = ValueMap{{"bet", 20}};
    play(state, definition);
}
BENCHMARK(allWays);

void cascades(benchmark::State& state)
{
    ValueMap definition = lineMachine();
    definition["cascading"] = ValueMap{{"bet", 20}, {"multipliers", "1,2,3"}};
    play(state, definition);
}
BENCHMARK(cascades);

}
