// Three bonus symbols bring up the cow. With each press of the spin button she draws credits, one
// of three pots or the end, which gets likelier each time.

#include "base/Formats.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/bonus/RudiRav/DrawBoard.h"
#include "titles/common/Title.h"
#include "titles/common/art/FurtherSheet.h"
#include "titles/common/art/PrizeText.h"
#include "titles/common/art/Sparks.h"
#include "titles/common/bonus/BonusLine.h"
#include "titles/common/bonus/RunningBonus.h"
#include "titles/common/pots/PotBox.h"
#include "ui/buttons/Buttons.h"

using namespace stage;

namespace {

// Shows the draws of a bonus on a board that slides in from below, with a cow and a word that each
// draw replaces by its prize. The reels node's line creates the board; from then on DrawBoard asks
// for presses and calls showDraw(), whose sequence of actions pays the prize and goes on to the
// next press. The prize is already settled when the show starts, so the timing here affects only
// what is seen.
constexpr Place boardPlace{{515, 318}, {241, 134}};
constexpr Place prizePlace{{0, -110}, {0, -45}}; // on the board
// How far below its place the board starts. init() subtracts it and the way in adds it again, so
// both have to use the same measure.
constexpr Measure hiddenBy{604, 252};
constexpr Measure overshoot{20, 10};
constexpr FrameRun cowFrames{1, 30, 12};
constexpr float drawTime = 2;

TIP(ZDCOFeature,
    {.name = "CO.Feature", .width = {490, 222}, .y = {100, 45}, .title = "otitlebonusround",
     .content = {Text{.key = "HOTTIP_CO_FEATURE", .size = {54, 24.3}, .at = {{0, 76}, {0, 36}},
                      .onMarkers = {{.name = "bonus", .scale = 0.4}}}}})

PAY_TABLE(ZDRudiRavPayTableDialog,
          {.rows = {{.symbols = {1}, .text = "PAYTABLE_CO_SCATTER", .place = 3},
                    {.pictures = {{.name = "bonus", .scale = 0.4}},
                     .text = "PAYTABLE_CO_FEATURE"}}})

CELEBRATION(ZDCOCelebrationNode,
            {.sound = "co_total_bonus_win.caf", .titleDown = {120, 46}, .labelUp = {-10, 0},
             .youveWonAbove = {70, 36}, .coinsBelow = {170, 77}})

const BonusGameDesign bonusDesign{.music = "co_feature_music.m4a",
                                  .musicEnds = BonusGameDesign::afterExit,
                                  .touchToStart = "RUDIRAV_TOUCH_TO_START",
                                  .celebration = celebrationOf<ZDCOCelebrationNode>,
                                  .celebrationDelay = Delay::of(0)};

class ZDRudiRavBonus: public DrawBoard {
public:
    using DrawBoard::init;
    bool init(PrizeDraws& draws, Pots& pots)
    {
        // The call with three arguments goes to DrawBoard's init(), which the using declaration
        // keeps visible beside this one with two.
        if (!init(bonusDesign, draws, pots))
            return false;
        // The cow's first picture comes from this sheet and so does the animation of each draw, so
        // the sheet is kept as long as the board.
        sheet.emplace(*reels, "bonus%d");
        setPosition(boardPlace.get() - Vec2(0, hiddenBy));
        addChild(cow = sheet->picture("co_a_cow_01.png"));
        cow->setScale(1 / 0.9f);
        addChild(word = titlePicture(*reels, "bwordbonus", prizePlace));
        return true;
    }

private:
    FiniteTimeAction* transitionAction(bool entering) override
    {
        const auto slide = [](float seconds, float up) {
            return easeInOut(moveBy(seconds, {0, up}), 2);
        };
        // On the way out the board sinks by 604 - 20 = 584 in the larger layout, and the word does
        // not move by itself.
        if (!entering)
            return slide(0.4f, overshoot - hiddenBy);
        // Rises by 604 + 20 = 624, then falls back by 20, which leaves it exactly at boardPlace.
        // The word bounces once the board is at rest.
        return sequence({slide(0.4f, hiddenBy + overshoot), slide(0.05f, -overshoot),
                         on(word, bounceActionFor(word, false))});
    }
    Node* contentsOf(const DrawnPrize& prize)
    {
        // A plain node wraps either a text or a picture, so that showDraw() can fade and bounce
        // both in the same way.
        Node* const contents = create<Node>();
        if (prize.kind == DrawnPrize::credits)
            PrizeText{.text = formatSize(prize.coins, true), .font = "bcoinsfont"}
                .addTo(contents, *reels);
        else
            contents->addChild(titlePicture(*reels, prize.kind == DrawnPrize::end
                                                        ? "bwordendofbonus"
                                                        : "bword" + JackpotNames[prize.pot]));
        contents->setPosition(prizePlace);
        // Without the cascade the opacity of the wrapping node would not reach the text or picture
        // in it. It starts at 0 so that the prize stays hidden until the cow has finished.
        contents->setCascadeOpacity(true);
        contents->setOpacity(0);
        return contents;
    }
    void showDraw(const DrawnPrize& prize) override
    {
        // The old word removes itself after fading out. The member is pointed at the new one right
        // away, so it does not keep a node that is about to go.
        word->runAction(sequence({together({scaleTo(0.2f, 2), fadeOut(0.2f)}), removeSelf()}));
        addChild(word = contentsOf(prize));
        // An animation still running from the draw before would change the cow's picture together
        // with the new one.
        cow->stopAllActions();
        cow->runAction(sheet->animation("co_a_cow_%02d.png", cowFrames));
        // The sound starts at once; after 2 seconds the sparks, the payment and the prize come
        // together. A second later goOn() offers the next press or ends the bonus. on(word, ...)
        // takes the word as it is now, so the new one has to be set before this.
        runAction(sequence({titleSoundAction(*reels, "co_cow_spins_reel.caf"), wait(drawTime),
                            call([this] { flash(); }), call([this] { payPrize(); }),
                            on(word, together({fadeIn(0.1f), bounceActionFor(word, false)})),
                            wait(1), call([this] { goOn(); })}));
    }
    void flash()
    {
        // The sparks burst at {0, -110}, the spot where prizePlace puts the prize in the larger
        // layout; the two have to be moved together.
        addChild(goldenSparks(220, {.duration = 1, .emissionRate = 330, .position = {0, -110},
                                    .positionVariance = {200, 100}, .startSize = {14, 8},
                                    .speed = {40, 14}}));
    }

    std::optional<FurtherSheet> sheet;
    // Children.
    Node* cow = nullptr;
    Node* word = nullptr; // at last the prize
};

class ZDRudiRavReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "bar3", "bar2", "bar", "bonus"},
                  .tunes = {2, 3},
                  .tips = {tipOf<ZDCOFeature>},
                  .payTable = payTableOf<ZDRudiRavPayTableDialog>})

private:
    // Declared ahead of the pots, whose base asks it, as the box after them needs the pots. By id,
    // symbol 1 is the end and 2, 3 and 4 are the mini, major and grand pots.
    PrizeDraws draws{*this, PrizeDraws::byId};
    Pots pots{*this, {.count = 3, .base = [this](int pot) { return draws.getJackpotBase(pot); }}};
    PotBox box{pots, {.pots = {{.name = "mini", .reel = 0}, {.name = "major", .reel = 2},
                               {.name = "grand", .titleUp = {6, 3}}},
                      .plate = "potlabel%s", .title = "potword%s",
                      .font = "potfont", .labelOn = {0.5f, 0.45f}, .labelAnchor = {0.5f, 0.5f},
                      .ornaments = {{"potcoinsr", {{120, 56}, {72, 26}}, -1},
                                    {"potcoinsl", {{910, 56}, {410, 26}}, -1},
                                    {"potcoinsm", {{515, 52}, {241, 24}}, 1}}}};
    RunningBonus bonus{*this, RunningBonus::withPlaysWin};
    // Each win of the line makes a new board, so the count of draws starts again at 0 and with it
    // the steps of the strips.
    BonusLine line{*this, {.sound = "co_cow_moves_up.caf", .endsAutoplay = true},
                   [this](const auto&) { bonus.start(create<ZDRudiRavBonus>(draws, pots)); }};
};
IN_CATALOGUE(ZDRudiRavReelsNode)

}
