/*
 * Deals the prizes of the daily spin from tuning values and the player's record, lays the screen
 * out around them and pays what the wheel lands on. init() has to deal first, since the day boxes,
 * the summary and the wheel are all made from the prizes. spinClicked() picks the slice and
 * records the debt before the wheel turns, wheelDidStop() pays it, and animateLabels() then adds
 * up the parts on screen. The end of the total's count enables the collect button, whose press
 * closes the scene a second later. phase lets a single spin through and keeps a collected prize
 * from being collected again.
 */
#include "slot/scenes/wheels/ZDDailySpinScene.h"

#include "base/Log.h"
#include "game/ZumoraDovelGame.h"
#include "game/coins/Claims.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "shell/Config.h"
#include "shell/SoundManager.h"
#include "slot/dialogs/ShareCheckBox.h"
#include "slot/machine/wheel/WheelParts.h"
#include "slot/scenes/Searchlights.h"
#include "slot/scenes/labels/CoinTick.h"
#include "slot/scenes/wheels/DailyWheel.h"
#include "slot/scenes/wheels/WheelScenery.h"
#include "stage/nodes/Particles.h"
#include "ui/Design.h"
#include "ui/actions/EffectActions.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/sheets/AssetNames.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>
#include <cstdlib>

using namespace stage;
using namespace design;

namespace {

const int music = SoundManager::newSoundId("Menu", "zd_dailyspin_musicloop.m4a");
const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");
const int todaySnd = SoundManager::newSoundId("Menu", "zd_ds_return_multiplier.caf");
const int zoomSnd = SoundManager::newSoundId("Menu", "zd_ds_numberzoom.caf");
const int totalSnd = SoundManager::newSoundId("Menu", "zd_ds_totalzoomout.caf");

constexpr const char* titleFont = "dstitles.fnt";
constexpr const char* numberFont = "dsnumbers.fnt";
constexpr int sliceCount = DailySpinPrizes::sliceCount;

// The three parts of the prize, side by side.
struct Share {
    const char* icon;
    const char* title;
    // Each pair holds the tablet's value, then the phone's, and shift() is added when the row is
    // built: the first icon stands at 162 or 76 plus the shift.
    Length iconX, titleX, numberX;
};
constexpr Share baseShare{
    "zd_s_dscoinicon.png", "DAILYSPIN_BASE", {162, 76}, {202, 95}, {238, 112}};
constexpr Share returnShare{
    "zd_s_dscalendaricon.png", "DAILYSPIN_RETURN", {460, 216}, {500, 235}, {540, 254}};
constexpr Share wheelShare{
    "zd_s_dswheelicon.png", "DAILYSPIN_DAILY", {752, 353}, {792, 372}, {812, 382}};
constexpr Length plusX[] = {{392, 184}, {662, 311}};
constexpr Length shareTitleY{354.5f, 151};
constexpr Length shareNumberY{299, 128};
constexpr Extent shareTitleRoom{{200, 0}, {94, 0}};

// Days and summary are laid out for the narrowest screen of their kind.
float shift() { return (layoutSize().width - pick(1024.0f, 480.0f)) / 2; }

// For rows that are as far from the middle of the bottom edge on every screen.
Rect bottomEdge() { return {0, 0, layoutSize().width, 0}; }

FiniteTimeAction* sound(int id) { return create<PlaySoundAction>(id, false); }

// Takes 0.4 seconds. Both steps multiply the scale, by 1.3 and by 1 / 1.3, so the label ends at
// whatever scale it had before.
FiniteTimeAction* pulse(Node* label)
{
    return on(label,
              sequence({scaleBy(0.2f, 1.3f), sound(zoomSnd), wait(0.1f), scaleBy(0.1f, 1 / 1.3f)}));
}

}

// One of the days in a row, with what it multiplies the top prize by.
class ZDDailySpinScene::DayBox: public Node {
public:
    using Node::init;
    bool init(TextureManager* sheet, int day, bool comeBack);
    // It lights up as today's.
    FiniteTimeAction* animateAction();

private:
    void createParticles(TextureManager* sheet);

    Node* base = nullptr;
    Node* highlight = nullptr;
    Label* dayLabel = nullptr;
    Particles* particles = nullptr;
};

bool ZDDailySpinScene::DayBox::init(TextureManager* sheet, int day, bool comeBack)
{
    if (!Node::init())
        return false;
    // The sign goes in before the base, so the box is drawn over it where they overlap.
    if (comeBack) {
        const Rect sign = addPicture(this, sheet, "zd_s_dscomebackbase.png", {0, pick(75.f, 35.f)})
                              ->getBoundingBox();
        Builder(this, sheet, sign)
            .add(Text{.key = "DAILYSPIN_COMEBACKTOMORROW",
                      .share = {0, 0.25f},
                      .size = {30, 14.1f},
                      .room = {sign.size * 0.9f, sign.size * 0.9f}});
    }
    base = addPicture(this, sheet, "zd_b_dsdaybase_u.png");
    // Both faces lie on top of each other from the start; this one is transparent until
    // animateAction() fades it in and hides the other.
    highlight = addPicture(this, sheet, "zd_b_dsdaybase_o.png");
    highlight->setOpacity(0);

    const Rect box = base->getBoundingBox();
    const Extent room{box.size * 0.86f, box.size * 0.86f};
    const auto filled = [day](const char* key) { return fillText(LocalizedString(key), {day}); };
    Builder texts(this, sheet, box);
    dayLabel = texts.add(Text{
        .key = filled("DAILYSPIN_DAY"), .share = {0, 0.27f}, .size = {70, 32.9f}, .room = room});
    texts.add(Text{.key = filled("DAILYSPIN_DAYMULT"),
                   .share = {0, -0.12f},
                   .size = {140, 65.8f},
                   .room = room});
    createParticles(sheet);
    return true;
}

void ZDDailySpinScene::DayBox::createParticles(TextureManager* sheet)
{
    // At 400 sparks a second that live 0.5 to 1.5 seconds, at most about 400 * 1.5 = 600 are alive
    // at once.
    particles = create<Particles>(600);
    particles->setSpriteFrame(
        bindFrame(sheet->getBatchNode(), sheet->getReader(), "et_s_flash1.png"));
    particles->setBlend(Blend::Additive);
    ParticleSettings& sparks = particles->settings;
    sparks.emissionRate = 400;
    sparks.life = {1, 0.5f};
    sparks.positionVariance = halved(60, 60);
    sparks.angle = {0, 360};
    sparks.speed = {halved(100), halved(30)};
    sparks.radialAcceleration = {-45};
    sparks.tangentialAcceleration = {15};
    sparks.startColor = {0.8f, 0.8f, 1, 1};
    sparks.startColorVariance = {0.05f, 0.05f, 0, 0};
    sparks.endColor = {0.9f, 0.9f, 1, 0.4f};
    sparks.startSize = {halved(28), halved(12)};
    sparks.endSize = {halved(6), halved(4)};
    // No sparks appear until animateAction() restarts the system.
    particles->stop();
    addChild(particles);
}

FiniteTimeAction* ZDDailySpinScene::DayBox::animateAction()
{
    const auto lightUp = [this] {
        particles->restart();
        dayLabel->setColor({132, 0, 255});
    };
    return on(
        this,
        sequence({on(highlight, fadeIn(0.1f)), on(base, hide()), call(lightUp), sound(todaySnd),
                  scaleBy(0.1f, 1.33f), wait(0.2f), call([this] { particles->stop(); }),
                  scaleBy(0.1f, 1 / 1.33f), scaleBy(0.1f, 0.9f), scaleBy(0.1f, 1 / 0.9f)}));
}

bool ZDDailySpinScene::init()
{
    if (!CommonScene::init())
        return false;
    setSceneName("ZDDailySpinScene");
    Defaults& tuning = Defaults::getInstance();
    const auto dealt = DailySpinPrizes::deal({
        .prizes = tuning.dailySpinPrizes(),
        .credits = tuning.dailySpinCredits(),
        .extraPerDay = tuning.dailySpinExtraPerDay(),
        .maxDays = tuning.dailySpinMaxDays(),
        .loyaltyMultiplier = ZumoraGame::getInstance().zrMultiplier(),
        .dayCount = State::getInstance().getDsReturnDayCount(),
    });
    if (!dealt) {
        logLine("No daily spin: it needs twelve DailySpinPrizes and DailySpinMaxDays of 1 or more");
        return false;
    }
    prizes = *dealt;
    // An index into prizes.slices, so the remainder keeps it below sliceCount. It has to be the
    // slice under the pointer at the start, as spinClicked() counts from it.
    currentSlice = prizes.topSlice % sliceCount;

    TextureManager* sheet = TextureManager::textureManagerWithAsset("zd_t_dailyspin");
    mkScenery(sheet);
    mkDayBoxes(sheet);
    mkSummary(sheet);
    mkTotal(sheet);
    mkCheckBox();
    wheel = create<DailyWheel>(sheet, prizes, [this] { spinClicked(); });
    addChild(wheel, 1);
    return true;
}

void ZDDailySpinScene::mkScenery(TextureManager* sheet)
{
    addWheelBackground(this, HDname("zd_s_dsback.jpg"));
    addLightBeams(this, sheet, Color::white);

    const float width = layoutSize().width;
    const Node* title = addPicture(this, sheet, "zd_s_dsdailyspintitle.png",
                                   {width / 2, pick(750.0f, 318.0f)}, top);
    addChild(GetLabel("DAILYSPIN_SUBTITLE", condensedFont, pick(50.0f, 23.5f),
                      {width / 2, title->getBoundingBox().minY()}, top, Color::white));
}

void ZDDailySpinScene::mkDayBoxes(TextureManager* sheet)
{
    constexpr int mostThatFit = 7; // a longer row is seen up to tomorrow
    const int shown = std::min(prizes.maxDays, mostThatFit);
    // The row starts at day 1 until tomorrow no longer fits, then it moves along with tomorrow at
    // its end. With 7 boxes, tomorrow = 3 gives the days 1 to 7, and tomorrow = 9 gives max(9 - 7,
    // 0) + 1 = 3, so the days 3 to 9.
    const int first = std::max(prizes.tomorrow() - shown, 0) + 1;
    // A division of whole numbers: seven boxes on a tablet stand 820 / 7 = 117 apart. It relies on
    // maxDays being 1 or more.
    const int step = pick(820, 410) / shown;
    for (int day = first; day < first + shown; ++day) {
        auto* box = create<DayBox>(sheet, day, day == prizes.tomorrow());
        box->setPosition(shift() + static_cast<float>(pick(185, 77) + (day - first) * step),
                         pick(470.0f, 198.0f));
        addChild(box);
        // Kept for animateLabels(), which lights it up, so today has to be among the days shown.
        if (day == prizes.today())
            todayBox = box;
    }
}

void ZDDailySpinScene::mkSummary(TextureManager* sheet)
{
    // Returns the label of the number, which animateLabels() pulses later.
    const auto addShare = [&](const Share& share, const std::string& number) {
        addPicture(this, sheet, share.icon, {shift() + share.iconX, shareTitleY});
        shrinkToFit(addFontLabel(this, LocalizedString(share.title), titleFont, 0.47f,
                                 {shift() + share.titleX, shareTitleY}, design::left),
                    shareTitleRoom);
        return addFontLabel(this, number, numberFont, 0.658f,
                            {shift() + share.numberX, shareNumberY});
    };
    baseLabel = addShare(baseShare, labelFormatterWithSeparator(prizes.baseCredits));
    returnLabel = addShare(returnShare, labelFormatterWithSeparator(prizes.returnBonus));
    // wheelDidStop() sets this number, once the slice has flashed.
    prizeLabel = addShare(wheelShare, "");
    for (const Length& x : plusX)
        addFontLabel(this, "+", titleFont, 0.658f, {shift() + x, shareTitleY - halved(36)},
                     design::left);
}

void ZDDailySpinScene::mkTotal(TextureManager* sheet)
{
    const float x = layoutSize().width / 2;
    addFontLabel(this, LocalizedString("DAILYSPIN_TOTAL"), titleFont, 0.705f,
                 {x, pick(220.0f, 94.0f)});

    collectBtn = Builder(this, sheet, bottomEdge(), clickSnd)
                     .add(Button{.pattern = "zd_b_dscollect_%s.png",
                                 .key = "DAILYSPIN_COLLECT",
                                 .at = {{0, 80}, {0, 32}},
                                 .size = {100, 47},
                                 .clicked = [this] { collectClicked(); }});
    collectBtn->setLocalZ(1);
    // rampEnded() enables it, so the prize can't be collected before the total has been counted
    // up.
    collectBtn->setEnable(false);
    collectGlow = addBacklight(collectBtn, sheet, "zd_b_dscollect_o.png");

    // The label asks totalCredits() for its number, which is 0 until the wheel has stopped;
    // hideZero keeps that 0 off the screen.
    totalLabel
        = AddLabel(this, [this] { return totalCredits(); }, numberFont, {x, pick(154.0f, 65.0f)});
    // Lifted for the zoom in animateLabels(); rampEnded() puts it back to 0.
    totalLabel->setLocalZ(1);
    totalLabel->setAnchorPoint(middle);
    totalLabel->setScale(displayScale(0.799f));
    totalLabel->hideZero = true;
    totalLabel->setFormatter(labelFormatterWithSeparator);
    auto ramp = std::make_unique<RampUpdateStrategy>();
    // animateLabels() keeps the label enlarged for 0.2 + 1.8 = 2 seconds, so the two times belong
    // together.
    ramp->maxDuration = 2;
    ramp->delegate = this;
    totalLabel->strategy = std::move(ramp);
}

void ZDDailySpinScene::mkCheckBox()
{
    // Static, so it outlives the scene: it starts as false once per run of the program, and a
    // later scene finds it as the last one left it.
    static bool firstSpinIsPast = false;
    ShareCheckBox::tickAsTheTuningSays(firstSpinIsPast);
    auto* box = create<ShareCheckBox>(TextureManager::textureManagerWithAsset("zd_t_general"),
                                      "DIALOG_LEVELUP_SHARE", pick(40.0f, 18.8f));
    box->setPosition(layoutSize().width / 2, pick(15.0f, 2.0f));
    addChild(box);
    box->addTouchButton(this);
}

ButtonSprite* ZDDailySpinScene::spinButton() const { return wheel->spinButton(); }

void ZDDailySpinScene::onEnter()
{
    SoundManager::getInstance().setBackgroundMusic(music);
    SoundManager::getInstance().fadeInBackgroundMusic();
    CommonScene::onEnter();
}

void ZDDailySpinScene::onLeft()
{
    SoundManager::getInstance().fadeOutBackgroundMusic();
    CommonScene::onLeft();
}

void ZDDailySpinScene::spinClicked()
{
    // phase never returns to Waiting, so a second press does nothing.
    if (phase != Phase::Waiting)
        return;
    // The record of another device may have come meanwhile, with today's spin in it.
    if (ZumoraDovelGame::getInstance().dailySpinRemainingSeconds() > 0)
        return leave();
    phase = Phase::Spun;
    // The wheel brings lower numbers under the pointer as it turns, hence the minus. Adding
    // sliceCount keeps the left side of % from going negative. With twelve slices, 5 further from
    // slice 2 is (2 + 12 - 5) % 12 = 9.
    const int further = std::rand() % sliceCount;
    currentSlice = (currentSlice + sliceCount - further) % sliceCount;

    // The debt is set and the record written before the wheel moves, so the spin only shows a
    // result that is already fixed.
    owed = OwedCoins(prizes.totalAt(currentSlice), "DailySpin",
                     claims::dailySpin(ZumoraGame::currentTime(), prizes.tomorrow()));
    State::getInstance().writeState();

    // Two whole turns come on top and don't change where it ends. With twelve slices it moves by
    // 24 to 35, so even a draw of 0 is seen as a spin.
    wheel->spin(2 * sliceCount + further, [this] { wheelDidStop(); });
}

void ZDDailySpinScene::wheelDidStop()
{
    // The total label and the shared story read this through totalCredits(), so it is set before
    // either is reached. The coins are paid here as well, not on collecting; what follows is
    // display.
    paid = prizes.totalAt(currentSlice);
    owed.pay(false);
    const auto showPrize = [this] {
        prizeLabel->setString(labelFormatterWithSeparator(prizes.slices[currentSlice]));
    };
    runAction(sequence({wait(0.5f), wheel->flashAction(), wait(0.5f), call(showPrize),
                        wheel->fadeAction(0.5f), wait(0.5f), call([this] { animateLabels(); })}));
}

void ZDDailySpinScene::animateLabels()
{
    // rampEnded() may have enabled the button a moment earlier and the player may have pressed it
    // since. Enabling it again would then let a second press queue another close().
    const auto glowCollect = [this] {
        if (phase == Phase::Spun)
            enableGlowingButton(collectBtn, collectGlow);
    };
    runAction(sequence({
        todayBox->animateAction(),
        wait(0.2f),
        pulse(baseLabel),
        wait(0.2f),
        pulse(returnLabel),
        wait(0.2f),
        pulse(prizeLabel),
        wait(0.2f),
        call([this] { totalLabel->update(0, 0); }),
        sound(zoomSnd),
        on(totalLabel, sequence({scaleBy(0.2f, 1.5f), wait(1.8f), scaleBy(0.1f, 1 / 1.5f)})),
        call(glowCollect),
    }));
}

void ZDDailySpinScene::rampTick(NumericLabelSprite*) { playCoinTick(); }

void ZDDailySpinScene::rampEnded(NumericLabelSprite*)
{
    playSound(totalSnd);
    // The button works from here on, even if its glow comes slightly later with glowCollect.
    collectBtn->setEnable(phase == Phase::Spun);
    totalLabel->setLocalZ(0);
}

void ZDDailySpinScene::collectClicked()
{
    // This method is public, so it checks the button itself: it does nothing before the total is
    // counted or after the first press.
    if (!collectBtn->isEnabled())
        return;
    // Set before the second of waiting, in which glowCollect may still run and has to see it.
    phase = Phase::Collected;
    disableGlowingButton(collectBtn, collectGlow);
    runAction(sequence({wait(1), call([this] { close(); })}));
    CurrentDevice::forceDispatchEvent("DAILY_BONUS_COLLECTED");
}

// Runs a second after the press. leave() comes last, as it pops the scene whose total the story
// needs.
void ZDDailySpinScene::close()
{
    CurrentDevice::forceDispatchEvent("ZK_CREDITS_CHANGED");
    if (Config::getInstance().shareStories())
        ZumoraDovelGame::getInstance().fbDailySpinShare(totalCredits());
    leave();
}

// Reached from close() after collecting, and from spinClicked() when today's spin is already used
// up. "DAILY_SPIN_CLOSED" therefore doesn't mean that coins were paid.
void ZDDailySpinScene::leave()
{
    scenes().pop();
    CurrentDevice::forceDispatchEvent("DAILY_SPIN_CLOSED");
}
