/*
 * Makes ways to bring about a rare happening. A way holds steps to run before the bet or before a
 * free play, and values to be stored beforehand. Most of these steps search for stops that fit a
 * condition, by way of StopSearch, which seeds the draws anew for each batch of tries and
 * remembers which batch succeeded. storedBy() gathers the stored values of several ways into one
 * map.
 */
#include "tests/titles/playthrough/Ways.h"

#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Seeds.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"

#include <algorithm>
#include <gtest/gtest.h>

namespace {

constexpr int triesInABatch = 200;
constexpr int mostBatches = 5000;
constexpr int fewBatches = 3;

bool givingUpSoon = false;

// A round is played many times, so the search remembers with which seed it was lucky.
class StopSearch {
public:
    using Batch = std::function<bool()>;

    // Afterwards all draws are the same, however long it took.
    void run(const Batch& tryBatch)
    {
        // The number drawn here stands for the round: a replay that draws the same one begins at
        // the batch that was lucky before.
        const std::uint32_t round = Game::sharedGame().mtrand();
        int& lucky = luckyBatches[round];
        // When giving up soon, a search with lucky = 7 tries batches 7, 8 and 9 only, and its
        // outcome isn't remembered.
        const int end = givingUpSoon ? lucky + fewBatches : mostBatches;
        int batch = lucky;
        for (; batch < end && !hopeless; ++batch) {
            seedEveryDraw(static_cast<int>(round + 1 + batch));
            if (tryBatch())
                break;
        }
        if (!givingUpSoon) {
            lucky = batch;
            // One full search without luck ends all later ones of this object, in other rounds
            // too.
            hopeless = hopeless || batch == end;
        }
        // Batches use the seeds from round + 1 on, so this one differs from theirs and the play
        // draws the same after 1 batch or 1000.
        seedEveryDraw(static_cast<int>(round));
    }

private:
    std::map<std::uint32_t, int> luckyBatches;
    bool hopeless = false;
};

bool hasMatched(const Slot& slot, const std::string& name, int count)
{
    return std::ranges::any_of(slot.getMatchedPrizes()->prizes(), [&](const MatchedPrize* prize) {
        // A count of 0 accepts any number of matchings.
        return prize->pattern->name() == name && (count == 0 || prize->matchings == count);
    });
}

std::set<std::string> prizeNames(const Slot& slot)
{
    std::set<std::string> names;
    for (const PrizePattern* pattern : patternsOf(slot))
        names.insert(pattern->name());
    return names;
}

// The cheats refuse while the machine is busy: a copy of the slot looks for the stops.
bool forcePrizeOn(Slot& slot, const std::string& name, int count)
{
    const std::unique_ptr<Slot> copy = slot.clone();
    for (int tries = 0; tries < triesInABatch; ++tries) {
        copy->spin();
        copy->matchPrizes();
        if (!hasMatched(*copy, name, count))
            continue;
        // The stops are read from the copy that has just matched and forced on the real slot,
        // which itself was never spun here.
        std::vector<int> positions;
        for (const Reel& reel : copy->reels())
            positions.push_back(reel.position());
        slot.forceReelPosition(positions);
        return true;
    }
    return false;
}

}

Way stopsWhere(std::function<bool(ZDReelsNode&)> fits)
{
    // The search is shared because a std::function copies what it holds: all copies of a way then
    // know the same lucky batches.
    return before([fits, search = std::make_shared<StopSearch>()](ZDReelsNode& reels) {
        search->run(
            [&] { return reels.forceStops([&] { return fits(reels); }, 1, triesInABatch); });
    });
}

Way prize(const std::string& name, int count)
{
    const Way found
        = stopsWhere([=](ZDReelsNode& reels) { return hasMatched(*reels.getSlot(), name, count); });
    return before([=](ZDReelsNode& reels) {
        const std::set<std::string> names = prizeNames(*reels.getSlot());
        // Catches a misspelt name before a search that could take 5000 batches. A failure leaves
        // this step at once.
        ASSERT_TRUE(givingUpSoon || names.contains(name))
            << name << " is none of " << testing::PrintToString(names);
        found.beforeBet(reels);
    });
}

Way prizeInFreePlay(const std::string& name, int count)
{
    // Shared by both steps: the bet sets it and the first search in a free play clears it, found
    // or not, so there is at most one search for each bet. Stops that are already forced, or a
    // slot without this prize, leave it set for a later free play.
    const auto due = std::make_shared<bool>();
    const auto force = [=, search = std::make_shared<StopSearch>()](ZDReelsNode& reels) {
        Slot& slot = *reels.getSlot();
        if (*due && slot.forceReelPosition().empty() && prizeNames(slot).contains(name)) {
            search->run([&] { return forcePrizeOn(slot, name, count); });
            *due = false;
        }
    };
    return {.beforeBet = [due](ZDReelsNode&) { *due = true; }, .beforeFreePlay = force};
}

Way symbols(const std::string& name, int atLeast)
{
    return stopsWhere([=](ZDReelsNode& reels) {
        int count = 0;
        // Counts over all reels together, so 3 may be two on one reel and one on another.
        for (int reel = 0; reel < reels.getSlot()->window().width(); ++reel)
            count += reels.symbolCountOnWindow(reels.symbolNamed(name), reel);
        return count >= atLeast;
    });
}

Way winOf(int bets)
{
    return stopsWhere([bets](ZDReelsNode& reels) {
        const Slot& slot = *reels.getSlot();
        MatchedPrizeTable& won = *slot.getMatchedPrizes();
        const auto paysCoins = [](const MatchedPrize* prize) {
            return prize->action->kind() == PrizeAction::Credits;
        };
        // At a total bet of 50, 21 bets ask for 1050 or more. The product is taken in 64 bits, and
        // one prize that does anything but pay credits rules the stops out.
        return creditsOf(won, slot) >= std::int64_t{bets} * slot.totalBet()
            && std::ranges::all_of(won.prizes(), paysCoins);
    });
}

Way stops(std::vector<int> positions)
{
    return before([=](ZDReelsNode& reels) { reels.getSlot()->forceReelPosition(positions); });
}

Way stored(const std::string& key, Value value) { return {.stored = {{key, std::move(value)}}}; }

Way lowestBet()
{
    return before([](ZDReelsNode& reels) {
        reels.mainScene()->setBetPerLine(Game::sharedGame().betSequence().front());
    });
}

Way before(Way::Step step) { return {.beforeBet = std::move(step)}; }

ValueMap storedBy(const std::vector<Way>& ways)
{
    ValueMap all;
    for (const Way& way : ways)
        for (const auto& [key, value] : way.stored)
            all[key] = value;
    return all;
}

// Holds for all searches from now on, as nothing here sets it back; prize() then no longer insists
// that the name exists.
void giveUpWaysSoon() { givingUpSoon = true; }
