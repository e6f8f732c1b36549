#pragma once

#include "devtools/runner/ATManager.h"

class ZDDialog;
class ZDLobbyScene;
class ZDMainScene;
class ZDWheelOfFortuneNode;

// The manager of this edition's tests, with what they read off the live screens. Places are those
// for `at_tap`; (0, 0) stands for a button that isn't there.
class ZDATManager: public SingletonImpl<ZDATManager, ATManager> {
public:
    static bool isGameDownloaded(int id);
    static bool isGameRemovable(int id);
    static bool isUnderMaintenance(int id);
    static bool isGameNew(int id);
    static int game_gameCount();
    static int currentGame();

    static int menu_currentPage(ZDLobbyScene* lobby);
    static stage::Vec2 menu_pageBtnPos(int page, ZDLobbyScene* lobby);
    static stage::Vec2 menu_thumbPosForGame(int id, ZDLobbyScene* lobby);
    static int menu_thumbPageForGame(int id, ZDLobbyScene* lobby);
    // It shows its picture, and takes taps.
    static bool menu_thumbIsReady(int id, ZDLobbyScene* lobby);
    static stage::Vec2 menu_settingsBtnPos(ZDLobbyScene* lobby);

    // All four mean the close button where there is one, and else OK. The place is that of the way
    // back to the game where the coins aren't enough.
    static bool dialog_readyToClose(ZDDialog* dialog);
    static bool dialog_readyToOk(ZDDialog* dialog) { return dialog_readyToClose(dialog); }
    static stage::Vec2 dialog_closeBtnPos(ZDDialog* dialog);
    static stage::Vec2 dialog_okBtnPos(ZDDialog* dialog) { return dialog_closeBtnPos(dialog); }

    static stage::Vec2 scene_menuBtnPos(CommonScene* scene); // a machine's way home
    static stage::Vec2 slot_spinBtnPos(ZDMainScene* scene);
    static stage::Vec2 slot_betIncBtnPos(ZDMainScene* scene);
    static stage::Vec2 slot_betDecBtnPos(ZDMainScene* scene);
    static stage::Vec2 slot_helpBtnPos(ZDMainScene* scene);
    static bool slot_readyToSpin(ZDMainScene* scene);
    static int slot_freeGames(ZDMainScene* scene); // 1 while there are any
    static stage::Vec2 slot_spinWoFBtnPos(ZDWheelOfFortuneNode* wheel);
};

// The middle of the first one that isn't null.
stage::Vec2 buttonPos(const stage::Node* first, const stage::Node* second = nullptr);
