// Three marked symbols on the line bring a wheel that multiplies their win or, from the minimum bet
// on, pays the pot.

#include "base/Strings.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Program.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"
#include "titles/common/wheels/WheelEndPanel.h"
#include "ui/numbers/NumericLabelSprite.h"

#include <algorithm>

using namespace stage;

namespace {

// Runs a wheel of seven multipliers and a pot. The reels node reads the slices once, sorted so
// that the pot comes last, and hands them to each wheel it creates, along with the pot and whether
// the bet gate is open. The wheel turns them into weighted prizes, and the drawn slice either
// takes the pot or multiplies the credits won before an end panel closes the feature. The pot's
// own base is worked out from the same slices, so the definition has to be read before the pot is
// asked for its value.
constexpr int wheelSlices = 8;
// Holds only because the slices are sorted by multiplier; code that tests for the pot compares
// with this index.
constexpr int potSlice = wheelSlices - 1;

// --- the wheel

struct Slice {
    int multiplier;
    double weight;
};

// From the smallest multiplier up; the largest stands for the pot.
std::vector<Slice> getConfigMultipliers(const Definition& bonus)
{
    constexpr const char* key = "WoFPrizes";
    const auto entries = ZDReelsNodeWithWoF::readWoFPrizes(bonus, wheelSlices);
    std::vector<Slice> slices;
    for (int i = 0; i < wheelSlices; ++i) {
        // An entry with fewer than two characters is refused before its text is turned into a
        // number.
        bonus.require(entries.values[i].size() > 1, key, "has an entry without a multiplier");
        slices.push_back({utils::atoi(entries.values[i]), entries.weights[i]});
    }
    // Sorts whole slices, so each weight stays with its multiplier. Equal multipliers keep the
    // order of the definition; if two share the largest, the later one becomes the pot.
    std::ranges::stable_sort(slices, {}, &Slice::multiplier);
    // The last slice is left out of the test because its weight drops to 0 while the pot can't be
    // won. Without a weight among the others, no slice could be drawn then.
    bonus.require(std::any_of(slices.begin(), slices.end() - 1,
                              [](const Slice& slice) { return slice.weight > 0; }),
                  key, "has no weight beside the pot's");
    return slices;
}

const EndPanelDesign endPanel{
    .plate = {.name = "winnerbase"},
    .title = {.name = "winnertitle", .anchor = {0.5f, 0.45f}},
    .base = {.number = {.font = "winnernsmall", .anchor = {1, 0.5f}}, .level = 0.22f,
             .at = {{-10, 0}, {-5, 0}}},
    .behindMultiplier = "winnermult",
    .multiplier = {.number = {.font = "winnermultipliers",
                              .formatter = multiplierLabelFormatter<1, 'x'>},
                   .level = 0.22f, .at = {{60, 0}, {30, 0}}},
    .total = {.number = {.font = "winnernbig", .anchor = {0.5f, 0.9f}}},
    .sound = "ci_roulette_winning_sign.caf"};

class ZDDezizAdazuzWoF: public DeclaredWheel {
public:
    // The start slice is (7 + 3) % 8 = 2; the remainder keeps it within the wheel.
    WHEEL_DESIGN({.slices = wheelSlices, .startSlice = (potSlice + 3) % wheelSlices, .level = 0.5f,
                  .sheet = "zd_t_dezizadazuz_wof.png",
                  .base = {"wofwheel", "wofborder"},
                  .slicePictures = {"wofslice1", "wofslice2"}, .highlightedSlice = "wofslice3",
                  .slice = {.radius = 1, .anchor = {0.5f, -0.6f}},
                  .glow = {.name = "wofglowslice", .anchor = {0.5f, -0.4f}},
                  .pointer = {.name = "ci_b_wofarrow_u.png", .radius = {350, 149},
                              .anchor = {0.5f, 1}},
                  .hub = {.name = "wofcenter"},
                  .button = {.frames = "ci_b_wofspin_%s.png", .glow = "ci_b_wofspin_o.png",
                             .up = "ci_b_wofspintitle_u.png", .disabled = "ci_b_wofspintitle_d.png",
                             .pressed = "ci_b_wofspintitle_o.png"},
                  .music = "ci_roulette_music.m4a", .musicWaitsForArrival = false,
                  .musicEndsAtStop = true, .stopSound = "ci_roulette_stops.caf"})

    bool init(ZDReelsNodeWithWoF* machine, const std::vector<Slice>& ofTitle, Pots& ownPot,
              bool potCounts)
    {
        // All three members are set before the base class is initialised, since the overrides that
        // build prizes and slices read them. The slices are copied, but the pot is only pointed to
        // and must outlive the wheel.
        slices = ofTitle;
        pot = &ownPot;
        potCanBeWon = potCounts;
        return DeclaredWheel::init(machine);
    }

    FiniteTimeAction* getTransitionAction() override
    {
        // Stays transparent for half a second of the zoom, then darkens to about half opacity, 128
        // of 255, within a quarter of a second.
        Node* const shade = WheelArt::addShade(this, -1);
        shade->setOpacity(0);
        return zoomIn(on(shade, sequence({wait(0.5f), fadeTo(0.25f, 128)})));
    }

    void addWonJackpot(std::int64_t coins) override
    {
        DeclaredWheel::addWonJackpot(coins);
        // The base class books the coins first; after that the pot's display may drop.
        pot->showEmptied();
    }

private:
    void initPrizes() override
    {
        highlightIndex = potSlice;
        // Prizes are added in slice order with the pot last, so that a slice's number also finds
        // its entry in slices.
        for (int slice = 0; slice < potSlice; ++slice)
            addPrize<WoFPayCredits>(slices[slice].weight)->multiplier = slices[slice].multiplier;
        // A pot that can't be won stays on the wheel with weight 0, so it is seen but not drawn.
        // Its value is what the pot shows at this moment.
        addPrize<WoFPayJackpot>(potCanBeWon ? slices[potSlice].weight : 0)->value = pot->shown(0);
    }

    void buildSliceBackground(WoFPrize* prize, int slice) override
    {
        DeclaredWheel::buildSliceBackground(prize, slice);
        // Covers the highlighted background with a grey copy on the same anchor, so the pot's
        // slice looks switched off while the bet is too low.
        if (slice == potSlice && !potCanBeWon)
            addOnSlice(slice, {"wofslice3", 1, design().slice.anchor})
                ->setProgram(programs().getGrayScale());
    }

    void fillSlice(int slice) override
    {
        constexpr Measure radius{280, 118};
        // The pot has a picture where the others have a number, and it turns grey under the same
        // condition as its background.
        if (slice == potSlice)
            addOnSlice(slice, {"wofjackpot", radius, {0.5f, 1.02f}})
                ->setProgram(potCanBeWon ? nullptr : programs().getGrayScale());
        else
            addOnSlice(slice, radius,
                       {.font = "wofnumbers", .formatter = multiplierLabelFormatter<1, 'x'>,
                        .anchor = {0.5f, 1.1f}, .scale = {0.9, 0.8}},
                       [times = slices[slice].multiplier] { return times; });
    }

    void sliceDrawn() override
    {
        // The pot is taken through Pots, with what it pays going by way of owed; the multiplier
        // slices are left to the base class.
        if (currentSlice == potSlice)
            pot->take(0, owed);
        else
            DeclaredWheel::sliceDrawn();
    }

    void wofEnded(float) override
    {
        // Zero stands for the pot, which isn't a multiple of the line win. Slice 2 with a
        // multiplier of 5 after a win of 200 credits hands the panel 200, 5 and the total won.
        const int times = currentSlice == potSlice ? 0 : slices[currentSlice].multiplier;
        auto* const panel = create<WheelEndPanel>(
            *this, endPanel, WheelEndPanel::Sum{reels->getSlot()->wonCredits(), times, won});
        // Without a multiplication to show, the total moves up by 30 units or, on the smaller
        // layout, 15.
        if (times == 0)
            panel->totalLabel->setPositionY(panel->totalLabel->getPositionY() + pick(30.0f, 15.0f));
        // The wheel leaves only after the panel's action has run.
        leaveAfter(panel->showAction());
    }

    std::vector<Slice> slices;
    Pots* pot = nullptr;
    bool potCanBeWon = false;
};

// --- the machine

// Its first tip is the usual one.
class CIFeature: public DeclaredTip {
public:
    using DeclaredTip::DeclaredTip;
    TIP_DESIGN({.name = "CI.RaiseBet", .width = {375, 170}, .height = {246, 106},
                .title = "jackpottitle",
                .content = {Text{.key = "HOTTIP_CI_LINE1a", .size = {54, 24.3},
                                 .at = {{0, 134}, {0, 61}},
                                 .onMarkers = {{.name = "wofsymbol", .scale = 0.33}}},
                            Text{.key = "HOTTIP_CI_LINE1b", .size = {55, 24.75},
                                 .at = {{0, 105}, {0, 47}}},
                            Text{.key = "HOTTIP_LH_LINE2", .size = {40, 18},
                                 .at = {{0, 76}, {0, 34.2f}}},
                            Text{.key = "%d", .size = {66, 29.7}, .at = {{0, 46}, {0, 21}},
                                 .color = {255, 217, 0}, .number = minimumBetOf}}})

    void build() override {}
    void buildRaiseBet(Vec2 position, const std::string&, const std::string&) override
    {
        // Takes name and layout from the design above and uses only the position it is given; the
        // two strings are ignored.
        raiseBetTip = addDeclaredTip(design().name, design(), position);
    }
};

PAY_TABLE(ZDDezizAdazuzPayTableDialog,
          {.wilds = {.startingWith = {"W"}, .endingWith = {"W"}},
           .anyOf = {{.when = {.exactly = 2}, .show = Show::firstSymbol}},
           .anyOfLayout = {.zigzags = {{.atLeast = 5, .step = 17, .first = -13, .second = 13}}},
           .rows = {{.text = "PAYTABLE_ZUMORASPINS_FEATURE", .number = 3,
                     .onMarker = {.name = "wofsymbol", .scale = 0.4}}}})

// Beside the pot's plate, behind the coins.
constexpr PotBoxDesign::Stack wheelSigns[] = {{-0.51f, {122, 53}, -2}, {0.51f, {120, 52}, -2}};

class ZDDezizAdazuzReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
public:
    TITLE_DESIGN({.symbols = {"wild", "wild_wof", "pic1", "pic1_wof", "7blue", "7blue_wof",
                              "7green", "7green_wof", "7pink", "7pink_wof"},
                  .tunes = {3},
                  .tips = {tipOf<CIFeature>},
                  .payTable = payTableOf<ZDDezizAdazuzPayTableDialog>,
                  .extraLines = {isBonusPrize, ExtraLines::whenNoLineWon}})
    WHEEL_PLACEMENT({.way = WheelPlacement::appearsOverScreen,
                     .panels = WheelPlacement::tournamentPutAway})

    void drawWithTournament() override
    {
        // The base class draws first, because the gate and the signs below need the plate, title
        // and label of the pot's box as finished nodes.
        DeclaredReelsNode::drawWithTournament();
        gate.greys({box[0].plate, box[0].title, box[0].label});
        for (const auto& sign : wheelSigns)
            addWheelSign(sign);
        gate.buildUsualTips(*box[0].title, *box[0].plate, "jackpottitle", "wofsymbol");
    }

    std::int64_t wofPrizeWonMultiplier(int times) const override
    {
        // Multiplies in 64 bits and with a cap, so a large win times a large slice stops at a
        // limit and doesn't overflow.
        return cappedProduct(getSlot()->wonCredits(), std::int64_t{times});
    }

private:
    void addWheelSign(const PotBoxDesign::Stack& place)
    {
        const Sprite& plate = *box[0].plate;
        // The x of a place is a share of the plate's width: with a plate 300 wide, -0.51 moves the
        // sign 153 units to the left, just past half the plate. The height is in plain units.
        const Vec2 moved{place.x * plate.getContentSize().width, place.top};
        Sprite* const sign
            = titlePicture(*this, "wofsymbol", plate.getPosition() + moved, {0.5f, 1});
        // One picture serves both sides; the left one, with a negative x, is mirrored.
        sign->setFlippedX(place.x < 0);
        box.node()->addChild(sign, place.z);
    }

    std::int64_t potBase() const
    {
        // A bet below the minimum counts as the minimum, so the pot shows what it would be worth
        // once the gate opens. With a bet of 50, a minimum of 100 and a largest multiplier of
        // 1000, the base is 100 * 1000 = 100000. The slices must have been read by then, as the
        // index isn't checked.
        return std::int64_t{std::max(getSlot()->totalBet(), gate.minimumBet())}
            * slices[potSlice].multiplier;
    }

    void readWoFDefinition(const Definition& definition) override
    {
        slices = getConfigMultipliers(definition.part("bonus"));
    }

    DeclaredWheel* createWoF() override
    {
        // The gate is asked once, as the wheel is made, so the wheel keeps that answer for its
        // whole life.
        return create<ZDDezizAdazuzWoF>(this, slices, pot, gate.isOpen());
    }

    std::vector<Slice> slices;
    // The function given here reads slices and gate, and gate is constructed after this member. It
    // may therefore be called only once the whole node exists.
    Pots pot{*this, {.base = [this](int) { return potBase(); }}};
    // Refers to the pot and so has to stay declared after it.
    PotBox box{pot, {.y = {46, 25}, .plate = "jackpotlabel",
                     .title = "jackpottitle", .titleAt = {{0, 64}, {0, 28}},
                     .titleAnchor = {0.5f, 0.3f},
                     .font = "jackpotnumbers", .labelOn = {0.5f, 0.5f}, .labelAnchor = {0.5f, 0.5f},
                     .longestRoll = 1,
                     .stacks = {{-0.65f, {76, 34}}, {-0.48f, {72, 33}, 2}, {-0.5f, {91, 40}},
                                {0.66f, {76, 33}}, {0.48f, {72, 32}, 2}, {0.53f, {91, 37}}},
                     .ownStacks = true, .glints = {.everyPlays = 10}}};
    BetGate gate{*this, {.onSound = "ci_featureon.caf", .offSound = "ci_featureoff.caf",
                         .banners = BetGateDesign::Banners{
                             .y = {168, 84}, .raised = "ci_s_biggerj.png",
                             .lowered = "ci_s_smallerj.png",
                             .sound = "ci_jackpotbanner_in_out.caf"}}};
};
IN_CATALOGUE(ZDDezizAdazuzReelsNode)

}
