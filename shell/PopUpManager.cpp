/*
 * Collects pop-ups by name and then shows them in order of priority. start opens the collection,
 * and run closes it when the time is up or the last awaited answer arrives. showNextPopUp shows
 * one and stops; a closing event or the watch on its scene then asks for the next through
 * postShowNext. The queue ends when no action has anything to show.
 */
#include "shell/PopUpManager.h"

#include "game/ZumoraGame.h"
#include "shell/dialogs/Dialog.h"
#include "shell/scenes/CustomDirector.h"
#include "shell/scenes/SceneProtocol.h"
#include "stage/Scenes.h"
#include "stage/Timers.h"

#include <algorithm>

namespace {

constexpr float collectingSeconds = 5;
constexpr const char* watchKey = "PopUpManager::watchScene";

std::string callbackKey(int number) { return "PopUpManagerCallback#" + std::to_string(number); }

// Input is off from the moment at which the game begins to wait for another screen.
bool isChangingScenes()
{
    const SceneProtocol* scene = SceneProtocol::runningScene();
    return stage::scenes().getNext() || !stage::events().isEnabled()
        || (scene && scene->sceneKindMask() == SceneProtocol::transitionKind);
}

// One that closes later and then calls for the next pop-up.
bool isAnotherDialogOpen()
{
    return std::ranges::any_of(Dialog::dialogsInFront(), [](const Dialog* dialog) {
        return dialog->isOpen() && dialog->showPopUpsOnClose();
    });
}

}

PopUpManager::PopUpManager()
    : dialogClosed(stage::events().listen("DIALOG_CLOSED",
                                          [this](void* dialog) {
                                              if (static_cast<Dialog*>(dialog)->showPopUpsOnClose())
                                                  postShowNext();
                                          })),
      dailySpinClosed(
          stage::events().listen("DAILY_SPIN_CLOSED", [this](void*) { postShowNext(); }))
{
}

PopUpManager::~PopUpManager()
{
    // The timers and listeners call back into this object, so they must go before it does.
    stage::timers().cancelAll(this);
    stage::events().remove(dialogClosed.get());
    stage::events().remove(dailySpinClosed.get());
}

void PopUpManager::start(std::function<void()> onStart)
{
    cancelCallback(startTimer);
    startCallback = std::move(onStart);
    running = false;
    collecting = true;
    popUps.clear();
    // If run has already happened by then, collecting is false and this late call does nothing.
    startTimer = postCallback([this] { run(); }, collectingSeconds);
}

void PopUpManager::registerPopUp(const std::string& name, int priority, bool waitForConditions)
{
    const bool isFulfilled = fulfilledAhead.erase(name) > 0;
    popUps[name] = {priority, waitForConditions && !isFulfilled, [] { return false; }};
}

void PopUpManager::setPopUpAction(const std::string& name, std::function<bool()> action)
{
    const auto found = popUps.find(name);
    if (found != popUps.end())
        found->second.action = std::move(action);
}

void PopUpManager::setConditionsFulfilled(const std::string& name, bool fulfilled)
{
    // An unknown name returns before the check below, so it can't start the showing.
    const auto found = popUps.find(name);
    if (found == popUps.end())
        return;
    if (fulfilled)
        found->second.waiting = false;
    else
        popUps.erase(found);
    if (isReadyToRun())
        run();
}

void PopUpManager::fulfilConditionsNowOrAhead(const std::string& name)
{
    if (popUps.contains(name))
        setConditionsFulfilled(name, true);
    else
        fulfilledAhead.insert(name);
}

bool PopUpManager::isReadyToRun() const
{
    return std::none_of(popUps.begin(), popUps.end(),
                        [](const auto& entry) { return entry.second.waiting; });
}

bool PopUpManager::run()
{
    if (!collecting || ZumoraGame::getInstance().popUpsSuppressed)
        return false;
    running = true;
    collecting = false;
    // Called through a copy, since the callback may call start, which replaces startCallback. The
    // callback runs even if no pop-up was registered.
    const auto started = startCallback;
    started();
    return showNextPopUp();
}

bool PopUpManager::showNextPopUp()
{
    cancelCallback(nextTimer);
    if (!running)
        return false;
    if (isChangingScenes() || isLastPopUpInTheWay()) {
        // Tries again in the next frame, for as long as the screen is busy.
        postShowNext();
        return true;
    }
    const stage::Scene* const before = stage::scenes().getTop();
    if (isAnotherDialogOpen()) {
        watchScene(before);
        return true;
    }
    while (running && !popUps.empty()) {
        // Among equal priorities the name decides, as the map is sorted by it: b with 2, c with 1
        // and a with 1 show as a, c, b.
        const auto next
            = std::min_element(popUps.begin(), popUps.end(), [](const auto& a, const auto& b) {
                  return a.second.priority < b.second.priority;
              });
        // Copied and erased before the action runs, because the action may itself change the map
        // or call start, which also ends this loop.
        const PopUpInfo popUp = next->second;
        popUps.erase(next);
        // One that is still waiting at its turn is dropped, not put off.
        if (!popUp.waiting && popUp.action()) {
            watchScene(before);
            return true;
        }
    }
    running = false;
    forgetScene();
    return false;
}

// It is a screen that still stands, or a dialog on one that is covered.
bool PopUpManager::isLastPopUpInTheWay() const
{
    return CustomDirector::isSceneStacked(shownOn)
        && (isScreenOfItsOwn || shownOn != stage::scenes().getTop());
}

// A dialog that goes with its scene never tells that it has closed.
void PopUpManager::watchScene(const stage::Scene* topBefore)
{
    shownOn = stage::scenes().getTop();
    // A new top scene with the old one still beneath it means that the pop-up pushed a screen and
    // not a dialog.
    isScreenOfItsOwn = shownOn != topBefore && CustomDirector::isSceneStacked(topBefore);
    const auto look = [this](float) {
        if (CustomDirector::isSceneStacked(shownOn))
            return;
        // With a transition as second of two scenes, shownAtDepth is 2. Once the real screen has
        // replaced it, getStack()[1] is that screen and the watch moves to it; when that is
        // popped, one scene is left and the next pop-up is due.
        if (isScreenOfItsOwn && stage::scenes().getStack().size() >= shownAtDepth) {
            shownOn = stage::scenes().getStack()[shownAtDepth - 1].get(); // its transition is over
            return;
        }
        forgetScene();
        postShowNext();
    };
    shownAtDepth = stage::scenes().getStack().size();
    stage::timers().set(this, watchKey, look, 0);
}

void PopUpManager::forgetScene()
{
    shownOn = nullptr;
    stage::timers().cancel(this, watchKey);
}

int PopUpManager::postCallback(std::function<void()> function, float delay)
{
    static int lastNumber = 0;
    // Numbers start at 1, so the initial 0 in startTimer and nextTimer matches no callback. A key
    // for each number keeps callbacks from replacing one another.
    stage::timers().setOnce(this, callbackKey(++lastNumber), delay, std::move(function));
    return lastNumber;
}

void PopUpManager::cancelCallback(int number) { stage::timers().cancel(this, callbackKey(number)); }

// However many ask for it in a frame, one shows.
void PopUpManager::postShowNext()
{
    cancelCallback(nextTimer);
    nextTimer = postCallback([this] { showNextPopUp(); }, stage::Timers::nextFrame);
}
