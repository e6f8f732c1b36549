/*
 * Owns the features by id, passes bet changes on to them and spreads their initial tips over the
 * results. A feature is made when its minimum bet is first set; later calls only change that
 * minimum.
 */
#include "slot/machine/features/Features.h"

#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"

namespace {

constexpr int tipInterval = 25;

}

void Features::setMinBetForFeature(int totalBet, int id)
{
    if (Feature* const known = getFeature(id)) {
        known->minimumBet = totalBet;
    } else if (auto made = reels.buildFeature(id)) {
        // The minimum comes before build, whose tips may print it, and the feature is already in
        // the map by then. An id for which the reels make nothing is ignored.
        made->minimumBet = totalBet;
        (byId[id] = std::move(made))->build();
    }
}

Feature* Features::getFeature(int id) const
{
    const auto found = byId.find(id);
    return found == byId.end() ? nullptr : found->second.get();
}

bool Features::isFeatureEnabled(int id) const
{
    return getFeature(id) && getFeature(id)->isFeatureEnabled();
}

void Features::minBetForFeatureBetChanged(int totalBet)
{
    for (const auto& [id, feature] : byId)
        feature->betChanged(totalBet);
}

void Features::betRaised(int totalBet)
{
    for (const auto& [id, feature] : byId)
        feature->betRaised(totalBet);
}

void Features::checkAndShowInitialTip()
{
    // The count starts at 0 and may run below it, so a tip that is due stays due until a result
    // allows it.
    if (byId.empty() || --resultsUntilTip > 0 || !canShowInitialTip())
        return;
    // Below its minimum, the tip that asks for more has the place.
    if (Feature* const feature = getFeature(nextTip); feature && !feature->riseBetHotTipShown())
        feature->showInitialTip(true);
    // With three features the turns go 0, 1, 2, 0. A turn is used up even if its feature showed
    // nothing.
    nextTip = (nextTip + 1) % static_cast<int>(byId.size());
    resultsUntilTip = tipInterval;
}

bool Features::canShowInitialTip() const
{
    const Outcome& outcome = reels.getSlot()->outcome();
    // In autoplay the next spin would take it away before anybody could read it.
    return outcome.won == 0 && outcome.freeSpins <= 0 && !outcome.bonus
        && !reels.isAutoplayActive();
}

void Features::hideAllInitialTips()
{
    for (const auto& [id, feature] : byId)
        feature->showInitialTip(false);
}

void Features::hideAllTips()
{
    hideAllInitialTips();
    reels.mainScene()->tournamentNode()->hideHotTipWinBig();
}
