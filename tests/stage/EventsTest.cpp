/*
 * Sends touches, keys and named events through the dispatcher and compares who heard them, in
 * order. Listeners from the fixture append their names to a shared log; heardBy clears it, runs a
 * deed and returns what was added. Touches are mostly fed straight to events(), while one test
 * goes through view() to check the conversion from window pixels to points. Several tests remove
 * listeners or nodes while a touch or dispatch is under way, since delivery must cope with that.
 */
#include "stage/Events.h"

#include "stage/Touch.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using namespace stage;
using testing::ElementsAre;

class EventsTest: public OnStage {
protected:
    // Claims every touch and writes down what it hears.
    Ref<TouchListener> listener(const std::string& name, bool claims = true)
    {
        // The result is often a temporary whose Ref ends with the statement, so the dispatcher has
        // to hold the listener itself once it is added.
        auto* made = create<TouchListener>();
        made->began = [this, name, claims](Touch*) {
            log.push_back(name);
            return claims;
        };
        made->moved = [this, name](Touch*) { log.push_back(name + " moved"); };
        made->ended = [this, name](Touch*) { log.push_back(name + " ended"); };
        made->cancelled = [this, name](Touch*) { log.push_back(name + " cancelled"); };
        return made;
    }
    // Ties the listener to the node, so its turn depends on where the node is drawn and not on a
    // fixed priority.
    Node* nodeWith(Node* parent, int z, const std::string& name)
    {
        auto* node = create<Node>();
        parent->addChild(node, z, name);
        events().add(listener(name).get(), node);
        return node;
    }
    void tap()
    {
        events().beginTouch(0, {});
        events().endTouch(0, {});
    }
    std::vector<std::string> heardBy(const std::function<void()>& deed)
    {
        log.clear();
        deed();
        return log;
    }

    std::vector<std::string> log;
};

TEST_F(EventsTest, TheTopmostDrawnNodeIsAskedFirstBetweenTheFixedPriorities)
{
    auto* notification = create<Node>();
    scenes().setNotificationNode(notification);
    events().add(listener("late").get(), 1);
    events().add(listener("early").get(), -1);
    events().add(listener("earliest").get(), -2);
    events().add(listener("early too").get(), -1);
    nodeWith(notification, 0, "notification");
    Node* panel = nodeWith(scene, 0, "panel");
    nodeWith(panel, -1, "behind the panel");
    nodeWith(panel, 0, "button");
    nodeWith(scene, 0, "neighbour")->setVisible(false);
    nodeWith(scene, -5, "raised")->setGlobalZ(1);
    // These listeners claim without swallowing, so one touch reveals the whole order. Negative
    // priorities come first, lowest first and ties in the order of adding; then the nodes from
    // front to back, even the hidden neighbour; then the positive ones.
    EXPECT_THAT(heardBy([] { events().beginTouch(0, {}); }),
                ElementsAre("earliest", "early", "early too", "notification", "raised", "neighbour",
                            "button", "panel", "behind the panel", "late"));
}

TEST_F(EventsTest, OnlyASwallowingClaimKeepsOthersFromTheTouch)
{
    const Ref<TouchListener> watcher = listener("watcher", false);
    const Ref<TouchListener> dragger = listener("dragger");
    const Ref<TouchListener> button = listener("button");
    // The watcher swallows but does not claim, so the touch goes on. The dragger claims without
    // swallowing and shares it. The button does both, which keeps it from the listener below.
    watcher->swallows = button->swallows = true;
    int priority = 1;
    for (const auto& each : {watcher, dragger, button, listener("below")})
        events().add(each.get(), priority++);
    EXPECT_THAT(heardBy([this] { tap(); }),
                ElementsAre("watcher", "dragger", "button", "dragger ended", "button ended"));
    button->enabled = false;
    EXPECT_THAT(heardBy([] { events().beginTouch(0, {}); }),
                ElementsAre("watcher", "dragger", "below"));
    dragger->enabled = false;
    EXPECT_THAT(heardBy([] { events().cancelTouch(0, {}); }),
                ElementsAre("dragger cancelled", "below cancelled"))
        << "the switch counts when a touch begins";
}

TEST_F(EventsTest, ATouchIsOneObjectThatRemembersWhereItWas)
{
    std::vector<Vec2> places;
    Touch* seen = nullptr;
    const Ref<TouchListener> listener = create<TouchListener>();
    // The assignment yields the pointer, which converts to true and so claims the touch.
    listener->began = [&](Touch* touch) { return (seen = touch); };
    listener->moved = listener->ended = [&](Touch* touch) {
        EXPECT_EQ(touch, seen);
        places.insert(places.end(), {touch->getPreviousLocation(), touch->getLocation()});
        EXPECT_EQ(touch->getStartLocation(), (Vec2{10, 300}));
        EXPECT_EQ(touch->getLocationInView().y, 320 - touch->getLocation().y);
    };
    events().add(listener.get(), 1);
    // The window has two pixels to a point; its rows count from the top.
    view().beginTouch(0, {20, 40});
    view().moveTouch(0, {30, 40});
    view().endTouch(0, {30, 60});
    EXPECT_THAT(places, ElementsAre(Vec2{10, 300}, Vec2{15, 300}, Vec2{15, 300}, Vec2{15, 290}));
}

TEST_F(EventsTest, TheViewFindsThePointsInsideItsBorders)
{
    // Scaled by 2, the 480 by 320 points fill 960 by 640 pixels. The remaining 360 rows are split
    // into borders of 180 above and below, so the bottom edge lies at window row 180 + 640 = 820.
    view().setWindowPixels({960, 1000});
    EXPECT_EQ(view().getScaleX(), 2);
    EXPECT_EQ(view().getViewportLeft(), 0);
    EXPECT_EQ(view().getViewportBottom(), 180);
    EXPECT_EQ(view().toWorld({0, 180}), (Vec2{0, 320}));
    EXPECT_EQ(view().toWindow({240, 0}), (Vec2{480, 820}));
    view().setDesignSize({});
    EXPECT_EQ(view().getDesignSize(), (Size{960, 1000})) << "pixels until there are points";
}

TEST_F(EventsTest, ASwitchedOffDispatcherReachesNobodyAndStillFreesTheFinger)
{
    events().add(listener("one").get(), 1);
    const Ref<KeyListener> keys = create<KeyListener>();
    keys->pressed = keys->released = [this](KeyEvent&) { log.push_back("key"); };
    events().add(keys.get(), 1);
    events().listen("event", [this](void*) {
        log.push_back("event");
        events().setEnabled(true);
    });
    events().beginTouch(0, {});
    events().setEnabled(false);
    EXPECT_THAT(heardBy([this] {
                    // Nobody hears this end, yet the finger must be released. Otherwise the later
                    // endTouch would reach the listener, or the next tap would begin with a
                    // cancellation.
                    events().endTouch(0, {});
                    tap();
                    events().pressKey(Key::Back);
                    events().dispatch("event");
                }),
                ElementsAre());
    // The event's listener switches the dispatcher on, but the earlier state is put back
    // afterwards, as the next check shows.
    EXPECT_THAT(heardBy([] { events().dispatchEvenWhenOff("event"); }), ElementsAre("event"));
    EXPECT_FALSE(events().isEnabled());
    events().setEnabled(true);
    EXPECT_THAT(heardBy([] { events().endTouch(0, {}); }), ElementsAre());
    EXPECT_THAT(heardBy([this] { tap(); }), ElementsAre("one", "one ended"));
}

TEST_F(EventsTest, ListenersComeGoAndDieDuringADispatch)
{
    std::vector<EventListener*> listeners;
    const auto hear = [&](const std::string& name, std::function<void()> deed = nullptr) {
        listeners.push_back(events().listen("event", [this, name, deed](void*) {
            if (deed)
                deed();
            log.push_back(name);
        }));
    };
    // The first listener removes itself and the third, then adds one, all before its name is
    // logged. Its captures must therefore outlive its removal. The third loses its turn at once,
    // and the new one waits for the next dispatch.
    hear("first", [&] {
        events().remove(listeners[0]);
        events().remove(listeners[2]);
        hear("new");
        releaseFrameObjects();
    });
    hear("second");
    hear("third");
    EXPECT_THAT(heardBy([] { events().dispatch("event"); }), ElementsAre("first", "second"));
    EXPECT_THAT(heardBy([] { events().dispatch("event"); }), ElementsAre("second", "new"));
    events().dispatch("nobody hears this");
}

TEST_F(EventsTest, AClickMayDestroyItsButton)
{
    auto* dialog = nodeWith(scene, 0, "dialog");
    auto* button = create<Node>();
    dialog->addChild(button);
    const auto held = std::make_shared<int>(1);
    const Ref<TouchListener> listener = create<TouchListener>();
    listener->began = [](Touch*) { return true; };
    // The button lies in front of the dialog, so its end comes first. It takes the dialog away,
    // and "dialog ended" is never sent.
    listener->ended = [this, dialog, held](Touch*) {
        dialog->removeFromParent();
        releaseFrameObjects();
        log.push_back("closed");
        EXPECT_EQ(*held, 1);
    };
    events().add(listener.get(), button);
    EXPECT_THAT(heardBy([this] { tap(); }), ElementsAre("dialog", "closed"));
    // The test's own Ref still keeps the button's listener alive, so the silence shows that the
    // dispatcher has let go of it.
    frame();
    EXPECT_THAT(heardBy([this] { tap(); }), ElementsAre()) << "gone with its node";
}

TEST_F(EventsTest, ANodeOutsideTheSceneHearsNothing)
{
    const Ref<Node> button = nodeWith(scene, 0, "button");
    events().beginTouch(0, {});
    // With false the node keeps its listener: nothing is heard while it is outside, and after
    // addChild it hears again without being registered anew.
    button->removeFromParent(false);
    EXPECT_THAT(heardBy([] { events().endTouch(0, {}); }), ElementsAre());
    EXPECT_THAT(heardBy([this] { tap(); }), ElementsAre());
    scene->addChild(button.get());
    EXPECT_THAT(heardBy([this] { tap(); }), ElementsAre("button", "button ended"));
}

TEST_F(EventsTest, AFingerThatLandsAgainLeavesNoButtonPressed)
{
    nodeWith(scene, 0, "button");
    events().beginTouch(0, {});
    // Finger 0 is still down when the tap begins, so the old touch is cancelled before the new one
    // starts.
    EXPECT_THAT(heardBy([this] { tap(); }),
                ElementsAre("button cancelled", "button", "button ended"));
}

// A button signs off when its scene is covered and on again when it is revealed.
TEST_F(EventsTest, WhoWasRemovedHearsNoMoreOfATouchThatIsStillDown)
{
    const Ref<TouchListener> button = listener("button");
    events().add(button.get(), 1);
    events().beginTouch(0, {});
    events().remove(button.get());
    // Signing on again does not bring back the claim on the running touch; the listener hears from
    // the next one on.
    events().add(button.get(), 1);
    EXPECT_THAT(heardBy([] { events().endTouch(0, {}); }), ElementsAre());
    EXPECT_THAT(heardBy([this] { tap(); }), ElementsAre("button", "button ended"));
}

TEST_F(EventsTest, AKeyStopsAtWhoeverTakesIt)
{
    for (const auto& [name, priority] : {std::pair("last", 2), {"taker", 1}, {"first", -1}}) {
        auto* listener = create<KeyListener>();
        // The name is copied into a string, so the comparison below is by text and not by pointer.
        listener->pressed = [this, name = std::string(name)](KeyEvent& event) {
            log.push_back(name);
            if (name == "taker" && event.key == Key::Back)
                event.stop();
        };
        events().add(listener, priority);
    }
    // Stopping the event affects only those still to come: "first" has already heard it, "last"
    // does not. Enter is not stopped and reaches the end.
    EXPECT_THAT(heardBy([] { events().pressKey(Key::Back); }), ElementsAre("first", "taker"));
    EXPECT_THAT(heardBy([] { events().pressKey(Key::Enter); }),
                ElementsAre("first", "taker", "last"));
}

}
