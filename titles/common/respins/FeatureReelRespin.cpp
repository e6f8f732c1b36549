/*
 * Lets one reel turn again after a play that wins a free spin, and picks where it stops.
 * `readDefinition` has to come first, since the other methods rely on the reel and the prizes it
 * finds. `willShowPrizes` then holds or releases the other reels for the next play. `HeldReels`
 * carries that play out and calls back into `placeStops` and `keepStill`.
 */
#include "titles/common/respins/FeatureReelRespin.h"

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace {

constexpr stage::ColorF blueFlames{0.25f, 0.33f, 0.54f, 0.5f};

}

FeatureReelRespin::FeatureReelRespin(ZDReelsNode& reels, WhichSymbols respinWild,
                                     std::vector<Sound> sounds)
    : HeldReels(reels, {.locksStopButton = true}), respinWild(std::move(respinWild)),
      sounds(std::move(sounds))
{
}

void FeatureReelRespin::readDefinition(const Definition& definition)
{
    const std::vector<std::uint8_t> named = respinWild.of(reels);
    definition.require(!named.empty(), "SymbolNames", "lacks the respin wild");
    symbol = named.front();
    const std::vector<Reel>& strips = reels.getSlot()->reels();
    // The search goes from reel 0 upwards, so a wild on reels 2 and 4 gives 2.
    const auto first
        = std::ranges::find_if(strips, [this](const Reel& each) { return each.contains(symbol); });
    definition.require(first != strips.end(), "reels", "lack the respin wild");
    featureReel = static_cast<int>(first - strips.begin());
    // Comes last because `readPrizes` checks against both `symbol` and `featureReel`.
    prizes = readPrizes(definition, *reels.getSlot());
}

FeatureReelRespin::Prizes FeatureReelRespin::readPrizes(const Definition& definition,
                                                        const Slot& slot) const
{
    const Prizes read = definition.weightedSymbols("prizes");
    // `placeStops` looks for the drawn prize on this reel's strip, so a prize that isn't there is
    // refused on loading, not in the middle of a play.
    for (const std::uint8_t prize : read.values)
        definition.require(featureReel < slot.window().width()
                               && slot.reelAt(featureReel).contains(prize),
                           "prizes", "names a symbol that the feature reel lacks");
    // The respin wild may itself be a prize and so prolong the chain, but some other prize must be
    // drawable or the chain could never end.
    const auto ends = [this](std::uint8_t prize) { return prize != symbol; };
    definition.require(read.canDraw(ends), "prizes", "bring nothing but further respins");
    return read;
}

void FeatureReelRespin::draw()
{
    reels.addExpectantParticlesForReel(featureReel);
    reels.setFlamesColor(featureReel, blueFlames);
}

std::uint8_t FeatureReelRespin::featureSymbol() const
{
    return symbolAt(reels, featureReel, reels.getSlot()->window().height() / 2);
}

void FeatureReelRespin::adjustPrizes(MatchedPrizeTable& table) const
{
    const std::vector<MatchedPrize*>& won = table.prizes();
    // With a second prize in the table nothing is dropped, and the free spin stays to pay for the
    // respin.
    if (won.size() == 1 && won.front()->action->kind() == PrizeAction::FreeSpins)
        table.clear();
}

bool FeatureReelRespin::winsRespin() const { return reels.freeSpins() > 0; }

void FeatureReelRespin::willShowPrizes()
{
    if (!winsRespin())
        return release();
    Reels others;
    for (int other = 0; other < reels.getSlot()->window().width(); ++other)
        if (other != featureReel)
            others.insert(other);
    // With three reels and feature reel 1 this holds 0 and 2. It is `hold` and not `awardRespins`,
    // which would add a free spin to the one already won.
    hold(others);
    reels.mainScene()->showActiveMessage(LocalizedString("FREE_SPIN_MSG"),
                                         ZDMessageWindow::InstantBlink, 0.5f);
}

Mechanism::Action* FeatureReelRespin::lineAction(const MatchedPaylines::MP&, Action* shown)
{
    // The first entry that takes the symbol wins, so a narrow entry belongs before a wide one.
    for (const auto& [symbols, file] : sounds)
        if (symbols.takes(reels, featureSymbol()))
            return stage::together({titleSoundAction(reels, file), shown});
    return shown;
}

void FeatureReelRespin::placeStops(std::vector<int>& stops)
{
    // The stops of the held reels are already in the list; only the feature reel's entry is
    // replaced.
    stops[featureReel]
        = stopShowing(reels.getSlot()->reelAt(featureReel), currentPrizes().draw(), centreRow);
}

void FeatureReelRespin::keepStill()
{
    reels.showExpectantReel(featureReel);
    HeldReels::keepStill();
}
