#include "tests/support/InGame.h"

#include "base/Dates.h"
#include "edition/AppInfo.h"
#include "game/State.h"
#include "platform/android/UserDefaults.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "shell/Config.h"
#include "shell/PopUpManager.h"
#include "shell/SkinManager.h"
#include "shell/SoundManager.h"
#include "slot/engine/Game.h"
#include "stage/Files.h"

void killGame()
{
    PopUpManager::destroyInstance();
    SkinManager::destroyInstance();
    CampaignManager::destroyInstance();
    State::destroyInstance();
    Config::destroyInstance();
    SoundManager::destroyInstance();
    Defaults::destroyInstance();
    GameDownloader::destroyInstance();
    ZumoraGame::destroyInstance();
    AppInfo::destroyInstance();
    Game::sharedGame().cashout();
    forgetUserDefaults();
}

InGame::InGame()
{
    setClock([this] { return now; });
    stage::files().addSearchFolder(ZUMORA_CONTENT);
    restart();
}

void InGame::TearDown()
{
    killGame();
    setClock({});
    OnStage::TearDown();
}

void InGame::restart()
{
    killGame();
    game = &ZumoraDovelGame::getInstance();
    game->createInstances();
    Defaults::getInstance().readDefaults();
    State::getInstance().readState();
    Config::getInstance().readConfig();
}
