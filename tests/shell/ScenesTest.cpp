#include "shell/CommonScene.h"
#include "shell/CommonTransition.h"
#include "stage/Events.h"
#include "tests/support/OnStage.h"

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
                heard.push_back(name + (" " + static_cast<CommonScene*>(screen)->sceneName()));
            });
    }

    std::vector<std::string> heard;
};

TEST_F(ScreensTest, AnnounceThemselvesOnceTheWayToThemIsOver)
{
    stage::scenes().replace(create<Screen>("lobby"));
    frame();
    EXPECT_THAT(heard, ElementsAre());
    frame();
    EXPECT_THAT(heard, ElementsAre("SCENE_ENTERED lobby"));

    auto* game = create<Screen>("game");
    stage::scenes().replace(create<GameTransition>(game));
    EXPECT_FALSE(stage::events().isEnabled()) << "from the moment it is made";
    frame();
    EXPECT_EQ(SceneProtocol::runningScene()->sceneKindMask(), SceneProtocol::transitionKind);
    EXPECT_EQ(SceneProtocol::contentNode(), nullptr);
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
    screen->cancelCallback(first);
    EXPECT_EQ(first, 0);
    screen->cancelCallback(third); // has been
    frames(5, 0.2f);
    EXPECT_THAT(called, ElementsAre(3, 2));
}

}
