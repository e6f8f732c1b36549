/*
 * Checks in which order scenes, transitions and the notification node are told that they enter,
 * leave and are cleaned up. Told wraps a node type and writes each of these calls into the
 * fixture's log. A test asks scenes() for a change, lets change() run one frame, in which the
 * change is carried out, and compares the lines logged. The scene that the fixture starts with is
 * not Told, so its own leaving never shows in a log.
 */
#include "stage/Events.h"
#include "stage/Timers.h"
#include "stage/Transition.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Canvas.h"
#include "stage/nodes/DrawNode.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using namespace stage;
using testing::Contains;
using testing::ElementsAre;

using Log = std::vector<std::string>;

// Tells of its comings and goings.
template<class Base>
struct Told: Base {
    // The base class runs first and the line is written after it, here and in the methods below.
    // What a node passes on to its children or scenes is therefore logged before its own line,
    // which is why a transition comes after the scenes it handles.
    void onEnter() override { Base::onEnter(), tell("enters"); }
    void onEntered() override { Base::onEntered(), tell("has entered"); }
    void onLeave() override { Base::onLeave(), tell("leaves"); }
    void onLeft() override { Base::onLeft(), tell("has left"); }
    void cleanUp() override { Base::cleanUp(), tell("is cleaned up"); }
    void tell(const char* what)
    {
        // The log is set only after create() has returned, so calls made before that go
        // unrecorded.
        if (log)
            log->push_back(this->getName() + " " + what);
    }
    Log* log = nullptr;
};

class ScenesTest: public OnStage {
protected:
    // The Ref it returns lets a test ask about a scene after it has left the stack. Without one,
    // only the stack keeps it.
    template<class Base = Scene, class... Arguments>
    Ref<Base> told(const char* name, Arguments... arguments)
    {
        auto* made = create<Told<Base>>(arguments...);
        made->setName(name);
        made->log = &log;
        return made;
    }
    // What is told in the next frame.
    Log change()
    {
        // Cleared first, so lines caused between two changes, such as those of adding a child, are
        // dropped. The frame takes 0 seconds, so no transition runs out in it.
        log.clear();
        frame();
        return log;
    }

    Log log;
};

TEST_F(ScenesTest, TheOldSceneIsOutBeforeTheNewOneEnters)
{
    const Ref<Scene> lobby = told("lobby");
    scenes().replace(lobby.get());
    EXPECT_THAT(change(), ElementsAre("lobby enters", "lobby has entered"));

    scenes().push(told("game").get());
    EXPECT_EQ(scenes().getRunning(), lobby.get()) << "until the end of the frame";
    // The stack changes at once, the running scene only with the next frame.
    EXPECT_EQ(scenes().getTop()->getName(), "game");
    // A pushed-over scene leaves but is not cleaned up, since it will be shown again; replace()
    // and pop() below do clean up the scene they take away.
    EXPECT_THAT(change(),
                ElementsAre("lobby leaves", "lobby has left", "game enters", "game has entered"));

    scenes().replace(told("bonus").get());
    EXPECT_THAT(change(),
                ElementsAre("game leaves", "game has left", "game is cleaned up", "bonus enters",
                            "bonus has entered"));

    scenes().pop();
    EXPECT_THAT(change(),
                ElementsAre("bonus leaves", "bonus has left", "bonus is cleaned up", "lobby enters",
                            "lobby has entered"));
    EXPECT_FALSE(stage->hasEnded());
    // This takes the last scene from the stack, which ends the stage without waiting for another
    // frame.
    scenes().pop();
    EXPECT_TRUE(stage->hasEnded());
}

TEST_F(ScenesTest, TwoChangesInOneFrameAreOneChangeToTheLastTarget)
{
    scenes().replace(told("lobby").get());
    frame();
    scenes().push(told("game").get());
    frame();
    scenes().push(told("bonus").get());
    frame();
    // The stack is lobby, game, bonus. Popping leaves lobby on top, and login then takes its place
    // in the same frame, so lobby is cleaned up without entering in between.
    scenes().popToFirst();
    scenes().replace(told("login").get());
    EXPECT_EQ(scenes().getStack().size(), 1u);
    EXPECT_THAT(change(),
                ElementsAre("bonus leaves", "bonus has left", "bonus is cleaned up",
                            "game is cleaned up", "lobby is cleaned up", "login enters",
                            "login has entered"));
    scenes().push(told("never shown").get());
    scenes().pop();
    // Login is on top before and after, so it hears nothing. The scene that was never shown is
    // still cleaned up, but neither enters nor leaves.
    EXPECT_THAT(change(), ElementsAre("never shown is cleaned up"));
}

TEST_F(ScenesTest, ACallMayReplaceTheSceneThatRunsIt)
{
    scene->runAction(
        sequence({call([this] {
                      scenes().replace(told("next").get());
                      // The action belongs to the scene that has just been replaced, so that scene
                      // must stay alive and running until its actions for this frame are done,
                      // including the second call.
                      scene->setName("still in use");
                  }),
                  wait(0.0f), call([this] { EXPECT_EQ(scenes().getRunning(), scene); })}));
    EXPECT_THAT(change(), ElementsAre("next enters", "next has entered"));
}

// A click leaves the screen and has something to do on the one below.
TEST_F(ScenesTest, WhatIsAskedForTheNextFrameFindsTheNewScene)
{
    const Ref<Scene> game = told("game");
    scenes().push(game.get());
    timers().setOnce(this, "key", Timers::nextFrame, [&] {
        EXPECT_EQ(scenes().getRunning(), game.get());
        log.push_back("called");
    });
    frames(2, 0);
    // The check inside the callback proves nothing if the callback never runs, so the log has to
    // show that it did.
    EXPECT_THAT(log, Contains("called"));
}

TEST_F(ScenesTest, ATransitionSeesOneSceneOffAndTheOtherIn)
{
    struct Curtain: Transition {
        // One second, while the frames of this test take none: the curtain ends only when the test
        // calls finish() itself.
        bool init(Scene* incoming) { return initWithDuration(1, incoming); }
        using Transition::finish;
        using Transition::hideOutgoingShowIncoming;
    };
    const Ref<Scene> lobby = told("lobby");
    scenes().replace(lobby.get());
    frame();
    for (const bool pushes : {true, false}) {
        const char* how = pushes ? "pushed" : "replaced";
        const Ref<Scene> game = told("game");
        const Ref<Curtain> curtain = told<Curtain>("curtain", game.get());
        events().setEnabled(true); // whatever somebody does on the way
        if (pushes)
            scenes().push(curtain.get());
        else
            scenes().replace(curtain.get());
        // While the curtain is up, both scenes are halfway: lobby has not been told that it has
        // left, nor game that it has entered. Both follow after finish().
        EXPECT_THAT(
            change(),
            ElementsAre("lobby leaves", "game enters", "curtain enters", "curtain has entered"))
            << how;
        EXPECT_FALSE(events().isEnabled());
        EXPECT_EQ(scenes().getRunning(), curtain.get());
        // A child added during the transition has missed the start, but must still hear that it
        // has entered, together with its scene.
        auto* late = create<Told<Node>>();
        late->log = &log;
        game->addChild(late, 0, "late child");

        curtain->hideOutgoingShowIncoming();
        EXPECT_FALSE(lobby->isVisible());
        curtain->finish();
        Log expected{"curtain leaves",        "lobby has left",         "curtain has left",
                     "curtain is cleaned up", "late child has entered", "game has entered"};
        // Only a replaced lobby is cleaned up, and this happens before the curtain's own clean-up,
        // at index 3 of the list.
        if (!pushes)
            expected.insert(expected.begin() + 3, "lobby is cleaned up");
        EXPECT_EQ(change(), expected) << how;
        EXPECT_TRUE(events().isEnabled());
        EXPECT_EQ(scenes().getRunning(), game.get());
        EXPECT_EQ(scenes().getStack().size(), pushes ? 2u : 1u);
        EXPECT_TRUE(lobby->isVisible()) << "or it stays hidden when it is revealed";
        if (pushes) {
            // Brings lobby back as the running scene, which the second round needs as its start.
            scenes().pop();
            EXPECT_THAT(change(), Contains("lobby has entered"));
        }
    }
}

TEST_F(ScenesTest, AnOvertakenTransitionLeavesNothingHalfShown)
{
    const Ref<Scene> lobby = told("lobby");
    scenes().replace(told<FadeTransition>("fade", 1.0f, lobby.get()).get());
    frame();
    scenes().push(told("game").get());
    // The fade itself does not stay on the stack below game: it is cleaned up, and lobby, its
    // target, takes its place and is found there by the pop below.
    EXPECT_THAT(change(),
                ElementsAre("fade leaves", "lobby leaves", "lobby has left", "fade has left",
                            "fade is cleaned up", "game enters", "game has entered"));
    EXPECT_TRUE(events().isEnabled());
    scenes().pop();
    frame();
    EXPECT_EQ(scenes().getRunning(), lobby.get());
    EXPECT_TRUE(lobby->isVisible());

    scenes().push(told<FadeTransition>("fade", 1.0f, told("bonus").get()).get());
    frame();
    scenes().popToFirst();
    scenes().replace(told("login").get());
    // Lobby was told that it leaves when the fade began, so only the second half is still due.
    // Bonus had entered and needs both halves.
    EXPECT_THAT(change(),
                ElementsAre("fade leaves", "lobby has left", "bonus leaves", "bonus has left",
                            "fade has left", "fade is cleaned up", "bonus is cleaned up",
                            "lobby is cleaned up", "login enters", "login has entered"));
}

// Its time may run out while the next transition is on its way.
TEST_F(ScenesTest, ATransitionOvertakenByAnotherOneStillSeesItsScenesOff)
{
    const Ref<Scene> lobby = told("lobby");
    scenes().replace(create<FadeTransition>(0.25f, lobby.get()));
    frame();
    const Ref<Scene> game = told("game");
    // The first fade has 0.25 s and is still running when this one begins. Its time runs out
    // within these 4 s, and that must neither bring lobby back nor tell it anything twice.
    scenes().replace(create<FadeTransition>(4.0f, game.get()));
    log.clear();
    frames(10, 1);
    EXPECT_THAT(log,
                ElementsAre("game enters", "lobby leaves", "lobby has left", "lobby is cleaned up",
                            "game has entered"));
    EXPECT_EQ(scenes().getRunning(), game.get());
    EXPECT_TRUE(events().isEnabled());
}

TEST_F(ScenesTest, AFadeShowsTheOldSceneFirstAndThenTheNewOne)
{
    auto* next = create<Scene>();
    const Ref<Scene> before = scene;
    scenes().replace(create<FadeTransition>(0.75f, next));
    frame();
    frames(2, 0.3f);
    // Exactly one of the two scenes is visible at a time: the old one through the two frames of
    // 0.3 s, the new one after a further 0.1 s.
    EXPECT_TRUE(before->isVisible());
    EXPECT_FALSE(next->isVisible());
    frame(0.1f);
    EXPECT_FALSE(before->isVisible());
    EXPECT_TRUE(next->isVisible());
    frames(2, 0.4f);
    EXPECT_EQ(scenes().getRunning(), next);
    EXPECT_FALSE(create<FadeTransition>(1.0f, nullptr));
}

TEST_F(ScenesTest, TheNotificationNodeRunsFromTheMomentItIsSetAndThroughAllChanges)
{
    const Ref<Node> node = told<Node>("node");
    scenes().setNotificationNode(node.get());
    // No frame has passed: the node enters within the call that sets it, and leaves the same way
    // below.
    EXPECT_THAT(log, ElementsAre("node enters", "node has entered"));
    node->runAction(moveTo(1, {8, 0}));
    scenes().replace(create<Scene>());
    frame();
    frame(0.5f);
    // Half of the way after 0.5 s: the change of scene has neither stopped nor restarted the
    // action.
    EXPECT_EQ(node->getPosition().x, 4);
    log.clear();
    scenes().setNotificationNode(nullptr);
    EXPECT_THAT(log, ElementsAre("node leaves", "node has left", "node is cleaned up"));
}

TEST_F(ScenesTest, TheNotificationNodeIsDrawnAboveEverythingOfTheScene)
{
    const auto box = [](Color color, float globalZ) {
        auto* made = create<ColorBox>(color, 255, Size{10, 10});
        made->setGlobalZ(globalZ);
        return made;
    };
    auto* notification = create<Node>();
    notification->addChild(box(Color::red, 0));
    notification->addChild(box(Color::blue, -1));
    scenes().setNotificationNode(notification);
    scene->addChild(box(Color::green, 5));
    scene->addChild(box(Color::white, 0));
    // The test reads the list of items from its own canvas, so the drawing order is checked
    // without any pixels.
    Canvas canvas;
    scenes().draw(canvas);
    std::vector<int> reds;
    for (const DrawItem& item : canvas.getItems())
        reds.push_back(canvas.getVertices()[static_cast<std::size_t>(item.first)].color[0]);
    // Global order counts only within the scene and within the notification node. Sorted all
    // together, blue at -1 would come first and green at 5 last, giving 0, 255, 255, 0.
    EXPECT_THAT(reds, ElementsAre(255, 0, 0, 255)); // white, green, blue, red
}

TEST_F(ScenesTest, TheSceneFillsTheDesignArea)
{
    // The scene is created without a size, so it has to take that of the design area set by the
    // fixture.
    EXPECT_EQ(scene->getBoundingBox(), Rect(0, 0, 480, 320));
}

}
