// What a title gives back of the bets, found by playing its own class.

#include "devtools/player/Return.h"
#include "platform/android/UserDefaults.h"
#include "slot/engine/Game.h"
#include "slot/engine/MutateSymbolsRule.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/titles/playthrough/AtTitle.h"
#include "tests/titles/playthrough/Onlooker.h"

#include <ctime>
#include <iomanip>

namespace {

constexpr double leastReturn = 0.85;
constexpr double mostReturn = 0.97;
constexpr double errorsToBeSure = 2.5;
constexpr double mostError = 0.02;
constexpr double negligibleError = 0.001;
constexpr float longStep = 4;
constexpr float watchingStep = 0.5f;
constexpr int watchedRounds = 5000;
constexpr int roundsBetweenVerdicts = 5000;
constexpr int leastRounds = 20'000;
constexpr int mostRounds = 200'000;

// The means of two numbers that come in pairs, and how they vary.
struct Pairs {
    void add(double first, double second)
    {
        ++count;
        x += first;
        y += second;
        xx += first * first;
        xy += first * second;
        yy += second * second;
    }
    double varianceOfX() const { return xx / count - x * x / count / count; }
    double varianceOfY() const { return yy / count - y * y / count / count; }
    double covariance() const { return xy / count - x * y / count / count; }

    double count = 0, x = 0, y = 0, xx = 0, xy = 0, yy = 0;
};

struct Estimate {
    double mean = 0;
    double error = 0;
    // Near 1 when a single win makes the whole error, near 0 when many share it.
    double lopsidedness = 0;
};

// The title's slot without anything that the title adds. What it wins on average is known; so when
// it gets the same draws as the title, it tells how much of the title's result was mere luck.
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
        Pairs wins;
        while (wins.count < mostSpins / 3)
            wins.add(spin(), 0);
        return {wins.x / wins.count, std::sqrt(wins.varianceOfX() / wins.count)};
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
        BareSlot bare(slot());
        bareAverage = bare.average();
        plainPrizes = reels().getMutableSymbols().empty()
            ? bareAverage.mean
            : BareSlot(slot()).averageWhenMutating(reels());
        play(startWith(0), {.step = longStep}); // pots that start with something have it now
        Onlooker{.willDraw = [&] { bareWin = bareWin ? bareWin : bare.nextWin(); }}.join(reels());

        do
            for (int rounds = 0; rounds < roundsBetweenVerdicts && !HasFailure(); ++rounds)
                playRound();
        while (!HasFailure() && results.count < mostRounds && (request.thorough || !mayStop()));
        Onlooker{}.join(reels());
        tell();
        const double share = estimate().mean;
        EXPECT_TRUE(share >= leastReturn && share <= mostReturn) << "outside 85 to 97 percent";
    }

    // What flows into a pot counts as won then, and not again when it is paid.
    void playRound()
    {
        const bool watched = results.count < watchedRounds;
        Sign::Glimpses caught;
        const auto watch = [&] {
            for (const Happening& happening : happenings)
                happening.sign.look(reels(), caught);
            return true;
        };
        bareWin.reset();
        const Round round = play(startWith(static_cast<int>(results.count) + 1),
                                 watched ? Manner{.step = watchingStep, .watch = watch}
                                         : Manner{.step = longStep});
        ASSERT_TRUE(round.cameToRest && bareWin) << "the machine hangs in " << round;
        ASSERT_EQ(round.reported, round.paid) << "the statistics hear another win in " << round;
        const std::int64_t growth
            = coinsInPots(round.storedAfter) - coinsInPots(round.storedBefore);
        const double win = static_cast<double>(round.paid + growth) / round.bet;
        results.add(*bareWin, win);
        wins.emplace_back(*bareWin, win);
        for (const Happening& happening : happenings)
            if (watched || happening.sign.wanted.empty()) {
                ++tallies[happening.name].rounds;
                tallies[happening.name].came += happening.sign.holds(round, caught);
            }
    }

    Estimate estimate() const
    {
        const double count = results.count;
        const double spread = results.varianceOfX();
        const double slope = spread > 0 ? results.covariance() / spread : 0;
        const double unexplained = std::max(results.varianceOfY() - slope * slope * spread, 0.0);
        const double error = std::hypot(std::sqrt(unexplained / count), slope * bareAverage.error);
        const double added = (results.y - slope * results.x) / count;
        double cubes = 0;
        for (const auto& [bare, own] : wins)
            cubes += std::pow((own - slope * bare - added) / count, 3);
        return {added + slope * bareAverage.mean, error,
                error > negligibleError ? std::abs(cubes) / std::pow(error, 3) : 0};
    }

    // An error that rests on a few large wins is itself unsure, and counts up to twice.
    bool isSure() const
    {
        const auto [share, error, lopsidedness] = estimate();
        const double toLimit
            = std::min(std::abs(share - leastReturn), std::abs(share - mostReturn));
        return errorsToBeSure * error * (1 + lopsidedness) < toLimit;
    }

    // Large wins that haven't come yet are in neither the figure nor its error: a low figure is
    // believed only at the end.
    bool mayStop() const
    {
        const Estimate found = estimate();
        if (happenings.size() == 3 && found.error < negligibleError)
            return true; // the title adds nothing
        return results.count >= leastRounds && found.mean >= leastReturn && found.error <= mostError
            && isSure();
    }

    void tell()
    {
        const Estimate found = estimate();
        std::ostringstream line;
        line << std::fixed << std::setprecision(1) << request.code << ": " << 100 * found.mean
             << " +- " << 100 * found.error << " %"
             << (isSure() ? "" : ", too near a limit to be sure") << " (plain prizes "
             << 100 * plainPrizes << " %; " << static_cast<int>(results.count) << " rounds, "
             << static_cast<double>(std::clock()) / CLOCKS_PER_SEC << " s)\n";
        for (const Happening& happening : happenings) {
            const auto [rounds, came] = tallies[happening.name];
            line << "    " << happening.name << ": ";
            if (came == 0)
                line << "never in " << rounds << " rounds\n";
            else
                line << "1 in " << static_cast<double>(rounds) / came << "\n";
        }
        std::cout << line.str() << std::flush;
    }

    struct Tally {
        int rounds = 0;
        int came = 0;
    };
    Estimate bareAverage;
    double plainPrizes = 0;
    std::optional<double> bareWin; // of the round's paid play
    Pairs results; // of the bare slot and of the title, in bets
    std::vector<std::pair<double, double>> wins; // the same, one by one
    std::map<std::string, Tally> tallies;
};

}

AtTitle* newMeasurement(const Request& request) { return new Measurement(request); }
