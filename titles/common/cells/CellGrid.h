#pragma once

#include "titles/common/prizes/PrintedPrize.h"

#include <functional>
#include <optional>

// How the cell bonuses differ in their rules.
struct CellRules {
    enum FullGrid {
        ends,
        endsWithFullCounter,
        endsWithEmptyCounter,
        startsAnew, // its prizes are banked, and it is played again from empty
        goesOn // for a grid with a cell that the title unlocks again
    };

    FullGrid fullGrid = ends;
    // While fewer than three cells are locked, a spin locks no more than make three, and the last
    // spin at least one.
    bool assuresThree = false;
    PrizeKinds kinds{};
};

// Of a grid that fits into the frames about the reels.
struct GridSize {
    static GridSize read(const Definition& feature); // its "window"

    int cells() const { return width * height; }

    int width = 0;
    int height = 0;
};

// The "feature" of a definition's "bonus".
struct CellConfig: GridSize {
    // "window", "Spins" and "Prizes".
    static CellConfig read(const Definition& feature, const CellRules& rules);
    // For a title that finds its prizes under another key.
    static CellConfig read(const Definition& feature, const CellRules& rules, PrizeTable prizes);

    int spins = 0;
    PrizeTable prizes; // in total bets; the first is the blank, which never locks
};

// One spin of a grid, decided at its start.
struct CellSpin {
    struct Stop {
        int cell = 0;
        int prize = 0; // 0: the blank
    };

    std::vector<Stop> stops{}; // of the cells that turn, in their order
    int lockedBefore = 0;
    // The counter; while the cells turn it shows one less than before.
    int spinsBefore = 0;
    int spinsAfter = 0;
    bool fillsGrid = false;
    bool startsAnew = false;
    bool isLast = false;
};

// The rules of a cell bonus, without any picture: every free cell draws a prize or the blank, a
// prize locks its cell and brings all spins back. Cells count down the columns, from the left.
class CellGrid {
public:
    CellGrid(CellConfig config, CellRules rules);

    const CellConfig& config() const { return own; }
    int size() const { return own.cells(); }
    int cellAt(int column, int row) const; // -1 outside the grid
    bool isLocked(int cell) const { return locked[cell]; }
    int lockedCount() const;
    int prizeAt(int cell) const { return prizes[cell]; }

    void lock(int cell, int prize);
    void unlock(int cell) { locked[cell] = false; }
    CellSpin spin();

    // For a cell with a table of its own: answers its prize's number, 0 for the blank.
    std::function<std::optional<int>(int cell)> ownDraw;

private:
    std::vector<CellSpin::Stop> drawStops() const;
    void drawTowardsThree(std::vector<CellSpin::Stop>& stops) const;

    CellConfig own;
    CellRules rules;
    std::vector<bool> locked;
    std::vector<int> prizes;
    int spinsLeft = 0;
    bool isBanked = false;
};
