/*
 * Answers the tests' questions about titles, the lobby, dialogs and machines by asking the live
 * objects at the moment of the call; nothing is stored here. The places of buttons go through
 * buttonPos, which turns a missing button into a zero position that callers can test for.
 */
#include "devtools/autotests/ZDATManager.h"

#include "game/ZumoraDovelGame.h"
#include "remote/GameDownloader.h"
#include "slot/dialogs/ZDNotEnoughDialog.h"
#include "slot/machine/wheel/ZDWheelOfFortuneNode.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/lobby/ZDGameThumb.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "ui/Geometry.h"
#include "ui/buttons/ButtonSprite.h"

#include <algorithm>

using stage::Vec2;

// Prefers the first node and falls back on the second; with both null the result is Vec2().
Vec2 buttonPos(const stage::Node* first, const stage::Node* second)
{
    const stage::Node* const button = first ? first : second;
    return button ? midPoint(button) : Vec2();
}

// --- the titles

bool ZDATManager::isGameDownloaded(int id)
{
    // Progress is a fraction, and only exactly 1 counts as downloaded; a title at 0.99 doesn't.
    return GameDownloader::getInstance().downloadProgressForGame(id) == 1;
}

bool ZDATManager::isGameRemovable(int id) { return GameDownloader::getInstance().isRemovable(id); }

bool ZDATManager::isUnderMaintenance(int id)
{
    return ZumoraDovelGame::getInstance().gameIsUnderMaintenance(id);
}

bool ZDATManager::isGameNew(int id)
{
    return std::ranges::count(ZumoraGame::getInstance().newGames(), id) > 0;
}

int ZDATManager::game_gameCount() { return ZumoraGame::noGame; }
int ZDATManager::currentGame() { return ZumoraGame::getInstance().currentGame; }

// --- the lobby

int ZDATManager::menu_currentPage(ZDLobbyScene* lobby) { return lobby->viewingPage(); }

Vec2 ZDATManager::menu_pageBtnPos(int page, ZDLobbyScene* lobby)
{
    return buttonPos(lobby->pageBtn(page));
}

Vec2 ZDATManager::menu_thumbPosForGame(int id, ZDLobbyScene* lobby)
{
    return lobby->thumbPosOnPage(id);
}

bool ZDATManager::menu_thumbIsReady(int id, ZDLobbyScene* lobby)
{
    const ZDGameThumb* const thumb = lobby->thumbOf(id);
    // A title without a thumb counts as ready, so a wait for its picture can't last for ever.
    return !thumb || thumb->showsPicture();
}

int ZDATManager::menu_thumbPageForGame(int id, ZDLobbyScene* lobby) { return lobby->thumbPage(id); }

Vec2 ZDATManager::menu_settingsBtnPos(ZDLobbyScene* lobby)
{
    return buttonPos(lobby->getSettingsBtn());
}

// --- dialogs

bool ZDATManager::dialog_readyToClose(ZDDialog* dialog)
{
    // Asks about the same button that dialog_closeBtnPos goes for: close if there is one, else OK.
    // Keep the two in step, or a test would wait for one button and tap another.
    return dialog->closeBtn() ? dialog->readyToClose() : dialog->readyToOk();
}

Vec2 ZDATManager::dialog_closeBtnPos(ZDDialog* dialog)
{
    // Has to come before the general case, which would give the place of the close or OK button
    // instead.
    if (dynamic_cast<ZDNotEnoughDialog*>(dialog))
        return buttonPos(dialog->getChildByName("Return to game"));
    return buttonPos(dialog->closeBtn(), dialog->okButton());
}

// --- a machine

Vec2 ZDATManager::scene_menuBtnPos(CommonScene* scene)
{
    // The scene may be no machine, or have no top bar yet; both end as the zero position.
    const auto* const machine = dynamic_cast<ZDMainScene*>(scene);
    return buttonPos(machine && machine->topBar() ? machine->topBar()->homeButton() : nullptr);
}

Vec2 ZDATManager::slot_spinBtnPos(ZDMainScene* scene) { return buttonPos(scene->spinButton()); }
Vec2 ZDATManager::slot_betIncBtnPos(ZDMainScene* scene) { return buttonPos(scene->betIncButton()); }
Vec2 ZDATManager::slot_betDecBtnPos(ZDMainScene* scene) { return buttonPos(scene->betDecButton()); }
Vec2 ZDATManager::slot_helpBtnPos(ZDMainScene* scene) { return buttonPos(scene->helpButton()); }
bool ZDATManager::slot_readyToSpin(ZDMainScene* scene) { return scene->readyToSpin(); }
int ZDATManager::slot_freeGames(ZDMainScene* scene) { return scene->freeGamesAvailable(); }

Vec2 ZDATManager::slot_spinWoFBtnPos(ZDWheelOfFortuneNode* wheel)
{
    return buttonPos(wheel->spinButton());
}
