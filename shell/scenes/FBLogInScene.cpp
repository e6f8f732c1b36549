/*
 * Logs the player in by either way, with input off until the callback comes. The sound's number is
 * fetched beforehand and captured by value, so the callbacks don't need the scene, which may be
 * gone by then.
 */
#include "shell/scenes/FBLogInScene.h"

#include "devtools/runner/GenericTests.h"
#include "game/ZumoraGame.h"
#include "shell/SoundManager.h"
#include "stage/Events.h"

std::vector<TestData> FBLogInScene::getAvailableTests()
{
    return {createTestData<ATPlayAsGuest>()};
}

void FBLogInScene::loginWithFacebook()
{
    stage::events().setEnabled(false);
    ZumoraGame::getInstance().loginWithFacebook([sound = loggedInSnd()](bool signedIn) {
        if (signedIn) {
            ZumoraGame::getInstance().runWithParseUser();
            SoundManager::getInstance().play(sound);
        }
        // Also after a failed log-in, so that the player can try again.
        stage::events().setEnabled(true);
    });
}

void FBLogInScene::playAsGuest()
{
    stage::events().setEnabled(false);
    ZumoraGame::getInstance().playAsGuest([sound = loggedInSnd()] {
        ZumoraGame::getInstance().runWithParseUser();
        stage::events().setEnabled(true);
        SoundManager::getInstance().play(sound);
    });
}
