/*
 * Scales the picture by its height alone and so keeps its proportions: 640 high in a layout of 320
 * gives 0.5, whatever the width.
 */
#include "shell/scenes/LoadingSprite.h"

#include "shell/SkinManager.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"

stage::Sprite* createLoadingSprite()
{
    auto* picture = stage::create<stage::Sprite>(SkinManager::getInstance().launchScreenImage());
    if (!picture)
        return nullptr;
    const stage::Size layout = layoutSize();
    picture->setScale(layout.height / picture->getContentSize().height);
    picture->setPosition(layout.width / 2, layout.height / 2);
    return picture;
}
