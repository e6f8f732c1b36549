/*
 * Shows the still picture that follows a promoted movie and checks each way out of it. The fixture
 * delivers the promoted app as downloaded defaults, pushes the scene above its own and counts
 * rewards and opened pages. Whichever way is taken, the player must end on the fixture's scene
 * with exactly one reward.
 */
#include "shell/scenes/VideoStillScene.h"

#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "stage/drawing/Texture.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

class VideoStill: public OnStage {
protected:
    VideoStill()
    {
        use(phone);
        stage::events().listen("VIDEO_WATCHED", [this](void*) { ++rewards; });
        // Pages are only written down, and true reports them as opened.
        stage::view().urlOpener = [this](const std::string& url) {
            pages.push_back(url);
            return true;
        };
    }

    // The movie of this app has just ended.
    void open(const ValueMap& app)
    {
        // Defaults must exist before the notification goes out, or nobody would read the file.
        Defaults::getInstance();
        const char* file = "zumoradovel-defaults.plist";
        stage::files().writeMap(udocs(file), {{"PromotedApps", ValueList{app}}});
        ValueMap event{{"FileName", file}};
        CurrentDevice::forceDispatchEvent("GD_FILE_DOWNLOADED_NOTIFICATION", &event);
        still = VideoStillScene::create();
        stage::scenes().push(still);
        frame();
    }
    void openPicture()
    {
        // Four bytes of 255 for each pixel make an opaque white picture.
        stage::Image{1136, 640, std::vector<std::uint8_t>(1136 * 640 * 4, 255)}.writePng(
            udocs("still.png"));
        open({{"FileAdStill", "still.png"}, {"AppURL-google", "https://store/app"}});
    }
    void tap(stage::Vec2 place)
    {
        stage::events().beginTouch(0, place);
        stage::events().endTouch(0, place);
        frame(0.01f);
    }
    void expectReward()
    {
        // One second in all, time enough for the scene to leave. The running scene is the one
        // beneath the still again.
        frames(20, 0.05f);
        EXPECT_EQ(stage::scenes().getRunning(), scene);
        EXPECT_EQ(rewards, 1);
    }

    VideoStillScene* still = nullptr;
    std::vector<std::string> pages;
    int rewards = 0;
};

TEST_F(VideoStill, ItsCornerLeadsBackWithTheReward)
{
    openPicture();
    tap({45, 305}); // beside it
    EXPECT_EQ(stage::scenes().getRunning(), still);
    // Two ways out are taken before the scene has left. The reward is not given at once, and the
    // second way must not add another.
    still->payAndReturn(); // the back key
    tap({15, 305}); // at the same time
    EXPECT_EQ(rewards, 0);
    expectReward();
    EXPECT_THAT(pages, ElementsAre());
}

TEST_F(VideoStill, ItsLowerPartLeadsToTheStoreAndBackWithTheReward)
{
    openPicture();
    tap({300, 60});
    EXPECT_THAT(pages, ElementsAre("https://store/app"));
    EXPECT_EQ(stage::scenes().getRunning(), still);
    expectReward();
}

TEST_F(VideoStill, WithoutAPictureThePlayerStillGetsTheReward)
{
    // The picture's file does not exist, so there is nothing to tap: the store opens by itself and
    // the scene returns.
    open({{"FileAdStill", "lost.png"}, {"AppURL-google", "https://store/app"}});
    expectReward();
    EXPECT_THAT(pages, ElementsAre("https://store/app"));
}

TEST_F(VideoStill, AnAppThatIsPromotedNoLongerCostsNoReward)
{
    // With an empty entry there is neither a picture nor an address, so no page opens, but the
    // reward still comes.
    open({});
    expectReward();
    EXPECT_THAT(pages, ElementsAre());
}

}
