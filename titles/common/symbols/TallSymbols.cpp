#include "titles/common/symbols/TallSymbols.h"

#include "base/Random.h"
#include "slot/engine/Slot.h"
#include "stage/drawing/SpriteFrame.h"
#include "ui/symbols/SymbolNode.h"

#include <algorithm>

TallSymbols::TallSymbols(ZDReelsNode& reels, Design design)
    : Mechanism(reels), design(std::move(design))
{
}

bool TallSymbols::isLongSymbol(std::uint8_t symbol) const
{
    return std::ranges::count(design.symbols, symbol, &Parts::marker) > 0;
}

const Reel& TallSymbols::visualReel(int reel)
{
    const Slot* const slot = reels.getSlot();
    const auto [copy, isNew] = visualReels.try_emplace({slot, reel}, slot->reelAt(reel));
    if (isNew)
        for (const auto& [marker, top, middle, bottom] : design.symbols)
            ZDReelsNode::replaceLongSymbol(copy->second, marker, top, middle, bottom);
    return copy->second;
}

void TallSymbols::createSymbols()
{
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
        reels.setSpinAction(reel, stage::create<DisplacingSpinAction>(reel, &reels));
}

void TallSymbols::mutateSymbols()
{
    if (!reels.getMutableSymbols().empty())
        visualReels.clear();
}

void TallSymbols::reelsStarted() { previousPositions = reels.getReelsPositions(); }

void TallSymbols::selectStartSpinPositions()
{
    for (int reel = 0; reel < static_cast<int>(previousPositions.size()); ++reel)
        spinQueue[reel] = leadIn(reel, previousPositions[reel]);
}

TallSymbols::Queue TallSymbols::leadIn(int reel, int previousStop)
{
    const Reel& strip = reels.getSlot()->reelAt(reel);
    const auto runUpFrom = [&](int start) {
        int run = 0;
        while (run < strip.length() && isLongSymbol(strip.symbolAt(start - run)))
            ++run;
        return run;
    };

    Queue queue;
    for (int above = 1, cut = runUpFrom(previousStop - 1); above <= cut; ++above)
        queue.push_back(visualReel(reel).symbolAt(previousStop - above));
    if (!queue.empty())
        queue.push_back(reels.getBlankSymbol());

    // The last three pictures are parts.
    const int lastFiller = std::max(2, static_cast<int>(reels.getSymbolPaths().size()) - 3);
    const int firstAfter = reels.column(reel).spinPosition - static_cast<int>(queue.size()) - 1;
    for (int cut = runUpFrom(firstAfter); cut > 0; --cut) {
        queue.push_back(static_cast<std::uint8_t>(randi(2, lastFiller)));
        queue.push_back(reels.getBlankSymbol());
    }
    return queue;
}

std::uint8_t TallSymbols::visualSymbolAt(Cell cell)
{
    const auto [reel, row] = cell;
    return visualReel(reel).symbolAt(reels.getSlot()->reelAt(reel).position() + row);
}

std::uint8_t TallSymbols::visualSpinSymbolAt(Cell cell)
{
    const Reel& strip = visualReel(cell.first);
    int& position = reels.column(cell.first).spinPosition;
    position = strip.normalize(position - 1);

    Queue& queue = spinQueue[cell.first];
    if (queue.empty())
        return strip.symbolAt(position);
    const std::uint8_t next = queue.front();
    queue.pop_front();
    return next;
}

stage::Vec2 TallSymbols::deltaForSymbol(std::uint8_t symbol) const
{
    for (const Parts& parts : design.symbols) {
        if (symbol == parts.top)
            return {0, -design.partOffset};
        if (symbol == parts.bottom)
            return {0, design.partOffset};
    }
    return {};
}

float TallSymbols::getSymbolHeight(const SymbolPictures::Frames& frames)
{
    float least = 0;
    for (const auto& frame : frames)
        if (frame && (least == 0 || frame->getUntrimmedSize().height < least))
            least = frame->getUntrimmedSize().height;
    return least;
}

void seatSymbol(ZDReelsNode& reels, int reel, int row)
{
    if (reels.spinning())
        return;
    SymbolNode* const node = reels.getSymbolNodeAt(reel, row);
    const stage::Vec2 step = reels.getSymbolOffset(reel);
    node->asNode()->setPosition(
        reels.getSymbolStartPos(reel) + reels.deltaForSymbol(node->symbol, reel)
        + stage::Vec2{static_cast<float>(reel) * step.x, -static_cast<float>(row) * step.y});
}

void TallSymbols::allReelsStopped(const std::function<void()>& stopped)
{
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
        for (int row = 0; row < reels.visualWindowHeight(); ++row)
            seatSymbol(reels, reel, row);
    stopped();
}

bool DisplacingSpinAction::init(int reel, ZDReelsNode* owner)
{
    reels = owner;
    return ZDSpinAction::init(reel, owner);
}

stage::Vec2 DisplacingSpinAction::getSymbolOffset(Cell cell, float position)
{
    const auto [reel, row] = cell;
    return ZDSpinAction::getSymbolOffset(cell, position)
        + reels->deltaForSymbol(reels->getSymbolNodeAt(reel, row)->symbol, reel);
}
