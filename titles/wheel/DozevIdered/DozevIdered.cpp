// Five pots. A jackpot symbol brings a wheel, which tells the pot that the symbol has won.

#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "titles/common/Title.h"
#include "titles/common/pots/DigitalPotBox.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"

#include <algorithm>

namespace {

// The reels choose the pot, and the wheel merely shows it. After a play the reels node looks for a
// jackpot symbol among the matched prizes, takes that pot's stored coins and hands both to a new
// wheel. The wheel gives the slices of the other pots a weight of zero, so its stop agrees with
// the pot already taken. The coins are owed from the play on, and are paid when the wheel reports
// the jackpot.
enum JackpotId { mini, minor, major, grand, mega };
// In the order of JackpotId, since findJackpot returns a position in this list as the pot: symbol
// 9 stands at position 2, which is major. Reordering one of the two alone would empty the wrong
// pot.
const std::vector<std::uint8_t> JackpotSymbols{7, 8, 9, 10, 11};
// Runs parallel to slicePictures in the wheel's design: slice 3 is mini here and has the mini
// picture there. Both have to change together.
constexpr JackpotId potOfSlice[] = {major, minor, grand, mini, mega, minor, major, mini};

TIP(ZDLLUFeature,
    {.name = "VUD.Feature", .width = {400, 190}, .y = {65, 30},
     .title = "otitlefeature", .titleAt = {{0, -75}, {0, -40}},
     .content = {Text{.key = "HOTTIP_VUD_FEATURE", .size = {55, 24.75},
                      .at = {{0, 132}, {0, 65}}}}})

PAY_TABLE(ZDDozevIderedPayTableDialog,
          {.singles = {{.when = {.withOneOf = JackpotSymbols}, .show = Show::nothing}},
           .rows = {{.symbols = {7}, .text = "PAYTABLE_VUD_FEATURE"}}})

CELEBRATION(ZDLLUCelebrationNode,
            {.sound = "vud_feature_awesomesign.caf", .duration = 5, .titleDown = {80, 33},
             .labelUp = {30, 13}, .youveWonAbove = {90, 40}, .coinsBelow = {160, 70},
             .baseMove = {{20, 0}, {8, 0}}})

// It can only stop on a slice of the pot that has been won.
class ZDDozevIderedWoF: public DeclaredWheel {
public:
    WHEEL_DESIGN({.slices = std::size(potOfSlice), .startSlice = 4, .lowered = {100, 42},
                  .base = {"wofbase"},
                  .slicePictures = {"wofslicemajor", "wofsliceminor", "wofslicegrand",
                                    "wofslicemini", "wofslicemega", "wofsliceminor",
                                    "wofslicemajor", "wofslicemini"},
                  .slice = {.radius = 1, .anchor = {0.5f, -0.4f}},
                  .lamps = {.count = 16, .radius = {345, 147}, .off = "woflampsoff",
                            .on = "woflampson"},
                  .glow = {.name = "wofsliceglow", .anchor = {0.5f, -0.4f}},
                  .pointer = {.name = "wofarrow", .radius = {358, 152}, .anchor = {0.5f, 1}},
                  .hub = {.name = "wofspinbase"},
                  .button = {.frames = "vud_b_wofspin_%s.png",
                             .sound = "vud_feature_spin_button.caf", .glow = "vud_b_wofspin_o.png"},
                  .music = "vud_feature_wheel_music.m4a",
                  .stopSound = "vud_feature_wheelstops.caf"})

    // What the pot had stored is owed already.
    bool init(ZDReelsNodeWithWoF* machine, Pots& all, int pot, const OwedCoins& stored)
    {
        // Pot and coins are set before the base class's init, since initPrizes reads wonPot and
        // would work with the default, mini, if it ran earlier.
        pots = &all;
        wonPot = pot;
        owed = stored;
        return DeclaredWheel::init(machine);
    }

    // The base has come with the lines.
    void addWonJackpot(std::int64_t) override
    {
        // The amount passed in is ignored. With 300 coins stored and a base of 1000, 300 are paid
        // here, while the celebration counts the base in and shows 1300.
        won = owed.coins();
        reels->getSlot()->payCredits(won);
        pots->showEmptied();
        leaveAfterCelebration<ZDLLUCelebrationNode>(cappedSum(won, pots->base(wonPot)),
                                                    Delay::of(0.5f), 1);
    }

private:
    void initPrizes() override
    {
        // Weights of 1 and 0 leave only the won pot's slices in the draw. For mini they are 0, 0,
        // 0, 1, 0, 0, 0, 1, so the wheel stops on slice 3 or 7.
        for (const JackpotId pot : potOfSlice)
            addPrize<WoFPayJackpot>(pot == wonPot ? 1 : 0)->value = pot;
    }
    // Nothing is left to owe at the draw, as the stored coins came in through init.
    void sliceDrawn() override {}
    // Leaving is started by addWonJackpot, together with the celebration.
    void wofEnded(float) override {}

    Pots* pots = nullptr;
    int wonPot = mini;
};

class ZDDozevIderedReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7green", "7violet", "7yellow", "pic1", "pic2", "scatter",
                              "scatter", "scatter", "scatter", "scatter", "scatter"},
                  .tunes = {3, 5},
                  .tips = {tipOf<ZDLLUFeature>},
                  .payTable = payTableOf<ZDDozevIderedPayTableDialog>})
    WHEEL_PLACEMENT({.way = WheelPlacement::dropsBehindBars, .win = WheelPlacement::notCountedUp,
                     .countsUp = true, .sound = "vud_feature_wheelappears.caf", .soundDelay = 1,
                     .lineSound = "vud_wheel_symbol.caf"})

    // The pot is taken with this play's share in it.
    void didPlay() override
    {
        // Assigned after every play, so a play without a jackpot clears the previous pot and
        // showWoF answers false.
        wonJackpot = findJackpot();
        if (wonJackpot)
            pots.takeStored(*wonJackpot, owed);
    }

private:
    // Stops at the first prize that has a jackpot symbol, so one play yields at most one pot.
    // Within a prize the order of JackpotSymbols decides, not that of the pattern.
    std::optional<int> findJackpot() const
    {
        for (const MatchedPrize* prize : getSlot()->getMatchedPrizes()->prizes()) {
            const auto found
                = std::ranges::find_first_of(JackpotSymbols, prize->pattern->symbols());
            if (found != JackpotSymbols.end())
                return static_cast<int>(found - JackpotSymbols.begin());
        }
        return {};
    }

    void readWoFDefinition(const Definition&) override {}
    bool showWoF() override { return wonJackpot.has_value(); }
    DeclaredWheel* createWoF() override
    {
        // Dereferences wonJackpot, so it may run only while showWoF is true. The wheel keeps a
        // pointer to pots, which has to outlive it.
        return stage::create<ZDDozevIderedWoF>(this, pots, *wonJackpot, owed);
    }

    // Stands before box, which is constructed from it; members are built in the order of their
    // declaration.
    Pots pots{*this, {.count = 5, .showsFeedWithPrizes = true, .patternMatchings = {1},
                      .patterns = {"JACKPOT 1", "JACKPOT 2", "JACKPOT 3", "JACKPOT 4",
                                   "JACKPOT 5"}}};
    DigitalPotBox box{pots, fiveDigitalPots("backgroundjackpotbase")};
    std::optional<int> wonJackpot; // by the play that runs, or the last one
    OwedCoins owed;
};
IN_CATALOGUE(ZDDozevIderedReelsNode)

}
