// Three scatters pay a multiple of the bet, which the first of them reveals.

#include "slot/machine/ZDSymbolSprite.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/art/TitleDigits.h"
#include "titles/common/prizes/ScatterCredits.h"

namespace {

constexpr float fadeTime = 0.5f;
constexpr float timeToRead = 0.5f;

class ZDZoRuzadevoPayTableDialog: public ScatterRangePayTable {
public:
    // Mixed sets of exactly three are shown; the entry without a condition shows nothing for the
    // others.
    PAY_TABLE_DESIGN({.anyOf = {{.when = {.exactly = 3}}, {.show = Show::nothing}},
                      .anyOfLayout = {.spread = {1.6f, 1.1f}},
                      .columnDivider = {.level = 0.55, .scale = {1.2f, 2}}})

private:
    // The base method isn't called, so the scatter row replaces the usual multiplier rows.
    void createPayTableMultiplierRows(const Multipliers&) override
    {
        addRow(makeRangeRow("PAYTABLE_FU_SCATTER", {.centredOnPage = true, .place = 3}));
    }
};

// A symbol with a multiple of the bet on it, which can't be seen until `labelAction` has run.
class ZDFUSymbolSprite: public ZDSymbolSprite {
public:
    bool init(ZDReelsNode* reels)
    {
        if (!ZDSymbolSprite::init(reels))
            return false;
        label = addDigits(*this, *reels,
                          {.file = "fu_s_scatternumbers.png",
                           .cell = {.tablet = {72, 88}, .phone = {36, 44}}, .gap = {-22, -11}});
        if (label)
            label->setPosition(0.45f * reels->symbolSize.width, 0.4f * reels->symbolSize.height);
        // A new symbol starts with an empty, transparent label.
        setMultiplier(0);
        return true;
    }

    void setMultiplier(std::int64_t multiplier)
    {
        // Without the picture of the digits there is no label, but init still succeeds and the
        // symbol works without a number.
        if (!label)
            return;
        // The times sign follows the nine, where the colon belongs.
        label->setString(multiplier > 0 ? ":" + std::to_string(multiplier) : "");
        // Longer numbers shrink: 50 keeps full size, 250 gets 0.7 and 1500 gets 0.6.
        label->setScale(multiplier >= 1000 ? 0.6f : multiplier >= 100 ? 0.7f : 1);
        // Each new text starts out transparent, even if the last one had been faded in, so
        // labelAction must run after this.
        label->setOpacity(0);
    }

    stage::FiniteTimeAction* labelAction() const
    {
        // The wait is as long as the fade, so a sequence keeps its timing without a label.
        return label ? stage::on(label, stage::fadeIn(fadeTime)) : stage::wait(fadeTime);
    }

private:
    LabelAtlasWithGap* label = nullptr; // a child; null without its picture
};

class ZDZoRuzadevoReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "koi", "pig", "turtle", "bar2",
                              forEachName("SCATTER", "scatter")},
                  .tunes = {3, 1, 5},
                  .payTable = payTableOf<ZDZoRuzadevoPayTableDialog>,
                  .extraLines = {paysScatterCredits, ExtraLines::firstAfterLines}})

    SymbolNode* createSymbolNode(int, int) override
    {
        return stage::create<ZDFUSymbolSprite>(this);
    }

    void willPlay() override
    {
        // The number of the last win stays up until the next play starts. The exchange also
        // forgets the symbol, so it is cleared just once.
        if (ZDFUSymbolSprite* const last = std::exchange(labelled, nullptr))
            last->setMultiplier(0);
    }

    stage::FiniteTimeAction* getMatchedActionForOneLine(const MatchedPaylines::MP& line) override
    {
        const MatchedPrize* const prize = prizeOfLine(*this, line, paysScatterCredits);
        // Lines that aren't scatter credits take the usual course and leave the labels alone.
        if (!prize)
            return DeclaredReelsNode::getMatchedActionForOneLine(line);
        const Cell first = line.cells.front();
        // The cast holds because createSymbolNode makes no other kind of symbol.
        labelled = static_cast<ZDFUSymbolSprite*>(getSymbolNodeAt(first.first, first.second));
        // This runs while the action is being built, not when it plays; the text stays unseen
        // until the fade in the sequence.
        labelled->setMultiplier(inTotalBets(*this, creditsOfPrize(*this, *prize)));
        // The usual line action gets just the first cell, so the other scatters take no part in
        // it. The number then fades in for 0.5 s and stands for another 0.5 s before the sequence
        // ends.
        return stage::sequence({titleSoundAction(*this, "fu_scatter_symbol.caf"),
                                DeclaredReelsNode::getMatchedActionForOneLine({line.line, {first}}),
                                labelled->labelAction(), stage::wait(timeToRead)});
    }

private:
    ZDFUSymbolSprite* labelled = nullptr;
};
IN_CATALOGUE(ZDZoRuzadevoReelsNode)

}
