/*
 * Checks the animations that play on a symbol: a pulse with flashes, sheet frames drawn over the
 * symbol, a stretched picture, a picture with an extra movement, and flying coins. The fixture is
 * the owner that the animations ask for cells, offsets and drawing order, and it keeps the picture
 * and the action they hand to it. Tests start an action on the symbol, step time to chosen moments
 * and compare position, scale, frame and layer with worked out values.
 */
#include "slot/machine/SymbolAnimation.h"

#include "slot/engine/Slot.h"
#include "slot/machine/CoinAnim.h"
#include "slot/machine/ZDSymbolAnimation.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "stage/nodes/SpriteBatch.h"
#include "tests/support/OnStage.h"
#include "ui/sheets/AtlasTextureReader.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

// One symbol in the second row and third column of a machine.
class AnimatedSymbol: public OnStage, public SymbolAnimationProtocol {
protected:
    AnimatedSymbol()
    {
        auto* const texture = stage::create<stage::Texture>(
            stage::Image{8, 8, std::vector<std::uint8_t>(8 * 8 * 4, 255)});
        symbol = stage::create<stage::Sprite>(texture);
        symbol->setPosition(50, 70);
        scene->addChild(symbol);
        batch = stage::create<stage::SpriteBatch>(texture);
        // The batch is moved by 20, so a picture inside it needs other coordinates than the
        // symbol: x 50 becomes 30.
        batch->setPosition(20, 0);
        scene->addChild(batch);
    }

    void symbolAnimationStarted(stage::Sprite* picture) override { started = picture; }
    void setSymbolAction(AnimType, std::uint8_t, stage::FiniteTimeAction* action) override
    {
        registered = action;
    }
    int zOrderForSymbol(std::uint8_t) override { return 7; }
    Cell cellAtPosition(stage::Vec2) override { return cellAt(2, 1); }

    void reelStopped(SpinAction*) override {}
    stage::Node* symbolSpriteAt(int, int) override { return symbol; }
    std::uint8_t visualSymbolAt(Cell) override { return 1; }
    std::uint8_t visualSpinSymbolAt(Cell) override { return 1; }
    int visualSymbolHeight(int) override { return 3; }
    void setSymbol(std::uint8_t, int, int) override {}
    stage::Vec2 offsetForReel(int) override { return {}; }
    Slot* getSlot() const override { return const_cast<Slot*>(&slot); }
    stage::Vec2 getSymbolOffset(int) const override { return {15, 10}; }
    stage::Vec2 getSymbolStartPos(int) const override { return {0, 100}; }

    Slot slot{5, 3, ""};
    stage::Sprite* symbol = nullptr;
    stage::SpriteBatch* batch = nullptr;
    stage::Ref<stage::Sprite> started;
    stage::Ref<stage::FiniteTimeAction> registered;
};

TEST_F(AnimatedSymbol, AWinningSymbolSwellsFlashesTwiceAndShrinksBack)
{
    symbol->setScale(0.5f);
    symbol->setLocalZ(4);
    const auto flash = [this]() -> const stage::Node* {
        const auto& nodes = scene->getChildren();
        // The symbol and the batch are always there, so a third child is the flash.
        return nodes.size() == 3 ? nodes.back().get() : nullptr;
    };
    // The reference keeps the action alive between runs; the symbol lets go of it when a run ends.
    const stage::Ref<ZDSymbolAnimation> pulse(stage::create<ZDSymbolAnimation>());
    for (int run = 0; run < 2; ++run) { // one action is kept for all wins
        symbol->runAction(pulse.get());
        frame();
        float time = 0;
        for (const auto& [part, size, flashes] :
             {std::tuple{0.2f, 1.15f, true}, {0.5f, 1.15f, false}, {0.8f, 1.15f, true}}) {
            // The parts are fractions of a pulse of 1.3 seconds, and each frame advances by the
            // difference to the moment before: to 0.26, 0.65 and 1.04 seconds.
            frame(1.3f * part - time);
            time = 1.3f * part;
            // The swelling multiplies the symbol's own scale, so 0.5 grows to 0.575 and not to
            // 1.15.
            EXPECT_FLOAT_EQ(symbol->getScale(), 0.5f * size) << part;
            ASSERT_TRUE(flash());
            EXPECT_EQ(flash()->isVisible(), flashes) << part;
            EXPECT_GE(flash()->getLocalZ(), 4) << "the symbol covers it";
        }
        // Goes from 1.04 to 1.34 seconds, just past the end.
        frame(0.3f);
        EXPECT_EQ(symbol->getScale(), 0.5f);
        EXPECT_FALSE(flash());
    }
    symbol->runAction(pulse.get());
    // At most one second has passed, so the pulse is cut off midway.
    frames(2, 0.5f);
    symbol->stopAllActions();
    EXPECT_FALSE(flash()) << "it stays when the next spin cuts the pulse off";
}

TEST_F(AnimatedSymbol, FramesOfASheetPlayOverTheSymbol)
{
    AtlasTextureReader sheet;
    ValueMap frames;
    for (const char* name :
         {"bell/zd_a_bell_01.png", "bell/zd_a_bell_02.png", "bell/zd_a_bell_04.png"})
        frames[name] = ValueMap{{"rect", "{{" + std::to_string(frames.size()) + ",0},{4,4}}"}};
    ASSERT_TRUE(sheet.read({{"frames", frames}}, 1));

    int starts = 0;
    SymbolAnimation* const animation = registerSymbolAnimationAction(
        this, batch, &sheet, AnimType::ReelStopped, 1, {"zd", "bell", 4, true}, {2, 2}, {0, 5},
        [&starts] { ++starts; });
    ASSERT_TRUE(animation);
    // Set before the action is cloned, so the copy that runs has it too.
    animation->look.addSymbolZOrder = true;
    symbol->runAction(static_cast<stage::FiniteTimeAction*>(registered->clone()));
    frame();
    ASSERT_TRUE(started);
    EXPECT_EQ(starts, 1);
    EXPECT_EQ(started->getParent(), batch);
    // The symbol stands at (50, 70); less the batch's 20 and with the offset of 5 this gives (30,
    // 75).
    EXPECT_EQ(started->getPosition(), stage::Vec2(30, 75));
    EXPECT_EQ(started->getLocalZ(), 1 + 7);
    // The symbol's own picture is emptied while the animation is drawn in its place.
    EXPECT_TRUE(symbol->getTextureRect().isEmpty());

    std::vector<float> shown;
    for (int i = 0; i < 6; ++i) {
        // The first short step lands inside the first frame, and steps of a fifteenth of a second
        // then meet each following frame once. Where number 3 is missing, the second stays for its
        // time, and after the fourth the frames begin again.
        frame(i == 0 ? 0.03f : 1 / 15.0f);
        shown.push_back(started->getTextureRect().origin.x);
    }
    EXPECT_THAT(shown, ElementsAre(0, 1, 1, 2, 0, 1)) << "the third frame is missing";
}

TEST_F(AnimatedSymbol, AStretchedOneStandsAtTheColumnsHeight)
{
    const SymbolAnimation::Frames frames{symbol->getSpriteFrame()};
    auto* const animation = stage::create<StretchedSymbolAnimation>(frames, batch, false, this);
    animation->look.offset = {1, 40};
    animation->reorder = true;
    symbol->runAction(static_cast<stage::Action*>(animation->clone()));
    // Here x still follows the symbol, 50 - 20 + 1, but y is the offset's 40 alone; the symbol's
    // height of 70 plays no part.
    EXPECT_EQ(started->getPosition(), stage::Vec2(31, 40));
    // With five reels, column 2 gets 5 - 1 - 2 = 2, so columns further left lie higher.
    EXPECT_EQ(started->getLocalZ(), 5 - 1 - 2);
}

TEST_F(AnimatedSymbol, TheMovingPictureCanDoMoreMeanwhile)
{
    const SymbolAnimation::Frames frames(30, symbol->getSpriteFrame());
    auto* const both = stage::create<SymbolAnimationWrapper>(
        stage::create<SymbolAnimation>(frames, batch, true, this),
        static_cast<stage::IntervalAction*>(stage::rotateBy(1, 90)));
    // Thirty frames at 15 a second last two seconds, twice as long as the turn that goes with
    // them.
    EXPECT_FLOAT_EQ(both->getDuration(), 2);
    symbol->runAction(both);
    // The local frames hide the fixture's method of the same name, hence the explicit this.
    this->frames(5, 1);
    // More than two quarter turns means that the one-second turn is repeated with the picture.
    EXPECT_GT(started->getRotation(), 180);
}

TEST_F(AnimatedSymbol, CoinsFlyOutOfThePotAndFallPastIt)
{
    // Sideways the coin moves evenly, 100 in 2.5 seconds. Its height follows a parabola with the
    // top of 50 at 0.75 seconds: it is back at 0 after 1.5, and at 2.5 it has reached 50 - 50 *
    // (1.75 / 0.75)² = -222.22.
    for (const auto& [time, place] :
         {std::pair{0.75f, stage::Vec2(30, 50)}, {1.5f, {60, 0}}, {2.5f, {100, -222.22f}}}) {
        // The path is relative to where the coin starts, so each case begins from the same place.
        symbol->setPosition(10, 20);
        symbol->runAction(stage::create<CoinAnim>(2.5f, stage::Vec2(100, 50)));
        frame();
        frame(time);
        EXPECT_NEAR(symbol->getPositionX(), 10 + place.x, 0.01f) << time;
        EXPECT_NEAR(symbol->getPositionY(), 20 + place.y, 0.01f) << time;
        symbol->stopAllActions();
    }
}

}
