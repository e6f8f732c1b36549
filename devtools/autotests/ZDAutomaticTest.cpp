/*
 * Feeds a running test from the game's own events. The listeners set up in init hear of dialogs,
 * scenes and wheels; their handlers ask the matching hook and have the manager run the answer. The
 * other methods build sentences for the tests to put together, some with places read at once, some
 * with checks made only when the sentence runs. Nothing is heard before init, and stop or the
 * destructor takes the listeners away.
 */
#include "devtools/autotests/ZDAutomaticTest.h"

#include "devtools/autotests/OfferedButtons.h"
#include "devtools/autotests/ZDATManager.h"
#include "devtools/runner/Sentences.h"
#include "game/ZumoraGame.h"
#include "shell/Config.h"
#include "slot/dialogs/ShareCheckBox.h"
#include "slot/dialogs/ZDDialogWithFBShare.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/Events.h"
#include "ui/Layout.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

void interruptWith(const Sentences& sentences)
{
    if (!sentences.empty())
        ATManager::getInstance().run(sentences);
}

bool isAtRest(CommonScene* scene)
{
    const auto* const machine = dynamic_cast<ZDMainScene*>(scene);
    // A scene on its way out has a next scene, so it is not at rest though it still runs. A scene
    // that is no machine skips the last condition.
    return stage::scenes().getRunning() == scene && !stage::scenes().getNext()
        && stage::events().isEnabled() && Dialog::openDialogs() == 0
        && (!machine || machine->mayLeave());
}

stage::Vec2 middleOfArea(const ButtonSprite* button)
{
    return button->getParent()->toWorld(button->getClickableArea().center())
        - stage::Vec2{sideMargin(), 0};
}

}

ZDAutomaticTest::ZDAutomaticTest() = default;

ZDAutomaticTest::~ZDAutomaticTest() { removeListeners(); }

bool ZDAutomaticTest::init()
{
    // The data's type is taken from the handler, and a cast from void* is unchecked: a handler
    // must name the very pointer type that the event is sent with.
    const auto listen
        = [this]<class Data>(const char* event, void (ZDAutomaticTest::*heard)(Data*)) {
              listeners.emplace_back(stage::events().listen(
                  event, [this, heard](void* data) { (this->*heard)(static_cast<Data*>(data)); }));
          };
    listen("DIALOG_OPENED", &ZDAutomaticTest::whenDialogNotification);
    listen("SCENE_ENTERED", &ZDAutomaticTest::whenSceneNotification);
    listen("WOF_ENTERED", &ZDAutomaticTest::whenWoFNotification);
    // The scene that runs already counts as visited, so entering it again asks no hook until
    // another lobby or machine has come between.
    visited = stage::scenes().getRunning();
    return AutomaticTest::init();
}

void ZDAutomaticTest::stop()
{
    // The listeners go first, so that no hook answers for a stopped test; letting go of the scene
    // then ends this test's hold on it.
    removeListeners();
    visited = nullptr;
    AutomaticTest::stop();
}

void ZDAutomaticTest::removeListeners()
{
    // The list is emptied before the loop, so the destructor finds nothing left to remove after a
    // stop.
    for (const auto& listener : std::exchange(listeners, {}))
        stage::events().remove(listener.get());
}

// --- what happens meanwhile

void ZDAutomaticTest::whenDialogNotification(Dialog* dialog)
{
    if (auto* const framed = dynamic_cast<ZDDialog*>(dialog))
        interruptWith(whenDialog(framed));
}

void ZDAutomaticTest::whenSceneNotification(CommonScene* scene)
{
    if (visited == scene)
        return;
    // A scene of another kind leaves the mark alone. Machine, cover, machine asks for the machine
    // once; machine, lobby, machine asks twice.
    if (scene->sceneKindMask() & (SceneProtocol::lobbyKind | SceneProtocol::gameKind))
        visited = scene;
    interruptWith(whenScene(scene));
}

void ZDAutomaticTest::whenWoFNotification(ZDWheelOfFortuneNode* wheel)
{
    interruptWith(whenWoF(wheel));
}

Sentences ZDAutomaticTest::whenScene(CommonScene* scene)
{
    if (auto* const lobby = dynamic_cast<ZDLobbyScene*>(scene))
        return whenMenuScene(lobby);
    if (auto* const machine = dynamic_cast<ZDMainScene*>(scene))
        return whenMainSlotScene(machine);
    return whenCommonScene(scene);
}

// --- the lobby

ZDLobbyScene* ZDAutomaticTest::menuScene()
{
    return dynamic_cast<ZDLobbyScene*>(stage::scenes().getRunning());
}

ZDMainScene* ZDAutomaticTest::slotScene()
{
    return dynamic_cast<ZDMainScene*>(stage::scenes().getRunning());
}

Sentences ZDAutomaticTest::goToPageWithGame(int id, ZDLobbyScene* lobby)
{
    const int page = ZDATManager::menu_thumbPageForGame(id, lobby);
    if (page == ZDATManager::menu_currentPage(lobby))
        return {};
    // A test hurries: the page is there before its pictures, which take the taps.
    return {at_tap(ZDATManager::menu_pageBtnPos(page, lobby)), at_delay(0.5f),
            at_wait([id, lobby] { return ZDATManager::menu_thumbIsReady(id, lobby); }, {lobby})};
}

Sentences ZDAutomaticTest::downloadGame(int id, ZDLobbyScene* lobby)
{
    // The condition for the tap is settled while the list is made, but the wait looks again each
    // time it is checked.
    return {at_cond(!ZDATManager::isGameDownloaded(id),
                    at_tap(ZDATManager::menu_thumbPosForGame(id, lobby))),
            at_wait([id] { return ZDATManager::isGameDownloaded(id); })};
}

Sentences ZDAutomaticTest::openGame(int id, ZDLobbyScene* lobby)
{
    Sentences list = downloadGame(id, lobby);
    // The place is worked out now, before the download ends, so the page must not turn in between.
    list.push_back(at_tap(ZDATManager::menu_thumbPosForGame(id, lobby)));
    return list;
}

// --- everywhere

// The buttons take turns, as one of them may do nothing.
Sentences ZDAutomaticTest::playOn(CommonScene* scene, std::function<Sentences()> then)
{
    // The reference keeps the scene alive until the sentence has run, and the generator is called
    // only then, with the state of that moment.
    const auto goOn = [this, held = stage::Ref(scene), then = std::move(then)] {
        if (isAtRest(held.get()))
            return then();
        Sentences list;
        // The count goes on from call to call: with two buttons on offer and presses at 5, the
        // second is tapped, and the first next time.
        if (const auto offered = offeredButtons(); !offered.empty())
            list = {at_tap(middleOfArea(offered[presses++ % offered.size()])), at_delay(0.5f)};
        // No loop and no deep recursion: the call only adds another wait and push, which run after
        // the tap.
        append(list, playOn(held.get(), then));
        return list;
    };
    return {at_wait([scene] { return isAtRest(scene) || !offeredButtons().empty(); }, {scene}),
            at_push(goOn)};
}

bool ZDAutomaticTest::isFBShareDialog(ZDDialog* dialog)
{
    return dynamic_cast<ZDDialogWithFBShare*>(dialog) != nullptr;
}

stage::Action* ZDAutomaticTest::dontShare(ZDDialog* dialog)
{
    // The kind of dialog is settled now, while it surely exists; the setting is read when the
    // sentence runs. As the call toggles, it must be made only while sharing is on.
    return at_func([shares = isFBShareDialog(dialog)] {
        if (shares && Config::getInstance().shareStories())
            ShareCheckBox::toggleShareStories();
    });
}

stage::Action* ZDAutomaticTest::addCoins()
{
    return at_func([] { ZumoraGame::getInstance().addCredits(1'000'000, "Testing", true); });
}

Sentences ZDAutomaticTest::failure(const std::string& why)
{
    return {at_result(std::make_shared<ATAssertionFailed>(why))};
}

Sentences ZDAutomaticTest::success() { return {at_result(std::make_shared<ATTestPassed>())}; }
