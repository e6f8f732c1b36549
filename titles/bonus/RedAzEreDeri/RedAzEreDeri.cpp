// Feature stacks on all three reels slide into view and open a picker of coloured multipliers.
// From a minimum bet on, red wins the pot as well.

#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/mixins/WithPicker.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/bonus/RedAzEreDeri/Picker.h"
#include "titles/common/Title.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/reels/FeatureNudge.h"
#include "titles/common/symbols/DisplacedSymbols.h"
#include "ui/numbers/NumericLabelSprite.h"

#include <algorithm>

namespace {

// Symbols are numbered from one in the order of the design's list, so 2 is "special". Moving that
// name means changing this number, which the pay table, the nudge and the row shift all use.
constexpr std::uint8_t FeatureSymbol = 2;
constexpr Measure featureShift{16, 8}; // away from the middle row

PAY_TABLE(ZDRedAzEreDeriPayTableDialog,
          {.rows = {{.symbols = {FeatureSymbol}, .copies = 3,
                     .text = "PAYTABLE_REDAZEREDERI_BONUS", .layout = Arranged::overText}}})

using DAWithNudge = FeatureNudge;

// Holds the multiplier sets for both of their users: the picker draws from them and the pot
// derives its base from them. The gate decides, by the bet, whether the pot is in play.
class ZDRedAzEreDeriReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "special", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6"},
                  .tunes = {2, 6},
                  .payTable = payTableOf<ZDRedAzEreDeriPayTableDialog>})

    void readDefinition(const Definition& definition) override
    {
        // The sets are read before the base reads the rest, because potBase takes the first of
        // them and would have nothing to take if a pot's base were asked for earlier.
        sets = ZDDABonusPicker::readSets(definition.part("bonus"));
        DeclaredReelsNode::readDefinition(definition);
    }
    void drawWithTournament() override
    {
        // The base draws first, since the lines below dereference the title, plate and label of
        // the pot's box. The gate then gets these three to grey.
        DeclaredReelsNode::drawWithTournament();
        gate.buildUsualTips(*box[0].title, *box[0].plate, "titlehottip", "special");
        gate.greys({box[0].plate, box[0].title, box[0].label});
    }

    using DeclaredReelsNode::deltaForSymbol;
    // Only the feature symbol in rows 1 and 3 moves. With the centre at row 2, the first value of
    // featureShift puts row 1 at +16 and row 3 at -16, so the stack spreads outwards while the
    // middle one stays.
    stage::Vec2 deltaForSymbol(std::uint8_t symbol, int row) override
    {
        const bool shifted = symbol == FeatureSymbol && (row == 1 || row == 3);
        return {0, shifted ? static_cast<float>(centreRow - row) * featureShift : 0};
    }

private:
    class DAWithPicker: public WithPicker {
    public:
        explicit DAWithPicker(ZDRedAzEreDeriReelsNode& title): WithPicker(title), title(title) {}

    private:
        // Only checks the window; the multipliers are read by the title itself, whose pot needs
        // them too.
        void readDefinition(const Definition& definition) override
        {
            requireUsualWindow(definition);
        }
        ZDBonusPicker* createPicker() override
        {
            // The gate is asked when the picker is made, and the answer holds for that whole game.
            // A null pot makes red an ordinary multiplier, in its art as well as its payment. The
            // sets go by address, so they have to stay in the title for as long as the picker
            // runs.
            return stage::create<ZDDABonusPicker>(this, &title.sets,
                                                  title.gate.isOpen() ? &title.pots : nullptr);
        }
        void bonusPickerClosed() override
        {
            // The pot is shown emptied only after the base has dealt with the closing, so a pot
            // that was won keeps its look during the game.
            WithPicker::bonusPickerClosed();
            title.pots.showEmptied();
        }

        ZDRedAzEreDeriReelsNode& title;
    };

    // The largest multiplier of the first set times the total bet: with 5, 10 and 25 at a bet of
    // 200 the base is 5000. The multiplier is widened first, so the product is computed in 64
    // bits. At least one set must have been read.
    std::int64_t potBase() const
    {
        return std::int64_t{std::ranges::max(sets.values.front().values)} * getSlot()->totalBet();
    }

    PrizeSets<int> sets;

    DisplacedSymbols displaced{*this};
    DAWithNudge nudge{*this, {.symbols = {FeatureSymbol}, .sound = "da_reelsmove.caf"}};
    DAWithPicker picker{*this};
    BetGate gate{*this, {.onSound = "da_featureoon.caf", .offSound = "da_featureoff.caf",
                         .banners = BetGateDesign::Banners{
                             .y = {168, 84}, .raised = "da_s_biggerj.png",
                             .lowered = "da_s_smallerj.png",
                             .sound = "da_jackpotbanner_in_out.caf"}}};
    // Both functions capture this and are evaluated when called, so they follow the current bet
    // and gate. box takes pots in its initializer and therefore has to stay below it.
    Pots pots{*this, {.base = [this](int) { return potBase(); },
                      .storedCounts = [this] { return gate.isOpen(); }}};
    PotBox box{pots, {.y = {54, 26}, .plate = "dadlabel",
                      .title = "dadpottitle", .titleAt = {{0, 44}, {0, 19}},
                      .titleAnchor = {0.5f, 0.3f},
                      .font = "jackpotfont", .labelOn = {0.5f, 0.5f}, .labelAnchor = {0.5f, 0.55f},
                      .longestRoll = 1,
                      .stacks = eightStacks(), .ownStacks = true,
                      .glints = {.everyPlays = 1, .stacks = 8}}};
};
IN_CATALOGUE(ZDRedAzEreDeriReelsNode)

}
