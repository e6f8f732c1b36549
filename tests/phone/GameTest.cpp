/*
 * Plays whole runs of the game against a backend with planned answers, and checks that coins,
 * points and gifts are neither lost nor paid twice. The usual course is to start, play, store a
 * rival record with `saveElsewhere`, disturb reads or saves with `plan` or `setNetwork`, then come
 * back or start again and compare `coins()` and `record()` with what `ofPlayer` reads. A plan has
 * to be made before the call it is for. `pass` moves the clocks without a frame, while `stay` also
 * runs frames and lets the services answer.
 */
#include "base/Files.h"
#include "game/Screens.h"
#include "remote/Defaults.h"
#include "slot/scenes/wheels/ZDDailySpinScene.h"
#include "stage/Events.h"
#include "tests/phone/GameOnPhone.h"
#include "ui/buttons/ButtonSprite.h"

#include <algorithm>

TEST_F(GameOnPhone, ANewPlayerIsThereAgainAtTheNextStart)
{
    start();
    EXPECT_TRUE(game().newPlayer);
    EXPECT_TRUE(game().clockVerified);
    EXPECT_TRUE(stage::events().isEnabled());
    const std::int64_t first = Defaults::getInstance().initialCredits();
    EXPECT_EQ(coins(), first);
    EXPECT_EQ(ofPlayer("Money").asInt64(), first);
    // The transport notes each address before it answers. `gameServerAnswer` has no body for this
    // one, so these requests get a 404 and are counted all the same.
    EXPECT_EQ(std::ranges::count_if(requests,
                                    [](const std::string& url) {
                                        return url.find("registerInstall") != std::string::npos;
                                    }),
              4);
    EXPECT_GT(game().jackpotValueForLevel(0), 0);
    const std::string player = record().userId();
    play(40, 250);

    killAndStart();
    EXPECT_EQ(record().userId(), player);
    // The new run can know of the 250 only from what the first one stored, since `kill` ends it
    // without a leave.
    EXPECT_EQ(coins(), first + 250);
    EXPECT_FALSE(game().firstLaunch);
    EXPECT_FALSE(game().newPlayer);
}

TEST_F(GameOnPhone, APlayerWhoseSessionIsGoneIsKnownByHisDevice)
{
    start();
    play(40, 250);
    // Leaving saves the 40 points while the session still holds; after the log-out they could not
    // be expected at the backend.
    leave();
    const std::string player = record().userId();
    // With `sessionToken` empty, the game server answers the next start through `recoverSession`,
    // by the device id at the end of the address. That is the way back to the same user.
    turn([] { parse_LogOutCurrentUser(false); });
    killAndStart();
    EXPECT_EQ(record().userId(), player);
    EXPECT_EQ(ofPlayer("XP").asInt(), 40);
}

TEST_F(GameOnPhone, APlayerGetsInWhateverTheLogInAnswers)
{
    // A token that isn't empty is told in place of the recovered one, so the game gets a session
    // that is of no use and has to log in as a guest.
    sessionToken = "of a session that has ended";
    plan("parse_LogInAsGuest", "late");
    start();
    EXPECT_FALSE(stage::events().isEnabled()) << "the log-in still runs";
    releaseLateAnswers();
    settleAll();
    EXPECT_TRUE(stage::events().isEnabled());
    EXPECT_FALSE(record().userId().empty());
}

TEST_F(GameOnPhone, TheRicherRecordOfTwoDevicesSurvives)
{
    // `trouble` is called after the other device has saved and before the game comes back, because
    // it has to hit the read which the return sets off.
    const struct {
        const char* when;
        std::function<void()> trouble;
    } cases[] = {
        {"all is well", [] {}},
        {"the read fails", [] { plan("parse_QueryCurrentUser", "error 100 No answer"); }},
        {"the read is late", [] { plan("parse_QueryCurrentUser", "late"); }},
        {"the read never answers", [] { plan("parse_QueryCurrentUser", "silent"); }},
        {"there is no network", [] { setNetwork(false); }},
    };
    start();
    std::int64_t richest = 100'000;
    for (const auto& test : cases) {
        SCOPED_TRACE(test.when);
        leave();
        // Five rounds go from 1,000,000 to 10,000,000,000, which is beyond 32 bits. The factor
        // keeps the other record ahead of all that earlier rounds have left on this phone.
        richest *= 10;
        saveElsewhere(R"({"XP":)" + std::to_string(richest) + R"(,"Money":)"
                      + std::to_string(richest) + R"(,"currentInstallationId":"<close-session>"})");
        test.trouble();
        comeBack();
        play(1, 5);
        leave(); // what is saved here must not undo the other device's
        // From here on the trouble is over: the held answers come in, and the second return has to
        // find the richer record.
        setNetwork(true);
        releaseLateAnswers();
        settleAll();
        comeBack();
        // Not an exact match, because the point and the 5 coins played above may or may not be on
        // top.
        EXPECT_GE(record().xp, richest);
        EXPECT_GE(coins(), richest);
        EXPECT_GE(ofPlayer("Money").asInt64(), richest);
    }
}

TEST_F(GameOnPhone, ASaveThatWasRefusedHidesNothingOfTheOtherDevice)
{
    start();
    // Unlike `pass`, this leaves `now` and `passed` as they are, so the game's own clock doesn't
    // show the hour.
    passTime(3600); // the backend lets another device take over, and this one can't know
    // The record lacks the `<close-session>` mark of the other tests: the other device still holds
    // the session, and the save below is refused.
    saveElsewhere(R"({"XP":5000,"Money":70000})");
    play(10, 1);
    turn([] { record().saveParseState(false); });
    settleAll();
    // The 10000 of a new player and the 1 just won: a refused save neither takes coins away nor
    // brings in the other record.
    EXPECT_EQ(coins(), 10001);

    leave();
    pass(3600);
    comeBack();
    EXPECT_EQ(record().xp, 5000);
    // Exactly the other record: the 10 points and the coin of the refused save are not added to
    // it.
    EXPECT_EQ(coins(), 70000);
}

TEST_F(GameOnPhone, ASaveThatGotNoAnswerHidesNothingOfTheOtherDevice)
{
    start();
    std::int64_t richest = 100'000;
    for (const char* answer : {"silent", "done silent", "late"}) {
        SCOPED_TRACE(answer);
        plan("parse_SaveEventually", answer);
        turn([] {
            record().xp += 10;
            record().saveParseState(false);
        });
        settleAll();
        // `pass` and not `stay`: no frame runs, so no timer of the game can repeat the save before
        // the other device stores its record.
        pass(3600); // the game lies open, and its process sleeps
        richest *= 10;
        saveElsewhere(R"({"XP":)" + std::to_string(richest) + R"(,"Money":)"
                      + std::to_string(richest) + R"(,"currentInstallationId":"<close-session>"})");
        play(20, 0);
        stay(60);
        EXPECT_GE(record().xp, richest);
        // Coins can be compared exactly, since the play above wins 0. The points may be 20 higher.
        EXPECT_EQ(coins(), richest);
        EXPECT_EQ(ofPlayer("Money").asInt64(), richest);
        // An answer held back in this round must not reach the next one, which plans its own.
        releaseLateAnswers();
        settleAll();
    }
}

TEST_F(GameOnPhone, ASaveThatGotLostIsRepeatedWhileThePlayerRests)
{
    start();
    plan("parse_SaveEventually", "silent");
    turn([] {
        record().xp += 10;
        record().saveParseState(false);
    });
    // Nobody plays or leaves here, so the repeated save can come only from what runs with the
    // frames. The plan was used up by the first save, and the second gets through.
    stay(120);
    EXPECT_EQ(ofPlayer("XP").asInt64(), 10);
}

TEST_F(GameOnPhone, ADeviceThatStaysOnDoesNotSaveOverAnother)
{
    const struct {
        const char* when;
        bool isRefused;
        std::function<void()> save;
    } cases[] = {
        {"refused, then left", true, [this] { leave(); }},
        {"refused, then played on", true, [this] { stay(60), play(1, 1); }},
        {"at rest, then left", false, [this] { leave(); }},
        {"at rest, then played on", false, [this] { play(1, 1); }},
    };
    start();
    std::int64_t richest = 100'000;
    for (const auto& test : cases) {
        SCOPED_TRACE(test.when);
        stay(200);
        if (test.isRefused) {
            // An empty record changes no value, but the session now belongs to the other device,
            // so the save of the following play is refused.
            saveElsewhere("{}");
            play(1, 1);
            // Makes sure that the save was refused. Otherwise the first two cases would repeat the
            // last two.
            ASSERT_NE(ofPlayer("XP").asInt64(), record().xp);
        }
        richest *= 10;
        saveElsewhere(R"({"XP":)" + std::to_string(richest) + R"(,"Money":)"
                      + std::to_string(richest) + R"(,"currentInstallationId":"<close-session>"})");
        test.save();
        // The backend may be ahead of `richest` by the point and the coin that some cases play,
        // but must not fall behind it.
        EXPECT_GE(ofPlayer("XP").asInt64(), richest);
        EXPECT_GE(ofPlayer("Money").asInt64(), richest);
        comeBack();
        EXPECT_GE(coins(), richest);
    }
}

TEST_F(GameOnPhone, ATagThatWasGivenMeanwhileStays)
{
    start();
    // Within the time for which the game takes the session to be its own.
    passTime(200);
    saveElsewhere(R"({"Tags":["vip"],"currentInstallationId":"<close-session>"})");
    // The first save must not put back a list without the tag, and neither must one that is made
    // after its answer.
    for (int saves = 0; saves < 2; ++saves) {
        turn([] { record().saveParseState(false); });
        settleAll();
    }
    EXPECT_EQ(ofPlayer("Tags"), Value(ValueList{"vip"}));
}

TEST_F(GameOnPhone, WhatWasPlayedIsAtTheBackendWhenThePlayerLeaves)
{
    const struct {
        const char* after;
        std::function<void()> trouble;
    } cases[] = {
        {"a long rest", [this] { play(1, 1), play(1, 1), stay(600); }},
        {"a read that never answers",
         [this] {
             // The silent read is the one that the return sets off. What is played after it has to
             // be saved although that read stays open.
             leave();
             plan("parse_QueryCurrentUser", "silent");
             comeBack();
             stay(60);
             play(1, 1);
         }},
        {"a time without a network",
         [this] {
             setNetwork(false);
             pass(60);
             play(1, 1);
             setNetwork(true);
             settleAll();
             play(1, 1);
         }},
    };
    start();
    for (const auto& test : cases) {
        SCOPED_TRACE(test.after);
        test.trouble();
        // `leave` would settle fifteen times and so give a late save its chance. Here one round of
        // answers has to do, which means that the save must go out with the event itself.
        turn([] { CurrentDevice::forceDispatchEvent("ApplicationDidEnterBackground"); });
        letAnswer(); // no frame runs in the background
        EXPECT_EQ(ofPlayer("XP").asInt64(), record().xp);
        comeBack();
    }
}

TEST_F(GameOnPhone, OwedCoinsWaitForTheRecordThatStays)
{
    start();
    turn([] {
        // The debt is entered by constructing the object, which is gone at the end of the line.
        // `writeState` has to follow, so that the debt outlives the kill.
        OwedCoins(700, "LevelUp");
        record().writeState();
    });
    leave();
    saveElsewhere(R"({"XP":5000,"Money":70000,"currentInstallationId":"<close-session>"})");
    kill();
    // Two reads fail in a row, and `stay(120)` gives the game time for a third. Coins paid before
    // that would go to the local record and be lost with it: 70000 + 700 is right, 70000 is not.
    for (int reads = 0; reads < 2; ++reads)
        plan("parse_QueryCurrentUser", "error 100 No answer");
    start();
    stay(120);
    EXPECT_EQ(coins(), 70700);
}

// Whatever forbids the next one belongs to the coins: it is there exactly when they are.
TEST_F(GameOnPhone, ADailySpinIsPaidOnceADayWhateverRecordStays)
{
    // Leaves the call for an addressed gift without an answer, so that the exact sums below hold
    // just the record and the spin.
    const auto startWithoutHouseGift = [this] {
        plan("parse_CallFunc getAddressedGift", "silent");
        start();
    };
    tuneWheel();
    // Noon keeps the ten-minute jumps and the rests below within one day, whatever the hour at
    // which the test is run.
    pass(secondsToNextNoon());
    startWithoutHouseGift();
    std::int64_t richest = 10'000;
    // 0 means that he didn't spin there, 1 that he did on this same day, and 2 that he did so on
    // the next day as well.
    for (const int daysThere : {0, 1, 2}) {
        SCOPED_TRACE("days on which he spun on the other device: " + std::to_string(daysThere));
        stay(10);
        openWheel();
        turn([] { wheel()->spinButton()->click(); });
        // One second of turning, then he leaves: the spin has begun, but its coins are not yet in
        // a record that the backend has accepted.
        frame(1);
        leave();
        EXPECT_LT(dayNumber(ofPlayer("LastDSTime").asDouble()), dayNumber(now))
            << "another device doesn't let him spin, and hasn't the coins";
        kill();
        setNetwork(false); // nobody can say yet which record stays
        start();
        EXPECT_GT(game().dailySpinRemainingSeconds(), 0) << "he may try for a better prize";
        kill();
        // Has to come before `spins` is put together, because the time of the other device's spin
        // is taken from `now`.
        pass(daysThere > 1 ? secondsToNextNoon() : 600);
        richest *= 10;
        const std::string spins = R"(,"LastDSTime":)" + std::to_string(now)
            + R"(,"DSReturnDayCount":)" + std::to_string(daysThere + 1);
        saveElsewhere(R"({"XP":)" + std::to_string(richest) + R"(,"Money":)"
                      + std::to_string(richest) + (daysThere > 0 ? spins : "")
                      + R"(,"currentInstallationId":"<close-session>"})");
        // The second run shows that the prize isn't paid again and that the wheel stays closed.
        for (int runs = 0; runs < 2; ++runs) {
            startWithoutHouseGift();
            stay(30);
            // In the first round the other record has 100000 and no spin, so 100609 is due. In the
            // later rounds the day's spin is in the other record already, and its coins stand
            // alone.
            EXPECT_EQ(coins(), richest + (daysThere > 0 ? 0 : wheelPrize));
            EXPECT_GT(game().dailySpinRemainingSeconds(), 0);
            kill();
        }
        // Each round has to end with the game running and a spin due, since the next one opens the
        // wheel without a start.
        pass(secondsToNextNoon());
        startWithoutHouseGift();
        EXPECT_EQ(game().dailySpinRemainingSeconds(), 0);
    }
}

TEST_F(GameOnPhone, AnOpenDailyWheelDoesNotTurnAgainAfterTheSpinOnAnotherDevice)
{
    tuneWheel();
    pass(secondsToNextNoon());
    start();
    stay(60);
    openWheel();
    leave();
    // Ten minutes after noon it is still the same day, so the other device's spin uses up the one
    // that the open wheel offers.
    pass(600);
    saveElsewhere(R"({"XP":50000,"Money":700000,"currentInstallationId":"<close-session>",)"
                  R"("LastDSTime":)"
                  + std::to_string(now) + "}");
    comeBack();
    EXPECT_EQ(record().xp, 50000);
    const std::int64_t before = coins();
    // The wheel must still be on the screen after the return, or the click below would have
    // nothing to press.
    ASSERT_TRUE(wheel());
    turn([] { wheel()->spinButton()->click(); });
    frame();
    EXPECT_FALSE(wheel()) << "he can't go back to the lobby";
    // Fifteen seconds in all, enough for a prize that was wrongly on its way to show up in the
    // coins.
    frames(30, 0.5f);
    EXPECT_EQ(coins(), before);
}

TEST_F(GameOnPhone, AGiftIsPaidOnceWhateverRecordStays)
{
    start();
    std::int64_t richest = 10'000;
    for (const bool takenThere : {false, true}) {
        SCOPED_TRACE(takenThere ? "he took it on the other device, too" : "he only played there");
        const std::string gift = sharedGift();
        const std::string payload = R"({"code":")" + gift + R"("})";
        // More than one save may try to report the gift; the backend must hear of none before the
        // kill.
        for (int i = 0; i < 5; ++i)
            plan("parse_SaveEventually", "silent"); // the backend learns nothing of it
        push(payload, true);
        settleAll();
        kill();
        pass(600);
        richest *= 10;
        // The list holds the code in braces, as ["{code}"], or is empty when he didn't take the
        // gift there.
        saveElsewhere(R"({"XP":)" + std::to_string(richest) + R"(,"Money":)"
                      + std::to_string(richest) + R"(,"PromoGiftCollected":[)"
                      + (takenThere ? R"("{)" + gift + R"(}")" : "")
                      + R"(],"currentInstallationId":"<close-session>"})");
        start();
        stay(30);
        push(payload, true); // the link is tried once more
        settleAll();
        // A gift that was wrongly entered a second time may be paid only by the next start, so the
        // coins are counted after one more.
        killAndStart();
        stay(30);
        // The first round expects 100000 + 500 = 100500. In the second the 1000000 of the other
        // device already include the gift.
        EXPECT_EQ(coins(), richest + (takenThere ? 0 : 500));
    }
}

TEST_F(GameOnPhone, AGiftWaitsForTheRecordThatStays)
{
    start();
    const std::string gift = sharedGift();
    leave();
    saveElsewhere(R"({"XP":5000,"Money":70000,"currentInstallationId":"<close-session>"})");
    push(R"({"code":")" + gift + R"("})", false);
    settle();
    // The gift is known before the record is. Paid at once, it would go to the local record, which
    // then gives way to the one with 70000.
    plan("parse_QueryCurrentUser", "late");
    comeBack();
    stay(10);
    releaseLateAnswers();
    stay(10);
    killAndStart(); // whether or not its dialog was closed
    EXPECT_EQ(coins(), 70500);
}

TEST_F(GameOnPhone, OwedCoinsArePaidOnceHoweverOftenItStartsWithAFullDisk)
{
    start();
    const std::int64_t before = coins();
    turn([] {
        OwedCoins(1234, "LevelUp");
        record().writeState();
    });
    kill();
    // A directory of this name blocks the file that the defaults are written to, so that storing
    // fails as it would on a full disk.
    const std::string inTheWay = getUserDefaultsFilename() + ".new";
    // Two runs can't store anything and must pay nothing, for they couldn't note that the debt is
    // settled. The third pays 1234, and the fourth must not pay again.
    for (const bool isFull : {true, true, false, false}) {
        if (isFull)
            std::filesystem::create_directories(inTheWay);
        else
            std::filesystem::remove(inTheWay);
        // Planned for each run, so that no gift from this call mixes with the exact sum.
        plan("parse_CallFunc getAddressedGift", "silent");
        start();
        stay(30);
        EXPECT_EQ(coins(), before + (isFull ? 0 : 1234));
        kill();
    }
}

TEST_F(GameOnPhone, AJackpotThatTheNextStartPaysRestartsThePot)
{
    start();
    // Lets the pot grow first. Without that, a pot that starts over could not be told from one
    // that was left alone.
    stay(600);
    const std::int64_t pot = game().jackpotValueForLevel(0);
    turn([] {
        OwedCoins(1234, "Jackpot", {{"level", 3}});
        record().writeState();
    });
    killAndStart();
    EXPECT_EQ(coins(), Defaults::getInstance().initialCredits() + 1234);
    EXPECT_LT(game().jackpotValueForLevel(0), pot);
}

TEST_F(GameOnPhone, AGiftIsGivenOnceWhateverHappens)
{
    start();
    const std::string payload = R"({"code":")" + sharedGift() + R"("})";
    const std::int64_t before = coins();

    // One code is pushed three times: the first answer is lost after the backend has done its
    // work, the second is late, and the third comes twice. Together they may bring 500 coins once.
    for (const char* answer : {"done error 100 Lost on the way", "late", "twice"}) {
        plan("parse_CallFunc collectGift", answer);
        push(payload, true);
    }
    settleAll();
    releaseLateAnswers();
    settleAll();
    // Killed before its dialog could show: the next run pays.
    killAndStart();
    EXPECT_EQ(coins(), before + 500);

    push(payload, true);
    // Settling lets the repeated gift be refused or entered; the start after it would pay what was
    // entered.
    settleAll();
    killAndStart(); // which would pay a second one
    EXPECT_EQ(coins(), before + 500);
}

TEST_F(GameOnPhone, ALinkThatOpensTheGameBringsItsGift)
{
    start();
    for (const bool isNewPlayer : {false, true}) {
        SCOPED_TRACE(isNewPlayer ? "a new player" : "a known player");
        play(1, 777);
        const std::int64_t before = coins();
        // Taken before the log-out, while the player who shares it still has his session.
        const std::string gift = sharedGift();
        if (isNewPlayer)
            turn([] { parse_LogOutCurrentUser(false); });

        kill();
        // The instances exist, but `run` hasn't been called: the link has to be kept until `start`
        // creates them again and runs the game.
        turn([] { game().createInstances(); });
        openLink(R"({"p":")" + gift + R"("})");
        settleAll(); // long before the player's record is read
        start();
        tap(labelOn(reach("ZDReengageGiftDialog"), "DIALOG_REENGAGE_COLLECT_BUTTON"));
        // The same sum holds in both rounds, so the log-out must not cost the coins he had.
        EXPECT_EQ(coins(), before + 500);
    }
}

TEST_F(GameOnPhone, ANewPlayerStartsWithThePublishedCoins)
{
    const auto startWith = [this](int published) {
        const std::string tuning = "zumoradovel-defaults.plist";
        stage::files().writeMap(folder + tuning, {{"InitialCredits", published}});
        publish(tuning, readFile(folder + tuning));
        start();
        // The published file arrives some time after the start. Going on earlier would test the
        // built-in amount.
        waitFor([=] { return Defaults::getInstance().initialCredits() == published; });
    };
    // Holds the log-in back until the published amount is there, so that the account is set up
    // after it.
    plan("parse_LogInAsGuest", "late");
    startWith(777);
    releaseLateAnswers();
    settleAll();
    EXPECT_EQ(coins(), 777);
    EXPECT_EQ(shownCoins(), 777);
    EXPECT_EQ(ofPlayer("Money").asInt64(), 777);

    // This phone has no stored memory and so begins as a new one. The amount changes to 888, which
    // can't be mistaken for a remainder of 777.
    killAndTakePhone("another's");
    plan("parse_LogInAsGuest", "silent");
    startWith(888);
    leave(); // before he is logged in
    killAndStart();
    EXPECT_EQ(coins(), 888);
    EXPECT_EQ(ofPlayer("Money").asInt64(), 888);
}

TEST_F(GameOnPhone, WhereAnyClockWillDoTheJackpotsRun)
{
    stage::files().writeMap(udocs("zumoradovel-defaults.plist"), {{"ClientTimeDiffTolerance", -1}});
    // The backend is now 86400 seconds ahead of `now`, a gap that the tolerance of -1 written
    // above has to let pass.
    passTime(86400); // for the backend alone
    start();
    EXPECT_GT(game().jackpotValueForLevel(0), 0);
}

TEST_F(GameOnPhone, WhoeverAskedToBeForgottenIsForgotten)
{
    start();
    turn([] {
        record().firstName = "Zoë";
        game().setUserEmail("zoe@example.com");
        record().saveParseState(false);
    });
    settleAll();
    const std::string player = record().userId();
    EXPECT_EQ(ofPlayer("firstname").asString(), "Zoë");

    using Deletion = ZumoraGame::Deletion;
    const auto ask = [this] {
        // All outcomes are collected, so an answer that is told twice makes the list too long and
        // fails the comparison.
        std::vector<Deletion> told;
        turn(
            [&] { game().deletePersonalData([&](Deletion outcome) { told.push_back(outcome); }); });
        play(1, 1);
        turn([] { record().saveParseState(false); }); // which must not put the names back
        stay(40);
        return told;
    };
    EXPECT_EQ(ask(), std::vector{Deletion::Requested});
    // `ask` has already stayed for 40 seconds, so this makes exactly 172800. The deletion isn't
    // ready at that second, but at the next.
    pass(2 * 86400 - 40);
    EXPECT_FALSE(game().deletePersonalDataReady());
    pass(1);
    play(100, 5000);

    const std::pair<const char*, std::function<void()>> troubles[] = {
        {"no network", [] { setNetwork(false); }},
        {"an error", [] { plan("parse_SaveEventually", "error 100 No answer"); }},
        {"no answer", [] { plan("parse_SaveEventually", "silent"); }},
        {"open on another device", [this] { pass(200), saveElsewhere("{}"); }},
    };
    for (const auto& [name, trouble] : troubles) {
        SCOPED_TRACE(name);
        trouble();
        // A failed attempt has to leave everything in place: the same user, his points and his
        // name. Otherwise he would lose his record without being forgotten.
        EXPECT_EQ(ask(), std::vector{Deletion::Failed});
        setNetwork(true);
        stay(200);
        EXPECT_TRUE(game().deletePersonalDataReady());
        EXPECT_EQ(record().userId(), player);
        EXPECT_GE(record().xp, 100);
        EXPECT_EQ(ofPlayer("firstname").asString(), "Zoë");
    }

    EXPECT_EQ(ask(), std::vector{Deletion::Done});
    EXPECT_FALSE(game().deletePersonalDataRequested());
    // Exactly the initial amount: not even the coin that `ask` plays after its request reaches the
    // new account.
    EXPECT_EQ(coins(), Defaults::getInstance().initialCredits());

    killAndStart();
    // The old user is fetched by the id noted at the beginning. The object must still be there,
    // but without its name.
    turn([&] {
        parse_GetObjectInBackgroundWithId("_User", player, [](ParseHandle old, const ParseError*) {
            ASSERT_TRUE(old);
            EXPECT_TRUE(parse_GetValue(old, "firstname").isNone());
        });
    });
    settleAll();
    EXPECT_NE(record().userId(), player);
    EXPECT_EQ(record().firstName, "");
    EXPECT_EQ(record().xp, 0);
}

TEST_F(GameOnPhone, RemindersAreOnlyForWhatIsNotDueYet)
{
    start();
    leave();
    // At the first leave both the hourly bonus and the wheel can be had at once, so there is
    // nothing to remind of.
    EXPECT_TRUE(calls("scheduleNotificationWithMessage").empty());
    comeBack();
    turn([] { game().collectHourlyBonus(true); });
    record().lastDSTime = now;
    leave();
    const auto reminders = calls("scheduleNotificationWithMessage");
    ASSERT_EQ(reminders.size(), 2u);
    EXPECT_NE(reminders[0].find("3600"), std::string::npos) << reminders[0];

    comeBack();
    stage::files().writeMap(udocs("zumoradovel-defaults.plist"), {{"DailySpinPrizes", ""}});
    turn([] { Defaults::getInstance().readDefaults(); });
    leave();
    // The calls add up over the whole test: two from the leave before and one from this, for the
    // hourly bonus alone.
    EXPECT_EQ(calls("scheduleNotificationWithMessage").size(), 3u) << "there is no wheel";
}

TEST_F(GameOnPhone, ARegionalRuleClosesTheGameOnlyWhereItHolds)
{
    const struct {
        // "(US" opens a group that it doesn't close and so is no valid expression. A rule that
        // can't be read must leave the game open.
        const char* pattern;
        bool allowed;
    } cases[] = {{"US - (Oregon|Utah)", false}, {"DE.*", true}, {"(US", true}, {"", true}};
    start();
    for (const auto& test : cases) {
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                                {{"DisableApp", ValueMap{{"Usage", test.pattern}}}});
        Defaults::getInstance().readDefaults();
        turn([&] { EXPECT_EQ(game().checkAppAllowed(), test.allowed) << test.pattern; });
    }
}

TEST_F(GameOnPhone, WhatACampaignLeavesBehindGoesAndNothingElse)
{
    start();
    stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                            {{"AvailableCampaigns", ValueList{"summer2"}}});
    Defaults::getInstance().readDefaults();
    // These belong to "summer", which is no longer available, although its name is the beginning
    // of the available "summer2".
    const std::vector<std::string> stale{"summer-schedulle.plist", "zd_s_summertmp-hd.png",
                                         "zd_s_summerl-hd.jpg", "zd_m_summer.mp4"};
    // Near misses: the available campaign, a longer word that merely begins with "summer", and an
    // ending with no campaign before it. Matching by prefix or by ending alone would delete them.
    const std::vector<std::string> live{"summer2-schedulle.plist", "zd_s_summer2tmp-hd.png",
                                        "zd_s_summernights-hd.png", "-schedulle.plist"};
    for (const auto* files : {&stale, &live})
        for (const std::string& file : *files)
            stage::files().write(udocs(file), "x");
    turn([] { game().optimizeSpace(0); });
    for (const std::string& file : stale)
        EXPECT_FALSE(stage::files().exists(udocs(file))) << file;
    for (const std::string& file : live)
        EXPECT_TRUE(stage::files().exists(udocs(file))) << file;
}
