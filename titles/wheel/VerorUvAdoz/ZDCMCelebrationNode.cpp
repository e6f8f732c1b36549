/*
 * Plays a fixed show of just under four seconds for a won main pot, then calls onEnd. init builds
 * the confetti, the props and the box in that order, which is also their order from back to front.
 * Their actions are started together and run independently, kept in step by delays counted from
 * the opening, so a changed duration in one part has to be checked against the others.
 */
#include "titles/wheel/VerorUvAdoz/ZDCMCelebrationNode.h"

#include "base/Random.h"
#include "slot/machine/TitleFiles.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/wheel/VerorUvAdoz/Confetti.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/pictures/Boxes.h"
#include "ui/sheets/AssetNames.h"
#include "ui/sheets/TextureManager.h"

using namespace stage;

namespace {

// Seconds from the opening.
constexpr float confettiStarts = 0.8f;
constexpr float propsCome = 0.7f;
constexpr float fadingStarts = 3;
// Must lie after the last fade, that of the box, which ends at 3 + 0.4 + 0.3 = 3.7 s.
constexpr float closes = 3.9f;

// The x in parts of half the screen's width, the y in points of a tablet from the centre.
constexpr Vec2 coinPlaces[] = {{0.31f, -240}, {0.44f, -214}, {0.50f, -246}, {0.33f, -260},
                               {1.69f, -240}, {1.58f, -214}, {1.50f, -246}, {1.66f, -254}};

void fadeAway(Node* node, float delay)
{
    // Runs beside the node's other actions, so the delay counts from the opening and not from the
    // end of its entrance.
    node->runAction(sequence({wait(fadingStarts + delay), fadeOut(0.3f)}));
}

void popUp(Node* prop, float delay, float height, float fallBack)
{
    prop->setVisible(false);
    // The prop comes to rest at height - fallBack / 2 above its start: the piñata rises 170, drops
    // 40 and regains 20, which leaves it 150 higher.
    auto* const jump = sequence({moveBy(0.2f, up(height)), moveBy(0.02f, up(-fallBack)),
                                 moveBy(0.02f, up(fallBack / 2))});
    prop->runAction(sequence({wait(propsCome), show(), wait(delay), easeIn(jump, 2)}));
}

}

WheelNumber mainPotNumber(Vec2 anchor, float scale)
{
    return {.font = "cm_s_wofjfont.png", .cell = {{62, 68}, {31, 34}}, .anchor = anchor,
            .scale = scale, .letterSpacing = {-14, -7}};
}

bool ZDCMCelebrationNode::init(ZDReelsNode& title, std::int64_t prize,
                               const std::function<void()>& onEnd)
{
    if (!ZDDialog::init())
        return false;
    // Held by the dialog because the art helper gets just the bare pointer.
    sheet = TextureManager::textureManagerWithFilename(
        titleFile(Hdname("zd_t_veroruvadoz_jackpot2.png")));
    const WheelArt art{title, sheet.get()};
    const Vec2 centre{layoutSize().width / 2, 0.52f * layoutSize().height};
    addConfetti(art, centre);
    addProps(art, centre);
    addWinnerBox(art, centre, prize);
    runAction(
        sequence({titleSoundAction(title, "cm_roulette_win.caf"), wait(closes), call(onEnd)}));
    return true;
}

void ZDCMCelebrationNode::addConfetti(const WheelArt& art, Vec2 centre)
{
    const ParticleSettings fountain{
        .mode = ParticleSettings::Mode::Radius, .emissionRate = 24, .life = {1, 0.1f},
        .angle = {0, 360}, .startSize = {56, 12}, .startSpin = {0, 360}, .endSpin = {360, 45},
        .startRadius = {10, 5}, .endRadius = {880, 60}};
    Node* const layer = WheelArt::addLayer(this, "Confetti", centre);
    // The three emitters stand on a diagonal, at (44, -44), (0, 0) and (-44, 44) on a tablet and
    // at half of that on a phone.
    for (float aside = points(44); Particles* emitter : addConfettiTo(layer, art, 160, fountain)) {
        emitter->setPosition(aside, -aside);
        aside -= points(44);
        // Kept silent until 0.8 s, then emitting for 2.2 s, up to the moment when the first props
        // fade.
        emitter->stop();
        emitter->runAction(sequence({wait(confettiStarts), call([emitter] { emitter->start(); }),
                                     wait(fadingStarts - confettiStarts),
                                     call([emitter] { emitter->stop(); })}));
    }
}

// They show only above the line on which the box comes to stand.
void ZDCMCelebrationNode::addProps(const WheelArt& art, Vec2 centre)
{
    // The lower edge is the height to which addWinnerBox moves the box. Both use -160 and must
    // change together, or the props would be cut off away from the box's line.
    auto* const clip = create<RectClip>(
        Rect{0, (centre + up(-160)).y, layoutSize().width, layoutSize().height});
    addChild(clip);
    Node* const pinata = art.add(clip, {.name = "winnerpinata"});
    pinata->setPosition(centre + up(-90));
    popUp(pinata, 0, 170, 40);
    fadeAway(pinata, 0);
    for (const Vec2 place : coinPlaces) {
        Node* const coin = art.add(clip, {.name = "winnercoin", .anchor = {0.5f, 0}});
        // An x of 1 is the middle of the screen: with a centre.x of 512, 0.31 gives about 159 and
        // 1.69 about 865.
        coin->setPosition(Vec2(place.x * centre.x, centre.y) + up(place.y));
        popUp(coin, randf(0, 0.2f), 80, 32);
        fadeAway(coin, 0.2f);
    }
}

void ZDCMCelebrationNode::addWinnerBox(const WheelArt& art, Vec2 centre, std::int64_t prize)
{
    constexpr Measure width{800, 440};
    Node* const box = WheelArt::addLayer(this, "Winner box", {centre.x, pick(32.0f, 14.0f)});
    const Sprite* const middle = mkBoxWithSides(
        box, sheet.get(), {}, width, "cm_s_winnerlabelc.png", "cm_s_winnerlabell.png", true, true);
    // Without a middle picture the title sits at the box's origin.
    art.add(box, {.name = "winnertitle", .anchor = {0.5f, 0.4f}})
        ->setPosition(0, middle ? middle->getBoundingBox().maxY() : 0);
    art.add(box, mainPotNumber({0.5f, 0.5f}, 1.8f), [prize] { return prize; }, {})
        ->setMaxWidth(static_cast<int>(0.9f * width));
    box->setScale(0.67f);
    box->setOpacity(0);
    auto* const swell = sequence({scaleTo(0.3f, 1.05f), scaleTo(0.1f, 0.95f), scaleTo(0.1f, 1)});
    // The box fades in at its low starting place, small, and after that grows and rises at once.
    // The move takes 0.3 s and the swell 0.5 s, so it settles to scale 1 after it has come to a
    // stand.
    box->runAction(sequence(
        {fadeIn(0.3f), together({easeIn(swell, 2), easeIn(moveTo(0.3f, centre + up(-160)), 2)})}));
    fadeAway(box, 0.4f);
}
