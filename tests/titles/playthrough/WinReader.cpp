/*
 * Follows the win window frame by frame, keeps what it last showed before each new play, and later
 * compares these readings with the wins of the round.
 */
#include "tests/titles/playthrough/WinReader.h"

#include "game/record/State.h"

#include <gtest/gtest.h>

namespace {

constexpr float longEnough = 0.45f; // half a second, however the frames fall

}

void WinReader::look(const std::string& shown, float seconds)
{
    const int playsDone = State::getInstance().spinsDone;
    // The reading of the frame before is still in latest here, so it is the win being wiped; an
    // empty window isn't kept.
    if (std::exchange(plays, playsDone) != playsDone && !latest.sum.empty())
        wiped.push_back(latest);
    latest = {shown, shown == latest.sum ? latest.seconds + seconds : seconds};
}

void WinReader::expectWholeWins(const Round& round, const std::string& lastSum) const
{
    for (std::size_t play = 0; play < wiped.size(); ++play) {
        const auto& [sum, seconds] = wiped[play];
        EXPECT_GT(seconds, longEnough) << "in autoplay nobody can read the win " << sum;
        EXPECT_GE(std::stoll(sum), round.playWins[play])
            << "in autoplay a play's win isn't shown whole";
    }
    if (wiped.size() == round.playWins.size()) {
        EXPECT_EQ(wiped.back().sum, lastSum) << "in autoplay the win isn't shown whole";
    }
}
