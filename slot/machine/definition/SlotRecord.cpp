/*
 * Keeps a slot together with its strips as they were first read, so that rules can change them
 * afresh from spin to spin. The constructor takes over the slot and rejects one that can't be
 * played; mutate goes back to the kept strips each time, so changes don't pile up. The trial
 * functions judge a slot by spinning a clone of it.
 */
#include "slot/machine/definition/SlotRecord.h"

#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/SlotReader.h"
#include "slot/machine/ZDReelsNode.h"

#include <algorithm>

namespace {

// All names that aren't listed are one symbol, which then wins all their prizes at once.
bool paysForUnknownSymbols(const Slot& slot)
{
    constexpr std::uint8_t unknown = 0;
    // Symbol 0 does harm only if it stands on a reel and a prize accepts it too.
    if (std::ranges::none_of(slot.reels(), [](const Reel& reel) { return reel.contains(unknown); }))
        return false;
    return std::ranges::any_of(patternsOf(slot), [&](const PrizePattern* pattern) {
        return pattern->symbolSet()[unknown];
    });
}

}

SlotRecord::SlotRecord(SlotReader& reader)
    : slot(std::move(reader.slot)), rules(reader.mutationRules), unmutatedReels(slot->reels())
{
    const Window& window = slot->window();
    if (window.width() > ZDReelsNode::mostReels || window.height() >= ZDReelsNode::mostCells)
        throw std::out_of_range("its window is too large");
    if (paysForUnknownSymbols(*slot))
        throw std::out_of_range("\"SymbolNames\" lacks a symbol of the reels and the prizes");
}

void SlotRecord::mutate()
{
    if (rules.empty())
        return;
    for (int reel = 0; reel < slot->window().width(); ++reel) {
        // The assignment replaces the whole reel, so its stop is read first and put back
        // afterwards.
        const int position = slot->reelAt(reel).position();
        slot->reelAt(reel) = unmutatedReels[reel];
        slot->reelAt(reel).setPosition(position);
    }
    mutations.clear();
    for (const MutateSymbolsRule& rule : rules)
        rule.apply(*slot, &mutations, &forced, &slot->game());
    forced.clear();
}

bool anyTrialSpin(const Slot& slot, const std::function<bool(MatchedPrizeTable&)>& fits)
{
    constexpr int mostSpins = 1000;
    Game draws;
    const std::unique_ptr<Slot> copy = slot.clone();
    copy->setGame(draws);
    for (int spins = 0; spins < mostSpins; ++spins) {
        copy->spin();
        if (fits(*copy->matchPrizes()))
            return true;
    }
    return false;
}

bool winsFreeSpins(MatchedPrizeTable& won)
{
    return std::ranges::any_of(won.prizes(), [](const MatchedPrize* prize) {
        return prize->action->kind() == PrizeAction::FreeSpins;
    });
}

// One trial without free spins is enough; a slot that wins them in all 1000 counts as endless.
bool freeSpinsCanEnd(const Slot& slot) { return anyTrialSpin(slot, std::not_fn(winsFreeSpins)); }
