// Presents carry coins that are drawn anew for every spin. A line of them pays their sum.

#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/symbols/LabelledSymbol.h"

namespace {

const WhichSymbols ICSymbols{.startingWith = {"I"}};
constexpr double largestAmount = 1e6; // in line bets
constexpr Place arrowOnPresent{.tablet = {25, 95}, .phone = {11, 42}};
constexpr Place arrowOnOthers{.tablet = {98, 96}, .phone = {41.5f, 40.5f}};

bool isInstantWin(const MatchedPrize& prize) { return prize.pattern->name() == "RERARAD ARO"; }

TIP(ZDSSUFeature,
    {.name = "SSU.Feature", .width = {450, 210},
     .title = "otitle", .titleAt = {{0, -80}, {0, -45}},
     .content = {Image{.name = "oimg", .at = {{0, 163}, {0, 83}}},
                 Text{.key = "HOTTIP_SSU_FEATURE", .size = {54, 24.3}, .at = {{0, 105}, {0, 53}}}}})

class ZDDeveviZodavurePayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.rows = {{.place = 3}}})

private:
    // Only the presents are more than three.
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        if (symbols.size() <= 3)
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        if (count != 3)
            return nullptr;
        return makeRow({.pictures = {{.name = "winsanta", .scale = 0.5},
                                     {.name = "helpsymcoins", .scale = 0.5}},
                        .text = "PAYTABLE_SSU_INSTANT_CREDITS", .textScale = 0.9,
                        .layout = paytable::Arranged::overText, .height = 140});
    }
};

CELEBRATION(ZDSSUCelebrationNode,
            {.sound = "ssu_instant_win.caf", .titleDown = {145, 58}, .labelUp = {-20, -10},
             .youveWonAbove = {50, 23}, .coinsBelow = {170, 77}})

std::int64_t coinsOn(ZDReelsNode& title, std::uint8_t symbol);

class ZDSSUymbolSprite: public LabelledSymbol {
public:
    SYMBOL_LABEL_DESIGN({.value = coinsOn, .font = "instantwinfont", .formatter = sizeFormatter(),
                         .share = {0, 0}, .at = {{94, 95}, {41, 39}}, .maxWidth = {120, 52},
                         .whileSpinning = SymbolLabel::keptSharp})

    bool init(ZDReelsNode* reels)
    {
        if (!LabelledSymbol::init(reels))
            return false;
        arrow = titlePicture(*reels, "winarrowon");
        arrow->setBlend(stage::Blend::Additive);
        arrow->setOpacity(0);
        addChild(arrow);
        return true;
    }

    void setSymbol(std::uint8_t id) override
    {
        LabelledSymbol::setSymbol(id);
        arrow->setOpacity(0);
        arrow->setPosition(ICSymbols.takes(*reelsNode, id) ? arrowOnPresent : arrowOnOthers);
    }

    stage::Node* getArrow() const { return arrow; }

private:
    stage::Sprite* arrow = nullptr; // a child
};

class ZDDeveviZodavureReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"winsanta", "pic1", "pic2", "bar3", "bar2", "bar1",
                              forEachName("I", "winbase")},
                  .upperSymbolsInFront = true,
                  .tunes = {5, 6},
                  .tips = {tipOf<ZDSSUFeature>},
                  .payTable = payTableOf<ZDDeveviZodavurePayTableDialog>,
                  .bigWin = celebratedBy<ZDSSUCelebrationNode>})

    // In line bets.
    double amountOn(std::uint8_t symbol) const
    {
        const auto drawn = instantPrizes.find(symbol);
        return drawn == instantPrizes.end() ? 0 : drawn->second;
    }

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        const Definition feature = definition.part("feature");
        for (const std::uint8_t symbol : ICSymbols.of(*this)) {
            const std::string name = symbolName(symbol);
            if (!feature.has(name))
                continue;
            instantPrizeConfigs[symbol] = feature.weighted(name).map([&](const std::string& text) {
                const double amount = std::atof(text.c_str());
                feature.require(amount >= 0 && amount <= largestAmount, name, "can't be paid");
                return amount;
            });
        }
        selectInstantWinPrizes();
    }

    SymbolNode* createSymbolNode(int, int) override
    {
        return stage::create<ZDSSUymbolSprite>(this);
    }

    void willPlay() override
    {
        DeclaredReelsNode::willPlay();
        selectInstantWinPrizes();
    }

    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        for (MatchedPrize* prize : prizes.prizes()) {
            if (!isInstantWin(*prize))
                continue;
            int sum = 0;
            for (const Cell& cell : cellsOf(prize))
                sum += static_cast<int>(amountOn(getSlot()->window().symbolAt(cell)));
            prize->multiplier = cappedProduct(prize->multiplier, sum);
        }
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        using namespace stage;
        FiniteTimeAction* const shown = DeclaredReelsNode::getMatchedPrizeAction(line);
        const MatchedPrize* const prize = prizeOfLine(*this, line);
        if (!prize || !isInstantWin(*prize))
            return shown;
        Actions arrows;
        for (const auto& [reel, row] : line.cells) {
            Node* const arrow = static_cast<ZDSSUymbolSprite*>(getSymbolNodeAt(reel, row))->getArrow();
            const float delay = 0.1f * static_cast<float>(arrows.size());
            arrows.push_back(sequence({wait(delay), on(arrow, fadeIn(0.2f))}));
        }
        return sequence({together(arrows), shown});
    }

private:
    using InstantPrizeConfig = Weighted<double>;

    void selectInstantWinPrizes()
    {
        for (const auto& [symbol, amounts] : instantPrizeConfigs)
            instantPrizes[symbol] = amounts.draw();
    }

    std::map<std::uint8_t, InstantPrizeConfig> instantPrizeConfigs;
    std::map<std::uint8_t, double> instantPrizes; // of this spin
};
IN_CATALOGUE(ZDDeveviZodavureReelsNode)

std::int64_t coinsOn(ZDReelsNode& title, std::uint8_t symbol)
{
    const double amount = static_cast<ZDDeveviZodavureReelsNode&>(title).amountOn(symbol);
    return static_cast<std::int64_t>(amount * title.getSlot()->betPerLine());
}

}
