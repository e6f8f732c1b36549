#pragma once

#include "titles/common/wheels/DeclaredWheel.h"

// Where a title's own wheel stands, and what the machine does meanwhile. Fields that are named
// stand in the order of this file.
struct WheelPlacement {
    enum Way {
        risesInColumn, // from below, in the machine's column, and sinks again
        dropsBehindBars, // from above, in the machine's column
        slidesOverScreen, // from above
        appearsOverScreen, // by the wheel's `getTransitionAction`
    };
    // Not for one that drops behind the bars.
    enum Covers {
        allButBottomBar,
        allButTopBar, // only the wheel's own button spins it
        everything, // for one that has something to show at the screen's foot
    };
    enum Panels {
        hidden, // tournament and messages, while the wheel is up
        left,
        tournamentPutAway, // as by the player, so it stays away
    };
    // Of the play that has brought the wheel; each leaves out more than the one before.
    enum Win { shownAsUsual, notCelebrated, notCountedUp };

    Way way = risesInColumn;
    Covers covers = allButBottomBar;
    Panels panels = hidden;
    Win win = shownAsUsual;
    // In the end the win label counts up to the machine's `visualWonCredits`; else it jumps to what
    // the wheel's last turn has paid.
    bool countsUp = false;
    std::string sound{}; // so many seconds into its coming
    float soundDelay = 0;
    std::string lineSound{}; // with every line of the play that has brought it
};

// The base of a title with a `DeclaredWheel`:
//
//     class ZDSomeReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
//         TITLE_DESIGN({...})
//         WHEEL_PLACEMENT({.way = WheelPlacement::appearsOverScreen})
//         int wofSliceCount() const override { return 8; } // or its own `readWoFDefinition`
//         DeclaredWheel* createWoF() override { return stage::create<ZDSomeWoF>(this); }
//     };
class ReelsWithOwnWheel: public ZDReelsNodeWithWoF {
public:
    virtual const WheelPlacement& placement() const = 0;

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override;
    bool wonBigWin() override;
    void updateWinAndCredits(float seconds) const override;
    void offerWoFSpin() override;
    void wofEnded(float delay) override;

protected:
    DeclaredWheel* createWoF() override = 0;
    DeclaredWheel* ownWheel() const { return static_cast<DeclaredWheel*>(getWoF()); }

    void addWoF(ZDWheelOfFortuneNode* made) override;
    stage::FiniteTimeAction* getSlideAction() override;
    void wofArrived() override;
    stage::FiniteTimeAction* surroundingsAction(bool shown, float delay) const override;
    void udpateWonCredits(float delay) override;
};

// Inside a class that derives from `ReelsWithOwnWheel`.
#define WHEEL_PLACEMENT(...)                                                                       \
    const WheelPlacement& placement() const override                                               \
    {                                                                                              \
        static const WheelPlacement declared = __VA_ARGS__;                                        \
        return declared;                                                                           \
    }
