/*
 * Checks how the manager plays a test's sentences: in which order, for how long, and what is left
 * when a test ends. A scene offers a single scripted test whose sentences come from a function, so
 * each case writes its own script and starts it. Played notes and reported results are gathered in
 * two strings, and time moves only when a case lets it pass. That makes the order of events
 * readable as text, such as "abc".
 */
#include "devtools/autotests/ZDATManager.h"
#include "devtools/runner/Sentences.h"
#include "stage/Events.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Sprite.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/Finger.h"
#include "tests/support/InGame.h"
#include "ui/buttons/Buttons.h"
#include "ui/buttons/InvisibleButton.h"

namespace {

class Scripted: public AutomaticTest {
public:
    bool init(std::function<Sentences()> script)
    {
        this->script = std::move(script);
        return true;
    }
    Sentences sentences() override { return script(); }

private:
    std::function<Sentences()> script;
};

class OfferingScene: public CommonScene {
public:
    std::vector<TestData> getAvailableTests() override
    {
        // The script is read when the test is created, not when the list is made, so start has to
        // store it before it runs test 0.
        return {{[this] { return stage::create<Scripted>(script); }, "Scripted", ""}};
    }
    std::function<Sentences()> script;
};

class Runner: public InGame {
protected:
    Runner()
    {
        use(tallPhone);
        stage::scenes().setNotificationNode(stage::create<stage::Node>());
        stage::scenes().replace(scene = offering = stage::create<OfferingScene>());
        frames(3, 0);
        // Results are appended, not replaced, so a test that reported its end twice would show up.
        manager.resultObserver = [this](const ATResult& result) { results += result.message; };
    }
    void start(std::function<Sentences()> script)
    {
        offering->script = std::move(script);
        manager.runTestAt(0);
    }
    stage::Action* note(const std::string& text)
    {
        return at_func([this, text] { played += text; });
    }
    // Goes in steps of a hundredth of a second, 150 of them for 1.5, so that a delay ends close to
    // its proper time and not at the end of one long frame.
    void pass(float seconds) { frames(static_cast<int>(seconds * 100), 0.01f); }

    ATManager& manager = ZDATManager::getInstance();
    OfferingScene* offering = nullptr;
    std::string played;
    std::string results;
};

}

TEST_F(Runner, AnInterruptedDelayKeepsTheTimeThatItHasWaited)
{
    start([&] { return Sentences{note("a"), at_delay(2), note("d")}; });
    EXPECT_EQ(played, "a");
    pass(1.5f);
    // The delay of 2 has 0.5 left when this block cuts in. Its own delay takes 3 of the next 3.3
    // seconds, which leaves the first one about 0.2, so "d" comes within the following half
    // second. A delay that started afresh would need 2.
    manager.run({note("b"), at_delay(3), note("c")});
    manager.run({});
    pass(3.3f);
    EXPECT_EQ(played, "abc");
    pass(0.5f);
    EXPECT_EQ(played, "abcd");
    EXPECT_EQ(manager.runningBlock(), nullptr);
    EXPECT_TRUE(manager.isRunningTest()) << "running out of sentences ends no test";
    EXPECT_EQ(results, "");
}

TEST_F(Runner, EveryEndStopsAllBlocksAndGivesTheGameItsSpeedBack)
{
    const auto fail = [] { throw std::out_of_range("on purpose"); };
    const std::pair<std::function<void()>, std::string> ends[] = {
        {[&] {
             manager.run({at_result(std::make_shared<ATTestPassed>()), note("late")});
         },
         "[Passed]"},
        {[&] {
             manager.run(
                 {at_assert([] { return true; }, "sound"), at_assert([] { return false; }, "odd")});
         },
         "[AssertionFailed] odd"},
        {[&] {
             manager.run({at_func(fail), note("late")});
         },
         "[Failed] The test failed."},
        {[&] { scene->runAction(stage::call(fail)); }, "[Failed] The test failed."},
        {[&] { manager.run({at_screenshot("no/such", false)}); },
         "[AssertionFailed] The screenshot no/such can't be written"},
        {pressBackKey, ""},
        {[] { stage::events().dispatch("ApplicationDidEnterBackground"); }, ""},
    };
    for (const auto& [end, result] : ends) {
        results.clear();
        const stage::Ref<stage::Node> awaited = stage::create<stage::Node>();
        start([&] {
            // At tenfold speed the 0.1 seconds before the end use up about one of these five, so
            // each end strikes in the middle of the delay. The 6 seconds afterwards would be
            // enough for "late" even at normal speed.
            return Sentences{at_timeScale(10), at_delay(5), note("late"),
                             at_wait([] { return false; }, {awaited.get()})};
        });
        pass(0.1f);
        ASSERT_EQ(stage->getTimeScale(), 10);
        end();
        pass(6);
        EXPECT_EQ(results, result);
        EXPECT_EQ(played, "");
        EXPECT_FALSE(manager.isRunningTest());
        EXPECT_EQ(stage->getTimeScale(), 1);
        EXPECT_TRUE(stage::scenes().getNotificationNode()->getChildren().empty());
        EXPECT_EQ(awaited->holderCount(), 1) << "a sentence that was never played lives on";
    }
}

TEST_F(Runner, ATestThatEndsAtOnceLeavesTheBackKeyToTheScene)
{
    offering->setBackBtnHandler([&] { played += "back"; });
    start([] { return Sentences{at_result(std::make_shared<ATTestPassed>())}; });
    // Only test 0 is offered, so this index starts nothing and must not claim the back key either.
    manager.runTestAt(1);
    pressBackKey();
    EXPECT_EQ(played, "back");
}

TEST_F(Runner, ANewTestTakesThePlaceOfTheRunningOne)
{
    start([&] { return Sentences{at_delay(1), note("old")}; });
    start([&] { return Sentences{at_delay(1), note("new")}; });
    pass(3);
    EXPECT_EQ(played, "new");
}

TEST_F(Runner, PushedSentencesComeLastAndAWaitHoldsThemAll)
{
    bool ready = false;
    start([&] {
        // What is pushed goes behind the sentences already there: "c" is pushed first and yet
        // played after "b". The wait holds back both until ready is set.
        return Sentences{at_push([&] { return Sentences{note("c")}; }), at_cond(false, note("no")),
                         at_cond(true, note("a")), at_wait([&] { return ready; }), note("b")};
    });
    pass(2);
    EXPECT_EQ(played, "a");
    ready = true;
    pass(0.2f);
    EXPECT_EQ(played, "abc");
}

TEST_F(Runner, TapsAndHoldsAreRealTouchesWithAMarkerThatFades)
{
    ButtonSprite* const button = AddInvisibleBtn(
        scene, [&](ButtonSprite*) { played += "tap "; }, {100, 100, 20, 20}, noSound);
    button->setHoldCallback([&](ButtonSprite*) { played += "hold"; });
    start([] { return Sentences{at_tap({110, 110}), at_hold({110, 110}, 2)}; });
    pass(0.15f);
    // The pointer is good only while the marker is shown; three seconds later the button is the
    // one child left.
    const stage::Node* const marker = offering->contentNode()->getChildren().back().get();
    EXPECT_EQ(marker->getColor(), stage::Color::green);
    EXPECT_EQ(marker->getPosition(), stage::Vec2(110, 110));
    pass(3);
    EXPECT_EQ(played, "tap hold");
    EXPECT_EQ(offering->contentNode()->getChildren().size(), 1u);
}

TEST_F(Runner, AScreenshotIsAFileWithTheTimeInItsName)
{
    openDrawingContext();
    stage->attachPainter();
    // std::tm counts months from 0 and years from 1900, so 2 and 123 mean March 2023. With -1
    // mktime finds out by itself whether summer time applies. The name pads the date with zeros
    // but not the time.
    std::tm moment{.tm_sec = 9,
                   .tm_min = 5,
                   .tm_hour = 14,
                   .tm_mday = 3,
                   .tm_mon = 2,
                   .tm_year = 123,
                   .tm_isdst = -1};
    now = static_cast<double>(std::mktime(&moment));
    start([] { return Sentences{at_screenshot("shot", true)}; });
    EXPECT_EQ(results, "");
    EXPECT_TRUE(std::filesystem::exists(folder / "shot 2023-03-03 at 14.5.9.png"));
}
