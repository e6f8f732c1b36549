// A line of chips pays what they show, free-games symbols award what they show, and a jackpot
// symbol wins its pot. It is in no catalogue.

#include "base/Formats.h"
#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/pots/PatternPots.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/symbols/PrintedSymbol.h"

namespace {

TIP(ZDCTSFeature0,
    {.name = "CTS.Feature0", .width = {420, 190}, .y = {111, 50},
     .content = {Column{.items = {Text{.key = "HOTTIP_CTS_FEATURE_FG", .size = {54, 24.3},
                                       .onMarkers = {{.name = "freegame", .scale = 0.4}}},
                                  Image{.name = "otitlefg"}},
                        .y = {92, 44}, .gap = {8, 4}}}})

TIP(ZDCTSFeature1,
    {.name = "CTS.Feature1", .width = {420, 200}, .y = {111, 50},
     .title = "otitlefeat", .titleAt = {{0, -8}, {0, -4}},
     .content = {Text{.key = "HOTTIP_CTS_FEATURE_JACKPOTS", .size = {40, 18},
                      .at = {{0, 57}, {0, 30}}}}})

class ZDVariZivAzuvaPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({})

    void createPayTableRows() override
    {
        // Symbol ids count from 1 in the order of the title's symbols: 1 to 3 are the chips, 4 the
        // free games. The jackpots 5 to 7 share one picture, so 7 stands for all three.
        addTextRow({7}, "PAYTABLE_CTS_JACKPOT");
        addTextRow({1, 2, 3}, "PAYTABLE_CTS_IC");
        addTextRow({4}, "PAYTABLE_CTS_FG");
    }

private:
    void addTextRow(paytable::ShownSymbols symbols, const char* text)
    {
        addRow(makeRow({.symbols = std::move(symbols), .text = text,
                        .layout = paytable::Arranged::overText, .gap = 6, .height = 100}));
    }
};

// One sign for both the free games and the pots; the title's design has no big win celebration
// beside it.
CELEBRATION(ZDCTSCelebrationNode,
            {.delay = Delay::of(0), .titleDown = {40, 16}, .labelUp = {30, 13},
             .youveWonAbove = {100, 43}, .coinsBelow = {120, 52}, .youveWon = "pyouhavewon"})

class ZDCTSSymbolSprite: public PrintedSymbol {
public:
    SYMBOL_LABEL_DESIGN({.font = "fgandicfont",
                         .formatter = sizeFormatter(),
                         .share = {0.5f, 0.6f}, .maxWidth = {110, 46},
                         .whileSpinning = SymbolLabel::kept})

protected:
    std::int64_t valueOf(std::uint8_t id) override
    {
        // A free-games symbol shows the number printed on it, any other its coins. While
        // getPrize() is null, the inherited value stands for FG too.
        const std::int64_t coins = PrintedSymbol::valueOf(id);
        return getPrize() && reelsNode->symbolName(id) == "FG" ? getPrize()->number() : coins;
    }
};

class ZDVariZivAzuvaReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"chipyellow", "chipgreen", "chipblue", "freegame", "jackpot",
                              "jackpot", "jackpot"},
                  .tunes = {1, 3, 5, 2, 6},
                  .tips = {tipOf<ZDCTSFeature0>, tipOf<ZDCTSFeature1>},
                  .payTable = payTableOf<ZDVariZivAzuvaPayTableDialog>,
                  .bigWin = notCelebrated})
    FREE_GAMES_DESIGN({.total = withTrigger, .startMessage = {},
                       .celebration = celebrationOf<ZDCTSCelebrationNode>})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        const Definition feature = definition.part("feature");
        // Each entry is named after the symbol that its table belongs to. One whose list is empty
        // is passed over, so that symbol gets no table.
        for (const auto& [name, table] : feature.values())
            if (!feature.list(name).empty())
                printed.print(feature.symbolNamed(name, name), readPrizeTable(feature, name));
    }

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        // The sprites get the address of the one printed member, so what they show and what
        // adjustPrizes adds up come from the same values.
        return stage::create<ZDCTSSymbolSprite>(this, &printed, cellAt(reel, row));
    }

    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        // A line's multiplier is multiplied by the sum of what its cells show: from 1, with chips
        // of 5, 10 and 25, it becomes 40. Prizes with a pot, for which potOf gives 0 or more, are
        // left alone, as their money comes from the pot. The product is capped rather than left to
        // overflow.
        for (MatchedPrize* prize : prizes.prizes())
            if (pots.potOf(*prize) < 0)
                prize->multiplier = cappedProduct(prize->multiplier, printed.sumAt(cellsOf(prize)));
    }

    bool includeInMatchedPaylines(const MatchedPrize*) const override { return true; }

    std::vector<MatchedPrize*>
    sortMatchedPaylines(const std::vector<MatchedPrize*>& prizes) override
    {
        std::vector<MatchedPrize*> sorted = prizes;
        // Prizes of the same pattern keep their order, because the sort is stable.
        std::ranges::stable_sort(sorted, {}, [](auto* prize) { return prize->pattern->index(); });
        return sorted;
    }

protected:
    // A pot's celebration shows the total too.
    bool celebratesTotal() override
    {
        return jackpots.won().empty() && FreeGamesReelsNode::celebratesTotal();
    }

private:
    PrintedPrizes printed{*this, {.ofInstantSymbols = false, .sumCounts = [] { return false; }}};
    // Members are built in the order of their declaration. The box and the jackpots take pots, so
    // it must stay above them.
    Pots pots{*this, {.count = 3, .fed = PotsDesign::byPaidPlays, .patternMatchings = {1}}};
    // The entries follow the pot numbers 0 to 2, and each name fills the %s of the pictures and
    // the font, as in gjackpotlabelminor. The two outer pots are moved away from the middle, by 20
    // on a tablet.
    PotBox box{pots, {.pots = {{.name = "minor", .reel = 2, .moved = {{20, 0}, {9, 0}}},
                               {.name = "major", .reel = 0, .moved = {{-20, 0}, {-9, 0}}},
                               {.name = "grand", .z = 1, .titleUp = {6, 3}}},
                      .plate = "gjackpotlabel%s",
                      .title = "gjackpottitle%s", .titleAt = {{0, 28}, {0, 13}},
                      .font = "gjackpot%sfont",
                      .ornaments = {{"gjackpotcoinsgrandl", {{376, 50}, {180, 23}}, 2},
                                    {"gjackpotcoinsgrandr", {{650, 50}, {300, 23}}, 2},
                                    {"gjackpotcoinsl", {{112, 54}, {61, 24}}, -1},
                                    {"gjackpotcoinsr", {{912, 54}, {420, 24}}, -1}}}};
    // A won pot has to count in the free games' total, which paid sees to. That is why its sign
    // can stand in for the one of the total in celebratesTotal.
    PatternPots jackpots{pots, {.celebration = celebrationOf<ZDCTSCelebrationNode>,
                                .ofSeveral = PatternPotsDesign::all,
                                .paid = [this](std::int64_t won) { freeGames.addToTotal(won); }}};
};
IN_CATALOGUE(ZDVariZivAzuvaReelsNode)

}
