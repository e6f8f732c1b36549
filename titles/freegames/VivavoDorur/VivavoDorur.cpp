// In free games all reels mirror the middle one and stop together.

#include "slot/engine/Slot.h"
#include "titles/common/Title.h"
#include "titles/common/freegames/CountedFreeGames.h"
#include "titles/common/reels/Stops.h"
#include "titles/common/respins/SeriesWin.h"

namespace {

// Runs free games in which all reels show what the middle one drew. For a free game willPlay fixes
// the stops before the spin and setSpinOrder lets the reels stop at once; ordinary play keeps the
// inherited behaviour. When a spin brings free games, showPrizes announces and pulses them before
// it lets the inherited prizes follow.
PAY_TABLE(ZDVivavoDorurPayTableDialog,
          {.wilds = {.ids = {1, 5}},
           .rows = {{.symbols = {5}, .text = "PAYTABLE_MIRROR_REELS", .number = mostFreeSpins,
                     .place = 3}},
           .columnDivider = {.level = 0.56, .anchor = {0.5f, 0.75f}, .scale = {1.1f, 2}}})

class ZDVivavoDorurReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "mirrorreels"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDVivavoDorurPayTableDialog>})

    void willPlay() override
    {
        if (!isFreePlay())
            return;
        // With stops 12, 5 and 30 drawn and a centreReel of 1, the reels are sent to 5, 5 and 5.
        // Equal stops show equal symbols only where the strips of the reels agree.
        const std::vector<int> drawn = drawStops(*this);
        getSlot()->forceReelPosition(std::vector<int>(drawn.size(), drawn[centreReel]));
        playTitleSound(*this, "mr_respin.caf");
    }

    void setSpinOrder() override
    {
        if (isFreePlay())
            stopAllReelsTogether(*this);
        else
            DeclaredReelsNode::setSpinOrder();
    }

    void showPrizes() override
    {
        if (games.thisSpinFreeGames() < 1)
            return DeclaredReelsNode::showPrizes();
        games.announce(isFreePlay() ? "FREE_SPINS_MORE_MSG" : "FREE_SPINS_COUNT_MSG");
        // The inherited prizes are handed over as the pulse's continuation; calling them here as
        // well would show them twice.
        games.pulse(cellAt(centreReel, centreRow), [this] { DeclaredReelsNode::showPrizes(); });
    }

private:
    using Games = CountedFreeGames::Design;
    CountedFreeGames games{*this, {.last = Games::asItBegan, .cleared = Games::whenLastStops}};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDVivavoDorurReelsNode)

}
