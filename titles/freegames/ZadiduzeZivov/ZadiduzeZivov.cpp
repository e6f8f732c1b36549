// The player chooses his free games: many with small multipliers on the wilds, or few with large.

#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/symbols/LabelledSymbol.h"
#include "titles/freegames/ZadiduzeZivov/ZDPRPBonusSelector.h"
#include "ui/numbers/LabelFormatters.h"

#include <algorithm>

namespace {

// As many games as three scatters add in them.
BonusDisplayInfo offerOf(const Slot& games)
{
    BonusDisplayInfo offer;
    for (const PrizePattern* pattern : patternsOf(games)) {
        // The multipliers of all patterns go into one set, so a number found on several symbols or
        // patterns is offered once.
        for (const auto& [symbol, times] : pattern->multipliers())
            offer.multipliers.insert(times);
        // The first SCATTER pattern that pays something for three sets the number, and later ones
        // are passed over. Without such a pattern it stays 0.
        if (offer.freeGames == 0 && pattern->name() == "SCATTER")
            offer.freeGames = static_cast<int>(payFor(games, *pattern, 3));
    }
    return offer;
}

// Gives the tip its number: with offers of {2, 3} and {5, 10} it is 10, and without any
// multipliers 0. The cast is to a reference, so a title without bonus slots of that class would
// throw.
std::int64_t largestOffered(const ZDReelsNode& title)
{
    int largest = 0;
    for (const Slot* games : dynamic_cast<const ZDReelsNodeWithBonus&>(title).bonusSlots)
        for (const int times : offerOf(*games).multipliers)
            largest = std::max(largest, times);
    return largest;
}

TIP(ZDPRPFeature0,
    {.name = "PRP.Feature0", .width = {400, 180},
     .content = {Column{.items = {Text{.key = "HOTTIP_PRP_BONUS", .size = {46, 20.7},
                                       .onMarkers = {{.name = "bonus", .scale = 0.6}}},
                                  Image{.name = "otitlefg"}},
                        .y = {100, 48}, .gap = {4, 2}}}})

TIP(ZDPRPFeature1,
    {.name = "PRP.Feature1", .width = {440, 200},
     .title = "otitlefeat", .titleAt = {{0, -7}, {0, -6}},
     .content = {Text{.key = "HOTTIP_PRP_FEATURE", .size = {54, 24.3}, .at = {{0, 50}, {0, 26}},
                      .number = largestOffered}}})

PAY_TABLE(ZDZadiduzeZivovPayTableDialog,
          {.anyOf = {{.when = {.atLeast = 4}, .show = Show::firstSymbol}},
           .multipliers = noMultiplierRows,
           .rows = {{.pictures = {{.name = "bonus", .scale = 0.5}}, .copies = 3,
                     .text = "PAYTABLE_PRP_BONUS", .layout = Arranged::overText,
                     .height = {160, 130}}}})

CELEBRATION(ZDPRPCelebrationNode,
            {.sound = "prp_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {89, 37}, .labelUp = {10, 4},
             .youveWonAbove = {90, 40}, .coinsBelow = {140, 57}})

LABELLED_SYMBOL(ZDPRPSymbol,
                {.value = numberAfter("Wx"), .font = "multipfont",
                 .formatter = multiplierLabelFormatter<1, 'x'>,
                 .share = {0.5f, 0}, .at = {{0, 36}, {0, 15}}, .maxWidth = {175, 80},
                 .whileSpinning = SymbolLabel::keptSharp})

class ZDZadiduzeZivovReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {forEachName("W", "wild"), "pic1", "pic2", "pic3", "7blue", "7red",
                              "bonus"},
                  .tunes = {2, 5},
                  .tips = {tipOf<ZDPRPFeature0>, tipOf<ZDPRPFeature1>},
                  .payTable = payTableOf<ZDZadiduzeZivovPayTableDialog>,
                  .bigWin = celebratedBy<ZDPRPCelebrationNode>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines}})

    FREE_GAMES_DESIGN({.moreMessage = {withAward}, .awardSound = "prp_bonus_symbol.m4a",
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDPRPCelebrationNode>})

    void readDefinition(const Definition& definition) override
    {
        // The base class reads the definition first, since everything below looks at the slots
        // that belong to it.
        FreeGamesReelsNode::readDefinition(definition);
        // The selector takes one offer for each reel, by index, so five reels need five bonuses.
        // Any beyond that become options without a button.
        definition.require(std::ssize(bonusSlots) >= visualWindowWidth(), "bonus1",
                           "needs a further bonus for each further reel");
        // Free spins given straight from the main pay table would start without a choice, so a
        // definition that has them is refused.
        for (const PrizePattern* pattern : patternsOf(*mainSlot))
            for (const auto& [count, action] : pattern->actions())
                definition.require(action->kind() != PrizeAction::FreeSpins, "paytable",
                                   "gives free spins that can't be chosen");
        // The options keep the order of the bonus slots; choose relies on this when it turns an
        // offer into a bonus index.
        for (const Slot* games : bonusSlots)
            bonusOptions.push_back(offerOf(*games));
    }

    SymbolNode* createSymbolNode(int, int) override { return stage::create<ZDPRPSymbol>(this); }

    void doShowPrizes() override
    {
        // The hold has to be taken before the prizes are shown, because the award line's action
        // and the big win dialog both test it. The question goes to the base class, as the
        // override here also depends on the hold.
        if (FreeGamesReelsNode::bonusWillStart())
            selectorPending = hold();
        FreeGamesReelsNode::doShowPrizes();
    }

    bool bonusWillStart() const override
    {
        // Keeps the free games from starting until choose has released the hold; from then on the
        // base class decides.
        return !selectorPending && FreeGamesReelsNode::bonusWillStart();
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        stage::FiniteTimeAction* const shown = FreeGamesReelsNode::getMatchedPrizeAction(line);
        // Only the award line gets the selector added to the end of its action, so the player sees
        // the award before he is asked. Other lines, and plays without a pending choice, keep
        // their action unchanged.
        if (!selectorPending || !freeGames.isAwardLine(line))
            return shown;
        return stage::sequence({shown, stage::call([this] { openSelector(); })});
    }

    void showBigWinDialog(long long credits, float seconds) override
    {
        // While a choice is pending the request is dropped and not kept for later, so no big win
        // dialog comes up over the selector.
        if (!selectorPending)
            FreeGamesReelsNode::showBigWinDialog(credits, seconds);
    }

private:
    void openSelector()
    {
        // The callback that is passed in stays unused, because the choice arrives through the
        // selector's own callback.
        const auto make = [this](const Celebrations::Callback&) {
            return stage::create<ZDPRPBonusSelector>(*this, bonusOptions,
                                                     [this](int offer) { choose(offer); });
        };
        // Without a choice the first offer counts; one of no games ends at once.
        const auto closed = [this] {
            choose(0);
            updateBonusState();
        };
        // If the selector can't be shown, the closing step runs directly; otherwise the hold would
        // stay and the games could not start.
        if (!celebrate(make, closed))
            closed();
    }

    void choose(int offer)
    {
        // The closing step calls this again after a tap. The hold is gone by then, so the first
        // choice stands.
        if (!selectorPending)
            return;
        // The award is rewritten before the hold is released, since the games may start from it
        // right afterwards. Bonus indices count from one and offers from zero: offer 2 becomes
        // bonus 3, and the last argument becomes the games of bonusOptions[2]. The outcome must
        // hold at least one bonus.
        BonusPrize& award = mainSlot->outcome().bonuses.front();
        award.bonusIndex = offer + 1;
        award.args.back() = bonusOptions[offer].freeGames;
        selectorPending.release();
        updateBonusState();
    }

    std::vector<BonusDisplayInfo> bonusOptions;
    // Set from the showing of an award until the choice is made; the overrides above take it as
    // the sign that the selector is still due or open.
    Hold selectorPending;
};
IN_CATALOGUE(ZDZadiduzeZivovReelsNode)

}
