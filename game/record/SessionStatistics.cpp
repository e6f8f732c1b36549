/*
 * Sums up bets and wins, and derives the payout, its spread and an interval around the payout
 * aimed at. A spin's `addBet` has to come before its `addWin`, because the next paid bet settles
 * what has been won since the last one.
 */
#include "game/record/SessionStatistics.h"

#include <cmath>

void SessionStatistics::addBet(int bet, int ante, int betPerLine, double targetPayout)
{
    antes += ante;
    // A free spin ends here without clearing `winSinceLastBet`, so its win counts towards the paid
    // spin before it.
    if (bet <= 0)
        return;
    const int stake = bet - ante;
    stakes += stake;
    normalisedStakes += betPerLine == 0 ? 0 : stake / betPerLine;
    ++spins;
    // A spin's win comes after its bet, so this is the last spin's.
    if (stake != 0) {
        const long double deviation
            = targetPayout - static_cast<double>(winSinceLastBet) / static_cast<double>(stake);
        squaredDeviations += deviation * deviation;
    }
    winSinceLastBet = 0;
}

void SessionStatistics::addWin(std::int64_t win, int betPerLine)
{
    wins += win;
    normalisedWins += betPerLine == 0 ? 0 : win / betPerLine;
    winSinceLastBet += win;
}

double SessionStatistics::payout() const
{
    return stakes <= 0 ? 0 : static_cast<double>(wins) / static_cast<double>(stakes);
}

double SessionStatistics::volatility() const
{
    // Dividing by one less than the number of spins needs at least two of them.
    return spins < 2 ? 0 : static_cast<double>(std::sqrt(squaredDeviations / (spins - 1)));
}

std::pair<double, double> SessionStatistics::confidenceInterval(double z, double targetPayout) const
{
    if (stakes < 1)
        return {};
    constexpr double ninetyPercent = 1.644853;
    // `addBet` raises the stakes only along with the spins, so the root isn't 0 here. A volatility
    // of 10 after 100 spins gives a half width of 1.644853 with z = 0.
    const double half = volatility() * (z == 0 ? ninetyPercent : z) / std::sqrt(spins);
    return {targetPayout - half, targetPayout + half};
}
