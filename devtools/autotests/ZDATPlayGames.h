#pragma once

#include "devtools/autotests/ZDAutomaticTest.h"

// Walks through the catalogue from the lobby: downloads a title, opens it, looks at its pay table,
// spins 100 times, goes home and removes the title again. Titles under maintenance are left out. A
// walk that was interrupted goes on where it stopped, whichever of the three tests takes it up.
class ZDATPlayGames: public ZDAutomaticTest {
public:
    static std::string name() { return "Play Games"; }
    static std::string description() { return "Play 100 spins on each game"; }

    void run() override;
    Sentences sentences() override;

    static int nextGameToOpen() { return _nextGameToOpen; }
    static void setNextGameToOpen(int id) { _nextGameToOpen = id; }
    static void setLastGameToOpen(int id) { _lastGameToOpen = id; }

protected:
    Sentences whenDialog(ZDDialog* dialog) override;
    Sentences whenMenuScene(ZDLobbyScene* lobby) override;
    Sentences whenMainSlotScene(ZDMainScene* scene) override;

    virtual int fromGame() const { return 0; }
    virtual int toGame() const { return _lastGameToOpen; }
    // What to do next at a machine that rests.
    virtual Sentences whenMainSlotScene(ZDMainScene* scene, bool first);
    Sentences leave(ZDMainScene* scene);

private:
    Sentences removeLastGame(ZDLobbyScene* lobby) const;
    Sentences openNextGame(ZDLobbyScene* lobby);
    static Sentences acceptBigWin(ZDDialog* dialog);

    static int _nextGameToOpen;
    static int _lastGameToOpen;
    int spinsLeft = 0;
    int currentGame = 0;
};

// The same walk; it leaves each title at once.
class ZDATOpenGames: public ZDATPlayGames {
public:
    static std::string name() { return "Open Games"; }
    static std::string description() { return "Opens/closes all games"; }

protected:
    Sentences whenMainSlotScene(ZDMainScene* scene, bool) override { return leave(scene); }
};

// The same walk; it leaves a picture of each pay table in the game's folder.
class ZDATScreenshotPayTable: public ZDATPlayGames {
public:
    static std::string name() { return "Screenshot PayTables"; }
    static std::string description() { return "Take screenshots of all paytables"; }

protected:
    Sentences whenDialog(ZDDialog* dialog) override;
    Sentences whenMainSlotScene(ZDMainScene* scene, bool first) override;
};
