/*
 * Tests free games that the player chooses from a dialog. The fixture builds a paid slot with
 * numbered offers that differ in games and prizes, and selector() wins the games and waits for the
 * dialog. What follows shows which offer was taken: its number of games, and the win for a line of
 * "D".
 */
#include "shell/dialogs/Dialog.h"
#include "tests/support/players/AtOwnFreeGames.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

class ChosenGames: public AtOwnFreeGames {
protected:
    // Offer n has that many games and one more, and a line of "D" pays it n bets.
    bool openWithOffers(int count)
    {
        TestDefinition definition = smallMachine().withPrize("BONUS", "A", {0, 0, 1});
        for (int offer = 1; offer <= count; ++offer)
            definition.with("bonus" + std::to_string(offer),
                            smallMachine()
                                .withPrize("D", "D", {0, 0, offer})
                                .withPrize("SCATTER", "A", {0, 0, offer + 1})
                                .values);
        return open("prp", definition);
    }

    Dialog* selector()
    {
        spinTo(threeOfA);
        EXPECT_TRUE(waitUntil([] { return Dialog::openDialogs() > 0; }));
        return Dialog::openDialogsFor(machine->contentNode()).at(0);
    }
};

TEST_F(ChosenGames, TheFirstTapChoosesTheGamesAndTheirSlot)
{
    ASSERT_TRUE(openWithOffers(3));
    std::vector<ButtonSprite*> offers;
    for (const auto& child : selector()->getChildren())
        if (auto* const button = dynamic_cast<ButtonSprite*>(child.get()))
            offers.push_back(button);
    tap(offers.at(1));
    frame(0.1f);
    // This second tap comes while the first is being carried out and must not change the choice.
    tap(offers.at(2));
    ASSERT_TRUE(waitUntil([this] { return reels().freeSpins() > 0; }));
    // Offer 2 has 2 + 1 games.
    EXPECT_EQ(reels().freeSpins(), 3);

    const std::int64_t before = coins();
    forceStops({2, 2, 2});
    ASSERT_TRUE(waitUntil([this] { return reels().spinning(); }));
    // Offer 2 pays 2 bets of 10. The coins are compared while the reels still spin, so the win has
    // to be booked by then, and no bet is taken off.
    EXPECT_EQ(coins() - before, 20);
}

TEST_F(ChosenGames, ASelectorThatIsClosedOtherwiseGivesTheFirstOffer)
{
    ASSERT_TRUE(openWithOffers(3));
    selector()->close();
    ASSERT_TRUE(waitUntil([this] { return reels().freeSpins() > 0; }));
    // The first game may have begun already and be off the counter, so a running free play is
    // added to it.
    EXPECT_EQ(reels().freeSpins() + reels().isFreePlay(), 2);
}

TEST_F(ChosenGames, FewerOffersThanReelsAreRefused) { EXPECT_FALSE(openWithOffers(2)); }

}
