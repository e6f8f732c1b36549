/*
 * Builds the screen around one machine and keeps its bars in step with the reels. `init()` lays
 * out the backdrop and the bars, then `changeToGame()` creates the reels. From then on the reels'
 * state decides which buttons show and whether the player may leave. Getters such as `totalBet()`
 * and `credits()` answer from the reels or from the shared `Game`, while the update methods pass
 * on when and how a display changes.
 */
#include "slot/scenes/machine/ZDMainScene.h"

#include "devtools/autotests/ZDATPlaySelectedGame.h"
#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/bars/ZDLevelUpNotification.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/machine/WinLabel.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "stage/Events.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/pictures/Boxes.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

namespace {

constexpr int backgroundZ = -2;
constexpr int reelsZ = -1;
constexpr int topBarZ = 1;
constexpr int tournamentZ = 1;
constexpr float rewardCountUp = 1.5f; // over before the reels stop

// On a tablet, without the tab of its arrow.
constexpr stage::Size tournamentSize{210, 515};

// A tablet has less room left of the reels and their line numbers than the full panel takes.
float tournamentScaleBeside(float machineWidth)
{
    constexpr float roomInMachine = 128;
    // Half of the width beside the machine plus 128 inside it, relative to the panel's 210: with
    // layout and machine both 1024 wide this is 128 / 210, about 0.61.
    return ((layoutSize().width - machineWidth) / 2 + roomInMachine) / tournamentSize.width;
}

}

ZDMainScene::ZDMainScene() = default;

ZDMainScene::~ZDMainScene()
{
    // The listeners' callbacks capture `this`, so they must be gone from the event hub before the
    // scene is.
    for (const auto& listener : listeners)
        stage::events().remove(listener.get());
}

bool ZDMainScene::init(int gameId)
{
    if (!GameScene::init())
        return false;
    contentNode()->setName("Content Layer");
    setName("ZDMainScene");
    setSceneName("ZDMainScene");
    // The order counts: `mkBackground()` sets `machineWidth`, which the top bar, the tournament
    // panel and the reels' position use, and `playArea` needs the heights of both bars. The reels
    // come last because `changeToGame()` ends in `refresh()`, which touches the bars' labels and
    // buttons.
    mkBackground();
    const float topHeight = mkTopBar();
    const float bottomHeight = mkBottomBar();
    const stage::Size layout = layoutSize();
    playArea = {0, bottomHeight, layout.width, layout.height - topHeight - bottomHeight};
    mkTournamentsArea();
    if (!changeToGame(gameId))
        return false;
    // Set after the reels exist, since `mayLeave()` asks them. The back button goes through the
    // home button's click, so both take the same way out.
    setBackBtnHandler([this] {
        if (mayLeave() && !ZumoraGame::getInstance().newPlayer)
            top->homeButton()->click();
    });
    listeners = {stage::events().listen("ApplicationWillEnterForeground",
                                        [this](void*) { willEnterForeground(); }),
                 stage::events().listen("TOURNAMENT_OVER", [this](void*) { tournamentOver(); })};
    // Called outright because `barEnabled` starts as false: if the player may not leave yet,
    // `updateButtons()` would see no change and leave the bar's buttons as they were made.
    enableButtons(mayLeave());
    updateButtons();
    return true;
}

void ZDMainScene::mkBackground()
{
    const stage::Size layout = layoutSize();
    const auto addHall = [&](const char* file, float x, float anchorX) {
        if (stage::Sprite* const half = createSprite(HDname(file))) {
            half->setAnchorPoint({anchorX, 0.5f});
            half->setPosition(x, layout.height / 2);
            addChild(half, backgroundZ);
        }
    };
    machineWidth = pick(1024.0f, 480.0f);
    if (screenArea().size.width > machineWidth) { // else nothing of the hall shows
        // The left half hangs by its left edge at the screen's left border, the right half by its
        // right edge at the other, so a wider screen shows more of each.
        addHall("zd_s_casinobackgroundl.jpg", -sideMargin(), 0);
        addHall("zd_s_casinobackgroundr.jpg", layout.width + sideMargin(), 1);
    }

    TextureManager* const sheet = TextureManager::textureManagerWithAsset("zd_t_ibar_and_buttons");
    addChild(sheet->getBatchNode());
    // Dividing by 0.9333333 puts the point above the layout: a height of 320 gives about 343.
    const stage::Vec2 topCenter{layout.width / 2, layout.height / pick(1.0f, 0.9333333f)};
    mkBoxWithSides(sheet, topCenter, machineWidth, "zd_s_machinec.png", "zd_s_machinel.png", true);
    // The frame takes a twentieth of the width on either side: of 1024, the inside is 921.6, with
    // 51.2 left and right.
    const float inside = 0.9f * machineWidth;
    machineArea = {(layout.width - inside) / 2, 0, inside, layout.height};
}

float ZDMainScene::mkTopBar()
{
    top = stage::create<ZDTopGameBar>(machineWidth);
    addChild(top, topBarZ, "Top bar");
    // A win that the reels haven't shown yet is held back from the balance, so the coins don't
    // give it away. The bar is made before the reels, hence the check for null.
    top->showCoinsOf([this] { return credits() - (reels ? reels->unseenWin() : 0); });
    // The button's look may lag a frame behind the machine.
    ButtonSprite::Callback& goHome = top->homeButton()->clickCallback;
    // `leave` keeps the callback that the bar had set. The wrapper asks `mayLeave()` at the moment
    // of the click, not when the button was last enabled.
    goHome = [this, leave = goHome](ButtonSprite* button) {
        if (mayLeave())
            leave(button);
    };
    return top->getContentSize().height;
}

void ZDMainScene::mkTournamentsArea()
{
    tournament = stage::create<ZDTournamentNode>();
    const float scale = pick(tournamentScaleBeside(machineWidth), 1.0f);
    tournament->setScale(scale);
    tournament->setPosition(
        pick<stage::Vec2>({-100 * scale, 145 + (1 - scale) * tournamentSize.height / 2},
                          {-46 - 0.6f * sideMargin(), 60.9f}));
    addChild(tournament, tournamentZ);
}

bool ZDMainScene::changeToGame(int gameId)
{
    reels = ZumoraDovelGame::getInstance().createGameNode(gameId, this);
    if (!reels)
        return false;
    reels->setAnchorPoint({0, 0});
    reels->setPosition(layoutSize().width / 2 - machineWidth / 2 - pick(3.0f, 1.5f),
                       pick(138.0f, 57.96f));
    reels->drawWithTournament();
    if (!reels->hasSymbolPictures())
        return false;
    addChild(reels->getBackground(), backgroundZ);
    addChild(reels, reelsZ);

    ValueMap change{{"game", gameId}};
    CurrentDevice::forceDispatchEvent("ZD_GAME_CHANGED_NOTIFICATION", &change);
    // The bars were made while `reels` was null and `totalBet()` gave 0; now they can get the
    // machine's real values.
    refresh();
    return true;
}

// A promoted machine closes with its promotion.
void ZDMainScene::willEnterForeground()
{
    auto& game = ZumoraDovelGame::getInstance();
    const PromoGame* const promotion = game.activePromoGame();
    // Leaves the machine if no promotion runs or the running one is for another game. Machines
    // that aren't promoted stay open.
    if (game.isPromoGame(game.currentGame) && !(promotion && promotion->game == game.currentGame))
        game.changeToGame(game.getFirstSelectableGame(0));
}

std::vector<TestData> ZDMainScene::getAvailableTests()
{
    return {createTestData<ZDATPlaySelectedGame>()};
}

// Leaving follows the same rule as changing the bet. `reels` must be set, as it is once
// `changeToGame()` has succeeded.
bool ZDMainScene::mayLeave() const { return reels->allowsToChangeBet(); }

// --- during a play

void ZDMainScene::playBegin()
{
    stopLabelsRamp();
    updateButtons();
}

void ZDMainScene::playEnd() { updateButtons(); }

// Shows exactly one of the three play buttons: stopping autoplay comes first, then stopping the
// reels, and spinning is what remains. The others are hidden and disabled.
void ZDMainScene::updateButtons()
{
    const auto set = [](ButtonSprite* button, bool shown, bool enabled) {
        if (button->isVisible() != shown)
            button->setVisible(shown);
        button->setEnable(shown && enabled);
    };
    const bool offered = reels->isSpinOffered(); // in autoplay, too, the player has to press
    const bool autoplay = reels->isAutoplayActive() && !offered;
    // Just after autoplay was stopped its button stays visible, but disabled, because `autoplay`
    // is false by then. It also keeps the spin button from appearing under the finger at once.
    const bool stopsAutoplay = autoplay || showsAutoplayStopped;
    const bool stopsReels = !stopsAutoplay && reels->awaitsResult() && !offered;
    set(stopAutoplayBtn, stopsAutoplay, autoplay);
    set(stopBtn, stopsReels, reels->mayBeStopped());
    set(spinBtn, !stopsAutoplay && !stopsReels, readyToSpin());
    // `enableButtons()` refreshes the displays as well, so it runs only when the answer has
    // changed.
    if (barEnabled != mayLeave())
        enableButtons(mayLeave());
}

void ZDMainScene::enableButtons(bool on)
{
    barEnabled = on;
    helpBtn->setEnable(on);
    maxBetBtn->setEnable(on);
    top->enableButtons(on);
    refresh();
}

// An offered spin may be started even while the reels count as busy, as when autoplay waits for a
// press.
bool ZDMainScene::readyToSpin() const { return reels->isSpinOffered() || !reels->isBusy(); }

bool ZDMainScene::spinButtonIsUp() const { return spinBtn->getState() != ButtonSprite::Pressed; }

bool ZDMainScene::freeGamesAvailable() const { return reels->getSlot()->outcome().freeSpins > 0; }

void ZDMainScene::showLevelUp(OwedCoins coins)
{
    auto* const banner = stage::create<ZDLevelUpNotification>(level(), coins.coins());
    // Captures the coins by value and not `this`, because the scene may be gone when the banner
    // shows. `pay()` is told whether no machine is on screen; if one is, its credits roll up to
    // the new sum.
    banner->shownCallback = [coins] {
        // The banner may have waited behind others: the player can be anywhere by now.
        auto* const machine = dynamic_cast<ZDMainScene*>(stage::scenes().getRunning());
        coins.pay(!machine);
        if (machine)
            machine->updateCreditsWithDuration(rewardCountUp);
    };
    banner->fire();
}

// --- the displays

void ZDMainScene::updateWinLabel() { winLabel->update(); }

void ZDMainScene::updateWinLabelWithDuration(float seconds)
{
    winLabel->stopAllActions();
    winLabel->updateWithDuration(seconds);
}

void ZDMainScene::updateWinLabelWithValue(std::int64_t value)
{
    // Actions still running on the label are stopped first, so that they can't write over the
    // given value.
    winLabel->stopAllActions();
    winLabel->setValue(value);
}

void ZDMainScene::updateTotalBetLabel() { totalBetLabel->update(); }

void ZDMainScene::stopLabelsRamp()
{
    top->stopCreditsRamp();
    winLabel->update();
    winLabel->stop();
}

void ZDMainScene::hideWinText() { winText->setVisible(false); }
void ZDMainScene::finishWinCount() { winLabel->finishCount(); }
bool ZDMainScene::winHasBeenRead() const { return winLabel->hasBeenRead(); }

void ZDMainScene::refresh()
{
    updateTotalBetLabel();
    top->refresh();
    updateBetButtons();
}

void ZDMainScene::updateBetButtons()
{
    const Game& bank = Game::sharedGame();
    betDownBtn->setEnable(bank.betIndex() > 0);
    // With five bets, index 0 allows only up, and index 4 only down since 4 + 1 is not below 5.
    // The cast keeps the comparison signed.
    betUpBtn->setEnable(bank.betIndex() + 1 < static_cast<int>(bank.betSequence().size()));
}

void ZDMainScene::updateCredits() { top->updateCredits(); }
void ZDMainScene::updateCreditsWithValue(std::int64_t value) { top->updateCreditsWithValue(value); }

void ZDMainScene::updateCreditsWithDuration(float seconds)
{
    top->updateCreditsWithDuration(seconds);
}

void ZDMainScene::buyCoins() { top->buyCoins(); }

// --- what the displays and the reels ask

void ZDMainScene::setBetPerLine(int bet)
{
    // The game takes the bet first, since the displays refreshed next and the reels told last are
    // to work with the new one.
    reels->getSlot()->game().setBetPerLine(bet);
    refresh();
    reels->betChanged();
}

// Null reels give 0 here and in the two getters below, because the displays exist before the
// machine does.
int ZDMainScene::totalBet() const { return reels ? reels->visualTotalCredits() : 0; }

std::int64_t ZDMainScene::wonCredits() const { return reels ? reels->visualWonCredits() : 0; }

int ZDMainScene::betPerLine() const { return reels ? reels->getSlot()->betPerLine() : 0; }

std::int64_t ZDMainScene::credits() const { return Game::sharedGame().credits(); }

std::int64_t ZDMainScene::jackpotValue() const
{
    return ZumoraDovelGame::getInstance().jackpotValueForLevel(0);
}

int ZDMainScene::level() const { return ZumoraGame::getInstance().level(); }
