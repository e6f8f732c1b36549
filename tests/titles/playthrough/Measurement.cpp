// What a title gives back of the bets, found by playing its own class.

#include "devtools/player/Return.h"
#include "platform/android/UserDefaults.h"
#include "slot/engine/Game.h"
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
constexpr float longStep = 4;
constexpr float watchingStep = 0.5f;
constexpr int watchedRounds = 5000;
constexpr int roundsBetweenVerdicts = 5000;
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
        play(startWith(0), {.step = longStep}); // pots that start with something have it now
        Onlooker{.willDraw = [&] { bareWin = bareWin ? bareWin : bare.nextWin(); }}.join(reels());

        do
            for (int rounds = 0; rounds < roundsBetweenVerdicts && !HasFailure(); ++rounds)
                playRound();
        while (!HasFailure() && results.count < mostRounds && (request.thorough || !isSure()));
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
        results.add(*bareWin, static_cast<double>(round.paid + growth) / round.bet);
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
        return {results.y / count - slope * (results.x / count - bareAverage.mean),
                std::hypot(std::sqrt(unexplained / count), slope * bareAverage.error)};
    }

    // A few rounds can't tell the error of a title whose large wins are rare.
    bool isSure() const
    {
        const auto [share, error] = estimate();
        const double toLimit
            = std::min(std::abs(share - leastReturn), std::abs(share - mostReturn));
        const bool addsNothing = happenings.size() == 3 && error < 0.001;
        return errorsToBeSure * error < toLimit
            && (addsNothing || results.count >= 4 * roundsBetweenVerdicts);
    }

    void tell()
    {
        const auto [share, error] = estimate();
        std::ostringstream line;
        line << std::fixed << std::setprecision(1) << request.code << ": " << 100 * share << " +- "
             << 100 * error << " %" << (isSure() ? "" : ", too near a limit to be sure")
             << " (plain prizes " << 100 * bareAverage.mean << " %; "
             << static_cast<int>(results.count) << " rounds, "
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
    std::optional<double> bareWin; // of the round's paid play
    Pairs results; // of the bare slot and of the title, in bets
    std::map<std::string, Tally> tallies;
};

}

AtTitle* newMeasurement(const Request& request) { return new Measurement(request); }
