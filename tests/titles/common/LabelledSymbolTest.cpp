// The number on a symbol, with the pictures and the font of "ttr", whose first symbol is "W10".

#include "titles/common/symbols/LabelledSymbol.h"

#include "slot/machine/ZDReelsNode.h"
#include "tests/support/AtMachine.h"
#include "tests/support/Finger.h"
#include "ui/numbers/NumericLabelSprite.h"

namespace {

constexpr std::uint8_t wildOfTen = 1;
constexpr std::uint8_t wildOfTwo = 2;
constexpr std::uint8_t seven = 5;

using Texts = std::vector<std::string>;

struct Labelled: LabelledSymbol {
    // The sheet is stored before the base is initialised, because design() hands out a reference
    // to it.
    bool init(ZDReelsNode* reels, SymbolLabel wanted)
    {
        sheet = std::move(wanted);
        if (sheet.font.empty())
            sheet.font = "wildmultipliersfont";
        return LabelledSymbol::init(reels);
    }
    const SymbolLabel& design() const override { return sheet; }

    SymbolLabel sheet;
};

class SymbolsLabel: public AtMachine {
protected:
    void SetUp() override { ASSERT_TRUE(sitDownAt("ZDDivuZezivoreReelsNode")); }

    // Unless a test brings its own value, the number is read from the symbol's name, so "W10"
    // shows 10.
    Labelled* tenWith(SymbolLabel design) const
    {
        if (!design.value)
            design.value = numberAfter("W");
        auto* const symbol = stage::create<Labelled>(&reels(), design);
        symbol->setSymbol(wildOfTen);
        return symbol;
    }
};

TEST_F(SymbolsLabel, NoNumberStaysBehindWhenTheNodeGetsAnotherSymbol)
{
    // From 3 upwards a number is shown. So the node must drop its 10 both for a symbol without a
    // number and for one whose 2 is too small.
    Labelled* const symbol = tenWith({.atLeast = 3});
    for (const std::uint8_t next : {seven, wildOfTwo}) {
        EXPECT_EQ(textsOn(symbol), Texts{"10"});
        symbol->setSymbol(next);
        EXPECT_EQ(textsOn(symbol), Texts{});
        // Brings the 10 back, so that the next round and cleanSymbol also have a number to remove.
        symbol->setSymbol(wildOfTen);
    }
    symbol->cleanSymbol();
    EXPECT_EQ(textsOn(symbol), Texts{});
}

TEST_F(SymbolsLabel, ADrawnOrGivenValueOutlastsTheStopOfItsReel)
{
    int draws = 0;
    // Each draw gives a new number, so a second draw at the stop would betray itself by showing
    // "2".
    Labelled* const symbol
        = tenWith({.value = [&](ZDReelsNode&, std::uint8_t) { return ++draws; }});
    symbol->setBlurred(true);
    symbol->setBlurred(false);
    EXPECT_EQ(textsOn(symbol), Texts{"1"});

    symbol->setBlurred(true);
    // A value set while the reel spins must also survive the stop, and not give way to the one
    // drawn earlier.
    symbol->setValue(77);
    symbol->setBlurred(false);
    EXPECT_EQ(textsOn(symbol), Texts{"77"});
}

TEST_F(SymbolsLabel, WhileSpinningItIsHiddenOrKeepsItsSizeAndPlace)
{
    for (const auto manner : {SymbolLabel::hidden, SymbolLabel::kept, SymbolLabel::keptSharp}) {
        SCOPED_TRACE(manner);
        Labelled* const symbol = tenWith({.at = {{}, {12, -9}}, .whileSpinning = manner});
        const stage::Rect atRest = boxOnScreen(symbol->getLabel());
        symbol->setBlurred(true);
        EXPECT_EQ(symbol->blurred, manner != SymbolLabel::keptSharp);
        EXPECT_EQ(symbol->getLabel()->isVisible(), manner != SymbolLabel::hidden);
        // A hidden label has no size or place worth comparing.
        if (manner == SymbolLabel::hidden)
            continue;
        const stage::Rect spinning = boxOnScreen(symbol->getLabel());
        // The blurred label may have other dimensions of its own, so it is the box on the screen
        // that is compared.
        EXPECT_NEAR(spinning.size.width, atRest.size.width, 0.01f);
        EXPECT_LT(spinning.center().distanceTo(atRest.center()), 0.01f);
    }
}

TEST_F(SymbolsLabel, ALongNumberShrinksToFitAndTheNextShortOneIsLargeAgain)
{
    Labelled* const symbol = tenWith({.maxWidth = 60});
    const float usualWidth = boxOnScreen(symbol->getLabel()).size.width;
    symbol->setValue(123'456'789);
    EXPECT_NEAR(boxOnScreen(symbol->getLabel()).size.width, 60, 0.01f);
    // The scale must be worked out anew for each number. Were the shrinking kept, 10 would stay as
    // small as the nine digits before it.
    symbol->setValue(10);
    EXPECT_NEAR(boxOnScreen(symbol->getLabel()).size.width, usualWidth, 0.01f);
}

TEST_F(SymbolsLabel, WithoutItsFontTheSymbolStillShows)
{
    Labelled* const symbol = tenWith({.font = "lost"});
    // A font that cannot be found costs the symbol its label, so getLabel may return null. Value
    // and picture remain.
    EXPECT_EQ(symbol->getLabel(), nullptr);
    EXPECT_EQ(symbol->getValue(), 10);
    EXPECT_FALSE(symbol->getBoundingBox().isEmpty());
}

}
