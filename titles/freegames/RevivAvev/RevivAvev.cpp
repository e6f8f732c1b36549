// Every free game pays one time more than the one before; a panel rises and shows by how much.

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/freegames/GamesFactor.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/text/Labels.h"

namespace {

// A panel with a number waits below the bottom edge, and the look change of the free games moves
// it up at their start and down at their end. The number comes from one factor object that grows
// with every game. It is written to the label when the free games begin and again after each free
// play. The panel is made once with the rest of the drawing and then only moved, so it has to
// exist before a look change asks for it.
constexpr Length panelHeight{.tablet = 96, .phone = 43}; // out of view it is as far below 0

TIP(ZDTKWFeature,
    {.name = "TKW.Feature", .width = {420, 180},
     .content = {Column{.items = {Image{.name = "ofeatimg"}, Image{.name = "ofeattitle"},
                                  Text{.key = "HOTTIP_TKW_FEATURE", .size = {44, 19.8}}},
                        .y = {110, 55}, .gap = {-2, 2}}}})

PAY_TABLE(ZDRevivAvevPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_TKW_FREE_GAMES", .layout = Arranged::onMarker},
                     .oneSymbol = true, .lastArgument = true},
           .rows = {{.symbols = {1}, .text = "PAYTABLE_SYMBOL_IS_WILD", .place = beforeLastRow},
                    {.text = "PAYTABLE_TKW_MULTIPLIER"}}})

CELEBRATION(ZDTKWCelebrationNode,
            {.sound = "tkw_awesome_sign.m4a", .delay = Delay::afterPrizes(3), .titleDown = {87, 35},
             .youveWonAbove = {75, 30}, .coinsBelow = {150, 70}})

class ZDRevivAvevReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "bar3", "bar2", "bar1", "scatter"},
                  .tunes = {1},
                  .tips = {tipOf<ZDTKWFeature>},
                  .payTable = payTableOf<ZDRevivAvevPayTableDialog>,
                  .bigWin = celebratedBy<ZDTKWCelebrationNode>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.total = withTrigger, .startSound = "tkw_multiplierdish_appears.m4a",
                       .moreMessage = {atOnce}})

    void drawWithTournament() override
    {
        FreeGamesReelsNode::drawWithTournament();
        multiplierPanel = stage::create<stage::Node>();
        // Starts where lookAction puts it at the end of the free games: at -96 on a tablet, under
        // the middle reel.
        multiplierPanel->setPosition(centerOfReel(1), -panelHeight);
        addChild(multiplierPanel);
        multiplierPanel->addChild(titlePicture(*this, "multiplierbase"));
        multiplierPanel->addChild(titlePicture(*this, "multipliertitle", {0, pick(22.0f, 9.0f)}));
        // The label may not be made. The panel then still rises with its base and title, and
        // showFactor has nothing to write to.
        multiplierLabel = AddLabel(multiplierPanel, [this] { return factor.value(); },
                                   titleFont(*this, "multiplierfont"), {0, pick(-10.0f, -4.0f)});
        if (!multiplierLabel)
            return;
        multiplierLabel->setAnchorPoint({0.5f, 0.5f});
        multiplierLabel->setFormatter(multiplierLabelFormatter<1, 'x'>);
    }

    // The number is brought up to date after a free game. In paid plays it is left alone, as the
    // panel is meant to be out of view.
    void didPlay() override
    {
        if (isBonusPlay())
            showFactor();
    }

    void bonusStarted() override
    {
        // The base goes first, so the label is written once its own start of the games is done.
        FreeGamesReelsNode::bonusStarted();
        showFactor();
    }

private:
    void showFactor()
    {
        if (multiplierLabel)
            multiplierLabel->setValue(factor.value());
    }

    // The seconds passed in are not used, because the panel keeps its own timing of one second for
    // the move.
    stage::FiniteTimeAction* lookAction(bool in, float) override
    {
        // The sign alone sets the direction: on a tablet y is 96 when the panel comes in and -96
        // when it leaves.
        const stage::Vec2 place{centerOfReel(1), (in ? 1.0f : -1.0f) * panelHeight};
        return stage::sequence(
            {stage::wait(in ? 0 : 1),
             stage::on(multiplierPanel, stage::easeElasticOut(stage::moveTo(1, place), 1.5f))});
    }

    // The single source of the number: the label's getter and showFactor both ask it, and this
    // class keeps no copy of its own.
    GamesFactor factor{*this, {.grows = GamesFactor::everyGame}};
    stage::Node* multiplierPanel = nullptr; // a child
    NumericLabelSprite* multiplierLabel = nullptr; // on the panel
};
IN_CATALOGUE(ZDRevivAvevReelsNode)

}
