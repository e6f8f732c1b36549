// A wheel whose slices add up to a multiplier of the bet. After each turn they grow, or become the
// end of the bonus.

#include "base/Strings.h"
#include "shell/SoundManager.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/art/Sparks.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"
#include "ui/Design.h"
#include "ui/Nodes.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/text/Labels.h"

#include <algorithm>

using namespace stage;

namespace {

// Runs a wheel that may be spun again and again until it stops on a slice that ends the bonus.
// Each stop on a multiplier adds to a sum, and the win is that sum times the total bet. Between
// spins the slices draw increments that make them grow or turn into ends, so the value lives in
// the prize itself, and draw, label and payment read the same number. The title's definition
// supplies the start values and increments, and the reels node shows the wheel's partial win while
// it exists.
constexpr std::uint8_t WoFSymbol = 6;
constexpr int wheelSlices = 8;
constexpr int endOfBonus = -1; // as a slice's value, and as an increment

TIP(ZDPOMFeature,
    {.name = "RIR.Feature", .width = {420, 190},
     .title = "otitlefeat", .titleAt = {{0, -75}, {0, -41}},
     .content = {Text{.key = "HOTTIP_RIR_FEATURE", .size = {54, 24.3}, .at = {{0, 130}, {0, 66}}}}})

PAY_TABLE(ZDRuzoredeRUvazuPayTableDialog,
          {.rows = {{.symbols = {WoFSymbol}, .text = "PAYTABLE_RIR_FEATURE"},
                    {.text = "PAYTABLE_RIR_FEATURE_DESCRIPTION", .scale = 0.9}}})

CELEBRATION(ZDPOMCelebrationNode,
            {.sound = "rir_awesome_sign.caf", .titleDown = {31, 12}, .labelUp = {30, 14},
             .youveWonAbove = {100, 47}, .coinsBelow = {150, 63}, .baseScale = 1.25f})

struct WheelRules {
    // One for each slice, in the order of the slices.
    std::vector<int> startValues;
    Weighted<int> increments;
    Weighted<int> wonSliceIncrements; // without the first
};

Particles* updateSliceParticles(Vec2 position)
{
    Particles* const burst = goldenSparks(110, {.duration = 1, .emissionRate = 330,
                                                .positionVariance = {60, 60},
                                                .startSize = {14, 8}, .speed = {40, 14}});
    burst->setPosition(position);
    return burst;
}

class ZDRuzoredeRUvazuWoF: public DeclaredWheel {
public:
    WHEEL_DESIGN({.slices = wheelSlices, .startSlice = 4,
                  .behind = {{.name = "wofshadow", .at = {{0, 29}, {0, 13}}, .anchor = {1, 1},
                              .scale = 4},
                             {.name = "wofshadow", .at = {{0, 29}, {0, 13}}, .anchor = {0, 1},
                              .scale = 4, .mirrored = true}},
                  .base = {"wofframe"},
                  .slicePictures = {"wofslicecyan", "wofslicered", "wofsliceviolet",
                                    "wofslicegreen", "wofslicered", "wofslicegreen",
                                    "wofsliceviolet", "wofsliceyellow"},
                  .slice = {.radius = 1, .anchor = {0.5f, -0.44f}},
                  .lamps = {.count = 16, .radius = {345, 147}, .off = "wofframelights",
                            .on = "wofframelightson"},
                  .glow = {.name = "wofsliceglow", .anchor = {0.5f, -0.44f}},
                  .pointer = {.name = "wofframearrow", .radius = {338, 142}, .anchor = {0.5f, 1}},
                  .hub = {.name = "wofcentre"},
                  .button = {.frames = "rir_s_wofspin.png", .at = {{0, 5}, {0, 2}}, .sound = ""},
                  .music = "rir_bonus_music.m4a", .stopSound = "rir_wheel_lands_multiplier.caf"})

    bool init(ZDReelsNodeWithWoF* machine, const WheelRules& ofTitle)
    {
        // Copied before the base class's init, because initPrizes builds the prizes from the start
        // values.
        rules = ofTitle;
        return DeclaredWheel::init(machine);
    }

    std::int64_t visualWonCredits() const override { return getPartialCredits(); }

    void addWonMultiplier(int value) override
    {
        // The end marker is -1 and must not reach the sum. The win is fixed only here; until then
        // getPartialCredits works it out on demand.
        if (value == endOfBonus) {
            playTitleSound(*reels, "rir_wheel_lands_endbonus.caf");
            won = getPartialCredits();
            return;
        }
        // With a bet of 100, stops on 3 and then 5 make the sum 8 and the partial win 800. The
        // label is refreshed after the sum, from which visualWonCredits is calculated.
        accumulatedMultiplier = cappedSum(accumulatedMultiplier, std::int64_t{value});
        reels->mainScene()->updateWinLabelWithDuration(0.5f);
    }

private:
    // Gives a reference into the prize, so that updatePrize changes what the next stop pays and
    // not just what the label says.
    int& valueOf(int slice) const { return coinsAt(slice).multiplier; }
    std::int64_t getPartialCredits() const
    {
        return cappedProduct(accumulatedMultiplier, std::int64_t{reels->getSlot()->totalBet()});
    }

    void initPrizes() override
    {
        // Equal weights give every slice the same chance. They don't change when a slice grows or
        // becomes an end, so an end can be hit like any other slice.
        for (const int value : rules.startValues)
            addPrize<WoFPayCredits>(1)->multiplier = value;
    }

    void fillSlice(int slice) override
    {
        constexpr Measure radius{280, 119};
        // Each slice gets both its end picture and its number now, with the picture hidden, and
        // updatePrize later swaps them. Both lists are indexed by slice, which holds only if
        // slices are filled in order from 0.
        endImages.push_back(addOnSlice(slice, {"wofendofbonus", radius, {0.5f, 1}}));
        endImages.back()->setVisible(false);
        labels.push_back(addOnSlice(
            slice, radius,
            {.font = "woffont", .formatter = multiplierLabelFormatter<2, 'x'>, .anchor = {0.5f, 1}},
            [this, slice] { return valueOf(slice); }));
    }

    void decorate() override
    {
        const Sprite* const pill
            = art().add(buttonNode, {.name = "wofpilllabel", .at = {{0, -70}, {0, -35}}});
        Label* const words
            = GetLabel("WOF_RIR_MULTIPLY", "RobotoCondensed-Bold.ttf", pick(42.0f, 23.52f),
                       pill->getPosition(), {0.5f, 0.5f}, Color::white);
        buttonNode->addChild(words);
        // The words come from a text key, so their width isn't fixed; they are held to 90 percent
        // of the pill.
        design::shrinkToFit(words, {0.9f * pill->getContentSize().width, 0});
    }

    // Whatever has been added is sure to be paid.
    void sliceDrawn() override
    {
        // Owed at the draw, before the wheel shows it, and again for every further spin. An end,
        // being -1, and a slice worth 0 owe nothing.
        if (valueOf(currentSlice) > 0)
            reels->oweWin(owed, prizes[currentSlice]->worth());
    }

    void wofEnded(float) override
    {
        // Tested before any slice changes. A slice that turns into an end below, even the one
        // under the pointer, therefore ends the bonus only when a later spin stops on it.
        if (valueOf(currentSlice) == endOfBonus) {
            SoundManager::getInstance().fadeOutBackgroundMusic();
            return leaveAfterCelebration<ZDPOMCelebrationNode>(won, Delay::of(0.5f), 0.1f);
        }
        // Ends are left out, so a slice that has become one stays one for the rest of the bonus.
        for (int slice = 0; slice < sliceCount; ++slice)
            if (valueOf(slice) != endOfBonus)
                updatePrize(slice);
        fadeGlows();
        // Comes last, so that the next spin draws from the updated values.
        allowAnotherSpin();
    }

    void updatePrize(int slice)
    {
        // The slice just won draws from its own list, which lacks the first increment of the
        // common one.
        const int change
            = (slice == currentSlice ? rules.wonSliceIncrements : rules.increments).draw();
        const bool ends = change == endOfBonus;
        // An increment of 0 leaves the slice as it is, without sound or sparks.
        if (!ends && change < 1)
            return;
        // An end replaces the value and is not added: a slice of 4 becomes 6 with an increment of
        // 2, but -1 with an increment of -1, not 3.
        valueOf(slice) = ends ? endOfBonus : cappedSum(valueOf(slice), change);
        playTitleSound(*reels, "rir_wheel_multiplier_smokes.caf");
        // The sparks are added to this node, which doesn't turn with wheelContainer, so the
        // container's rotation has to be added to the slice's own angle.
        const float angle = angleOf(slice) + wheelContainer->getRotation();
        addChild(updateSliceParticles(centre + posForAngle(angle, pick(230.0f, 100.0f))));
        // Only the picture waits 0.2 seconds, so that it changes behind the sparks; the value has
        // changed already. The slice and the flag are captured by value, since both are gone when
        // this runs.
        const auto showIt = [this, slice, ends] {
            endImages[slice]->setVisible(ends);
            labels[slice]->setVisible(!ends);
            labels[slice]->update(0, 0);
        };
        runAction(actionWithDelay(call(showIt), 0.2f));
    }

    WheelRules rules;
    // In multiples of the total bet, over all spins of this bonus.
    std::int64_t accumulatedMultiplier = 0;
    std::vector<NumericLabelSprite*> labels;
    std::vector<Node*> endImages;
};

class ZDRuzoredeRUvazuReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "bar3", "bar2", "bar1", "wof"},
                  .tunes = {3, 5},
                  .tips = {tipOf<ZDPOMFeature>},
                  .payTable = payTableOf<ZDRuzoredeRUvazuPayTableDialog>,
                  .extraLines = {isBonusPrize, ExtraLines::whenNoLineWon}})
    WHEEL_PLACEMENT({.way = WheelPlacement::risesInColumn, .panels = WheelPlacement::left,
                     .win = WheelPlacement::notCountedUp, .countsUp = true,
                     .sound = "rir_wheel_appears.caf", .soundDelay = 0.77f,
                     .lineSound = "rir_wheel_symbol.caf"})

    long long visualWonCredits() const override
    {
        // Without a wheel the reels' own credits are shown.
        return wheel ? wheel->visualWonCredits() : ZDReelsNode::visualWonCredits();
    }

private:
    void readWoFDefinition(const Definition& definition) override
    {
        constexpr const char* key = "Increments";
        const Definition bonus = definition.part("bonus");
        // The first character is dropped before the number is read, so "x5" gives 5. An empty
        // entry becomes 0 without that step, as substr(1) throws on an empty string.
        for (const std::string& entry : readWoFPrizes(bonus, wheelSlices).values)
            rules.startValues.push_back(entry.empty() ? 0 : utils::atoi(entry.substr(1)));

        const auto numberOf = [](const std::string& text) { return utils::atoi(text); };
        // Both draws come from one list, and the won slice's skips its first entry. Of three
        // entries, other slices may draw any, but the won slice only the second or third. At least
        // one must be left after the skip.
        const std::vector<std::string> entries = bonus.list(key, 2);
        rules.increments = bonus.weighted(key, entries).map(numberOf);
        rules.wonSliceIncrements
            = bonus.weighted(key, std::vector(entries.begin() + 1, entries.end())).map(numberOf);
        const auto ends = [](int increment) { return increment == endOfBonus; };
        // If -1 could not be drawn here, the other slices would never turn into ends, and the
        // player could go on spinning.
        bonus.require(rules.increments.canDraw(ends), key, "never end the bonus");
    }

    // The wheel copies the rules and changes only its own prizes, so every bonus begins with the
    // start values again.
    DeclaredWheel* createWoF() override { return create<ZDRuzoredeRUvazuWoF>(this, rules); }

    WheelRules rules;
};
IN_CATALOGUE(ZDRuzoredeRUvazuReelsNode)

}
