#include "remote/Defaults.h"
#include "stage/Events.h"
#include "tests/phone/GameOnPhone.h"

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
    EXPECT_EQ(coins(), first + 250);
    EXPECT_FALSE(game().firstLaunch);
    EXPECT_FALSE(game().newPlayer);
}

TEST_F(GameOnPhone, APlayerWhoseSessionIsGoneIsKnownByHisDevice)
{
    start();
    play(40, 250);
    leave();
    const std::string player = record().userId();
    turn([] { parse_LogOutCurrentUser(false); });
    killAndStart();
    EXPECT_EQ(record().userId(), player);
    EXPECT_EQ(ofPlayer("XP").asInt(), 40);
}

TEST_F(GameOnPhone, APlayerGetsInWhateverTheLogInAnswers)
{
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
        richest *= 10;
        saveElsewhere(R"({"XP":)" + std::to_string(richest) + R"(,"Money":)"
                      + std::to_string(richest) + R"(,"currentInstallationId":"<close-session>"})");
        test.trouble();
        comeBack();
        play(1, 5);
        leave(); // what is saved here must not undo the other device's
        setNetwork(true);
        releaseLateAnswers();
        settleAll();
        comeBack();
        EXPECT_GE(record().xp, richest);
        EXPECT_GE(coins(), richest);
        EXPECT_GE(ofPlayer("Money").asInt64(), richest);
    }
}

TEST_F(GameOnPhone, ASaveThatWasRefusedHidesNothingOfTheOtherDevice)
{
    start();
    pass(3600); // long enough for another device to take over
    saveElsewhere(R"({"XP":5000,"Money":70000})");
    play(10, 1);
    turn([] { record().saveParseState(false); });
    settleAll();
    EXPECT_EQ(coins(), 10001);

    leave();
    pass(3600);
    comeBack();
    EXPECT_EQ(record().xp, 5000);
    EXPECT_EQ(coins(), 70000);
}

TEST_F(GameOnPhone, AGiftIsGivenOnceWhateverHappens)
{
    start();
    const std::string payload = R"({"code":")" + sharedGift() + R"("})";
    const std::int64_t before = coins();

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
    settleAll();
    frames(10, 1);
    EXPECT_EQ(coins(), before + 500);
}

TEST_F(GameOnPhone, ALinkThatOpensTheGameBringsItsGift)
{
    start();
    for (const bool isNewPlayer : {false, true}) {
        SCOPED_TRACE(isNewPlayer ? "a new player" : "a known player");
        play(1, 777);
        const std::int64_t before = coins();
        const std::string gift = sharedGift();
        if (isNewPlayer)
            turn([] { parse_LogOutCurrentUser(false); });

        kill();
        turn([] { game().createInstances(); });
        openLink(R"({"p":")" + gift + R"("})");
        settleAll(); // long before the player's record is read
        start();
        frames(10, 1);
        settleAll();
        EXPECT_EQ(coins(), before + 500);
    }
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

    EXPECT_FALSE(game().deletePersonalData());
    pass(2 * 86400);
    EXPECT_FALSE(game().deletePersonalDataReady());
    pass(1);
    play(100, 5000);
    ParseHandle user = nullptr;
    turn([&] {
        user = parse_Retain(parse_CurrentUser());
        EXPECT_TRUE(game().deletePersonalData());
    });
    settleAll();
    turn([&] {
        for (const char* key : {"firstname", "email", "IDFA"})
            EXPECT_TRUE(parse_GetValue(user, key).isNone()) << key;
        parse_Release(user);
    });
    EXPECT_EQ(coins(), Defaults::getInstance().initialCredits());

    killAndStart();
    EXPECT_NE(record().userId(), player);
    EXPECT_EQ(record().firstName, "");
    EXPECT_EQ(record().xp, 0);
}

TEST_F(GameOnPhone, RemindersAreOnlyForWhatIsNotDueYet)
{
    start();
    leave();
    EXPECT_TRUE(calls("scheduleNotificationWithMessage").empty());
    comeBack();
    turn([] { game().collectHourlyBonus(true); });
    record().lastDSTime = now;
    leave();
    const auto reminders = calls("scheduleNotificationWithMessage");
    ASSERT_EQ(reminders.size(), 2u);
    EXPECT_NE(reminders[0].find("3600"), std::string::npos) << reminders[0];
}

TEST_F(GameOnPhone, ARegionalRuleClosesTheGameOnlyWhereItHolds)
{
    const struct {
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
    const std::vector<std::string> stale{"summer-schedulle.plist", "zd_s_summertmp-hd.png",
                                         "zd_s_summerl-hd.jpg", "zd_m_summer.mp4"};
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
