// Rows that stand close, and three stacked symbols that win their pots when they cover both outer
// reels. The reels can't be stopped early.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/pots/PatternPots.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/Patterns.h"
#include "ui/text/FillText.h"

namespace {

constexpr std::uint8_t Jackpot1 = 2, Jackpot2 = 3, Jackpot3 = 4; // grand, major, mini

// What belongs to one pot: the name ends its title picture, the symbol is the picture in its tip,
// and the flames burn while it is within reach.
struct Pot {
    const char* name;
    const char* symbol;
    stage::ColorF flames;
};
// The position here is the pot's index. potOfSymbol and the pots of box count in the same order.
const Pot potTable[] = {{"mini", "pic3", {0, 0.1f, 0.5f, 0.66f}},
                        {"major", "pic2", {0.15f, 0.24f, 0.05f, 0.66f}},
                        {"grand", "pic1", {0.51f, 0, 0, 0.66f}}};

// The ids run against the pots: Jackpot1 gives 4 - 2 = 2, the grand, and Jackpot3 gives 0, the
// mini. Only these three symbols may be passed, as id 1 would give 3 and id 5 would give -1, both
// outside potTable.
constexpr int potOfSymbol(std::uint8_t symbol) { return Jackpot3 - symbol; }

// Goes by the name of the pattern, not by the symbols in its cells.
bool isJackpot(const MatchedPrize& prize) { return isNamed(*prize.pattern, "JACKPOT "); }

// One class for each symbol, because a tip is named by its type in TITLE_DESIGN. The text is the
// same for all three, and potTable brings the title and the picture.
template<std::uint8_t symbol>
class PotTip: public DeclaredTip {
public:
    using DeclaredTip::DeclaredTip;
    TIP_DESIGN({.name = "PC.Feature##ix", .width = {380, 180}, .y = {125, 60},
                .title = std::string("otitle") + potTable[potOfSymbol(symbol)].name,
                .titleAt = {{0, -56}, {0, -33}},
                .content = {Text{.key = "HOTTIP_PC_FEATURE", .size = {54, 24.3},
                                 .at = {{0, 144}, {0, 70}},
                                 .onMarkers = {{.name = potTable[potOfSymbol(symbol)].symbol,
                                                .scale = 0.5}}}}})
};
using ZDPCFeature0 = PotTip<Jackpot1>;
using ZDPCFeature1 = PotTip<Jackpot2>;
using ZDPCFeature2 = PotTip<Jackpot3>;

paytable::Row potRow(std::uint8_t symbol)
{
    // The texts are numbered from 1 in the order of the ids: Jackpot1 takes PAYTABLE_PC_FEATURE_1
    // and Jackpot3 takes PAYTABLE_PC_FEATURE_3.
    return {.symbols = {symbol},
            .text = fillText("PAYTABLE_PC_FEATURE_%d", {symbol - Jackpot1 + 1}),
            .symbolsScale = 0.75, .layout = paytable::Arranged::onMarker, .lineMarker = '|'};
}

class ZDRozezuduzPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.rowsBefore = {potRow(Jackpot1), potRow(Jackpot2), potRow(Jackpot3)}})

    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override
    {
        // Without a row for other counts, the table lists single symbols only for three of a kind.
        if (count != 3)
            return nullptr;
        return DeclaredPayTable::createPayTableRowForSingle(symbol, value, count, scattered);
    }
};

CELEBRATION(ZDPCCelebrationNode,
            {.sound = "pc_total_bonus_win.caf", .delay = Delay::of(0.25f),
             .titleDown = {65, 26}, .labelUp = {10, 11},
             .youveWonAbove = {90, 40}, .coinsBelow = {130, 57}})

class ZDRozezuduzReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5"},
                  .rows = {.firstUp = {-94, -47}, .furtherApart = {-48, -24}},
                  .tunes = {1, 5},
                  .tips = {tipOf<ZDPCFeature0>, tipOf<ZDPCFeature1>, tipOf<ZDPCFeature2>},
                  .payTable = payTableOf<ZDRozezuduzPayTableDialog>,
                  .bigWin = notCelebrated,
                  .flames = {.reels = {2}}})

    void stopReels() override {}

    bool isNextReelExpectant(int reel) override
    {
        // The test for reel 1 is part of the loop's condition, so for other reels the loop doesn't
        // run at all. For reel 1, the first reel must show the same jackpot symbol three times.
        for (std::uint8_t symbol = Jackpot1; reel == 1 && symbol <= Jackpot3; ++symbol)
            if (symbolCountOnWindow(symbol, 0) == 3) {
                // The last reel burns in the colour of the pot at stake: three of id 3 on the
                // first reel give pot 1, the major's.
                setFlamesColor(2, potTable[potOfSymbol(symbol)].flames);
                return true;
            }
        return false;
    }

    void gatherMatchedPaylines() override
    {
        DeclaredReelsNode::gatherMatchedPaylines();
        // Runs after the common gathering and skips the lines it has already added, so a jackpot
        // line isn't shown twice.
        for (const MatchedPrize* prize : matchedPrizes(*this, isJackpot))
            if (!matchedPaylines.hasPayline(prize->payLine->index()))
                matchedPaylines.addMatching(prize->payLine->index(), cellsOf(prize));
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        if (!prizeOfLine(*this, line, isJackpot))
            return DeclaredReelsNode::getMatchedPrizeAction(line);
        // The second of waiting at the end lets the jackpot's line stand before the next thing
        // happens.
        return stage::sequence({titleSoundAction(*this, "pc_jackpot.caf"),
                                getMatchedActionForOneLine(line), stage::wait(1)});
    }

private:
    int potOf(const MatchedPrize& prize) const
    {
        const std::vector<Cell> cells = cellsOf(&prize);
        // Covers prizes that win no pot, and keeps front() below from being called on an empty
        // list.
        if (!isJackpot(prize) || cells.empty())
            return -1;
        // One cell is enough to tell the pot, as a jackpot is made of a single symbol: id 4 in the
        // first cell means pot 0, the mini.
        return potOfSymbol(getSlot()->window().symbolAt(cells.front()));
    }

    // Must stay above box and jackpots, which are both built from it. The count matches the
    // entries of potTable.
    Pots pots{*this, {.count = 3, .patternMatchings = {6}}};
    // The pots stand in index order, as in potTable. Their names replace the %s, so the mini's
    // plate is "minibase".
    PotBox box{pots, {.pots = {{.name = "mini", .reel = 0},
                               {.name = "major", .reel = 2},
                               {.name = "grand", .titleUp = {8, 4}}},
                      .y = {57, 26}, .plate = "%sbase",
                      .title = "%sword", .titleAt = {{0, 23}, {0, 13}},
                      .font = "potfont", .labelWidth = 0.8f, .longestRoll = 5,
                      .ornaments = {{"majorcoins", {{106, 54}, {65, 24}}, -1},
                                    {"minicoins", {{927, 54}, {418, 24}}, -1},
                                    {"grandcoinsl", {{382, 48}, {185, 24}}},
                                    {"grandcoinsr", {{642, 48}, {295, 24}}}}}};
    // Asks potOf which pot a prize wins, and -1 stands for none.
    PatternPots jackpots{pots, {.celebration = celebrationOf<ZDPCCelebrationNode>,
                                .ofSeveral = PatternPotsDesign::last,
                                .potOf = [this](const auto& prize) { return potOf(prize); }}};
};
IN_CATALOGUE(ZDRozezuduzReelsNode)

}
