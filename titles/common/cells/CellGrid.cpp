/*
 * Reads a cell bonus from its definition and plays its spins by the rules. Each spin draws for the
 * free cells alone, writes the results into the shared `locked` and `prizes`, and settles the
 * counter last, because that depends on what has just locked. The draws rely on the checks made
 * while reading: a blank and a prize that can both come, and more than three cells where three are
 * assured.
 */
#include "titles/common/cells/CellGrid.h"

#include "base/Probability.h"
#include "slot/machine/definition/Definition.h"

#include <algorithm>
#include <numeric>

namespace {

constexpr int assured = 3;
constexpr int mostColumns = 3; // the frames about the reels
constexpr int mostRows = 8;
constexpr int mostSpins = 10;
constexpr int mostPrizes = 255;

double sumOf(const std::vector<double>& weights)
{
    return std::accumulate(weights.begin(), weights.end(), 0.0);
}

}

GridSize GridSize::read(const Definition& feature)
{
    const Definition window = feature.part("window");
    return {.width = window.whole("width", {1, mostColumns}),
            .height = window.whole("height", {1, mostRows})};
}

CellConfig CellConfig::read(const Definition& feature, const CellRules& rules)
{
    return read(feature, rules, readPrizeTable(feature, "Prizes", rules.kinds));
}

CellConfig CellConfig::read(const Definition& feature, const CellRules& rules, PrizeTable prizes)
{
    CellConfig config{GridSize::read(feature), feature.whole("Spins", {1, mostSpins}),
                      std::move(prizes)};
    const std::vector<double>& weights = config.prizes.weights;
    feature.require(weights.front() > 0 && sumOf(weights) > weights.front(), "Prizes",
                    "needs a blank and a prize that can be drawn");
    feature.require(config.prizes.size() <= mostPrizes, "Prizes", "has too many entries");
    feature.require(!rules.assuresThree || config.cells() > assured, "window",
                    "needs more than three cells");
    return config;
}

// `size()` reads `own`, so `own` must stay declared before `locked` and `prizes`.
CellGrid::CellGrid(CellConfig config, CellRules rules)
    : own(std::move(config)), rules(std::move(rules)), locked(size()), prizes(size()),
      spinsLeft(own.spins)
{
}

int CellGrid::cellAt(int column, int row) const
{
    // In a grid 3 high, column 1 and row 2 give 1 * 3 + 2 = cell 5.
    const bool inside = column >= 0 && column < own.width && row >= 0 && row < own.height;
    return inside ? column * own.height + row : -1;
}

int CellGrid::lockedCount() const { return static_cast<int>(std::ranges::count(locked, true)); }

void CellGrid::lock(int cell, int prize)
{
    locked[cell] = true;
    prizes[cell] = prize;
}

CellSpin CellGrid::spin()
{
    // A banked grid is emptied only now, so its prizes can still be read between the spins. This
    // must precede `lockedCount()` below, or the new round would count the old cells.
    if (std::exchange(isBanked, false))
        locked.assign(locked.size(), false);
    // The counter drops before the draw, so `drawTowardsThree` sees 0 on the last spin.
    CellSpin spin{.lockedBefore = lockedCount(), .spinsBefore = spinsLeft--};
    spin.stops = drawStops();
    for (const auto& [cell, prize] : spin.stops) {
        prizes[cell] = prize;
        locked[cell] = prize != 0;
    }

    spin.fillsGrid = lockedCount() == size();
    spin.startsAnew = isBanked = spin.fillsGrid && rules.fullGrid == CellRules::startsAnew;
    // A full grid that ends leaves the counter at the lowered value, full or at 0, as the rule
    // says. Otherwise a new lock refills it: of 3 spins with 2 left, a blank spin leaves 1 and a
    // lock brings back 3.
    const bool endsFull = spin.fillsGrid && !spin.startsAnew && rules.fullGrid != CellRules::goesOn;
    if (endsFull && rules.fullGrid != CellRules::ends)
        spinsLeft = rules.fullGrid == CellRules::endsWithFullCounter ? own.spins : 0;
    else if (!endsFull && (spin.startsAnew || lockedCount() > spin.lockedBefore))
        spinsLeft = own.spins;
    spin.spinsAfter = spinsLeft;
    spin.isLast = endsFull || spinsLeft == 0;
    return spin;
}

std::vector<CellSpin::Stop> CellGrid::drawStops() const
{
    std::vector<CellSpin::Stop> stops;
    for (int cell = 0; cell < size(); ++cell)
        if (!locked[cell])
            stops.push_back({.cell = cell});
    if (rules.assuresThree && lockedCount() < assured) {
        drawTowardsThree(stops);
        return stops;
    }
    for (auto& [cell, prize] : stops) {
        const std::optional<int> drawn = ownDraw ? ownDraw(cell) : std::nullopt;
        prize = drawn ? *drawn : own.prizes.drawIndex();
    }
    return stops;
}

// First how many cells win, as likely as in a whole free grid; then which, and what.
void CellGrid::drawTowardsThree(std::vector<CellSpin::Stop>& stops) const
{
    std::vector<double> worthy = own.prizes.weights;
    const double chance = 1 - std::exchange(worthy.front(), 0) / sumOf(own.prizes.weights);
    std::vector<double> counts;
    // The chances of 0, 1 and 2 winners, then of three or more. With weights 8 and 2 on nine cells
    // `chance` is 0.2, and they are about 0.13, 0.30, 0.30 and 0.26. One locked cell cuts the
    // last, so at most two more can lock.
    for (int count = 0; count < assured; ++count)
        counts.push_back(static_cast<double>(binomial(count, size(), chance)));
    counts.push_back(std::max(0.0, 1 - sumOf(counts)));
    counts.resize(assured - lockedCount() + 1);
    if (spinsLeft == 0)
        counts.front() = 0;

    std::vector<std::size_t> order(stops.size());
    std::iota(order.begin(), order.end(), 0);
    drawOrder(order);
    // The shuffled order is cut to the winners. It never grows here, since more cells are free
    // than may still win; the others keep prize 0, the blank.
    order.resize(drawByWeight(counts));
    for (const std::size_t winner : order)
        stops[winner].prize = drawByWeight(worthy);
}
