/*
 * Tests the celebrations that show a prize over a machine: when they appear and end, how often
 * they call back, how their coins fall and where their pictures stand. Party is a dialog made of
 * common pictures whose duration a test can change, and Declared is one described by a design. The
 * Celebration fixture sits down at a machine, moves time by hand and counts the endings in one
 * shared number. The rules for delays are tested without a machine.
 */
#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/AtMachine.h"
#include "tests/support/Finger.h"
#include "titles/common/celebrations/DeclaredCelebration.h"
#include "ui/Nodes.h"
#include "ui/numbers/NumericLabelSprite.h"

#include <unordered_set>

namespace {

using stage::create;
using stage::Ref;

// Made of the pictures that every player has.
struct Party: ZDCustomizableBonusWinDialog {
    float getCelebrationDuration() override { return seconds; }
    std::string getCharacterPath() override { return "zd_s_jtitlestar1.png"; }
    std::string getBasePath() override { return "zd_s_ibwcounter.png"; }
    std::string getTitlePath() override { return "zd_s_jjackpot.png"; }
    std::string getLabelFont() override { return "congratulations.fnt"; }
    std::string getBtnPath() override { return "zd_b_dok_%s.png"; }
    ButtonAction getBtnAction() override
    {
        return [this](ButtonSprite*) { callEndCallback(); };
    }
    using ZDCustomizableBonusWinDialog::characterSprite;
    using ZDCustomizableBonusWinDialog::coins;
    using ZDCustomizableBonusWinDialog::prizeLabel;
    float seconds = 6;
};

class Celebration: public AtMachine {
protected:
    // EXPECT and not ASSERT, because ASSERT returns from the function, which a constructor doesn't
    // allow.
    Celebration() { EXPECT_TRUE(sitDownAt("ZD3ZurodReelsNode")); }

    // The dialog gets its prize through a function and reports its end through another, which
    // counts in this fixture.
    Ref<Party> party(std::int64_t prize, float delay)
    {
        return create<Party>(
            TextureManager::textureManagerWithAsset("zd_t_jackpottransition"),
            [prize] { return prize; }, [this] { ++ends; }, delay);
    }
    // Rounding matters: 1.9f / 0.01f may come out just below 190, and cutting it off would lose a
    // frame.
    void pass(float seconds) { frames(static_cast<int>(std::lround(seconds / 0.01f)), 0.01f); }

    int ends = 0;
};

// The three seconds before open() must not count. From the opening, the delay of 2 and the
// duration of 6 make 8 seconds: the label is hidden at 1.9 and visible at 2.9, nothing has ended
// at 7.9, and the end has come at 8.1.
TEST_F(Celebration, ShowsAfterItsDelayAndEndsByItselfCountedFromItsOpening)
{
    const Ref<Party> shown = party(1'234'567, 2);
    // Taken before the opening, so that the character can be checked to stand at its own height
    // again once it has come in.
    const stage::Vec2 characterPlace = shown->characterSprite->getPosition();
    pass(3);
    shown->open();
    pass(1.9f);
    EXPECT_FALSE(shown->prizeLabel->isVisible());
    pass(1);
    EXPECT_TRUE(shown->prizeLabel->isVisible());
    EXPECT_EQ(shown->prizeLabel->getString(), "1,234,567");
    EXPECT_NEAR(shown->characterSprite->getPositionY(), characterPlace.y, 0.01f);
    pass(5);
    EXPECT_EQ(ends, 0);
    pass(0.2f);
    EXPECT_EQ(ends, 1);
    pass(0.6f);
    EXPECT_EQ(Dialog::openDialogs(), 0) << "its opener didn't close it";
}

TEST_F(Celebration, CallsBackOnceForEachOpening)
{
    const Ref<Party> shown = party(5, 0);
    shown->seconds = 0;
    for (const int opening : {1, 2}) {
        shown->open();
        pass(8);
        EXPECT_EQ(ends, opening - 1) << "without a duration it waits for its button";
        tapOn(shown->okButton());
        pass(0.3f);
        // A second call after the tap, while the dialog is still on its way out, must not count:
        // ends stays equal to the number of openings.
        shown->callEndCallback();
        pass(0.6f);
        EXPECT_EQ(ends, opening);
        EXPECT_FALSE(shown->isOpen());
    }
}

TEST_F(Celebration, TossesItsCoinsOnceAndTheLastHasLandedAtTheEnd)
{
    const Ref<Party> shown = party(5, 0);
    shown->open();
    // Holding a Ref to each coin keeps it alive, so a new coin can't take the address of an old
    // one and be missed in the count.
    std::unordered_set<Ref<stage::Node>> coins;
    // 59 steps are 5.9 seconds, just short of the duration of 6, so the coins are checked before
    // the dialog ends.
    for (int step = 0; step < 59; ++step) {
        pass(0.1f);
        for (const auto& coin : shown->coins->getChildren().front()->getChildren())
            coins.insert(coin);
    }
    EXPECT_EQ(coins.size(), 201u);
    EXPECT_EQ(shown->coins->coinsInFlight(), 0);
}

TEST_F(Celebration, AnAmountNeverLeavesTheScreen)
{
    for (const stage::Size device : {phone, tallPhone}) {
        use(device);
        // Nineteen digits, close to the largest 64-bit amount, and doubled in size below: too wide
        // for either screen, so opening has to shrink the label to the screen's width. The small
        // amount must keep its scale of 1.
        const Ref<Party> huge = party(9'000'000'000'000'000'000, 0);
        huge->prizeLabel->setScale(2);
        const Ref<Party> small = party(5, 0);
        huge->open();
        small->open();
        pass(1);
        EXPECT_NEAR(huge->prizeLabel->getBoundingBox().size.width, device.width, 0.5f);
        EXPECT_FLOAT_EQ(small->prizeLabel->getScale(), 1);
    }
}

TEST(CelebrationDelay, FollowsThePrizesUpToItsLimit)
{
    EXPECT_EQ(Delay::afterPrizes().seconds(40), 40);
    EXPECT_EQ(Delay::afterPrizes(3).seconds(40), 3);
    // The limit applies to the prizes and the addition comes on top: 2 seconds of prizes are under
    // the limit of 3, and 0.5 more makes 2.5. A delay made by of() ignores the prizes.
    EXPECT_EQ(Delay::afterPrizes(3).plus(0.5f).seconds(2), 2.5f);
    EXPECT_EQ(Delay::of(1.25f).seconds(40), 1.25f);
}

struct Declared: DeclaredCelebration {
    CELEBRATION_DESIGN({.sound = "zd_big_win.caf",
                        .duration = 2,
                        .titleDown = {110, 46},
                        .labelUp = {-20, -10},
                        .youveWonAbove = {90, 43},
                        .coinsBelow = {150, 65},
                        .baseScale = 1.25f,
                        .letters = "fp",
                        .base = "wild"})
    using DeclaredCelebration::getLabelFont;
    using DeclaredCelebration::getTitlePath;
    using DeclaredCelebration::prizeLabel;
    using DeclaredCelebration::shownElements;
};

TEST_F(Celebration, ADesignNamesAndPlacesItsPictures)
{
    auto* shown = create<Declared>(reels(), Occasion{.prize = [] { return 77; }}, [] {});
    EXPECT_EQ(shown->getTitlePath(), reels().replaceShort("%s_s_fpawesome.png"));
    EXPECT_TRUE(shown->getLabelFont().ends_with(reels().replaceShort("%s_s_fpfont-hd.fnt")));
    EXPECT_EQ(shown->prizeLabel->getString(), "77");

    // Heights follow from the design's second numbers, counted from 144: the title is 46 below the
    // plate's top, then come 144 + 43 = 187, 144 - 65 = 79 and 144 - 10 = 134. The assertion below
    // makes sure that the plate's picture has a height at all.
    const float plateTop = 144 + shown->shownElements.front()->getContentSize().height / 2;
    ASSERT_GT(plateTop, 144);
    const std::vector<float> levels{144, plateTop - 46, 187, 79, 134};
    ASSERT_EQ(shown->shownElements.size(), levels.size());
    for (std::size_t index = 0; index < levels.size(); ++index)
        EXPECT_NEAR(shown->shownElements[index]->getPositionY(), levels[index], 0.01f) << index;
}

TEST_F(Celebration, TwoAtOnceBothEndAndGiveTheMachineBack)
{
    // The one opened first waits a second and ends at 3 seconds, the other at 2. So one has ended
    // after 2.8 seconds, and the machine must stay busy until the second has ended too.
    for (const float delay : {1.0f, 0.0f})
        ASSERT_TRUE(openCelebration<Declared>(
            reels(), {.delay = Delay::of(delay), .then = [this] { ++ends; }}));
    pass(2.8f);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(isIdle());
    pass(1);
    EXPECT_EQ(ends, 2);
    EXPECT_EQ(Dialog::openDialogs(), 0);
    EXPECT_TRUE(isIdle());
}

}
