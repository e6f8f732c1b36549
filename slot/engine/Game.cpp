/*
 * Keeps the player's credits and choice of bet, and draws random numbers. A game draws from its
 * own engine, the free `mtrand` from a process-wide one, and `wrand` from the platform's `rand`;
 * `seedEveryDraw` makes them all repeatable from one seed.
 */
#include "slot/engine/Game.h"

#include "base/Random.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Seeds.h"

#include <algorithm>
#include <cstdlib>
#include <ctime>

namespace {

Game::Engine& unpredictable()
{
    static Game::Engine engine{std::random_device{}()};
    return engine;
}

}

Game& Game::sharedGame()
{
    // `rand` is the whole process's: a game made for trials must not start it anew.
    static Game game = [] {
        std::srand(0);
        return Game();
    }();
    return game;
}

Game::Game(): engine(0) {}

void Game::addCredits(std::int64_t amount) { creditsLeft = cappedSum(creditsLeft, amount); }

bool Game::play(std::int64_t bet, std::int64_t won)
{
    // Checked before the win is added, so a win can't pay for its own bet.
    if (creditsLeft < bet)
        return false;
    creditsLeft = cappedSum(creditsLeft - bet, won);
    return true;
}

void Game::setBetSequence(const std::vector<int>& sequence)
{
    if (sequence.empty())
        return;
    bets = sequence;
    // The old index could lie beyond a shorter list.
    index = 0;
}

void Game::nextBet() { index = (index + 1) % static_cast<int>(bets.size()); }

void Game::prevBet()
{
    const int count = static_cast<int>(bets.size());
    // Adding the count keeps the remainder from going below 0: from index 0 of 5 bets it gives 4.
    index = (index + count - 1) % count;
}

void Game::setMaxBet() { index = static_cast<int>(bets.size()) - 1; }

void Game::setBetPerLine(int value)
{
    const auto found = std::find(bets.begin(), bets.end(), value);
    if (found != bets.end())
        index = static_cast<int>(found - bets.begin());
}

void Game::randomize()
{
    const auto now = static_cast<unsigned>(std::time(nullptr));
    std::srand(now);
    srandom(now);
    // The `::` matters: the member `mtrand` would draw from the very engine being seeded.
    engine.seed(::mtrand(4294967295u));
}

void Game::setSeed(int seed) { engine.seed(static_cast<std::uint32_t>(seed)); }

double Game::mtrandf(double a, double b, Engine* other)
{
    return a + (b - a) * uniform(other ? *other : engine);
}

// With weights 1, 3, 6 and a draw of 3.5, the sums 1 and 4 lead to index 1. The last index takes
// whatever remains; an empty list gives -1.
int Game::mtwrand(const std::vector<double>& weights, double total, Engine* other)
{
    if (total == 0)
        for (const double weight : weights)
            total += weight;
    const double drawn = mtrandf(0, total, other);
    double sum = 0;
    const int last = static_cast<int>(weights.size()) - 1;
    for (int i = 0; i < last; i++) {
        sum += weights[i];
        if (sum > drawn)
            return i;
    }
    return last;
}

std::uint32_t mtrand(std::uint32_t n)
{
    return std::uniform_int_distribution<std::uint32_t>(0, n - 1)(unpredictable());
}

void seedEveryDraw(int seed)
{
    // Must come before `srand` below, because the first use of the shared game calls `srand(0)`.
    Game::sharedGame().setSeed(seed);
    Game::Engine seeds(~static_cast<std::uint32_t>(seed));
    unpredictable().seed(seeds());
    std::srand(static_cast<unsigned>(seeds()));
    seedRandom(seeds);
}

int wrand(const std::vector<double>& weights, int total)
{
    if (total == 0)
        for (const double weight : weights)
            total = static_cast<int>(total + weight);
    const int drawn = total > 0 ? std::rand() % total : 0;
    int sum = 0;
    const int last = static_cast<int>(weights.size()) - 1;
    for (int i = 0; i < last; i++) {
        // Cut down at each step just like the total above, so the two agree: weights 1.5 and 1.5
        // sum to 1, then 2.
        sum = static_cast<int>(sum + weights[i]);
        if (sum > drawn)
            return i;
    }
    return last;
}
