/*
 * Gives each of the three button states its own stack of picture, shine and frame, and hands one
 * user id to all three pictures. setUserId needs a finished init, because the pictures are null
 * until then.
 */
#include "slot/scenes/bars/FBThumbButtonSprite.h"

#include "game/account/FBProfilePictureSprite.h"
#include "ui/pictures/Images.h"

bool FBThumbButtonSprite::init(AtlasTextureReader* reader, stage::SpriteBatch* batchNode,
                               const std::string& frameName, const std::string& shineName)
{
    if (!ButtonSprite::init(frameName, reader, batchNode))
        return false;
    const auto image = [&](const std::string& name) {
        return GetImage(batchNode, reader, {}, name, 1, {0.5f, 0.5f});
    };
    for (const State each : {Normal, Disabled, Pressed}) {
        stage::Sprite* const shine = image(shineName);
        shine->setBlend(stage::Blend::Additive);
        // The array is indexed by the state's value, so the three states must lie within 0 to 2.
        // The shine is made first because the picture takes its size.
        pictures[each] = stage::create<FBProfilePictureSprite>("", shine->getContentSize());
        for (Node* layer : std::array<Node*, 3>{pictures[each], shine, image(frameName)}) {
            layer->setPosition(contentSize.width / 2, contentSize.height / 2);
            layer->setScale(each == Pressed ? 0.9f : 1);
            addChild(layer);
            addDecoration(layer, each);
        }
    }
    return true;
}

void FBThumbButtonSprite::setUserId(const std::string& id)
{
    for (FBProfilePictureSprite* picture : pictures)
        picture->setUserId(id);
}
