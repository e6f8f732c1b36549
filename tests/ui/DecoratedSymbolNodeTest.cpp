/*
 * Changes the symbol, value, mark and multiplier of a decorated node and looks at the parts it
 * shows. The pictures come from functions that turn an index into a rectangle or a frame, and here
 * the index goes into a coordinate, so the texture rectangle tells which index was asked for.
 */
#include "ui/symbols/DecoratedSymbolNode.h"

#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "tests/support/OnStage.h"

namespace {

using namespace stage;

class DecoratedSymbol: public OnStage {
protected:
    // Must be declared before the node, which is built with it.
    Sprite* const symbol = create<Sprite>(textures().getWhite());
    DecoratedSymbolNode* const node = create<DecoratedSymbolNode>(
        [](int index) { return Rect(static_cast<float>(index), 0, 10, 10); }, symbol);
};

TEST_F(DecoratedSymbol, picturesAreCountedFromTheFirstSymbol)
{
    // Symbols count from 1 and pictures from 0, so symbol 3 asks for index 2.
    node->setSymbol(3);
    EXPECT_EQ(symbol->getTextureRect(), Rect(2, 0, 10, 10));
    EXPECT_EQ(node->symbol, 0) << "the reels keep it, not the picture";
    node->setSymbolFrameFor([](int index) {
        return create<SpriteFrame>("", Rect(0, static_cast<float>(index), 5, 5), false, Vec2(),
                                   Size{5, 5});
    });
    node->setSymbol(3);
    EXPECT_EQ(symbol->getTextureRect(), Rect(0, 2, 5, 5));
    // These frames carry no texture, so the sprite keeps its own.
    EXPECT_EQ(symbol->getTexture(), textures().getWhite());
    node->setSymbolFrameFor([](int) { return nullptr; });
    node->setSymbol(4);
    EXPECT_TRUE(symbol->getTextureRect().isEmpty()) << "a wrong symbol stays";
}

TEST_F(DecoratedSymbol, valuesMarksAndBadgesComeAndGo)
{
    auto* const label = create<Label>();
    auto* const mark = create<Sprite>(textures().getWhite());
    node->addLabel(label);
    // The false puts the mark behind the symbol, hence the lower z below. It stays hidden until
    // showMark().
    node->addMark(mark, false);
    node->addMultipliers(DecoratedSymbolNode::Rects{{2, Rect(1, 1, 4, 4)}}, {5, 5});
    EXPECT_FALSE(mark->isVisible());
    EXPECT_LT(mark->getLocalZ(), symbol->getLocalZ());

    node->showMark(true);
    // The function gets the label after the text is set and can fit its size.
    node->setLabelValue("500", [](Node* shown) { shown->setScale(0.5f); });
    EXPECT_EQ(label->getString(), "500");
    EXPECT_EQ(label->getScale(), 0.5f);
    node->setMultiplier(2);
    EXPECT_EQ(node->multiplierSprite()->getTextureRect(), Rect(1, 1, 4, 4));
    // There is a rectangle for 2 alone. The value 5 is kept although nothing is drawn for it.
    node->setMultiplier(5);
    EXPECT_TRUE(node->multiplierSprite()->getTextureRect().isEmpty()) << "no picture for it";
    EXPECT_EQ(node->getMultiplier(), 5);

    node->cleanSymbol();
    EXPECT_TRUE(symbol->getTextureRect().isEmpty());
    EXPECT_FALSE(label->isVisible());
    EXPECT_FALSE(mark->isVisible());
    // The multiplier is taken away by a call of its own, which also sets its value to 0.
    node->hideMultiplier();
    EXPECT_EQ(node->getMultiplier(), 0);
}

}
