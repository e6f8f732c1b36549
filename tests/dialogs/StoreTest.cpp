/*
 * Checks the coin store from its card layout to the ways out of it. Tests set the pack list and
 * tuning values, let `open()` show the store and run two seconds of frames, then compare the
 * cards' texts, drag the row or leave. The packs must be told before opening, except where a
 * change under an open store is the point.
 */
#include "slot/dialogs/store/BuyDialogCell.h"
#include "slot/dialogs/store/CardRow.h"
#include "slot/dialogs/store/ZDBuyDialog.h"
#include "tests/dialogs/WithDialogs.h"
#include "tests/support/Alerts.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

using Texts = std::vector<std::string>;

TEST(CardRow, SmallCardsShareAColumnOnlyWithEachOther)
{
    constexpr CardRow::Card tall{100, false};
    constexpr CardRow::Card small{120, true};
    // The first two small cards share the column at -5 + 10 + 120 / 2 = 65. The third starts a new
    // one at 195, and the last can't join it across the tall card. The last card ends at 435 + 60
    // = 495, and the row's end at 500 leaves 5 on the right as on the left.
    const CardRow row({small, small, small, tall, small}, -5, 10, 30);
    EXPECT_EQ(row.centers,
              (std::vector<stage::Vec2>{{65, 30}, {65, -30}, {195, 30}, {315, 0}, {435, 30}}));
    EXPECT_EQ(row.end, 500);
}

class CoinStore: public WithDialogs {
protected:
    ZDBuyDialog* open()
    {
        screens::showBuyDialog();
        frames(20, 0.1f);
        return dynamic_cast<ZDBuyDialog*>(dialog());
    }
    static float rowX() { return dialog()->getChildByName("scrollable")->getPositionX(); }
};

TEST_F(CoinStore, CardsShowWhatThePacksGiveThisPlayer)
{
    tell("IAPPacksOrder",
         "BuyCoins02,BuyCoins,buycoins1,BuyCoins1x,BuyCoins-1,BuyCoins11,BuyCoins99999999999,"
         "BuyCoins4,BuyCoins3,BuyCoins1");
    tell("IAPCredits", "1001,20000,300000");
    tell("IAPPercentFree", "0,20");
    tell("ZumoraRewardsIAPPoints", "25,1000");
    State::getInstance().zrPoints = 500; // gold: 1.5 times

    std::vector<Texts> cards;
    for (BuyDialogCell* card : open()->cards())
        cards.push_back(textsOn(card));
    // `BuyCoins02` counts as pack 2, while names with a wrong case, sign or suffix, or a number
    // without credits, get no card. For 1001 credits and 25 points, 1.5 times gives 1501.5, shown
    // as 1,502, and 37.5, shown as 37.
    EXPECT_EQ(cards,
              (std::vector<Texts>{
                  {"20% FREE", "+1,500", "30,000"}, {"+0", "450,000"}, {"+37", "1,502"}}));
}

TEST_F(CoinStore, CardsFollowASaleThatEndsWhileTheyAreSeen)
{
    tell("IAPPacksOrder", "BuyCoins1,BuyCoins2,BuyCoins3,BuyCoins4,BuyCoins5,BuyCoins6");
    tell("IAPCredits", "1500,2500,3500,4500,5500,6500");
    const ZDBuyDialog* store = open();
    drag({500, 170}, {300, 170}, 6);
    const float x = rowX();
    EXPECT_LT(x, 0);
    tell("IAPCredits", "1000,2000,3000,4000,5000,6000");
    frames(20, 0.1f);
    ASSERT_EQ(store->cards().size(), 6u);
    EXPECT_EQ(textsOn(store->cards()[2]).back(), "3,000");
    EXPECT_EQ(rowX(), x) << "he sees the same cards as before";
}

TEST_F(CoinStore, TheRowFollowsTheFingerAndComesBackFromBeyondItsEnds)
{
    Alerts alerts;
    const ZDBuyDialog* store = open();
    const stage::Vec2 button = boxOnScreen(store->cards()[1]->actionButton()).center();
    dragWithoutLifting(button, button + stage::Vec2{240, 0}, 6);
    // The finger moves in six steps of 40 points. The first only starts the drag, so the row
    // follows the other 200 at half speed.
    EXPECT_NEAR(rowX(), 100, 1) << "half as fast as the finger, from its first step on";
    stage::events().endTouch(0, button + stage::Vec2{240, 0});
    frames(6, 0.1f);
    EXPECT_EQ(rowX(), 0);
    EXPECT_FALSE(alerts.isOpen()) << "a drag buys nothing";

    for (int i = 0; i < 5; ++i)
        drag({500, 170}, {20, 170}, 6);
    const BuyDialogCell* last = store->cards().back();
    EXPECT_NEAR(last->toWorld({last->cellWidth() / 2, 0}).x, 568 - 10 * 25.0 / 28, 0.01);

    tap(last->actionButton());
    ASSERT_TRUE(alerts.isOpen()) << "the platform's store hasn't answered";
    alerts.press(0);
    EXPECT_EQ(dialog(), store);
}

TEST_F(CoinStore, EveryWayOutCallsForTheNextCampaignOnce)
{
    int heard = 0;
    stage::events().listen("BUY_DIALOG_MANUALLY_CLOSED", [&heard](void*) {
        EXPECT_EQ(dialog(), nullptr) << "the store has left by then";
        ++heard;
    });
    const std::function<void()> ways[] = {
        [] { tapOn(dialog()->closeBtn()); },
        pressBackKey,
        [] {
            // The event comes twice, yet the store must announce its closing once.
            stage::events().dispatch("IAP_COMPLETED");
            stage::events().dispatch("IAP_COMPLETED");
        },
    };
    for (const auto& leave : ways) {
        heard = 0;
        open();
        leave();
        frames(5, 0.05f);
        EXPECT_EQ(heard, 1);
        EXPECT_EQ(stage::scenes().getRunning(), scene);
    }
}

TEST_F(CoinStore, ItsHelpButtonExplainsTheLoyaltyProgramme)
{
    open();
    tap(stage::Vec2{548, 20});
    EXPECT_EQ(dialogName(), "ZDZRDialog");
}

}
