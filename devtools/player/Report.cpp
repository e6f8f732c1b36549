/*
 * Writes down the state that a slot's last play has left, without playing or changing credits
 * itself. `reportPlay` puts the parts together: the stops, the window as a table, one line for
 * each matched prize, then the totals. It has to be called before the slot plays again, as it
 * reads the slot's current outcome.
 */
#include "devtools/player/Report.h"

#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"

#include <algorithm>

namespace {

std::string nameOf(const Slot& slot, std::uint8_t symbol)
{
    // When several names share an id, the first one met is shown.
    for (const auto& [name, id] : slot.symbolNames())
        if (id == symbol)
            return name;
    return "-";
}

// 1 gives "1 credit", 0 gives "0 credits".
std::string count(std::int64_t number, const std::string& thing)
{
    return std::to_string(number) + " " + thing + (number == 1 ? "" : "s");
}

std::string rows(const Slot& slot)
{
    const Window& window = slot.window();
    // The widest name sets the width of all columns, also when its own cell is masked out and
    // shows only a dot.
    std::size_t longest = 0;
    for (int column = 0; column < window.width(); column++)
        for (int row = 0; row < window.height(); row++)
            longest = std::max(longest, nameOf(slot, window.symbolAt(column, row)).size());
    std::string text;
    for (int row = 0; row < window.height(); row++) {
        text += " ";
        for (int column = 0; column < window.width(); column++) {
            std::string name = window.notMaskedOut(column, row)
                ? nameOf(slot, window.symbolAt(column, row))
                : ".";
            // With "WILD" as the longest, "A" gets three spaces, which keeps the columns in line.
            name.resize(longest, ' ');
            text += " " + name;
        }
        text += "\n";
    }
    return text;
}

std::string reward(const Slot& slot, const MatchedPrize& prize)
{
    // The multiplier applies to credits and free spins: 50 credits times 3 are 150. For a bonus
    // the value says which one it is, so it is taken again below without the multiplier.
    const std::int64_t value = prize.action->value(slot) * prize.multiplier;
    switch (prize.action->kind()) {
    case PrizeAction::FreeSpins: return count(value, "free spin");
    case PrizeAction::Bonus: return "bonus " + std::to_string(prize.action->value(slot));
    default: return count(value, "credit");
    }
}

std::string describe(const Slot& slot, const MatchedPrize& prize)
{
    std::string text = "  " + prize.pattern->name() + ", " + std::to_string(prize.matchings)
        + " on line " + std::to_string(prize.payLine->index() + 1);
    if (prize.multiplier != 1)
        text += ", times " + std::to_string(prize.multiplier);
    text += ": " + reward(slot, prize) + ", with";
    std::vector<Cell> cells;
    slot.window().coordsFor(prize.cells, cells);
    // Column before row, both counted from 1: the third row of the first column is "1/3".
    for (const auto& [column, row] : cells)
        text += " " + std::to_string(column + 1) + "/" + std::to_string(row + 1);
    return text + "\n";
}

}

std::string reportPlay(Slot& slot)
{
    const Outcome& outcome = slot.outcome();
    // A play without a bet is a free one.
    std::string text = outcome.bet > 0 ? "Bet " + std::to_string(outcome.bet) : "Free spin";
    text += ", reels at";
    // Stops are printed as the reels count them, not from 1 like lines and cells.
    for (const Reel& reel : slot.reels())
        text += " " + std::to_string(reel.position());
    text += "\n" + rows(slot);
    for (const MatchedPrize* prize : slot.getMatchedPrizes()->prizes())
        text += describe(slot, *prize);
    text += "  Won " + count(outcome.won, "credit");
    if (outcome.freeSpins > 0)
        text += ", " + count(outcome.freeSpins, "free spin") + " left";
    // Index 1 with the arguments 3 and 10 reads ", bonus 1 (3, 10)".
    for (const BonusPrize& bonus : outcome.bonuses) {
        text += ", bonus " + std::to_string(bonus.bonusIndex) + " (";
        for (std::size_t i = 0; i < bonus.args.size(); i++)
            text += (i ? ", " : "") + std::to_string(bonus.args[i]);
        text += ")";
    }
    return text + "; " + count(slot.game().credits(), "credit") + "\n";
}
