// For those who make the game: the next play stops where they want it to.

#include "game/ZumoraDovelGame.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/SlotRecord.h"

#include <algorithm>

namespace {

constexpr int trials = 1001;

}

// Plays up to `tries` trial spins unseen and keeps the stops and mutations of the one that `score`
// rates highest, ending early once it reaches `enough`. The slot then gets its old strips and
// mutations back, and the find waits in the forced values. If no trial scores above 0, the earlier
// forced values return and the answer is false.
bool ZDReelsNode::forceStops(const std::function<int()>& score, int enough, int tries)
{
    if (isBusy())
        return false;
    stopShowingPrizes();
    SlotRecord& record = currentRecord();
    const std::vector<Reel> reelsBefore = slot->reels();
    const auto mutationsBefore = record.mutations;
    const std::vector<int> forcedBefore = slot->forceReelPosition();
    // The trials must be free to fall anywhere, so the forced stops are taken off, and the
    // exchange below empties the forced mutations likewise.
    slot->forceReelPosition({});

    int best = 0;
    std::vector<int> stops = forcedBefore;
    auto mutations = std::exchange(record.forced, {});
    for (; tries > 0 && best < enough; --tries) {
        mutateSymbols();
        slot->spin();
        slot->matchPrizes();
        if (const int reached = score(); reached > best) {
            best = reached;
            stops = getReelsPositions();
            mutations = record.mutations;
        }
    }
    slot->reels() = reelsBefore;
    record.mutations = mutationsBefore;
    // The matched prizes are still those of the last trial and must be worked out again for the
    // restored reels.
    slot->matchPrizes();
    record.forced = mutations;
    slot->forceReelPosition(stops);
    return best > 0;
}

bool ZDReelsNode::forcePrize(const PrizePattern* pattern)
{
    // The fewer prizes beside it, the better.
    constexpr int alone = std::numeric_limits<int>::max();
    // The pattern alone scores the maximum, which ends the trials; with two prizes beside it the
    // score is two less, without it 0.
    const auto score = [&] {
        const auto& prizes = slot->getMatchedPrizes()->prizes();
        return std::ranges::count(prizes, pattern, &MatchedPrize::pattern) > 0
            ? alone - static_cast<int>(prizes.size() - 1)
            : 0;
    };
    if (!forceStops(score, alone, trials))
        return false;
    repeatBet();
    return true;
}

bool ZDReelsNode::forceSymbol(std::uint8_t symbol, int reel)
{
    const int width = slot->window().width();
    const auto score = [&] {
        int showing = 0;
        // A reel counts once, however often it shows the symbol.
        for (int each = 0; each < width; ++each)
            showing += (reel == everyReel || reel == each) && hasSymbolOnReel(symbol, each);
        return showing;
    };
    // One reel is enough for success: if at best two of three show the symbol, those stops are
    // forced and the answer is true.
    return forceStops(score, reel == everyReel ? width : 1, trials);
}

bool ZDReelsNode::forceWonJackpot()
{
    if (isBusy())
        return false;
    if (!jackpot.isDue())
        jackpot = ZumoraDovelGame::getInstance().oweJackpot(slot->totalBet());
    return true;
}

void ZDReelsNode::forceMutations(const std::map<std::uint8_t, std::uint8_t>& targets)
{
    currentRecord().forced = targets;
}

std::vector<ZDReelsNode::Cheat> ZDReelsNode::paytableCheats()
{
    std::vector<Cheat> cheats;
    for (const PrizeSet& set : slot->payTable()->prizeSets())
        for (const auto& pattern : set.patterns)
            cheats.push_back({pattern->name(), [this, pattern] { forcePrize(pattern.get()); }});
    return cheats;
}
