// An egg on each reel slides to the middle row, and the player picks one of three: credits, or
// the Easter pot, which every win feeds.

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/mixins/WithPicker.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/bonus/DuzuzoRedi/Picker.h"
#include "titles/common/Title.h"
#include "titles/common/art/DigitsLabel.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/reels/FeatureNudge.h"

#include <algorithm>

using namespace stage;

namespace {

// The paytable, the flames, the nudge and the prize credits all refer to the egg by this number.
constexpr std::uint8_t EggSymbol = 1;
constexpr std::uint8_t Wildx1Symbol = 6;
constexpr int coinStacks = 6;
constexpr int pickerZ = 10; // in the scene

class ZDDuzuzoRediPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.multipliers = {.row = {.text = "PAYTABLE_SYMBOL_IS_WILD_AND_MULTIPLIES"}},
                      .rows = {{.symbols = {EggSymbol}, .copies = 3,
                                .text = "PAYTABLE_DUZUZOREDI_FEATURE",
                                .layout = Arranged::overText}}})

    Row* createPayTableRowForMultiplier(std::uint8_t symbol, int multiplier) override
    {
        // A wild that multiplies by one has nothing to multiply, so its row says only that it is
        // wild.
        return symbol == Wildx1Symbol
            ? makeRow({.symbols = {symbol}, .text = "PAYTABLE_SYMBOL_IS_WILD"})
            : DeclaredPayTable::createPayTableRowForMultiplier(symbol, multiplier);
    }
};

using ELWithNudge = FeatureNudge;

class ELWithPicker: public WithPicker {
public:
    ELWithPicker(ZDReelsNode& title, Pots& pot): WithPicker(title), pot(pot) {}

    std::int64_t largestPrize() const
    {
        // This is the base of the pot, so the pot starts from the best credit prize at the current
        // bet. The list of prizes must not be empty, since std::ranges::max needs at least one
        // element.
        return cappedProduct(std::ranges::max(config.prizes), getEggsCredits());
    }

private:
    void readDefinition(const Definition& definition) override
    {
        using enum ZDPickerItemKind;
        requireUsualWindow(definition);
        const Definition bonus = definition.part("bonus");
        config = PickerConfig::read(bonus, ZDELBonusPicker::eggs);
        const auto isEgg = [](ZDPickerItemKind kind) { return kind == End || kind == Jackpot; };
        // ZDELBonusPicker pairs prizes and actions by index, so each prize needs an action at its
        // own place. Further actions are allowed and stay unused.
        bonus.require(config.actions.size() >= config.prizes.size()
                          && std::ranges::all_of(config.actions, isEgg),
                      "actions", "needs \"EB\" or \"JJ\" for each prize");
        // The eggs' bonus multiplies each prize, so a zero here would make them all worthless.
        definition.require(bonusArgumentOf(*reels.getSlot(), EggSymbol) > 0, "paytable",
                           "has no bonus for the eggs");
    }
    std::int64_t getEggsCredits() const
    {
        const Slot& slot = *reels.getSlot();
        // Widened before the multiplication, so that the product is made in 64 bits. A bonus of 5
        // at a total bet of 100 gives 500, and a prize of 20 is then worth 10,000.
        return std::int64_t{bonusArgumentOf(slot, EggSymbol)} * slot.totalBet();
    }
    ZDBonusPicker* createPicker() override
    {
        // The credits are worked out when the picker is made, so its prizes follow the bet of that
        // moment.
        return create<ZDELBonusPicker>(this, getEggsCredits(), &pot);
    }
    // The picker is a child of the scene, not of the reels, which is why it copies the reels'
    // position for itself.
    void addBonusPicker() override { reels.mainScene()->addChild(getPicker(), pickerZ); }

    Pots& pot;
};

class ZDDuzuzoRediReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"egg", "7magenta", "7blue", "bar2", "bar1", "wild", "wildx2"},
                  .tunes = {6},
                  .payTable = payTableOf<ZDDuzuzoRediPayTableDialog>,
                  .flames = {.reels = {2}, .color = ColorF{0.99f, 0, 0.94f, 0.5f},
                             .when = expectant::lastReelAfter({.ids = {EggSymbol}})}})

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        // The label may be absent, so it is tested before its digits are tightened.
        if (box[0].label)
            tightenDigits(box[0].label);
        eggs = {addEgg(-1, 0.2f), addEgg(1, 0.1f)};
    }
    void gatherMatchedPaylines() override
    {
        DeclaredReelsNode::gatherMatchedPaylines();
        // Plays without a win leave the coins and eggs at rest.
        if (getSlot()->wonCredits() > 0)
            animateCoinStacks();
    }

private:
    // Beside the pot.
    struct Egg {
        Node* picture;
        // The hops start from and return to this fixed point rather than the picture's current
        // position.
        Vec2 rest;
        float side; // -1 is the left
        float hopTime;
    };

    Egg addEgg(float side, float hopTime)
    {
        const Rect plate = box[0].plate->getBoundingBox();
        // The plate's edge is at 0.5 of its width from the centre, so 0.56 puts the egg's middle
        // just beyond it. On a plate 200 wide that is 112 from the centre, 12 past the edge.
        const Vec2 rest = plate.center() + Vec2(0.56f * side * plate.size.width, 0);
        Sprite* const picture = titlePicture(*this, "egg", rest);
        picture->setScale(0.4f);
        picture->setRotation(10 * side);
        box.node()->addChild(picture, 2);
        return {picture, rest, side, hopTime};
    }
    void animateCoinStacks()
    {
        // The count must match the six stacks listed for the box. They sparkle in turn, the last
        // one after 0.375 seconds.
        for (int stack = 0; stack < coinStacks; ++stack)
            box.sparkle(stack, 0.075f * static_cast<float>(stack));
        for (const auto& [picture, rest, side, hopTime] : eggs) {
            // A new win may come while the eggs still hop. Stopping the old actions is enough,
            // because the new ones move and turn to absolute targets and so end at rest from
            // wherever they begin.
            picture->stopAllActions();
            picture->runAction(
                sequence({moveTo(hopTime, rest + Vec2(0, 33)), moveTo(hopTime, rest)}));
            // Runs alongside the hop and ends at the tilt that addEgg gave the egg.
            picture->runAction(sequence({rotateTo(0.1f, 30 * side), rotateTo(0.1f, 10 * side),
                                         rotateTo(0.1f, -30 * side), rotateTo(0.1f, 10 * side)}));
        }
    }

    ELWithNudge nudge{*this, {.symbols = {EggSymbol}, .goal = Nudge::Design::lowestToCentre}};
    // The callback uses picker, which is declared after the pot, so it must not be called before
    // this node is fully built.
    Pots pot{*this, {.fed = PotsDesign::byWins, .storedAs = {"accumulated_credits"},
                     .base = [this](int) { return picker.largestPrize(); }}};
    // Keeps a reference to the pot and passes its address on to each picker it creates.
    ELWithPicker picker{*this, pot};
    PotBox box{pot, {.y = {56, 25}, .plate = "lh_s_label.png",
                     .title = "easterpottitle", .titleAt = {{0, 40}, {0, 18}},
                     .font = prizeDigits, .digitCell = prizeDigitCell,
                     .labelOn = {0.5f, 0.5f}, .labelAnchor = {0.5f, 0.5f},
                     .labelScale = {0.5, 0.45}, .formatter = inCharMap, .longestRoll = 2,
                     .stacks = {{-0.42f, {99, 43}}, {-0.66f, {74, 32}}, {-0.48f, {70, 31}, 1},
                                {0.42f, {99, 43}}, {0.66f, {74, 32}}, {0.48f, {70, 31}, 1}},
                     .ownStacks = true}};
    // Empty until drawWithTournament fills it; until then animateCoinStacks moves no eggs.
    std::vector<Egg> eggs;
};
IN_CATALOGUE(ZDDuzuzoRediReelsNode)

}
