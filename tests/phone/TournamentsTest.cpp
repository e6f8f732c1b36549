/*
 * Drives the whole game through its tournaments and checks tickets, points and prizes. A test
 * moves the clock with stay() or pass(), reports wins inside turn(), and lets a refresh carry them
 * to the backend. Answers planned beforehand come late, twice or not at all, and restarts show
 * what has survived. Prizes are checked by comparing the player's coins with the sum in his
 * record's list of won tournaments, so a prize that was paid but not listed, or listed but not
 * paid, shows up.
 */
#include "game/contests/TournamentTicket.h"
#include "remote/Defaults.h"
#include "stage/Events.h"
#include "tests/phone/GameOnPhone.h"

#include <cmath>

class TournamentsOnPhone: public GameOnPhone {
protected:
    TournamentsOnPhone()
    {
        // One has just begun. Its end falls between two refreshes, so that the next ticket comes
        // before its results.
        passIntoTournament(15);
    }
    // Tournaments are for players who have been here before.
    void startAsPlayer()
    {
        start();
        killAndStart();
    }
    void winSomething()
    {
        // The win waits in the game until the next refresh, so a test that wants it at the backend
        // needs both steps.
        turn([] { game().tournamentsWinReported(1'000'000'000); });
        refresh();
    }
    // now modulo round is how long the current tournament has run. If it has run 100 seconds, the
    // stay is round - 100 + 90, which ends 90 seconds into the next one.
    void refresh() { stay(static_cast<int>(Defaults::getInstance().tournamentRefreshRate())); }
    // Everybody's tournament ends, and the results are there.
    void end() { stay(round - static_cast<int>(std::fmod(now, round)) + 90); }
    void startAgain()
    {
        killAndStart();
        showPopUps();
    }
    void showPopUps()
    {
        frames(10, 1); // what wants to show after log-in
        settleAll();
    }
    void enable(int mode)
    {
        // The file has to be written before readDefaults() reads it, and the refresh then lets the
        // game act on the new mode.
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), {{"TournamentsEnable", mode}});
        turn([] { Defaults::getInstance().readDefaults(); });
        refresh();
    }
    void changeAccount(const std::string& session)
    {
        turn([&] {
            parse_Become(session, [](bool entered, const ParseError*) {
                EXPECT_TRUE(entered);
                // The record is read again from within the answer, because the session changes
                // only with it.
                record().readParseState([] {});
            });
        });
        settleAll();
    }
    static int points()
    {
        int win = -1;
        // -1 stands for having no ticket, which keeps it apart from a ticket with no points yet.
        turn([&] { win = game().tournamentTicket() ? game().tournamentTicket()->win() : -1; });
        return win;
    }
    static std::int64_t prizes()
    {
        std::int64_t sum = 0;
        // Sums up everything the record has won so far, not just the latest prize, so tests
        // compare it with a balance that leaves out earlier prizes.
        for (const Value& won : record().wonTournaments)
            sum += won.asMap().at("prize").asInt64();
        return sum;
    }
};

TEST_F(TournamentsOnPhone, ThePlayerClimbsAndWins)
{
    start();
    EXPECT_FALSE(game().tournamentTicket()) << "he is still learning the game";
    killAndStart();
    ASSERT_TRUE(game().tournamentTicket());
    refresh();
    turn([] {
        TournamentTicket& ticket = *game().tournamentTicket();
        EXPECT_GE(ticket.playersData().size(), 20u);
        const auto [left, progress]
            = game().timeLeftAndProgressForActiveTournament(ticket.getActiveTournament());
        EXPECT_GT(left, 0);
        // The share that is left and the share that is gone make a whole: after a quarter of the
        // round that is 0.75 + 0.25.
        EXPECT_NEAR(left / round + progress, 1, 0.01);
    });
    winSomething();
    winSomething();
    turn([] {
        EXPECT_EQ(game().tournamentTicket()->rank(), 1);
        EXPECT_TRUE(game().isTournamentWinner(1));
        EXPECT_FALSE(game().isTournamentWinner(1000));
    });

    int overs = 0;
    stage::events().listen("TOURNAMENT_OVER", [&](void*) { ++overs; });
    // He has won no tournament yet, so all that prizes() finds afterwards must have come on top of
    // this balance.
    const std::int64_t before = coins();
    end();
    EXPECT_GE(overs, 1);
    EXPECT_GT(prizes(), 0);
    EXPECT_EQ(coins(), before + prizes());
    EXPECT_TRUE(game().tournamentTicket()) << "the next one runs already";
}

TEST_F(TournamentsOnPhone, ALateRankingLeavesTheNextTournamentAlone)
{
    startAsPlayer();
    for (int i = 0; i < 5; ++i) // whichever of them it is
        plan("parse_FindObjects", "late");
    end();
    // By now the next tournament runs, and the answers released here still belong to the one that
    // has ended.
    releaseLateAnswers();
    settleAll();
    ASSERT_TRUE(game().tournamentTicket());
    turn([] {
        const ParseHandle running = game().tournamentTicket()->getActiveTournament();
        // Time left above zero shows that the ticket is for the running tournament; an old one
        // would have none.
        EXPECT_GT(game().timeLeftAndProgressForActiveTournament(running).first, 0);
    });
}

TEST_F(TournamentsOnPhone, AWinThatComesDuringASaveIsSavedAsWell)
{
    startAsPlayer();
    stay(600); // he is far from any prize
    const auto win = [](int coins) { turn([=] { game().tournamentsWinReported(coins); }); };
    for (int i = 0; i < 5; ++i) // whichever of them it is
        plan("parse_SaveEventually", "late");
    // The save of this first coin gets no answer until the second win is in. If that answer marked
    // everything as saved, the second win would be lost in the restart and the sum would be 1
    // instead of 1 + 2 = 3.
    win(1);
    refresh();
    win(2);
    releaseLateAnswers();
    settleAll();
    refresh();
    killAndStart();
    ASSERT_TRUE(game().tournamentTicket());
    EXPECT_EQ(game().tournamentTicket()->win(), 3);
}

TEST_F(TournamentsOnPhone, APrizeIsPaidOnceWhateverHappens)
{
    const struct {
        const char* call;
        const char* answer;
    } cases[] = {
        {"parse_CallFunc findWonTournaments", "twice"},
        {"parse_CallFunc findWonTournaments", "late"},
        {"parse_CallFunc findWonTournaments", "silent"},
        {"parse_CallFunc findWonTournaments", "error 100 Lost on the way"},
        {"parse_SaveEventually", "silent"},
        {"parse_SaveEventually", "done silent"},
    };
    startAsPlayer();
    // Grows by one with each case, since all of them go on with the same player and record.
    std::size_t won = 0;
    for (const auto& test : cases) {
        SCOPED_TRACE(std::string(test.call) + " " + test.answer);
        // His coins without any prize. With 500 coins, 200 of them from prizes, this is 300; a
        // further prize of 100 must then give 600, which is 300 + 300.
        const std::int64_t before = coins() - prizes();
        winSomething();
        for (int i = 0; i < 200; ++i) // whichever of them it is
            plan(test.call, test.answer);
        end();
        startAgain();
        releaseLateAnswers();
        settleAll();
        // The second start comes after every late answer has been heard, so a prize that is still
        // taken for unpaid would be paid again here.
        startAgain();
        EXPECT_EQ(record().wonTournaments.size(), ++won);
        EXPECT_EQ(coins(), before + prizes());
    }
}

TEST_F(TournamentsOnPhone, TwoPrizesArePaidOneAfterTheOther)
{
    startAsPlayer();
    for (int i = 0; i < 2; ++i) {
        winSomething();
        for (int looks = 0; looks < 5; ++looks)
            plan("parse_CallFunc findWonTournaments", "done silent");
        end();
    }
    // Both tournaments are over, but no answer about them has come, so neither prize is in the
    // record or in the balance taken below.
    EXPECT_TRUE(record().wonTournaments.empty());
    const std::int64_t before = coins();
    startAgain();
    EXPECT_EQ(record().wonTournaments.size(), 1u);
    startAgain();
    EXPECT_EQ(record().wonTournaments.size(), 2u);
    // A third start finds nothing more to pay, and the coins must have grown by just the two
    // prizes.
    startAgain();
    EXPECT_EQ(coins(), before + prizes());
}

TEST_F(TournamentsOnPhone, TheRicherRecordOfAnotherDeviceGetsThePrize)
{
    startAsPlayer();
    winSomething();
    for (int i = 0; i < 200; ++i)
        plan("parse_SaveEventually", "silent");
    end();
    // The prize is in this phone's record at first. The record that replaces it below knows
    // nothing of it, so the prize has to be given once more, to that one.
    ASSERT_GT(prizes(), 0);
    pass(3600); // long enough for another device to take over
    saveElsewhere(R"({"XP":50000,"Money":700000000,"currentInstallationId":"<close-session>"})");

    kill();
    plan("parse_QueryCurrentUser", "late"); // the results come first
    start();
    showPopUps();
    releaseLateAnswers();
    settleAll();
    // Makes sure that the other record has really taken over, or the sums below would prove
    // nothing.
    ASSERT_EQ(record().xp, 50000);
    startAgain();
    startAgain();
    EXPECT_EQ(record().wonTournaments.size(), 1u);
    EXPECT_EQ(coins(), 700'000'000 + prizes());
}

TEST_F(TournamentsOnPhone, AWinGoesAlongToThePlayersOtherAccountAndCountsOnce)
{
    startAsPlayer();
    // Both sessions are fetched while their player is signed in, so that the test can go back and
    // forth between the accounts.
    const std::string account = recoverSession(CurrentDevice::deviceID());
    const std::string player = record().userId();
    turn([] { parse_LogOutCurrentUser(false); });
    sessionToken = "of nobody"; // he starts anew
    killAndStart();
    ASSERT_NE(record().userId(), player);
    const std::string guest = recoverSession(CurrentDevice::deviceID());
    refresh();
    const auto win = [](int coins) { turn([=] { game().tournamentsWinReported(coins); }); };

    win(1'000'000'000);
    changeAccount(account);
    ASSERT_EQ(record().userId(), player);
    EXPECT_EQ(points(), 1'000'000'000);
    win(5);
    changeAccount(guest);
    // The guest had the first billion already, so just the 5 new points may be added; adding the
    // whole ticket would make 2,000,000,005.
    EXPECT_EQ(points(), 1'000'000'005);
    killAndStart();
    win(5);
    changeAccount(account);
    EXPECT_EQ(points(), 1'000'000'010);
    end();
    EXPECT_GT(prizes(), 0);
}

TEST_F(TournamentsOnPhone, TheyAreSwitchedOffAndOnWhilePeoplePlay)
{
    startAsPlayer();
    enable(1); // they are tried out, without prizes
    winSomething();
    EXPECT_EQ(points(), 1'000'000'000);
    enable(0);
    EXPECT_FALSE(game().tournamentTicket());
    enable(2);
    // The points from the trial mode are still there after tournaments were off for a while.
    EXPECT_EQ(points(), 1'000'000'000);
    end();
    EXPECT_GT(prizes(), 0);
}

TEST_F(TournamentsOnPhone, AWrongClockKeepsNobodyOutOnceTheBackendHasToldTheTime)
{
    startAsPlayer();
    for (const int hoursAhead : {1, -2}) {
        SCOPED_TRACE(hoursAhead);
        // The shifts add up: the clock is moved an hour ahead first, and two hours back from there
        // the next time.
        now += 3600 * hoursAhead;
        kill();
        plan("parse_CallFunc currentDate", "late");
        start();
        // This refresh still goes by the phone's own clock, as the answer with the backend's time
        // is held back until the next line.
        refresh();
        releaseLateAnswers();
        settleAll();
        // Looks at the running tournament and at the one after it, so the right time must last
        // beyond the first ticket.
        for (int tournament = 0; tournament < 2; ++tournament) {
            refresh();
            ASSERT_TRUE(game().tournamentTicket());
            turn([] {
                const double left = game()
                                        .timeLeftAndProgressForActiveTournament(
                                            game().tournamentTicket()->getActiveTournament())
                                        .first;
                EXPECT_GT(left, 0);
                EXPECT_LE(left, round);
            });
            end();
        }
    }
}
