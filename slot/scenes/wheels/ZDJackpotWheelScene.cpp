/*
 * Lets the winner of a jackpot spin for its level and pays the slice that comes up. init() copies
 * the level values once, and the panels, the slices and the prize are all taken from that copy.
 * spinClicked() draws the level by its odds, looks for a slice that carries it, records the debt
 * and only then turns the wheel. wheelDidStop() pays and celebrates, and the dialog that follows
 * pops the scene when it is closed. The wheel has no say in the result, so currentSlice and its
 * rotation must agree from the start.
 */
#include "slot/scenes/wheels/ZDJackpotWheelScene.h"

#include "base/Random.h"
#include "game/ZumoraDovelGame.h"
#include "game/contests/JackpotInfo.h"
#include "game/record/State.h"
#include "shell/Config.h"
#include "shell/SoundManager.h"
#include "slot/dialogs/celebrations/ZDJackpotDialog.h"
#include "slot/machine/wheel/WheelActions.h"
#include "slot/machine/wheel/WheelCurve.h"
#include "slot/machine/wheel/WheelParts.h"
#include "slot/scenes/Searchlights.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/labels/ZDBlinkDigitalLabelAction.h"
#include "slot/scenes/wheels/WheelScenery.h"
#include "ui/Design.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/pictures/Boxes.h"
#include "ui/sheets/AssetNames.h"

#include <cstdlib>

using namespace stage;
using namespace design;

namespace {

const int music = SoundManager::newSoundId("Menu", "zd_j_background.m4a");
const int finalMusic = SoundManager::newSoundId("Menu", "zd_jackpot_final_sign.m4a");
const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");
const int bellsSnd = SoundManager::newSoundId("Menu", "zd_jackpot_bells.caf");
const int wonSnd = SoundManager::newSoundId("Menu", "zd_big_win_jackpot.caf");

// Indexed by level, in the same order as levelValues. onSlice is written on the wheel as it
// stands, while key is the text key for the panel and the dialog.
constexpr struct {
    const char* onSlice;
    const char* key;
} levelNames[JackpotSlices::levelCount] = {{"MEGA", "JACKPOT_MEGA"},
                                           {"MAJOR", "JACKPOT_MAJOR"},
                                           {"MINI", "JACKPOT_MINI"},
                                           {"", ""},
                                           {"", ""}};

// On a phone this screen is the tablet's at this size.
constexpr float phoneScale = 0.47f;
// For example, small(260) is 260 on a tablet and 0.47 * 260 = 122.2 on a phone.
constexpr Length small(float tablet) { return {tablet, phoneScale * tablet}; }

constexpr float sliceAngle = 360.0f / JackpotSlices::count;
// Belongs together with startSlice: a spin is counted in slices from there, so changing one
// without the other makes the wheel stop on a slice that isn't the one paid.
constexpr float startRotation = -8.5f;
constexpr int startSlice = 5; // is at the top then
constexpr float celebrationSeconds = 3;

constexpr WheelLamps::Pattern atRest{
    .fadeIn = 0.1f, .fadeOut = 0.1f, .dark = 0.2f, .waves = 4, .waveDelay = 0.1f};
constexpr WheelLamps::Pattern spinning{
    .fadeIn = 0.1f, .fadeOut = 0.1f, .dark = 0.2f, .waves = 8, .waveDelay = 0.05f};

// A point that is given from the middle of a tablet's bottom edge.
Vec2 fromFoot(float x, float y) { return {layoutSize().width / 2 + small(x), small(y)}; }
Vec2 hub() { return fromFoot(0, 115.5f); }

}

bool ZDJackpotWheelScene::init(std::int64_t totalBet, OwedCoins owed)
{
    if (!CommonScene::init())
        return false;
    setSceneName("ZDJackpotWheelScene");
    this->totalBet = totalBet;
    this->owed = owed;
    // Has to come before the slices and the panels, which are made from these values.
    for (int level = 0; level < JackpotSlices::levelCount; ++level)
        levelValues[level] = ZumoraDovelGame::getInstance().jackpotValueForLevel(level);
    slices = JackpotSlices(levelValues);

    TextureManager* sheet = TextureManager::textureManagerWithAsset("zd_t_wheel");
    mkScenery(sheet);
    for (int level = 0; level < JackpotSlices::namedLevels; ++level)
        mkLevelPanel(sheet, level);
    mkRim(sheet);
    mkWheel(sheet);
    mkSpinButton(sheet);
    lamps.blink(atRest);
    return true;
}

void ZDJackpotWheelScene::mkScenery(TextureManager* sheet)
{
    addWheelBackground(this, HDname("zd_s_jback.jpg"));
    const auto [width, height] = layoutSize();
    const float outside = halved(40);
    // The first two beams hang outside the upper left corner and the last two outside the right
    // one. Odd ones are violet, so each side gets one of each colour.
    for (int i = 0; i < 4; ++i) {
        Sprite* beam
            = addPicture(this, sheet, i % 2 ? "zd_s_jbeamviolet.png" : "zd_s_jbeammagenta.png",
                         {i < 2 ? -outside : width + outside, height + outside}, top);
        beam->setScale(2);
        beam->setOpacity(160);
        makeSearchlight(beam, i, 0, 1);
    }
    const Rect screen = screenArea();
    mkBoxWithSides(this, sheet, {screen.minX(), height}, screen.size.width, "zd_s_jbartop.png", "");
}

// The lowest named level stands on the left.
void ZDJackpotWheelScene::mkLevelPanel(TextureManager* sheet, int level)
{
    // Turns the order round: with three named levels, level 2 gets place 0 on the left and level 0
    // gets place 2, at 50 + 332 * 2 = 714 on a tablet.
    const auto place = static_cast<float>(JackpotSlices::namedLevels - 1 - level);
    const float x = pick(50 + 332 * place, (80 + 394 * place) * phoneScale);
    const float width = small(260);
    mkBoxWithSides(this, sheet, {x, pick(751.5f, 313.5f)}, width, "zd_s_jlabelc.png",
                   "zd_s_jlabell.png");

    Sprite* glow
        = addPicture(this, sheet, "zd_s_titlesglowa.png", {x + width / 2, pick(728.0f, 304.0f)});
    glow->setColor(Color::red);
    // Stretched to a fixed width whatever the size of the picture. This comes before the text is
    // added, as the text is placed in the glow's bounding box.
    glow->setScaleX(pick(256.0f, 122.2f) / glow->getContentSize().width);
    Builder(this, sheet, glow->getBoundingBox())
        .add(Text{.key = levelNames[level].key,
                  .size = small(38),
                  .color = Color::yellow,
                  .room = {{240, 0}, {112, 0}}});

    auto* value = create<NumericDigitalLabel>("zd_f_digital100.fnt", 9, labelFormatterWithSeparator,
                                              [this, level] { return levelValues[level]; });
    // Held by its upper right corner, so a longer number grows to the left and stays within the
    // panel's right edge.
    value->setPosition({x + small(252.2f), pick(751.5f, 312.0f) - glow->getContentSize().height},
                       topRight, 0.47f);
    value->setColor(Color::red);
    addChild(value);
    levelLabels[level] = value;
}

void ZDJackpotWheelScene::mkRim(TextureManager* sheet)
{
    addQuarters(this, sheet, "zd_s_jwheelr.png", Quarter::UpperLeft, hub());
    // 41 lamps have 40 gaps, so they run from -87.5 - 15.42 = -102.92 to -102.92 + 205.6 = 102.68
    // degrees, nearly even on both sides of 0.
    constexpr float between = 5.14f;
    lamps.addRing(this, sheet, "zd_s_jwheellamp.png",
                  {.count = 41,
                   .radius = small(445),
                   .firstAngle = -87.5f - 3 * between,
                   .angleBetween = between,
                   .centre = hub()});
}

void ZDJackpotWheelScene::mkWheel(TextureManager* sheet)
{
    // The half puts the angle at the middle of a slice, so that a slice's picture and its text
    // share one direction.
    const auto angleOf = [](int slice) { return (static_cast<float>(slice) + 0.5f) * sliceAngle; };
    wheel = addGroup(this, "Wheel", hub());
    // Four pictures take turns: slices 0 to 3 get the numbers 1 to 4, and slice 4 starts again
    // with 1. Each is held by its bottom at the hub and turned about it.
    for (int slice = 0; slice < JackpotSlices::count; ++slice)
        addPicture(wheel, sheet, "zd_s_jslice" + std::to_string(slice % 4 + 1) + ".png", {}, bottom)
            ->setRotation(angleOf(slice));
    // A second loop, so that all texts lie above all pictures and no neighbouring slice covers
    // one.
    for (int slice = 0; slice < JackpotSlices::count; ++slice) {
        const int level = slices.levels[slice];
        // Named levels show their name; the others show the coins they are worth.
        const bool named = level < JackpotSlices::namedLevels;
        addSpokeLabel(wheel,
                      named ? levelNames[level].onSlice : std::to_string(slices.values[slice]),
                      named ? "zd_f_jwheelnumbersb.fnt" : "zd_f_jwheelnumbersa.fnt", 0.47f,
                      angleOf(slice), small(300));
    }
    wheel->setRotation(startRotation);
    currentSlice = startSlice;

    needle = addGroup(this, "Needle");
    winGlow = addPicture(this, sheet, "zd_s_jglow.png", fromFoot(2, 580), top);
    stopGlowing(winGlow);
    addPicture(this, sheet, "zd_s_jprize.png", fromFoot(2, 0), bottom);
}

void ZDJackpotWheelScene::mkSpinButton(TextureManager* sheet)
{
    spinBtn = Builder(this, sheet, {fromFoot(0, 0), {}}, clickSnd)
                  .add(Button{.pattern = "zd_b_jspin_%s.png",
                              .key = "WHEEL_SPIN",
                              .anchor = bottom,
                              .size = small(200),
                              .clicked = [this] { spinClicked(); }});
    spinGlow = addBacklight(spinBtn, sheet, "zd_b_jspin_o.png");
    enableGlowingButton(spinBtn, spinGlow);
}

void ZDJackpotWheelScene::onEnter()
{
    CommonScene::onEnter();
    playSound(bellsSnd);
    // As an action, so that it waits for the end of the transition.
    runAction(call([] {
        SoundManager& sounds = SoundManager::getInstance();
        sounds.setBackgroundMusic(music);
        sounds.playBackgroundMusic(1);
        // The music is started in either case; with sfx() off it plays at volume 0.
        sounds.setBackgroundMusicVolume(Config::getInstance().sfx() ? 1 : 0);
    }));
}

// Fades out whichever of the two tracks is on, the wheel's or the final one.
void ZDJackpotWheelScene::onLeft()
{
    CommonScene::onLeft();
    SoundManager::getInstance().fadeOutBackgroundMusic();
}

int ZDJackpotWheelScene::drawWonLevel() const
{
    return drawnJackpotLevel(ZumoraDovelGame::getInstance().levelsWinOddsWithTotalBet(totalBet),
                             randf(0, 1));
}

void ZDJackpotWheelScene::spinClicked()
{
    // Disabling the button below makes this the guard against a second spin, also for callers
    // other than the button.
    if (!spinBtn->isEnabled())
        return;
    disableGlowingButton(spinBtn, spinGlow);
    lamps.blink(spinning);

    const int level = drawWonLevel();
    // Without a level there is nothing to spin for: the debt is dropped, the record is written
    // without it, and the scene leaves before the wheel turns.
    if (level < 0) {
        owed.forget();
        State::getInstance().writeState();
        scenes().pop();
        return;
    }
    // Kept because currentSlice is overwritten next, while the turn is counted from the old slice
    // to the new one.
    const int from = currentSlice;
    currentSlice = slices.find(level, std::rand() % JackpotSlices::count);
    // The debt takes on the value of the drawn slice and is written down before the wheel moves,
    // so the amount no longer depends on the animation.
    owed.set(slices.values[currentSlice]);
    State::getInstance().writeState();
    spinWheelBy(wheel, needle, slicesToTurn(from, currentSlice, JackpotSlices::count, 3),
                JackpotSlices::count, [this] { wheelDidStop(); });
}

void ZDJackpotWheelScene::wheelDidStop()
{
    const int level = slices.levels[currentSlice];
    // Paid before the celebration starts, so the blinking and the dialog only report it.
    ZumoraDovelGame::getInstance().payJackpotLevel(level, owed, true);
    // levelLabels has entries for the named levels alone, so a higher level must not be used as an
    // index here.
    if (level < JackpotSlices::namedLevels) {
        auto* blinking = create<ZDBlinkDigitalLabelAction>(celebrationSeconds, 9);
        blinking->addTarget(levelLabels[level]);
        runAction(blinking);
    }
    playSound(wonSnd);
    startGlowing(winGlow, 0.5f);
    lamps.blink(atRest);
    // The same time as the blinking above, so the dialog opens when that ends.
    runAction(sequence({wait(celebrationSeconds), call([this] { showJackpotDialog(); })}));
}

void ZDJackpotWheelScene::showJackpotDialog()
{
    // currentSlice still holds the slice that was paid, as the spin button has been disabled since
    // the press.
    create<ZDJackpotDialog>(slices.values[currentSlice],
                            levelNames[slices.levels[currentSlice]].key, [] { scenes().pop(); })
        ->open(contentNode());
    SoundManager::getInstance().setBackgroundMusic(finalMusic);
    SoundManager::getInstance().playBackgroundMusic(1);
}
