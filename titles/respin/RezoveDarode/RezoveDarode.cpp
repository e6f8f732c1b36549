// A wild in the centre holds its reel, in a glowing frame, for one respin.

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/reels/GlowBorders.h"
#include "titles/common/respins/HeldReels.h"
#include "titles/common/respins/SeriesWin.h"

namespace {

// Builds a frame from three pieces round the centre reel and fades it in and out with the hold.
// showPrizes() decides both: after a respin it releases the reel, otherwise a wild in the centre
// awards one. Testing for the respin first matters, because the held wild is still in the centre
// then and would award another.
constexpr std::uint8_t wild = 1;
constexpr float fadeTime = 0.1f;

PAY_TABLE(ZDRezoveDarodePayTableDialog,
          {.rows = {{.symbols = {wild}, .text = "PAYTABLE_RESPIN_WITH_CENTER_LOCK", .number = 1}}})

class ZDRezoveDarodeReelNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7", "cherry", "cherry2", "cherry3"},
                  .tunes = {5, 5, 6, 6},
                  .payTable = payTableOf<ZDRezoveDarodePayTableDialog>})

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        const stage::Vec2 corner = frameCorner(*this, centreReel);
        auto* const left = titlePicture(*this, "reelglowl", corner, {0, 0});
        auto* const right
            = titlePicture(*this, "reelglowl", corner + stage::Vec2(reelWidth, 0), {1, 0});
        // Both ends use the same picture; this one is mirrored and anchored at its right edge, so
        // it ends exactly where the reel does.
        right->setFlippedX(true);
        const float side = left->getContentSize().width;
        auto* const centre = titlePicture(*this, "reelglowc", corner + stage::Vec2(side, 0), {0, 0});
        // Stretches the middle piece to fill what the ends leave: a reel 200 wide with ends of 30
        // and a piece of 20 gives (200 - 60) / 20 = 7. A picture without width is left alone, as
        // it would divide by zero.
        if (const float width = centre->getContentSize().width; width > 0)
            centre->setScaleX((reelWidth - 2 * side) / width);

        lockGlow = {left, centre, right};
        for (stage::Node* piece : lockGlow) {
            piece->setOpacity(0);
            addChild(piece);
        }
    }

    void showPrizes() override
    {
        if (held.respinning()) {
            held.release();
            showLockedReel(false);
        } else if (centreSymbol(*this) == wild) {
            held.awardRespins({centreReel});
            showLockedReel(true);
            announceRespin(*this);
        }
        DeclaredReelsNode::showPrizes();
    }

private:
    void showLockedReel(bool shown) const
    {
        // Each piece gets a fade of its own, since a running action belongs to one node.
        for (stage::Node* piece : lockGlow)
            piece->runAction(stage::fadeTo(fadeTime, shown ? 255 : 0));
    }

    HeldReels held{*this, {.sound = "gr_respin.caf"}};
    SeriesWin series{*this};
    std::vector<stage::Node*> lockGlow; // children
};
IN_CATALOGUE(ZDRezoveDarodeReelNode)

}
