// The bar at the bottom of the lobby: it counts down to the free coins, and then offers them.

#include "game/ZumoraDovelGame.h"
#include "platform/android/AlertView.h"
#include "platform/android/CurrentDevice.h"
#include "shell/SoundManager.h"
#include "slot/scenes/bars/ButtonGlow.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "slot/scenes/lobby/LobbyLook.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "stage/nodes/Particles.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/pictures/Boxes.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"
#include "ui/text/LocalizedString.h"

#include <cmath>

using design::halved;

namespace {

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");

constexpr Length shelfWidth{.tablet = 500, .phone = 250};

// Used for the countdown's box and for fitting its text, so the two change together.
float countdownWidth() { return 0.73f * shelfWidth; }

TextLine line(const char* key, float size, float y)
{
    return {key, design::condensedFont, halved(size), halved(0, y)};
}

ZDHotTip* makeTip(stage::Vec2 place, const std::vector<TextLine>& lines)
{
    auto* const tip
        = stage::create<ZDHotTip>("Lobby.FreeCoins", ArrowBottomCenter, pick(430.0f, 210.0f));
    tip->setPosition(place);
    tip->addTitlePicture("zd_s_htfreencoins.png");
    tip->addContent(
        {GetMultiLabel(lines, stage::Color::white, {0, pick(114.0f, 54.0f)}, design::middle)});
    return tip;
}

}

void ZDLobbyScene::addHourlyBonus()
{
    TextureManager* const sheet = lobby::addSheet(this);
    const stage::Rect screen = screenArea();
    // What the shelf leaves free is split evenly: on a tablet screen 1024 wide, (1024 - 500) / 2
    // gives 262 for each side.
    const float sideWidth = (screen.size.width - shelfWidth) / 2;
    for (const float left : {screen.minX(), screen.minX() + sideWidth + shelfWidth})
        mkBoxWithSides(sheet, {left, pick(-0.3f, -0.4f)}, sideWidth, "zd_s_barbottoml.png", "")
            ->setAnchorPoint({0, 0});
    const stage::Vec2 top{layoutSize().width / 2, pick(103.0f, 51.5f)};
    // The height is measured on the finished box, and the places of the countdown, button and tips
    // follow from it.
    const float height
        = mkBoxWithSides(sheet, top, shelfWidth, "zd_s_barbottomr.png", "zd_s_barbottomc.png", true)
              ->getBoundingBox()
              .size.height;

    const stage::Vec2 place{top.x, top.y - 0.55f * height};
    // Countdown and button share one place, because updateTimers shows just one of them at a time.
    // It uses the nodes made here without a check, so this method must run before it.
    addCountdown(sheet, place);
    addCollectButton(sheet, place);
    addHotTips({top.x, 0.75f * height});
}

void ZDLobbyScene::addCountdown(TextureManager* sheet, stage::Vec2 place)
{
    // Box and text hang under one node, so that a single call hides or shows both.
    timerNode = stage::create<stage::Node>();
    addChild(timerNode);
    mkBoxWithSides(timerNode, sheet, place, countdownWidth(), "zd_s_colletclabelc.png",
                   "zd_s_colletclabell.png", true, true);
    // The text starts empty; updateTimers fills it and fits it to the box.
    timerLabel = _getLabel("", design::condensedFont, halved(60), place, design::middle,
                           stage::Color::white);
    timerNode->addChild(timerLabel, 0, "Countdown");
}

void ZDLobbyScene::addCollectButton(TextureManager* sheet, stage::Vec2 place)
{
    TTFButtonSprite* const button = mkTextButton(
        sheet, place, "zd_b_collect_%s.png", [this](auto*) { collectHourlyBonus(); }, clickSnd,
        line("LOBBY_COLLECT_HOURLY_BONUS", 56, 0), stage::Color::white);
    button->outlineText();
    button->shrinkTextToFit(0.89f, 0);
    button->setAnchorPoint(design::middle);
    addChild(button);
    collectButton = button;

    const stage::Size size = button->getContentSize();
    stage::Particles* const sparks = buttonsParticles(size, {1, 0.8f, 0.8f, 0.8f});
    // The middle in the button's own coordinates, not in those of the scene.
    sparks->setPosition(size.width / 2, size.height / 2);
    addButtonGlow(button, sheet, "zd_b_collect_u.png", sparks);
    collectShine = mkButtonShine(sheet, "collect");
    collectShine->setPosition(place);
    // The shine is a child of the scene and not of the button, so hiding the button does not hide
    // it; updateTimers has to switch both.
    addChild(collectShine);
}

void ZDLobbyScene::addHotTips(stage::Vec2 place)
{
    freeCoinsTip = makeTip(place,
                           {line("HOTTIP_FREE_COINS_COLLECT_L1", 50, -10),
                            line("HOTTIP_FREE_COINS_COLLECT_L2", 60, -44)});
    addChild(freeCoinsTip, 0, "Free coins tip");

    ZDHotTip* const tip = makeTip(
        place, {line("HOTTIP_FREE_COINS_L1", 50, -3), line("HOTTIP_FREE_COINS_L2", 44, -27)});
    tip->addNotifyButton(pick(70.0f, 33.0f), halved(40));
    notifyTip = tip;
    addChild(notifyTip, 0, "Notifications tip");
}

// --- waiting

void ZDLobbyScene::updateTimers()
{
    const double left = ZumoraGame::getInstance().hourlyBonusRemainingSeconds();
    // Only exactly 0 counts as ready; half a second left still shows the countdown.
    collectButton->setVisible(left == 0);
    collectShine->setVisible(left == 0);
    timerNode->setVisible(left != 0);
    if (left == 0)
        return;
    timerLabel->setString(fmtTime(left));
    // The scale is reset before fitting, so that a text shrunk earlier returns to full size once a
    // shorter one fits.
    timerLabel->setScale(1);
    design::shrinkToFit(timerLabel, {0.88f * countdownWidth(), 0});
}

std::string ZDLobbyScene::fmtTime(double seconds)
{
    // Rounded up, so that the last fraction of a second reads as 1 and not as 0. For 3724.3
    // seconds whole is 3725, which gives 1 hour, 2 minutes and 5 seconds. Hours are not wrapped at
    // a day: 90000 seconds give 25.
    const auto whole = static_cast<std::int64_t>(std::ceil(seconds));
    return fillText(LocalizedString("LOBBY_FREECOINS_HOURLY_BONUS"),
                    {ZumoraGame::getInstance().hourlyBonusCredits(), whole / 3600, whole / 60 % 60,
                     whole % 60});
}

// --- collecting

void ZDLobbyScene::collectHourlyBonus()
{
    auto& game = ZumoraDovelGame::getInstance();
    // The time is checked first, so an unverified clock brings up the notice even while the bonus
    // is disabled.
    if (!checkDateTime(true) || !game.hourlyBonusEnabled())
        return;
    // When a movie is due, this tap only starts it: nothing is collected here and no coins fly.
    if (game.shouldPlayLocalMovie())
        return game.playLocalMovie();
    // Collecting comes before the show, since the shower only animates and later announces the
    // changed credits.
    game.collectHourlyBonus(false);
    generateCoins();
    showHotTipFreeCoins();
}

bool ZDLobbyScene::checkDateTime(bool showAlert)
{
    const bool isVerified = ZumoraGame::getInstance().dateTimeVerified();
    // With showAlert false the answer is the same but no notice appears, so the check can be made
    // silently.
    if (!isVerified && showAlert)
        showNotice("DIALOG_FREECOINS_NOCON_TITLE", "DIALOG_FREECOINS_NOCON_TEXT",
                   "DIALOG_FREECOINS_NOCON_OK");
    return isVerified;
}

void ZDLobbyScene::showHotTipFreeCoins()
{
    // The tip is for days 0, 1 and 2 after the install, and only while the device is not
    // registered for remote notifications.
    if (ZumoraGame::getInstance().daysSinceInstall() < 3
        && !CurrentDevice::isRegisterForRemoteNotifications())
        notifyTip->show(tipSeconds);
}
