#include "slot/scenes/wheels/WheelScenery.h"

#include "slot/machine/wheel/WheelParts.h"
#include "stage/actions/Actions.h"
#include "stage/text/Label.h"
#include "ui/Nodes.h"
#include "ui/buttons/ButtonSprite.h"

using namespace stage;

void makeSearchlight(Sprite* beam, int number, float turnedBy, float reach)
{
    constexpr struct {
        float direction, sweep, seconds;
    } lights[] = {{-45, 22, 1.5f}, {-25, -25, 1.7f}, {45, -23, 1.6f}, {25, 26, 1.8f}};
    const auto [direction, sweep, seconds] = lights[number];
    beam->setBlend(Blend::Additive);
    beam->setRotation(direction + turnedBy);
    beam->runAction(repeatForever(sequence({easeInOut(rotateBy(seconds, reach * sweep), 2),
                                            easeInOut(rotateBy(seconds, -reach * sweep), 2)})));
}

Label* addSpokeLabel(Node* wheel, const std::string& text, const std::string& font, float scale,
                     float angle, float radius)
{
    Label* label = addFontLabel(wheel, text, font, scale, posForAngle(angle - 90, radius));
    label->setRotation(angle);
    return label;
}

Sprite* addButtonGlow(ButtonSprite* button, TextureManager* sheet, const std::string& frame)
{
    const Vec2 middle = Rect({}, button->getContentSize()).center();
    Sprite* glow = addPicture(button, sheet, frame, middle, {0.5f, 0.5f}, -1);
    stopGlowing(glow);
    return glow;
}
