/*
 * Makes the actions that announce a won wheel: the message opens in an instant call, so the
 * symbol's match action follows at once in the sequence.
 */
#include "titles/common/wheels/Announcement.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "ui/text/LocalizedString.h"

stage::FiniteTimeAction* wheelMessage(ZDReelsNode& title)
{
    // The text is looked up when the action runs.
    return stage::call([scene = title.mainScene()] {
        scene->showActiveMessage(LocalizedString("WOF_MATCHED"), ZDMessageWindow::Slide, 1);
    });
}

stage::FiniteTimeAction* announceWheel(ZDReelsNode& title, int row)
{
    return stage::sequence(
        {wheelMessage(title),
         stage::on(title.symbolSpriteAt(centreReel, row), title.getMatchAction(centreReel, row))});
}
