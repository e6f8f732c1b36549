/*
 * Checks how points become progress and how the loyalty dialogs show it. The sum is tested alone
 * with its own limits; the dialogs get theirs from the backend's values and the player's state,
 * which must be set before they open.
 */
#include "game/loyalty/Rewards.h"
#include "slot/dialogs/loyalty/ZDNewStatusDialog.h"
#include "tests/dialogs/WithDialogs.h"

namespace {

TEST(LoyaltyProgress, CountsFromOneStatusToTheNext)
{
    // 200 points lie 100 above the limit of 100, and the next is 400 above it, which gives 0.25.
    // Points exactly at a limit, past the last one or below the first give 0, and so does an empty
    // list.
    const struct {
        int points;
        std::vector<int> limits;
        float progress;
    } cases[] = {
        {200, {0, 100, 500}, 0.25f}, {100, {0, 100, 500}, 0}, {900, {0, 100, 500}, 0},
        {5, {50, 100}, 0},           {5, {50, 50}, 0},        {5, {}, 0},
    };
    for (const auto& test : cases)
        EXPECT_EQ(progressToNextStatus(test.points, test.limits), test.progress) << test.points;
}

class LoyaltyDialogs: public WithDialogs {
protected:
    static bool isOnBenefits()
    {
        // Both pages exist all the time, so the place of a caption tells which of them is in view.
        const float x = boxOnScreen(labelOn(dialog(), "DIALOG_ZR_COIN_PACKS")).center().x;
        return x > 57 && x < 511;
    }
};

TEST_F(LoyaltyDialogs, BonusesAreRoundedAndShortListsCountNothing)
{
    // 1.15 has no exact form in binary, so its bonus must be rounded to reach 15. Each bonus is
    // shown twice, and the two statuses without a multiplier get +0%.
    tell("ZumoraRewardsMultipliers", "1,1.05,1.15");
    tell("ZumoraRewardsLimits", "0,100");
    State::getInstance().zrPoints = 4321;
    screens::showZRDialog();
    std::vector<std::string> bonuses = textsOn(dialog());
    std::erase_if(bonuses, [](const std::string& text) { return !text.starts_with('+'); });
    EXPECT_EQ(bonuses,
              (std::vector<std::string>{"+0%", "+0%", "+5%", "+5%", "+15%", "+15%", "+0%", "+0%",
                                        "+0%", "+0%"}));
    EXPECT_TRUE(shows("4321"));
}

TEST_F(LoyaltyDialogs, PagesTurnByAFlickALongDragOrTheirDots)
{
    screens::showZRDialog();
    // The last argument sets how slow the drag is: 60 units in 60 steps are as slow as the 300 in
    // 300 below, so only the length tells these two apart.
    drag({400, 160}, {340, 160}, 60);
    EXPECT_FALSE(isOnBenefits()) << "a short, slow drag";
    drag({400, 160}, {340, 160}, 4);
    EXPECT_TRUE(isOnBenefits()) << "a flick";
    drag({400, 160}, {100, 160}, 4);
    EXPECT_TRUE(isOnBenefits()) << "there is no third page";
    drag({100, 160}, {400, 160}, 300);
    EXPECT_FALSE(isOnBenefits()) << "a long, slow drag";

    for (const auto& [x, benefits] : {std::pair(295.0f, true), std::pair(277.0f, false)}) {
        tapAt({x, 46});
        frames(15, 0.1f);
        EXPECT_EQ(isOnBenefits(), benefits);
    }
}

TEST_F(LoyaltyDialogs, ANewStatusIsToldAndItsOpenerHearsOnce)
{
    State::getInstance().zrPoints = 120;
    int closed = 0;
    // The Ref keeps the dialog alive after the tap has closed it, as it is closed a second time
    // below.
    const stage::Ref<ZDNewStatusDialog> news = stage::create<ZDNewStatusDialog>();
    news->onClose = [&closed] { ++closed; };
    news->open();
    EXPECT_TRUE(shows("You've reached Silver!"));
    EXPECT_TRUE(shows("120 ZR POINTS"));
    tap(news->okButton());
    EXPECT_EQ(dialog(), nullptr);
    news->close();
    EXPECT_EQ(closed, 1);
}

}
