/*
 * Builds the whole celebration hidden in init, then lets one sequence on the dialog bring it in:
 * title, counter and rain first, the share row half a second later, the end of the rain when the
 * counter is done. OK leads to close, which shares if the option is ticked and starts the way out
 * only if that succeeds. The way out ends in finish, which tells the opener and really closes.
 * wonCoins feeds both the counter and the shared text, and ending keeps the way out from starting
 * twice.
 */
#include "slot/dialogs/celebrations/ZDBigWinDialog.h"

#include "game/ZumoraDovelGame.h"
#include "shell/RatingPrompt.h"
#include "shell/SoundManager.h"
#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "slot/dialogs/celebrations/TitleStars.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Particles.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"
#include "ui/Sounds.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/pictures/Images.h"

#include <algorithm>

using namespace stage;
using design::middle;

namespace {

const int bigWinSnd = SoundManager::newSoundId("Menu", "zd_big_win.caf");

// The timer is started and stopped by this name, so both places must use the same one.
constexpr const char* rainTimer = "ZDBigWinDialog::dropCoin";
constexpr float counterLevel = 0.48f; // of the layout's height
constexpr Length titleRise{.tablet = 90, .phone = 45};
// The first number with ten digits; from here on the plate is stretched and the label made for
// more.
constexpr std::int64_t widerCounterFrom = 1'000'000'000;

// From where the two words meet, in widths of the word that they lie on.
constexpr Vec2 sparklesOnBig[] = {{-0.9f, 0.8f}, {-0.3f, 0.5f}};
constexpr Vec2 sparklesOnWin[] = {{0.15f, 0.4f}, {0.6f, 0.5f}, {0.9f, 0.6f}};

Sprite* addPicture(TextureManager* art, const char* frame, Vec2 place, Vec2 anchor)
{
    Sprite* picture = ImageAt(art, place, frame);
    picture->setAnchorPoint(anchor);
    return picture;
}

// To its full size, with a small rebound.
FiniteTimeAction* growth(FiniteTimeAction* (*ease)(FiniteTimeAction*, float))
{
    // Takes 0.7 s in all. The caller chooses the easing, which then shapes all three steps.
    return sequence(
        {ease(scaleTo(0.5f, 1), 2), ease(scaleTo(0.1f, 0.9f), 2), ease(scaleTo(0.1f, 1), 2)});
}

// One word's way up; raiseWord adds two short steps of 0.1 s after the first leap.
struct Rise {
    float delay;
    float seconds; // of the first leap
    float share; // of the whole way, in the first leap
};

void raiseWord(Node* word, const Rise& rise)
{
    // The three shares add up to 1, so the word ends exactly titleRise higher. A first share above
    // 0.8 makes the middle step negative: with 0.85 of 90 points the word rises 76.5, sinks 4.5
    // and rises 18.
    constexpr float lastShare = 0.2f;
    const auto up = [](float seconds, float share) {
        return easeIn(moveBy(seconds, {0, share * titleRise}), 2);
    };
    // At scale 0 the word can be visible already and still not be seen until its delay is over.
    word->setScale(0);
    word->setVisible(true);
    word->runAction(actionWithDelay(growth(easeOut), rise.delay));
    word->runAction(sequence({wait(rise.delay), up(rise.seconds, rise.share),
                              up(0.1f, 1 - rise.share - lastShare), up(0.1f, lastShare)}));
}

}

bool ZDBigWinDialog::init(std::int64_t won, float startDelay, float countUpDuration)
{
    if (!ZDDialogWithFBShare::init())
        return false;
    // No box is drawn here. With a height of 0, mkCheckBox puts the row exactly at this centre,
    // near the bottom of the screen.
    boxCenterY = pick(88.0f, 39.0f);
    boxHeight = 0;
    backdropLayer->setOpacity(0);

    coins = create<SpinningCoins>();
    // The coins fail to be created when their sheet or animation can't be loaded; the dialog then
    // fails as well.
    if (!coins)
        return false;
    addChild(coins);
    TextureManager* art = TextureManager::textureManagerWithAsset("zd_t_jackpottransition");
    createParticles(art);
    addChild(art->getBatchNode());
    createTitle(art);
    // Has to come before mkShareButton, which hangs the OK button below the counter.
    createCounter(art, won, countUpDuration);
    mkShareButton(art);

    // With a delay of 1 and a count of 5 seconds, the show starts at 1, the share row comes at 1.5
    // and the rain ends at 5. If the count is too short for that, the last wait would be negative,
    // so it is raised to the next frame.
    runAction(sequence({wait(startDelay), call([this] { runStartActions(); }), wait(0.5f),
                        call([this] { showShareRow(); }),
                        wait(std::max(countUpDuration - startDelay - 0.5f, Timers::nextFrame)),
                        call([this] { stopGeneratingCoins(); })}));
    return true;
}

void ZDBigWinDialog::createParticles(TextureManager* art)
{
    const Size area = layoutSize();
    // Particles on a phone have half the size: a glow grows from 14 to 40 there, from 28 to 80 on
    // a tablet.
    const float size = pick(1.0f, 0.5f);
    const auto addField = [&](int total, Vec2 place, Blend blend) {
        auto* field = create<Particles>(total);
        field->setSpriteFrame(bindFrame(art->getBatchNode(), art->getReader(), "et_s_flash1.png"));
        field->setPosition(place);
        field->setBlend(blend);
        addChild(field);
        return field;
    };

    // Spreads over two fifths of the width and height, around a point above the middle, and fades
    // to nothing as it ages.
    flashParticles = addField(400, {area.width / 2, 0.6f * area.height}, Blend::Additive);
    flashParticles->positions = Particles::Positions::Relative;
    ParticleSettings& flash = flashParticles->settings;
    flash.radialAcceleration = {200, 0};
    flash.positionVariance = {0.2f * area.width, 0.2f * area.height};
    flash.life = {1, 0.5f};
    flash.startColor = {1, 0.9f, 0.9f, 1};
    flash.endColor = {1, 1, 1, 0};
    flash.startSize = {16 * size, 4 * size};
    flash.endSize = {8 * size, 4 * size};

    // Half the layout to each side of its middle covers the whole screen. These grow and keep
    // their opacity.
    glowParticles = addField(100, {area.width / 2, area.height / 2}, Blend::Normal);
    ParticleSettings& glow = glowParticles->settings;
    glow.positionVariance = {area.width / 2, area.height / 2};
    glow.life = {0.25f, 0.1f};
    glow.startColor = {0.97f, 0.6f, 0.91f, 0.9f};
    glow.endColor = {0.97f, 0.66f, 0.97f, 0.9f};
    glow.startSize = {28 * size, 8 * size};
    glow.endSize = {80 * size, 20 * size};
}

void ZDBigWinDialog::createTitle(TextureManager* art)
{
    const Size area = layoutSize();
    const Vec2 column{pick(0.325f, 0.35f) * area.width, pick(0.535f, 0.542f) * area.height};
    titleStars = addTitleStars(art->getBatchNode(), art, column);
    for (Node* star : titleStars)
        star->setVisible(false);

    // BIG has its lower right corner here and WIN its lower left one. On a tablet this is 24
    // points below the counter's middle, and the rise of 90 brings the words to 66 above it.
    const Vec2 joint{0.465f * area.width, counterLevel * area.height - pick(24.0f, 15.0f)};
    bigImage = addPicture(art, "zd_s_ibwbig.png", joint, {1, 0});
    winImage = addPicture(art, "zd_s_ibwwin.png", joint, {0, 0});
    bigImage->setVisible(false);
    winImage->setVisible(false);

    const auto addSparkle = [&](const Node* word, Vec2 offset) {
        // Both parts of the offset count in widths: for a word 300 wide, {-0.9, 0.8} is 270 to the
        // left and 240 up. The sparkles don't rise with the words, so this is measured from the
        // joint before the rise.
        const Vec2 place = joint + offset * word->getBoundingBox().size.width;
        sparkleImages.push_back(addPicture(art, "zd_s_jspark.png", place, middle));
        sparkleImages.back()->setScale(0);
    };
    for (const Vec2 offset : sparklesOnBig)
        addSparkle(bigImage, offset);
    for (const Vec2 offset : sparklesOnWin)
        addSparkle(winImage, offset);
}

void ZDBigWinDialog::createCounter(TextureManager* art, std::int64_t won, float countUpDuration)
{
    // Plate and number share this node, so they grow and vanish as one.
    counterNode = create<Node>();
    counterNode->setPosition(boxCenterX, counterLevel * layoutSize().height);
    counterNode->setVisible(false);
    addChild(counterNode);

    Sprite* plate = GetImage(art, {}, "zd_s_ibwcounter.png");
    plate->setAnchorPoint(middle);
    counterNode->addChild(plate);
    const bool wide = won >= widerCounterFrom;
    if (wide) {
        const Size size = plate->getContentSize();
        // Only the middle part of the plate stretches, which keeps its ends in shape.
        plate->setCenterRect({0.33f, 0.33f, 0.33f, 0.33f});
        plate->setContentSize({size.width * pick(1.2f, 1.3f), size.height});
    }

    auto* number
        = create<NumericDigitalLabel>("zd_f_digital100.fnt", wide ? 12 : 9,
                                      labelFormatterWithSeparator, [this] { return wonCoins; });
    // Taken after the stretching, so it fits either plate: one of 500 becomes 600 on a tablet, and
    // the number ends 270 right of the middle. It is anchored on its right and grows to the left.
    const float right = (wide ? 0.45f : pick(0.4f, 0.425f)) * plate->getBoundingBox().size.width;
    number->setPosition({right, pick(-6.0f, -3.0f)}, {1, 0.5f}, 1);
    number->setColor(Color::red);
    counterNode->addChild(number);
    // Only now, so that the number starts at 0.
    wonCoins = won;
    number->updateWithDuration(countUpDuration);
}

void ZDBigWinDialog::mkShareButton(TextureManager* art)
{
    // Holds all that fades in and out with the OK button; canClose and close look at this node's
    // actions.
    shareNode = create<Node>();
    addChild(shareNode);
    ok = mkTextButton(
        art, counterNode->getPosition() - Vec2(0, pick(85.0f, 38.25f)), "zd_b_dok_%s.png",
        [this](ButtonSprite*) { close(); }, clickSound(),
        TextLine("DIALOG_NEWSTATUS_OK", design::condensedFont, pick(60.0f, 27.0f), {}),
        Color::white);
    ok->setAnchorPoint({0.5f, 1});
    shareNode->addChild(ok);
    // The bounds of the box and caption together, which the plate is then sized by and centred on.
    const Rect row
        = mkCheckBox(art, "DIALOG_TOURNAMENT_OVER_SHARE", shareNode)->getBoundingBoxOfAll();
    // The machine's bottom bar shows through the dimmed screen.
    Node* plate = design::Builder(shareNode, art)
                      .add(design::Bar{.frames = "zd_s_ilabelb",
                                       .width = {row.size.width + 50, row.size.width + 25}});
    plate->setPosition(row.center());
    plate->setLocalZ(-1);
    // Fading shareNode reaches its parts only with this, and only the nodes added so far get it,
    // so it stays after the last of them.
    applyToHierarchy(shareNode, [](Node* node) { node->setCascadeOpacity(true); });
    shareNode->setVisible(false);
}

void ZDBigWinDialog::runStartActions()
{
    // The particles wait until the screen is dark.
    backdropLayer->runAction(
        sequence({fadeTo(0.5f, 196), call([this] { startParticlesAnimation(); })}));
    counterNode->setVisible(true);
    counterNode->setScale(0.25f);
    counterNode->runAction(growth(easeIn));
    // The words arrive one after the other, after 0.65 and 0.8 s; the first sparkle starts just as
    // the second word has come to rest.
    raiseWord(bigImage, {.delay = 0.05f, .seconds = 0.4f, .share = 0.85f});
    raiseWord(winImage, {.delay = 0.1f, .seconds = 0.5f, .share = 0.9f});
    twinkleInTurn(sparkleImages, 0.8f);
    for (Node* star : titleStars) {
        star->setScale(0);
        star->runAction(sequence(
            {wait(0.4f), show(), scaleTo(0.3f, 1.1f), scaleTo(0.1f, 0.9f), scaleTo(0.1f, 1)}));
    }
    // Two coins every 0.02 s make up to 100 a second, each on the screen for 0.4 s.
    schedule(
        rainTimer, [this](float) { dropCoin(); }, 0.02f);
    SoundManager::getInstance().vibrate(0.4f);
    playSound(bigWinSnd);
}

void ZDBigWinDialog::showShareRow()
{
    shareNode->setVisible(true);
    // Starts clear, as the fade goes up from the present opacity. While it runs, close does
    // nothing.
    shareNode->setOpacity(0);
    shareNode->runAction(fadeIn(0.5f));
}

bool ZDBigWinDialog::canClose()
{
    // The share row must have come and finished fading in, and the way out must not have begun.
    return !ending && shareNode->isVisible() && shareNode->getRunningActionCount() == 0;
}

void ZDBigWinDialog::close()
{
    if (ending || shareNode->getRunningActionCount() > 0)
        return;
    const auto share = [this] {
        ZumoraDovelGame& game = ZumoraDovelGame::getInstance();
        return game.fbBigWinShare(ZumoraGame::fmt_money(wonCoins), game.currentGame);
    };
    // When false, ending stays unset and the dialog stays as it is, so OK can be pressed again.
    if (shareIfTicked(share))
        runEndActions();
}

void ZDBigWinDialog::runEndActions()
{
    ending = true;
    stopAllActions(); // what hasn't appeared yet never will
    // The last to end: 0.3 s of waiting and 0.5 s of fading put finish at 0.8 s, after the words
    // at 0.6 and the stars at 0.4.
    backdropLayer->runAction(sequence({wait(0.3f), call([this] { stopParticlesAnimation(); }),
                                       fadeOut(0.5f), call([this] { finish(); })}));
    for (Node* part : {bigImage, winImage, shareNode})
        part->runAction(actionWithDelay(fadeOut(0.3f), 0.3f));
    counterNode->runAction(actionWithDelay(hide(), 0.3f));
    // Their rounds repeat for ever and run on the sparkles themselves, so each is stopped on its
    // own.
    for (Node* sparkle : sparkleImages)
        sparkle->stopAllActions();
    for (Node* star : titleStars)
        star->runAction(sequence({scaleTo(0.1f, 1.1f), scaleTo(0.3f, 0)}));
}

void ZDBigWinDialog::finish()
{
    // The opener may drop the dialog in its callback, and members are still read after it. The
    // callback is copied for the same reason: it may be replaced while it runs.
    const Ref<Node> held(this);
    if (const auto finished = finishedAction)
        finished();
    // The base's close, because this class's own returns at once when ending is set.
    Dialog::close();
    if (countsAsSignificantEvent)
        RatingPrompt_UserDidSignificantEvent();
}

void ZDBigWinDialog::dropCoin() { coins->dropTwo(); }
void ZDBigWinDialog::stopGeneratingCoins() { unschedule(rainTimer); }

void ZDBigWinDialog::startParticlesAnimation()
{
    flashParticles->settings.emissionRate = 150;
    glowParticles->settings.emissionRate = 50;
}

void ZDBigWinDialog::stopParticlesAnimation()
{
    // No new ones appear; those already out live to their end while the backdrop fades.
    flashParticles->settings.emissionRate = 0;
    glowParticles->settings.emissionRate = 0;
}
