/*
 * Plays five minutes of autoplay and then an hour more, and compares the heap in use at the same
 * moment of a spin before and after, so that memory lost with each spin adds up and shows.
 */
#include "game/record/State.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/AtMachine.h"

#ifdef __SANITIZE_ADDRESS__
extern "C" std::size_t __sanitizer_get_current_allocated_bytes();
static std::size_t bytesInUse() { return __sanitizer_get_current_allocated_bytes(); }
#else
#include <malloc.h>
static std::size_t bytesInUse() { return mallinfo2().uordblks; }
#endif

namespace {

constexpr float step = 0.05f;
// 1200 steps of 0.05 s make 60 s.
constexpr int framesInAMinute = 1200;

class LongPlay: public AtMachine {};

TEST_F(LongPlay, AnHourOfAutoplayEndsWithTheMemoryThatItBeganWith)
{
    ASSERT_TRUE(sitDownAt("ZD3ZurodReelsNode"));
    reels().beginAutoplay();
    const auto minutes = [this](int count) {
        for (int left = count * framesInAMinute; left > 0; --left) {
            acceptBigWin();
            frame(step);
        }
        // The same moment of a spin, so that the same things are there.
        waitUntil([this] { return !reels().spinning(); });
        // Without the stop before it, a spin already under way would end this wait at any moment.
        waitUntil([this] { return reels().spinning(); });
    };
    minutes(5);
    const std::size_t before = bytesInUse();
    const int spinsBefore = State::getInstance().spinsDone;
    minutes(60);
    EXPECT_GT(State::getInstance().spinsDone - spinsBefore, 1000);
    // Over more than 1000 spins this leaves under 20 bytes a spin.
    EXPECT_LT(bytesInUse(), before + 20'000);
}

}
