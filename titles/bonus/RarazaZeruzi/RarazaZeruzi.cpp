// Three bonus symbols lock with the prizes printed on them, and the other cells spin for more. A
// full grid is banked and played again.

#include "titles/common/Title.h"
#include "titles/common/cells/WithCellBonus.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/symbols/PrintedSymbol.h"

namespace {

// Its last symbol is the one with the printed prizes.
template<class Symbol, const CellBonusDesign& bonusDesign>
class LockingPrizesReelsNode: public DeclaredReelsNode<> {
public:
    // The base reads the definition first, and only then are the prizes taken from bonus.config.
    // With the two steps swapped, print would get the prizes as they stood before this definition
    // was read. A title built on this template needs no readDefinition of its own for the prizes.
    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        // Symbol numbers count from one in the order of the declared names, so the size of the
        // list is also the number of its last symbol. ZDRarazaZeruziReelsNode declares seven names
        // and passes 7, ZDVedadarizoReelsNode declares nine and passes 9; both mean "blank". The
        // cast narrows the size to the one byte that a symbol number has, so a list must stay
        // within 255 names.
        printed.print(static_cast<std::uint8_t>(declaration().symbols.size()), bonus.config.prizes);
    }
    // Each node is given the address of the one shared printed member and its own cell, so that it
    // can look up the prize for that place instead of being handed an amount. The Symbol parameter
    // decides the font and the width of the label.
    SymbolNode* createSymbolNode(int reel, int row) override
    {
        return stage::create<Symbol>(this, &printed, cellAt(reel, row));
    }

private:
    // Declared ahead of bonus, which takes its address in its own initializer; members are built
    // in the order of declaration and destroyed in reverse, so bonus never outlives what it points
    // to. The amounts are counted in total bets.
    PrintedPrizes printed{*this, {.unit = PrintedPrizesDesign::totalBets,
                                  .ofInstantSymbols = false}};
    // The design is a template parameter by reference, so it has to be an object with static
    // storage, as skBonus and siBonus are. Each design also makes a separate reels class. The
    // bonus shares printed with the symbol nodes, which ties the locked cells to the same prizes
    // that the reels show.
    WithCellBonus bonus{*this, bonusDesign, &printed};
};

// --- with a stacked wild that triples

TIP(ZDSKFeature0,
    {.name = "SK.Feature0", .width = {490, 222},
     .content = {Text{.key = "HOTTIP_SK_FEATURE0", .size = {60, 27}, .at = {{0, 70}, {0, 35}}},
                 Image{.name = "ofeaturebonus", .at = {{0, 124}, {0, 62}}}}})

TIP(ZDSKFeature1,
    {.name = "SK.Feature1", .width = {490, 222},
     .title = "ofeaturetripled", .titleAt = {{0, -4}, {0, -6}},
     .content = {Text{.key = "HOTTIP_SK_FEATURE1", .size = {54, 24.3}, .at = {{0, 76}, {0, 40}}}}})

TIP(ZDSKFeature2,
    {.name = "SK.Feature2", .width = {490, 200},
     .title = "ofeaturestacked", .titleAt = {{0, -5}, {0, -2.5}},
     .content = {Row{.items = {Image{.name = "wild", .scale = 0.4},
                               Text{.key = "HOTTIP_SK_FEATURE2", .size = {56, 25.2}}},
                     .y = {75, 40}, .gap = {4, 2}}}})

PAY_TABLE(ZDRarazaZeruziPayTableDialog,
          {.rows = {{.text = "PAYTABLE_SK_BONUS"}, {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

CELEBRATION(ZDSKCelebrationNode,
            {.sound = "sk_total_bonus_win.caf", .titleDown = {80, 30}, .labelUp = {-20, 5},
             .youveWonAbove = {70, 33}, .coinsBelow = {170, 67}, .baseScale = 1.25f})

PRINTED_SYMBOL(ZDSKSymbolSprite,
               {.font = "credits", .formatter = sizeFormatter(), .maxWidth = {150, 64},
                .whileSpinning = SymbolLabel::kept})

const CellBonusDesign skBonus{
    .rules = {.fullGrid = CellRules::startsAnew, .assuresThree = true},
    .game = {.transitionSound = "sk_bonus_transition.caf", .music = "sk_bonus_music.m4a",
             .touchToStart = "VEDADARIZO_TOUCH_TO_START",
             .firstMessage = "VEDADARIZO_LOCK_ALL_CELLS",
             .celebration = celebrationOf<ZDSKCelebrationNode>},
    .anewMessage = "VEDADARIZO_RETRIGGER",
    .covers = {.pictures = {"breelcover"}},
    .faces = {.blank = "texture", .prize = "blank", .font = "credits"},
    .counter = {.base = "bspinsremainingbase", .active = "brbig%d", .inactive = "brinactive%d"},
    .sounds = {.prize = "sk_credit_cell.caf", .anew = "sk_retrigger.caf"}};

using SKReelsNode = LockingPrizesReelsNode<ZDSKSymbolSprite, skBonus>;

// The order of the names is the numbering of the symbols: "wildtostack" is 1, "pic3" is 4 and
// "blank" is 7. The list skips pic4, so the digits in the names can't be used as numbers. "blank"
// has to remain last, since LockingPrizesReelsNode prints the prizes on whichever symbol ends the
// list.
TITLE_ON(SKReelsNode, ZDRarazaZeruziReelsNode,
         {.symbols = {"wildtostack", "pic1", "pic2", "pic3", "pic5", "pic6", "blank"},
          .tunes = {2, 5},
          .tips = {tipOf<ZDSKFeature0>, tipOf<ZDSKFeature1>, tipOf<ZDSKFeature2>},
          .payTable = payTableOf<ZDRarazaZeruziPayTableDialog>})

// --- with three multiplying wilds

TIP(ZDSIFeature0,
    {.name = "SI.MultiplierWild", .width = {420, 200}, .title = "ofeature1",
     .content = {Image{.name = "wildx2", .at = {{-92, 76}, {-46, 38}}, .scale = 0.4},
                 Image{.name = "wildx3", .at = {{0, 76}, {0, 38}}, .scale = 0.4},
                 Image{.name = "wildx4", .at = {{92, 76}, {46, 38}}, .scale = 0.4}}})

TIP(ZDSIFeature1,
    {.name = "SI.OneReelPerCell", .width = {420, 200}, .title = "ofeature2",
     .content = {Text{.key = "HOTTIP_SI_ORPC_LINE", .at = {{0, 80}, {0, 40}}}}})

PAY_TABLE(ZDVedadarizoPayTableDialog,
          {.rows = {{.text = "PAYTABLE_VEDADARIZO_BONUS"}, {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

CELEBRATION(ZDSICelebrationNode,
            {.sound = "si_feature_awesomesign.caf", .titleDown = {80, 37},
             .youveWonAbove = {70, 31}, .coinsBelow = {150, 67}})

PRINTED_SYMBOL(ZDSISymbolSprite2,
               {.font = "bfont", .formatter = sizeFormatter(), .maxWidth = {150, 64},
                .whileSpinning = SymbolLabel::kept})

const CellBonusDesign siBonus{
    .rules = {.fullGrid = CellRules::startsAnew, .assuresThree = true},
    .game = {.transitionSound = "si_feature_reeltransition.caf", .music = "si_feature_music.m4a",
             .touchToStart = "VEDADARIZO_TOUCH_TO_START",
             .firstMessage = "VEDADARIZO_LOCK_ALL_CELLS",
             .celebration = celebrationOf<ZDSICelebrationNode>},
    .anewMessage = "VEDADARIZO_RETRIGGER",
    .covers = {.pictures = {"breelcover"}},
    .faces = {.blank = "bsymlogo", .prize = "blank", .font = "bfont", .maxWidth = {171, 72}},
    .counter = {.base = "bspinsremainingbase", .active = "bfsrbig%d", .inactive = "bfsrinactive%d"},
    .sounds = {.bounce = "si_feature_reelstop.caf", .prize = "zk_credit_ramp_unit.caf",
               .counted = "si_feature_reelstop_prize.caf", .last = "si_feature_lastreelstop.caf"}};

using SIReelsNode = LockingPrizesReelsNode<ZDSISymbolSprite2, siBonus>;

// Here the wilds come first, as 1 to 3, the pictures are 4 to 8 and "blank" is 9. A new name
// belongs before "blank", or the prizes would be printed on the newcomer; it also shifts the
// numbers of the names after it, which the definition's symbols must then follow.
TITLE_ON(SIReelsNode, ZDVedadarizoReelsNode,
         {.symbols = {"wildx4", "wildx3", "wildx2", "pic1", "pic2", "pic3", "pic4", "pic5",
                      "blank"},
          .tunes = {2},
          .tips = {tipOf<ZDSIFeature0>, tipOf<ZDSIFeature1>},
          .payTable = payTableOf<ZDVedadarizoPayTableDialog>})

}
