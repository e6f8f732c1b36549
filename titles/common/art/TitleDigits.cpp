/*
 * Creates an empty label over a title's picture of digits and adds it to the parent, centred on
 * its anchor.
 */
#include "titles/common/art/TitleDigits.h"

#include "stage/drawing/Texture.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Design.h"

LabelAtlasWithGap* addDigits(stage::Node& parent, const ZDReelsNode& title, const Digits& digits)
{
    // The file needs its extension written out, because titleFont would add ".fnt" to a name
    // without a dot.
    stage::Texture* const picture = stage::textures().get(titleFont(title, digits.file));
    if (!picture)
        return nullptr;
    const stage::Size cell = digits.cell;
    auto* const label
        = stage::create<LabelAtlasWithGap>("", picture, static_cast<int>(cell.width),
                                           static_cast<int>(cell.height), digits.first, digits.gap);
    label->setAnchorPoint(design::middle);
    parent.addChild(label);
    return label;
}
