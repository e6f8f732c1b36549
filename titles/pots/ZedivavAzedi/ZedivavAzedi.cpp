// A key on the centre row flies into a chest, which each key is more likely to open than the last.

#include "slot/machine/ZDSymbolAnimation.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/celebrations/FountainCelebration.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/ChancePot.h"
#include "ui/text/FillText.h"

namespace {

using namespace stage;

// Draws a chest whose picture shows how near the pot is to a sure win, and plays what happens when
// a key hits. When prizes are shown, the pot's hit starts the key's flight; a hit that releases
// the pot also starts the opening, which pays the pot and then celebrates the prize. Both run side
// by side and are matched by their waits alone, so a changed time in one must be checked against
// the other. They share the chest, its centre and its glow, which drawWithTournament has to create
// first.
constexpr std::uint8_t KeySymbol = 2;
constexpr int keyReel = 2;
constexpr const char* chestFrames = "mc_a_chest_%02d.png";
// Frames are numbered from 1 to this count.
constexpr int chestFrameCount = 14;
constexpr int chestStageCount = 7; // the first frames; the others show it opening

PAY_TABLE(ZDZedivavAzediPayTableDialog,
          {.rows = {{.symbols = {KeySymbol}, .text = "PAYTABLE_ZEDIVAVAZEDI_FEATURE",
                     .textScale = 0.9, .layout = Arranged::overText, .height = 150}}})

// A key has flown away while its line is shown.
class ZDMCMatchAnimation: public ZDSymbolAnimation {
public:
    void startWithTarget(Node* symbol) override
    {
        const auto* const sprite = dynamic_cast<ZDSymbolSprite*>(symbol);
        // Decided once per start, so update and stop treat the symbol alike even though they no
        // longer look at it. A target that is not a symbol sprite counts as no key.
        isKey = sprite && sprite->getSymbol() == KeySymbol;
        ZDSymbolAnimation::startWithTarget(symbol);
        if (isKey)
            symbol->setVisible(false);
    }

    void update(float t) override
    {
        if (!isKey)
            ZDSymbolAnimation::update(t);
    }

    void stop() override
    {
        // Undoes the hiding while target still names the symbol, hence before the base class
        // stops. Without it the key would stay invisible on the reel after its line was shown.
        if (isKey && target)
            target->setVisible(true);
        ZDSymbolAnimation::stop();
    }

private:
    bool isKey = false;
};

class ZDMCCelebrationNode: public FountainCelebration {
public:
    const char* dialogName() const override { return "ZDMCCelebrationNode"; }

    using FountainCelebration::init;
    // The using declaration above keeps the inherited init visible, which this overload would
    // otherwise hide and which it calls. The position is stored before that call because addProp
    // reads it.
    bool init(ZDReelsNode& title, std::int64_t prize, const std::function<void()>& end, Vec2 chest)
    {
        chestPosition = chest;
        return init(title, prize, end);
    }

private:
    FountainDesign design() const override
    {
        return {.duration = 9.125f,
                .clip = PerLayout<Rect>{{80, 194, 866, 498}, {78, 85, 412, 200}},
                .glow = "glow", .amountDown = {50, 25},
                .digits = "mc_s_numbers.png", .cell = {{120, 140}, {60, 70}},
                .letterSpacing = {-36, -18}, .separatorsNarrower = {20, 10}};
    }

    void addProp(const ZDReelsNode& title, Node* parent) override
    {
        // The chest starts at about a third of its size, raised above its place on the reels, then
        // drops and grows to full size. At the end it goes the same way back.
        constexpr float small = 0.34f;
        const Vec2 way{0, pick(160.0f, 80.0f)};
        addFountain(parent, {layoutSize().width / 2, pick(-50.0f, -25.0f)});
        Sprite* const chest = titlePicture(
            title, "chest", chestPosition + pick(Vec2(0, 50), Vec2(44, 22)), {0.5f, 0});
        chest->setScale(small);
        // The wait is tied to the design's duration: 0.5 s in, 9.125 - 1.8 = 7.325 s of waiting,
        // then the fountain stops at 7.825 s. The way back ends at 8.325 s, which leaves 0.8 s
        // before the celebration is over.
        chest->runAction(sequence({together({moveBy(0.5f, way * -1), scaleTo(0.5f, 1)}),
                                   wait(design().duration - 1.8f), call([this] { stopFountain(); }),
                                   together({moveBy(0.5f, way), scaleTo(0.5f, small)})}));
        parent->addChild(chest, -1); // the glow and the amount lie on it
    }

    Vec2 chestPosition;
};

class ZDZedivavAzediReelsNode: public DeclaredReelsNode<> {
public:
    // Symbol ids count these names from one, so KeySymbol 2 is "key".
    TITLE_DESIGN({.symbols = {"wild", "key", "pic1", "bar3", "bar2", "bar"},
                  .tunes = {3, 6},
                  .payTable = payTableOf<ZDZedivavAzediPayTableDialog>})

    using DeclaredReelsNode::createSymbols;
    void createSymbols() override
    {
        DeclaredReelsNode::createSymbols();
        // The inherited call has to come first, as it sets up the symbols whose match action is
        // replaced here. A window too narrow to have the key reel skips the loop.
        for (int row = 0; keyReel < visualWindowWidth() && row <= visualWindowHeight(); ++row)
            setMatchAction(keyReel, row, create<ZDMCMatchAnimation>());
    }

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        // Starts from the pot's present count, so keys collected earlier show at once. The anchor
        // is the middle of the lower edge, which makes the chest stand on the given point and grow
        // upwards when it is scaled.
        chest = titlePicture(*this, fillText(chestFrames, {frameFor(pot.count())}),
                             {centerOfReel(1), pick(8.0f, 3.0f)}, {0.5f, 0});
        // Taken from the bounding box because the chest's own position is its lower edge. The
        // flight, the glow, the sparks and the celebration all aim at this point.
        chestCentre = chest->getBoundingBox().center();
        chestGlow = titlePicture(*this, "chestglow", chestCentre);
        chestGlow->setOpacity(0);
        addChild(chest, 0, "Chest");
        addChild(chestGlow);
        gate.greys(chest);
        // Two thirds of the way up from the lower edge: a chest 150 high puts the tips 99 above
        // its position.
        const Vec2 lock = chest->getPosition() + Vec2(0, 0.66f * chest->getContentSize().height);
        gate.buildUsualTips(lock, lock, "httitle", "key");
    }

    void doShowPrizes() override
    {
        if (const auto& hit = pot.hit()) {
            // Both actions start now; the opening has its own wait, so the key lands before the
            // lid moves.
            runAction(getKeyAction(*hit));
            if (hit->releases)
                runAction(holding(openingAction(frameFor(hit->count))));
        }
        DeclaredReelsNode::doShowPrizes();
    }

private:
    // Maps the key count onto the closed frames 1 to 7. If 20 keys make a win sure, 10 keys give
    // 10 * 7 / 20 = 3 and so frame 4, and 18 keys already give frame 7. More keys stay at 7, since
    // the cap keeps progress out of the opening frames. The max avoids a division by zero when the
    // sure count is 0.
    int frameFor(int keys) const
    {
        const int sure = pot.countToBeSure();
        const int reached = keys > 0 && keys >= sure ? chestStageCount
                                                     : keys * chestStageCount / std::max(sure, 1);
        return 1 + std::min(reached, chestStageCount - 1);
    }

    // An animation of a single frame, used to change the picture as one step of a sequence.
    FiniteTimeAction* showProgress(int keys) const
    {
        const int frame = frameFor(keys);
        return titleAnimation(*this, chestFrames, {.first = frame, .last = frame});
    }

    Particles* chestParticles() const
    {
        Particles* const sparks = titleParticles(
            50, "zk_s_ball.png", Blend::Normal,
            {.duration = 1, .emissionRate = 25, .life = {0.8f, 0.1f}, .angle = {0, 360},
             .startSize = {20, 4}, .startColor = {1, 1, 1, 1}, .endColor = {1, 1, 1, 1},
             .startSpin = {0, 360}, .endSpin = {90, 45}, .speed = {80, 20}});
        sparks->setSpriteFrame(titlePicture(*this, "chestspark")->getSpriteFrame());
        sparks->positions = Particles::Positions::Grouped;
        // Each hit adds a new particle node, so it has to remove itself when its second is over.
        sparks->removesAtEnd = true;
        sparks->setPosition(chestCentre);
        return sparks;
    }

    FiniteTimeAction* getKeyAction(const ChancePot::Hit& hit)
    {
        // The key leaves from the last reel, in the row that the pot reports for the hit.
        const Vec2 start
            = symbolSpriteAt(visualWindowWidth() - 1, hit.cell.second)->getPosition();
        Sprite* const key = titlePicture(*this, "key", start);
        addChild(key);
        // The flash of the previous key left the glow at double size, though faded out.
        chestGlow->setScale(1);
        // The first point lies above or below the chest at the key's own height, so the key sets
        // off sideways and then bends towards the chest.
        const Curve path{{chestCentre.x, start.y}, chestCentre, chestCentre};
        // The gulp runs from 0.38 s to 0.88 s, but a released chest begins to open at 0.78 s.
        // Showing the progress frame at the end would then put a closed picture into the opening,
        // so that step is left out for such a hit.
        FiniteTimeAction* const gulp
            = sequence({scaleTo(0.165f, 0.9f), scaleTo(0.165f, 1.1f), scaleTo(0.085f, 0.95f),
                        scaleTo(0.085f, 1), hit.releases ? nullptr : showProgress(hit.count)});
        FiniteTimeAction* const flash = together(
            {scaleTo(0.264f, 2), sequence({fadeTo(0.132f, 196), fadeTo(0.264f, 0)})});
        // The key needs 0.4 s. Glow, sparks and gulp start at 0.28, 0.32 and 0.38 s, slightly
        // early, so that they seem to answer its arrival.
        return together(
            {titleSoundAction(*this, "mc_keyflyes.caf"),
             on(key, sequence({together({curveTo(0.4f, path), scaleTo(0.4f, 0.5f)}),
                               removeSelf()})),
             on(chest, sequence({wait(0.38f), gulp})),
             on(chestGlow, sequence({wait(0.28f), flash})),
             sequence({wait(0.32f), call([this] { addChild(chestParticles()); })})});
    }

    FiniteTimeAction* openingAction(int fromFrame)
    {
        // Goes on from the frame that matches the hit's count, so the chest does not jump back.
        // From frame 7 there are 8 frames, a little over half a second.
        const FrameRun opening{.first = fromFrame, .last = chestFrameCount, .perSecond = 15};
        return sequence({wait(0.78f), titleSoundAction(*this, "mc_chestwin.caf"),
                         on(chest, titleAnimation(*this, chestFrames, opening)), wait(0.2f),
                         call([this] { payChestCredits(); })});
    }

    void payChestCredits()
    {
        // The pot is paid before the celebration is created, which needs the amount. Credits on
        // screen are updated by the second callback.
        const std::int64_t prize = pot.pay();
        celebrate(
            [&](const auto& end) {
                return create<ZDMCCelebrationNode>(*this, prize, end, chestCentre);
            },
            [this] { updateWinAndCredits(0.1f); });
        // A count of 0 gives frame 1, the closed chest for the next round of keys.
        chest->runAction(showProgress(0));
    }

    // Has to stand before the pot, which is built with a reference to it.
    BetGate gate{*this, {.onSound = "mc_featureoon.caf", .offSound = "mc_featureoff.caf",
                         .banners = BetGateDesign::Banners{.raised = "mc_s_biggerj.png",
                                                           .lowered = "mc_s_smallerj.png",
                                                           .sound = ""}}};
    ChancePot pot{*this, gate, {.prizeKey = "chest_prize", .countKey = "key_count",
                                .centreRowOnly = true}};
    // Children.
    Sprite* chest = nullptr;
    Sprite* chestGlow = nullptr;
    Vec2 chestCentre;
};
IN_CATALOGUE(ZDZedivavAzediReelsNode)

}
