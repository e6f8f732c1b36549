/*
 * Builds a hidden node for each visible reel and draws a border into it that is wider than the
 * reel. `draw` fills `glowNodes` from reel 0 up, so `at` has nothing to give before it has run.
 */
#include "titles/common/reels/GlowBorders.h"

#include "slot/machine/ZDReelsNode.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Layout.h"

namespace {

constexpr Place outset{.tablet = {10, 10}, .phone = {4, 4}};
// This covers both sides: on a tablet the corner moves 10 to the left and 10 of the 20 remain for
// the right.
constexpr Length wider{.tablet = 20, .phone = 10};

}

GlowBorders::GlowBorders(ZDReelsNode& reels, std::string pictures)
    : Mechanism(reels), pictures(std::move(pictures))
{
}

void GlowBorders::draw()
{
    const auto piece
        = [this](const char* letter) { return titlePictureName(reels, pictures + letter); };
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel) {
        auto* const glow = stage::create<stage::Node>();
        glow->setName("glow node");
        glow->setCascadeOpacity(true);
        glow->setVisible(false);
        ZDReelsNode::mkReelBorder(reels.gameAtlas(), glow, frameCorner(reels, reel) - outset.get(),
                                  reels.reelWidth + wider, piece("l"), piece("t"), piece("b"));
        reels.addChild(glow);
        glowNodes.push_back(glow);
    }
}

stage::Vec2 frameCorner(const ZDReelsNode& title, int reel)
{
    return {title.posForReel(reel).x - title.reelMargin, title.reelsBaseY};
}
