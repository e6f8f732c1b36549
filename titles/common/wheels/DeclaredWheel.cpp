/*
 * Builds a wheel from its design and takes it from entrance to exit. `init` adds the layers from
 * back to front: background, base, slices, border with lamps and needles, then the button. After
 * the entrance, `arrived` starts music that has waited and `offerButton` shows the button; `spin`
 * hides it again, and `wheelDidStop` sounds the stop before the base goes on. The endings then
 * send the wheel away.
 */
#include "titles/common/wheels/DeclaredWheel.h"

#include "shell/SoundManager.h"
#include "slot/machine/TitleFiles.h"
#include "slot/machine/wheel/WheelParts.h"
#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Nodes.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/sheets/AssetNames.h"
#include "ui/text/Labels.h"

using namespace stage;

namespace {

constexpr int backgroundZ = -2;

}

// --- building

bool DeclaredWheel::init(ZDReelsNodeWithWoF* reelsNode, const std::vector<int>& pointers)
{
    const WheelDesign& declared = design();
    const bool musicAtOnce = !declared.music.empty() && !declared.musicWaitsForArrival;
    // The lamps are shared out in whole numbers: 40 lamps on 12 slices make 3 for each, and a
    // wheel without lamps still gets 1. The design's `slices` divides here, so it must not be 0.
    if (!setUp(reelsNode,
               {.sliceCount = declared.slices,
                .lampsPerSlice = std::max(1, declared.lamps.count / declared.slices),
                .pointerSlices = pointers,
                .sliceImages = declared.slicePictures,
                .music = musicAtOnce ? reelsNode->sound(declared.music) : noSound}))
        return false;
    setCascadeOpacity(true);
    // Before `buildSlices`, since writing on a slice may read its prize.
    initPrizes();
    // On a layout 1000 high, a level of 0.5 lowered by 40 puts the centre at 460. The layers below
    // take their position from it, so it has to be set before them.
    centre = {layoutSize().width / 2, layoutSize().height * declared.level - declared.lowered};

    backgroundNode = WheelArt::addLayer(this, "Background", {}, backgroundZ);
    if (!declared.background.empty())
        addWheelBackground(backgroundNode, getBackgroundPath());
    baseNode = WheelArt::addLayer(this, "Static wheel", centre);
    for (const WheelPicture& picture : declared.behind)
        art().add(baseNode, picture);
    for (const std::string& quarter : declared.base)
        art().addRound(baseNode, quarter);
    wheelContainer = WheelArt::addLayer(this, "Wheel container", centre);
    buildSlices(declared.startSlice);
    // `buildFront` turns the pointers by the same angle, so they still stand over their slices.
    wheelContainer->setRotation(wheelContainer->getRotation() + declared.pointersTurned);
    buildFront();
    buildButton();
    // Last, so that an override finds every layer in place. `spinButton` may be null even then.
    decorate();
    return true;
}

std::string DeclaredWheel::getBackgroundPath() { return titleFile(HDname(design().background)); }

std::string DeclaredWheel::getTexturePath()
{
    return design().sheet.empty() ? Hdname(reels->gameTextureName() + ".png")
                                  : titleFile(Hdname(design().sheet));
}

std::string DeclaredWheel::pathForSlice(int index)
{
    // The highlighted slice returns before the counter moves, so it uses up no picture. With
    // pictures a, b, c, the counter at 0 and slice 1 highlighted, slices 0, 1 and 2 get a, the
    // highlight and b. The result depends on the order of the calls.
    if (index == highlightIndex && !design().highlightedSlice.empty())
        return design().highlightedSlice;
    return sliceImages.empty() ? "" : sliceImages[sliceImageCounter++ % sliceImages.size()];
}

void DeclaredWheel::buildSliceBackground(WoFPrize*, int index)
{
    // A copy, because the design is shared and constant while the name changes from slice to
    // slice.
    Spoke slice = design().slice;
    slice.name = pathForSlice(index);
    // A wide number may reach over the next slice.
    addOnSlice(index, slice)->setLocalZ(-1);
}

Sprite* DeclaredWheel::addOnSlice(int slice, const Spoke& spoke)
{
    return art().add(wheelContainer, spoke, angleOf(slice));
}

NumericLabelSprite* DeclaredWheel::addOnSlice(int slice, float radius, const WheelNumber& number,
                                              std::function<std::int64_t()> value)
{
    NumericLabelSprite* label
        = art().add(wheelContainer, number, std::move(value), posForAngle(angleOf(slice), radius));
    // Turned by the slice's angle, so that the number stands along the slice's own radius.
    label->setRotation(angleOf(slice));
    return label;
}

void DeclaredWheel::writeDownSlice(int slice, float radius, const std::string& font)
{
    // Set before the base's `buildSliceContent` runs. That call names its class because the
    // override here leads to `fillSlice`: calling the override from there would never end.
    contentRadius = radius;
    // The title's fonts have the device's size already.
    ZDWheelOfFortuneNode::buildSliceContent(prizes[slice].get(), slice,
                                            titleFont(*reels, font).c_str(), 1 / displayScale(1),
                                            255, true);
}

WoFPayCredits& DeclaredWheel::coinsAt(int slice) const
{
    // The cast isn't checked, so `initPrizes` must have put a `WoFPayCredits` at this slice.
    return static_cast<WoFPayCredits&>(*prizes[slice]);
}

void DeclaredWheel::fadeGlows()
{
    for (Node* glow : glows) {
        // A glow that still runs its own action would work against the fade.
        glow->stopAllActions();
        glow->runAction(fadeOut(0.2f));
    }
}

void DeclaredWheel::buildFront()
{
    const auto angleAt = [this](int slice) { return angleOf(slice) + design().pointersTurned; };
    frontNode = WheelArt::addLayer(this, "Wheel Border", centre);
    // The glows come before the border and the needles, and so lie beneath them. Each starts
    // switched off.
    for (const int slice : pointerSlices) {
        glows.push_back(art().add(frontNode, design().glow, angleAt(slice)));
        stopGlowing(glows.back());
    }
    for (const std::string& quarter : design().border)
        art().addRound(frontNode, quarter);
    buildLamps();
    for (const int slice : pointerSlices)
        art()
            .add(frontNode, design().pointer, angleAt(slice))
            ->setName("Needle " + std::to_string(slice));
}

void DeclaredWheel::buildLamps()
{
    const WheelDesign::Lamps& ring = design().lamps;
    Node* holder = WheelArt::addLayer(frontNode, "Lamps");
    for (int lamp = 0; lamp < ring.count; ++lamp) {
        // Spread evenly over the circle: with 40 lamps and a first angle of 0, lamp 10 is at 90
        // degrees.
        const float angle
            = ring.firstAngle + 360 * static_cast<float>(lamp) / static_cast<float>(ring.count);
        const auto add = [&](const std::string& name) {
            return art().add(holder, {name, ring.radius, {0.5f, 0.5f}, ring.scale}, angle);
        };
        // The unlit picture stays where it is; only the lit one above it is handed to `lamps` to
        // be switched.
        add(ring.off);
        lamps.add(add(ring.on));
    }
    lamps.switchOff();
}

void DeclaredWheel::buildButton()
{
    const WheelDesign::Button& declared = design().button;
    buttonNode = WheelArt::addLayer(this, "Spin button", centre);
    art().add(buttonNode, design().hub);
    button = GetButton(
        textureManager.get(), {}, titlePictureName(*reels, declared.frames),
        [this](ButtonSprite*) { spin(); },
        declared.sound.empty() ? noSound : reels->sound(declared.sound));
    // The hub is there already, and the wheel can do without a button: `offerButton` and `spin`
    // check for null.
    if (!button)
        return;
    button->setAnchorPoint({0.5f, 0.5f});
    button->setPosition(declared.at);
    buttonNode->addChild(button, 0, "SPIN button");

    // The pictures are siblings of the button at the same place, tied to it as decorations for one
    // of its states.
    const auto decorated = [&](const std::string& name, ButtonSprite::State state) {
        Node* picture = art().add(buttonNode, {.name = name, .at = declared.at});
        button->addDecoration(picture, state);
        return picture;
    };
    buttonGlow = decorated(declared.glow, ButtonSprite::Normal);
    decorated(declared.up, ButtonSprite::Normal);
    decorated(declared.disabled, ButtonSprite::Disabled);
    decorated(declared.pressed, ButtonSprite::Pressed);
    // Hidden until `offerButton`.
    hideGlowingButton(button, buttonGlow);
}

// --- coming, turning, leaving

FiniteTimeAction* DeclaredWheel::zoomIn(FiniteTimeAction* meanwhile, float fadeSeconds)
{
    // These values are set when the action is made, not when it runs, so the wheel is out of sight
    // before its entrance starts.
    setOpacity(0);
    ActionList falling{meanwhile};
    for (Node* part : {baseNode, wheelContainer, frontNode, buttonNode}) {
        part->setOpacity(0);
        part->setScale(10);
        // Each part shrinks from 10 to 0.9 in 0.4 seconds and settles at 1 in another 0.1, while
        // its fade takes 0.85. With the default background fade the entrance lasts 1.25 seconds,
        // or longer if `meanwhile` does.
        falling.push_back(
            on(part, together({fadeIn(0.85f), sequence({scaleTo(0.4f, 0.9f), scaleTo(0.1f, 1)})})));
    }
    return sequence({fadeIn(fadeSeconds), together(falling)});
}

void DeclaredWheel::arrived()
{
    if (design().musicWaitsForArrival)
        fadeInTitleMusic(*reels, design().music);
}

void DeclaredWheel::offerButton()
{
    if (button)
        showGlowingButton(button, buttonGlow);
}

void DeclaredWheel::spin()
{
    if (button)
        hideGlowingButton(button, buttonGlow);
    ZDWheelOfFortuneNode::spin();
}

void DeclaredWheel::wheelDidStop()
{
    if (design().musicEndsAtStop)
        SoundManager::getInstance().fadeOutBackgroundMusic();
    // The stop sound plays whether or not the music ends here.
    playTitleSound(*reels, design().stopSound);
    ZDWheelOfFortuneNode::wheelDidStop();
}

void DeclaredWheel::leaveAfter(FiniteTimeAction* shown)
{
    const auto end = [this] {
        SoundManager::getInstance().fadeOutBackgroundMusic();
        // No further delay, since `shown` was the wait.
        leave(0);
    };
    runAction(sequence({shown, call(end)}));
}
