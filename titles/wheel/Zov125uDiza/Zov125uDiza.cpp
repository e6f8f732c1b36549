// Four wilds that look alike; when one wins, its four sides light in turn and its multiplier stays.

#include "base/Random.h"
#include "slot/machine/ZDSymbolAnimation.h"
#include "slot/machine/paytable/TextRows.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/wheels/WinningWheels.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <set>

namespace {

constexpr std::uint8_t WildSymbol = 5; // the first, of the side at the top

class ZDZov125uDizaPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.anyOf = {{.when = {.firstIsWild = true}, .show = Show::firstSymbol}}})

    Row* createPayTableRowForMultiplier(std::uint8_t symbol, int multiplier) override
    {
        lastWild = symbol;
        factors.insert(multiplier);
        return nullptr;
    }

    void createPayTableRows() override
    {
        DeclaredPayTable::createPayTableRows();
        if (factors.empty())
            return;
        std::string listed;
        for (const int factor : factors)
            listed += (listed.empty() ? "" : factor == *factors.rbegin() ? " & " : ", ")
                + std::to_string(factor);
        addRow(stage::create<ZDSymbolAndTextPayTablePrizeRow>(
            this, lastWild, fillText(LocalizedString("PAYTABLE_RANDOMLY_MULTIPLIES"), {listed})));
    }

    std::uint8_t lastWild = 0;
    std::set<int> factors;
};

struct Side {
    const char* overlay;
    const char* multiplier;
    stage::Vec2 edge; // of the cell
};
constexpr Side sidesClockwise[] = {{"wilddimmed2", "2x", {0.5f, 1}},
                                   {"wilddimmed4", "3x", {1, 0.5f}},
                                   {"wilddimmed3", "4x", {0.5f, 0}},
                                   {"wilddimmed1", "5x", {0, 0.5f}}};

// It looks like the symbol below it, and shows only when that has won.
class ZDMultipliersWheel: public SymbolWheel {
public:
    bool init(ZDReelsNode* reels)
    {
        if (!SymbolWheel::init(reels))
            return false;
        const stage::Size cell = reels->symbolSize;
        const stage::Vec2 middle{cell.width / 2, cell.height / 2};
        face = stage::create<stage::Node>();
        addChild(face);
        face->addChild(titlePicture(*reels, "wildbase", middle));
        for (const auto& [overlay, multiplier, edge] : sidesClockwise) {
            const stage::Vec2 place{edge.x * cell.width, edge.y * cell.height};
            overlays.push_back(titlePicture(*reels, overlay, place, edge));
            face->addChild(overlays.back());
            face->addChild(titlePicture(*reels, multiplier, place, edge));
        }
        face->addChild(titlePicture(*reels, "wildword", middle));
        resetGlows();
        return true;
    }

    std::optional<int> segmentOf(std::uint8_t id) const override
    {
        return segmentFrom(WildSymbol, id);
    }

    stage::FiniteTimeAction* spinAction(int laps) override
    {
        face->setVisible(true);
        auto* const spin = stage::sequence(
            {dimInTurn(),
             chase({.sounds = {"bwx_wild_01.caf", "bwx_wild_02.caf", "bwx_wild_03.caf",
                               "bwx_wild_04.caf"}},
                   laps)});
        longestSpin = std::max(longestSpin, spin->getDuration());
        return spin;
    }

    void resetGlows() override
    {
        face->setVisible(false);
        for (stage::Node* overlay : overlays)
            overlay->setVisible(false);
    }

    float longestSpin = 0;

private:
    void light(int segment, bool lit) override { overlays[segment]->setVisible(!lit); }

    stage::Node* face = nullptr;
    std::vector<stage::Node*> overlays;
};

using ZDBig125xSymbolSprite = WheelSymbol;

// A wild only swells: its flash would light all four sides over the one that has won.
class PulseSparingWheels: public ZDSymbolAnimation {
public:
    void startWithTarget(stage::Node* target) override
    {
        ZDSymbolAnimation::startWithTarget(target);
        if (const auto* symbol = dynamic_cast<WheelSymbol*>(target); symbol && symbol->shownWheel())
            removeOverlay();
    }
};

class ZDZov125uDizaReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"7", "bar3", "bar2", "bar1", "wildmerged", "wildmerged", "wildmerged",
                              "wildmerged"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDZov125uDizaPayTableDialog>})

    SymbolNode* createSymbolNode(int, int) override
    {
        return ZDBig125xSymbolSprite::with<ZDMultipliersWheel>(this);
    }

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            for (int row = 0; row < visualWindowHeight(); ++row)
                setMatchAction(reel, row, stage::create<PulseSparingWheels>());
    }

    float getUpdateWinDelay() override { return spunWilds.duration() > 0 ? updateWinDelay : 0; }

private:
    stage::FiniteTimeAction* spinInTurn(const WinningWheels::Wheels& wheels)
    {
        updateWinDelay = 0;
        stage::ActionList turns;
        for (SymbolWheel* wheel : wheels) {
            turns.push_back(wheel->spinAction(randi(2, 4)));
            updateWinDelay += static_cast<ZDMultipliersWheel*>(wheel)->longestSpin;
        }
        return stage::sequence(turns);
    }

    float updateWinDelay = 0;
    WinningWheels spunWilds{*this, [this](const auto& wheels) { return spinInTurn(wheels); }};
};
IN_CATALOGUE(ZDZov125uDizaReelsNode)

}
