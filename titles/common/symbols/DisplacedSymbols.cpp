/*
 * Shifts symbols from their cells by the same delta at rest and in motion. `symbolsMade` gives the
 * reels a spin action that adds it to the moving offset, while `symbolSet` adds it to the resting
 * place.
 */
#include "titles/common/symbols/DisplacedSymbols.h"

#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDReelsNode.h"
#include "ui/symbols/SymbolNode.h"

namespace {

stage::Vec2 deltaAt(ZDReelsNode& reels, int reel, int row)
{
    // Asks for the symbol the node shows now, so the delta follows when the node gets another one.
    return reels.deltaForSymbol(reels.getSymbolNodeAt(reel, row)->symbol, row);
}

class DisplacingSpinAction: public ZDSpinAction {
public:
    bool init(int reel, ZDReelsNode* owner)
    {
        // Set before the base's `init`, so that `getSymbolOffset` has its owner should it be
        // called from there.
        reels = owner;
        return ZDSpinAction::init(reel, owner);
    }
    stage::Vec2 getSymbolOffset(Cell cell, float position) override
    {
        return ZDSpinAction::getSymbolOffset(cell, position)
            + deltaAt(*reels, cell.first, cell.second);
    }

private:
    ZDReelsNode* reels = nullptr;
};

}

stage::Vec2 placeOfCell(const ZDReelsNode& reels, int reel, int row)
{
    const stage::Vec2 step = reels.getSymbolOffset(reel);
    // Rows count downwards while y grows upwards, hence the minus: with a step of (100, 80), reel
    // 2 and row 1 lie at (200, -80) from the reel's start.
    return reels.getSymbolStartPos(reel)
        + stage::Vec2(static_cast<float>(reel) * step.x, -static_cast<float>(row) * step.y);
}

void DisplacedSymbols::symbolsMade()
{
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
        reels.setSpinAction(reel, stage::create<DisplacingSpinAction>(reel, &reels));
}

void DisplacedSymbols::symbolSet(int reel, int row)
{
    // During a spin the spin action places the symbols.
    if (!reels.spinning())
        reels.symbolSpriteAt(reel, row)->setPosition(placeOfCell(reels, reel, row)
                                                     + deltaAt(reels, reel, row));
}

void DisplacedSymbols::allReelsStopped(const std::function<void()>& stopped)
{
    // Catches up on the cells that `symbolSet` passed over during the spin, before `stopped` lets
    // the play go on.
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
        for (int row = 0; row < reels.visualWindowHeight(); ++row)
            symbolSet(reel, row);
    stopped();
}
