/*
 * Spins a small title of its own to fixed stops and reads the win display and the coin texts on
 * the symbol layer after a set number of frames. The three lists of stops choose between a line
 * with two cats, one cat without a line, and no win, so the checks depend on time alone.
 */
#include "tests/support/Finger.h"
#include "tests/support/players/AtOwnDefinition.h"

namespace {

using Texts = std::vector<std::string>;

// The line of B pays 100; two cats in view pay 50, a single one 30 or 70.
const std::vector lineAndTwoCats{0, 0, 0};
// A stop of 0 brings strip places 1 to 3 into view, here SCATTER1, B and D on the first reel. Stop
// 4 shows places 5 to 7, which hold no cat on any reel.
const std::vector oneCat{0, 4, 4};
const std::vector nothing{4, 4, 4};

class LuckyCats: public AtOwnDefinition {
protected:
    void SetUp() override
    {
        ASSERT_TRUE(open(
            "fc",
            TestDefinition({"A,SCATTER1,B,D,E,A,D,E", "A,D,B,SCATTER1,E,A,E,D", "A,D,B,E,D,A,E,A"})
                .with("SymbolNames", "A,B,C,D,E,SCATTER1,SCATTER2")
                .withPrize("SCATTER-CREDITS 1", "SCATTER1", {3, 5})
                .withPrize("SCATTER-CREDITS 2", "SCATTER2", {7, 900})));
    }

    Texts catsCoins() const { return textsOn(reels().symbolLayer); }
};

TEST_F(LuckyCats, TheWinWaitsForTheCatsWhoShareTheirPrize)
{
    spinTo(lineAndTwoCats);
    frames(10, 0.1f);
    EXPECT_EQ(shownWin(), "0");
    EXPECT_EQ(catsCoins(), Texts{});
    // One second has passed so far and four will have: by then 100 for the line and 50 for the
    // cats make 150, and each cat shows half of the 50.
    frames(30, 0.1f);
    EXPECT_EQ(shownWin(), "150");
    EXPECT_EQ(catsCoins(), (Texts{"25", "25"}));
}

TEST_F(LuckyCats, LinesThatAreCutShortStillBringTheWholeWinToTheDisplays)
{
    spinTo(lineAndTwoCats);
    frames(2, 0.1f);
    reels().maxBet();
    frames(30, 0.1f);
    EXPECT_EQ(shownWin(), "150");
    EXPECT_EQ(shownCoins(), std::to_string(coins()));
}

TEST_F(LuckyCats, AQuickNextSpinSendsTheCatAwayAndItCountsFromNothingAgain)
{
    spinTo(oneCat);
    frames(2, 0.1f);
    ASSERT_EQ(catsCoins().size(), 1u);
    spinTo(oneCat);
    frames(2, 0.05f);
    // The cat's full amount is 30 or 70, so a text left over from the end of a count would fail
    // here.
    EXPECT_LT(std::stoi(catsCoins().at(0)), 10);

    spinTo(nothing);
    EXPECT_EQ(catsCoins(), Texts{});
    // The cat stood in row 1 of the first reel, so this is the place where a picture could have
    // stayed hidden.
    EXPECT_TRUE(reels().symbolSpriteAt(0, 1)->isVisible());
}

TEST_F(LuckyCats, ThePayTableTellsWhatASingleCatCanPay)
{
    const Texts texts = textsOn(reels().createPayTable());
    EXPECT_EQ(std::ranges::count(texts, "pays 3 to 7 times the bet"), 1)
        << testing::PrintToString(texts);
}

}
