/*
 * Gives pictures and animations from a title's additional sheet, which is either a single picture
 * or a pack of several. The name's ending decides the kind on construction, and animations later
 * ask the sheet itself.
 */
#include "titles/common/art/FurtherSheet.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/MultipackedTextureManager.h"

FurtherSheet::FurtherSheet(ZDReelsNode& title, const std::string& ending): title(&title)
{
    const std::string name = title.gameTextureName() + "_" + ending;
    if (ending.ends_with("%d"))
        sheet = MultipackedTextureManager::textureManagerWithAsset(name);
    else
        sheet = TextureManager::textureManagerWithPNG(name);
}

stage::Sprite* FurtherSheet::picture(const std::string& name, stage::Vec2 position,
                                     stage::Vec2 anchor) const
{
    stage::Sprite* made = GetImage(sheet.get(), {}, titlePictureName(*title, name));
    // An empty sprite on the main texture stands in for a missing frame, so callers can place and
    // add it without a check.
    if (!made)
        made = stage::create<stage::Sprite>(title->gameTexture(), stage::Rect());
    made->setPosition(position);
    made->setAnchorPoint(anchor);
    return made;
}

stage::FiniteTimeAction* FurtherSheet::animation(const std::string& frames, FrameRun run) const
{
    auto* const packed = dynamic_cast<MultipackedTextureManager*>(sheet.get());
    if (auto* const loaded = packed
            ? loadAnimMultipacked(packed, frames, run.first, run.last, run.perSecond)
            : loadAnim(sheet.get(), frames, run.first, run.last, run.perSecond))
        return stage::playFrames(loaded);
    // Waits as long as the frames would have run: 1 to 15 at 30 per second is half a second.
    return stage::wait(run.seconds());
}
