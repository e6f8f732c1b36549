/*
 * Takes down the app's shared objects one after another, so that no test inherits state from the
 * one before. Scenes are cleared near the start, while the managers, the State and the shell still
 * exist for whatever a closing screen calls. The shell and AppInfo go late, and the remembered
 * sheets and user defaults are forgotten last.
 */
#include "tests/support/App.h"

#include "devtools/runner/ATManager.h"
#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "game/account/FBFileDownloader.h"
#include "game/record/State.h"
#include "platform/android/BackendRequests.h"
#include "platform/android/UserDefaults.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "shell/ApplicationShell.h"
#include "shell/Config.h"
#include "shell/NotificationManager.h"
#include "shell/PopUpManager.h"
#include "shell/SkinManager.h"
#include "shell/SoundManager.h"
#include "slot/engine/Game.h"
#include "stage/Scenes.h"
#include "ui/sheets/AtlasTextureReader.h"
#include "ui/sheets/MultipackedTextureManager.h"

void endApp()
{
    ATManager::destroyInstance();
    stage::scenes().clear();
    backendRequests() = {};
    NotificationManager::forgetAll();
    PopUpManager::destroyInstance();
    SkinManager::destroyInstance();
    SoundManager::destroyInstance();
    Config::destroyInstance();
    CampaignManager::destroyInstance();
    State::destroyInstance();
    // Unlike its neighbours, the shared Game isn't destroyed here but cashed out, before
    // ZumoraGame goes.
    Game::sharedGame().cashout();
    ZumoraGame::destroyInstance();
    Defaults::destroyInstance();
    GameDownloader::destroyInstance();
    FBFileDownloader::destroyInstance();
    ApplicationShell::destroyInstance();
    AppInfo::destroyInstance();
    AtlasTextureReader::forgetAll();
    forgetMultipackedSheets();
    forgetUserDefaults();
}
