// Wilds chain their reels for a respin, and every new wild takes the chain over.

#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/respins/LockingWilds.h"
#include "titles/common/respins/SeriesWin.h"

namespace {

// Shows locks through the opacity of one frame per reel, all drawn in advance and transparent at
// first. A new wild fades its reel's frame in, the start of the reels sets each frame to match the
// lock at once, and gathering the next actions fades out those still visible. LockingWilds decides
// what is locked; the class here only makes it visible.
constexpr std::uint8_t wild = 6;
// Subtracted from the reel's position, so on a tablet the frame begins 20 units to the left of the
// reel's corner and 20 below it.
constexpr Place frameOutset{.tablet = {20, 20}, .phone = {10, 10}};
constexpr float fadeTime = 0.1f;

PAY_TABLE(ZDRezeDuruPayTableDialog,
          {.rows = {{.symbols = {wild}, .text = "PAYTABLE_REZEDURU_LOCK", .number = 1}}})

class ChainedReels: public LockingWilds {
public:
    using LockingWilds::LockingWilds;

    void draw() override
    {
        for (int reel = 0; reel < reels.visualWindowWidth(); ++reel) {
            stage::Sprite* const frame
                = titlePicture(reels, "reellock", reels.posForReel(reel) - frameOutset.get(), {0, 0});
            frame->setOpacity(0);
            reels.clippingRectangle(reel)->addChild(frame);
            // Frames are added in reel order, because the other methods use the reel number as the
            // index.
            lockFrames.push_back(frame);
        }
    }

    // The player may have cut the fades short.
    void reelsStarted() override
    {
        LockingWilds::reelsStarted();
        for (int reel = 0; reel < std::ssize(lockFrames); ++reel)
            lockFrames[reel]->setOpacity(isLocked(reel) ? 255 : 0);
    }

    void actionsGathered(Actions& actions) override
    {
        Actions fades;
        for (stage::Node* frame : lockFrames)
            if (frame->getOpacity() > 0)
                fades.push_back(stage::on(frame, stage::fadeTo(fadeTime, 0)));
        // The fades go in front of the actions already gathered, and frames that are transparent
        // anyway add none.
        actions.insert(actions.begin(), fades.begin(), fades.end());
    }

private:
    Action* showLockedReels(const std::vector<Cell>& wilds) override
    {
        Actions steps;
        for (const auto& [reel, row] : wilds) {
            steps.push_back(stage::on(lockFrames[reel], stage::fadeTo(fadeTime, 255)));
            steps.push_back(titleSoundAction(reels, "fk_chain_feature.caf"));
        }
        // Run one after another, so two wilds give fade, sound, fade, sound.
        return stage::sequence(steps);
    }

    std::vector<stage::Node*> lockFrames; // inside the reels' clips
};

class ZDRezeDuruReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"7blue", "7red", "bar3", "bar2", "bar1", "wild"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDRezeDuruPayTableDialog>})

private:
    ChainedReels chain{
        *this, {.ids = {wild}},
        {.sound = "fk_respin.caf", .message = "FREE_SPIN_MSG", .locksStopButton = true}};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDRezeDuruReelsNode)

}
