#pragma once

#include "slot/machine/course/Mechanism.h"
#include "stage/actions/Action.h"
#include "titles/common/freegames/FreeGamesDesign.h"

class ZDReelsNodeWithBonus;

// Keeps a machine's look in step with its free games. A player who cuts the showing of the prizes
// short can't leave the wrong one up: every play starts in the look of its slot.
class FreeGamesLook: public Mechanism {
public:
    using Fade = std::function<Action*(bool in, float seconds)>;

    FreeGamesLook(ZDReelsNodeWithBonus& title, Fade fade);
    // Before the machine's own `init`.
    void setUp(const games::Look& declared);
    std::string backgroundFile() const; // "" for none

    // The step that brings the look in, if this is its moment; else null.
    Action* stepAt(games::When moment);
    void gamesStarted();
    void gamesFinished();

    void willPlay() override;

private:
    void show(bool in);

    ZDReelsNodeWithBonus& title;
    Fade fade;
    games::Look design;
    bool shown = false;
    stage::Ref<Action> fading;
    int lateFadeOut = 0; // the callback that waits for the last prizes
};
