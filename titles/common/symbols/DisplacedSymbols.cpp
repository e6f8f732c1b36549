#include "titles/common/symbols/DisplacedSymbols.h"

#include "slot/machine/ZDReelsNode.h"
#include "ui/symbols/SymbolNode.h"

namespace {

stage::Vec2 deltaAt(ZDReelsNode& reels, int reel, int row)
{
    return reels.deltaForSymbol(reels.getSymbolNodeAt(reel, row)->symbol, row);
}

}

stage::Vec2 placeOfCell(const ZDReelsNode& reels, int reel, int row)
{
    const stage::Vec2 step = reels.getSymbolOffset(reel);
    return reels.getSymbolStartPos(reel)
        + stage::Vec2(static_cast<float>(reel) * step.x, -static_cast<float>(row) * step.y);
}

void seatSymbol(ZDReelsNode& reels, int reel, int row)
{
    if (!reels.spinning())
        reels.symbolSpriteAt(reel, row)->setPosition(placeOfCell(reels, reel, row)
                                                     + deltaAt(reels, reel, row));
}

void seatSymbols(ZDReelsNode& reels)
{
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
        for (int row = 0; row < reels.visualWindowHeight(); ++row)
            seatSymbol(reels, reel, row);
}

bool DisplacingSpinAction::init(int reel, ZDReelsNode* owner)
{
    reels = owner;
    return ZDSpinAction::init(reel, owner);
}

stage::Vec2 DisplacingSpinAction::getSymbolOffset(Cell cell, float position)
{
    return ZDSpinAction::getSymbolOffset(cell, position) + deltaAt(*reels, cell.first, cell.second);
}
