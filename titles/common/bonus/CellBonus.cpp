/*
 * Runs a bonus on a grid whose cells turn separately and can be locked with a prize.
 * setInitialCells locks the first ones; spinReels then takes a whole spin from the grid, books its
 * wins and sets the cells turning. Each stop comes back through reelStopped, and the last one
 * leads through allReelsStopped to the next spin or to the end. `current` and `turning` carry the
 * spin between these callbacks, so a spin must be over before the next one begins.
 */
#include "titles/common/bonus/CellBonus.h"

#include "base/Random.h"
#include "platform/android/UserDefaults.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/Actions.h"
#include "stage/Sprite.h"
#include "titles/common/TitlePictures.h"
#include "titles/common/bonus/BonusCell.h"
#include "titles/common/bonus/PrintedPrizes.h"
#include "ui/FillText.h"
#include "ui/Labels.h"

namespace {

constexpr float pauseAfterStop = 0.5f;
constexpr float bankingTime = 2;
constexpr float counterComes = 1.575f; // seconds into the transition

}

bool CellBonus::init(ZDReelsNode& title, const CellBonusDesign& design, const CellConfig& config)
{
    if (!init(title, design.game))
        return false;
    setName("Cell bonus");
    // Just the address is kept, so the design must outlive the bonus. The building steps below
    // read both it and the grid.
    this->design = &design;
    grid.emplace(config, design.rules);

    cellsLayer = stage::create<stage::Node>();
    cellsLayer->setVisible(false);
    addChild(cellsLayer);
    for (int column = 0; column < config.width; ++column)
        addColumn(column);
    covers = stage::create<ReelCovers>(title, design.covers, config.width);
    addChild(covers);
    addCounter();
    decorate();
    return true;
}

// --- the look

void CellBonus::addColumn(int column)
{
    const int columns = grid->config().width;
    const int rows = grid->config().height;
    const stage::Rect area = columnArea(*reels, column);
    const stage::Size size{area.size.width, area.size.height / static_cast<float>(rows)};
    const auto& [base, middleShadow, sideShadow] = design->columns;

    cellsLayer->addChild(stretchedPicture(*reels, base, area));
    for (int row = 0; row < rows; ++row) {
        // Cells are appended column by column and later found by the grid's cell number, so this
        // order must agree with cellAt.
        BonusCell* const cell = cells.emplace_back(makeCell(grid->cellAt(column, row), size));
        // Row 0 is the top one: with three rows of height 100 and a maxY of 300, the centres lie
        // at 250, 150 and 50.
        cell->setPosition(area.center().x,
                          area.maxY() - (static_cast<float>(row) + 0.5f) * size.height);
        cellsLayer->addChild(cell, 0, fillText("Bonus cell %d,%d ", {column, row}));
    }
    cellsLayer->addChild(stretchedPicture(*reels, column == columns / 2 ? middleShadow : sideShadow,
                                          area, column == columns - 1));
}

BonusCell* CellBonus::makeCell(int cell, stage::Size size)
{
    // Index 0 is the blank, so real prizes run from 1 to this one, and the list needs at least one
    // of them.
    const int lastPrize = grid->config().prizes.size() - 1;
    const auto bounced = [this, cell] {
        if (grid->prizeAt(cell) != 0)
            playTitleSound(*reels, design->sounds.prize);
    };
    // A passing face is the product of 0 or 1 and a real prize, so about half of them are blank.
    return stage::create<BonusCell>(
        size,
        BonusCell::Owner{.dress
                         = [this, cell](stage::Node* face, int prize) { dress(face, cell, prize); },
                         .passingPrize = [lastPrize] { return randi(0, 1) * randi(1, lastPrize); },
                         .bounced = bounced,
                         .stopped = [this, cell] { reelStopped(cell); }});
}

void CellBonus::dress(stage::Node* face, int, int prize)
{
    // An empty name adds no picture, which leaves the column's base visible behind the cell.
    if (const std::string& name = prize == 0 ? design->faces.blank : design->faces.prize;
        !name.empty())
        face->addChild(titlePicture(*reels, name));
    if (prize != 0)
        addAmount(face,
                  prizeNumbered(prize).kind == PrintedPrize::credits
                      ? formatSize(coinsOf(prize), true)
                      : prizeNumbered(prize).text);
}

void CellBonus::addAmount(stage::Node* face, const std::string& text) const
{
    const CellBonusDesign::Faces& faces = design->faces;
    // A wide text shrinks to maxWidth, and a narrow one isn't enlarged: at a limit of 80, a width
    // of 100 gives 0.8 and a width of 50 gives 1. The design's scale is multiplied in afterwards.
    if (stage::Label* const label
        = LabelAt(face, text, titleFont(*reels, faces.font), {}, {0.5f, 0.5f}, stage::Color::white))
        label->setScale(faces.scale
                        * std::min(1.0f, faces.maxWidth / label->getContentSize().width));
}

void CellBonus::addCounter()
{
    // A copy, since the short names are replaced by those of the title's sheet. Empty names stay
    // empty.
    ZDORPCSpinCounter::Pictures pictures = design->counter;
    for (std::string* name :
         {&pictures.base, &pictures.active, &pictures.inactive, &pictures.inUse})
        if (!name->empty())
            *name = titlePictureName(*reels, *name);
    counter = stage::create<ZDORPCSpinCounter>(reels, grid->config().spins, pictures);
    counter->setPosition(design->counterAt);
    counter->setOpacity(0);
    counter->setScale(0.66f);
    addChild(counter);
}

stage::FiniteTimeAction* CellBonus::transitionAction(bool entering)
{
    using namespace stage;
    const CoverTimes times(entering);
    // The counter waits unseen at 0.66 of its size, so on entering it grows past full size to
    // 1.25, dips to 0.8 and settles at 1.
    FiniteTimeAction* const pop
        = sequence({scaleTo(0.25f, 1.25f), scaleTo(0.05f, 0.8f), scaleTo(0.05f, 1)});
    // The cells appear or vanish in the callback between drop and rise, when the covers hide the
    // change.
    return together(
        {covers->transitionAction(entering, [this, entering] { cellsLayer->setVisible(entering); }),
         on(counter,
            entering ? sequence({wait(counterComes), together({fadeIn(0.2f), pop})})
                     : sequence({wait(times.move), fadeOut(times.hold / 2)}))});
}

// --- the start

void CellBonus::setInitialCells(const std::vector<Cell>& shown, const PrintedPrizes& printed)
{
    const UserDefaultsTogether oneSave;
    for (const Cell& place : shown) {
        const int cell = gridCellOf(place);
        const PrintedPrize* const wanted = printed.prizeAt(place);
        if (cell < 0 || !wanted)
            continue;
        // Credits are compared by their coins and other kinds by their text, since the printed
        // prize carries no index into the grid's list.
        const auto isWanted = [&](int prize) {
            return prizeNumbered(prize).kind == wanted->kind
                && (wanted->kind == PrintedPrize::credits
                        ? coinsOf(prize) == printed.coinsOf(*wanted)
                        : prizeNumbered(prize).text == wanted->text);
        };
        // The search runs downwards, so among equal prizes the highest index is taken. Without a
        // match it ends at 0, the blank, which is worth nothing.
        int prize = grid->config().prizes.size() - 1;
        while (prize > 0 && !isWanted(prize))
            --prize;
        // The lock must come before decideCell, which reads the prize back from the grid.
        grid->lock(cell, prize);
        cells[cell]->show(prize);
        decideCell(cell);
    }
}

// The row of a Cell counts one higher than the grid's: {2, 3} asks for column 2, row 2.
int CellBonus::gridCellOf(Cell cell) const { return grid->cellAt(cell.first, cell.second - 1); }

// --- a spin

std::int64_t CellBonus::coinsOf(int prize) const
{
    return prize == 0 ? 0 : prizeNumbered(prize).coins(reels->getSlot()->totalBet());
}

void CellBonus::decideCell(int cell) { owe(coinsOf(grid->prizeAt(cell))); }

int CellBonus::orderOf(int, int usual) const { return usual; }

void CellBonus::spinReels()
{
    const UserDefaultsTogether oneSave;
    // The result is fixed and its wins are owed before a cell turns, so the animation below merely
    // shows it.
    current = grid->spin();
    for (const auto& [cell, prize] : current.stops)
        if (prize != 0)
            decideCell(cell);
    decideSpin(current);

    // Takes the spin off at once; afterSpinAction corrects the number when the grid has given
    // spins back.
    counter->updateCounter(current.spinsBefore, current.spinsBefore - 1);
    // Must be set before the cells start, because reelStopped counts it down.
    turning = static_cast<int>(current.stops.size());
    // The more cells were locked, the later the order begins: with 6 locked, the turning cells get
    // 3, 4, 5 and so on.
    int order = current.lockedBefore / 2;
    for (const auto& [cell, prize] : current.stops)
        cells[cell]->spin(orderOf(cell, order++), prize, design->lastCellSpinsLong && turning == 1);
    // With no cell turning, no stop would ever arrive to carry the bonus on.
    if (turning == 0)
        after(pauseAfterStop, [this] { allReelsStopped(); });
}

void CellBonus::reelStopped(int cell)
{
    playTitleSound(*reels, design->sounds.stop);
    cellStopped(cell);
    if (--turning == 0)
        after(pauseAfterStop, [this] { allReelsStopped(); });
}

void CellBonus::allReelsStopped()
{
    const auto goOn = [this] { current.isLast ? end() : spinReels(); };
    runAction(stage::sequence({afterSpinAction(current), stage::call(goOn)}));
}

stage::FiniteTimeAction* CellBonus::afterSpinAction(const CellSpin& spin)
{
    using namespace stage;
    ActionList steps;
    // From 3 spins, 2 left is what the counter shows already. If 3 are left, it runs from 2 back
    // to 3, and the sequence waits as long as updateCounter says.
    if (spin.spinsAfter != spin.spinsBefore - 1)
        steps.push_back(wait(counter->updateCounter(spin.spinsBefore - 1, spin.spinsAfter)));
    if (spin.isLast || spin.startsAnew)
        steps.push_back(pulseLockedAction());
    if (spin.startsAnew) {
        // Called while the list is being built, so it begins before the pulse, whereas the sound
        // and the message wait for their turn in the sequence.
        showWon(bankingTime);
        steps.insert(steps.end(),
                     {titleSoundAction(*reels, design->sounds.anew),
                      call([this] { say(design->anewMessage, 1); }), wait(bankingTime)});
    }
    return sequence(steps);
}

stage::FiniteTimeAction* CellBonus::pulseLockedAction()
{
    stage::ActionList pulses{titleSoundAction(*reels, design->sounds.counted)};
    for (int cell = 0; cell < grid->size(); ++cell)
        if (grid->isLocked(cell))
            pulses.push_back(cells[cell]->pulseAction());
    return stage::together(pulses);
}
