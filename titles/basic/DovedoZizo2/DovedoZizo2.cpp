// A wild that is three rows tall. Its reels stop first, mostly under lightning.

#include "base/Random.h"
#include "slot/machine/SpinAction.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/DrawNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/symbols/TallSymbols.h"

namespace {

// At the start of a spin the reels node lets its base class select the positions and then numbers
// the reels, those with the tall wild before the rest. If there is such a reel, a random draw may
// add two lightning bolts and a white flash, which run on their own and remove themselves.
// TallSymbols builds the wild from three symbol ids.
constexpr std::uint8_t wild1x3 = 2;
constexpr Place leftLightning{.tablet = {52, 640}, .phone = {10, 320}};
constexpr Place rightLightning{.tablet = {972, 640}, .phone = {470, 320}};
constexpr int flashZ = 2;

PAY_TABLE(ZDDovedoZizo2PayTableDialog, {})

class ZDDovedoZizo2ReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "wild", "7blue", "7green", "7red", "pic1", "pic2", "pic3",
                              "blank", "blank", "wild1x3", "blank"},
                  .tunes = {1, 6},
                  .payTable = payTableOf<ZDDovedoZizo2PayTableDialog>})

    void selectStartSpinPositions() override
    {
        // Has to come first, since the checks below look for the tall wild on the reels whose
        // positions it selects.
        DeclaredReelsNode::selectStartSpinPositions();
        int order = 0;
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            if (hasSymbolOnReel(wild1x3, reel))
                getSpinAction(reel)->setSpinOrder(order++);
        if (order > 0 && randi(0, 2) != 0)
            showLightnings();
        // order runs on from the first loop, so no number is given twice. With three reels and the
        // wild on the last, that one gets 0 and the others 1 and 2.
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            if (!hasSymbolOnReel(wild1x3, reel))
                getSpinAction(reel)->setSpinOrder(order++);
    }

private:
    void showLightnings()
    {
        using namespace stage;
        playTitleSound(*this, "m2_wild_symbol.caf");
        addLightning(leftLightning, {0, 1});
        addLightning(rightLightning, {1, 1})->setFlippedX(true);

        const Rect screen = screenArea();
        auto* const flash = create<ColorBox>(Color::white, 255, screen.size);
        // The box is a child of this node but must cover the screen, so the screen's origin goes
        // through world coordinates into the node's own.
        flash->setPosition(toNode(mainScene()->toWorld(screen.origin)));
        addChild(flash, flashZ);
        // Two flashes: fade, pause, full white at once, fade again, about 0.53 seconds in all.
        flash->runAction(
            sequence({fadeOut(0.2f), wait(2 / 15.0f), fadeIn(0), fadeOut(0.2f), removeSelf()}));
    }

    // The bolt removes itself when its animation ends, so callers may adjust the returned sprite
    // at once but must not keep it.
    stage::Sprite* addLightning(stage::Vec2 position, stage::Vec2 anchor)
    {
        stage::Sprite* const bolt = titlePicture(*this, "m2_a_lighting_01.png", position, anchor);
        bolt->setScale(2);
        addChild(bolt);
        bolt->runAction(stage::sequence(
            {titleAnimation(*this, "m2_a_lighting_%02d.png", {.last = 7, .perSecond = 15}),
             stage::removeSelf()}));
        return bolt;
    }

    TallSymbols tall{*this,
                     {.symbols = {{.marker = wild1x3, .top = 10, .middle = 11, .bottom = 12}}}};
};
IN_CATALOGUE(ZDDovedoZizo2ReelsNode)

}
