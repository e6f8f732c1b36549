#pragma once

#include "devtools/runner/AutomaticTest.h"

#include <functional>

class Dialog;
class ZDDialog;
class ZDLobbyScene;
class ZDMainScene;
class ZDWheelOfFortuneNode;

namespace stage {
class EventListener;
}

// The base of this edition's tests. Whenever a dialog opens, a scene is entered or a wheel shows,
// it asks one of its hooks, and plays what that answers before it goes on with what it was doing.
//
// Places, pages and conditions are read when a list is made; what must be fresh goes into
// `at_push`.
class ZDAutomaticTest: public AutomaticTest {
public:
    ZDAutomaticTest();
    ~ZDAutomaticTest() override;
    bool init();
    void stop() override;

protected:
    virtual Sentences whenDialog(ZDDialog*) { return {}; }
    virtual Sentences whenCommonScene(CommonScene*) { return {}; }
    // Once for a scene: not again when another one has covered it for a while.
    virtual Sentences whenMenuScene(ZDLobbyScene*) { return {}; }
    virtual Sentences whenMainSlotScene(ZDMainScene*) { return {}; }
    virtual Sentences whenWoF(ZDWheelOfFortuneNode*) { return {}; }
    Sentences whenScene(CommonScene* scene);

    // The running scene; null when it is of another kind.
    static ZDLobbyScene* menuScene();
    static ZDMainScene* slotScene();

    static Sentences goToPageWithGame(int id, ZDLobbyScene* lobby);
    // For a title on the page in view.
    static Sentences downloadGame(int id, ZDLobbyScene* lobby);
    static Sentences openGame(int id, ZDLobbyScene* lobby);

    // Presses whatever the game waits for, until the scene stands without a dialog and, if it is a
    // machine, may be left; then comes what the generator makes. The scene lives as long.
    Sentences playOn(CommonScene* scene, std::function<Sentences()> then);

    static bool isFBShareDialog(ZDDialog* dialog);
    // Takes the tick out of a dialog that would share its result.
    static stage::Action* dontShare(ZDDialog* dialog);
    static stage::Action* addCoins();
    static Sentences failure(const std::string& why);
    static Sentences success();

    static constexpr float speed = 10;

private:
    void whenDialogNotification(Dialog* dialog);
    void whenSceneNotification(CommonScene* scene);
    void whenWoFNotification(ZDWheelOfFortuneNode* wheel);
    void removeListeners();

    std::vector<stage::Ref<stage::EventListener>> listeners;
    stage::Ref<stage::Scene> visited; // the last lobby or machine
    std::size_t presses = 0;
};
