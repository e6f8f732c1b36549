// Six pictures and a wild on dark reels.

#include "titles/common/Title.h"
#include "ui/sheets/TextureManager.h"

namespace {

class ZDVadarAvizReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "symbol1", "symbol2", "symbol3", "symbol4", "symbol5",
                              "symbol6"},
                  .tunes = {2, 5}})

    // The title's sheet lies under the symbols; the frames need a second one over them.
    void mkReelsArea() override
    {
        frames = TextureManager::textureManagerWithPNG(gameTextureName());
        addChild(frames->getBatchNode());
        ZDReelsNode::mkReelsArea(gameAtlas(), frames.get(),
                                 {.frameCenter = "zd_s_reeldarkc.png",
                                  .frameLeft = "zd_s_reeldarkl.png",
                                  .frameRight = "zd_s_reeldarkr.png",
                                  .baseCenter = "zd_s_reeldarkbasec.png",
                                  .baseLeft = "zd_s_reeldarkbasel.png"});
    }

private:
    stage::Ref<TextureManager> frames;
};
IN_CATALOGUE(ZDVadarAvizReelsNode)

}
