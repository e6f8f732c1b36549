/*
 * Seats a player at a machine while a tournament is running and compares what the jackpot and
 * tournament displays show with the values the game holds. Each test begins with sitDown(), which
 * fills machine and panel; lookups by name then search below these nodes. Changes to the game go
 * through turn(), and wait() lets frames pass so that the displays catch up before they are read.
 */
#include "game/contests/TournamentTicket.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "tests/bars/Looking.h"
#include "tests/phone/GameOnPhone.h"
#include "tests/support/InstalledTitles.h"
#include "ui/numbers/LabelFormatters.h"

#include <algorithm>
// The bars of a machine with what the backend tells them.
class BarsOnPhone: public GameOnPhone {
protected:
    void sitDown()
    {
        use(phone);
        passIntoTournament(600);
        start();
        killAndStart(); // tournaments are for players who have been here before
        wait(3);
        turn([&] {
            const int classic = game().gameForShortName("cs");
            installTitle(classic);
            machine = stage::create<ZDMainScene>(classic);
            stage::scenes().replace(machine);
            // The scene is put up directly and not from the lobby, so touches are switched on by
            // hand for the taps that follow.
            stage::events().setEnabled(true);
        });
        panel = machine->tournamentNode();
        wait(1.5f);
    }
    void wait(float seconds)
    {
        // Ten frames of a tenth of a second make a second: wait(1.5f) runs 15 frames.
        turn([&] { frames(static_cast<int>(seconds * 10), 0.1f); });
    }
    void tap(const stage::Node* node)
    {
        turn([&] { tapOn(node); });
        wait(1);
    }

    ZDMainScene* machine = nullptr;
    ZDTournamentNode* panel = nullptr;
};

TEST_F(BarsOnPhone, TheLargestJackpotStandsUnderMega)
{
    sitDown();
    tap(named(machine, "Jackpot Window"));
    turn([&] {
        ASSERT_GT(game().jackpotValueForLevel(0), game().jackpotValueForLevel(2));
        for (const auto& [name, level] :
             {std::pair{"JACKPOT_MEGA", 0}, {"JACKPOT_MAJOR", 1}, {"JACKPOT_MINI", 2}})
            EXPECT_EQ(display(machine, name),
                      labelFormatterWithSeparator(game().jackpotValueForLevel(level)));
    });
}

TEST_F(BarsOnPhone, ALongTournamentsTimeFitsItsDisplay)
{
    sitDown();
    // The clock goes back, so the time left grows, and the steps add up. From about 20 minutes the
    // first gives just under 90, the second just under 101, shown as 1:40, and the third adds
    // 22:17 to that.
    for (const auto& [minutesMore, start] :
         {std::pair{70, "89:"}, {11, "1:40"}, {22 * 60 + 17, "23:57"}}) {
        now -= 60 * minutesMore;
        wait(1.1f);
        EXPECT_TRUE(display(panel, "Time").starts_with(start)) << display(panel, "Time");
    }
}

TEST_F(BarsOnPhone, ThePlayersRowClimbsWithHim)
{
    sitDown();
    EXPECT_NEAR(std::stoi(display(panel, "Time")), 20, 1) << "minutes";
    EXPECT_GT(panel->getPrize(), 0);
    EXPECT_EQ(display(panel, "Pot"), labelFormatterWithSeparator(panel->getPrize()));
    stage::Node* const own = named(panel, "TPlayer 1");
    // The others have won 100 to 400. With 50 he is fifth, so the rows show ranks 3, 4 and 5 and
    // his is the last, index 2. With 350 he is second, with 900 first.
    for (const auto& [win, ranks, ownPlace] :
         {std::tuple{50, "345", 2}, {350, "123", 1}, {900, "123", 0}}) {
        turn([&] {
            TournamentTicket& ticket = *game().tournamentTicket();
            ValueList players{
                Value(ValueMap{{"win", win}, {"bet", 0}, {"userId", ticket.userId()}})};
            for (const int other : {100, 200, 300, 400})
                players.emplace_back(ValueMap{{"win", other}, {"bet", 0}, {"userId", "fb1"}});
            ticket.setPlayersData(players);
        });
        wait(1.1f);
        std::vector rows{own, named(panel, "TPlayer 0"), named(panel, "TPlayer 2")};
        // Sorted from the top down by position, since a row keeps its name while it moves.
        std::ranges::sort(rows, std::greater(), &stage::Node::getPositionY);
        EXPECT_EQ(rows[ownPlace], own) << win;
        for (int place = 0; place < 3; ++place)
            EXPECT_EQ(display(rows[place], "Rank"), std::string("#00") + ranks[place]);
    }
}

TEST_F(BarsOnPhone, ThePrizesAreThoseOfTheRunningTournament)
{
    sitDown();
    tap(named(panel, "All prizes"));
    ASSERT_TRUE(named(machine, "Prizes"));
    const auto texts = visibleTexts(named(machine, "Prizes"));
    // Ranks and prizes alternate, so ten texts are five rows, and the rank of the fifth is at
    // index 8.
    ASSERT_EQ(texts.size(), 10u);
    EXPECT_EQ(texts[0], "#1");
    EXPECT_EQ(texts[1], ZumoraGame::fmt_size(panel->getPrize() * 40 / 100, true, -1));
    EXPECT_EQ(texts[8], "#7 - #10");
}
