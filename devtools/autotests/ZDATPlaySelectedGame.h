#pragma once

#include "devtools/autotests/ZDAutomaticTest.h"

// Looks at the pay table of the machine on the screen, and spins until it is stopped.
class ZDATPlaySelectedGame: public ZDAutomaticTest {
public:
    static std::string name() { return "Test Game"; }
    static std::string description() { return "Tests the game selected"; }

    Sentences sentences() override;

protected:
    Sentences whenDialog(ZDDialog* dialog) override;
    // One spin, and then this again.
    Sentences whenMainSlotScene(ZDMainScene* scene) override;
    Sentences whenWoF(ZDWheelOfFortuneNode* wheel) override;

private:
    bool tapsHelpFirst = true;
};

// The same, 1000 times, with the title that is being made; it fails while there is none.
class ZDATPlayNewGame: public ZDATPlaySelectedGame {
public:
    static std::string name() { return "Play new Game"; }
    static std::string description() { return "Spins 1000 times next game in production"; }

    Sentences sentences() override;
    static int nextGameInProduction() { return -254; }

protected:
    Sentences whenMainSlotScene(ZDMainScene* scene) override;

private:
    int spinsLeft = 1000;
};
