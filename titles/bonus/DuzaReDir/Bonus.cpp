/*
 * Runs a bonus game on a slot of its own, whose seven reels each show in one cell. Setting up lays
 * out the cells and the covers that open and shut over them. A play settles everything first: the
 * slot is played, its win is owed, a won pot is taken, and only then do the cells spin towards
 * symbols already known. The last cell to stop shows the win, then either starts the next play, if
 * the outcome holds free spins, or ends the bonus.
 */
#include "titles/bonus/DuzaReDir/Bonus.h"

#include "base/Formats.h"
#include "platform/android/UserDefaults.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/cells/JackpotSpinAction.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/bonus/DuzaReDir/JackpotDisplay.h"
#include "titles/common/art/PrizeText.h"
#include "titles/common/bonus/BonusSlot.h"
#include "titles/common/bonus/ReelCovers.h"
#include "titles/common/cells/BonusCell.h"
#include "titles/common/cells/CellColumns.h"
#include "titles/common/prizes/Patterns.h"
#include "ui/text/FillText.h"

using namespace stage;

namespace {

// Cells 0 to 2 stand in the left column and 3 to 5 in the right one, which leaves 6 for the
// centre.
constexpr int centreCell = 6;
constexpr int rows = 3;
// The bonus slot's symbols; those before the pots are credits.
constexpr int firstPot = 21;
// Pots take 21 to 23 and multipliers 24 to 26. The range tests in dress and wonPot depend on these
// constants staying in ascending order.
constexpr int firstMultiplier = 24;
constexpr int scatterColumn = 27;
constexpr int blank = 28;

constexpr float timeToLook = 1;
constexpr float pauseAfterPlay = 3;

class ZDJASpinAction: public HRRSpinAction {
public:
    // Later orders turn longer, so the cells stop one after another: order 0 gives 6 loops and
    // order 5 gives 16. The centre gets 23 where the plain rule would give 18, which holds back
    // the tall cell a little more.
    int loopCountForOrder(int order) override { return 2 * order + (order == centreCell ? 11 : 6); }
};

class ZDJABonusCell: public BonusCell {
    HRRSpinAction* createSpinAction() override { return create<ZDJASpinAction>(this); }
};

using ZDJASymbolSprite = Node; // a cell's face

}

bool ZDJABonus::init(const BonusGameDesign& design, Slot& slot, Pots& pots, const PotBox& box)
{
    if (!init(pots.title(), design))
        return false;
    // Only pointers are kept, so the slot, the pots and the box must outlive this bonus.
    this->slot = &slot;
    this->pots = &pots;
    this->box = &box;
    addChild(baseLayer = create<Node>(), 0, "base layer");
    // The cells stay hidden until transitionAction shows them.
    baseLayer->setVisible(false);
    for (int column = 0; column < 3; ++column)
        addColumn(column);
    addChild(covers = create<ReelCovers>(*reels, ReelCovers::Design{{"reelcover"}, 0}));
    return true;
}

// --- the look

void ZDJABonus::addColumn(int column)
{
    const Rect area = columnArea(*reels, column);
    const bool isCentre = column == 1;
    baseLayer->addChild(stretchedPicture(*reels, isCentre ? "reelbasel" : "breell", area));
    // Integer division makes the first index of a side column: column 0 gives 0 and column 2 gives
    // 2 / 2 * 3 = 3.
    int index = isCentre ? centreCell : column / 2 * rows;
    for (const Rect& place : cellAreas(*reels, column, isCentre ? 1 : rows))
        addCell(index++, place);
    baseLayer->addChild(
        stretchedPicture(*reels, isCentre ? "reelc" : "breelshadowl", area, column == 2));
}

void ZDJABonus::addCell(int index, const Rect& place)
{
    // The passingPrize callback outlives this call. It may hold strip by reference because that
    // refers to the slot's own reel, not to a local.
    const Reel& strip = slot->reelAt(index);
    const char* const stop
        = index == centreCell ? "ja_bonus_centralreelstops.caf" : "zd_reel_stop.caf";
    // Counts down from the number spinClicked sets, so whichever cell stops last ends the play,
    // whatever the order.
    const auto stopped = [this] {
        if (--turning == 0)
            allReelsStopped();
    };
    cells[index] = create<ZDJABonusCell>(
        place.size,
        BonusCell::Owner{
            .dress = [this, index](Node* face, int symbol) { dress(face, index, symbol); },
            .passingPrize = [&strip] { return anySymbolOf(strip); },
            .bounced = [this, stop] { playTitleSound(*reels, stop); },
            .stopped = stopped});
    cells[index]->setPosition(place.center());
    baseLayer->addChild(cells[index]);
}

void ZDJABonus::dress(ZDJASymbolSprite* face, int cell, int symbol) const
{
    // The pay lookups take a symbol as a byte, while the ranges below are tested on the int.
    const auto id = static_cast<std::uint8_t>(symbol);
    const auto add = [&](const std::string& picture, float y = 0) {
        face->addChild(titlePicture(*reels, picture, {0, y}));
    };
    const auto write = [&](const std::string& text, const char* font, float y) {
        PrizeText{.text = text, .font = font, .y = y, .maxWidth = pick(150.0f, 64.0f)}
            .addTo(face, *reels);
    };
    if (symbol == 0 || symbol == blank) {
        add("symlogo");
    } else if (symbol < firstPot) {
        add("symspecialbase");
        write(formatSize(leastPayOf(*slot, id), true), "coinsfont", pick(16.0f, 7.0f));
        add("coinsword", pick(-30.0f, -13.0f));
    } else if (cell != centreCell) {
        // A side cell leaves its face empty for pots, multipliers and the scatter column, which
        // count only in the centre.
        return;
    } else if (symbol < firstMultiplier) {
        // Symbol 22 gives index 1, hence "symgrandbase" and "symgrandjackpot". The pots' symbols
        // must therefore follow the order of JackpotNames.
        add("sym" + JackpotNames[symbol - firstPot] + "base");
        add("sym" + JackpotNames[symbol - firstPot] + "jackpot");
    } else if (symbol < scatterColumn) {
        const PrizePattern* const pattern = payingPatternOf(*slot, id);
        add("symspecialbase");
        // Without a paying pattern for the symbol the face reads x0.
        write(fillText("x%d", {pattern ? pattern->multiplierFor(id) : 0}), "multiplierfont", 0);
    } else if (symbol == scatterColumn) {
        add("symscattercolumn");
    }
}

FiniteTimeAction* ZDJABonus::transitionAction(bool entering)
{
    // Passed to the covers' action, which runs it; it shows the cells on the way in and hides them
    // on the way out.
    const auto covered = [this, entering] {
        baseLayer->setVisible(entering);
        playTitleSound(*reels, "ja_greencurtain_up.caf");
    };
    return sequence({wait(entering ? 1.1f : 0.5f),
                     titleSoundAction(*reels, "ja_greencurtain_down.caf"),
                     covers->transitionAction(entering, covered)});
}

// --- a play

// Only the last play can win a pot.
std::optional<int> ZDJABonus::wonPot() const
{
    // The centre reel's only cell is row 0. Symbol 23 gives pot 2, while 24 is already a
    // multiplier and gives none.
    const int symbol = slot->window().symbolAt(centreCell, 0);
    if (symbol < firstPot || symbol >= firstMultiplier || slot->outcome().freeSpins > 0)
        return {};
    return symbol - firstPot;
}

void ZDJABonus::spinClicked()
{
    // Lives until the function returns, so it spans the play, the debt and the taking of the pot.
    const UserDefaultsTogether oneSave;
    reels->mainScene()->clearActiveMessage(1);
    owe(playUnpaid(*slot));
    if (const std::optional<int> pot = wonPot())
        pots->takeStored(*pot, owed);
    // Must be set before the first cell spins, because each stop counts it down.
    turning = cellCount;
    for (int cell = 0; cell < cellCount; ++cell)
        cells[cell]->spin(cell, slot->window().symbolAt(cell, 0));
}

void ZDJABonus::showPot(int pot)
{
    playTitleSound(*reels, "ja_bonus_jackpot.caf");
    JackpotDisplay(*reels, *box, pot).explode(this, cells[centreCell]->getPosition(), 0.2f);
    // The display is built anew inside the callback because the first one is a temporary that is
    // gone by then.
    after(0.4f, [this, pot] { JackpotDisplay(*reels, *box, pot).showWon(); });
}

void ZDJABonus::allReelsStopped()
{
    // No play has happened since spinClicked, so the window and outcome read here are still those
    // the cells have just shown.
    showWon();
    if (const std::optional<int> pot = wonPot())
        showPot(*pot);
    ActionList pulses;
    for (BonusCell* cell : cells)
        pulses.push_back(cell->pulseAction());
    const auto goOn = [this] {
        // Free spins in the outcome mean another play, which starts without a click. Either way
        // the pause lasts three seconds, after the one second of timeToLook.
        if (slot->outcome().freeSpins == 0)
            return after(pauseAfterPlay, [this] { end(); });
        playTitleSound(*reels, "ja_bonus_retrigger.caf");
        say("VEDADARIZO_RETRIGGER", 1);
        after(pauseAfterPlay, [this] { spinClicked(); });
    };
    runAction(sequence({together(pulses), wait(timeToLook), call(goOn)}));
}
