// A respin wild that is part of a win turns its reel again, onto another wild. All wilds share one
// picture and carry a mark or their multiplier.

#include "titles/common/Title.h"
#include "titles/common/respins/FeatureReelRespin.h"
#include "titles/common/respins/SeriesWin.h"
#include "titles/common/symbols/LabelledSymbol.h"
#include "titles/common/symbols/SymbolMarks.h"
#include "ui/numbers/LabelFormatters.h"

namespace {

// Selects the respin wild by its name and uses that one selection for the respin, the pay table
// and the mark on the symbol. Each cell gets a ZDROWSymbolSprite, which takes its multiplier label
// from the number in the symbol's name and adds the mark itself. FeatureReelRespin does the
// turning of the reel.
const WhichSymbols RespinSymbol{.named = {"WR"}};
// Used for both the multiplier label and the respin mark, so either appears at the same spot of
// the shared picture.
constexpr stage::Vec2 underTheWord{0.5f, 0.33f}; // as shares of the wild's picture

TIP(ZDROWFeature,
    {.name = "ROW.Feature", .width = {450, 200},
     .title = "otitlefeat", .titleAt = {{0, -10}, {0, -10}},
     .content = {Text{.key = "HOTTIP_ROW_FEATURE", .size = {54, 24.3}, .at = {{0, 72}, {0, 35}}}}})

paytable::Symbols respinWild(const DeclaredPayTable& table)
{
    // Ids depend on the machine's own symbols, so the name is looked up through the table's reels
    // and can't be a constant.
    return RespinSymbol.of(*table.getReelsNode());
}

PAY_TABLE(ZDZodovIverPayTableDialog,
          {.multipliers = noMultiplierRows,
           .prizeRowHeight = 75,
           .rows = {{.symbols = respinWild, .text = "PAYTABLE_ROW_FEATURE",
                     .number = largestMultiplier, .layout = Arranged::overText,
                     .height = 123, .centredOnPage = true, .place = 0},
                    {.height = 123, .place = 5}},
           .columnDivider = {.anchor = {0.37f, 0.5f}, .scale = {1, 2}}})

CELEBRATION(ZDROWCelebrationNode,
            {.sound = "row_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {110, 46}, .labelUp = {6, 4},
             .youveWonAbove = {90, 43}, .coinsBelow = {164, 70}})

class ZDROWSymbolSprite: public LabelledSymbol {
public:
    // A name such as W3 yields the number 3 for the label.
    SYMBOL_LABEL_DESIGN({.value = numberAfter("W"), .font = "multiplierfont",
                         .formatter = multiplierLabelFormatter<2, 'x'>,
                         .share = underTheWord, .maxWidth = {124, 52}})

    void setSymbol(std::uint8_t id) override
    {
        LabelledSymbol::setSymbol(id);
        // The base class goes first, so the label is already set for the new symbol. Blurred
        // symbols get no mark.
        const bool marked = !blurred && RespinSymbol.takes(*reelsNode, id);
        // Called for each symbol set, marked or not, because the same node shows one symbol after
        // another and must not keep the mark of the last.
        marks.show(*reelsNode, *this, marked ? "wildtxtrespin" : "", underTheWord);
    }

private:
    SymbolMarks marks;
};

class ZDZodovIverReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {forEachName("W", "wildcleanbase"),
                              "pic1", "pic2", "pic3", "pic4", "pic5", "pic6"},
                  .tunes = {3, 2},
                  .tips = {tipOf<ZDROWFeature>},
                  .payTable = payTableOf<ZDZodovIverPayTableDialog>,
                  .bigWin = celebratedBy<ZDROWCelebrationNode>})

    SymbolNode* createSymbolNode(int, int) override
    {
        return stage::create<ZDROWSymbolSprite>(this);
    }

private:
    FeatureReelRespin respin{*this, RespinSymbol};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDZodovIverReelsNode)

}
