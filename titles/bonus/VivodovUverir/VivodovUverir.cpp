// Three scatters open a grid of twelve cells that lock on their prizes. A full grid adds the pot.

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/cells/PotCellBonus.h"
#include "titles/common/cells/WithCellBonus.h"
#include "titles/common/pots/PotBox.h"

namespace {

// Ids count from 1 in the order of `symbols` below, where the scatter is seventh.
constexpr std::uint8_t scatterId = 7;
// In seconds. Used both when the pot's title goes and when it comes back.
constexpr float titleFade = 0.25f;

TIP(ZDRCRFeature,
    {.name = "RCR.Feature", .width = {380, 170}, .height = {190, 85}, .y = {125, 55},
     .content = {Column{.items = {Image{.name = "ofeattitle"},
                                  Text{.key = "HOTTIP_RCR_FEATURE",
                                       .onMarkers = {{.name = "scatter", .scale = 0.3}}}},
                        .y = {98, 45}, .gap = {12, 6}}}})

PAY_TABLE(ZDVivodovUverirPayTableDialog,
          {.rows = {{.symbols = {scatterId}, .copies = 3, .text = "PAYTABLE_RCR_BONUS",
                     .layout = Arranged::overText},
                    {.text = "PAYTABLE_RCR_JACKPOT"},
                    {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

CELEBRATION(ZDRCRCelebrationNode,
            {.sound = "rcr_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {99, 42}, .labelUp = {0, 4},
             .youveWonAbove = {72, 30}, .coinsBelow = {150, 65}})

const CellBonusDesign bonusDesign{
    .rules = {.fullGrid = CellRules::endsWithFullCounter, .assuresThree = true},
    .line = {.sound = "rcr_scatter_symbol.m4a"},
    .game = {.transitionSound = "rcr_orpc_transition.m4a", .music = "rcr_bonus_music.m4a",
             .touchToStart = "PWS_TOUCH_TO_START", .firstMessage = "RCR_LOCK_ALL_CELLS",
             .celebration = celebrationOf<ZDRCRCelebrationNode>},
    .covers = {.pictures = {"orpcreelcover"}},
    .columns = {.middleShadow = "borpcreelsshadows_c", .sideShadow = "borpcreelsshadows_l"},
    .span = CellBonusDesign::Span{.top = {488, 203}, .bottom = {102, 47}},
    .faces = {.blank = "orpcwatermark", .font = "orpcicfont", .scale = 0.5, .maxWidth = {300, 150}},
    .counter = {.base = "orpcsrbase", .active = "orpcsrnumber%don",
                .inactive = "orpcsrnumber%doff"},
    .counterAt = {{515, 511}, {241, 213}},
    .sounds = {.stop = "zd_orpc_reelstop.m4a", .prize = "zd_orpc_credits_symbol.m4a"}};

// Brings the pot into the cell bonus in two steps: it is taken when a spin is decided and shown
// after that spin.
class ZDRCRBonus: public PotCellBonus {
    // The pot's title would cover the lowest cells.
    void decorate() override
    {
        // The title is the one on the machine's pot box, handed in by `bonus.make`. It is gone
        // after 0.3 + 0.25 = 0.55 seconds and stays so until `bonus.finished` brings it back.
        potTitle->runAction(stage::sequence({stage::wait(0.3f), stage::fadeOut(titleFade)}));
    }
    void decideSpin(const CellSpin& spin) override
    {
        // The only pot has number 0. Taking it here adds it to the coins owed for the spin that
        // fills the grid, before the player sees the result.
        if (spin.fillsGrid)
            pots->take(0, owed);
    }
    stage::FiniteTimeAction* afterSpinAction(const CellSpin& spin) override
    {
        // Tests the same condition as decideSpin, so the pot is shown as won exactly when it was
        // taken. The usual steps after a spin follow in either case.
        if (spin.fillsGrid)
            showPotWon();
        return CellBonus::afterSpinAction(spin);
    }
};

// Joins the pot, its box and the cell bonus. The constructor sets the two callbacks that pass the
// pot's title to the bonus and restore it afterwards.
class ZDVivodovUverirReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "scatter"},
                  .tunes = {2},
                  .tips = {tipOf<ZDRCRFeature>},
                  .payTable = payTableOf<ZDVivodovUverirPayTableDialog>,
                  .bigWin = celebratedBy<ZDRCRCelebrationNode>})

    ZDVivodovUverirReelsNode()
    {
        // Makes a ZDRCRBonus with the extra arguments it needs, the pots and the title of the box.
        bonus.make = [this](const auto& design, const auto& config) {
            return stage::create<ZDRCRBonus>(pots, design, config, box[0].title);
        };
        // Undoes the fade in ZDRCRBonus::decorate; without it the box would stay without its
        // title.
        bonus.finished = [this] { box[0].title->runAction(stage::fadeTo(titleFade, 255)); };
    }

private:
    // `box` is built from the pots, so they have to be declared first.
    Pots pots{*this, {.totalBetsIn = "PotBases"}};
    PotBox box{pots, {.plate = "gjackpotbase",
                      .title = "gjackpottitle", .titleAt = {{0, 32}, {0, 16}},
                      .font = "gjackpotfont", .labelWidth = 0.9f, .longestRoll = 1,
                      .z = 3, .onScene = true}};
    // Declared last and so destroyed first, along with the callbacks that reach for the pots and
    // the box.
    WithCellBonus bonus{*this, bonusDesign};
};
IN_CATALOGUE(ZDVivodovUverirReelsNode)

}
