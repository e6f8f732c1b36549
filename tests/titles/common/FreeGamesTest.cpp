// Free games, their look and their factor, on a small machine.

#include "shell/dialogs/Dialog.h"
#include "slot/engine/Slot.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "stage/actions/Actions.h"
#include "tests/support/players/AtTestMachine.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/freegames/GamesFactor.h"
#include "titles/common/symbols/BadgedSymbol.h"

namespace {

// The line shows the symbol two places after the stop. Three of "A" in view give four games.
const std::string strip = "D,A,C,E,D,B,F,E,D,F,E,F";
// Stops that are the same on the three reels. At 0 the line shows "C" and an "A" is in view above
// it; at 3 the line shows "B", at 6 "D". At 11 it wraps round to "A", which gives games but no
// credits.
constexpr int twoBetsAndGames = 0;
constexpr int tenBets = 3;
constexpr int nothing = 6;
constexpr int onlyGames = 11;

// What the next machine is built from.
struct Sheet {
    FreeGamesDesign games{};
    GamesFactor::Design factor{};
    // Games 1, 3 and 4 win ten bets each and game 2 nothing, 30 bets in all while no factor grows.
    std::vector<int> stops{tenBets, nothing, tenBets, tenBets}; // of the games; then they lose
};
// Shared by the tests. Games reads it while it is being built and later through freeGamesDesign,
// so it has to be filled before a machine opens and left alone while that plays.
Sheet sheet;

BADGED_SYMBOL(Badged,
              {.value = [](ZDReelsNode&, std::uint8_t symbol) { return symbol; }, .picture = "pic"})

struct Games: FreeGamesReelsNode<> {
    TITLE_DESIGN({.extraLines = {isAward}})
    const FreeGamesDesign& freeGamesDesign() const override { return sheet.games; }

    void willPlay() override
    {
        // Takes the number of frames the last message had before this play. Putting 100 back keeps
        // plays without a message before them from lowering the minimum.
        shortestReading = std::min(shortestReading, std::exchange(framesSinceAward, 100));
        // Counts the free games from 1; a paid play sets it back to 0, so the next series uses the
        // stops from the beginning.
        game = isBonusPlay() ? game + 1 : 0;
        if (game > 0)
            getSlot()->forceReelPosition(
                std::vector(3, game <= sheet.stops.size() ? sheet.stops[game - 1] : nothing));
    }
    std::string getBonusStartedMessage() const override { return award("start "); }
    std::string getSBMessage() const override { return award("more "); }
    std::string award(const char* words) const
    {
        framesSinceAward = 0;
        // Returns everything told so far, not just the new words. The test compares this growing
        // text to see which messages came and in what order.
        return told += words;
    }
    stage::FiniteTimeAction* lookAction(bool in, float seconds) override
    {
        // Starts from the present value of look rather than from 0 or 1, so a change that begins
        // halfway through another does not jump.
        return stage::tween(seconds, look, in ? 1 : 0, [this](float now) { look = now; });
    }

    GamesFactor factor{*this, sheet.factor};
    std::size_t game = 0;
    mutable std::string told;
    mutable int framesSinceAward = 100;
    int shortestReading = 100;
    float look = 0;
};

class FreeGamesPlay: public AtTestMachine {
protected:
    bool open(Sheet wanted)
    {
        // The sheet must be in place before the machine is opened, because the members of Games
        // are initialised from it.
        sheet = std::move(wanted);
        const TestDefinition plain({strip, strip, strip});
        // The games have a definition of their own with the same strips. Three "A" bring four
        // games on the paid play but one further game during the games.
        const ValueMap games = TestDefinition(plain).withPrize("SCATTER", "A", {0, 0, 1}).values;
        return AtTestMachine::open<Games>(
            TestDefinition(plain).withPrize("BONUS", "A", {0, 0, 4}).with("bonus", games));
    }
    Round::Start trigger() const
    {
        return startWith(1, [](ZDReelsNode& reels) {
            reels.getSlot()->forceReelPosition(std::vector(3, twoBetsAndGames));
        });
    }
    Games& title() const { return dynamic_cast<Games&>(reels()); }
};

// The trigger pays 2 bets and the games 30, so 32 are paid whatever the label says. Without a
// total the label ends on the 10 bets of the last game.
TEST_F(FreeGamesPlay, TheLabelShowsTheTriggersWinAndThenTheDeclaredTotal)
{
    for (const auto& [total, bets] :
         {std::pair{games::ofGames, 30}, {games::withTrigger, 32}, {games::noTotal, 10}}) {
        SCOPED_TRACE(total);
        ASSERT_TRUE(open({.games = {.total = total}}));
        std::int64_t beforeGames = 0;
        const Round round = playPatiently(trigger(), [&] {
            // Overwritten on each call before the first game, so it ends up holding the label's
            // last value ahead of the games.
            if (title().game == 0)
                beforeGames = title().visualWonCredits();
        });
        EXPECT_EQ(round.paid, 32 * round.bet);
        EXPECT_EQ(beforeGames, 2 * round.bet);
        EXPECT_EQ(shownWin(), std::to_string(bets * round.bet));
    }
}

TEST_F(FreeGamesPlay, TheFactorGrowsAsDeclaredAndStartsAnewWithTheNextGames)
{
    // Growing with every game, the factor is 1, 3 and 4 in the games that win: 10 + 30 + 40.
    // Growing only after a win, it is still 2 in the third game and 3 in the fourth: 10 + 20 + 30.
    for (const auto& [grows, bets] : {std::pair{GamesFactor::everyGame, 2 + 10 + 30 + 40},
                                      {GamesFactor::afterGameWithPrize, 2 + 10 + 20 + 30}}) {
        SCOPED_TRACE(grows);
        ASSERT_TRUE(open({.factor = {.grows = grows}}));
        const Round round = playPatiently(trigger());
        EXPECT_EQ(round.paid, bets * round.bet);
        // A second series on the same machine shows whether the factor was set back. The coins
        // rise by one bet less than is paid, since the play itself costs one.
        reels().getSlot()->forceReelPosition(std::vector(3, twoBetsAndGames));
        const std::int64_t before = coins();
        reels().repeatBet();
        ASSERT_TRUE(waitUntilIdle());
        EXPECT_EQ(coins() - before, (bets - 1) * round.bet) << "the second time";
        disturb(trigger(), round);
    }
}

TEST_F(FreeGamesPlay, FurtherGamesAreMultipliedUnlessTheFactorIsForCreditsOnly)
{
    // The further game is won in the third game, where the factor is 3. It counts as three games,
    // or as one when the factor applies to credits only.
    const std::vector stops{nothing, nothing, twoBetsAndGames};
    ASSERT_TRUE(open({.factor = {.grows = GamesFactor::everyGame}, .stops = stops}));
    EXPECT_EQ(playPatiently(trigger()).freePlays(), 4 + 3);
    ASSERT_TRUE(open(
        {.factor = {.grows = GamesFactor::everyGame, .prizes = isCreditPrize}, .stops = stops}));
    EXPECT_EQ(playPatiently(trigger()).freePlays(), 4 + 1);
}

TEST_F(FreeGamesPlay, AFirstAwardAndAFurtherOneAreToldApart)
{
    using namespace games;
    // The single forced stop lets the first game win a further one, so each case meets both kinds
    // of award.
    const std::pair<FreeGamesDesign, const char*> cases[] = {
        {{}, "start "},
        {{.startMessage = {}, .moreMessage = {atOnce}}, "more "},
        {{.startMessage = {withAward}, .moreMessage = {withAward}}, "start more "},
        {{.moreMessage = {afterAward}}, "start more "},
    };
    for (const auto& [design, told] : cases) {
        ASSERT_TRUE(open({.games = design, .stops = {onlyGames}}));
        // Counts the frames since the last message; willPlay turns that into the shortest time a
        // message could be read.
        playPatiently(trigger(), [this] { ++title().framesSinceAward; });
        EXPECT_EQ(title().told, told);
        EXPECT_GE(title().shortestReading * step, 1) << "the next game's message came too soon";
    }
}

TEST_F(FreeGamesPlay, TheTotalIsCelebratedWhenTheLastGamesBigWinHasBeen)
{
    static std::vector<int> dialogsUnderIt;
    const CelebrationOpener celebration = [](ZDReelsNode&, const Occasion& occasion) {
        // Notes how many dialogs are open as the total is about to be celebrated. The list must
        // end as a single 0: celebrated once, with the big win's dialog already closed.
        dialogsUnderIt.push_back(Dialog::openDialogs());
        EXPECT_GT(occasion.prize(), 0);
        return true;
    };
    // The fourth game pays 4 times 10 bets.
    ASSERT_TRUE(
        open({.games = {.celebration = celebration}, .factor = {.grows = GamesFactor::everyGame}}));
    bool hasBigWin = false;
    // Makes sure that a dialog was open at some time; otherwise finding none under the celebration
    // would prove nothing.
    playPatiently(trigger(), [&] { hasBigWin |= Dialog::openDialogs() > 0; });
    EXPECT_TRUE(hasBigWin);
    EXPECT_EQ(dialogsUnderIt, std::vector{0});
}

TEST_F(FreeGamesPlay, NoTipLiesOverTheReels)
{
    // In the first case the tip is already visible and has to go; in the second it has not been
    // shown and must not appear during the games.
    for (const bool wasShownBefore : {true, false}) {
        ASSERT_TRUE(open({}));
        game->newPlayer = false;
        frames(20, 0.1f);
        stage::Node* const tip = machine->tournamentNode()->getChildByName("Tournament WinBig");
        // One of each name is shown in a run of the program.
        tip->setName(wasShownBefore ? "WinBig before games" : "WinBig in games");
        if (wasShownBefore)
            machine->tournamentNode()->showHotTipWinBig();
        frames(10, 0.1f);
        EXPECT_EQ(tip->isVisible(), wasShownBefore);
        int framesInGames = 0;
        const auto watch = [&] {
            // Starts again outside the games, and the first ten frames in them are allowed for the
            // tip to fade.
            framesInGames = title().isBonusPlay() ? framesInGames + 1 : 0;
            EXPECT_FALSE(framesInGames > 10 && tip->isVisible());
            return !HasFailure();
        };
        play(trigger(), {.watch = watch});
    }
}

TEST_F(FreeGamesPlay, CuttingThePrizesShortNeverLeavesTheWrongLook)
{
    ASSERT_TRUE(
        open({.games = {.startMessage = {}, // which would hold him back
                        .look = {.in = games::afterAward, .out = games::afterLastPrizes}}}));
    // Waits until the reels are no longer busy, not until the machine is idle. The next repeatBet
    // can therefore come while prizes are still being shown.
    const auto untilPrizes = [this] { return waitUntil([this] { return !reels().isBusy(); }); };
    slot().forceReelPosition(std::vector(3, twoBetsAndGames));
    for (int play = 0; play <= 4; ++play) {
        reels().repeatBet();
        ASSERT_TRUE(untilPrizes());
        // The look comes in after the award, so the triggering play still starts its prizes with
        // 0, and the four games after it must have reached 1.
        EXPECT_EQ(title().look, play == 0 ? 0 : 1) << "as the prizes of play " << play << " start";
    }
    // The paid play after the last game must have the usual look again, although the prizes that
    // end in the change were cut short.
    slot().forceReelPosition(std::vector(3, nothing));
    reels().repeatBet();
    ASSERT_TRUE(untilPrizes());
    EXPECT_EQ(title().look, 0);
}

TEST_F(FreeGamesPlay, OnlySymbolsInViewOnStoppedReelsMakeAReelExpectant)
{
    ASSERT_TRUE(open({}));
    const expectant::Rule last = expectant::lastReelAfter({.named = {"A"}});
    const expectant::Rule any = expectant::afterAtLeast(1, {.named = {"A"}});
    // At this stop the view begins just below the "A", which sits on the strip directly above it.
    constexpr int aHidden = 1;
    // The results are the two rules after reel 0, then after reel 1. In the second case the hidden
    // "A" does not count, and reel 2 shows one that must not count before it has stopped, so only
    // the looser rule holds, and only after reel 1.
    const std::pair<std::vector<int>, std::vector<bool>> cases[] = {
        {{0, 0, nothing}, {false, true, true, true}},
        {{aHidden, 0, 0}, {false, false, false, true}},
    };
    for (const auto& [stops, expected] : cases) {
        slot().forceReelPosition(stops);
        slot().spin();
        EXPECT_EQ(
            (std::vector{last(reels(), 0), last(reels(), 1), any(reels(), 0), any(reels(), 1)}),
            expected);
    }
}

TEST_F(FreeGamesPlay, ABadgeFollowsItsSymbolAndIsGoneWhileThatSpins)
{
    ASSERT_TRUE(open({}));
    auto* const symbol = stage::create<Badged>(&reels());
    const auto visibleBadges = [&] {
        return std::ranges::count_if(symbol->getChildren(),
                                     [](const auto& child) { return child->isVisible(); });
    };
    // The badge's value is the symbol's number. Two symbols in a row must leave one visible badge,
    // not one from each.
    symbol->setSymbol(2);
    symbol->setSymbol(3);
    EXPECT_EQ(visibleBadges(), 1);
    symbol->setBlurred(true);
    EXPECT_EQ(visibleBadges(), 0);
    symbol->setBlurred(false);
    // Blurring hides the badge but must not lose the value behind it.
    EXPECT_EQ(symbol->getMultiplier(), 3);
    // Symbol 1 has the value 1, for which no badge is shown.
    symbol->setSymbol(1);
    EXPECT_EQ(visibleBadges(), 0);
}

}
