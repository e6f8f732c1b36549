/*
 * Takes the pots that a play's matched prizes win, then pays and celebrates them. `willPlay`
 * clears the last result, `playSettled` and `didPlay` take the pots into `owed` once they are fed,
 * and `actionsGathered` queues `payJackpot` if something was taken.
 */
#include "titles/common/pots/PatternPots.h"

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"

#include <algorithm>

PatternPots::PatternPots(Pots& pots, PatternPotsDesign design)
    : Mechanism(pots.title()), pots(pots), design(std::move(design))
{
}

void PatternPots::willPlay()
{
    wonPots.clear();
    fed = false;
}

// Whichever of these two comes later finds the prizes matched and the pots fed.
void PatternPots::playSettled()
{
    if (fed)
        takeWonPots();
}

void PatternPots::didPlay()
{
    fed = true;
    takeWonPots();
}

void PatternPots::takeAhead()
{
    // The matches are cleared after use, while `wonPots` stays filled and keeps the later
    // `takeWonPots` from taking the pots again.
    MatchedPrizeTable* const prizes = reels.lastPlayedSlot()->matchPrizes();
    takeWonPots();
    prizes->clear();
}

std::vector<int> PatternPots::potsOf(const MatchedPrize& prize) const
{
    std::vector<int> named = design.potsOf
        ? design.potsOf(prize)
        : std::vector{design.potOf ? design.potOf(prize) : pots.potOf(prize)};
    // This also drops the -1 of a prize that wins no pot.
    std::erase_if(named, [this](int pot) { return pot < 0 || pot >= pots.count(); });
    return named;
}

void PatternPots::takeWonPots()
{
    if (!wonPots.empty()) // ahead
        return;
    for (const MatchedPrize* prize : reels.lastPlayedSlot()->getMatchedPrizes()->prizes())
        for (const int pot : potsOf(*prize)) {
            // If prizes name pots 2, 0 and 1 in that order, `first` keeps 2, `last` keeps 1 and
            // `all` keeps the three.
            if (wonPots.empty() || design.ofSeveral == PatternPotsDesign::all)
                wonPots.push_back(pot);
            else if (design.ofSeveral == PatternPotsDesign::last)
                wonPots = {pot};
        }
    for (const int pot : wonPots)
        design.paysBase ? pots.take(pot, owed) : pots.takeStored(pot, owed);
    unpaid = !wonPots.empty();
}

void PatternPots::actionsGathered(Actions& actions)
{
    if (unpaid)
        actions.push_back(reels.holding(stage::call([this] { payJackpot(); })));
}

void PatternPots::payJackpot()
{
    unpaid = false;
    const std::int64_t coins = payWithPlay(reels, owed);
    if (design.paid)
        design.paid(coins);
    reels.updateWinAndCredits(0);
    // The hold lasts until the celebration ends; with none to show, `ended` is called directly, or
    // the hold would remain.
    const auto ended = [this, kept = reels.hold()] {
        pots.showEmptied();
        kept.release();
    };
    if (!design.celebration || !design.celebration(reels, {.delay = design.delay, .then = ended}))
        ended();
}
