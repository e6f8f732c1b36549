/*
 * Plays one title without end, or the title in production for a limited number of rounds.
 * sentences checks the screen and builds the first steps; after that each round at the machine
 * queues the next through playOn, and dialogs and wheels have answers of their own.
 */
#include "devtools/autotests/ZDATPlaySelectedGame.h"

#include "devtools/autotests/ZDATManager.h"
#include "devtools/runner/Sentences.h"
#include "slot/dialogs/ZDDialogWithFBShare.h"
#include "slot/dialogs/ZDNotEnoughDialog.h"
#include "slot/dialogs/offers/ZDCampaignDialog.h"
#include "slot/scenes/machine/ZDMainScene.h"

namespace {

// A dialog that has already closed counts too, or the wait on it would never end.
bool mayBeClosed(ZDDialogWithFBShare* dialog)
{
    return !dialog->isOpen() || dialog->canClose()
        || (dialog->closeBtn() && ZDATManager::dialog_readyToClose(dialog));
}

}

Sentences ZDATPlaySelectedGame::sentences()
{
    ZDMainScene* const scene = slotScene();
    if (!scene)
        return failure("No machine is on the screen");
    Sentences list{at_timeScale(speed)};
    append(list, whenMainSlotScene(scene));
    return list;
}

Sentences ZDATPlaySelectedGame::whenMainSlotScene(ZDMainScene* scene)
{
    // std::exchange hands out the flag and clears it at once, so help is tapped in the first round
    // only.
    Sentences list{
        at_cond(std::exchange(tapsHelpFirst, false), at_tap(ZDATManager::slot_helpBtnPos(scene))),
        at_tap(ZDATManager::slot_spinBtnPos(scene))};
    append(list, playOn(scene, [this, scene] { return whenMainSlotScene(scene); }));
    return list;
}

Sentences ZDATPlaySelectedGame::whenDialog(ZDDialog* dialog)
{
    Sentences list;
    if (dynamic_cast<ZDNotEnoughDialog*>(dialog) || dynamic_cast<ZDCampaignDialog*>(dialog))
        list.push_back(addCoins());
    if (isFBShareDialog(dialog)) {
        // The cast is unchecked and relies on isFBShareDialog just above.
        auto* const sharing = static_cast<ZDDialogWithFBShare*>(dialog);
        append(list,
               {at_delay(1), at_wait([sharing] { return mayBeClosed(sharing); }, {dialog}),
                dontShare(dialog)});
    }
    const stage::Vec2 ok = ZDATManager::dialog_okBtnPos(dialog);
    append(list, {at_delay(1), at_tap(ok), at_delay(1), at_tap(ok)});
    return list;
}

Sentences ZDATPlaySelectedGame::whenWoF(ZDWheelOfFortuneNode* wheel)
{
    return {at_tap(ZDATManager::slot_spinWoFBtnPos(wheel)), at_delay(10)};
}

Sentences ZDATPlayNewGame::sentences()
{
    const int id = nextGameInProduction();
    if (id < 0 || id >= ZDATManager::game_gameCount())
        return failure("No game is in production");
    ZDLobbyScene* const lobby = menuScene();
    // Outside the lobby the test can still go on if the right machine is already open.
    if (!lobby)
        return ZDATManager::currentGame() == id ? ZDATPlaySelectedGame::sentences()
                                                : failure("Another machine is on the screen");
    Sentences list{at_timeScale(speed), at_delay(1)};
    append(list, goToPageWithGame(id, lobby));
    append(list, openGame(id, lobby));
    return list;
}

Sentences ZDATPlayNewGame::whenMainSlotScene(ZDMainScene* scene)
{
    // Counts rounds, not spins made: with 2 left, two calls play and the third ends in success.
    // The base method comes back here through the virtual call.
    return spinsLeft-- > 0 ? ZDATPlaySelectedGame::whenMainSlotScene(scene) : success();
}
