#pragma once

#include <cstdint>
#include <vector>

// The jackpot that all players share, as the backend tells it. Its pot grows with the time and is
// split into levels, of which a winner gets one.
struct JackpotInfo {
    std::int64_t incrementRate = 0; // coins a second
    std::int64_t startValue = 0;
    std::int64_t maxValue = 0;
    std::vector<float> levels; // each level's part of the pot, the highest first
    float betCorrelation = 0; // how much a bet raises the chance
    float betContribution = 0;
    float minBetWinPercentage = 0;
    std::int64_t winOdds = 0; // the chance is divided by it; with 0 every bet wins
    double startTime = 0; // of this round, seconds since 1970

    // The last win.
    std::int64_t winAmount = 0;
    int winLevel = 0;
    int game = 0;

    // What a winner of a level gets; 0 for a level that there isn't.
    std::int64_t valueForLevel(int level, double secondsSinceStart, float multiplier) const;
    // The chance of one bet to win the jackpot; may be above 1.
    double chanceOfBet(int bet) const;
    // How likely each level is for a player who has won with this bet, the lowest level first:
    // small bets get the small levels. `highestValue` is what the highest level pays now.
    std::vector<float> levelOdds(std::int64_t totalBet, std::int64_t highestValue) const;
};

// The level that a number from 0 to 1 stands for with such odds.
int drawnJackpotLevel(const std::vector<float>& odds, float draw);
