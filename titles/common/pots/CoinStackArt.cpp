/*
 * Supplies the picture, glint and sound of coin stacks, from the common sheet or the title's own.
 * The constructor settles the name prefix and the sheet together, and frame names are built from
 * that prefix.
 */
#include "titles/common/pots/CoinStackArt.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/pictures/Images.h"
#include "ui/text/FillText.h"

CoinStackArt::CoinStackArt(const ZDReelsNode& title, Source source)
    : code(source == own ? title.replaceShort("%s") : "zd"),
      sheet(source == own ? title.gameAtlas()
                          : TextureManager::textureManagerWithAsset("zd_t_game_jackpot_label"))
{
}

stage::Sprite* CoinStackArt::picture(stage::Vec2 position, stage::Vec2 anchor) const
{
    // A missing frame gives an empty sprite, so callers can place it without a check.
    stage::Sprite* stack = GetImage(sheet.get(), {}, fillText(frames(), {1}));
    if (!stack)
        stack = blankSpriteWithSize({});
    stack->setPosition(position);
    stack->setAnchorPoint(anchor);
    return stack;
}

stage::FiniteTimeAction* CoinStackArt::glint() const
{
    stage::Animation* const animation = loadAnim(sheet.get(), frames(), 1, 7, 15);
    // Without frames an empty wait stands in, which still fits into a sequence.
    return animation ? stage::playFrames(animation) : stage::wait(0);
}

std::string CoinStackArt::clink(int stack) const
{
    // Stack 0 takes the second sound, stack 1 the first.
    return code + (stack % 2 ? "_jackpotsigncoins01.caf" : "_jackpotsigncoins02.caf");
}
