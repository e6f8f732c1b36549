/*
 * Forces a winning round with a single die on the first reel, once on the middle row and once
 * above it, and measures how long the machine stays busy and the win untold. With no dice on the
 * other reels, any wait can only come from that one.
 */
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/players/Player.h"

namespace {

using VaziVadAduz = Player;

TEST_F(VaziVadAduz, TheWinAndTheNextPlayWaitForDiceOnTheLineAndForNoOthers)
{
    ASSERT_TRUE(sitDownAt("ZDVaziVadAduzReelsNode"));
    slot().setMaxBet(); // the count-up of a few coins would show 0 for a while
    const auto isDie = [](std::uint8_t symbol) { return symbol <= 6; };
    // A die in row 2 should hold things up for 2.4 seconds, one in row 1 not at all; the tolerance
    // of 0.35 allows for three frames of 0.1.
    for (const auto& [row, wait] : {std::pair{2, 2.4f}, {1, 0.0f}}) {
        const auto fits = [&] {
            return isDie(slot().window().symbolAt(0, row))
                && reels().symbolCountOnWindow(isDie, 0) == 1 && !reels().hasSymbolOnReel(isDie, 1)
                && !reels().hasSymbolOnReel(isDie, 2)
                && !slot().getMatchedPrizes()->prizes().empty();
        };
        const auto arrange = [&](ZDReelsNode& at) { ASSERT_TRUE(at.forceStops(fits, 1, 100'000)); };
        float busy = 0;
        float untold = 0;
        // Time counts only while prizes are being shown, which leaves out the spin itself. The 0.1
        // has to agree with the step given to play().
        const auto watch = [&] {
            const float passed = reels().isShowingPrizes() ? 0.1f : 0;
            busy += reels().isBusy() ? passed : 0;
            untold += shownWin() == "0" ? passed : 0;
            return true;
        };
        play(startWith(1, arrange), {.step = 0.1f, .watch = watch});
        EXPECT_NEAR(busy, wait, 0.35f) << "a die in row " << row;
        EXPECT_NEAR(untold, wait, 0.35f) << "a die in row " << row;
    }
}

}
