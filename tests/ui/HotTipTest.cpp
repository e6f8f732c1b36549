/*
 * Checks where hint bubbles stand, when they come and go, and what they leave uncovered. A Tip
 * swaps in test pictures and fixed measures and exposes its content rectangle, which the fixture's
 * add() places on the scene. Tests call show(), let run() pass the time for fades, and then read
 * either the tip's state or pixels of the drawn stage. The number of open tips is shared by the
 * whole class, so it has to come back to zero when a tip is hidden or removed.
 */
#include "ui/HotTip.h"

#include "stage/Scenes.h"
#include "stage/nodes/DrawNode.h"
#include "tests/support/DrawnStage.h"
#include "ui/sheets/AssetNames.h"
#include "ui/text/Labels.h"

namespace {

using namespace stage;

class Tip: public HotTip {
public:
    using HotTip::contentRect;

protected:
    void initializeResources() override
    {
        // The base fills in its own resources first; the assignments after it replace them, and in
        // the other order they would be overwritten.
        HotTip::initializeResources();
        textureManager = TextureManager::textureManagerWithImage(Sname("zd_t_hottip.png"),
                                                                 Sname("zd_t_hottip.plist"));
        bubbleImage = "zd_s_hottip.png";
        arrowImage = "zd_s_hottiparrow.png";
        defaultWidth = 157;
        defaultHeight = 90.5f;
        arrowOffset = {-7.25f, -7.25f};
        titleOffset = {0, 4};
        capSize = {13.75f, 15};
    }
};

class HotTips: public DrawnStage {
protected:
    HotTips()
    {
        // Two pixels are drawn for a point, which is why the tests below double their coordinates
        // before reading a pixel.
        setDesign({568, 320}, 2);
        packContent();
    }
    // Atlas readers are cached beyond one test, so they are dropped here and the next fixture
    // reads its own packed pictures.
    ~HotTips() override { AtlasTextureReader::forgetAll(); }

    Tip* add(ArrowPosition arrow, Vec2 position, float width = -1, float height = -1)
    {
        auto* tip = create<Tip>("[hottip] Test", arrow, width, Rect(), height);
        tip->setPosition(position);
        scene->addChild(tip);
        return tip;
    }
    void run(float seconds)
    {
        // Adding 0.5 rounds to the nearest number of steps, so a product slightly below a whole
        // number doesn't lose its last step: 0.1 seconds give 2 steps, 1.5 give 30.
        for (int i = 0; i < static_cast<int>(seconds * 20 + 0.5f); ++i)
            step(0.05f);
    }
};

TEST_F(HotTips, ShowABubbleAtEachArrowPosition)
{
    auto* background = create<ColorBox>(Color{30, 60, 120}, 255, Size{568, 320});
    scene->addChild(background);
    // Three positions on each edge: the bubble is above, right of, below or left of its point.
    constexpr Vec2 sides[] = {{0, 1}, {1, 0}, {0, -1}, {-1, 0}};
    std::vector<Vec2> covered;
    for (int arrow = 0; arrow < 12; ++arrow) {
        // The twelve tips stand in a grid of four columns and three rows. Arrow 5 is in column 1
        // of row 1, at 216, 164.
        const Vec2 point{80.0f + 136.0f * static_cast<float>(arrow % 4),
                         270.0f - 106.0f * static_cast<float>(arrow / 4)};
        Tip* tip = add(static_cast<ArrowPosition>(arrow), point, 90, 50);
        tip->addTitle(
            GetLabel(std::to_string(arrow), "RobotoCondensed-Bold.ttf", 30, {}, {}, Color::white));
        tip->addContent({GetLabel("content", "RobotoCondensed-Bold.ttf", 24, {0, 10}, {0.5f, 0},
                                  Color::white)});
        tip->show(0);
        // Arrow values run in threes along the edges, so 0 to 2 take the first side, above, and 9
        // to 11 the last, left.
        const Vec2 side = sides[arrow / 3];
        const Vec2 middle = tip->contentRect.center();
        // The product is the distance of the bubble's centre from its point, measured towards the
        // expected side. More than 25, half the height of 50, puts a bubble above or below
        // entirely clear of the point.
        EXPECT_GT(middle.x * side.x + middle.y * side.y, 25) << "arrow " << arrow;
        covered.push_back(point + side * 7); // by the arrow
        covered.push_back(point + middle + Vec2{30, 0}); // by the bubble, beside its texts
        auto* dot = create<DrawNode>();
        dot->drawDot(point, 2, Color::red);
        scene->addChild(dot, 1);
    }
    run(0.5f);
    const Image shown = picture();
    keepPicture(shown, "hottips");
    // Whatever differs from the background colour counts as drawn. The check comes after the loop
    // because the picture needs all tips shown and faded in.
    for (const Vec2 place : covered)
        EXPECT_FALSE(isNear(
            pixelAt(shown, static_cast<int>(2 * place.x), static_cast<int>(2 * (320 - place.y))),
            {30, 60, 120, 255}))
            << "nothing shows at " << place.x << ", " << place.y;
}

TEST_F(HotTips, StandWhereTheirArrowPoints)
{
    const Rect right = add(ArrowLeftCenter, {}, 100, 50)->contentRect;
    EXPECT_GT(right.minX(), 5);
    // The bubble is centred on its point but lowered by 0.035 of its height: for 50 that is 1.75,
    // so its lower edge lies at -26.75 instead of -25.
    EXPECT_NEAR(right.minY() + 0.035f * 50, -25, 0.01f);
    const Rect below = add(ArrowTopRight, {}, 100, 50)->contentRect;
    // With the arrow near the right end, a bubble 100 wide reaches 85 to the left of its point and
    // 15 to the right.
    EXPECT_NEAR(below.minX(), -85, 0.01f);
    EXPECT_LT(below.maxY(), -5);
}

TEST_F(HotTips, CountOnceForEachShowAndComeDownWhenTheyGo)
{
    Tip* tip = add(ArrowBottomCenter, {280, 160});
    const int before = tip->getShowCount();
    tip->show(2);
    tip->show(2);
    tip->hide();
    // The second show() finds the tip already open, so neither the show count nor the number of
    // open tips rises again.
    EXPECT_EQ(tip->getShowCount(), before + 1);
    EXPECT_EQ(HotTip::openHotTips(), 1);
    run(1);
    EXPECT_EQ(tip->getOpacity(), 255) << "hiding during the fade-in is ignored";
    // With the second before it, 2.5 seconds have gone by, enough for the two seconds asked for
    // and the fade-out.
    run(1.5f);
    EXPECT_FALSE(tip->isVisible());
    EXPECT_EQ(HotTip::openHotTips(), 0);

    tip->show(0);
    run(1);
    tip->removeFromParent();
    step(0);
    EXPECT_EQ(HotTip::openHotTips(), 0) << "or the next hint would never come";
}

TEST_F(HotTips, ATouchAnywhereHidesThemAndStillReachesWhatWasTouched)
{
    Tip* tip = add(ArrowBottomCenter, {280, 160});
    auto* above = create<Node>();
    scene->addChild(above, 1);
    // One round touches the scene beneath the tip, the other a node above it. In both the listener
    // swallows the touch, and the tip has to notice it all the same.
    for (Node* const touched : {static_cast<Node*>(scene), above}) {
        bool reached = false;
        auto* listener = create<TouchListener>();
        listener->swallows = true;
        listener->began = [&reached](Touch*) { return reached = true; };
        events().add(listener, touched);
        tip->show(0);
        run(1);
        events().beginTouch(0, {10, 10});
        events().endTouch(0, {10, 10});
        // The listener holds a reference to this round's flag, so it has to go before the round
        // ends.
        events().remove(listener);
        EXPECT_TRUE(reached);
        run(0.5f);
        EXPECT_FALSE(tip->isVisible()) << "a button above it, like SPIN, leaves it over the reels";
    }
}

TEST_F(HotTips, ASecondShakeDoesNotKeepThemSquashed)
{
    Tip* tip = add(ArrowBottomCenter, {280, 160});
    tip->show(0);
    run(1);
    tip->shake();
    run(0.1f);
    // The first shake is still under way after 0.1 seconds. If the second took the squashed scale
    // as its resting size, the tip would end up squashed.
    tip->shake();
    run(1);
    EXPECT_EQ(tip->getScaleX(), 1);
    EXPECT_NEAR(tip->getRotation(), 0, 0.01f);
}

TEST_F(HotTips, TheHighlightLeavesItsRectangleClear)
{
    class Pointing: public Tip {
    protected:
        void initializeResources() override
        {
            Tip::initializeResources();
            highlightImage = "clear.png";
        }
    };
    // An alpha of 0 makes this picture fully transparent; it stands for the opening in the dimmed
    // stage.
    pack("clear.png", solidImage(4, 4, Color::white, 0));
    scene->addChild(create<ColorBox>(Color::white, 255, Size{568, 320}));
    auto* tip = create<Pointing>("", ArrowBottomCenter, 60.0f, Rect(100, 100, 50, 50), 40.0f);
    tip->setPosition(400, 200);
    scene->addChild(tip);
    tip->show(0);
    run(1);
    const Image shown = picture();
    const auto at = [&](int x, int y) { return pixelAt(shown, 2 * x, 2 * (320 - y)).r; };
    // The rectangle runs from 100 to 150, yet 92 and 158 are still clear: the opening is wider
    // than what it points to by at least 8 points a side.
    for (const auto& [x, y] : {std::pair(92, 92), {158, 92}, {92, 158}, {158, 158}})
        EXPECT_EQ(at(x, y), 255) << x << ", " << y;
    // Twelve points outside the rectangle the stage is dark. White at 51 of 255 is a fifth of its
    // brightness, and the sample at 560, 310 shows that the dimming reaches the far corner.
    for (const auto& [x, y] : {std::pair(88, 125), {162, 125}, {125, 88}, {125, 162}, {560, 310}})
        EXPECT_NEAR(at(x, y), 51, 2) << x << ", " << y;
}

}
