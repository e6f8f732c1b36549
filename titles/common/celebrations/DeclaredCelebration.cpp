/*
 * Builds a celebration from its design: init settles sound, prize and delay, lets the base build
 * the dialog, and then shifts the pieces from where the base put them. The hooks for pictures and
 * font use reelsNode, so it is set before the base's init.
 */
#include "titles/common/celebrations/DeclaredCelebration.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/Placing.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/numbers/NumericLabelSprite.h"

bool DeclaredCelebration::init(ZDReelsNode& title, const Occasion& occasion,
                               const std::function<void()>& onEnd)
{
    const CelebrationDesign& declared = design();
    reelsNode = &title;
    if (!declared.sound.empty())
        sound = title.sound(declared.sound);
    // Without a prize of its own, the occasion gets the win as it is now; later changes of the
    // machine's win don't reach the dialog.
    const Prize prize = occasion.prize
        ? occasion.prize
        : [won = title.visualWonCredits()]() -> std::int64_t { return won; };
    // With Delay::afterPrizes(3), prizes that take 5 seconds give 3, and prizes that take 2 give
    // 2.
    const float delay
        = occasion.delay.value_or(declared.delay).seconds(title.prizeSequenceDuration());
    if (!init(title.gameAtlas(), prize, onEnd, delay))
        return false;

    shift(titleSprite, {0, -declared.titleDown});
    shift(prizeLabel, {0, declared.labelUp});
    shift(baseSprite, declared.baseMove);
    baseSprite->setScale(declared.baseScale);
    decorate(title.gameAtlas());
    return true;
}

void DeclaredCelebration::addSubtitle(TextureManager* sheet, const std::string& key)
{
    // A text replaces both pictures below.
    if (!key.empty())
        return ZDCustomizableBonusWinDialog::addSubtitle(sheet, key);
    const stage::Vec2 plate = baseSprite->getPosition();
    addPicture(sheet, picture(design().youveWon, "youvewon"),
               plate + stage::Vec2(0, design().youveWonAbove));
    addPicture(sheet, picture(design().coins, "coins"),
               plate - stage::Vec2(0, design().coinsBelow));
}

std::string DeclaredCelebration::getCharacterPath()
{
    return design().character.empty() ? "" : titlePictureName(*reelsNode, design().character);
}

std::string DeclaredCelebration::getLabelFont()
{
    return titleFont(*reelsNode, design().font.empty() ? design().letters + "font" : design().font);
}

std::string DeclaredCelebration::picture(const std::string& declared, const char* usual) const
{
    // With the letters "p", an undeclared "coins" becomes "pcoins".
    return titlePictureName(*reelsNode, declared.empty() ? design().letters + usual : declared);
}
