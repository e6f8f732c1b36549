/*
 * Delivers purchases again, as a store does on restoring, and checks which are added to iapsBought
 * and which are only reported to the player. The date decides first, then the summed-up months,
 * then the id of the transaction.
 */
#include "game/record/State.h"
#include "platform/android/IAPProduct.h"
#include "remote/Defaults.h"
#include "tests/support/Alerts.h"
#include "tests/support/InGame.h"

// What the store delivers again although this device doesn't know of it.
TEST_F(InGame, OnlyPurchasesThatNobodyHasCreditedAreRestored)
{
    constexpr double day = 86400;
    const double since = Defaults::getInstance().iapRestoreSinceDate();
    now = since + 300 * day;
    State& state = State::getInstance();
    // The entry has no Until, so it stands for all purchases of its month, whose single ids are no
    // longer known.
    state.iapsBought.push_back(
        ValueMap{{"ProductID", "*"}, {"Spent", 50.0f}, {"Date", DateTime{since + 90 * day}}});
    // What was bought before the starting date is passed over in silence. A purchase from a
    // summed-up month is reported but not credited a second time.
    const struct {
        const char* transaction;
        double date;
        bool isCredited;
        bool isTold;
    } cases[] = {
        {"before", since - 1, false, false},
        {"at the very start", since, true, true},
        {"in a summed-up month", since + 100 * day, false, true},
        {"later", since + 200 * day, true, true},
        {"", since + 201 * day, true, true},
        {"", since + 202 * day, true, true}, // nobody is told apart by having no id
    };
    Alerts alerts;
    for (const auto& test : cases) {
        SCOPED_TRACE(test.transaction);
        IAPProduct product;
        product.productId = "net.pellwyn.zumoradovel.coins2";
        product.transactionId = test.transaction;
        product.date = test.date;
        // Each purchase with an id comes twice, and the second time must add nothing though the
        // player is told again. Without an id a repeat can't be recognised, so it comes once.
        for (int times = 0; times < (*test.transaction ? 2 : 1); ++times) {
            const std::size_t known = state.iapsBought.size();
            game->onRestored(product);
            frames(2, 0.1f);
            EXPECT_EQ(state.iapsBought.size(), known + (test.isCredited && times == 0 ? 1 : 0));
            EXPECT_EQ(alerts.isOpen(), test.isTold);
            if (test.isTold)
                alerts.press(0);
        }
    }
}

TEST_F(InGame, APurchaseWithoutAnIdIsKeptWithItsPoints)
{
    IAPProduct product;
    product.productId = "net.pellwyn.zumoradovel.coins2";
    game->processTransaction(product);
    frames(2, 0.1f);
    const int points = game->zrPoints();
    ASSERT_GT(points, 0);
    // After the restart the game has only what was saved, so both the purchase and its points must
    // have been written.
    restart();
    EXPECT_EQ(State::getInstance().iapsBought.size(), 1u);
    EXPECT_EQ(game->zrPoints(), points);
}
