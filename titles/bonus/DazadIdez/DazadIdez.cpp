// Each reel has a special symbol and a pot of its colour. A reel that shows it slides the stack
// into view for one pick of three: credits, or that pot.

#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/mixins/WithPicker.h"
#include "slot/scenes/bars/CoinTrail.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/bonus/DazadIdez/Picker.h"
#include "titles/common/Title.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/reels/Nudge.h"

using namespace stage;

namespace {

// One index serves for reel, pot and colour: 0 is symbol 2, "specialyellow", on the first reel
// with the yellow pot. The order here, in the title's `symbols` and in `JackpotColors` must stay
// the same.
const std::vector<std::uint8_t> JackpotSymbols{2, 3, 4}; // of reel and pot 0, 1, 2
constexpr int potCount = 3;
constexpr int coinsZ = 12; // in the scene
constexpr int burstCoins = 20;

TIP(ZDLUFeature,
    {.name = "LU.Feature", .width = {420, 200}, .title = "otitlebonus",
     .content = {Text{.key = "HOTTIP_LU_AWARDS", .size = {54, 24.3}, .at = {{0, 76}, {0, 36}},
                      .onMarkers = {{.name = "oimage"}}}}})

PAY_TABLE(ZDDazadIdezPayTableDialog,
          {.rows = {{.pictures = {{.name = "oimage"}}, .text = "PAYTABLE_LU_AWARDS",
                     .layout = Arranged::nextToText, .gap = {12, 6}, .centredOnPage = true,
                     .place = 3}},
           .columnDivider = {.level = {0.63, 0.67}, .anchor = {0.37f, 0.5f}, .scale = {1, 2}},
           .wideDividers = {{.number = 3}}})

CELEBRATION(ZDLUCelebrationNode,
            {.sound = "lu_awesome_sign.caf", .duration = 5, .delay = Delay::of(1.2f),
             .titleDown = {110, 46}, .labelUp = {15, 8},
             .youveWonAbove = {80, 33}, .coinsBelow = {150, 70}})

// It takes no part in the play: a reel slides when its picker opens, and no prize changes.
class LUWithNudge: public Nudge {
public:
    explicit LUWithNudge(ZDReelsNode& title)
        : Nudge(title, {.symbols = {JackpotSymbols.begin(), JackpotSymbols.end()},
                        .sound = "lu_symbols_move.caf"})
    {
    }

    // Moves one reel and leaves the others at 0. If its amount is 0 too, nothing would move, so
    // `then` runs at once; without that the picker waiting for it would not open.
    void slide(int reel, const Done& then)
    {
        nudgeAmounts.assign(reels.visualWindowWidth(), 0);
        nudgeAmounts[reel] = amountFor(reel);
        anyReelMoves() ? nudgeReels(then) : then();
    }

private:
    // Empty, so that the base's own steps around a play are left out and reels move only through
    // `slide`.
    void willPlay() override {}
    void didPlay() override {}
};

// The pickers of a play, from left to right, and the celebration of them all.
class LUWithPicker: public WithPicker {
public:
    LUWithPicker(Pots& pots, const PotBox& box)
        : WithPicker(pots.title()), pots(pots), box(box), nudge(reels)
    {
    }

private:
    void readDefinition(const Definition& definition) override
    {
        requireUsualWindow(definition);
        sets = ZDLUBonusPicker::readSets(definition.part("bonus"));
        // The bonus argument is what `getJackpotBase` multiplies by the bet, so a missing or zero
        // one would leave a pot without a base.
        for (const std::uint8_t symbol : JackpotSymbols)
            definition.require(bonusArgumentOf(*reels.getSlot(), symbol) > 0, "paytable",
                               "needs a bonus for each pot");
    }
    void draw() override
    {
        reels.mainScene()->addChild(burst = create<SpinningCoins>(), coinsZ);
        reels.mainScene()->addChild(trail = create<CoinTrail>(), coinsZ);
    }
    // Starts each play at 0, or the credits of the last play's pickers would be counted again.
    void willPlay() override { wonBefore = 0; }
    void willShowPrizes() override
    {
        waiting.clear();
        // Bonus indexes 1 to 3 become reels 0 to 2, and others are clamped into that range. Being
        // a set, `waiting` keeps one entry per reel even for repeated bonuses, and sorts them from
        // left to right.
        for (const BonusPrize& bonus : reels.getSlot()->outcome().bonuses)
            waiting.insert(std::clamp(bonus.bonusIndex, 1, potCount) - 1);
    }
    void actionsGathered(Actions& actions) override
    {
        // The pause goes in front of the last action gathered so far, so the list must not be
        // empty here. It comes before the base's call, which may add actions of its own.
        if (!waiting.empty())
            actions.insert(actions.end() - 1, wait(0.5f));
        WithPicker::actionsGathered(actions);
    }
    bool celebratesPlay() const override { return isActive(); }
    std::optional<std::int64_t> visualWonCredits() const override
    {
        // Pickers that have closed count through `wonBefore`, the current one through
        // `pickedCredits()`.
        return reels.getSlot()->wonCredits() + wonBefore + pickedCredits();
    }

    ZDBonusPicker* createPicker() override
    {
        // Takes the lowest reel out of the set: with 0 and 2 waiting, the first call serves reel 0
        // and the next reel 2. The set must not be empty; `bonusPickerClosed` tests this before it
        // opens another.
        const int reel = waiting.extract(waiting.begin()).value();
        reels.showAllPayLines();
        reels.hidePayLinesWithFade(0.1f);
        // The pot's title pulses to show which pot is at stake and ends at its usual scale of 1.
        box[reel].title->runAction(sequence({wait(0.1f), scaleTo(0.1f, 0.8f), scaleTo(0.3f, 1.4f),
                                             wait(0.3f), scaleTo(0.1f, 0.8f), scaleTo(0.2f, 1)}));
        // Each picker is also kept in `shown`, because its prizes stay in view after it closes
        // while the next one is played. The table holds pointers to members of this object and
        // callbacks that use it, so it must outlive the pickers.
        return shown.emplace_back(create<ZDLUBonusPicker>(
            this, ZDLUBonusPicker::Table{
                      .reel = reel, .sets = &sets, .pots = &pots,
                      .nudge = [this, reel](const auto& then) { nudge.slide(reel, then); },
                      .revealed = [this](Vec2 world) { playCoinAnims(world); }}));
    }
    void addBonusPicker() override { reels.addChild(getPicker(), 1); }
    void bonusPickerClosed() override
    {
        // Must come before the next picker opens, as `pickedCredits()` would then speak of the new
        // one.
        wonBefore += pickedCredits();
        pots.showEmptied();
        // Returns without calling the base, so that the bonus ends, and its celebration opens,
        // just once, after the last picker.
        if (!waiting.empty())
            return openBonusPicker();
        WithPicker::bonusPickerClosed();
        openCelebration<ZDLUCelebrationNode>(reels);
    }
    void removeBonusPicker() override
    {
        // `shown` is emptied before the actions start: each picker removes itself after its prizes
        // have faded, and a pointer left in the list would then dangle.
        for (ZDLUBonusPicker* each : std::exchange(shown, {}))
            each->runAction(
                reels.holding(sequence({wait(0.5f), each->hidePrizesAction(0.25f), removeSelf()})));
    }

    void playCoinAnims(Vec2 world)
    {
        // The picker gives a world point; `from` serves the burst as well as the trail, both being
        // children of the scene.
        const Vec2 from = trail->toNode(world);
        const Vec2 winWindow{layoutSize().width / 2, pick(66.0f, 33.0f)};
        const auto spout = [this, from] { burst->spoutOne(from); };
        // Twenty coins 0.01 seconds apart, from 0.15 to about 0.35 seconds; the trail sets off at
        // 0.2, while they are still coming.
        burst->runAction(
            sequence({wait(0.15f), repeat(sequence({call(spout), wait(0.01f)}), burstCoins)}));
        trail->runAction(sequence({wait(0.2f), trail->flight(from, winWindow, 0.5f)}));
    }

    Pots& pots;
    const PotBox& box;
    LUWithNudge nudge;
    PrizeSets<int> sets;
    std::set<int> waiting; // reels
    std::vector<ZDLUBonusPicker*> shown; // children of the reels
    std::int64_t wonBefore = 0; // by this play's pickers that have closed
    // Children of the scene.
    SpinningCoins* burst = nullptr;
    CoinTrail* trail = nullptr;
};

class ZDDazadIdezReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "specialyellow", "specialred", "specialblue", "7green",
                              "7violet", "bar3", "bar2", "bar1"},
                  .tunes = {2, 3},
                  .tips = {tipOf<ZDLUFeature>},
                  .payTable = payTableOf<ZDDazadIdezPayTableDialog>})

private:
    std::int64_t getJackpotBase(int pot) const
    {
        // With a bonus of 100 in the pay table and a total bet of 50, the pot's base is 5000.
        const std::int64_t bets = bonusArgumentOf(*getSlot(), JackpotSymbols[pot]);
        return bets * getSlot()->totalBet();
    }

    // The order of these three members matters: `box` is built from `pots`, and `pickers` keeps
    // references to both, so they have to be constructed first and destroyed last.
    Pots pots{*this, {.count = potCount, .base = [this](int pot) { return getJackpotBase(pot); }}};
    PotBox box{pots, {.pots = {{.name = JackpotColors[0], .reel = 0},
                               {.name = JackpotColors[1], .reel = 1},
                               {.name = JackpotColors[2], .reel = 2}},
                      .y = {58, 26}, .plate = "jackpotbase%s",
                      .title = "jackpotword", .titleAt = {{0, 47}, {0, 22}},
                      .titleAnchor = {0.5f, 0.5f},
                      .font = "jackpotfont", .labelOn = {0.5f, 0.45f}, .labelAnchor = {0.5f, 0.5f},
                      .ornaments = {{"jackpotcoinsback", {{515, 58}, {241, 26}}, -1},
                                    {"jackpotcoinsfront", {{515, 54}, {241, 24}}, 1}},
                      .z = 2}};
    LUWithPicker pickers{pots, box};
};
IN_CATALOGUE(ZDDazadIdezReelsNode)

}
