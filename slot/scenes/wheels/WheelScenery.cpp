/*
 * Adds turned labels to a wheel and a glow behind a button.
 */
#include "slot/scenes/wheels/WheelScenery.h"

#include "slot/machine/wheel/WheelParts.h"
#include "stage/text/Label.h"
#include "ui/Nodes.h"
#include "ui/buttons/ButtonSprite.h"

using namespace stage;

Label* addSpokeLabel(Node* wheel, const std::string& text, const std::string& font, float scale,
                     float angle, float radius)
{
    // The label turns by the full angle but stands 90 degrees before it, so its text runs along
    // the spoke.
    Label* label = addFontLabel(wheel, text, font, scale, posForAngle(angle - 90, radius));
    label->setRotation(angle);
    return label;
}

Sprite* addBacklight(ButtonSprite* button, TextureManager* sheet, const std::string& frame)
{
    const Vec2 middle = Rect({}, button->getContentSize()).center();
    // Order -1 puts the glow behind the button, centered on it.
    Sprite* glow = addPicture(button, sheet, frame, middle, {0.5f, 0.5f}, -1);
    stopGlowing(glow);
    return glow;
}
