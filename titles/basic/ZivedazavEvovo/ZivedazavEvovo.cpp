// Twins whose three pictures also come in forms that multiply by 2, 3 and 5.

#include "titles/common/Title.h"

namespace {

// Both titles below build their pay table from this design and differ just in the row they pass
// in: the first gives a text, the second a text and a scale. A change here shows in both titles.
PayTableDesign rowForEachMultiplier(const paytable::Row& row)
{
    using namespace paytable;
    // A mixed set is shown by its first symbol instead of all its forms. Multiplier rows go by
    // value, not by symbol: three pictures with an x2 form share one row for 2. The lower limit of
    // 2 leaves out symbols that multiply by 1.
    return {.anyOf = {{.show = Show::firstSymbol}},
            .multipliers = {.rows = Multipliers::perValue, .atLeast = 2, .row = row}};
}

// The first title runs from here to the next tip; the second then has a tip, pay table,
// celebration and reels node of its own. Their symbol names differ too, "pic1_x2" here and
// "pic1x2" there, so one list can't stand in for the other.
TIP(ZDSQSFeature,
    {.name = "SQS.Feature", .width = {450, 200},
     .title = "otitlefeat", .titleAt = {{0, -12}, {0, -10}},
     .content = {Text{.key = "HOTTIP_SQS_FEATURE", .size = {54, 24.3}, .at = {{0, 66}, {0, 34}}}}})

PAY_TABLE(ZDZivedazavEvovoPayTableDialog, rowForEachMultiplier({.text = "PAYTABLE_SQS_MULTIPLY_BY"}))

CELEBRATION(ZDSQSCelebrationNode,
            {.sound = "sqs_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {82, 35}, .labelUp = {30, 10},
             .youveWonAbove = {90, 38}, .coinsBelow = {130, 62}})

PLAIN_TITLE(ZDZivedazavEvovoReelsNode,
            {.symbols = {"wild", "pic1", "pic1_x2", "pic1_x3", "pic1_x5",
                         "pic2", "pic2_x2", "pic2_x3", "pic2_x5",
                         "pic3", "pic3_x2", "pic3_x3", "pic3_x5"},
             .tunes = {6, 1, 3, 2, 5},
             .tips = {tipOf<ZDSQSFeature>},
             .payTable = payTableOf<ZDZivedazavEvovoPayTableDialog>,
             .bigWin = celebratedBy<ZDSQSCelebrationNode>})

TIP(ZDSPMFeature,
    {.name = "SPM.Feature", .width = {400, 170},
     .content = {Column{.items = {Text{.key = "HOTTIP_SPM_FEATURE", .size = {46, 20.7}},
                                  Image{.name = "otitlefeat"}},
                        .y = {95, 48}, .gap = {0, 4}}}})

PAY_TABLE(ZDRadazerazPayTableDialog,
          rowForEachMultiplier({.text = "PAYTABLE_MULTIPLIES", .scale = {0.75, 0.85}}))

CELEBRATION(ZDSPMCelebrationNode,
            {.sound = "spm_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {98, 42}, .youveWonAbove = {72, 29}, .coinsBelow = {130, 61}})

PLAIN_TITLE(ZDRadazerazReelsNode,
            {.symbols = {"wild", "pic1", "pic1x2", "pic1x3", "pic1x5",
                         "pic2", "pic2x2", "pic2x3", "pic2x5",
                         "pic3", "pic3x2", "pic3x3", "pic3x5"},
             .tunes = {6, 1},
             .tips = {tipOf<ZDSPMFeature>},
             .payTable = payTableOf<ZDRadazerazPayTableDialog>,
             .bigWin = celebratedBy<ZDSPMCelebrationNode>})

}
