/*
 * Runs a play from bet to settlement: playWithBet() resets the last win, takes a free spin or
 * checks the bet against the credits, stops the reels, matches prizes, lets their actions add to
 * the outcome and hands bet and winnings to the game. Paying has to come before settling, because
 * processOutcome() passes on what the actions have added by then. Evaluation works on the current
 * reel stops, so trial spins and averages move the real reels and keep only their prizes apart, in
 * a cloned table.
 */
#include "slot/engine/Slot.h"

#include "slot/engine/Capped.h"
#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"

#include <cstdlib>
#include <limits>

namespace {

constexpr int voidWinSpins = 50;
constexpr std::int64_t largestBet = std::numeric_limits<int>::max();

std::unique_ptr<MatchedPrizeTable> tableOfKind(const std::string& kind, const Slot& slot)
{
    if (kind == "MultiWay")
        return std::make_unique<MultiWayMatchedPrizeTable>(slot);
    return std::make_unique<PayLineMatchedPrizeTable>(slot);
}

}

// The table is made while bank and grid don't exist yet, so its constructor may keep the reference
// to the slot but not use those.
Slot::Slot(int width, int height, const std::string& tableKind)
    : strips(width), matchedPrizes(tableOfKind(tableKind, *this)), bank(&Game::sharedGame()),
      grid(width, height, strips)
{
}

Slot::Slot(const Slot& other)
    : strips(other.strips), matchedPrizes(other.matchedPrizes->clone()), result(other.result),
      bank(other.bank), lineCounts(other.lineCounts),
      grid(other.grid.width(), other.grid.height(), strips), ante(other.ante),
      automatic(other.automatic), forcedPositions(other.forcedPositions),
      pairedReels(other.pairedReels), names(other.names), delegate(other.delegate),
      voidWinProbability(other.voidWinProbability)
{
    // The cloned table has to be pointed at this slot. Window and pay table are built anew over
    // this slot's own strips, while game and delegate stay shared.
    matchedPrizes->setSlot(*this);
    grid.setMask(other.grid.mask());
    if (other.prizes)
        prizes = std::make_unique<PayTable>(*other.prizes, grid);
}

Slot::~Slot() = default;

std::unique_ptr<Slot> Slot::clone() const { return std::make_unique<Slot>(*this); }

void Slot::sortReels(ReelSortAlgorithm& algorithm)
{
    for (Reel& reel : strips)
        reel.sort(algorithm);
}

void Slot::playWithBet(int bet)
{
    result.bonus = false;
    result.bonuses.clear();
    result.won = 0;
    if (result.freeSpins >= 1) {
        result.freeSpins--;
        bet = 0;
    }
    result.bet = bet;
    // The largest bet also stands for every total beyond it.
    if (!affords(bet == largestBet ? costAt(betPerLine()) : bet))
        return;

    if (voidWinProbability > 0 && static_cast<float>(std::rand()) * 0x1p-31f < voidWinProbability)
        spinUntilNothingWins();
    else
        spin();

    // With matching off, the owner has to call matchPrizes(), pay() and processOutcome() in that
    // order.
    if (automatic) {
        pay(matchPrizes());
        processOutcome(result);
    }
}

void Slot::spinUntilNothingWins()
{
    // spin() clears the forced stops, so they are put back for each try. After 50 tries the last
    // stops stand, even if they win.
    const std::vector<int> forced = forcedPositions;
    const auto table = matchedPrizes->clone();
    for (int spins = 0; spins < voidWinSpins; spins++) {
        forcedPositions = forced;
        spin();
        evaluateInto(*table);
        if (table->prizes().empty())
            return;
    }
}

void Slot::spinReelAt(int index) { strips[index].spin(*bank); }

void Slot::spin()
{
    for (std::size_t i = 0; i < strips.size(); i++) {
        if (i < forcedPositions.size())
            strips[i].setPosition(forcedPositions[i]);
        else
            spinReelAt(static_cast<int>(i));
    }
    // Runs after all reels have stopped, so the first reel of a group overrides a forced stop of
    // the others.
    for (const std::vector<int>& group : pairedReels)
        for (const int reel : group)
            strips[reel].setPosition(strips[group.front()].position());
    forcedPositions.clear();
}

void Slot::pay(MatchedPrizeTable* table)
{
    for (const MatchedPrize* prize : table->prizes())
        prize->action->executeOn(*this, prize->multiplier);
}

// The three weight methods belong together: the weights of a reel's places must add up to
// sumWeightForReel(), by which respinAvgPay() divides. Here 3 copies on a strip of 20 weigh 3 out
// of 20.
int Slot::weightForSymbolAt(int, int) const { return 1; }

int Slot::weightForSymbol(int reel, std::uint8_t symbol) const
{
    return strips[reel].instancesOf(symbol);
}

int Slot::sumWeightForReel(int reel) const { return strips[reel].length(); }

void Slot::payCredits(std::int64_t amount) { result.won = cappedSum(result.won, amount); }

void Slot::goToBonus(int bonusIndex, const std::vector<int>& args)
{
    result.bonus = true;
    result.bonuses.push_back({bonusIndex, args});
}

void Slot::addFreeSpins(int count) { result.freeSpins = cappedSum(result.freeSpins, count); }

void Slot::clearFreeSpins() { result.freeSpins = 0; }

void Slot::play() { playWithBet(totalBet()); }

MatchedPrizeTable* Slot::matchPrizes()
{
    evaluateInto(*matchedPrizes);
    return matchedPrizes.get();
}

void Slot::evaluateInto(MatchedPrizeTable& table)
{
    // Cleared first, so that a machine without a pay table ends up with no prizes rather than old
    // ones.
    table.clear();
    if (prizes)
        prizes->matchPrizes(table, *this);
}

void Slot::processOutcome(Outcome& outcome)
{
    bank->play(outcome.bet, outcome.won);
    if (delegate)
        delegate->slotDidPlay(*this);
}

void Slot::setMatchedPrizes(std::unique_ptr<MatchedPrizeTable> table)
{
    // Deletes the old table and with it what getMatchedPrizes() returned before. The new one may
    // not be null, as matchPrizes() dereferences it.
    matchedPrizes = std::move(table);
}

CellSet Slot::matchingCells() const
{
    CellSet cells;
    for (const MatchedPrize* prize : matchedPrizes->prizes())
        cells |= prize->cells;
    return cells;
}

int Slot::betPerLine() const { return bank->bet(); }
int Slot::betForLines() const { return prizes ? prizes->betForLines() : 0; }

int Slot::totalBet() const { return static_cast<int>(std::min(costAt(betPerLine()), largestBet)); }

int Slot::maxBet() const
{
    return static_cast<int>(std::min(costAt(bank->betSequence().back()), largestBet));
}

void Slot::nextBetPerLine() { bank->nextBet(); }
void Slot::prevBetPerLine() { bank->prevBet(); }
void Slot::setMaxBet() { bank->setMaxBet(); }

bool Slot::hasEnoughToSpin() const { return result.freeSpins > 0 || affords(costAt(betPerLine())); }

bool Slot::hasEnoughToMaxBet() const { return affords(costAt(bank->betSequence().back())); }

std::int64_t Slot::costAt(int betPerLine) const
{
    // Widened before multiplying: 100000 times 50000 is 5000000000, beyond an int. The ante is
    // added once, not per line.
    return ante + static_cast<std::int64_t>(betPerLine) * betForLines();
}

// A bet that a broken setting made negative would give credits away.
bool Slot::affords(std::int64_t cost) const
{
    return cost >= 0 && cost <= largestBet && bank->credits() >= cost;
}

double Slot::respinAvgPay(int reelIndex)
{
    Reel& reel = strips[reelIndex];
    const int held = reel.position();
    const auto table = matchedPrizes->clone();
    CellSet column;
    for (int row = 0; row < grid.height(); row++)
        if (grid.notMaskedOut(reelIndex, row))
            column |= grid.matchingAt({reelIndex, row});

    long double total = 0;
    bool known = true;
    bool touched = false;
    for (int position = 0; position < reel.length() && known; position++) {
        reel.setPosition(position);
        evaluateInto(*table);
        long double pay = 0;
        for (const MatchedPrize* prize : table->prizes()) {
            long double worth = prize->action->value(*this);
            if (prize->action->kind() != PrizeAction::Credits) {
                worth = static_cast<long double>(prize->action->bonusAverage()) * betPerLine()
                    * betForLines();
                // One bonus without a known average ends the search and makes the result 0.
                known = known && worth != 0;
            }
            pay += worth * prize->multiplier;
            // A win that lies wholly on the held reels adds to the total, but doesn't by itself
            // make the result count.
            touched = touched || (prize->cells & column).any();
        }
        total += pay * weightForSymbolAt(reelIndex, position);
    }
    // Reached after an early end of the loop as well, so the reel is back where it stood.
    reel.setPosition(held);
    // Pays of 0, 10, 0 and 30 on a reel of four places, each weighing 1, average 10. An empty reel
    // leaves touched false, so its length of 0 is not divided by.
    return known && touched ? static_cast<double>(total / sumWeightForReel(reelIndex)) : 0;
}
