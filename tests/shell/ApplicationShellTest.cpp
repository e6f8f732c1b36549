/*
 * Drives the application's start, its trips to the background and its back key from outside, as
 * the device would. The first tests record the notifications that the application sends, together
 * with whether the stage was animating at that moment. The back key tests start the application,
 * put scenes and dialogs on the stage and note who took each press, so the order of the names
 * shows who is asked first.
 */
#include "shell/ApplicationShell.h"

#include "game/ZumoraGame.h"
#include "shell/dialogs/Dialog.h"
#include "shell/scenes/CommonScene.h"
#include "shell/scenes/CommonTransition.h"
#include "stage/Events.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

class AppTest: public OnStage {
protected:
    AppTest()
    {
        for (const char* name : {"ApplicationDidEnterBackground", "ApplicationWillEnterForeground"})
            stage::events().listen(name, [this, name](void*) {
                // A stage at rest adds to the text, so the plain names expected below also prove
                // the order of steps: the background is told before the stage stops, and the
                // foreground after it runs again.
                heard.push_back(name + std::string(stage->isAnimating() ? "" : ", standing still"));
            });
    }

    std::vector<std::string> heard;
    ApplicationShell& app = ApplicationShell::getInstance();
};

TEST_F(AppTest, StartsWithTheDesignOfItsDeviceAndTheLoadingScreen)
{
    struct Case {
        stage::Size window;
        stage::Size design;
    };
    for (const Case& device : {Case{{1136, 640}, {568, 320}}, Case{{1386, 640}, {693, 320}},
                               Case{{2048, 1536}, {1024, 768}}}) {
        stage::view().setWindowPixels(device.window);
        // The layout of the previous window has to be dropped, so that the next launch works out
        // its design from the new one. Here that is half the pixels, as 1136 by 640 gives 568 by
        // 320.
        forgetDeviceLayout();
        ASSERT_TRUE(app.launch());
        EXPECT_EQ(stage::view().getDesignSize(), device.design);
        EXPECT_FALSE(stage::events().isEnabled()) << "nothing can be touched while it starts";
        EXPECT_NE(stage::scenes().getTop(), scene);
    }
}

TEST_F(AppTest, TellsOfEachTripToTheBackgroundOnce)
{
    app.enterForeground();
    EXPECT_THAT(heard, ElementsAre()) << "it never left";
    app.enterBackground();
    EXPECT_FALSE(stage->isAnimating());
    app.enterForeground();
    app.enterForeground();
    EXPECT_TRUE(stage->isAnimating());
    // Ending from the foreground counts as one more trip to the background, which is the third
    // entry.
    app.terminate();
    EXPECT_THAT(heard,
                ElementsAre("ApplicationDidEnterBackground", "ApplicationWillEnterForeground",
                            "ApplicationDidEnterBackground"));
    EXPECT_TRUE(stage->hasEnded());
}

TEST_F(AppTest, TheStoresOwnPageIsNoTripToTheBackground)
{
    ZumoraGame& game = ZumoraGame::getInstance();
    game.purchaseInProgress = true;
    game.waitingForStoreTransaction = true;
    app.enterBackground();
    // The mark holds for one departure and is used up by it. The return is kept quiet too, while
    // ending the game is told as usual.
    EXPECT_FALSE(game.waitingForStoreTransaction);
    app.enterForeground();
    EXPECT_THAT(heard, ElementsAre());
    EXPECT_TRUE(stage->isAnimating());
    app.terminate();
    EXPECT_THAT(heard, ElementsAre("ApplicationDidEnterBackground"));
}

struct Notice: Dialog {
    const char* dialogName() const override { return "Notice"; }
};

class BackKey: public AppTest {
protected:
    BackKey()
    {
        app.launch();
        // Launching leaves touches and keys switched off until loading is done, so without this no
        // press would arrive.
        stage::events().setEnabled(true);
    }

    void press()
    {
        stage::events().pressKey(stage::Key::Back);
        stage::events().releaseKey(stage::Key::Back);
    }
    auto take(const std::string& who)
    {
        return [this, who] { takers.push_back(who); };
    }

    std::vector<std::string> takers;
};

TEST_F(BackKey, IsForTheTestsThenForDialogsThenForTheScene)
{
    auto* screen = stage::create<CommonScene>();
    screen->setBackBtnHandler(take("scene"));
    stage::scenes().replace(screen);
    frame();
    press();

    auto* below = stage::create<Notice>();
    below->open();
    // An open dialog without a handler lets the key through, so the scene takes this press as
    // well.
    press(); // it has nothing to do with it
    below->setBackBtnHandler(take("dialog"));
    auto* above = stage::create<Notice>();
    above->setBackBtnHandler(take("dialog on top"));
    above->open();
    press();

    // The handler's true means that the key is taken and nobody after it is asked.
    app.addBackBtnHandler(
        this, [this] { return takers.push_back("tests"), true; }, 4);
    press();
    app.removeBackBtnHandler(this);
    // No frame passes before the next press, so a dialog that is closing must already be left out
    // although it is still on the stage.
    above->close();
    press();
    EXPECT_THAT(takers, ElementsAre("scene", "scene", "dialog on top", "tests", "dialog"));
}

TEST_F(BackKey, ADialogOnACoveredScreenDoesNotTakeIt)
{
    stage::scenes().replace(stage::create<CommonScene>());
    frame();
    auto* notice = stage::create<Notice>();
    notice->setBackBtnHandler(take("dialog"));
    notice->open();
    auto* above = stage::create<CommonScene>();
    above->setBackBtnHandler(take("scene"));
    stage::scenes().push(above);
    frame();
    press();
    stage::scenes().pop();
    frame();
    press();
    EXPECT_THAT(takers, ElementsAre("scene", "dialog"));
}

TEST_F(BackKey, TakersMayGoWhileTheyAreAsked)
{
    auto* screen = stage::create<CommonScene>();
    screen->setBackBtnHandler(take("scene"));
    stage::scenes().replace(screen);
    frame();
    auto* notice = stage::create<Notice>();
    // The handler clears itself and then still reads the notice it captured, so the caller has to
    // keep the function alive until it returns.
    notice->setBackBtnHandler([this, notice] {
        takers.push_back("dialog");
        notice->setBackBtnHandler(nullptr);
        notice->close();
    });
    notice->open();
    press();
    frame();
    press();
    EXPECT_THAT(takers, ElementsAre("dialog", "scene"));
}

TEST_F(BackKey, AnOwnerHasOnePlace)
{
    const auto answer = [this](int place) {
        return [this, place] { return takers.push_back(std::to_string(place)), false; };
    };
    app.addBackBtnHandler(this, answer(1), 1);
    app.addBackBtnHandler(&takers, answer(2), 2);
    // Adding again under the same owner replaces the earlier handler, so 1 is not heard. Higher
    // places are asked first, and since each answer is false the key goes on from 3 to 2.
    app.addBackBtnHandler(this, answer(3), 3);
    app.removeBackBtnHandler(&heard); // has none
    press();
    EXPECT_THAT(takers, ElementsAre("3", "2"));
    // The owners are addresses inside this fixture and the handlers write to it, so they must be
    // gone before it is.
    app.removeBackBtnHandler(this);
    app.removeBackBtnHandler(&takers);
}

TEST_F(BackKey, DoesNothingBetweenTwoScenes)
{
    auto* screen = stage::create<CommonScene>();
    screen->setBackBtnHandler(take("scene"));
    stage::scenes().replace(screen);
    frame();
    stage::scenes().replace(stage::create<GameTransition>(stage::create<CommonScene>()));
    // The frame puts the transition on the stage; without it the old scene would still be there to
    // take the key.
    frame();
    press();
    stage::KeyEvent key(stage::Key::Back);
    app.onKeyReleased(key);
    EXPECT_FALSE(key.isStopped());
    EXPECT_THAT(takers, ElementsAre());
}

}
