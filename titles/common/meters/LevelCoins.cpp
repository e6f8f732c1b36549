/*
 * Raises and lowers stacks of coins as the bet moves above the gate's minimum. `build` places them
 * hidden and sunk, `entered` shows the level of that moment without animation, and `betChanged`
 * then animates from `shownLevel` to the new one. `build` has to come before `entered`, which acts
 * just once and on the stacks there are.
 */
#include "titles/common/meters/LevelCoins.h"

#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/pots/BetGate.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr int sparkleTag = 30;

}

int betLevel(const std::vector<int>& betSequence, int betIndex, int betForLines, int minimumBet)
{
    // With steps 1, 2, 5 and 10, a bet for lines of 50 and a minimum of 100, the step 2 at index 1
    // matches. Bet index 3 then gives level 3 - 1 + 1 = 3, and index 0 gives 0. The 64-bit `bet`
    // keeps the product from overflowing.
    const auto first = std::ranges::find_if(
        betSequence, [=](std::int64_t bet) { return bet * betForLines == minimumBet; });
    if (first == betSequence.end())
        return 0;
    return std::max(0, betIndex - static_cast<int>(first - betSequence.begin()) + 1);
}

LevelCoins::LevelCoins(ZDReelsNode& reels, const BetGate& gate, Design design)
    : Mechanism(reels), gate(gate), design(std::move(design))
{
}

void LevelCoins::build(float potX, float potWidth)
{
    art.emplace(reels, design.art);
    for (const auto& [level, left, right, z] : design.pairs)
        for (const Vec2 place : {left, right}) {
            const bool mirrored = place.x > 0;
            // A stack starts as many steps below its place as there are levels for it to rise:
            // with a step of 12, level 4 is sunk by 24 and reaches its place at level 5.
            const float sunk = design.step * static_cast<float>(maxLevel + 1 - level);
            Sprite* const picture
                = art->picture({potX + place.x * potWidth, pick(place.y, place.y / 2) - sunk},
                               {mirrored ? 1.0f : 0.0f, 0});
            picture->setFlippedX(mirrored);
            picture->setVisible(false);
            reels.addChild(picture, z);
            stacks.push_back({level, picture});
        }
}

int LevelCoins::findBetLevel() const
{
    const Slot& slot = *reels.getSlot();
    return betLevel(slot.game().betSequence(), slot.game().betIndex(), slot.betForLines(),
                    gate.minimumBet());
}

void LevelCoins::entered()
{
    // `showAtOnce` shifts the pictures from where they are, so a second run would raise them
    // twice.
    if (!shownLevel)
        showAtOnce(shownLevel.emplace(findBetLevel()));
}

void LevelCoins::betChanged()
{
    // A change before `entered` needs no animation, as `entered` reads the level itself.
    if (!shownLevel)
        return;
    const int before = std::exchange(*shownLevel, findBetLevel());
    if (*shownLevel > before)
        levelUp(*shownLevel);
    else if (*shownLevel < before)
        levelDown(before);
}

void LevelCoins::showAtOnce(int shown)
{
    for (const auto& [level, picture] : stacks)
        if (const int steps = std::min(shown, maxLevel) + 1 - level; steps > 0) {
            picture->setVisible(true);
            picture->setPosition(picture->getPosition()
                                 + Vec2(0, design.step * static_cast<float>(steps)));
        }
}

void LevelCoins::levelUp(int to)
{
    if (design.raised)
        design.raised();
    const float delay = design.riseDelay;
    for (const auto& [level, picture] : stacks) {
        // At level 3 the stacks of 2 and 3 rise and those of 4 and 5 stay. Above `maxLevel` none
        // moves, though all of them still get the glint.
        if (level <= to && to <= maxLevel)
            picture->runAction(
                sequence({wait(delay), show(), columnsSound(), moveBy(0.2f, {0, design.step})}));
        runSparkle(picture, sequence({wait(delay), art->glint()}));
    }
}

void LevelCoins::levelDown(int from)
{
    for (const auto& [level, picture] : stacks) {
        if (level > from || from > maxLevel)
            continue;
        FiniteTimeAction* const forwards = art->glint();
        const float seconds = forwards->getDuration();
        runSparkle(picture, forwards->reverse());
        // The parts 0.2, 0.6 and 0.2 make the fall last as long as the sparkle. Only the stack of
        // the level that is left gets hidden; lower ones stay visible, one step further down.
        picture->runAction(
            sequence({wait(0.2f * seconds), moveBy(0.6f * seconds, {0, -design.step.get()}),
                      columnsSound(), wait(0.2f * seconds), level == from ? hide() : nullptr}));
    }
}

FiniteTimeAction* LevelCoins::columnsSound() const
{
    return titleSoundAction(reels, reels.replaceShort("%s_coin_columns.caf"));
}

void LevelCoins::runSparkle(Sprite* picture, FiniteTimeAction* action)
{
    // The tag lets a new sparkle replace a running one without stopping the picture's moves, which
    // don't carry it.
    picture->stopActionsByTag(sparkleTag);
    if (!action)
        return;
    action->setTag(sparkleTag);
    picture->runAction(action);
}
