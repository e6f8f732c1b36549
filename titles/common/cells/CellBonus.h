#pragma once

#include "titles/common/cells/CellBonusDesign.h"

class BonusCell;
class PrintedPrizes;

// The bonus of cells that spin one by one and lock on a prize; `CellGrid` has its rules, and
// WithCellBonus.h tells how a title gets one. After one press it plays by itself. A prize is owed
// from the spin that draws it, and comes to the win label when the grid is counted.
//
// As it stands it pays credits. For pots, multipliers or cells of another look a title derives from
// it and overrides the hooks.
class CellBonus: public BonusGame {
public:
    using BonusGame::init;
    bool init(ZDReelsNode& title, const CellBonusDesign& design, const CellConfig& config);
    // Those of the reels' cells that show a printed prize start locked with it.
    void setInitialCells(const std::vector<Cell>& cells, const PrintedPrizes& printed);

protected:
    // -- Rules.
    // Owes what a cell has won by locking, at the start or in a spin: here its credits.
    virtual void decideCell(int cell);
    // After those of a spin, before anything turns: what the whole grid wins, as a pot when it is
    // full.
    virtual void decideSpin(const CellSpin&) {}
    // The grid's cell under one of the reels, or -1; here the same column, and row 1 is the top.
    virtual int gridCellOf(Cell cell) const;
    // The number with which a symbol's prize starts there; here that of an equal one, or else 0.
    virtual int startPrize(int cell, const PrintedPrize& printed, std::int64_t coins) const;
    virtual int orderOf(int cell, int usual) const;

    // -- Looks.
    // For faces, columns and counter; here of the title's sheet.
    virtual stage::Sprite* picture(const std::string& name) const;
    virtual int passingPrize(int cell) const;
    // Fills an empty face of a cell; here with the blank's picture or the amount.
    virtual void dress(stage::Node* face, int cell, int prize);
    void addAmount(stage::Node* face, const std::string& text) const;
    // The grid and the counter are there, and no cell has turned yet.
    virtual void decorate() {}
    void spinClicked() override { spinReels(); }
    virtual void cellStopped(int /*cell*/) {}
    // What the player sees between the stop and the next spin or the end.
    virtual stage::FiniteTimeAction* afterSpinAction(const CellSpin& spin);
    stage::FiniteTimeAction* pulseLockedAction();

    const PrintedPrize& prizeNumbered(int prize) const
    {
        return grid->config().prizes.values[prize];
    }
    std::int64_t coinsOf(int prize) const; // 0 for the blank
    struct Numbers {
        int first = 0;
        int end = 0;
    };
    // The first of these prizes that equals the wanted one; 0 for none.
    int numberAmong(Numbers numbers, const PrintedPrize& wanted, std::int64_t coins) const;

    const CellBonusDesign* design = nullptr;
    std::optional<CellGrid> grid;
    std::vector<BonusCell*> cells; // in `cellsLayer`
    // Children.
    stage::Node* cellsLayer = nullptr;
    ReelCovers* covers = nullptr;
    ZDORPCSpinCounter* counter = nullptr;

private:
    BonusCell* makeCell(int cell, stage::Size size);
    void squeezeCells(const CellBonusDesign::Span& span);
    void addCounter();
    stage::FiniteTimeAction* transitionAction(bool entering) override;
    void spinReels();
    void reelStopped(int cell);
    void allReelsStopped();

    CellSpin current;
    int turning = 0; // cells
};
