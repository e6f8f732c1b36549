// Nine bonus symbols start free games on nine cells that spin one by one, around a wild that stays.

#include "remote/Defaults.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/engine/SlotReader.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "slot/machine/cells/JackpotSpinAction.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/definition/SlotRecord.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/bonus/BonusGame.h"
#include "titles/common/bonus/BonusLine.h"
#include "titles/common/bonus/BonusSlot.h"
#include "titles/common/bonus/ReelCovers.h"
#include "titles/common/bonus/RunningBonus.h"
#include "titles/common/cells/BonusCell.h"
#include "titles/common/cells/CellColumns.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// Ids count from 1 in the order of `symbols` below: the wild is first and the bonus eighth. 0
// means no symbol.
constexpr std::uint8_t WildSymbol = 1;
constexpr std::uint8_t BonusSymbol = 8;
// Also the number of reels in the slot of the free games, each of which shows one symbol.
constexpr int cellCount = 9;
constexpr int centre = 4;

// Every way through the grid; bit 3 * column + row is a cell.
const std::vector<int> gridLines{146, 73, 292, 273, 84, 81, 276, 138, 162, 82, 274, 74, 290, 145,
                                 148, 137, 164, 265, 100, 289, 76, 97, 268, 161, 140, 98, 266};

TIP(ZDLEFeature0,
    {.name = "LE.Feature0", .width = {410, 200},
     .title = "otitlefreegames", .titleAt = {{0, -66}, {0, -33}},
     .content = {Text{.key = "HOTTIP_LE_FREEGAMES", .size = {54, 24.3}, .at = {{0, 140}, {0, 70}},
                      .onMarkers = {{.name = "bonus", .scale = 0.35}}}}})

TIP(ZDLEFeature1,
    {.name = "LE.Feature1", .width = {490, 230},
     .title = "otitlefeature", .titleAt = {{0, -6}, {0, -3}},
     .content = {Text{.key = "HOTTIP_LE_FEATURE", .size = {54, 24.3}, .at = {{0, 76}, {0, 38}}}}})

PAY_TABLE(ZDVezedAderiduPayTableDialog,
          {.rows = {{.symbols = {BonusSymbol}, .text = "PAYTABLE_LE_FREEGAMES",
                     .layout = Arranged::onMarker, .centredOnPage = true, .place = 3},
                    {.text = "PAYTABLE_LE_MORE", .centredOnPage = true, .place = 4},
                    {}},
           .columnDivider = {.level = {454.0 / 768, 200.0 / 320}, .anchor = {0.6f, 0.5f},
                             .scale = {1, 2}},
           .wideDividers = {{.number = 4}}})

CELEBRATION(ZDLECelebrationNode,
            {.sound = "le_total_bonus_win.caf", .titleDown = {110, 46},
             .youveWonAbove = {70, 33}, .coinsBelow = {150, 67}})

// --- the free games

// All cells have the same pace, so they stop at the same moments in every game.
class ZDLESpinAction: public HRRSpinAction {
public:
    bool init(JackpotSpinActionProtocol* cell)
    {
        if (!HRRSpinAction::init(cell))
            return false;
        setLps(3.4f);
        // The index of a cell is its place in the order. Index 4 goes unused, since the centre
        // does not spin.
        setSpinOrder(cell->index());
        return true;
    }
};

class ZDLEBonusCell: public BonusCell {
    HRRSpinAction* createSpinAction() override { return stage::create<ZDLESpinAction>(this); }
};

// Each cell is a reel of the slot that it plays.
class ZDLEBonus: public BonusGame {
public:
    // Keeps a pointer to `games`, which has to outlive the bonus. `count` is the number of free
    // games awarded.
    bool init(ZDReelsNode& title, Slot& games, int count);

private:
    BonusCell* makeCell(int cell, stage::Size size);
    stage::FiniteTimeAction* transitionAction(bool entering) override
    {
        // The cells are shown on the way in and hidden on the way out. The callback holds a copy
        // of `entering`, so it does not depend on this call still running.
        return covers->transitionAction(entering, [=, this] { cellsLayer->setVisible(entering); });
    }
    void spinClicked() override { repeatBet(); }
    void repeatBet();
    void allReelsStopped();
    stage::FiniteTimeAction* showPrizesAction() const;
    void tell(const std::string& text) const;
    // The slot itself keeps the count, and playing changes it. Whether this includes the running
    // game therefore depends on whether it is read before or after playUnpaid.
    int gamesLeft() const { return slot->outcome().freeSpins; }

    Slot* slot = nullptr;
    // Indexed by cell, which is also the index of the reel that the cell shows.
    std::vector<BonusCell*> cells; // in `cellsLayer`
    // Children.
    stage::Node* cellsLayer = nullptr;
    ReelCovers* covers = nullptr;

    // Those still to stop in the running game; the one that brings it to zero goes on to
    // allReelsStopped.
    int turning = 0; // cells
    // Taken before the play, so the running game is still among them.
    int freeGamesAtStart = 0; // of the running game
    // All awarded so far, with those won on the way; the "X of Y" message counts against it.
    int totalFreeGames = 0;
};

bool ZDLEBonus::init(ZDReelsNode& title, Slot& games, int count)
{
    if (!BonusGame::init(title, {.music = "le_bonus_music.m4a",
                                 .musicEnds = BonusGameDesign::afterCelebration,
                                 .touchToStart = "RIZEVEZAVU_TOUCH_TO_START",
                                 .celebration = celebrationOf<ZDLECelebrationNode>,
                                 .celebrationDelay = Delay::of(0.1f)}))
        return false;
    setName("ZDLEBonus");
    slot = &games;
    // Plays at least one game even if the count is zero or less, because the bonus ends only after
    // a game has stopped. The slot and the total start from the same number.
    totalFreeGames = slot->outcome().freeSpins = std::max(count, 1);
    // makeCell appends to `cells`, so the layout has to ask for the cells in the order of their
    // indices.
    cellsLayer = layOutCells(
        title, {},
        {.picture = [&](const std::string& name) { return titlePicture(title, name); },
         .cell = [this](int cell, stage::Size size) { return makeCell(cell, size); }});
    addChild(cellsLayer);
    // Added after the cells, so that the covers are drawn over them.
    addChild(covers = stage::create<ReelCovers>(title, ReelCovers::Design{{"breelcover"}}));
    return true;
}

// Makes a cell and gives it the callbacks that draw a face, choose a passing symbol, and react to
// the bounce and the stop.
BonusCell* ZDLEBonus::makeCell(int cell, stage::Size size)
{
    const auto dress = [this, size](stage::Node* face, int symbol) {
        if (symbol == 0)
            return;
        auto* const picture = stage::create<ZDSymbolSprite>(reels);
        picture->setSymbol(static_cast<std::uint8_t>(symbol));
        // Shrinks a symbol that is too tall but does not enlarge a small one: a cell 60 high with
        // symbols 100 high gives 0.6, and one 120 high gives 1.
        picture->setScale(std::min(1.0f, size.height / reels->symbolSize.height));
        face->addChild(picture);
    };
    // The symbols that run past come from the cell's own reel.
    const auto passing = [this, cell] { return anySymbolOf(slot->reelAt(cell)); };
    const auto bounced = [this] {
        playTitleSound(*reels, "zd_reel_stop.caf");
        playTitleSound(*reels, "zk_credit_ramp_unit.caf");
    };
    const auto stopped = [this] {
        if (--turning == 0)
            allReelsStopped();
    };
    BonusCell* const made = cells.emplace_back(
        stage::create<ZDLEBonusCell>(size, BonusCell::Owner{dress, passing, bounced, stopped}));
    // The wild in the centre is set only here. repeatBet leaves that cell out, so it stays for the
    // whole bonus.
    made->show(cell == centre ? WildSymbol : BonusSymbol);
    return made;
}

// Plays one free game. The slot settles the result and the win is owed first; the cells then only
// turn to what was drawn.
void ZDLEBonus::repeatBet()
{
    // Has to come before playUnpaid, which uses up a game and may add more.
    freeGamesAtStart = gamesLeft();
    owe(playUnpaid(*slot));
    // Set in full before the first cell spins. The centre is not counted, as it would not report a
    // stop.
    turning = cellCount - 1;
    // Each reel of the slot shows a single row, so its top symbol is the whole result of the cell.
    for (int cell = 0; cell < cellCount; ++cell)
        if (cell != centre)
            cells[cell]->spin(cell, slot->reelAt(cell).topSymbol(0));

    reels->mainScene()->clearActiveMessage(1);
    // Read after the play, so zero means that no game follows this one. Otherwise, with 10 games
    // in all and 7 left at the start, it shows 10 - 7 + 1 = 4 of 10.
    tell(gamesLeft() == 0 ? LocalizedString("FREE_SPINS_LAST_MSG")
                          : fillText(LocalizedString("FREE_SPINS_X_OF_Y"),
                                     {totalFreeGames - freeGamesAtStart + 1, totalFreeGames}));
}

void ZDLEBonus::allReelsStopped()
{
    payWon(0);
    // The play itself used up one game, hence the 1. From 5 games to 4 gives 0 more; from 5 to 7
    // gives 3 more.
    const int more = gamesLeft() - freeGamesAtStart + 1;
    totalFreeGames += more;
    const auto showRetriggerMessage = [this, more] {
        if (more > 0)
            tell(fillText(LocalizedString("FREE_SPINS_MORE_MSG"), {more}));
    };
    // The next game waits for the prizes, the message and a pause, since repeatBet replaces both
    // the faces and the message.
    runAction(stage::sequence({showPrizesAction(), stage::call(showRetriggerMessage),
                               stage::wait(2),
                               stage::call([this] { gamesLeft() > 0 ? repeatBet() : end(); })}));
}

// The cells of one prize pulse together, and the prizes follow one another.
stage::FiniteTimeAction* ZDLEBonus::showPrizesAction() const
{
    stage::ActionList prizes;
    for (const MatchedPrize* prize : slot->getMatchedPrizes()->prizes()) {
        std::vector<Cell> matched;
        slot->window().coordsFor(prize->cells, matched);
        stage::ActionList pulses;
        // The window is nine reels wide and one row high, so the reel alone, the first of the
        // pair, names the cell.
        for (const Cell& cell : matched)
            pulses.push_back(cells[cell.first]->pulseAction());
        prizes.push_back(stage::together(pulses));
    }
    // Without a prize a short wait stands in, so the caller's sequence has an action to run either
    // way.
    return prizes.empty() ? stage::wait(0.1f) : stage::sequence(prizes);
}

void ZDLEBonus::tell(const std::string& text) const
{
    reels->mainScene()->showActiveMessage(text, ZDMessageWindow::Instant, 10);
}

// --- the machine

bool firstReelIsFull(ZDReelsNode& title, int stopped)
{
    // True only when exactly one reel has stopped and three bonus symbols show on reel 0.
    return stopped == 1 && title.symbolCountOnWindow(BonusSymbol, 0) == 3;
}

class ZDVezedAderiduReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6", "bonus"},
                  .tunes = {1, 2, 3},
                  .tips = {tipOf<ZDLEFeature0>, tipOf<ZDLEFeature1>},
                  .payTable = payTableOf<ZDVezedAderiduPayTableDialog>,
                  .flames = {.reels = {2}, .color = stage::ColorF{0, 0.5f, 0.2f, 0.5f},
                             .when = firstReelIsFull}})

    std::unique_ptr<SlotReader> getSlotReaderFor(const ValueMap& definition) override
    {
        Defaults& tuning = Defaults::getInstance();
        // The lines depend on the size of the window. One nine reels wide and one row high uses
        // gridLines, where each bit is then a reel.
        const SlotReader::PayLineMasks masks{{{3, 5}, tuning.payLineSequence()},
                                             {{cellCount, 1}, gridLines}};
        return std::make_unique<SlotReader>(definition, masks, tuning.linesSequence(), true);
    }
    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        // The free games may be under either key; "bonus" is taken if both are there.
        const std::string key = definition.has("bonus") ? "bonus" : "bonus1";
        bonusSlot = addSlot(definition.part(key));
        // The bonus asks for reels 0 to 8 by number, one for each cell.
        definition.require(bonusSlot->window().width() == cellCount, key, "needs nine reels");
        // The bonus ends only when no games are left. If every stop won more, that would not come
        // about.
        definition.require(freeSpinsCanEnd(*bonusSlot), key, "wins free games at every stop");
    }

private:
    void bonusStarted()
    {
        // The last argument of the first bonus is the number of free games. The play must have won
        // a bonus with arguments, as front and back need something to return.
        const std::vector<int>& awarded = getSlot()->outcome().bonuses.front().args;
        bonus.start(stage::create<ZDLEBonus>(*this, *bonusSlot, awarded.back()));
    }

    // Null until readDefinition has added the slot. The bonus plays on this one, not on the main
    // slot.
    Slot* bonusSlot = nullptr;

    RunningBonus bonus{*this, RunningBonus::withPlaysWin};
    BonusLine line{*this, {.sound = "le_transition.caf", .endsAutoplay = true},
                   [this](const auto&) { bonusStarted(); }};
};
IN_CATALOGUE(ZDVezedAderiduReelsNode)

}
