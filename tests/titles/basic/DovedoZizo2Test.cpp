/*
 * Checks that reels with the tall wild stop before the rest, and from left to right among
 * themselves, by noting after each look which reels have newly stopped.
 */
#include "tests/support/players/AtShippedTitle.h"

namespace {

using TallWildFirst = AtShippedTitle;

TEST_F(TallWildFirst, ItsReelsStopBeforeTheOthers)
{
    constexpr std::uint8_t tallWild = 2;
    using Reels = std::vector<int>;
    const struct {
        Reels withWild;
        Reels order;
    } cases[] = {{{2}, {2, 0, 1}}, {{1, 2}, {1, 2, 0}}, {{}, {0, 1, 2}}};
    ASSERT_TRUE(open("m2"));
    for (const auto& [withWild, order] : cases) {
        // Exactly these reels must show it, as one more would change the expected order.
        const auto fits = [&] {
            Reels showing{0, 1, 2};
            std::erase_if(showing,
                          [&](int reel) { return !reels().hasSymbolOnReel(tallWild, reel); });
            return showing == withWild;
        };
        Reels stopped;
        playFrom(1, fits, [&] {
            // Goes from right to left, so reels 0 and 1 stopping together would be noted as 1, 0
            // and not pass for the order 0, 1, 2.
            for (int reel = 2; reel >= 0; --reel)
                if (!reels().isSpinningReel(reel) && std::ranges::count(stopped, reel) == 0)
                    stopped.push_back(reel);
        });
        EXPECT_EQ(stopped, order);
    }
}

}
