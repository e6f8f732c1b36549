// A reel full of jackpots wins the mini pot and turns the next reel into one that may fill too, for
// the major pot, and then for the grand one. Those two are the slot's fourth and fifth reel.

#include "remote/Defaults.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/SlotReader.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/Title.h"
#include "titles/common/pots/PatternPots.h"
#include "titles/common/pots/PotBox.h"

namespace {

// The slot spins five reels but shows three columns. Reels 3 and 4 wait behind columns 1 and 2 and
// take their place once the column before is full of jackpots.
constexpr int shownReels = 3;
constexpr int rowsInView = 3;
constexpr int toHiddenReel = 2; // from the column in which it shows
constexpr std::uint8_t firstJackpot = 2;

TIP(ZDJA2Feature,
    {.name = "VO2.Feature", .width = {380, 180}, .y = {110, 50},
     .title = "ofeaturetitle", .titleAt = {{0, -76}, {0, -40}},
     .content = {Text{.key = "HOTTIP_VO2_JACKPOT", .size = {54, 24.3}, .at = {{0, 140}, {0, 70}},
                      .onMarkers = {{.name = "jackpot", .scale = 0.4}}}}})

// A line may run on over the hidden reels, for the same pay.
PAY_TABLE(ZDVarozaRazizad2PayTableDialog,
          {.singles = {{.when = {.withOneOf = {firstJackpot}}, .show = Show::nothing},
                       {.when = {.countAbove = shownReels}, .show = Show::nothing}},
           .anyOf = {{.when = {.withOneOf = {firstJackpot}}, .show = Show::nothing},
                     {.when = {.countAbove = shownReels}, .show = Show::nothing}},
           .rowsBefore = {{.symbols = {firstJackpot}, .text = "PAYTABLE_VO2_JACKPOT",
                           .layout = Arranged::onMarker, .lineMarker = '|', .height = 110}}})

CELEBRATION(ZDJA2CelebrationNode,
            {.sound = "vo2_jackpot.caf", .delay = Delay::of(0.25f), .titleDown = {110, 46},
             .labelUp = {20, 10}, .youveWonAbove = {110, 43}, .coinsBelow = {150, 67}})

class ZDVarozaRazizad2ReelsNode: public DeclaredReelsNode<> {
public:
    // Ids count from 1, so the three jackpots, which share a picture, are 2 to 4. The flames
    // belong to columns 1 and 2, the ones that may be exchanged.
    TITLE_DESIGN({.symbols = {"wild", "jackpot", "jackpot", "jackpot", "7cyan", "7magenta", "pic1",
                              "pic2", "pic3"},
                  .upperSymbolsInFront = true,
                  .tunes = {1, 6},
                  .tips = {tipOf<ZDJA2Feature>},
                  .payTable = payTableOf<ZDVarozaRazizad2PayTableDialog>,
                  .bigWin = notCelebrated,
                  .flames = {.reels = {1, 2}, .color = stage::ColorF{0.4f, 0.15f, 0.57f, 0.5f}}})

    std::unique_ptr<SlotReader> getSlotReaderFor(const ValueMap& definition) override
    {
        // Five neighbouring bits make a row, one for each reel: 0x1F moved up by 10, 5 and 15. The
        // lines thus run on over the hidden reels.
        constexpr int middleRow = 0x7C00, upperRow = 0x3E0, lowerRow = 0xF8000;
        const SlotReader::PayLineMasks lines{{{5, 5}, {middleRow, upperRow, lowerRow}}};
        return std::make_unique<SlotReader>(definition, lines,
                                            Defaults::getInstance().linesSequence(), true);
    }

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        // shiftSymbolCoord reaches up to reel 2 + 2 = 4, so a definition of another width is
        // refused here.
        definition.require(getSlot()->window().width() == shownReels + toHiddenReel, "window",
                           "needs five reels");
    }

    int visualWindowWidth() const override { return shownReels; }

    void didPlay() override
    {
        // Cleared first, so after a play without a pot no column counts as full and each shows its
        // own reel. In the branch firstScatter() is not null, since potOf gives a pot to that
        // prize alone.
        jackpotCells.clear();
        if (!jackpots.won().empty())
            jackpotCells = jackpotCellsOf(*firstScatter());
    }

    // The button looks as ever: it would tell the win.
    void stopReels() override
    {
        // A play with a pot has to run its course, because the exchange of a column waits for the
        // one before it to stop.
        if (jackpotCells.empty())
            DeclaredReelsNode::stopReels();
    }

    bool isNextReelExpectant(int reel) override { return isFull(reel); }

    std::uint8_t visualSymbolAt(Cell cell) override
    {
        // Resting and spinning symbols need the same shift, or a column would spin with one reel
        // and land on another.
        return DeclaredReelsNode::visualSymbolAt(shiftSymbolCoord(cell));
    }
    std::uint8_t visualSpinSymbolAt(Cell cell) override
    {
        return DeclaredReelsNode::visualSpinSymbolAt(shiftSymbolCoord(cell));
    }

    void gatherMatchedPaylines() override
    {
        DeclaredReelsNode::gatherMatchedPaylines();
        // These cells are already in shown columns, so the pot lights up where the player sees it
        // and not on reels 3 and 4.
        if (!jackpotCells.empty())
            matchedPaylines.addMatching(ownLine(0), jackpotCells);
    }

    stage::FiniteTimeAction* getMatchedActionForOneLine(const MatchedPaylines::MP& line) override
    {
        MatchedPaylines::MP inView = line;
        // Only three columns are shown, so a line over all five reels keeps its first three cells.
        // The line comes in const, hence the copy.
        std::erase_if(inView.cells, [](Cell cell) { return cell.first >= shownReels; });
        return DeclaredReelsNode::getMatchedActionForOneLine(inView);
    }

    std::vector<Cheat> paytableCheats() override
    {
        std::vector<Cheat> cheats = DeclaredReelsNode::paytableCheats();
        // customCheats offers one for each number of full columns instead.
        std::erase_if(cheats, [](const Cheat& cheat) {
            return cheat.name.find("JACKPOT") != std::string::npos;
        });
        return cheats;
    }

    std::vector<Cheat> customCheats() override
    {
        return {{"JACKPOT 1", [this] { forcePot(0); }},
                {"JACKPOT 1 & 2", [this] { forcePot(1); }},
                {"JACKPOT 1, 2 & 3", [this] { forcePot(2); }}};
    }

private:
    const MatchedPrize* firstScatter() const
    {
        // Of the scatters only the first can win a pot; null if the play has none, which potOf
        // accepts.
        const auto scatters = matchedPrizes(*this, isScatterPrize);
        return scatters.empty() ? nullptr : scatters.front();
    }

    // As the player sees them.
    std::vector<Cell> jackpotCellsOf(const MatchedPrize& prize) const
    {
        std::vector<Cell> cells;
        // Reel 0 keeps its column, reels 3 and 4 become columns 1 and 2, and jackpots on reels 1
        // and 2 are dropped. Cells on reels 0, 1 and 3 thus give columns 0 and 1.
        for (const auto& [reel, row] : cellsOf(&prize))
            if (reel == 0 || reel >= shownReels)
                cells.push_back(cellAt(reel == 0 ? 0 : reel - toHiddenReel, row));
        return cells;
    }

    int potOf(const MatchedPrize* prize) const
    {
        if (!prize || prize != firstScatter())
            return -1;
        const int cells = static_cast<int>(jackpotCellsOf(*prize).size());
        // Three cells win pot 0, six pot 1 and nine pot 2; fewer than three give 0 - 1 = -1, no
        // pot. Only the count is looked at, which takes for granted that the columns fill from the
        // left.
        return std::min(cells / rowsInView, shownReels) - 1;
    }

    // Column 0 needs 3 cells, column 1 needs 6 and column 2 all 9.
    bool isFull(int column) const { return std::ssize(jackpotCells) >= (column + 1) * rowsInView; }

    Cell shiftSymbolCoord(Cell cell) const
    {
        // Column 0 has none before it and never shifts. With six cells, column 1 turns to reel 3
        // as soon as column 0 stands, and column 2 to reel 4 once column 1 does. Until then they
        // show their own reels, so the exchange does not give the win away early.
        const int before = cell.first - 1;
        const bool hidden = before >= 0 && isFull(before) && !isSpinningReel(before);
        return cellAt(cell.first + (hidden ? toHiddenReel : 0), cell.second);
    }

    void forcePot(int pot)
    {
        // The bet is repeated only if stops with exactly this pot were found; stops without a
        // scatter count as -1 and do not match.
        if (forceStops([&] { return potOf(firstScatter()) == pot; }, 1, 100'000))
            repeatBet();
    }

    Pots pots{*this, {.count = 3, .patternMatchings = {3, 6, 9}}};
    PotBox box{pots, {.pots = {{.name = "mini", .reel = 0},
                               {.name = "major", .reel = 2},
                               {.name = "grand", .titleUp = {8, 4}}},
                      .y = {57, 26}, .plate = "pot%slabel",
                      .title = "pot%sword", .titleAt = {{0, 30}, {0, 13}},
                      .font = "potfont", .labelAt = {{0, 2}, {0, 0}},
                      .formatter = labelFormatterWithoutSeparator,
                      .ornaments = {{.picture = "potcoinsl", .at = {{126, 54}, {66, 24}}, .z = -1},
                                    {.picture = "potcoinsr", .at = {{898, 54}, {414, 24}}, .z = -1},
                                    {.picture = "potcoinsml", .at = {{382, 50}, {185, 23}}},
                                    {.picture = "potcoinsmr", .at = {{642, 50}, {295, 23}}}}}};
    // The pot is chosen by the columns as the player sees them, not by the bare number of
    // scatters.
    PatternPots jackpots{pots,
                         {.celebration = celebrationOf<ZDJA2CelebrationNode>,
                          .potOf = [this](const MatchedPrize& prize) { return potOf(&prize); }}};
    std::vector<Cell> jackpotCells; // of the play that runs, or the last one
};
IN_CATALOGUE(ZDVarozaRazizad2ReelsNode)

}
