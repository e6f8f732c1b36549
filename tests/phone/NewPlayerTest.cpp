/*
 * Leads a new player through the game on three screen sizes: age gate, lobby, hourly bonus, daily
 * wheel, machine, level, tournament, jackpot and home. Each step is a method that begins where the
 * one before it ended, so their order matters. Steps that change the scene wait with arriveAt(),
 * and finishPlay() clears away whatever a play brings up before the next tap. Again and again the
 * coins on display are compared with those the game holds.
 */
#include "game/contests/TournamentTicket.h"
#include "slot/dialogs/celebrations/ZDBigWinDialog.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/ZDAgeSelectorScene.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/lobby/ZDGameThumb.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "slot/scenes/wheels/ZDDailySpinScene.h"
#include "slot/scenes/wheels/ZDJackpotTransition.h"
#include "slot/scenes/wheels/ZDJackpotWheelScene.h"
#include "tests/phone/GameOnPhone.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"
#include "ui/buttons/ButtonSprite.h"

#include <set>

namespace {

// From the first start to a won jackpot, with nothing but a finger and the tuning values that the
// game comes with. Only his luck is given to him, by the developers' cheats.
class NewPlayer: public GameOnPhone, public testing::WithParamInterface<stage::Size> {
protected:
    static constexpr int packaged = 0; // the title that needs no download

    NewPlayer()
    {
        use(GetParam());
        passIntoTournament(600); // the others are ahead, and it lasts as long as his road
        std::filesystem::remove(getUserDefaultsFilename()); // he has never told his age
        forgetUserDefaults();
    }

    template<class Scene>
    static Scene* running()
    {
        return dynamic_cast<Scene*>(stage::scenes().getRunning());
    }
    template<class Scene>
    Scene& arriveAt()
    {
        // Throws where other steps assert, because gtest's fatal assertions can only return from
        // functions without a result, and this one owes its caller a reference.
        if (!watchUntil([] { return running<Scene>() != nullptr; }))
            throw std::runtime_error(std::string("He doesn't get to ") + typeid(Scene).name());
        watch(1);
        // Looked up again after the extra second, so the scene has to be one that stays that long.
        return *running<Scene>();
    }

    void tellAge()
    {
        auto& gate = arriveAt<ZDAgeSelectorScene>();
        tap(stage::Vec2{sideMargin() + layoutSize().width / 2, pick(175.0f, 83.0f)}); // "older"
        watch(1);
        tap(labelOn(&gate, "AGE_SCENE_OK"));
    }

    void pageThroughAllTitles()
    {
        auto& lobby = arriveAt<ZDLobbyScene>();
        passPopUps();
        const stage::Rect screen({}, GetParam());
        turn([&] { tapOn(lobby.pageBtn(0)); });
        watch(1);
        // A set, so a title that is met on two pages counts once.
        std::set<int> seen;
        for (int page = 0; page < lobby.pageCount(); ++page) {
            for (const ZDGameThumb* thumb : lobby.thumbs())
                if (hierarchicallyVisible(thumb) && screen.contains(boxOnScreen(thumb).center()))
                    seen.insert(thumb->getGameId());
            // From nine tenths of the width to one tenth: on the screen 568 wide, from about 511
            // to 57.
            swipe({0.9f * screen.maxX(), screen.center().y},
                  {0.1f * screen.maxX(), screen.center().y});
        }
        // The same constant is the id of the placeholders and the number of real titles, so the
        // placeholders must go before the count is compared.
        seen.erase(ZumoraGame::noGame); // "coming soon"
        EXPECT_EQ(std::ssize(seen), ZumoraGame::noGame);
    }

    void collectHourlyBonus()
    {
        auto& lobby = arriveAt<ZDLobbyScene>();
        const std::int64_t before = coins();
        tap(lobby.hourlyBonusButton());
        // The result isn't looked at here: if the display never catches up, the last check of this
        // method fails.
        watchUntil([] { return shownCoins() == coins(); });
        EXPECT_EQ(coins(), before + 1000);
        EXPECT_EQ(shownCoins(), coins());
    }

    void spinTheDailyWheel()
    {
        auto& daily = arriveAt<ZDDailySpinScene>();
        const std::int64_t before = coins();
        tap(daily.spinButton());
        // The prize is already among the coins when this button becomes enabled, which is why they
        // are compared before it is tapped.
        ASSERT_TRUE(watchUntil([&] { return daily.collectButton()->isEnabled(); }));
        EXPECT_GT(daily.totalCredits(), 0);
        EXPECT_EQ(coins(), before + daily.totalCredits());
        tap(daily.collectButton());
        tap(labelOn(reach("ZDStayTunedDialog"), "DIALOG_STAYTUNED_YES"));
        passPopUps();
    }

    void openMachine()
    {
        auto& lobby = arriveAt<ZDLobbyScene>();
        tap(lobby.pageBtn(lobby.thumbPage(packaged)));
        watch(1);
        tap(lobby.thumbOf(packaged));
        auto& machine = arriveAt<ZDMainScene>();
        watch(2);
        EXPECT_EQ(shownCoins(), coins());
        EXPECT_GT(machine.jackpotValue(), 0);
        EXPECT_TRUE(machine.tournamentNode()->isShown());
    }

    // Whatever it wins, until the machine takes the next bet.
    void finishPlay()
    {
        // The condition does more than look: on each round it plays a jackpot wheel or closes a
        // big win if one has come up, and only then asks whether the machine is ready. The machine
        // is fetched anew each time, as another scene may be running by then.
        ASSERT_TRUE(watchUntil([this] {
            if (running<ZDJackpotTransition>())
                spinTheJackpotWheel();
            auto* bigWin = static_cast<ZDBigWinDialog*>(openDialog("ZDBigWinDialog"));
            if (bigWin && bigWin->canClose())
                leaveWithoutSharing(*bigWin);
            const auto* machine = running<ZDMainScene>();
            return machine && machine->isSpinButtonEnabled() && machine->mayLeave()
                && Dialog::openDialogs() == 0;
        }));
    }
    void spinTheJackpotWheel()
    {
        auto& wheel = arriveAt<ZDJackpotWheelScene>();
        // Taken before the wheel is spun, so the difference is the prize alone, and the dialog
        // must show just that amount.
        const std::int64_t before = coins();
        tap(wheel.spinButton());
        auto* told = static_cast<ZDDialog*>(reach("ZDJackpotDialog"));
        ASSERT_TRUE(told);
        EXPECT_TRUE(labelOn(told, ZumoraGame::fmt_money(coins() - before)));
        leaveWithoutSharing(*told);
    }
    void leaveWithoutSharing(ZDDialog& dialog)
    {
        // Held by a reference of its own, because it may be tapped a second time after another
        // dialog has come and gone. A dialog without an OK button is left by its close button.
        const stage::Ref<stage::Node> ok
            = dialog.okButton() ? dialog.okButton() : dialog.closeBtn();
        tap(ok.get());
        // The first tap may bring up this question instead of closing the dialog. Once it is
        // dismissed, the second tap closes what was meant.
        if (auto* why = static_cast<ZDDialog*>(openDialog("ZDWhyConnectDialog"))) {
            tap(why->closeBtn());
            tap(ok.get());
        }
    }
    void spin()
    {
        tap(running<ZDMainScene>()->spinButton());
        finishPlay();
    }

    void goUpALevel()
    {
        const int first = game().level();
        const ZDMainScene& machine = *running<ZDMainScene>();
        // Raises the bet until it reaches 100 or the button gives out, so that fewer spins are
        // needed for the level.
        while (machine.totalBet() < 100 && machine.betIncButton()->isEnabled())
            tap(machine.betIncButton());
        for (int spins = 0; spins < 100 && game().level() == first; ++spins)
            ASSERT_NO_FATAL_FAILURE(spin());
        EXPECT_GT(game().level(), first);
        watch(20); // its banner brings coins
        EXPECT_EQ(shownCoins(), coins());
    }

    void climbInTheTournament()
    {
        ZDReelsNode& reels = *running<ZDMainScene>()->reelsNode();
        stay(30);
        const int before = game().tournamentTicket()->rank();
        // The best rank is 1 and climbing means a smaller number, from 5 to 4 for instance, so
        // from the top there is nothing left to gain.
        if (before == 1) // a lucky win on the way to his level has taken him there
            return;
        for (int spins = 0; spins < 20 && game().tournamentTicket()->rank() >= before; ++spins) {
            // The cheat takes the place of a tap on the spin button; its winnings are cleared away
            // like those of any other play.
            turn([&] { reels.paytableCheats().front().action(); });
            ASSERT_NO_FATAL_FAILURE(finishPlay());
            stay(30);
        }
        EXPECT_LT(game().tournamentTicket()->rank(), before);
    }

    void winAJackpot()
    {
        ZDMainScene* machine = running<ZDMainScene>();
        // Must come before the tap, as it decides what the coming spin wins.
        turn([&] { machine->reelsNode()->forceWonJackpot(); });
        tap(machine->spinButton());
        arriveAt<ZDJackpotTransition>();
        spinTheJackpotWheel();
        finishPlay();
        // Compares the pointers: he has to return to the very machine he left, not to a new one.
        EXPECT_EQ(running<ZDMainScene>(), machine);
    }

    void goHome()
    {
        tap(running<ZDMainScene>()->topBar()->homeButton());
        arriveAt<ZDLobbyScene>();
        EXPECT_EQ(shownCoins(), coins());
    }
};

TEST_P(NewPlayer, GoesFromTheAgeGateToAJackpotAndHomeAgain)
{
    start();
    // Each step needs the scene that the last one reached, so the first fatal failure ends the
    // whole journey.
    ASSERT_NO_FATAL_FAILURE(tellAge());
    ASSERT_NO_FATAL_FAILURE(pageThroughAllTitles());
    ASSERT_NO_FATAL_FAILURE(collectHourlyBonus());
    leave();
    killAndStart(); // the daily spin and the tournaments are for those who come back
    ASSERT_NO_FATAL_FAILURE(spinTheDailyWheel());
    ASSERT_NO_FATAL_FAILURE(openMachine());
    ASSERT_NO_FATAL_FAILURE(goUpALevel());
    ASSERT_NO_FATAL_FAILURE(climbInTheTournament());
    ASSERT_NO_FATAL_FAILURE(winAJackpot());
    goHome();
}

std::string deviceName(const testing::TestParamInfo<stage::Size>& info)
{
    // Goes by position, so the names must stand in the order of the sizes below, with one for
    // each: index 2 is the tablet of 1024 by 768.
    return std::array{"APhone", "ATallPhone", "ATablet"}[info.index];
}

INSTANTIATE_TEST_SUITE_P(On, NewPlayer,
                         testing::Values(stage::Size(568, 320), stage::Size(693, 320),
                                         stage::Size(1024, 768)),
                         deviceName);

}
