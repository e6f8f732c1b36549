// The free games last until three of them have won; further scatters set the counter back to three.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/cells/ZDORPCSpinCounter.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/definition/SlotRecord.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// Replaces the usual count of free games with a counter of three that a winning game lowers and
// new scatters refill. The slot is told of one further game at a time, for as long as the counter
// is above 0. doShowPrizes settles the counter before the base class goes on, and a panel of
// lamps, moved up while the games last, shows it.
constexpr std::uint8_t WildSymbol = 1;
constexpr std::uint8_t ScatterSymbol = 8;
constexpr int counterSize = 3;

constexpr Place panelAtRest{.tablet = {512, 585}, .phone = {242, 247}};
constexpr Place panelInGames{.tablet = {512, 496}, .phone = {242, 205}};
constexpr float panelSeconds = 0.2f;

TIP(ZDPPPFeature,
    {.name = "PPP.Feature", .width = {435, 186},
     .title = "otitlefeature", .titleAt = {{0, -77}, {0, -39}},
     .content = {Row{.items = {Image{.name = "scatter", .scale = 0.4},
                               Text{.key = "HOTTIP_PPP_FEATURE", .size = {54, 24.3}}},
                     .y = {138, 67}, .gap = {4, 2}}}})

PAY_TABLE(ZDViduradEvidavaVodezPayTableDialog,
          {.rows = {{.symbols = {ScatterSymbol}, .text = "PAYTABLE_PPP_BONUS"}}})

CELEBRATION(ZDPPPCelebrationNode,
            {.sound = "ppp_awesome_sign.caf", .titleDown = {80, 35}, .labelUp = {40, 15},
             .youveWonAbove = {110, 43}, .coinsBelow = {145, 67}})

class ZDViduradEvidavaVodezReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "bar3", "bar2", "bar1", "scatter"},
                  .tunes = {5, 6},
                  .tips = {tipOf<ZDPPPFeature>},
                  .payTable = payTableOf<ZDViduradEvidavaVodezPayTableDialog>,
                  .bigWin = celebratedBy<ZDPPPCelebrationNode>,
                  .extraLines = {isAward},
                  .lineSounds = {{.symbols = {.ids = {WildSymbol}},
                                  .sound = "ppp_wild_symbol.caf"}}})

    FREE_GAMES_DESIGN({.total = withTrigger, .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDPPPCelebrationNode>})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        // Describes a game that lowers the counter: it has a prize but brings no free spins. A
        // bonus slot without such a game would never get the counter to 0, and its games would
        // never end, so readDefinition requires one in each.
        const auto countsDown
            = [](MatchedPrizeTable& won) { return !won.prizes().empty() && !winsFreeSpins(won); };
        for (const Slot* games : bonusSlots)
            definition.require(anyTrialSpin(*games, countsDown), "bonus", "has no game that wins");
    }

    void drawWithTournament() override
    {
        FreeGamesReelsNode::drawWithTournament();
        // The panel must exist before the first bonus, since bonusStarted uses it unasked.
        createSpinsRemaining();
    }

    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        spinsRemaining = counterSize;
        // Ends a move back to rest that may still be running from the last bonus; otherwise two
        // moves would pull at the panel.
        panel->stopAllActions();
        panel->runAction(stage::sequence({stage::moveTo(panelSeconds, panelInGames),
                                          panel->updateCounterAction(0, counterSize)}));
    }

    void didPlay() override
    {
        if (isBonusPlay())
            showFSMessage(); // wipes the window
    }

    void doShowPrizes() override
    {
        // Comes before the base call, so that the slot already knows whether another game follows
        // when the prizes are shown.
        if (isBonusPlay())
            countGame();
        FreeGamesReelsNode::doShowPrizes();
    }

    void bonusFinished() override
    {
        panel->runAction(
            stage::sequence({stage::wait(panelSeconds), stage::moveTo(panelSeconds, panelAtRest)}));
        FreeGamesReelsNode::bonusFinished();
    }

    // The panel shows how many are left, so there is no text to give; showFSMessage is called in
    // didPlay only to clear the window.
    std::string getFSMessage() const override { return {}; }
    std::string getBonusStartedMessage() const override
    {
        return fillText(LocalizedString("PPP_BONUS_STARTED"), {counterSize});
    }

private:
    // The slot only ever has the next game: the counter decides whether there is one.
    int gamesToStartWith() override { return 1; }
    bool celebratesTotal() override { return true; }

    void countGame()
    {
        const int before = spinsRemaining;
        // Asked first, because scatters are a prize too and would otherwise lower the counter.
        // From 3, a win gives 2, a blank game leaves 2, scatters bring back 3, and three more wins
        // reach 0.
        if (newFreeSpins()) {
            spinsRemaining = counterSize;
            showBonusStartedMessage();
        } else if (!bonusSlot->getMatchedPrizes()->prizes().empty()) {
            --spinsRemaining;
        }
        // Overwrites what the slot has awarded: 1 while the counter is above 0, else 0. Further
        // scatters therefore refill the counter but never pile up games.
        bonusSlot->outcome().freeSpins = spinsRemaining > 0 ? 1 : 0;
        runAction(panel->updateCounterAction(before, spinsRemaining));
    }

    void createSpinsRemaining()
    {
        // The counter gets its pictures through this function, which makes them as pictures of the
        // title, and has as many lamps as counterSize.
        panel = stage::create<ZDORPCSpinCounter>(
            [this](const std::string& name) { return titlePicture(*this, name); }, counterSize,
            ZDORPCSpinCounter::Pictures{
                .base = "fsrbase", .active = "fsrbig%d", .inactive = "fsrinactive%d"});
        panel->stopAllActions(); // no lamp is lit before the games
        panel->setPosition(panelAtRest);
        addChild(panel);
    }

    int spinsRemaining = 0;
    ZDORPCSpinCounter* panel = nullptr; // a child
};
IN_CATALOGUE(ZDViduradEvidavaVodezReelsNode)

}
