#pragma once

#include "slot/machine/SpinAction.h"

class ZDReelsNode;

// For a title whose `deltaForSymbol` moves some symbols off their cells.

// Where the symbol of a cell rests without that.
stage::Vec2 placeOfCell(const ZDReelsNode& reels, int reel, int row);

// Puts a cell's node, or all, where its symbol rests; not while reels spin.
void seatSymbol(ZDReelsNode& reels, int reel, int row);
void seatSymbols(ZDReelsNode& reels);

// Turns a reel with every symbol moved so.
class DisplacingSpinAction: public ZDSpinAction {
public:
    bool init(int reel, ZDReelsNode* owner);
    stage::Vec2 getSymbolOffset(Cell cell, float position) override;

private:
    ZDReelsNode* reels = nullptr;
};
