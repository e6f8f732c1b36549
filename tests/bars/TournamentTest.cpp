/*
 * Tests the standings, the prizes and the tournament panel of a machine, from bare calculations to
 * whole scenes. The first three tests call functions that need no stage. The others run on a
 * fixture with a stage and follow a common pattern: set the player or the settings, let frames
 * pass so that slides and dialogs can move on, then look for nodes by name or for visible texts.
 * What a test changes has to come before the frames that should show it.
 */
#include "game/Screens.h"
#include "game/ZDConfig.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "slot/dialogs/tournaments/ZDTournamentsAllPrizes.h"
#include "slot/dialogs/tournaments/ZDTournamentsResultDialog.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "slot/scenes/tournament/ZDTournamentPlayer.h"
#include "stage/device/Files.h"
#include "stage/nodes/ClipNode.h"
#include "tests/bars/UnderBars.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/text/LocalizedString.h"

using testing::ElementsAre;
using Tournament = UnderBars;

TEST(Standings, ThePlayerStandsInTheMiddleUnlessHeIsFirstOrLast)
{
    struct Case {
        int rank, listed, first;
    };
    // Three rows are shown: rank 5 of 10 starts at 4 and so has a neighbour on both sides, while
    // rank 10 has to start at 8. Rank 3 with only two listed starts at 2, directly before the
    // player's own place.
    for (const auto& [rank, listed, first] :
         {Case{1, 10, 1}, {5, 10, 4}, {10, 10, 8}, {3, 3, 1}, {2, 2, 1}, {3, 2, 2}, {1, 0, 1}})
        EXPECT_EQ(firstShownRank(rank, listed), first) << rank << " of " << listed;
}

TEST(Standings, OddEntriesGiveNoPoints)
{
    // The third argument divides the winnings, cut to a whole number: 999 / 10 gives 99, and a
    // divisor of 0 gives 0 points. The empty entry still yields a player, while a rank past the
    // end of the list yields none.
    const ValueList players{Value(ValueMap{{"win", 999}, {"userId", "fb7"}}), Value(ValueMap{})};
    EXPECT_EQ(playerAtRank(players, 1, 10)->pointsText(), "99");
    EXPECT_EQ(playerAtRank(players, 1, 0)->pointsText(), "0");
    EXPECT_EQ(playerAtRank(players, 2, 10)->pointsText(), "0");
    EXPECT_FALSE(playerAtRank(players, 3, 10));
}

TEST(Standings, TheRanksOfABandShareItsPartOfThePot)
{
    // The second number of a prize is a percentage for its whole band, which begins after the rank
    // of the prize before it. Ranks 3 to 5 share 15% of 100000, so each gets 15000 / 3 = 5000. The
    // second entry for rank 2 is passed over.
    EXPECT_THAT(prizeBands({.prizes = {{1, 50}, {2, 30}, {2, 1}, {5, 15}}}, 100000),
                ElementsAre(PrizeBand{1, 1, 50000}, PrizeBand{2, 2, 30000}, PrizeBand{3, 5, 5000}));
}

TEST_F(Tournament, OnlyThePlayersOwnRankIsAGuessBeyondTheList)
{
    const int beyond = Defaults::getInstance().tournamentQueryLimit() + 1;
    // Low ranks are padded to three digits, as #007 below, but std::to_string pads nothing, so the
    // expected text is right only from 100 on.
    ASSERT_GE(beyond, 100);
    for (const bool own : {true, false}) {
        auto* const row = stage::create<ZDTournamentPlayer>(own);
        row->update(TPlayerInfo{beyond, 5, "", 0});
        EXPECT_EQ(display(row, "Rank"), (own ? "#+" : "#") + std::to_string(beyond));
        // The same row is used again, so a plus sign from the first update must not stay.
        row->update(TPlayerInfo{7, 5, "", 0});
        EXPECT_EQ(display(row, "Rank"), "#007");
    }
}

TEST_F(Tournament, ThePanelStaysWhereThePlayerHasPutIt)
{
    openMachine();
    pass(1);
    ZDTournamentNode* panel = machine->tournamentNode();
    EXPECT_NEAR(panel->getPositionX(), 46, 0.01f);
    EXPECT_FALSE(named<ButtonSprite>(panel, "All prizes")->isEnabled()) << "no tournament runs";

    stage::scenes().push(stage::create<stage::Scene>());
    pass(0.2f);
    stage::scenes().pop();
    pass(1);
    EXPECT_TRUE(panel->isShown()) << "another scene has only covered the machine for a while";

    // Two counted taps would bring the panel back to 46. It ends at -46 because a tap during the
    // slide does nothing.
    for (const float seconds : {0.2f, 1.0f}) { // the second tap comes during the slide
        tapOn(named(panel, "Arrow"));
        pass(seconds);
    }
    EXPECT_NEAR(panel->getPositionX(), -46, 0.01f);

    // The hidden state has to outlive a run of the program, so it is looked at again in a new one.
    restart();
    openMachine();
    pass(1);
    EXPECT_FALSE(machine->tournamentNode()->isShown());
}

TEST_F(Tournament, ANewPlayerIsToldWhenHeTakesPartAndNotThatHisWinsCount)
{
    for (const bool isNew : {true, false}) {
        game->newPlayer = isNew;
        openMachine();
        pass(1);
        // A tip of each name shows once in a run of the program, also in one of many tests.
        static int names = 0;
        named(machine, "Tournament WinBig")->setName("Tip " + std::to_string(++names));
        machine->tournamentNode()->showHotTipWinBig();
        pass(1);
        const auto shows = [&](const char* key) {
            return std::ranges::count(visibleTexts(machine), LocalizedString(key)) > 0;
        };
        EXPECT_EQ(shows("TOURNAMENT_NEXT_START"), isNew);
        EXPECT_EQ(shows("TOURNAMENT_POINTS"), !isNew);
        EXPECT_EQ(shows("HOTTIP_WINBIG_L1"), !isNew);
        machine->activateAutoplay();
        pass(1);
        EXPECT_FALSE(shows("HOTTIP_WINBIG_L1")) << "it lies over the reels of many plays";
    }
}

TEST_F(Tournament, WithoutTournamentsThereIsNoPanel)
{
    game->newPlayer = false;
    openMachine();
    const ZDTournamentNode* const panel = machine->tournamentNode();
    for (const int mode : {0, 1}) {
        // The switch changes while the machine is already open. Off comes first, so the second
        // round shows that the panel also comes back.
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), {{"TournamentsEnable", mode}});
        Defaults::getInstance().readDefaults();
        pass(1.1f);
        EXPECT_EQ(panel->isVisible(), mode > 0);
    }
}

TEST_F(Tournament, ALongListOfPrizesMovesUntilItsLastRowShows)
{
    auto* const dialog = stage::create<ZDTournamentsAllPrizes>(stage::create<ZDTournamentNode>());
    TournamentPrizeScheme scheme;
    for (int rank = 1; rank <= 9; ++rank)
        scheme.prizes.push_back({rank, 10});
    dialog->prizeSchemeReceived(scheme);
    dialog->open(scene);
    pass(1);
    const stage::Node* const list = named(dialog, "Prizes");
    // Sends one whole touch and returns how far the list has moved up from its start at 0.
    const auto drag = [&](stage::Vec2 from, stage::Vec2 to) {
        stage::events().beginTouch(0, from);
        stage::events().moveTouch(0, to);
        stage::events().endTouch(0, to);
        return list->getPositionY();
    };
    EXPECT_EQ(drag({200, 100}, {380, 150}), 0) << "it began beside the list";
    // Y grows upward, so this drag pulls the list down, but it already stands at its top and stays
    // there.
    EXPECT_EQ(drag({380, 150}, {380, 100}), 0);
    EXPECT_EQ(drag({380, 100}, {380, 105}), 5);
    drag({380, 100}, {380, 3000});
    const float areaBottom
        = static_cast<stage::RectClip*>(list->getParent())->getClippingRegion().minY();
    // The drag of 2900 is cut short where the last row reaches the lower edge of the clipped area,
    // give or take 5.
    EXPECT_NEAR(list->getPositionY() + list->getChildren().back()->getPositionY(), areaBottom, 5);
}

TEST_F(Tournament, AResultStaysWhileItCannotBeShared)
{
    openMachine();
    ASSERT_TRUE(screens::showTournamentsResult(2, 5000, 0));
    auto* const result
        = static_cast<ZDDialog*>(Dialog::openDialogsFor(machine->contentNode()).front());
    pass(1);
    for (const char* text : {"You ranked #2!", "5000 COINS"})
        EXPECT_THAT(visibleTexts(result), testing::Contains(text));
    // The order matters: with sharing on, OK leaves the dialog open, and the second round still
    // needs it. With sharing off, the same button closes it.
    for (const bool shares : {true, false}) {
        Config::getInstance().setShareStories(shares);
        static_cast<ButtonSprite*>(result->okButton())->click();
        pass(0.5f);
        EXPECT_EQ(Dialog::isDialogOpenedOn(machine->contentNode(), "ZDTournamentsResultDialog"),
                  shares);
    }
}
