// Three symbols with credits or multipliers lock in a grid whose other cells spin for more. It pays
// its credits times all its multipliers, and the pot on top when it is full.

#include "slot/engine/Capped.h"
#include "slot/machine/definition/Definition.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "titles/common/Title.h"
#include "titles/common/cells/PotCellBonus.h"
#include "titles/common/cells/WithCellBonus.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/symbols/PrintedSymbol.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace {

// Of two numbers in braces, such as {400, 180}, the first is for a tablet and the second for a
// phone.
TIP(ZDPWSFeature,
    {.name = "PWS.Feature", .width = {400, 180}, .y = {115, 50},
     .title = "ofeattitle", .titleAt = {{0, -67}, {0, -35}},
     .content = {Text{.key = "HOTTIP_PWS_FEATURE", .size = {54, 24.3}, .at = {{0, 133}, {0, 66}},
                      .onMarkers = {{.name = "ofeatimg"}}}}})

PAY_TABLE(ZDVuzizEveveraPayTableDialog,
          {.rows = {{.text = "PAYTABLE_PWS_BONUS"}, {.text = "PAYTABLE_PWS_JACKPOT"},
                    {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

CELEBRATION(ZDPWSCelebrationNode,
            {.sound = "pws_awesome_sign.m4a", .delay = Delay::afterPrizes(3), .titleDown = {90, 36},
             .youveWonAbove = {70, 33}, .coinsBelow = {150, 67}})

class ZDPWSSymbolSprite: public PrintedSymbol {
public:
    SYMBOL_LABEL_DESIGN({.font = "orpcfont", .maxWidth = {140, 62},
                         .whileSpinning = SymbolLabel::keptSharp})

private:
    bool isMultiplier() const { return getPrize() && getPrize()->kind == PrintedPrize::multiplier; }

    // For a multiplier the label's value is the bare factor instead of coins, and the formatter
    // chosen in updateLabel turns a 2 into "x2".
    std::int64_t valueOf(std::uint8_t id) override
    {
        const std::int64_t coins = PrintedSymbol::valueOf(id);
        return isMultiplier() ? getPrize()->number() : coins;
    }
    void updateLabel() override
    {
        const Formatter times = [](std::int64_t factor) { return "x" + std::to_string(factor); };
        // The formatter is chosen at each update and before the base class updates the label,
        // because a sprite that showed a multiplier can show credits next.
        if (getLabel() && getPrize())
            getLabel()->setFormatter(isMultiplier() ? times : sizeFormatter());
        PrintedSymbol::updateLabel();
    }
};

const CellBonusDesign bonusDesign{
    .rules = {.fullGrid = CellRules::ends, .kinds = {.multipliers = true}},
    .line = {.sound = "pws_scatter_feature_symbol.m4a"},
    .game = {.transitionSound = "pws_feature_transition.m4a", .music = "pws_bonus_music.m4a",
             .touchToStart = "PWS_TOUCH_TO_START",
             .celebration = celebrationOf<ZDPWSCelebrationNode>},
    .covers = {.pictures = {"reelcover", "reelcovershadow"}},
    .faces = {.blank = "orpcsymwatermark", .prize = "orpcsymbasecredits", .font = "orpcfont",
              .maxWidth = {140, 70}},
    .counter = {.base = "orpcsrbase", .active = "orpcsr%dinuse", .inactive = "orpcsr%dinactive",
                .inUse = "orpcsr%dactive"},
    .sounds = {.prize = "pws_instant_symbol.m4a"}};

// The cells win creditsWon times multiplier. decideCell owes only the growth of that product, so
// the amounts add up to it whatever order credits and multipliers lock in. The pot is added apart
// from it.
class ZDPWSBonus: public PotCellBonus {
    void decideCell(int cell) override
    {
        const int prize = grid->prizeAt(cell);
        // Taken before either factor changes, since the difference below needs the old product.
        // With 100 credits and a multiplier of 2 it is 200; an x3 makes the multiplier 6 and owes
        // 600 - 200 = 400, and 50 credits after that owe 900 - 600 = 300.
        const std::int64_t before = cappedProduct(creditsWon, multiplier);
        if (prize != 0 && prizeNumbered(prize).kind == PrintedPrize::multiplier)
            multiplier = cappedProduct<std::int64_t>(multiplier, prizeNumbered(prize).number());
        else
            creditsWon += coinsOf(prize);
        owe(cappedProduct(creditsWon, multiplier) - before);
    }
    void decideSpin(const CellSpin& spin) override
    {
        // The pot stays out of creditsWon, so the multipliers don't raise it, and a bonus that
        // ends with a cell still open leaves it alone.
        if (spin.fillsGrid)
            pots->take(0, owed);
    }
    void spinClicked() override
    {
        reels->mainScene()->clearActiveMessage(1);
        reels->mainScene()->showActiveMessage(LocalizedString("PWS_LOCK_ALL_CELLS"),
                                              ZDMessageWindow::Slide, 3);
        CellBonus::spinClicked();
    }

    std::int64_t creditsWon = 0;
    // Starts at 1, which leaves credits as they are. A multiplier that locks before any credits
    // owes nothing yet, as 0 x 2 is still 0, but it counts for the credits that follow.
    std::int64_t multiplier = 1;
};

class ZDVuzizEveveraReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5",
                              forEachName("I", "creditsbase")},
                  .tunes = {5, 1},
                  .tips = {tipOf<ZDPWSFeature>},
                  .payTable = payTableOf<ZDVuzizEveveraPayTableDialog>,
                  .bigWin = celebratedBy<ZDPWSCelebrationNode>})

    ZDVuzizEveveraReelsNode()
    {
        bonus.make = [this](const auto& design, const auto& config) {
            return stage::create<ZDPWSBonus>(pots, design, config);
        };
        bonus.finished = [this] { pots.showEmptied(); };
    }

    // "IC" shows any of the bonus's credits; "ICx2" and the like show its multipliers, in turn.
    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        // A copy, because the weights set to zero below are meant for the symbols on the reels and
        // must not change the table of the bonus.
        PrizeTable credits = bonus.config.prizes;
        std::vector<PrintedPrize> multipliers;
        for (int entry = 0; entry < credits.size(); ++entry)
            if (credits.values[entry].kind == PrintedPrize::multiplier) {
                multipliers.push_back(credits.values[entry]);
                // The entry stays but has no weight, so "IC" can't draw it. Values of 50, 100, x2
                // and x3 with weights 10, 5, 2 and 1 leave "IC" with 10, 5, 0 and 0.
                credits.weights[entry] = 0;
            }

        std::vector<std::uint8_t> symbols = WhichSymbols{.startingWith = {"I"}}.of(*this);
        // Multipliers go to their symbols by ascending id, so the prize table has to list them in
        // that order. The number in a symbol's name is not compared with the factor it gets.
        std::ranges::sort(symbols);
        auto next = multipliers.begin();
        for (const std::uint8_t symbol : symbols) {
            // True where the third character is an x, as in "ICx2". "IC" ends before that place,
            // so the search finds nothing.
            const bool multiplies = symbolName(symbol).find('x', 2) == 2;
            // The end is checked before next is read, so a definition with more multiplier symbols
            // than multipliers is refused instead of running past the list. The single entry of
            // weight 1 fixes the symbol's factor.
            definition.require(multiplies ? next != multipliers.end()
                                       && printed.print(symbol, {{*next++}, {1}})
                                          : printed.print(symbol, credits),
                               "Prizes", "has nothing for " + symbolName(symbol));
        }
    }
    SymbolNode* createSymbolNode(int reel, int row) override
    {
        return stage::create<ZDPWSSymbolSprite>(this, &printed, cellAt(reel, row));
    }
    void showBigWinDialog(long long credits, float seconds) override
    {
        // The bonus has a celebration of its own, so the dialog stays away while it is active.
        if (!bonus.isActive())
            DeclaredReelsNode::showBigWinDialog(credits, seconds);
    }

private:
    // Members are built in the order they are declared. pots must come before box and printed
    // before bonus, since the later ones take them in their constructors.
    Pots pots{*this, {.totalBetsIn = "PotBases"}};
    PotBox box{pots, {.plate = "jackpotbase", .font = "jackpotfont", .labelAt = {{0, 3}, {0, 1}},
                      .labelWidth = 0.9f, .longestRoll = 1,
                      .ornaments = {{"jackpotcoinsbackl", {{285, 56}, {145, 26}}, -1},
                                    {"jackpotcoinsbackr", {{745, 56}, {337, 26}}, -1},
                                    {"jackpotcoinsfrontl", {{321, 56}, {156, 26}}},
                                    {"jackpotcoinsfrontr", {{709, 56}, {326, 26}}}},
                      .z = 3}};
    PrintedPrizes printed{*this, {.unit = PrintedPrizesDesign::totalBets,
                                  .ofInstantSymbols = false}};
    WithCellBonus bonus{*this, bonusDesign, &printed};
};
IN_CATALOGUE(ZDVuzizEveveraReelsNode)

}
