/*
 * Tests pots, the bet gate and the coin meter on a small machine whose strips and amounts let each
 * expected number be worked out by hand. The fixture's tests open one of the two titles below at a
 * bet, overwrite stored values where needed, force the stops and read the amounts back. `open` has
 * to come first, as the parts under test belong to the reels that it opens.
 */
#include "game/ZDConfig.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/machine/features/Features.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/nodes/Sprite.h"
#include "tests/support/AtMachine.h"
#include "tests/support/players/TestMachine.h"
#include "titles/common/StoredState.h"
#include "titles/common/meters/CoinMeter.h"
#include "titles/common/meters/LevelCoins.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/DigitalPotBox.h"
#include "titles/common/pots/PatternPots.h"

namespace {

constexpr const char* potsKey = "accumulated_jackpot_credits";
// The stops that put a symbol on the middle row.
constexpr int onD = 1, onE = 2, onF = 3;

struct TwoPots: ZDReelsNode {
    // Declared first, because the box and the jackpots are built on it.
    Pots pots{*this, {.count = 2, .patternMatchings = {3}}};
    DigitalPotBox box{pots,
                      {.base = "cs_s_pic1.png", .pots = {{.name = "big"}, {.name = "small"}}}};
    PatternPots jackpots{pots, {}};
};

struct GatedPot: ZDReelsNode {
    // Stands before the pots, whose stored part counts only while the gate is open.
    BetGate gate{*this, {.banners = BetGateDesign::Banners{}}};
    Pots pots{*this, {.totalBetsIn = "PotBases", .storedCounts = [this] { return gate.isOpen(); }}};
    CoinMeter meter{*this};
    stage::Sprite* picture = nullptr;

    void drawWithTournament() override
    {
        ZDReelsNode::drawWithTournament();
        picture = getGameSprite("cs_s_pic1.png", {});
        addChild(picture);
        // The picture has to exist before the gate can be given it to grey.
        gate.greys(picture);
        gate.feature().init({}, {}, "cs_s_pic1.png", "cs_s_pic1.png", "cs_s_pic1.png");
    }
};

class AtPots: public AtMachine {
protected:
    template<class Title>
    Title& open(int bet)
    {
        // The two lowest bets lie below the "MinimumBet" of 5, so that the gate can be shut.
        Game::sharedGame().setBetSequence({1, 3, 5, 10, 25, 50, 100});
        const std::string strip = "A,B,C,D,E,F";
        installed.emplace(TestMachine::of<Title>(),
                          TestDefinition({strip, strip, strip})
                              .withPrize("JACKPOT J1", "D", {0, 0, 100})
                              .withPrize("JACKPOT J2", "E", {0, 0, 15})
                              .with("PotContributions", "0.25,0.01")
                              .with("PotBases", "7")
                              .with("MinimumBet", 5)
                              .with("SymbolToAccumulate", "F")
                              .with("CoinsToAccumulate", 10)
                              .with("ExtraCoins", 3));
        EXPECT_TRUE(sitDownAt(TestMachine::title));
        frames(4, 0.5f);
        // With 0 the title keeps the bet that it opened with.
        if (bet > 0)
            machine->setBetPerLine(bet);
        return dynamic_cast<Title&>(reels());
    }

    void spin(const std::vector<int>& stops)
    {
        forceStops(stops);
        reels().repeatBet();
    }

    bool bannerFlies(BetBanners::Kind kind) const
    {
        return reels().features().banners.isShown(kind);
    }

    // Goes with the fixture, and so gives the catalogue its former factory back after each test.
    std::optional<TestMachine> installed;
};

TEST_F(AtPots, OnlyAPlayThatStartsFeedsThemAndFractionsAreDropped)
{
    const Pots& pots = open<TwoPots>(50).pots;
    spin({onD, onE, onF});
    // Pressed while the reels still spin, so it starts no play and must not add a second share.
    reels().repeatBet();
    ASSERT_TRUE(waitUntilIdle());
    // The bases are 100 and 15 bets. A quarter of 50 is 12.5 and adds 12; a hundredth is 0.5 and
    // adds nothing to the 750.
    EXPECT_EQ(pots.shown(0), 5000 + 12);
    EXPECT_EQ(pots.shown(1), 750);

    machine->setBetPerLine(10);
    EXPECT_EQ(pots.shown(0), 1000 + 12) << "only the base follows the bet";
}

TEST_F(AtPots, AWonPotPaysWhatItShowedWithThisPlaysShareAndStartsAnew)
{
    const Pots& pots = open<TwoPots>(100).pots;
    // The first amount is more than 32 bits hold, so narrowing it anywhere on the way would show.
    storeValue(reels(), potsKey, ValueList{std::int64_t{5'000'000'000}, 40});
    const std::int64_t before = coins();
    spin({onD, onD, onD});
    EXPECT_EQ(pots.stored(0), 0);
    // The stored 5,000,000,000, the base of 100 times 100, and 25 as a quarter of this bet.
    EXPECT_EQ(pots.shown(0), 5'000'010'025) << "the label tells the win before the reels do";

    ASSERT_TRUE(waitUntilIdle());
    EXPECT_EQ(coins(), before - 100 + 5'000'010'025);
    EXPECT_EQ(reels().visualWonCredits(), 5'000'010'025);
    EXPECT_EQ(pots.shown(0), 10'000);
    // The pot that isn't won just gets its share: 40 and a hundredth of 100.
    EXPECT_EQ(pots.stored(1), 41);
}

TEST_F(AtPots, AShortOrSpoiltStoredListCountsAsEmpty)
{
    const Pots& pots = open<TwoPots>(1).pots;
    // An empty list, a text, and a list with a negative first amount and no second one. Each time
    // the bases alone are shown.
    for (const Value& stored : {Value(ValueList{}), Value("pots"), Value(ValueList{-5})}) {
        storeValue(reels(), potsKey, stored);
        EXPECT_EQ(pots.shown(0), 100);
        EXPECT_EQ(pots.shown(1), 15);
    }
}

TEST_F(AtPots, BelowTheMinimumAPotPaysItsBaseAndKeepsTheRest)
{
    Pots& pots = open<GatedPot>(3).pots;
    // The base is 7 bets. At a bet of 3 the gate is shut, so the pot pays 21 and the 500 stay. At
    // 5 it pays 35 and the 500, and both takes together owe 556.
    storeValue(reels(), potsKey, 500);
    OwedCoins owed;
    EXPECT_EQ(pots.shown(0), 21);
    EXPECT_EQ(pots.take(0, owed), 21);

    machine->setBetPerLine(5);
    EXPECT_EQ(pots.take(0, owed), 535);
    EXPECT_EQ(owed.coins(), 556);
    EXPECT_EQ(pots.stored(0), 0);
}

TEST_F(AtPots, OpeningRaisesTheBetToTheMinimumWithoutABanner)
{
    // The lowest bet, 1, has to be set before opening; `open` is then told not to choose another.
    ZDConfig::getInstance().betIndex = 0;
    const GatedPot& title = open<GatedPot>(0);
    EXPECT_EQ(shownBet(), "5");
    EXPECT_FALSE(title.picture->getProgram());
    EXPECT_FALSE(bannerFlies(BetBanners::Raised));
}

TEST_F(AtPots, TooLowABetIsGreyAndAsksForMoreUntilThePlayerSpins)
{
    const GatedPot& title = open<GatedPot>(3);
    const stage::Node* const info = reels().getChildByName("Feature info");
    EXPECT_TRUE(title.picture->getProgram());
    EXPECT_TRUE(title.gate.feature().riseBetHotTipShown());
    // Hidden while the tip asks for a higher bet, shown once he spins all the same, and hidden
    // again when the bet is high enough.
    EXPECT_FALSE(info->isVisible());

    spin({onD, onE, onF});
    EXPECT_TRUE(info->isVisible());
    ASSERT_TRUE(waitUntilIdle());

    machine->setBetPerLine(5);
    EXPECT_FALSE(title.picture->getProgram());
    EXPECT_FALSE(info->isVisible());
}

TEST_F(AtPots, TheTipThatAsksForMoreFollowsAPlayerWhoIsQuickerThanItsFading)
{
    const ZDHotTip* const tip = open<GatedPot>(3).gate.feature().getHotTipRaiseBet();
    machine->setBetPerLine(5);
    // Two seconds let the tip fade out before it is checked.
    frames(20, 0.1f);
    EXPECT_FALSE(tip->isVisible());

    machine->setBetPerLine(3);
    frames(20, 0.1f);
    // No frame runs between these two changes, so the tip is wanted again before it has had time
    // to fade, and must still be there at the end.
    machine->setBetPerLine(5);
    machine->setBetPerLine(3);
    frames(20, 0.1f);
    EXPECT_TRUE(tip->isVisible());
}

TEST_F(AtPots, TheNewerBannerCutsTheOtherShortAndNoneFliesBelowTheMinimum)
{
    ZDConfig::getInstance().betIndex = 0;
    open<GatedPot>(3);
    // The bet went down to 3, but that is below the minimum, so no banner tells of it.
    EXPECT_FALSE(bannerFlies(BetBanners::Lowered));
    machine->setBetPerLine(25);
    EXPECT_TRUE(bannerFlies(BetBanners::Raised));
    machine->setBetPerLine(10);
    // No frame has run since it appeared, so it was cut short and didn't just come to its end.
    EXPECT_FALSE(bannerFlies(BetBanners::Raised));
    EXPECT_TRUE(bannerFlies(BetBanners::Lowered));
}

TEST_F(AtPots, TheMeterTakesTheCentreRowAndExtraCoinsAsFarAsThereIsRoom)
{
    struct Case {
        int before;
        std::vector<int> stops;
        int after;
    };
    CoinMeter& meter = open<GatedPot>(5).meter;
    // Each F on the middle row is a coin, and three bring 3 extra: from 3 that makes 9. From 8 it
    // would be 14, and from 9 two coins would make 11, but the meter holds 10.
    for (const auto& [before, stops, after] : std::vector<Case>{{4, {onD, onE, onD}, 4},
                                                                {4, {onF, onE, onF}, 6},
                                                                {3, {onF, onF, onF}, 9},
                                                                {8, {onF, onF, onF}, 10},
                                                                {9, {onF, onF, onD}, 10}}) {
        storeValue(reels(), "accumulated_coins", before);
        forceStops(stops);
        // Spins the slot alone, without the reels' display, so there is nothing to wait for.
        slot().spin();
        const Collected play = meter.collect();
        EXPECT_EQ(meter.coins(), after) << "from " << before;
        // What didn't fit isn't reported: the fourth case adds 2 of its 6 coins.
        EXPECT_EQ(play.coins, after - before);
        EXPECT_EQ(play.fillsMeter(), after == 10);
    }
}

TEST_F(AtPots, ANewCapacityCountsOnlyAfterTheMeterWasEmptied)
{
    CoinMeter& meter = open<GatedPot>(5).meter;
    // A stored capacity of 25 holds against the definition's 10 until the meter is emptied.
    storeValue(reels(), "max_coins", 25);
    EXPECT_EQ(meter.capacity(), 25);
    meter.empty();
    EXPECT_EQ(meter.capacity(), 10);
}

TEST(BetLevel, CountsTheStepsFromTheOneThatIsExactlyTheMinimum)
{
    const std::vector<int> bets{1, 2, 3, 4, 5};
    for (int index = 0; index < 5; ++index) {
        // Times 9 the bets are 9, 18, 27, 36 and 45. 18 is the second of them, which is level 1,
        // so level and index agree here; 20 is none of them, and the level stays 0.
        EXPECT_EQ(betLevel(bets, index, 9, 18), index);
        EXPECT_EQ(betLevel(bets, index, 9, 20), 0);
    }
}

}
