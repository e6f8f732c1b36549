/*
 * Follows the texts of the machine's message window while the player sits down, uses autoplay,
 * loses a tournament's end or is asked to spin, and checks that the translated texts fit the
 * display. The tests wait for one text after another, so a later wait begins where the earlier one
 * was satisfied, and the order of the calls is the order in which the texts must appear.
 */
#include "platform/android/CurrentDevice.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/AtMachine.h"
#include "tests/support/Reading.h"
#include "ui/text/LabelText.h"
#include "ui/text/LocalizedString.h"

namespace {

class SceneMessages: public AtMachine {
protected:
    // Whether the window says it within some seconds.
    bool isTold(const std::string& key)
    {
        // Searching within the message lets the window put other characters around the text.
        return waitUntil([this, text = LocalizedString(key)] {
            return machine->messageWindow()->getMessage().find(text) != std::string::npos;
        });
    }
};

TEST_F(SceneMessages, TheMachineGreetsAndTellsWhatHappens)
{
    ASSERT_TRUE(sitDownAt("ZDClassicReelsNode"));
    EXPECT_TRUE(isTold("MW_GOOD_LUCK_02"));
    EXPECT_TRUE(isTold("MW_GOOD_LUCK_01"));
    machine->activateAutoplay();
    EXPECT_TRUE(isTold("MW_AUTOPLAY_ON"));
    machine->stopAutoplayClicked();
    EXPECT_TRUE(isTold("MW_AUTOPLAY_OFF"));
    CurrentDevice::forceDispatchEvent("TOURNAMENT_OVER");
    EXPECT_TRUE(isTold("TOURNAMENT_IS_OVER"));
    EXPECT_TRUE(isTold("TOURNAMENT_WAIT_RESULTS"));
    EXPECT_TRUE(isTold("MW_GOOD_LUCK_01")) << "then the machine falls silent";
}

TEST_F(SceneMessages, WhatThePlayerHasToDoIsSaidUntilHeHasDoneIt)
{
    ASSERT_TRUE(sitDownAt("ZDClassicReelsNode"));
    const std::string request = LocalizedString("WOF_PRESS_SPIN");
    const auto isAsked
        = [&] { return machine->messageWindow()->getMessage().find(request) != std::string::npos; };
    const auto isSilent = [&] { return !isAsked(); };
    // The watcher owns a share of the flag, because the window belongs to the fixture and may call
    // it after the test's body has ended.
    const auto isActive = std::make_shared<bool>();
    machine->messageWindow()->watcher = [isActive](bool active) { *isActive = active; };
    reels().offerSpin([] {});
    machine->askPlayer(request, ZDMessageWindow::Slide, 1);
    // The request has to come back after each silence; it is the spin below that ends it.
    for (int times = 0; times < 3; ++times) {
        EXPECT_TRUE(waitUntil(isAsked)) << "after " << times << " times";
        EXPECT_TRUE(*isActive) << "a panel may lie over the window";
        EXPECT_TRUE(waitUntil(isSilent));
    }
    machine->spinClicked();
    EXPECT_TRUE(isTold("MW_GOOD_LUCK_01") && isTold("MW_GOOD_LUCK_02"));
}

TEST_F(SceneMessages, EveryLanguageFitsTheDisplay)
{
    for (const char* language : languages) {
        speak(language);
        for (const char* key :
             {"MW_GOOD_LUCK_01", "MW_GOOD_LUCK_02", "MW_AUTOPLAY_ON", "MW_AUTOPLAY_OFF",
              "TOURNAMENT_IS_OVER", "TOURNAMENT_WAIT_RESULTS"}) {
            const std::string text = LocalizedString(key);
            // A text equal to its key would mean that the language has no translation.
            EXPECT_NE(text, key) << language;
            // The size counts bytes, so a letter outside ASCII uses up more than one of the 36 in
            // UTF-8.
            EXPECT_LE(text.size(), 36u) << language << " " << key;
            EXPECT_TRUE(atlasFontSupportsText("zd_f_digital80.fnt", text))
                << language << " " << key;
        }
    }
}

}
