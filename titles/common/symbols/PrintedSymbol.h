#pragma once

#include "slot/engine/Cells.h"
#include "titles/common/symbols/LabelledSymbol.h"

class PrintedPrizes;
struct PrintedPrize;

// A reel's symbol whose label shows the coins of its printed prize; the design needs no `value`.
// For a pot's badge or a multiplier, override `updateLabel` and ask `getPrize`.
class PrintedSymbol: public LabelledSymbol {
public:
    using LabelledSymbol::init;
    bool init(ZDReelsNode* reels, const PrintedPrizes* prizes, Cell cell);

    const PrintedPrize* getPrize() const { return prize; } // null for a plain symbol

protected:
    std::int64_t valueOf(std::uint8_t id) override;

private:
    const PrintedPrizes* prizes = nullptr;
    const PrintedPrize* prize = nullptr;
    Cell cell;
};

// One that is nothing but its label.
#define PRINTED_SYMBOL(Class, ...)                                                                 \
    class Class: public PrintedSymbol {                                                            \
    public:                                                                                        \
        SYMBOL_LABEL_DESIGN(__VA_ARGS__)                                                           \
    };
