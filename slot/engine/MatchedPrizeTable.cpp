/*
 * Keeps the winners among competing prizes in records and hands them out as a sorted list of
 * pointers. Adding a prize or clearing only marks that list stale, and the next call of prizes()
 * rebuilds it. The subclasses decide which prizes are rivals, by pay line or by the pattern's
 * exclusive kind, and how the list is ordered.
 */
#include "slot/engine/MatchedPrizeTable.h"

#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"

#include <algorithm>

void MatchedPrizeTable::addPrize(const MatchedPrize& prize)
{
    upToDate = false;
    privateAddPrize(prize);
}

void MatchedPrizeTable::clear()
{
    upToDate = false;
    privateClear();
}

const std::vector<MatchedPrize*>& MatchedPrizeTable::prizes()
{
    // The pointers lead into records, whose elements may move when a prize is added, so a stale
    // list is emptied and filled again rather than patched.
    if (!upToDate) {
        list.clear();
        privateDumpPrizes(list);
        upToDate = true;
    }
    return list;
}

void MatchedPrizeTable::compete(MatchedPrize& rival, const MatchedPrize& prize) const
{
    // Strictly greater, so that a tie leaves the rival in place. Both actions are dereferenced: a
    // prize without one must not be added.
    if (prize.action->priority(*slot, prize.multiplier)
        > rival.action->priority(*slot, rival.multiplier))
        rival = prize;
}

std::unique_ptr<MatchedPrizeTable> PayLineMatchedPrizeTable::clone() const
{
    return std::make_unique<PayLineMatchedPrizeTable>(*slot);
}

void PayLineMatchedPrizeTable::privateAddPrize(const MatchedPrize& prize)
{
    // The evaluation goes line by line, so a rival usually is the last one found.
    for (auto rival = records.rbegin(); rival != records.rend(); ++rival)
        if (rival->payLine == prize.payLine)
            return compete(*rival, prize);
    records.push_back(prize);
}

void PayLineMatchedPrizeTable::privateDumpPrizes(std::vector<MatchedPrize*>& list)
{
    for (MatchedPrize& record : records)
        list.push_back(&record);
    // Equals are listed by their line and at last by the order in which they were found, which is
    // that of the records.
    std::sort(list.begin(), list.end(), [](const MatchedPrize* a, const MatchedPrize* b) {
        // Asking both ways tells a tie from the reverse order; only a tie goes on to the line's
        // index.
        if (mpComp(a, b) || mpComp(b, a))
            return mpComp(a, b);
        if (a->payLine->index() != b->payLine->index())
            return a->payLine->index() < b->payLine->index();
        return a < b;
    });
}

std::unique_ptr<MatchedPrizeTable> MultiWayMatchedPrizeTable::clone() const
{
    return std::make_unique<MultiWayMatchedPrizeTable>(*slot);
}

void MultiWayMatchedPrizeTable::privateAddPrize(const MatchedPrize& prize)
{
    const int kind = prize.pattern->excluisveKind();
    for (MatchedPrize& rival : records)
        if (rival.pattern->excluisveKind() == kind)
            return compete(rival, prize);
    records.push_back(prize);
}

void MultiWayMatchedPrizeTable::privateDumpPrizes(std::vector<MatchedPrize*>& list)
{
    for (MatchedPrize& record : records)
        list.push_back(&record);
    std::sort(list.begin(), list.end(), [](const MatchedPrize* a, const MatchedPrize* b) {
        // Adding has left one record for each kind, so no tie-break is needed.
        return a->pattern->excluisveKind() < b->pattern->excluisveKind();
    });
}

bool mpComp(const MatchedPrize* a, const MatchedPrize* b)
{
    return a->action->priorityAtBet1(a->multiplier) > b->action->priorityAtBet1(b->multiplier);
}
