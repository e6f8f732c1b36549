/*
 * Checks that banners handed to the NotificationManager appear one at a time, both above the
 * scenes and inside a screen that may go away. A Banner queues itself in fire and writes its name
 * into the fixture's list in fired, so the list gives the order in which they came.
 */
#include "shell/NotificationManager.h"

#include "shell/scenes/CommonScene.h"
#include "shell/scenes/CommonTransition.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using stage::create;
using testing::ElementsAre;

struct Banner: NotificationBanner {
    bool init(const std::string& called, std::vector<std::string>& shown)
    {
        setName(called);
        // Only a pointer to the fixture's list is kept, so the list must outlive the banner.
        this->shown = &shown;
        return Node::init();
    }
    void fire() override { NotificationManager::queueNotification(this); }
    void fired() override { shown->push_back(getName()); }
    std::vector<std::string>* shown = nullptr;
};

class Banners: public OnStage {
protected:
    Banners() { use(tallPhone); }

    void showAboveScenes()
    {
        above = create<stage::Node>();
        stage::scenes().setNotificationNode(above);
    }
    stage::Ref<Banner> fire(const std::string& name)
    {
        // The Ref keeps the banner alive after it has left the stage, so a test can still ask for
        // its parent.
        const stage::Ref<Banner> banner = create<Banner>(name, shown);
        banner->fire();
        return banner;
    }

    // Seconds for one banner: 0.5 to slide in, 3 to stand and 0.75 to leave, 4.25 together.
    static constexpr float whole = 0.5f + 3 + 0.75f;
    stage::Node* above = nullptr;
    std::vector<std::string> shown;
};

TEST_F(Banners, SlideInOneAfterTheOther)
{
    showAboveScenes();
    const auto first = fire("level");
    const auto second = fire("jackpot");
    EXPECT_EQ(first->getPositionX(), 62.5f + 175) << "beside the layout";
    EXPECT_EQ(second->getParent(), nullptr);
    frame();
    frame(0.5f);
    EXPECT_EQ(first->getPositionX(), 62.5f);
    frame(2.9f);
    EXPECT_EQ(first->getPositionX(), 62.5f);
    EXPECT_THAT(shown, ElementsAre("level"));
    frame(0.9f);
    frame();
    EXPECT_EQ(first->getParent(), nullptr);
    EXPECT_THAT(shown, ElementsAre("level", "jackpot"));

    // Also while the screens below them change.
    stage::scenes().replace(create<GameTransition>(create<CommonScene>()));
    const auto third = fire("win");
    // 24 steps of 0.425 make 10.2 seconds, enough for what is left of "jackpot" and all of "win".
    frames(24, whole / 10);
    EXPECT_THAT(shown, ElementsAre("level", "jackpot", "win"));
    EXPECT_TRUE(above->getChildren().empty());
}

TEST_F(Banners, OneThatLeftWithItsScreenMakesRoom)
{
    fire("lost");
    // Still sliding in, as that takes 0.5 seconds; the screen then goes and takes the banner
    // along.
    frame(0.2f);
    stage::scenes().replace(create<CommonScene>());
    frame();
    fire("next");
    frames(24, whole / 10);
    EXPECT_THAT(shown, ElementsAre("lost", "next"));
}

}
