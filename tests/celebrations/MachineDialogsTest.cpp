/*
 * Tests the dialogs that a machine opens by itself, for a big win and for too few coins, together
 * with what they do to autoplay, the bet, the sharing option and the rating count. The fixture
 * sits down at a machine, moves time in steps and finds or opens the dialogs. The first tests
 * create the big win dialog directly; the last two let the machine open its dialog, on a phone and
 * on a tablet, and save pictures of it.
 */
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "shell/Config.h"
#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "slot/dialogs/celebrations/ZDBigWinDialog.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/device/Files.h"
#include "stage/drawing/Painter.h"
#include "tests/support/AtMachine.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/Finger.h"
#include "ui/Nodes.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

using stage::create;
using stage::Ref;

class MachineDialogs: public AtMachine {
protected:
    MachineDialogs() { EXPECT_TRUE(sitDownAt("ZD3ZurodReelsNode")); }

    // The returned Ref keeps the dialog alive after it has closed, so a test can still ask whether
    // it is open.
    Ref<ZDBigWinDialog> bigWin(std::int64_t won = 5000)
    {
        const Ref<ZDBigWinDialog> dialog = create<ZDBigWinDialog>(won, 1.0f, 8.0f);
        dialog->open();
        return dialog;
    }
    void pass(float seconds) { frames(static_cast<int>(std::lround(seconds / 0.05f)), 0.05f); }
    static int coinsOn(Dialog* dialog)
    {
        for (const auto& child : dialog->getChildren())
            if (const auto* coins = dynamic_cast<SpinningCoins*>(child.get()))
                return coins->coinsInFlight();
        // No coins at all gives -1, so a test that expects 0 coins in flight fails if the dialog
        // has no coins node.
        return -1;
    }
    void keep(const std::string& name)
    {
        // Without an attached painter nothing is saved, and the test goes on.
        if (stage->getPainter())
            keepPicture(stage->getPainter()->readFrame(), name);
    }
    // Adds the difference, which may be negative: with 1,000 coins, leaveCoins(300) adds -700.
    void leaveCoins(std::int64_t left) { game->addCredits(left - coins(), "Testing", false); }
    Config& options = Config::getInstance();
};

TEST_F(MachineDialogs, ABigWinCountsUpWhileCoinsRainAndStaysUntilOk)
{
    // Closing and the back key are tried at 1.7 seconds and must do nothing. At 7.5 seconds the
    // amount is still counting and coins fall; at 8.7 the full amount stands, the coins have
    // landed and the dialog is still open.
    const auto dialog = bigWin(999'999'999);
    pass(1.7f);
    dialog->close();
    pressBackKey();
    EXPECT_FALSE(dialog->canClose()) << "OK is still fading in";
    pass(5.8f);
    EXPECT_FALSE(labelOn(dialog.get(), "999,999,999"));
    EXPECT_GT(coinsOn(dialog.get()), 20);
    pass(1.2f);
    EXPECT_TRUE(labelOn(dialog.get(), "999,999,999"));
    EXPECT_EQ(coinsOn(dialog.get()), 0);
    ASSERT_TRUE(dialog->isOpen());

    int finished = 0;
    dialog->finishedAction = [&] { ++finished; };
    tapOn(dialog->okButton());
    pass(0.7f);
    // Another close() while the dialog is already finishing must neither cut it short nor run
    // finishedAction a second time.
    dialog->close();
    EXPECT_TRUE(dialog->isOpen());
    pass(2);
    EXPECT_FALSE(dialog->isOpen());
    EXPECT_EQ(finished, 1);
}

TEST_F(MachineDialogs, WhoWantsToShareButIsNotSignedInStaysUntilHeUnticks)
{
    const auto dialog = bigWin();
    pass(2.2f);
    const stage::Label* caption = labelOn(dialog.get(), "DIALOG_TOURNAMENT_OVER_SHARE");
    tapOn(caption);
    pass(0.2f);
    // Reads the options back from the file, so the check below shows that the tick was stored and
    // not just held in memory.
    options.readConfig();
    ASSERT_TRUE(options.shareStories()) << "ticked, and kept in the file";
    dialog->close();
    pass(1.5f);
    ASSERT_TRUE(dialog->isOpen());
    options.setShareStories(false);
    dialog->close();
    pass(1);
    EXPECT_FALSE(dialog->isOpen());
}

TEST_F(MachineDialogs, TheTuningTicksTheBoxNeverOnceOrAlways)
{
    // Writes the rule to the file, reads it in, and clears the option, so that a tick can come
    // only from the new dialog. Constructing the dialog is enough; it isn't opened.
    const auto startsTicked = [&](int rule) {
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                                {{"FBShareDefaultsConfig", rule}});
        Defaults::getInstance().readDefaults();
        options.setShareStories(false);
        create<ZDBigWinDialog>(1, 0.0f, 1.0f);
        return options.shareStories();
    };
    EXPECT_FALSE(startsTicked(0));
    // Rule 1 ticks the box a single time: the first dialog uses it up and the second finds it
    // spent. The order of these calls is therefore part of the test.
    EXPECT_TRUE(startsTicked(1));
    EXPECT_FALSE(startsTicked(1));
    EXPECT_TRUE(startsTicked(2));
    EXPECT_TRUE(startsTicked(2));
}

// These two leave their pictures.
TEST_F(MachineDialogs, ABigWinHoldsAutoplayUntilOkAndCountsForTheRating)
{
    openDrawingContext();
    stage->attachPainter();
    int wins = 0;
    for (const auto& [name, device] :
         {std::pair("phone", tallPhone), std::pair("tablet", tablet)}) {
        use(device);
        ASSERT_TRUE(sitDownAt("ZD3ZurodReelsNode"));
        // The stops are chosen to win 21 times the bet, which is enough to bring up the dialog.
        forceStops(stopsThatWin(21 * slot().totalBet()));
        reels().beginAutoplay();
        ASSERT_TRUE(waitUntil([] { return openDialog("ZDBigWinDialog"); }));
        auto* dialog = static_cast<ZDBigWinDialog*>(openDialog("ZDBigWinDialog"));
        EXPECT_EQ(dialog->getCoins(), slot().wonCredits());
        const std::int64_t paid = coins();
        frames(12, 0.5f);
        frames(25, 0.02f);
        keep("bigwin-" + std::string(name));
        // Ten more seconds in which autoplay would have taken another bet; unchanged coins show
        // that it is waiting.
        frames(10, 1);
        EXPECT_EQ(coins(), paid) << "it has played on";
        tapOn(dialog->okButton());
        EXPECT_TRUE(waitUntil([&] { return reels().spinning(); }));
        // The count carries over from the phone to the tablet, so it is compared with a running
        // number: 1, then 2.
        EXPECT_EQ(userDefaults_GetValueForKey("kRatingPromptSignificantEventCount").asInt(),
                  ++wins);
    }
}

TEST_F(MachineDialogs, TooFewCoinsLowerTheBetOnlyWhenThePlayerReturns)
{
    openDrawingContext();
    stage->attachPainter();
    for (const auto& [name, device] : {std::pair("phone", phone), std::pair("tablet", tablet)}) {
        use(device);
        // A thousand coins before sitting down, so that the player starts with enough; they are
        // taken away once the bet is set.
        leaveCoins(1000);
        ASSERT_TRUE(sitDownAt("ZD3ZurodReelsNode"));
        machine->setBetPerLine(10);
        // The bet is 10 per line and the coins cover 3. If betForLines() were 20, 60 coins would
        // face a bet of 200, and returning to the game would lower it to 40.
        leaveCoins(3 * slot().betForLines());
        machine->spinButton()->click();
        pass(0.5f);
        // The back key must not dismiss this dialog, and the bet must still be the old one while
        // it is open.
        pressBackKey();
        Dialog* dialog = openDialog("ZDNotEnoughDialog");
        ASSERT_TRUE(dialog);
        keep("notenough-" + std::string(name));
        EXPECT_EQ(slot().totalBet(), 10 * slot().betForLines());
        tapOn(dialog->getChildByName("Return to game"));
        pass(0.5f);
        EXPECT_EQ(Dialog::openDialogs(), 0);
        EXPECT_EQ(slot().totalBet(), 2 * slot().betForLines());
    }
}

}
