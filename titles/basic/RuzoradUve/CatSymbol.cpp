/*
 * Puts a waving cat in the place of a winning scatter while a label counts up its coins. init
 * builds the cat once, hidden, inside the clip of its reel. animateAt stores the share first,
 * because both the label and the number of swings are worked out from it, then swaps the cat in
 * for the symbol's sprite and starts hand and label for the same time. hide takes the cat away and
 * zeroes the credits, but leaves the sprite as it is.
 */
#include "titles/basic/RuzoradUve/CatSymbol.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/prizes/ScatterCredits.h"
#include "ui/Design.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/text/Labels.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr stage::Vec2 swing{-2, -15};
constexpr float halfASwing = 0.36458626f; // seconds
constexpr float labelDrop = 0.2f; // of a symbol's height; lower, the last row would cut it

}

bool CatSymbol::init(int reel, ZDReelsNode* owner)
{
    if (!Node::init())
        return false;
    reels = owner;
    setName("Cat of reel " + std::to_string(reel));
    reels->clippingRectangle(reel)->addChild(this);
    addChild(titlePicture(*reels, "scatter"));
    hand = titlePicture(*reels, "scatterhand");
    addChild(hand);

    label = AddLabel(this, [this] { return credits; }, titleFont(*reels, "zd_fc_scatter.fnt"),
                     {0, -labelDrop * reels->symbolSize.height});
    if (label) {
        label->strategy = std::make_unique<RampUpdateStrategy>();
        label->setFormatter(condensedNumberFormatter);
        label->setAnchorPoint(design::middle);
    }
    hide();
    return true;
}

float CatSymbol::animateAt(Cell cell, std::int64_t share)
{
    using namespace stage;
    credits = share;
    Node* const symbol = reels->symbolSpriteAt(cell.first, cell.second);
    symbol->setVisible(false);
    setPosition(symbol->getPosition());
    setVisible(true);

    auto* const waving = repeat(sequence({easeIn(moveBy(halfASwing, swing), 2),
                                          easeOut(moveBy(halfASwing, swing * -1), 2)}),
                                getHandSwingTimes());
    // The swing is made of relative moves, so a wave cut short would leave the hand off its place
    // and the next one would start from there.
    hand->stopAllActions();
    hand->setPosition({});
    hand->runAction(waving);
    if (label)
        label->update(0, waving->getDuration());
    return waving->getDuration();
}

void CatSymbol::hide()
{
    setVisible(false);
    credits = 0;
    if (label)
        label->stop();
}

int CatSymbol::getHandSwingTimes() const
{
    if (credits == 0)
        return 0;
    const auto bets = static_cast<float>(inTotalBets(*reels, credits));
    // Grows with the square root, so that big wins don't wave for minutes: 2 total bets give 1 + 1
    // = 2 swings, 50 give 5 + 1 = 6, about 4.4 seconds.
    return std::max(2, static_cast<int>(std::round(std::sqrt(bets / 2))) + 1);
}
