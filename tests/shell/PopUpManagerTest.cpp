/*
 * Tests how the PopUpManager collects pop-ups after start and then shows them one by one.
 * Collecting ends after about five seconds, or sooner once each pop-up registered as waiting has
 * its answer; then the start callback runs and the first action is called. The closing of a dialog
 * brings the next. The fixture writes callbacks and actions into one list, so most tests check
 * plain order, while the rest of each test disturbs that order with other dialogs, scenes or
 * blocked input.
 */
#include "shell/PopUpManager.h"

#include "game/ZumoraGame.h"
#include "shell/dialogs/Dialog.h"
#include "shell/scenes/CommonScene.h"
#include "shell/scenes/CommonTransition.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using stage::create;
using testing::ElementsAre;

struct Notice: Dialog {
    const char* dialogName() const override { return "Notice"; }
    // With releases off, closing this dialog doesn't call for the next pop-up.
    bool showPopUpsOnClose() const override { return releases; }
    bool releases = true;
};

class PopUps: public OnStage {
protected:
    PopUps()
    {
        stage::scenes().replace(create<CommonScene>());
        frame();
        // Collecting begins here, before a test registers anything, so the times in the tests
        // count from this point.
        queue.start([this] { shown.push_back("start"); });
    }

    Notice* open()
    {
        auto* notice = create<Notice>();
        notice->open();
        return notice;
    }
    // Registers one that opens a dialog.
    void add(const std::string& name, int priority, bool waits = false)
    {
        queue.registerPopUp(name, priority, waits);
        queue.setPopUpAction(name, [this, name] {
            shown.push_back(name);
            last = open();
            // True means that something was shown, and the queue waits for it to go; false makes
            // it try the next at once.
            return true;
        });
    }
    // All dialogs on the screen, closed ones included until they have left.
    int standing() const { return Dialog::openDialogs(); }
    // Six seconds, safely past the end of collecting.
    void collect() { frames(6, 1); }
    void closeLast()
    {
        // The two frames take no time: they only let the closed dialog leave and the next one
        // open.
        last->close();
        frames(2, 0);
    }

    std::vector<std::string> shown;
    // The Ref keeps a closed dialog valid, as tests still use it after it has left.
    stage::Ref<Notice> last;
    PopUpManager& queue = PopUpManager::getInstance();
};

TEST_F(PopUps, ComeOneAfterTheOtherByPriorityAndName)
{
    add("Gift", 50);
    add("B", 110);
    add("A", 110);
    // Has no action, so its turn passes without a trace.
    queue.registerPopUp("Nothing", 10, false);
    queue.registerPopUp("NothingToShow", 20, false);
    // push_back returns nothing, so the comma hands on false: the action was called but showed
    // nothing.
    queue.setPopUpAction("NothingToShow", [this] { return shown.push_back("tried"), false; });
    add("Consent", 0);
    frame(4.9f);
    EXPECT_TRUE(queue.isCollecting());
    EXPECT_THAT(shown, ElementsAre());
    frame(0.2f);
    EXPECT_FALSE(queue.isCollecting());
    EXPECT_THAT(shown, ElementsAre("start", "Consent"));
    // The three rounds bring Gift, A and B. "NothingToShow" is tried on the way to Gift, in the
    // same step.
    for (int i = 0; i < 3; ++i) {
        closeLast();
        EXPECT_EQ(standing(), 1) << "no gap and no double";
    }
    EXPECT_TRUE(queue.isRunning());
    closeLast();
    EXPECT_FALSE(queue.isRunning());
    EXPECT_THAT(shown, ElementsAre("start", "Consent", "tried", "Gift", "A", "B"));
}

TEST_F(PopUps, StartWithTheLastAnswerAndDropWhatGetsNone)
{
    add("Update", 30, true);
    add("Gift", 50, true);
    add("Campaign", 120);
    queue.setConditionsFulfilled("Gift", true);
    EXPECT_THAT(shown, ElementsAre());
    // The last open answer ends the collecting at once, without a frame. As it is a no, Update is
    // dropped and Gift comes first.
    queue.setConditionsFulfilled("Update", false);
    EXPECT_THAT(shown, ElementsAre("start", "Gift"));
    add("Results", 100, true); // too late with its answer
    closeLast();
    queue.setConditionsFulfilled("Results", true);
    EXPECT_THAT(shown, ElementsAre("start", "Gift", "Campaign"));
    closeLast();
    EXPECT_FALSE(queue.isRunning());
}

TEST_F(PopUps, ASecondStartForgetsTheFirstAndItsTimer)
{
    add("Old", 1);
    frame(4);
    queue.start([this] { shown.push_back("second start"); });
    add("New", 1);
    // Eight seconds after the first start but only four after the second, so nothing may have
    // begun yet.
    frame(4);
    EXPECT_THAT(shown, ElementsAre()) << "the first timer would have ended now";
    frame(2);
    EXPECT_THAT(shown, ElementsAre("second start", "New"));

    queue.start([this] { shown.push_back("third start"); });
    add("Update", 30, true);
    // Closes "New" while the third collection is still waiting for Update.
    closeLast();
    EXPECT_EQ(shown.size(), 2) << "a dialog that closes doesn't start what is being collected";
    queue.setConditionsFulfilled("Update", true);
    EXPECT_EQ(shown.back(), "Update");
}

TEST_F(PopUps, GoOnOnceWhateverElseOpensAndCloses)
{
    for (const char* name : {"A", "B", "C"})
        add(name, 1);
    collect();
    Notice* connecting = open();
    connecting->releases = false;
    connecting->close();
    frames(3, 0);
    EXPECT_EQ(shown.back(), "A") << "this dialog doesn't call for the next";

    open()->close(); // opened from the pop-up, which still stands
    frames(3, 0);
    EXPECT_EQ(shown.back(), "A");
    Notice* offer = open();
    // Both close before the next frame, and each would call for a pop-up; only B may come.
    last->close();
    offer->close();
    frames(3, 0);
    EXPECT_EQ(shown.back(), "B") << "not two at once";
    EXPECT_EQ(standing(), 1);
    closeLast();
    EXPECT_EQ(shown.back(), "C");
}

TEST_F(PopUps, WaitForAChangeOfScreens)
{
    add("A", 1);
    add("B", 2);
    frame(4.8f);
    stage::scenes().replace(create<GameTransition>(create<CommonScene>()));
    // The three steps take the time from 4.8 to 5.1 seconds, so collecting ends during the
    // transition. The start callback runs, but A has to wait for the new screen.
    frame(0.1f);
    frame(0.1f);
    frame(0.1f);
    EXPECT_FALSE(queue.isCollecting());
    EXPECT_THAT(shown, ElementsAre("start"));
    frames(10, 0.1f);
    EXPECT_THAT(shown, ElementsAre("start", "A"));

    // The dialog closes itself and leads to another screen.
    last->close();
    stage::scenes().replace(create<GameTransition>(create<CommonScene>()));
    frames(5, 0.1f);
    EXPECT_EQ(shown.back(), "A");
    frames(10, 0.1f);
    EXPECT_EQ(shown.back(), "B");
    EXPECT_EQ(standing(), 1);
}

TEST_F(PopUps, ADialogThatClosesAsTheyBeginBringsNoSecondOne)
{
    add("A", 1, true);
    add("B", 2);
    // Closed but not yet gone from the stage when A's answer starts the queue, so its leaving must
    // not bring B on top of A.
    open()->close();
    queue.setConditionsFulfilled("A", true);
    frames(3, 0);
    EXPECT_THAT(shown, ElementsAre("start", "A"));
}

TEST_F(PopUps, WaitForWhatTheLastOneLeadsToAndForOneOfAnEarlierCollection)
{
    add("Campaign", 1);
    add("B", 2);
    collect();
    last->close();
    // Opened before a frame has passed since Campaign closed, so the queue must wait for this one
    // as well.
    last = open(); // the coin store
    frames(3, 0);
    EXPECT_EQ(shown.back(), "Campaign");
    closeLast();
    EXPECT_EQ(shown.back(), "B");

    // B still stands while C is collected, and C may come only after B has closed.
    queue.start([] {});
    add("C", 1);
    collect();
    EXPECT_EQ(shown.back(), "B");
    closeLast();
    EXPECT_EQ(shown.back(), "C");
}

TEST_F(PopUps, ComeAfterANoticeThatLiesAboveAllScreens)
{
    stage::scenes().setNotificationNode(create<stage::Node>());
    add("A", 1);
    auto* notice = create<Notice>();
    notice->open(stage::scenes().getNotificationNode());
    collect();
    EXPECT_THAT(shown, ElementsAre("start")) << "it would open unseen";
    notice->close();
    frames(3, 0);
    EXPECT_THAT(shown, ElementsAre("start", "A"));
}

TEST_F(PopUps, GoOnWhenOneHasGoneWithItsScene)
{
    add("A", 1);
    add("B", 2);
    collect();
    stage::scenes().push(create<CommonScene>());
    frames(3, 0);
    open()->close();
    frames(3, 0);
    EXPECT_EQ(shown.back(), "A") << "it is only covered";
    // A's scene is dropped without the dialog ever being closed, so no closing calls for B; the
    // queue has to notice that A is gone.
    stage::scenes().popToFirst();
    stage::scenes().replace(create<GameTransition>(create<CommonScene>()));
    frames(15, 0.1f);
    EXPECT_EQ(shown.back(), "B");
    EXPECT_EQ(standing(), 1);
}

TEST_F(PopUps, WaitForOneThatIsAScreen)
{
    queue.registerPopUp("Wheel", 1, false);
    queue.setPopUpAction("Wheel", [] {
        // This pop-up is a pushed scene, not a dialog. The queue goes on when the scene is popped,
        // and a dialog that opens and closes in it doesn't count.
        stage::scenes().push(create<GameTransition>(create<CommonScene>()));
        return true;
    });
    add("B", 2);
    collect();
    frames(15, 0.1f);
    open()->close();
    frames(3, 0);
    EXPECT_THAT(shown, ElementsAre("start"));
    stage::scenes().pop();
    frames(3, 0);
    EXPECT_THAT(shown, ElementsAre("start", "B"));
}

TEST_F(PopUps, WaitWhileTheyCouldNotBeAnswered)
{
    add("A", 1);
    // Collecting still ends while input is off, as "start" shows, but A is held back until touches
    // work again.
    stage::events().setEnabled(false);
    collect();
    EXPECT_THAT(shown, ElementsAre("start"));
    stage::events().setEnabled(true);
    frames(2, 0);
    EXPECT_EQ(shown.back(), "A");
}

TEST_F(PopUps, StayAwayFromAutomaticTests)
{
    add("A", 1, true);
    ZumoraGame::getInstance().popUpsSuppressed = true;
    queue.setConditionsFulfilled("A", true);
    collect();
    // Not even the start callback runs.
    EXPECT_THAT(shown, ElementsAre());
}

}
