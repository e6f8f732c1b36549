// Three scatters open doors on nine small wheels. Those that win lock, and the others turn again
// until none does.

#include "slot/machine/definition/Definition.h"
#include "titles/bonus/RuzozidEzOdaViz/Bonus.h"
#include "titles/common/Title.h"
#include "titles/common/bonus/BonusLine.h"
#include "titles/common/bonus/RunningBonus.h"

namespace {

TIP(ZDKOSFeature,
    {.name = "KOS.Feature", .width = {400, 180}, .title = "otitleorpc",
     .content = {Text{.key = "HOTTIP_KOS_FEATURE", .size = {54, 24.3}, .at = {{0, 76}, {0, 36}},
                      .onMarkers = {{.name = "scatter", .scale = 0.36}}}}})

PAY_TABLE(ZDRuzozidEzOdaVizPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_KOS_FEATURE", .layout = Arranged::overText,
                             .gap = {12, 6}}}})

CELEBRATION(ZDKOSCelebrationNode,
            {.sound = "kos_awesomesign.m4a", .delay = Delay::afterPrizes(3), .titleDown = {64, 29},
             .labelUp = {-5, 0}, .youveWonAbove = {80, 33}, .coinsBelow = {150, 67}})

const BonusGameDesign bonusDesign{.transitionSound = "kos_bonus_transition.m4a",
                                  .music = "kos_bonus_music.m4a",
                                  .musicEnds = BonusGameDesign::afterCelebration,
                                  .touchToStart = "KOS_TOUCH_TO_START",
                                  .celebration = celebrationOf<ZDKOSCelebrationNode>,
                                  .celebrationDelay = Delay::afterPrizes(3)};

// Keeps the settings of the wheels and opens a new board each time the bonus line calls back.
class ZDRuzozidEzOdaVizReelsNode: public DeclaredReelsNode<> {
public:
    // Ids count from 1 in the order of `symbols`, so id 1 in the line sounds is the wild.
    TITLE_DESIGN({.symbols = {"wild", "scatter", "pic1", "pic2", "pic3", "pic4", "pic5"},
                  .tunes = {5, 6, 2, 3},
                  .tips = {tipOf<ZDKOSFeature>},
                  .payTable = payTableOf<ZDRuzozidEzOdaVizPayTableDialog>,
                  .bigWin = celebratedBy<ZDKOSCelebrationNode>,
                  .lineSounds = {{.symbols = {.ids = {1}}, .sound = "kos_wild_symbol.m4a"}}})

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        // Reading the wheels here checks their prizes along with the rest of the definition,
        // before a bonus can start.
        config = ZDKOSBonus::Config::read(definition.part("bonus").part("feature"));
    }

private:
    // Filled by readDefinition, which must have run before the line calls back. ZDKOSBonus::init
    // takes it by value, so what a board does to the order of its wheels leaves this one as it
    // was.
    ZDKOSBonus::Config config;
    // Declared before `line`, whose callback uses it. Members are destroyed in reverse, so the
    // callback goes first.
    RunningBonus bonus{*this};
    // The callback ignores its argument: the same settings serve however the line came about.
    BonusLine line{*this, {.startsBeforeLine = true}, [this](const auto&) {
                       bonus.start(stage::create<ZDKOSBonus>(*this, bonusDesign, config));
                   }};
};
IN_CATALOGUE(ZDRuzozidEzOdaVizReelsNode)

}
