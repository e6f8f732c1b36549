// The bar at the foot of a machine: its buttons, what they do, and the displays of bet and win.

#include "shell/SoundManager.h"
#include "shell/dialogs/Dialog.h"
#include "slot/engine/Game.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/machine/WinLabel.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/pictures/Boxes.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"
#include "ui/text/LocalizedString.h"

using design::condensedFont;

namespace {

constexpr int barZ = 2;
constexpr float textPart = 0.82f; // of a button, for its text

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");

// The bar is drawn for tablets: a phone's is less than half as large, and a little wider.
float scaled(float points) { return points * pick(1.0f, 0.45f); }
// Across, a phone keeps more of the tablet's measure than upwards, 0.5625 against 0.45: the place
// 845, 122 becomes about 475.3, 54.9.
stage::Vec2 at(float x, float y) { return {x * pick(1.0f, 0.5625f), scaled(y)}; }

TextLine line(const char* text, float size, float y)
{
    return {text, condensedFont, scaled(size), {0, scaled(y)}};
}

const auto buttonColor = stage::Color::black;

}

// Makes the bar and its sheet first, because the windows and buttons built further down hang on
// the one and take their pictures from the other. Returns the height of the bar's back, or 0 when
// that has no sprite.
float ZDMainScene::mkBottomBar()
{
    const stage::Size layout = layoutSize();
    bar = stage::create<stage::Node>();
    bar->setName("Bottom bar");
    addChild(bar, barZ);
    barSheet = TextureManager::textureManagerWithAsset("zd_t_ibar_and_buttons");
    bar->addChild(barSheet->getBatchNode());

    // The bar reaches past the layout by the margin on both sides: with a margin of 20 and a
    // layout of 1024 it starts at -20 and is 1064 wide.
    const float left = -sideMargin();
    const float wholeWidth = layout.width + 2 * sideMargin();
    const float middle = layout.width / 2;
    const stage::Sprite* const back = mkBoxWithSides(barSheet.get(), {left, scaled(119)},
                                                     wholeWidth, "zd_s_gamebarbottoml.png", "");
    mkBoxWithSides(barSheet.get(), {middle, scaled(125.5f)}, scaled(454), "zd_s_gamebarbottomr.png",
                   "zd_s_gamebarbottomc.png", true);
    mkBoxWithSides(barSheet.get(), {left, scaled(19)}, wholeWidth, "zd_s_winlabell.png", "");

    helpBtn = mkTextButton(
        barSheet.get(), at(19.5f, 113), "zd_b_info_%s.png", [this](auto) { helpClicked(); },
        clickSnd, line("i", 62, 0), buttonColor);
    bar->addChild(helpBtn);
    mkBetWindow();
    mkMessageWindow();
    mkWinWindow();
    mkPlayButtons();
    return back ? back->getContentSize().height : 0;
}

void ZDMainScene::mkBetWindow()
{
    auto* const window = stage::create<stage::Node>();
    window->setName("Total bet window");
    // What is added to this window is placed relative to this point, not to the layout.
    window->setPosition(at(216, 113));
    bar->addChild(window);

    stage::Sprite* const base = GetImage(barSheet.get(), {}, "zd_s_betbase.png");
    base->setAnchorPoint({0.5f, 1});
    window->addChild(base);
    const float height = base->getContentSize().height;
    // Negative, because the base hangs down from the window's origin: at a height of 100 the foot
    // lies at -54. The number stands on this line, and the two step buttons hang from it.
    const stage::Vec2 foot{0, -0.54f * height};

    // The label gets a function instead of a number, so it can ask for the bet whenever it needs
    // it.
    totalBetLabel = stage::create<NumericDigitalLabel>(
        "zd_f_digital80.fnt", 9,
        composeFormatters(alignRightFormatter<11>, labelFormatterWithSeparator),
        [this] { return totalBet(); });
    totalBetLabel->setPosition(foot, {0.5f, 0}, pick(0.405f, 0.3825f));
    totalBetLabel->setColor(stage::Color::red);
    totalBetLabel->setUpdateWithRamp(false);
    window->addChild(totalBetLabel);
    window->addChild(AddShadow(GetLabel("REELS_TOTAL_BET", condensedFont, scaled(34),
                                        {0, -0.2f * height}, {0.5f, 0}, stage::Color::white)));

    // Both buttons share one point and differ in their anchor: with 1 the right edge touches it,
    // with 0 the left one, so they lie side by side. The callback keeps its own copy of what to
    // do, as it is called long after this lambda's arguments are gone.
    const auto addStep = [&](const char* frames, float anchorX, auto clicked) {
        ButtonSprite* const button = GetButton(
            barSheet.get(), foot, frames, [clicked](auto) { clicked(); }, clickSnd);
        button->setAnchorPoint({anchorX, 1});
        window->addChild(button, 4);
        return button;
    };
    betDownBtn = addStep("zd_b_betd_%s.png", 1, [this] { betDown(); });
    betUpBtn = addStep("zd_b_beti_%s.png", 0, [this] { betUp(); });
}

void ZDMainScene::mkMessageWindow()
{
    constexpr int characters = 36;
    const stage::Size layout = layoutSize();
    messages = stage::create<ZDMessageWindow>("zd_f_digital80.fnt", characters, stage::Color::red,
                                              0.45f);
    messages->setPosition(layout.width / 2, 0.21f * layout.height - pick(3.0f, 1.35f));
    // The window gets its idle texts through this call, which picks from campaigns and wishes anew
    // each time.
    messages->messageSource = [this] { return getNextMWMessage(); };
    addChild(messages);
}

void ZDMainScene::mkWinWindow()
{
    const stage::Size layout = layoutSize();
    const float middle = layout.width / 2;
    // This node is given no position, unlike the bet window, so its contents are placed in layout
    // coordinates.
    auto* const window = stage::create<stage::Node>();
    window->setName("Win window");
    bar->addChild(window);
    mkBoxWithSides(window, barSheet.get(), {middle, scaled(132)}, scaled(450), "zd_s_winlabelr.png",
                   "zd_s_winlabelc.png", true);
    winText = AddShadow(GetLabel("REELS_WIN", condensedFont, scaled(60), {middle, scaled(77)},
                                 {0.5f, 0}, stage::Color::white));
    window->addChild(winText);

    winLabel = stage::create<WinLabel>([this] { return wonCredits(); });
    winLabel->setPosition({middle, 0.03f * layout.height}, {0.5f, 0}, pick(0.45f, 0.405f));
    winLabel->setColor(stage::Color::red);
    window->addChild(winLabel);
}

void ZDMainScene::mkPlayButtons()
{
    // Three buttons share this place and the same frames: spin, stop and stop autoplay. They
    // differ in text and action, and only the first is visible to begin with.
    const stage::Vec2 spinPlace = at(845, 122);
    // Takes the action as a pointer to a member function and binds it to this scene, so that a
    // button needs only its place, look, sound and lines.
    const auto addButton
        = [this](stage::Vec2 place, const char* frames, void (ZDMainScene::*clicked)(), int sound,
                 float textHeight, const TTFButtonSprite::Lines& lines) {
              TTFButtonSprite* const button = mkTextButton(
                  barSheet.get(), place, frames, [this, clicked](auto) { (this->*clicked)(); },
                  sound, lines, buttonColor);
              button->shrinkTextToFit(textPart, textHeight);
              bar->addChild(button);
              return button;
          };
    maxBetBtn
        = addButton(at(720, 113), "zd_b_maxbet_%s.png", &ZDMainScene::maxBetClicked, clickSnd, 0,
                    {line("BOTTOM_BAR_MAXBET_L1", 60, 17), line("BOTTOM_BAR_MAXBET_L2", 60, -17)});
    spinBtn = addButton(spinPlace, "zd_b_spin_%s.png", &ZDMainScene::spinClicked, noSound, textPart,
                        {line("BOTTOM_BAR_SPIN", 82, 10),
                         line("BOTTOM_BAR_HOLD_FOR_AUTOPLAY_L1", 30, -15),
                         line("BOTTOM_BAR_HOLD_FOR_AUTOPLAY_L2", 30, -28)});
    spinBtn->setHoldCallback([this](auto) { activateAutoplay(); });
    stopBtn = addButton(spinPlace, "zd_b_spin_%s.png", &ZDMainScene::stopClicked, noSound, textPart,
                        {line("BOTTOM_BAR_STOP_L1", 82, 0)});
    stopAutoplayBtn = addButton(
        spinPlace, "zd_b_spin_%s.png", &ZDMainScene::stopAutoplayClicked, noSound, textPart,
        {line("BOTTOM_BAR_STOP_L1", 82, 10), line("BOTTOM_BAR_STOP_L2", 30, -15),
         line("BOTTOM_BAR_STOP_L3", 30, -28)});
    stopBtn->setVisible(false);
    stopAutoplayBtn->setVisible(false);
}

// --- what the buttons do

void ZDMainScene::spinClicked()
{
    // A tap ends autoplay only when no spin is offered, no free games are available and autoplay
    // is running. In every other case it goes to repeatBet, even during autoplay if free games are
    // available.
    if (!reels->isSpinOffered() && !freeGamesAvailable() && reels->isAutoplayActive())
        endAutoplay();
    else
        reels->repeatBet();
}

void ZDMainScene::activateAutoplay()
{
    if (reels->isSpinOffered()) { // a long press is a press, too
        spinClicked();
    } else if (reels->allowsToChangeBet()) {
        // The finger is still down. Without this its lifting could count as a tap, and spinClicked
        // might end the autoplay that is about to begin.
        spinBtn->cancelTouch();
        reels->beginAutoplay();
        // beginAutoplay may leave autoplay off, so the message waits for the answer.
        if (reels->isAutoplayActive())
            showActiveMessage(LocalizedString("MW_AUTOPLAY_ON"), ZDMessageWindow::Slide, 1);
    }
}

// The callers here ask isAutoplayActive first, so the message does not announce the end of
// something that was not running.
void ZDMainScene::endAutoplay()
{
    reels->endAutoplay();
    showActiveMessage(LocalizedString("MW_AUTOPLAY_OFF"), ZDMessageWindow::Slide, 1);
}

void ZDMainScene::stopClicked()
{
    // During autoplay the first tap only ends it and returns before stopReels; a further tap can
    // then stop the reels. With free games available this step is passed over, and the tap goes
    // straight on to the reels.
    if (!freeGamesAvailable() && reels->isAutoplayActive()) {
        endAutoplay();
        return;
    }
    if (!reels->mayBeStopped())
        return;
    // Locked before the reels are told to stop, so that whatever the stop sets off finds the
    // button locked already. The buttons are brought up to date last, when all of this has taken
    // effect.
    reels->lockStopButton();
    reels->stopReels();
    top->updateXP(true);
    updateButtons();
}

void ZDMainScene::stopAutoplayClicked()
{
    if (!reels->isAutoplayActive())
        return;
    // A second tap on the same place shall not start a new play.
    showsAutoplayStopped = true;
    // The flag is up before autoplay ends, so whatever this sets off already sees it; a second
    // later it falls again.
    endAutoplay();
    top->updateXP(true);
    postCallback([this] { showsAutoplayStopped = false; }, 1);
}

void ZDMainScene::helpClicked()
{
    // During autoplay the help button only stops it, and the pay table takes another tap.
    // Otherwise mayLeave must agree, and reels that return no table open nothing.
    if (reels->isAutoplayActive())
        stopAutoplayClicked();
    else if (mayLeave())
        if (Dialog* const payTable = reels->createPayTable())
            payTable->open();
}

void ZDMainScene::betDown()
{
    if (!reels->allowsToChangeBet())
        return;
    Game::sharedGame().prevBet();
    betStepped();
}

void ZDMainScene::betUp()
{
    if (!reels->allowsToChangeBet())
        return;
    Game::sharedGame().nextBet();
    betStepped();
}

// The common end of betDown and betUp, called once the bet has changed. The win shown belongs to
// the old bet, so it goes to 0 before the displays are refreshed and the reels are told.
void ZDMainScene::betStepped()
{
    updateWinLabelWithValue(0);
    refresh();
    reels->betChanged();
}

void ZDMainScene::maxBetClicked()
{
    if (!reels->allowsToChangeBet())
        return;
    // The reels choose the bet here, not a step of Game. refresh has to follow, or it would still
    // read the old bet.
    reels->maxBet();
    refresh();
    reels->betChanged();
}
