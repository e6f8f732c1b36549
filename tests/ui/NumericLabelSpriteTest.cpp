/*
 * Checks how a number label rolls to a new value, fits itself into a width and spaces its
 * characters. The fixture makes a font whose glyphs are all 10 points wide, so that expected
 * positions can be worked out by hand. A test changes coins, calls update() to read them through
 * the selector, and lets run() advance the roll while the strategy tells the listener what shows.
 * The label owns the strategy; the fixture keeps a plain pointer to adjust it.
 */
#include "ui/numbers/NumericLabelSprite.h"

#include "stage/Scenes.h"
#include "tests/support/DrawnStage.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/text/Labels.h"

#include <vector>

namespace {

using namespace stage;

// Writes down what shows at every step of a roll.
class Listener: public RampUpdateStrategyProtocol {
public:
    std::vector<std::string> shown;
    int ends = 0;

    void rampTick(NumericLabelSprite* label) override { shown.push_back(label->getString()); }
    void rampEnded(NumericLabelSprite* label) override
    {
        // The closing value arrives here and not as a tick, so it is written down too; a roll of
        // ten steps gives nine ticks and one end.
        shown.push_back(label->getString());
        ++ends;
    }
};

class NumericLabels: public DrawnStage {
protected:
    // Digits and commas of 10 points.
    NumericLabels()
    {
        pack("wide.png", solidImage(10, 10, Color::white));
        std::string font = "common lineHeight=10\npage file=\"wide.png\"\n";
        // The id in the font is the character's code as a number: to_string takes the char as an
        // int, so '0' is written as 48.
        for (const char character : std::string("0123456789,"))
            font += "char id=" + std::to_string(character) + " width=10 height=10 xadvance=10\n";
        pack("wide.fnt", font);

        auto made = std::make_unique<RampUpdateStrategy>();
        // The pointer is taken before the move, because the unique_ptr is empty afterwards.
        strategy = made.get();
        strategy->delegate = &listener;
        rolling = create<NumericLabelSprite>(std::move(made));
        rolling->setBitmapFont("wide.fnt");
        rolling->setSelector([this] { return coins; });
        scene->addChild(rolling);
        // Setting up the label may already have reported something, so the records start afresh.
        listener = {};
    }

    void run(float seconds)
    {
        for (int i = 0; i < static_cast<int>(seconds * 20 + 0.5f); ++i)
            step(0.05f);
    }

    std::int64_t coins = 0;
    Listener listener;
    RampUpdateStrategy* strategy = nullptr;
    NumericLabelSprite* rolling = nullptr;
};

TEST_F(NumericLabels, ARiseRollsInFortyStepsASecondToTheExactValue)
{
    coins = 50;
    rolling->update(0, 0);
    // Five steps of 0.05 hold ten roll steps, two for each, and every one adds 5.
    run(0.25f);
    EXPECT_EQ(
        listener.shown,
        (std::vector<std::string>{"5", "10", "15", "20", "25", "30", "35", "40", "45", "50"}));
    EXPECT_EQ(listener.ends, 1);

    coins = 1'000'050;
    // A zero as second argument leaves the length to the strategy, and a larger rise takes longer.
    // A rise of 1,000,000 needs five seconds, or 200 steps of 5000, so at 4.9 seconds it is still
    // rolling.
    rolling->update(0, 0);
    run(4.9f);
    EXPECT_EQ(listener.ends, 1);
    run(0.1f);
    EXPECT_EQ(listener.ends, 2);
    EXPECT_EQ(listener.shown.size(), 10u + 200u);
    EXPECT_EQ(rolling->getString(), "1000050");
}

TEST_F(NumericLabels, AFallShowsAtOnceAndEndsTheRoll)
{
    coins = 50;
    rolling->update(0, 0);
    // Four roll steps have brought the label to 20, so 7 is a fall even from what shows now. The
    // second that follows proves that the old roll doesn't go on.
    run(0.1f);
    coins = 7;
    rolling->update(0, 0);
    EXPECT_EQ(rolling->getString(), "7");
    run(1);
    EXPECT_EQ(rolling->getString(), "7");
    EXPECT_EQ(listener.ends, 1);
}

TEST_F(NumericLabels, ASecondUpdateEndsTheRollAndStopShowsTheNewestValue)
{
    coins = 1000;
    rolling->update(0, 0);
    run(1);
    // The value hasn't changed, yet asking again during a roll jumps to its end.
    rolling->update(0, 0);
    EXPECT_EQ(rolling->getString(), "1000");
    coins = 2000;
    rolling->update(0, 0);
    run(1);
    rolling->stopAllActions();
    // Rolling doesn't depend on the label's actions, so clearing them neither ends the roll nor
    // completes it; stop() does.
    EXPECT_NE(rolling->getString(), "2000") << "a roll is no action";
    rolling->stop();
    EXPECT_EQ(rolling->getString(), "2000");
}

TEST_F(NumericLabels, ARollWithoutAnyTimeIsOverAtOnce)
{
    // With no time allowed the exact value shows inside update() itself, and the end is still
    // reported once.
    strategy->maxDuration = 0;
    coins = 1000;
    rolling->update(0, 0);
    EXPECT_EQ(rolling->getString(), "1000");
    EXPECT_EQ(listener.ends, 1);
}

TEST_F(NumericLabels, TheLabelMayGoInTheMiddleOfItsRoll)
{
    coins = 1000;
    rolling->update(0, 0);
    run(0.1f);
    // The label may be destroyed by this, so the pointer isn't used again. Fewer than ten records
    // show that the roll ended with it.
    rolling->removeFromParent();
    run(1);
    EXPECT_LT(listener.shown.size(), 10u);
}

TEST_F(NumericLabels, AWideNumberIsSqueezedAndANarrowOneIsNot)
{
    struct Case {
        std::int64_t value;
        float scaleX;
    };
    NumericLabelSprite* label = AddLabel(scene, [] { return 0; }, "wide.fnt", {});
    label->maxWidth = 100;
    label->setScale(2);
    // The limit of 100 applies to the scaled width. Fifteen digits take 150, or 300 at scale 2,
    // and shrink to a third; five digits take exactly 100 and stay. The narrow number after the
    // wide one checks that the scale goes back to 2.
    for (const auto& [value, scaleX] : {Case{123'456'789'012'345, 2 * 100.0f / 300}, Case{1234, 2},
                                        Case{12345, 2}, Case{1'234'567'890, 1}}) {
        label->setValue(value);
        EXPECT_NEAR(label->getScaleX(), scaleX, 0.001f) << value << ", before any layout";
        EXPECT_LE(label->getBoundingBox().size.width, 100.01f);
        EXPECT_EQ(label->getScaleY(), 2);
    }
}

TEST_F(NumericLabels, CharactersSpreadAndCloseIn)
{
    NumericLabelSprite* label = AddLabel(scene, [] { return 1000; }, "wide.fnt", {});
    const auto lefts = [label] {
        std::vector<float> found;
        for (const Quad& quad : label->getQuads())
            found.push_back(quad.bottomLeft.position.x);
        return found;
    };
    label->letterSpacing = 2;
    EXPECT_EQ(lefts(), (std::vector<float>{0, 12, 24, 36}));
    // Spacing goes between characters and not after the last one: four times 10 and three times 2.
    EXPECT_EQ(label->getContentSize().width, 46);
    label->hideZero = true;
    label->setValue(0);
    EXPECT_EQ(label->getContentSize().width, 0);

    label->letterSpacing = 0;
    label->tightenedChars[','] = 3;
    label->setFormatter(formatNum);
    // Setting the formatter reads the selector again, so 1000 replaces the zero that was set
    // above.
    EXPECT_EQ(label->getString(), "1,000");
    // The comma is tightened by 3 on both sides: the 1 moves right to 3, the comma stays at 10,
    // and the zeros start at 17 instead of 20.
    EXPECT_EQ(lefts(), (std::vector<float>{3, 10, 17, 27, 37}));
    label->setFormatter([](std::int64_t value) { return "\u20ac" + formatNum(value); });
    // The font lacks the euro sign, which takes no width and shares position 3 with the 1. It is
    // three bytes long in UTF-8, so the comma is found only if characters are counted, not bytes.
    EXPECT_EQ(lefts(), (std::vector<float>{3, 3, 10, 17, 27, 37})) << "after a longer character";
}

}
