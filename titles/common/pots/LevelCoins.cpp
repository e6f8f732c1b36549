#include "titles/common/pots/LevelCoins.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/Actions.h"
#include "stage/Sprite.h"
#include "titles/common/TitlePictures.h"
#include "ui/Layout.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr Length levelStep{.tablet = 12, .phone = 6};
constexpr int sparkleTag = 30;

// x in widths of the pot from its middle, y in points of a tablet.
struct Pair {
    int level;
    Vec2 left;
    Vec2 right;
    int z;
};
constexpr Pair pairs[] = {{4, {-0.5f, 30}, {0.47f, 36}, 0},
                          {2, {-0.52f, 14}, {0.55f, 24}, 1},
                          {3, {-0.38f, -12}, {0.44f, -2}, 1},
                          {5, {-0.24f, -22}, {0.3f, -28}, 1}};

}

int betLevel(const std::vector<int>& betSequence, int betIndex, int betForLines, int minimumBet)
{
    const auto first = std::ranges::find_if(
        betSequence, [=](std::int64_t bet) { return bet * betForLines == minimumBet; });
    if (first == betSequence.end())
        return 0;
    return std::max(0, betIndex - static_cast<int>(first - betSequence.begin()) + 1);
}

void LevelCoins::build(float potX, float potWidth)
{
    for (const auto& [level, left, right, z] : pairs)
        for (const Vec2 place : {left, right}) {
            const bool mirrored = place.x > 0;
            const float sunk = levelStep * static_cast<float>(maxLevel + 1 - level);
            Sprite* const picture
                = titlePicture(title, title.replaceShort("%s_a_coins_01.png"),
                               {potX + place.x * potWidth, pick(place.y, place.y / 2) - sunk},
                               {mirrored ? 1.0f : 0.0f, 0});
            picture->setFlippedX(mirrored);
            picture->setVisible(false);
            title.addChild(picture, z);
            stacks.push_back({level, picture});
        }
}

void LevelCoins::showAtOnce(int shown)
{
    for (const auto& [level, picture] : stacks)
        if (const int steps = std::min(shown, maxLevel) + 1 - level; steps > 0) {
            picture->setVisible(true);
            picture->setPosition(picture->getPosition()
                                 + Vec2(0, levelStep * static_cast<float>(steps)));
        }
}

void LevelCoins::levelUp(int to, float delay)
{
    for (const auto& [level, picture] : stacks) {
        if (level <= to && to <= maxLevel)
            picture->runAction(
                sequence({wait(delay), show(), columnsSound(), moveBy(0.2f, {0, levelStep})}));
        runSparkle(picture, sequence({wait(delay), sparkle()}));
    }
}

void LevelCoins::levelDown(int from)
{
    for (const auto& [level, picture] : stacks) {
        if (level > from || from > maxLevel)
            continue;
        FiniteTimeAction* const forwards = sparkle();
        const float seconds = forwards->getDuration();
        runSparkle(picture, forwards->reverse());
        picture->runAction(
            sequence({wait(0.2f * seconds), moveBy(0.6f * seconds, {0, -levelStep.get()}),
                      columnsSound(), wait(0.2f * seconds), level == from ? hide() : nullptr}));
    }
}

FiniteTimeAction* LevelCoins::sparkle() const
{
    return titleAnimation(title, title.replaceShort("%s") + "_a_coins_%02d.png",
                          {.last = 7, .perSecond = 15});
}

FiniteTimeAction* LevelCoins::columnsSound() const
{
    return titleSoundAction(title, title.replaceShort("%s_coin_columns.caf"));
}

void LevelCoins::runSparkle(Sprite* picture, FiniteTimeAction* action)
{
    picture->stopActionsByTag(sparkleTag);
    if (!action)
        return;
    action->setTag(sparkleTag);
    picture->runAction(action);
}
