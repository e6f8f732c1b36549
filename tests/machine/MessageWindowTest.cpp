/*
 * Checks the message display from its parts up to the whole. The functions that slide and filter a
 * text are tested on plain strings, then a window of 36 characters runs on a stage with a
 * simulated clock. Its fixture hands the window a source of idle messages and counts how often it
 * is asked, which shows when one message has ended and the next may come. The times follow from
 * the steps of a slide, so a change of speed or width moves them.
 */
#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/labels/ZDBlinkDigitalLabelAction.h"
#include "slot/scenes/machine/IdleMessages.h"
#include "slot/scenes/machine/SlidingText.h"
#include "slot/scenes/machine/ZDMessageWindow.h"
#include "stage/device/Files.h"
#include "stage/text/Label.h"
#include "tests/support/Folders.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

constexpr int width = 36;
constexpr float frameTime = 0.0125f; // half the time in which a character of a message comes in

// --- texts that move

TEST(SlidingText, ComesInFromTheRightAndLeavesOnTheLeft)
{
    struct Case {
        std::string (*slid)(const std::string&, int, int);
        std::string text;
        int steps;
        std::string shown;
    };
    const std::string twenty = "ABCDEFGHIJKLMNOPQRST";
    const Case cases[] = {
        {textSlidIn, "HELLO", 1, "        H"},      {textSlidIn, "HELLO", 6, "   HELLO "},
        {textSlidIn, "HELLO", 7, "  HELLO  "},      {textSlidIn, twenty, 3, "      ABC"},
        {textSlidIn, twenty, 12, "DEFGHIJKL"},      {textSlidIn, twenty, 20, "LMNOPQRST"},
        {textSlidOut, "  HELLO  ", 1, " HELLO   "}, {textSlidOut, "  HELLO  ", 4, "LLO      "},
        {textSlidOut, "  HELLO  ", 9, ""},          {textSlidOut, "HELLO", 9, ""},
    };
    for (const Case& each : cases)
        EXPECT_EQ(each.slid(each.text, each.steps, 9), each.shown)
            << each.text << " after " << each.steps;
    // 5 steps bring the word in and (9 - 5) / 2 = 2 more centre it. A text that is too wide stops
    // once its last character is in.
    EXPECT_EQ(stepsToMiddle("HELLO", 9), 7);
    EXPECT_EQ(stepsToMiddle(twenty, 9), 20);
}

// --- what a machine says by itself

TEST(IdleMessages, CampaignsAndWishesTakeTurns)
{
    IdleMessages idle;
    EXPECT_EQ(idle.next({}), "");
    idle = {};
    idle.wishes = {"one", "two"};
    const std::vector<std::string> offer{"offer"};
    // The braces evaluate the calls from left to right, so the turns are taken in the order in
    // which they are listed. The first wish to come is the second of the list.
    EXPECT_THAT(
        (std::vector{idle.next(offer), idle.next(offer), idle.next(offer), idle.next(offer)}),
        ElementsAre("offer", "two", "offer", "one"));
    EXPECT_THAT((std::vector{idle.next({}), idle.next({}), idle.next(offer)}),
                ElementsAre("two", "one", "offer"));
}

TEST(IdleMessages, ADisplayGetsOnlyWhatItCanShow)
{
    EXPECT_EQ(messageForDisplay("50% more, today's #1!"), "50% more today's 1!");
    EXPECT_EQ(messageForDisplay("\xe6\x96\xb0 - \xe2\x98\x85"), "");
    EXPECT_EQ(messageForDisplay("Summer\nsale"), "Summer sale");
}

// --- the window

class MessageWindow: public OnStage {
protected:
    MessageWindow()
    {
        stage::files().addSearchFolder(contentFolder());
        window
            = stage::create<ZDMessageWindow>("zd_f_digital80.fnt", width, stage::Color::red, 0.45f);
        window->messageSource = [this] {
            ++asked;
            return idleText;
        };
        scene->addChild(window);
    }
    // Rounded to the nearest frame, since a quotient just under a whole number would lose a frame
    // in the cast: 0.05 s are 4 frames.
    void pass(float seconds) { frames(static_cast<int>(seconds / frameTime + 0.5f), frameTime); }
    // Without the blanks around it.
    std::string shown() const
    {
        std::string text = window->getMessage();
        // With nothing but blanks the search gives npos, which erases the whole text; the next
        // line then finds npos + 1 = 0 and does no harm.
        text.erase(0, text.find_first_not_of(' '));
        text.erase(text.find_last_not_of(' ') + 1);
        return text;
    }

    ZDMessageWindow* window = nullptr;
    std::string idleText;
    int asked = 0;
};

TEST_F(MessageWindow, EachStyleHasItsWayInAndOut)
{
    struct Case {
        ZDMessageWindow::TransitionStyle style;
        float in; // seconds until the text has come to stay
        float out; // and until it is gone, once it has stayed
    };
    // The ten letters need 10 + 13 = 23 steps to the middle of 36 columns, and 36 steps empty the
    // window, at 0.025 s each.
    const Case cases[] = {
        {ZDMessageWindow::Instant, 0, 0},
        {ZDMessageWindow::InstantBlink, 1, 1},
        {ZDMessageWindow::Slide, 23 * 0.025f + 1, 1 + 36 * 0.025f},
    };
    constexpr float stays = 2;
    constexpr float moment = 0.05f;
    for (const Case& each : cases) {
        asked = 0;
        window->showActiveMessage("TEN LETTER", each.style, stays);
        pass(each.in + moment);
        EXPECT_EQ(window->getMessage(), std::string(13, ' ').append("TEN LETTER").append(13, ' '))
            << each.style;
        // The checks close in on the end from both sides: 0.1 s before it the source has not been
        // asked, 0.1 s after it the text is gone and the source has been asked once.
        pass(stays + each.out - 3 * moment);
        EXPECT_EQ(asked, 0) << each.style;
        pass(4 * moment);
        EXPECT_EQ(window->getMessage(), "") << each.style;
        EXPECT_EQ(asked, 1) << "style " << each.style << " doesn't go on with the idle messages";
    }
}

TEST_F(MessageWindow, IdleMessagesFollowEachOther)
{
    idleText = "TEN LETTER";
    window->clear(0);
    pass(36 * 0.025f + 0.05f);
    EXPECT_EQ(asked, 1);
    // An idle message slides at 0.1 s a step, four times slower than an active one: 23 steps in
    // take 2.3 s and 36 steps out take 3.6 s.
    pass(2.3f + 1);
    EXPECT_EQ(shown(), "TEN LETTER");
    pass(1 + 3.6f + 9.8f);
    EXPECT_EQ(shown(), "");
    EXPECT_EQ(asked, 1);
    pass(0.4f);
    EXPECT_EQ(asked, 2);

    idleText = "";
    pass(60);
    EXPECT_EQ(asked, 3) << "a source without a message is left alone";
    window->clear(0);
    pass(1);
    EXPECT_EQ(asked, 4);
}

TEST_F(MessageWindow, ANewMessageCutsOffTheLastOne)
{
    window->showActiveMessages({"FIRST", "SECOND"}, ZDMessageWindow::Instant, 5);
    pass(6);
    EXPECT_EQ(shown(), "SECOND");
    window->clearStyle = ZDMessageWindow::Instant;
    window->showActiveMessage("THIRD", ZDMessageWindow::Instant, 10);
    frame();
    EXPECT_EQ(shown(), "THIRD");
    // "SECOND" had about 4 s left when it was replaced. Had its end stayed scheduled, it would
    // fall into this wait.
    pass(9.9f);
    EXPECT_EQ(shown(), "THIRD") << "the end of the message before it takes it away";
}

TEST_F(MessageWindow, CharactersThatTheDisplayLacksLeaveNoHole)
{
    window->clearStyle = ZDMessageWindow::Instant;
    // A hex escape runs on while hex digits follow, so a word beginning with A to F could not
    // stand directly after one.
    window->showActiveMessage("\xc2\xa1SUERTE\xe2\x80\xa6!", ZDMessageWindow::Instant, 1);
    frame();
    // 7 characters leave 29 blanks, and the odd one goes to the right.
    EXPECT_EQ(window->getMessage(), std::string(14, ' ').append("SUERTE!").append(15, ' '));
}

TEST_F(MessageWindow, DisplaysBlinkAndStayLit)
{
    auto* const label = stage::create<StringDigitalLabel>("zd_f_digital80.fnt", 3, "123");
    auto* const lamp = stage::create<stage::Node>();
    scene->addChild(label);
    scene->addChild(lamp);
    auto* const blink = stage::create<ZDBlinkDigitalLabelAction>(1.0f, 4);
    blink->addTarget(label);
    blink->addTarget(lamp);
    scene->runAction(blink);
    frame();
    std::string lit;
    for (int eighth = 0; eighth < 8; ++eighth) {
        // The first frame is half as long, so each sample falls in the middle of an eighth, away
        // from the moments of change.
        frame(eighth == 0 ? 0.0625f : 0.125f);
        EXPECT_EQ(label->getTextNode()->isVisible(), lamp->isVisible());
        lit += lamp->isVisible() ? '8' : '.';
    }
    EXPECT_EQ(lit, ".8.8.8.8");
    frame(0.1f);
    // The blinking leaves a label lit but a plain node hidden, and the scene that runs the action
    // is not touched.
    EXPECT_TRUE(label->getTextNode()->isVisible());
    EXPECT_FALSE(lamp->isVisible());
    EXPECT_TRUE(scene->isVisible());
}

}
