/*
 * Finds the buttons that the game is waiting on. waitingNode picks the part of the screen that
 * holds them, a dialog before the scene, and collectButtons then gathers from that part the
 * buttons that can be pressed.
 */
#include "devtools/autotests/OfferedButtons.h"

#include "shell/dialogs/ZDDialog.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "ui/HotTip.h"
#include "ui/buttons/ButtonSprite.h"

#include <set>

namespace {

// Goes depth first, parents before children. A hidden or ignored node cuts off everything below
// it, so a button in a hidden panel isn't found even if it is visible itself.
void collectButtons(stage::Node* node, std::vector<ButtonSprite*>& found)
{
    static const std::set<std::string> ignored{"Top bar", "Bottom bar", "ZDTournamentNode",
                                               "Feature info"};
    if (!node->isVisible() || ignored.contains(node->getName()) || dynamic_cast<HotTip*>(node))
        return;
    if (auto* const button = dynamic_cast<ButtonSprite*>(node))
        if (button->isEnabled() && button->clickCallback)
            found.push_back(button);
    for (const auto& child : node->getChildren())
        collectButtons(child.get(), found);
}

// OK goes before the close button. With neither, the whole dialog is searched, which finds the
// items of a pick.
stage::Node* answerTo(Dialog* dialog)
{
    auto* const framed = dynamic_cast<ZDDialog*>(dialog);
    if (framed && framed->okButton())
        return framed->okButton();
    return framed && framed->closeBtn() ? framed->closeBtn() : dialog;
}

// Null where nothing waits.
stage::Node* waitingNode()
{
    auto* const scene = dynamic_cast<CommonScene*>(stage::scenes().getRunning());
    if (!scene)
        return nullptr;
    if (const auto dialogs = Dialog::dialogsInFront(); !dialogs.empty())
        return answerTo(dialogs.back());
    const auto* const machine = dynamic_cast<ZDMainScene*>(scene);
    if (!machine)
        return scene->sceneKindMask() & SceneProtocol::lobbyKind ? nullptr : scene;
    // An offered spin is asked for before the busy state, so it narrows the answer to the spin
    // button even while the reels are busy.
    if (machine->reelsNode()->isSpinOffered())
        return machine->spinButton();
    return machine->reelsNode()->isBusy() ? scene : nullptr;
}

}

std::vector<ButtonSprite*> offeredButtons()
{
    std::vector<ButtonSprite*> buttons;
    if (stage::Node* const waiting = waitingNode())
        collectButtons(waiting, buttons);
    return buttons;
}
