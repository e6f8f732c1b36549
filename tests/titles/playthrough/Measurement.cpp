// What a title gives back of the bets, found by playing its own class: at the middle bet, then at
// those where it may be otherwise.

#include "devtools/player/Return.h"
#include "platform/android/UserDefaults.h"
#include "slot/engine/Game.h"
#include "slot/engine/MutateSymbolsRule.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/features/Features.h"
#include "tests/titles/playthrough/AtTitle.h"
#include "tests/titles/playthrough/Comparison.h"
#include "tests/titles/playthrough/Onlooker.h"
#include "tests/titles/playthrough/WinSpread.h"

#include <iomanip>
#include <sstream>

namespace {

// Shares of the bets.
struct Band {
    double least;
    double most;

    bool holds(double share) const { return share >= least && share <= most; }
    // An error that rests on a few large wins is itself unsure, and counts up to twice.
    bool isSureOf(const Estimate& found) const
    {
        constexpr double errorsToBeSure = 2.5;
        const double toLimit = std::min(std::abs(found.mean - least), std::abs(found.mean - most));
        return errorsToBeSure * found.error * (1 + found.lopsidedness) < toLimit;
    }
};

constexpr Band atMiddleBet{0.85, 0.97};
constexpr Band atAnyBet{0.8, 0.995};
constexpr double mostError = 0.02;
constexpr double mostErrorOfDifference = 0.004;
constexpr float longStep = 4;
constexpr float watchingStep = 0.5f;
constexpr int watchedRounds = 5000;
constexpr int roundsBetweenVerdicts = 5000;
constexpr int leastRounds = 20'000;
constexpr int mostRounds = 200'000;

std::string tenths(double number)
{
    std::ostringstream text;
    text << std::fixed << std::setprecision(1) << number;
    return text.str();
}

std::string percent(double share) { return tenths(100 * share) + " %"; }

std::string verdict(const Estimate& found, const Band& band)
{
    return tenths(100 * found.mean) + " +- " + percent(found.error)
        + (band.isSureOf(found) ? "" : ", too near a limit to be sure");
}

// In bets. What flows into a pot counts as won then, and not again when it is paid.
double worthOf(const Round& round)
{
    const std::int64_t growth = coinsInPots(round.storedAfter) - coinsInPots(round.storedBefore);
    return static_cast<double>(round.paid + growth) / static_cast<double>(round.bet);
}

// The counts and meters that its ways set, without the pots.
ValueMap countsBefore(const Happening& happening)
{
    ValueMap counts = storedBy(happening.ways);
    std::erase_if(counts, [](const auto& entry) { return isKeyOfPot(entry.first); });
    return counts;
}

// The title's slot without anything that the title adds: the yardstick at the middle bet.
class BareSlot {
public:
    explicit BareSlot(const Slot& own): slot(own.clone()), bank(own.game()) { slot->setGame(bank); }

    // In bets, with the draws that come next.
    double nextWin()
    {
        bank = Game::sharedGame();
        return spin();
    }

    Estimate average()
    {
        constexpr int mostSpins = 3'000'000;
        double sum = 0;
        double weights = 0;
        const auto weigh = [&](double weight) {
            sum += weight * spin();
            weights += weight;
        };
        if (forEveryStop(*slot, mostSpins, weigh))
            return {sum / weights, 0};
        Comparison withNothing;
        while (withNothing.count() < mostSpins / 3)
            withNothing.add(0, spin());
        return withNothing.average();
    }

    // With the placeholders drawn anew for every spin; otherwise they stay what they were.
    double averageWhenMutating(ZDReelsNode& title)
    {
        constexpr int spins = 300'000;
        double sum = 0;
        for (int done = 0; done < spins; ++done) {
            for (int reel = 0; reel < slot->window().width(); ++reel)
                slot->reelAt(reel) = title.getOriginalReel(reel);
            for (const MutateSymbolsRule& rule : title.getMutableSymbols())
                rule.apply(*slot, nullptr, nullptr, &bank);
            sum += spin();
        }
        return sum / spins;
    }

private:
    double spin()
    {
        slot->spin();
        return static_cast<double>(creditsOf(*slot->matchPrizes(), *slot)) / slot->totalBet();
    }

    std::unique_ptr<Slot> slot;
    Game bank;
};

class Measurement: public AtTitle {
public:
    using AtTitle::AtTitle;

private:
    void TestBody() override
    {
        const UserDefaultsTogether noDisk;
        game->addCredits(1'000'000'000'000, "Testing", false);
        play(startWith(0), {.step = longStep}); // pots that start with something have it now
        const Round::Start first = startWith(0);
        measureMiddleBet();
        for (const int bet : otherBets())
            if (!HasFatalFailure())
                compare(first, bet);
        for (const Happening& happening : happenings)
            if (!HasFatalFailure() && !countsBefore(happening).empty())
                compareRightBefore(happening, first);
        std::cout << report.str() << std::flush;
    }

    Round playRound(int number, const Manner& manner)
    {
        const Round round = play(startWith(number + 1), manner);
        assertSound(round);
        return round;
    }

    // --- the middle bet

    void measureMiddleBet()
    {
        BareSlot bare(slot());
        const Estimate bareAverage = bare.average();
        const double plainPrizes = reels().getMutableSymbols().empty()
            ? bareAverage.mean
            : BareSlot(slot()).averageWhenMutating(reels());
        middle = Comparison(bareAverage);
        Onlooker{.willDraw = [&] { bareWin = bareWin ? bareWin : bare.nextWin(); }}.join(reels());
        do
            for (int rounds = 0; rounds < roundsBetweenVerdicts && !HasFailure(); ++rounds)
                playAtMiddleBet();
        while (!HasFailure() && middle.count() < mostRounds && (request.thorough || !mayStop()));
        Onlooker{}.join(reels());

        report << request.code << ": " << verdict(middle.average(), atMiddleBet) << " at a bet of "
               << slot().totalBet() << " (plain prizes " << percent(plainPrizes) << "; "
               << middle.count() << " rounds)\n";
        report << "    " << spread.figures() << "\n";
        tellHappenings();
        EXPECT_TRUE(atMiddleBet.holds(middle.average().mean)) << "outside 85 to 97 percent";
        for (const std::string& fault : spread.faults())
            ADD_FAILURE() << fault << ": " << spread.figures();
    }

    void playAtMiddleBet()
    {
        const bool watched = middle.count() < watchedRounds;
        Sign::Glimpses caught;
        const auto watch = [&] {
            for (const Happening& happening : happenings)
                happening.sign.look(reels(), caught);
            return true;
        };
        bareWin.reset();
        const Round round = playRound(middle.count(),
                                      watched ? Manner{.step = watchingStep, .watch = watch}
                                              : Manner{.step = longStep});
        ASSERT_TRUE(bareWin) << "no reel turns in " << round;
        middle.add(*bareWin, worthOf(round));
        spread.add(static_cast<double>(round.paid) / static_cast<double>(round.bet),
                   round.freePlays() > 0 || round.extraCoins() > 0);
        for (const Happening& happening : happenings)
            if (watched || happening.sign.wanted.empty()) {
                ++tallies[happening.name].rounds;
                tallies[happening.name].came += happening.sign.holds(round, caught);
            }
    }

    // Large wins that haven't come yet are in neither the figure nor its error: a low figure is
    // believed only at the end.
    bool mayStop() const
    {
        const Estimate found = middle.average();
        return middle.count() >= leastRounds && found.mean >= atMiddleBet.least
            && found.error <= mostError && atMiddleBet.isSureOf(found);
    }

    void tellHappenings()
    {
        for (const Happening& happening : happenings) {
            const auto [rounds, came] = tallies[happening.name];
            report << "    " << happening.name << ": ";
            if (came == 0)
                report << "never in " << rounds << " rounds\n";
            else
                report << "1 in " << tenths(static_cast<double>(rounds) / came) << "\n";
        }
    }

    // --- the other bets, whose yardstick is the middle one

    // The total bets from which the title's features count.
    std::set<int> minimumBets() const
    {
        std::set<int> bets{0};
        for (int id = 0; const Feature* feature = reels().features().getFeature(id); ++id)
            bets.insert(feature->minimumBet);
        return bets;
    }

    // For a line: the lowest, the highest, and those on both sides of each minimum.
    std::set<int> otherBets() const
    {
        const std::vector<int>& all = Game::sharedGame().betSequence();
        std::set<int> bets{all.front(), all.back()};
        const int lines = slot().betForLines();
        for (const int minimum : minimumBets())
            for (std::size_t step = 1; step < all.size(); ++step)
                if (all[step - 1] * lines < minimum && all[step] * lines >= minimum)
                    bets.insert({all[step - 1], all[step]});
        return bets;
    }

    // The middle bet's rounds once more, until the difference is known.
    Comparison replay(const std::function<void()>& beforeEach = [] {})
    {
        Comparison again(middle.average());
        do
            for (int rounds = 0; rounds < roundsBetweenVerdicts && !HasFatalFailure(); ++rounds) {
                beforeEach();
                const int number = again.count();
                again.add(middle.win(number), worthOf(playRound(number, {.step = longStep})));
            }
        while (!HasFatalFailure() && again.count() < middle.count()
               && (request.thorough || again.ownError() > mostErrorOfDifference));
        return again;
    }

    // A pot that grows below its minimum bet is paid only to him who bets more some day.
    void compare(const Round::Start& first, int bet)
    {
        comeBackTo(first);
        machine->setBetPerLine(bet);
        const Comparison again = replay();
        const int total = slot().totalBet();
        const bool isTooLow = total < *minimumBets().rbegin();
        const auto growth = coinsInPots(reels().getGameState()) - coinsInPots(first.stored);
        const double stays = isTooLow ? static_cast<double>(growth) / total / again.count() : 0;
        const Estimate withPots = again.average();
        Estimate paid = withPots;
        paid.mean -= stays;
        report << "    at a bet of " << total << (isTooLow ? ", below a minimum: " : ": ")
               << verdict(paid, atAnyBet)
               << (stays > 0 ? ", and " + percent(stays) + " stay in the pots\n" : "\n");
        EXPECT_TRUE(atAnyBet.holds(paid.mean) && atAnyBet.holds(withPots.mean))
            << "outside 80 to 99.5 percent at a bet of " << total;
    }

    // A cunning player bets little until a count is nearly full, and then all that he can. Here
    // every round finds it so; that he gets little there does no harm.
    void compareRightBefore(const Happening& happening, const Round::Start& first)
    {
        const int highest = Game::sharedGame().betSequence().back();
        const ValueMap counts = countsBefore(happening);
        comeBackTo(first);
        const auto setCounts = [&] {
            findStored(counts);
            machine->setBetPerLine(highest);
        };
        const Estimate found = replay(setCounts).average();
        report << "    at the highest bet, always right before \"" << happening.name
               << "\": " << verdict(found, {0, atAnyBet.most}) << "\n";
        EXPECT_LE(found.mean, atAnyBet.most) << "it pays to wait for \"" << happening.name << "\"";
    }

    struct Tally {
        int rounds = 0;
        int came = 0;
    };
    std::optional<double> bareWin; // of the round's paid play
    Comparison middle; // in bets
    WinSpread spread;
    std::map<std::string, Tally> tallies;
    std::ostringstream report; // in one piece, because titles are measured side by side
};

}

AtTitle* newMeasurement(const Request& request) { return new Measurement(request); }
