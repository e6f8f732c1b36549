// Free games collect the dynamites of the centre row; ten of them blow the pot open at the end.

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/FurtherSheet.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/tips/TipBubble.h"
#include "titles/pots/RuviZirav/DynamiteMeter.h"
#include "titles/pots/RuviZirav/ZDMLCelebrationNode.h"

namespace {

using namespace stage;

// Serves both the count in didPlay() and the picture in the pay table, and has to agree with the
// symbol numbers of the window.
constexpr std::uint8_t DynamiteSymbol = 2;

TIP(BonusTip,
    {.name = "ML.Bonus", .width = {430, 200}, .y = {118, 52}, .title = "omegamole",
     .content = {Text{.key = "HOTTIP_ML_BONUS", .at = {{0, 70}, {0, 37}},
                      .onMarkers = {{.name = "bonus", .scale = 0.3}}}}})

const TipDesign meterTip{
    .name = "ML.Feature", .width = {375, 170}, .title = "ogoldrush",
    .content = {tip::Text{.key = "HOTTIP_ML_FEATURE_LINE1", .size = {54, 24.3},
                          .at = {{0, 90}, {0, 42}},
                          .onMarkers = {{.name = "dynamite", .scale = 0.33}}},
                tip::Text{.key = "HOTTIP_ML_FEATURE_LINE2", .size = {55, 24.75},
                          .at = {{0, 50}, {0, 23}}}}};

PAY_TABLE(ZDRuviZiravPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_FREE_GAMES", .layout = Arranged::overText}},
           .rows = {{.symbols = {DynamiteSymbol}, .text = "PAYTABLE_RUVIZIRAV_FEATURE",
                     .symbolsScale = 0.7, .layout = Arranged::onMarker, .lineMarker = '|',
                     .centredOnPage = true, .place = 4}},
           .columnDivider = {.level = 0.55, .anchor = {0.6f, 0.5f}, .scale = {1, 2}},
           .wideDividers = {{.number = 4, .scale = 2}}})

// The whole screen jumps twice, and after two seconds twice more and half as far.
FiniteTimeAction* shakeAction(const Node& scene)
{
    // Scaling works about the anchor, so the scene is moved against it to keep its middle in
    // place. With the anchor in the lower left corner, a size of 1000 by 600 and a growth of 0.1,
    // the middle would drift by (50, 30), and the move is (-50, -30). Each jump takes its move
    // back and returns to scale 1, so the scene has to start at that scale.
    const Size size = scene.getBoundingBox().size;
    const Vec2 fromAnchor = Vec2(0.5f, 0.5f) - scene.getAnchorPoint();
    const auto jump = [&](float growth, float out, float back) {
        const Vec2 way = Vec2(size.width * fromAnchor.x, size.height * fromAnchor.y) * growth;
        return sequence({together({scaleTo(out, 1 + growth), moveBy(out, way * -1)}),
                         together({scaleTo(back, 1), moveBy(back, way)})});
    };
    return sequence({wait(0.1f), jump(0.1f, 0.2f, 0.1f), jump(0.1f, 0.1f, 0.1f), wait(2),
                     jump(0.05f, 0.1f, 0.05f), jump(0.05f, 0.05f, 0.05f)});
}

class ZDRuviZiravReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "dynamite", "7", "bar3", "bar2", "bar1", "bonus"},
                  .tunes = {2},
                  .tips = {tipOf<BonusTip>},
                  .payTable = payTableOf<ZDRuviZiravPayTableDialog>,
                  .extraLines = {isAward}})
    FREE_GAMES_DESIGN({})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        const Definition cumulative = definition.part("bonus").part("cumulative");
        // The last prize in the list sets the base of the pot. Without prizes there is no last one
        // to read, and the multiplier stays 0.
        if (!cumulative.list("prizes").empty()) // "count:total bets"
            potBaseMultiplier = Value(cumulative.weighted("prizes").weights.back()).asInt64();
    }

    void drawWithTournament() override
    {
        FreeGamesReelsNode::drawWithTournament();
        // The sheet is kept in a member because the meter holds only a pointer to it. The tip
        // below needs the finished meter, whose clip gives its place.
        meter = create<DynamiteMeter>(*this, meterSheet.emplace(*this, "bonus"));
        addChild(meter);
        featureTip = addPointingTip(*this, meterTip, meter->tipPlace(), ArrowRightCenter);
    }

    void didPlay() override
    {
        featureTip->hide();
        dynamites.clear();
        const Window& window = getSlot()->window();
        // Outside the free games the loop does not run, so the list stays empty. Only the middle
        // row counts: index 1 in a window of 3 rows.
        for (int reel = 0; isBonusPlay() && reel < window.width(); ++reel)
            if (window.symbolAt(reel, window.height() / 2) == DynamiteSymbol)
                dynamites.push_back(reel);
        // The count may pass capacity; the meter then just shows full.
        dynamiteCount += static_cast<int>(dynamites.size());
        // Ten dynamites alone do not win: the pot is decided in the play that ends the bonus. With
        // 7 before and 3 in the last game it is won, while 10 reached earlier wait until that
        // game.
        potWon = bonusWillEnd() && dynamiteCount >= DynamiteMeter::capacity;
        if (potWon)
            pots.take(0, owed);
    }

    void doShowPrizes() override
    {
        // The flights start while the argument is worked out, and their answer sets the pace of
        // the bar. The prizes are shown without waiting for either.
        if (!dynamites.empty())
            meter->showProgress(dynamiteCount, showTravellingDynamites());
        FreeGamesReelsNode::doShowPrizes();
    }

    void gatherMatchedPrizesActions(Actions& actions) override
    {
        FreeGamesReelsNode::gatherMatchedPrizesActions(actions);
        // The wait goes in front of the last action gathered by the base, so the list must not be
        // empty here.
        if (bonusWillStart()) // the meter comes up before the first game
            actions.insert(actions.end() - 1, wait(2));
    }

    // A pot has its own celebration, so the same play does not count as a big win too.
    bool wonBigWin() override { return !potWon && FreeGamesReelsNode::wonBigWin(); }

    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        // The meter of the last bonus may still be waiting to be hidden. Left running, that
        // callback would take away the meter that is raised here.
        cancelCallback(hidingMeter);
        dynamiteCount = 0;
        // The meter comes up at once, as the argument is worked out first; only the tip waits for
        // the 1.55 seconds it answers.
        postCallback([this] { featureTip->show(2); }, meter->showBonusProgress());
    }

    void bonusFinished() override
    {
        FreeGamesReelsNode::bonusFinished();
        // The meter stays up for the pot celebration, which hides it when it is finished.
        if (potWon)
            return showJackpotCelebration();
        // The wait is longer when the last game has brought dynamites that are still on their way.
        hidingMeter = postCallback([this] { meter->hideBonusProgress(); },
                                   dynamites.empty() ? 0.5f : 0.8f);
    }

private:
    // Answers the seconds that the meter takes for them.
    float showTravellingDynamites()
    {
        constexpr float flightTime = 0.5f;
        const Vec2 end = meter->target();
        float seconds = 0;
        for (const int reel : dynamites) {
            // Takes the same middle row as didPlay(), so the dynamite leaves from the symbol that
            // was counted.
            const Vec2 start = symbolSpriteAt(reel, visualWindowHeight() / 2)->getPosition();
            const float delay = 0.1f * static_cast<float>(reel);
            Sprite* const dynamite = titlePicture(*this, "dynamite", start);
            // The first control point lies in the column of the target at twice the height of the
            // start, which bends the flight into an arc. The picture removes itself at the end,
            // and nothing else keeps a pointer to it.
            dynamite->runAction(
                sequence({wait(delay), titleSoundAction(*this, "ml_tnt_flyes_1.caf"),
                          easeIn(curveTo(flightTime, {{end.x, 2 * start.y}, end, end}), 2),
                          fadeOut(0.1f), removeSelf()}));
            addChild(dynamite);
            // A sum, not the moment of the last landing. Reels 0 and 2 give 0.5 + 0.7 = 1.2,
            // though the second lands at 0.7; showProgress() waits 0.66 of the sum, about 0.79, so
            // here the bar rises after both have come.
            seconds += delay + flightTime;
        }
        return seconds;
    }

    // May be called twice for one pot, by the explosion and again at the finish, and relies on the
    // first call having used up owed. The amount also joins the total of the free games.
    void payJackpot() { freeGames.addToTotal(payWithPlay(*this, owed)); }

    void showJackpotCelebration()
    {
        const auto make = [this](const std::function<void()>& end) {
            const ZDMLCelebrationNode::Steps steps{.exploded = [this] { payJackpot(); },
                                                   .ended = end};
            return create<ZDMLCelebrationNode>(*this, *meterSheet, owed.coins(), steps);
        };
        const auto jackpotCelebrationFinished = [this] {
            payJackpot(); // if no explosion has
            updateWinAndCredits(1);
            pots.showEmptied();
            meter->hideBonusProgress();
        };
        // If no celebration opens, the finish is run directly, so the pot is still paid, the
        // credits are updated and the meter goes away. The shaking and the lights are left out
        // then.
        if (!celebrate(make, jackpotCelebrationFinished))
            return jackpotCelebrationFinished();
        postCallback(
            [this] {
                mainScene()->runAction(shakeAction(*mainScene()));
                box[0].title->runAction(sequence({scaleTo(0.1f, 0.9f), scaleTo(0.2f, 1.5f),
                                                  scaleTo(0.1f, 0.9f), scaleTo(0.1f, 1)}));
                meter->showWon();
            },
            0.5f);
    }

    std::int64_t potBase() const
    {
        // A multiplier of 500 and a total bet of 3000 give 1500000. The product is capped, so
        // large bets cannot overflow it.
        return cappedProduct(potBaseMultiplier, std::int64_t{mainSlot->totalBet()});
    }

    // The base is given as a callback because it follows the current bet and a multiplier that is
    // read only later. box takes pots and so has to be declared after it.
    Pots pots{*this, {.fed = PotsDesign::byPaidPlays, .showsFeedWithPrizes = true,
                      .shares = {"PotContributions"}, .base = [this](int) { return potBase(); }}};
    PotBox box{pots, {.y = {50, 20}, .plate = "flabel",
                      .title = "fjackpot", .titleAt = {{0, 58}, {0, 27}},
                      .titleAnchor = {0.5f, 0.4f},
                      .font = "ffont", .labelOn = {0.5f, 0.5f}, .labelAnchor = {0.5f, 0.5f},
                      .longestRoll = 1, .stacks = eightStacks(10), .glints = {.everyPlays = 10}}};
    std::int64_t potBaseMultiplier = 0;

    std::optional<FurtherSheet> meterSheet;
    DynamiteMeter* meter = nullptr; // a child
    ZDHotTip* featureTip = nullptr; // a child
    // Still 0 at the first bonus, when bonusStarted() cancels it although nothing has been posted.
    int hidingMeter = 0; // a callback

    int dynamiteCount = 0; // of the running games
    std::vector<int> dynamites; // the reels that the last play has brought one on
    bool potWon = false;
    // Filled in didPlay() when the pot is won, and paid out in payJackpot().
    OwedCoins owed;
};
IN_CATALOGUE(ZDRuviZiravReelsNode)

}
