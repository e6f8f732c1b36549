// Three bonus symbols lock with the prizes printed on them, and the other cells spin for more. A
// full grid is banked and played again.

#include "titles/common/Title.h"
#include "titles/common/bonus/BonusCell.h"
#include "titles/common/bonus/PrintedPrizes.h"
#include "titles/common/bonus/PrintedSymbol.h"
#include "titles/common/bonus/WithCellBonus.h"

namespace {

constexpr std::uint8_t bonusSymbolId = 7;

TIP(ZDSKFeature0,
    {.name = "SK.Feature0", .width = {490, 222},
     .content = {Text{.key = "HOTTIP_SK_FEATURE0", .size = {60, 27}, .at = {{0, 103}, {0, 52}},
                      .onMarkers = {{.name = "ofeaturebonus"}}}}})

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

const CellBonusDesign bonusDesign{
    .rules = {.fullGrid = CellRules::startsAnew, .assuresThree = true},
    .game = {.transitionSound = "sk_bonus_transition.caf", .music = "sk_bonus_music.m4a",
             .touchToStart = "VEDADARIZO_TOUCH_TO_START",
             .firstMessage = "VEDADARIZO_LOCK_ALL_CELLS",
             .celebration = games::celebrationOf<ZDSKCelebrationNode>},
    .anewMessage = "VEDADARIZO_RETRIGGER",
    .covers = {.pictures = {"breelcover"}},
    .faces = {.blank = "texture", .prize = "blank", .font = "credits"},
    .counter = {.base = "bspinsremainingbase", .active = "brbig%d", .inactive = "brinactive%d"},
    .sounds = {.prize = "sk_credit_cell.caf", .anew = "sk_retrigger.caf"}};

using ZDSKBonus = CellBonus;
using ZDSKBonusCell = BonusCell;

class ZDRarazaZeruziReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildtostack", "pic1", "pic2", "pic3", "pic5", "pic6", "blank"},
                  .tunes = {2, 5},
                  .tips = {tipOf<ZDSKFeature0>, tipOf<ZDSKFeature1>, tipOf<ZDSKFeature2>},
                  .payTable = payTableOf<ZDRarazaZeruziPayTableDialog>})

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        printed.print(bonusSymbolId, bonus.config.prizes);
    }
    SymbolNode* createSymbolNode(int reel, int row) override
    {
        return stage::create<ZDSKSymbolSprite>(this, &printed, cellAt(reel, row));
    }

private:
    PrintedPrizes printed{*this, {.unit = PrintedPrizesDesign::totalBets,
                                  .ofInstantSymbols = false}};
    WithCellBonus bonus{*this, bonusDesign, &printed};
};
IN_CATALOGUE(ZDRarazaZeruziReelsNode)

}
