// Free games collect tickets for three pots, and a pot that has all of its own is paid at once.

#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/pots/PotBox.h"
#include "ui/numbers/NumericLabelSprite.h"

namespace {

using namespace stage;

// Counts ticket symbols while free games run and shows each pot's count as a row of lamps on its
// plate. didPlay settles the numbers first: it takes the won pots into owed and leaves the counts
// to be shown in collected. doShowPrizes then lights the lamps from collected and pays what is
// owed, so it relies on didPlay having run for the same game. bonusStarted and bonusFinished bring
// the rows in and take them away. A pot's index from 0 to 2 has the same meaning in the names, the
// symbols, the triggers, the box and the markers.
constexpr int potCount = 3;
const std::string JackpotNames[potCount] = {"grand", "major", "minor"};
// These count the places in the title's symbol list from 1, so "ticket" is 8 and "ticketminor" is
// 11. The three pot symbols have to stay consecutive and in the order of JackpotNames, because
// didPlay finds a pot's symbol as Jackpot1 + pot.
constexpr std::uint8_t Scatter = 8, Jackpot1 = 9, Jackpot2 = 10, Jackpot3 = 11;
constexpr int mostTickets = 20;

TIP(ZDLLLFeature,
    {.name = "LLL.Feature", .width = {450, 200}, .y = {120, 52}, .title = "ofeaturetitle",
     .content = {Row{.items = {Image{.name = "ofeatureimg"}, Text{.key = "HOTTIP_LLL_FEATURE"}},
                     .y = {72, 34}, .gap = {4, 2}}}})

PAY_TABLE(ZDViverAvizaVaruPayTableDialog,
          {.rows = {{.symbols = {Scatter}, .text = "PAYTABLE_LLL_FREE_GAMES", .symbolsScale = 0.9,
                     .textScale = 0.9, .height = 60},
                    {.symbols = {Jackpot3, Jackpot2, Jackpot1}, .text = "PAYTABLE_LLL_FEATURE",
                     .symbolsScale = 0.9, .textScale = 0.9, .layout = Arranged::overText,
                     .height = 130}}})

CELEBRATION(ZDLLLCelebrationNode,
            {.sound = "lll_jackpot.caf", .titleDown = {60, 26}, .labelUp = {20, 7},
             .youveWonAbove = {90, 38}, .coinsBelow = {140, 67}})

// A row of lamps on a pot's plate, one for each ticket; the amount makes room for it.
class TicketMarkers {
public:
    TicketMarkers(ZDReelsNode& title, const PotBox& box, int pot, int count)
        : label(box[pot].label), plate(box[pot].plate->getBoundingBox()),
          start(plate.center().x + (pot == 2 ? pick(56.0f, 24.0f) : pick(40.0f, 17.0f)),
                plate.center().y),
          markersNode(create<Node>())
    {
        const std::string stem = "f" + JackpotNames[pot];
        markersNode->setVisible(false);
        box.node()->addChild(markersNode);
        markersNode->addChild(
            titlePicture(title, stem + "basedots", {plate.center().x, plate.minY()}, {0.5f, 0}));
        // The row grows to the right from start: three tickets on a tablet stand at start.x,
        // start.x + 16 and start.x + 32.
        for (Vec2 place = start; std::ssize(markers) < count; place.x += pick(16.0f, 6.5f)) {
            markers.push_back(titlePicture(title, stem + "dot", place));
            markersNode->addChild(markers.back());
        }
    }

    void show()
    {
        // This has to come before the new action, since moveLabel stops whatever runs on
        // markersNode. The lamps then wait for the 0.25 seconds in which the amount slides out of
        // their way.
        moveLabel(start.x - pick(8.0f, 3.0f));
        markersNode->runAction(sequence({wait(moveTime), stage::show()}));
    }

    void hide()
    {
        // Besides giving the amount the whole plate again, this cancels a show that is still
        // waiting and would otherwise bring the row back after it was hidden.
        moveLabel(plate.maxX());
        markersNode->setVisible(false);
    }

    // Brings the row to the given count. Lamps that are already lit stay as they are and new ones
    // light up one after another: going from one lamp to three, the second lights at once and the
    // third after 0.2 seconds. A count above the number of lamps just lights them all.
    void update(int tickets)
    {
        float delay = 0;
        for (Node* marker : markers) {
            // A lamp may still be waiting to light from an earlier update. It is invisible until
            // then, so after the stop it is either scheduled anew or stays dark.
            marker->stopAllActions();
            if (tickets-- <= 0)
                marker->setVisible(false);
            else if (!marker->isVisible())
                marker->runAction(
                    sequence({wait(std::exchange(delay, delay + 0.2f)), stage::show()}));
        }
    }

private:
    static constexpr float moveTime = 0.25f;

    // Into the middle of the plate up to there.
    void moveLabel(float right)
    {
        // Comes before the check of the label, so that a waiting show is cancelled even on a plate
        // without an amount.
        markersNode->stopAllActions();
        if (!label)
            return;
        // The amount may fill 85 percent of the space and is centred in it. With the plate's left
        // edge at 100 and right at 300, it gets a width of 170 and its middle moves to 200.
        label->setMaxWidth(static_cast<int>(0.85f * (right - plate.minX())));
        label->stopAllActions();
        label->runAction(moveTo(moveTime, {(plate.minX() + right) / 2, label->getPositionY()}));
    }

    // The nodes are in the box.
    NumericLabelSprite* label;
    // Has to be declared before start, which the constructor computes from it; members are
    // initialized in the order of their declaration.
    Rect plate;
    Vec2 start;
    Node* markersNode;
    std::vector<Node*> markers;
};

class ZDViverAvizaVaruReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6", "ticket",
                              "ticketgrand", "ticketmajor", "ticketminor"},
                  .tunes = {1, 6},
                  .tips = {tipOf<ZDLLLFeature>},
                  .payTable = payTableOf<ZDViverAvizaVaruPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines}})
    FREE_GAMES_DESIGN({.moreMessage = {withAward}, .awardSound = "lll_ticket_symbols.caf"})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        triggers = definition.wholes("JackpotTriggers", potCount);
        // Each ticket needed becomes one lamp in a single row, so the limit keeps the row to 20
        // lamps.
        definition.require(std::ranges::max(triggers) <= mostTickets, "JackpotTriggers",
                           "asks for more tickets than can be shown");
    }

    void drawWithTournament() override
    {
        FreeGamesReelsNode::drawWithTournament();
        // The number of lamps comes from the triggers, so the definition must have been read
        // before the title is drawn.
        for (int pot = 0; pot < potCount; ++pot)
            markers.emplace_back(*this, box, pot, static_cast<int>(triggers[pot]));
    }

    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        // If new free games begin while the last ones still wait to hide their markers, that
        // callback would take away the rows shown below.
        cancelCallback(hidingMarkers);
        tickets = {};
        // Puts out the lamps of the previous free games while their row is normally still hidden,
        // before show brings it in.
        updateTicketMarkers(tickets);
        std::ranges::for_each(markers, &TicketMarkers::show);
    }

    void bonusFinished() override
    {
        FreeGamesReelsNode::bonusFinished();
        const auto hideTicketMarkers = [this] {
            std::ranges::for_each(markers, &TicketMarkers::hide);
        };
        // The rows stay for the length of the prize sequence, so that the last game's tickets can
        // still be seen on them.
        hidingMarkers = postCallback(hideTicketMarkers, prizeSequenceDuration());
    }

    // Each ticket beyond a pot's last one pays its base once more.
    void didPlay() override
    {
        if (!isBonusPlay())
            return;
        for (int pot = 0; pot < potCount; ++pot) {
            // A reel gives at most one ticket for a pot, however many of its symbols it shows.
            // With a trigger of 5 and 4 tickets held, two more reels make 5 and 6: the pot is
            // taken twice, collected becomes 6 and tickets starts again at 0. Without a win both
            // keep the same count.
            bool won = false;
            for (int reel = 0; reel < visualWindowWidth(); ++reel)
                if (hasSymbolOnReel(static_cast<std::uint8_t>(Jackpot1 + pot), reel)
                    && ++tickets[pot] >= triggers[pot]) {
                    pots.take(pot, owed);
                    won = true;
                }
            collected[pot] = std::exchange(tickets[pot], won ? 0 : tickets[pot]);
        }
    }

    // A pot that is owed gets its own celebration, so the game does not count as a big win as
    // well.
    bool wonBigWin() override { return owed.coins() == 0 && FreeGamesReelsNode::wonBigWin(); }

    void doShowPrizes() override
    {
        FreeGamesReelsNode::doShowPrizes();
        if (!isBonusPlay())
            return;
        // Shows the counts from before the reset, so a pot that was just won has its full row lit
        // during the celebration.
        updateTicketMarkers(collected);
        if (owed.coins() > 0)
            payJackpots();
    }

private:
    using Tickets = std::array<int, potCount>;

    void updateTicketMarkers(const Tickets& shown)
    {
        for (int pot = 0; pot < potCount; ++pot)
            markers[pot].update(shown[pot]);
    }

    void payJackpots()
    {
        const std::int64_t sum = payWithPlay(*this, owed);
        // The pots' coins are added to the total of the free games too.
        freeGames.addToTotal(sum);
        updateWinAndCredits(0);
        openCelebration<ZDLLLCelebrationNode>(*this, {.prize = [sum] { return sum; },
                                                      .then = [this] {
                                                          // Only when the celebration is over do the lamps
                                                          // drop to the counts that go on, which are 0 for the
                                                          // pots won, and the pots show that they were
                                                          // emptied.
                                                          updateTicketMarkers(tickets);
                                                          pots.showEmptied();
                                                      }});
    }

    // Declared before box, which is built from it.
    Pots pots{*this, {.count = potCount, .fed = PotsDesign::byPaidPlays,
                      .totalBetsIn = "PotBases"}};
    PotBox box{pots, {.pots = {{.name = "grand", .color = {227, 49, 31}},
                               {.name = "major", .reel = 0, .color = {132, 250, 77}},
                               {.name = "minor", .reel = 2, .color = {190, 120, 255}}},
                      .y = {56, 27}, .plate = "f%sbase",
                      .title = "f%stitle", .titleAt = {{0, 36}, {0, 16}},
                      .font = "fjackpotfont", .labelOn = {0.5f, 0.5f},
                      .labelAnchor = {0.5f, 0.5f}}};
    std::vector<TicketMarkers> markers;
    int hidingMarkers = 0; // a callback

    std::vector<std::int64_t> triggers;
    Tickets tickets{}; // of the running games
    Tickets collected{}; // the same before the last game's pots were taken
    OwedCoins owed;
};
IN_CATALOGUE(ZDViverAvizaVaruReelsNode)

}
