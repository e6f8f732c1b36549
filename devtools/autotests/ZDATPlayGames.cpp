/*
 * Drives the walk through the titles as lists of steps, each list made from what is on the screen.
 * In the lobby the last title is removed and the next one opened; at its machine the counter moves
 * on, the spins are made and leave goes back to the lobby, where it begins again. Dialogs are
 * answered in between by whenDialog. The static counter is shared by the three tests and outlives
 * each of them, while the spins left and the current title belong to one test object.
 */
#include "devtools/autotests/ZDATPlayGames.h"

#include "devtools/autotests/ZDATManager.h"
#include "devtools/runner/Sentences.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"
#include "slot/dialogs/ZDNotEnoughDialog.h"
#include "slot/dialogs/celebrations/ZDBigWinDialog.h"
#include "slot/dialogs/notices/ZDRemoveGameDialog.h"
#include "slot/dialogs/offers/ZDCampaignDialog.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "ui/text/FillText.h"

namespace {

// Counted in rounds of whenMainSlotScene that raised spinsDone, so the opening tap on help uses up
// none.
constexpr int spinsPerGame = 100;

// Where the button stands when its turn has come: a dialog is still on its way as it opens.
stage::Action* tapClose(ZDDialog* dialog)
{
    return at_push([held = stage::Ref(dialog)]() -> Sentences {
        const stage::Vec2 place = ZDATManager::dialog_closeBtnPos(held.get());
        // The dialog may have closed by now, or have no button; no step is returned then, so that
        // nothing is tapped at the zero position.
        if (!held->isOpen() || place == stage::Vec2())
            return {};
        return {at_tap(place)};
    });
}

}

int ZDATPlayGames::_nextGameToOpen = 0;
// Inclusive: the walk is over once the counter has passed it.
int ZDATPlayGames::_lastGameToOpen = ZumoraGame::noGame - 1;

void ZDATPlayGames::run()
{
    // A finished walk leaves the counter past the end, so the next run starts over. A counter
    // still in range is kept, which is how an interrupted walk is resumed.
    if (_nextGameToOpen > toGame())
        _nextGameToOpen = fromGame();
    ZDAutomaticTest::run();
}

Sentences ZDATPlayGames::sentences()
{
    ZDLobbyScene* const lobby = menuScene();
    if (!lobby)
        return failure("The walk starts in the lobby");
    Sentences list{at_timeScale(speed)};
    append(list, openNextGame(lobby));
    return list;
}

// --- in the lobby

Sentences ZDATPlayGames::whenMenuScene(ZDLobbyScene* lobby)
{
    if (_nextGameToOpen > toGame())
        return success();
    return playOn(lobby, [this, lobby] {
        Sentences list = removeLastGame(lobby);
        append(list, openNextGame(lobby));
        return list;
    });
}

Sentences ZDATPlayGames::removeLastGame(ZDLobbyScene* lobby) const
{
    // Otherwise no steps are needed, and the walk goes straight on to the next title.
    if (!ZDATManager::isGameRemovable(currentGame) || !ZDATManager::isGameDownloaded(currentGame))
        return {};
    Sentences list = goToPageWithGame(currentGame, lobby);
    append(list, {at_hold(ZDATManager::menu_thumbPosForGame(currentGame, lobby), 11), at_delay(1)});
    return list;
}

Sentences ZDATPlayGames::openNextGame(ZDLobbyScene* lobby)
{
    // The range is tested first, so no id past the end is asked about. With 7 and 8 under
    // maintenance, a counter at 7 stops at 9.
    while (_nextGameToOpen <= toGame() && ZDATManager::isUnderMaintenance(_nextGameToOpen))
        ++_nextGameToOpen;
    if (_nextGameToOpen > toGame())
        return success();
    return playOn(lobby, [this, lobby] {
        Sentences list = goToPageWithGame(_nextGameToOpen, lobby);
        append(list, playOn(lobby, [lobby] { return openGame(_nextGameToOpen, lobby); }));
        return list;
    });
}

// --- at a machine

Sentences ZDATPlayGames::whenMainSlotScene(ZDMainScene* scene)
{
    // Runs on arrival at a machine, then hands over to the overload with `first`. The derived
    // tests replace only that overload and so keep the check and the counter.
    currentGame = scene->reelsNode()->gameId();
    if (currentGame != _nextGameToOpen)
        return failure(
            fillText("Game %d has opened in place of %d", {currentGame, _nextGameToOpen}));
    // Moves on only now that the right title has opened; a walk that breaks off earlier tries the
    // same title again.
    ++_nextGameToOpen;
    spinsLeft = spinsPerGame;
    return playOn(scene, [this, scene] { return whenMainSlotScene(scene, true); });
}

// One round: a tap, then `next` once playOn calls it. The first round taps help and leaves 100
// spins; each later round that raised spinsDone takes off one, and at 0 the machine is left.
Sentences ZDATPlayGames::whenMainSlotScene(ZDMainScene* scene, bool first)
{
    if (spinsLeft <= 0)
        return leave(scene);
    // A tap that a dialog takes, or that the coins don't cover, is no spin.
    const auto next = [this, scene, before = State::getInstance().spinsDone] {
        if (State::getInstance().spinsDone != before)
            --spinsLeft;
        return whenMainSlotScene(scene, false);
    };
    Sentences list{
        at_tap(first ? ZDATManager::slot_helpBtnPos(scene) : ZDATManager::slot_spinBtnPos(scene))};
    append(list, playOn(scene, next));
    return list;
}

// A dialog may come between and take the tap.
Sentences ZDATPlayGames::leave(ZDMainScene* scene)
{
    // Looks after the tap whether the machine is still on top, and if so leaves again; otherwise
    // the chain ends here.
    const auto again = [this, held = stage::Ref(scene)]() -> Sentences {
        if (stage::scenes().getTop() != held.get())
            return {};
        return playOn(held.get(), [this, held] { return leave(held.get()); });
    };
    return {at_tap(ZDATManager::scene_menuBtnPos(scene)), at_push(again)};
}

// --- dialogs

Sentences ZDATPlayGames::whenDialog(ZDDialog* dialog)
{
    // The coins come before the closing tap, so that play can go on. A campaign dialog in the
    // lobby falls through to the plain answer at the end.
    if (dynamic_cast<ZDNotEnoughDialog*>(dialog)
        || (dynamic_cast<ZDCampaignDialog*>(dialog) && slotScene()))
        return {addCoins(), at_delay(0.5f), tapClose(dialog)};
    if (dynamic_cast<ZDRemoveGameDialog*>(dialog))
        return {at_delay(2.5f), tapClose(dialog)};
    if (dynamic_cast<ZDBigWinDialog*>(dialog))
        return acceptBigWin(dialog);
    return {dontShare(dialog), tapClose(dialog)};
}

Sentences ZDATPlayGames::acceptBigWin(ZDDialog* dialog)
{
    const auto ok = [held = stage::Ref(dialog)]() -> Sentences {
        return {dontShare(held.get()), at_delay(7.5f), tapClose(held.get())};
    };
    Sentences list{at_wait([dialog] { return ZDATManager::dialog_readyToOk(dialog); }, {dialog}),
                   at_push(ok)};
    // The free games are asked for while this list is being built, with the dialog still open, and
    // not after it has closed.
    if (ZDMainScene* const scene = slotScene(); scene && ZDATManager::slot_freeGames(scene) > 0)
        append(list, {at_delay(2), at_tap(ZDATManager::slot_spinBtnPos(scene))});
    return list;
}

// --- pictures of the pay tables

Sentences ZDATScreenshotPayTable::whenMainSlotScene(ZDMainScene* scene, bool)
{
    // Only opens the pay table and leaves; the picture is taken by whenDialog when that dialog
    // turns up.
    Sentences list{at_tap(ZDATManager::slot_helpBtnPos(scene)), at_delay(5)};
    append(list, leave(scene));
    return list;
}

Sentences ZDATScreenshotPayTable::whenDialog(ZDDialog* dialog)
{
    if (!dynamic_cast<ZDPayTableDialog*>(dialog))
        return ZDATPlayGames::whenDialog(dialog);
    const int id = ZDATManager::currentGame();
    const std::string file = fillText("%03d - %s", {id, ZumoraGame::getInstance().gameName(id)});
    // The picture has to come before the closing tap. The id is padded to three digits, as in "007
    // - ", so that the files sort in the order of the ids.
    return {at_screenshot(file, true), at_delay(2), tapClose(dialog)};
}
