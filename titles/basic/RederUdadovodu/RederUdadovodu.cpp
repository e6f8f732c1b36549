// Two of the sevens pay from the left and from the right, and scatters anywhere.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizePattern.h"
#include "titles/common/Title.h"

namespace {

// Compares the pattern's whole name, so the definition must spell it just like this. The same test
// serves the design's extra lines and the search in gatherMatchedPaylines(), which keeps both
// talking about the same prizes.
bool isScatterCredits(const MatchedPrize& prize)
{
    return prize.pattern->name() == "SCATTER-CREDITS";
}

PAY_TABLE(ZDRederUdadovoduPayTableDialog,
          {.bothWays = true, .scatterRowsFirst = true, .rowsPerColumn = 6, .rowsPerPage = 12})

CELEBRATION(ZDOTCelebrationNode,
            {.sound = "ot_total_bonus_win.caf", .titleDown = {14, 5}, .labelUp = {40, 22},
             .youveWonAbove = {120, 55}, .coinsBelow = {130, 57}})

class ZDRederUdadovoduReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"scatter", "7green", "7red", "7violet", "pic1x1", "pic2x1", "pic3x1"},
                  .tunes = {1, 5},
                  .payTable = payTableOf<ZDRederUdadovoduPayTableDialog>,
                  .bigWin = celebratedBy<ZDOTCelebrationNode>,
                  .extraLines = {isScatterCredits, ExtraLines::allAfterLines}})

    void gatherMatchedPaylines() override
    {
        DeclaredReelsNode::gatherMatchedPaylines();
        // Remembers the line on which the scatters are shown. If several such prizes match, the
        // last one wins; a spin without one leaves the index as it was.
        for (const MatchedPrize* prize : matchedPrizes(*this, isScatterCredits))
            scatterCreditsLine = prize->payLine->index();
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // Only the scatters' line is forced to the action for one line; for the others the
        // inherited method chooses.
        return line.line == scatterCreditsLine ? getMatchedActionForOneLine(line)
                                               : DeclaredReelsNode::getMatchedPrizeAction(line);
    }

private:
    int scatterCreditsLine = 0; // until scatters have paid, the middle line pulses like them
};
IN_CATALOGUE(ZDRederUdadovoduReelsNode)

}
