#pragma once

#include "titles/common/bonus/BonusGame.h"
#include "titles/common/cells/CellGrid.h"

class ZDKOSBonusCell;

// A board of small wheels behind doors. A wheel that stops on a prize locks, and the others turn
// again for as long as one more does.
class ZDKOSBonus: public BonusGame {
public:
    // The "feature" of a definition's "bonus".
    struct Config {
        static Config read(const Definition& feature);

        GridSize size;
        std::vector<PrizeTable> wheels{}; // at least one for each cell, in total bets
    };

    using BonusGame::init;
    bool init(ZDReelsNode& title, const BonusGameDesign& design, Config config);

private:
    struct Doors {
        stage::Node* top;
        stage::Node* bottom;
        float travel;
    };

    void addColumn(int column, const Config& config);
    void addDoors(const stage::Rect& area);
    stage::FiniteTimeAction* doorsAction(bool opening);
    stage::FiniteTimeAction* transitionAction(bool entering) override;
    void spinClicked() override { spinReels(); }
    void spinReels();
    void reelStopped(ZDKOSBonusCell* cell);
    void allReelsStopped();

    stage::Node* baseLayer = nullptr; // a child
    std::vector<ZDKOSBonusCell*> cells; // down the columns, from the left
    std::vector<Doors> doors;
    std::vector<ZDKOSBonusCell*> locking; // in this spin, as far as they have stopped
    int pendingStops = 0;
};
