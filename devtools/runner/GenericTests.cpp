/*
 * Two short scripts: one taps the guest button of a log-in scene, the other flips silent mode.
 */
#include "devtools/runner/GenericTests.h"

#include "devtools/runner/Sentences.h"
#include "game/ZumoraGame.h"
#include "shell/ApplicationShell.h"
#include "shell/scenes/FBLogInScene.h"
#include "ui/Geometry.h"
#include "ui/buttons/ButtonSprite.h"

Sentences ATPlayAsGuest::sentences()
{
    const auto* const scene = dynamic_cast<FBLogInScene*>(stage::scenes().getRunning());
    if (!scene || !scene->playAsGuestBtn())
        return {};
    return {at_tap(midPoint(scene->playAsGuestBtn()))};
}

Sentences ATSilentMode::sentences()
{
    return {at_func([] {
        // The flag is read when the sentence plays, not when the list is made.
        ApplicationShell::getInstance().setSilentMode(!ZumoraGame::getInstance().popUpsSuppressed);
    })};
}
