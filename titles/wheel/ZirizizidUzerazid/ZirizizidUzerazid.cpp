// Three symbols bring a wheel with one, two or three pointers, which all pay. One slice gives
// another turn.

#include "base/Strings.h"
#include "shell/SoundManager.h"
#include "slot/engine/Capped.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/wheel/WheelParts.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"
#include "ui/numbers/LabelFormatters.h"

namespace {

// The symbol that comes up decides which of three wheels is built, each with its own slices and
// pointers. A turn adds what its pointers won to allTurns, and the wheel goes on as long as one of
// them stands on an "s". The definition is checked on reading, so that each wheel has a way to end
// and each bonus has a wheel; createWoF relies on that when it takes its index.
const std::vector<std::uint8_t> WoFSymbols{6, 7, 8};
constexpr int wheelSlices = 12;
// Distances in slices from the one where the wheel stops, counted round: 11 is the slice before
// it, 1 the one after.
const std::vector<int> pointersOfType[] = {{0}, {11, 1}, {11, 0, 1}}; // from type 1
constexpr int types = std::size(pointersOfType);

using Slices = Weighted<std::string>; // line bets, or "s" for another turn

// Looks only at the first letter, so it needs an entry that is not a number to begin with s.
bool spinsAgain(const Slices& slices, int slice) { return slices.values[slice].starts_with('s'); }

// Where the wheel stops on this slice, none of the pointers gives another turn.
bool endsAt(const Slices& slices, int slice, const std::vector<int>& pointers)
{
    // With the pointers 11 and 1 and a stop at slice 5, slices 4 and 6 are looked at: (5 + 11) %
    // 12 = 4. Slice 5 itself may then hold an "s" without giving another turn.
    return std::ranges::none_of(
        pointers, [&](int at) { return spinsAgain(slices, (slice + at) % slices.size()); });
}

bool canEnd(const Slices& slices, const std::vector<int>& pointers)
{
    // A stop with weight 0 is never drawn, so it does not count as a way to end.
    for (int slice = 0; slice < slices.size(); ++slice)
        if (slices.weights[slice] > 0 && endsAt(slices, slice, pointers))
            return true;
    return false;
}

TIP(ZDFLJFeature,
    {.name = "DUD.Feature", .width = {450, 200},
     .title = "otitlewof", .titleAt = {{0, -52}, {0, -29}},
     .content = {Image{.name = "wof", .at = {{0, 180}, {0, 85}}, .scale = 0.8},
                 Text{.key = "HOTTIP_DUD_WOF", .size = {46, 20.7}, .at = {{0, 60}, {0, 30}}}}})

PAY_TABLE(ZDZirizizidUzerazidPayTableDialog,
          {.rows = {{.symbols = WoFSymbols, .text = "PAYTABLE_DUD_FEATURE",
                     .layout = Arranged::overText, .gap = {10, 5}, .height = 150}}})

CELEBRATION(ZDFLJCelebrationNode,
            {.sound = "dud_awesome_sign.m4a", .titleDown = {64, 26}, .labelUp = {10, 4},
             .youveWonAbove = {87, 38}, .coinsBelow = {130, 60}})

class ZDZirizizidUzerazidWoF: public DeclaredWheel {
public:
    WHEEL_DESIGN({.slices = wheelSlices,
                  .behind = {{.name = "wofshadowr", .at = {{0, 29}, {0, 13}}, .anchor = {1, 1},
                              .scale = 4},
                             {.name = "wofshadowr", .at = {{0, 29}, {0, 13}}, .anchor = {0, 1},
                              .scale = 4, .mirrored = true}},
                  .base = {"wofbase"},
                  .slicePictures = {"wofsliceyellow", "wofslicegreen", "wofslicered",
                                    "wofslicecyan", "wofslicegreen", "wofslicered"},
                  .glow = {.name = "wofsliceselector", .radius = {114, 57}},
                  .pointer = {.name = "wofarrow", .radius = {338, 142}, .anchor = {0.5f, 1}},
                  .button = {.frames = "dud_b_wofspin_%s.png", .at = {{0, 5}, {0, 2}}},
                  .music = "dud_feature_music.m4a"})

    bool init(ZDReelsNodeWithWoF* machine, const Slices& slices, const std::vector<int>& pointers)
    {
        // Stored before the base's init, because initPrizes and fillSlice read the entries.
        entries = slices;
        return DeclaredWheel::init(machine, pointers);
    }
    // Covers the turns so far and not just the last one; the reels add it to their own win for the
    // label.
    std::int64_t visualWonCredits() const override { return allTurns; }

private:
    void initPrizes() override
    {
        // The entries are in line bets: "25" at a line bet of 10 pays 250 coins, the same product
        // that fillSlice writes on the slice. An "s" holds no number and so adds no coins.
        multiplier = reels->getSlot()->betPerLine();
        for (int slice = 0; slice < sliceCount; ++slice)
            addPrize<WoFPayCredits>(entries.weights[slice])->value
                = utils::atoll(entries.values[slice]);
    }

    void fillSlice(int slice) override
    {
        constexpr Measure radius{277, 117};
        if (spinsAgain(entries, slice))
            addOnSlice(slice, {.name = "woftxtspin", .radius = radius, .anchor = {0.5f, 0.5f}});
        else
            addOnSlice(slice, radius,
                       {.font = "woffont", .formatter = condensedNumberFormatter,
                        .scale = {0.9, 0.8}},
                       [coins = cappedProduct(utils::atoll(entries.values[slice]), multiplier)] {
                           return coins;
                       });
    }

    void showPrizesGlows() override
    {
        // Several pointers light several slices, so each glow is started.
        for (stage::Node* selector : glows)
            startGlowing(selector, 0.25f);
    }

    void wofEnded(float) override
    {
        // Runs after each turn, not just at the end. The sum comes before updateWinLabel, so that
        // visualWonCredits already contains this turn. Coins of a turn that also met an "s" count
        // too.
        allTurns = cappedSum(allTurns, won);
        reels->mainScene()->updateWinLabel();
        // The same test as in canEnd, with the pointers of this wheel. If they differed, the check
        // on reading would no longer prove that the bonus can end.
        if (endsAt(entries, currentSlice, pointerSlices)) {
            SoundManager::getInstance().fadeOutBackgroundMusic();
            return leaveAfterCelebration<ZDFLJCelebrationNode>(allTurns, Delay::of(1), 0.1f);
        }
        // The glows of this turn have to go before the next one marks other slices.
        fadeGlows();
        allowAnotherSpin();
    }

    Slices entries;
    std::int64_t allTurns = 0;
};

bool hasItsWheel(const GoToBonusAction& bonus)
{
    // Bonus indexes count from 1, so with three types 1, 2 and 3 are accepted.
    return bonus.bonusIndex() >= 1 && bonus.bonusIndex() <= types;
}

class ZDZirizizidUzerazidReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
public:
    // The three wheel symbols are sixth to eighth, which are the numbers in WoFSymbols when
    // counted from 1.
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "wof_1", "wof_2", "wof_3"},
                  .tunes = {6, 1, 5},
                  .tips = {tipOf<ZDFLJFeature>},
                  .payTable = payTableOf<ZDZirizizidUzerazidPayTableDialog>,
                  .bigWin = celebratedBy<ZDFLJCelebrationNode>,
                  .extraLines = {isBonusPrize, ExtraLines::allAfterLines},
                  .lineSounds = {{.symbols = {.ids = WoFSymbols}, .sound = "dud_wheel_symbol.m4a",
                                  .played = LineSound::withLine}}})
    WHEEL_PLACEMENT({.way = WheelPlacement::risesInColumn, .panels = WheelPlacement::left,
                     .win = WheelPlacement::notCelebrated, .countsUp = true,
                     .sound = "dud_wheel_transition.m4a", .soundDelay = 0.77f})

    long long visualWonCredits() const override
    {
        const std::int64_t ofReels = ZDReelsNode::visualWonCredits();
        // There is no wheel outside the bonus, and then the win of the reels stands alone.
        return wheel ? cappedSum(ofReels, wheel->visualWonCredits()) : ofReels;
    }

private:
    void readWoFDefinition(const Definition& definition) override
    {
        // Reads "bonus1" to "bonus3" in this order, so that index type - 1 means the same type in
        // slicesOfType and pointersOfType.
        for (int type = 1; type <= types; ++type) {
            const Definition bonus = definition.part("bonus" + std::to_string(type));
            slicesOfType.push_back(readWoFPrizes(bonus, wheelSlices));
            // If an "s" lay under some pointer at each stop that can be drawn, the turns would go
            // on without end; such a definition is refused.
            bonus.require(canEnd(slicesOfType.back(), pointersOfType[type - 1]), "WoFPrizes",
                          "never end the bonus");
        }
        requireOfBonuses(definition, *getSlot(), hasItsWheel, "names no wheel");
    }

    DeclaredWheel* createWoF() override
    {
        // Turns the index from 1 into one from 0. hasItsWheel has limited the bonuses to 1 to 3 on
        // reading, so neither list is overrun.
        const int index = getSlot()->outcome().bonuses.front().bonusIndex - 1;
        return stage::create<ZDZirizizidUzerazidWoF>(this, slicesOfType[index],
                                                     pointersOfType[index]);
    }

    std::vector<Slices> slicesOfType;
};
IN_CATALOGUE(ZDZirizizidUzerazidReelsNode)

}
