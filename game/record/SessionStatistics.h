#pragma once

#include <cstdint>
#include <utility>

// What the player has staked and won in one machine since the last report. A stake is a bet
// without the part that feeds the jackpot, the ante.
struct SessionStatistics {
    int spins = 0;
    std::int64_t stakes = 0;
    std::int64_t wins = 0;
    // In bets per line.
    std::int64_t normalisedStakes = 0;
    std::int64_t normalisedWins = 0;
    std::int64_t antes = 0;
    long double squaredDeviations = 0; // of each spin's payout from the one aimed at
    std::int64_t winSinceLastBet = 0;

    // A bet of 0 is a free spin.
    void addBet(int bet, int ante, int betPerLine, double targetPayout);
    void addWin(std::int64_t win, int betPerLine);

    double payout() const;
    double volatility() const;
    // The payouts between which the machine's own lies; 90 % sure with z = 0. (0, 0) before the
    // first bet.
    std::pair<double, double> confidenceInterval(double z, double targetPayout) const;
};
