/*
 * Plays one spin of a borrowed slot on a single giant reel that lies over its owner's reels. The
 * nodes are built once by drawWithTournament, after init has stored the owner and the slot, and
 * are hidden again at once. Each start sets the strip, shows the nodes and bets after a short
 * entrance. When the prizes have been shown, showPrizesFinished goes to end, either directly or by
 * way of the celebration, and end hides everything and calls the owner back. The win stays in the
 * borrowed slot, where the owner can still read it.
 */
#include "titles/bonus/ZezudAzeve/GiantReel.h"

#include "slot/engine/Slot.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/text/Label.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/celebrations/DeclaredCelebration.h"
#include "titles/common/reels/Stops.h"

using namespace stage;

namespace {

constexpr float symbolScale = 1.25f;

// Title and subtitle stand below the face of the one who celebrates.
class ZDGHCelebrationNode: public DeclaredCelebration {
public:
    CELEBRATION_DESIGN({.sound = "gh_awesome_sign.caf", .duration = 5, .delay = Delay::of(0),
                        .titleDown = {88, 40}, .letters = "fp", .title = "fptitle",
                        .character = "fpchar", .subtitle = "DIALOG_ZEZUDAZEVE_SUB"})

private:
    void decorate(TextureManager*) override
    {
        subtitleLabel->setPositionY(subtitleLabel->getPositionY() - pick(72.0f, 33.0f));
    }
};

class ZDGHSpinAction: public ZDSpinAction {
public:
    int loopCountForOrder(int) override { return 5; }
};

class ZDGHSymbolSprite: public ZDSymbolSprite {
public:
    void setSymbol(std::uint8_t id) override
    {
        ZDSymbolSprite::setSymbol(id);
        enlarge();
    }
    // Sets the whole scale instead of multiplying the present one, so repeated calls don't add up.
    // A blurred picture needs its own factor on top to come out as large as a sharp one.
    void enlarge() { setScale(symbolScale * (blurred ? SymbolPictures::blurredScale : 1)); }
};

}

bool ZDZezudAzeveBonus::init(ZDReelsNode* owner, Slot* bonusSlot)
{
    // Both are stored before the base class's init, since initializeSlot needs them to borrow the
    // slot. The parameter hides the member of the same name, hence this->.
    this->owner = owner;
    borrowed = bonusSlot;
    if (!init(owner->gameId(), owner->mainScene()))
        return false;
    // The order decides which picture an id gets, and the first goes with MonkeySymbol.
    for (const char* symbol : {"wild", "pic1", "pic2", "bar3", "bar2", "bar1"})
        addSymbolPath(titlePictureName(*this, std::string("big_") + symbol));
    return true;
}

// --- the look

void ZDZezudAzeveBonus::drawWithTournament()
{
    ZDReelsNode::drawWithTournament();
    createBonusItems();
    setVisible(false);
}

void ZDZezudAzeveBonus::mkReelsArea()
{
    reelsAreaSize = owner->reelsAreaSize;
    ReelPictures pictures = reelPictures;
    pictures.baseCenter = "gh_s_fbasec.png"; // it hides the owner's reels
    pictures.baseLeft = "gh_s_fbasel.png";
    mkReel(gameAtlas(), framesAtlas(), posForReel(0), reelsAreaSize.width - 2 * reelMargin,
           pictures, {pictures.frameLeft, false}, {pictures.frameLeft, true});
}

void ZDZezudAzeveBonus::mkReelsBorders()
{
    Node* const border = create<Node>();
    addChild(border);
    mkReelBorder(gameAtlas(), border, {reelsX, reelsBaseY}, reelsAreaSize.width,
                 "gh_s_fframe1l.png", "gh_s_fframe1c.png", "gh_s_fframe1c.png");
}

void ZDZezudAzeveBonus::createSymbols()
{
    const float size = getSymbolHeight(preCreateSymbols());
    const Rect window{{reelsX + reelMargin, reelsBaseY + reelMargin},
                      {reelsAreaSize.width - 2 * reelMargin, reelsAreaSize.height}};
    Column& only = column(0);
    symbolLayer->addChild(only.clip = create<RectClip>(window), 0, "Big Reel");
    only.clip->addChild(only.node = create<Node>());
    createSymbols({window.center().x, window.maxY()}, {0, window.size.height / 2}, {size, size},
                  only.node, 0);
    setSpinAction(0, create<ZDGHSpinAction>(0, this));
}

// stopShowingPrizes casts the sprites of this reel to ZDGHSymbolSprite without a check, so no
// other type may be made here.
SymbolNode* ZDZezudAzeveBonus::createSymbolNode(int, int) { return create<ZDGHSymbolSprite>(this); }

void ZDZezudAzeveBonus::createBonusItems()
{
    const float margin = pick(21.0f, 9.5f);
    addChild(frame = create<Node>());
    // Lets the opacity that start sets on frame reach the border pieces inside it.
    frame->setCascadeOpacity(true);
    mkReelBorder(gameAtlas(), frame, {reelsX - margin, reelsBaseY - margin},
                 reelsAreaSize.width + 2 * margin, "gh_s_fframe2l.png", "gh_s_fframe2c.png",
                 "gh_s_fframe2c.png");
    const float middle = reelsBaseY + reelsAreaSize.height / 2;
    // Each sign is centred a little outside the reel: with anchors of 0.6 and 0.4, 60% of its
    // width lies beyond the edge.
    addChild(leftSign = titlePicture(*this, "f3oak", {reelsX, middle}, {0.6f, 0.5f}));
    addChild(rightSign
             = titlePicture(*this, "f3oak", {reelsX + reelsAreaSize.width, middle}, {0.4f, 0.5f}));
}

// --- its play

void ZDZezudAzeveBonus::start(std::function<void()> ended)
{
    this->ended = std::move(ended);
    Reel& strip = getSlot()->reelAt(0);
    // Row 1 is the middle of three. The symbols are updated after the move, so the reel already
    // shows the new position when it appears.
    strip.setPosition(stopShowing(strip, MonkeySymbol, 1));
    updateSymbols();
    // Replaces the whole outcome, so nothing of the last bonus is left, and the one free spin is
    // there for repeatBet to play.
    getSlot()->outcome() = {.freeSpins = 1, .bonuses = {}};

    frame->setOpacity(0);
    frame->runAction(sequence({wait(0.25f), fadeIn(0.25f)}));
    for (const auto& [sign, side] : {std::pair(leftSign, -1.0f), std::pair(rightSign, 1.0f)}) {
        const float outwards = side * pick(1.0f, 0.5f);
        // The moves add up to 20 - 24 + 4 = 0, so the signs end where they began and don't drift
        // from one bonus to the next.
        FiniteTimeAction* const shake
            = sequence({moveBy(0.15f, {20 * outwards, 0}), moveBy(0.1f, {-24 * outwards, 0}),
                        moveBy(0.05f, {4 * outwards, 0})});
        sign->setOpacity(0);
        sign->runAction(sequence({wait(0.25f), together({fadeIn(0.15f), shake})}));
    }
    setVisible(true);
    // The signs are done after 0.25 + 0.3 = 0.55 seconds and the frame after 0.5, so the spin
    // starts with everything in place.
    postCallback([this] { repeatBet(); }, 0.75f);
}

void ZDZezudAzeveBonus::stopShowingPrizes()
{
    ZDReelsNode::stopShowingPrizes();
    // Goes up to and including the window's height, so the symbol beyond the visible rows is
    // enlarged too.
    for (int row = 0; row <= visualWindowHeight(); ++row)
        static_cast<ZDGHSymbolSprite*>(symbolSpriteAt(0, row))->enlarge();
}

FiniteTimeAction* ZDZezudAzeveBonus::getMatchedActionForOneLine(const MatchedPaylines::MP& line)
{
    return sequence({titleSoundAction(*this, "gh_reel_stops.caf"),
                     ZDReelsNode::getMatchedActionForOneLine(line)});
}

void ZDZezudAzeveBonus::showPrizesFinished()
{
    const bool won = getSlot()->wonCredits() > 0;
    // end runs once either way: from the celebration when one opens, or right here without a win
    // or when none opens.
    if (!won || !openCelebration<ZDGHCelebrationNode>(*this, {.then = [this] { end(); }}))
        end();
}

void ZDZezudAzeveBonus::end()
{
    setVisible(false);
    getSlot()->clearFreeSpins();
    // ended is emptied before it is called, so the callback may start another bonus and store a
    // new one. Each call of end needs a start before it, as an empty function can't be called.
    std::exchange(ended, nullptr)();
}
