// The symbols on the reels: their columns and pictures, which one shows where, and how a machine's
// strips change from spin to spin.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/ZDSymbolAnimation.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "slot/machine/definition/SlotRecord.h"
#include "stage/drawing/SpriteFrame.h"
#include "stage/nodes/ClipNode.h"
#include "ui/Layout.h"

#include <algorithm>
#include <limits>

namespace {

constexpr int frontmostZ = 10;

}

const SymbolPictures::Frames& ZDReelsNode::preCreateSymbols()
{
    pictures.make(titleSheet.get(), symbolPaths);
    return pictures.getFrames();
}

stage::Rect ZDReelsNode::symbolImgsRectForIx(int index, bool blurred) const
{
    return pictures.rectFor(index, blurred);
}

// Gives each reel a clip of its own and a node in it that carries the symbols. mkReelsArea must
// have set reelsAreaSize before, since the row distance comes from it: an area 300 high and
// symbols of 100 give 150 - 40 = 110.
void ZDReelsNode::createSymbols()
{
    const float height = getSymbolHeight(preCreateSymbols());
    const stage::Vec2 offset{reelWidth + reelGap, reelsAreaSize.height / 2 - 0.4f * height};
    const stage::Vec2 start{reelsX + reelWidth / 2,
                            reelMargin + reelsBaseY + reelsAreaSize.height / 2 + 2 * offset.y};
    for (int reel = 0; reel < visualWindowWidth(); ++reel) {
        const stage::Vec2 corner{reelsX + reelMargin + static_cast<float>(reel) * offset.x,
                                 reelsBaseY + reelMargin};
        const stage::Size size{reelWidth - 2 * reelMargin, reelsAreaSize.height};
        Column& column = columns[reel];
        column.clip = stage::create<stage::RectClip>(stage::Rect(corner, size));
        column.clip->setName("Reel " + std::to_string(reel) + " ");
        column.node = stage::create<stage::Node>();
        column.clip->addChild(column.node);
        symbolLayer->addChild(column.clip);
        createSymbols(start, offset, {height, height}, column.node, reel);
    }
    tell(&Mechanism::symbolsMade);
}

// Makes one symbol more than the window has rows, for the hidden cell of the spin. The geometry
// goes into members that other methods read, such as wayOfPayLine, and is the same for every reel.
void ZDReelsNode::createSymbols(stage::Vec2 start, stage::Vec2 offset, stage::Size size,
                                stage::Node* parent, int reel)
{
    symbolStart = start;
    symbolOffset = offset;
    symbolSize = size;
    const int hiddenRow = visualWindowHeight();
    for (int row = 0; row <= hiddenRow; ++row) {
        SymbolNode* const symbol = createSymbolNode(reel, row);
        symbol->asNode()->setPosition(start.x + static_cast<float>(reel) * offset.x,
                                      start.y - static_cast<float>(row) * offset.y);
        // Lower rows lie in front, or upper ones with reverseSymbolOrder, until reorderSymbol
        // gives new orders.
        parent->addChild(symbol->asNode(),
                         frontmostZ + (reverseSymbolOrder ? hiddenRow - row : row));
        columns[reel].symbols[row] = symbol;
        setMatchAction(reel, row, stage::create<ZDSymbolAnimation>());
    }
    setSpinAction(reel, stage::create<ZDSpinAction>(reel, this));
}

SymbolNode* ZDReelsNode::createSymbolNode(int reel, int row)
{
    auto* const symbol = stage::create<ZDSymbolSprite>(this);
    symbol->setName("Symbol (" + std::to_string(reel) + "," + std::to_string(row) + ")");
    return symbol;
}

float ZDReelsNode::getSymbolHeight(const SymbolPictures::Frames& frames)
{
    return frames.empty() || !frames.back() ? 0 : frames.back()->getUntrimmedSize().height;
}

// Lets two neighbouring columns share one reel's place, so it needs the clips and nodes that
// createSymbols makes. At the end it replaces their spin actions with paired ones.
void ZDReelsNode::placeTwoSymbolsPerReel()
{
    const float overlap = pick(10.0f, 4.0f);
    const float shift = pick(50.0f, 22.0f);
    for (int pair = 0; pair < pairedReelsCount(); ++pair) {
        const auto left = static_cast<float>(pair);
        // Read before the clip is narrowed below. A reel 200 wide with an overlap of 10 gives
        // halves of 110, the second 90 further right, so they share 20 in the middle.
        const stage::Size whole = clippingRectangle(2 * pair)->getClippingRegion().size;
        const stage::Size half{whole.width / 2 + overlap, whole.height};
        const stage::Vec2 corner{reelsX + reelMargin + left * (reelWidth + reelGap),
                                 reelsBaseY + reelMargin};
        clippingRectangle(2 * pair)->setClippingRegion({corner, half});
        clippingRectangle(2 * pair + 1)
            ->setClippingRegion({corner + stage::Vec2(half.width - 2 * overlap, 0), half});
        // Symbols stand at their own column's x: columns 4 and 5 are pulled back by 2 and 3 reel
        // steps to the place of reel 2, then moved apart by `shift`.
        clippedNode(2 * pair)->setPositionX(-left * symbolOffset.x - shift);
        clippedNode(2 * pair + 1)->setPositionX(-(left + 1) * symbolOffset.x + shift);
    }
    for (int reel = 0; reel < visualWindowWidth(); ++reel)
        setSpinAction(reel, stage::create<ZDPairedSpinAction>(reel, this));
}

int ZDReelsNode::visualWindowWidth() const { return slot->window().width(); }
int ZDReelsNode::visualWindowHeight() const { return slot->window().height(); }
int ZDReelsNode::visualSymbolHeight(int) { return slot->window().height(); }

SymbolNode* ZDReelsNode::getSymbolNodeAt(int reel, int row) const
{
    return columns[reel].symbols[row];
}

stage::Node* ZDReelsNode::symbolSpriteAt(int reel, int row)
{
    return getSymbolNodeAt(reel, row)->asNode();
}

stage::Vec2 ZDReelsNode::deltaForSymbol(std::uint8_t symbol)
{
    stage::Vec2 delta;
    for (Mechanism* mechanism : mechanisms)
        delta = delta + mechanism->deltaForSymbol(symbol);
    return delta;
}

// Each mechanism gets what the one before it made of the symbol, so their order counts.
std::uint8_t ZDReelsNode::visualSymbolAt(Cell cell)
{
    std::uint8_t shown = slot->window().symbolAt(cell);
    for (Mechanism* mechanism : mechanisms)
        shown = mechanism->visualSymbolAt(cell, shown);
    return shown;
}

// Moves the reel's strip position back by one before it reads, so that a call for each cell coming
// in shows the strip running downwards. It is no mere query: an extra call shifts the symbols that
// follow.
std::uint8_t ZDReelsNode::visualSpinSymbolAt(Cell cell)
{
    const Reel& strip = slot->reelAt(cell.first);
    int& position = columns[cell.first].spinPosition;
    position = strip.normalize(position - 1);
    std::uint8_t shown = strip.symbolAt(position);
    for (Mechanism* mechanism : mechanisms)
        shown = mechanism->visualSpinSymbolAt(cell, shown);
    return shown;
}

// A reel shows a strip's piece of its column's height in each lap, so that the strip that the
// player sees runs into the drawn stop.
void ZDReelsNode::selectStartSpinPositions()
{
    for (int reel = 0; reel < visualWindowWidth(); ++reel) {
        const Reel& strip = slot->reelAt(reel);
        const int laps = getSpinAction(0)->loopCountForOrder(reel);
        // Each lap uses up one symbol more than the window has rows. With 3 rows, 10 laps and the
        // stop at 7 the start is 47, and after 40 steps back the strip is at 7 again.
        columns[reel].spinPosition
            = strip.normalize(laps * (slot->window().height() + 1) + strip.position());
    }
}

void ZDReelsNode::setSymbol(std::uint8_t symbol, int reel, int row)
{
    SymbolNode* const node = getSymbolNodeAt(reel, row);
    node->setSymbol(symbol);
    node->setBlurred(isSpinningReel(reel));
    reorderSymbol(node->asNode(), reel, row);
    // The mechanisms are told last, when picture, blur and order are in place.
    tell(&Mechanism::symbolSet, reel, row);
}

// Each symbol set gets the next place behind the one before it, or in front with
// reverseSymbolOrder, moved by what zOrderForSymbol adds.
void ZDReelsNode::reorderSymbol(stage::Node* symbol, int reel, int row)
{
    int& z = columns[reel].nextZ;
    symbol->setLocalZ(z + zOrderForSymbol(slot->window().symbolAt(reel, row)));
    z += reverseSymbolOrder ? 1 : -1;
}

// Goes from the bottom row up, as the cells come in during a spin, so that reorderSymbol leaves
// the same rows in front.
void ZDReelsNode::updateSymbols()
{
    for (int reel = 0; reel < visualWindowWidth(); ++reel)
        for (int row = visualWindowHeight() - 1; row >= 0; --row)
            setSymbol(visualSymbolAt(cellAt(reel, row)), reel, row);
}

stage::FiniteTimeAction* ZDReelsNode::getMatchAction(int reel, int row) const
{
    return columns[reel].matchActions[row].get();
}

void ZDReelsNode::setMatchAction(int reel, int row, stage::FiniteTimeAction* action)
{
    columns[reel].matchActions[row] = action;
}

ZDSpinAction* ZDReelsNode::getSpinAction(int reel) const { return columns[reel].spinAction.get(); }

void ZDReelsNode::setSpinAction(int reel, ZDSpinAction* action)
{
    columns[reel].spinAction = action;
}

void ZDReelsNode::setSymbolAction(ZDAnimType kind, std::uint8_t symbol,
                                  stage::FiniteTimeAction* action)
{
    symbolActions[{kind, symbol}] = action;
}

// Takes the visible symbol nearest to the point, however far off it is; of two equally near the
// first found stays. Distances are measured in the world because columns may have been shifted, as
// placeTwoSymbolsPerReel does.
Cell ZDReelsNode::cellAtPosition(stage::Vec2 world)
{
    Cell nearest;
    float least = std::numeric_limits<float>::max();
    for (int reel = 0; reel < visualWindowWidth(); ++reel)
        for (int row = 0; row < visualWindowHeight(); ++row) {
            const stage::Node* const symbol = symbolSpriteAt(reel, row);
            const float distance
                = symbol->getParent()->toWorld(symbol->getPosition()).distanceTo(world);
            if (distance < least) {
                least = distance;
                nearest = cellAt(reel, row);
            }
        }
    return nearest;
}

void ZDReelsNode::symbolAnimationStarted(stage::Sprite* picture)
{
    movingSymbols.emplace_back(picture);
}

bool ZDReelsNode::hasSymbolOnReel(std::uint8_t symbol, int reel, int* row) const
{
    return hasSymbolOnReel([symbol](std::uint8_t shown) { return shown == symbol; }, reel, row);
}

// Goes by the slot's window, not by what the mechanisms show, and passes over masked-out cells.
// `row` gets the topmost match and stays untouched when there is none.
bool ZDReelsNode::hasSymbolOnReel(const SymbolTest& test, int reel, int* row) const
{
    const Window& window = slot->window();
    for (int i = 0; i < window.height(); ++i) {
        if (!window.notMaskedOut(reel, i) || !test(window.symbolAt(reel, i)))
            continue;
        if (row)
            *row = i;
        return true;
    }
    return false;
}

// The int is compared as it is, so a number such as -1 fits no symbol and gives 0.
int ZDReelsNode::symbolCountOnWindow(int symbol, int reel) const
{
    return symbolCountOnWindow([symbol](std::uint8_t shown) { return shown == symbol; }, reel);
}

int ZDReelsNode::symbolCountOnWindow(const SymbolTest& test, int reel) const
{
    const Window& window = slot->window();
    int count = 0;
    for (int row = 0; row < window.height(); ++row)
        count += window.notMaskedOut(reel, row) && test(window.symbolAt(reel, row));
    return count;
}

std::vector<Cell> ZDReelsNode::cellsOf(const MatchedPrize* prize) const
{
    std::vector<Cell> cells;
    slot->window().coordsFor(prize->cells, cells);
    return cells;
}

Reel& ZDReelsNode::getOriginalReel(int reel) { return currentRecord().unmutatedReels[reel]; }

const std::map<std::uint8_t, std::uint8_t>& ZDReelsNode::getMutatedSymbols()
{
    return currentRecord().mutations;
}

const std::vector<MutateSymbolsRule>& ZDReelsNode::getMutableSymbols()
{
    return currentRecord().rules;
}

// The order counts: the strips change first, then the bonus symbols are counted on them, and the
// mechanisms hear of it when both are done.
void ZDReelsNode::mutateSymbols()
{
    currentRecord().mutate();
    // Strips that never change are looked at once.
    if (countedSlot != slot || !getMutableSymbols().empty())
        countBonusSymbols();
    tell(&Mechanism::stripsChanged);
}

// Tries every stop of a strip and keeps the highest number of bonus symbols that the window can
// show. With 3 open rows and bonus symbols at 4 and 6 only, stop 4 shows both, so the reel's most
// is 2.
void ZDReelsNode::countBonusSymbols()
{
    countedSlot = slot;
    const Window& window = slot->window();
    for (int reel = 0; reel < window.width(); ++reel) {
        const Reel& strip = slot->reelAt(reel);
        int most = 0;
        for (int stop = 0; stop < strip.length(); ++stop) {
            int count = 0;
            // Near the strip's end stop + row passes its length, so symbolAt must wrap around.
            for (int row = 0; row < window.height(); ++row)
                count
                    += window.notMaskedOut(reel, row) && strip.symbolAt(stop + row) == bonusSymbol;
            most = std::max(most, count);
        }
        columns[reel].mostBonusSymbols = most;
    }
}

// Turns a marker and the two symbols after it into a three-part symbol: with marker 9, the strip 9
// 9 9 5 becomes top, middle, bottom, 5. The index moves over the new parts, so that none of them
// is taken for a marker. A marker in the last two places stays, since the parts don't run over the
// strip's end.
void ZDReelsNode::replaceLongSymbol(Reel& reel, std::uint8_t marker, std::uint8_t top,
                                    std::uint8_t middle, std::uint8_t bottom)
{
    for (int i = 0; i < reel.length() - 2; ++i) {
        if (reel.symbolAt(i) != marker)
            continue;
        reel.setSymbolAt(i++, top);
        reel.setSymbolAt(i++, middle);
        reel.setSymbolAt(i, bottom);
    }
}
