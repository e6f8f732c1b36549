/*
 * Builds the lobby around the thumbs and runs what belongs to a visit: music, the bonus timers and
 * the start of a campaign. init puts the parts together, while onEntered and onLeave start and
 * stop the ticking timer and the music. The page in view is a static, so it carries over to the
 * next lobby. The sideways gravity of the background specks serves as wind, which update only ever
 * brings back towards zero.
 */
#include "slot/scenes/lobby/ZDLobbyScene.h"

#include "devtools/autotests/ZDATPlayGames.h"
#include "devtools/autotests/ZDATPlaySelectedGame.h"
#include "devtools/autotests/ZDATPlayground.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"
#include "remote/CampaignManager.h"
#include "shell/PopUpManager.h"
#include "shell/SoundManager.h"
#include "slot/scenes/Searchlights.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/lobby/LobbyLook.h"
#include "stage/Events.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/HotTip.h"
#include "ui/Layout.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

#include <algorithm>

using design::halved;

namespace {

const int musicSnd = SoundManager::newSoundId("Menu", "zd_moregames_background.m4a");
const int welcomeSnd = SoundManager::newSoundId("Menu", "zd_vo_welcometozd_1.caf");

// Names the repeated callback, so that onLeave can take out exactly what onEntered has scheduled.
constexpr const char* timersKey = "ZDLobbyScene::updateTimers";

void playMusic()
{
    SoundManager::getInstance().setBackgroundMusic(musicSnd);
    SoundManager::getInstance().fadeInBackgroundMusic();
}

}

ZDLobbyScene::ZDLobbyScene() = default;

ZDLobbyScene::~ZDLobbyScene()
{
    // The dispatcher is shared by the whole game and each visit makes a new lobby, so this one's
    // listeners must go with it.
    for (const auto& listener : listeners)
        stage::events().remove(listener.get());
}

bool ZDLobbyScene::init()
{
    if (!CommonScene::init())
        return false;
    setName("Lobby");
    setSceneName("ZDLobbyScene");
    setContentSize(screenArea().size);

    // The parts are added from back to front: the hall and its specks first, the glows over the
    // thumbs, then the top bar.
    addHall(this);
    backgroundParticles = createParticles();
    addChild(backgroundParticles);
    TextureManager* const sheet = lobby::addSheet(this);
    addLightBeams(this, sheet, lobby::beamColor);
    createGameThumbs(sheet, screenArea());
    addGlows();
    topBar = stage::create<ZDTopLobbyBar>(pick(1024.0f, 480.0f));
    topBar->setName("Top bar");
    addChild(topBar);
    coinsSheet = lobby::addSheet(this);
    addHourlyBonus();

    // A first run right here, since the repeated one is scheduled only in onEntered.
    updateTimers();
    scheduleUpdate();
    changePage(_viewingPage, 0);
    return true;
}

ButtonSprite* ZDLobbyScene::getSettingsBtn() const { return topBar->settingsButton(); }

// --- the decoration

stage::Node* ZDLobbyScene::addHall(stage::Node* parent)
{
    stage::Sprite* const hall = createSprite(HDname("zd_s_lobbybackground.jpg"));
    if (!hall)
        return nullptr;
    hall->setPosition(layoutSize().width / 2, layoutSize().height / 2);
    // Only the width counts, and the picture is never made smaller: 1200 points of screen over a
    // picture of 1000 give 1.2, while 800 keep 1 and let it overhang.
    hall->setScale(std::max(screenArea().size.width / hall->getContentSize().width, 1.0f));
    parent->addChild(hall);
    return hall;
}

stage::Particles* ZDLobbyScene::createParticles()
{
    const stage::Size screen = screenArea().size;
    stage::Particles* const specks
        = lobby::glowingParticles(70, "dp_s_particle.png",
                                  {.emissionRate = 10,
                                   .life = {10, 5},
                                   .angle = {0, 180},
                                   .positionVariance = {0.4f * screen.width, 0.2f * screen.height},
                                   .startSize = {halved(60), halved(20)},
                                   .startColor = {1, 1, 1, 0.4f},
                                   .startColorVariance = {0, 0, 0, 0.05f},
                                   .endColor = {1, 1, 1, 0},
                                   .speed = {0, halved(10)},
                                   .radialAcceleration = {0, halved(6)},
                                   .tangentialAcceleration = {0, halved(6)}});
    specks->setPosition(layoutSize().width / 2, screen.height / 2);
    return specks;
}

// The wind that a swipe has made dies down.
void ZDLobbyScene::update(float seconds)
{
    float& wind = backgroundParticles->settings.gravity.x;
    const float calming = halved(200) * seconds;
    // Takes off at most this frame's share and cannot overshoot zero: with a calming of 5, a wind
    // of 12 becomes 7 and one of -3 becomes 0.
    wind -= std::clamp(wind, -calming, calming);
}

void ZDLobbyScene::addGlows()
{
    TextureManager* const sheet = lobby::addSheet(this);
    const stage::Rect screen = screenArea();
    // The edge is both the height on the screen and the anchor, so 1 hangs a glow from the top and
    // 0 stands it on the bottom.
    const auto add = [&](const char* frame, float edge) {
        stage::Sprite* const glow
            = ImageAt(sheet, {screen.minX(), edge * screen.size.height}, frame);
        glow->setAnchorPoint({0, edge});
        glow->setScaleX(screen.size.width / glow->getContentSize().width);
    };
    add("zd_s_lobbyglowtop.png", 1);
    add("zd_s_lobbyglowbottom.png", 0);
}

// --- coming and going

std::vector<TestData> ZDLobbyScene::getAvailableTests()
{
    return {createTestData<ZDATOpenGames>(), createTestData<ZDATPlayGames>(),
            createTestData<ZDATPlayNewGame>(), createTestData<ZDATPlayground>(),
            createTestData<ZDATScreenshotPayTable>()};
}

void ZDLobbyScene::onEntered()
{
    CommonScene::onEntered();
    updateTimers();
    schedule(
        timersKey, [this](float) { updateTimers(); }, 1);
    startMusic();
    // Waits a frame, by which time another scene may lie on top; the callback checks for that.
    postCallback([this] { forgetPicturesOfOtherScenes(); }, stage::Timers::nextFrame);
    if (State::getInstance().lastHBTime == 0)
        freeCoinsTip->show(tipSeconds);
    // No campaign is started while pop-ups are being collected or shown. The question is asked
    // now, the campaign runs a frame later.
    const PopUpManager& popUps = PopUpManager::getInstance();
    if (!popUps.isCollecting() && !popUps.isRunning())
        postCallback([] { CampaignManager::getInstance().runCampaign(true); },
                     stage::Timers::nextFrame);
}

// The wheels' scenes alone keep 100 MB on a tablet, and most visits never see them again.
void ZDLobbyScene::forgetPicturesOfOtherScenes() const
{
    if (stage::scenes().getTop() == this) // else the next scene has just decoded its own
        ZumoraGame::getInstance().pruneMemoryUsage();
}

void ZDLobbyScene::startMusic()
{
    static bool greeted = false;
    // The flag is static and exchange returns its old value, so only the first lobby of a program
    // run gets past this line to the welcome. Its music then waits 2.5 seconds for the voice.
    if (std::exchange(greeted, true))
        return playMusic();
    SoundManager::getInstance().play(welcomeSnd);
    postCallback(playMusic, 2.5f);
}

void ZDLobbyScene::onLeave()
{
    CommonScene::onLeave();
    unschedule(timersKey);
    SoundManager::getInstance().fadeOutBackgroundMusic();
}
