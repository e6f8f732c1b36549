/*
 * Builds a separate set of labels for each of the three button states from the same lines, and
 * registers each set with the base class as a decoration of its state. Later changes of text,
 * shadow or size walk through all the sets, so the states keep the same text. Colours are only
 * stored when they are given; they reach the labels when setLines builds them.
 */
#include "ui/buttons/TTFButtonSprite.h"

#include "stage/text/Label.h"
#include "ui/Colors.h"
#include "ui/Nodes.h"
#include "ui/text/Labels.h"

bool TTFButtonSprite::init(const std::string& pattern, AtlasTextureReader* reader,
                           stage::SpriteBatch* batch, const Lines& lines, stage::Color textColor,
                           stage::Color disabledTextColor)
{
    if (!ButtonSprite::init(pattern, reader, batch))
        return false;
    // The colours have to come first: setLines reads them from the fields while it makes the
    // labels.
    setLinesColor(textColor, disabledTextColor);
    setLines(lines);
    return true;
}

// Can be called again: each state's old set is replaced by a new one. New labels start without the
// shadow of outlineText and the scale of shrinkTextToFit, so those calls have to follow this one.
void TTFButtonSprite::setLines(const Lines& lines)
{
    const stage::Size size = getContentSize();
    const stage::Vec2 middle{size.width / 2, size.height / 2};
    for (const State each : {Normal, Disabled, Pressed}) {
        if (stage::Node* before = labels[each]) {
            // Unregistered while it is still a child: the array holds plain pointers, which keep
            // no node alive after its removal.
            removeDecoration(before, each);
            before->removeFromParent();
        }
        const stage::Color color = each == Disabled ? disabledTextColor : textColor;
        labels[each] = GetMultiLabel(lines, color, middle, {0.5f, 0.5f});
        addChild(labels[each]);
        addDecoration(labels[each], each);
    }
    labels[Pressed]->setScale(0.9f);
}

void TTFButtonSprite::setLine(const std::string& text)
{
    // The walk also meets nodes that hold no text; the cast passes over them.
    forEachNode([&](stage::Node* node) {
        if (auto* label = dynamic_cast<stage::TextHolder*>(node))
            label->setString(text);
    });
}

void TTFButtonSprite::setLinesColor(stage::Color textColor, stage::Color disabledTextColor)
{
    this->textColor = textColor;
    this->disabledTextColor = disabledTextColor;
}

void TTFButtonSprite::setLinesColor(stage::Color textColor)
{
    setLinesColor(textColor, dimmedColor(textColor));
}

void TTFButtonSprite::outlineText()
{
    forEachNode([](stage::Node* node) {
        if (auto* label = dynamic_cast<stage::Label*>(node))
            AddShadow(label);
    });
}

void TTFButtonSprite::shrinkTextToFit(float widthFraction, float heightFraction)
{
    // Only the Normal set is measured, since the Pressed one is already scaled to 0.9. The set
    // must exist, as it does after init.
    const stage::Size text = labels[Normal]->getBoundingBoxOfAll().size;
    const stage::Size button = getBoundingBox().size;
    if (const float room = button.width * widthFraction; room != 0 && text.width > room)
        forEachNode(
            [&](stage::Node* node) { node->setScaleX(node->getScaleX() * room / text.width); });
    if (const float room = button.height * heightFraction; room != 0 && text.height > room)
        forEachNode(
            [&](stage::Node* node) { node->setScaleY(node->getScaleY() * room / text.height); });
}

void TTFButtonSprite::forEachNode(const std::function<void(stage::Node*)>& change) const
{
    // Entries are null until setLines has run for the first time.
    for (stage::Node* set : labels)
        if (set)
            applyToHierarchy(set, change);
}
