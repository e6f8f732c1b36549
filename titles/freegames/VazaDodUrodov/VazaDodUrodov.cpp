// Bonus symbols that land with their share of an instant prize written on them; the plain ones
// bring free games.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/symbols/LabelledSymbol.h"
#include "titles/common/symbols/SymbolMarks.h"

namespace {

// Writes an instant prize onto the bonus symbols that won it. When a play picks its stops, the
// title divides the prize among the winning cells and leaves each share in that cell's sprite. The
// sprite reads the share whenever it is given a symbol, so the share must be there before the
// symbol is set. The plain bonus symbol bears a word instead of a number.
constexpr std::uint8_t BonusSymbol = 6;
constexpr std::uint8_t firstNumberedFace = BonusSymbol + 1;
// The numbered faces run from 7 to 12 and share the plain one's picture, which is why bonusbase
// stands seven times in the title's symbols.
constexpr std::uint8_t lastNumberedFace = BonusSymbol + 6;

PAY_TABLE(ZDVazaDodUrodovPayTableDialog,
          {.anyOf = {{.when = {.withOneOf = {firstNumberedFace}}, .show = Show::firstSymbol,
                      .withoutDashes = true}},
           .bonus = {.row = {.pictures = {{.name = "bonussymbol", .scale = 0.3}},
                             .text = "PAYTABLE_BK_FREE_GAMES", .layout = Arranged::onMarker},
                     .oneSymbol = true},
           .rows = {{.pictures = {{.name = "bonusbase", .scale = 0.3}},
                     .text = "PAYTABLE_BK_INSTANT_CREDITS"}}})

class ZDBKSymbolSprite: public LabelledSymbol {
public:
    SYMBOL_LABEL_DESIGN({.font = "bonusnumbers", .formatter = sizeFormatter(),
                         .maxWidth = {124, 52}})

    void setSymbol(std::uint8_t id) override
    {
        LabelledSymbol::setSymbol(id);
        // Faces outside 7 to 12 get 0, even in a cell that holds a share.
        setValue(id >= firstNumberedFace && id <= lastNumberedFace ? instantCredits : 0);
        // The word belongs to the plain face at rest; a blurred one goes without it.
        marks.show(*reelsNode, *this, id == BonusSymbol && !blurred ? "bonusword" : "");
    }

    std::int64_t instantCredits = 0; // this cell's share in the play that runs

private:
    SymbolMarks marks;
};

class ZDVazaDodUrodovReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "7yellow", "7green", "7blue", "bonusbase",
                              "bonusbase", "bonusbase", "bonusbase", "bonusbase", "bonusbase",
                              "bonusbase"},
                  .tunes = {6},
                  .payTable = payTableOf<ZDVazaDodUrodovPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.moreMessage = {afterAward}, .awardSound = "bk_freespins.caf"})

    SymbolNode* createSymbolNode(int, int) override
    {
        return stage::create<ZDBKSymbolSprite>(this);
    }

    void selectStartSpinPositions() override
    {
        FreeGamesReelsNode::selectStartSpinPositions();
        // Clears the whole window first, or a share from the last play would stay in a cell that
        // wins nothing now.
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            for (int row = 0; row < visualWindowHeight(); ++row)
                spriteAt(cellAt(reel, row)).instantCredits = 0;
        for (const MatchedPrize* prize : matchedPrizes(*this, isScatterPrize)) {
            const std::vector<Cell> cells = cellsOf(prize);
            // The prize is split evenly in whole numbers: 300 over three cells puts 100 on each. A
            // prize without cells skips the loop and with it the division. The shares serve the
            // labels alone.
            if (isCreditPrize(*prize))
                for (const Cell& cell : cells)
                    spriteAt(cell).instantCredits
                        = prize->action->value(*getSlot()) / std::ssize(cells);
        }
    }

    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        mutateSymbols();
    }

private:
    ZDBKSymbolSprite& spriteAt(Cell cell)
    {
        // The cast is unchecked and holds because createSymbolNode makes this type for every cell.
        return static_cast<ZDBKSymbolSprite&>(*symbolSpriteAt(cell.first, cell.second));
    }
};
IN_CATALOGUE(ZDVazaDodUrodovReelsNode)

}
