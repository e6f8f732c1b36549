// Four wilds that look alike; when one wins, its four sides light in turn and its multiplier stays.

#include "base/Random.h"
#include "slot/machine/ZDSymbolAnimation.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/wheels/DimmedSidesWheel.h"
#include "titles/common/wheels/WinningWheels.h"
#include "ui/Design.h"

namespace {

constexpr std::uint8_t WildSymbol = 5; // the first, of the side at the top

PAY_TABLE(ZDZov125uDizaPayTableDialog,
          {.anyOf = {{.when = {.firstIsWild = true}, .show = Show::firstSymbol}},
           .multipliers = {.rows = Multipliers::listed}})

class ZDMultipliersWheel: public DimmedSidesWheel {
public:
    bool init(ZDReelsNode* reels)
    {
        // The rows follow the wild ids, clockwise from the top: id 5 is the 2x, id 7 the 4x at the
        // bottom. The numbers in the picture names run in another order and say nothing about the
        // segment.
        return DimmedSidesWheel::init(reels, WildSymbol,
                                      {{{"wilddimmed2", "2x", design::top, "bwx_wild_01.caf"},
                                        {"wilddimmed4", "3x", design::right, "bwx_wild_02.caf"},
                                        {"wilddimmed3", "4x", design::bottom, "bwx_wild_03.caf"},
                                        {"wilddimmed1", "5x", design::left, "bwx_wild_04.caf"}}});
    }

    stage::FiniteTimeAction* spinAction(int laps) override
    {
        stage::FiniteTimeAction* const spin = DimmedSidesWheel::spinAction(laps);
        // Keeps the greatest length that this wheel has had so far. spinInTurn() reads it straight
        // after the call, as the action itself goes into the sequence.
        longestSpin = std::max(longestSpin, spin->getDuration());
        return spin;
    }

    float longestSpin = 0;
};

using ZDBig125xSymbolSprite = WheelSymbol;

// A wild only swells: its flash would light all four sides over the one that has won.
class PulseSparingWheels: public ZDSymbolAnimation {
public:
    void startWithTarget(stage::Node* target) override
    {
        ZDSymbolAnimation::startWithTarget(target);
        // The symbol is looked at when the action starts, since the same action serves whatever
        // stands in its cell. Targets that aren't wheel symbols, or show no wheel, keep the full
        // animation.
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

    // updateWinDelay still holds the sum of the last win with wheels, so duration() decides first
    // whether there is anything to wait for now.
    float getUpdateWinDelay() override { return spunWilds.duration() > 0 ? updateWinDelay : 0; }

private:
    stage::FiniteTimeAction* spinInTurn(const WinningWheels::Wheels& wheels)
    {
        // Starts from zero for each win; otherwise the waits of earlier wins would add up.
        updateWinDelay = 0;
        stage::ActionList turns;
        for (SymbolWheel* wheel : wheels) {
            turns.push_back(wheel->spinAction(randi(2, 4)));
            // The wheels run one after another, so their lengths are added: spins of 2 and 3
            // seconds hold the win back for 5. The cast holds because createSymbolNode() makes no
            // other kind of wheel.
            updateWinDelay += static_cast<ZDMultipliersWheel*>(wheel)->longestSpin;
        }
        return stage::sequence(turns);
    }

    float updateWinDelay = 0;
    WinningWheels spunWilds{*this, [this](const auto& wheels) { return spinInTurn(wheels); }};
};
IN_CATALOGUE(ZDZov125uDizaReelsNode)

}
