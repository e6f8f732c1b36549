// Every sword in view lifts the one in the stone, and may draw it out for the jackpot.

#include "titles/common/Title.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/ChancePot.h"
#include "titles/common/StoredState.h"
#include "titles/common/tips/TipBubble.h"
#include "titles/pots/VudidUvIrezorozo/SwordInStone.h"

namespace {

using namespace stage;

// The second symbol in the title's design, "key", as ids count from one.
constexpr std::uint8_t SwordSymbol = 2;

class ZDPEFeature: public DeclaredTip {
public:
    using DeclaredTip::DeclaredTip;
    TIP_DESIGN({.name = "PE.Feature", .width = {420, 180}, .y = {110, 48},
                .title = "ofeaturetitle", .titleAt = {{0, 7}, {0, 3.5}},
                .content = {Text{.key = "HOTTIP_PE_FEATURE", .size = {40, 18},
                                 .at = {{0, 108}, {0, 53}}, .lineStep = {26, 12},
                                 .onMarkers = {{.name = "key", .scale = 0.275}}},
                            Row{.items = {Text{.key = "HOTTIP_PE_FEATURE_BET", .size = {38, 17.1}},
                                          Text{.key = "%d", .color = {255, 217, 0},
                                               .number = minimumBetOf}},
                                .y = {48, 26}, .gap = {6, 3}}}})

    void build() override
    {
        // To the left of the sword it would reach under the tournament's panel.
        initialTip = addPointingTip(reels, design(), placeOf(design()), ArrowLeftBottom);
    }
};

PAY_TABLE(ZDVudidUvIrezorozoPayTableDialog,
          {.rows = {{.symbols = {SwordSymbol}, .text = "PAYTABLE_PE_FEATURE", .symbolsScale = 0.66,
                     .textScale = 0.9, .layout = Arranged::onMarker, .lineMarker = '?'}}})

CelebrationDesign screen(const char* title, const char* sound, Delay delay)
{
    return {.sound = sound, .delay = delay, .titleDown = {110, 46}, .labelUp = {10, 3},
            .youveWonAbove = {95, 40}, .coinsBelow = {170, 77}, .title = title};
}
// The two differ in when they start. The big win waits until the prizes have been shown, whereas
// the jackpot is opened from within the sequence of the prizes, by paySwordCredits, and so needs
// no delay.
CELEBRATION(ZDPECelebrationNode, screen("pawesome", "pe_total_bonus_win.caf", Delay::afterPrizes()))
CELEBRATION(ZDPEJackpotNode, screen("pjackpot", "pe_bonus_jackpot.caf", Delay::of(0)))

class ZDVudidUvIrezorozoReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "key", "pic1", "bar3", "bar2", "bar"},
                  .tunes = {1, 3},
                  .tips = {tipOf<ZDPEFeature>},
                  .payTable = payTableOf<ZDVudidUvIrezorozoPayTableDialog>,
                  .bigWin = celebratedBy<ZDPECelebrationNode>})

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        swordLayer = create<SwordInStone>(*this);
        // The sword starts at the height that the pot's present count gives, without any
        // animation; from then on the prize actions move it.
        swordLayer->placeSword(placeFor(pot.count()));
        addChild(swordLayer);
        gate.greys(swordLayer);
    }

    void gatherMatchedPaylines() override
    {
        // The hit gets a line number of its own with a single cell, so that it is shown in turn
        // like a winning line. getMatchedPrizeAction knows it again by that number.
        DeclaredReelsNode::gatherMatchedPaylines();
        if (pot.hit())
            matchedPaylines.addMatching(swordLine, {pot.hit()->cell});
    }

    FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        if (line.line != swordLine)
            return DeclaredReelsNode::getMatchedPrizeAction(line);
        // Reading the hit without a test relies on gatherMatchedPaylines, which adds swordLine
        // only if there is one.
        const auto [cell, count, released] = *pot.hit();
        FiniteTimeAction* const lift = swordLayer->getSwordAction(
            symbolSpriteAt(cell.first, cell.second)->getPosition(),
            released ? swordLayer->releasedPosition() : placeFor(count));
        // The wait matches the flight of the sparks, so the sound comes as the sword starts to
        // move.
        FiniteTimeAction* const comesOut
            = sequence({wait(0.5f), titleSoundAction(*this, "pe_sword_comes_out.caf")});
        // A null entry stands for a step that is left out when the sword stays in the stone. The
        // credits come last in the sequence, so the celebration opens after the sword has been
        // drawn and its glow has faded.
        return holding(sequence({getMatchedActionForOneLine(line),
                                 titleSoundAction(*this, "pe_sword_symbol_particles.caf"),
                                 together({lift, released ? comesOut : nullptr}),
                                 released ? call([this] { paySwordCredits(); }) : nullptr}));
    }

    std::vector<Cheat> customCheats() override
    {
        // The stored values are changed before the bet is repeated, so that the new play finds
        // them. If the symbol cannot be forced, nothing is stored and no bet is made.
        return {{"RELEASE SWORD", [this] {
                     if (!forceSymbol(SwordSymbol, everyReel))
                         return;
                     storeValue(*this, "sword_count", pot.count() + 40);
                     storeValue(*this, "current_chance", 1);
                     repeatBet();
                 }}};
    }

private:
    static constexpr int swordLine = ownLine(0);

    Vec2 placeFor(int swords) const
    {
        // Zero would make the division fail, so the sword then rests at its base. Otherwise the
        // height grows with the count: 10 swords of 40 give a share of 0.25, a quarter of the full
        // rise.
        const auto sure = static_cast<float>(pot.countToBeSure());
        return swordLayer->calculateSwordPosition(sure > 0 ? static_cast<float>(swords) / sure : 0);
    }

    void paySwordCredits()
    {
        // The pot is paid while the lambda is being made, once, and the lambda then returns the
        // kept amount however often it is asked. The sword goes back to its base after the
        // celebration, together with the update of the credits.
        openCelebration<ZDPEJackpotNode>(*this, {.prize = [prize = pot.pay()] { return prize; },
                                                 .then = [this] {
                                                     updateWinAndCredits(0.1f);
                                                     swordLayer->placeSword(placeFor(0));
                                                 }});
    }

    // Has to stand before the pot, which is given the gate: members are built in the order of
    // their declaration.
    BetGate gate{*this, {.banners = BetGateDesign::Banners{.y = {168, 84}}}};
    ChancePot pot{*this, gate, {.prizeKey = "sword_prize", .countKey = "sword_count",
                                .growsBelowMinimum = true}};
    SwordInStone* swordLayer = nullptr; // a child
};
IN_CATALOGUE(ZDVudidUvIrezorozoReelsNode)

}
