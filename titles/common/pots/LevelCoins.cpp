/*
 * Raises and lowers stacks of coins beside a pot as the bet level changes. `build` must come
 * first: it places every stack hidden and sunk below its final place. `showAtOnce` then brings the
 * stacks to a starting level without animation, and `levelUp` and `levelDown` move them by one
 * step. All of these moves are relative, so the order and number of calls decide where a stack
 * stands.
 */
#include "titles/common/pots/LevelCoins.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/TitlePictures.h"
#include "ui/pictures/Images.h"
#include "ui/text/FillText.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr int sparkleTag = 30;

}

int betLevel(const std::vector<int>& betSequence, int betIndex, int betForLines, int minimumBet)
{
    // The product is taken in 64 bits, so large bets can't overflow. With bets {1, 2, 5, 10}, 50
    // for the lines and a minimum of 100, the match is index 1; bet index 3 then gives level 3,
    // and index 0 gives 0.
    const auto first = std::ranges::find_if(
        betSequence, [=](std::int64_t bet) { return bet * betForLines == minimumBet; });
    if (first == betSequence.end())
        return 0;
    return std::max(0, betIndex - static_cast<int>(first - betSequence.begin()) + 1);
}

void LevelCoins::build(float potX, float potWidth)
{
    sheet = design.commonFrames ? TextureManager::textureManagerWithAsset("zd_t_game_jackpot_label")
                                : title.gameAtlas();
    frames = (design.commonFrames ? "zd" : title.replaceShort("%s")) + "_a_coins_%02d.png";
    for (const auto& [level, left, right, z] : design.pairs)
        for (const Vec2 place : {left, right}) {
            const bool mirrored = place.x > 0;
            // A stack rises once for each level from its own to the last. With a step of 12, that
            // of level 2 starts 4 * 12 = 48 too low and reaches its declared place at level 5.
            const float sunk = design.step * static_cast<float>(maxLevel + 1 - level);
            Sprite* const picture = GetImage(
                sheet.get(), {potX + place.x * potWidth, pick(place.y, place.y / 2) - sunk},
                fillText(frames, {1}));
            // Without the picture no further stacks are made; the other methods then only go
            // through those in the list.
            if (!picture)
                return;
            // Right-hand stacks are flipped and anchored at their right edge, so both sides
            // measure x to the outer edge.
            picture->setAnchorPoint({mirrored ? 1.0f : 0.0f, 0});
            picture->setFlippedX(mirrored);
            picture->setVisible(false);
            title.addChild(picture, z);
            stacks.push_back({level, picture});
        }
}

void LevelCoins::showAtOnce(int shown)
{
    // Adds to the present position, so it expects the stacks as `build` left them. At level 3 the
    // stack of level 2 rises by two steps.
    for (const auto& [level, picture] : stacks)
        if (const int steps = std::min(shown, maxLevel) + 1 - level; steps > 0) {
            picture->setVisible(true);
            picture->setPosition(picture->getPosition()
                                 + Vec2(0, design.step * static_cast<float>(steps)));
        }
}

void LevelCoins::levelUp(int to, float delay)
{
    for (const auto& [level, picture] : stacks) {
        // Above the last level nothing rises, but the sparkle still runs. `levelDown` skips those
        // levels too, which keeps the steps up and down in balance.
        if (level <= to && to <= maxLevel)
            picture->runAction(
                sequence({wait(delay), show(), columnsSound(), moveBy(0.2f, {0, design.step})}));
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
        // Wait, sinking and wait share the sparkle's length as 0.2, 0.6 and 0.2. Only the stack
        // that belongs to the level being left is hidden.
        picture->runAction(
            sequence({wait(0.2f * seconds), moveBy(0.6f * seconds, {0, -design.step.get()}),
                      columnsSound(), wait(0.2f * seconds), level == from ? hide() : nullptr}));
    }
}

FiniteTimeAction* LevelCoins::sparkle() const
{
    Animation* const glint = loadAnim(sheet.get(), frames, 1, 7, 15);
    return glint ? playFrames(glint) : wait(0);
}

FiniteTimeAction* LevelCoins::columnsSound() const
{
    return titleSoundAction(title, title.replaceShort("%s_coin_columns.caf"));
}

void LevelCoins::runSparkle(Sprite* picture, FiniteTimeAction* action)
{
    // Only the sparkle carries the tag, so a new one replaces it without stopping a rise or fall
    // under way.
    picture->stopActionsByTag(sparkleTag);
    if (!action)
        return;
    action->setTag(sparkleTag);
    picture->runAction(action);
}
