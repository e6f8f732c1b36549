/*
 * Sends named events to a small HUD subclass and checks what its credits and level labels show,
 * then covers a line animation and a group label on the same fixture. Credits live in the shared
 * Game and reach the labels through selectors, either rolling up over time or showing at once. The
 * subclass counts the roll callbacks, and step() moves the clock on.
 */
#include "ui/HUD.h"

#include "slot/engine/Game.h"
#include "stage/Scenes.h"
#include "stage/actions/Actions.h"
#include "tests/support/DrawnStage.h"
#include "ui/actions/PolyLineActions.h"
#include "ui/pictures/PolyLineSprite.h"
#include "ui/text/MultiLabel.h"

namespace {

using namespace stage;

class Header: public HUD {
public:
    bool init() override
    {
        auto strategy = std::make_unique<RampUpdateStrategy>();
        // The strategy reports back to the header, so the delegate is set while the pointer is
        // still held here, before ownership moves into the label.
        strategy->delegate = this;
        creditsLabel = create<NumericLabelSprite>(std::move(strategy));
        creditsLabel->setSelector([] { return Game::sharedGame().credits(); });
        addChild(creditsLabel);
        levelLabel = create<NumericLabelSprite>();
        levelLabel->setSelector([] { return 7; });
        addChild(levelLabel);
        return HUD::init();
    }
    std::string coins() const { return creditsLabel->getString(); }
    int level() const { return levelShown; }
    int growths = 0;
    int rollEnds = 0;

protected:
    void refresh(bool) override {}
    void stateShown() override {}
    void statusChanged() override {}
    void creditsGrew() override { ++growths; }
    void creditsRollEnded() override { ++rollEnds; }
};

class Headers: public DrawnStage {
protected:
    // Credits sit in the shared Game and outlast a fixture, so they are cashed out before the next
    // test starts.
    ~Headers() override { Game::sharedGame().cashout(); }
};

TEST_F(Headers, RollTheCoinsUpAndShowAChangedRecordAtOnce)
{
    auto* header = create<Header>();
    scene->addChild(header);
    events().dispatch("STATE_UPDATED");
    EXPECT_EQ(header->level(), 7);
    Game::sharedGame().addCredits(200);
    events().dispatch("HUD_UPDATE_CREDITS");
    EXPECT_EQ(header->growths, 1);
    // Ten steps of 0.05 are half a second, and 100 of the 200 credits show by then: this roll
    // takes one second.
    for (int i = 0; i < 10; ++i)
        step(0.05f);
    EXPECT_EQ(header->coins(), "100");
    Game::sharedGame().addCredits(800);
    events().dispatch("STATE_UPDATED");
    EXPECT_EQ(header->coins(), "1000");
    header->updateCreditsWithValue(5);
    EXPECT_EQ(header->coins(), "5");
    // Once the header is gone, a further event must find nothing to update.
    header->removeFromParent();
    step(0);
    events().dispatch("STATE_UPDATED");
}

TEST_F(Headers, ALineTurnsIntoAnotherOne)
{
    auto* line = create<PolyLineSprite>(std::vector<Vec2>{{50, 50}, {250, 50}}, ColorF(1, 0, 0),
                                        10.0f, ColorF(0, 0, 1), 6.0f);
    scene->addChild(line);
    const Image before = picture();
    // Picture rows count from the top, hence 320 - y. The red core is 10 wide and reaches 5 from
    // the centre line, so a pixel 7 away falls in the blue border.
    EXPECT_TRUE(isNear(pixelAt(before, 150, 320 - 50), {255, 0, 0, 255}));
    EXPECT_TRUE(isNear(pixelAt(before, 150, 320 - 57), {0, 0, 255, 255}));
    line->runAction(create<PolyLineAction>(1.0f, std::vector<Vec2>{{50, 50}, {150, 250}, {250, 50}},
                                           ColorF(0, 1, 0), ColorF(1, 1, 1)));
    // 22 steps make 1.1 seconds, just past the action's one second, so the picture holds the end
    // state.
    for (int i = 0; i < 22; ++i)
        step(0.05f);
    const Image after = picture();
    EXPECT_TRUE(isNear(pixelAt(after, 150, 320 - 50), {0, 0, 0, 255}));
    EXPECT_TRUE(isNear(pixelAt(after, 150, 320 - 248), {0, 255, 0, 255}));
    keepPicture(after, "polyline");
}

TEST_F(Headers, SeveralLabelsShowOneText)
{
    auto* one = create<Label>();
    auto* other = create<Label>();
    auto* both = create<MultiLabel>(std::vector<TextHolder*>{one, other});
    both->setString("12");
    EXPECT_EQ(one->getString(), "12");
    EXPECT_EQ(other->getString(), "12");
    EXPECT_EQ(both->getString(), "12");
}

}
