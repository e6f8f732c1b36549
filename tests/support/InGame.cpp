/*
 * Builds a fresh game on the stage for each test and again on restart(): the old app ends first,
 * then come a new scene, the game and its singletons, and last the stored values.
 */
#include "tests/support/InGame.h"

#include "base/Dates.h"
#include "game/record/State.h"
#include "remote/Defaults.h"
#include "shell/Config.h"
#include "slot/engine/Seeds.h"
#include "stage/GameThread.h"
#include "stage/device/Files.h"
#include "tests/support/Folders.h"
#include "tests/support/GuestTitle.h"
#include "tests/support/Reading.h"

InGame::InGame()
{
    setClock([this] { return now; });
    stage::files().addSearchFolder(contentFolder());
    restart();
    seedEveryDraw(1); // no test meets a big win by chance
}

void InGame::TearDown()
{
    speak("en");
    OnStage::TearDown();
    // The clock reads a member of this test, so it must go before the test does.
    setClock({});
}

void InGame::restart()
{
    endApp();
    stage::dropPostedWork();
    scene = stage::create<stage::Scene>();
    stage::scenes().run(scene);
    frame();
    // The host has to be in place before getInstance() asks for the game.
    GuestTitle::installHost();
    game = &ZumoraDovelGame::getInstance();
    game->createInstances();
    Defaults::getInstance().readDefaults();
    State::getInstance().readState();
    Config::getInstance().readConfig();
}
