// Twins with three pots: seven, eight or nine stacked scatters in view win the mini, the major or
// the grand one.

#include "titles/common/Title.h"
#include "titles/common/paytable/PotRows.h"
#include "titles/common/pots/PatternPots.h"
#include "titles/common/pots/PotBox.h"
#include "ui/text/FillText.h"

namespace {

// Two titles share one set of rules and differ in their looks. `ScatterPotsReelsNode` holds the
// pots, their box and the pattern prizes, and a title hands it a box design and a celebration
// through the constructor. `ScatterPotsPayTable` builds the rows, and a title tells it how the
// pictures of the pots' words are named. Both depend on the order of the two lists below, where a
// pot's index is its place.
constexpr std::uint8_t ScatterSymbol = 8;
// The box designs of both titles list their pots in this order too.
const std::string JackpotNames[] = {"grand", "major", "mini"};
// Runs parallel to `JackpotNames`: entry 0, nine scatters, is the grand pot. It serves the
// matching in `pots` as well as the search in the pay table, so the two can't disagree about a
// count.
const std::vector<int> JackpotSymbolCount{9, 8, 7};

class ScatterPotsPayTable: public DeclaredPayTable {
public:
    // Five rows a column and ten a page make two columns.
    PAY_TABLE_DESIGN({.rowsPerColumn = 5, .rowsPerPage = 10})

    virtual const char* potWords() const = 0; // "%s" is the pot's name

    // Prizes for scatters get a row with the count and the pot's word, the others the usual row.
    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override
    {
        if (!scattered)
            return DeclaredPayTable::createPayTableRowForSingle(symbol, value, count, false);
        // For a count that isn't listed, `find` returns the end, which makes `pot` 3.
        const auto pot = std::ranges::find(JackpotSymbolCount, count) - JackpotSymbolCount.begin();
        // Eight scatters are entry 1, "major", which becomes "potmajortitle" in the first title
        // and "major" in the second. An index past the names gives an empty word and is never used
        // for a lookup.
        const std::string word
            = pot < std::ssize(JackpotNames) ? fillText(potWords(), {JackpotNames[pot]}) : "";
        return stage::create<PotCountRow>(this, symbol, value, count, word);
    }
};

class ScatterPotsReelsNode: public DeclaredReelsNode<> {
protected:
    // Both arguments are taken by value and moved on, so a title can build them in place.
    ScatterPotsReelsNode(PotBoxDesign look, CelebrationOpener celebration)
        : box(pots, std::move(look)),
          jackpots(pots, {.celebration = std::move(celebration),
                          .ofSeveral = PatternPotsDesign::last})
    {
    }

private:
    // Constructed before `box` and `jackpots`, which take it in the constructor; keep it declared
    // above them. The patterns run from the grand pot to the mini one, like the counts.
    Pots pots{*this, {.count = 3, .patternMatchings = JackpotSymbolCount,
                      .patterns = {"JACKPOT 1", "JACKPOT 2", "JACKPOT 3"}}};
    PotBox box;
    PatternPots jackpots;
};

// --- the one with flames and piles of coins

class ZDRadoruvOdodirPayTableDialog: public ScatterPotsPayTable {
    // The same pattern as the box's `.title`, so the table shows the words seen on the pots.
    const char* potWords() const override { return "pot%stitle"; }
};

// Serves two occasions: the pots, through the constructor, and the big wins, through `.bigWin`.
CELEBRATION(ZDPKRCelebrationNode,
            {.sound = "pkr_awesome_sign.m4a", .titleDown = {140, 56}, .labelUp = {26, 14},
             .youveWonAbove = {90, 40}, .coinsBelow = {126, 54}})

bool fourScattersOnTwoReels(ZDReelsNode& title, int stopped)
{
    // Asked after the second reel. With three rows a reel, four scatters and a full last reel make
    // seven, enough for the mini pot, while three could reach no more than six.
    return stopped == 1 && expectant::cellsShowing(title, {.ids = {ScatterSymbol}}, stopped) > 3;
}

class ZDRadoruvOdodirReelsNode: public ScatterPotsReelsNode {
public:
    // The scatter is "pic1" here: it stands eighth, and `ScatterSymbol` is 8. A symbol added
    // before it would shift that number.
    TITLE_DESIGN({.symbols = {"wild", "pic2", "pic3", "pic4", "bar3", "bar2", "bar", "pic1"},
                  .tunes = {6, 2, 1},
                  .payTable = payTableOf<ZDRadoruvOdodirPayTableDialog>,
                  .bigWin = celebratedBy<ZDPKRCelebrationNode>,
                  .extraLines = {isScatterPrize},
                  .flames = {.reels = {2}, .color = stage::ColorF{1, 0.3f, 0, 0.5f},
                             .when = fourScattersOnTwoReels}})

    ZDRadoruvOdodirReelsNode()
        : ScatterPotsReelsNode(
              {.pots = {{.name = "grand", .z = 2, .titleUp = {6, 3}, .color = {228, 50, 36}},
                        {.name = "major", .reel = 0, .z = 1, .color = {158, 250, 77}},
                        {.name = "mini", .reel = 2, .z = 1, .color = {113, 246, 255}}},
               .plate = "pot%slabel",
               .title = "pot%stitle", .titleAt = {{0, 47}, {0, 21}}, .titleAnchor = {0.5f, 0.5f},
               .font = "pkr_f_luckiest100.fnt", .labelAnchor = {0.5f, 0.1f}, .labelScale = 0.75,
               .labelWidth = 0.8f,
               .ornaments = {{"potgrandcoinsl", {{378, 56}, {183, 26}}, 3},
                             {"potgrandcoinsr", {{650, 56}, {300, 26}}, 3},
                             {"potmajorcoins", {{924, 56}, {418, 26}}},
                             {"potminicoins", {{100, 56}, {62, 26}}}}},
              celebrationOf<ZDPKRCelebrationNode>)
    {
    }
};
IN_CATALOGUE(ZDRadoruvOdodirReelsNode)

// --- the one without

class ZDDoraVuvevovPayTableDialog: public ScatterPotsPayTable {
    // The pictures bear the bare names, "grand" for instance, as in this title's box.
    const char* potWords() const override { return "%s"; }
};

CELEBRATION(ZDSLMCelebrationNode,
            {.sound = "slm_awesome_sign.caf", .titleDown = {68, 28}, .labelUp = {30, 18},
             .youveWonAbove = {90, 40}, .coinsBelow = {126, 54}, .baseMove = {{60, 0}, {25, 0}}})

class ZDDoraVuvevovReelsNode: public ScatterPotsReelsNode {
public:
    // As in the title above, the scatter must stay eighth. No flames are set, so
    // `fourScattersOnTwoReels` plays no part here.
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic4", "pic5", "bar3", "bar2", "bar", "scatter"},
                  .upperSymbolsInFront = true,
                  .tunes = {1, 2, 3},
                  .payTable = payTableOf<ZDDoraVuvevovPayTableDialog>,
                  .bigWin = celebratedBy<ZDSLMCelebrationNode>,
                  .extraLines = {isScatterPrize}})

    ZDDoraVuvevovReelsNode()
        : ScatterPotsReelsNode(
              {.pots = {{.name = "grand", .z = 1, .titleUp = {6, 3}},
                        {.name = "major", .reel = 0},
                        {.name = "mini", .reel = 2}},
               .plate = "%slabel",
               .title = "%s", .titleAt = {{0, 47}, {0, 21}}, .titleAnchor = {0.5f, 0.5f},
               .font = "potfont%s", .labelWidth = 0,
               .z = 0, .onScene = true},
              celebrationOf<ZDSLMCelebrationNode>)
    {
    }
};
IN_CATALOGUE(ZDDoraVuvevovReelsNode)

}
