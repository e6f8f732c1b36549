/*
 * Works out after each play by how many rows the reels must slide, and slides the symbol nodes
 * that far once the reels have stopped. didPlay fixes the amounts, moves the slot's stops for a
 * moment to have the prizes promised, and puts them back; allReelsStopped moves them for good and
 * animates the nodes to match. Prizes are matched in didPlay when no reel moves, otherwise only
 * after that final move. nudgeAmounts and nudgePending carry the plan from the play to the stop.
 */
#include "slot/machine/mixins/WithNudge.h"

#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "ui/Layout.h"
#include "ui/symbols/SymbolNode.h"

#include <algorithm>

namespace {

constexpr float reelDelay = 0.05f; // of each reel after the one before it
// The two bounce moves of nudgeSymbol, 0.1 + 0.05 seconds; nudgeReels counts on their sum, so they
// have to change together.
constexpr float bounceTime = 0.15f;
constexpr float lastRest = 0.1f;
constexpr Length overshoot{.tablet = 14, .phone = 7};

}

Slot* WithNudge::getSlot() const { return reels.getSlot(); }

void WithNudge::addExtraSymbolAtReel(int reel, SymbolNode* symbol)
{
    extraSymbols[reel].push_back(symbol);
}

float WithNudge::delayOf(int reel) { return reelDelay * static_cast<float>(reel); }

void WithNudge::draw()
{
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel) {
        if (!extraSymbols[reel].empty())
            continue;
        SymbolNode* const extra = reels.createSymbolNode(reel, 0);
        extra->asNode()->setName("Extra symbol 0");
        extra->asNode()->setVisible(false);
        reels.clippedNode(reel)->addChild(extra->asNode());
        addExtraSymbolAtReel(reel, extra);
    }
}

void WithNudge::willPlay() { reels.settleLater(); }

void WithNudge::didPlay()
{
    nudgeAmounts.assign(getSlot()->window().width(), 0);
    nudgePending = calculateNudgeAmounts();
    if (!nudgePending) {
        customMatchPrizes();
        return;
    }
    // The result is decided now, though the reels first stop where they were drawn.
    const std::vector<int> drawn = reels.getReelsPositions();
    nudgeUpdateSlot();
    promiseNudgedPrizes();
    // Without this the reels would stop at the shifted places, and nudgeReels would shift the slot
    // a second time.
    for (std::size_t reel = 0; reel < drawn.size(); ++reel)
        getSlot()->reels()[reel].setPosition(drawn[reel]);
}

bool WithNudge::calculateNudgeAmounts()
{
    for (int reel = 0; reel < getSlot()->window().width(); ++reel)
        nudgeAmounts[reel] = amountFor(reel);
    return anyReelMoves();
}

// Gathers the band's rows that show a nudge symbol. With rows 1 to 3, a symbol in row 1 alone
// gives 3 - 1 = 2 down, one in row 3 alone gives 1 - 3 = -2 up, and rows 2 and 3 together give -1.
// Where both row 1 and row 3 have one, the result is 0.
int WithNudge::amountFor(int reel) const
{
    std::vector<int> rows;
    for (int row = rowFrom; row <= rowTo; ++row)
        if (nudgeSymbols.contains(getSlot()->window().symbolAt(reel, row)))
            rows.push_back(row);
    if (rows.empty())
        return 0;
    return rows.back() < rowTo ? rowTo - rows.back() : rowFrom - rows.front();
}

bool WithNudge::anyReelMoves() const
{
    return std::ranges::any_of(nudgeAmounts, [](int amount) { return amount != 0; });
}

void WithNudge::allReelsStopped(const Done& stopped)
{
    if (std::exchange(nudgePending, false))
        nudgeReels(stopped);
    else
        stopped();
}

void WithNudge::nudgeUpdateSlot()
{
    for (std::size_t reel = 0; reel < nudgeAmounts.size(); ++reel) {
        Reel& strip = getSlot()->reels()[reel];
        strip.setPosition(strip.position() - nudgeAmounts[reel]);
    }
}

void WithNudge::promiseNudgedPrizes() { reels.promisePrizes(); }

void WithNudge::customMatchPrizes() { reels.settle(); }

void WithNudge::nudgeReels(const Done& then)
{
    reels.stopSpinSound();
    // The stops must move before slideReel, which reads the new cells, and before the prizes are
    // matched.
    nudgeUpdateSlot();
    float time = nudgeTime;
    for (int reel = 0; reel < getSlot()->window().width(); ++reel) {
        slideReel(reel, nudgeAmounts[reel], delayOf(reel));
        // The delays are added up, not overlapped: five waited reels give 0.7 + 0.5 + 5 * 0.15 =
        // 1.95 seconds, well past the last bounce at 1.05.
        if (isWaitedFor(reel))
            time += delayOf(reel) + bounceTime;
    }
    customMatchPrizes();
    const auto finish = [this, then] {
        nudgeFinished();
        then();
    };
    reels.postCallback(finish, time + lastRest);
}

void WithNudge::slideReel(int reel, int amount, float delay)
{
    if (amount != 0)
        for (int row = getSlot()->window().height(); row >= 0; --row)
            slideRow(reel, row, amount, delay);
}

void WithNudge::slideRow(int reel, int row, int amount, float delay)
{
    const int hiddenRow = getSlot()->window().height();
    // The hidden row is part of the cycle: with 3 rows in the window and 2 down, row 3 goes to 5 %
    // 4 = 1. Upwards, the remainder stays negative for rows that leave: row 0 with -2 gives -2.
    const int target = (amount + row) % (hiddenRow + 1);
    const stage::Vec2 step = reels.getSymbolOffset(0);
    const stage::Vec2 top = reels.getSymbolStartPos(0)
        + reels.deltaForSymbol(reels.visualSymbolAt(cellAt(reel, target)), target)
        + stage::Vec2(static_cast<float>(reel) * step.x, 0);
    const auto rowsAbove
        = [&](int rows) { return top + stage::Vec2(0, static_cast<float>(rows) * step.y); };

    stage::Node* node = nullptr;
    Done done;
    if (needExtraSymbol(amount, row, target)) {
        SymbolNode* const extra = getExtraSymbol(reel, row, amount);
        if (!extra)
            return;
        node = extra->asNode();
        node->setPosition(rowsAbove(amount < 0 ? -row : target));
        done = [node] { node->setVisible(false); };
    } else {
        node = reels.symbolSpriteAt(reel, row);
        node->setPosition(rowsAbove(row < hiddenRow ? -row : 1));
        reels.getSymbolNodeAt(reel, row)->setBlurred(false);
        done = [this, node, reel, row, place = node->getPosition()] {
            node->setPosition(place);
            reels.setSymbol(reels.visualSymbolAt(cellAt(reel, row)), reel, row);
        };
    }
    node->setVisible(true);
    nudgeSymbol(cellAt(reel, row), cellAt(reel, target), node,
                {0, -static_cast<float>(amount) * step.y}, nudgeTime, delay, done);
}

// With amounts from -2 to 2 this is true for the hidden row at most. At a height of 3, 2 down
// gives 3 + 2 > 4; 1 down gives 4 > 4, which is false, so slideRow starts the hidden row's own
// node one row above the window instead.
bool WithNudge::needExtraSymbol(int amount, int row, int targetRow)
{
    const int height = getSlot()->window().height();
    return amount < 0 ? targetRow - amount >= height : amount >= 1 && row + amount > height + 1;
}

SymbolNode* WithNudge::getExtraSymbol(int reel, int row, int amount)
{
    if (extraSymbols[reel].empty())
        return nullptr;
    SymbolNode* const extra = extraSymbols[reel].front();
    const int height = getSlot()->window().height();
    extra->setSymbol(reels.visualSymbolAt(cellAt(reel, (row + amount) % (height + 1))));
    const bool fromAbove = amount > 0;
    const int neighbourZ = reels.symbolSpriteAt(reel, fromAbove ? 0 : height - 1)->getLocalZ();
    // Continues the stacking of the rows: unless the order is reversed, a symbol from above goes
    // behind the top row and one from below goes in front of the bottom row.
    extra->asNode()->setLocalZ(neighbourZ + (fromAbove == reels.reverseSymbolOrder ? 1 : -1));
    return extra;
}

void WithNudge::nudgeSymbol(Cell, Cell, stage::Node* node, stage::Vec2 move, float time,
                            float delay, const Done& done)
{
    using namespace stage;
    node->runAction(sequence({wait(delay), easeIn(moveBy(time, move), 2),
                              easeIn(moveBy(0.1f, {0, overshoot}), 2),
                              easeIn(moveBy(0.05f, {0, -overshoot.get()}), 2), call(done)}));
}
