#include "tests/support/App.h"

#include "game/State.h"
#include "game/ZumoraGame.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "shell/ApplicationShell.h"
#include "shell/Config.h"
#include "shell/PopUpManager.h"
#include "shell/SkinManager.h"
#include "shell/SoundManager.h"
#include "stage/Scenes.h"
#include "ui/AtlasTextureReader.h"

void endApp()
{
    stage::scenes().clear();
    PopUpManager::destroyInstance();
    SkinManager::destroyInstance();
    SoundManager::destroyInstance();
    Config::destroyInstance();
    State::destroyInstance();
    ZumoraGame::destroyInstance();
    Defaults::destroyInstance();
    ApplicationShell::destroyInstance();
    AtlasTextureReader::forgetAll();
    forgetUserDefaults();
}
