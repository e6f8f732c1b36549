// Cell bonuses, printed prizes and pickers whose result is drawn beforehand.

#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/mixins/WithPicker.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "slot/machine/picker/ZDPickerItemContent.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "stage/actions/Actions.h"
#include "stage/text/Label.h"
#include "tests/support/players/AtTestMachine.h"
#include "titles/common/bonus/BonusLine.h"
#include "titles/common/bonus/RunningBonus.h"
#include "titles/common/cells/WithCellBonus.h"
#include "titles/common/pickers/MatchPicker.h"
#include "titles/common/pickers/PrizeSets.h"
#include "titles/common/prizes/PrintedPrizes.h"

namespace {

// In these tables "0" is the blank and "2" a prize. Both entries have a weight above zero, because
// a table without a blank or without a prize is refused, as WhatCannotBePlayedIsRefused shows.
const std::string never = "0:1000000000,2:0.000001";
const std::string always = "0:0.000001,2:1000000000";

ValueMap featureOf(const std::string& prizes, int spins = 3, int width = 3)
{
    return {{"window", ValueMap{{"width", width}, {"height", 3}}},
            {"Spins", spins},
            {"Prizes", prizes}};
}

// The same rules go to the reader and to the grid, so the config is checked against what the grid
// will play by.
CellGrid gridOf(const std::string& prizes, const CellRules& rules)
{
    return {CellConfig::read({featureOf(prizes), {}}, rules), rules};
}

class Bonus: public AtTestMachine {
protected:
    // The stops are copied into the lambda because it is kept in the returned Start and runs after
    // this call is over.
    Round::Start stoppingAt(const std::vector<int>& stops) const
    {
        return startWith(
            1, [stops](ZDReelsNode& reels) { reels.getSlot()->forceReelPosition(stops); });
    }
};

// Stop 0 fills a reel with "A", stop 2 shows one, stop 4 none.
TestDefinition stacks()
{
    const std::string strip = "D,A,A,A,E,F,D,E,F";
    return TestDefinition({strip, strip, strip});
}

TestDefinition goingToBonus()
{
    return stacks().withPrize("BONUS", "A", {0, 0, 1, 1, 1, 1, 1, 1, 1});
}

// --- the grid

TEST_F(Bonus, AGridThatAssuresThreeLocksOneOnEachLastSpin)
{
    // Each number is the spins left after a spin. Without the assurance three blanks run the
    // counter down. With it, each third spin locks a cell and refills the counter to 3, until
    // three cells are locked and the last run ends at 0.
    const std::pair<bool, std::string> cases[]
        = {{false, "2 1 0 "}, {true, "2 1 3 2 1 3 2 1 3 2 1 0 "}};
    for (const auto& [assured, counter] : cases) {
        CellGrid grid = gridOf("0:100000000,2:1", {.assuresThree = assured});
        std::string counts;
        // The limit on the text's length ends the loop should a grid never report its last spin;
        // the comparison below then fails instead of the test hanging.
        for (CellSpin spin; !spin.isLast && counts.size() < 50;) {
            spin = grid.spin();
            counts += std::to_string(spin.spinsAfter) + ' ';
        }
        EXPECT_EQ(counts, counter);
        EXPECT_EQ(grid.lockedCount(), assured ? 3 : 0);
    }
}

// With this table the first spin locks all nine cells, so one call of spin reaches the full grid.
// The cases give the counter after it and whether it was the last.
TEST_F(Bonus, AFullGridEndsOrStartsAnewAsTheRulesSay)
{
    const std::tuple<CellRules::FullGrid, int, bool> cases[]
        = {{CellRules::ends, 2, true},
           {CellRules::endsWithFullCounter, 3, true},
           {CellRules::endsWithEmptyCounter, 0, true},
           {CellRules::startsAnew, 3, false},
           {CellRules::goesOn, 3, false}};
    for (const auto& [rule, counter, ends] : cases) {
        CellGrid grid = gridOf(always, {.fullGrid = rule});
        const CellSpin spin = grid.spin();
        EXPECT_TRUE(spin.fillsGrid);
        EXPECT_EQ(spin.spinsAfter, counter) << rule;
        EXPECT_EQ(spin.isLast, ends) << rule;
        if (!ends) {
            // A grid that starts anew has nine empty cells to stop again, while one that goes on
            // is still full and has none.
            EXPECT_EQ(grid.spin().stops.size(), rule == CellRules::startsAnew ? 9u : 0u);
        }
    }
}

TEST(BonusDefinition, WhatCannotBePlayedIsRefused)
{
    // Each feature spoils one thing, such as a blank without weight, an entry without weight, a
    // second pot where one is allowed, or a multiplier that these kinds do not include.
    for (const ValueMap& feature :
         {featureOf("0:1"), featureOf("0:0,2:1"), featureOf("0:1,2"), featureOf("0:1,J2:1"),
          featureOf("0:1,x2:1"), featureOf("0:1,-2:1"), featureOf(never, 0),
          featureOf(never, 3, 4)})
        EXPECT_THROW(CellConfig::read({feature, {}}, {.kinds = {.pots = 1}}), std::out_of_range)
            << feature.at("Prizes").asString();

    const auto sets = [](const char* text) {
        return readPrizeSets({{{"prizes", text}}, {}}, "prizes", 2);
    };
    // Among the damage are a set without its own weight, missing brackets, one value where two are
    // asked for, and weights that are all zero.
    for (const char* damaged : {"", "(a:1,b:2)", "a:1,b:2:1", "(a:1):1", "(a:0,b:0):1", "(a,b):1"})
        EXPECT_THROW(sets(damaged), std::out_of_range) << damaged;
    // A semicolon parts the sets, and the number behind the bracket is the weight of the whole
    // set. Here the second set weighs 7, and within it "25" is ten times as likely as "J".
    const auto read = sets("(x5:60,f10:30):2;(J:1,25:10):7");
    EXPECT_EQ(read.weights, (std::vector{2.0, 7.0}));
    EXPECT_EQ(read.values[1].values, (std::vector<std::string>{"J", "25"}));
    EXPECT_EQ(read.values[1].weights, (std::vector{1.0, 10.0}));
}

// --- the cell bonus on a machine

// The test's machine has no font for amounts.
struct Faceless: CellBonus {
    void dress(stage::Node*, int, int) override {}
};

struct Locking: ZDReelsNode {
    Locking()
    {
        // Replaces the way the bonus is built, so that it comes up as Faceless and needs no font.
        bonus.make = [this](const auto& design, const auto& config) {
            return stage::create<Faceless>(*this, design, config);
        };
    }
    void readDefinition(const Definition& definition) override
    {
        // The printed prizes are taken from bonus.config, so the base reads the definition first.
        ZDReelsNode::readDefinition(definition);
        printed.print(1, bonus.config.prizes);
    }
    // Members are built in the order they are declared. The last one, bonus, is handed design and
    // the address of printed, so both stay above it.
    const CellBonusDesign design{.rules = {.fullGrid = CellRules::startsAnew},
                                 .game = {.touchToStart = "PWS_TOUCH_TO_START"},
                                 .columns = {"pic1", "pic1", "pic1"}};
    PrintedPrizes printed{*this,
                          {.unit = PrintedPrizesDesign::totalBets, .ofInstantSymbols = false}};
    WithCellBonus bonus{*this, design, &printed};
};

// The rule startsAnew empties a full grid and plays on, which is where start cells might be paid a
// second time.
TEST_F(Bonus, TheStartCellsArePaidOnceAlsoWhenTheyFillTheGrid)
{
    ASSERT_TRUE(
        open<Locking>(goingToBonus().with("bonus", ValueMap{{"feature", featureOf(never)}})));
    // The grid itself adds nothing. Stops 0, 2 and 4 show 3 + 1 + 0 = 4 cells of 2 total bets,
    // which is 8 bets; three times stop 0 gives nine cells and 18 bets.
    const std::pair<std::vector<int>, int> cases[] = {{{0, 2, 4}, 4 * 2}, {{0, 0, 0}, 9 * 2}};
    for (const auto& [stops, bets] : cases) {
        const Round::Start start = stoppingAt(stops);
        const Round round = playPatiently(start);
        EXPECT_EQ(round.paid, bets * round.bet);
        disturb(start, round);
    }
}

// --- games of their own, one after the other

struct Board: BonusGame {
    stage::FiniteTimeAction* transitionAction(bool) override { return stage::wait(0.3f); }
    void spinClicked() override
    {
        // The delay keeps the board up after the click, so that the test has frames in which to
        // look at what lies over it.
        after(1, [this] { end(); });
    }
};

struct TwoBoards: ZDReelsNode {
    void open()
    {
        // The end of a board calls open again. The first two calls start a board; the third merely
        // raises the counter to 3, which the test takes as the sign that both are over.
        if (++boards <= 2)
            bonus.start(stage::create<Board>(*this, BonusGameDesign{}), [this] { open(); });
    }
    int boards = 0;
    RunningBonus bonus{*this};
    BonusLine line{*this, {}, [this](const auto&) { open(); }};
};

TEST_F(Bonus, NeitherThePayLinesNorATipLieOverABonus)
{
    ASSERT_TRUE(open<TwoBoards>(goingToBonus().with("paylines", "448,56,3584")));
    game->newPlayer = false;
    frames(20, 0.1f);
    stage::Node* const tip = machine->tournamentNode()->getChildByName("Tournament WinBig");
    tip->setName("WinBig over a bonus"); // one of each name is shown in a run of the program
    machine->tournamentNode()->showHotTipWinBig();
    frames(10, 0.1f);
    ASSERT_TRUE(tip->isVisible());

    // Finds the pay line's number by its text among the direct children of the reels. It returns
    // null if there is none, so the assertion below has to pass before the result is used.
    const auto numberOfLine = [this]() -> const stage::Label* {
        for (const auto& child : reels().getChildren())
            if (const auto* label = dynamic_cast<const stage::Label*>(child.get());
                label && label->getString() == "1")
                return label;
        return nullptr;
    };
    ASSERT_TRUE(numberOfLine());
    const auto& title = dynamic_cast<const TwoBoards&>(reels());
    forceStops({0, 2, 4});
    machine->spinClicked();
    int framesOfBoard = 0;
    ASSERT_TRUE(waitUntil([&] {
        // Counts the frames of the current board and falls back to 0 between boards, so the second
        // one gets its own ten frames for line and tip to vanish.
        framesOfBoard = title.bonus.game() ? framesOfBoard + 1 : 0;
        if (framesOfBoard > 10) {
            EXPECT_EQ(numberOfLine()->getOpacity(), 0) << "over board " << title.boards;
            EXPECT_FALSE(tip->isVisible());
        }
        return title.boards > 2;
    }));
    frames(10, 0.1f);
    // The number must come back by itself, so hiding it for the bonus may not be final.
    EXPECT_EQ(numberOfLine()->getOpacity(), 255);
}

// --- printed prizes

struct Instant: ZDReelsNode {
    void readDefinition(const Definition& definition) override
    {
        // Symbol 1 is the "A" of the strips. One pot is allowed, so the table may contain "J".
        printed.print(1, readPrizeTable(definition, "I1", {.pots = 1}));
    }
    PrintedPrizes printed{*this, {.ofInstantSymbols = false}};
};

TestDefinition paysTheSum(const std::string& table)
{
    const ValueMap prize{{"symbols", ValueList{"A"}},
                         {"prizes", ValueList(9, 1)},
                         {"distribution", "Scatter"},
                         {"set", "RERARAD ARO"},
                         {"maxMultiplierPerReel", 1}};
    TestDefinition definition = stacks().with("I1", table);
    definition.values["paytable"].editList().push_back(ValueMap{{"RERARAD ARO", prize}});
    return definition;
}

TEST_F(Bonus, TheInstantPrizePaysTheCreditsOnItsCellsAndNothingForAPot)
{
    // The blank has 50 of the 53 weights, so if it could be printed at all it would be on most of
    // the nine cells.
    ASSERT_TRUE(open<Instant>(paysTheSum("0:50,1:1,100:1,J:1")));
    const Round::Start start = stoppingAt({0, 0, 0});
    const Round round = playPatiently(start);
    std::map<std::string, int> shown;
    for (int reel = 0; reel < 3; ++reel)
        for (int row = 1; row <= 3; ++row)
            ++shown[dynamic_cast<Instant&>(reels()).printed.prizeAt(cellAt(reel, row))->text];
    EXPECT_EQ(shown.size(), 3u) << "each cell has a prize of its own, and none the blank";
    // If "1" shows four times, "100" three times and "J" twice, the pay is 4 + 300 = 304 times the
    // bet per line; the two pots add nothing.
    EXPECT_EQ(round.paid, (shown["1"] + 100 * shown["100"]) * slot().betPerLine());
    disturb(start, round);
}

TEST_F(Bonus, PrintedPrizesComeAsOftenAsTheirWeightsSayAndMoveWithTheirSymbols)
{
    ASSERT_TRUE(open<Instant>(paysTheSum("1:3,5:1")));
    PrintedPrizes& printed = dynamic_cast<Instant&>(reels()).printed;
    Game::sharedGame().setSeed(1);
    int fives = 0;
    for (int play = 0; play < 4000; ++play) {
        // Each round has the prizes drawn afresh, as at the start of a play.
        printed.willPlay();
        slot().reels()[0].setPosition(0);
        // With the reel at 0, row 3 holds the last "A" of the stack. One step further the same
        // symbol is in row 2, and its prize must have moved along.
        const PrintedPrize* const before = printed.prizeAt(cellAt(0, 3));
        slot().reels()[0].setNextPos();
        ASSERT_EQ(printed.prizeAt(cellAt(0, 2)), before);
        fives += before->number() == 5;
    }
    // One weight in four belongs to 5, so 1000 of 4000 are expected. Independent draws would
    // scatter by about 27, which leaves the margin of 100 wide enough.
    EXPECT_NEAR(fives, 1000, 100);
}

// --- the picker

struct Blank: ZDPickerItemContent {
    stage::Rect clickableArea() override { return {0, 0, 40, 40}; }
    stage::FiniteTimeAction* firstAction() override { return stage::wait(0.2f); }
    stage::FiniteTimeAction* secondAction() override { return stage::wait(0.1f); }
    void open() override {}
};

struct Rigged: MatchPicker {
    // The second argument is the drawn kind: 2, which is worth 7 total bets. The other kinds only
    // have to be there to be avoided.
    MATCH_PICKER_DESIGN({})
    void readConfig() override { deal({{1, 100}, {2, 7}, {3, 500}}, 2); }
    ZDPickerItemContent* createContent(Cell, const Prize&) override
    {
        return stage::create<Blank>();
    }
};

struct Matching: ZDReelsNode {
    struct Companion: WithPicker {
        using WithPicker::WithPicker;
        // Nothing is read, since Rigged deals fixed prizes.
        void readDefinition(const Definition&) override {}
        ZDBonusPicker* createPicker() override { return stage::create<Rigged>(this); }
    };
    Companion companion{*this};
};

TEST_F(Bonus, WhoeverAvoidsTheDrawnKindOpensItAllTheSameWhereHeTaps)
{
    ASSERT_TRUE(open<Matching>(goingToBonus()));
    const std::int64_t before = coins();
    forceStops({0, 0, 0});
    machine->spinClicked();
    const WithPicker& companion = dynamic_cast<Matching&>(reels()).companion;
    ASSERT_TRUE(waitUntil([&] { return companion.getPicker() != nullptr; }));

    std::string opened;
    // Two of kind 1 and two of kind 3 open as tapped. A third of either would complete the wrong
    // set, so the last three taps must open kind 2 instead.
    for (const int kind : {1, 1, 3, 3, 1, 3, 1}) {
        frames(10, 0.1f);
        const auto closed = companion.getPicker()->closedItems();
        // The search must find an item, as its result is used unchecked. It does, because a tapped
        // item that was exchanged for a 2 stays closed elsewhere and can be looked up again.
        ZDPickerItem* const tapped = *std::ranges::find(closed, kind, &ZDPickerItem::kind);
        // Place and list are taken before the tap. Items may change places during it, so the one
        // opened is recognised afterwards by being chosen and lying where the finger was.
        const stage::Vec2 place = tapped->getPosition();
        tap(tapped->getButton());
        for (const ZDPickerItem* item : closed)
            if (item->isChosen() && item->getPosition() == place)
                opened += std::to_string(item->kind);
    }
    EXPECT_EQ(opened, "1133222");
    ASSERT_TRUE(waitUntil([&] { return isIdle(); }));
    // The picker pays 7 total bets, and the play that led to it cost one.
    EXPECT_EQ(coins(), before + (7 - 1) * slot().totalBet());
}

}
