/*
 * Runs two pots for the titles built on it: it feeds them from the bet, takes out what a play wins
 * and pays that at the end of a celebration. didPlay fills won, and the rest of the play goes by
 * it: visualWonCredits adds the stored parts, showBigWinDialog lets celebratePots take over, and
 * payout pays the owed coins. Subclasses decide when a pot is won and supply its display and
 * celebration. The next didPlay clears won, so the payouts have to run before it.
 */
#include "titles/pots/ZazeDidaVedovir/MaxiMiniReelsNode.h"

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/prizes/Patterns.h"
#include "ui/numbers/NumericLabelSprite.h"

MaxiMiniReelsNode::MaxiMiniReelsNode(PotBoxDesign design)
    : miniGate(*this, {.key = "MinimumBetMini", .features = {mini},
                       .onSound = "zd_featureon.caf", .offSound = "zd_featureoff.caf"}),
      maxiGate(*this, {.key = "MinimumBetMaxi", .features = {maxi},
                       .onSound = "zd_featureon.caf", .offSound = "zd_featureoff.caf",
                       .banners = BetGateDesign::Banners{.y = {168, 84}}}),
      pots(*this, {.count = 2, .fed = PotsDesign::byTitle, .showsFeedWithPrizes = true,
                   .storedAs = {"accumulated_jackpot_maxi_credits",
                                "accumulated_jackpot_mini_credits"},
                   .shares = {"PotContributionMaxi", "PotContributionMini"},
                   .base = [this](int pot) {
                       // maxi is 0 and mini is 1, so they ask for the patterns at 1 and 2. The
                       // lists of stored keys and shares above follow the same order.
                       return fullLinePay(*getSlot(), pot + 1, getSlot()->betPerLine());
                   }}),
      box(pots, std::move(design))
{
}

void MaxiMiniReelsNode::drawWithTournament()
{
    DeclaredReelsNode::drawWithTournament();
    for (const Pot pot : {maxi, mini}) {
        displays[pot] = addDisplay(pot, box[pot].plate->getBoundingBox());
        gate(pot).greys({box[pot].plate, box[pot].label, displays[pot].icon, displays[pot].title});
    }
}

stage::Node* MaxiMiniReelsNode::addToBox(const std::string& picture, stage::Vec2 place,
                                         stage::Vec2 anchor)
{
    stage::Node* const part = titlePicture(*this, picture, place, anchor);
    box.node()->addChild(part);
    return part;
}

void MaxiMiniReelsNode::onEnter()
{
    DeclaredReelsNode::onEnter(); // may raise the bet
    // The tips belong to the first entry alone. Whether a gate is open is asked after the base
    // class has run, since the bet may have changed there.
    if (!std::exchange(hasEntered, true))
        for (const Pot pot : {maxi, mini})
            gate(pot).feature().showInitialTip(gate(pot).isOpen());
}

// This play's share goes into what is left.
void MaxiMiniReelsNode::didPlay()
{
    won = {};
    for (const Pot pot : {maxi, mini})
        if (hasWonJackpot(pot) && wonBigWin()) {
            // The shown amount is read before takeStored takes the stored part out, as whole is to
            // be the pot as the player saw it.
            Won& prize = won[pot].emplace(Won{pots.shown(pot), 0, {}});
            prize.stored = pots.takeStored(pot, prize.owed);
        }
    pots.feed(getSlot()->totalBet());
}

void MaxiMiniReelsNode::doShowPrizes()
{
    DeclaredReelsNode::doShowPrizes();
    // Every second call pulses one title, the two in turn: the 2nd call takes mini, the 4th maxi,
    // the 6th mini again.
    if (++pulseCounter % 2 == 0)
        displays[pulseCounter % 4 == 0 ? maxi : mini].title->runAction(potTitlePulse());
}

void MaxiMiniReelsNode::showBigWinDialog(long long credits, float seconds)
{
    if (won[maxi] || won[mini])
        celebratePots();
    else
        DeclaredReelsNode::showBigWinDialog(credits, seconds);
}

std::function<void()> MaxiMiniReelsNode::payout(Pot pot)
{
    return [this, pot] {
        won[pot]->owed.pay();
        // When both pots are won, mini's payout leaves the displays alone and maxi's empties them,
        // so maxi has to be celebrated last. The test is made when the payout runs, and won[pot]
        // must still be set then.
        if (pot == maxi || !won[maxi]) // which comes last
            pots.showEmptied();
    };
}

long long MaxiMiniReelsNode::visualWonCredits() const
{
    std::int64_t all = DeclaredReelsNode::visualWonCredits();
    // Takes stored and not whole, because whole includes the base, which is the pay of the pot's
    // own pattern. With 1000 from the prizes and 250 stored, the result is 1250.
    for (const auto& prize : won)
        all = cappedSum(all, prize ? prize->stored : 0);
    return all;
}

std::vector<paytable::Row> maxiMiniRows(const char* maxiText, const char* miniText)
{
    using paytable::Arranged;
    return {{.symbols = {MaxiMiniReelsNode::JackpotMaxiSymbol}, .copies = 3, .text = maxiText,
             .layout = Arranged::overText, .height = 110, .place = 4},
            {.symbols = {MaxiMiniReelsNode::JackpotMiniSymbol}, .copies = 3, .text = miniText,
             .layout = Arranged::overText, .height = 110}};
}
