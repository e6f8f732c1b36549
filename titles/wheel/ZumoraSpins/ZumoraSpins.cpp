// Three marked symbols on the line bring a wheel that pays their win again, many times over.

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "titles/common/Title.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"

namespace {

// Used by the wheel's design and by wofSliceCount(), which have to agree on the number of slices.
constexpr int wheelSlices = 12;

PAY_TABLE(ZDZumoraSpinsPayTableDialog,
          {.wilds = {.endingWith = {"W"}},
           .anyOfLayout = {.zigzags = {{.atLeast = 5, .step = 17, .first = -13, .second = 13}}},
           .rows = {{.text = "PAYTABLE_ZUMORASPINS_FEATURE", .number = 3,
                     .onMarker = {.name = "wof", .scale = 0.22}}}})

class ZDZumoraSpinsWoF: public DeclaredWheel {
public:
    // The 72 lamps come to 6 for each of the 12 slices; a change to one of the two counts needs a
    // look at the other. Where a value has two numbers in braces, they are the measures for the
    // two sizes of artwork, so both must be adjusted together.
    WHEEL_DESIGN({.slices = wheelSlices, .startSlice = 2, .lowered = {100, 42},
                  .sheet = "zd_t_zumoraspins_wof.png",
                  .behind = {{.name = "wofbackbase", .at = {{0, 347}, {0, 145}},
                              .anchor = {0.5f, 1}}},
                  .base = {"wofshadow", "wofborder"},
                  .slicePictures = {"wofslice1", "wofslice2", "wofslice3", "wofslice4", "wofslice5",
                                    "wofslice6"},
                  .lamps = {.count = 72, .radius = {341, 144}, .firstAngle = 277.75f,
                            .off = "zk_b_woflamp_u.png", .on = "zk_b_woflamp_o.png"},
                  .glow = {.name = "wofglowslice", .anchor = {0.5f, -0.4f}},
                  .pointer = {.name = "zk_b_wofgem_u.png", .radius = {362, 154},
                              .anchor = {0.5f, 1}},
                  .hub = {.name = "wofcenter"},
                  .button = {.frames = "zk_b_wofspin_%s.png", .glow = "zk_b_wofspin_o.png",
                             .up = "zk_b_wofspintitle_u.png", .disabled = "zk_b_wofspintitle_d.png",
                             .pressed = "zk_b_wofspintitle_o.png"},
                  .music = "zk_zumoraspin_wheelloop.m4a", .musicWaitsForArrival = false,
                  .musicEndsAtStop = true, .stopSound = "zk_zumoraspin_wheelstop.caf"})

private:
    void fillSlice(int slice) override
    {
        writeDownSlice(slice, Measure{304, 129}, "zd_f_zkwof_prize.fnt");
    }
};

// While no wheel has been spun, the win shown is that of the reels. createWoF() supplies the
// wheel, wofPrizeWonMultiplier() turns a slice's number into credits, and after the spin
// visualWonCredits() takes its figure from the wheel.
class ZDZumoraSpinsReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
public:
    TITLE_DESIGN({.symbols = {"7blue", "7bluewof", "7red", "7redwof", "7yellow", "7yellowwof",
                              "bar2", "bar2wof", "bar", "barwof"},
                  .tunes = {1, 6},
                  .payTable = payTableOf<ZDZumoraSpinsPayTableDialog>,
                  .extraLines = {isBonusPrize, ExtraLines::whenNoLineWon}})
    WHEEL_PLACEMENT({.way = WheelPlacement::dropsBehindBars,
                     .panels = WheelPlacement::tournamentPutAway, .countsUp = true})

    std::int64_t wofPrizeWonMultiplier(int times) const override
    {
        // The slice's number multiplies what the spin has won: 250 credits and a slice of 20 make
        // 5000. Both factors are widened to 64 bits, and the product is capped because a large win
        // times a large slice could leave the range.
        return cappedProduct(getSlot()->wonCredits(), std::int64_t{times});
    }

    long long visualWonCredits() const override
    {
        // The pointer is tested first, since there may be no wheel yet. A wheel that is there but
        // hasn't been spun doesn't count either: its credits would replace the win of the line too
        // early.
        return wheel && wheel->hasBeenSpun() ? wheel->wonCredits()
                                             : ZDReelsNode::visualWonCredits();
    }

private:
    int wofSliceCount() const override { return wheelSlices; }
    // The wheel gets this node as its reels, the source of the credits that its slices multiply.
    DeclaredWheel* createWoF() override { return stage::create<ZDZumoraSpinsWoF>(this); }
};
IN_CATALOGUE(ZDZumoraSpinsReelsNode)

}
