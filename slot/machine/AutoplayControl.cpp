// The plays that start by themselves.

#include "shell/Dialog.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"

void ZDReelsNode::beginAutoplay()
{
    autoplay.begin();
    autospin();
}

// With free spins left the end is only noted; startNextPlay calls this again once they are used
// up.
void ZDReelsNode::endAutoplay()
{
    if (!autoplay.isActive())
        return;
    if (freeSpins() > 0) {
        autoplay.endAfterFreeSpins();
        return;
    }
    autoplay.end();
    playEnd();
}

void ZDReelsNode::resumeAutoplay()
{
    if (autoplay.isPaused())
        autoplay.resume();
    else
        autoplay.begin();
    spinIfEnable();
}

void ZDReelsNode::autospin()
{
    if (Dialog::openDialogs() > 0)
        autoplay.pause();
    else
        startNextPlay();
}

void ZDReelsNode::dialogClosedCallback()
{
    // Autoplay resumes only after the last dialog has closed; while another is open, autospin
    // pauses it again.
    if (Dialog::openDialogs() == 0)
        autoplay.resume();
    autospin();
}

void ZDReelsNode::startNextPlay()
{
    // Asked first, because autoplay is still active here and would otherwise start one more play.
    if (autoplay.isToEnd(freeSpins()))
        endAutoplay();
    else if (autoplay.startsNextPlay(freeSpins()))
        spinIfEnable();
}

void ZDReelsNode::spinIfEnable()
{
    if (scene->isSpinButtonEnabled())
        repeatBet();
}
