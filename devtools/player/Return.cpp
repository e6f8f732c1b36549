/*
 * Finds out what a machine gives back in two ways: by playing rounds with random stops, or by
 * playing each combination of stops once and weighing the wins by their likelihood. The second way
 * goes through `forEveryStop`, which forces the stops while `StopByStop` plays them and adds up.
 * Free spins and bonus games are not followed there but reckoned in as averages. Both ways end in
 * a `Return` whose share is in units of the total bet.
 */
#include "devtools/player/Return.h"

#include "slot/engine/CascadingSlot.h"

#include <cmath>
#include <stdexcept>

namespace {

// What one play wins on average, by every stop of the reels.
struct Expectation {
    double won = 0;
    double freeSpins = 0;
    double hits = 0;
    double ownBonuses = 0;
};

// Every reel is drawn, also one that is then paired with another.
double weightOf(const Slot& slot, const std::vector<int>& stops)
{
    double weight = 1;
    for (int reel = 0; reel < static_cast<int>(stops.size()); reel++) {
        // The likelihood of a stop hangs on the symbol in the middle row, which may lie past the
        // end of the strip and is then brought back onto it.
        const int middle = stops[reel] + slot.window().height() / 2;
        weight *= slot.weightForSymbolAt(reel, slot.reelAt(reel).normalize(middle));
    }
    return weight;
}

// Averages over one slot, which is the main one or a bonus machine; for the latter `addBonusGames`
// makes a second instance.
class StopByStop {
public:
    StopByStop(Machine& machine, Slot& slot)
        : machine(machine), slot(slot), cascading(dynamic_cast<CascadingSlot*>(&slot))
    {
        // The last cascade may have left its gaps in the reels.
        if (cascading)
            cascading->restoreReels(false);
        for (const Reel& reel : slot.reels())
            symbolCount += reel.length();
    }

    // The average with everything that follows from a play; nothing when that can't be told.
    std::optional<Expectation> average(double mostStops)
    {
        // Once a bonus game turns out to be unknown the sums are of no use, so the remaining stops
        // are passed over unplayed.
        const auto playIfKnown = [this](double weight) {
            if (known)
                play(weight);
        };
        if (!forEveryStop(slot, mostStops, playIfKnown))
            return std::nullopt;
        // When a play brings one free spin or more on average, a round has no finite average.
        if (!known || sum.freeSpins >= weights)
            return std::nullopt;
        // Each free spin is such a play again.
        const double playsPerRound = 1 / (1 - sum.freeSpins / weights);
        return Expectation{sum.won / weights * playsPerRound, sum.freeSpins / weights,
                           sum.hits / weights, sum.ownBonuses / weights * playsPerRound};
    }

private:
    void play(double weight)
    {
        slot.clearFreeSpins();
        // Each stop is played as a free spin, with those of earlier stops cleared away first, so
        // that what is left afterwards was won here.
        slot.addFreeSpins(1);
        Expectation stop;
        int steps = 0;
        do {
            // A cascade that ends takes a symbol off the reels at every step.
            if (steps++ > symbolCount)
                throw std::runtime_error("a cascade never ends");
            slot.play();
            stop.won += static_cast<double>(slot.wonCredits());
            addBonusGames(stop);
        } while (cascading && cascading->shouldCascade());

        weights += weight;
        sum.won += stop.won * weight;
        sum.freeSpins += slot.outcome().freeSpins * weight;
        // A stop counts once, however many steps of its cascade win.
        sum.hits += (stop.won > 0 ? 1 : 0) * weight;
        sum.ownBonuses += stop.ownBonuses * weight;
    }

    void addBonusGames(Expectation& stop)
    {
        for (const BonusPrize& prize : slot.outcome().bonuses) {
            Slot* const bonus = &slot == &machine.slot() ? machine.bonusSlot(prize) : nullptr;
            if (!bonus) {
                stop.ownBonuses++;
                continue;
            }
            // Worked out at the first prize that leads there and kept, as it takes a run through
            // all stops of that machine. The inner run forces stops on another slot and leaves
            // those of this one alone.
            if (!games.count(bonus)) {
                const auto average = StopByStop(machine, *bonus).average(1e7);
                known = known && average;
                // Zeros stand in for an unknown average until the current stop is done; `known`
                // then discards the sums.
                games[bonus] = average.value_or(Expectation());
            }
            // The average is for one game, so 2.5 credits and a prize of 10 games add 25.
            stop.won += games[bonus].won * prize.args.back();
            stop.ownBonuses += games[bonus].ownBonuses * prize.args.back();
        }
    }

    Machine& machine;
    Slot& slot;
    CascadingSlot* cascading;
    int symbolCount = 0;
    Expectation sum;
    double weights = 0;
    bool known = true;
    // What a game on each bonus machine wins.
    std::map<Slot*, Expectation> games;
};

}

bool forEveryStop(Slot& slot, double mostStops, const std::function<void(double weight)>& spin)
{
    std::vector<int> lengths;
    // A double, since the product of many long reels could overflow an integer before it is
    // compared.
    double count = 1;
    for (const Reel& reel : slot.reels())
        count *= lengths.emplace_back(reel.length());
    if (count > mostStops)
        return false;
    std::vector<int> stops(lengths.size());
    for (double i = 0; i < count; i++) {
        slot.forceReelPosition(stops);
        spin(weightOf(slot, stops));
        // Counts like an odometer with the first reel fastest: lengths 3 and 2 give 0/0, 1/0, 2/0,
        // 0/1 and so on.
        for (std::size_t reel = 0; reel < stops.size() && ++stops[reel] == lengths[reel]; reel++)
            stops[reel] = 0;
    }
    // Lets the reels stop by chance again.
    slot.forceReelPosition({});
    return true;
}

Return measuredReturn(Machine& machine, long rounds, const Machine::Watch& watch)
{
    const double bet = machine.slot().totalBet();
    double sum = 0;
    double squares = 0;
    long hits = 0;
    // The machine counts over its whole life, so only the difference belongs to these rounds.
    const long ownBonusesBefore = machine.ownBonuses();
    for (long i = 0; i < rounds; i++) {
        // The refill of 1000 bets doesn't touch the share, which is made of wins alone.
        if (!machine.slot().hasEnoughToSpin())
            machine.game().addCredits(std::int64_t(1000) * machine.slot().totalBet());
        if (!machine.slot().hasEnoughToSpin())
            throw std::runtime_error("no player can afford the bet");
        const double back = static_cast<double>(machine.playRound(watch)) / bet;
        sum += back;
        squares += back * back;
        hits += back > 0;
    }
    const auto count = static_cast<double>(rounds);
    const double mean = sum / count;
    // The standard error of the mean: four rounds that return 0, 0, 0 and 4 bets have the mean 1
    // and the mean square 4, hence the root of 3 / 4, about 0.87.
    return {mean, std::sqrt((squares / count - mean * mean) / count),
            static_cast<double>(hits) / count,
            static_cast<double>(machine.ownBonuses() - ownBonusesBefore) / count};
}

std::optional<Return> exactReturn(Machine& machine, double mostStops)
{
    if (machine.mutates())
        return std::nullopt;
    const auto average = StopByStop(machine, machine.slot()).average(mostStops);
    // Spins won at the last stop would otherwise make the next play a free one.
    machine.slot().clearFreeSpins();
    if (!average)
        return std::nullopt;
    return Return{average->won / machine.slot().totalBet(), 0, average->hits, average->ownBonuses};
}
