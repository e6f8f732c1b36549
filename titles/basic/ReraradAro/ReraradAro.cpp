// Some wilds pay at once: their coins are written on them while they still spin.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/machine/SpinAction.h"
#include "stage/device/View.h"
#include "stage/nodes/ClipNode.h"
#include "titles/common/Title.h"
#include "titles/common/art/TitleDigits.h"
#include "titles/common/prizes/ScatterCredits.h"

namespace {

// Multiplied by the symbol's height in createSymbols(): a symbol 200 high lifts its label by 30.
constexpr float labelRise = 0.15f; // of a symbol's height

// The coins that one cell wins.
class IWSymbol: public stage::Node {
public:
    bool init(int reel, ZDReelsNode* reels)
    {
        if (!Node::init())
            return false;
        // As a child of the reel's clip, the label is cut off at the window's edge together with
        // the symbol it rides on.
        reels->clippingRectangle(reel)->addChild(this);
        setVisible(false);
        label = addDigits(*this, *reels,
                          {.file = "iw_s_coins.png",
                           .cell = {.tablet = {64, 100}, .phone = {32, 50}}, .gap = {-12, -6}});
        // Without the picture the node still counts as created, so each cell keeps its IWSymbol
        // and the indexing by reel and row holds.
        if (label) {
            label->setScale(stage::view().getContentScaleFactor() * pick(0.45f, 0.225f));
            // Long amounts may take up no more than the width of one symbol.
            label->maxWidth = static_cast<int>(reels->symbolSize.width);
        }
        return true;
    }

    void setPrize(std::int64_t amount)
    {
        if (label)
            label->setString(shortAmountIn("kM.,", amount));
    }

private:
    LabelAtlasWithGap* label = nullptr; // a child; null without its picture
};

// Takes the labels along with the symbols of its reel.
class ZDIWSpinAction: public ZDSpinAction {
public:
    std::vector<IWSymbol*> labels; // by row
    float rise = 0;

    // Runs for each frame of the spin.
    void update(float t) override
    {
        // The base has to move the sprites first; otherwise the labels would take the positions of
        // the frame before and trail behind.
        ZDSpinAction::update(t);
        // Label 0 follows the sprite of row 0, label 1 that of row 1 and so on, so the reel needs
        // a sprite for each label.
        for (int row = 0; IWSymbol* label : labels)
            label->setPosition(protocol->symbolSpriteAt(getReel(), row++)->getPosition()
                               + stage::Vec2(0, rise));
    }
};

class ZDReraradAroPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.wilds = {.startingWith = {"S", "W"}},
                      .singles = {{.when = {.scattered = true}, .show = Show::nothing}},
                      .anyOf = {{.show = Show::firstSymbol}}})

private:
    // Notes the symbol while the usual row is made. The list must not be empty, and with several
    // such rows the last one decides.
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        instantWinRowSymbol = symbols.front();
        return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
    }

    void createPayTableRows() override
    {
        DeclaredPayTable::createPayTableRows();
        // Has to follow the base call, during which createPayTableRowForAny() can note the symbol.
        // 0 means that no such row was made, since symbol ids start from 1.
        if (instantWinRowSymbol != 0)
            addRow(makeRow({.symbols = {instantWinRowSymbol}, .text = "PAYTABLE_IW_WILD"}));
    }

    std::uint8_t instantWinRowSymbol = 0;
};

class ZDReraradAroReelsNode: public DeclaredReelsNode<> {
public:
    // Ids 1 and 6 to 11 share the wild's picture, so a player can tell a paying wild from a plain
    // one only by the coins written on it.
    TITLE_DESIGN({.symbols = {"wild", "pic2", "pic3", "pic4", "pic5",
                              "wild", "wild", "wild", "wild", "wild", "wild"},
                  .tunes = {3, 6},
                  .payTable = payTableOf<ZDReraradAroPayTableDialog>})

    void createSymbols() override
    {
        DeclaredReelsNode::createSymbols();
        for (int reel = 0; reel < visualWindowWidth(); ++reel) {
            std::vector<IWSymbol*>& labels = iwSymbols.emplace_back();
            // The bound is inclusive: a window height of 3 gives four labels, for rows 0 to 3.
            for (int row = 0; row <= visualWindowHeight(); ++row)
                labels.push_back(stage::create<IWSymbol>(reel, this));
            auto* const spin = stage::create<ZDIWSpinAction>(reel, this);
            // Copies the pointers only; the action and iwSymbols refer to the same nodes.
            spin->labels = labels;
            spin->rise = labelRise * symbolSize.height;
            setSpinAction(reel, spin);
        }
    }

    // Decides what the labels say for this play. setSymbol() only compares with instantWinSymbol,
    // so a symbol set before this has run is judged by the previous value.
    void didPlay() override
    {
        // Wipes the amounts of the previous play, since the loop below writes only to cells that
        // win now.
        for (const auto& labels : iwSymbols)
            for (IWSymbol* label : labels) {
                label->setPrize(0);
                label->setVisible(false);
            }
        for (const MatchedPrize* prize : matchedPrizes(*this, paysScatterCredits)) {
            // All the labels share this one symbol; should several prizes match, the last one sets
            // it.
            instantWinSymbol = prize->pattern->symbols().front();
            for (const auto& [reel, row] : cellsOf(prize))
                iwSymbols[reel][row]->setPrize(shareOfEachCell(*this, *prize));
        }
    }

    void setSymbol(std::uint8_t symbol, int reel, int row) override
    {
        DeclaredReelsNode::setSymbol(symbol, reel, row);
        // Shows or hides the label each time a cell changes its symbol, so the coins come into
        // view during the spin. createSymbols() must have made the label of this cell by then.
        iwSymbols[reel][row]->setVisible(symbol == instantWinSymbol);
    }

private:
    std::vector<std::vector<IWSymbol*>> iwSymbols; // by reel and row, in the reels' clips
    std::uint8_t instantWinSymbol = 0; // labels show only on this one
};
IN_CATALOGUE(ZDReraradAroReelsNode)

}
