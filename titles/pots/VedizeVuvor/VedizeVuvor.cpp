// Six pots, one for each symbol, take turns at three places; a line without a substitute wins its
// symbol's pot.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "titles/common/paytable/PotRows.h"
#include "titles/common/pots/PatternPots.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/pots/VedizeVuvor/SwappingPots.h"

#include <algorithm>

namespace {

// Of the symbols, from 1.
const std::string JackpotNames[] = {"super", "grand", "major", "maxi", "minor", "mini"};
// Counted from the names, which must stay in step with the pots listed in box and with the title's
// symbols.
constexpr int potCount = std::ssize(JackpotNames);

TIP(ZDPNPFeature,
    {.name = "PNP.Feature", .width = {410, 180}, .y = {115, 50},
     .title = "otitlejackpot", .titleAt = {{0, -60}, {0, -37}},
     .content = {Text{.key = "HOTTIP_PNP_FEATURE", .size = {54, 24.3}, .at = {{0, 138}, {0, 66}}}}})

// A line of a symbol and wilds, as three pairs.
class ZDPNPAnyPTRow: public AnyPayTablePrizeRow {
public:
    using AnyPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, std::uint8_t a, std::uint8_t b, std::int64_t value,
              int count)
    {
        // Six symbols, a and b in turn, stand for a line of three. symbolsNode is touched only
        // after the inherited init has succeeded.
        if (!init(dialog, Symbols{a, b, a, b, a, b}, value, count, false))
            return false;
        symbolsNode->setPosition(doubledOnTablet({40, 0}));
        return true;
    }

private:
    // An empty label, so the row shows no text of its own here.
    stage::Label* getTextLabel(int) override { return makeText("", {}, {}); }

    stage::Vec2 getSymbolPos(int index) override
    {
        // Integer division gives both halves of a pair the same start: index 2 lands at (46, -5)
        // and index 3 at (40, 10), before the doubling on a tablet.
        const stage::Vec2 pair{static_cast<float>(index / 2) * 40, 0};
        return doubledOnTablet(pair + (index % 2 == 0 ? stage::Vec2(6, -5) : stage::Vec2(0, 10)));
    }
};

using ZDPNPJackpotPTRow = PotLineRow;

class ZDVedizeVuvorPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.wilds = {}, .anyOf = {{.without = {.ids = {1}}}},
                      .rowsPerColumn = 3, .rowsPerPage = 6})

    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override
    {
        // Symbols 1 to 6 have a pot, so their row shows its title instead of a pay. Zero and
        // higher ids get the inherited row, which also keeps symbol - 1 within JackpotNames.
        if (symbol == 0 || symbol > potCount)
            return DeclaredPayTable::createPayTableRowForSingle(symbol, value, count, scattered);
        return stage::create<ZDPNPJackpotPTRow>(this, symbol,
                                                "pottitle" + JackpotNames[symbol - 1]);
    }

    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        // Only two symbols can alternate in the row of pairs; other sizes keep the inherited one.
        if (symbols.size() != 2)
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        return stage::create<ZDPNPAnyPTRow>(this, symbols[0], symbols[1], value, count);
    }
};

CELEBRATION(ZDPNPCelebrationNode,
            {.sound = "pnp_awesomesign.m4a", .delay = Delay::of(0),
             .titleDown = {100, 36}, .labelUp = {20, 14},
             .youveWonAbove = {100, 53}, .coinsBelow = {153, 70}})

bool celebrateBigWin(ZDReelsNode& title)
{
    // Waits for the prizes to be shown, but 3 seconds at least: a sequence of 1.8 gives 3, one of
    // 4.5 gives 4.5. Pots keep the declared delay of 0.
    return openCelebration<ZDPNPCelebrationNode>(
        title, {.delay = Delay::of(std::max(title.prizeSequenceDuration(), 3.0f))});
}

class ZDVedizeVuvorReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "7blue", "barx3", "barx2", "bar"},
                  .tunes = {2, 3},
                  .tips = {tipOf<ZDPNPFeature>},
                  .payTable = payTableOf<ZDVedizeVuvorPayTableDialog>,
                  .bigWin = celebrateBigWin})

    void gatherMatchedPrizesActions(Actions& actions) override
    {
        // The inherited actions come first, as end() - 1 needs at least one of them. Making the
        // won pot's action already stops the turns, so it must go into a list that is run.
        DeclaredReelsNode::gatherMatchedPrizesActions(actions);
        if (!jackpots.won().empty()) // before the last step, which pays it
            actions.insert(actions.end() - 1, turns.showWonJackpotAction(jackpots.won().front()));
    }

private:
    // What the first pattern with the pot's symbol pays for three.
    std::int64_t getJackpotBase(int pot) const
    {
        // Symbol ids start at 1 but pots at 0, hence pot + 1.
        const auto hasSymbol = [pot](const PrizePattern& pattern) {
            return std::ranges::count(pattern.symbols(), pot + 1) > 0;
        };
        return patternPay(*getSlot(), hasSymbol, 3);
    }

    int potOf(const MatchedPrize& prize) const
    {
        const Window& window = getSlot()->window();
        const std::vector<Cell> cells = cellsOf(&prize);
        const auto likeFirst
            = [&](Cell cell) { return window.symbolAt(cell) == window.symbolAt(cells.front()); };
        // The cells with the first one's symbol must be as many as the window is wide. On three
        // reels, three of symbol 3 win pot 2, major, while one wild among them leaves two alike
        // and gives -1. Without cells the lambda is never called, so front() is not reached.
        const bool pure = std::ranges::count_if(cells, likeFirst) == window.width();
        return pure ? window.symbolAt(cells.front()) - 1 : -1;
    }

    // The order of these members matters: box, turns and jackpots are built from pots, and turns
    // keeps a reference to box.
    Pots pots{*this, {.count = potCount, .base = [this](int pot) { return getJackpotBase(pot); }}};
    // SwappingPots pairs neighbours of this list, so entries 0 and 1, 2 and 3, 4 and 5 must share
    // a place. The second of each pair is seen first.
    PotBox box{pots,
               {.pots = {{.name = "super", .reel = 2, .titleUp = {10, 5}, .labelScale = 1.3f},
                         {.name = "grand", .reel = 2, .titleUp = {10, 5}, .labelScale = 1.25f},
                         {.name = "major", .labelScale = 1.2f},
                         {.name = "maxi", .plate = "potbasecommon"},
                         {.name = "minor", .reel = 0, .plate = "potbasecommon"},
                         {.name = "mini", .reel = 0, .plate = "potbasecommon"}},
                .plate = "potbase%s",
                .title = "pottitle%s", .titleAt = {{0, 47}, {0, 21}}, .titleAnchor = {0.5f, 0.5f},
                .font = "potfont", .labelWidth = 0.72f,
                .ornaments = {{"potcoinspilel", {{120, 56}, {70, 26}}, 3},
                              {"potcoinscenterl", {{380, 56}, {190, 26}}, 3},
                              {"potcoinscenterr", {{647, 56}, {299, 26}}, 3},
                              {"potcoinspiler", {{910, 56}, {412, 26}}, 3}}}};
    SwappingPots turns{pots, box};
    // Of several winning lines the last decides the pot.
    PatternPots jackpots{pots, {.celebration = celebrationOf<ZDPNPCelebrationNode>,
                                .ofSeveral = PatternPotsDesign::last,
                                .potOf = [this](const auto& prize) { return potOf(prize); }}};
};
IN_CATALOGUE(ZDVedizeVuvorReelsNode)

}
