// Six reels in pairs. Enough coins lock with their prizes in a grid of eighteen cells, and the
// other cells spin for more coins and for the three pots.

#include "slot/machine/TitleFiles.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/cells/PotCellBonus.h"
#include "titles/common/cells/WithCellBonus.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/reels/ReelDress.h"
#include "titles/common/symbols/PairedColumns.h"
#include "titles/common/symbols/PrintedSymbol.h"
#include "ui/sheets/AssetNames.h"

namespace {

// Ids count from 1 in the order of the symbols in TITLE_DESIGN, where "icbase" is the ninth. A
// symbol put in before it would move the coin's id.
constexpr std::uint8_t coinSymbol = 9;
// A pot's number is its index here, so the order has to match the pots in box: 0 is mini, 1 is
// major and 2 is grand.
const std::vector<std::string> JackpotNames{"mini", "major", "grand"};
constexpr Measure tipY{121, 56};
constexpr float lookFade = 0.5f;

TIP(ZDAOLFeature0,
    {.name = "AOL.Feature0", .width = {370, 170}, .height = {204, 96}, .y = tipY,
     .content = {Column{.items = {Image{.name = "otitlemixedsymbols"},
                                  Text{.key = "HOTTIP_AOL_FEATURE"}},
                        .y = {110, 52}, .gap = {-2, 2}}}})

TIP(ZDAOLFeature1,
    {.name = "AOL.Feature1", .width = {410, 170}, .height = {180, 85}, .y = tipY,
     .content = {Column{.items = {Text{.key = "HOTTIP_AOL_BONUS",
                                       .onMarkers = {{.name = "oimgorpc"}}},
                                  Image{.name = "otitleorpc"}},
                        .y = {96, 46}, .gap = {10, 5}}}})

PAY_TABLE(ZDZavEVidiPayTableDialog,
          {.countWords = CountWordRows{},
           .rows = {{.pictures = {{.name = "oimgorpc"}}, .text = "PAYTABLE_AOL_BONUS",
                     .layout = Arranged::overText, .gap = {12, 6}, .height = {280, 230}}},
           .rowsPerColumn = 8, .rowsPerPage = 16})

CELEBRATION(ZDAOLCelebrationNode,
            {.sound = "aol_awesome_sign.m4a", .titleDown = {96, 36}, .labelUp = {-14, -10},
             .youveWonAbove = {70, 23}, .coinsBelow = {164, 77}})

PRINTED_SYMBOL(ZDAOLSymbolSprite,
               {.font = "borpcicfont", .formatter = sizeFormatter(), .maxWidth = {84, 36},
                .whileSpinning = SymbolLabel::keptSharp})

const CellBonusDesign bonusDesign{
    .rules = {.kinds = {.pots = 3}},
    .lastCellSpinsLong = true,
    .line = {.prizes = isAward, .endsAutoplay = true},
    .game = {.transitionSound = "aol_featurebonus_transition.m4a",
             .music = "aol_featurebonus_music.m4a", .touchToStart = "AOL_TOUCH_TO_START",
             .firstMessage = "AOL_LOCK_ALL_CELLS",
             .celebration = celebrationOf<ZDAOLCelebrationNode>},
    .covers = {.pictures = {"freelcovershadow", "reeltransitioncover", "freelcovertopshadow"}},
    .columns = {.middleShadow = "borpcreelsshadows_l", .sideShadow = "borpcreelsshadows_c"},
    .span = CellBonusDesign::Span{.top = {470, 196}, .bottom = {122, 54}},
    .faces = {.blank = "borpcsymwatermark", .prize = "borpcsymicbase", .font = "borpcicfont",
              .scale = 1, .maxWidth = {160, 68}},
    .counter = {.base = "borpcspinsremainingbase", .active = "borpcsr%don",
                .inactive = "borpcsr%doff"},
    .sounds = {.bounce = "zd_reel_stop.caf", .prize = "aol_featurebonus_coins_block.m4a"}};

class ZDAOLBonus: public PotCellBonus {
    // The two symbols that stand side by side in a frame come one below the other.
    int gridCellOf(Cell cell) const override
    {
        // Rows of the window count from 1 and rows of the grid from 0. Each row of the window
        // fills two of the grid: reel 3 in row 2 gives column 3 / 2 = 1 and row 2 x 1 + 1 = 3,
        // right after reel 2, which gives row 2 of the same column.
        return grid->cellAt(cell.first / 2, 2 * (cell.second - 1) + cell.first % 2);
    }
    void dress(stage::Node* face, int cell, int prize) override
    {
        // Only a pot's number is an index into JackpotNames, so other prizes have to leave before
        // it is used as one. Pot 1 gets the picture "borpcsymmajor".
        if (!isPot(prize))
            return CellBonus::dress(face, cell, prize);
        face->addChild(
            titlePicture(*reels, "borpcsym" + JackpotNames[prizeNumbered(prize).number()]));
    }
    void decorate() override
    {
        // A child of counter, so it moves and hides with it, and counter has to exist by now. The
        // anchor at the middle of the left edge makes a wider picture grow to the right.
        counter->addChild(titlePicture(*reels, "borpcspinsremaining",
                                       Place{{-168, 0}, {-74, 0}}, {0, 0.5f}));
    }
};

class ZDZavEVidiReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "7blue", "7red", "7yellow",
                              "icbase"},
                  .rows = {.firstUp = {-60, -30}, .furtherApart = {-30, -15}},
                  .tunes = {5, 3},
                  .tips = {tipOf<ZDAOLFeature0>, tipOf<ZDAOLFeature1>},
                  .payTable = payTableOf<ZDZavEVidiPayTableDialog>})

    ZDZavEVidiReelsNode()
    {
        useBonusBorders(*this);
        // The background starts to change as the bonus is created, and finished turns it back over
        // the same lookFade. The two belong together: without the second, the machine would keep
        // the look of the bonus.
        bonus.make = [this](const CellBonusDesign& design, const CellConfig& config) {
            runAction(alternativeBackgroundFadeAction(true, lookFade));
            return stage::create<ZDAOLBonus>(pots, design, config);
        };
        bonus.finished = [this] {
            runAction(alternativeBackgroundFadeAction(false, lookFade));
            pots.showEmptied();
        };
    }

    std::string alternativeBackgroundFileName() override
    {
        return titleFile(HDname("aol_s_backgroundbonus.jpg"));
    }
    void readDefinition(const Definition& definition) override
    {
        // The base class reads first, as the check at the end needs the bonus's config and the
        // number of paired reels.
        DeclaredReelsNode::readDefinition(definition);
        printed.print(coinSymbol, definition.part("feature"), "I1");
        // Six reels make three pairs, so the grid must be 3 wide. gridCellOf sends the second reel
        // of a pair in window row 3 to 2 x 2 + 1 = 5, counted from 0, so 6 rows are needed; with
        // fewer, a coin would land outside the grid.
        definition.require(bonus.config.width == pairedReelsCount() && bonus.config.height >= 6,
                           "window", "doesn't fit the grid of the bonus");
    }

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        return stage::create<ZDAOLSymbolSprite>(this, &printed, cellAt(reel, row));
    }

private:
    PairedColumns columns{*this};
    PrintedPrizes printed{*this, {.ofInstantSymbols = false}};
    // printed is declared first because bonus takes its address. The pots come later in the class;
    // they reach the bonus through make, which is set once the members are built.
    WithCellBonus bonus{*this, bonusDesign, &printed};
    // The count goes with the three pots among bonusDesign's kinds and with the three
    // JackpotNames. They have to change together, or a pot's number would have no name.
    Pots pots{*this, {.count = 3, .totalBetsIn = "PotBases"}};
    // Listed by pot number and not by place on the screen. The x of the ornaments shows the order
    // from left to right: 112 for major, 375 and 655 for grand, 918 for mini.
    PotBox box{pots, {.pots = {{.name = "mini", .reel = 2, .moved = {{20, 0}, {9, 0}}},
                               {.name = "major", .reel = 0, .moved = {{-20, 0}, {-9, 0}}},
                               {.name = "grand", .z = 1, .titleUp = {6, 3}}},
                      .y = {52, 24}, .plate = "borpcjackpotbase%s", .title = "ptitle%s",
                      .font = "borpcjackpotsfont", .labelOn = {0.5f, 0.45f},
                      .labelAnchor = {0.5f, 0.5f},
                      .ornaments = {{"borpcjackpotgrandcoinsl", {{375, 52}, {181, 24}}, 2},
                                    {"borpcjackpotgrandcoinsr", {{655, 52}, {301, 24}}, 2},
                                    {"borpcjackpotmajorcoins", {{112, 52}, {68, 24}}},
                                    {"borpcjackpotmiinicoins", {{918, 52}, {414, 24}}}}}};
};
IN_CATALOGUE(ZDZavEVidiReelsNode)

}
