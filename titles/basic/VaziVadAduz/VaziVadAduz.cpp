// Dice are wild. Those of a winning line roll, and multiply it by what they show.

#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/art/TitleDigits.h"

#include <algorithm>

namespace {

// A die's id is its face.
const WhichSymbols dice{.ids = {1, 2, 3, 4, 5, 6}};

constexpr float rollTime = 2;
// The roll takes 2 seconds, then the figure grows and settles in 0.2 + 0.1 + 0.1, which makes 2.4.
// Change it together with rollTime or the steps in popUpFigure.
constexpr float diceRollDelay = 2.4f; // until its figure has popped up too
constexpr Place figureOffset{.tablet = {0, -66}, .phone = {0, -33}};
// The map starts at '1', so '1' to '6' are the faces and the next cell holds the sign. A five is
// written as "57" and shows the 5 followed by the sign.
constexpr char timesSign = '7'; // in the figures' char map

std::string faceOf(int die) { return "dice" + std::to_string(die); }

class ZDVaziVadAduzPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.anyOf = {{.without = dice}}})

    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        // A prize of as many symbols as there are dice is taken for the one of any dice. It is
        // shown by its first symbol alone instead of all six, straight through ZDPayTableDialog,
        // past the declared rules.
        if (symbols.size() != dice.ids.size())
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        return ZDPayTableDialog::createPayTableRowForAny({symbols.front()}, value, count);
    }

    Row* createPayTableRowForMultiplier(std::uint8_t symbol, int multiplier) override
    {
        return makeRow({.pictures = {{.name = faceOf(symbol), .scale = 0.3}},
                        .text = "PAYTABLE_SYMBOL_IS_WILD_AND_MULTIPLIES_SHORT",
                        .number = multiplier});
    }
};

class ZDVaziVadAduzReelsNode: public DeclaredReelsNode<> {
public:
    // The first six ids are the faces 1 to 6, yet all of them rest on the reels as the same
    // picture. Which face it is shows only when the die rolls.
    TITLE_DESIGN({.symbols = {"dice5", "dice5", "dice5", "dice5", "dice5", "dice5",
                              "7", "bar3", "bar2", "bar"},
                  .tunes = {2, 3},
                  .payTable = payTableOf<ZDVaziVadAduzPayTableDialog>})

    void willPlay() override
    {
        // The list is emptied in the same step, so no node is removed twice in a later play.
        for (stage::Node* shown : std::exchange(rolled, {}))
            shown->removeFromParent();
    }

    void gatherMatchedPaylines() override
    {
        DeclaredReelsNode::gatherMatchedPaylines();
        diceLine.reset();
        // Walks a copy, so the position of matchedPaylines itself doesn't move. There is no break,
        // so of several lines with dice the last one is kept.
        for (MatchedPaylines lines = matchedPaylines; !lines.isOver(); lines.next())
            if (std::ranges::any_of(lines.current().cells, [&](Cell cell) { return isDie(cell); }))
                diceLine = lines.current().line;
    }

    stage::FiniteTimeAction* getMatchedActionForOneLine(const MatchedPaylines::MP& line) override
    {
        // An empty diceLine differs from every number, so without dice all lines take the usual
        // action.
        if (line.line != diceLine)
            return DeclaredReelsNode::getMatchedActionForOneLine(line);
        // The wait runs alongside the cells' actions and holds the show until the figures have
        // popped up. Cells without a die are handed on as lines of one cell, so they still get
        // their usual action: for a die between two sevens, the sevens animate while the die
        // rolls.
        Actions cells{holding(stage::wait(diceRollDelay))};
        for (const Cell& cell : line.cells)
            if (isDie(cell))
                cells.push_back(stage::call([this, cell] { showDiceMultiplier(cell); }));
            else
                cells.push_back(DeclaredReelsNode::getMatchedActionForOneLine({line.line, {cell}}));
        return stage::together(cells);
    }

    // The same delay as the hold above, so that the win starts to count only once the figures can
    // be read.
    float getUpdateWinDelay() override { return diceLine ? diceRollDelay : 0; }

private:
    bool isDie(Cell cell) const { return dice.takes(*this, getSlot()->window().symbolAt(cell)); }

    // In the middle row, whichever the die lies in.
    void showDiceMultiplier(Cell cell)
    {
        const auto [reel, row] = cell;
        const int face = getSlot()->window().symbolAt(cell);
        // Whole division finds the middle: of three rows, 3 / 2 gives row 1. Only the place is
        // taken from that sprite; the one hidden below is the die's own.
        const stage::Vec2 place = symbolSpriteAt(reel, visualWindowHeight() / 2)->getPosition();
        symbolSpriteAt(reel, row)->setVisible(false);
        playTitleSound(*this, "sr_dice_spin_multiplier.caf");
        roll(face, place);
        popUpFigure(face, place + figureOffset.get());
    }

    void roll(int face, stage::Vec2 place)
    {
        using namespace stage;
        // Two pictures share the place: the rolling frames, and the face that stays. The face
        // waits hidden until the last frame is over, then they change places. Both are children
        // before the action starts and stay until willPlay.
        Sprite* const rolling = titlePicture(*this, "sr_a_" + faceOf(face) + "_01.png", place);
        rolling->setScale(2);
        Sprite* const landed = titlePicture(*this, faceOf(face), place);
        landed->setVisible(false);
        keepUntilNextPlay(rolling);
        keepUntilNextPlay(landed);
        // 30 frames at 30 / 2 = 15 a second last just rollTime, which is what the figure waits
        // for.
        rolling->runAction(
            sequence({titleAnimation(*this, "sr_a_" + faceOf(face) + "_%02d.png",
                                     {.last = 30, .perSecond = 30 / rollTime}),
                      hide(), on(landed, show())}));
    }

    void popUpFigure(int face, stage::Vec2 place)
    {
        using namespace stage;
        LabelAtlasWithGap* const figure
            = addDigits(*this, *this,
                        {.file = "sr_s_multipliers.png",
                         .cell = {.tablet = {88, 104}, .phone = {44, 52}}, .gap = {-24, -12},
                         .first = '1'});
        // Without its digits the die still rolls, only no figure appears.
        if (!figure)
            return;
        rolled.push_back(figure);
        figure->setString(std::to_string(face) + timesSign);
        figure->setPosition(place);
        figure->setScale(0);
        figure->setOpacity(0);
        // Starts from scale 0, overshoots to 1.25, dips to 0.8 and settles at 1. Scale and opacity
        // are both zero during the roll, and the short fade makes the figure solid while it is
        // still growing.
        auto* const pop = sequence({scaleTo(0.2f, 1.25f), scaleTo(0.1f, 0.8f), scaleTo(0.1f, 1)});
        figure->runAction(sequence({wait(rollTime), together({pop, fadeIn(0.04f)})}));
    }

    void keepUntilNextPlay(stage::Node* node)
    {
        addChild(node);
        rolled.push_back(node);
    }

    // Empty when no winning line has dice; it is worked out anew each time the lines are gathered.
    std::optional<int> diceLine; // the last winning line with dice
    std::vector<stage::Node*> rolled; // children
};
IN_CATALOGUE(ZDVaziVadAduzReelsNode)

}
