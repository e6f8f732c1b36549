#pragma once

#include "slot/machine/course/Mechanism.h"
#include "stage/Geometry.h"

#include <functional>
#include <map>
#include <set>

namespace stage {
class Node;
}

class Slot;
class SymbolNode;

// After the reels have stopped, some slide on by whole rows, so that a certain symbol comes to lie
// in a band of rows; only then is the play matched and paid. Titles derive from it for their own
// rules and looks.
class WithNudge: public Mechanism {
public:
    using Done = std::function<void()>;
    using Mechanism::Mechanism;

    std::set<std::uint8_t> nudgeSymbols{1};
    int rowFrom = 1;
    int rowTo = 3;
    float nudgeTime = 0.7f; // of one symbol's slide

    // Nodes for symbols that slide in from outside; children of the reel's clipped node. A reel
    // that has none when the machine is drawn gets one.
    void addExtraSymbolAtReel(int reel, SymbolNode* symbol);
    const std::vector<SymbolNode*>& getExtraSymbols(int reel) { return extraSymbols[reel]; }
    // The rows by which each reel moves down in this play; upwards they are negative.
    const std::vector<int>& getNudgeAmounts() const { return nudgeAmounts; }

    void draw() override;
    void willPlay() override;
    void didPlay() override;
    void allReelsStopped(const Done& stopped) override;

protected:
    // Fills `nudgeAmounts`, which are all 0, from the window as it was drawn. False: no reel moves.
    virtual bool calculateNudgeAmounts();
    // Here the symbols go to the band's far end.
    virtual int amountFor(int reel) const;
    bool anyReelMoves() const;
    virtual void nudgeReels(const Done& then);
    // Moves the slot's stops, and nothing else: it is tried out beforehand.
    virtual void nudgeUpdateSlot();
    // Before the reels turn, while the slot stands as it will after the slide.
    virtual void promiseNudgedPrizes();
    virtual void customMatchPrizes();
    virtual bool needExtraSymbol(int amount, int row, int targetRow);
    // Here the reel's first one, showing the symbol that comes in. Null leaves the row out.
    virtual SymbolNode* getExtraSymbol(int reel, int row, int amount);
    // The node leaves one cell and carries the symbol of the other.
    virtual void nudgeSymbol(Cell from, Cell to, stage::Node* node, stage::Vec2 move, float time,
                             float delay, const Done& done);
    // Whether this reel's turn and bounce add to the wait before the prizes, moving or not.
    virtual bool isWaitedFor(int /*reel*/) const { return true; }
    virtual void nudgeFinished() {}

    // Slides one reel's nodes; the slot has moved already.
    void slideReel(int reel, int amount, float delay);
    static float delayOf(int reel);
    Slot* getSlot() const;

    std::vector<int> nudgeAmounts;

private:
    void slideRow(int reel, int row, int amount, float delay);

    std::map<int, std::vector<SymbolNode*>> extraSymbols;
    bool nudgePending = false;
};
