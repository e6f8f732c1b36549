// A seven, bars and seven wilds, four of which multiply. A winning wild flashes without growing.

#include "slot/machine/ZDSymbolAnimation.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "titles/common/Title.h"
#include "titles/common/paytable/AnyWildPayTable.h"

namespace {

// The wilds are the last seven ids, 5 to 11, after the seven and the three bars. The animation
// below tests for them with >=, so a plain symbol must not be added behind them.
constexpr std::uint8_t firstWildSymbol = 5;

class ZDVozeruRurozuPayTableDialog: public AnyWildPayTable {
    // Listed backwards, the ids 8 to 5 show the multipliers rising from 2 to 5.
    PAY_TABLE_DESIGN(
        {.anyOf = {{.when = {.withOneOf = {firstWildSymbol}}, .instead = {anyWild},
                    .withoutDashes = true}},
         .multipliers = noMultiplierRows,
         .rows = {{.symbols = {8, 7, 6, 5}, .text = "PAYTABLE_MANY_MULTIPLIERS_2LINES",
                   .centredOnPage = true, .place = 3}},
         .columnDivider = {.level = 0.55, .scale = {1.27f, 2}}})

    std::string anyWildPicture() const override { return "wildhelp"; }
};

class ZDGDMatchAnimation: public ZDSymbolAnimation {
public:
    void startWithTarget(stage::Node* target) override
    {
        ZDSymbolAnimation::startWithTarget(target);
        // Asked at every start, as a sprite's symbol changes from play to play. The cast is
        // unchecked, so this animation may run on a ZDSymbolSprite only.
        keepsSize = static_cast<ZDSymbolSprite*>(target)->getSymbol() >= firstWildSymbol;
        if (keepsSize && overlay)
            overlay->setScale(baseScale);
    }

    void update(float t) override
    {
        // The inherited update sets the scale for its growth, so it has to run first and be
        // overruled after; the rest of its effect stays.
        ZDSymbolAnimation::update(t);
        if (keepsSize)
            target->setScale(baseScale);
    }

private:
    bool keepsSize = false;
};

class ZDVozeruRurozuReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"7", "bar3", "bar2", "bar1", "wildbx5", "wildbx4", "wildbx3",
                              "wildbx2", "wilda", "wildb", "wildc"},
                  .rows = {.firstUp = {29, 12.18}, .furtherApart = {13.25, 5.565}},
                  .tunes = {2},
                  .payTable = payTableOf<ZDVozeruRurozuPayTableDialog>})

    void createSymbols() override
    {
        // The symbols have to exist before their actions are replaced. The rows run up to and
        // including the window's height, one more than are in view, so the extra row gets the
        // animation too.
        DeclaredReelsNode::createSymbols();
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            for (int row = 0; row <= visualWindowHeight(); ++row)
                setMatchAction(reel, row, stage::create<ZDGDMatchAnimation>());
    }
};
IN_CATALOGUE(ZDVozeruRurozuReelsNode)

}
