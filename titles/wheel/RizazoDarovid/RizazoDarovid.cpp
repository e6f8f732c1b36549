// A disc of multipliers turns against a ring of four markers. Up to four of them light up, and the
// slices below those add up.

#include "base/Random.h"
#include "slot/engine/Capped.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/wheel/WheelActions.h"
#include "slot/machine/wheel/WheelParts.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"
#include "titles/common/wheels/WheelEndPanel.h"
#include "ui/Nodes.h"
#include "ui/numbers/LabelFormatters.h"

#include <algorithm>
#include <cmath>
#include <numeric>

using namespace stage;

namespace {

// Plays a bonus in which a disc of multipliers and a ring of markers turn together. The outcome is
// settled in sliceDrawn, which draws where the ring rests and which markers are lit, and owes the
// full win; the turning afterwards only reveals it. When the disc stops, the chosen markers light
// up, and the slices beneath them glow while the ring runs on. Once the ring rests too, the prizes
// are processed into a total multiplier, and a panel shows base, multiplier and win.
constexpr std::uint8_t BonusSymbol = 6;
constexpr int wheelSlices = 8;
constexpr int markerCount = 4; // on the ring's first slots
// Serves as the disc's first slice, the ring's first rotation and the start of the ring's turn. If
// the last two differed, the ring would jump as it starts.
constexpr int startSlot = 7;

PAY_TABLE(ZDRizazoDarovidPayTableDialog,
          {.rows = {{.symbols = {BonusSymbol}, .text = "PAYTABLE_WOF_UP_TO_MARKERS",
                     .number = markerCount}}})

// In the char maps "<" is an "x".
const Formatter timesFormatter = multiplierLabelFormatter<1, '<'>;

const EndPanelDesign endPanel{
    .plate = {.name = "dialogbase"},
    .title = {.name = "dwinner", .anchor = {0.5f, 0.45f}},
    .base = {.number = {.font = "sv_s_dfontsmall.png", .cell = {{36, 60}, {18, 30}},
                        .anchor = {1, 0.5f}, .letterSpacing = {-6, -3}},
             .level = 0.22f, .at = {{-20, 0}, {-10, 0}}},
    .behindMultiplier = "dialogmultipbase",
    .multiplier = {.number = {.font = "sv_s_dfontsmall.png", .cell = {{36, 60}, {18, 30}},
                              .formatter = timesFormatter, .letterSpacing = {-6, -3}},
                   .level = 0.22f, .at = {{60, 0}, {30, 0}}},
    .total = {.number = {.font = "sv_s_dfontbig.png", .cell = {{72, 132}, {36, 66}},
                         .anchor = {0.5f, 0.9f}, .letterSpacing = {-8, -4}}},
    .sound = "sv_roulette_winning_sign.caf"};

class SVWheelRotateAction: public WheelRotateAction {
public:
    void update(float t) override
    {
        // The base class moves first, so that a callback that reads a rotation gets the one of
        // this step, not of the step before. The check is needed because calling an empty
        // std::function throws.
        WheelRotateAction::update(t);
        if (updateCallback)
            updateCallback();
    }

    std::function<void()> updateCallback;
};

FiniteTimeAction* flicker()
{
    ActionList steps;
    for (int time = 0; time < 6; ++time)
        steps.insert(steps.end(), {wait(randf(0.25f, 0.5f)), fadeOut(0.1f), wait(randf(0.5f, 1)),
                                   fadeIn(0.1f)});
    return repeatForever(sequence(steps));
}

class ZDRizazoDarovidWoF: public DeclaredWheel {
public:
    WHEEL_DESIGN({.slices = wheelSlices, .startSlice = startSlot, .level = 0.5f,
                  .sheet = "zd_t_rizazodarovid_wof.png", .background = "sv_s_wofback.jpg",
                  .button = {.frames = "sv_b_wofspinbase_%s.png", .glow = "sv_b_wofspinbase_o.png",
                             .up = "sv_b_wofspin_u.png", .disabled = "sv_b_wofspin_d.png",
                             .pressed = "sv_b_wofspin_o.png"},
                  .music = "zd_daily_bonus_background.caf"})

    bool init(ZDReelsNodeWithWoF* machine, int prize, const std::vector<double>& weights)
    {
        basePrize = prize;
        markerWeights = weights;
        return DeclaredWheel::init(machine, {}); // it gets its pointers with the draw
    }

    void spin() override
    {
        // A second press must not start another turn of the ring on top of the first.
        if (hasBeenSpun())
            return;
        DeclaredWheel::spin();
        // The ring turns from startSlot to outerCurrent, which sliceDrawn has to set first; until
        // then it still holds startSlot. That is why the base class's spin comes before this.
        rotateWheel(outerRing, addGroup(this, "Ring's ticks"), startSlot, outerCurrent, 0.25f,
                    [this] { outerWheelDidStop(); }, true, false);
        for (const Marker& marker : markers)
            marker.unlit->runAction(flicker());
    }

    void addWonMultiplier(int value) override
    {
        // Called with one slice's value at a time. The win is worked out anew from the running
        // sum, not added to: with base coins of 500, values 2 and 3 make won 1000 and then 2500.
        totalMultiplier = cappedSum(totalMultiplier, std::int64_t{value});
        won = cappedProduct(baseCoins(), totalMultiplier);
    }
    // Left empty because addWonMultiplier already sets the win.
    void addWonCredits(std::int64_t) override {}

private:
    // Two pictures at the same place on the ring: the first flickers while the wheel turns, the
    // second shows only if the marker is chosen.
    struct Marker {
        Node* unlit;
        Node* lit;
    };

    // Widened to 64 bits before the product, so that two large ints don't overflow on the way.
    std::int64_t baseCoins() const { return cappedProduct(std::int64_t{basePrize}, multiplier); }

    // --- building

    void fillSlice(int slice) override
    {
        // A prize of another kind counts as 0 in the sum. Values and glows are appended, so slices
        // have to be filled in order from 0 for their indices to match.
        const auto* const prize = dynamic_cast<const WoFPayCredits*>(prizes[slice].get());
        values.push_back(prize ? prize->multiplier : 0);
        glows.push_back(addOnSlice(slice, {"wofglow", 1, {0.5f, -0.47f}}));
        glows.back()->setOpacity(0);
        addOnSlice(slice, Measure{280, 119},
                   {.font = "sv_s_woffont.png", .cell = {{64, 80}, {32, 40}},
                    .formatter = timesFormatter, .anchor = {0.5f, 1}, .scale = {1, 0.85},
                    .letterSpacing = {-14, -7}},
                   [value = values.back()] { return value; });
    }

    void decorate() override
    {
        constexpr Measure radius{374, 159};
        art().addRound(WheelArt::addLayer(wheelContainer, "Disc", {}, -2), "wofslice");
        // The ring hangs on frontNode, not on wheelContainer as the disc does, so that each can
        // turn by itself.
        outerRing = WheelArt::addLayer(frontNode, "Outer Wheel container");
        outerRing->setRotation(angleOf(startSlot));
        art().addRound(outerRing, "wofborder");
        for (int slot = 0; slot < markerCount; ++slot) {
            const auto addLamp = [&](const char* name) {
                return art().add(outerRing, {name, radius, {0.5f, 1.1f}}, angleOf(slot));
            };
            art().add(outerRing, {"wofindbase", radius, {0.5f, 1}}, angleOf(slot));
            // This lamp stays as it is throughout. It is what remains of a marker that isn't
            // chosen, once wheelDidStop has made the one above it transparent.
            addLamp("sv_b_wofind_x.png");
            markers.push_back({addLamp("sv_b_wofind_u.png"), addLamp("sv_b_wofind_o.png")});
            markers.back().lit->setVisible(false);
        }
    }

    // --- the spin

    // The ring and its markers are drawn with the disc, so that all is owed at once.
    void sliceDrawn() override
    {
        // The modulo keeps the slot within 0 to 7: slice 6 and a draw of 5 give 11, hence slot 3.
        outerCurrent = (currentSlice + drawBelow(wheelSlices)) % wheelSlices;
        // Markers 0 to 3 are put in a drawn order and the list is then cut, so no marker can be
        // lit twice. Weight 0 belongs to one marker: with the order 2, 0, 3, 1 and a draw of 1,
        // markers 2 and 0 remain.
        litMarkers.resize(markerCount);
        std::iota(litMarkers.begin(), litMarkers.end(), 0);
        drawOrder(litMarkers);
        litMarkers.resize(drawByWeight(markerWeights) + 1);
        std::int64_t sum = 0;
        for (const int marker : litMarkers) {
            // The pointer is stored without currentSlice, while sliceUnder adds it. With the disc
            // at 6 and the ring at 3, markers 2 and 0 give pointers 5 and 3, and lie over slices 3
            // and 1.
            pointerSlices.push_back(marker + outerCurrent);
            sum += values[sliceUnder(marker, outerCurrent)];
        }
        // If only slices worth 0 are hit, nothing is owed.
        if (const std::int64_t coins = cappedProduct(baseCoins(), sum); coins > 0)
            reels->oweWin(owed, coins);
    }

    int sliceUnder(int marker, int ringSlot) const
    {
        // The remainder of a negative number is negative in C++, and a ring slot taken from a
        // rotation may be negative. The sum -3 gives -3, then 5 after adding 8, which is a valid
        // index.
        return ((currentSlice + marker + ringSlot) % wheelSlices + wheelSlices) % wheelSlices;
    }

    WheelRotateAction* createWheelRotateAction(float duration) override
    {
        auto* const turn = create<SVWheelRotateAction>(duration);
        turn->updateCallback = [this] { trackMarkers(); };
        return turn;
    }

    void wheelDidStop() override
    {
        // The flicker is stopped before the opacity is set, or it would go on fading the lamp.
        // From here on the disc rests, so trackMarkers may rely on currentSlice.
        for (int slot = 0; slot < markerCount; ++slot) {
            const bool lit = std::ranges::count(litMarkers, slot) > 0;
            markers[slot].unlit->stopAllActions();
            markers[slot].unlit->setOpacity(lit ? 255 : 0);
            markers[slot].lit->setVisible(lit);
        }
        markersChosen = true;
    }

    // Slices glow, with a tick, while a lit marker passes them.
    void trackMarkers()
    {
        // While the disc still turns, currentSlice is not yet what the player sees, and glowing
        // slices would give the result away.
        if (!markersChosen)
            return;
        // Rounds to the nearest slot: with eight slices of 45 degrees, a rotation of 100 is 2.2
        // slots, hence slot 2.
        const int ringSlot
            = static_cast<int>(std::lround(outerRing->getRotation() / anglePerSlice));
        std::bitset<wheelSlices> now;
        for (const int marker : litMarkers)
            now.set(sliceUnder(marker, ringSlot));
        // Only slices that did not glow at the last call make a sound. Going from slices 1 and 2
        // to 2 and 3 gives one tick, for 3; a step within the same slot gives none.
        if ((now & ~litSlices).any())
            playTitleSound(*reels, "sv_gajo_pintado.caf");
        litSlices = now;
        for (int slice = 0; slice < wheelSlices; ++slice)
            glows[slice]->setOpacity(now[slice] ? 255 : 0);
    }

    void outerWheelDidStop()
    {
        // Brings the glows in line with the resting ring before the won ones start to pulse. It
        // has an effect only after wheelDidStop.
        trackMarkers();
        for (const int marker : litMarkers)
            startGlowing(glows[sliceUnder(marker, outerCurrent)], 0.25f);
        // The prizes must be processed before wofEnded, whose panel reads the total multiplier and
        // the win.
        runAction(sequence({wait(1), call([this] { processPrizes(); }), wait(1),
                            call([this] { wofEnded(2); })}));
    }

    void wofEnded(float) override
    {
        const WheelEndPanel::Sum sum{baseCoins(), totalMultiplier, won};
        leaveAfter(create<WheelEndPanel>(*this, endPanel, sum)->showAction());
    }

    int basePrize = 0;
    std::vector<double> markerWeights; // of one lit marker, of two, and so on
    std::vector<int> values; // of the slices
    std::int64_t totalMultiplier = 0;

    int outerCurrent = startSlot; // so many slots the ring stands clockwise, once it rests
    std::vector<int> litMarkers;
    bool markersChosen = false; // for the player's eyes
    // As of the last trackMarkers call. It starts empty, so the first call after the markers light
    // up makes a sound.
    std::bitset<wheelSlices> litSlices;
    Node* outerRing = nullptr;
    std::vector<Marker> markers;
};

class ZDRizazoDarovidReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
public:
    TITLE_DESIGN({.symbols = {"wild", "sinbad", "7blue", "7red", "7yellow", "wof"},
                  .tunes = {6},
                  .payTable = payTableOf<ZDRizazoDarovidPayTableDialog>,
                  .extraLines = {isBonusPrize, ExtraLines::allAfterLines}})
    WHEEL_PLACEMENT({.way = WheelPlacement::appearsOverScreen,
                     .covers = WheelPlacement::everything, .sound = "sv_transition.caf",
                     .soundDelay = 0.4f})

    FiniteTimeAction* getMatchedActionForOneLine(const MatchedPaylines::MP& line) override
    {
        return prizeOfLine(*this, line, isBonusPrize)
            ? titleSoundAction(*this, "sv_roulette_symbol.caf")
            : ZDReelsNode::getMatchedActionForOneLine(line);
    }

private:
    int wofSliceCount() const override { return wheelSlices; }

    void readWoFDefinition(const Definition& definition) override
    {
        constexpr const char* key = "WoFMarkersWeights";
        ReelsWithOwnWheel::readWoFDefinition(definition);
        const Definition bonus = definition.part("bonus");
        markerWeights = bonus.reals(key, markerCount);
        // With no weight above zero there would be nothing to draw the number of markers from.
        bonus.require(std::ranges::max(markerWeights) > 0, key, "lights no marker");
        // Checks the last argument of the bonus actions, the same one that createWoF takes as the
        // base prize. A prize of 0 would make every win 0.
        requireOfBonuses(
            definition, *getSlot(),
            [](const GoToBonusAction& action) { return action.args().back() > 0; },
            "has no base prize");
    }

    DeclaredWheel* createWoF() override
    {
        // Needs an outcome with at least one bonus, since front is undefined on an empty list. If
        // there are several, the first sets the base prize.
        return create<ZDRizazoDarovidWoF>(this, getSlot()->outcome().bonuses.front().args.back(),
                                          markerWeights);
    }

    std::vector<double> markerWeights;
};
IN_CATALOGUE(ZDRizazoDarovidReelsNode)

}
