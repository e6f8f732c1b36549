// The pictures of a machine's wheel, and its lights.

#include "shell/SoundManager.h"
#include "slot/machine/wheel/WheelParts.h"
#include "slot/machine/wheel/ZDWheelOfFortuneNode.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Texture.h"
#include "stage/text/Fonts.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/Nodes.h"
#include "ui/sheets/AssetNames.h"

using namespace stage;
using namespace design;

namespace {

const int standardMusic = SoundManager::newSoundId("Menu", "zd_daily_bonus_background.caf");

constexpr Length rimRadius{344, 192};
constexpr float belowMiddle = 68;
constexpr int pointerZ = 2;
constexpr int borderZ = 3;
constexpr int lampsZ = 4;

// A lamp's cycle lasts 0.5 seconds and the eighth wave starts after 7 * 0.055 = 0.385, so the
// light seems to run around the wheel, with every eighth lamp alike.
constexpr WheelLamps::Pattern spinning{
    .fadeIn = 0.1f, .lit = 0.1f, .fadeOut = 0.1f, .dark = 0.2f, .waves = 8, .waveDelay = 0.055f};
constexpr WheelLamps::Pattern winning{.fadeIn = 0.2f, .lit = 0.1f, .fadeOut = 0.2f};

constexpr const char* standardBackground = "wo_s_background.jpg";
constexpr const char* standardSheet = "zd_t_wheel_of_fortune.png";
constexpr const char* hubFont = "zd_f_wof_multiplier.fnt";
constexpr const char* highlightFont = "zd_f_wof_numbersred.fnt";
constexpr const char* coinsFont = "zd_f_wof_numbersblack.fnt";
constexpr const char* gamesFont = "zd_f_wof_numberswhite.fnt";
constexpr const char* gamesMultiplierFont = "zd_f_wof_multiplier2.fnt";

}

// Loads the background, the sheet and the five fonts of the standard wheel before it is built. A
// font added to its slices belongs in this list too.
void preloadStandardWheel()
{
    textures().get(HDname(standardBackground));
    TextureManager::textureManagerWithFilename(Hdname(standardSheet));
    for (const char* font : {hubFont, highlightFont, coinsFont, gamesFont, gamesMultiplierFont})
        fonts().getBitmapFont(font);
}

// Copies the numbers that the build methods read and opens the sheet they draw from, so it has to
// succeed before any of them runs. sliceCount must be above 0, as the full circle is divided by
// it.
bool ZDWheelOfFortuneNode::setUp(ZDReelsNodeWithWoF* reelsNode, const Make& make)
{
    if (!Node::init())
        return false;
    setName("Wheel of Fortune");
    reels = reelsNode;
    sliceCount = make.sliceCount;
    lampsPerSlice = make.lampsPerSlice;
    anglePerSlice = 360 / static_cast<float>(sliceCount);
    contentRadius = make.contentRadius;
    pointerSlices = make.pointerSlices;
    sliceImages = make.sliceImages;
    textureManager = TextureManager::textureManagerWithFilename(getTexturePath());
    needleNode = addGroup(this, "Ticks");
    SoundManager::getInstance().setBackgroundMusic(make.music);
    return true;
}

// The order counts. buildSlices walks through the prizes, so initPrizes comes first; centre and
// wheelContainer have to be set before anything is placed on them; and the lamps have to be in
// their ring before the idle lights can blink.
bool ZDWheelOfFortuneNode::init(ZDReelsNodeWithWoF* reelsNode, const std::vector<int>& pointers)
{
    if (!setUp(reelsNode,
               {.contentRadius = pick(300.0f, 168.0f),
                .pointerSlices = pointers,
                .sliceImages = {"wo_s_wofslice1.png", "wo_s_wofslice2.png", "wo_s_wofslice3.png",
                                "wo_s_wofslice4.png", "wo_s_wofslice6.png", "wo_s_wofslice7.png"},
                .music = standardMusic}))
        return false;
    initPrizes();
    centre = {layoutSize().width / 2, layoutSize().height / 2 - belowMiddle};
    addWheelBackground(this, getBackgroundPath());
    wheelContainer = addGroup(this, "Wheel container", centre);
    buildFrame();
    for (const int slice : pointerSlices)
        buildPointer(slice);
    // Starts three slices on from the highlighted one, wrapping at the end: with 16 slices and
    // highlight 14 it is slice 1.
    buildSlices((highlightIndex + 3) % sliceCount);
    buildHub();
    showWheelLightsAnimIdle();
    return true;
}

std::string ZDWheelOfFortuneNode::getBackgroundPath() { return HDname(standardBackground); }

std::string ZDWheelOfFortuneNode::getTexturePath() { return Hdname(standardSheet); }

void ZDWheelOfFortuneNode::buildFrame()
{
    TextureManager* sheet = textureManager.get();
    addQuarters(this, sheet, "wo_s_wofrim.png", Quarter::UpperRight, centre);
    addQuarters(this, sheet, "wo_s_wofborder.png", Quarter::UpperRight, centre, borderZ);
    // isIdleLightOn counts from the first lamp, so another firstAngle or lamp count also shifts
    // the lit groups against the slices.
    lamps.addRing(
        addGroup(this, "Lamps", centre, lampsZ), sheet, "wo_s_woflight.png",
        {.count = sliceCount * lampsPerSlice, .radius = rimRadius, .firstAngle = 277.75f});
}

void ZDWheelOfFortuneNode::buildPointer(int slice)
{
    const float angle = angleOf(slice);
    // The anchor lies 0.44 of the picture's height below it, at the hub, so rotating the glow
    // swings it around the wheel to its pointer.
    Node* glow = addPicture(this, textureManager.get(), "wo_s_wofglow.png", centre, {0.5f, -0.44f});
    glow->setRotation(angle);
    stopGlowing(glow);
    glows.push_back(glow);

    Node* pointer = addPicture(this, textureManager.get(), "wo_s_wofarrow.png",
                               centre + posForAngle(angle, rimRadius), top, pointerZ);
    pointer->setRotation(angle);
    pointer->setName("Needle " + std::to_string(slice));
}

void ZDWheelOfFortuneNode::buildHub()
{
    const Node* hub = addPicture(this, textureManager.get(), "wo_s_wofcenter.png", centre);
    multiplierLabel = addFontLabel(this, "x" + std::to_string(multiplier), hubFont, 0.56f, centre,
                                   {0.5f, 0.6f});
    shrinkToFit(multiplierLabel, {0.7f * hub->getContentSize().width, 0});
}

// --- slices

void ZDWheelOfFortuneNode::buildSlices(int startSlice)
{
    for (int slice = 0; slice < sliceCount; ++slice)
        prizes[slice]->buildSlice(slice);
    currentSlice = startSlice;
    // A slice sits at angleOf(slice) within the container, so turning that back by the same angle
    // puts the start slice straight up.
    wheelContainer->setRotation(-angleOf(startSlice));
}

// Pictures go by the order of calls, not by index: each plain slice takes the next of sliceImages,
// starting over after the last, while the highlighted one uses up none. A second call for one
// slice shifts the pictures of those after it.
std::string ZDWheelOfFortuneNode::pathForSlice(int index)
{
    if (index == highlightIndex)
        return "wo_s_wofslice5.png";
    return sliceImages[sliceImageCounter++ % sliceImages.size()];
}

void ZDWheelOfFortuneNode::buildSliceBackground(WoFPrize*, int index)
{
    // The picture's bottom is anchored at the container's origin, the hub, so rotation alone puts
    // it in place.
    addPicture(wheelContainer, textureManager.get(), pathForSlice(index), {}, bottom)
        ->setRotation(angleOf(index));
}

void ZDWheelOfFortuneNode::buildSliceContent(WoFPrize* prize, int index, const char* font,
                                             float scale, int opacity, bool vertical)
{
    const std::string text = vertical ? verticalizeString(prize->asString()) : prize->asString();
    Label* label = addFontLabel(wheelContainer, text, font, scale,
                                posForAngle(angleOf(index), contentRadius), top);
    label->setAlignment(TextAlign::Center);
    label->setRotation(angleOf(index));
    label->setOpacity(opacity);
    if (!vertical)
        return;
    // The slice narrows towards the hub, and so does its text.
    for (int place = 0; place < std::ssize(text); ++place)
        if (Sprite* letter = label->getLetter(place)) {
            // Places count the line breaks too, so the characters of a column stand at 0, 2, 4 and
            // get the scales 1.175, 1.075, 0.975.
            const auto far = static_cast<float>(place);
            letter->setScale(1.175f - 0.05f * far);
            letter->setPositionY(letter->getPositionY() - 0.025f * far * far);
        }
}

std::string ZDWheelOfFortuneNode::verticalizeString(const std::string& text)
{
    std::string column;
    // 50 becomes 5, break, 0, break. It goes byte by byte, so the text has to be of single-byte
    // characters.
    for (const char character : text)
        column += {character, '\n'};
    return column;
}

void ZDWheelOfFortuneNode::commonBuildSliceFor(WoFPrize* prize, int index, const char* font,
                                               float scale, int opacity, bool vertical)
{
    buildSliceBackground(prize, index);
    buildSliceContent(prize, index, font, scale, opacity, vertical);
}

void ZDWheelOfFortuneNode::buildSliceFor(WoFPrize* prize, int index)
{
    if (index == highlightIndex)
        commonBuildSliceFor(prize, index, highlightFont, 0.56f, 255, true);
    else
        commonBuildSliceFor(prize, index, coinsFont, 0.56f, 180, true);
}

// Stacks its parts from the rim inwards: the prize's text at contentRadius, the words at 0.7 of it
// and, from a multiplier of 2 up, that multiplier at 0.54. From 10 on it gets a smaller scale.
void ZDWheelOfFortuneNode::buildSliceFor(WoFFreeSpins* prize, int index)
{
    commonBuildSliceFor(prize, index, gamesFont, 0.42f, 255, false);
    // Skips a picture: if this slice took the first of six, the next plain one gets the third.
    ++sliceImageCounter;
    const float angle = angleOf(index);
    Node* words = addPicture(wheelContainer, textureManager.get(), "wo_s_freegames.png",
                             posForAngle(angle, 0.7f * contentRadius), bottom);
    words->setName("free games text");
    words->setRotation(angle);
    if (prize->multiplier >= 2)
        addFontLabel(wheelContainer, prize->multiplierAsString(), gamesMultiplierFont,
                     prize->multiplier > 9 ? 0.2464f : 0.3528f,
                     posForAngle(angle, 0.54f * contentRadius), bottom)
            ->setRotation(angle);
}

// --- lights

// Three in a row at every second slice.
bool ZDWheelOfFortuneNode::isIdleLightOn(int lamp) { return (lamp + 4) % (2 * lampsPerSlice) < 3; }

// A cycle takes 0.8 seconds and the second wave starts 0.4 later, so neighbouring groups take
// turns.
void ZDWheelOfFortuneNode::showWheelLightsAnimIdle()
{
    lamps.blink({.fadeIn = 0.1f,
                 .lit = 0.3f,
                 .fadeOut = 0.2f,
                 .dark = 0.2f,
                 .waves = 2,
                 .waveDelay = 0.4f,
                 .neighbours = 2 * lampsPerSlice},
                [this](int lamp) { return isIdleLightOn(lamp); });
}

void ZDWheelOfFortuneNode::showWheelLightsAnimSpin() { lamps.blink(spinning); }

void ZDWheelOfFortuneNode::showWheelLightsAnimWon() { lamps.blink(winning); }

void ZDWheelOfFortuneNode::showPrizesGlows()
{
    for (float delay = 0; Node * glow : glows) {
        startGlowing(glow, 0.25f, delay);
        // One fade in and out takes 0.5 seconds too, so each further glow joins a full pulse later
        // and then pulses in step with the others.
        delay += 0.5f;
    }
}

// Pulses between full and half opacity without end, and only if something was won.
void ZDWheelOfFortuneNode::animateWheelMultiplier()
{
    if (won != 0 && multiplierLabel)
        multiplierLabel->runAction(sequence(
            {wait(0.5f), repeatForever(sequence({fadeTo(0.25f, 255), fadeTo(0.25f, 128)}))}));
}

void ZDWheelOfFortuneNode::showGlowingButton(ButtonSprite* button, Node* glow)
{
    enableGlowingButton(button, glow);
}

void ZDWheelOfFortuneNode::hideGlowingButton(ButtonSprite* button, Node* glow)
{
    disableGlowingButton(button, glow);
}
