// A machine's wheel from the bet to the credited coins, in the hands of an impatient player.

#include "shell/SoundManager.h"
#include "slot/engine/Slot.h"
#include "slot/machine/mixins/ZDReelsNodeWithBonus.h"
#include "slot/machine/mixins/ZDReelsNodeWithWoF.h"
#include "slot/machine/wheel/WheelParts.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Painter.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/players/AtTestMachine.h"
#include "tests/wheels/AtWheel.h"
#include "ui/buttons/Buttons.h"

namespace {

// Plays a three-reel machine on which three "A" open a wheel, and holds what the wheel reads
// against the coins paid. A test opens a definition made by slices() and withWheel(), then has
// tryOut() play a whole round, or halts at the waiting wheel with waitForTheWheel() and steps the
// frames itself. Variants of the reels and the wheel override single hooks. A stop brings up the
// symbol two places further on in the strip: stop 0 gives "A" at index 2, stop 3 gives "B" at
// index 5.
const std::string strip = "D,E,A,F,D,B,E,F";
constexpr int showsA = 0;
constexpr int showsB = 3;

// Twenty-two slices, on none of which the wheel can stop but those that are given.
std::string slices(const std::map<int, std::string>& given)
{
    std::vector<std::string> entries;
    // A slice that is not given has weight 0 and a value of its own, such as "1030:0" for slice 3,
    // so a pointer that reads the wrong slice shows in the sum.
    for (int slice = 0; slice < 22; ++slice)
        entries.push_back(given.contains(slice) ? given.at(slice)
                                                : std::to_string(1000 + 10 * slice) + ":0");
    return componentsJoinedByString(entries, ",");
}

// Three of "A" bring the wheel. Free games on the bonus slot win 10 bets each.
TestDefinition withWheel(const std::string& prizes, int multiplier = 10)
{
    const TestDefinition bonus = TestDefinition({"B,B,B,B,B,B", "B,B,B,B,B,B", "B,B,B,B,B,B"})
                                     .with("WoFPrizes", prizes)
                                     .with("WoFMultiplier", multiplier);
    return TestDefinition({strip, strip, strip})
        .withPrize("BONUS", "A", {0, 0, 1})
        .with("bonus", bonus.values);
}

class WheelOfFortune: public AtTestMachine {
protected:
    template<class Reels = ZDReelsNodeWithWoF>
    bool open(const TestDefinition& definition)
    {
        return AtTestMachine::open<Reels>(definition);
    }
    Round::Start stoppingAt(int stop) const
    {
        return startWith(1, [stop](ZDReelsNode& reels) {
            reels.getSlot()->forceReelPosition({stop, stop, stop});
        });
    }
    // Notes what the wheel read at its top when it left.
    Round tryOut()
    {
        const Round::Start start = stoppingAt(showsA);
        // wheel() is null before the wheel comes and after it has gone, so atTop keeps the last
        // text read while it was there.
        const Round round = playPatiently(start, [&] {
            if (wheel())
                atTop = textAt(nodeNamed(wheel(), "Wheel container"));
        });
        winLabel = shownWin();
        disturb(start, round);
        return round;
    }
    // A fatal assertion ends only this method, so a caller runs on after a failure here. The reels
    // offer a spin once the wheel is up and waiting for it.
    void waitForTheWheel()
    {
        forceStops({showsA, showsA, showsA});
        machine->spinClicked();
        ASSERT_TRUE(waitUntil([&] { return reels().isSpinOffered(); }));
    }
    // Null while no wheel is up. The cast to a reference throws std::bad_cast on reels without the
    // wheel mixin.
    ZDWheelOfFortuneNode* wheel() const
    {
        return dynamic_cast<ZDReelsNodeWithWoF&>(reels()).getWoF();
    }

    std::string atTop;
    std::string winLabel;
};

TEST_F(WheelOfFortune, PaysTheSliceUnderItsPointerAtTheBetOfThePlay)
{
    // With multiplier 10 the entry 500 reads 50 and still pays 500 bets, while x5 reads x5 and
    // pays 5. Multiplier 0 brings both label and win to 0. Two billion fits a 32-bit int, but
    // times a bet of 2 it no longer does.
    const struct {
        int slice;
        const char* entry;
        int multiplier;
        const char* reads;
        int bets;
    } cases[] = {{2, "500:3", 10, "50", 500}, // where it stands at first
                 {21, "x5", 10, "x5", 5},
                 {9, "2000000000", 1, "2000000000", 2'000'000'000},
                 {3, "500", 0, "0", 0}};
    for (const auto& [slice, entry, multiplier, reads, bets] : cases) {
        SCOPED_TRACE(entry);
        ASSERT_TRUE(open(withWheel(slices({{slice, entry}}), multiplier)));
        const Round round = tryOut();
        EXPECT_EQ(atTop, reads);
        EXPECT_EQ(round.paid, bets * round.bet);
        EXPECT_EQ(winLabel, std::to_string(round.paid));
    }
}

TEST_F(WheelOfFortune, EveryPointerPays)
{
    struct ThreePointers: ZDReelsNodeWithWoF {
        ZDWheelOfFortuneNode* createWoF() override
        {
            // The numbers are distances in slices from the one where the wheel stops: from slice 1
            // they reach 1, 3 and 21.
            return stage::create<ZDWheelOfFortuneNode>(this, std::vector{0, 2, 20});
        }
    };
    ASSERT_TRUE(open<ThreePointers>(withWheel(slices({{1, "x5"}}))));
    const Round round = tryOut();
    // x5 gives 5 bets, slice 3 gives 1000 + 30 and slice 21 gives 1000 + 210. Weight 0 keeps a
    // slice from being drawn, not from paying under another pointer.
    EXPECT_EQ(round.paid, (5 + 1030 + 1210) * round.bet);
}

TEST_F(WheelOfFortune, ASliceOfFreeGamesStartsThemWhenTheWheelHasGone)
{
    struct WithGames: ZDReelsNodeWithBonus, ZDReelsNodeWithWoF {
        // updateBonusState() comes last, so that the games won start only when the wheel has
        // handed the screen back.
        void wofReturnToMain() override
        {
            ZDReelsNodeWithWoF::wofReturnToMain();
            updateBonusState();
        }
    };
    ASSERT_TRUE(open<WithGames>(withWheel(slices({{7, "FG3x2"}}))));
    const Round round = tryOut();
    EXPECT_EQ(round.freePlays(), 3);
    EXPECT_EQ(round.paid, 3 * 10 * round.bet);
}

// Four slices, a button of its own, and two spins; a pot goes with the first draw.
struct TwoSpins: ZDWheelOfFortuneNode {
    bool init(ZDReelsNodeWithWoF* machine)
    {
        setUp(machine,
              {.sliceCount = 4, .contentRadius = 80, .sliceImages = {"wo_s_wofslice1.png"}});
        initPrizes();
        // tryOut() finds the container by this name to read the slice at its top.
        wheelContainer = addGroup(this, "Wheel container", {284, 160});
        buildSlices(0);
        button = GetButton(
            textureManager.get(), {284, 160}, "wo_s_wofcenter.png",
            [this](ButtonSprite*) { spin(); }, noSound);
        addChild(button);
        return true;
    }
    void sliceDrawn() override
    {
        ZDWheelOfFortuneNode::sliceDrawn();
        ++draws;
    }
    // Relies on sliceDrawn() having counted the draw: at 1 the wheel is freed for another spin, at
    // 2 the usual ending follows.
    void wofEnded(float delay) override
    {
        if (draws < 2)
            allowAnotherSpin();
        else
            ZDWheelOfFortuneNode::wofEnded(delay);
    }
    ButtonSprite* button = nullptr;
    int draws = 0;
};

struct WithOwnWheel: ZDReelsNodeWithWoF {
    // Has to agree with the sliceCount of TwoSpins and with the four entries in the prizes.
    int wofSliceCount() const override { return 4; }
    ZDWheelOfFortuneNode* createWoF() override { return stage::create<TwoSpins>(this); }
};

TEST_F(WheelOfFortune, AWheelOfATitlesOwnMakeMaySpinAgainByEitherButton)
{
    ASSERT_TRUE(open<WithOwnWheel>(withWheel("x1:0,x2:0,x7,x3:0")));
    const Round round = tryOut();
    // Only x7 can be drawn, so two spins add up to 14 bets.
    EXPECT_EQ(round.paid, 2 * 7 * round.bet);
    EXPECT_EQ(atTop, "x7");

    ASSERT_TRUE(open<WithOwnWheel>(withWheel("x1:0,x2:0,x7,x3:0")));
    waitForTheWheel();
    tap(static_cast<TwoSpins*>(wheel())->button);
    frames(2, 0.1f);
    EXPECT_TRUE(wheel()->hasBeenSpun());
    EXPECT_FALSE(machine->spinButton()->isEnabled());
}

TEST_F(WheelOfFortune, ComesAfterItsAnnouncementAndGivesThePanelsBack)
{
    struct Announced: ZDReelsNodeWithWoF {
        stage::FiniteTimeAction* getWoFMatchedAction() override
        {
            // The name marks the moment when the announcement begins, and the test counts its
            // seconds from there.
            return stage::sequence({stage::call([this] { setName("announced"); }), stage::wait(3)});
        }
    };
    ASSERT_TRUE(open<Announced>(withWheel(slices({{0, "x5"}}))));
    std::string heard;
    const std::vector listeners{
        stage::events().listen("WOF_ENTERED", [&](void*) { heard += "in "; }),
        stage::events().listen("WOF_EXITED", [&](void*) { heard += "out"; })};
    const auto panelsShown = [&] {
        return machine->tournamentNode()->isVisible() + machine->messageWindow()->isVisible();
    };
    play(stoppingAt(showsB), {});
    EXPECT_EQ(heard, "") << "a win on the line brings no wheel";

    forceStops({showsA, showsA, showsA});
    machine->spinClicked();
    ASSERT_TRUE(waitUntil([&] { return reels().getName() == "announced"; }));
    // Counted from the announcement, the wheel is still at 320 after 5.9 s, both panels are there
    // at 6.9 s and hidden at 7.9 s, and by 8.1 s the wheel has come down to 0.
    frame(5.9f);
    EXPECT_EQ(wheel()->getPositionY(), 320);
    frame(1);
    EXPECT_EQ(panelsShown(), 2);
    frame(1);
    EXPECT_EQ(panelsShown(), 0);
    EXPECT_FALSE(machine->spinButton()->isEnabled());
    frame(0.2f);
    EXPECT_EQ(wheel()->getPositionY(), 0);
    tap(machine->spinButton());
    ASSERT_TRUE(waitUntil([&] { return !wheel(); }));
    EXPECT_EQ(panelsShown(), 2);
    EXPECT_EQ(heard, "in out");
    for (const auto* listener : listeners)
        stage::events().remove(listener);
}

TEST_F(WheelOfFortune, HasItsMusicAgainAfterAnotherScreen)
{
    ASSERT_TRUE(open(withWheel(slices({{0, "x5"}}))));
    waitForTheWheel();
    SoundManager& sounds = SoundManager::getInstance();
    const int own = sounds.backgroundMusicSet();
    stage::scenes().push(stage::create<stage::Scene>());
    frame();
    // Without other music here the last check would hold even if nothing were restored.
    sounds.setBackgroundMusic(SoundManager::newSoundId("Menu", "zd_j_background.m4a"));
    stage::scenes().pop();
    frame();
    EXPECT_EQ(sounds.backgroundMusicSet(), own);
}

TEST_F(WheelOfFortune, AWheelThatCannotBePlayedOpensNoMachine)
{
    // Besides a missing list these are 3 and 23 entries for 22 slices, a wheel whose weights are
    // all 0, a negative prize, free games without a number and a weight without a prize.
    for (const std::string& prizes :
         {std::string(), std::string("5,6,7"), slices({{0, "5"}}) + ",6", slices({}),
          slices({{0, "-500"}}), slices({{0, "FG"}}), slices({{0, ":4"}})})
        EXPECT_FALSE(open(withWheel(prizes))) << prizes;
}

// For people to look at.
TEST_F(WheelOfFortune, AsPictures)
{
    openDrawingContext();
    stage->attachPainter();
    const std::string prizes = "500,x5,250,FG10x2,1000,300,x10,750,200,FG8,400,2500,150,x20,600,"
                               "FG15x10,350,5000,800,x3,450,100000";
    for (const auto& [name, device] :
         {std::pair{"phone", phone}, {"tall-phone", tallPhone}, {"tablet", tablet}}) {
        const auto keep = [&](const std::string& moment) {
            keepPicture(stage->getPainter()->readFrame(), "fortune-" + moment + "-" + name);
        };
        use(device);
        ASSERT_TRUE(open(withWheel(prizes)));
        forceStops({showsA, showsA, showsA});
        machine->spinClicked();
        while (!reels().isSpinOffered())
            frame(0.45f);
        keep("1");
        machine->spinClicked();
        frames(2, 0.1f);
        frame(8);
        frames(2, 0.25f);
        keep("2");
        // A leaving wheel climbs from 0, so the third picture catches it on its way, at least 30
        // up.
        while (wheel()->getPositionY() < 30)
            frame(0.15f);
        keep("3");
        frames(4, 0.5f);
        EXPECT_FALSE(wheel());
    }
}

}
