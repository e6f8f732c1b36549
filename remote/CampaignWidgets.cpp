// How a campaign looks: the nodes that its schedule describes.

#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/DeviceValues.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "ui/Layout.h"
#include "ui/buttons/InvisibleButton.h"
#include "ui/pictures/CustomCommandSprite.h"
#include "ui/pictures/Images.h"
#include "ui/pictures/Shaders.h"

namespace {

constexpr float bounceSeconds = 0.5f;
constexpr float secondsBetweenWritings = 1;

// Adds the "%s" to the name, so callers pass the plain attribute. "Type" and "ApplySuggestions"
// are read without it, through map_get. A missing attribute gives `missing`, which is zero or
// empty unless the caller says otherwise.
template<class T>
T getAttribute(const ValueMap& widget, const std::string& name, T missing = {})
{
    return map_dget(widget, name + "%s", missing);
}

stage::Node* makeSprite(const ValueMap& widget)
{
    stage::Sprite* const sprite = createSprite(getAttribute<std::string>(widget, "Image"));
    const auto rest = getAttribute<float>(widget, "Sweep");
    // The sweeping sprite is a new one made from the first one's frame. Without a picture the null
    // goes on to addContentOfType, which then leaves the widget out.
    return sprite && rest > 0 ? spriteWithSweep(sprite->getSpriteFrame(), 0, 0.71f, 0.05f, rest)
                              : sprite;
}

stage::Label* makeLabel(const ValueMap& widget)
{
    auto* const label = stage::create<stage::Label>();
    // A label whose font can't be set is dropped, and the widget with it.
    return label->setBitmapFont(getAttribute<std::string>(widget, "Font")) ? label : nullptr;
}

stage::Label* makeSystemLabel(const ValueMap& widget)
{
    // Starts empty; withText writes the text.
    auto* const label = stage::create<stage::Label>("", getAttribute<std::string>(widget, "Font"),
                                                    getAttribute<float>(widget, "FontSize"));
    if (label)
        label->setShadow(stage::Color::black, 128, pick<stage::Vec2>({1, -1}, {0.5f, -0.5f}), 0);
    return label;
}

stage::Node* makeClickableArea(const ValueMap& widget, const CampaignManager::ActionRunner& run)
{
    // The handler outlives this call, so it holds copies of the runner and of the action instead
    // of referring to the widget's map. An area without an action takes the tap and does nothing.
    const auto act = [run, action = getAttribute<ValueMap>(widget, "Action")](ButtonSprite*) {
        if (!action.empty())
            run(action);
    };
    const stage::Rect area = stage::rectFromText(getAttribute<std::string>(widget, "Area"));
    auto* const button = stage::create<InvisibleButton>(act, area);
    if (button)
        button->setPosition(area.center()); // as all widgets are placed
    return button;
}

// Without a "Position" the node stays where its maker put it, which a clickable area relies on.
// The margin is added to either position, so this must run just once for a node.
void place(stage::Node* node, const ValueMap& widget)
{
    if (const auto position = getAttribute<std::string>(widget, "Position"); !position.empty())
        node->setPosition(stage::vec2FromText(position));
    node->setPositionX(node->getPositionX() + CampaignManager::widgetMargin());
    // "Alignment" moves the anchor only sideways: 0 puts the left edge at the position, 1 the
    // right edge. Vertically the node is always centred.
    node->setAnchorPoint({getAttribute(widget, "Alignment", 0.5f), 0.5f});
    node->setRotation(getAttribute<float>(widget, "Rotation"));
}

void colour(stage::Node* node, const ValueMap& widget)
{
    const auto text = getAttribute<std::string>(widget, "Color");
    if (text.empty())
        return;
    // A rectangle serves as a holder of four numbers: the first three are the colour, the fourth
    // is the opacity. With 255, 128, 0 and 200 the last one, 200, is the opacity.
    const stage::Rect numbers = stage::rectFromText(text);
    const auto part = [](float number) { return Value(number).asByte(); };
    node->setColor({part(numbers.origin.x), part(numbers.origin.y), part(numbers.size.width)});
    node->setOpacity(part(numbers.size.height));
}

// Scales the node to an exact width, up or down. "FixedWidth" keeps the proportions;
// "FixedOnlyWidth" changes only the horizontal scale and, coming second, wins there when both are
// given.
void fixWidth(stage::Node* node, const ValueMap& widget)
{
    if (const auto width = getAttribute<float>(widget, "FixedWidth"); width > 0) {
        // The width has to be measured unscaled, as this runs again when a text grows. For a width
        // of 200 and a node of 400 the scale is 0.5; measured at that scale the next run would
        // find 200 and set it back to 1.
        node->setScale(1);
        // An empty label has no width to divide by and keeps scale 1.
        if (const float own = node->getBoundingBox().size.width; own > 0)
            node->setScale(width / own);
    }
    if (const auto width = getAttribute<float>(widget, "FixedOnlyWidth"); width > 0) {
        node->setScaleX(1);
        if (const float own = node->getBoundingBox().size.width; own > 0)
            node->setScaleX(width / own);
    }
}

// The order matters: "Scale" sets the scale, the halving for plain displays works on the result,
// and a fixed width comes last because it replaces what was set before.
void setSize(stage::Node* node, const ValueMap& widget, bool isMadeOfPixels)
{
    if (const auto scale = getAttribute<float>(widget, "Scale"); scale > 0)
        node->setScale(scale * pick(2.0f, 1.0f));
    // Pictures and bitmap fonts are halved here; system labels, groups and clickable areas are
    // not.
    if (isMadeOfPixels && !CurrentDevice::retinaDisplay())
        node->setScale(node->getScaleX() / 2, node->getScaleY() / 2);
    fixWidth(node, widget);
}

// A text may have become too long for its place.
void keepWithinWidth(stage::Node* node, const ValueMap& widget)
{
    const auto both = getAttribute<float>(widget, "FixedWidth");
    // The horizontal limit counts when it is given, else the proportional one. With neither, room
    // is 0 and the text may be as wide as it likes.
    const float room = getAttribute(widget, "FixedOnlyWidth", both);
    // Only a text that is too wide is scaled anew. A shorter one keeps the scale it has, so it
    // isn't stretched to the full width with each writing.
    if (room > 0 && node->getBoundingBox().size.width > room)
        fixWidth(node, widget);
}

void bounce(stage::Node* node, const ValueMap& widget)
{
    const auto factor = getAttribute<float>(widget, "Bounce");
    if (factor <= 0)
        return;
    // The scale at this moment is the one to come back to, so the size must be final. From 0.5
    // with a factor of 1.1 the node grows to 0.55 in half a second and shrinks back in another.
    const float x = node->getScaleX();
    const float y = node->getScaleY();
    node->runAction(
        stage::repeatForever(stage::sequence({stage::scaleTo(bounceSeconds, x * factor, y * factor),
                                              stage::scaleTo(bounceSeconds, x, y)})));
}

}

// Also public knowledge for whoever has to place things beside the widgets, which are all moved by
// it.
float CampaignManager::widgetMargin() { return pick(0.0f, 44.0f); }

// Makes one widget and adds it to the parent. Groups come back here for each of their parts, so
// contents may be nested. A widget of an unknown type, or one that couldn't be made, is left out
// without disturbing the others.
void CampaignManager::addContentOfType(const std::string& campaign, const std::string& type,
                                       const ValueMap& widget, stage::Node* parent,
                                       const ActionRunner& run)
{
    stage::Node* node = nullptr;
    if (type == "Node")
        node = makeGroup(campaign, widget, run);
    else if (type == "Sprite")
        node = makeSprite(widget);
    else if (type == "Label")
        node = withText(makeLabel(widget), campaign, widget);
    else if (type == "SystemLabel")
        node = withText(makeSystemLabel(widget), campaign, widget);
    else if (type == "ClickableArea")
        node = makeClickableArea(widget, run);
    if (!node)
        return;
    place(node, widget);
    colour(node, widget);
    // Texts are already written here, so their widths can be measured; bounce() follows because it
    // starts from the final scale.
    setSize(node, widget, type == "Label" || type == "Sprite");
    bounce(node, widget);
    parent->addChild(node);
}

// Fills the group but leaves its own position, colour and scale to addContentOfType, which called
// it.
stage::Node* CampaignManager::makeGroup(const std::string& campaign, const ValueMap& widget,
                                        const ActionRunner& run)
{
    auto* const group = stage::create<stage::Node>();
    // Lets the opacity that colour() sets on the group reach its parts.
    group->setCascadeOpacity(true);
    for (const Value& part : getAttribute<ValueList>(widget, "Contents")) {
        // Declared inside the loop, so a part without a type doesn't inherit that of the part
        // before it.
        std::string type;
        map_get(part.asMap(), "Type", type);
        addContentOfType(campaign, type, part.asMap(), group, run);
    }
    return group;
}

// What variables stand for changes while it is read: the time that is left, and the coins of a pack
// when another sale ends.
stage::Label* CampaignManager::withText(stage::Label* label, const std::string& campaign,
                                        const ValueMap& widget)
{
    if (!label)
        return nullptr;
    bool isSuggested = false;
    map_get(widget, "ApplySuggestions", isSuggested);
    const auto text = getAttribute<std::string>(widget, "Text");
    // Holds copies of all that it needs, as it runs long after this call. The label is a bare
    // pointer because the repeating action runs on the label itself.
    const auto write = [this, label, campaign, widget, text, isSuggested] {
        label->setString(expandText(campaign, text, isSuggested));
        keepWithinWidth(label, widget);
    };
    // The first repetition comes only after a wait, and setSize needs the text at once to measure
    // it.
    write();
    // A text without variables can't change, so it is written just once.
    if (text.find('$') != std::string::npos)
        label->runAction(stage::repeatForever(
            stage::sequence({stage::wait(secondsBetweenWritings), stage::call(write)})));
    return label;
}
