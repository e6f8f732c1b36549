/*
 * Plays the bonus by itself from the first spin to the end. `spinReels` has the grid draw the
 * whole outcome, owes the prizes, and only then sets the cells turning. Each cell reports to
 * `reelStopped`, which counts `turning` down; at 0, `allReelsStopped` runs the after-spin steps
 * and either spins again or ends. `current` holds the spin that these steps share.
 */
#include "titles/common/cells/CellBonus.h"

#include "base/Formats.h"
#include "base/Random.h"
#include "platform/android/UserDefaults.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/PrizeText.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/cells/BonusCell.h"
#include "titles/common/prizes/PrintedPrizes.h"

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
    // Only the address is kept, so the design must outlive the bonus.
    this->design = &design;
    // The grid comes before cells and counter, because their making and drawing read its config.
    grid.emplace(config, design.rules);

    // `cells` is filled in the order of the calls, and `layOutCells` makes them with rising
    // numbers, so a cell's index here is its number in the grid.
    cellsLayer = layOutCells(
        title, design.columns,
        {.columns = config.width,
         .rows = config.height,
         .picture = [this](const std::string& name) { return picture(name); },
         .cell = [this](int cell,
                        stage::Size size) { return cells.emplace_back(makeCell(cell, size)); }});
    addChild(cellsLayer);
    if (design.span)
        squeezeCells(*design.span);
    covers = stage::create<ReelCovers>(title, design.covers, config.width);
    addChild(covers);
    addCounter();
    decorate();
    return true;
}

// --- the look

stage::Sprite* CellBonus::picture(const std::string& name) const
{
    return titlePicture(*reels, name);
}

int CellBonus::passingPrize(int) const
{
    // The first factor makes about half of the passing faces blank; the others are drawn from 1 up
    // to the last prize. There must be a prize besides the blank.
    return randi(0, 1) * randi(1, grid->config().prizes.size() - 1);
}

BonusCell* CellBonus::makeCell(int cell, stage::Size size)
{
    // The grid already holds the spin's result while cells turn, so it can tell at the bounce
    // whether a prize has landed.
    const auto bounced = [this, cell] {
        playTitleSound(*reels, design->sounds.bounce);
        if (grid->prizeAt(cell) != 0)
            playTitleSound(*reels, design->sounds.prize);
    };
    return stage::create<BonusCell>(
        size,
        BonusCell::Owner{.dress
                         = [this, cell](stage::Node* face, int prize) { dress(face, cell, prize); },
                         .passingPrize = [this, cell] { return passingPrize(cell); },
                         .bounced = bounced,
                         .stopped = [this, cell] { reelStopped(cell); }});
}

void CellBonus::squeezeCells(const CellBonusDesign::Span& span)
{
    // Divides the span evenly and keeps the widths. With top 300, bottom 0 and 3 rows, each cell
    // is 100 high and the centres lie at 250, 150 and 50. The remainder gives the row because
    // cells are numbered down each column.
    const int rows = grid->config().height;
    const float height = (span.top - span.bottom) / static_cast<float>(rows);
    for (int cell = 0; cell < grid->size(); ++cell) {
        const float width = cells[cell]->getClippingRegion().size.width;
        // Centred on the origin, as `BonusCell::init` does it. The cell's `symbolSize` reads this
        // region, so its spins get the new height too.
        cells[cell]->setClippingRegion({{-width / 2, -height / 2}, {width, height}});
        cells[cell]->setPositionY(span.top - (static_cast<float>(cell % rows) + 0.5f) * height);
    }
}

void CellBonus::dress(stage::Node* face, int, int prize)
{
    // An empty name means no picture; a prize then shows its amount alone.
    if (const std::string& name = prize == 0 ? design->faces.blank : design->faces.prize;
        !name.empty())
        face->addChild(picture(name));
    if (prize != 0)
        addAmount(face,
                  prizeNumbered(prize).kind == PrintedPrize::credits
                      ? formatSize(coinsOf(prize), true)
                      : prizeNumbered(prize).text);
}

void CellBonus::addAmount(stage::Node* face, const std::string& text) const
{
    const CellBonusDesign::Faces& faces = design->faces;
    PrizeText{.text = text, .font = faces.font, .maxWidth = faces.maxWidth, .scale = faces.scale}
        .addTo(face, *reels);
}

void CellBonus::addCounter()
{
    counter = stage::create<ZDORPCSpinCounter>(
        [this](const std::string& name) { return picture(name); }, grid->config().spins,
        design->counter);
    counter->setPosition(design->counterAt);
    // Unseen and small until `transitionAction` fades it in and pops it to full size.
    counter->setOpacity(0);
    counter->setScale(0.66f);
    addChild(counter);
}

stage::FiniteTimeAction* CellBonus::transitionAction(bool entering)
{
    using namespace stage;
    const CoverTimes times(entering);
    FiniteTimeAction* const pop
        = sequence({scaleTo(0.25f, 1.25f), scaleTo(0.05f, 0.8f), scaleTo(0.05f, 1)});
    // The covers decide when the cells appear or vanish, through the callback. On entering the
    // counter pops up late; on leaving it waits for the covers' move and is gone halfway through
    // their hold.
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
        // Places outside the grid and symbols without a printed prize are passed over, so their
        // cells stay unlocked.
        if (cell < 0 || !wanted)
            continue;
        const int prize = startPrize(cell, *wanted, printed.coinsOf(*wanted));
        // Locking comes before `decideCell`, which reads the prize back from the grid.
        grid->lock(cell, prize);
        cells[cell]->show(prize);
        decideCell(cell);
    }
}

int CellBonus::startPrize(int, const PrintedPrize& printed, std::int64_t coins) const
{
    // Starts at 1 to leave out the blank.
    return numberAmong({1, grid->config().prizes.size()}, printed, coins);
}

int CellBonus::numberAmong(Numbers numbers, const PrintedPrize& wanted, std::int64_t coins) const
{
    // Credits are compared by their coins at the present bet, other kinds by their text. Of equal
    // prizes the lowest number wins: if 3 and 7 are both worth the wanted coins, it returns 3.
    for (int prize = numbers.first; prize < numbers.end; ++prize)
        if (prizeNumbered(prize).kind == wanted.kind
            && (wanted.kind == PrintedPrize::credits ? coinsOf(prize) == coins
                                                     : prizeNumbered(prize).text == wanted.text))
            return prize;
    return 0;
}

// The reels count rows from 1, the grid from 0.
int CellBonus::gridCellOf(Cell cell) const { return grid->cellAt(cell.first, cell.second - 1); }

// --- a spin

std::int64_t CellBonus::coinsOf(int prize) const
{
    // Multiplies out at the current total bet, so the same number is worth more at a higher one.
    return prize == 0 ? 0 : prizeNumbered(prize).coins(reels->getSlot()->totalBet());
}

void CellBonus::decideCell(int cell) { owe(coinsOf(grid->prizeAt(cell))); }

int CellBonus::orderOf(int, int usual) const { return usual; }

void CellBonus::spinReels()
{
    const UserDefaultsTogether oneSave;
    // The result is drawn and owed before anything turns; the animation has no say in it.
    // `decideSpin` follows the single cells, so it sees the grid as the spin leaves it.
    current = grid->spin();
    for (const auto& [cell, prize] : current.stops)
        if (prize != 0)
            decideCell(cell);
    decideSpin(current);

    // Takes off the spin being played at once. If the spin changes the count further,
    // `afterSpinAction` shows that later.
    counter->updateCounter(current.spinsBefore, current.spinsBefore - 1);
    // Set before the cells start, since each stop takes one off.
    turning = static_cast<int>(current.stops.size());
    const bool spinsLong = design->lastCellSpinsLong && turning == 1;
    // The more cells are locked, the later the first one stops. With 6 locked and 9 turning, the
    // usual orders run from 3 to 11.
    int order = current.lockedBefore / 2;
    for (const auto& [cell, prize] : current.stops)
        cells[cell]->spin(orderOf(cell, order++), prize,
                          spinsLong ? BonusCell::longAndFast : BonusCell::usual);
    // With no cell turning, no `reelStopped` would come to carry the game on.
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
    // `current` must stay as it is until the steps are over, as `goOn` reads it then; the next
    // `spinReels` replaces it.
    const auto goOn = [this] { current.isLast ? end() : spinReels(); };
    runAction(stage::sequence({afterSpinAction(current), stage::call(goOn)}));
}

stage::FiniteTimeAction* CellBonus::afterSpinAction(const CellSpin& spin)
{
    using namespace stage;
    ActionList steps;
    // The counter already stands one below `spinsBefore`, so it moves only if the spin left
    // another number. From 2 spins with 3 after, it goes from 1 to 3. It starts moving while the
    // steps are being built, and the wait covers its time.
    if (spin.spinsAfter != spin.spinsBefore - 1)
        steps.push_back(wait(counter->updateCounter(spin.spinsBefore - 1, spin.spinsAfter)));
    if (spin.isLast || spin.startsAnew)
        steps.push_back(pulseLockedAction());
    if (spin.isLast)
        steps.push_back(titleSoundAction(*reels, design->sounds.last));
    if (spin.startsAnew) {
        // Runs at once, as the list is built, while the sound and the message wait for the pulse.
        // The closing wait holds back the next spin.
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
