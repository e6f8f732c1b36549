/*
 * Adds pictures, labels and groups to a parent and runs the endless glow, for code that builds
 * wheels. addPicture and addFontLabel hand back a node even when the picture or label can't be
 * made, so callers use the result unchecked.
 */
#include "slot/machine/wheel/WheelParts.h"

#include "shell/scenes/CommonScene.h"
#include "stage/actions/Actions.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"

using namespace stage;

Sprite* addPicture(Node* parent, TextureManager* sheet, const std::string& frame, Vec2 position,
                   Vec2 anchor, int z)
{
    Sprite* picture = GetImage(sheet, position, frame);
    if (!picture)
        picture = create<Sprite>();
    picture->setPosition(position);
    picture->setAnchorPoint(anchor);
    parent->addChild(picture, z);
    return picture;
}

void addQuarters(Node* parent, TextureManager* sheet, const std::string& frame, Quarter shown,
                 Vec2 centre, int z)
{
    // The anchor is the corner that touches the centre: {1, 0} lies up and left of it. If the file
    // shows the upper right quarter, both left ones are mirrored in x, and both lower ones in y.
    for (const Vec2 anchor : {Vec2{1, 0}, Vec2{1, 1}, Vec2{0, 0}, Vec2{0, 1}}) {
        Sprite* quarter = addPicture(parent, sheet, frame, centre, anchor, z);
        const bool isLeft = anchor.x == 1;
        quarter->setFlippedX(isLeft != (shown == Quarter::UpperLeft));
        quarter->setFlippedY(anchor.y == 1);
    }
}

void addWheelBackground(Node* parent, const std::string& file)
{
    // The gradients take the picture's texture, so without a picture they are left out too.
    Sprite* background = SpriteAt(parent, file, {});
    if (!background)
        return;
    background->setAnchorPoint({0, 0});
    CommonScene::addBackgroundGradients(parent, background->getTexture(), "zk_s_bggradient.png", 0,
                                        {});
}

Label* addFontLabel(Node* parent, const std::string& text, const std::string& font, float scale,
                    Vec2 position, Vec2 anchor)
{
    Label* label = LabelAt(parent, text, font, position, anchor, Color::white);
    // An empty label takes its place, given neither the position nor the anchor.
    if (!label) {
        label = create<Label>();
        parent->addChild(label);
    }
    label->setScale(displayScale(scale));
    return label;
}

Node* addGroup(Node* parent, const std::string& name, Vec2 position, int z)
{
    auto* group = create<Node>();
    group->setPosition(position);
    parent->addChild(group, z, name);
    return group;
}

void startGlowing(Node* glow, float seconds, float delay)
{
    // Ends an earlier glow, which would go on beside the new one, and leaves the node dark for the
    // delay and the first fade.
    stopGlowing(glow);
    glow->setVisible(true);
    glow->runAction(
        sequence({wait(delay), repeatForever(sequence({fadeIn(seconds), fadeOut(seconds)}))}));
}

void stopGlowing(Node* glow)
{
    glow->stopAllActions();
    glow->setOpacity(0);
    glow->setVisible(false);
}

void enableGlowingButton(ButtonSprite* button, Node* glow)
{
    button->setEnable(true);
    startGlowing(glow, 0.3f);
}

void disableGlowingButton(ButtonSprite* button, Node* glow)
{
    button->setEnable(false);
    stopGlowing(glow);
}
