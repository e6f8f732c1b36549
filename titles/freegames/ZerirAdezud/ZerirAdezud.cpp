// Sevens, some of which multiply. Red, blue and mixed bonus symbols each start their free games.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/machine/paytable/TextRows.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Adds to a free games title a set of pay table rows that explain its sevens and bonus symbols,
// and a sound for lines that multiply. The dialog lets its base class make the ordinary rows, then
// appends one for the multiplying sevens and three for the ways into the free games. Those three
// share one row class, which stacks its parts from lists of symbol ids. The reels node names the
// artwork, tips, dialog and celebration, and extends the action that shows a winning line.
constexpr std::uint8_t SevenRed = 1;
constexpr std::uint8_t SevenBlue = 4;
constexpr std::uint8_t SevenWhite = 7;
constexpr std::uint8_t BonusRed = 8;
constexpr std::uint8_t BonusBlue = 9;
constexpr float partsScale = 0.75f; // so that three such rows fit under one another

TIP(ZDLSVFeature0,
    {.name = "LSV.Feature0", .width = {460, 200}, .title = "otitlefeat",
     .content = {Text{.key = "HOTTIP_LSV_MULTIPLIER", .size = {54, 24.3},
                      .at = {{0, 72}, {0, 36}}}}})

TIP(ZDLSVFeature1,
    {.name = "LSV.Feature1", .width = {400, 180},
     .title = "otitlefg", .titleAt = {{0, -80}, {0, -42}},
     .content = {Text{.key = "HOTTIP_LSV_BONUS", .size = {54, 24.3}, .at = {{0, 132}, {0, 68}},
                      .onMarkers = {{.name = "oimgfg"}}}}})

// Three bonus symbols, what they start, and the sevens of those games, one under the other.
class ZDThreePartsPayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    // The using declaration above keeps the inherited init() visible, which this overload would
    // otherwise hide. bonusSymbols must hold at least one symbol, because front() is taken when
    // there is no second one.
    bool init(ZDPayTableDialog* dialog, const Symbols& bonusSymbols, const Symbols& sevens)
    {
        if (!init())
            return false;
        width = textRowWidth;
        height = 95;
        // {BonusRed} gives false and {BonusRed, BonusBlue} gives true; this picks both the top
        // line and the sentence under it.
        const bool mixed = bonusSymbols.size() > 1;
        tip::Row top{.items = {text("PAYTABLE_LSV_BONUS_MIXED_3"),
                               overlapping(dialog, bonusSymbols)},
                     .gap = {14, 7}};
        // Replaces both items of the mixed form, text included, so {BonusRed} ends up as three red
        // bonus pictures in a row.
        if (!mixed)
            top.items.assign(3, picture(dialog, bonusSymbols.front()));
        const tip::Column parts{.items = {top,
                                          text(mixed ? "PAYTABLE_LSV_BONUS_MIXED_INITIATE"
                                                     : "PAYTABLE_LSV_BONUS_SINGLE_INITIATE"),
                                          overlapping(dialog, sevens)},
                                .gap = {2, 1}};
        stage::Node* const content = tip::Item(parts).make(*dialog->getReelsNode());
        // Scaling the finished node shrinks text, pictures and gaps together: a 46 in the layout
        // comes out as 34.5.
        content->setScale(partsScale);
        addChild(content);
        return true;
    }

    // The arguments are ignored, so these rows get the same offset whichever column they land in.
    float getXOffsetInColumn(ZDPayTableDialog*, int, int) override { return pick(220.0f, 130.0f); }
    bool mayShrinkToFit() const override { return true; }

private:
    static tip::Text text(const std::string& key) { return {.key = key, .size = {46, 23}}; }

    static tip::Item picture(ZDPayTableDialog* dialog, std::uint8_t symbol)
    {
        // Captured by value because the maker outlives this call, and symbol is a parameter of it.
        return tip::Item::Maker([=](ZDReelsNode&) -> stage::Node* {
            // Symbol ids start at 1 but sprites are counted from 0, so BonusRed, id 8, asks for
            // sprite 7. A null result becomes an empty node, so the layout still has something to
            // place.
            stage::Node* const sprite = dialog->createSymbolSprite(symbol - 1);
            return sprite ? sprite : stage::create<stage::Node>();
        });
    }

    static tip::Row overlapping(ZDPayTableDialog* dialog, const Symbols& symbols)
    {
        // A negative gap pulls each picture over the edge of the one before it.
        tip::Row row{.gap = {-14, -8}};
        for (const std::uint8_t symbol : symbols)
            row.items.push_back(picture(dialog, symbol));
        return row;
    }
};

class ZDZerirAdezudPayTableDialog: public DeclaredPayTable {
    // Of the title's symbol names, only those of the four multiplying sevens contain an x, so a
    // new picture with an x in its name would match this filter too.
    PAY_TABLE_DESIGN({.anyOf = {{.without = {.containing = {"x"}}}},
                      .multipliers = noMultiplierRows})

    void createPayTableRows() override
    {
        // Runs first, so that the rows below are added after the ordinary ones.
        DeclaredPayTable::createPayTableRows();
        auto* const multiplying = stage::create<ZDSymbolAndTextPayTablePrizeRow>(
            this, Symbols{SevenRed, SevenBlue}, "PAYTABLE_LSV_MULTIPLIER");
        overlap(*multiplying);
        multiplying->addOnTextMarker(badges(), '|');
        multiplying->height = 45;
        addRow(multiplying);
        addBonusRow({BonusRed}, {SevenRed});
        addBonusRow({BonusBlue}, {SevenBlue});
        addBonusRow({BonusRed, BonusBlue}, {SevenRed, SevenBlue, SevenWhite});
    }

    void addBonusRow(const Symbols& bonusSymbols, const Symbols& sevens)
    {
        addRow(stage::create<ZDThreePartsPayTablePrizeRow>(this, bonusSymbols, sevens));
    }

    // The red seven moves onto the blue one.
    static void overlap(const ZDSymbolAndTextPayTablePrizeRow& row)
    {
        // The children are taken to be in the order of the ids given to the row: red in front,
        // blue at the back. Any other count is left alone, which also keeps front() and back() off
        // an empty list.
        const auto& sevens = row.getSymbols()->getChildren();
        if (sevens.size() != 2)
            return;
        // Compared with a centred anchor, 0.1 moves the red picture right by 40% of its width.
        sevens.front()->setAnchorPoint({0.1f, 0.4f});
        sevens.back()->setAnchorPoint({0.5f, 0.6f});
    }

    // Two by two.
    stage::Node* badges() const
    {
        // All four badges stand at the same point, and each anchor puts a different corner there.
        // x2 hangs by its lower right corner and so lies at the upper left, x3 at the upper right,
        // x4 and x5 below them.
        const std::pair<const char*, stage::Vec2> corners[]
            = {{"x2", {1, 0}}, {"x3", {0, 0}}, {"x4", {1, 1}}, {"x5", {0, 1}}};
        auto* const block = stage::create<stage::Node>();
        for (const auto& [name, anchor] : corners) {
            stage::Sprite* const badge = titlePicture(*reelsNode, name, {}, anchor);
            // Scaling works about the anchor, so the corners still meet in the middle.
            badge->setScale(pick(0.5f, 0.6f));
            block->addChild(badge);
        }
        return block;
    }
};

CELEBRATION(ZDLSVCelebrationNode,
            {.sound = "lsv_awesome_sign.caf", .delay = Delay::afterPrizes(3),
             .titleDown = {140, 58}, .labelUp = {-20, -10},
             .youveWonAbove = {50, 23}, .coinsBelow = {170, 77}})

class ZDZerirAdezudReelsNode: public FreeGamesReelsNode<> {
public:
    // A name's position, counted from 1, is its symbol id: 7blue is fourth, hence SevenBlue is 4.
    // Inserting or moving a name means changing the constants at the top as well.
    TITLE_DESIGN({.symbols = {"7red", "7red_x3", "7red_x5", "7blue", "7blue_x2", "7blue_x4",
                              "7white", "bonusred", "bonusblue"},
                  .tunes = {1, 2, 3},
                  .tips = {tipOf<ZDLSVFeature0>, tipOf<ZDLSVFeature1>},
                  .payTable = payTableOf<ZDZerirAdezudPayTableDialog>,
                  .bigWin = celebratedBy<ZDLSVCelebrationNode>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.bigWinsInGames = false, .celebration = celebrationOf<ZDLSVCelebrationNode>})

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        stage::FiniteTimeAction* const shown = FreeGamesReelsNode::getMatchedPrizeAction(line);
        const MatchedPrize* const prize = prizeOfLine(*this, line);
        // The extra sound needs a line numbered below the line count and a prize that multiplies.
        // A multiplier of 1 returns the plain action, one of 3 goes on to add the sound.
        if (line.line >= getLineCount() || !prize || prize->multiplier < 2)
            return shown;
        return stage::together({shown, titleSoundAction(*this, "lsv_multiplier_symbol.caf")});
    }
};
IN_CATALOGUE(ZDZerirAdezudReelsNode)

}
