/*
 * Sends touches to a button and counts its clicks, holds and sounds, and looks at the picture it
 * shows. The fixture makes one button of three frames named after their states, so shown() tells
 * the state by the name of the frame. Touches go through the global events with finger 0, and
 * frame() lets time pass. Clicks within one frame are merged, so a test that counts several must
 * call frame() between them, as tap() does.
 */
#include "stage/Events.h"
#include "stage/actions/Actions.h"
#include "tests/support/OnStage.h"
#include "ui/buttons/InvisibleButton.h"

#include <gmock/gmock.h>

namespace {

using stage::create;
using stage::Node;
using stage::Ref;
using stage::Vec2;
using testing::ElementsAre;

class ButtonsTest: public OnStage {
protected:
    ButtonsTest()
    {
        use(phone);
        setSoundPlayer([this](int sound, float, float, float, bool) { sounds.push_back(sound); });
        // The order normal, disabled, pressed is the one the button expects. Each frame starts 10
        // further right on the sheet than the one before.
        for (const char* name : {"normal", "disabled", "pressed"})
            frames.emplace_back(frameOf(name, static_cast<float>(frames.size()) * 10));
        button = add(create<ButtonSprite>(frames));
    }
    // The player holds a pointer to this fixture, so it must not outlive it.
    ~ButtonsTest() override { setSoundPlayer(nullptr); }

    // 40 x 20 points, its bottom left corner at (100, 100).
    template<class Button>
    Button* add(Button* made)
    {
        made->setAnchorPoint({0, 0});
        made->setPosition(100, 100);
        made->clickCallback = [this](ButtonSprite*) { ++clicks; };
        made->clickSound = 7;
        scene->addChild(made);
        return made;
    }
    stage::SpriteFrame* frameOf(const std::string& name, float x)
    {
        const stage::Size size{40, 20};
        return create<stage::SpriteFrame>(name, stage::Rect({x, 0}, size), false, Vec2(), size,
                                          sheet.get());
    }
    std::string shown() const { return button->getSpriteFrame()->getName(); }

    static void press(Vec2 place = {110, 110}) { stage::events().beginTouch(0, place); }
    static void lift(Vec2 place = {110, 110}) { stage::events().endTouch(0, place); }
    void tap(Vec2 place = {110, 110})
    {
        press(place);
        lift(place);
        // Without this frame a second tap would be merged with the first and not counted.
        frame();
    }

    Ref<stage::Texture> sheet
        = create<stage::Texture>(stage::Image{64, 64, std::vector<std::uint8_t>(64 * 64 * 4, 255)});
    ButtonSprite::Frames frames;
    ButtonSprite* button = nullptr;
    int clicks = 0;
    std::vector<int> sounds;
};

TEST_F(ButtonsTest, AFingerMayWanderALittle)
{
    struct Case {
        const char* what;
        std::vector<float> path; // x of each move; the last is the lifting
        bool clicksOnPhone;
        bool clicksOnTablet;
    };
    // The button reaches from x = 100 to 140. A tablet is more patient than a phone: going 60
    // points away and back still clicks there, but 110 points is too much on both.
    const Case cases[] = {
        {"a tap", {110}, true, true},
        {"40 points away and back in small steps",
         {118, 126, 134, 142, 150, 142, 134, 126, 118, 110},
         true,
         true},
        {"60 points away", {140, 170, 110, 110}, false, true},
        {"110 points away", {160, 220, 110, 110}, false, false},
        {"lifted 15 points further on", {125}, false, true},
    };
    for (const Case& row : cases) {
        for (const bool isTablet : {false, true}) {
            use(isTablet ? tablet : phone);
            clicks = 0;
            press();
            EXPECT_EQ(shown(), "pressed");
            // The last place of a path belongs to the lifting, so the moves stop one before it. A
            // plain tap has no moves at all.
            for (std::size_t i = 0; i + 1 < row.path.size(); ++i)
                stage::events().moveTouch(0, {row.path[i], 110});
            lift({row.path.back(), 110});
            EXPECT_EQ(clicks, isTablet ? row.clicksOnTablet : row.clicksOnPhone)
                << row.what << (isTablet ? " on a tablet" : " on a phone");
            // The button returns to its normal picture whether or not the touch was a click.
            EXPECT_EQ(shown(), "normal");
            frame();
        }
    }
}

TEST_F(ButtonsTest, OnlyItsAreaCountsAndOnlyWhileAllAboveItIsVisible)
{
    // One point outside on either side: the button ends at 100 and 140.
    tap({99, 110});
    tap({141, 110});
    EXPECT_EQ(clicks, 0);
    // The area grows by 10 points on each side, from 40 x 20 to 60 x 40, so that 141 is now
    // inside. The picture stays as it was.
    button->enlargeClickableAreaBy(10, 0);
    EXPECT_EQ(button->getClickableArea(), stage::Rect(90, 90, 60, 40));
    tap({141, 110});
    EXPECT_EQ(clicks, 1);
    auto* panel = create<Node>();
    scene->addChild(panel);
    // Removing the button drops its parent's reference; this one keeps it alive until the panel
    // has it.
    const Ref<Node> held(button);
    button->removeFromParent();
    panel->addChild(button);
    // The button itself stays visible, so the tap is refused because of its parent alone.
    panel->setVisible(false);
    tap();
    EXPECT_EQ(clicks, 1);
}

TEST_F(ButtonsTest, TransparentPixelsMayLetAFingerThrough)
{
    // Two pixels for a point: the left half of the button is nearly clear.
    stage::Image image{128, 128, std::vector<std::uint8_t>(128 * 128 * 4, 255)};
    // Forty pixels are 20 points, half the width of the button. Offset 3 is the alpha byte, and 10
    // lies below the threshold of 128.
    for (int y = 0; y < 128; ++y)
        for (int x = 0; x < 40; ++x)
            image.pixels[static_cast<std::size_t>(y * 128 + x) * 4 + 3] = 10;
    sheet = create<stage::Texture>(std::move(image));
    // The frame takes its texture from sheet, so it must be made after the exchange.
    button->setFrames(ButtonSprite::Frames(3, frameOf("half", 0)));
    button->alphaHitThreshold = 128;
    // This is 10 points inside the button, pixel 20, nearly clear. The next tap is 30 points
    // inside, pixel 60, and opaque.
    tap({110, 110});
    EXPECT_EQ(clicks, 0);
    tap({130, 110});
    EXPECT_EQ(clicks, 1);
}

TEST_F(ButtonsTest, AHoldCallsOnceAfterARealSecondAndIsNoClick)
{
    // The second round runs the stage at double speed. If the hold followed the time of the stage,
    // 0.875 seconds would count as 1.75 and call too early.
    for (const float timeScale : {1.0f, 2.0f}) {
        stage->setTimeScale(timeScale);
        int holds = 0;
        button->setHoldCallback([&](ButtonSprite*) { ++holds; });
        press();
        frame();
        frame(0.875f);
        EXPECT_EQ(holds, 0);
        frame(0.125f);
        EXPECT_EQ(holds, 1);
        // The finger is still down here. The hold ends the press, so neither the next five seconds
        // nor the lifting brings another hold or a click.
        EXPECT_EQ(shown(), "normal");
        frame(5);
        lift();
        EXPECT_EQ(holds, 1);
        EXPECT_EQ(clicks, 0);
    }
}

// Without a finger on it nothing may begin: a hold starts the autoplay.
TEST_F(ButtonsTest, WhatEndsThePressEndsTheHold)
{
    const std::pair<const char*, std::function<void()>> endings[] = {
        {"lifting", [] { lift(); }},
        {"sliding off",
         [] {
             stage::events().moveTouch(0, {300, 110});
         }},
        {"hiding", [this] { button->setVisible(false); }},
        {"leaving the scene", [this] { button->removeFromParent(false); }},
        {"a lost touch", [] { stage::events().cancelTouch(0, {}); }},
        {"lifting while no input counts",
         [] {
             // The lifting comes while events are switched off, so the button never sees a normal
             // end of the touch, but the hold must not go on.
             stage::events().setEnabled(false);
             lift();
             stage::events().setEnabled(true);
         }},
    };
    // Keeps the button alive for the ending that takes it out of the scene.
    const Ref<Node> held(button);
    button->setHoldCallback([](ButtonSprite*) { ADD_FAILURE() << "held"; });
    for (const auto& [what, end] : endings) {
        SCOPED_TRACE(what);
        press();
        frame();
        end();
        if (!button->getParent()) // leaving would end the others, too
            scene->addChild(button);
        button->setVisible(true);
        // Two seconds is twice the time of a hold: one that was still running would call back and
        // fail the test.
        frame(2);
        // Some endings, such as hiding, leave the finger down. It is lifted here so that the next
        // round starts with a new touch.
        lift();
        frame();
        EXPECT_EQ(shown(), "normal");
    }
}

TEST_F(ButtonsTest, ADisabledButtonIsDeafAndOneDisabledWhilePressedDoesNotClick)
{
    press();
    button->setEnable(false);
    // The picture does not change under the finger; the disabled one appears with the lifting.
    EXPECT_EQ(shown(), "pressed");
    lift();
    EXPECT_EQ(shown(), "disabled");
    tap();
    EXPECT_EQ(clicks, 0);
    // The single sound is that of the press made while the button was enabled. A click by the
    // program calls back even when the button is disabled, but makes no sound.
    EXPECT_THAT(sounds, ElementsAre(7));
    button->click();
    EXPECT_EQ(clicks, 1) << "the program may";
    EXPECT_THAT(sounds, ElementsAre(7));
}

TEST_F(ButtonsTest, SeveralClicksInOneFrameCallBackOnce)
{
    // Clicks by the program and by a finger count together: three in this frame give one callback,
    // and after frame() the next click counts again.
    button->click();
    button->click();
    press();
    lift();
    EXPECT_EQ(clicks, 1);
    frame();
    button->click();
    EXPECT_EQ(clicks, 2);
}

TEST_F(ButtonsTest, WithoutAPressedPictureTheNormalOneIsDimmed)
{
    // With the same frame for all states a press would not be seen, so the colour is lowered to
    // three quarters: 255 * 0.75 = 191.
    button->setFrames(ButtonSprite::Frames(3, frames[0]));
    press();
    EXPECT_EQ(button->getColor(), (stage::Color{191, 191, 191}));
    lift();
    EXPECT_EQ(button->getColor(), stage::Color::white);
}

TEST_F(ButtonsTest, DecorationsShowWithTheirStateAndTakePartInTheEffect)
{
    auto* glow = create<Node>();
    auto* icon = create<Node>();
    button->addChild(glow);
    button->addChild(icon);
    // The glow is tied to the pressed state. The icon is given no state and takes part in the
    // click effect like the button itself.
    button->addDecoration(glow, ButtonSprite::Pressed);
    button->addDecoration(icon);
    button->setClickEffect(stage::scaleTo(1, 2), nullptr);
    EXPECT_FALSE(glow->isVisible());
    press();
    EXPECT_TRUE(glow->isVisible() && icon->isVisible());
    frame();
    frame(1);
    EXPECT_EQ(button->getScaleX(), 2);
    EXPECT_EQ(icon->getScaleX(), 2);
    button->setVisible(false);
    // isVisible() is asked of the decorations, so hiding the button must also be passed on to
    // them.
    EXPECT_FALSE(glow->isVisible() || icon->isVisible());
}

TEST_F(ButtonsTest, AClickMayCloseTheDialogOfItsButton)
{
    // The callback may drop the last reference to the button, and with it this very function
    // object, while it runs. The button has to stay alive until the call has returned, for clicks
    // and for holds.
    button->clickCallback = [this](ButtonSprite* self) {
        self->removeFromParent();
        ++clicks;
    };
    button->setHoldCallback(button->clickCallback);
    tap();
    EXPECT_EQ(clicks, 1);
    // The first button was removed by its own click, so the pointer may no longer be used and a
    // new button is needed for the hold.
    button = add(create<ButtonSprite>(frames[0].get()));
    button->setHoldCallback([this](ButtonSprite* self) {
        self->removeFromParent();
        ++clicks;
    });
    press();
    frame();
    frame(1);
    EXPECT_EQ(clicks, 2);
}

TEST_F(ButtonsTest, AnInvisibleButtonTakesTapsExactlyInItsRectangle)
{
    button->removeFromParent();
    int taps = 0;
    auto* area
        = create<InvisibleButton>([&](ButtonSprite*) { ++taps; }, stage::Rect(100, 50, 200, 80));
    scene->addChild(area);
    tap({150, 60});
    EXPECT_EQ(taps, 1);
    // One point to the left of the rectangle does not count: there is no margin around it.
    tap({99, 60});
    EXPECT_EQ(taps, 1);
    EXPECT_EQ(area->getBoundingBox(), stage::Rect(100, 50, 200, 80));
}

}
