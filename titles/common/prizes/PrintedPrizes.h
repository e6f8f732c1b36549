#pragma once

#include "slot/machine/course/Mechanism.h"
#include "titles/common/prizes/PrintedPrize.h"

#include <map>

// The prize whose pay is multiplied by the sum of the credits on its cells.
bool isInstantPrize(const MatchedPrize& prize);

struct PrintedPrizesDesign {
    enum Unit { lineBets, totalBets };

    Unit unit = lineBets;
    PrizeKinds kinds{};
    // The symbols whose names begin with "I" have the tables "I1", "I2", ... of "feature", in the
    // order of their ids. Otherwise the title calls `print` in its `readDefinition`.
    bool ofInstantSymbols = true;
    bool sameForEqualSymbols = false; // in one play; else each place on the strips has its own
    bool blanksAreDrawn = false; // else entries that are worth nothing never come
    bool bonusVoidsSum = false; // the instant prize pays nothing in a play that goes to the bonus
    std::function<bool()> sumCounts{}; // while this is false the instant prize pays as it stands
};

// Prizes that some symbols carry. They are drawn with the play, so that it can be settled at once
// and replayed by its seed; a symbol keeps its prize when its reel is nudged. `PrintedSymbol` shows
// them. Pots and multipliers among them are the title's to pay: it asks `prizeAt`.
//
//     PrintedPrizes printed{*this, {.kinds = {.pots = 3}}};
//     SymbolNode* createSymbolNode(int reel, int row) override
//     {
//         return stage::create<ZDSomeSymbolSprite>(this, &printed, cellAt(reel, row));
//     }
class PrintedPrizes: public Mechanism {
public:
    PrintedPrizes(ZDReelsNode& reels, PrintedPrizesDesign design = {});

    // False when the table has nothing that could be drawn.
    bool print(std::uint8_t symbol, PrizeTable table);
    // The table of a key; without anything to draw the definition is refused.
    void print(std::uint8_t symbol, const Definition& feature, const std::string& key);

    // On the window of the last play; null where the symbol carries none.
    const PrintedPrize* prizeAt(Cell cell) const;
    // For the node of that cell, also while other symbols pass there.
    const PrintedPrize* prizeToShow(std::uint8_t symbol, Cell cell) const;
    std::int64_t coinsOf(const PrintedPrize& prize) const; // at the present bet
    // Of the credits on these cells, in the design's unit and without fractions.
    int sumAt(const std::vector<Cell>& cells) const;

    // The numbers of the pots on them, in their order.
    std::vector<int> potsAt(const std::vector<Cell>& cells) const;

    // For a developer who looks for certain prizes.
    void redraw();
    void keepForNextPlay() { kept = true; }

    void readDefinition(const Definition& definition) override;
    void willPlay() override;
    void adjustPrizes(MatchedPrizeTable& prizes) const override;

private:
    const PrintedPrize* prizeFor(std::uint8_t symbol, std::uint32_t place) const;

    PrintedPrizesDesign design;
    std::map<std::uint8_t, PrizeTable> tables;
    std::uint32_t lot = 0; // of the play; every prize follows from it
    bool kept = false;
};
