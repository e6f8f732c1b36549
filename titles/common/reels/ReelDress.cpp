/*
 * Chooses the pictures around a title's reels. The two border functions just store names in
 * `reelPictures`, for whatever draws the borders later, while `mkOwnReelsArea` makes the area at
 * once from the title's own sheet.
 */
#include "titles/common/reels/ReelDress.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/nodes/SpriteBatch.h"
#include "ui/sheets/TextureManager.h"

namespace {

void nameBorders(std::string& side, std::string& top, std::string& bottom,
                 const std::string& ending)
{
    // The "%s" stays in the name, to be filled in later. An ending of "gold" gives
    // "%s_s_reelborderlgold.png".
    side = "%s_s_reelborderl" + ending + ".png";
    top = "%s_s_reelbordert" + ending + ".png";
    bottom = "%s_s_reelborderb" + ending + ".png";
}

}

void useBorders(ZDReelsNode& title, const std::string& ending)
{
    ReelPictures& pictures = title.reelPictures;
    nameBorders(pictures.borderSide, pictures.borderTop, pictures.borderBottom, ending);
}

void useBonusBorders(ZDReelsNode& title)
{
    // The alternative set is separate, so the usual borders keep their names.
    ReelPictures& pictures = title.reelPictures;
    nameBorders(pictures.altBorderSide, pictures.altBorderTop, pictures.altBorderBottom, "bonus");
}

// The title's sheet lies under the symbols; the frames need a second one over them.
void mkOwnReelsArea(ZDReelsNode& title, const std::string& pictures)
{
    // This has the same pictures as `gameAtlas` is asked for below, but a batch node of its own,
    // which is added to the title before the area is made.
    TextureManager* const frames = TextureManager::textureManagerWithPNG(title.gameTextureName());
    title.addChild(frames->getBatchNode());
    // With "frame" the centre is "framec.png" and its base "framebasec.png".
    title.mkReelsArea(title.gameAtlas(), frames,
                      {.frameCenter = pictures + "c.png",
                       .frameLeft = pictures + "l.png",
                       .frameRight = pictures + "r.png",
                       .baseCenter = pictures + "basec.png",
                       .baseLeft = pictures + "basel.png"});
}
