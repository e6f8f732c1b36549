#include "slot/machine/definition/SlotRecord.h"

#include "slot/engine/SlotReader.h"
#include "slot/machine/ZDReelsNode.h"

SlotRecord::SlotRecord(SlotReader& reader)
    : slot(std::move(reader.slot)), rules(reader.mutationRules), unmutatedReels(slot->reels())
{
    const Window& window = slot->window();
    if (window.width() > ZDReelsNode::mostReels || window.height() >= ZDReelsNode::mostCells)
        throw std::out_of_range("its window is too large");
}

void SlotRecord::mutate()
{
    if (rules.empty())
        return;
    for (int reel = 0; reel < slot->window().width(); ++reel) {
        const int position = slot->reelAt(reel).position();
        slot->reelAt(reel) = unmutatedReels[reel];
        slot->reelAt(reel).setPosition(position);
    }
    mutations.clear();
    for (const MutateSymbolsRule& rule : rules)
        rule.apply(*slot, &mutations, &forced, &slot->game());
    forced.clear();
}
