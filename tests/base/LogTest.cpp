/*
 * A line logged while a QuietErrors object lives is dropped, not kept for later; afterwards stderr
 * gets lines again.
 */
#include "base/Log.h"

#include <gtest/gtest.h>

namespace {

TEST(LogTest, NothingIsSaidWhileTheErrorsAreQuietAndEverythingAfterwards)
{
    testing::internal::CaptureStderr();
    {
        const QuietErrors quiet;
        logLine("tried in vain");
    }
    logLine("No sound");
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "No sound\n");
}

}
