#pragma once

#include "slot/engine/Reel.h"
#include "slot/machine/course/Mechanism.h"
#include "titles/common/reels/Stops.h"

#include <map>
#include <set>
#include <string>

// Reels that stay as they are, with their stops and their strips, while the others spin again. The
// title says when, as a rule in `showPrizes`:
//
//     if (!held.respinning() && centreSymbol(*this) == wild)
//         held.awardRespins({centreReel});
//
// They are held in every free play from then on, until `release`, the next `hold`, or a paid play.
// For the sum of the wins add a `SeriesWin`.
class HeldReels: public Mechanism {
public:
    using Reels = std::set<int>;
    struct Design {
        // When a respin starts.
        std::string sound{};
        std::string message{}; // a key
        bool locksStopButton = false;
    };

    HeldReels(ZDReelsNode& reels, Design design);

    // For free spins that the slot has got from elsewhere.
    void hold(const Reels& which);
    // With free spins of their own.
    void awardRespins(const Reels& which, int count = 1);
    void release() { held.clear(); }

    const Reels& lockedReels() const { return held; }
    bool isLocked(int reel) const { return held.contains(reel); }
    // The play that runs, or the last one, has held reels.
    bool respinning() const { return isRespin; }

    void willPlay() override;
    void reelsStarted() override;

protected:
    // Changes where the other reels of a respin stop; they have been drawn as usual.
    virtual void placeStops(std::vector<int>& /*stops*/) {}
    // Takes the held reels out of the spin that has just started.
    virtual void keepStill();

private:
    Design design;
    Reels held;
    std::map<int, Reel> savedLockedReels; // until the others' symbols have been changed
    bool isRespin = false;
};

// Slides through the message window.
void announceRespin(const ZDReelsNode& title, const std::string& key = "FREE_SPIN_MSG");
