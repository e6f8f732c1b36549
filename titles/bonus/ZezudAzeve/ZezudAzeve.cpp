// The special symbol in the centre brings one spin of a giant reel, which covers the machine.

#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/features/Features.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/bonus/ZezudAzeve/GiantReel.h"
#include "titles/common/Title.h"
#include "titles/common/art/Flare.h"
#include "titles/common/bonus/BonusLine.h"
#include "titles/common/reels/Stops.h"

using namespace stage;

namespace {

constexpr FrameRun specialFrames{1, 30, 15};
constexpr FrameRun transitionFrames{1, 14, 15};
constexpr float transitionStarts = 1.25f; // seconds into the special symbol's show
// The transition starts a quarter of a second earlier, so it is already playing when the giant
// reel appears.
constexpr float giantReelComes = 1.5f;

TIP(ZDGHFeature,
    {.name = "GH.Feature", .width = {395, 190}, .title = "ograndsymbols",
     .content = {Text{.key = "HOTTIP_GH_FEATURE_LINE1", .size = {54, 24.3},
                      .at = {{0, 76}, {0, 36}},
                      .onMarkers = {{.name = "gh_a_special_01.png", .scale = 0.3}}}}})

PAY_TABLE(ZDZezudAzevePayTableDialog, {.bonus = {.row = {.text = "PAYTABLE_ZEZUDAZEVE_FEATURE"}}})

class ZDZezudAzeveReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"gh_a_special_01.png", "wild", "pic1", "pic2", "bar3", "bar2",
                              "bar1"},
                  .tunes = {2},
                  .tips = {tipOf<ZDGHFeature>},
                  .payTable = payTableOf<ZDZezudAzevePayTableDialog>})

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        bonusSlot = addSlot(definition.part("bonus"));
        // The giant reel starts with this symbol in row 1, which is the middle only if there are
        // three rows, and the strip must contain it for a stop to be found.
        definition.require(bonusSlot->window().width() == 1 && bonusSlot->window().height() == 3
                               && bonusSlot->reelAt(0).contains(ZDZezudAzeveBonus::MonkeySymbol),
                           "bonus", "needs one reel of three rows with the first symbol on it");
    }
    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        // Needs the slot that readDefinition added. The node is drawn once and added after the
        // machine's own parts, so that it covers them.
        bonus = create<ZDZezudAzeveBonus>(this, bonusSlot);
        bonus->drawWithTournament();
        addChild(bonus);
    }

    FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& shown) override
    {
        if (!BonusLine::isBonusLine(shown))
            return DeclaredReelsNode::getMatchedPrizeAction(shown);
        // animateSpecial returns at once while its pictures run on their own, so it is the wait
        // that gives the line its length. The cell is copied because the action runs after this
        // method has returned.
        return sequence({call([this, cell = shown.cells.front()] { animateSpecial(cell); }),
                         wait(giantReelComes)});
    }
    void willPlay() override
    {
        // Without this, visualWonCredits would go on adding the win of the last bonus to the plays
        // after it.
        bonusSlot->outcome().won = 0;
    }
    long long visualWonCredits() const override
    {
        return getSlot()->wonCredits() + bonusSlot->wonCredits();
    }

private:
    void animateSpecial(Cell cell)
    {
        Node* const symbol = symbolSpriteAt(cell.first, cell.second);
        Sprite* const special = titlePicture(*this, "gh_a_special_01.png", symbol->getPosition());
        // The animated picture goes into the clip of the symbol's reel and stands in for the
        // symbol, which is hidden until the frames have run.
        clippingRectangle(cell.first)->addChild(special);
        special->runAction(
            sequence({on(symbol, hide()), titleSoundAction(*this, "gh_symbol_animation.caf"),
                      titleAnimation(*this, "gh_a_special_%02d.png", specialFrames),
                      on(symbol, show()), removeSelf()}));

        Sprite* const transition
            = titlePicture(*this, "gh_a_ftransition_01.png",
                           {centerOfReel(centreReel), reelsBaseY + reelsAreaSize.height / 2});
        transition->setScale(2.5f);
        addChild(transition, 1);
        playOnce(transition, titleAnimation(*this, "gh_a_ftransition_%02d.png", transitionFrames),
                 transitionStarts);
    }
    void bonusStarted()
    {
        // Marks the bonus as taken before it starts, so that the same outcome doesn't bring it
        // again.
        getSlot()->outcome().bonus = false;
        features().hideAllTips();
        cancelPaylineAutoShow();
        // hold() is called as the lambda is made, before start runs, so the machine is held from
        // the outset. The callback brings the paylines back first and only then releases it.
        bonus->start([this, kept = hold()] {
            showPayLinesWithFade(0.5f);
            kept.release();
        });
    }

    Slot* bonusSlot = nullptr;
    ZDZezudAzeveBonus* bonus = nullptr; // a child
    BonusLine line{*this, {.endsAutoplay = true}, [this](const auto&) { bonusStarted(); }};
};
IN_CATALOGUE(ZDZezudAzeveReelsNode)

}
