/*
 * Sets up this edition on top of ZumoraGame. It creates the edition's singletons, connects the
 * tuning values to the other objects, and puts its own start-up tasks before those of the base
 * class. Its initialization finds the newest machine and begins to listen for game changes and
 * collected daily bonuses.
 */
#include "game/ZumoraDovelGame.h"

#include "devtools/autotests/ZDATManager.h"
#include "edition/AppInfo.h"
#include "game/ZDConfig.h"
#include "game/contests/JackpotInfo.h"
#include "game/record/State.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "shell/SkinManager.h"
#include "shell/SoundManager.h"

ZumoraDovelGame::ZumoraDovelGame() = default;
ZumoraDovelGame::~ZumoraDovelGame() = default;

// The order in which they are made is the one in which they hear the game's events.
void ZumoraDovelGame::createInstances()
{
    AppInfo::getInstance();
    ZDGameDownloader::getInstance();
    Defaults& tuning = ZDDefaults::getInstance();
    ZDSoundManager::getInstance();
    ZDConfig::getInstance();
    ZDState::getInstance();
    ZDCampaignManager::getInstance();
    ZDATManager::getInstance();
    SkinManager::getInstance();

    // The sources are functions, so each call asks the singleton for its present value instead of
    // keeping one from start-up.
    tuning.sources.appVersion = [] { return AppInfo::getInstance().appVersion; };
    tuning.sources.playerTags = [] { return State::getInstance().tags; };
    tuning.sources.campaignValues = [] { return CampaignManager::getInstance().values(); };
    tuning.sources.isFindingCampaign
        = [] { return CampaignManager::getInstance().calculatingCurrentCampaign(); };
}

void ZumoraDovelGame::addRunTasks(std::vector<RunTask>& tasks)
{
    // Reading comes first because later tasks use it: the base game takes its bet sequence from
    // Defaults.
    tasks.push_back({"Creating singletons", [] {
                         Defaults::getInstance().readDefaults();
                         State::getInstance().readState();
                         Config::getInstance().readConfig();
                     }});
    tasks.push_back({"Initializing game", [this] { initializeGame(); }});
    ZumoraGame::addRunTasks(tasks);
}

void ZumoraDovelGame::initializeGame()
{
    // Ids end at noGame - 1, which is 251. If 251 and 250 are promoted and 249 isn't, 249 is the
    // new game.
    int newest = noGame - 1;
    while (isPromoGame(newest))
        --newest;
    newGameIds.push_back(newest);
    serverTimeDiff = 0;
    lastLocalMovieTime = 0;
    // Whoever sends this event must pass a ValueMap; the handler dereferences the pointer without
    // a null check.
    listen("ZD_GAME_CHANGED_NOTIFICATION",
           [this](void* change) { gameChanged(*static_cast<const ValueMap*>(change)); });
    listen("DAILY_BONUS_COLLECTED", [this](void*) { registerForRemoteNotifications(5); });
}

std::string ZumoraDovelGame::currentGameTitle() { return gameTitle(currentGame); }
