/*
 * Carries a set of held reels from one play into the next. `hold` fills the set, `willPlay` fixes
 * the stops and saves the held strips, and `reelsStarted` puts those strips back and keeps the
 * reels still. `isRespin`, set in `willPlay`, ties the two steps together.
 */
#include "titles/common/respins/HeldReels.h"

#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/text/LocalizedString.h"

HeldReels::HeldReels(ZDReelsNode& reels, Design design): Mechanism(reels), design(std::move(design))
{
}

void HeldReels::hold(const Reels& which)
{
    held = which;
    // A caller may name reels the current window lacks: at a width of 5, reel 5 is dropped.
    std::erase_if(held, [this](int reel) { return reel >= reels.getSlot()->window().width(); });
}

void HeldReels::awardRespins(const Reels& which, int count)
{
    hold(which);
    reels.getSlot()->addFreeSpins(count);
}

void HeldReels::willPlay()
{
    if (!reels.isFreePlay())
        release();
    isRespin = !held.empty();
    if (!isRespin)
        return;

    Slot& slot = *reels.getSlot();
    std::vector<int> stops = drawStops(reels);
    for (const int reel : held) {
        savedLockedReels[reel] = slot.reelAt(reel);
        // The held reels get their present position in place of the drawn one, before `placeStops`
        // may change the others.
        stops[reel] = slot.reelAt(reel).position();
    }
    placeStops(stops);
    slot.forceReelPosition(stops);
    if (!design.message.empty())
        announceRespin(reels, design.message);
}

void HeldReels::reelsStarted()
{
    if (!isRespin)
        return;
    // The exchange empties the map as well, so no old strip is put back in a later respin.
    for (const auto& [reel, strip] : std::exchange(savedLockedReels, {}))
        reels.getSlot()->reelAt(reel) = strip;
    if (design.locksStopButton)
        reels.lockStopButton();
    playTitleSound(reels, design.sound);
    keepStill();
}

void HeldReels::keepStill()
{
    for (const int reel : held)
        reels.keepReelStill(reel);
}

void announceRespin(const ZDReelsNode& title, const std::string& key)
{
    title.mainScene()->showActiveMessage(LocalizedString(key), ZDMessageWindow::Slide, 1);
}
