#pragma once

#include <cstdint>
#include <random>
#include <vector>

// The bank and the random source of every slot machine: the player's credits, the allowed bets per
// line with the current choice, and the engine that draws the reel stops.
class Game {
public:
    using Engine = std::mt19937;

    // The one game of the application, created on first use.
    static Game& sharedGame();

    // No credits, bets 1 to 5 at the first, the engine at seed 0.
    Game();

    std::int64_t credits() const { return creditsLeft; }
    void addCredits(std::int64_t amount);
    void cashout() { creditsLeft = 0; }

    // Settles one play: takes the bet and adds what was won. False, and nothing changes, when the
    // credits do not cover the bet.
    bool play(std::int64_t bet, std::int64_t won);

    // The current bet per line.
    int bet() const { return bets[index]; }
    int betIndex() const { return index; }
    const std::vector<int>& betSequence() const { return bets; }

    // Replaces the allowed bets and selects the first. An empty list is ignored: there is always a
    // bet to play with.
    void setBetSequence(const std::vector<int>& sequence);

    // One step up or down; both wrap around.
    void nextBet();
    void prevBet();
    // The last bet of the sequence, whatever its value.
    void setMaxBet();
    // Selects a bet by its value; a value that the sequence lacks changes nothing.
    void setBetPerLine(int value);

    // Makes the coming draws unpredictable. Called once when the application starts.
    void randomize();
    void setSeed(int seed);

    // The engine's next output.
    std::uint32_t mtrand() { return static_cast<std::uint32_t>(engine()); }
    // A real number in [a, b), from two outputs of the given engine or of the game's own.
    double mtrandf(double a, double b, Engine* other = nullptr);
    // An index drawn by weight; a total of 0 stands for the sum of the weights.
    int mtwrand(const std::vector<double>& weights, double total, Engine* other = nullptr);

private:
    std::int64_t creditsLeft = 0;
    int index = 0;
    std::vector<int> bets{1, 2, 3, 4, 5};
    Engine engine;
};

// A whole number from 0 to n - 1 from a process-wide engine that nobody can predict, for what is no
// machine's play: a machine draws from the game's own. For n = 0 any 32-bit number.
std::uint32_t mtrand(std::uint32_t n);

// An index drawn by weight with the platform's `rand`. The running sums lose their fractions; a
// total of 0 stands for the last of them.
int wrand(const std::vector<double>& weights, int total);
