// Definitions come by download: whatever is wrong with one, its title is refused or played.

#include "base/Log.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/device/Files.h"
#include "tests/titles/playthrough/AtTitle.h"
#include "tests/titles/playthrough/Damages.h"

#include <csignal>
#include <span>
#include <sys/time.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr float longStep = 2;
constexpr float watchingStep = 0.5f;
constexpr int mostProcessorSeconds = 20; // for one damage

// Goes through a pipe as raw bytes, so it must stay free of strings, pointers and other members
// that own memory.
struct Outcome {
    enum Kind { Refused, Played, Faulty } kind = Faulty;
    int happeningsHad = 0;
};

// Outside the class, so that the log listener can fill it without capturing anything.
std::vector<std::string> logged;

class DamageTrial: public AtTitle {
public:
    // The base gets no name in "only", as it would take it for a happening; here it is the
    // beginning of a damage's name.
    explicit DamageTrial(const Request& request)
        : AtTitle({.code = request.code, .thorough = request.thorough}), only(request.only)
    {
    }

private:
    // The stops of the paid play are kept beside the seed, for strips on which that seed leads
    // elsewhere.
    struct Rehearsed: Find {
        std::vector<int> stops;
    };

    // Rehearses the happenings on the whole definition, then tries the damages in batches until
    // each has an outcome. The whole definition is read first, because the trials write their
    // damaged ones over the same file.
    void TestBody() override
    {
        const UserDefaultsTogether noDisk;
        const std::string name = game->gameName(gameId) + "-math.plist";
        file = udocs(name);
        const ValueMap whole = stage::files().readMap(stage::files().exists(file) ? file : name);
        rehearse();
        if (HasFailure())
            return;
        std::vector<Damage> damages = damagesOf(whole, request.thorough);
        std::erase_if(damages, [&](const Damage& one) { return !one.name.starts_with(only); });
        ASSERT_FALSE(damages.empty()) << "no damage is called \"" << only << "\"";
        // Each batch begins behind the last outcome, so a damage that has ended one process is not
        // tried again in the next.
        while (outcomes.size() < damages.size())
            tryApart(std::span(damages).subspan(outcomes.size()));
        tellCounts();
    }

    void tellCounts() const
    {
        const auto count = [&](Outcome::Kind kind) {
            return std::ranges::count(outcomes, kind, &Outcome::kind);
        };
        int had = 0;
        for (const Outcome& outcome : outcomes)
            had += outcome.happeningsHad;
        std::cout << request.code << ": " << outcomes.size() << " damages, "
                  << count(Outcome::Refused) << " refused, " << count(Outcome::Played)
                  << " played (with " << had << " of " << count(Outcome::Played) * rounds.size()
                  << " happenings), " << count(Outcome::Faulty) << " faulty" << std::endl;
        EXPECT_TRUE(count(Outcome::Faulty) == 0) << "a damage is neither refused nor played";
    }

    // On the whole definition. A plain win adds nothing to a big one.
    void rehearse()
    {
        for (const Find& find : findHappenings()) {
            if (find.happening->name == "line win")
                continue;
            Rehearsed& round = rounds.emplace_back(find);
            // The stops are read straight after the click, before any free play can move the reels
            // on.
            const auto begin = [&] {
                machine->spinClicked();
                round.stops = reels().getReelsPositions();
            };
            comeBackTo(find.start);
            play(find.start, {.step = longStep, .begin = begin});
        }
        openPayTable();
        // A trial begins by sitting down, so the player has to be away from the title before the
        // first process is split off.
        leave();
    }

    // Up to the first fault, in a process of its own: the rest is tried whatever becomes of that.
    void tryApart(std::span<const Damage> damages)
    {
        int ends[2];
        demand(pipe(ends) == 0, "no pipe");
        const pid_t child = fork();
        demand(child >= 0, "no process");
        if (child == 0) {
            // The child reports after each damage instead of at the end, so the outcomes before a
            // crash are not lost. It stops at the first fault, as its state can't be relied on
            // after that.
            for (const Damage& damage : damages) {
                const Outcome outcome = trial(damage);
                if (write(ends[1], &outcome, sizeof outcome) < 0 || outcome.kind == Outcome::Faulty)
                    break;
            }
            // Leaves without running destructors or exit handlers, and keeps the child from going
            // on with the parent's tests.
            _exit(0);
        }
        // While the parent held this end open, its read would never see the end of the pipe and
        // would wait forever.
        close(ends[1]);
        std::size_t done = 0;
        for (Outcome outcome; read(ends[0], &outcome, sizeof outcome) > 0; ++done)
            outcomes.push_back(outcome);
        close(ends[0]);
        int status = 0;
        waitpid(child, &status, 0);
        // Status 0 means that the child has reported its own fault or finished. With an outcome
        // for every damage, a crash on the way out doesn't matter.
        if (status == 0 || done == damages.size())
            return;
        const bool endless = WIFSIGNALED(status) && WTERMSIG(status) == SIGPROF;
        // If the child dies in its fourth damage, three outcomes have come, done is 3, and
        // damages[3] is the one to name. The next batch then starts at the fifth.
        tell(damages[done].name, endless ? "it computes without end" : "it crashed");
        outcomes.push_back({Outcome::Faulty});
    }

    void tell(const std::string& damage, const std::string& fault) const
    {
        std::cout << request.code << " FAILS with \"" << damage << "\": " << fault << std::endl;
    }

    Outcome trial(const Damage& damage)
    {
        // The timer counts processor time, so mere waiting uses none of it. It is set anew for
        // each damage and not inherited through fork, hence its place in the child. When it runs
        // out, SIGPROF ends the process, and the parent recognises that signal.
        const itimerval limit{.it_value = {.tv_sec = mostProcessorSeconds}};
        setitimer(ITIMER_PROF, &limit, nullptr);
        std::filesystem::remove(file); // it may be a link to the published one
        stage::files().writeMap(file, damage.definition);
        // Every trial starts from the same stored state, whatever the damage before it has left
        // there.
        game->setGameState(rounds.front().start.stored, gameId);
        // A refusal has to log exactly one line, so lines from earlier trials would spoil the
        // check.
        logged.clear();
        setLogListener([](std::string_view line) { logged.emplace_back(line); });
        giveUpWaysSoon();
        try {
            const Outcome outcome = openAndPlay();
            // Steps that failed and were merely logged count as a fault even when the rounds went
            // on to their end.
            for (const std::string& line : logged)
                demand(!line.starts_with("A step of the game failed"), line);
            // A failed expectation doesn't throw, so it is turned into a fault here. It sticks to
            // the process, which is one more reason for the child to end after it.
            demand(!HasFailure(), "see above");
            return outcome;
        } catch (const std::exception& fault) {
            tell(damage.name, fault.what());
            return {Outcome::Faulty};
        }
    }

    static void demand(bool holds, const std::string& otherwise)
    {
        if (!holds)
            throw std::runtime_error(otherwise);
    }

    // A title that doesn't open must leave the coins alone and say in a single log line that it
    // can't be played. One that opens must bring every round to rest, show its pay table and let
    // the player leave.
    Outcome openAndPlay()
    {
        const std::int64_t before = coins();
        if (!sitDown(gameId)) {
            leave();
            demand(coins() == before, "the refusal has changed the player's coins");
            demand(logged.size() == 1 && logged[0].starts_with(request.code + " can't be played"),
                   "refused with " + testing::PrintToString(logged));
            return {Outcome::Refused};
        }
        int had = 0;
        // The stops are tried only if the seed doesn't bring the happening, and either way it
        // counts once. So one damage adds at most the number of rehearsed rounds.
        for (const Rehearsed& round : rounds)
            had += brings(round, round.start) || brings(round, withItsStops(round));
        openPayTable();
        leave();
        return {Outcome::Played, had};
    }

    // On other strips the same seed stops elsewhere.
    static Round::Start withItsStops(const Rehearsed& round)
    {
        return {round.start.seed, round.start.stored, stops(round.stops).beforeBet};
    }

    bool brings(const Rehearsed& rehearsed, const Round::Start& start)
    {
        const Happening& happening = *rehearsed.happening;
        // The round before may have changed what is stored, and the rehearsed round depends on it.
        if (start.stored != reels().getGameState())
            comeBackTo(start);
        Sign::Glimpses caught;
        const auto watch = [&] {
            happening.sign.look(reels(), caught);
            return true;
        };
        // Signs that have to be glimpsed during the round could be missed with long steps; the
        // others can be judged by the round itself.
        const float step = happening.sign.wanted.empty() ? longStep : watchingStep;
        const Round round = play(start, {.step = step, .watch = watch});
        demand(round.cameToRest,
               "the machine hangs in \"" + happening.name + "\", after "
                   + std::to_string(round.freePlays()) + " free plays");
        // A happening that stays away is not a fault, since the damage may have removed its prize;
        // it just lowers the count.
        return happening.sign.holds(round, caught);
    }

    const std::string only; // how the names of the damages begin
    std::string file;
    std::vector<Rehearsed> rounds;
    std::vector<Outcome> outcomes; // in the order of the damages
};

}

AtTitle* newDamageTrial(const Request& request) { return new DamageTrial(request); }
