/*
 * Finds, for each happening of a title, a round in which it comes. SetUp takes the happenings from
 * the title's row and sits down; findHappenings then plays seeded rounds until every sign has been
 * met or the limit is reached. A find keeps the start of its round, so that it can be played
 * again. Each round is also checked for coming to rest and for reporting what it paid.
 */
#include "tests/titles/playthrough/AtTitle.h"

#include "platform/android/UserDefaults.h"
#include "slot/engine/Game.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "tests/titles/playthrough/Onlooker.h"
#include "tests/titles/playthrough/Stopwatch.h"

#include <algorithm>

namespace {

constexpr float searchStep = 0.5f;
constexpr int mostRounds = 4000;

// Joins the ways into one step before the bet. The ways are copied because the step is stored with
// a find and may be played long after the search.
Way::Step arranging(const std::vector<Way>& ways)
{
    return [ways](ZDReelsNode& reels) {
        const auto willPlay = [ways, &reels] {
            // What a way does to arrange a game is kept out of the measured time.
            const Stopwatch::Pause notTheGames;
            for (const Way& way : ways)
                if (way.beforeFreePlay && reels.isFreePlay())
                    way.beforeFreePlay(reels);
        };
        Onlooker{.willPlay = willPlay}.join(reels);
        for (const Way& way : ways)
            if (way.beforeBet)
                way.beforeBet(reels);
    };
}

}

void AtTitle::SetUp()
{
    happenings = happeningsOf(request.code);
    if (happenings.empty())
        FAIL() << "it has no row in tests/titles/rows";
    if (!request.only.empty())
        std::erase_if(happenings, [&](const Happening& one) { return one.name != request.only; });
    ASSERT_FALSE(happenings.empty()) << "its row has no \"" << request.only << "\"";
    stage->setEmitsParticles(false);
    gameId = game->gameForShortName(request.code);
    ASSERT_TRUE(gameId >= 0 && sitDown(gameId)) << "no such title opens";
}

std::vector<AtTitle::Find> AtTitle::findHappenings()
{
    const UserDefaultsTogether noDisk;
    std::vector<Find> finds;
    std::vector<const Happening*> common;
    // Happenings that need no arranging are looked for together, since one round can satisfy
    // several. Those with ways get a search of their own, so that what is arranged for one doesn't
    // disturb the others.
    for (const Happening& happening : happenings)
        if (happening.ways.empty())
            common.push_back(&happening);
    search(common, {}, finds);
    for (const Happening& happening : happenings)
        if (!happening.ways.empty() && isIdle())
            search({&happening}, happening.ways, finds);
    // The pointers lead into the happenings vector, so their order is that of the row. The vector
    // must not change while finds are in use.
    std::ranges::sort(finds, {}, &Find::happening);
    return finds;
}

void AtTitle::assertSound(const Round& round)
{
    ASSERT_TRUE(round.cameToRest) << "the machine hangs in " << round;
    ASSERT_EQ(round.reported, round.paid) << "the statistics hear another win in " << round;
}

void AtTitle::findStored(const ValueMap& values)
{
    // Seed 0 is not played; this start merely serves to get at what is stored now.
    Round::Start start = startWith(0);
    const Value kept = start.stored;
    for (const auto& [key, value] : values)
        start.stored.editMap()[key] = value;
    if (start.stored != kept)
        comeBackTo(start);
}

// One round follows the other as they do for a player, so that pots and meters fill.
void AtTitle::search(std::vector<const Happening*> wanted, const std::vector<Way>& ways,
                     std::vector<Find>& finds)
{
    findStored(storedBy(ways));
    const int usualBet = Game::sharedGame().bet();
    std::set<std::string> sounds;
    for (int rounds = 0; rounds < mostRounds && !wanted.empty(); ++rounds) {
        Sign::Glimpses caught;
        const auto watch = [&] {
            // A sign may show in the middle of a round, so everything still wanted is looked at on
            // each step.
            for (const Happening* happening : wanted)
                happening->sign.look(reels(), caught);
            return true;
        };
        // The seed goes on from one search to the next, so no two rounds of the searches share
        // one.
        const Round::Start start = startWith(++seed, arranging(ways));
        const Round round = play(start, {.step = searchStep, .watch = watch});
        assertSound(round);
        // A fatal failure in assertSound returns from that function alone, so the search has to
        // stop itself.
        if (HasFatalFailure())
            return;
        // A round or its ways may leave another bet behind, which would carry over into the rounds
        // that follow.
        if (Game::sharedGame().bet() != usualBet)
            machine->setBetPerLine(usualBet);
        sounds.insert(round.sounds.begin(), round.sounds.end());
        // One round can be the find for several happenings. Each is struck off at its first, and
        // the loop ends when none is left.
        std::erase_if(wanted, [&](const Happening* happening) {
            const bool came = happening->sign.holds(round, caught);
            if (came)
                finds.push_back({happening, start, round});
            return came;
        });
    }
    for (const Happening* happening : wanted)
        ADD_FAILURE() << "no \"" << happening->name << "\" in " << mostRounds
                      << " rounds; what was heard: " << testing::PrintToString(sounds);
}

ZDPayTableDialog* AtTitle::openPayTable()
{
    machine->helpClicked();
    frames(3, 0.5f);
    for (Dialog* dialog : Dialog::openDialogsFor(machine->contentNode()))
        if (auto* const table = dynamic_cast<ZDPayTableDialog*>(dialog))
            return table;
    ADD_FAILURE() << "the info button opens no pay table";
    return nullptr;
}
