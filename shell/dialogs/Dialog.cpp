/*
 * Takes dialogs through opening, covering and leaving, with one registry that lists them by parent
 * node. `open` attaches a dialog and moves it to the end of its parent's list, and `setParent`
 * keeps the list in step when the node is attached or detached in another way. `close` marks the
 * dialog as closed and leaves the removal to an action, so a dialog can still be listed when it is
 * no longer open. The back key and the queries read the same lists, where a later place means
 * further in front.
 */
#include "shell/dialogs/Dialog.h"

#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "shell/ApplicationShell.h"
#include "shell/scenes/SceneProtocol.h"
#include "stage/Events.h"
#include "stage/Scenes.h"
#include "stage/actions/Actions.h"
#include "ui/Layout.h"

#include <algorithm>
#include <iterator>

namespace {

constexpr int backKeyPriority = 2;
constexpr int dialogZ = 10;
constexpr int bounceTag = 4;
constexpr int leavingTag = 5;

std::vector<Dialog*> withThoseAboveAllScenes(const stage::Node* parent)
{
    std::vector<Dialog*> all = Dialog::openDialogsFor(parent);
    // When the parent is itself the node above all scenes, its dialogs are in the list already and
    // must not come twice.
    if (const stage::Node* above = stage::scenes().getNotificationNode(); above != parent)
        std::ranges::copy(Dialog::openDialogsFor(above), std::back_inserter(all));
    return all;
}

// By another dialog on its screen, or by one that lies above all screens.
bool isCovered(const Dialog* dialog)
{
    const std::vector<Dialog*> all = withThoseAboveAllScenes(dialog->getParent());
    // The search starts at the dialog's own place, so those before it don't count. With A and B on
    // the screen and C above all scenes, A is covered by an open B or C, and B by C alone. One
    // that is leaving covers nothing.
    return std::any_of(std::ranges::find(all, dialog), all.end(), [dialog](const Dialog* other) {
        return other != dialog && other->isOpen();
    });
}

}

std::map<const stage::Node*, std::vector<Dialog*>> Dialog::_openDialogs;

Dialog::Dialog(): touchListener(stage::create<stage::TouchListener>())
{
    touchListener->swallows = true;
    touchListener->began = [this](stage::Touch* touch) { return onTouchBegan(touch); };
    ApplicationShell::getInstance().addBackBtnHandler(
        this, [this] { return backBtnHandler(); }, backKeyPriority);
}

Dialog::~Dialog()
{
    ApplicationShell::getInstance().removeBackBtnHandler(this);
    removeOpenDialog(this, getParent());
}

void Dialog::open(stage::Node* parent)
{
    if (opened)
        return;
    if (!parent)
        parent = SceneProtocol::contentNode();
    if (!parent)
        return;
    opened = true;
    // Opened again before it has left: it simply stays.
    stopActionsByTag(leavingTag);
    if (getParent() != parent) {
        // Keeps the dialog alive between the two parents, when the old one has let go of it.
        const stage::Ref<Dialog> held(this);
        removeFromParent(false);
        parent->addChild(this, dialogZ);
    }
    setLocalZ(dialogZ); // in front of those that opened since
    // `addChild` has listed it through `setParent`; taking it out first avoids a second entry and
    // puts a reopened dialog last.
    removeOpenDialog(this, getParent()); // a screen may have put it into its content
    _openDialogs[getParent()].push_back(this);
    CurrentDevice::forceDispatchEvent("DIALOG_OPENED", this);
    googleAnalytics_dialogOpen(dialogName());
}

void Dialog::close()
{
    if (!opened)
        return;
    // Cleared before the event goes out, so a listener may open the dialog again; that stops the
    // leaving action, and the check at the end sees `opened` and leaves it attached.
    opened = false;
    googleAnalytics_dialogClose(dialogName());
    stage::holdForThisFrame(this); // it may leave its parent at once, and its caller goes on
    runAction(stage::removeSelf())->setTag(leavingTag);
    CurrentDevice::forceDispatchEvent("DIALOG_CLOSED", this);
    // Actions wait while another screen covers this one; it would flash up when that goes.
    if (!opened && !isRunning())
        removeFromParent();
}

void Dialog::bounce()
{
    // A second bounce would take a scale from the middle of the first as its normal size.
    if (getActionByTag(bounceTag))
        return;
    // The dialog covers the screen from its lower left corner; its place keeps it centred.
    struct Step {
        float seconds;
        float scale;
    };
    constexpr Step steps[] = {{0, 0.9f}, {0.15f, 1.1f}, {0.15f, 0.95f}, {0.075f, 1}};
    const stage::Vec2 area{layoutSize().width + 2 * sideMargin(), layoutSize().height};
    const float scale = getScaleX();
    stage::ActionList scales;
    stage::ActionList places;
    for (const Step& step : steps) {
        scales.push_back(stage::scaleTo(step.seconds, scale * step.scale));
        // Half of what the scaling takes away goes to either side: with a width of 320, 0.9 gives
        // x = 16, 1.1 gives -16, and 1 ends at 0.
        places.push_back(stage::moveTo(step.seconds, (area - area * step.scale) / 2));
    }
    runAction(stage::together({stage::sequence(scales), stage::sequence(places)}))
        ->setTag(bounceTag);
}

void Dialog::setParent(stage::Node* parent)
{
    if (parent)
        _openDialogs[parent].push_back(this);
    else if (getParent())
        removeOpenDialog(this, getParent());
    // Comes last, because the branch above still needs the old parent to find the list.
    Node::setParent(parent);
}

void Dialog::onEnter()
{
    Node::onEnter();
    stage::events().add(touchListener.get(), this);
}

void Dialog::onLeft()
{
    Node::onLeft();
    stage::events().remove(touchListener.get());
}

std::vector<Dialog*> Dialog::openDialogsFor(const stage::Node* parent)
{
    const auto found = _openDialogs.find(parent);
    return found == _openDialogs.end() ? std::vector<Dialog*>() : found->second;
}

bool Dialog::isDialogOpenedOn(const stage::Node* parent, const std::string& name)
{
    for (const Dialog* dialog : openDialogsFor(parent))
        if (dialog->dialogName() == name)
            return true;
    return false;
}

std::vector<Dialog*> Dialog::dialogsInFront()
{
    return withThoseAboveAllScenes(SceneProtocol::contentNode());
}

void Dialog::closeOpenDialogs()
{
    // Goes through a copy of the list, which `close` can shorten at once.
    for (Dialog* dialog : openDialogsFor(SceneProtocol::contentNode()))
        dialog->close();
}

bool Dialog::backBtnHandler()
{
    if (!backBtnCallback || !isRunning() || isCovered(this))
        return false;
    // A copy, since the handler may replace the callback or destroy the dialog while it runs;
    // nothing of the dialog is touched afterwards.
    const auto handler = backBtnCallback;
    handler();
    return true;
}

void Dialog::removeOpenDialog(Dialog* dialog, const stage::Node* parent)
{
    const auto found = _openDialogs.find(parent);
    if (found == _openDialogs.end())
        return;
    std::erase(found->second, dialog);
    // No empty list stays behind under the address of a node that may be gone.
    if (found->second.empty())
        _openDialogs.erase(found);
}
