/*
 * Buys a pack of coins on a phone whose store and backend answer as planned, and compares the
 * balance with what was expected. A test plans the answers first, then buys, settles, and often
 * kills and starts the game to see what was kept. The expected sum is fixed before the purchase
 * from coins() and worth(), because both move with the record and the settings. Settings that a
 * test writes reach the game at its next start, or when Defaults reads them.
 */
#include "game/store/PromisedCoins.h"
#include "platform/android/IAPProduct.h"
#include "platform/android/Store.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "stage/Events.h"
#include "stage/drawing/Texture.h"
#include "tests/phone/GameOnPhone.h"

#include <algorithm>

namespace {

const std::string pack = "net.pellwyn.zumoradovel.coins2";

}

// Whoever has paid gets his coins, and gets them once.
class PurchasesOnPhone: public GameOnPhone {
protected:
    // Starts the purchase and returns without settling, so that a test can kill the game or look
    // at its waiting state before the answer is heard.
    static void buy()
    {
        turn([] { game().buyProduct(pack); });
    }
    // Settles by itself, unlike buy(): the balance can be compared right after it.
    void restorePurchases()
    {
        turn([] { game().restorePurchases(); });
        settleAll();
    }
    // What the pack gives by the settings in force now, or 0 while the product is unknown. Take it
    // before a sale ends or another record comes in, as the answer changes with them.
    static std::int64_t worth()
    {
        IAPProduct product;
        return getIAPProduct(pack, product) ? game().getProductAmount(product) : 0;
    }
    // So that nothing but the packs gives coins.
    static void stopGifts(const ValueMap& gifts = {{"Rules", ""}})
    {
        tune({{"LoyaltyGifts", gifts}});
    }
    // Writes the file and no more. A running game goes on with its old values until it starts
    // again or Defaults::readDefaults is called.
    static void tune(const ValueMap& values)
    {
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), values);
    }
};

TEST_F(PurchasesOnPhone, EachIsCreditedOnceWhateverHappens)
{
    const struct {
        const char* call;
        const char* answer;
    } cases[] = {
        {"iap_purchase", "twice"},
        {"iap_purchase", "done silent"},
        {"parse_CallFunc validateAndRegisterIAP", "twice"},
        {"parse_CallFunc validateAndRegisterIAP", "late"},
        {"parse_CallFunc validateAndRegisterIAP", "silent"},
        {"parse_CallFunc validateAndRegisterIAP", "done silent"},
        {"parse_CallFunc validateAndRegisterIAP", "error 100 Lost on the way"},
        {"parse_SaveEventually", "silent"},
        {"parse_SaveEventually", "done silent"},
    };
    stopGifts();
    start();
    // The nine rows run first with a game that lives on and then with one killed right after
    // buy(). That makes the 18 purchases that the record must hold at the end.
    for (const bool killed : {false, true}) {
        for (const auto& test : cases) {
            SCOPED_TRACE(std::string(test.call) + " " + test.answer + (killed ? ", killed" : ""));
            // The balance is carried from row to row, so each one starts from the coins at hand.
            const std::int64_t expected = coins() + worth();
            ASSERT_GT(worth(), 0);
            plan(test.call, test.answer);
            buy();
            if (!killed) {
                settleAll();
                // The game settles once without the late answer and once with it, so both the
                // waiting and the belated credit are passed through.
                releaseLateAnswers();
                settleAll();
                restorePurchases();
            }
            killAndStart();
            // Restoring twice after the restart shows whether a purchase that is already credited
            // would be credited again.
            restorePurchases();
            restorePurchases();
            EXPECT_EQ(coins(), expected);
            // The phone's own balance could be right while the backend still lacks the coins, so
            // both are compared.
            EXPECT_EQ(ofPlayer("Money").asInt64(), expected);
        }
    }
    EXPECT_EQ(record().iapsBought.size(), 2 * std::size(cases));
}

// The store forgets a purchase when the game says that the player has it.
TEST_F(PurchasesOnPhone, OneThatAFullDiskCouldNotKeepIsHandedOverAgain)
{
    stopGifts();
    start();
    const std::int64_t expected = coins() + worth();
    // A directory that bears this name keeps a file from being written there, and so the running
    // game can't keep its purchase.
    const std::string inTheWay = getUserDefaultsFilename() + ".new";
    std::filesystem::create_directories(inTheWay);
    plan("parse_CallFunc validateAndRegisterIAP", "silent");
    buy();
    settleAll();
    kill();
    // The way is cleared after the kill, so the old game gets no chance to write the purchase
    // after all. What the new one credits must come from the store.
    std::filesystem::remove(inTheWay);
    start();
    restorePurchases();
    EXPECT_EQ(coins(), expected);
    restorePurchases();
    killAndStart();
    EXPECT_EQ(coins(), expected);
}

TEST_F(PurchasesOnPhone, ASaleHoldsForWhoeverPaidBeforeItsEnd)
{
    // Neither gifts nor a better status.
    ValueMap usually{{"LoyaltyGifts", ValueMap{{"Rules", ""}}},
                     {"ZumoraRewardsIAPPoints", "0,0"},
                     {"IAPsMultiplier", 1}};
    // A copy, so that the multiplier is the one difference between the two: 1.5 against 1.
    ValueMap inTheSale = usually;
    inTheSale["IAPsMultiplier"] = 1.5;
    tune(usually);
    start();
    const std::int64_t usual = worth();
    std::int64_t expected = coins();
    const struct {
        const char* choice;
        const char* answer;
        bool isKilled;
    } cases[] = {{"Buy", "late", false}, {"Buy", "done silent", true}, {"Pay later", "late", true}};
    for (const auto& test : cases) {
        SCOPED_TRACE(std::string(test.choice) + ", " + test.answer);
        tune(inTheSale);
        killAndStart();
        // Read while the sale is in force, as this is what the player pays for. The answer comes
        // when worth() has fallen back to the usual number.
        expected += worth();
        ASSERT_GT(worth(), usual);
        choose("iap_purchase", test.choice);
        plan("iap_purchase", test.answer);
        buy();
        settleAll();
        tune(usually);
        // Ends the sale inside the running game, with the purchase still unanswered. A restart
        // here would take away the case where the game lives on.
        Defaults::getInstance().readDefaults();
        EXPECT_EQ(worth(), usual);
        releaseLateAnswers();
        settleAll();
        if (test.isKilled)
            killAndStart();
        restorePurchases();
        EXPECT_EQ(coins(), expected);
    }
    // The promised number is one more than the pack is worth now, so a credit of usual + 1 can
    // come from this argument alone.
    turn([&] { game().buyProduct(pack, usual + 1); });
    settleAll();
    // The sum also grows here, inside the comparison, and the last check of the test builds on it.
    EXPECT_EQ(coins(), expected += usual + 1) << "its card still showed more";
    buy();
    settleAll();
    // This purchase named no number, so it gives the usual one: the promise before it was used up.
    EXPECT_EQ(coins(), expected + usual);
}

// Another sale with more coins has ended while the campaign's dialog stands.
TEST_F(PurchasesOnPhone, ACampaignGivesTheCoinsThatItsTextPromises)
{
    use(phone);
    const ValueMap text{{"Type", "SystemLabel"},
                        {"Text", "$iapZRCredits:2$"},
                        {"Font", "Roboto-Bold.ttf"},
                        {"FontSize", 20},
                        {"Position", "{200,200}"}};
    // Two moments for the tap after the richer campaign has ended. At once the label still reads
    // 600,000 and that is owed; after 1.5 seconds it reads 400,000, and then that is owed.
    for (const auto& [secondsAfter, promised] : {std::pair{0.0f, 600'000}, {1.5f, 400'000}}) {
        start();
        tune({{"AvailableCampaigns", ValueList{"more", "sale"}},
              {"LoyaltyGifts", ValueMap{{"Rules", ""}}},
              {"ZumoraRewardsIAPPoints", "0,0"}});
        // Writes a campaign that began a minute ago and ends after the given seconds. Both sell
        // the same pack and differ in their coins and their end.
        const auto schedule = [&](const std::string& name, int coins, int seconds) {
            stage::files().writeMap(
                udocs(name + "-schedulle.plist"),
                {{"StartDateTime", now - 60},
                 {"EndDateTime", now + seconds},
                 {"Values", ValueMap{{"IAPCredits", "1," + std::to_string(coins)}}},
                 {"Widgets",
                  ValueMap{{"zd_s_campaign.png", "{100,300}"}, {"Contents", ValueList{text}}}},
                 {"Action", ValueMap{{"BuyProduct", ValueMap{{"pid", pack}}}}}});
        };
        schedule("more", 600'000, 1800);
        schedule("sale", 400'000, 3600);
        stage::Image{400, 400, std::vector<std::uint8_t>(400 * 400 * 4, 255)}.writePng(
            udocs(CampaignManager::getInstance().bannerFileNameFrom("sale")));
        killAndStart();
        Dialog* const offer = reach("ZDCampaignDialog");
        ASSERT_TRUE(labelOn(offer, "600,000"));
        // Brings the clock to the end of "more", while "sale" has another 1800 seconds to go.
        pass(1800);
        watch(secondsAfter);
        const std::int64_t before = coins();
        // The label is looked up by the promised number, so the tap also proves what the player
        // could read at that moment.
        tap(labelOn(offer, ZumoraGame::fmt_num(promised)));
        EXPECT_EQ(coins(), before + promised);
        kill();
    }
}

TEST_F(PurchasesOnPhone, ACancelledOneTakesItsPromiseAlongAndNoOther)
{
    start();
    const std::int64_t promised = worth();
    // The first purchase leaves its promise open, and each of the two cancelled ones must remove
    // just its own. Removing too much would leave nothing to take below, and removing too little
    // would leave a second promise.
    for (const char* choice : {"Pay later", "Cancel", "Cancel"}) {
        choose("iap_purchase", choice);
        buy();
        settleAll();
    }
    EXPECT_EQ(takePromisedCoins(pack), promised);
    // Taking a promise uses it up, so the second call finds none.
    EXPECT_EQ(takePromisedCoins(pack), 0);
}

TEST_F(PurchasesOnPhone, TheRicherRecordOfAnotherDeviceGetsThem)
{
    stopGifts();
    start();
    setNetwork(false);
    // Two hours of a little play without the network give this phone progress of its own, yet far
    // less than the 50,000 XP saved elsewhere.
    for (int hour = 0; hour < 2; ++hour) {
        play(1, 1);
        pass(3600);
    }
    saveElsewhere(R"({"XP":50000,"Money":700000,"currentInstallationId":"<close-session>"})");
    setNetwork(true);
    // The coins of the pack go on top of the other device's 700,000, not on top of what this phone
    // had.
    const std::int64_t expected = 700'000 + worth();
    buy();
    settleAll();
    EXPECT_EQ(record().xp, 50000);
    EXPECT_EQ(coins(), expected);

    killAndStart();
    restorePurchases();
    EXPECT_EQ(coins(), expected);
    EXPECT_EQ(record().iapsBought.size(), 1u);
}

// Purchases of this month are summed up, and nobody sees any more which they were.
TEST_F(PurchasesOnPhone, WhoeverBuysMuchGetsEachOnceAndLosesNoneToAnotherDevice)
{
    stopGifts();
    start();
    now -= 240; // the store's clock goes right
    // These 200 go straight into the record and bring no coins, so the sum below grows by a single
    // pack.
    turn([this] {
        for (int i = 0; i < 200; ++i)
            record().iapsBought.push_back(ValueMap{{"ProductID", pack}, {"Date", DateTime{now}}});
    });
    const std::int64_t together = coins() + worth();
    plan("parse_SaveEventually", "silent");
    buy();
    settleAll();
    // The 200 entries and the new one have become one. Only with that reached does the restart
    // test what is left of a summed purchase.
    ASSERT_EQ(record().iapsBought.size(), 1u);
    killAndStart();
    EXPECT_EQ(coins(), together);

    pass(60);
    // The other device's record knows nothing of these purchases. Its 700,000 must grow by the
    // second pack alone, as the first belongs to the balance that is given up.
    const std::int64_t expected = 700'000 + worth();
    for (int save = 0; save < 2; ++save)
        plan("parse_SaveEventually", "silent");
    buy();
    settleAll();
    kill();
    ASSERT_EQ(ofPlayer("IAPsBought").asList().size(), 1u) << "the backend has it already";
    pass(3600);
    saveElsewhere(R"({"XP":50000,"Money":700000,"currentInstallationId":"<close-session>"})");
    start();
    stay(60);
    EXPECT_EQ(coins(), expected);
}

TEST_F(PurchasesOnPhone, ThoseOfAnotherDeviceStayWhenThisOneHasTheRicherRecord)
{
    stopGifts();
    start();
    setNetwork(false);
    // Played without the network, so that this record is the richer one when the two meet: 50,000
    // XP against 1000.
    play(50'000, 700'000);
    pass(3600);
    // Of the other record just the 12,345 coins of its purchase are taken over, and not its
    // balance of 99,999.
    const std::int64_t expected = coins() + 12'345;
    saveElsewhere(
        R"({"XP":1000,"Money":99999,"currentInstallationId":"<close-session>","IAPsBought":[)"
        R"({"ProductID":")"
        + pack + R"(","PaymentId":"elsewhere","Coins":12345,"Date":)" + std::to_string(now)
        + "}]}");
    setNetwork(true);
    stay(60);
    killAndStart();
    EXPECT_EQ(coins(), expected);
    EXPECT_EQ(record().iapsBought.size(), 1u);
    EXPECT_EQ(ofPlayer("Money").asInt64(), expected);
    EXPECT_EQ(ofPlayer("IAPsBought").asList().size(), 1u);
}

// He would be told that he has it, and never see its coins.
TEST_F(PurchasesOnPhone, OneOfAnotherDeviceNeverStandsBesideTheCoinsOfThisOne)
{
    stopGifts();
    start();
    leave();
    plan("parse_SaveEventually", "silent"); // the other one may save
    comeBack();
    saveElsewhere(R"({"Money":99999,"currentInstallationId":"<close-session>","IAPsBought":[)"
                  R"({"ProductID":")"
                  + pack + R"(","PaymentId":"elsewhere","Coins":12345,"Date":)"
                  + std::to_string(now) + "}]}");
    play(1, 1);
    leave();
    // Shows first that this device's balance is the one that stands at the backend. Beside it the
    // other's purchase must be missing, as its 12,345 coins aren't in that balance.
    ASSERT_EQ(ofPlayer("Money").asInt64(), coins());
    EXPECT_TRUE(ofPlayer("IAPsBought").asList().empty());
}

// The phone can stop at any moment. It keeps what was written before.
TEST_F(PurchasesOnPhone, ThoseOfAPoorerRecordOutliveAKillWhileItIsExchanged)
{
    stopGifts();
    start();
    const std::int64_t expected = 700'000 + worth();
    buy();
    settleAll();
    leave();
    saveElsewhere(R"({"XP":50000,"Money":700000,"IAPsBought":[],"ZRPoints":0,)"
                  R"("currentInstallationId":"<close-session>"})");
    const std::string written = getUserDefaultsFilename();
    const std::string atTheKill = folder + "at-the-kill";
    // Copies the file as it is at the moment of this event, which is what a phone stopped right
    // then would have kept.
    stage::events().listen("STATE_SYNCHED", [&](void*) {
        std::filesystem::copy_file(written, atTheKill,
                                   std::filesystem::copy_options::overwrite_existing);
    });
    for (int save = 0; save < 3; ++save)
        plan("parse_SaveEventually", "silent");
    comeBack();
    EXPECT_EQ(coins(), expected);
    kill();
    // Put back after the kill, when the old game can't write over it any more. The next start then
    // goes on from that moment.
    std::filesystem::copy_file(atTheKill, written,
                               std::filesystem::copy_options::overwrite_existing);
    start();
    restorePurchases();
    EXPECT_EQ(coins(), expected);
}

TEST_F(PurchasesOnPhone, WhatTheBackendRefusesGivesNothing)
{
    start();
    const std::int64_t before = coins();
    IAPProduct forged;
    ASSERT_TRUE(getIAPProduct(pack, forged));
    forged.transactionId = "forged";
    // Hands the product to the game directly, past the store. Its other details are genuine, so
    // the transaction's id is what the backend has to refuse.
    turn([&] { game().processTransaction(forged); });
    settleAll();
    // After a restart the refused purchase must not come back from what the phone has kept.
    killAndStart();
    EXPECT_EQ(coins(), before);
    EXPECT_TRUE(record().iapsBought.empty());
}

TEST_F(PurchasesOnPhone, ALoyalCustomerGetsHisGiftOnce)
{
    constexpr int gift = 7777;
    stopGifts({{"SpendLimits", "4"}, {"Credits", std::to_string(gift)}, {"Rules", ""}});
    start();
    // Two packs but one gift. With both answers still open, neither purchase can know that the
    // other one earns it too.
    const std::int64_t expected = coins() + 2 * worth() + gift;
    for (int i = 0; i < 2; ++i) { // both on their way when the first one arrives
        plan("parse_CallFunc validateAndRegisterIAP", "late");
        buy();
        settleAll();
    }
    releaseLateAnswers();
    settleAll();
    killAndStart();
    EXPECT_EQ(coins(), expected);
}

TEST_F(PurchasesOnPhone, AGiftThatIsStillOwedIsNotDoubledByTheRecordOfAnotherDevice)
{
    constexpr int gift = 7777;
    stopGifts({{"SpendLimits", "4"}, {"Credits", std::to_string(gift)}, {"Rules", ""}});
    start();
    std::int64_t xp = 0;
    for (const int failedReads : {0, 1}) {
        SCOPED_TRACE(failedReads);
        // Hides the product's name inside this loop; buy() still uses the outer one. It is taken
        // before the purchase, under the settings that the purchase will meet.
        const std::int64_t pack = worth();
        plan("parse_SaveEventually", "silent");
        buy();
        settleAll();
        kill(); // over the gift's dialog
        pass(3600);
        // The other record has to be the richer one in both rounds. This phone takes over 50,000
        // in the first, so the second needs 100,000.
        xp += 50000;
        saveElsewhere(R"({"XP":)" + std::to_string(xp) + R"(,"Money":700000,"IAPsBought":[],)"
                      + R"("ZRPoints":0,"currentInstallationId":"<close-session>"})");
        if (failedReads > 0)
            plan("parse_QueryCurrentUser", "error 100 No answer");
        start();
        stay(120);
        killAndStart();
        EXPECT_EQ(coins(), 700'000 + pack + gift);

        // Empties the saved purchases, so that the gift can be earned anew in the second round.
        turn([] {
            record().iapsBought.clear();
            record().saveParseState(false);
        });
        settleAll();
    }
}

TEST_F(PurchasesOnPhone, TheGameWaitsForTheStoreAndForNothingElse)
{
    plan("iap_refresh", "silent");
    start();
    buy();
    // A purchase that can't begin must not lock the game, as no answer would come to unlock it.
    EXPECT_FALSE(game().purchaseInProgress) << "the store hasn't told its prices";
    EXPECT_TRUE(stage::events().isEnabled());
    frame(10); // it is asked again
    settleAll();
    EXPECT_EQ(game().formattedPriceForProductId(pack), "$4.99");

    for (const char* choice : {"Buy", "Pay later", "Cancel"}) {
        choose("iap_purchase", choice);
        buy();
        // Looked at before settling: the lock has to stand from the call itself until the store
        // answers, whatever the player chooses.
        EXPECT_TRUE(game().purchaseInProgress) << choice;
        EXPECT_FALSE(stage::events().isEnabled()) << choice;
        settleAll();
        EXPECT_FALSE(game().purchaseInProgress) << choice;
        EXPECT_TRUE(stage::events().isEnabled()) << choice;
    }
    // Of the three choices "Buy" alone has led to a purchase so far.
    EXPECT_EQ(record().iapsBought.size(), 1u);
    // What was to be paid later has been paid by now.
    killAndStart();
    restorePurchases();
    EXPECT_EQ(record().iapsBought.size(), 2u);

    lose("iapHelper", "IAPHelper");
    buy();
    settleAll();
    EXPECT_FALSE(game().purchaseInProgress) << "there is no store to answer";
    EXPECT_TRUE(stage::events().isEnabled());
}
