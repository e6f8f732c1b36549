// One wild climbs to the middle row and the other drops to it, while the reel's border blinks.

#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/reels/GlowBorders.h"
#include "titles/common/reels/Nudge.h"

namespace {

// Moves a reel by one row when a wild stands next to the centre on the side it travels from.
// amountFor picks the direction, nudgeReels starts the blinking borders and then the common nudge,
// and nudgeSymbol slows the slide of each symbol.
constexpr std::uint8_t WildUp = 1;
constexpr std::uint8_t WildDown = 2;
constexpr float slideTime = 0.6f; // the prizes still wait for the usual one

TIP(ZDNWFeature,
    {.name = "NW.Hottip", .width = {400, 190}, .y = {50, 20}, .title = "otitle",
     .content = {Image{.name = "wildup", .at = {{-98, 110}, {-45, 55}}, .scale = 0.25,
                       .anchor = {1, 0.5f}},
                 Text{.key = "HOTTIP_NW_LINE1", .size = {45, 20.25}, .at = {{-88, 110}, {-40, 55}},
                      .anchor = {0, 0.5f}},
                 Image{.name = "wilddown", .at = {{-98, 60}, {-45, 30}}, .scale = 0.25,
                       .anchor = {1, 0.5f}},
                 Text{.key = "HOTTIP_NW_LINE2", .size = {45, 20.25}, .at = {{-88, 60}, {-40, 30}},
                      .anchor = {0, 0.5f}}}})

PAY_TABLE(ZDViderovIduviPayTableDialog,
          {.rows = {{.symbols = {WildUp}, .text = "PAYTABLE_VIDEROVIDUVI_UP"},
                    {.symbols = {WildDown}, .text = "PAYTABLE_VIDEROVIDUVI_DOWN"}}})

class NWWithNudge: public Nudge {
public:
    using Nudge::Nudge;

private:
    // Rows are numbered downwards, so 1 drops the reel and -1 lifts it. A WildDown just above the
    // centre is looked for first and wins if a WildUp stands just below. Wilds in other rows, or
    // of the wrong kind for their side, move nothing.
    int amountFor(int reel) const override
    {
        if (symbolAt(reels, reel, centreRow - 1) == WildDown)
            return 1;
        return symbolAt(reels, reel, centreRow + 1) == WildUp ? -1 : 0;
    }

    void nudgeReels(const Done& then) override
    {
        // Must come before the base call, so that the borders start blinking as the slide begins.
        // Reels with an amount of 0 get no border.
        for (int reel = 0; reel < std::ssize(nudgeAmounts); ++reel)
            if (nudgeAmounts[reel] != 0)
                glowBorders(reel);
        Nudge::nudgeReels(then);
    }

    void nudgeSymbol(Cell from, Cell to, stage::Node* node, stage::Vec2 move, float, float delay,
                     const Done& done) override
    {
        // The caller's own time, the unnamed float, is dropped for slideTime; the delay and the
        // callback are passed on unchanged.
        Nudge::nudgeSymbol(from, to, node, move, slideTime, delay, done);
    }

    void glowBorders(int reel) const
    {
        using namespace stage;
        // A lambda, so that each use gets a new sequence, as one action object cannot stand in
        // several places. One flash lasts 0.4 seconds.
        const auto flash = [] { return sequence({show(), wait(0.2f), hide(), wait(0.2f)}); };
        // Two flashes, a pause and two more make 1.8 seconds, well past the 0.6 of the slide. The
        // last step hides the border, so none is left showing.
        borders.at(reel)->runAction(sequence({flash(), flash(), wait(0.2f), flash(), flash()}));
    }

    GlowBorders borders{reels, "reelborderglow"};
};

class ZDViderovIduviReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildup", "wilddown", "7magenta", "7violet", "7yellow",
                              "bar3", "bar2", "bar1"},
                  .tunes = {5},
                  .tips = {tipOf<ZDNWFeature>},
                  .payTable = payTableOf<ZDViderovIduviPayTableDialog>})

private:
    // Both wilds are listed, and amountFor tells them apart by the side they are on.
    NWWithNudge nudge{*this, {.symbols = {WildUp, WildDown}, .reelSound = "nw_nudge.caf"}};
};
IN_CATALOGUE(ZDViderovIduviReelsNode)

}
