/*
 * Gives symbols prizes that follow from one number, `lot`, drawn as the play begins.
 * `readDefinition` or the title fills `tables`; `prizeFor` then mixes the lot with a place on the
 * strips, or with the symbol, and picks an entry by weight. Nothing is stored for a cell, so
 * asking again in the same play gives the same prize. `adjustPrizes` multiplies the instant prizes
 * by the credits on their cells.
 */
#include "titles/common/prizes/PrintedPrizes.h"

#include "base/Random.h"
#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/prizes/Lines.h"

#include <algorithm>
#include <numeric>

namespace {

constexpr int lots = std::numeric_limits<int>::max();

// From 0 up to 1, evenly spread and without any likeness between neighbouring places.
double shareFor(std::uint32_t lot, std::uint32_t place)
{
    // The lot fills the upper 32 bits and the place the lower 32, so no two pairs start from the
    // same number.
    std::uint64_t bits = (std::uint64_t{lot} << 32 | place) + 0x9e3779b97f4a7c15;
    bits = (bits ^ bits >> 30) * 0xbf58476d1ce4e5b9;
    bits = (bits ^ bits >> 27) * 0x94d049bb133111eb;
    // The top 53 bits are as many as a double holds exactly, so the result can't be rounded up to
    // 1.
    return static_cast<double>((bits ^ bits >> 31) >> 11) * 0x1p-53;
}

}

bool isInstantPrize(const MatchedPrize& prize) { return prize.pattern->name() == "RERARAD ARO"; }

PrintedPrizes::PrintedPrizes(ZDReelsNode& reels, PrintedPrizesDesign design)
    : Mechanism(reels), design(std::move(design))
{
}

void PrintedPrizes::readDefinition(const Definition& definition)
{
    if (!design.ofInstantSymbols)
        return;
    const Definition feature = definition.part("feature");
    int number = 0;
    // The number goes up before it is used, so the first symbol reads "I1".
    for (const std::uint8_t symbol : WhichSymbols{.startingWith = {"I"}}.of(reels))
        print(symbol, feature, "I" + std::to_string(++number));
}

void PrintedPrizes::print(std::uint8_t symbol, const Definition& feature, const std::string& key)
{
    feature.require(print(symbol, readPrizeTable(feature, key, design.kinds)), key, "has no prize");
}

bool PrintedPrizes::print(std::uint8_t symbol, PrizeTable table)
{
    // Entries without weight go, and so do blanks unless the design draws them: "0:5,2:1" keeps
    // just the 2. A pot isn't blank, though pot 0 has the value 0. When nothing is left, a table
    // that the symbol had before stays.
    PrizeTable worthy;
    for (int entry = 0; entry < table.size(); ++entry) {
        const PrintedPrize& prize = table.values[entry];
        const bool isBlank = prize.kind == PrintedPrize::credits && prize.value <= 0;
        if (table.weights[entry] > 0 && (design.blanksAreDrawn || !isBlank)) {
            worthy.values.push_back(prize);
            worthy.weights.push_back(table.weights[entry]);
        }
    }
    if (worthy.size() > 0)
        tables[symbol] = worthy;
    return worthy.size() > 0;
}

void PrintedPrizes::redraw() { lot = static_cast<std::uint32_t>(drawBelow(lots)); }

void PrintedPrizes::willPlay()
{
    // `exchange` also clears the mark, so a kept lot lasts for one more play and the next one
    // draws again.
    if (!std::exchange(kept, false))
        redraw();
}

const PrintedPrize* PrintedPrizes::prizeFor(std::uint8_t symbol, std::uint32_t place) const
{
    const auto found = tables.find(symbol);
    if (found == tables.end())
        return nullptr;
    const auto& [values, weights] = found->second;
    // The share is stretched over the sum of the weights and the entries are then walked off. With
    // weights 5, 3 and 2 a share of 0.6 gives 6; less the first 5 that leaves 1, which is below 3,
    // so the second entry is taken.
    double rest = shareFor(lot, design.sameForEqualSymbols ? symbol : place)
        * std::accumulate(weights.begin(), weights.end(), 0.0);
    std::size_t entry = 0;
    // The last entry is never subtracted, so the index stays within the table whatever rounding
    // does.
    while (entry + 1 < weights.size() && rest >= weights[entry])
        rest -= weights[entry++];
    return &values[entry];
}

const PrintedPrize* PrintedPrizes::prizeAt(Cell cell) const
{
    // There must be a last played slot, as its window and strips are read here.
    const Slot& slot = *reels.lastPlayedSlot();
    const Reel& strip = slot.reelAt(cell.first);
    // The place belongs to the strip and not to the window: stop 10 with row 2 and stop 9 with row
    // 3 both mean strip place 12, so a nudge carries the prize along. Multiplying by `mostReels`
    // keeps the reels' numbers apart.
    const int place
        = strip.normalize(strip.position() + cell.second) * ZDReelsNode::mostReels + cell.first;
    return prizeFor(slot.window().symbolAt(cell), static_cast<std::uint32_t>(place));
}

const PrintedPrize* PrintedPrizes::prizeToShow(std::uint8_t symbol, Cell cell) const
{
    if (reels.lastPlayedSlot()->window().symbolAt(cell) == symbol)
        return prizeAt(cell);
    // A symbol that isn't on this cell in the window gets a random place, and so any prize of its
    // table; where equal symbols share a prize the place is ignored and it shows that one.
    return prizeFor(symbol, static_cast<std::uint32_t>(randi(0, lots - 1)));
}

std::int64_t PrintedPrizes::coinsOf(const PrintedPrize& prize) const
{
    const Slot& slot = *reels.lastPlayedSlot();
    return prize.coins(design.unit == PrintedPrizesDesign::lineBets ? slot.betPerLine()
                                                                    : slot.totalBet());
}

// Each prize loses its fraction before it is added: 2.5 and 1.5 make 3, not 4. Pots, multipliers
// and words add 0.
int PrintedPrizes::sumAt(const std::vector<Cell>& cells) const
{
    int sum = 0;
    for (const Cell& cell : cells)
        if (const PrintedPrize* const prize = prizeAt(cell))
            sum += static_cast<int>(prize->coins(1));
    return sum;
}

std::vector<int> PrintedPrizes::potsAt(const std::vector<Cell>& cells) const
{
    std::vector<int> pots;
    for (const Cell& cell : cells)
        if (const PrintedPrize* prize = prizeAt(cell); prize && prize->kind == PrintedPrize::pot)
            pots.push_back(prize->number());
    return pots;
}

void PrintedPrizes::adjustPrizes(MatchedPrizeTable& prizes) const
{
    // Without a `sumCounts` the sum always counts.
    if (design.sumCounts && !design.sumCounts())
        return;
    const bool voided = design.bonusVoidsSum
        && std::ranges::any_of(prizes.prizes(),
                               [](const MatchedPrize* prize) { return isBonusPrize(*prize); });
    // A prize with multiplier 2 over credits of 3 and 4 ends with 14. Cells without credits make
    // it 0, so the prize then pays nothing.
    for (MatchedPrize* prize : prizes.prizes())
        if (isInstantPrize(*prize))
            prize->multiplier
                = voided ? 0 : cappedProduct(prize->multiplier, sumAt(reels.cellsOf(prize)));
}
