/*
 * Drives the cheats panel as a finger would and checks where the reels of a small three-reel
 * machine really stop. A test opens the panel over the reels, drags a strip or taps a symbol,
 * closes the panel by its [X] and spins. Closing hands the chosen stops to the slot, so the spin
 * has to come after it. The fixture keeps the newest panel and the height of a cell, in which
 * drags are measured.
 */
#include "devtools/cheats/ZDCheatsDialog.h"
#include "devtools/cheats/ZDGameRecallDialog.h"
#include "slot/engine/Slot.h"
#include "stage/Events.h"
#include "stage/drawing/Painter.h"
#include "tests/support/AtMachine.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/Finger.h"
#include "tests/support/players/TestMachine.h"

#include <algorithm>

namespace {

using Stops = std::vector<int>;

// "F" turns into "B" nearly always, and else into "C", which no strip has of its own.
TestDefinition withPlaceholder()
{
    // Each strip has ten stops and holds F just once. Three C in the middle row need every reel to
    // stop at its F and F to become C, which has a weight of 1 in 1001, so luck won't pass that
    // test.
    TestDefinition definition(
        {"A,B,D,E,F,A,D,E,A,D", "A,D,F,E,A,D,E,B,A,D", "F,A,D,B,E,A,D,E,A,D"});
    definition.values["reels"].editMap()["MutableSymbols"]
        = ValueList{ValueMap{{"Symbol", "F"}, {"Weights", "B:1000,C:1"}}};
    return definition;
}

class Cheats: public AtMachine {
protected:
    void SetUp() override
    {
        use(tallPhone);
        ASSERT_TRUE(sitDownAt(TestMachine::title));
        step = reels().getSymbolOffset(0).y;
    }
    // Gives null when the panel refuses to open, as it does during a play.
    ZDCheatsDialog* openPanel(const ValueList& history = {})
    {
        const stage::Size cell{reels().getSymbolOffset(0).x, step};
        panel = stage::create<ZDCheatsDialog>(&reels(), "Classic", cell, history);
        if (panel)
            panel->open();
        frame();
        return panel;
    }
    // The finger's last move tells how fast it was.
    void drag(stage::Vec2 from, float distance, float lastMove)
    {
        // The finger jumps to lastMove short of the goal and covers the rest in one move: a
        // distance of 50 with a last move of 11 goes to 39, then to 50. Four seconds follow for
        // the glide to end.
        stage::events().beginTouch(0, from);
        stage::events().moveTouch(0, from + stage::Vec2(0, distance - lastMove));
        stage::events().moveTouch(0, from + stage::Vec2(0, distance));
        stage::events().endTouch(0, from + stage::Vec2(0, distance));
        frames(40, 0.1f);
    }
    // The last picture of that name in the rows at the bottom.
    void tapSymbol(const std::string& name)
    {
        const stage::Rect caption = boxOnScreen(labelOn(panel, name));
        const stage::Vec2 item = reels().getSymbolOffset(0) * 0.375f;
        tapAt({caption.maxX() - item.x / 2, caption.minY() + item.y / 2});
        frames(20, 0.1f);
    }
    void applyAndSpin()
    {
        tapOn(labelOn(panel, "[X]"));
        // Two frames of no length let the tap on [X] take effect before the spin asks for its
        // stops.
        frames(2, 0);
        machine->spinClicked();
        ASSERT_TRUE(waitUntilIdle());
    }
    std::string middleRow() const
    {
        std::string names;
        for (int reel = 0; reel < 3; ++reel)
            names += reels().symbolName(slot().window().symbolAt(reel, 2));
        return names;
    }

    const TestMachine standIn{TestMachine::of<ZDReelsNode>(), withPlaceholder()};
    ZDCheatsDialog* panel = nullptr;
    float step = 0;
};

}

TEST_F(Cheats, ADraggedStripSnapsToAStopAndTheNextSpinEndsThere)
{
    // With a last move of 1 the strip settles at the nearest stop: 0.4 cells fall back to 0 and
    // 0.6 go on to 1. The last three rows drag only 0.2 cells but end fast, so nearly all their
    // stops come from the glide.
    const struct {
        float cells;
        float lastMove;
        int stopsFurther;
    } drags[] = {{0.4f, 1, 0},  {0.6f, 1, 1},     {-2.2f, -1, -2}, {7.1f, 1, 7},
                 {0.2f, 25, 3}, {-0.2f, -25, -3}, {0.2f, 900, 11}};
    Stops stops = reels().getReelsPositions();
    for (const auto& [cells, lastMove, stopsFurther] : drags) {
        ASSERT_EQ(openPanel()->getNewReelPositions(), stops);
        drag(reels().symbolLayer->toWorld(panel->getReelArea(1).center()), cells * step, lastMove);
        EXPECT_NEAR(panel->fixOffsetForReelAt(1, 0), 0, 0.01f) << "it rests between two stops";
        // Eleven stops further on a strip of ten comes round to one further. The sum is kept, as
        // the next panel must open with it.
        stops[1] = slot().reelAt(1).normalize(stops[1] + stopsFurther);
        applyAndSpin();
        ASSERT_EQ(reels().getReelsPositions(), stops) << cells << " " << lastMove;
    }
}

TEST_F(Cheats, ATappedSymbolOrTargetFillsTheMiddleRowOfTheNextSpin)
{
    openDrawingContext();
    stage->attachPainter();
    stage->setDrawsFrames(false);
    for (const std::string name : {"E", "C"}) {
        openPanel();
        tapSymbol(name);
        stage->paint();
        keepPicture(stage->getPainter()->readFrame(), "cheats");
        applyAndSpin();
        EXPECT_EQ(middleRow(), name + name + name);
    }
}

TEST_F(Cheats, ThePanelRemembersItsStopsOnlyForItsOwnMachine)
{
    openPanel()->scrollReel(3, 0);
    const Stops chosen = panel->getNewReelPositions();
    applyAndSpin();
    // Ends the next play at a stop other than the chosen one, so that what the panel remembers
    // differs from what the reels show.
    forceStops({chosen[0] + 1, 0, 0});
    machine->spinClicked();
    EXPECT_EQ(openPanel(), nullptr) << "it opens during a play";
    ASSERT_TRUE(waitUntilIdle());
    EXPECT_EQ(openPanel()->getNewReelPositions(), chosen);

    leave();
    machine = nullptr;
    ASSERT_TRUE(sitDownAt(TestMachine::title));
    EXPECT_EQ(openPanel()->getNewReelPositions(), reels().getReelsPositions());
}

TEST_F(Cheats, TheViewerListsTheTitlesOwnPlaysAndStaysWithinItsEnds)
{
    EXPECT_EQ(labelOn(openPanel(), "[GAME RECALL]"), nullptr);
    tapSymbol("C");
    applyAndSpin();
    // Of these six entries the viewer leaves out the one of another game, hw. The real play
    // therefore becomes [01], and the four that name no credits become [02] to [05] with 0.
    ValueList history{ValueMap{{"Game", "hw"}, {"Won", 77}}, reels().lastGameRecall()};
    history.insert(history.end(), 4, ValueMap{{"Game", "cs"}, {"Symbols", "1 200 x"}});
    tapOn(labelOn(openPanel(history), "[GAME RECALL]"));
    frames(2, 0);
    EXPECT_TRUE(slot().forceReelPosition().empty()) << "the panel has applied its stops";
    Dialog* const viewer = openDialog("ZDGameRecallDialog");
    ASSERT_TRUE(viewer);
    const auto texts = textsOn(viewer);
    const auto first = std::ranges::find(texts, "[01] Credits: " + ZumoraGame::fmt_num(coins()));
    ASSERT_NE(first, texts.end());
    const std::string won = std::to_string(slot().wonCredits());
    EXPECT_EQ(std::vector(first + 1, first + 6),
              (std::vector<std::string>{"Won: " + won, "Bet: " + std::to_string(slot().totalBet()),
                                        "Prizes:", "Line 1 wins " + won, "[02] Credits: 0"}));

    const auto lastY = [&] { return boxOnScreen(labelOn(viewer, "[05] Credits: 0")).minY(); };
    const float atRest = lastY();
    // The list rests at its start, so pulling it back moves nothing. The next drag adds a glide of
    // 80 to the finger's 50, and the huge one stops with the last entry still in view.
    drag({300, 100}, -50, -30);
    EXPECT_EQ(lastY(), atRest);
    drag({300, 100}, 50, 11);
    EXPECT_NEAR(lastY(), atRest + 50 + 80, 0.1f);
    drag({300, 100}, 5000, 100);
    EXPECT_GT(lastY(), 0);
    EXPECT_LT(lastY(), 300);

    pressBackKey();
    EXPECT_TRUE(viewer->isOpen());
    tapOn(labelOn(viewer, "[X]"));
    EXPECT_FALSE(viewer->isOpen());
}
