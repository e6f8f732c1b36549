/*
 * Checks which gift a sum of money reaches, either by rules of the form start:[steps|coins] or by
 * plain lists. With rules, a LoyaltyGift holds the money at the last step and all coins up to it;
 * with lists, it holds the index of the step and that step's coins alone. In both, -1 means that
 * no step was reached.
 */
#include "game/loyalty/LoyaltyGifts.h"

#include <cmath>
#include <gtest/gtest.h>

TEST(LoyaltyGifts, TheMoneySpentReachesItsStep)
{
    const struct {
        const char* rules;
        float spent;
        LoyaltyGift reached;
    } cases[] = {
        {"0:[10,20|1000,2500]", 9.99f, {-1, 0}},
        {"0:[10,20|1000,2500]", 10, {10, 1000}},
        {"0:[10,20|1000,2500]", 35, {30, 3500}},
        {"0:[10,20|1000,2500]", 60, {60, 7000}}, // the steps begin anew
        {"0:[10,10|100,100];30:[50|1000]", 30, {30, 300}},
        {"0:[10,10|100,100];30:[50|1000]", 79, {30, 300}},
        {"0:[10,10|100,100];30:[50|1000]", 135, {130, 2300}},
        // What makes no sense is left out, and nothing runs for ever.
        {"0:[0,10|100,200];x;5:;7:[|];9:[1,2]", 10, {10, 200}},
        {"0:[10,10|100]", 20, {20, 200}},
        {"0:[2000000000|1]", INFINITY, {2'000'000'000, 1}},
        {"0:[10|1]", NAN, {-1, 0}},
    };
    // With 135 spent, three steps of 10 give 300 coins; from 30 on the second rule goes in steps
    // of 50 to 80 and 130 and adds 2000.
    for (const auto& test : cases)
        EXPECT_EQ(reachedGift(readLoyaltyGiftRules(test.rules), test.spent), test.reached)
            << test.rules << " with " << test.spent;
    EXPECT_TRUE(readLoyaltyGiftRules("").empty());
}

TEST(LoyaltyGifts, PlainListsDoWithoutRules)
{
    const struct {
        float spent;
        LoyaltyGift reached;
    } cases[]
        = {{5, {-1, 0}}, {49.99f, {0, 1000}}, {50, {1, 6000}}, {99, {1, 6000}}, {1000, {2, 0}}};
    for (const auto& test : cases)
        EXPECT_EQ(reachedGift({10, 50, 100}, {1000, 6000}, test.spent), test.reached) << test.spent;
    EXPECT_EQ(reachedGift({}, {}, 1000), (LoyaltyGift{-1, 0}));
}
