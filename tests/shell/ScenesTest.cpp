/*
 * Tests the way from one screen to another: when screens announce that they were entered or left,
 * when input is off, and what the transitions leave behind. The steps are made of short frames, so
 * that the checks fall before, during and after a transition. Listeners collect the announcements
 * in heard, whose order shows that the old screen reports before the new one.
 */
#include "shell/scenes/CommonScene.h"
#include "shell/scenes/OtherTransitions.h"
#include "stage/Events.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Sprite.h"
#include "tests/support/OnStage.h"
#include "ui/pictures/Images.h"

#include <gmock/gmock.h>

namespace {

using stage::create;
using testing::ElementsAre;

struct Screen: CommonScene {
    bool init(const std::string& name)
    {
        setSceneName(name);
        return CommonScene::init();
    }
};

class ScreensTest: public OnStage {
protected:
    ScreensTest()
    {
        for (const char* name : {"SCENE_ENTERED", "SCENE_EXITED"})
            stage::events().listen(name, [this, name](void* screen) {
                // The brackets make a std::string first; two plain character pointers couldn't be
                // added. The event's data is a void pointer, so the cast relies on the sender
                // passing a CommonScene.
                heard.push_back(name + (" " + static_cast<CommonScene*>(screen)->sceneName()));
            });
    }

    std::vector<std::string> heard;
};

TEST_F(ScreensTest, AnnounceThemselvesOnceTheWayToThemIsOver)
{
    stage::scenes().replace(create<Screen>("lobby"));
    // Without a transition the screen runs after this frame but announces itself only in the next.
    frame();
    EXPECT_THAT(heard, ElementsAre());
    frame();
    EXPECT_THAT(heard, ElementsAre("SCENE_ENTERED lobby"));

    auto* game = create<Screen>("game");
    stage::scenes().replace(create<GameTransition>(game));
    EXPECT_FALSE(stage::events().isEnabled()) << "from the moment it is made";
    frame();
    // While the transition runs it is the running scene itself, so there is no content node to put
    // anything on.
    EXPECT_EQ(SceneProtocol::runningScene()->sceneKindMask(), SceneProtocol::transitionKind);
    EXPECT_EQ(SceneProtocol::contentNode(), nullptr);
    // At 0.7 seconds the lobby hasn't reported its exit yet. Both announcements come by the end,
    // within the next 0.3.
    frames(7, 0.1f);
    EXPECT_FALSE(stage::events().isEnabled());
    EXPECT_EQ(heard.size(), 1);
    frames(3, 0.1f);
    EXPECT_TRUE(stage::events().isEnabled());
    EXPECT_EQ(SceneProtocol::contentNode(), game);
    EXPECT_THAT(heard,
                ElementsAre("SCENE_ENTERED lobby", "SCENE_EXITED lobby", "SCENE_ENTERED game"));
}

TEST_F(ScreensTest, StandInTheMiddleOfATallPhone)
{
    use(tallPhone);
    auto* screen = create<Screen>("lobby");
    auto* picture = create<stage::Node>();
    screen->addChild(picture, 3);
    stage::scenes().replace(screen);
    frame();
    // The picture's parent is an inner node, not the screen it was added to. That node is moved
    // 62.5 to the right to centre the layout, so the picture's origin lands there.
    EXPECT_EQ(SceneProtocol::contentNode(), picture->getParent());
    EXPECT_EQ(picture->toWorld({0, 0}), stage::Vec2(62.5f, 0));
}

TEST_F(ScreensTest, CallBackOnceUnlessCancelled)
{
    auto* screen = create<Screen>("lobby");
    stage::scenes().replace(screen);
    frame();
    std::vector<int> called;
    unsigned first = screen->postCallback([&called] { called.push_back(1); }, 0.5f);
    screen->postCallback([&called] { called.push_back(2); }, 0.5f);
    unsigned third = screen->postCallback([&called] { called.push_back(3); }, 0.1f);
    frame(0.2f);
    screen->cancelCallback(first);
    // cancelCallback takes the handle by reference and sets it to 0, so cancelling again finds
    // nothing to cancel.
    screen->cancelCallback(first);
    EXPECT_EQ(first, 0);
    // This callback ran in the 0.2 second frame, as it was due after 0.1. Cancelling it late must
    // not hit the second one, which is still waiting.
    screen->cancelCallback(third); // has been
    frames(5, 0.2f);
    EXPECT_THAT(called, ElementsAre(3, 2));
}

// Fills in what FeatureTransition leaves to be drawn, with empty nodes for coins and a blank
// background of a phone's size.
struct CoinRain: FeatureTransition {
    void dropCoin() override { coins->addChild(create<stage::Node>()); }
    stage::Node* createCoinsNode() override { return create<stage::Node>(); }
    stage::Sprite* createBackground() override { return blankSpriteWithSize(phone); }
    static constexpr stage::Size phone{568, 320};
};

TEST_F(ScreensTest, EveryWayLeadsToTheNewScreenWithInputOffMeanwhile)
{
    struct Way {
        const char* name;
        std::function<stage::Scene*(stage::Scene* next)> make;
        // How long input has to stay off. For the curtain and the snapshot this is more than the
        // 1.0 they are given; with 0 the loop below is skipped and input is checked only before
        // the first frame.
        float seconds;
    };
    const std::vector<Way> ways{
        {"curtain", [](stage::Scene* next) { return create<CoinRain>(1.0f, next); }, 2.3f},
        {"snapshot",
         [](stage::Scene* next) { return create<CrossFadeTransition>(1.0f, next, nullptr); }, 2.3f},
        {"picture",
         [](stage::Scene* next) {
             return create<NullTransition>(1.0f, next, stage::textures().getWhite());
         },
         1},
        {"nothing", [](stage::Scene* next) { return create<NullTransition>(1.0f, next, nullptr); },
         0},
        {"late",
         [](stage::Scene* next) { return create<AnimatedGameTransition>(1.0f, next, 0.5f); }, 1},
    };
    for (const Way& way : ways) {
        SCOPED_TRACE(way.name);
        // Held by the test, so the checks after the transition can't meet a deleted scene.
        const stage::Ref<stage::Scene> next = create<CommonScene>();
        stage::scenes().replace(way.make(next.get()));
        EXPECT_FALSE(stage::events().isEnabled());
        frame();
        for (float time = 0; time < way.seconds; time += 0.1f) {
            EXPECT_FALSE(stage::events().isEnabled()) << "after " << time;
            frame(0.1f);
        }
        frames(3, 0.1f);
        EXPECT_EQ(stage::scenes().getRunning(), next.get());
        EXPECT_TRUE(next->isVisible() && next->isRunning());
        // A fade must end with the screen fully shown.
        EXPECT_EQ(next->getShownOpacity(), 255);
        EXPECT_TRUE(stage::events().isEnabled());
    }
}

TEST_F(ScreensTest, TheLastOneCanBeLeftThroughBlack)
{
    auto* below = create<CommonScene>();
    stage::scenes().replace(below);
    frame();
    stage::scenes().push(create<CommonScene>());
    frame();
    GameTransition::popSceneWithTransition();
    frame();
    EXPECT_FALSE(stage::events().isEnabled());
    frames(10, 0.1f);
    EXPECT_EQ(stage::scenes().getRunning(), below);
    EXPECT_EQ(stage::scenes().getStack().size(), 1);
    // Only one scene is left, so there is nothing to go back to and the stage ends, without a
    // frame in between.
    GameTransition::popSceneWithTransition();
    EXPECT_TRUE(stage->hasEnded());
}

}
